// What the cards of the board share with the blocks of the editor.
#pragma once

#include <string>
#include <string_view>

#include "engine/animator.h"
#include "engine/draw.h"
#include "engine/physics.h"
#include "minigames/sheep/LayoutText.h"

namespace Orvane::Game::Lumbrell::DidodIv {

class BaseBlock : public Component {
public:
    void Created() override;
    void FirstFrame() override { status = BlockCardStatus::Idle; }
    // Remembers the place, which a destroyed object no longer knows.
    void Disabled() override { lastPlace = Position(); }
    // Explodes; when the scene ends, the explosions have gone before it.
    void Destroyed() override;

    // The face, or Empty.
    BlockCardType CardType() const { return cardType; }
    // Shows a face, a random one for CardRandom, or the empty cell.
    virtual void SetCardType(BlockCardType value);
    // The placement code; a plain block only keeps it.
    virtual std::string CardPlaceValues() { return placeValues; }
    virtual void SetCardPlaceValues(const std::string &code) { placeValues = code; }
    // Whether the shade of a covered card shows.
    bool IsMasked() const { return maskObj && maskObj->IsActiveSelf(); }
    void SetMasked(bool masked);
    // Shows or hides the highlight.
    void SetHighlighted(bool active) { sr_active->SetActive(active); }

    // Hides an empty cell while a board is played.
    void OnPlayMode();
    // Shows it again.
    void OnEditMode() { SetActive(true); }
    // Fires a trigger of the block's clips at a speed.
    void PlayAnimatorTrigger(std::string_view trigger, float speed);
    void PlayAnimator(std::string_view trigger, float speed) { PlayAnimatorTrigger(trigger, speed); }
    // The wiggle that answers a tap.
    void PlayAnim() { PlayAnimatorTrigger("play", 1); }
    // Stops the block's routines and destroys it.
    void Clean();

    std::string placeValues;
    Placement placement;
    BlockCardStatus status = BlockCardStatus::Empty;
    BlockCardType cardType = BlockCardType::Empty;
    // The cell: its running number, its layer from 1, its column and its line.
    int index = 0, layerIndex = 0, x = 0, y = 0;
    // The order in the sorting layer, which also is the rank in the stack.
    int sortingIndex = 0;
    std::string sortingLayerName;
    // The middle of the cell inside its layer.
    Vec3 localPos;

    Ref<Animator> animator;
    Ref<Object> maskObj, cardObj, borderObj;
    Ref<Sprite> sr_icon, sr_background, sr_mask, sr_active;
    Ref<Box> box2d;

    FIELDS(status, cardType, animator, maskObj, cardObj, borderObj, sr_icon, sr_background, sr_mask, sr_active, box2d)

protected:
    // Names the object after its cell.
    void NameAfterCell();
    // Takes its name, its running number and its place in the drawing order.
    void TakeCell(int number, const std::string &layerName, int sorting);
    // Keeps a code, and moves to where that puts the block.
    void MoveBy(const std::string &code);

private:
    Vec3 lastPlace;
};

}  // namespace Orvane::Game::Lumbrell::DidodIv
