/*
 * Checks ministers for a reason to usurp the throne or to quit, and records the first one found as
 * their plan. CheckUnusual passes each main officer to MainEvents, whose early returns set the
 * priority: clique, then health, then mood, then wealth. The wealth test compares the officer's
 * bags with the empire's current figures through the mights table. Both outcomes end in Plan,
 * which stores the officer.
 */
#include "empire/sim/OfficerActionController.h"

#include <algorithm>
#include <string_view>

#include "data/purse/BlockPropType.h"
#include "data/purse/EmpResourceHelper.h"
#include "empire/records/HallOfficerBag.h"
#include "empire/records/OfficerHelper.h"
#include "empire/records/OfficerTypes.h"
#include "engine/format.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru::OfficerActionController {

namespace {

constexpr int LargestClique = 4;
constexpr float LeastHealth = 20, LeastMood = 10;

// Who owns as much of something as the empire reaches for the throne.
struct Might {
    BlockPropType kind;
    float (*empire)();
    OfficerAbilityType trait;
    std::string_view reason;
};

// Guards and soldiers share a trait, so only the reason tells them apart.
constexpr Might mights[] = {
    {BlockPropType::MainLand, EmpResourceHelper::LandValue, OfficerAbilityType::MoreLand,
     "{0}势力过于强大，篡权夺位！"},
    {BlockPropType::MainPopul, EmpResourceHelper::PopulValue, OfficerAbilityType::MorePopul,
     "{0}势力过于强大，篡权夺位！"},
    {BlockPropType::PeopleGuarder, EmpResourceHelper::GuarderValue, OfficerAbilityType::MoreSoldierGuarder,
     "{0}控制侍卫，篡权夺位！"},
    {BlockPropType::PeopleSoldier, EmpResourceHelper::SoldierValue, OfficerAbilityType::MoreSoldierGuarder,
     "{0}武力强大，篡权夺位！"},
};

// Gives an officer a plan and saves him.
void Plan(HallOfficer &officer, OfficerActionType action, OfficerAbilityType trait) {
    officer.action_type = action;
    officer.ability_type = trait;
    HallOfficer::Update(officer);
}

// Makes an officer a usurper.
void Usurp(HallOfficer &officer, OfficerAbilityType trait, std::string_view reason) {
    // The reason must be set before Plan, which does the saving.
    officer.reason = Format(reason, OfficerHelper::GetOfficerFullName(officer.officer_type));
    Plan(officer, OfficerActionType::UsurpEmperor, trait);
}

}  // namespace

void CheckUnusual() {
    for (const OfficerRef &officer : HallOfficer::GetMainOfficers()) MainEvents(*officer);
}

void MainEvents(HallOfficer &officer) {
    if (officer.action_type > OfficerActionType::Empty) return;
    // The limit itself is allowed: 4 passes, 5 usurps.
    if (officer.child > LargestClique)
        return Usurp(officer, OfficerAbilityType::AllyFormCliques, "被{0}掌控朝堂势力，篡权夺位！");
    if (officer.hp < LeastHealth) return Plan(officer, OfficerActionType::QuitOffice, OfficerAbilityType::HpIllness);
    if (officer.mood < LeastMood)
        return Plan(officer, OfficerActionType::QuitOffice, OfficerAbilityType::MoodDepressive);
    for (const HallOfficerBag &bag : HallOfficerBag::GetBags(officer.officer_type)) {
        const auto might = std::ranges::find(mights, bag.sub_type, &Might::kind);
        // Holding an equal amount is enough: 500 against the empire's 500 usurps, 499 does not.
        // Kinds outside the table are passed over.
        if (might != std::end(mights) && bag.num >= might->empire()) return Usurp(officer, might->trait, might->reason);
    }
}

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru::OfficerActionController
