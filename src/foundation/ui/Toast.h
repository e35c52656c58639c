// The message bubble of every mode.
#pragma once

#include <string>

#include "engine/animator.h"
#include "engine/ui.h"
#include "foundation/ui/SceneSingleton.h"

namespace Orvane::Game::Lumbrell {

// Made at first need under the scene's canvas. Its open clip ends it; nothing else does.
class Toast : public LazySingleton<Toast> {
public:
    static constexpr std::string_view Template = "Toast", ParentName = "Canvas";

    // A time below 3 stays short, any other long. An empty message shows nothing.
    static void Show(const std::string &message, int time);
    // Shows a message at a height of the world; later messages stay there while the bubble lives.
    static void Show(const std::string &message, int time, float offset);

    // Destroys the bubble; its clip calls this.
    void OnClose();
    // Alias of OnClose.
    void hide() { OnClose(); }

    Ref<Text> tx_messages;
    Ref<Rect> background;
    Ref<Animator> animator;

    FIELDS(tx_messages, background, animator)
    METHODS(OnClose)

private:
    // Fits the bubble to a message and opens it.
    void Display(const std::string &message, int time);

    static constexpr Vec3 posOri{0, -3, 0};
};

}  // namespace Orvane::Game::Lumbrell
