/*
 * Keeps the list of the battle's weapons and runs the firing loop of each. Show reads the row for
 * a level and hands over to Play, which starts Fire; Fire then repeats waiting, cooldown, sound,
 * Shoot and Rest. The loop looks at the row afresh in each round, so a new level takes effect
 * without a restart. Shots go through Release to BlockWepon::Create.
 */
#include "hero/weapons/BaseHeroWeaponController.h"

#include "hero/battle/BattleStatus.h"
#include "hero/battle/PlayerController.h"
#include "hero/battle/SoundController.h"
#include "hero/data/BattleLog.h"
#include "hero/data/HeroUserHelper.h"
#include "hero/weapons/BlockWepon.h"

namespace Orvane::Game::Lumbrell::Hero {

namespace {

constexpr float PausedWait = 1, Volume = 0.5f;

}  // namespace

Ref<BaseHeroWeaponController> BaseHeroWeaponController::Current(std::string_view path) {
    // Matches a prefix, so of two names that begin with the path the one created first wins.
    for (const Ref<BaseHeroWeaponController> &controller : weaponsCache)
        if (controller && controller->Name().starts_with(path)) return controller;
    return {};
}

Ref<BaseHeroWeaponController> BaseHeroWeaponController::InitBase(std::string_view path) {
    const Ref<BaseHeroWeaponController> current = Current(path);
    return current ? current : Make<BaseHeroWeaponController>(path);
}

void BaseHeroWeaponController::Clean() {
    // The list is emptied before the first weapon goes, so Current can't find one that is being
    // destroyed.
    for (const Ref<BaseHeroWeaponController> &controller : std::exchange(weaponsCache, {}))
        if (controller) Destroy(controller->object);
}

void BaseHeroWeaponController::Created() { weaponsCache.push_back(this); }

void BaseHeroWeaponController::FirstFrame() {
    if (!weapon && IsAttack(weaponType)) Show(weaponLevelType);
}

void BaseHeroWeaponController::Frame() { SetPosition(PlayerController::Position().xy()); }

void BaseHeroWeaponController::Show(HeroWeaponLevelType level) {
    SetActive(true);
    weaponLevelType = level;
    // Shots and volleys under way lean on a row, so a level that the catalogue lacks keeps the last one.
    if (const WeaponRow row = HeroWeapon::GetHeroWeapon(weaponType, level)) weapon = row;
    // Without a row from this or an earlier level Fire would have nothing to read.
    if (!weapon) return;
    if (restarts) StopAll();
    Play();
}

void BaseHeroWeaponController::Play() {
    if (!firing) firing = Run(Fire());
}

void BaseHeroWeaponController::PlayAnimator(std::string_view trigger, float speed) {
    if (!animator) return;
    animator->unscaled = true;
    animator->speed = speed;
    animator->Fire(trigger);
}

float BaseHeroWeaponController::Hold() const {
    return BattleStatus::IsRunning() && PlayerController::Get() ? 0 : PausedWait;
}

Routine BaseHeroWeaponController::Fire() {
    if (firstWait > 0) co_await firstWait;
    for (;;) {
        while (Hold() > 0) co_await Hold();
        // The floor bounds the row's value before it is adjusted: with a floor of 0.3 a row's 0.1
        // goes in as 0.3.
        realCd = HeroUserHelper::GetRealCd(std::max(weapon->cd, cooldownFloor));
        if (weapon->level_type <= lastLoggedLevel)
            BattleLog::Info("{0} 冷却间隔:{1},调整间隔:{2}", weaponType, weapon->cd, realCd);
        if (BattleStatus::IsRunning()) PlaySound();
        // Rest begins once the volley is over: five shots in turn at 0.1 seconds put it off by
        // about half a second.
        co_await Shoot(HeroUserHelper::GetRealBn(weapon->bn));
        co_await Rest();
    }
}

void BaseHeroWeaponController::PlaySound() const { SoundController::Play(sound, Volume); }

const std::string &BaseHeroWeaponController::Prefab() const {
    return weapon->IsSuper() && !weaponSuperPrefab.empty() ? weaponSuperPrefab : weaponPrefab;
}

Ref<BlockWepon> BaseHeroWeaponController::Release(std::string_view prefab, const Launch &launch) {
    return BlockWepon::Create(prefab, weapon, launch, Pool());
}

void BaseHeroWeaponController::Release(const Volley &volley) {
    for (const Launch &launch : volley) Release(Prefab(), launch);
}

Routine BaseHeroWeaponController::ReleaseInTurn(Volley volley, float gap) {
    // Copied, so a level gained in mid-volley doesn't swap the template, though later shots do
    // take the new row.
    const std::string prefab = Prefab();
    for (const Launch &launch : volley) {
        Release(prefab, {PlayerController::Position().xy() + launch.place, launch.heading});
        co_await gap;
    }
}

}  // namespace Orvane::Game::Lumbrell::Hero
