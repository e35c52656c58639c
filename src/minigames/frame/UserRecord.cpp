#include "minigames/frame/UserRecord.h"

#include "foundation/ui/Timer.h"
#include "foundation/ui/Toast.h"

namespace Orvane::Game::Lumbrell::Puzzles {

bool HasLevelAfter(std::string_view levelTable, int lv) {
    return DBController::DB().Int("SELECT count(*) FROM " + Database::Quoted(levelTable) + " WHERE lv = ?", lv + 1) > 0;
}

void SayLevelIsLast() {
    // Whoever moves the player on also loads a scene, which would take a toast of this frame with it.
    constexpr float AfterSceneChange = 0.2f;
    Timer::Schedule(AfterSceneChange, [] { Toast::Show("已经是最后一关了！", 2); });
}

}  // namespace Orvane::Game::Lumbrell::Puzzles
