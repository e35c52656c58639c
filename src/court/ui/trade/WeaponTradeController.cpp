/*
 * Fills one dialog with either towers or gates, by the category that Show takes from
 * EmpResourceInfoController. GetData turns both kinds into Workshop rows, so that one list and one
 * cell interface serve them. The cells call GetData again to unfold themselves or after a trade,
 * which reads the stock anew.
 */
#include "court/ui/trade/WeaponTradeController.h"

#include <vector>

#include "court/ui/trade/TradeItemView.h"
#include "empire/army/DefenceGate.h"
#include "empire/army/DefenceWeapon.h"
#include "empire/army/Workshop.h"
#include "foundation/ui/EmpResourceInfoController.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

COMPONENT_NAMED(WeaponTradeController, "ZurezaDeru.WeaponTradeController");

namespace {

// What the market needs of towers or gates.
template <class Good> std::vector<Workshop> Goods(const std::vector<Good> &rows) { return {rows.begin(), rows.end()}; }

}  // namespace

void WeaponTradeController::Show() {
    SetActive(true);
    object->SetLastSibling();
    PlayAnimator("show", 1);
    category = EmpResourceInfoController::PopUpType;
    // Under any other category the dialog is open by now, but its titles and list are left
    // untouched.
    if (category != Weapons && category != Gates) return;
    tx_title->text = category == Gates ? "防御市场" : "武器市场";
    tx_subtitle->text = category == Gates ? "购买出售城门" : "购买出售武器";
    // Indices start at 0, so -1 matches no cell and every panel stays folded.
    GetData(-1);
}

void WeaponTradeController::GetData(int id) {
    constexpr float PanelHeight = 410;
    const std::vector<Workshop> goods =
        category == Gates ? Goods(DefenceGate::GetGates()) : Goods(DefenceWeapon::GetWeapons());
    list->cell = category == Gates ? "GateTradeItemView" : "WeaponTradeItemView";
    list->Unfold(id, PanelHeight);
    // The callback holds its own copy of the goods, so it does not depend on this call's local
    // list.
    list->Fill(int(goods.size()), [goods, id](const Ref<Object> &made, int index) {
        const Ref<Debits::TradeItemView> cell = made->Get<Debits::TradeItemView>();
        // The cell hands this index back to GetData from its buttons.
        cell->index = index;
        cell->LoadData(goods[size_t(index)], index == id);
    });
}

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
