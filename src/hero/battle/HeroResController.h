// The pictures and templates that the hero's scenes share. Pictures are names; empty for a kind that has none.
#pragma once

#include <string>

#include "data/modes/HeroTypes.h"
#include "engine/object.h"
#include "foundation/assets/BlockFormationType.h"
#include "hero/data/BlockTypes.h"
#include "hero/data/HeroUpgradeType.h"

namespace Orvane::Game::Lumbrell {
class BlockFormationFrame;
class BlockFrame;
}  // namespace Orvane::Game::Lumbrell

namespace Orvane::Game::Lumbrell::Hero {

class BasePlayer;
class BlockDroppedBox;
class BlockDroppedBoxItem;

struct HeroResController {
    // ---- Heroes; every type without a figure of its own is Guan Yu.
    // A new figure for the battlefield.
    static Ref<BasePlayer> GetHero(HeroPlayerType type, const Ref<Object> &parent = {});
    // A new figure for the other screens.
    static Ref<Object> GetHeroExtra(HeroPlayerType type, const Ref<Object> &parent = {});
    // The portrait.
    static std::string GetHeroSprite(HeroPlayerType type);

    // ---- Icons
    // An attribute's.
    static std::string GetUpgradeSprite(HeroUpgradeType type);
    // Those of the development tree, grey while `enable` is below 1, and the red points.
    static std::string GetDevelopmentSprite(HeroUpgradeType type, int enable);
    // A drop's.
    static std::string GetDroppedSprite(HeroBlockSubType kind);

    // ---- New drops
    // An item if the talent of its kind wins its random roll.
    static Ref<BlockDroppedBoxItem> CleanCheckDropped(HeroBlockSubType kind);
    static Ref<BlockDroppedBoxItem> GetBlockDroppedBoxItem();
    static Ref<BlockDroppedBox> GetBlockMagicBox();

    // ---- New fences
    static Ref<BlockFrame> GetFrameMat(BlockFormationMaterialType materialType);
    static Ref<BlockFrame> GetFrameStone() { return GetFrameMat(BlockFormationMaterialType::Stone1); }
    static Ref<BlockFormationFrame> GetFrame();

    // ---- New signs on a monster
    static Ref<Object> GetSpeedDownEffect(const Ref<Object> &parent) { return Instantiate("HeroSlowSign", parent); }
    static Ref<Object> GetSoldierFrozen(const Ref<Object> &parent) { return Instantiate("HeroIceBlock", parent); }

    // ---- New objects whose classes and templates belong to the screens
    static Ref<Object> GetTreasusreBox() { return Instantiate("HeroTreasureBox"); }
    static Ref<Object> GetMysteryBox(const Ref<Object> &parent) { return Instantiate("HeroMysteryBox", parent); }
    static Ref<Object> GetPathPoint(bool isSuccessed) {
        return Instantiate(isSuccessed ? "HeroPathPointPassed" : "HeroPathPoint");
    }
};

}  // namespace Orvane::Game::Lumbrell::Hero
