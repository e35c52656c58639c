// The dialogs of farmers and of guards, which differ only in their templates.
#pragma once

#include "defence/board/people/PeopleDialog.h"

namespace Orvane::Game::Lumbrell {

class PeopleFarmerController : public Dialog<PeopleFarmerController, PeopleDialog> {
public:
    static constexpr std::string_view Template = "PeopleFarmerController";
};

class PeopleGuarderController : public Dialog<PeopleGuarderController, PeopleDialog> {
public:
    static constexpr std::string_view Template = "PeopleGuarderController";
};

}  // namespace Orvane::Game::Lumbrell
