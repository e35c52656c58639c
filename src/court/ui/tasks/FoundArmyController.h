// The plea for an army, or for a palace guard.
#pragma once

#include <functional>

#include "court/ui/kit/CourtDialog.h"
#include "data/modes/CourtTypes.h"
#include "engine/ui.h"
#include "foundation/ui/BaseDialogController.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

class FoundArmyController : public CourtDialog<FoundArmyController> {
public:
    static constexpr std::string_view Template = "FoundArmyController";

    using BaseDialogController::Show;
    // Opens the plea of a task.
    void Show(TaskType task);
    // Founds what was asked for.
    void OnFound();
    // Closes and tells the callback.
    void OnClose() override;

    std::function<void(bool)> callback;
    Ref<Text> tx_title, tx_officer, tx_info, tx_price;
    // Says that there already is an army, and that the order enlarges it.
    Ref<Text> tx_remark;
    Ref<Object> btn_found;

    MORE_FIELDS(BaseDialogController, tx_title, tx_officer, tx_info, tx_price, tx_remark, btn_found)
    METHODS(OnClose, OnFound)

private:
    // Says what the founding would take; the button is red unless that means a loan.
    void DisplayPrice();

    TaskType taskType{};
};

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
