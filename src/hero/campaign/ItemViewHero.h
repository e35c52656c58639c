// The cell by which a hero is chosen.
#pragma once

#include <functional>
#include <optional>
#include <vector>

#include "engine/ui.h"
#include "foundation/ui/BaseDialogController.h"
#include "hero/data/HeroUser.h"

namespace Orvane::Game::Lumbrell::Hero {

class ItemViewHero : public BaseItemView {
public:
    // Shows a hero.
    void LoadData(const HeroUser &hero);
    // Shows it as locked, open or chosen; with `isReload` as the table has it now.
    void Display(bool isReload);
    // Chooses this hero, and asks the server for his values and equipment.
    void OnClick();

    HeroPlayerType playerType{};
    std::optional<HeroUser> heroUser;
    Ref<Text> tx_name;
    Ref<Image> im_icon;
    std::vector<Ref<Object>> lockedObjs, selectedObjs;
    // Told of a choice at once, and again when the server has answered, while the cell is there.
    std::function<void()> chosen;

    MORE_FIELDS(BaseItemView, playerType, tx_name, im_icon, lockedObjs, selectedObjs)
    METHODS(OnClick)
};

}  // namespace Orvane::Game::Lumbrell::Hero
