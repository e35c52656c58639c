/*
 * Sets a piece's level cap, health and attack against those of the piece it would become, and
 * shows just the figures that grow.
 */
#include "hero/bag/AttributeChange.h"

#include "engine/format.h"
#include "hero/bag/HeroEquipmentHelper.h"

namespace Orvane::Game::Lumbrell::Hero {

COMPONENT_NAMED(AttributeChange, "Hero.AttributeChange");

namespace {

// Shows a value before and after, if it grows.
void ShowRow(const Ref<Text> &row, const char *label, float before, float after) {
    // An equal or lower value hides the row: 100 to 120 shows, 100 to 100 does not.
    row->SetActive(after > before);
    row->text = Format("{0}　{1} → <color=jade>{2}</color>", label, NumberText(before), NumberText(after));
}

}  // namespace

void AttributeChange::Display(const HeroEquipment &before, const HeroEquipment &after) {
    // Only the type and level of the second piece count; its figures come from the sample.
    const HeroEquipment data = HeroEquipmentHelper::Sample(after.type, after.lv);
    SetActive(true);
    tx_name->text = BaseBlockPropTypeHelper::GetQualityName(data.type) + "·" + data.name;
    ShowRow(attribute_LV, "等级上限", float(before.max_lv), float(data.max_lv));
    ShowRow(attribute_HP, "生命", before.hp, data.hp);
    ShowRow(attribute_ATT, "攻击", before.atk, data.atk);
    attribute_note->text = data.note;
}

}  // namespace Orvane::Game::Lumbrell::Hero
