// What the king owns.
#pragma once

#include <string>
#include <vector>

#include "engine/ui.h"
#include "foundation/ui/BaseDialogController.h"

namespace Orvane::Game::Lumbrell::Defence {

class KinginfoController : public Dialog<KinginfoController> {
public:
    static constexpr std::string_view Template = "KinginfoController";

    // Opens with the numbers of the moment.
    void Show() override;
    // Turns the ring.
    void Frame() override;

    Ref<Image> king;
    // His seat in the first levels, in the next ones, and from then on.
    std::vector<std::string> kings;
    Ref<Text> tx_goldValue, tx_foodValue, tx_arrowValue, tx_guarderValue, tx_areaValue, tx_lv;
    Ref<Object> energyShieldObj;
    float m_RotationSpeed = 20;

    MORE_FIELDS(BaseDialogController, king, kings, tx_goldValue, tx_foodValue, tx_arrowValue, tx_guarderValue,
                tx_areaValue, tx_lv, energyShieldObj, m_RotationSpeed)
};

}  // namespace Orvane::Game::Lumbrell::Defence
