/*
 * Reads and writes the weapon rows of the game database and checks a whole table of them. The
 * check registered here hands all shipped rows to Check. That first judges each row by itself
 * through Problem, then makes sure that the table as a whole covers each kind and level.
 */
#include "lucky/fight/LuckyWeapon.h"

#include "engine/format.h"
#include "lucky/fight/WeaponKinds.h"
#include "lucky/rules/RuleTables.h"

namespace Orvane::Game::Lumbrell::Lucky {

RECORD(LuckyWeapon);

namespace {

// What is wrong with one row, or nothing.
std::string_view Problem(const LuckyWeapon &row) {
    // The tests run in order and the first that fails names the problem, so a row is reported once
    // even if several things are wrong with it.
    if (!WeaponKind::Find(row.type)) return "is no kind of weapon";
    if (row.atk <= 0) return "needs an atk above 0";
    if (row.bn < 1) return "needs a bn of at least 1";
    if (row.bp < 0 || row.spd < 0 || row.td <= 0) return "has a bp, spd or td that is too small";
    if (row.type == PropType::WeaponFXQ && row.td <= 1) return "needs a td above 1, the age at which notes begin";
    // The note repeats atk as text, so a change of atk needs the same change in the note.
    if (!row.note.ends_with(Format("伤害{0}", row.atk))) return "needs a note that ends with its damage";
    return "";
}

const AddRowCheck check([](Database &shipped) { return LuckyWeapon::Check(shipped.All<LuckyWeapon>()); });

}  // namespace

LuckyWeapon::Row LuckyWeapon::GetWeapon(PropType type, LuckyWeaponLevelType weaponLevelType) {
    return FirstRow<LuckyWeapon>("SELECT * FROM LuckyWeapon WHERE type = ? AND level_type = ?", type, weaponLevelType);
}

void LuckyWeapon::Insert(LuckyWeapon &row) { GameDatabase().Insert(row); }

void LuckyWeapon::Update(const LuckyWeapon &row) { GameDatabase().Update(row); }

std::vector<std::string> LuckyWeapon::Check(const std::vector<LuckyWeapon> &rows) {
    std::vector<std::string> problems;
    for (const LuckyWeapon &row : rows)
        if (const std::string_view problem = Problem(row); !problem.empty())
            problems.push_back(Format("LuckyWeapon {0} {1}", row.id, problem));
    // Levels run from Level1 to LevelSuper; LevelNormal needs no row.
    for (const WeaponKind &kind : WeaponKind::All())
        for (int level = 1; level <= int(LuckyWeaponLevelType::LevelSuper); ++level) {
            const auto fits = [&](const LuckyWeapon &row) {
                return row.type == kind.type && int(row.level_type) == level;
            };
            // Comparing with exactly 1 finds missing rows as well as doubled ones, between which
            // GetWeapon could not choose by type and level.
            if (std::ranges::count_if(rows, fits) != 1)
                problems.push_back(Format("LuckyWeapon needs one row for {0} at level {1}", kind.name, level));
        }
    return problems;
}

}  // namespace Orvane::Game::Lumbrell::Lucky
