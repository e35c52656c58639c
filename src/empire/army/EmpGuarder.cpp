#include "empire/army/EmpGuarder.h"

#include <algorithm>
#include <optional>
#include <string_view>

#include "empire/Db.h"
#include "empire/army/DefenceArmour.h"
#include "empire/army/DefenceSword.h"
#include "empire/army/Families.h"
#include "foundation/util/AppConstant.h"
#include "foundation/util/GameEnums.h"

namespace Orvane::Game::Lumbrell {

RECORD(EmpGuarder);

namespace {

// What multiplies a guard's own strength without equipment, and what each upgrade step adds to that of a piece.
constexpr float Unequipped = 10, PerStep = 5;
constexpr float NoPrice = -1;

std::optional<EmpGuarder> cached;

// Beyond the last level of a family its best piece goes on being upgraded.
int PieceLevel(Family family, int level) { return std::min(level, family.Level(family.last)); }

// The sword that the guard carries.
std::optional<DefenceSword> Sword() { return DefenceSword::GetSword(EmpGuarder::SwordGrade()); }

// The armour that the guard wears.
std::optional<DefenceArmour> Armour() {
    return DefenceArmour::GetArmour(PieceLevel(Families::Armours, EmpGuarder::Data().armour_lv));
}

// Counts the steps of all levels together.
int Steps(int level, int step) { return std::max(level, 0) * EmpGuarder::level_stage + step; }

// Takes the next step, which after the last of a level is the first of the next.
void Upgrade(int &level, int &step) {
    if (++step > EmpGuarder::level_stage) {
        ++level;
        step = 1;
    }
    EmpGuarder::UpdateSimple(EmpGuarder::Data());
}

// Changes the table, and forgets the row that an upgrade would write back over it.
void Change(std::string_view statement) {
    Db().Execute(statement);
    cached.reset();
}

}  // namespace

EmpGuarder &EmpGuarder::GetData() {
    const int key = AppConstant::gameType == GameSceneType::EmojiFightting ? 2 : 1;
    cached = Db().First<EmpGuarder>("SELECT * FROM EmpGuarder WHERE guarder_id = ?", key);
    if (!cached) {
        cached.emplace().guarder_id = key;
        Db().Insert(*cached);
    }
    return *cached;
}

EmpGuarder &EmpGuarder::Data() { return cached ? *cached : GetData(); }

float EmpGuarder::Atk() {
    const auto sword = Sword();
    return Data().atk * (sword ? sword->atk + PerStep * float(GetSwordLv()) : Unequipped);
}

float EmpGuarder::Def() {
    const auto armour = Armour();
    return Data().def * (armour ? armour->def + PerStep * float(GetArmourLv()) : Unequipped);
}

float EmpGuarder::GetSwordPrice() {
    const auto sword = Sword();
    return sword ? sword->price + sword->increase * float(Data().sword_sub_lv) : NoPrice;
}

float EmpGuarder::GetArmourPrice() {
    const auto armour = Armour();
    return armour ? armour->price + armour->increase * float(Data().armour_sub_lv) : NoPrice;
}

int EmpGuarder::SwordGrade() { return PieceLevel(Families::Swords, Data().sword_lv); }
int EmpGuarder::GetSwordLv() { return Steps(Data().sword_lv, Data().sword_sub_lv); }
int EmpGuarder::GetArmourLv() { return Steps(Data().armour_lv, Data().armour_sub_lv); }
std::string EmpGuarder::SwordName() { return Sword() ? Sword()->name : "普通的剑"; }
std::string EmpGuarder::ArmourName() { return Armour() ? Armour()->name : "普通盔甲"; }
void EmpGuarder::OnUpgradeSword() { Upgrade(Data().sword_lv, Data().sword_sub_lv); }
void EmpGuarder::OnUpgradeArmour() { Upgrade(Data().armour_lv, Data().armour_sub_lv); }
void EmpGuarder::UpdateSimple(const EmpGuarder &row) { Db().Update(row); }

void EmpGuarder::Activation(BlockPropType type) {
    if (type == BlockPropType::ArmorNormal) Change("UPDATE EmpGuarder SET armour_lv = max(armour_lv, 0)");
    if (type == BlockPropType::SwordNormal) Change("UPDATE EmpGuarder SET sword_lv = max(sword_lv, 0)");
    if (type == BlockPropType::PeopleGuarder) Change("UPDATE EmpGuarder SET status = 1");
}

void EmpGuarder::Reset() {
    Change("UPDATE EmpGuarder SET sword_lv = -1 WHERE guarder_id = 1");
    Change("UPDATE EmpGuarder SET status = -1, sword_sub_lv = 0, armour_sub_lv = 0, armour_lv = 0");
}

}  // namespace Orvane::Game::Lumbrell
