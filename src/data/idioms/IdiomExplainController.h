// Explains an idiom of the board, shows who defends it, and pays a little for reading.
#pragma once

#include "data/idioms/Idiom.h"
#include "engine/ui.h"
#include "foundation/ui/BaseDialogController.h"

namespace Orvane::Game::Lumbrell {

class IdiomExplainController : public DestroyOnClose<Dialog<IdiomExplainController>> {
public:
    static constexpr std::string_view Template = "IdiomExplainController";

    // Opens the dialog for an idiom and starts the countdown.
    void Show(const Idiom &idiom);
    // The soldiers who could come or go.
    void OnNumPreview();
    // One second of reading: counts down, then pays and stops.
    void DisplayReward();

    Ref<Text> w1, w2, w3, w4, w1_py, w2_py, w3_py, w4_py, explain, tx_timer;
    Ref<Text> quickSoliderNum, soliderNumPreview, soliderReturnPreview;
    Ref<Rect> content;
    Ref<Object> soliderNumPreviewObj;
    // What covers the two controls of soldiers while they have nobody to send.
    Ref<Object> quickLocked, numLocked;

    MORE_FIELDS(BaseDialogController, w1, w2, w3, w4, w1_py, w2_py, w3_py, w4_py, explain, tx_timer, quickSoliderNum,
                soliderNumPreview, soliderReturnPreview, content, soliderNumPreviewObj, quickLocked, numLocked)
    METHODS(OnNumPreview, DisplayReward, OnClose)

private:
    using BaseDialogController::Show;
    // Shows characters, readings, explanation and source.
    void ShowWord(const Idiom &idiom);
    // Shows how many soldiers are free and how many stand on the idiom.
    void ShowSoldiers(int idle, int atWork);

    int count = 3;
};

}  // namespace Orvane::Game::Lumbrell
