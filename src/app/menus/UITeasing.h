// Somebody on a dialog who says a random line every now and then.
#pragma once

#include <string>
#include <vector>

#include "engine/animator.h"
#include "engine/ui.h"
#include "foundation/ui/SceneSingleton.h"

namespace Orvane::Game::Lumbrell {

class UITeasing : public SceneSingleton<UITeasing> {
public:
    // Lets the clip run while the game stands still.
    void FirstFrame() override;
    // Fires a trigger; a speed of 0 or less means half speed.
    void PlayAnimator(std::string_view trigger, float speed);
    // Hides the speaker.
    void OnFire() { SetActive(false); }
    // Sets the lines to choose from.
    void Display(std::vector<std::string> lines) { datas = std::move(lines); }
    // The clip asks for the next line.
    void OnUpdateDialog();
    // Shows a line in a bubble of its height.
    void OnSetTxtUI(const std::string &info);

    Ref<Animator> animator;
    Ref<Text> tx_dialog;
    Ref<Rect> rt_dialog;
    int type = 0;
    std::vector<std::string> datas;

    FIELDS(animator, tx_dialog, rt_dialog, type, datas)
    METHODS(OnUpdateDialog, OnFire)
};

}  // namespace Orvane::Game::Lumbrell
