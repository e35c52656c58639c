// Tells the player what has gone wrong with the save, what has become of it, and what can be done.
#pragma once

#include "engine/ui.h"

namespace Orvane::Game::Lumbrell {

// Its scene stands without the database and without the base scene.
class SaveTroubleController : public Component {
public:
    // Words the trouble that was reported.
    void Created() override;
    // Ends a game that can't go on, and begins one that can.
    void OnConfirm();

    Ref<Text> tx_title, tx_message, tx_path, tx_confirm;

    FIELDS(tx_title, tx_message, tx_path, tx_confirm)
    METHODS(OnConfirm)
};

}  // namespace Orvane::Game::Lumbrell
