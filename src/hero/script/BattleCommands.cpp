// What play scripts arrange in the hero's battle. Places count from the hero, in units.
//
//     hero select CaoCao              the hero of the next run
//     hero enter 3                    a level as the table has it; "hero enter 3 server" as the server has it
//     hero time 179                   the seconds of the run
//     hero health 5                   his health
//     hero orbs 20 3 0                so many orbs around a place
//     hero item DroppedBomb 2 0 5     an item at a place, with its value if it has one
//     hero box DroppedGold 2 0 300    the same in a box
//     hero character 桃 1 0
#include <stdexcept>

#include "app/GameMaster.h"
#include "engine/game.h"
#include "engine/time.h"
#include "hero/battle/BlockCharacterPiece.h"
#include "hero/battle/BlockDroppedBox.h"
#include "hero/battle/BlockDroppedBoxItem.h"
#include "hero/battle/DroppedController.h"
#include "hero/battle/HeroResController.h"
#include "hero/battle/Named.h"
#include "hero/battle/PlayerController.h"
#include "hero/data/HeroLevelHelper.h"
#include "hero/data/HeroUser.h"

namespace Orvane::Game::Lumbrell::Hero {

namespace {

using Words = std::vector<std::string>;

// The place that the third and fourth word name.
Vec2 Place(const Words &words) {
    return PlayerController::Position().xy() + Vec2{std::stof(words.at(2)), std::stof(words.at(3))};
}

// The box that the words describe.
DroppedBox Contents(const Words &words) {
    return {
        .mb_type = Named<HeroBlockSubType>(words.at(1)), .mb = 1, .mbv = words.size() > 4 ? std::stof(words[4]) : 0};
}

// Begins a run, as the map does.
void Enter(const Words &words) {
    if (!HeroLevel::Init(std::stoi(words.at(1)))) throw std::runtime_error("there is no level " + words[1]);
    // The server takes reports only of open levels.
    HeroLevel::UnlockNextLevel(HeroLevel::currentLv - 1);
    if (words.back() == "server")
        HeroLevelHelper::GetHeroLevelData([](const auto &) { GameMaster::ToHeroBattlefield(); });
    else GameMaster::ToHeroBattlefield();
}

// Sets the hero's health.
void SetHealth(const Words &words) {
    HeroUser::UpdateCurrentHp(std::stof(words.at(1)));
    PlayerController::DisplayProgressBar();
}

// Scatters orbs.
void LayOrbs(const Words &words) {
    for (int left = std::stoi(words.at(1)); left > 0; --left) {
        const float distance = Random::Value();
        const Vec2 place = Place(words) + Turn({distance, 0}, Random::Range(0.f, 360.f));
        DroppedController::GetBlockExp(place.x, place.y);
    }
}

// Lays an item.
void LayItem(const Words &words) {
    const Ref<BlockDroppedBoxItem> item = HeroResController::GetBlockDroppedBoxItem();
    item->DroppedBoxDisplay(Contents(words));
    item->SetPosition(Place(words));
}

// Lays a box.
void LayBox(const Words &words) {
    const Ref<BlockDroppedBox> box = HeroResController::GetBlockMagicBox();
    box->Display(Contents(words));
    box->SetPosition(Place(words));
}

const ScriptCommandEntry command("hero", [](const Words &words) {
    const std::string &what = words.at(0);
    if (what == "select") HeroUser::SelectedHero(Named<HeroPlayerType>(words.at(1)));
    else if (what == "enter") Enter(words);
    else if (!PlayerController::Get()) throw std::runtime_error("there is no battle here");
    else if (what == "time") HeroUser::Data().time = std::stof(words.at(1));
    else if (what == "health") SetHealth(words);
    else if (what == "orbs") LayOrbs(words);
    else if (what == "item") LayItem(words);
    else if (what == "box") LayBox(words);
    else if (what == "character") BlockCharacterPiece::Lay(words.at(1), Place(words));
    else throw std::runtime_error("hero select, enter, time, health, orbs, item, box or character");
});

}  // namespace

}  // namespace Orvane::Game::Lumbrell::Hero
