// What play scripts do with the battle's screens. Places count from the hero, in units.
//
//     battle login              signs in, so that the server answers
//     battle unasked            level-ups open no offer from now on
//     battle treasure 2 0       a treasure box at a place
//     battle loot 80152 1       so many of a code among the run's loot
//     battle blow 500           one attack on the hero
//     battle slay               the boss's death; "battle slay both" is the hero's too, in the same frame
//     battle fight 400          plays by stick and taps until the run is over, for at most so many seconds
#include <string>
#include <vector>

#include "data/purse/BlockPropType.h"
#include "engine/game.h"
#include "foundation/assets/HurtType.h"
#include "foundation/net/HttpHelper.h"
#include "hero/battle/BaseHeroBlock.h"
#include "hero/battle/BattleHooks.h"
#include "hero/battle/DroppedController.h"
#include "hero/battle/HeroResController.h"
#include "hero/battle/PlayerBeAttackedHelper.h"
#include "hero/battle/PlayerController.h"
#include "hero/ui/ScriptedPlayer.h"

namespace Orvane::Game::Lumbrell::Hero {

namespace {

using Words = std::vector<std::string>;

constexpr float DeadlyBlow = 1e9f;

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

// Carries a line out.
Routine Command(Words words) {
    const std::string &what = words.at(0);
    if (what == "login") HttpUserHelper::UserRegisterOrLogin([](bool, const std::string &) {});
    else if (what == "unasked") ScreenHooks::showOffer.Clear();
    else if (!PlayerController::Get()) throw std::runtime_error("there is no battle here");
    else if (what == "fight") co_await ScriptedPlayer::Fight(std::stod(words.at(1)), ScriptedPlayer::Style::Walking);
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
