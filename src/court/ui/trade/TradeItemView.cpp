/*
 * Shows one good of the market as a list cell and trades it once its panel is unfolded. LoadData
 * copies a row into the cell, the slider or the step buttons set SelectValue, and OnBuyOrSell
 * checks that quantity against the present gold or stock before it books the money and changes the
 * stock. The base class carries out the trade, while its two subclasses know where towers and
 * gates are stored. IsBuy is static, so the cells share one mode, and a finished trade reloads the
 * whole list.
 */
#include "court/ui/trade/TradeItemView.h"

#include <algorithm>
#include <vector>

#include "court/ui/kit/Counsel.h"
#include "court/ui/kit/Stats.h"
#include "court/ui/trade/WeaponTradeController.h"
#include "data/purse/BlockPropType.h"
#include "data/purse/EmpResource.h"
#include "empire/army/DefenceGate.h"
#include "empire/army/DefenceWeapon.h"
#include "empire/records/PlainNumber.h"
#include "empire/sim/LogicFinanceController.h"
#include "empire/sim/Price.h"
#include "engine/format.h"
#include "foundation/assets/IconResController.h"
#include "foundation/ui/Toast.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru::Debits {

COMPONENT_NAMED(WeaponTradeItemView, "ZurezaDeru.WeaponTradeItemView");
COMPONENT_NAMED(GateTradeItemView, "ZurezaDeru.GateTradeItemView");

namespace {

// The tower of a kind, owned or not.
DefenceWeapon Tower(BlockPropType kind) {
    // A kind that is not in the list gives an index equal to the size, and at() then throws
    // std::out_of_range.
    const std::vector<DefenceWeapon> all = DefenceWeapon::GetWeapons();
    return all.at(size_t(std::ranges::find(all, kind, &DefenceWeapon::type) - all.begin()));
}

}  // namespace

void TradeItemView::LoadData(const Workshop &row, bool isUnfold) {
    good = row;
    icon->picture = IconResController::GetIcon(good.type);
    title->text = good.name;
    subTitle->text = Format("【{0}】", good.name);
    info->text = Format("已有:{0}\n购买价格:{1}\n出售价格:{2}", good.num, good.buying_price, good.selling_price);
    lockedObj->SetActive(!IsUnlocked());
    sellContent->SetActive(isUnfold);
    btnTxt->text = IsBuy ? "立即购买" : "出 售";
    // This writes detailTxt as well, so it has to run before the opening text below, which
    // replaces that part.
    ShowQuantity();
    if (isUnfold) Every(Counsel::RefreshSeconds, Counsel::RefreshSeconds, [this] { DisplayPrice(); });
    detailTxt->text =
        IsBuy ? Format("当前拥有金币:{0}\n单价:{1}", PlainNumber(EmpResource::GoldValue()), good.buying_price)
              : Format("当前拥有:{0}个{1}\n单价:{2}", good.num, good.name, good.selling_price);
}

// The mode is set before the reload, because LoadData reads it for the button, the limit and the
// price.
void TradeItemView::OnOpenClick(bool isBuy) {
    IsBuy = isBuy;
    WeaponTradeController::Get()->GetData(index);
}

float TradeItemView::Most() const {
    return IsBuy ? Stats::Share(EmpResource::GoldValue(), good.buying_price) : float(good.num);
}

void TradeItemView::OnChangeSelectValue() {
    // The slider holds a fraction of Most: at 0.5 with 40 pieces in stock, a sale takes 20.
    SelectValue = ToInt(Most() * slider->value);
    ShowQuantity();
}

void TradeItemView::OnChangeNum(bool isAdd) {
    constexpr int Step = 10;
    const int most = ToInt(Most());
    // When selling from a stock of 25, a step up from 20 gives 30 and is cut to 25, and a step
    // down from 5 stops at 0.
    SelectValue = std::clamp(SelectValue + (isAdd ? Step : -Step), 0, most);
    // Most can be fractional for a purchase while the quantity is whole, so the share at the top
    // could stay below 1. The last step up therefore puts the slider at its end outright.
    slider->SetSilently(isAdd && SelectValue == most ? 1 : Stats::Share(float(SelectValue), Most()));
    ShowQuantity();
}

void TradeItemView::ShowQuantity() {
    constexpr float ProfitShare = 0.5f;
    const float price = IsBuy ? good.buying_price : good.selling_price;
    const float value = price * float(SelectValue);
    numTxt->text = Format(IsBuy ? "当前可购买:{0}/{1}个" : "当前可出售:{0}/{1}个", SelectValue, ToInt(Most()));
    detailTxt->text = Format("当前拥有:{0}个{1}\n单价:{2}\n价值:{3}金币", good.num, good.name, price, value);
    // Half of the proceeds counts as profit: 10 pieces at 40 show a value of 400 and a profit of
    // 200.
    if (!IsBuy) detailTxt->text += Format("\n利润:{0}", value * ProfitShare);
    DisplayPrice();
}

void TradeItemView::DisplayPrice() {
    // A sale takes nothing from the treasury, so it shows an empty price.
    const Price price = IsBuy ? Price().Pay(good.buying_price * float(SelectValue), 0) : Price();
    Counsel::ShowPrice(priceTxt, price);
    // The market gives no credit.
    if (price.isShort) priceTxt->text = "国库黄金不足";
}

void TradeItemView::OnBuyOrSell() {
    // Reloading with the same index keeps the panel unfolded with new counts; a refused trade
    // reloads nothing.
    if (IsBuy ? Buy() : Sell()) WeaponTradeController::Get()->GetData(index);
}

bool TradeItemView::Buy() {
    const float cost = good.buying_price * float(SelectValue);
    if (EmpResource::GoldValue() < cost) {
        Toast::Show("金币不足", 2);
        return false;
    }
    Toast::Show(Format("购买成功,{0}+{1} 金币-{2}", good.name, SelectValue, PlainNumber(cost)), 2);
    LogicFinanceController::PayGold(FinanceType::TradeWeapon, Buyer(), cost);
    AddStock(SelectValue);
    return true;
}

bool TradeItemView::Sell() {
    // good.num was copied when the cell was filled, so the stored stock decides. Selling exactly
    // all of it is allowed.
    if (Stock() < SelectValue) {
        Toast::Show("请重新选择数量", 2);
        return false;
    }
    const float proceeds = good.selling_price * float(SelectValue);
    Toast::Show(Format("卖出成功,金币+{0} {1}-{2}", proceeds, good.name, SelectValue), 2);
    LogicFinanceController::EarnGold(Sale(), proceeds);
    AddStock(-SelectValue);
    return true;
}

int WeaponTradeItemView::Stock() const { return Tower(good.type).num; }

bool WeaponTradeItemView::IsUnlocked() const { return good.status > 0; }

void WeaponTradeItemView::AddStock(int pieces) {
    // Starts from the stored row and not from the copy in good, so a count that changed in the
    // meantime is not overwritten.
    DefenceWeapon tower = Tower(good.type);
    tower.num += pieces;
    DefenceWeapon::OnUpdate(tower);
}

int GateTradeItemView::Stock() const { return DefenceGate::GetGate(good.type).value().num; }

bool GateTradeItemView::IsUnlocked() const { return DefenceGate::GetGate(good.type).value().def_status > 0; }

void GateTradeItemView::AddStock(int pieces) {
    DefenceGate gate = DefenceGate::GetGate(good.type).value();
    gate.num += pieces;
    DefenceGate::OnUpdate(gate);
}

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru::Debits
