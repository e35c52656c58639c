/*
 * Plays the lock and then the title, until a first tap sends the icon to its button on the main
 * screen and a second closes the dialog.
 */
#include "hero/daily/SevenTipController.h"

#include "engine/tween.h"
#include "hero/ui/TaskButtons.h"

namespace Orvane::Game::Lumbrell::Hero {

COMPONENT_NAMED(SevenTipController, "Hero.SevenTipController");

namespace {
constexpr float FlightSeconds = 0.5f, ArrivedScale = 0.45f;
}

void SevenTipController::Show(int type) {
    Show();
    showType = type;
    img_icon->picture = type == 0 ? sp_seven : sp_task;
    tx_title->text = type == 0 ? "七天挑战" : "每日任务";
    PlayAnimator("lock", 1);
}

void SevenTipController::LockComplete() {
    obj_lock->SetActive(false);
    // A tap during the lock has already sent the icon off, so the title stays away.
    if (num > 0) return;
    im_title->SetActive(true);
    PlayAnimator("title", 1);
}

void SevenTipController::StopTitleAnimator() {
    animator->speed = 0;
    im_title->SetLocalScale({1, 1, 1});
}

void SevenTipController::OnClose() {
    const Ref<TaskButtons> buttons = TaskButtons::Get();
    // Compares the count before raising it: 0 starts the flight, 1 closes, even in mid-flight.
    // Without the main screen's buttons there is no target, so the first tap closes.
    if (num++ > 0 || !buttons) return Sheet::OnClose();
    const Vec3 place = (showType == 0 ? buttons->btnSevenObj : buttons->btnTaskObj)->Position();
    Tweens::Scale(img_icon->object, ArrivedScale, FlightSeconds);
    Tweens::Move(img_icon->object, place, FlightSeconds).Ease(Ease::InOutQuad).Done([this, place] {
        obj_hand->SetPosition(place);
        obj_hand->SetActive(true);
        im_title->SetActive(false);
        obj_tip->SetActive(false);
    });
}

}  // namespace Orvane::Game::Lumbrell::Hero
