/*
 * Finds the emperor by his office among the live officers, so that changes here reach every holder
 * of his record. Without an emperor the reads give Empty or 0, and the writes do nothing.
 */
#include "empire/records/HallOfficerEmperorHelper.h"

#include "data/modes/CourtTypes.h"
#include "data/purse/BlockPropType.h"
#include "data/purse/EmpResourceUseHelper.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru::HallOfficerEmperorHelper {

OfficerRef GetOfficer() { return HallOfficer::GetOfficer(BlockOfficerType::HuangDi); }

EmperorStatus Status() { return GetOfficer() ? GetOfficer()->emperor_status : EmperorStatus::Empty; }

void SetStatus(EmperorStatus status) {
    const OfficerRef emperor = GetOfficer();
    if (!emperor) return;
    emperor->emperor_status = status;
    HallOfficer::Update(*emperor);
}

int Drink() { return GetOfficer() ? GetOfficer()->drink : 0; }

// Without an emperor no wine is taken from the stock either.
void AddDrink(int cups) {
    const OfficerRef emperor = GetOfficer();
    if (!emperor) return;
    emperor->drink += cups;
    HallOfficer::Update(*emperor);
    EmpResourceUseHelper::UseItem(BlockPropType::GeneralWine, float(cups));
}

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru::HallOfficerEmperorHelper
