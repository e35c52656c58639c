// The dialog of artisans, which also tells what one of them makes and how fast.
#pragma once

#include <vector>

#include "defence/board/people/PeopleDialog.h"

namespace Orvane::Game::Lumbrell {

class PeopleArtisanController : public Dialog<PeopleArtisanController, PeopleDialog> {
public:
    static constexpr std::string_view Template = "PeopleArtisanController";

    Ref<Slider> progress;
    Ref<Text> progress_value, product_info;
    Ref<Image> im_gate;
    std::vector<Ref<Image>> arrows;

    MORE_FIELDS(PeopleDialog, progress, progress_value, product_info, im_gate, arrows)

protected:
    // Adds his product and his progress.
    void Display() override;
};

}  // namespace Orvane::Game::Lumbrell
