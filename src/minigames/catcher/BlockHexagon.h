// A cell of the board as the player sees and taps it.
#pragma once

#include <array>

#include "engine/physics.h"
#include "minigames/catcher/BaseBlock.h"

namespace Orvane::Game::Lumbrell::Catcher {

class BlockHexagon : public BaseBlock {
public:
    // The kinds that taps go through in the edit mode.
    static constexpr std::array HexagonTypes{HexagonType::Empty, HexagonType::Normal, HexagonType::Fire,
                                             HexagonType::Stone};

    void Created() override { box2d = Get<Box>(); }
    void FirstFrame() override;
    void Tapped(Vec2) override { OnClick(); }

    // In play the cell turns to stone, whatever it was, and the robber moves; in the edit mode it changes its kind.
    void OnClick();
    // Turns the cell to stone, and no more.
    void OnPointerClick();

    // Shows or hides the mark of the robber's way.
    void DisplayPath(bool shown) { pathObj->SetActive(shown); }
    // Shows or hides the colour of a cell that the robber runs to.
    void DisplayEdge(bool shown) { edgeObj->SetActive(shown); }
    // Writes the label and sets the place in the cycle of kinds; answers the cell's width.
    float Display(const std::string &text, int cycleIndex);
    // Pops in as the cell with this number.
    void Display(int number);
    std::string TextValue() const { return tm_info->text; }
    // Writes the label and sizes its background, where the template has one.
    void SetTextValue(const std::string &text);
    // Plays the cell's own clip.
    void PlayAnim() { animator->Fire("play"); }
    // Lets the cell take taps again.
    void Reset() { box2d->SetEnabled(true); }
    // Rewinds whatever moves the cell.
    void BackgroundBlinkStop();

    HexagonType hexagonType = HexagonType::Normal;
    // Its look, the mark of the way and the colour of the edge.
    Ref<Object> blockObj, pathObj, edgeObj;
    Ref<Label> tm_info;
    std::string textValue;
    Ref<Sprite> sr_background;
    Ref<Box> box2d;
    float width = 1;

    MORE_FIELDS(BaseBlock, blockObj, pathObj, edgeObj, tm_info, textValue, sr_background, box2d, width)

private:
    // Gives the cell the next kind of the cycle; whether it is a wall stays as it is.
    void Retype();
    // Puts another look in the place of the present one.
    void SetLook(const Ref<Object> &look);

    size_t nextKind = 0;
};

}  // namespace Orvane::Game::Lumbrell::Catcher
