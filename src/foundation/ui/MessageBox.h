// What somebody on the board says, line by line.
#pragma once

#include <functional>
#include <string>
#include <vector>

#include "engine/animator.h"
#include "engine/draw.h"

namespace Orvane::Game::Lumbrell {

namespace ZurezaDeru {
// On which side of the speaker the bubble stands.
ENUM(MessageBoxStyle, Middle = 0, Left = 1, Right = 2)
}  // namespace ZurezaDeru

// A line break after every 10 characters.
std::string BrokenLine(const std::string &line);

// Each run of its open clip shows one line of at most 50 characters.
class MessageBox : public Component {
public:
    using Done = std::function<void(bool)>;

    // Above the given sprite or figure in the drawing order. The clip sets the pace, whatever the duration.
    void Show(std::vector<std::string> messages, float duration, const Ref<Component> &main,
              ZurezaDeru::MessageBoxStyle style, Done callBack = {});
    // Hides the bubble.
    void HideMsg() { SetActive(false); }
    // A routine that shows the lines itself, each for so many seconds; whoever runs it is its host.
    Routine Display(std::vector<std::string> messages, float duration, ZurezaDeru::MessageBoxStyle style,
                    Done callback);

    // The clip begins: shows the next line.
    void OnDisplayStart();
    // The clip ends: runs again while lines are left.
    void OnDisplayFinished();

    // The width of a line in the bubble.
    static float GetFontWidth2(const Ref<Label> &text, const std::string &message);
    // Its width by the font's own measures.
    static float GetFontWidth(const Ref<Label> &text, const std::string &message);

    Ref<Animator> animator;
    Ref<Sprite> sr_left_background, sr_right_background, sr_mid_background;
    Ref<Label> tx_left_messages, tx_right_messages, tx_mid_messages;
    Ref<Object> root;

    FIELDS(animator, sr_left_background, sr_right_background, sr_mid_background, tx_left_messages, tx_right_messages,
           tx_mid_messages, root)
    METHODS(OnDisplayStart, OnDisplayFinished, HideMsg)

private:
    // Puts bubbles and texts right above this place in the drawing order.
    void LieAbove(const std::string &sorting, int order);
    // Fits the bubble of the style to a line.
    void ShowLine(std::string line);
    // Calls back.
    void Finish();

    std::vector<std::string> messages;
    ZurezaDeru::MessageBoxStyle style{};
    Done callBack;
};

}  // namespace Orvane::Game::Lumbrell
