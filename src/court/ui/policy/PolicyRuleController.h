// One policy: what it costs, what it brings, and the button that carries it out.
#pragma once

#include <functional>
#include <string>

#include "court/ui/kit/CourtDialog.h"
#include "data/modes/CourtTypes.h"
#include "empire/records/HallTaskPolicy.h"
#include "engine/ui.h"
#include "foundation/ui/BaseDialogController.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

class PolicyRuleController : public CourtDialog<PolicyRuleController> {
public:
    static constexpr std::string_view Template = "PolicyRuleController";

    using BaseDialogController::Show;
    // Opens a policy; the callback hears when it was carried out. One that is not on offer opens nothing.
    void Show(OfficerTaskType kind, std::function<void(bool)> executed);
    // Carries the policy out and tells of it. The treasury borrows what it lacks.
    void OnExecute();
    // Says that the policy is done, tells whoever opened it, and closes.
    void OnProgressFinished();
    // A line for each change that a policy makes.
    static std::string Effects(const HallTaskPolicy &policy);

    Ref<Text> tx_title, tx_info, tx_result, tx_officer, tx_resInfo, tx_sr, tx_execute;
    Ref<Text> tx_foodValue, tx_goldValue, tx_populValue, tx_timeValue, tx_price;
    Ref<Object> btn_execute;
    Ref<Image> im_field;

    MORE_FIELDS(BaseDialogController, tx_title, tx_info, tx_result, tx_officer, tx_resInfo, tx_sr, tx_execute,
                tx_foodValue, tx_goldValue, tx_populValue, tx_timeValue, im_field, tx_price, btn_execute)
    METHODS(OnClose, OnExecute, OnProgressFinished)

private:
    // Shows the next execution of a policy.
    void Display(const HallTaskPolicy &policy);
    // Says what the treasury holds and would really give; the button is red unless that is a loan or a higher grain
    // tax.
    void DisplayPrice();

    OfficerTaskType officerTaskType{};
    std::function<void(bool)> callback;
};

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
