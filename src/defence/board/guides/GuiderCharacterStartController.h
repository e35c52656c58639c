// Shows how the first character is placed.
#pragma once

#include "defence/board/guides/Guide.h"

namespace Orvane::Game::Lumbrell {

class GuiderCharacterStartController : public Dialog<GuiderCharacterStartController, Guide> {
public:
    static constexpr std::string_view Template = "GuiderCharacterStartController";

    // Brings the link and the boxes around it into view, since the player may have dragged them out of it, and opens.
    void Show() override;
    // Whether it is up.
    static bool IsShow() { return instance && instance->IsRunning(); }
    // Closes it if it is up.
    static void Close();
    // Leads the hand from a right character to its cell.
    void Frame() override;
};

}  // namespace Orvane::Game::Lumbrell
