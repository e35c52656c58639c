// The whole catalogue of equipment, by quality. It pauses nothing.
#pragma once

#include "hero/battle/BaseHeroDialogController.h"

namespace Orvane::Game::Lumbrell::Hero {

class EquipmentPreView : public Dialog<EquipmentPreView, BaseHeroDialogController> {
public:
    static constexpr std::string_view Template = "EquipmentPreView";

    // Opens with a section for each quality, the best first.
    void Show() override;
    // Destroys it.
    void OnClose() override { Destroy(object); }

    Ref<Object> rt_content;

    MORE_FIELDS(BaseDialogController, rt_content)
};

}  // namespace Orvane::Game::Lumbrell::Hero
