// What has to be done before the player can begin, one step after the other: for the Login scene and for the loading
// dialogs of the modes.
#pragma once

#include <deque>
#include <functional>
#include <memory>

#include "engine/fields.h"
#include "engine/hook.h"

namespace Orvane::Game::Lumbrell {

ENUM(LoginProgressType, Empty = 0, PrivacyPolicy = 1, Activation = 2, Register = 3, Registered = 4, GetResources = 5,
     GetHeroUser = 6, GetHeroEquipment = 7, GetHeroLevelLists = 8, GetAdCode = 9)
ENUM(LoginStatusType, Empty = 0, Successed = 1, Failed = 2)
ENUM(PreLoadProgressType, Empty = 0, PrivacyPolicy = 1, Activation = 2, Register = 3, Registered = 4, GetAdCode = 5,
     GetUser = 6, GetLevels = 7, GetAssets = 8)
ENUM(PreLoadStatusType, Empty = 0, Progressing = 1, Successed = 2, Failed = 3)

// What a loading dialog needs of a step to go on: an answer, also a refusal; a success; or only that it is over.
enum class StepNeed { Answer, Success, Nothing };

// One row of a start-up's table.
struct StartStep {
    using Answered = std::function<void(bool)>;

    int type = 0;
    // Whether there is nothing left to do. Without a `start` the step waits for it.
    std::function<bool()> done;
    // Sends the request, and calls back with its outcome.
    std::function<void(Answered)> start;
    // After more polls than this without an answer the Login scene sends the request again; 0 for never.
    int limit = 0;
    StepNeed need = StepNeed::Answer;

    PreLoadStatusType status = PreLoadStatusType::Empty;
    int polls = 0;
    // Sends the request unless it is on its way.
    void Begin(Answered answered = {});
    // Forgets that it has begun.
    void Reset();
};

class StepQueue {
public:
    using Step = std::shared_ptr<StartStep>;

    // Queues a step behind the others.
    void Add(Step step) { waiting.push_back(std::move(step)); }
    // Queues one before them.
    void AddFirst(Step step) { waiting.push_front(std::move(step)); }
    // Takes the next step off the queue; nothing when there is none.
    Step Take();
    // Goes on with the next step; false when there is none.
    bool Next() { return bool(current = Take()); }
    // Passes the steps that are done and starts the first that is not; false when none is left.
    bool Poll();
    // The step that was not finished is the first of the next run.
    void PutBack();
    // Whether a step of this type waits.
    bool Has(int type) const;
    // How many wait.
    int Waiting() const { return int(waiting.size()); }
    // Drops all steps.
    void Clear();

    Step current;

private:
    std::deque<Step> waiting;
};

// What every start-up begins with. The type is the number that the caller's own list gives to the step.
namespace StartSteps {
// Waits for the player's consent.
StartStep PrivacyPolicy(int type);
// Tells the server of the device.
StartStep Activation(int type);
// Signs the guest in.
StartStep Register(int type);
// Fetches what the player owns.
StartStep GetResources(int type);
// Filled by the advertising; without it the step is left out.
inline Hook<bool()> adCodesDone{[] { return true; }};
inline Hook<void(StartStep::Answered)> getAdCodes{[](StartStep::Answered answered) { answered(true); }};
// Fetches the placements of ads.
StartStep GetAdCode(int type);
}  // namespace StartSteps

}  // namespace Orvane::Game::Lumbrell
