/*
 * Shows a log line with its number; OnAssignWorker passes on to the hall's display hook and uses
 * nothing of the line.
 */
#include "court/ui/officers/ItemViewOfficer.h"

#include "court/ui/kit/Stats.h"
#include "empire/CourtHooks.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

COMPONENT_NAMED(ItemViewOfficer, "ZurezaDeru.ItemViewOfficer");

void ItemViewOfficer::LoadData(const HallOfficerHistory &line) {
    tx_info->text = line.note;
    tx_num->text = Stats::Number(line.officer_history_id);
}

void ItemViewOfficer::OnAssignWorker() { hallHooks.display(); }

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
