// An artisan, who stands at his anvil and makes arrows.
#pragma once

#include "defence/board/people/BlockWorker.h"
#include "empire/army/DefenceWorker.h"

namespace Orvane::Game::Lumbrell {

class BlockArtisan : public BlockWorker {
public:
    static constexpr int HighestLevel = 2;

    // Joins the workers, beside the one who may stand on his cell already.
    void FirstFrame() override;
    // Makes way for what has come onto his cell. His row keeps it, so the next battle brings him back there.
    void Frame() override;
    // Takes his stored row and begins to work.
    void InitData(const DefenceWorker &row);
    // Reads his row afresh, since the clock of work writes it too.
    void Reload();
    // Opens his dialog.
    void OnPicked() override;
    // Also raises his stored row.
    int OnUpgrade() override;

    DefenceWorker worker;

protected:
    // Also deletes his row, or the next battle would bring him back.
    void Strike() override;
};

}  // namespace Orvane::Game::Lumbrell
