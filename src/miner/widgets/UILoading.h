// The wheel that turns while something loads.
#pragma once

#include "engine/ui.h"
#include "foundation/ui/SceneSingleton.h"

namespace Orvane::Game::Lumbrell::Miner {

class UILoading : public LazySingleton<UILoading> {
public:
    static constexpr std::string_view Template = "Prefab/loading", ParentName = "Canvas";

    // Turns the wheel.
    void Frame() override;
    // For 5 seconds at most.
    void show();
    // Takes the wheel away.
    void hide() { SetActive(false); }

    Ref<Image> loadingImage;

    FIELDS(loadingImage)
    METHODS(hide)
};

}  // namespace Orvane::Game::Lumbrell::Miner
