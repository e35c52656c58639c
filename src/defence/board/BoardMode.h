// All that the board asks of the game that is played on it.
#pragma once

#include <optional>
#include <set>
#include <string>

#include "data/purse/BlockPropType.h"
#include "defence/board/BoardCell.h"
#include "engine/hook.h"
#include "foundation/ui/SceneSingleton.h"

namespace Orvane::Game::Lumbrell {

class BaseBlock;
class Character;
class DragingButton;

ENUM(CharacterActionType, Draging = 0, Click = 1)

// A scene installs its mode by having it as a component. The defaults are those of a scene without one.
class BoardMode : public SceneSingleton<BoardMode> {
public:
    // The scene's mode, or the defaults.
    static BoardMode &Current();

    // ---- The chain of idioms
    // The hint character of a slot in a direction, if it has one.
    virtual std::optional<std::string> HintFor(DirectionType, int /*slot*/) { return {}; }
    // Whether a cell is open for the next idiom.
    virtual bool IsHasEplorer(int /*x*/, int /*y*/) { return false; }
    // A word button was dropped or clicked; true when that completed an idiom.
    virtual bool OnSelected(const Ref<DragingButton> &, CharacterActionType) { return false; }
    // A placed character was taken back.
    virtual void CleanQAError() {}
    // A solved tile of these idioms was tapped.
    virtual void SelectSames(const std::set<int> & /*idiomIds*/) {}

    // ---- The road
    // A tile has come onto the board.
    virtual void AddMapNode(BoardCell, const Ref<BaseBlock> &) {}
    // A tile has left the board to become a ladder's crossing.
    virtual void RemoveMapNode(BoardCell, const Ref<Character> &) {}
    // The gate that stands on a cell, if any.
    virtual Ref<Object> GateAt(BoardCell) { return {}; }

    // ---- The land
    // On farmland all new land is crops, they grow within seconds, and nothing can be built.
    virtual bool IsFarmland() const { return false; }
    // The enclosure rule has run, after a solved idiom or at the start.
    virtual void TerritoryGrown(bool /*onSuccess*/) {}
    // A crop was harvested, by a tap or by itself.
    virtual void CropGathered(float /*food*/) {}
    // A block has died: takes it off the board and destroys it.
    virtual void Remove(const Ref<BaseBlock> &block);
    // Whether taps on the board count now: not behind a dialog, but behind a guide.
    virtual bool TapsAllowed();
};

// What the board wants of the units and screens that build on it. Hooks.cpp fills these.
struct BoardHooks {
    // Grants the ability of an idiom, at its link character.
    Hook<void(BlockPropType ability, int idiomId, const std::string &word, Vec3 place)> grantAbility;
    // Shows gold that was credited elsewhere.
    Hook<void(Vec3 place, float gold, int coins)> showGold;
    // Opens the weapon picker to place a weapon on ground of a kind.
    Hook<void(Vec3 place, BlockPropType ground)> pickWeapon;
    // Introduces a kung-fu skill, and starts one.
    Hook<void(BlockPropType skill, int level)> showKungfuInfo, activateKungfu;
    // Puts one soldier on a tile.
    Hook<void(const Ref<Character> &tile)> createSoldier;
    // A farmer has died, so the enemies forget him.
    Hook<void(const Ref<BaseBlock> &farmer)> farmerDied;
};
inline BoardHooks boardHooks;

}  // namespace Orvane::Game::Lumbrell
