/*
 * Shows a warning on its plate and clears it by counting beats.
 */
#include "court/hall/hud/TxWarning.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

COMPONENT_NAMED(TxWarning, "ZurezaDeru.TxWarning");

void TxWarning::Display(const std::string &info) {
    if (!info.empty()) DisplayWarning(info);
}

void TxWarning::DisplayWarning(const std::string &info) {
    tx_warning->text = info;
    plate->SetActive(!info.empty());
}

void TxWarning::OnDisplayWarning() {
    constexpr int Beats = 5;
    // A new warning doesn't restart the count, so it stays for one to five beats.
    warningTick = (warningTick + 1) % Beats;
    if (warningTick == 0) DisplayWarning("");
}

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
