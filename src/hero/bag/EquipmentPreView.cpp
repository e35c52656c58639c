/*
 * Builds the catalogue from the data rows and not from the owned pieces. Each row becomes a
 * sample, a map groups the samples by quality with the best first, and each group fills a table of
 * its own.
 */
#include "hero/bag/EquipmentPreView.h"

#include <map>

#include "hero/bag/EquipmentTable.h"
#include "hero/bag/HeroEquipmentHelper.h"

namespace Orvane::Game::Lumbrell::Hero {

COMPONENT_NAMED(EquipmentPreView, "Hero.EquipmentPreView");

void EquipmentPreView::Show() {
    SetActive(true);
    PlayAnimator("show", 1);
    DestoryChilds(rt_content);
    std::map<EquipmentQualityType, std::vector<HeroEquipment>, std::greater<>> sections;
    for (const HeroEquipmentData &row : HeroEquipmentData::GetHeroEquipmentDatas())
        sections[row.quality_type].push_back(HeroEquipmentHelper::Sample(row.type));
    for (const auto &[quality, pieces] : sections) {
        const Ref<EquipmentTable> section = Make<EquipmentTable>("EquipmentTable", rt_content);
        section->Show(pieces, false);
        section->tx_title->SetActive(true);
        section->tx_title->text = BaseBlockPropTypeHelper::GetQualityName(quality);
        for (const Ref<EquipmentItemView> &card : section->equipmentItemViewsCache) {
            // Must follow the table's Show, which sets this flag to false. With it, a tap opens
            // the details without their buttons.
            card->isPreView = true;
            card->tx_level->text = card->equipment->name;
        }
    }
}

}  // namespace Orvane::Game::Lumbrell::Hero
