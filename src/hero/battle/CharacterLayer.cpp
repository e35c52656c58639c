#include "hero/battle/CharacterLayer.h"

#include "engine/format.h"
#include "engine/time.h"
#include "hero/battle/BattleStatus.h"
#include "hero/battle/BlockCharacter.h"
#include "hero/battle/BlockCharacterPiece.h"
#include "hero/battle/PlayerController.h"
#include "hero/data/HeroLevel.h"
#include "hero/data/HeroLevelIdiom.h"
#include "hero/data/HeroUser.h"

namespace Orvane::Game::Lumbrell::Hero {

COMPONENT_NAMED(CharacterLayer, "Hero.CharacterLayer");

namespace {

// Within the view, and a few steps away.
constexpr float Nearest = 3.5f, Farthest = 5.5f;

// The first character that the first open idiom lacks; empty when there is none.
std::string Lacking() {
    for (const HeroLevelIdiom &idiom : HeroLevelIdiom::Idioms()) {
        if (idiom.status >= 0) continue;
        for (const std::string &character : Utf8::Characters(idiom.word))
            if (!BlockCharacter::Contain(character)) return character;
        break;
    }
    return "";
}

// A random place near the hero; on a road it lies along it, since its sides are solid.
Vec2 PlaceNearHero() {
    const Vec2 hero = PlayerController::Position();
    const float distance = Random::Range(Nearest, Farthest);
    const float along = Random::Range(0, 2) == 0 ? distance : -distance;
    switch (HeroLevel::MapType()) {
    case MapType::UpDown: return {hero.x / 2, hero.y + along};
    case MapType::LeftRight: return {hero.x + along, hero.y / 2};
    default: return hero + Turn({distance, 0}, Random::Range(0.f, 360.f));
    }
}

}  // namespace

void CharacterLayer::Frame() {
    if (!BattleStatus::IsRunning() || HeroUser::IsFinished) return;
    leftTime -= Time::Delta();
    if (leftTime > 0) return;
    leftTime = interval;
    if (piece && !piece->IsCollected()) {
        // One that the hero can see stays, since he may be on his way to it.
        if (piece->IsRealInScreen()) return;
        Destroy(piece->object);
    }
    if (const std::string character = Lacking(); !character.empty())
        piece = BlockCharacterPiece::Lay(character, PlaceNearHero());
}

}  // namespace Orvane::Game::Lumbrell::Hero
