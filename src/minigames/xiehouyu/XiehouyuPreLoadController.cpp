/*
 * Registers the loading dialog by name; PreLoadDialog supplies what it does.
 */
#include "minigames/xiehouyu/XiehouyuPreLoadController.h"

namespace Orvane::Game::Lumbrell::Sentence {

COMPONENT_NAMED(XiehouyuPreLoadController, "Sentence.XiehouyuPreLoadController");

}  // namespace Orvane::Game::Lumbrell::Sentence
