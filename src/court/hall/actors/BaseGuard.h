// The armed guards of the hall, with bow and sword.
#pragma once

#include <deque>
#include <optional>
#include <vector>

#include "court/hall/actors/BaseOfficerAction.h"
#include "empire/army/EmpGuarder.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

class BaseGuard : public BaseOfficerAction {
public:
    // How far a sword reaches, and what a hit of it or of an arrow takes.
    static constexpr float WeaponDistince = 1.5f, HitPoints = 10;

    // Lets a sword ring, now and then.
    static void SoundSword();

    // Takes his size.
    void Created() override;
    // Takes the strength and the sword of the empire's guard.
    void InitData();

    // ---- Fighting
    // Aims at the nearest intruder, for ever.
    Routine SearchRobber();
    // Lets an arrow go.
    void Shooting();
    // His blow lands.
    void SwordPlay();
    // Hits whom he aims at.
    void Attack();
    // Alias of Attack.
    void SwordRobber() { Attack(); }
    // Swings at his target, if he was given one.
    void PlayFighting();
    // Moves next to that target in so many seconds.
    void ToFightWay(float distince);
    bool GetHurt(const Actor &, float value) override { return DiesOf(value); }
    void Clean() override;

    // ---- Roads
    void DisplayGoal(const std::vector<Path> &paths) override;
    // Walks one step of a road in so many seconds, and goes on.
    void PlayMoving(const Path &path, float end_x, float end_y, float end_z, float speed);

    // The blade of `InitData`, and its glow.
    Ref<Sprite> sp_sword, sp_sword_light;
    std::optional<EmpGuarder> data;
    Actor shootingObj;
    // Stops him from moving up to a target, until he is given a road.
    bool taskFinished = false;
    // The steps that are ahead of him, and behind him.
    std::deque<Path> paths_goal, paths_home;

    MORE_FIELDS(BaseOfficerAction, sp_sword, sp_sword_light)
    METHODS(Shooting, SwordPlay, PlayFighting)
};

// One of the pair that drags people out.
class BlockOfficerCatcherguard : public BaseGuard {
public:
    // Is always on his way.
    void FirstFrame() override;
};

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
