/*
 * Serves two purposes with one dialog: giving an officer presents from the treasury, and looking
 * at what he owns. Show picks the tab, and OnSelectCategory fills the list that belongs to it.
 * Choosing a gift stores it in empResource and giftName and sets the slider; OnReward works from
 * these, so a gift has to be chosen first. It then moves the goods, writes both logs and may
 * finish a task.
 */
#include "court/ui/officers/OfficerBagsInfoController.h"

#include <algorithm>

#include "court/events/Answering.h"
#include "court/ui/kit/Stats.h"
#include "court/ui/officers/ItemViewOfficerBag.h"
#include "court/ui/officers/OfficerInfoController.h"
#include "data/purse/BlockPropType.h"
#include "data/purse/EmpResourceHelper.h"
#include "data/purse/EmpResourceUseHelper.h"
#include "empire/records/HallHistory.h"
#include "empire/records/HallOfficerBag.h"
#include "empire/records/HallOfficerHistory.h"
#include "empire/records/OfficerHelper.h"
#include "empire/records/OfficerOrder.h"
#include "empire/records/OfficerTypes.h"
#include "empire/records/TaskHelper.h"
#include "engine/format.h"
#include "foundation/ui/Tabs.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

COMPONENT_NAMED(OfficerBagsInfoController, "ZurezaDeru.OfficerBagsInfoController");

namespace {

// The gift that is proposed of a stock.
float ProposedGift(const EmpResource &stock) {
    constexpr float RealmShare = 0.3f, MostOfTreasury = 10000, MostOfGoods = 100;
    switch (stock.prop_type) {
    case BlockPropType::MainLand:
    // Of 1000 people, 300 are proposed.
    case BlockPropType::MainPopul: return stock.num * RealmShare;
    case BlockPropType::MainFood:
    // Half the stock up to the limit: 8000 gives 4000, and 30000 gives 10000.
    case BlockPropType::MainGold: return std::min(stock.num / 2, MostOfTreasury);
    // Below 100 it is half, from there on a flat 100: 80 gives 40, and 150 gives 100.
    default: return stock.num < MostOfGoods ? stock.num / 2 : MostOfGoods;
    }
}

// A gift has to be larger than this to count as a reward on the task board.
float Trifle(BlockPropType kind) {
    // The caller compares with a strict "larger than", so a gift of exactly 1000 gold doesn't
    // count.
    constexpr float OfMainKinds = 1000, OfArrows = 100, OfGoods = 10;
    switch (kind) {
    case BlockPropType::MainLand:
    case BlockPropType::MainPopul:
    case BlockPropType::MainFood:
    case BlockPropType::MainGold: return OfMainKinds;
    case BlockPropType::WeaponArrow: return OfArrows;
    default: return OfGoods;
    }
}

}  // namespace

void OfficerBagsInfoController::Show(BlockOfficerType office, bool isShowOfficerBag) {
    officerType = office;
    Show();
    OnCannel();
    tx_title->text = Format(isShowOfficerBag ? "{0}财产" : "赏赐{0}", OfficerHelper::GetOfficerFullName(office));
    // Opened to look at his property, the dialog offers no way over to the gifts.
    btnImages[Gifts]->SetActive(!isShowOfficerBag);
    OnSelectCategory(isShowOfficerBag ? Property : Gifts);
}

void OfficerBagsInfoController::OnSelectCategory(int type) {
    SelectTab(btnImages, type);
    gifts->SetActive(type == Gifts);
    property->SetActive(type == Property);
    tip->text = type == Gifts ? "选择要赏赐的礼物！" : "已有的财产！";
    // The list is read anew at each selection, which OnReward relies on to show the reduced stock.
    if (type == Gifts) gifts->Show<ItemViewBag>(EmpResourceHelper::GetGiftBags());
    else property->Show<ItemViewOfficerBag>(HallOfficerBag::GetBags(officerType));
}

void OfficerBagsInfoController::OnShowRewardGifts(const Ref<ItemViewBag> &cell) {
    panelGifts->SetActive(true);
    empResource = cell->bag;
    giftName = cell->tx_name->text;
    tx_giftNum->text = Format("{0}(总量：{1:N0})", giftName, empResource.num);
    im_giftIcon->picture = cell->im_icon->picture;
    // The slider holds a share of the stock, not an amount: 100 proposed of 200 sets it to 0.5. A
    // proposal below 1 is raised to 1. As it is set silently, the text is written by the call that
    // follows.
    gift_progress->SetSilently(Stats::Share(std::max(ProposedGift(empResource), 1.f), empResource.num));
    OnGiftValueChanged(gift_progress->value);
}

void OfficerBagsInfoController::OnGiftValueChanged(float value) {
    tx_giftInfo->text = Format("赏赐数量{0:N0}", value * empResource.num);
}

void OfficerBagsInfoController::OnReward() {
    constexpr int LeastLoyalty = 6, MostLoyalty = 11;
    const BlockPropType kind = empResource.prop_type;
    // The clock goes on behind the dialog, so the stock may have shrunk since it was listed.
    const float amount = std::min(gift_progress->value * empResource.num, EmpResource::GetResourceNum(kind, 0));
    // Drawn at random, whatever the size of the gift; the log entry below carries it both in its
    // text and as a number.
    const int loyalty = Between(LeastLoyalty, MostLoyalty);
    // The officer gains the same capped amount that the treasury loses in the next step. If 100
    // was chosen but 60 is left, 60 changes hands.
    HallOfficerBag::Add(officerType, kind, amount);
    EmpResourceUseHelper::Use(kind, amount);
    HallHistory::Add(HistoryType::Reward, BlockOfficerType::HuangDi,
                     Format("赏赐{0}{1}{2:N0}", OfficerHelper::GetOfficerFullName(officerType), giftName, amount));
    HallOfficerHistory::Add(true, officerType, OfficerActionType::Reward,
                            Format("获得赏赐{0}{1:N0}，忠诚+{2}", giftName, amount, loyalty), 1, float(loyalty));
    // Comes after the stock was used, so the list shows what remains.
    OnSelectCategory(Gifts);
    OnCannel();
    if (amount > Trifle(kind)) FinishRewardTask(officerType);
}

// The task is marked as finished before the check, which would otherwise run on its old state.
void OfficerBagsInfoController::FinishRewardTask(BlockOfficerType office) {
    HallTaskOfficerReward::UpdateTaskOfficerRewardFinished(office);
    TaskHelper::CheckOfficerRewardTasks();
}

void OfficerBagsInfoController::OnClose() {
    // A card open below is drawn again, as gifts may have changed what it shows.
    if (const Ref<OfficerInfoController> card = OfficerInfoController::Current()) card->Display();
    CourtDialog::OnClose();
}

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
