// Every gain of the player, whatever mode it comes from.
#pragma once

#include "data/modes/CourtTypes.h"
#include "data/purse/BlockPropType.h"

namespace Orvane::Game::Lumbrell::EmpResourceAddHelper {

using ZurezaDeru::FinanceType;

// Amounts of 0 or less are ignored; a kind without a row gets one.
void AddItem(BlockPropType propType, float amount, FinanceType financeType = FinanceType::Empty);
// These also tell the narration when they are asked to.
void AddGold(float amount, FinanceType financeType, bool isProcessRecorder = false);
void AddFood(float amount, FinanceType financeType, bool isProcessRecorder = false);
// Negative numbers take away.
void AddKey(float num);
// Changes the land.
void AddLand(float num, FinanceType financeType);
// Changes the people, and has the land worked out anew.
void AddPopul(float num, FinanceType financeType);
// Reads the cached row of gold, energy, keys or books afresh.
void Sync(BlockPropType propType);
// One row of the server's list: its amount takes the place of the local one.
void UpdateItem(BlockPropType propType, float amount, int updated_at);
// Closes the order to the miners when everything that it asks for is there.
void CheckTask();

}  // namespace Orvane::Game::Lumbrell::EmpResourceAddHelper
