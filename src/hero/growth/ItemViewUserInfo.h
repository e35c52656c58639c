// The hero's sheet: a line for each of his bonuses.
#pragma once

#include <string>
#include <vector>

#include "engine/ui.h"
#include "foundation/ui/BaseDialogController.h"
#include "hero/data/HeroUpgradeType.h"

namespace Orvane::Game::Lumbrell::Hero {

class SubItemViewUserInfo : public BaseItemView {
public:
    // Shows its bonus as the selected hero has it.
    void Display();
    // Flashes an increase.
    void Play(const std::string &increase);

    HeroUpgradeType upgradeType{};
    Ref<Text> tx_Value, tx_addValue;

    MORE_FIELDS(BaseItemView, upgradeType, tx_Value, tx_addValue)
};

class ItemViewUserInfo : public BaseItemView {
public:
    // Shows all lines, and flashes an increase on that of a stat.
    void Display(HeroUpgradeType raised, const std::string &increase);

    std::vector<Ref<SubItemViewUserInfo>> lines;

    MORE_FIELDS(BaseItemView, lines)
};

}  // namespace Orvane::Game::Lumbrell::Hero
