// Clips from data that move an object and what lies below it, and call methods at their moments.
//
// assets/animators/NAME.xml:
//
//     <Animator blend="0.1" ease="InOutSine">                     both also per state, the ease per track as well
//         <State name="hidden"/>                                  the first state is where it begins
//         <State name="open2" trigger="open2" seconds="2">        "trigger" (or several) enters it from anywhere
//             <Track of="root" value="scale" keys="0:0 0.2:1.1 0.3:1:OutQuad"/>
//             <Event at="2" call="OnClose"/>                       on the nearest component at or above that has it
//             <Next to="hidden"/>                                  at the end; with if="armed" only then,
//         </State>                                                 with when="!running" at any moment
//         <State name="walk" loop="true" when="speed > 0.1" .../>  entered while the condition holds
//         <State name="march" like="walk" trigger="march"/>        takes over what another state above has
//     </Animator>
//
// <Animator base="figure"> has all states of another file as well; those of the same name replace them.
// A state that plays once holds its last picture until something else begins, and no condition of another state cuts
// it. What a state does not move goes back to where it was.
//
// `of` is a name or path below the object (empty: the object itself). `value` is one of
//     x, y, turn       added to the place and angle that the object has otherwise
//     at.x, at.y, angle, scale, scale.x, scale.y, colour, filled, active, picture
//     alpha            the opacity of the object with all below it, as a share of what it was
//     Class.field      a field of the first such component at or below the object
// A key is time:value, or time:value:Ease for the way up to it. <Event … optional="true"/> needs no receiver.
// <Set of="" value="Figure.view" to="side"/> changes something for good when the state begins.
// <If when="side"> … </If> around tracks and events plays them only while the condition holds. Conditions: "armed",
// "!armed", "speed > 0.1", several joined by "and".
// Several layers run at once, later ones over earlier ones: <Layer name="arms" weight="0"> … states … </Layer>.
#pragma once

#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "engine/object.h"

struct AnimatorState;

class Animator : public Component {
public:
    // The file's name without ending.
    std::string clips;
    float speed = 1;
    // Dialogs and list cells go on while the game stands still.
    bool unscaled = false;
    // Other names for the methods that events call, in all states or in one:
    // "OnStrike=SwordPlay bow_up.OnShoot=ShootingUp".
    std::string calls;

    // Enters the state that the trigger names, at once. A looping state that already runs goes on uncut; one that plays
    // once starts again. On an inactive object the trigger waits.
    void Fire(std::string_view trigger);
    // Forgets a trigger that waits.
    void ResetTrigger(std::string_view trigger);
    // Sets a flag that conditions ask for.
    void SetFlag(std::string_view name, bool value);
    // A flag; false when it was never set.
    bool Flag(std::string_view name) const { return Float(name) != 0; }
    // Sets a number that conditions ask for.
    void SetFloat(std::string_view name, float value);
    // A number; 0 when it was never set.
    float Float(std::string_view name) const;
    // Sets how much a layer counts, from 0 to 1.
    void SetLayerWeight(std::string_view layer, float weight);
    // Sets how much the layer of this number counts; the first is 0.
    void SetLayerWeight(int layer, float weight);
    // Enters a state from its beginning, or from a share of its length.
    void Play(std::string_view state, float from = 0);
    // The state that runs on the first layer.
    const std::string &State() const;
    // How much of that state has passed; above 1 in later loops.
    float Progress() const;
    // Whether any layer has a state of this name.
    bool HasState(std::string_view state) const;

    // Begins with the first states, and then with what was fired meanwhile.
    void Enabled() override;
    // Puts back what the clips moved when the object is switched off.
    void Disabled() override;
    // Plays one frame; the engine calls it.
    void Step();
    // Takes back what clips added to the object's own place; the engine calls it before a frame.
    void Unpose();
    bool listed = false;
    FIELDS(clips, speed, unscaled, calls)

private:
    // The running states, made when they are first needed or `clips` has changed.
    AnimatorState &Ready() const;
    mutable std::shared_ptr<AnimatorState> state;
};

// What is wrong with the clips of all files, a line each with file and line.
std::vector<std::string> CheckClips();
