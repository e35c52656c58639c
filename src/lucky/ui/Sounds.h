// The mode's sounds, through the scene's switch for them.
#pragma once

#include <string>

#include "foundation/ui/AudioController.h"

namespace Orvane::Game::Lumbrell::Lucky {

namespace Sounds {
// Plays a sound of assets/sounds/lucky.
inline void Play(const std::string &name) {
    if (const Ref<AudioController> audio = AudioController::Get()) audio->Play(name);
}
}  // namespace Sounds

}  // namespace Orvane::Game::Lumbrell::Lucky
