#include "hero/ui/ScriptedPlayer.h"

#include <algorithm>

#include "engine/game.h"
#include "engine/hand.h"
#include "engine/time.h"
#include "hero/battle/BaseHeroBlock.h"
#include "hero/battle/BattleHooks.h"
#include "hero/battle/BattleStatus.h"
#include "hero/battle/Layers.h"
#include "hero/battle/MonstersHelper.h"
#include "hero/battle/PlayerController.h"
#include "hero/ui/HeroWeaponUpgradeController.h"
#include "hero/ui/ItemViewHeroWeapon.h"
#include "hero/ui/TreasureBoxRewardController.h"

namespace Orvane::Game::Lumbrell::Hero::ScriptedPlayer {

namespace {

constexpr Vec2 StickPlace{540, 340};
constexpr float StickReach = 110, ThinkSeconds = 0.1f, ReadSeconds = 0.5f, TreasureSeconds = 2;
// How far he sees things to pick up, and how near he lets a danger come.
constexpr float Sight = 12, Wary = 1.2f;
// How much more a danger weighs than the lure, and how much nearer than an orb anything else to pick up seems.
constexpr float Fear = 3, Greed = 4;
constexpr size_t MostSeen = 256;

// The colliders of some layers around the hero.
std::vector<Ref<Collider>> Around(float radius, std::initializer_list<int> layers) {
    std::vector<Ref<Collider>> seen(MostSeen);
    seen.resize(size_t(Physics::OverlapCircle(PlayerController::Position(), radius, seen, Physics::Mask(layers))));
    return seen;
}

// The place most worth walking to: the boss, something to pick up, or else a monster.
Vec2 Lure(Vec2 hero) {
    if (const Ref<BaseHeroBlock> boss = MonsterHooks::boss()) return boss->Position();
    const std::vector<Ref<Collider>> things = Around(Sight, {Layer::Drop, Layer::Box});
    const auto best = std::ranges::min_element(things, {}, [hero](const Ref<Collider> &thing) {
        return Distance(thing->Position(), hero) / (thing->Tag() == AppConstant::TagDroppedExp ? 1 : Greed);
    });
    if (best != things.end()) return (*best)->Position();
    const std::vector<Ref<Object>> monsters = MonstersHelper::GetNearestMonsters(1, hero);
    return monsters.empty() ? hero : monsters.front()->Position().xy();
}

// Where he pushes the stick: to the lure, and away from monsters, their shots and fences.
Vec2 Heading() {
    const Vec2 hero = PlayerController::Position();
    Vec2 heading = (Lure(hero) - hero).Normalised();
    for (const Ref<Collider> &danger : Around(Wary, {Layer::Enemy, Layer::EnemyShot, Layer::Solid}))
        if (danger->Tag() != AppConstant::TagWall) heading += (hero - danger->Position().xy()).Normalised() * Fear;
    return heading.Normalised();
}

// Holds the stick while the battle runs, until a moment of game time.
Routine Steer(double until, Style style, Vec2 course) {
    Hand::Press(StickPlace);
    while (BattleStatus::IsRunning() && Time::Now() < until) {
        co_await ThinkSeconds;
        Hand::Move(StickPlace + (style == Style::Straight ? course : Heading()) * StickReach);
    }
    Hand::Release(StickPlace);
    co_await NextFrame{};
}

// The tap on the best card of the offer: a weapon before a buff, and the higher level before the lower.
std::string BestCard() {
    const auto cards = HeroWeaponUpgradeController::Current()->object->GetAllBelow<ItemViewHeroWeapon>();
    const auto best = std::ranges::max_element(cards, {}, [](const Ref<ItemViewHeroWeapon> &card) {
        return std::pair(IsAttack(card->weapon.type), card->weapon.level_type);
    });
    return "tap card#" + std::to_string(best - cards.begin() + 1);
}

}  // namespace

Routine Fight(double seconds, Style style, Vec2 course) {
    const double until = Time::Now() + seconds;
    while (!BattleStatus::IsOver() && Time::Now() < until) {
        if (BattleStatus::IsRunning() && style != Style::Standing) co_await Steer(until, style, course);
        co_await ReadSeconds;
        if (HeroWeaponUpgradeController::Current()) {
            co_await ScriptLine(BestCard());
        } else if (TreasureBoxRewardController::Current()) {
            co_await TreasureSeconds;
            co_await ScriptLine("tap claim");
        }
    }
}

}  // namespace Orvane::Game::Lumbrell::Hero::ScriptedPlayer
