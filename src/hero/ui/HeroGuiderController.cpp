/*
 * Leads a new player through four hints, with the progress kept in GuideHandle's stored steps.
 * OnEnter and OnBattlefield are the ways in, and show nothing to a player who has passed a level.
 * On the battlefield a coroutine waits until the hero has walked, then lays orbs and brings the
 * later hints by time. The first offer and the close button mark steps from outside that
 * coroutine.
 */
#include "hero/ui/HeroGuiderController.h"

#include <array>

#include "engine/rect.h"
#include "hero/battle/BattleStatus.h"
#include "hero/battle/DroppedController.h"
#include "hero/battle/PlayerController.h"
#include "hero/data/HeroLevel.h"
#include "hero/ui/GuideHandle.h"

namespace Orvane::Game::Lumbrell::Hero {

COMPONENT_NAMED(HeroGuiderController, "Hero.HeroGuiderController");

namespace {

constexpr float FirstLook = 0.5f, LookSeconds = 0.7f, HintSeconds = 6;
constexpr float WalkDistance = 1, OrbDistance = 4;
constexpr int Orbs = 6;

// Whether the player needs the guide; for one who has passed a level all steps become done.
bool IsNewPlayer() {
    if (HeroLevel::BestLevelId() < 1) return true;
    // Starts at the first open step. Once all are done NextStep gives 6, so nothing is written
    // again.
    for (int step = GuideHandle::NextStep(); step <= GuideHandle::isGuide5; ++step) GuideHandle::SetDone(step);
    return false;
}

// Lays a ring of orbs around the hero.
void LayOrbs() {
    for (int orb = 0; orb < Orbs; ++orb) {
        // Six orbs stand 60 degrees apart at distance 4; orb 2, for example, lies at 120 degrees.
        const Vec2 place = PlayerController::Position().xy() + Turn({OrbDistance, 0}, 360.f * float(orb) / Orbs);
        DroppedController::GetBlockExp(place.x, place.y);
    }
}

}  // namespace

void HeroGuiderController::OnEnter() {
    if (IsNewPlayer()) Get()->OnShowEnter();
}

void HeroGuiderController::OnBattlefield() {
    if (IsNewPlayer()) Get()->OnShowBattlefield();
}

// Only the transparency changes, so the hints that were on are seen again when the battle runs on.
void HeroGuiderController::LateFrame() { GetRect()->alpha = BattleStatus::IsRunning() ? 1 : 0; }

void HeroGuiderController::ComeToFront() {
    SetActive(true);
    object->SetLastSibling();
    Disableguiders();
}

void HeroGuiderController::OnShowEnter() {
    ComeToFront();
    guide1->SetActive(!GuideHandle::IsDone(GuideHandle::isGuide1));
}

void HeroGuiderController::OnShowBattlefield() {
    Disableguiders();
    if (GuideHandle::IsDone(GuideHandle::isGuide2)) return;
    guide2->SetActive(true);
    Run(Guide(PlayerController::Position()));
}

Routine HeroGuiderController::Guide(Vec2 plarerStartPos) {
    // The distance is taken in a straight line from the starting place, so walking back and forth
    // does not add up. It is checked every 0.7 seconds after the first half second.
    co_await FirstLook;
    while (Distance(PlayerController::Position(), plarerStartPos) < WalkDistance) co_await LookSeconds;
    Disableguiders();
    guide3->SetActive(true);
    LayOrbs();
    co_await HintSeconds;
    guide4->SetActive(true);
    // Stored only after the third hint has stood for 6 seconds; a battle left before that starts
    // with the walking hint again next time.
    GuideHandle::SetDone(GuideHandle::isGuide2);
    co_await HintSeconds;
    // The step counts as done, but the hint itself waits for the player to close it.
    GuideHandle::SetDone(GuideHandle::isGuide4);
}

void HeroGuiderController::_Show() {
    ComeToFront();
    const std::array hints{guide1, guide2, guide3, guide4};
    const int step = GuideHandle::NextStep();
    // Steps count from 1 and the array from 0, so step 3 shows hints[2]. Step 5 has no hint here,
    // and the guide is hidden.
    if (step <= GuideHandle::isGuide4) hints[size_t(step - 1)]->SetActive(true);
    else SetActive(false);
}

void HeroGuiderController::Disableguiders() {
    for (const Ref<Object> &hint : {guide1, guide2, guide3, guide4}) hint->SetActive(false);
}

void HeroGuiderController::OnGuider3Finshed() {
    // Without a guide object step 3 stays as it is.
    if (!Current()) return;
    Current()->guide3->SetActive(false);
    GuideHandle::SetDone(GuideHandle::isGuide3);
}

void HeroGuiderController::OnGuider4Finshed() {
    guide4->SetActive(false);
    GuideHandle::SetDone(GuideHandle::isGuide4);
}

void HeroGuiderController::OnCloseGuide() {
    for (const Ref<Object> &hint : {guide2, guide3, guide4}) hint->SetActive(false);
    // Closing counts for the first open step: with only step 1 done, it marks step 2.
    const int step = GuideHandle::NextStep();
    if (step <= GuideHandle::isGuide5) GuideHandle::SetDone(step);
    SetActive(false);
    // step still holds the number from before it was marked. Closing at 4 or 5 removes the guide
    // for good, while after an earlier step it is only hidden and can be shown again.
    if (step == GuideHandle::isGuide4 || step == GuideHandle::isGuide5) Destroy(object);
}

}  // namespace Orvane::Game::Lumbrell::Hero
