// The bottom bar of the hero's screens, which leads from one to the other.
#pragma once

#include <vector>

#include "app/menus/MainButton.h"
#include "foundation/ui/SceneSingleton.h"

namespace Orvane::Game::Lumbrell::Hero {

// One button of the bar.
class BottomBarItemView : public Component {
public:
    // Goes where its type leads.
    void OnClick();
    // Grows as the button of the present screen, or shrinks as another.
    void Display(bool isCurrent);
    // Its place among its siblings.
    int Index() const { return object->SiblingIndex(); }

    HeroButtonType type{};
    Ref<Image> im_icon;
    Ref<Object> upgradeAbleObj, currentObj;
    bool isShow = false;

    FIELDS(type, im_icon, upgradeAbleObj, currentObj, isShow)
    METHODS(OnClick)
};

class BottomBarController : public SceneSingleton<BottomBarController> {
public:
    // Shows the marks and the present screen's button.
    void FirstFrame() override;
    // Marks the bag and the tree when something can be done there.
    void DisplayStatus();
    // Marks the button of the present screen.
    void Display();
    // Changes the scene, once, or opens a dialog.
    void OnClick(HeroButtonType type);

    std::vector<Ref<BottomBarItemView>> bottomBarItems;
    int currentIndex = -1;
    Ref<BottomBarItemView> itemView;
    Ref<Image> im_equipmentStatus, im_developmentStatus;
    // A change of scene has been asked for.
    bool isOnClick = false;

    FIELDS(bottomBarItems, currentIndex, im_equipmentStatus, im_developmentStatus)
};

}  // namespace Orvane::Game::Lumbrell::Hero
