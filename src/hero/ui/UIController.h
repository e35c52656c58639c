// The overlay of every hero scene. Its template decides which fields it has; without an overlay the static functions
// do nothing. The battle's figures are in BattleReadout, the tasks in TaskButtons, the log in DeveloperPanel.
#pragma once

#include "engine/animator.h"
#include "engine/ui.h"
#include "foundation/ui/SceneSingleton.h"
#include "foundation/util/GameEnums.h"

namespace Orvane::Game::Lumbrell::Hero {

class UIController : public SceneSingleton<UIController> {
public:
    // Asks whether a newer version is out.
    void Created() override;
    // Begins what belongs to its scene: unclaimed loot, sign-in, guide, the hero's figure.
    void FirstFrame() override;

    // The overlay's own rectangle, its background layer, and what the hero's figure stands in.
    static Ref<Rect> Rt() { return instance ? instance->GetRect() : nullptr; }
    static Ref<Object> GetBackground() { return instance ? instance->tf_background : nullptr; }
    static Ref<Object> GetPlayerContent() { return instance ? instance->tf_playerContent : nullptr; }
    // Where a point of the screen lies in the world.
    static Vec2 UIScreenToWorldPoint(Vec2 uiPostion);
    // Puts the selected hero's figure in the place of the last one.
    static void DisplayHero();
    // Shows or hides the figure with its stage.
    static void DisplayHero(bool isShow);
    // Coins fly from a place in the world to the gold counter.
    static void DisplayGold(Vec3 from);
    // The gold counter's place on the canvas, or in the world.
    static Vec2 GoldPos(bool isWorld);
    // Fires a trigger of the overlay's own clips.
    void PlayAnimator(std::string_view trigger);

    // ---- Buttons
    void OnHeroMain();
    void OnHeroHero();
    void OnHeroBattlefield();
    void OnShowWeaponList();
    void OnShowResourceInfo();
    void OnMysteryBox();
    void OnSign();
    void CheckSign();

    GameSceneType senceType{};
    Ref<Animator> animator;
    Ref<Text> tx_id;
    Ref<Object> tf_background, tf_playerContent, tf_goldPos, objGoldUIPrefab;

    FIELDS(senceType, animator, tx_id, tf_background, tf_playerContent, tf_goldPos, objGoldUIPrefab)
    METHODS(OnHeroMain, OnHeroHero, OnHeroBattlefield, OnShowWeaponList, OnShowResourceInfo, OnMysteryBox, OnSign,
            CheckSign)

private:
    // Sends the coins off, one after the other.
    Routine FlyGold(Vec2 from);
};

}  // namespace Orvane::Game::Lumbrell::Hero
