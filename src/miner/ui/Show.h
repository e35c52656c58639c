// A message over the mine, and the wheel that turns while something loads.
#pragma once

#include <string>

#include "engine/ui.h"

namespace Orvane::Game::Lumbrell::Miner {

class Show : public Component {
public:
    // The scene's, or one made at first need where there is a canvas.
    static Ref<Show> Instance();
    void Created() override { instance = this; }
    // For 2 seconds.
    void show(const std::string &message);
    void hide() { SetActive(false); }

    Ref<Text> messagesText;

    FIELDS(messagesText)
    METHODS(hide)

private:
    static inline Ref<Show> instance;
};

class UILoading : public Component {
public:
    static Ref<UILoading> Instance();
    void Created() override { instance = this; }
    void Frame() override;
    // For 5 seconds at most.
    void show();
    void hide() { SetActive(false); }

    Ref<Image> loadingImage;

    FIELDS(loadingImage)
    METHODS(hide)

private:
    static inline Ref<UILoading> instance;
};

}  // namespace Orvane::Game::Lumbrell::Miner
