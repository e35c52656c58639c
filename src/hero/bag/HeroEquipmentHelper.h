// The server calls that change pieces. Nothing is stored or paid before the server has agreed; then it is, whatever has
// become of the screen, and only then the callback runs. Failures are toasted. One change is on its way at a time.
#pragma once

#include <functional>
#include <string>
#include <vector>

#include "hero/bag/EquipmentReplies.h"

namespace Orvane::Game::Lumbrell::Hero::HeroEquipmentHelper {

using Done = std::function<void()>;
enum class Change { Wear = 1, TakeOff = 2 };

// Fetches the owned pieces quietly, and says whether that worked; a failure leaves BaseHttpHelper::error_reason.
void GetHeroEquipments(std::function<void(bool)> callback);
// Raises a piece by one level.
void EquipmentUpgrade(const HeroEquipment &piece, Done callback);
// Raises it as far as gold and papers go.
void EquipmentUpgradeQuick(const HeroEquipment &piece, Done callback);
// Puts it on or takes it off.
void EquipmentChange(Change type, const HeroEquipment &piece, Done callback);
// Makes one piece of the next quality out of three. Whoever wore one of them wears the new one.
void ComposeHeroEquipments(const std::vector<HeroEquipment> &models,
                           std::function<void(const CombinedBackEquipment &)> callback);
// Takes a piece back to level 1, for all that its levels have cost.
void DemoteEquipments(const HeroEquipment &model, Done callback);

// The prices of an upgrade at a level.
inline HeroEquipmentValue GeteQuipmentValue(int lv) { return HeroEquipmentValue::At(lv); }
// Its gold.
inline int GeteGoldValue(int lv) { return GeteQuipmentValue(lv).gold; }
// Its papers.
inline int GeteDpValue(int lv) { return GeteQuipmentValue(lv).paper; }
// The whole gold, and the papers of a piece's kind, that the purse holds.
HeroEquipmentValue MeansFor(const HeroEquipment &piece);
// "Held/needed" of the gold for a piece's next level.
std::string GoldText(const HeroEquipment &piece);
// "Held/needed" of the papers for a piece's next level.
std::string PaperText(const HeroEquipment &piece);

// A piece to look at, which nobody owns: a code's values at a level.
HeroEquipment Sample(BlockPropType type, int lv = 1);
// So much gold or so many papers, as a card shows them.
HeroEquipment Amount(BlockPropType type, int num);

}  // namespace Orvane::Game::Lumbrell::Hero::HeroEquipmentHelper
