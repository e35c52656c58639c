// What play scripts do with the battle's screens. Places count from the hero, in units.
//
//     battle login              signs in, so that the server answers
//     battle unasked            level-ups open no offer from now on
//     battle treasure 2 0       a treasure box at a place
//     battle loot 80152 1       so many of a code among the run's loot
//     battle blow 500           one attack on the hero
//     battle slay               the boss's death; "battle slay both" is the hero's too, in the same frame
//     battle fight 400          plays by stick and taps until the run is over, for at most so many seconds
#include <algorithm>
#include <string>
#include <vector>

#include "data/purse/BlockPropType.h"
#include "engine/game.h"
#include "engine/hand.h"
#include "engine/time.h"
#include "foundation/assets/HurtType.h"
#include "foundation/net/HttpHelper.h"
#include "foundation/util/AppConstant.h"
#include "hero/battle/BaseHeroBlock.h"
#include "hero/battle/BattleHooks.h"
#include "hero/battle/BattleStatus.h"
#include "hero/battle/DroppedController.h"
#include "hero/battle/HeroResController.h"
#include "hero/battle/MonstersHelper.h"
#include "hero/battle/PlayerBeAttackedHelper.h"
#include "hero/battle/PlayerController.h"
#include "hero/ui/HeroWeaponUpgradeController.h"
#include "hero/ui/TreasureBoxRewardController.h"

namespace Orvane::Game::Lumbrell::Hero {

namespace {

using Words = std::vector<std::string>;

constexpr Vec2 StickPlace{540, 340};
constexpr float StickReach = 110, ThinkSeconds = 0.1f, DeadlyBlow = 1e9f;
// How near the scripted player lets a monster come.
constexpr float Wary = 1.5f;

// An attack of a monster that is gone again at once.
void Blow(float attack) {
    const Ref<BaseHeroBlock> attacker = NewObject("blow")->Add<BaseHeroBlock>();
    attacker->atk = attack;
    PlayerBeAttackedHelper::BeAttacked(*attacker);
    Destroy(attacker->object);
}

// Kills the boss, and the hero with him if asked.
void Slay(bool isHeroToo) {
    const Ref<BaseHeroBlock> boss = MonsterHooks::boss();
    if (!boss) throw std::runtime_error("there is no boss");
    boss->GetHurt(DeadlyBlow, 0, HurtType::Empty);
    if (isHeroToo) Blow(DeadlyBlow);
}

// The way to the nearest thing that is worth walking to: a treasure, the boss, an orb, or else a monster.
Vec2 Lure(Vec2 hero) {
    for (const std::string_view tag :
         {AppConstant::TagTreasureBox, AppConstant::TagBoss, AppConstant::TagDroppedExp, AppConstant::TagEnemy}) {
        const std::vector<Ref<Object>> things = FindAllTagged(tag);
        const auto nearest = std::ranges::min_element(
            things, {}, [hero](const Ref<Object> &thing) { return Distance(thing->Position(), hero); });
        if (nearest != things.end()) return ((*nearest)->Position().xy() - hero).Normalised();
    }
    return {};
}

// Where the scripted player pushes the stick: to the lure, and away from monsters that are near.
Vec2 Heading() {
    const Vec2 hero = PlayerController::Position();
    Vec2 heading = Lure(hero);
    for (const Ref<BaseHeroBlock> &monster : MonstersHelper::BlocksAroundHero(Wary))
        heading += (hero - monster->Position().xy()).Normalised() * 2;
    return heading.Normalised();
}

// Holds the stick while the battle runs, until a moment of game time.
Routine Steer(double until) {
    Hand::Press(StickPlace);
    while (BattleStatus::IsRunning() && Time::Now() < until) {
        co_await ThinkSeconds;
        Hand::Move(StickPlace + Heading() * StickReach);
    }
    Hand::Release(StickPlace);
    co_await NextFrame{};
}

// Steers, takes the first card of every offer and claims every treasure.
Routine Fight(double until) {
    while (!BattleStatus::IsOver() && Time::Now() < until) {
        if (BattleStatus::IsRunning()) co_await Steer(until);
        co_await 0.5f;
        if (HeroWeaponUpgradeController::Current()) co_await ScriptLine("tap card");
        else if (TreasureBoxRewardController::Current()) {
            co_await 2;
            co_await ScriptLine("tap claim");
        }
    }
}

// Carries a line out.
Routine Command(Words words) {
    const std::string &what = words.at(0);
    if (what == "login") HttpUserHelper::UserRegisterOrLogin([](bool, const std::string &) {});
    else if (what == "unasked") ScreenHooks::showOffer.Clear();
    else if (!PlayerController::Get()) throw std::runtime_error("there is no battle here");
    else if (what == "fight") co_await Fight(Time::Now() + std::stod(words.at(1)));
    else if (what == "blow") Blow(std::stof(words.at(1)));
    else if (what == "slay") Slay(words.back() == "both");
    else if (what == "loot")
        DroppedController::AddDroppedValue({BlockPropType(std::stoi(words.at(1))), std::stoi(words.at(2))});
    else if (what == "treasure")
        HeroResController::GetTreasusreBox()->SetPosition(PlayerController::Position() +
                                                          Vec3{std::stof(words.at(1)), std::stof(words.at(2))});
    else throw std::runtime_error("battle login, unasked, treasure, loot, blow, slay or fight");
}

const ScriptRoutineEntry command("battle", Command);

}  // namespace

}  // namespace Orvane::Game::Lumbrell::Hero
