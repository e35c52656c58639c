// The pop-up that places a tower on a free cell, upgrades it or recycles it, all from the battle's purse.
#pragma once

#include <string>
#include <vector>

#include "data/purse/BlockPropType.h"
#include "defence/ui/dialogs/BoardPopup.h"
#include "defence/ui/dialogs/WeaponSlot.h"
#include "defence/units/BlockWeapon.h"
#include "empire/army/DefenceWeapon.h"
#include "engine/ui.h"
#include "foundation/ui/BaseDialogController.h"

namespace Orvane::Game::Lumbrell::Defence {

ENUM(WeaponAction, Place = 0, Upgrade = 1)

class WeaponSelectUIController : public Dialog<WeaponSelectUIController, BoardPopup> {
public:
    static constexpr std::string_view Template = "WeaponSelectUIController";

    // Whether it is open.
    static bool Showed() { return instance && instance->IsRunning(); }
    // Opens on a cell with ground of a kind, to place a tower.
    void Show(Vec3 pos, BlockPropType ground);
    // Opens on a tower.
    void OnUpgradeContent(const Ref<BlockWeapon> &tower, Vec3 pos);
    // Closes when its tower has fallen, since the battle goes on behind it.
    void Frame() override;

    // ---- Buttons
    // Shows the towers of a group, from 1 on.
    void OnTab(int group);
    // Buys the tower of a slot, from 0 on.
    void OnWeapon(int slot);
    // Raises the tower by a level.
    void OnUpgrade();
    // Sells the tower for what the card shows.
    void OnDelete();

    WeaponAction weapon_action = WeaponAction::Place;
    BlockPropType sub_type{};
    Vec3 selected_pos;
    int defaultGroup = 1;
    Ref<BlockWeapon> blockCannon;

    Ref<Object> selectObj, upgradeObj;
    std::vector<Ref<Image>> tabs;
    std::vector<Ref<WeaponSlot>> slots;
    Ref<Text> returnPriceValue;

    MORE_FIELDS(BoardPopup, selectObj, upgradeObj, tabs, slots, returnPriceValue)
    METHODS(OnClose, OnTab, OnWeapon, OnUpgrade, OnDelete)

private:
    using BaseDialogController::Show;
    // Opens with one of its two cards.
    void Open(Vec3 pos, WeaponAction action);
    // Fills the slots with the towers of a group.
    void Display(int group);
    // Fills the card of the tower.
    void DisplayWepon();
    // Pays for a tower and puts it on the cell.
    void Place(const DefenceWeapon &weapon);
    // What recycling the tower pays.
    float ReturnPrice() const;
};

}  // namespace Orvane::Game::Lumbrell::Defence
