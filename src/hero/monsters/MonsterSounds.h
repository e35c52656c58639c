// The sounds of monsters.
#pragma once

#include <string>

namespace Orvane::Game::Lumbrell::Hero {

namespace MonsterSounds {
// Plays a clip, but only once for all who call for it at about the same moment: a grid throws as one.
void Play(const std::string &clip);
}  // namespace MonsterSounds

}  // namespace Orvane::Game::Lumbrell::Hero
