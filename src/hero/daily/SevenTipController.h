// Announces that the seven-day challenge or the daily tasks are unlocked, and shows where their button is.
#pragma once

#include <string>

#include "engine/ui.h"
#include "hero/campaign/Sheet.h"

namespace Orvane::Game::Lumbrell::Hero {

class SevenTipController : public Sheet<SevenTipController> {
public:
    static constexpr std::string_view Template = "SevenTipController";
    using Sheet::Show;

    // Announces the challenge for 0, else the daily tasks.
    void Show(int type);
    // The lock has sprung: the title comes.
    void LockComplete();
    // The title has come.
    void StopTitleAnimator();
    // The first tap sends the icon to its button, the second closes.
    void OnClose() override;

    std::string sp_seven = "hero_seven_days", sp_task = "hero_day_tasks";
    Ref<Image> img_icon;
    Ref<Text> tx_title;
    Ref<Object> obj_tip, obj_hand, obj_lock, im_title;

    MORE_FIELDS(BaseHeroDialogController, sp_seven, sp_task, img_icon, tx_title, obj_tip, obj_hand, obj_lock, im_title)
    METHODS(OnClose, LockComplete, StopTitleAnimator)

private:
    int showType = 0;
    // Taps so far.
    int num = 0;
};

}  // namespace Orvane::Game::Lumbrell::Hero
