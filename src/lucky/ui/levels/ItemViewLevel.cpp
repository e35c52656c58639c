/*
 * Draws one level of the list with its number, picture, lock and passed mark, and hands a click to
 * LevelInfoController. It compares the status by order, so Open must stay below Passed.
 */
#include "lucky/ui/levels/ItemViewLevel.h"

#include "engine/format.h"
#include "lucky/rules/BlockTypeHelper.h"
#include "lucky/ui/levels/LevelInfoController.h"

namespace Orvane::Game::Lumbrell::Lucky {

COMPONENT_NAMED(ItemViewLevel, "Lucky.ItemViewLevel");

void ItemViewLevel::Display(const LuckyLevel &shown, int best) {
    level = shown;
    object->name = Format("level{0}", level.lv);
    DrawProp(BlockTypeHelper::GetPropType(level.topics));
    const bool isLocked = level.status < LuckyLevel::Open;
    tx_flagValue->text = std::to_string(level.lv);
    // With best = 3, level 5 is locked but named, while a locked level 6 stays blank; with best =
    // 0 no locked level is named.
    tx_name->text = !isLocked || (best >= 1 && level.lv == best + 2) ? level.name : "";
    maskObj->SetActive(isLocked);
    passedObj->SetActive(level.status >= LuckyLevel::Passed);
}

void ItemViewLevel::OnClick() { LevelInfoController::Get()->SelfActivate(this); }

}  // namespace Orvane::Game::Lumbrell::Lucky
