// The hints that lead a new player to the first level, and through its first seconds.
#pragma once

#include "foundation/ui/SceneSingleton.h"

namespace Orvane::Game::Lumbrell::Hero {

class HeroGuiderController : public LazySingleton<HeroGuiderController> {
public:
    static constexpr std::string_view Template = "Prefabs/HeroGuiderController", ParentName = "Canvas";

    // The main screen or a battlefield has begun: a player who has passed no level gets its hints.
    static void OnEnter();
    static void OnBattlefield();
    // Keeps the hints out of sight while the battle stands still behind a dialog.
    void LateFrame() override;
    // Points at the map.
    void OnShowEnter();
    // Asks the player to walk.
    void OnShowBattlefield();
    // Shows the first hint whose step is not done.
    void _Show();
    // Hides all hints.
    void Disableguiders();
    // The first offer has come: the orbs need no more explaining.
    static void OnGuider3Finshed();
    // The last hint was read.
    void OnGuider4Finshed();
    // Ends the hints, and counts the next step as done.
    void OnCloseGuide();

    Ref<Object> guide1, guide2, guide3, guide4;

    FIELDS(guide1, guide2, guide3, guide4)
    METHODS(OnGuider4Finshed, OnCloseGuide)

private:
    // Comes in front of its siblings, without any hint.
    void ComeToFront();
    // Waits for the first steps, lays the orbs of the first level-up, and gives the last hint.
    Routine Guide(Vec2 plarerStartPos);
};

}  // namespace Orvane::Game::Lumbrell::Hero
