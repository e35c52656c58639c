/*
 * Starts the hero's own weapon and moves the figure with it. FirstFrame starts a blade and its
 * swing loop once, so Show must have set the row by then; a later Show only swaps the row and
 * level that the loop reads. For a weapon that isn't swung, each Show goes to the weapon hook
 * instead.
 */
#include "hero/battle/BasePlayer.h"

#include "hero/battle/BattleHooks.h"
#include "hero/battle/BattleStatus.h"
#include "hero/battle/PlayerController.h"
#include "hero/data/HeroUserHelper.h"

namespace Orvane::Game::Lumbrell::Hero {

COMPONENT_NAMED(PlayerGY, "Hero.PlayerGY");
COMPONENT_NAMED(PlayerCC, "Hero.PlayerCC");
COMPONENT_NAMED(PlayerLB, "Hero.PlayerLB");

namespace {

constexpr int LegsLayer = 1;
constexpr float PausedWait = 1;

}  // namespace

void BasePlayer::Created() { WeaponHooks::registerOwn(weaponType, weaponLevelType); }

void BasePlayer::FirstFrame() {
    if (!swings) return;
    WeaponHooks::showOwn(weaponType, weaponLevelType);
    Run(PlaySword());
}

void BasePlayer::Show(HeroWeaponLevelType level) {
    weaponLevelType = level;
    if (swings) weapon = HeroWeapon::GetHeroWeapon(weaponType, level);
    else WeaponHooks::showOwn(weaponType, level);
}

void BasePlayer::PlayMoveing(float animSpeed) {
    animator->SetFloat("speed", animSpeed);
    // The same value weighs the leg layer, so at 0 that layer has no influence.
    animator->SetLayerWeight(LegsLayer, animSpeed);
}

void BasePlayer::OnPlay() {
    if (swings) PlayAnimator("sword_down", speed);
}

void BasePlayer::PlayAnimator(std::string_view trigger, float animSpeed) {
    animator->speed = animSpeed;
    animator->Fire(trigger);
}

void BasePlayer::Fired(HeroPlayerType hero, float realCd) {
    const Ref<PlayerController> avatar = PlayerController::Get();
    if (avatar && avatar->player && avatar->player->playerType == hero) PlayerController::ResetPlayerWeaponCd(realCd);
}

Routine BasePlayer::PlaySword() {
    while (weapon) {
        if (!BattleStatus::IsRunning()) {
            // Asks again once a second, so a swing can come up to a second after the battle
            // resumes.
            co_await PausedWait;
            continue;
        }
        PlayAnimator(weaponLevelType == HeroWeaponLevelType::LevelSuper ? "sword_side" : "sword_down",
                     HeroUserHelper::GetRealSpd(1));
        // Worked out anew after each swing, so a new row counts from the next wait on.
        co_await HeroUserHelper::GetRealCd(weapon->cd);
    }
}

}  // namespace Orvane::Game::Lumbrell::Hero
