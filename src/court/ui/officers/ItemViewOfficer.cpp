#include "court/ui/officers/ItemViewOfficer.h"

#include "empire/CourtHooks.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

COMPONENT_NAMED(ItemViewOfficer, "ZurezaDeru.ItemViewOfficer");

void ItemViewOfficer::LoadData(const HallOfficerHistory &line) {
    tx_info->text = line.note;
    tx_num->text = std::to_string(line.officer_history_id);
}

void ItemViewOfficer::OnAssignWorker() { hallHooks.display(); }

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
