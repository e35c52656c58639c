/*
 * Keeps the avatar's health, its place on the board and the container of its enemies, reached
 * through one shared instance. StandOn remembers a cell and its symbol, and that symbol's hp is
 * the full health against which hits, heals and the bar are measured. While currentHp is Unset,
 * the present health is read as the full one. Calls that go through Get create an avatar when
 * there is none, whereas those that test instance do without one.
 */
#include "lucky/fight/LuckyPlayerController.h"

#include "engine/format.h"
#include "foundation/assets/DamageFlashController.h"
#include "lucky/board/BlockSymbol.h"
#include "lucky/board/GameController.h"
#include "lucky/fight/Arena.h"
#include "lucky/fight/BlockEnemy.h"
#include "lucky/fight/WeaponController.h"

namespace Orvane::Game::Lumbrell::Lucky {

COMPONENT_NAMED(LuckyPlayerController, "Lucky.LuckyPlayerController");

namespace {

constexpr Vec2 AboveForDamage{0, 1}, AboveForHeal{0, 2};
constexpr Colour DamageColour{1, 0, 0, 1};
constexpr float Percent = 100;

}  // namespace

Ref<LuckyPlayerController> LuckyPlayerController::Get() {
    // The result is not assigned here, so instance has to be set by the time Instantiate returns.
    if (!instance) Instantiate(IsMoneyTheme() ? "LuckyMoneyPlayerController" : "LuckyPlayerController");
    return instance;
}

void LuckyPlayerController::Created() {
    SceneSingleton::Created();
    if (tf_enemys) tf_enemys->SetParent({});
}

void LuckyPlayerController::FirstFrame() {
    if (currentHp == Unset) InitHp();
}

void LuckyPlayerController::StandOn(BlockSymbol &cell) {
    const Ref<LuckyPlayerController> avatar = Get();
    avatar->object->SetParent(cell.object, false);
    avatar->object->SetLocalPosition({});
    avatar->blockSymbol = &cell;
    // This is the symbol of the moment. SetRolling later compares it with what the cell holds by
    // then, and shows the avatar's own picture when the two differ.
    avatar->propSymbol = cell.propSymbol;
    avatar->tf_root->SetActive(false);
}

void LuckyPlayerController::SetRolling(bool isRolling) {
    if (!instance) return;
    const Ref<BlockSymbol> cell = instance->blockSymbol;
    instance->tf_root->SetActive(!isRolling && cell && cell->propSymbol != instance->propSymbol);
}

void LuckyPlayerController::PhysicsStep() {
    if (tf_parent) SetPosition(tf_parent->Position());
    if (!weaponObj || WeaponController::Num() < 1) return;
    weaponObj->SetActive(true);
    tm_weaponNum->text = std::to_string(WeaponController::Num());
}

void LuckyPlayerController::ContactEnter(const Contact &contact) {
    const Ref<BlockEnemy> enemy = contact.other.Get<BlockEnemy>();
    if (!enemy || Arena::IsFrozen()) return;
    // The enemy stops attacking after one strike, until OnAttack sets the flag again.
    enemy->SetIsAttack(false);
    PlayerGetHurt(enemy->atk);
}

DirectionType LuckyPlayerController::GetDirectionType() {
    // A heading of 100 is 10 away from 90 and gives Top. Whatever is not within 45 of the three
    // headings tested falls through to Right, as 20 and 340 do.
    const auto isAround = [](float heading) { return std::abs(Angle() - heading) < 45; };
    if (isAround(90)) return DirectionType::Top;
    if (isAround(180)) return DirectionType::Left;
    return isAround(270) ? DirectionType::Bottom : DirectionType::Right;
}

float LuckyPlayerController::Hp() const { return propSymbol ? propSymbol->hp : 0; }

void LuckyPlayerController::InitHp() {
    // Without a symbol currentHp stays Unset, so a symbol that arrives later still counts as full
    // health.
    if (!propSymbol) return;
    currentHp = Hp();
    progressBar->Hide();
}

float LuckyPlayerController::Damage(float value) {
    // The floor of 0 also protects the marker: 4 health less a hit of 5 would be -1, which is
    // Unset and would read as full health.
    currentHp = std::max(CurrentHp() - value, 0.f);
    return currentHp;
}

float LuckyPlayerController::HpValue() {
    // The test for a full health above 0 guards the division. The cap is for heals beyond the full
    // health: 120 of 100 gives 1, not 1.2.
    return instance && instance->Hp() > 0 ? std::min(instance->CurrentHp() / instance->Hp(), 1.f) : 0;
}

void LuckyPlayerController::PlayerGetHurt(float realAtk) {
    if (realAtk <= 0) realAtk = 1;
    Get()->Damage(realAtk);
    // A hit between 0 and 1, such as 0.4, takes health but shows no number.
    if (realAtk >= 1) DamageFlashController::PushDamage(Position() + AboveForDamage, realAtk, DamageColour);
    DisplayProgressBar();
}

void LuckyPlayerController::AddCurHP(float value) {
    const Ref<LuckyPlayerController> avatar = Get();
    // The number shown drops the fraction while the heal keeps it: 12.7 shows 12 and adds 12.7.
    DamageFlashController::PushHeroHp(avatar->object, Position() + AboveForHeal, std::trunc(value));
    // Adding to CurrentHp() instead of the field makes a heal before any hit start from the full
    // health, not from -1.
    avatar->currentHp = avatar->CurrentHp() + value;
    PlayHpParticle();
    DisplayProgressBar();
}

void LuckyPlayerController::PlayHpParticle() { Get()->particleHP->Play(); }

void LuckyPlayerController::DisplayBlood() {
    if (instance) instance->particleBlood->Play();
}

void LuckyPlayerController::DisplayProgressBar() {
    if (!instance) return;
    const float share = HpValue();
    instance->progressBar->LuckyDisplay(share);
    instance->tm_progressValue->text = Format("{0:N0}%", share * Percent);
    instance->progressBar->SetActive(share > 0 && share < 1);
}

void LuckyPlayerController::PushEnemy(const Ref<Object> &enemy) {
    if (Get()->tf_enemys) enemy->SetParent(Get()->tf_enemys);
}

Ref<Object> LuckyPlayerController::FirstEnemy() {
    const bool hasAny = instance && instance->tf_enemys && instance->tf_enemys->ChildCount() > 0;
    return hasAny ? instance->tf_enemys->Child(0) : Ref<Object>();
}

void LuckyPlayerController::SetEnableEnemys(bool isEnabled) {
    if (instance && instance->tf_enemys) instance->tf_enemys->SetActive(isEnabled);
    // The order to attack goes out for either value of isEnabled.
    OnAttack();
}

void LuckyPlayerController::OnAttack() {
    if (!instance || !instance->tf_enemys) return;
    for (const Ref<BlockEnemy> &enemy : instance->tf_enemys->GetAllBelow<BlockEnemy>()) enemy->SetIsAttack(true);
}

}  // namespace Orvane::Game::Lumbrell::Lucky
