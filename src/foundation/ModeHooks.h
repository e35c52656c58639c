// What the shared interface and effects want of modes that stand above them. Each mode fills its own at start; until
// then these do nothing.
#pragma once

#include <functional>
#include <map>
#include <string>

#include "data/BlockPropType.h"
#include "engine/object.h"
#include "foundation/util/GameEnums.h"

namespace Orvane::Game::Lumbrell::ModeHooks {

// ---- Defence: a scene with sound has begun, so nobody is fighting yet.
inline std::function<void()> soundStarted = [] {};

// ---- Court: what the treasury gains or loses in a month.
struct MonthlyBalance {
    float gold = 0, food = 0;
};
inline std::function<MonthlyBalance()> financeBalance = [] { return MonthlyBalance(); };
// A tap on the cities among the reserves, and on a good that may be given to an officer.
inline std::function<void()> showCities = [] {};
inline std::function<void(const Ref<Component> &cell)> showGifts = [](const Ref<Component> &) {};

// ---- Hero: the background of an equipment's quality, and what a new piece of equipment shows on its card.
inline std::function<std::string(int quality)> equipmentBackground = [](int) { return std::string("tile_paper"); };
inline std::function<void(const Ref<Object> &card, BlockPropType type, int quality)> showEquipment =
    [](const Ref<Object> &, BlockPropType, int) {};

// Where the hero stands.
inline std::function<Vec3()> heroPosition = [] { return Vec3(); };

// ---- Boards: the counters that collected gold and crops fly to, as places of the canvas, by the game that runs.
inline std::map<GameSceneType, std::function<Vec3()>> goldCounters, cropCounters;
// Crop icons, which the board may keep for the next harvest.
inline std::function<Ref<Object>()> getCropObj = [] { return Instantiate("CropAnim"); };
inline std::function<void(const Ref<Object> &icon)> recycleCropObj = [](const Ref<Object> &icon) { Destroy(icon); };

}  // namespace Orvane::Game::Lumbrell::ModeHooks
