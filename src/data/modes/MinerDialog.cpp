#include "data/modes/MinerDialog.h"

#include "engine/time.h"

namespace Orvane::Game::Lumbrell {

COMPONENT(MinerDialog);

// The bubble goes on while a dialog or a pause stops the game.
void MinerDialog::FirstFrame() {
    if (ani) ani->unscaled = true;
}

void MinerDialog::UpdateDialog() { tx_dialogs->text = Random::Pick(dialogs); }

}  // namespace Orvane::Game::Lumbrell
