// A guard beside the throne, who shoots at intruders and talks with the others.
#pragma once

#include "court/hall/actors/BaseGuard.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

class BlockOfficerBodyguard : public BaseGuard {
public:
    // Begins his watch and joins the registries.
    void FirstFrame() override;
    // Says a line, or gives his turn back at once when he has a question to ponder or nothing to say.
    void DisplayChatNote() override;
};

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
