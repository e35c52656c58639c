/*
 * Draws an endless ground by moving one patch along with the hero and shifting its picture so that
 * the pattern seems to stand still.
 */
#include "hero/monsters/GroundTileController.h"

#include "hero/battle/PlayerController.h"

namespace Orvane::Game::Lumbrell::Hero {

COMPONENT_NAMED(GroundTileController, "Hero.GroundTileController");

namespace {

constexpr float TurnedDegrees = 45, PixelsInUnit = 100;

}  // namespace

void GroundTileController::Created() {
    SceneSingleton::Created();
    Show(GroundTileType::TileMain);
}

void GroundTileController::Show(GroundTileType groundTileType) {
    const bool exists = groundTileType >= GroundTileType::Tile1 && groundTileType <= GroundTileType::Tile12;
    defaultGroundTileObj->picture = "hero_ground_" + std::to_string(exists ? int(groundTileType) : 0);
    // The picture and the turn must be set before `AlignPattern`, which reads both.
    tf_groundMain->SetAngle(groundTileType > GroundTileType::Tile7 ? TurnedDegrees : 0);
    AlignPattern();
}

void GroundTileController::ResetMap() {
    if (!instance) return;
    const Vec3 hero = PlayerController::Position();
    instance->tf_ground->SetPosition({std::trunc(hero.x), std::trunc(hero.y)});
    instance->AlignPattern();
}

void GroundTileController::AlignPattern() {
    const Vec2 period = Pictures::Size(defaultGroundTileObj->picture) / PixelsInUnit;
    const Vec2 origin = tf_groundMain->ToLocal({});
    // The remainder keeps the shift under one period: with a period of 5 and the world's origin at
    // 12, the picture moves by 2.
    defaultGroundTileObj->object->SetLocalPosition({std::fmod(origin.x, period.x), std::fmod(origin.y, period.y)});
}

}  // namespace Orvane::Game::Lumbrell::Hero
