// An officer's card: pay, temper and log, with promotion, gifts and dismissal.
#pragma once

#include <string>

#include "court/ui/kit/CourtDialog.h"
#include "court/ui/kit/ListView.h"
#include "court/ui/officers/OfficePortrait.h"
#include "data/modes/CourtTypes.h"
#include "empire/records/HallOfficer.h"
#include "empire/records/OfficerTypes.h"
#include "engine/ui.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

class OfficerInfoController : public CourtDialog<OfficerInfoController> {
public:
    static constexpr std::string_view Template = "OfficerInfoController";

    // Opens the card of an office; nothing while it is vacant.
    void Show(BlockOfficerType officerType);
    // Opens the card of an office with the dismissal already proposed.
    void ShowImpeachView(BlockOfficerType officerType);
    // The card of an office that a dog keeper holds.
    void ShowDoger(BlockOfficerType officerType);
    // Shows the officer as he is now.
    void Display();

    // Raises his rank, and his salary by half; the first raise is paid at once.
    void OnRewardPromote();
    // Opens the gifts.
    void OnReward();
    // Opens what he owns.
    void OnOfficerBags();
    // Proposes the dismissal.
    void OnFire() { fireObj->SetActive(true); }
    // Takes the proposal back.
    void OnFireClose() { fireObj->SetActive(false); }
    // Dismisses him with all that he owns.
    void OnFireNow();
    // Dismisses him and confiscates it.
    void OnFireNowGetWealth();
    // Asks for a dog, and offers to let it in.
    void OnDog();
    // Lets the dog in if one was asked for, and closes.
    void OnProgress();

    Ref<Text> tx_title, tx_info, tx_status, tx_foodValue, tx_goldValue, tx_flag_text, tx_officerWealths;
    Ref<Slider> sl_progressMood, sl_progressAble, sl_progressHp, sl_progressLoyalty;
    Ref<Text> tx_progress_mood_value, tx_progress_able_value, tx_progress_hp_value, tx_progressLoyaltyValue;
    Ref<OfficePortrait> portrait;
    Ref<ListView> list;
    Ref<Object> fireObj, askDogObj, admitDogObj;
    bool isImpeachView = false;

    MORE_FIELDS(BaseDialogController, tx_title, tx_info, tx_status, tx_foodValue, tx_goldValue, tx_flag_text,
                tx_officerWealths, sl_progressMood, sl_progressAble, sl_progressHp, sl_progressLoyalty,
                tx_progress_mood_value, tx_progress_able_value, tx_progress_hp_value, tx_progressLoyaltyValue, portrait,
                list, fireObj, askDogObj, admitDogObj)
    METHODS(OnClose, OnRewardPromote, OnReward, OnOfficerBags, OnFire, OnFireClose, OnFireNow, OnFireNowGetWealth,
            OnDog, OnProgress)

private:
    using BaseDialogController::Show;
    // Shows his salary and his price.
    void DisplayPay(const HallOfficer &officer);
    // Shows the four bars.
    void DisplayTemper(const HallOfficer &officer);
    // Empties his seat, writes the chronicle's line and closes.
    void Dismiss(const std::string &line);

    BlockOfficerType office{};
    PlaceOfficerSourceType placeStatus = PlaceOfficerSourceType::Empty;
    bool isDoger = false;
};

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
