// The seventeen kinds of weapon. WeaponKinds.xml has their controllers and shots, LuckyWeapon.tsv their numbers.
#pragma once

#include <span>
#include <string_view>

#include "lucky/fight/BaseLuckyWeaponController.h"

namespace Orvane::Game::Lumbrell::Lucky {

struct WeaponKind {
    enum Volleys { Once, Twice };

    // All of them.
    static std::span<const WeaponKind> All();
    // The kind of a type, or null.
    static const WeaponKind *Find(PropType type);

    PropType type;
    std::string_view name;
    // Fires one volley.
    void (*launch)(BaseLuckyWeaponController &);
    // How often it fires when it is new: at once, and again in its first frame.
    Volleys whenNew;
    // The level from which it fires without an enemy.
    LuckyWeaponLevelType firesAloneFrom = LuckyWeaponLevelType(int(LuckyWeaponLevelType::LevelSuper) + 1);
};

// A kind by name, as in WeaponYTJController::Get()->Show(level).
template <PropType Type> struct WeaponOfKind {
    // The scene's controller of the kind.
    static Ref<BaseLuckyWeaponController> Get() { return BaseLuckyWeaponController::Get(Type); }
};

using WeaponYTJController = WeaponOfKind<PropType::WeaponYTJ>;
using WeaponYYDController = WeaponOfKind<PropType::WeaponYYD>;
using WeaponKTYController = WeaponOfKind<PropType::WeaponKTY>;
using WeaponHDDController = WeaponOfKind<PropType::WeaponHDD>;
using WeaponPGFController = WeaponOfKind<PropType::WeaponPGF>;
using WeaponRYHController = WeaponOfKind<PropType::WeaponRYH>;
using WeaponQLDController = WeaponOfKind<PropType::WeaponQLD>;
using WeaponJGZController = WeaponOfKind<PropType::WeaponJGZ>;
using WeaponXYJController = WeaponOfKind<PropType::WeaponXYJ>;
using WeaponCYJController = WeaponOfKind<PropType::WeaponCYJ>;
using WeaponBPDController = WeaponOfKind<PropType::WeaponBPD>;
using WeaponKLJController = WeaponOfKind<PropType::WeaponKLJ>;
using WeaponDLHController = WeaponOfKind<PropType::WeaponDLH>;
using WeaponFXQController = WeaponOfKind<PropType::WeaponFXQ>;
using WeaponYLZController = WeaponOfKind<PropType::WeaponYLZ>;
using WeaponDHBController = WeaponOfKind<PropType::WeaponDHB>;
using WeaponZGNController = WeaponOfKind<PropType::WeaponZGN>;

using BlockWeponYTJ = BaseWeapon;
using BlockWeponYYD = BaseWeapon;
using BlockWeponKTY = BaseWeapon;
using BlockWeponHDD = BaseWeapon;
using BlockWeponPGF = BaseWeapon;
using BlockWeponRYH = BaseWeapon;
using BlockWeponQLD = BaseWeapon;
using BlockWeponJGZ = BaseWeapon;
using BlockWeponXYJ = BaseWeapon;
using BlockWeponCYJ = BaseWeapon;
using BlockWeponBPD = BaseWeapon;
using BlockWeponKLJ = BaseWeapon;
using BlockWeponDLH = BaseWeapon;
using BlockWeponFXQ = BaseWeapon;
using BlockWeponYLZ = BaseWeapon;
using BlockWeponDHB = BaseWeapon;
using BlockWeponZGN = BaseWeapon;
using BlockWeponDLHPetal = BaseWeapon;

}  // namespace Orvane::Game::Lumbrell::Lucky
