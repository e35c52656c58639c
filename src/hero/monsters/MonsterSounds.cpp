/*
 * Plays monster clips at one volume and drops a clip that was played less than a quarter of a
 * second ago.
 */
#include "hero/monsters/MonsterSounds.h"

#include <map>

#include "engine/time.h"
#include "hero/battle/SoundController.h"

namespace Orvane::Game::Lumbrell::Hero {

void MonsterSounds::Play(const std::string &clip) {
    constexpr float Volume = 0.6f, QuietSeconds = 0.25f;
    static std::map<std::string, double> quietUntil;
    if (Time::Now() < quietUntil[clip]) return;
    // A dropped call does not come this far, so steady calls cannot lengthen the silence.
    quietUntil[clip] = Time::Now() + QuietSeconds;
    SoundController::Play(clip, Volume);
}

}  // namespace Orvane::Game::Lumbrell::Hero
