/*
 * Creates and copies rule records and picks a subject or reward type from them. A filled list
 * takes precedence over the single field beside it, and the random pick is made anew on each call,
 * so two calls can differ. The lookup for a removed symbol may try the better rewards first and
 * falls back to the ordinary pick.
 */
#include "lucky/rules/PropData.h"

#include "engine/time.h"
#include "lucky/rules/BlockTypeHelper.h"
#include "lucky/rules/PropInfo.h"
#include "lucky/rules/PropItemData.h"
#include "lucky/rules/RuleHooks.h"

namespace Orvane::Game::Lumbrell::Lucky {

// Copy and the constructor below leave the counter as it is.
PropData::PropData() : index(id++) {}

PropData::PropData(float rewardValue, bool isMulti) : isMulti(isMulti), rewardValue(rewardValue) {}

std::shared_ptr<PropData> PropData::Copy() const {
    const auto copy = std::make_shared<PropData>(*this);
    copy->index = 0;
    copy->parentType = PropType::Empty;
    copy->totalNum = 0;
    copy->isTemporary = false;
    return copy;
}

PropType PropData::GetPropType() const { return propTypes.empty() ? propType : Random::Pick(propTypes); }

PropType PropData::GetRewardType() const { return rewardTypes.empty() ? rewardType : Random::Pick(rewardTypes); }

PropType PropData::GetRewardType(PropType removed) const {
    if (ruleHooks.IsBeRemovedFilterList(removed)) {
        const PropType filtered = GetFilterRewardType();
        if (filtered != PropType::Empty && filtered != PropType::SymbolEmpty) return filtered;
    }
    return GetRewardType();
}

PropType PropData::GetFilterRewardType() const {
    std::vector<PropType> better;
    for (const PropType type : rewardTypes) {
        const auto info = BlockTypeHelper::GetPropInfo(type);
        // Good itself is not enough, and a type without a catalogue entry is passed over.
        if (info && info->qualityType > PropQualityType::Good) better.push_back(type);
    }
    return better.empty() ? rewardType : Random::Pick(better);
}

PropType PropItemData::GetPropType() const { return propTypes.empty() ? propType : Random::Pick(propTypes); }

PropType PropItemData::GetRewardType() const { return rewardTypes.empty() ? rewardType : Random::Pick(rewardTypes); }

}  // namespace Orvane::Game::Lumbrell::Lucky
