/*
 * Decides what happens when the rent is due and sells level targets for gold. GetState tells the
 * dialog whether the rent is covered, stored gold can be cashed in, an item can buy a spin, or the
 * run is lost. OnPay and CashIn act on that and share PayRent, so the rent is booked in one place.
 * The target methods work apart from this: PricedTargets fixes the prices, and CanAfford and Buy
 * then rely on them.
 */
#include "lucky/board/Bill.h"

#include "engine/time.h"
#include "foundation/ui/Toast.h"
#include "lucky/board/BoardView.h"
#include "lucky/board/DisplayController.h"
#include "lucky/board/GameController.h"
#include "lucky/board/ItemController.h"
#include "lucky/board/Offer.h"
#include "lucky/effects/ItemHelper.h"
#include "lucky/records/Amounts.h"
#include "lucky/records/LuckyLevelHelper.h"
#include "lucky/records/LuckyUser.h"

namespace Orvane::Game::Lumbrell::Lucky {

namespace {

constexpr int UsualPrice = 1000;
constexpr float PriceSpread = 0.1f;

// Pays the rent if the gold is there.
bool PayRent() {
    if (LuckyUser::TotalMoney() < LuckyLevelHelper::CurrentPayMoney()) return false;
    DisplayController::DisplayGold();
    LuckyLevelHelper::OnPay(false);
    ItemHelper::OnPay();
    return true;
}

}  // namespace

// The order of the tests is the order of preference: an item that buys a spin counts only when the
// gold is short and no stored gold is left to cash in.
Bill::State Bill::GetState() {
    if (LuckyUser::TotalMoney() >= LuckyLevelHelper::CurrentPayMoney()) return State::Covered;
    if (!ItemController::GetStoreItems().empty()) return State::CashIn;
    return ItemHelper::IsCanAddSpin() ? State::Respin : State::Lost;
}

bool Bill::OnPay() {
    if (PayRent()) return true;
    const Ref<BlockItem> respin = ItemHelper::IsCanAddSpin();
    // The item is used only when no spins are left; with a spin still to play, the player just
    // gets the toast.
    if (!respin || LuckyLevelHelper::SpinsLeft() >= 1) {
        Toast::Show("金币不足！", 2);
        return false;
    }
    LuckyLevelHelper::BuySpin();
    ++Offer::queueAddSpins;
    respin->Clean();
    GameController::Get()->AddPopQueue(PopDialogType::SelectSymbol, 1);
    return true;
}

bool Bill::CashIn(PropType propType) {
    const Ref<BlockItem> item = ItemController::GetStoreItem(propType);
    if (!item) {
        Toast::Show("没找到" + EnumName(propType), 2);
        return false;
    }
    ItemHelper::OnRemove(*item);
    // Gold that is just enough leaves the payment to the player: the bill opens again with its button.
    const bool isMoreThanEnough = LuckyUser::Money() > LuckyLevelHelper::CurrentPayMoney();
    // Money is compared strictly: with a rent of 100, 101 pays at once, while 100 goes to the
    // check.
    if (!isMoreThanEnough || !PayRent()) GameController::OnCheckForPay();
    return true;
}

int Bill::StoredGold(const BlockItem &item) {
    const auto order = item.StoreOrder();
    // The chance-based order that StoreOrder also finds gives 0 here, since its payout is not
    // known beforehand.
    if (!order || order->orderType != PropItemOrderType::CanRemoveThisItemThenMultiGetStoreGold) return 0;
    // A stored value of 50 gives 150 with a factor of 3, and 50 when the order has no factor.
    return ToInt((order->isMulti ? order->rewardValue : 1) * float(item.propItem->storeValue));
}

void Bill::Close() { GameController::OnSpinForPrepare(); }

bool Bill::AreTargetsForSale() {
    return LuckyLevelHelper::IsFinshedLevel() && GetState() == State::Covered && !LuckyLevel::Info().empty();
}

const std::vector<PropTypeInfo> &Bill::PricedTargets() {
    if (const auto level = LuckyLevel::CurrentLevel())
        for (PropTypeInfo &target : level->targetData.propTypes) {
            // The price is written into the level's own data, so a target priced once keeps that
            // price on later calls.
            if (target.price >= 1) continue;
            const auto line = LuckyLevelData::GetLevelData(level->lv, target.propType);
            // Without a level entry priced at 1 or more, the price is drawn around 1000, by up to
            // 100 either way.
            if (line && line->price >= 1) target.price = line->price;
            else target.price = UsualPrice + ToInt(Random::Range(-PriceSpread, PriceSpread) * UsualPrice);
        }
    return LuckyLevel::TargetInfoData();
}

bool Bill::CanAfford(const PropTypeInfo &target) {
    // A target at 950 with a rent of 300 needs 1250 gold. Buy itself compares the gold with the
    // price alone.
    return LuckyUser::Money() >= Sum(target.price, LuckyLevelHelper::CurrentPayMoney());
}

bool Bill::Buy(PropTypeInfo target) {
    if (LuckyUser::Money() < target.price) {
        Toast::Show("金币不足", 2);
        return false;
    }
    LuckyUser::UseMoney(target.price);
    // A level that asks for removals counts no gains, so there the gold buys a removal.
    if (LuckyLevel::AsksForRemovals()) LuckyLevel::RemoveProp(target.propType);
    else LuckyLevel::GetProp(target.propType);
    Toast::Show("已购买1" + target.name, 2);
    return true;
}

}  // namespace Orvane::Game::Lumbrell::Lucky
