// The message bubble of every mode.
#pragma once

#include <string>

#include "engine/animator.h"
#include "engine/ui.h"

namespace Orvane::Game::Lumbrell {

// Made at first need under the scene's canvas. Its open clip ends it; nothing else does.
class Toast : public Component {
public:
    // A time below 3 stays short, any other long. An empty message shows nothing.
    static void Show(const std::string &message, int time);
    // The same at a height of the world; later messages stay there while the bubble lives.
    static void Show(const std::string &message, int time, float offset);
    static Ref<Toast> Instance();

    void Created() override { instance = this; }
    void OnClose();
    void hide() { OnClose(); }

    Ref<Text> tx_messages;
    Ref<Rect> background;
    Ref<Animator> animator;

    FIELDS(tx_messages, background, animator)
    METHODS(OnClose)

private:
    void Display(const std::string &message, int time);

    static inline Ref<Toast> instance;
    static constexpr Vec3 posOri{0, -3, 0};
};

}  // namespace Orvane::Game::Lumbrell
