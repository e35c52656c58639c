// The button of one kind of crystal on the bar.
#pragma once

#include "engine/ui.h"
#include "miner/core/BlockType.h"

namespace Orvane::Game::Lumbrell::Miner {

class UIPropsItem : public Component {
public:
    BlockType type{};
    Ref<Object> propsBackground;
    Ref<Image> prompt;
    Ref<Text> text, textEfect;
    int Index = -1;
    int Number() const { return number; }

    void take(int number);
    void use();
    bool isUsable() const { return number > 0; }
    void OnClick();
    void addNumber();

    FIELDS(type, propsBackground, prompt, text, textEfect)
    METHODS(OnClick, addNumber)

private:
    int number = 0;
};

}  // namespace Orvane::Game::Lumbrell::Miner
