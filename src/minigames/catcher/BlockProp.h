// A prop beside the board, with the number that the purse holds of it. It can be selected and dragged, and spends
// nothing.
#pragma once

#include "data/modes/BoardTypes.h"
#include "data/purse/BlockPropType.h"
#include "engine/ui.h"

namespace Orvane::Game::Lumbrell::Catcher {

ENUM(CatcherPropType, Empty = 0, Stone = 1, Soldier = 2, Rare = 3, Perfect = 4, Epic = 5, Legendary = 6)

class BlockProp : public Component, public PointerListener {
public:
    void Created() override { imgRect = GetRect(); }
    void FirstFrame() override;

    // Shows the holding on the badge, which hides below 1, and answers it.
    int Display();
    // Shows the badge without a number.
    void ShowTipMaskView();
    // Its place among the props.
    int Id() const { return object->SiblingIndex(); }
    // Takes the selection's flag, if the player has any of it.
    void OnClick();
    // Shows the prop at its usual size.
    void OnUnSelected();

    // ---- It follows the finger, and grows under it
    void PointerPressed(const Pointer &pointer) override;
    void Dragged(const Pointer &pointer) override;
    void PointerReleased(const Pointer &) override { offset = {}; }
    void DragEnded(const Pointer &) override;
    void PointerEntered(const Pointer &) override { object->SetLocalScale(imgReduceScale); }
    void PointerLeft(const Pointer &) override { object->SetLocalScale(imgNormalScale); }

    BlockPropType propType{};
    Ref<Text> tx_tipValue;
    Ref<Object> tipObj;
    DirectionType direction{};
    int index = 0;
    Ref<Rect> imgRect;
    // From the finger to the prop's own place.
    Vec2 offset;
    Vec3 imgReduceScale{1.2f, 1.2f, 1}, imgNormalScale{1, 1, 1};
    bool isDraging = false, isActivated = false;

    FIELDS(propType, tx_tipValue, tipObj, direction, imgReduceScale, imgNormalScale, isActivated)
    METHODS(OnClick)

private:
    // How many the player has.
    float Holding() const;
};

}  // namespace Orvane::Game::Lumbrell::Catcher
