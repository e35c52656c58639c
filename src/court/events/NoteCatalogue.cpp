/*
 * Builds its entries from a list of texts on first use and draws from them.
 */
#include "court/events/NoteCatalogue.h"

#include "court/events/CourtTexts.h"
#include "data/modes/CourtTypes.h"
#include "engine/time.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

void NoteCatalogue::Init() { notes = CourtTexts::Notes(list, BlockOfficerType::GongChengXiang); }

HallNote NoteCatalogue::Get(const HallOfficer *officer) {
    if (notes.empty()) Init();
    // Works on a copy, so the officer's type does not stick to the catalogue.
    HallNote note = Random::Pick(notes);
    if (officer) note.officer_type = officer->officer_type;
    return note;
}

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
