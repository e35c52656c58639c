// A level in the strip of its region: a piece of the bar, and its key.
#pragma once

#include <optional>
#include <string>

#include "engine/ui.h"
#include "foundation/ui/BaseDialogController.h"
#include "hero/data/HeroLevel.h"

namespace Orvane::Game::Lumbrell::Hero {

class ItemViewRegionProgress : public BaseItemView {
public:
    static constexpr const char *KeyPicture = "sp_keyGold", *DisabledPicture = "hero_key_locked",
                                *TakenPicture = "hero_taken";
    enum Value { Locked = -1, ToPlay = 0, Passed = 1 };

    // Shows a level.
    void LoadData(const HeroLevel &row);
    // Shows the bar; the level to play has its name and a marker.
    void SetValue(Value value);
    // Offers the key of a passed level, once.
    void OnClickKey();

    std::optional<HeroLevel> level;
    std::string sp_progress = "progress_jade", sp_progressDisable = "hero_progress_grey";
    Ref<Text> tx_lvStatus;
    Ref<Image> im_key, im_progress, im_progressStatus;

    MORE_FIELDS(BaseItemView, sp_progress, sp_progressDisable, tx_lvStatus, im_key, im_progress, im_progressStatus)
    METHODS(OnClickKey)
};

}  // namespace Orvane::Game::Lumbrell::Hero
