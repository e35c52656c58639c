// The epidemic as points on a disc. It doesn't pause the game.
#pragma once

#include <vector>

#include "foundation/ui/BaseDialogController.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

class PlagueInfoController : public Dialog<PlagueInfoController> {
public:
    static constexpr std::string_view Template = "PlagueInfoController";

    // Draws the chart anew, in front of everything, and adds to it each second.
    void Show() override;
    // Hides it.
    void Close() { SetActive(false); }

    Ref<Object> PointFather;
    // The points, on a disc of radius 2.
    std::vector<Vec2> resultList;

    MORE_FIELDS(BaseDialogController, PointFather)
    METHODS(Close)

private:
    // Adds random points until there are as many as the infected stand for.
    void DrawPoints();
};

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
