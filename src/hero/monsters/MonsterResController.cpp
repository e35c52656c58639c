/*
 * Builds monsters by copying prepared originals. Created loads the table of kinds, which must
 * happen before the getters can yield anything. Each getter checks or replaces the kind asked for
 * and hands it to Fetch, which draws a picture and copies the matching original. Originals are
 * kept by kind and picture, so that a template is dressed once for each look.
 */
#include "hero/monsters/MonsterResController.h"

#include "data/DBController.h"
#include "engine/time.h"
#include "hero/monsters/BlockMonsterBird.h"
#include "hero/monsters/BlockMonsterObstacle.h"
#include "hero/monsters/BlockMonsterShooter.h"
#include "hero/monsters/BlockMonsterShooterHelper.h"
#include "hero/monsters/BlockMonsterTreasure.h"

namespace Orvane::Game::Lumbrell::Hero {

COMPONENT_NAMED(MonsterResController, "Hero.MonsterResController");
RECORD(MonsterKind);

namespace {

using enum HeroBlockSubType;

// Whether a kind carries treasure.
bool IsCarrier(HeroBlockSubType kind) { return kind >= TreasureBoxBIgTiger && kind <= TreasureBoxSoldier10; }

// Whether a kind is among the bosses.
bool IsBoss(HeroBlockSubType kind) { return kind >= BossAnimalCow && kind <= BossMonsterBurningMan; }

}  // namespace

void MonsterResController::Created() {
    SceneSingleton::Created();
    for (const MonsterKind &kind : DBController::DB().All<MonsterKind>()) kinds[kind.sub_type] = kind;
}

Ref<Object> MonsterResController::GetMonster(HeroBlockSubType subType, bool isInstantiate) {
    // Carriers and bosses are turned away here because they have getters of their own; callers
    // must expect an empty result.
    if (subType < AnimalAss || IsCarrier(subType) || IsBoss(subType)) return {};
    // These two armoured kinds are not looked up under their own value: the shooter with the
    // shield of the same number takes their place.
    if (subType == SoldierArmor11) return Fetch(SoldierShooterShield11, isInstantiate);
    if (subType == SoldierArmor12) return Fetch(SoldierShooterShield12, isInstantiate);
    return Fetch(subType, isInstantiate);
}

Ref<Object> MonsterResController::GetBossMonster(HeroBlockSubType subType, bool isInstantiate) {
    return IsBoss(subType) ? Fetch(subType, isInstantiate) : Ref<Object>();
}

Ref<BlockMonsterTreasure> MonsterResController::GetTreasusreBoxMonster(HeroBlockSubType subType) {
    return Fetch(IsCarrier(subType) ? subType : TreasureBoxBIgTiger, true)->Get<BlockMonsterTreasure>();
}

Ref<BlockMonsterShooter> MonsterResController::GetFormationMonsterShooter(BlockFormationType formationType) {
    // The member is what an archer or spear grid uses; GetSubType receives it together with the
    // formation and settles the final kind.
    const HeroBlockSubType member = IsArcherGrid(formationType) ? FormationArcher : FormationThrowerSpear;
    return Fetch(BlockMonsterShooterHelper::GetSubType(formationType, member), true)->Get<BlockMonsterShooter>();
}

Ref<BlockMonsterBird> MonsterResController::GetMonsterBirdFormation() {
    return Fetch(FormationBird, true)->Get<BlockMonsterBird>();
}

Ref<BlockMonsterObstacle> MonsterResController::GetSoldierObstacle() {
    return Fetch(FormationObstacle, true)->Get<BlockMonsterObstacle>();
}

Ref<Object> MonsterResController::Fetch(HeroBlockSubType subType, bool isInstantiate) {
    if (!instance || !instance->kinds.contains(subType)) return {};
    const MonsterKind &kind = instance->kinds.at(subType);
    // The picture is drawn at each call, so two monsters of one kind can look different. Without
    // isInstantiate, too, the original returned may change from call to call.
    const Ref<Object> original = instance->Original(kind, Random::Pick(kind.pictures));
    if (!isInstantiate) return original;
    const Ref<Object> copy = Instantiate(original);
    copy->SetActive(true);
    return copy;
}

Ref<Object> MonsterResController::Original(const MonsterKind &kind, const std::string &picture) {
    // The reference points into the map, so the assignment below also stores the new original for
    // later calls.
    Ref<Object> &original = originals[{kind.sub_type, picture}];
    if (original) return original;
    original = Instantiate(kind.body, object);
    original->name = EnumName(kind.sub_type);
    original->Get<BaseMonster>()->Become(kind, picture);
    return original;
}

}  // namespace Orvane::Game::Lumbrell::Hero
