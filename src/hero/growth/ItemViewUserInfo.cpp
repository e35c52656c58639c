/*
 * Writes the hero's bonuses as text, one stat to a line. The sheet goes through its lines, has
 * each read the hero's data afresh, and flashes the increase on a line whose type was raised.
 */
#include "hero/growth/ItemViewUserInfo.h"

#include "engine/format.h"
#include "hero/data/HeroUser.h"

namespace Orvane::Game::Lumbrell::Hero {

COMPONENT_NAMED(SubItemViewUserInfo, "Hero.SubItemViewUserInfo");
COMPONENT_NAMED(ItemViewUserInfo, "Hero.ItemViewUserInfo");

namespace {

// What the sheet says of a bonus.
std::string Line(HeroUpgradeType type, const HeroUser &hero) {
    constexpr float PerCent = 100;
    using enum HeroUpgradeType;
    switch (type) {
    // This bonus is an amount of speed and not a share, so it is divided by the hero's own speed
    // first: 0.5 on a speed of 2.5 shows as 20%.
    case SPD: return Format("移动速度：+{0:N0}%", hero.spd / hero.player_spd * PerCent);
    case CRIT: return Format("暴击率：+{0:N0}%", hero.crit * PerCent);
    // Counts are shown as they are, without the factor of 100.
    case BN: return Format("弹道数量：+{0:N0}", hero.bn);
    case BP: return Format("弹道穿透：+{0:N0}", hero.bp);
    case TD: return Format("持续时间：+{0:N0}%", hero.td * PerCent);
    case AR: return Format("攻击范围：+{0:N0}%", hero.ar * PerCent);
    case RE: return Format("击退效果：+{0:N0}%", hero.re * PerCent);
    case CDR: return Format("冷却缩减：+{0:N0}%", hero.cdr * PerCent);
    case PUS: return Format("拾取范围：+{0:N0}%", hero.pus * PerCent);
    case EXP: return Format("经验获取：+{0:N0}%", hero.exp * PerCent);
    case GDC: return Format("金币获取：+{0:N0}%", hero.gdc * PerCent);
    // Types without a text leave their line empty.
    default: return "";
    }
}

}  // namespace

void SubItemViewUserInfo::Display() { tx_Value->text = Line(upgradeType, HeroUser::Data()); }

void SubItemViewUserInfo::Play(const std::string &increase) {
    tx_addValue->text = increase;
    PlayAnimator("play", 1);
}

void ItemViewUserInfo::Display(HeroUpgradeType raised, const std::string &increase) {
    for (const Ref<SubItemViewUserInfo> &line : lines) {
        line->Display();
        if (line->upgradeType == raised) line->Play(increase);
    }
}

}  // namespace Orvane::Game::Lumbrell::Hero
