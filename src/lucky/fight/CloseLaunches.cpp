// The weapons that stay with the avatar.
#include "engine/time.h"
#include "foundation/util/Utils.h"
#include "lucky/fight/Arena.h"
#include "lucky/fight/BaseLuckyWeaponController.h"
#include "lucky/fight/Launches.h"
#include "lucky/fight/LuckyPlayerController.h"

namespace Orvane::Game::Lumbrell::Lucky {

namespace {

using Avatar = LuckyPlayerController;
using Owner = Ref<Launches::Weapon>;

// Fires the trigger "play" of some clips after so many seconds, unless their shot is gone by then.
void PlayLater(const Ref<BaseWeapon> &shot, const Ref<Animator> &clips, float seconds) {
    shot->After(seconds, [clips] { clips->Fire("play"); });
}

// Sends one sword into the ring after a random wait.
Routine ShootingNormal(Owner owner, float offset) {
    constexpr float ShortestWait = 0.3f, LongestWait = 0.8f, PauseSeconds = 1, LeastSag = 1, MostSag = 3;
    co_await Random::Range(ShortestWait, LongestWait);
    if (Arena::IsFrozen()) co_await PauseSeconds;
    const Ref<BaseWeapon> sword = owner->Shoot({Avatar::Position(), Avatar::Angle() + offset}, owner->object);
    const Vec2 end = owner->tf_cicleMain->LocalPosition().xy();
    sword->flight->Arc(end, -Random::Range(LeastSag, MostSag)).Done([sword] { sword->Died(); });
}

// Throws rings of four swords, each turned a little further.
void ThrowSwordRings(const Launches::Weapon &owner) {
    constexpr float RingTurn = 5, Radius = 2;
    for (int ring = 0; ring < owner.weapon->bn; ++ring)
        for (const Launch &launch : Volleys::Diagonals(Avatar::Position(), RingTurn * float(ring), Radius))
            owner.Shoot(launch);
}

}  // namespace

void Launches::Blades(Weapon &owner) {
    constexpr int SuperBlades = 3;
    constexpr Vec3 SuperScale{1.28f, 0.8f, 1};
    const bool isSuper = owner.weapon->IsSuper();
    Utils::CleanChilds(owner.tf_yydContent);
    for (int index = 0; index < (isSuper ? SuperBlades : 1); ++index) {
        const Ref<BaseWeapon> blade = owner.Shoot({}, owner.tf_yydContent);
        blade->object->SetLocalAngle(Volleys::RingStep(SuperBlades) * float(index));
        if (isSuper) blade->object->SetLocalScale(SuperScale);
    }
    if (!Arena::IsFrozen()) owner.animator->Fire(isSuper ? "sword_side_lv6" : "sword_side_lv1");
}

void Launches::Slash(Weapon &owner) {
    constexpr float GapSeconds = 0.2f, Backward = -180;
    owner.object->SetLocalScale({1, Avatar::IsToRight() ? 1.f : -1.f, 1});
    owner.tf_holder->SetLocalAngle(Avatar::IsToRight() ? Avatar::Angle() : Backward);
    if (Arena::IsFrozen()) return;
    for (const Ref<BaseWeapon> &blade : owner.tf_yydContent->GetAllBelow<BaseWeapon>())
        PlayLater(blade, blade->Get<Animator>(), GapSeconds * float(blade->object->SiblingIndex()));
}

void Launches::Shields(Weapon &owner) {
    constexpr float Radius = 1.28f;
    Utils::DestoryChilds(owner.tf_main);
    for (const Launch &launch : Volleys::Ring({}, owner.weapon->bn, 0, Radius))
        owner.Shoot({owner.tf_main->ToWorld(launch.place).xy(), Volleys::Up}, owner.tf_main);
    owner.turnRate = owner.weapon->spd;
}

void Launches::Cover(Weapon &owner) {
    constexpr float Sizes[] = {0.8f, 0.9f, 1, 1.28f, 1.6f};
    constexpr float RippleSeconds = 0.3f;
    Utils::DestoryChilds(owner.tf_main);
    const Ref<BaseWeapon> cover = owner.Shoot({Avatar::Position(), Volleys::Up}, owner.tf_main);
    const float size = Sizes[std::clamp(int(owner.weapon->level_type), 1, int(std::size(Sizes))) - 1];
    cover->object->SetLocalScale({size, size, size});
    int ripples = 0;
    for (const Ref<Animator> &ripple : cover->object->GetAllBelow<Animator>())
        PlayLater(cover, ripple, RippleSeconds * float(++ripples));
}

void Launches::CirclingSwords(Weapon &owner) {
    constexpr int Count = 10;
    constexpr float Step = 10, TurnForSpeed = 64, SuperTurn = 256;
    const bool isSuper = owner.weapon->IsSuper();
    owner.StopAll();
    owner.tf_cicleMain->SetActive(!isSuper);
    owner.followsAvatar = !isSuper;
    owner.turnRate = isSuper ? SuperTurn : owner.weapon->spd * TurnForSpeed;
    if (isSuper) return ThrowSwordRings(owner);
    for (int sword = 0; sword < Count; ++sword) owner.Run(ShootingNormal(&owner, Step * float(sword - 1)));
}

}  // namespace Orvane::Game::Lumbrell::Lucky
