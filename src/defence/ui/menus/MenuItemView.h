// What the cells of the defence's menus share.
#pragma once

#include <string>

#include "data/purse/BlockPropType.h"
#include "engine/ui.h"
#include "foundation/ui/BaseDialogController.h"

namespace Orvane::Game::Lumbrell::Defence {

class MenuItemView : public BaseItemView {
public:
    // The reach that a level gives.
    static int GetDistance(int level) { return level * 5 + 20; }
    // Spends its price from the battle's purse, if that holds enough.
    void OnUpgrade();

    BlockPropType subType{};
    Ref<Image> icon;
    Ref<Text> title, info;
    Ref<Object> lockedObjs;
    double _price = 0;

    MORE_FIELDS(BaseItemView, icon, title, info, lockedObjs, _price)
    METHODS(OnUpgrade)

protected:
    // Stands for a kind, with its icon and a name.
    void ShowKind(BlockPropType type, const std::string &name);
};

}  // namespace Orvane::Game::Lumbrell::Defence
