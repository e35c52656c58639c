// What the board wants of the fight and of the money theme. Until they fill these in, nothing happens.
#pragma once

#include <memory>

#include "engine/hook.h"
#include "lucky/rules/PropType.h"

namespace Orvane::Game::Lumbrell::Lucky {

class BlockSymbol;
class LuckyPropSymbol;
class PropInfo;

namespace FightHooks {
// A level starts: no weapon is active.
inline Hook<void()> initWeapons;
// The player gets a weapon at a level.
inline Hook<void(PropType, int)> addWeapon;
// The level that a weapon has when it is picked now.
inline Hook<int(PropType)> nextWeaponLevel{[](PropType) { return 1; }};
// A spin begins, before it is counted: its enemies are placed.
inline Hook<void()> onSpin;
// The reels have stopped: enemies and weapons act.
inline Hook<void()> onSpinFinished;
// The main role has been dealt into a cell: the avatar stands there.
inline Hook<void(BlockSymbol &)> placeAvatar;
}  // namespace FightHooks

namespace MoneyHooks {
// A new life begins: nothing of the last one stays.
inline Hook<void()> beginLife;
// Keeps the run while another mode is played, and brings it back; false when that has failed.
inline Hook<bool()> saveCache, loadCache;
// Adds symbols of the theme and gives the last of them.
inline Hook<std::shared_ptr<LuckyPropSymbol>(PropType, int, const std::shared_ptr<PropInfo> &)> addSymbol;
// One of the 20 cells has stopped.
inline Hook<void()> countReelStop;
// A symbol was born, with what that brought or cost: a line for the life log.
inline Hook<void(const BlockSymbol &, int)> logBirth;
}  // namespace MoneyHooks

}  // namespace Orvane::Game::Lumbrell::Lucky
