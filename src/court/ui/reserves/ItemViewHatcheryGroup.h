// The hatchery: twelve nests in which eggs turn into animals, and animals into gold.
#pragma once

#include "foundation/ui/BaseDialogController.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

class ItemViewHatcheryGroup : public BaseItemView {
public:
    // Shows the scene's hatchery, which is made at first need.
    static void Open();
    // Shows the panel.
    void LoadData() { SetActive(true); }
    // Makes the nests anew, and hands the eggs to the first empty ones.
    void GetHatcheryData();
    // Hides the panel.
    void OnClose() { SetActive(false); }

    // The eggs that were held when the nests were made, and how many of them lie in a nest.
    static inline int egg_num = 0, egg_place = 0;

    Ref<Object> content;

    MORE_FIELDS(BaseItemView, content)
    METHODS(OnClose)
};

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
