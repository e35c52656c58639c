/*
 * Draws one place on the level map and decides what a tap on it does. BindData stores the level
 * and its lock, which OnGame reads later; the derived types replace OnGame and so ignore the lock.
 */
#include "defence/ui/map/LevelItemView.h"

#include "app/GameMaster.h"
#include "app/menus/LandGame.h"
#include "defence/CourtLink.h"
#include "engine/format.h"
#include "foundation/ui/Toast.h"

namespace Orvane::Game::Lumbrell::Defence {

COMPONENT_NAMED(LevelItemView, "Defence.LevelItemView");
COMPONENT_NAMED(MapItemView, "Defence.MapItemView");
COMPONENT_NAMED(LevelGameItemView, "Defence.LevelGameItemView");
COMPONENT_NAMED(LevelItemKingView, "Defence.LevelItemKingView");

void LevelItemView::BindData(int best_lv, int level, bool isLocked, const std::string &title) {
    constexpr float Faded = 0.25f;
    // With a best level of 3, levels up to 4 are reached and 5 is faded.
    const bool isReached = level <= best_lv + 1;
    lid = level;
    // Being reached outweighs the caller's lock, so a caller may pass true for every level and
    // leave the decision to the best level.
    locked = isLocked && !isReached;
    caption->text = title;
    num->text = Format("{0}", lid);
    icon->colour.a = isReached ? 1 : Faded;
}

void LevelItemView::ShowMarks(bool isHeld, bool isNext) {
    wonObj->SetActive(isHeld);
    nextObj->SetActive(isNext);
}

void LevelItemView::OnGame() {
    if (locked) Toast::Show("还没有解锁！", 2);
    else EnterLevel(lid);
}

void MapItemView::OnGame() { GameMaster::ToChallengeMain(); }

void LevelGameItemView::OnGame() { LandGame::Get()->Show(); }

}  // namespace Orvane::Game::Lumbrell::Defence
