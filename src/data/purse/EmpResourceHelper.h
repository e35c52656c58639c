// What the court and the screens read of the purse, the people's stores, robbery, and the purse of a new empire.
#pragma once

#include <map>
#include <optional>
#include <vector>

#include "data/modes/HallThingAble.h"
#include "data/purse/EmpResource.h"

namespace Orvane::Game::Lumbrell::EmpResourceHelper {

// ---- Amounts. The first group reads the cached rows.
float FoodValue();
void SetFoodValue(float value);
float BookValue();
float LandValue();
float PopulValue();
// These add to the cached row without saving.
void AddLandValue(float value);
void AddPopulValue(float value);
float CityValue();
float LoseCityValue();
float GoldTaxed();
float FoodTaxed();
float GoldTaxing();
float FoodTaxing();
float GoldNetAssetValue();
float FoodNetAssetValue();
float SoldierFreeValue();
float SoldierWorkValue();
float SoldierValue();
float GuarderValue();
float ArmyTotalValue();
float SoldierRealValue();
float GuarderRealValue();
float ArrowValue();

// ---- The people's own stores, from which taxes are drawn
float PeopleStoreGold();
float PeopleStoreFood();
void SetPeopleStoreGold(float value);
void SetPeopleStoreFood(float value);

// ---- Growth: reading gives the rate, adding raises the number of people itself.
float PopulGrow();
void AddPopulGrow(float value);
float SoldierGrow();
void AddSoldierGrow(float value);
float GuarderGrow();
void AddGuarderGrow(float value);

// ---- Gains that only the court makes
void AddThing(const HallThingAble &thing);
void AddLevelGold(float amount);
void _GoldGrow(int num);
void _FoodGrow(int num);
void _FoodGrowReset(int num);
void MinerAdd(int blockType, float num);

// Takes one arrow, or only checks whether there is one.
bool UseingArrow(bool isCheck);
// Takes the materials of a product.
void OnProduction(const std::map<BlockPropType, int> &mats);
// Counts the cities again.
void CityInfo();

// ---- Robbery. After one search that found nothing there is no robbery until the next empire or start.
bool IsAsset();
std::optional<EmpResource> GetAsset();
std::vector<EmpResource> GetAssets();
std::optional<Rob> GetRob();
std::vector<EmpResource> GetGiftBags();

// The purse of a new empire: the main kinds at 0, the court's other goods as they ship. What is the hero's stays.
void Reset();

}  // namespace Orvane::Game::Lumbrell::EmpResourceHelper
