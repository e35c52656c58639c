// A row of the tree, with the nodes of its step and of its talent. It puts itself aside when it is far out of view.
#pragma once

#include "engine/ui.h"
#include "foundation/ui/BaseDialogController.h"
#include "hero/growth/HeroDevelopment.h"

namespace Orvane::Game::Lumbrell::Hero {

// What both nodes have.
class DevelopmentNode : public BaseItemView {
public:
    HeroDevelopment developmentData;
    Ref<Image> im_itemBg, im_icon;
    Ref<Text> tx_name;
    // The mark of what can be bought next.
    Ref<Object> upgradeAbleObj;

    MORE_FIELDS(BaseItemView, im_itemBg, im_icon, tx_name, upgradeAbleObj)
};

class DevelopmentItemViewSubMain : public DevelopmentNode {
public:
    // Shows a step.
    void LoadData(const HeroDevelopment &development);
    // Opens its dialog.
    void OnShowTip();

    Ref<Text> tx_lv;
    Ref<Image> im_lvBackground;

    MORE_FIELDS(DevelopmentNode, tx_lv, im_lvBackground)
    METHODS(OnShowTip)
};

class DevelopmentItemViewSubMaster : public DevelopmentNode {
public:
    // Shows a step's talent, or hides.
    void LoadData(const HeroDevelopment &development);
    // Opens its dialog.
    void OnClick();

    METHODS(OnClick)
};

class DevelopmentItemView : public BaseItemView {
public:
    // Stands for the step at a place, from 0.
    void LoadData(int place);
    // Shows its step as it is now, with a jump if it has just been reached.
    void Display(bool isActivated);
    // Goes back to the pool when it is too far from the screen's middle.
    void Frame() override;

    Ref<DevelopmentItemViewSubMain> mainView;
    Ref<DevelopmentItemViewSubMaster> masterView;
    float offset = Canvas::Screen.y;

    MORE_FIELDS(BaseItemView, mainView, masterView)
};

}  // namespace Orvane::Game::Lumbrell::Hero
