// The shot of every weapon. Its template says how it ages and what a contact does; its Flight how it moves.
#pragma once

#include <string>

#include "foundation/shots/Flight.h"
#include "lucky/fight/Fighter.h"
#include "lucky/fight/LuckyWeapon.h"

namespace Orvane::Game::Lumbrell::Lucky {

// What a contact does to a shot that has made all the hits of its row. HitsOn knows no limit.
ENUM(AtLimit, Ends, Bursts, Passes, HitsOn)
// What the frame does to a shot. Counts makes it a contact like any other, and so does Expires, which also leaves the
// shot only a moment to live. Bounces turns it back toward the avatar, three times.
ENUM(AtFrame, Counts, Expires, Bounces)

class BaseWeapon : public Fighter {
public:
    // Makes a shot from a template, arms it with a row and puts it at its beginning.
    static Ref<BaseWeapon> Fire(std::string_view path, const LuckyWeapon::Row &row, const Launch &launch,
                                const Ref<Object> &parent = {});
    // Gives a homing shot its target.
    void Chase(const Ref<Object> &target) { flight->tf_target = target; }
    // The name of its target, or "没有".
    std::string GetTargetName() const { return flight && flight->tf_target ? flight->tf_target->name : "没有"; }
    // Takes a thrown shot out of gravity and whirls it round three times.
    void PlayLevelCHAO();
    // Hits whoever a collider belongs to with its row, without counting that.
    void ColliderProgress(const Collider &other) const;
    // Removes it.
    void Died();

    // Waits for its start, ages and flies.
    void Frame() override;
    // Does the work of Frame for those that go with the physics.
    void PhysicsStep() override;
    // Hits, bounces or ends.
    void ContactEnter(const Contact &contact) override;

    LuckyWeapon::Row weapon;
    Ref<Flight> flight;
    // The contacts that have counted, and the bounces.
    int bp = 0, triggerNum = 0;
    // The seconds that it still waits, also while the fight is frozen.
    float startTime = 0;

    AtLimit atLimit = AtLimit::Ends;
    AtFrame atFrame = AtFrame::Counts;
    // Its first contact ends it.
    bool isSpentByHit = false;
    // It hurts nobody, and passes through everything when its row has no limit.
    bool isHarmless = false;
    // It stands still with the fight; it has a lifetime; it is still there at the very end of that.
    bool freezes = true, ages = true, outlivesTd = false;
    bool stepsWithPhysics = false;
    // Its age, which need not begin at 0.
    float lifeTime = 0;
    // Where above 0, these stand in for the row's spd and td.
    float ownSpeed = 0, ownTd = 0;
    // The template of what it sheds every second.
    std::string petal;
    // A second picture, which turns clockwise while it flies.
    Ref<Object> weaponSuperObj;

    MORE_FIELDS(Fighter, atLimit, atFrame, isSpentByHit, isHarmless, freezes, ages, outlivesTd, stepsWithPhysics,
                lifeTime, ownSpeed, ownTd, petal, weaponSuperObj)

private:
    // One step of its life.
    void Step();
    // Whether its time is up or its target is gone.
    bool IsOver() const;
    // Sheds a petal when one is due.
    void Shed();
    // Turns back from the frame.
    void Bounce();
    // Whether it has made all its hits.
    bool IsAtLimit() const;
    // What a contact does after its last hit.
    void EndAtLimit();

    float realTd = 0, sincePetal = 0, petalAngle = 0;
};

}  // namespace Orvane::Game::Lumbrell::Lucky
