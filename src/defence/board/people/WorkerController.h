// The artisans that are stored from battle to battle, and the clock of their work.
#pragma once

#include "foundation/ui/SceneSingleton.h"

namespace Orvane::Game::Lumbrell {

class WorkerController : public SceneSingleton<WorkerController> {
public:
    // Brings the artisans and starts their clock.
    void FirstFrame() override;
    // Puts each stored artisan on the board unless he stands there already, and counts them all as placed.
    static void Init();
    // Stores a new artisan and puts him on a cell.
    static void ArtisanWorking(int x, int y);
    // Advances the work of every stored worker and stores the arrows that he has made.
    static void CheckWorking();
};

}  // namespace Orvane::Game::Lumbrell
