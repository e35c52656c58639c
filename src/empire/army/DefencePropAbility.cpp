/*
 * Records which abilities are unlocked and how many uses are left, with two caches over one table.
 * `skills` holds the active rows by kind; it is filled on the first lookup and dropped by each
 * write here, so the next lookup reads afresh. `lists` serves the menu and is read again only on
 * request or while it is empty.
 */
#include "empire/army/DefencePropAbility.h"

#include <algorithm>

#include "empire/Db.h"
#include "empire/army/DefenceArmour.h"
#include "empire/army/DefenceBow.h"
#include "empire/army/DefenceGate.h"
#include "empire/army/DefenceSword.h"
#include "empire/army/DefenceWeapon.h"
#include "empire/army/EmpGuarder.h"
#include "engine/time.h"
#include "foundation/util/AppConstant.h"
#include "foundation/util/GameEnums.h"

namespace Orvane::Game::Lumbrell {

RECORD(DefencePropAbility);

namespace {

using Ability = DefencePropAbility;
using Skills = std::map<BlockPropType, Ability>;

constexpr BlockPropType landGoods[] = {BlockPropType::PlantFlower, BlockPropType::Treasure,
                                       BlockPropType::ExtraBreeding, BlockPropType::ExtraPlanting};

// The active rows; nothing before they are read and after a write.
std::optional<Skills> skills;
// Unlike `skills`, this survives single writes and may lag behind the table; only `Reset` clears
// it.
std::vector<Ability> lists;

// The active rows, read when they are not at hand.
const Skills &Active() { return skills ? *skills : Ability::GetPropAbilitys(); }

// Sets columns of the row of a kind.
template <class... Values> void Set(BlockPropType type, const std::string &columns, const Values &...values) {
    // `type` is bound last because its question mark follows those in `columns`.
    Db().Execute("UPDATE DefencePropAbility SET " + columns + " WHERE type = ?", values..., type);
    skills.reset();
}

}  // namespace

Ability::Row Ability::GetPropAbility(BlockPropType type) {
    return Db().First<Ability>("SELECT * FROM DefencePropAbility WHERE type = ?", type);
}

const Skills &Ability::GetPropAbilitys() {
    // The map is made even when no row is active, so `Active` does not query again on each call.
    skills.emplace();
    for (const Ability &row : Db().List<Ability>("SELECT * FROM DefencePropAbility WHERE status > 0"))
        skills->emplace(row.type, row);
    return *skills;
}

const std::vector<Ability> &Ability::GetPropAbilitys(bool refresh) {
    if (refresh || lists.empty())
        lists = Db().List<Ability>("SELECT * FROM DefencePropAbility ORDER BY status DESC, prop_ability_id");
    return lists;
}

const std::vector<Ability> &Ability::LISTS() { return lists; }

Ability::Row Ability::GetProp(BlockPropType type) { return Active().contains(type) ? Row(Active().at(type)) : Row(); }

BlockPropType Ability::GetLandBlockType() {
    // Here the kind is fixed, whether it is active or not.
    if (AppConstant::gameType == GameSceneType::Challenge) return BlockPropType::ExtraPlanting;
    std::vector<BlockPropType> lists_land;
    // Each active kind goes in once per use held, but at least once: 3 flowers and 0 treasures
    // give four entries, three of them flowers.
    for (const BlockPropType kind : landGoods)
        if (Active().contains(kind)) lists_land.insert(lists_land.end(), size_t(std::max(UsesLeft(kind), 1)), kind);
    return lists_land.empty() ? BlockPropType::Empty : Random::Pick(lists_land);
}

int Ability::UsesLeft(BlockPropType type) { return Active().contains(type) ? Active().at(type).num : 0; }

int Ability::Spend(BlockPropType type) {
    if (UsesLeft(type) > 0) Used(type);
    // Read from the table, since `Used` has dropped the cache. A locked kind is not spent, yet its
    // stored number is still given; a missing row gives 0.
    return GetPropAbility(type).value_or(Ability()).num;
}

void Ability::OnUpdate(const Ability &ability) {
    Db().Update(ability);
    skills.reset();
}

void Ability::PropAbilityActivation(BlockPropType type) { Set(type, "status = 1"); }

void Ability::Used(BlockPropType type) {
    // The order of the enum decides: kinds up to `NaturePowerStart` are left alone.
    if (type > BlockPropType::NaturePowerStart) Set(type, "status = 1, num = max(num - 1, 0)");
}

void Ability::NatureAbility(BlockPropType type, int num) {
    constexpr int MostAtOnce = 3;
    // A `num` of 0 still adds 1, and 10 adds 3; the status stays as it is.
    Set(type, "num = num + ?", std::clamp(num, 1, MostAtOnce));
}

void Ability::Delete(BlockPropType prop) { Set(prop, "num = max(num - 1, 0)"); }

void Ability::Activation(BlockPropType type) {
    DefenceGate::Activation(type);
    DefenceBow::Activation(type);
    DefenceSword::Activation(type);
    DefenceArmour::Activation(type);
    DefenceWeapon::Activation(type);
    EmpGuarder::Activation(type);
}

void Ability::Reset() {
    Db().Execute("UPDATE DefencePropAbility SET num = 0, total = 0, status = -1, note = ''");
    skills.reset();
    lists.clear();
}

}  // namespace Orvane::Game::Lumbrell
