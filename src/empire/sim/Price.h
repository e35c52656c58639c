// What an order would take from the treasury if it were given now, worked out payment by payment without paying.
#pragma once

#include <string>

#include "data/modes/CourtTypes.h"
#include "empire/records/HallDebit.h"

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
    // Adds a loan of at least so much, which is all that the order is.
    Price &Borrow(float faceGold, float faceFood);
    // Names something that goes besides, such as land.
    Price &With(const std::string &loss);
    // Notes that chance may make it less.
    Price &AtMost();

    // Whether it takes nothing and asks for no loan.
    bool IsFree() const { return gold <= 0 && food <= 0 && losses.empty() && !isShort; }
    // Whether it is nothing but a loan, whose terms are its line.
    bool IsLoanOnly() const { return gold <= 0 && food <= 0 && losses.empty() && loan.latest > 0; }
    // Says what goes and whether that means a loan; empty when it is free.
    std::string Line() const;

    // What leaves the treasury.
    float gold = 0, food = 0;
    // What each loan may come to that it asks for.
    LoanTerms loan;
    // The treasury lacks the face amount of a payment, and so asks for a loan.
    bool isShort = false;
    // The figures are the most that can go: chance decides, or the size of a loan.
    bool isCeiling = false;

private:
    // Asks for a loan of at least so much.
    void AskLoan(float faceGold, float faceFood);
    // Adds a payment of which so many times the face amount is taken, as far as the stocks go.
    Price &Add(float faceGold, float faceFood, float times);

    std::string losses;
    bool isEmbezzled = false;
};

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
