// What a boss of a hero level can do.
#pragma once

#include "foundation/net/BaseModel.h"

namespace Orvane::Game::Lumbrell {

ENUM(HeroBossSkillType, Empty = 0, Onrush = 1, Summon = 5, Lightningball1 = 10, Lightningball2 = 11, PoisonBall1 = 20,
     PoisonBall2 = 21, PoisonBall3 = 23, Telson1 = 30, Telson2 = 31, Telson3 = 32, Venom1 = 40, Venom2 = 41,
     BombCircle1 = 50, BombCircle2 = 51, BombCircle3 = 52, Stone = 60)
ENUM(HeroBossSkillConditionType, Empty = 0, Hp = 1)

class HeroLevelBossSkill : public BaseModel {
public:
    // Where the skill's weapon aims.
    ENUM_IN_CLASS(DirectionType, Empty = 0, Player = 1, Around = 2, Random = 3)

    HeroBossSkillType type{};
    float boss_spd = 0;
    DirectionType wpn_dir{};
    float wpn_spd = 0, wpn_atk = 0, wpn_cd = 0, wpn_dis = 0;
    int wpn_start_at = 0, wpn_td = 0, wpn_num = 0, wpn_frag_num = 0;
    float wpn_scale = 0;
    int rebound = 0, destroy = 0;
    // When it is used: Hp below this value.
    HeroBossSkillConditionType wpn_cond_type{};
    float wpn_cond_value = 0;

    MORE_FIELDS(BaseModel, type, boss_spd, wpn_dir, wpn_spd, wpn_atk, wpn_cd, wpn_dis, wpn_start_at, wpn_td, wpn_num,
                wpn_frag_num, wpn_scale, rebound, destroy, wpn_cond_type, wpn_cond_value)
};

}  // namespace Orvane::Game::Lumbrell
