// What an order would take from the treasury if it were given now, worked out payment by payment without paying.
#pragma once

#include <string>

#include "data/modes/CourtTypes.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

class Price {
public:
    // Adds a payment that corruption inflates. An amount below 0 costs nothing.
    Price &Pay(float faceGold, float faceFood);
    // Adds one that goes past corruption.
    Price &PayHonestly(float faceGold, float faceFood);
    // Adds the bounty and the salary with which a vacant office is filled for the order; nothing where it is held.
    Price &Hire(BlockOfficerType office);
    // Adds only the salary, for a candidate who is at hand.
    Price &Seat(BlockOfficerType office);
    // Notes that chance may make it less.
    Price &AtMost();

    // Whether it takes nothing and asks for no loan.
    bool IsFree() const { return gold <= 0 && food <= 0 && !isShort; }
    // Says what goes and whether that means a loan; empty when it is free.
    std::string Line() const;

    // What leaves the treasury.
    float gold = 0, food = 0;
    // The treasury lacks the face amount of a payment, and so asks for a loan.
    bool isShort = false;
    // The figures are the most that can go: chance decides, or the size of a loan.
    bool isCeiling = false;

private:
    // Adds a payment of which so many times the face amount is taken, as far as the stocks go.
    Price &Add(float faceGold, float faceFood, float times);

    bool isBorrowed = false, isEmbezzled = false;
};

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
