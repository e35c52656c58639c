// The log of what was removed in this level, for the lists and for the rule that brings a symbol back.
#pragma once

#include <optional>
#include <vector>

#include "foundation/net/BaseModel.h"
#include "lucky/rules/PropType.h"

namespace Orvane::Game::Lumbrell::Lucky {

class LuckyPropDeleted : public BaseModel {
public:
    // Logs a removal and who caused it.
    static void Insert(PropType propType, int gen, PropType killer_type);
    // The whole log.
    static std::vector<LuckyPropDeleted> GetProps();
    // The first entry of a type.
    static std::optional<LuckyPropDeleted> GetProp(PropType type);
    // A random entry, but never the bag that asks for one.
    static std::optional<LuckyPropDeleted> GetOneRandomProp();
    // Empties the log.
    static void Init();

    int lk_prop_id = 0;
    int lk_prop_deleted_id = 0;
    PropType prop_type{};
    PropGroupType group_type{};
    int gen = 0;
    PropType killer_type{};

    MORE_FIELDS(BaseModel, lk_prop_id, lk_prop_deleted_id, prop_type, group_type, gen, killer_type)
    KEY(lk_prop_deleted_id)
};

}  // namespace Orvane::Game::Lumbrell::Lucky
