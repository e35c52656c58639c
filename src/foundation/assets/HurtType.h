// The kinds of hit and heal; each has its own look of floating number.
#pragma once

#include "engine/fields.h"

namespace Orvane::Game::Lumbrell {

ENUM(HurtType, Empty = 0, HeroHp = 1, HeroDamage = 2, MonsterDamageNormal = 5, MonsterDamageCrit = 6,
     MonsterDamageCritUp = 7, MonsterDamageCritMax10 = 8, MonsterDamageCritMax20 = 9, MonsterDamageKo = 10, Clear = 11)

}  // namespace Orvane::Game::Lumbrell
