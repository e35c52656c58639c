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
// The cities that are held.
float CityValue();
// Those that are still to be won.
float LoseCityValue();
// The taxes collected so far, in gold and in grain.
float GoldTaxed();
float FoodTaxed();
// The taxes of each second.
float GoldTaxing();
float FoodTaxing();
// The stock less its row of debt.
float GoldNetAssetValue();
float FoodNetAssetValue();
// The soldiers at home, those in the field, and both together.
float SoldierFreeValue();
float SoldierWorkValue();
float SoldierValue();
// The guards, free and at work.
float GuarderValue();
// Soldiers and guards.
float ArmyTotalValue();
// The free soldiers and guards, read afresh.
float SoldierRealValue();
float GuarderRealValue();
// The arrows in stock.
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
// Adds what a founder's pick grants.
void AddThing(const HallThingAble &thing);
// Adds the gold of a level, past the ledger.
void AddLevelGold(float amount);
// These two raise a tax of each second.
void _GoldGrow(int num);
void _FoodGrow(int num);
// Sets the grain tax, and what it has brought, to a number.
void _FoodGrowReset(int num);
// Adds to the kind Empty, whatever the block.
void MinerAdd(int blockType, float num);

// Takes one arrow, or only checks whether there is one.
bool UseingArrow(bool isCheck);
// Takes the materials of a product.
void OnProduction(const std::map<BlockPropType, int> &mats);
// Counts the cities again.
void CityInfo();

// ---- Robbery. After one search that found nothing there is no robbery until the next start.
// Whether there is anything to steal.
bool IsAsset();
// A random row that robbers may take from.
std::optional<EmpResource> GetAsset();
// All such rows.
std::vector<EmpResource> GetAssets();
// Lets a robber take from a random row, and says what he got.
std::optional<Rob> GetRob();
// What may be given to an officer.
std::vector<EmpResource> GetGiftBags();

// The purse of a new empire: the main kinds at 0, the court's other goods as they ship. What is the hero's stays.
void Reset();

}  // namespace Orvane::Game::Lumbrell::EmpResourceHelper
