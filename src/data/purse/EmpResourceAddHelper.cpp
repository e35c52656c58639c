/*
 * Turns gains into changes of single rows: a row is read afresh, or made by NewRow, then raised,
 * marked for lists and robbers, and saved through EmpResource, which renews its caches. AddItem is
 * the general entry; it hands food, gold and keys to their own functions and other kinds to
 * AddGood. Land and people change only where a row exists. UpdateItem replaces an amount instead
 * of adding to it, and CheckTask compares the stock with the miners' order.
 */
#include "data/purse/EmpResourceAddHelper.h"

#include "data/DBController.h"
#include "data/ModeServices.h"
#include "data/player/ProcessRecorder.h"
#include "data/purse/DataHelper.h"
#include "data/purse/EmpResource.h"
#include "engine/format.h"
#include "foundation/util/TimeHelper.h"
#include "foundation/util/Utils.h"

namespace Orvane::Game::Lumbrell::EmpResourceAddHelper {

using ZurezaDeru::ProcessType;

namespace {

// From these amounts on robbers take an interest.
constexpr float RobbableStore = 1000, RobbableGoods = 2;

// An empty, displayed row of a kind.
EmpResource NewRow(BlockPropType type) {
    // The group is 0 unless the caller changes it, so EmpResourceHelper::Reset deletes such rows
    // with the others outside group 1.
    EmpResource row;
    row.name = DataHelper::GetPropName(type);
    row.prop_type = type;
    row.display = 1;
    return row;
}

// What was used up is seen again when it is gained again.
void Gain(EmpResource &row, float amount) {
    // Status only rises here: a negative amount that empties the row leaves it as it was.
    row.num += amount;
    if (row.num > 0) row.status = 1;
}

// Adds to a good, and makes its row where there is none.
void AddGood(BlockPropType type, float amount) {
    if (auto row = EmpResource::GetResource(type, false)) {
        Gain(*row, amount);
        row->display = 1;
        // A stock of 1 that gains 1 gets the mark; below 2 the row keeps the flag it had. A new
        // row is marked at once.
        if (row->num >= RobbableGoods) row->steal = 1;
        EmpResource::Update(*row);
    } else {
        EmpResource made = NewRow(type);
        Gain(made, amount);
        made.steal = 1;
        EmpResource::Insert(made);
    }
}

// Adds to a main kind, or takes from it.
void AddToMain(BlockPropType type, float num) {
    if (auto row = EmpResource::GetResource(type, false)) {
        Gain(*row, num);
        EmpResource::Update(*row);
    }
}

// Narrates an income.
void Tell(std::string_view pattern, float amount) {
    ProcessRecorder(ProcessType::Income, Format(pattern, Utils::FamatNumber0(amount)));
}

}  // namespace

void AddItem(BlockPropType propType, float amount, FinanceType financeType) {
    // The negated test turns NaN away too, since comparisons with it are false; it would otherwise
    // spoil the stored sum.
    if (!(amount > 0)) return;
    switch (propType) {
    case BlockPropType::MainFood: return AddFood(amount, financeType);
    case BlockPropType::MainGoldKey: return AddKey(amount);
    case BlockPropType::MainGold:
        ModeServices::hallInfo("增加金币:" + NumberText(amount) + ",类型:" + EnumName(financeType));
        return AddGold(amount, financeType);
    default: break;
    }
    AddGood(propType, amount);
}

void AddGold(float amount, FinanceType financeType, bool isProcessRecorder) {
    if (!(amount >= 0)) return;
    const auto &found = EmpResource::Fresh(BlockPropType::MainGold);
    EmpResource row = found ? *found : NewRow(BlockPropType::MainGold);
    if (financeType == FinanceType::Tax || financeType == FinanceType::TaxGold) row.tax += amount;
    Gain(row, amount);
    // The day's gain counts only while the row already carries the current play day; play_d itself
    // is not moved here.
    if (row.play_d == TimeHelper::PlayDay()) row.num_d += amount;
    row.total += amount;
    // A tax of 60 on a stock of 950 gives 1010 and sets the mark, while tax and total each rise by
    // 60.
    if (row.num >= RobbableStore) row.steal = 1;
    if (found) EmpResource::Update(row);
    else EmpResource::Insert(row);
    if (isProcessRecorder) Tell("国库黄金入账{0}", amount);
}

void AddFood(float amount, FinanceType financeType, bool isProcessRecorder) {
    if (!(amount > 0)) return;
    const auto &found = EmpResource::Fresh(BlockPropType::MainFood);
    EmpResource row = found ? *found : NewRow(BlockPropType::MainFood);
    Gain(row, amount);
    if (financeType == FinanceType::Tax || financeType == FinanceType::TaxFood) row.tax += amount;
    if (row.num >= RobbableStore) row.steal = 1;
    if (found) EmpResource::Update(row);
    else EmpResource::Insert(row);
    if (isProcessRecorder) Tell("国库粮食入库{0}", amount);
}

void AddKey(float num) {
    if (num == 0) return;
    if (auto row = EmpResource::GetResource(BlockPropType::MainGoldKey, false)) {
        row->num += num;
        // Unlike Gain this also lowers the status: 3 keys and -3 leave 0 with status -1, which
        // takes the row off the lists.
        row->status = row->num > 0 ? 1 : -1;
        EmpResource::Update(*row);
        return;
    }
    EmpResource made = NewRow(BlockPropType::MainGoldKey);
    Gain(made, num);
    EmpResource::Insert(made);
}

void AddLand(float num, FinanceType) {
    if (num != 0) AddToMain(BlockPropType::MainLand, num);
}

void AddPopul(float num, FinanceType) {
    if (num == 0) return;
    AddToMain(BlockPropType::MainPopul, num);
    // Comes after the save, so that the new number of people can already be read.
    ModeServices::landChanged();
}

void Sync(BlockPropType propType) {
    switch (propType) {
    case BlockPropType::MainGold:
    case BlockPropType::MainEnergy:
    case BlockPropType::MainGoldKey:
    case BlockPropType::MainBookWar: EmpResource::Fresh(propType); break;
    default: break;
    }
}

void UpdateItem(BlockPropType propType, float amount, int updated_at) {
    if (!(amount >= 0)) return;
    auto row = EmpResource::GetResource(propType, false);
    const bool isNew = !row;
    if (isNew) {
        row = NewRow(propType);
        // Insert takes this mark away again when the amount is 0.
        row->steal = 1;
        // Drawing papers form a group of their own.
        if (propType > BlockPropType::PaperStart && propType < BlockPropType::PaperEnd) row->gps = 2;
    }
    row->num = amount;
    row->display = 1;
    // A known row at 0 drops off the lists. A new one keeps status 0, which is above -1, and is
    // listed even when empty.
    if (!isNew) row->status = amount > 0 ? 1 : -1;
    if (updated_at > 0) row->updated_at = updated_at;
    if (isNew) EmpResource::Insert(*row);
    else EmpResource::Update(*row);
}

void CheckTask() {
    const auto order = ModeServices::minerOrder();
    if (!order) return;
    // One kind that falls short keeps the order open: 20 wanted and 19 held returns here. A kind
    // without a row does not hold it up, and an empty order is closed at once.
    for (const auto &[kind, wanted] : *order)
        if (const auto row = EmpResource::GetResource(kind, false); row && row->num < float(wanted)) return;
    ModeServices::minerOrderDone();
}

}  // namespace Orvane::Game::Lumbrell::EmpResourceAddHelper
