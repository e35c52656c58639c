// What the battle wants of its display and its dialogs. The screens fill these in their Hooks.cpp.
#pragma once

#include <string>

#include "empire/army/DefencePropAbility.h"
#include "engine/hook.h"
#include "engine/object.h"

namespace Orvane::Game::Lumbrell::Defence {

class BlockScouter;
class BlockSoldier;
class BlockWeapon;

struct ScreenHooks {
    // ---- The display
    // A wave of so many begins.
    Hook<void(int wave, int total)> wavesNum;
    // Says who is coming: the camp's archers at the start, then each wave.
    Hook<void(const std::string &text)> setEnemysGroupsInfo;
    // The people that can be placed have changed.
    Hook<void()> displayPeopleInfo;

    // ---- Dialogs
    // The battle is won or lost; this comes once in a battle.
    Hook<void(bool isSuccess)> showResult;
    // An idiom has unlocked a kind of tower.
    Hook<void(const DefencePropAbility &ability)> showWeaponInfo;
    // A tower, a soldier, the king or the camp was tapped.
    Hook<void(const Ref<BlockWeapon> &tower, Vec3 place)> showTower;
    Hook<void(const Ref<BlockSoldier> &soldier, Vec3 place)> showSoldier;
    Hook<void()> showKing, showCamp;

    // ---- The level map
    // The scout has come down with his news, and he has left again.
    Hook<void(const Ref<BlockScouter> &scout)> showScoutNews;
    Hook<void()> showMapGuide;
};

inline ScreenHooks screenHooks;

}  // namespace Orvane::Game::Lumbrell::Defence
