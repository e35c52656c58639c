// Orders to play the idiom challenge. While there is one, every result closes the challenge on the task board.
#pragma once

#include <optional>

#include "empire/records/BaseTask.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

class HallTaskChallenge : public BaseTask {
public:
    int task_challenge_id = 0;

    MORE_FIELDS(BaseTask, task_challenge_id)
    KEY(task_challenge_id)

    // The first waiting order.
    static std::optional<HallTaskChallenge> GetTask();
    // Makes a waiting order.
    static void Add();
    // Deletes every order.
    static void Reset();
};

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
