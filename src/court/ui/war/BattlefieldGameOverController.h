// The spoils of a foreign war that was won, or the indemnity of one that was lost.
#pragma once

#include <string>

#include "court/ui/kit/CourtDialog.h"
#include "data/modes/CourtTypes.h"
#include "engine/ui.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

class BattlefieldGameOverController : public CourtDialog<BattlefieldGameOverController> {
public:
    static constexpr std::string_view Template = "BattlefieldGameOverController";

    // Opens it and applies the outcome; only the spoils wait for their button.
    void BattlefieldShow(bool isSuccess);
    // Takes the spoils.
    void OnRewardGet();
    // Takes them twice over.
    void OnRewardGetDouble();
    // Takes them twice over for a video.
    void OnAd();
    // Writes a victory into the chronicle; a defeat is there already.
    void OnHistory(bool isSuccess, float area, float foodWon, float goldWon) const;
    // Leaves for the start screen.
    void OnGameRestart();

    // Whether the dialog is open.
    static bool IsShowed() { return instance && instance->object->IsActive(); }

    // Those who were at war, separated by commas.
    static inline std::string Countrys;

    Ref<Object> successedObj, failedObj;
    Ref<Text> tx_goldSuccessed, tx_foodSuccessed, tx_infoSuccessed, tx_goldFailed, tx_areaFailed, tx_infoFailed;

    MORE_FIELDS(BaseDialogController, successedObj, failedObj, tx_goldSuccessed, tx_foodSuccessed, tx_infoSuccessed,
                tx_goldFailed, tx_areaFailed, tx_infoFailed)
    METHODS(OnClose, OnRewardGet, OnAd, OnGameRestart)

private:
    // Draws the spoils and files the refugees.
    void OnSuccessed();
    // Cedes land and gold.
    void OnFailed();
    // Earns a multiple of the spoils and closes.
    void Collect(FinanceType booking, float times);

    float gold = 0, food = 0;
    int beggar_popul = 0;
};

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
