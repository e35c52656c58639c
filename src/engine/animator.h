// Clips from data that move an object and what lies below it, and call methods at their moments.
//
// assets/animators/NAME.xml:
//
//     <Animator>
//         <State name="hidden"/>                                  the first state is where it begins
//         <State name="open2" trigger="open2" seconds="2">        "trigger" enters it from every other state
//             <Track of="root" value="scale" keys="0:0 0.2:1.1 0.3:1" ease="OutQuad"/>
//             <Event at="2" call="OnClose"/>                       on the nearest component above that has it
//             <Next to="hidden"/>                                  at the end; with flag="x" or not="x" only then,
//         </State>                                                 with when="running" at once
//         <State name="walk" loop="true" when="speed > 0.1" .../>  entered while the condition holds
//     </Animator>
//
// `of` is a child's name or path (empty: the object itself), `value` one of x, y, at.x, at.y, scale, scale.x, scale.y,
// angle, alpha, colour, filled, active, picture. Values x and y add to the place that the object has when the clip starts.
// Several layers run at once: <Layer name="arms" weight="0"> … states … </Layer>.
#pragma once

#include <map>
#include <memory>
#include <string>
#include <string_view>

#include "engine/object.h"

struct AnimatorState;

class Animator : public Component {
public:
    // The file's name without ending.
    std::string clips;
    float speed = 1;
    // Dialogs and list cells go on while the game stands still.
    bool unscaled = false;

    // Enters the state that the trigger names. A looping state that already runs goes on uncut; one that plays once
    // starts again. On an inactive object the trigger waits.
    void Fire(std::string_view trigger);
    void ResetTrigger(std::string_view trigger);
    void SetFlag(std::string_view name, bool value);
    bool Flag(std::string_view name) const;
    void SetFloat(std::string_view name, float value);
    float Float(std::string_view name) const;
    void SetLayerWeight(std::string_view layer, float weight);
    // Enters a state from its beginning, or from a share of its length.
    void Play(std::string_view state, float from = 0);
    // The state that runs on the first layer, and how much of it has passed (above 1 in later loops).
    const std::string &State() const;
    float Progress() const;
    bool HasState(std::string_view state) const;

    void Created() override;
    void Enabled() override;
    FIELDS(clips, speed, unscaled)

    std::shared_ptr<AnimatorState> state;
};
