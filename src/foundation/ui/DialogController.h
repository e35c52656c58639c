// Two people of a scene who talk in turns.
#pragma once

#include <string>
#include <vector>

#include "engine/draw.h"

namespace Orvane::Game::Lumbrell {

class DialogController : public Component {
public:
    // The next line, in the bubble of whose turn it is; after the last one both bubbles go.
    void ShowDialog();
    // Fits a bubble to a text of at most 50 characters and breaks its lines.
    void ShowDialogSize(const Ref<Label> &text, const Ref<Sprite> &bubble);
    // Begins with the first line.
    void FirstFrame() override;

    // The second speaker may be missing.
    Ref<Object> person1, person2;
    Ref<Sprite> diabg1, diabg2;
    Ref<Label> dialogtxt1, dialogtxt2;
    int num = 0;
    std::vector<std::string> dialog{"在这里"};

    FIELDS(person1, person2, diabg1, diabg2, dialogtxt1, dialogtxt2, num, dialog)
    METHODS(ShowDialog)
};

// The same bubbles with wider lines.
class MessageBoxController : public Component {
public:
    // Fits a bubble to its text.
    void ShowDialogSize(const Ref<Label> &text, const Ref<Sprite> &bubble);

    int num = 0;
    std::vector<std::string> dialog;

    FIELDS(num, dialog)
};

}  // namespace Orvane::Game::Lumbrell
