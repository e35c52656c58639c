/*
 * Brings the palace dogs into the hall and sets them hunting or reporting. The walk in ends by
 * starting SearchRobber, which in the plain dog picks shootingObj anew each round and aims at it.
 * The bite is a separate call and acts on whatever shootingObj holds at that moment.
 */
#include "court/hall/actors/HallDog.h"

#include <cmath>

#include "court/hall/EnemysController.h"
#include "court/hall/OfficersReportController.h"
#include "court/hall/actors/BlockNormalPeople.h"
#include "empire/army/DefenceSoldier.h"
#include "foundation/ui/ToastEx.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

COMPONENT_NAMED(BlockOfficerDog, "ZurezaDeru.BlockOfficerDog");
COMPONENT_NAMED(BlockOfficerDoger, "ZurezaDeru.BlockOfficerDoger");

void HallDog::OnEnter(float end_x, float end_y) {
    if (DefenceSoldier::Status() < 0) return ToastEx::Show("暂未激活士兵！", 2);
    clouds->SetActive(true);
    SetPosition(BlockNormalPeople::Outside);
    const Vec3 end{end_x, end_y, BlockNormalPeople::Outside.z};
    Walk({{PeopleStatus::WalkDown, end, WalkingPace * std::hypot(end_x, DoorY), Ease::OutSine, 2}}, [this] {
        object->SetLocalScale({1, 1, 1});
        Tweens::Alpha(clouds->object, 0, 0.5f);
        // The base version of this virtual search ends at once, so a dog without its own just
        // stays there.
        Run(SearchRobber());
    });
}

void HallDog::SwordRobber() {
    if (!shootingObj) return;
    // An enemy at the same x counts as being on the left.
    ScaleRoot(shootingObj->Position().x <= Position().x);
    Attack(Weapon::Sword);
}

void HallDog::Attack(Weapon weaponType) {
    if (shootingObj)
        shootingObj->GetHurt(0, weaponType == Weapon::Sword ? BlockPropType::SwordNormal : BlockPropType::WeaponArrow);
}

void BlockOfficerDog::FirstFrame() {
    ScaleRoot();
    HallDog::FirstFrame();
    PlayAnimator(PeopleStatus::WalkDown, 2);
}

Routine BlockOfficerDog::SearchRobber() {
    constexpr float Range = 2;
    for (;;) {
        // With nobody in range this clears the old target, so a late bite finds null and does
        // nothing.
        shootingObj = EnemysController::GetClosestEnemy(Position(), Range);
        if (shootingObj) AimSword(shootingObj->Position());
        co_await (level < 2 ? 1.f : 0.33f);
    }
}

void BlockOfficerDoger::FirstFrame() {
    info->text = name_value;
    HallDog::FirstFrame();
    OfficersReportController::AddOfficer(this);
}

void BlockOfficerDoger::__Report() {
    constexpr float EndY = 4;
    const Vec3 start = Position();
    const Leg inwards{start.y > EndY ? PeopleStatus::WalkUp : PeopleStatus::WalkDown,
                      {0, start.y, start.z},
                      WalkingPace * std::abs(DoorY - start.y)};
    // At one second for each unit this is half the usual pace: from y 1 to 4 takes 3 seconds, not
    // 1.5.
    const Leg along{PeopleStatus::IdleDownReport, {0, EndY, start.z}, std::abs(start.y - EndY)};
    Walk({inwards, along}, [this] { PlayAnimator(PeopleStatus::IdleDown); });
}

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
