/*
 * Moves the player on and records how the level was left.
 */
#include "minigames/xiehouyu/XiehouyuUser.h"

#include "minigames/xiehouyu/XiehouyuLevel.h"

namespace Orvane::Game::Lumbrell::Xiehouyu {

RECORD(XiehouyuUser);

void XiehouyuUser::OnPassedUpgrade(bool isSuccessed) {
    // Taken before the upgrade, after which the current level is the next one.
    const XiehouyuLevel::Row played = XiehouyuLevel::CurrentLevel();
    OnSuccessedUpgrade();
    if (!played) return;
    played->status = isSuccessed;
    XiehouyuLevel::Update(played);
}

}  // namespace Orvane::Game::Lumbrell::Xiehouyu
