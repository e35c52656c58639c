// A level's city on the map of its region, and the way into the battle.
#pragma once

#include <optional>

#include "engine/ui.h"
#include "foundation/ui/BaseDialogController.h"
#include "hero/data/HeroLevel.h"

namespace Orvane::Game::Lumbrell::Hero {

class ItemViewRegionCity : public BaseItemView {
public:
    // Shows the circle after a moment.
    void FirstFrame() override;
    // Shows a level.
    void LoadData(const HeroLevel &row);
    // Shows a level as locked, to be played or passed.
    void Display(const HeroLevel &row);
    // Enters the level if it is open and the hero has the energy.
    void OnClick();

    std::optional<HeroLevel> level;
    Ref<Image> im_icon;
    Ref<Object> successObj, lockedObj, activeObj, cicleObj;
    Ref<Text> tx_name;

    MORE_FIELDS(BaseItemView, im_icon, successObj, lockedObj, activeObj, cicleObj, tx_name)
    METHODS(OnClick)

private:
    // Begins the run, and loads the battle when the server has answered or has taken too long.
    void Enter();
};

}  // namespace Orvane::Game::Lumbrell::Hero
