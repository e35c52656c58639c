/*
 * Fills in the text, if there is one, before showing itself and starting the timer for hide.
 */
#include "miner/widgets/Show.h"

namespace Orvane::Game::Lumbrell::Miner {

COMPONENT_NAMED(Show, "Miner.Show");

void Show::show(const std::string &message) {
    if (messagesText) messagesText->text = message;
    SetActive(true);
    After(2, [this] { hide(); });
}

}  // namespace Orvane::Game::Lumbrell::Miner
