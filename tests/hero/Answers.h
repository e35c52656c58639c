// Takes an action that asks the server through every answer, and through a double tap. Each subject has its own rows:
//
//     INSTANTIATE_TEST_SUITE_P(Bag, Answers, testing::Values(Action{…}, …), Answers::Name);
#pragma once

#include <ostream>
#include <string>
#include <vector>

#include <gtest/gtest.h>

#include "support/SceneTest.h"

struct Action {
    std::string name, endpoint;
    // Lines of a script that lead from the main screen of a player who is signed in to the button. One that begins
    // with "sql" changes the player's database.
    std::vector<std::string> prepare;
    // What is tapped, by its name or path; the tap may bring a video first.
    std::string button;
    // A query for the amount that the action changes, and by how much at least and at most.
    std::string amount;
    int least = 0, most = 0;
    // Lines that lead to the button again after a failure, where it is not still there.
    std::vector<std::string> again = {};
    // Each video brings it anew, also while the answer about the last one is lost.
    bool comesWithEachVideo = false;

    // Tells a row by its name in a failure.
    friend void PrintTo(const Action &action, std::ostream *out) { *out << action.name; }
};

class Answers : public SceneTest, public testing::WithParamInterface<Action> {
public:
    // A row's name for its tests.
    static std::string Name(const testing::TestParamInfo<Action> &row) { return row.param.name; }
    // A query for what the purse holds of a kind.
    static std::string Held(int type) {
        return "SELECT num FROM EmpResource WHERE prop_type = " + std::to_string(type);
    }

protected:
    void SetUp() override;
    void TearDown() override;

    // Runs lines of a script.
    static void Do(const std::vector<std::string> &lines);
    // By how much the amount has changed.
    int Change() const;
    // Expects that the action has been booked, once or so many times.
    void ExpectBooked(int times = 1) const;

    int before = 0;
};
