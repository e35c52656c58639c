// The kinds that describe officers. Their numbers are stored.
#pragma once

#include "engine/fields.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

// How a seat was filled.
ENUM(PlaceOfficerSourceType, Empty = -1, Chose = 1, Dog = 5, Invite = 6, Ad = 7, Gold = 8, Introduce = 9, Task = 10)

// What an officer did, or is about to do.
ENUM(OfficerActionType, Empty = 0, NewJob = 1, PaySalarySuccessed = 2, PaySalaryfailed = 3, PaySalaryPart = 4,
     ReportNote = 5, ReportNoteToImpeach = 6, ReportNoteAgree = 7, ReportNoteDisagree = 8, AppointedOfficerAgree = 9,
     AppointedOfficerDisagree = 10, Corruption = 11, Promotion = 12, Working = 13, Event = 14, Honour = 15,
     Mistake = 16, Sin = 17, Reward = 18, GiveGift = 19, UsurpEmperor = 20, QuitOffice = 21)

// An officer's trait.
ENUM(OfficerAbilityType, General = 0, Good = 1, WeakAbility = 2, InformSecretly = 3, PushSb = 4, Usurper = 5,
     AllyFormCliques = 6, MoreLand = 7, MorePopul = 8, MoreSoldierGuarder = 9, HpIllness = 10, MoodDepressive = 11)

// Whether an officer has been paid.
ENUM(SalaryStatus, Empty = 0, Normal = 1, BackPay = 2)

// What the emperor is busy with.
ENUM(EmperorStatus, Empty = 0, Idle = 1, Lonely = 2, Normal = 3, Working = 4, Drink = 5, Drunk = 6, Faint = 7, Die = 8,
     Hungry = 9, RiotUprising = 10, Tax = 11, Officer = 12, Lakeofficials = 13, Foodcrisis = 14, Beinvaded = 15,
     Plague = 16, Dissipated = 17, Soliderlazy = 18, Peopleinfidelity = 19, Disaster = 20, Normalcity = 21,
     Failcity = 22, Successcity = 23, OfficerReport = 24, ChengXiangReport = 25, ZhiSuNeiShiReport = 26,
     ShaoFuReport = 27, ZongZhengReport = 28, DianKeReport = 29, FengChangReport = 30, YuShiDaFuReport = 31,
     WeiWeiReport = 32, TingWeiReport = 33, TaiPuReport = 34, LangZhongLingReport = 35, TaiWeiReport = 36)

// What an officer's actor does in the hall.
ENUM(OfficerStatus, EMPTY = 0, Idle = 1, Entry = 2, Walking = 3, AtStation = 4, DisplayChat = 5, DisplayChatClose = 6,
     ReportPrepare = 7, ReportQueue = 8, Reporting = 9, Talking = 10, Quarrel = 11, Fighting = 12, GroupFighting = 13,
     OnRoad = 14, ToFighttingReady = 15, ToFighttingOnRoad = 16, ToFightting = 17, ToFighttingFinished = 18,
     Gameover = 19, OnFire = 20, Home = 21, GoHome = 22, SayingGoodbye = 23, TakeOverPower = 24, Faint = 25, Die = 26,
     Revive = 27)

// What an officer is charged with.
ENUM(ImpeachType, AroundInStreet = 0, Corruption = 1, BetrayalCountry = 2, UsurpEmperor = 3)

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
