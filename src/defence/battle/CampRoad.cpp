// The road of a wave: straight out of the camp, then around the tiles to the king.
#include <algorithm>

#include "defence/battle/CampMapsController.h"
#include "defence/battle/KingController.h"
#include "defence/board/AreasController.h"
#include "defence/board/Facing.h"
#include "defence/board/Layers.h"
#include "defence/board/land/BlockSign.h"
#include "defence/board/land/LandsResourcesController.h"
#include "empire/army/DefenseLevel.h"
#include "engine/tween.h"
#include "foundation/util/Utils.h"

namespace Orvane::Game::Lumbrell::Defence {

namespace {

constexpr float SecondsPerSign = 0.2f, SecondsPerFootstep = 0.1f;
constexpr size_t CellsForTheKing = 4;

// Whether a wall stands right ahead of a cell, or anywhere above or below it.
bool IsNearWall(BoardCell cell, DirectionType towards) {
    // The step from the default cell to its neighbour serves as the ray's direction.
    const auto meets = [cell](DirectionType way, float distance) {
        return bool(Physics::Ray(cell.Place(), BoardCell().Towards(way).Place(), distance, BoardLayer::BlockMask));
    };
    // Ahead only the next cell counts, but above and below the whole column does, so the search
    // takes over as soon as the road comes under or over a wall.
    return meets(towards, 1) || meets(DirectionType::Top, INFINITY) || meets(DirectionType::Bottom, INFINITY);
}

}  // namespace

void CampMapsController::Pathfinding() {
    if (!instance) return;
    // The old road and signs go before the check for waves, so none remain after the last wave.
    PathClear();
    ResetPaths();
    if (DefenseLevel::WavesFinished()) return;
    const DirectionType towards = Pos().x < KingController::Pos().x ? DirectionType::Right : DirectionType::Left;
    // The search needs the cells that WalkOut has laid, and signs appear only when both succeed.
    if (instance->WalkOut(towards) && instance->SearchToKing()) instance->DisplayPaths();
    // Filled by the first road that has cells; later waves leave it alone until Reset empties it.
    if (instance->_pathsOriginalData.empty()) instance->_pathsOriginalData = GetPaths();
}

bool CampMapsController::WalkOut(DirectionType towards) {
    const auto isOnField = [](BoardCell cell) {
        return cell.x >= AreasController::LEFT() - 1 && cell.x <= AreasController::RIGHT() + 1;
    };
    for (BoardCell cell = Cell(); isOnField(cell); cell = cell.Towards(towards)) {
        // Added before the test for a wall, so the last cell is the one from which the search
        // starts. The first is the camp's own.
        _pathsData.emplace_back(cell.x, cell.y, towards);
        if (IsNearWall(cell, towards)) return true;
    }
    return false;
}

bool CampMapsController::SearchToKing() {
    // One cell more on each side leaves room to walk round the outermost tiles.
    const GridBounds bounds{AreasController::LEFT() - 1, AreasController::RIGHT() + 1, AreasController::DOWN() - 1,
                            AreasController::TOP() + 1};
    // WalkOut has returned true, so there is at least one cell here.
    const BoardCell start = _pathsData.back().Cell();
    const std::vector<BoardCell> way = grid.AStarFindingPath(start, KingController::Get()->Cell(), bounds);
    const auto holdsTile = [](BoardCell cell) { return AreasController::IsCharacters(cell); };
    for (const BoardCell cell : WithCorners(start, way, holdsTile)) _pathsData.emplace_back(cell.x, cell.y);
    // If the search adds nothing, the road still ends at the start cell, which counts as no way
    // unless the king stands there.
    return _pathsData.back().Cell() == KingController::Get()->Cell();
}

void CampMapsController::DisplayPaths() {
    // Each cell faces the next one, and the last keeps the direction of the step that reached it.
    // For (2,0), (3,0), (3,1) the first faces along x, the other two along y. A single cell keeps
    // the direction from WalkOut.
    for (size_t i = 1; i < _pathsData.size(); ++i) {
        const float angle = Utils::GetAngle(_pathsData[i - 1].Cell().Place().xy(), _pathsData[i].Cell().Place().xy());
        _pathsData[i - 1].direction = Facing::DirectionOf(angle);
        _pathsData[i].direction = _pathsData[i - 1].direction;
    }
    AreasController::ResetPaths(_pathsData);
    for (size_t i = 0; i < _pathsData.size(); ++i) {
        const Ref<BlockSign> sign = LandsResourcesController::GetPathSign()->Get<BlockSign>();
        sign->SetPosition(_pathsData[i].Cell().Place());
        sign->text->text = std::to_string(i);
        // The signs appear one after another: number 5 starts after 1 second.
        sign->Play(SecondsPerSign * float(i), _pathsData[i].direction);
        _pathsObject.push_back(sign->object);
    }
    ShowFootsteps();
    // The smaller number keeps the iterator inside a short road: of 10 cells the king gets the
    // last 4, of 3 cells all 3.
    const auto last = _pathsData.end() - std::ptrdiff_t(std::min(_pathsData.size(), CellsForTheKing));
    KingController::SetLastPaths({last, _pathsData.end()});
}

void CampMapsController::ShowFootsteps() const {
    const Ref<Object> footsteps = LandsResourcesController::GetPathEffect();
    std::vector<Vec3> places;
    for (const Path &step : _pathsData) places.push_back(step.Cell().Place());
    // Stops a run still going on this object, so that two tweens do not move it at once.
    Tweens::Kill(footsteps);
    footsteps->SetPosition(Pos());
    footsteps->SetActive(true);
    Tweens::Path(footsteps, places, SecondsPerFootstep * float(places.size()), false)
        .Ease(Ease::Linear)
        .Done([footsteps] {
            footsteps->SetActive(false);
            footsteps->SetPosition(Pos());
        });
}

void CampMapsController::PathClear() {
    if (instance) instance->_pathsData.clear();
}

void CampMapsController::ResetPaths() {
    // Needs a camp; Pathfinding has checked for one before calling. The member is emptied at once,
    // so no recycled sign stays listed.
    for (const Ref<Object> &sign : std::exchange(instance->_pathsObject, {})) {
        sign->Get<BlockSign>()->Reset();
        LandsResourcesController::RecyclePath(sign);
    }
}

void CampMapsController::Reset() {
    PathClear();
    if (instance) instance->_pathsOriginalData.clear();
}

void CampMapsController::AddMapNode(BoardCell key, const Ref<BaseBlock> &block) {
    // Only this flag is set; a road already found stays as it is until the next Pathfinding.
    if (instance && block->type == BlockType::CHARACTER) instance->grid.GetMapNode(key.x, key.y).isCharacter = true;
}

void CampMapsController::RemoveMapNode(BoardCell key) {
    if (instance) instance->grid.Remove(key.x, key.y);
}

}  // namespace Orvane::Game::Lumbrell::Defence
