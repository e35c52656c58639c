/*
 * Lets the emperor answer a request for relief, or act without one. Show fetches a request and
 * draws it, with the sliders set to what the treasury can cover; moving them rewrites the amounts
 * and the price. A grant pays out of the treasury into the people's stores, records the story and
 * deletes the request, after which Show brings up the next. The optional disaster decides between
 * the two faces of the panel, so code that reads the request's amounts has to check it first.
 */
#include "court/ui/desk/ItemViewDisaster.h"

#include <algorithm>
#include <cmath>
#include <string>

#include "court/events/Answering.h"
#include "court/hall/hud/UIController.h"
#include "court/ui/crisis/Measures.h"
#include "court/ui/kit/Counsel.h"
#include "court/ui/kit/Stats.h"
#include "data/modes/CourtTypes.h"
#include "data/player/ProcessRecorder.h"
#include "data/purse/EmpResource.h"
#include "empire/records/CourtState.h"
#include "empire/records/HallHistory.h"
#include "empire/records/Narration.h"
#include "empire/sim/LogicFinanceController.h"
#include "empire/sim/LogicPopularFeelingController.h"
#include "engine/format.h"
#include "foundation/util/CallIfThere.h"
#include "foundation/util/Utils.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

COMPONENT_NAMED(ItemViewDisaster, "ZurezaDeru.ItemViewDisaster");

namespace {

// A press moves the grain by a twentieth of the request, whatever its size.
constexpr float Step = 0.05f;

// The share of a request that a stock covers.
float Covered(float asked, float stock) {
    // With 100 asked and 150 in stock the share is 1; with 200 asked it is 150 / 200 = 0.75.
    if (asked <= stock) return 1;
    // A share that is rounded up would ask for a crumb more than there is, and so for a loan.
    const float share = Stats::Share(stock, asked);
    // Steps down to the next smaller float only if the product exceeds the stock. In the case of
    // 0.75 * 200 = 150 the share stays as it is.
    return asked * share > stock ? std::nextafter(share, 0.f) : share;
}

// The chronicle's line about a grant.
std::string HistoryLine(float food, float gold) {
    // Grain and gold are each named only when some was given, so a grant of nothing leaves just
    // the opening words.
    std::string line = "安抚民众";
    if (food > 0) line = Format("{0}开仓放粮{1}", line, Utils::FamatNumber(food));
    if (gold > 0) line = Format("{0}拨款{1}", line, Utils::FamatNumber(gold));
    return line;
}

// Moves grain and gold from the treasury to the people, and queues the story of it.
void Grant(float food, float gold) {
    ProcessRecorder::Clean();
    // Pay takes gold before grain, the reverse of Grant's own parameters. Both are floats, so the
    // compiler wouldn't notice a swap.
    LogicFinanceController::Pay(FinanceType::Disaster, BlockOfficerType::HuangDi, gold, food);
    LogicFinanceController::AddFoodStore(food);
    LogicFinanceController::AddGoldStore(gold);
    // Follows AddFoodStore, so that the display, like the line about the remaining grain below,
    // includes the grant.
    UIController::DisplayFoodInfo(Format("民间粮食\n库存{0:N0}", LogicFinanceController::FoodStore()));
    Narrate("开始赈灾!");
    Narrate("打开粮库,接济灾民");
    Narrate("支援了" + Utils::FamatNumber(food) + "粮食援助灾区");
    Narrate("民间粮食剩余:" + Utils::FamatNumber(LogicFinanceController::FoodStore()));
    Narrate("灾民感激陛下的仁爱");
    LogicPopularFeelingController::PPF(TaskType::DisasterRelief);
    Narrate("处理完成,任务完成");
    HallHistory::Add(HistoryType::Disaster, HistoryLine(food, gold));
}

}  // namespace

void ItemViewDisaster::FirstFrame() {
    BaseItemView::FirstFrame();
    // The treasury can change while the panel is open. Only the price is renewed, so the sliders
    // stay where the player left them.
    Every(Counsel::RefreshSeconds, Counsel::RefreshSeconds, [this] { DisplayPrice(); });
}

void ItemViewDisaster::Show() { Show(HallDisaster::GetDisaster()); }

void ItemViewDisaster::Show(const std::optional<HallDisaster> &request) {
    SetActive(true);
    // The request is copied into the panel, and the price and both amounts are worked out from
    // this copy until the next Show.
    disaster = request;
    Display();
    CallIfThere(shown);
}

void ItemViewDisaster::Display() {
    tx_name->text = disaster ? disaster->name : "暂无赈灾事件";
    tx_note->text = disaster ? disaster->note : "暂无赈灾事件！";
    btnsObj->SetActive(disaster.has_value());
    disasterBtn->SetActive(!disaster);
    progressFoodObj->SetActive(disaster && disaster->food > 0);
    progressGoldObj->SetActive(disaster && disaster->gold > 0);
    // Without a request there is nothing to scale by, so the sliders are left alone.
    if (!disaster) return DisplayOffers();
    // Set silently, since the next line does the work of the change handler itself.
    sl_progressFood->SetSilently(Covered(disaster->food, EmpResource::FoodRealValue()));
    OnFoodValueChanged(sl_progressFood->value);
    // Asks for all the gold and leaves it to the handler to cut that down to what the treasury
    // has.
    OnGoldValueChanged(1);
}

void ItemViewDisaster::DisplayOffers() {
    const Price price = Measures::PriceOfRelief();
    tx_relieve->text = Counsel::WithPrice("立即拨二十万斤粮食给百姓，民心上升。", price);
    tx_loan->text = price.loan.Line();
    // IsAdvance picks between the refusal to ask again and the offer to ask. OnPayYes resets it,
    // so a paid grant opens the way for another request.
    tx_ask->text = Court().IsAdvance ? "前次所请未准，大臣不敢再奏。\n陛下准过一回赈济，方可再问。"
                                     : "命大臣呈上赈灾之请，拨多少由陛下定夺。";
}

void ItemViewDisaster::DisplayPrice() {
    if (!disaster) return DisplayOffers();
    const Price price = Price().Pay(GrantedGold(), GrantedFood());
    Counsel::ShowPriceAndLoan(tx_price, price);
    // The grant is recommended only as long as the treasury can pay it without falling short.
    Counsel::Recommend(btn_grant, !price.isShort);
}

// A negative amount in the request counts as 0. The method needs a request, as it reads the
// optional without a check.
float ItemViewDisaster::GrantedFood() const { return std::max(disaster->food, 0.f) * sl_progressFood->value; }

float ItemViewDisaster::GrantedGold() const { return std::max(disaster->gold, 0.f) * sl_progressGold->value; }

void ItemViewDisaster::OnFoodValueChanged(float value) {
    if (!disaster) return;
    // Unlike the gold, the grain isn't held to the stock: with 200 asked and 150 there, a slider
    // at 1 still grants 200, and the price shows the shortage.
    const float food = disaster->food * value;
    tx_progressFoodValue->text =
        Format("拨粮：{0}<size=28>(斤)</size>", value < 1 ? Utils::FamatNumber0(food) : Utils::FamatNumber(food));
    DisplayPrice();
}

void ItemViewDisaster::OnGoldValueChanged(float value) {
    if (!disaster) return;
    // With 200 asked and 150 in the treasury, a slider pulled to 1 goes back to 0.75, while 0.5
    // stays. It is set silently so that the correction doesn't call this handler again.
    sl_progressGold->SetSilently(std::min(value, Covered(disaster->gold, EmpResource::GoldRealValue())));
    tx_progressGoldValue->text =
        Format("拨款：{0}<size=28>(两)</size>", Utils::FamatNumber(disaster->gold * sl_progressGold->value));
    DisplayPrice();
}

// Ends at the full request: 0.98 becomes 1 and not 1.03. OnSubtract stops at 0 in the same way.
void ItemViewDisaster::OnAdd() { sl_progressFood->Set(std::min(sl_progressFood->value + Step, 1.f)); }

void ItemViewDisaster::OnSubtract() { sl_progressFood->Set(std::max(sl_progressFood->value - Step, 0.f)); }

void ItemViewDisaster::OnPay() {
    // Hides the buttons first, so that the grant can't be pressed again before the next request is
    // drawn.
    btnsObj->SetActive(false);
    OnPayYes();
    // The payment is already made and its lines are queued by now; what is left is to open the
    // narration and to move on to the next request, whose Display brings the buttons back.
    Begin([this] {
        ShowNarration();
        Show();
    });
}

void ItemViewDisaster::OnPayYes() {
    if (!disaster) return;
    // Pays before the request is deleted, with the amounts that the sliders show at this moment.
    Grant(GrantedFood(), GrantedGold());
    Court().IsAdvance = false;
    HallDisaster::Delete(*disaster);
}

// Nothing is paid, and IsAdvance is left as it was, so a refusal doesn't clear it as a grant does.
void ItemViewDisaster::OnPayNo() {
    if (!disaster) return;
    HallDisaster::Delete(*disaster);
    Show();
}

void ItemViewDisaster::OnDisasterBtn() {
    HallDisaster::AdvanceDisaster();
    Show();
}

void ItemViewDisaster::OnReliefPeople() {
    // Redraws only after a real relief, which changes the stock and so the offers. When a loan was
    // merely proposed, another dialog has opened, and Show isn't called.
    if (Measures::RelieveOrBorrow()) Show();
}

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
