#include "foundation/assets/DamageFlashController.h"

#include <cstdlib>

#include "engine/time.h"
#include "foundation/assets/Ration.h"

namespace Orvane::Game::Lumbrell {

COMPONENT(DamageFlashController);

namespace {

// Less than this is no damage at all.
constexpr float Least = 0.01f;
// With so many numbers waiting, the line is two seconds behind the hits.
constexpr size_t LongestLine = 10;

// The hits on monsters that get their number. More could not be read, and would cost more time than the battle.
Ration hitNumbers{40, 70};

// Puts a number on the screen, if there is one.
Ref<DamageText> ShowAt(const Ref<DamageText> &text, Vec3 point, HurtType look, int number) {
    if (!text) return {};
    text->SetPosition(point);
    text->SetLocalScale(1);
    text->Display(look, number);
    return text;
}

}  // namespace

void DamageFlashController::FirstFrame() {
    StopAll();
    Run(CheckQueueDamageDatas());
}

void DamageFlashController::PushDamage(Vec3 point, float number, Colour color) {
    if (number < Least || !Get()) return;
    if (queueDamageDatas.size() < LongestLine) queueDamageDatas.push_back({point, number, color});
    else queueDamageDatas.back() = {point, queueDamageDatas.back().number + number, color};
}

void DamageFlashController::PushHeroHp(const Ref<Object> &parent, Vec3 point, float number) {
    if (number < Least) return;
    if (const Ref<DamageText> text =
            ShowAt(DamageTextController::GetHeroHpPrefab(), point, HurtType::HeroHp, ToInt(number)))
        text->object->SetParent(parent);
}

void DamageFlashController::HeroPush(Vec3 point, float value, HurtType hurtType) {
    if (value <= 0 || hurtType == HurtType::Clear || !hitNumbers.Take()) return;
    if (hurtType == HurtType::MonsterDamageCrit || hurtType == HurtType::MonsterDamageCritUp)
        ShowAt(DamageTextController::GetMonsterDamageCritPrefab(), point, HurtType::MonsterDamageCrit, ToInt(value));
    else if (hurtType > HurtType::MonsterDamageCritUp)
        ShowAt(DamageTextController::GetMonsterDamageHeavyCritPrefab(), point, HurtType::MonsterDamageCritMax10,
               ToInt(value));
    else
        ShowAt(DamageTextController::GetMonsterDamageNormalPrefab(), point, HurtType::MonsterDamageNormal,
               ToInt(value));
}

Routine DamageFlashController::CheckQueueDamageDatas() {
    while (true) {
        co_await Random::Range(0.1f, 0.256f);
        if (queueDamageDatas.empty()) {
            co_await 0.1f;
            continue;
        }
        const DamageData data = queueDamageDatas.front();
        queueDamageDatas.pop_front();
        ShowAt(DamageTextController::GetHeroDamagePrefab(), data.point, HurtType::HeroDamage, ToInt(data.number));
    }
}

void FlashsController::PushHeroDamage(Vec3 point, float number, Colour /*color*/) {
    if (number >= Least)
        ShowAt(DamageTextController::GetHeroDamagePrefab(), point, HurtType::HeroDamage, ToInt(number));
}

void FlashsController::PushHeroHp(Vec3 point, float number) {
    if (number >= Least) ShowAt(DamageTextController::GetHeroHpPrefab(), point, HurtType::HeroHp, ToInt(number));
}

void FlashsController::PushScreen(float x, float y, int number, float scale) {
    // Gains are golden; a loss is told by its red.
    const HurtType look = number < 0 ? HurtType::HeroDamage : HurtType::MonsterDamageCrit;
    const Ref<DamageText> text = ShowAt(DamageTextController::GetHeroDamagePrefab(), {x, y}, look, std::abs(number));
    if (text) text->SetLocalScale(scale);
}

}  // namespace Orvane::Game::Lumbrell
