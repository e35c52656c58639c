/*
 * Shows a fireball's blast and settles its damage in the same call. Create takes a parked blast or
 * has a new one made, and OnBombFinished hides it and parks it for the next Create.
 */
#include "hero/monsters/MonsterFireBallBomb.h"

#include "hero/battle/BaseHeroBlock.h"
#include "hero/battle/PlayerBeAttackedHelper.h"
#include "hero/battle/PlayerController.h"
#include "hero/monsters/MonsterSounds.h"
#include "hero/weapons/HeroWeaponResController.h"

namespace Orvane::Game::Lumbrell::Hero {

COMPONENT_NAMED(MonsterFireBallBomb, "Hero.MonsterFireBallBomb");

namespace {

constexpr float Reach = 2;

}  // namespace

Ref<MonsterFireBallBomb> MonsterFireBallBomb::GetBomb() {
    const Ref<MonsterFireBallBomb> finished = queueFireBallBombs.Take();
    return finished ? finished : HeroWeaponResController::GetFireBallBomb()->Get<MonsterFireBallBomb>();
}

void MonsterFireBallBomb::Create(BaseHeroBlock &block, Vec2 place) {
    const Ref<MonsterFireBallBomb> bomb = GetBomb();
    bomb->SetPosition(place);
    bomb->SetActive(true);
    bomb->animator->Fire("play");
    MonsterSounds::Play("monster_blast");
    // The distance is measured once, as the blast begins: a hero exactly 2 units away is spared,
    // and so is one who walks in later.
    if (Distance(place, PlayerController::Position()) < Reach) PlayerBeAttackedHelper::BeAttacked(block);
}

void MonsterFireBallBomb::OnBombFinished() {
    SetActive(false);
    queueFireBallBombs.Put(this);
}

}  // namespace Orvane::Game::Lumbrell::Hero
