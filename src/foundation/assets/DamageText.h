// Floating numbers: damage dealt, damage taken, healing.
#pragma once

#include <string>
#include <vector>

#include "engine/draw.h"
#include "foundation/assets/DeathEffectController.h"
#include "foundation/assets/HurtType.h"

namespace Orvane::Game::Lumbrell {

// One number of up to three characters. Its own animation ends by giving it back to the pool.
class DamageText : public Component {
public:
    // 7, 42, 999, 1k, 12k; 99k is the most.
    void Display(HurtType hurtType, int num);
    // An earlier layout: 12345 reads 12, and from 100000 on nothing is shown.
    void OldDisplay(HurtType hurtType, int num);
    // Sets the size of the digits.
    void SetLocalScale(float scale);
    // Goes back to the pool.
    void OnPlayFinished();
    // Keeps it readable under somebody who turns round.
    void LateFrame() override;

    Ref<Object> root;
    std::vector<Ref<Sprite>> sr_numbers;
    // From one digit's middle to the next.
    float offset = 0.256f;
    Ref<Sprite> sr_background;
    int num = 0;
    // Newer numbers lie above older ones.
    static inline int sortingOrder = -32768;

    FIELDS(root, sr_numbers, offset, sr_background, num)
    METHODS(OnPlayFinished)

private:
    // Lays digits out in the look of a kind of hit, above all older numbers.
    void ShowDigits(HurtType hurtType, const std::vector<int> &digits);
};

// The looks of the numbers.
class DamageTextController : public Dialog<DamageTextController, EffectController> {
public:
    static constexpr std::string_view Template = "DamageTextController";

    // A number of each look, from the pool.
    static Ref<DamageText> GetMonsterDamageNormalPrefab();
    static Ref<DamageText> GetMonsterDamageCritPrefab();
    static Ref<DamageText> GetMonsterDamageHeavyCritPrefab();
    static Ref<DamageText> GetHeroHpPrefab();
    static Ref<DamageText> GetHeroDamagePrefab();
    // The picture of a digit; -1 and -2 are the "k". Empty for a kind of hit without digits.
    static std::string GetNum(HurtType hurtType, int digit);

    // Template paths.
    std::string monsterNormalPrefab, monsterDamageCritPrefab, monsterDamageHeavyCritPrefab, HeroHpPrefab,
        HeroDamagePrefab;

    MORE_FIELDS(EffectController, monsterNormalPrefab, monsterDamageCritPrefab, monsterDamageHeavyCritPrefab,
                HeroHpPrefab, HeroDamagePrefab)
};

}  // namespace Orvane::Game::Lumbrell
