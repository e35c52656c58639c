// The kinds that the court's tables store. Their numbers never change.
#pragma once

#include "engine/fields.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

// How the amounts of a ledger row or a memorial move.
ENUM(IncomeType, Empty = -1, Earn = 1, Pay = 2, Reward = 3, NationalImmediatelyIn = 4, NationalAwaitIn = 5,
     NationalImmediatelyOut = 6, NationalAwaitOut = 7, WaitAppropriation = 8, PayDisaster = 9, Gain = 10, Tax = 11)

// What befalls the empire.
ENUM(EventType, Empty = 0, Enemy = 10, Rob = 20, Miner = 30, IdiomChallenge = 31, NaturalDrought = 100,
     NaturalFloods = 101, NaturalEarthquake = 102, NaturalSeaWave = 103, NaturalMeteorit = 104, Plague = 105,
     LocustPlague = 106, DebitWsr = 108, InvadeDefence = 200, ForeignWar = 220, FoodCrisis = 221, FoodSecurity = 222,
     WarAggress = 223, WarPlunderDefence = 224, WarSiegeDefence = 225, WarFallen = 226, WarForcedCedeTerritory = 227,
     RebelForces = 228, GreatBloodsshed = 229, DisplacedWar = 230, DisplacedCivilStrife = 231, DisplacedDisaster = 232,
     AdvanceDisaster = 233, ArmyMutiny = 234, ArmyWeak = 235, ArmyDefection = 236, GuardLow = 237, WarHorseOld = 238,
     JudicialCorrupt = 239, Illegal = 240, SellingSalt = 242, Corruption = 243, Malfeasance = 244, DataDestory = 245,
     Cult = 246, Division = 247, RoyalDisgrace = 251, Famine = 252, Depression = 253, Mouse = 254,
     PrivatelySaltIron = 255, ForeignPayIntribute = 256, Rumours = 257, MinerClearPlague = 258, MinerEnergy = 259,
     MinerBirth = 260, MinerLongevity = 261, DebitPayBack = 262, Accuse = 263)

// What an event needs before it can happen; none needs anything yet.
ENUM(RequireType, Empty = 0)

// What a memorial is about.
ENUM(NoteType, Empty = 0, Events = 1, ChineseIdiom = 2, InvadeDefence = 3, Miner = 4, PayDisaster = 11, Government = 21,
     General = 22, Gossip = 23, Rumor = 24, Bored = 25, Question = 26, Answer = 27, AnswerQuestion = 28, Cultural = 31,
     People = 32, Battlefield = 33, Conquer = 34, Farming = 35, Breed = 36, Business = 37, Tax = 41, Tax_Once = 42,
     Tax_Rate = 43, Popul = 51, ToImpeach = 70, Natural = 75, PayTribute = 85, AppointedOfficer = 86,
     OfficerSalary = 87, OfficerImpeach = 88, OfficerSayingGoodbye = 89, OfficerUsurpEmperor = 90,
     NationalSecurity = 100, CitySecurity = 101, PalaceSecurity = 102, CollectTaxes = 103)

// What an answer to a memorial does.
ENUM(OptionType, Empty = 0, Opt1 = 1, Opt2 = 2, Opt3 = 3, Opt4 = 4, Agree = 5, Disagree = 6, AllAgree = 7,
     AllDisagree = 8, PayAgree = 9, PayDisagree = 10, Defence = 11, Dismiss = 13, Kill = 14, Recruit = 15, War = 16,
     WarAttackA = 17, WarAttackB = 18, TaxPerson = 19, TaxLand = 20, PopulChild = 21, WeaponSelling = 22,
     GiftReturn = 25)

// Where a memorial comes from.
ENUM(FromType, Empty = 0, EmpEvent = 10, Officer = 11)
// Whether a memorial joins the pile or must be answered at once.
ENUM(NoteShowType, Submitted = 0, Immediately = 1)
// Who sent a message.
ENUM(MessageType, System = 0, Empty = 0, Server = 1, Debit = 2)

// The groups of the task list, and how far a task is.
ENUM(TaskGroupType, Main = 0, Officer = 1, Policy = 2, Miner = 3, Defence = 4)
ENUM(TaskProgressStatus, Empty = -1, Start = 0, InProgress = 1, Finished = 2)

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
