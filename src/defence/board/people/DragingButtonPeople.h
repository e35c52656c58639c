// A person whom the player drags onto the board.
#pragma once

#include <string>

#include "defence/board/BoardCell.h"
#include "defence/board/Draggable.h"

namespace Orvane::Game::Lumbrell {

ENUM(PeopleType, EMPTY = 0, SOLDIER = 1, FARMER = 2, ARTISAN = 3, BUILDER = 4)

// It must not stand in a layout itself; give it a holder there.
class DragingButtonPeople : public Draggable {
public:
    // Notes its home and counts its people.
    void FirstFrame() override;
    // Counts the people who can still be placed, with `useing` after one was.
    void CheckCanDraging(bool useing);
    // Shows a number of people, and the lock without any.
    void SetNum(int value);
    // Says in the bubble whether the cell under it can take the person.
    void Deployable(bool isAble);

    // Lifts the person off the button.
    void DragBegan(const Pointer &) override;
    // Follows the finger.
    void Dragged(const Pointer &pointer) override;
    // Shows him in the cell that he would take, up to a whole one away from the finger. The board may move under it.
    void LateFrame() override;
    // Places the person if the cell can take him, and goes home.
    void DragEnded(const Pointer &pointer) override;

    PeopleType type = PeopleType::EMPTY;
    int numValue = 0;
    bool isCanDraging = false;
    Ref<Text> nums, messages;
    Ref<Image> messageView;
    Ref<Object> tipObj, lockedObj, backgroundObj;
    // His figure with all that belongs to it.
    Ref<Object> bodyObj;
    std::string sp_background_green, sp_background_red;

    MORE_FIELDS(Draggable, type, nums, messages, messageView, tipObj, lockedObj, backgroundObj, bodyObj,
                sp_background_green, sp_background_red)

private:
    // How many of its kind can still be placed.
    int Available() const;
    // Whether a cell can take one of its kind.
    bool Fits(BoardCell cell) const;
    // Puts one of its kind on a cell.
    void Deploy(BoardCell cell);

    Vec3 originalPos;
    // Whether the finger is where he is taken back.
    bool isTakenBack = false;
};

}  // namespace Orvane::Game::Lumbrell
