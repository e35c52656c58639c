// What the shared interface and effects want of modes that stand above them. Each mode fills its own at start; until
// then these do nothing.
#pragma once

#include <optional>
#include <string>
#include <vector>

#include "data/purse/BlockPropType.h"
#include "engine/hook.h"
#include "engine/object.h"
#include "foundation/util/GameEnums.h"

namespace Orvane::Game::Lumbrell::ModeHooks {

// ---- Defence: a scene with sound has begun, so nobody is fighting yet.
inline Hook<void()> soundStarted;
// The living enemies, and a blow of the weather on one of them, which comes from no attacker.
inline Hook<std::vector<Ref<Component>>()> allEnemies;
inline Hook<void(const Ref<Component> &enemy, float damage)> hurtByWeather;
// A character bomb has come down: it hurts the enemy's camp, and every enemy closer than 1.
inline Hook<void(Vec3 place, float atk)> characterBombLanded;

// ---- Court: what the treasury gains or loses in a month; nothing without an empire.
struct MonthlyBalance {
    float gold = 0, food = 0;
};
inline Hook<std::optional<MonthlyBalance>()> financeBalance;
// A tap on the cities among the reserves, and on a good that may be given to an officer.
inline Hook<void()> showCities;
inline Hook<void(const Ref<Component> &cell)> showGifts;

// ---- Hero: the background of an equipment's quality, and what a new piece of equipment shows on its card.
inline Hook<std::string(int quality)> equipmentBackground{[](int) { return std::string("tile_paper"); }};
inline Hook<void(const Ref<Object> &card, BlockPropType type, int quality)> showEquipment;

// Where the hero stands.
inline Hook<Vec3()> heroPosition;

// ---- Boards: the counters that collected gold and crops fly to, as places of the canvas, by the game that runs.
inline Hook<Vec3(GameSceneType)> goldCounter;
inline Hook<Vec3(GameSceneType)> cropCounter;
// Crop icons, which the board may keep for the next harvest.
inline Hook<Ref<Object>()> getCropObj{[] { return Instantiate("CropAnim"); }};
inline Hook<void(const Ref<Object> &icon)> recycleCropObj{[](const Ref<Object> &icon) { Destroy(icon); }};

}  // namespace Orvane::Game::Lumbrell::ModeHooks
