// The button of one kind of crystal, with the number that the miner holds.
#pragma once

#include "engine/ui.h"
#include "miner/core/BlockType.h"

namespace Orvane::Game::Lumbrell::Miner {

class UIPropsItem : public Component {
public:
    BlockType type = BlockType::empty;
    Ref<Object> propsBackground;
    Ref<Image> prompt;
    Ref<Text> text, textEfect;
    // The slot of the bar that it stands in; -1 before it has one.
    int Index = -1;

    // How many the miner holds.
    int Number() const { return number; }
    // Whether he holds any.
    bool isUsable() const { return number > 0; }
    // Adds so many, ten at most.
    void take(int number);
    // Takes one off the button and out of the bag.
    void use();
    // Shows the number.
    void display();
    // Uses the crystal, or shows what it does while the bag is open.
    void OnClick();
    // Adds one on the button only.
    void addNumber();

    // Shows the number and lets the frame breathe.
    void FirstFrame() override;

    FIELDS(type, propsBackground, prompt, text, textEfect)
    METHODS(OnClick, addNumber)

private:
    // What is used up stays in its place, dark and without a number.
    void ShowBadge(std::string_view picture);

    int number = 0;
};

}  // namespace Orvane::Game::Lumbrell::Miner
