#include "data/purse/EmpResourceUseHelper.h"

#include <algorithm>

#include "data/ModeServices.h"
#include "data/player/ProcessRecorder.h"
#include "data/purse/EmpResource.h"
#include "data/purse/EmpResourceHelper.h"
#include "engine/format.h"
#include "foundation/util/TimeHelper.h"

namespace Orvane::Game::Lumbrell::EmpResourceUseHelper {

using ZurezaDeru::ProcessType;

namespace {

// Takes an amount off a fresh row, down to 0 at the least; `also` may change the row before it is saved.
template <class Change> void Spend(BlockPropType type, float amount, Change also) {
    auto row = EmpResource::GetResource(type, false);
    if (!row) return;
    row->num = std::max(row->num - amount, 0.f);
    also(*row);
    EmpResource::Update(*row);
}

// Takes an amount above 0 off a fresh row, without a further change.
void Spend(BlockPropType type, float amount) {
    if (amount > 0) Spend(type, amount, [](EmpResource &) {});
}

// Takes men away and narrates it, in a note or else in a pattern.
void Send(BlockPropType type, float amount, const std::string &note, std::string_view otherwise) {
    if (amount < 1) return;
    Spend(type, amount);
    ProcessRecorder(ProcessType::UserGold, note.empty() ? Format(otherwise, amount) : note);
}

}  // namespace

void UseGold(float amount) { Spend(BlockPropType::MainGold, amount); }
void UseGoldForce(float gold) { UseGold(gold); }
void UseFood(float amount) { Spend(BlockPropType::MainFood, amount); }
void UsePopul(float amount) { Spend(BlockPropType::MainPopul, amount); }

void UseLand(float amount) {
    if (!(amount > 0)) return;
    Spend(BlockPropType::MainLand, amount);
    ModeServices::landChanged();
}

void UseEnergy(float amount) {
    if (!(amount > 0)) return;
    Spend(BlockPropType::MainEnergy, amount, [](EmpResource &row) {
        row.play_d = TimeHelper::PlayDay();
        row.updated_at = TimeHelper::GetTimeStamp10();
    });
}

void UseKey(float amount) {
    if (EmpResource::GetResourceNum(BlockPropType::MainGoldKey, 0) >= amount) Spend(BlockPropType::MainGoldKey, amount);
}

void UseItem(BlockPropType propType, float amount) {
    if (amount > 0) Spend(propType, amount, [](EmpResource &row) { row.status = row.num > 0 ? 1 : -1; });
}

void Use(BlockPropType sub_type, float num) {
    switch (sub_type) {
    case BlockPropType::MainLand: return UseLand(num);
    case BlockPropType::MainPopul: return UsePopul(num);
    case BlockPropType::MainFood: return UseFood(num);
    case BlockPropType::MainGold: return UseGold(num);
    default: Spend(sub_type, num, [](EmpResource &) {});
    }
}

void UseFoodStore(float amount) {
    EmpResourceHelper::SetPeopleStoreFood(EmpResourceHelper::PeopleStoreFood() - amount);
}

void SendingSoldier(float amount, const std::string &note) {
    Send(BlockPropType::PeopleSoldier, amount, note, "调遣{0:N0}士精兵良将");
}
void ReduceSoldier(float amount, const std::string &note) { SendingSoldier(amount, note); }

// The caller has taken them from a city's garrison: the free ones stay as they are.
void ReduceWorkingSoldier(float amount, const std::string &note) {
    if (amount < 1) return;
    EmpResource::Fresh(BlockPropType::PeopleSoldier);
    ProcessRecorder(ProcessType::UserGold, note.empty() ? Format("损失{0:N0}士精兵", amount) : note);
}

void SendingGuarder(float amount) { Send(BlockPropType::PeopleGuarder, amount, "", "派遣侍卫{0:N0}"); }
void ReduceGuarder(float amount) { SendingGuarder(amount); }

}  // namespace Orvane::Game::Lumbrell::EmpResourceUseHelper
