// Fades things out and switches whole groups of buttons off.
#pragma once

#include "engine/object.h"

namespace Orvane::Game::Lumbrell::Miner {

class UIUtil : public Component {
public:
    // The scene's, or one made at first need that outlives it.
    static Ref<UIUtil> Instance();
    void Created() override { instance = this; }

    // Fades everything at and below an object, and then gives it to the grid's pools or destroys it.
    void FadeTo(const Ref<Object> &pop);
    void FadeTo(const Ref<Object> &pop, float alpha);
    void ButtonFade(const Ref<Object> &pop) { FadeTo(pop, 0); }
    void ButtonDisable(const Ref<Object> &obj);
    void ButtonRestore(const Ref<Object> &obj);

private:
    static inline Ref<UIUtil> instance;
};

}  // namespace Orvane::Game::Lumbrell::Miner
