// The soldiers that the player can put on the board, in one row.
#pragma once

#include <optional>

#include "data/purse/BlockPropType.h"
#include "foundation/net/BaseModel.h"

namespace Orvane::Game::Lumbrell {

class DefenceSoldier : public BaseModel {
public:
    int soldier_id = 0, num = 0, level = 0;
    // Below 0 they have no sword, or no armour.
    int sword_lv = 0, sword_sub_lv = 0, armour_lv = 0, armour_sub_lv = 0;
    float def = 0, atk = 0;
    int idle = 0;
    float price = 0, atk_dist = 0;
    // -1 until soldiers are unlocked.
    int status = 0;

    MORE_FIELDS(BaseModel, soldier_id, num, level, sword_lv, sword_sub_lv, armour_lv, armour_sub_lv, def, atk, idle,
                price, atk_dist, status)
    KEY(soldier_id)

    // Those who stand on the board in the running battle.
    static inline int used = 0;

    // The row as `Init` read it; nothing before that.
    static std::optional<DefenceSoldier> &Data();
    // Reads the row, and makes it when there is none.
    static DefenceSoldier GetData();
    // Reads the row for a battle in which nobody is placed yet.
    static void Init();
    // Counts a soldier who takes up his post.
    static void Deploy() { ++used; }
    // Counts one dead soldier, whatever the number.
    static void Delete(int num = 1);
    // Those who can still be placed.
    static int Num();
    // A soldier's attack.
    static float Atk() { return Data() ? Data()->atk : 0; }
    // A soldier's defence.
    static float Def() { return Data() ? Data()->def : 0; }
    // How far a soldier shoots.
    static float Distince();
    // The soldiers' level.
    static int LV() { return Data() ? Data()->level : 0; }
    // Sets it without saving.
    static void SetLV(int level);
    // The spare soldiers.
    static int Free() { return Data() ? Data()->idle : 0; }
    // Sets their number without saving.
    static void SetFree(int idle);
    // Above 0 once soldiers are unlocked.
    static int Status() { return Data() ? Data()->status : -1; }
    // Grants a soldier, or the first sword or armour; nothing for other kinds.
    static void Activation(BlockPropType type);
    // Takes every soldier away and locks them again.
    static void Reset();
};

}  // namespace Orvane::Game::Lumbrell
