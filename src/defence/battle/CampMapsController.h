// The enemy's camp with its archers, and the road that leads from it to the king.
#pragma once

#include <optional>
#include <string>
#include <vector>

#include "defence/battle/PathGrid.h"
#include "defence/board/BaseBlock.h"
#include "foundation/ui/SceneSingleton.h"

namespace Orvane::Game::Lumbrell::Defence {

class CampMapsController : public SceneSingleton<CampMapsController, BaseBlock> {
public:
    // ---- The camp
    // Moves to the level's start cell, and faces the board from there.
    void TakePlace();
    // Steps on the board.
    void FirstFrame() override;
    // Takes its health and lines its archers up.
    static void Init(float hp, int shooter, int shield_shooter);
    // Opens its dialog.
    void OnPicked() override;
    // True when it falls or has fallen. Its plain archers fall with it; the battle goes on.
    bool GetHurt(float value, BlockPropType subType) override;
    // Where it stands; zero without one.
    static Vec3 Pos() { return instance ? instance->Position() : Vec3{}; }
    // Whether it has fallen.
    static bool IsBeDefeated() { return instance && instance->isBeDefeated; }
    // Whether a cell is far enough from it for the chain of idioms.
    static bool IsBound(int x, int y);
    // The column at which workers turn round, if it stands on that side.
    static std::optional<int> LEFT();
    static std::optional<int> RIGHT();

    // ---- The road (CampRoad.cpp)
    // Finds the road of the next wave and marks it with signs.
    static void Pathfinding();
    // The road from the camp to the king; empty while there is none.
    static std::vector<Path> GetPaths() { return instance ? instance->_pathsData : std::vector<Path>(); }
    // The first road of this battle.
    static std::vector<Path> GetOriginalPaths() {
        return instance ? instance->_pathsOriginalData : std::vector<Path>();
    }
    // Forgets the road; its signs stay until the next is found.
    static void PathClear();
    // Takes the signs away.
    static void ResetPaths();
    // Forgets both roads.
    static void Reset();
    // Closes a tile's cell to the search; other blocks change nothing.
    static void AddMapNode(BoardCell key, const Ref<BaseBlock> &block);
    // Opens a cell again.
    static void RemoveMapNode(BoardCell key);

    // Its look while it stands, and its ruin.
    Ref<Object> campObj, caveObj;
    // Its picture on the left of the board, and on the right.
    std::string sp_camp1, sp_camp2;
    Ref<Sprite> sr_main_camp;

    MORE_FIELDS(BaseBlock, campObj, caveObj, sp_camp1, sp_camp2, sr_main_camp)

private:
    // Lines archers up as an arrow that points at the board, so many columns ahead of the first.
    void SoldierFormation(int column, int count, bool isShield);
    // Lets the archers without a shield fall.
    void DestoryEnemys();
    // Walks straight out of the camp; true when it came near a wall, from where the search takes over.
    bool WalkOut(DirectionType towards);
    // Searches the rest of the road; false when there is no way.
    bool SearchToKing();
    // Gives the road its directions and signs, and tells board and king of it.
    void DisplayPaths();
    // Lets footsteps run along the road.
    void ShowFootsteps() const;

    std::vector<Ref<BaseBlock>> listEnemys;
    bool isBeDefeated = false;
    PathGrid grid;
    std::vector<Path> _pathsData, _pathsOriginalData;
    std::vector<Ref<Object>> _pathsObject;
};

}  // namespace Orvane::Game::Lumbrell::Defence
