// The hero's attributes, and below 0 the backgrounds and red points of the screens that raise them.
#pragma once

#include "engine/fields.h"

namespace Orvane::Game::Lumbrell::Hero {

ENUM(HeroUpgradeType, CombineAble = -5, Equippable, Upable, LvBg, ItemBg, Empty, HP, DEF, ATK, RCVR, SPD, CRIT, BN, BP,
     BS, TD, RE, AR, CDR, PUS, EXP, GDC)

}  // namespace Orvane::Game::Lumbrell::Hero
