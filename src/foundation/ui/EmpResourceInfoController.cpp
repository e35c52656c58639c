/*
 * Shows one list of reserves at a time in a dialog with four categories, the first of which splits
 * into three tabs. A change of category or tab first hides the lists that exist and puts up the
 * placeholder; OpenView then makes the wanted list, if it can, and takes the placeholder away.
 * Lists that were made stay in views and are used again.
 */
#include "foundation/ui/EmpResourceInfoController.h"

#include <algorithm>
#include <optional>

#include "engine/format.h"
#include "engine/resources.h"
#include "foundation/ModeHooks.h"
#include "foundation/assets/ResourcesController.h"
#include "foundation/net/HttpHelper.h"
#include "foundation/ui/Tabs.h"
#include "foundation/ui/Toast.h"
#include "foundation/util/Utils.h"

namespace Orvane::Game::Lumbrell {

COMPONENT(EmpResourceInfoController);

namespace {

constexpr std::string_view Tips[] = {"我的资源储备", "制造武器...", "研发药物，臣民健康", "建造城门，加强防御"};

// The templates of the views. Those of modes that this program lacks are left out.
constexpr std::string_view ViewTemplates[] = {"ItemViewBagGroup", "NationalInfoView", "PeoplesInfoView",
                                              "ItemViewHeroSuperWeaponGroup", "ItemViewHerbGroup"};

constexpr float LeastHeight = 1600;

// One line of the balance, red when the treasury loses.
std::string BalanceText(std::string_view name, float amount, std::string_view end) {
    // Only the opening tag is written here, so the end that the caller passes must close it. An
    // amount of 0 is no loss; -5 is red.
    return std::string(name) + (amount >= 0 ? "<color=#602810>" : "<color=#E72119>") + Utils::FamatNumber(amount) +
           std::string(end);
}

}  // namespace

void EmpResourceInfoController::Show() {
    for (size_t i = 0; i < im_locks.size(); ++i) {
        im_locks[i]->SetActive(false);
        // Lock 0 goes with button 1, since the first category has no lock.
        if (i + 1 < btnImages.size()) btnImages[i + 1]->colour = Palette::White;
    }
    Open();
}

void EmpResourceInfoController::ShowInfo() { Open(); }

void EmpResourceInfoController::Open() {
    BaseDialogController::Show();
    Showed = true;
    OnSelectCategory(0);
    HttpHelper::GetResources();
}

void EmpResourceInfoController::OnSelectCategory(int type) {
    for (size_t i = 0; i < btnImages.size(); ++i)
        if (btnImages[i]) btnImages[i]->picture = (int(i) == type ? spSelectedImages : spNormalImages).at(i);
    // The type must be an index of the picture list, because at throws beyond its end; only the
    // tip below is clamped.
    im_empty->picture = spNormalImages.at(size_t(type));
    tx_subtitle->text = Tips[std::clamp(type, 0, 3)];
    PopUpType = type;
    subTabs->SetActive(type == 0);
    // OnGroupTab closes the old list itself. Category 3 opens none, so the placeholder stays.
    if (type == 0) OnGroupTab(0);
    else CloseSubView();
    if (type == 1) OpenView(SuperWeapons);
    if (type == 2) OpenView(Herbs);
    ShowBalance();
}

void EmpResourceInfoController::OnGroupTab(int type) {
    CloseSubView();
    // Anything but 0 and 1 lights the third tab, in step with the choice below: 7 gives tab 2 and
    // Peoples.
    SelectTab({im_subTab1, im_subTab2, im_subTab3}, type == 0 || type == 1 ? type : 2);
    OpenView(type == 0 ? Bags : type == 1 ? Nation : Peoples);
}

void EmpResourceInfoController::OpenView(View view) {
    // The enum value is the index, so View and ViewTemplates must keep the same order: Herbs is 4,
    // the fifth path.
    const std::string_view path = ViewTemplates[view];
    if (!views[view] && Resources::TemplateExists(path))
        views[view] = Make<ReserveView>(path, rt_parentContent->object);
    if (!views[view]) return;
    im_empty->SetActive(false);
    // A list that needs 1120 still gets 1600; one that needs 2000 gets 2000.
    rt_parentContent->SetHeight(std::max(views[view]->Open(), LeastHeight));
    scroll->SetPlace({0, 1});
}

void EmpResourceInfoController::CloseSubView() {
    for (const Ref<ReserveView> &view : views)
        if (view) view->OnClose();
    im_empty->SetActive(true);
}

void EmpResourceInfoController::ShowBalance() {
    const std::optional<ModeHooks::MonthlyBalance> balance = ModeHooks::financeBalance();
    if (!balance) {
        tip->text = "尚未开国，国库没有收支。";
        return;
    }
    tip->text = BalanceText("黄金收支：", balance->gold, "/月 </color>") + "\n" +
                BalanceText("粮食收支：", balance->food, "/月</color>");
}

void EmpResourceInfoController::OnClose() {
    // The task is taken out before it runs, so one that closes the dialog again is not run twice.
    if (const std::function<void()> refresh = std::exchange(itemViewTask, {})) refresh();
    Showed = false;
    DestroyOnClose::OnClose();
}

std::string EmpResourceInfoController::GetGold() {
    const Ref<EmpResourceInfoController> dialog = Get();
    return dialog ? dialog->gold : std::string();
}

void EmpResourceInfoController::OnWeaponMarket() { Toast::Show("交易市场！！！", 2); }

}  // namespace Orvane::Game::Lumbrell
