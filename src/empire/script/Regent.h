// Rules an empire by a simple plan, without a window: for the tool `reign`, the tests and the benchmark.
#pragma once

#include <optional>
#include <string>
#include <string_view>
#include <vector>

#include "data/modes/CourtTypes.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

// How a regent rules.
struct ReignPlan {
    std::string name;
    // The third pick beside land and people, as a key of `HallThingAble`.
    int pick = 0;
    // The share of the harvest that is taxed from the start.
    float taxShare = 0;
    // Whether he levies once at the start.
    bool levies = false;
    // Carried out once each, as soon as the treasury can pay; the army is founded after them.
    std::vector<OfficerTaskType> policies;
    // Whether he gives relief as soon as he can, and again whenever the people's store runs out.
    bool relieves = false;
    // Whether he carries out a policy that brings no income every month, whatever it costs.
    bool spends = false;

    // The plans by which the rows are balanced.
    static const std::vector<ReignPlan> &All();
    // The one with a name; nothing for an unknown one.
    static std::optional<ReignPlan> Named(std::string_view name);
};

class Regent {
public:
    // Keys of `HallThingAble`: the least land, and a middling people.
    static constexpr int UsualLand = 1, UsualPeople = 5;

    // Wipes the empire and founds a new one.
    explicit Regent(ReignPlan plan, int landPick = UsualLand, int peoplePick = UsualPeople);
    // Rules for so many months, saving every second as play does.
    void Rule(int months);
    // Whether every figure of the nation and of the purse is still a number.
    static bool IsSound();

    // Months in which the army got its pay, and in which it didn't.
    int paidMonths = 0, shortMonths = 0;
    // When things happened; 0 while they haven't.
    int firstFamine = 0, lastFamine = 0, firstLoan = 0;

private:
    // Lets a second pass.
    void Second();
    // Does what the plan asks for now.
    void Act();
    // Counts the month that has just turned.
    void CountMonth(float arrearsBefore);

    ReignPlan plan;
    bool hasArmy = false, hasRelieved = false;
    int secondsToPoll = 0;
    size_t spent = 0;
};

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
