// The palace guard, who stands by the king in a battle and by the emperor in the hall.
#pragma once

#include <string>

#include "data/purse/BlockPropType.h"
#include "foundation/net/BaseModel.h"

namespace Orvane::Game::Lumbrell {

class EmpGuarder : public BaseModel {
public:
    // The upgrade steps of one level.
    static constexpr int level_stage = 100;

    // 2 for the emoji fight, 1 for every other mode.
    int guarder_id = 0;
    float ability = 0;
    int num = 0, lv = 0;
    // The level of sword and armour, -1 for none, and the step within it.
    int sword_lv = 0, sword_sub_lv = 0, armour_lv = 0, armour_sub_lv = 0;
    // What sword and armour multiply.
    float def = 0, atk = 0;
    // -1 until the guard is activated.
    int status = 0;

    MORE_FIELDS(BaseModel, guarder_id, ability, num, lv, sword_lv, sword_sub_lv, armour_lv, armour_sub_lv, def, atk,
                status)
    GIVEN_KEY(guarder_id)

    // Reads the row of the running mode afresh, and makes it when there is none.
    static EmpGuarder &GetData();
    // That row as it was last read.
    static EmpGuarder &Data();
    // The guard's attack with his sword.
    static float Atk();
    // His defence with his armour, which is also his health.
    static float Def();
    // The price of the next step of the sword; -1 without one.
    static float GetSwordPrice();
    // The price of the next step of the armour; -1 without any.
    static float GetArmourPrice();
    // All steps of the sword so far.
    static int GetSwordLv();
    // All steps of the armour so far.
    static int GetArmourLv();
    // The level of the sword that he carries; -1 without any.
    static int SwordGrade();
    // What his sword is called.
    static std::string SwordName();
    // What his armour is called.
    static std::string ArmourName();
    // Raises the sword by a step.
    static void OnUpgradeSword();
    // Raises the armour by a step.
    static void OnUpgradeArmour();
    // Writes the row.
    static void UpdateSimple(const EmpGuarder &row);
    // Gives both guards the plain sword or armour, unless they have a better one, or activates them; nothing for
    // other kinds.
    static void Activation(BlockPropType type);
    // Takes activation and upgrades away, and the first guard's sword.
    static void Reset();
};

}  // namespace Orvane::Game::Lumbrell
