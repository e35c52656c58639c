/*
 * Works out what pressing one button of a memorial would cost, tax or borrow, without carrying it
 * out. Forecast::Of turns the button's index into an option and sorts the memorial by its sender:
 * a messenger, an appointment or an office's duty. These rules stand apart from the steps that
 * later run, so a change to a duty's steps may need one here too. Nothing is kept between calls,
 * so a forecast holds only until the books change.
 */
#include "court/offices/Forecast.h"

#include <cmath>
#include <map>
#include <optional>

#include "court/events/Answering.h"
#include "court/events/EventHandlers.h"
#include "court/events/Treaty.h"
#include "court/offices/DutySteps.h"
#include "court/offices/GrainMinister.h"
#include "court/offices/Office.h"
#include "data/purse/EmpResourceHelper.h"
#include "empire/sim/GrainTax.h"
#include "empire/sim/LogicAgroProductivityController.h"
#include "empire/sim/LogicFinanceController.h"
#include "empire/sim/TaskPolicyHelper.h"
#include "empire/sim/TaskPolicySoldierHelper.h"
#include "foundation/util/AppConstant.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

namespace {

using enum OfficerTaskType;

// The policy that an accepted duty carries out.
const std::map<OfficerTaskType, OfficerTaskType> policies = {
    {PolicyTaxAddIncome, PolicyTaxAddIncome},
    {PolicyTaxReduceIncome, PolicyTaxReduceIncome},
    {PolicyLandIncrease, PolicyLandIncrease},
    {PolicyWaterSystem, PolicyWaterSystem},
    {PolicyImprovedFarmTools, PolicyImprovedFarmTools},
    {QingZhiSuNeiShiTasksFoodTax, PolicyTaxAddIncome},
    {QingZhiSuNeiShiTasksGoldTax, PolicyTaxIronSalt},
    {QingZhiSuNeiShiTasksResearchSeed, PolicyResearchSeed},
    {GongTaiweiTaskRecruitingSoldiers, PolicyFarmerToSoldier},
    {QingFengChangTasksSacrificeAncestors, PolicyWorshipSystem},
    {QingFengChangTasksWordFormation, PolicyCivilWordFormation},
    {QingFengChangTasksSchool, PolicyCivilSchool},
    {QingFengChangTasksUnifiedThought, PolicyCivilUnifiedThought},
    {QingFengChangTasksCulture, PolicyCivilCulture},
    {QingFengChangTasksMakeGame, PolicyCivilMakeGame},
};

// Whether accepting a duty starts or raises the grain tax, or may by chance. Farming changes only one that exists.
bool RaisesTax(OfficerTaskType duty) {
    // The steps of these four move the grain tax only while there is one. Slow farming and famine
    // raise it only if their chance succeeds and lower it otherwise, so true means no more than
    // that it may rise.
    const bool isFarming = duty == QingZhiSuNeiShiTasksDevelopAgriculture ||
                           duty == QingZhiSuNeiShiTasksAgricultureSlow || duty == QingZhiSuNeiShiTasksFamine ||
                           duty == QingZhiSuNeiShiTasksRepairWarehouse;
    return duty == QingZhiSuNeiShiTasksFoodTax || duty == PolicyTaxAddIncome ||
           (isFarming && EmpResourceHelper::FoodTaxing() > 0);
}

// What accepting an office's duty costs.
Price PriceOfDuty(const HallNote &note) {
    const OfficerTaskType duty = note.officer_task_type;
    // Comes before the cases by office, because such a duty runs a policy with its own price:
    // QingZhiSuNeiShiTasksFoodTax costs what PolicyTaxAddIncome does, whatever amounts its
    // memorial names.
    if (policies.contains(duty)) return TaskPolicyHelper::PriceOf(policies.at(duty));
    if (duty == GongTaiweiTaskFoundArmy) return TaskPolicySoldierHelper::PriceOfArmy();
    // Drops the signs: gold of -300 becomes a cost of 300 here, while the default case below
    // passes on -300, which takes nothing.
    Price inFull = Price().Pay(std::abs(note.gold), std::abs(note.food));
    switch (note.officer_type) {
    case BlockOfficerType::GongYuShiDafu: return {};
    case BlockOfficerType::GongTaiWei: return duty == GongTaiweiTaskWaterBandits ? inFull.AtMost() : inFull;
    case BlockOfficerType::QingLangZhongLing:
    case BlockOfficerType::QingYanWei:
        // These two give a duty up rather than borrow.
        if (IsShort(note)) return {};
        // The shortage above is judged by the memorial's amounts, even for the guard, whose price
        // comes from elsewhere.
        return duty == LangZhongLingTasksFoundGuarder ? TaskPolicySoldierHelper::PriceOfGuard() : inFull;
    default: return Price().Pay(note.gold, note.food);
    }
}

// The loan that fills the stock of grain, or that of gold.
Price PriceOfReserve(OfficerTaskType duty) {
    using OffierZhiSuNeiShiTasksHelper::Reserve;
    // Gold comes first and grain second. Any duty but the grain one counts as gold, so callers
    // must pass one of the two.
    return duty == QingZhiSuNeiShiTaskGetFoods ? Price().Borrow(0, Reserve) : Price().Borrow(Reserve, 0);
}

// What an answer to a messenger costs.
Price PriceOfEvent(const HallNote &note, OptionType option) {
    // Gives the price to the paying button and an empty one to the others. The price is an
    // argument, so it is worked out for every button and must change nothing.
    const auto when = [option](OptionType paying, const Price &price) { return option == paying ? price : Price(); };
    switch (note.event_type) {
    case EventType::FoodCrisis: return when(OptionType::Opt1, Price().Pay(0, EventHandlers::FamineRations()));
    case EventType::WarSiegeDefence: return when(OptionType::Opt2, TaskPolicySoldierHelper::PriceOfSoldiers());
    case EventType::WarPlunderDefence: return when(OptionType::Opt1, Price().Pay(0, float(AppConstant::reliefFood)));
    case EventType::WarFallen: return when(OptionType::Opt2, Treaty::PriceOfPeace());
    case EventType::NaturalDrought:
    case EventType::NaturalFloods:
    case EventType::NaturalEarthquake:
    case EventType::NaturalSeaWave:
    case EventType::LocustPlague: return when(OptionType::Agree, Price().Pay(note.gold, note.food));
    case EventType::ForeignPayIntribute:
        return when(OptionType::GiftReturn,
                    Price().Pay(EventHandlers::MostGifts * EventHandlers::GoldForGift, 0).AtMost());
    case EventType::Rumours:
        return when(OptionType::WeaponSelling, Price().Pay(EventHandlers::DearestRumour, 0).AtMost());
    default: return {};
    }
}

// What speaks against opening the granaries: a memorial may outlast its famine, and levies may have overdrawn the
// people's store by more than they are given.
std::string_view WarningOfRelief() {
    if (LogicAgroProductivityController::IsFamineOver()) return "百姓已不再挨饿，无须放粮";
    // The store can be below 0. With -500 and rations of 300 the sum is -200 and the warning
    // appears; with -200 it is 100 and none does. A sum of exactly 0 still warns.
    const bool isLost = LogicFinanceController::FoodStore() + EventHandlers::FamineRations() <= 0;
    return isLost ? "民间亏空太大，放粮后百姓仍要挨饿" : "";
}

// What speaks against an answer.
std::string_view WarningOf(const HallNote &note, OptionType option) {
    // Opt1 opens the granaries in a food crisis and levies in a shortage. The levy of gold is on
    // Opt1 too, but gets no warning.
    if (option != OptionType::Opt1) return "";
    if (note.event_type == EventType::FoodCrisis) return WarningOfRelief();
    const bool isLevy = note.officer_task_type == QingZhiSuNeiShiTaskGetFoods;
    return isLevy && GrainTax::DoesLevyStarve() ? Forecast::LevyStarves : "";
}

}  // namespace

Forecast Forecast::Of(const HallNote &note, int index) {
    const OptionType option = OptionOf(note, index);
    // Must come before the lookup below: Office::Find gives null for messengers, and their
    // forecast would be empty.
    if (note.officer_type == BlockOfficerType::BingQingBao)
        return {.price = PriceOfEvent(note, option), .warning = WarningOf(note, option)};
    if (note.type == NoteType::AppointedOfficer)
        return {option == OptionType::Agree || option == OptionType::AllAgree ? Price().Seat(note.officer_target)
                                                                              : Price()};
    const Office *office = Office::Find(note.officer_type);
    const OfficerTaskType duty = note.officer_task_type;
    if (!office || !office->rules.duties.contains(duty)) return {};
    // Accepts knows only the two kinds of consent, so without this branch Opt2 would fall through
    // to the last line and its loan would go unforetold.
    if (duty == QingZhiSuNeiShiTaskGetFoods || duty == QingZhiSuNeiShiTaskGetGolds)
        return {.price = option == OptionType::Opt2 ? PriceOfReserve(duty) : Price(),
                .borrows = option == OptionType::Opt2,
                .warning = WarningOf(note, option)};
    // A refusal gives an empty forecast even where it lowers the grain tax, since only a rise is
    // recorded.
    return office->Accepts(option) ? Forecast{PriceOfDuty(note), RaisesTax(duty)} : Forecast();
}

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
