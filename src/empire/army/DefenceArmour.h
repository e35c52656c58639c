// The armour of soldiers and guards, one row for each level.
#pragma once

#include <optional>
#include <string>

#include "data/purse/BlockPropType.h"
#include "foundation/net/BaseModel.h"

namespace Orvane::Game::Lumbrell {

class DefenceArmour : public BaseModel {
public:
    int armour_id = 0;
    std::string name;
    int num = 0;
    BlockPropType type{};
    int lv = 0;
    std::string cons;
    int status = -1, tip = 0;
    float atk = 0, def = 0;
    // The price of an upgrade, and its rise with each step.
    float price = 0, increase = 0;
    std::string note;

    MORE_FIELDS(BaseModel, armour_id, name, num, type, lv, cons, status, tip, atk, def, price, increase, note)
    KEY(armour_id)

    // The row of a level.
    static std::optional<DefenceArmour> GetArmour(int lv);
    // Grants armour of a kind; nothing for other kinds.
    static void Activation(BlockPropType type);
    // Locks all armour and leaves only plain pieces in stock.
    static void Reset();
};

}  // namespace Orvane::Game::Lumbrell
