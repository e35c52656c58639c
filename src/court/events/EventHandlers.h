// What the kinds of event do beyond their rows. `Complete…` finishes a memorial, `Answer…` carries a button out.
#pragma once

#include <string>
#include <string_view>

#include "court/events/EventKind.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru::EventHandlers {

// ---- CrisisEvents.cpp
// Opens the granaries, runs a food policy, or lets the people appeal for relief.
Outcome AnswerFoodCrisis(const Answer &answer);
// The grain that opening the granaries hands out: a ration for every full half million people, and at least one.
float FamineRations();
// Opens the list of due loans, or puts the lender off.
Outcome AnswerDueLoan(const Answer &answer);

// ---- DisasterEvents.cpp
// Pays for the relief after a natural disaster, or leaves its victims to flee.
Outcome AnswerDisaster(const Answer &answer);

// ---- ClockWarEvents.cpp
// Raises an army against the siege, or disappoints the people.
Outcome AnswerSiege(const Answer &answer);
// Relieves the people or arms; they are robbed either way.
Outcome AnswerPlunder(const Answer &answer);
// Names the city under attack.
bool CompleteFall(Draft &draft);
// Fights for the city, buys peace or does nothing; the enemy asks again until it is won.
Outcome AnswerFall(const Answer &answer);
// Names the city under attack and the land that is lost.
bool CompleteCession(Draft &draft);
// Fights or buys peace. Demands carry the type of a fall, so in play `AnswerFall` gets them.
Outcome AnswerCession(const Answer &answer);
// Names the next city that is not held.
bool CompleteProvocation(Draft &draft);
// Opens the fight for it, if the emperor wants to.
Outcome AnswerProvocation(const Answer &answer);

// ---- CatalogueWarEvents.cpp
// Names the next city that is not held, and what its rescue needs.
bool CompleteInvasion(Draft &draft);
// Lists the rescue; giving it up costs land and people.
Outcome AnswerInvasion(const Answer &answer);
// Offers to attack each side that the text names.
bool CompleteForeignWar(Draft &draft);
// Attacks, sells weapons or watches.
Outcome AnswerForeignWar(const Answer &answer);
// Puts the next city under attack, or shrugs.
Outcome AnswerDebtWar(const Answer &answer);

// ---- SocialEvents.cpp
// The most gifts of a tribute, the gold that each is returned with, and the most that a rumour costs.
constexpr int MostGifts = 499, GoldForGift = 1000, DearestRumour = 19'999;
// Lists the defence against rebels.
Outcome AnswerRebels(const Answer &answer);
// Names the region that brings tribute.
bool CompleteTribute(Draft &draft);
// Takes the gifts, with or without a gift in return.
Outcome AnswerTribute(const Answer &answer);
// Pays for a rumour, which may start a war abroad.
Outcome AnswerRumours(const Answer &answer);
// Ends the reign.
Outcome AnswerAccusation(const Answer &answer);
// Names what was stolen, which is no more than the treasury holds.
bool CompleteRobbery(Draft &draft);
// The words for an amount; none for an amount of 0 or less.
std::string Amount(std::string_view pattern, float amount);

// ---- ErrandEvents.cpp
// Orders an idiom challenge.
Outcome AnswerChallenge(const Answer &answer);
// Orders mining.
Outcome AnswerMining(const Answer &answer);
// Orders the materials of the herb that the memorial asks for.
Outcome AnswerHerbs(const Answer &answer);
// Orders the materials of the plague's cure.
Outcome AnswerPlagueCure(const Answer &answer);
// Orders the cure after an outbreak.
Outcome AnswerPlague(const Answer &answer);

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru::EventHandlers
