#include "lucky/fight/BaseLuckyWeaponController.h"

#include "engine/format.h"
#include "engine/log.h"
#include "engine/time.h"
#include "lucky/fight/Arena.h"
#include "lucky/fight/Launches.h"
#include "lucky/fight/LuckyPlayerAttackHelper.h"
#include "lucky/fight/LuckyPlayerController.h"
#include "lucky/fight/WeaponKinds.h"
#include "lucky/ui/Sounds.h"

namespace Orvane::Game::Lumbrell::Lucky {

COMPONENT_NAMED(BaseLuckyWeaponController, "Lucky.BaseLuckyWeaponController");

using Level = LuckyWeaponLevelType;

Ref<BaseLuckyWeaponController> BaseLuckyWeaponController::Get(PropType type) {
    std::erase(weaponsCache, nullptr);
    for (const auto &controller : weaponsCache)
        if (controller->propType == type) return controller;
    const auto made = Make<BaseLuckyWeaponController>(Format("Lucky{0}Controller", EnumName(type)));
    weaponsCache.push_back(made);
    return made;
}

void BaseLuckyWeaponController::Clean() {
    for (const auto &controller : std::exchange(weaponsCache, {}))
        if (controller) Destroy(controller->object);
}

Ref<Object> BaseLuckyWeaponController::GetNearestEnemy() {
    const Ref<Object> enemy = LuckyPlayerController::FirstEnemy();
    return enemy ? enemy : LuckyPlayerController::Transform();
}

Ref<Object> BaseLuckyWeaponController::GeNearestEnemy(int) {
    std::erase(nearestEnemys, nullptr);
    if (nearestEnemys.empty()) return {};
    const Ref<Object> first = nearestEnemys.front();
    nearestEnemys.erase(nearestEnemys.begin());
    return first;
}

Ref<BaseDialogController> BaseLuckyWeaponController::InitBaseToSence(const Ref<BaseDialogController> &instance,
                                                                     std::string_view path) {
    return instance ? instance : Make<BaseDialogController>(path);
}

void BaseLuckyWeaponController::Died() {
    isDied = true;
    if (effectObjs && weaponLevelType > Level::Level4) effectObjs->SetActive(false);
}

void BaseLuckyWeaponController::FirstFrame() {
    if (WeaponKind::Find(propType)->whenNew == WeaponKind::Twice) Play();
}

void BaseLuckyWeaponController::Frame() {
    if (freezes && Arena::IsFrozen()) return;
    if (turnRate != 0) tf_main->SetLocalAngle(std::fmod(tf_main->LocalAngle() + turnRate * Time::Delta(), 360.f));
    if (followsAvatar) SetPosition(LuckyPlayerController::Position());
}

void BaseLuckyWeaponController::ContactEnter(const Contact &contact) {
    if (weapon) LuckyPlayerAttackHelper::OnWeaponAttack(contact.other, *weapon);
}

void BaseLuckyWeaponController::Show(Level level) {
    SetActive(true);
    weaponLevelType = level;
    Play();
}

void BaseLuckyWeaponController::Play() {
    const WeaponKind &kind = *WeaponKind::Find(propType);
    if (weaponLevelType < kind.firesAloneFrom && !LuckyPlayerController::FirstEnemy()) return;
    const LuckyWeapon::Row row = LuckyWeapon::GetWeapon(propType, weaponLevelType);
    if (!row) return Log::Error(Format("LuckyWeapon has no row for {0} at level {1}", kind.name, int(weaponLevelType)));
    weapon = row;
    if (followsAvatar) SetPosition(LuckyPlayerController::Position());
    kind.launch(*this);
    if (LuckyPlayerController::FirstEnemy()) Sounds::Play(sound);
}

const std::string &BaseLuckyWeaponController::ShotTemplate() const {
    if (weapon->IsSuper() && !weaponSuperPrefab.empty()) return weaponSuperPrefab;
    if (weapon->level_type >= Level::Level3 && !weaponlv3Prefab.empty()) return weaponlv3Prefab;
    if (weapon->level_type >= Level::Level2 && !weaponlv2Prefab.empty()) return weaponlv2Prefab;
    return weaponPrefab;
}

Ref<BaseWeapon> BaseLuckyWeaponController::Shoot(const Launch &launch, const Ref<Object> &parent) const {
    return BaseWeapon::Fire(ShotTemplate(), weapon, launch, parent);
}

void BaseLuckyWeaponController::FollowMe() {
    constexpr Vec2 Above{0, 2.56f}, Pull{0.05f, 0.02f};
    object->Translate((LuckyPlayerController::Position() + Above - Position().xy()) * Pull);
}

void BaseLuckyWeaponController::OnWeaponSlash() { Launches::Slash(*this); }

std::string BaseLuckyWeaponController::ToLevelString() const {
    if (weaponLevelType == Level::LevelSuper) return "超级";
    const bool isOrdinary = weaponLevelType >= Level::Level1 && weaponLevelType <= Level::Level5;
    return isOrdinary ? Format("{0}级", int(weaponLevelType)) : "";
}

std::string BaseLuckyWeaponController::ToNameString() const {
    return Format("{0}{1}<{1}>", ToLevelString(), WeaponKind::Find(propType)->name);
}

}  // namespace Orvane::Game::Lumbrell::Lucky
