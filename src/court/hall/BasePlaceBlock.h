// A place in the hall that somebody comes from and goes back to.
#pragma once

#include <optional>
#include <string_view>

#include "data/modes/BoardTypes.h"
#include "data/modes/CourtTypes.h"
#include "empire/records/HallPlace.h"
#include "engine/animator.h"
#include "engine/draw.h"
#include "engine/object.h"
#include "engine/physics.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

class BaseOfficerBlock;

class BasePlaceBlock : public Component {
public:
    // Gives an object the depth that belongs to its height, and answers it.
    static float TakeDepthOfHeight(const Ref<Object> &object);
    // Starts or ends a slow wobble of an object.
    static void Wobble(const Ref<Object> &object, bool play);

    // Marks the seat of an office as vacant if it is.
    void FirstFrame() override;
    // Its officer is gone.
    virtual void Reset() {}
    // Highlights it.
    virtual void Display(Colour) {}
    // Makes the actor of its officer, if it has one.
    virtual Ref<BaseOfficerBlock> InitOfficer();
    // Leaves the scene.
    virtual void Clean() { Destroy(object); }
    // Takes the depth that belongs to its height.
    void SetZ() { position_z = TakeDepthOfHeight(object); }
    // Starts or ends a slow wobble.
    void OnAnimition(bool play) { Wobble(object, play); }
    // Fires a trigger of the animator, if there is one.
    void PlayAnimatorTrigger(std::string_view trigger, float speed);

    BlockType type = BlockType::OfficerPlace;
    BlockOfficerType sub_type{};
    // The side of the hall.
    DirectionType direction{};
    int index = 0;
    float position_z = 0;
    std::optional<HallPlace> place_data;
    Ref<BaseOfficerBlock> officerBlock;
    Ref<Animator> animator;
    Ref<Box> box;
    Ref<Sprite> background;
    // Shown while it is vacant.
    Ref<Object> empty;

    FIELDS(type, sub_type, direction, index, animator, background, empty)

protected:
    // Reads its row afresh, and says whether somebody holds it.
    bool IsHeld();
};

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
