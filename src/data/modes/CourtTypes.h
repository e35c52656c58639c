// The court's numbers that other modes store, book and show too.
#pragma once

#include "engine/fields.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

// What a payment or an income is for.
ENUM(FinanceType, Empty = 0, HeroTreasureBox = 1, HeroUpgradeRole = 2, HeroReward = 3, HeroRewardGold = 4,
     HeroRewardLand = 5, HeroRewardFood = 6, HeroRewardPopul = 7, Reward = 8, Challenge = 9, MinerReward = 10,
     MinerCollect = 11, DefenseLevelReward = 12, CropGrow = 13, Debit = 14, DebitRepayment = 15, Tax = 16, TaxFood = 17,
     TaxGold = 18, Captured = 19, TradeGate = 20, TradeWeapon = 21, GiftGiving = 22, MakePeace = 23, IdiomExplain = 24,
     BorderTrouble = 25, Vision = 26, HelpOtherCountry = 27, HelpExchangeCulture = 28, EthnicMinority = 29,
     OfficerSalary = 30, PromoteSalary = 31, FoodTax = 32, GoldTax = 33, PopulBattleRefugee = 34, PopulGrow = 35,
     PopulReconquista = 36, PopulSoldierToFarmer = 37, WarReward = 38, WarRewardDouble = 39, SellLand = 40,
     CedeTerritoryPayIndemnities = 41, PolicyLandIncrease = 42, OfficerTask = 43, UpgradeSword = 44, UpgradeArmour = 45,
     Rob = 46, Army = 47, Guarder = 48, Reign = 49, Corruption = 50, OfficerDie = 51, OfficerRevive = 52, Rumours = 53,
     SoldierSalary = 54, WorkerSalary = 55, AppointOfficer = 56, DisasterRelief = 57, LangZhongLingTasks = 58,
     QingZhiSuNeiShiTasks = 59, FoundArmy = 60, SoldierPay = 61, GongYuShiTasks = 62, QingFengChangTasks = 63,
     FinishedNote = 64, PolicyTask = 65, QingWeiWeiTasks = 66, GongChengXiangTasks = 67, Disaster = 68,
     GongTaiWeiTasks = 69, DefenceGame = 70, QingDiankeTasks = 71, QingShaoFuTasks = 72, QingTaiPuTasks = 73,
     QingZongZhengTasks = 74, QingTinWeiTasks = 75)

// The offices of the court.
ENUM(BlockOfficerType, Empty = 0, HuangDi = 1, Gong = 2, GongChengXiang = 3, GongTaiWei = 4, GongYuShiDafu = 5,
     Qing = 11, QingFengChang = 12, QingLangZhongLing = 13, QingTaiPu = 14, QingYanWei = 15, QingWeiWei = 16,
     QingDianKe = 17, QingZongZheng = 18, QingShaoFu = 19, QingZhiSuNeishi = 20, Dog = 22, BingQingBao = 23,
     QingEnd = 25, BingShouWei = 30, BingShowWeiZhuabu = 31, MinBaiXing = 33, MinHunger = 35, MinRobber = 36)

// Kinds of tasks on the board.
ENUM(TaskType, Empty = 0, Officer = 1, Policy = 2, IdiomChallenge = 3, Defence = 4, Miner = 5, Herbs = 6,
     DisasterRelief = 7, OfficerReward = 8, WeaponsFactory = 10, GatesFactory = 11, OfficerImpeach = 14,
     IncreaseFoodProduction = 15, FoundArmy = 16, FoundGuarder = 17, DueDebt = 18, PopulPolicy = 19,
     PopularFeelingLow = 20, ResourceEmpty = 21, EmpireSecurity = 22, FarmerToSoldier = 23, FiscalDeficit = 24,
     TrainSoldier = 25, DebitWsr = 66, Tax = 90, TaxRate = 91, TaxForce = 92, WorshipSystem = 129,
     NaturalDisaster = 130, RecaptureCitySuccessed = 131, RecaptureCityFailed = 132, HerbVirus = 601, HerbEnergy = 602,
     HerbMood = 603, Salary = 604, Disaster = 605)

// Policies, appointments and duties of the offices.
ENUM(OfficerTaskType, Empty = -1, QuitOffice = 2, AppointOfficerChengXiang = 101, AppointOfficerTaiWei = 102,
     AppointOfficerYuShiDafu = 103, AppointOfficerFengChang = 104, AppointOfficerLangZhongLing = 105,
     AppointOfficerTaiPu = 106, AppointOfficerYanWei = 107, AppointOfficerWeiWei = 108, AppointOfficerDianKe = 109,
     AppointOfficerZongZheng = 110, AppointOfficerShaoFu = 111, AppointOfficerZhiSuNeishi = 112,
     PolicyWorshipSystem = 129, PolicyTaxIncreaseIncome = 150, PolicyTaxIronSalt = 151, PolicyTaxAddIncome = 154,
     PolicyTaxReduceIncome = 155, PolicyPopulIncrease = 200, PolicyPopulReduce = 205, PolicyLandIncrease = 300,
     PolicyLandReduce = 305, PolicyWaterSystem = 400, PolicyImprovedFarmTools = 405, PolicyResearchSeed = 410,
     PolicySoldierToFarmer = 500, PolicyFarmerToSoldier = 505, PolicyHonestReform = 600, PolicyHonestAccount = 605,
     PolicyHonestLaw = 610, PolicyPowerWeapon = 700, PolicyPowerGate = 705, PolicyPowerGreatWall = 710,
     PolicyCivilWordFormation = 800, PolicyCivilSchool = 805, PolicyCivilUnifiedThought = 810, PolicyCivilCulture = 815,
     PolicyCivilMakeGame = 820, PolicyBizUniformMarket = 900, PolicyBizCanal = 905, PolicyBizSilkRoads = 910,
     PolicyScienceTechnology = 960, GongTaiweiTaskFoundArmy = 4001, GongTaiweiTaskRecruitingSoldiers = 4002,
     GongTaiweiTaskPreventPrying = 4010, GongTaiweiTaskDailyTraining = 4011, GongTaiweiTaskWaterBandits = 4012,
     GongTaiweiTaskLife = 4013, GongTaiweiTaskBeast = 4014, GongYuShiDafuTaskCensorate = 5001,
     GongYuShiTaskCorruption = 5002, GongYuShiTaskOfficerImpeach1 = 5003, GongYuShiTaskOfficerImpeach2 = 5004,
     GongYuShiTaskOfficerImpeach3 = 5005, QingFengChangTasksSacrificeAncestors = 12001,
     QingFengChangTasksWordFormation = 12002, QingFengChangTasksSchool = 12003,
     QingFengChangTasksUnifiedThought = 12004, QingFengChangTasksPropagandaCulture = 12005,
     QingFengChangTasksLearnEtiquette = 12006, QingFengChangTasksCulture = 12007,
     QingFengChangTasksEtiquetteSystem = 12008, QingFengChangTasksMakeGame = 12009,
     QingFengChangTasksRenovationCountry = 12010, LangZhongLingTasksFoundGuarder = 13001,
     LangZhongLingTasksBuildWeaponsFactory = 13002, LangZhongLingTasksWeaponsBuy = 13003,
     LangZhongLingTasksArmorsBuy = 13004, QingTaiPuTasksBuyFeed = 14001, QingTaiPuTasksPropaganda = 14002,
     QingTaiPuTasksBuyHorse = 14003, QingTingWeiPropaganda = 15001, QingTingWeiPerfect = 15002,
     QingTingWeiBuild = 15003, QingWeiWeiMaintainPublicOrder = 16001, QingWeiWeiRobbers = 16002,
     QingDianKeTasksEntertainv = 17001, QingDianKeTasksBorderTrouble = 17002, QingDianKeTasksVision = 17003,
     QingZongZhengTasksExcellentTeacher = 18001, QingZongZhengTasksImproveTreatment = 18002,
     QingShaoFuTasksRoyalTribute = 19001, QingShaoFuTasksRoyalProperty = 19002, QingShaoFuTasksMakeClothes = 19003,
     QingShaoFuTasksHunting = 19004, QingShaoFuTasksEnjoy = 19005, QingZhiSuNeiShiTasksFoodTax = 200012,
     QingZhiSuNeiShiTasksGoldTax = 200013, QingZhiSuNeiShiTasksDevelopAgriculture = 20001,
     QingZhiSuNeiShiTasksAgricultureSlow = 20004, QingZhiSuNeiShiTasksFamine = 20005,
     QingZhiSuNeiShiTasksResearchSeed = 20008, QingZhiSuNeiShiTasksRepairWarehouse = 20010,
     QingZhiSuNeiShiTaskGetFoods = 20015, QingZhiSuNeiShiTaskGetGolds = 20016, Debit = 30001)

// Kinds of narration lines.
ENUM(ProcessType, AppointOfficer = 1, AssignedTasks = 2, UserGold = 3, UserFood = 4, RecordBook = 5, ChargeOff = 6,
     Income = 7)

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
