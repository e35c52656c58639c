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

    int Number() const { return number; }
    bool isUsable() const { return number > 0; }
    void take(int number);
    void use();
    void display();
    // Uses the crystal, or shows what it does while the bag is open.
    void OnClick();
    void addNumber();

    void FirstFrame() override;

    FIELDS(type, propsBackground, prompt, text, textEfect)
    METHODS(OnClick, addNumber)

private:
    void ShowBadge(std::string_view picture);

    int number = 0;
};

}  // namespace Orvane::Game::Lumbrell::Miner
