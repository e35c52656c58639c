// The dialog of a kind of people: an introduction, or the page of one worker who can be upgraded.
#pragma once

#include "defence/board/people/BlockWorker.h"
#include "engine/ui.h"
#include "foundation/ui/BaseDialogController.h"

namespace Orvane::Game::Lumbrell {

class PeopleDialog : public BaseDialogController {
public:
    // Opens the introduction.
    void Show() override;
    // Opens the page of a worker.
    void Show(const Ref<BlockWorker> &shown);
    // Raises his level.
    void OnUpgrade();

    Ref<Text> info, detailed, tip;
    Ref<Object> upgradeObj, okObj, introduceObj, mainContentObj;
    int highestLevel = 0;

    MORE_FIELDS(BaseDialogController, info, detailed, tip, upgradeObj, okObj, introduceObj, mainContentObj,
                highestLevel)
    METHODS(OnClose, OnUpgrade)

protected:
    // Fills the worker's page.
    virtual void Display();

    Ref<BlockWorker> person;
};

}  // namespace Orvane::Game::Lumbrell
