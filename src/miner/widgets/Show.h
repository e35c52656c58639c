// A message over the mine.
#pragma once

#include <string>

#include "engine/ui.h"
#include "foundation/ui/SceneSingleton.h"

namespace Orvane::Game::Lumbrell::Miner {

class Show : public LazySingleton<Show> {
public:
    static constexpr std::string_view Template = "Prefab/Show", ParentName = "Canvas";

    // For 2 seconds.
    void show(const std::string &message);
    // Takes the message away.
    void hide() { SetActive(false); }

    Ref<Text> messagesText;

    FIELDS(messagesText)
    METHODS(hide)
};

}  // namespace Orvane::Game::Lumbrell::Miner
