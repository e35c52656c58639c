/*
 * Takes a shot from its template to its end. Create arms and launches it, Frame ages and moves it,
 * and both contacts and the edge of the view pass through Touch, which spends the budget. Died
 * marks it dead, which stops Frame and ContactEnter until SetWeapon arms it again.
 */
#include "hero/weapons/BlockWepon.h"

#include "engine/time.h"
#include "foundation/util/AppConstant.h"
#include "hero/battle/BattleStatus.h"
#include "hero/battle/PlayerAttackHelper.h"
#include "hero/data/HeroUserHelper.h"

namespace Orvane::Game::Lumbrell::Hero {

COMPONENT_NAMED(BlockWepon, "Hero.BlockWepon");

Ref<BlockWepon> BlockWepon::Create(std::string_view prefab, const WeaponRow &row, const Launch &launch,
                                   NamedPool *pool) {
    const Ref<BlockWepon> shot = (pool ? pool->GetObject(prefab) : Instantiate(prefab))->Get<BlockWepon>();
    shot->home = pool;
    shot->SetWeapon(row);
    shot->flight->Start(launch);
    return shot;
}

void BlockWepon::SetWeapon(const WeaponRow &row) {
    weapon = row;
    if (!flight) flight = Get<Flight>();
    if (grows) SetAr();
    lifeTime = startAge;
    // Below 0 IsSpent stays false, so its hits have no limit.
    realBp = hasBudget ? float(HeroUserHelper::GetRealBp(row->bp)) : -1;
    realTd = fixedLife > 0 ? fixedLife : HeroUserHelper::GetRealTd(row->td);
    // A shot from the pool may still carry the count, the death mark and the contacts of its last
    // flight.
    bp = 0;
    isDeath = false;
    covered.Clear();
}

void BlockWepon::Frame() {
    if (!weapon || isDeath || (pauses && !BattleStatus::IsRunning())) return;
    lifeTime += Time::Delta();
    if (ages && lifeTime >= realTd) return Died();
    Fly();
    if (!isDeath && flight->HasLeft(Camera::Main()->View())) TouchFrame();
}

void BlockWepon::ContactEnter(const Contact &contact) {
    const bool isBullet = contact.other.Tag() == AppConstant::TagBullet;
    if (!weapon || isDeath || (isBullet && bullets == BulletRule::Ignored) || !covered.Enter(contact)) return;
    Touch(Of(contact.other), !isBullet || bullets == BulletRule::Counted);
}

void BlockWepon::Touch(const Ref<BaseHeroBlock> &target, bool counts) {
    // The check comes before the count: with a budget of 2 the first two counted contacts strike,
    // and the next ends it without a hit.
    if (IsSpent()) return Spent();
    if (counts) ++bp;
    if (target) Strike(*target);
}

void BlockWepon::TouchFrame() {
    // This can only shorten its life: with realTd 5 and frameSeconds 1, age 2 becomes 4, while 4.5
    // stays.
    if (frameSeconds > 0) lifeTime = std::max(lifeTime, realTd - frameSeconds);
    Touch({}, true);
}

bool BlockWepon::Strike(BaseHeroBlock &target) { return PlayerAttackHelper::OnWeaponAttack(target, *weapon); }

void BlockWepon::Died() {
    isDeath = true;
    flight->StopArc();
    if (home) home->PushObject(object);
    else Destroy(object);
}

}  // namespace Orvane::Game::Lumbrell::Hero
