// Fades things out and switches whole groups of buttons off.
#pragma once

#include "foundation/ui/SceneSingleton.h"

namespace Orvane::Game::Lumbrell::Miner {

class UIUtil : public LazySingleton<UIUtil> {
public:
    static constexpr std::string_view ObjectName = "UIUtil";
    static constexpr bool KeptAcrossScenes = true;

    // Fades everything at and below an object, and then gives it to the grid's pools or destroys it.
    void FadeTo(const Ref<Object> &pop);
    // Fades it to an opacity and leaves it there.
    void FadeTo(const Ref<Object> &pop, float alpha);
    // Fades it out and leaves it there.
    void ButtonFade(const Ref<Object> &pop) { FadeTo(pop, 0); }
    // Makes all buttons at and below an object pale and deaf.
    void ButtonDisable(const Ref<Object> &obj);
    // Makes them white and usable again.
    void ButtonRestore(const Ref<Object> &obj);
};

}  // namespace Orvane::Game::Lumbrell::Miner
