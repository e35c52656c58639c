/*
 * Turns a value into up to three pictures on a floating text that is reused through the object
 * pool. A getter of DamageTextController fetches a text made from one of its templates, and the
 * caller places it and calls Display. That splits the value with Shown and hands the characters to
 * ShowDigits, where GetNum names each picture. OnPlayFinished puts the object back, and all texts
 * share one counter for their drawing order.
 */
#include "foundation/assets/DamageText.h"

#include <algorithm>

namespace Orvane::Game::Lumbrell {

COMPONENT(DamageText);
COMPONENT(DamageTextController);

namespace {

// Stands in a list among digits, so it must not be 0 to 9; GetNum turns it into "k".
constexpr int K = -1;

// What stands for a number: digits, and "k" for thousands.
std::vector<int> Shown(int num) {
    if (num < 10) return {num};
    if (num < 100) return {num / 10, num % 10};
    if (num < 1000) return {num / 100, num / 10 % 10, num % 10};
    // Thousands are cut, not rounded: 1999 gives 1 and K.
    if (num < 10000) return {num / 1000, K};
    // The cap keeps the text at three characters: 250000 becomes 99999 and reads 99k.
    num = std::min(num, 99999);
    return {num / 10000, num / 1000 % 10, K};
}

// A number of one of the controller's templates, reused if one waits.
Ref<DamageText> FromPool(std::string DamageTextController::*path) {
    // The result is empty without a controller, without an object or when the object has no
    // DamageText, so callers must test it.
    const Ref<DamageTextController> controller = DamageTextController::Get();
    if (!controller) return {};
    const Ref<Object> number = Hero::ObjectPool::GetObject((*controller).*path);
    return number ? number->Get<DamageText>() : Ref<DamageText>();
}

}  // namespace

void DamageText::Display(HurtType hurtType, int value) {
    num = value;
    ShowDigits(hurtType, Shown(value));
}

void DamageText::OldDisplay(HurtType hurtType, int value) {
    std::vector<int> digits = Shown(value);
    if (value >= 100000) digits.clear();
    else if (value >= 10000) digits.pop_back();
    ShowDigits(hurtType, digits);
}

void DamageText::ShowDigits(HurtType hurtType, const std::vector<int> &digits) {
    ++sortingOrder;
    for (const Ref<Sprite> &slot : sr_numbers) {
        if (!slot) continue;
        slot->order = sortingOrder;
        // A reused text still has the characters of its last number, so all slots go dark before
        // the needed ones are lit.
        slot->SetActive(false);
    }
    if (sr_background && hurtType >= HurtType::MonsterDamageCrit) {
        sr_background->SetActive(true);
        sr_background->order = sortingOrder;
    }
    // Characters stand around the middle, each a little behind the one before.
    const float first = -0.5f * offset * float(digits.size() - 1);
    // With three digits and an offset of 0.256 they stand at -0.256, 0 and 0.256. The loop ends at
    // the first missing slot; without digits it never runs, and `first` is not used.
    for (size_t i = 0; i < digits.size() && i < sr_numbers.size() && sr_numbers[i]; ++i) {
        sr_numbers[i]->picture = DamageTextController::GetNum(hurtType, digits[i]);
        sr_numbers[i]->object->SetLocalPosition(
            {first + offset * float(i), 0, digits.size() == 1 ? 0 : -0.1f * float(i + 1)});
        sr_numbers[i]->SetActive(true);
    }
}

void DamageText::SetLocalScale(float scale) {
    if (root) root->SetLocalScale({scale, scale, 0});
}

void DamageText::LateFrame() {
    // Turning the local x over makes the whole scale positive again, so later frames leave it
    // alone until a parent turns.
    if (!root || root->Scale().x >= 0) return;
    const Vec3 scale = root->LocalScale();
    root->SetLocalScale({-scale.x, scale.y, scale.z});
}

void DamageText::OnPlayFinished() { Hero::ObjectPool::PushObject(object); }

Ref<DamageText> DamageTextController::GetMonsterDamageNormalPrefab() {
    return FromPool(&DamageTextController::monsterNormalPrefab);
}
Ref<DamageText> DamageTextController::GetMonsterDamageCritPrefab() {
    return FromPool(&DamageTextController::monsterDamageCritPrefab);
}
Ref<DamageText> DamageTextController::GetMonsterDamageHeavyCritPrefab() {
    return FromPool(&DamageTextController::monsterDamageHeavyCritPrefab);
}
Ref<DamageText> DamageTextController::GetHeroHpPrefab() { return FromPool(&DamageTextController::HeroHpPrefab); }
Ref<DamageText> DamageTextController::GetHeroDamagePrefab() {
    return FromPool(&DamageTextController::HeroDamagePrefab);
}

// Kinds from MonsterDamageCritMax10 up share the heavy set. MonsterDamageCritUp has none; HeroPush
// shows such hits as MonsterDamageCrit. A normal hit with digit 7 gives sp_monsterNum7.
std::string DamageTextController::GetNum(HurtType hurtType, int digit) {
    const char *const set = hurtType == HurtType::HeroHp                   ? "sp_heroHpNum"
                            : hurtType == HurtType::HeroDamage             ? "sp_heroDamageNum"
                            : hurtType == HurtType::MonsterDamageNormal    ? "sp_monsterNum"
                            : hurtType == HurtType::MonsterDamageCrit      ? "sp_monsterCritNum"
                            : hurtType >= HurtType::MonsterDamageCritMax10 ? "sp_monsterHeavyCritNum"
                                                                           : nullptr;
    if (!set || digit < -2 || digit > 9) return "";
    return set + (digit < 0 ? std::string("k") : std::to_string(digit));
}

}  // namespace Orvane::Game::Lumbrell
