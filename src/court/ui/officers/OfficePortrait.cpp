/*
 * Dresses the figure for an office, trying its own robes first, then a short table, then the
 * bodyguard's outfit.
 */
#include "court/ui/officers/OfficePortrait.h"

#include "empire/records/Labels.h"
#include "engine/format.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

COMPONENT_NAMED(OfficePortrait, "ZurezaDeru.OfficePortrait");

namespace {

// Those who hold none of the twelve offices.
constexpr Label<BlockOfficerType> otherOutfits[] = {
    {BlockOfficerType::HuangDi, "court_emperor"},
    {BlockOfficerType::BingQingBao, "court_messenger"},
    {BlockOfficerType::Dog, "villager"},
};

}  // namespace

void OfficePortrait::Show(BlockOfficerType office) {
    // The outfit's name is built from the enum's name, so renaming a value there changes which
    // robes are found.
    const std::string robes = Format("court_{0}", EnumName(office));
    figure->SetOutfit(Figure::HasOutfit(robes) ? robes : LabelOf(otherOutfits, office, "court_bodyguard"));
}

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
