/*
 * Builds catalogue entries and looks up their texts by role.
 */
#include "lucky/rules/PropInfo.h"

#include "lucky/rules/BlockTypeHelper.h"

namespace Orvane::Game::Lumbrell::Lucky {

// The empty braces become the tip.
PropInfo::PropInfo(PropType propType, std::string name, PropQualityType qualityType, int gold, std::string info,
                   int price)
    : PropInfo(propType, std::move(name), qualityType, gold, std::move(info), {}, price) {}

// The gold argument goes into earn, while money stays 0. isReplace is read once, at construction,
// so changing it later leaves existing texts as they are.
PropInfo::PropInfo(PropType propType, std::string name, PropQualityType qualityType, int gold, std::string info,
                   std::string tip, int price)
    : propType(propType), name(std::move(name)), qualityType(qualityType),
      info(isReplace ? BlockTypeHelper::Formatting(info) : std::move(info)), tip(std::move(tip)), price(price),
      earn(gold) {}

std::string PropInfo::GetRoleInfo(RoleType roleType) const {
    const auto found = roleInfos.find(roleType);
    return found == roleInfos.end() ? std::string() : found->second;
}

}  // namespace Orvane::Game::Lumbrell::Lucky
