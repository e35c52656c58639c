// The report of a run, saved from the moment that its result shows until the server has settled it. Only its answer
// brings the run's pieces. The report keeps its request number, so the server gives them once however often it is sent.
#pragma once

#include <functional>
#include <string>

#include "engine/fields.h"
#include "foundation/net/BaseModel.h"

namespace Orvane::Game::Lumbrell::Hero {

struct HeroOpenReport {
    // Hears why the report has failed, or an empty text.
    using Answered = std::function<void(const std::string &reason)>;

    int id = 0;
    // The request number, and the form's fields as JSON.
    std::string number, form;

    FIELDS(id, number, form)
    KEY(id)

    // Saves a report that has not been sent.
    static HeroOpenReport Keep(const HttpFields &fields);
    // Sends the saved reports to which no answer is on its way.
    static void SendAll();

    // Sends it, and stores the pieces of its answer, however late that comes.
    void Send(Answered answered) const;
    // Deletes it.
    void Drop() const;
};

}  // namespace Orvane::Game::Lumbrell::Hero
