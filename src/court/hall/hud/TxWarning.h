// The line over the door that warns of famine and disaster.
#pragma once

#include <string>

#include "engine/ui.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

class TxWarning : public Component {
public:
    // Shows a warning, unless it is empty.
    void Display(const std::string &info);
    // Shows a text; an empty one hides the line.
    void DisplayWarning(const std::string &info);
    // Counts a beat of its clip; every fifth clears the line.
    void OnDisplayWarning();

    Ref<Text> tx_warning;
    Ref<Object> plate;

    FIELDS(tx_warning, plate)
    METHODS(OnDisplayWarning)

private:
    int warningTick = 0;
};

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
