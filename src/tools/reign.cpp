// Plays a reign without a window and prints a line a year: reign [plan, or "all"] [months] [seed] [land] [people].
// The last two are keys of HallThingAble. The plans are those of empire/script/Regent.cpp.
#include <algorithm>
#include <cstdio>

#include "data/player/EmpUser.h"
#include "data/purse/EmpResourceHelper.h"
#include "empire/records/HallDebitHistory.h"
#include "empire/script/Regent.h"
#include "empire/sim/LogicAgroProductivityController.h"
#include "engine/log.h"
#include "engine/storage.h"
#include "engine/time.h"
#include "tools/common/Arguments.h"

using namespace Orvane::Game::Lumbrell;
using namespace ZurezaDeru;

namespace {

// Prints the state of the empire after so many months.
void PrintLine(int months) {
    const DebitHelper owed = HallDebitHistory::GetDebitHelper(-1);
    std::printf("%5d %7.0f %9.0f %11.0f %11.0f %8.0f %5.0f%% %9.2f %10.0f %10.0f\n", months,
                EmpResourceHelper::LandValue(), EmpResourceHelper::PopulValue(), EmpResourceHelper::FoodValue(),
                EmpResource::GoldValue(), EmpResourceHelper::ArmyTotalValue(),
                LogicAgroProductivityController::GetHungerRate(false), EmpUser::Data().hon, owed.foods, owed.golds);
}

// Plays one reign; false when a figure is no number any more.
bool Play(const ReignPlan &plan, int months, int land, int people) {
    constexpr int Year = 12;
    Regent regent(plan, land, people);
    std::printf("%s\nmonth    land    people       grain        gold     army hunger integrity owed grain  owed gold\n",
                plan.name.c_str());
    for (int done = 0; done < months; done += Year) {
        regent.Rule(std::min(Year, months - done));
        PrintLine(EmpUser::Month() - 1);
    }
    const bool isSound = Regent::IsSound();
    std::printf(
        "army paid in %d months, short in %d; famine from month %d to %d; first loan in month %d (0 is never)%s\n\n",
        regent.paidMonths, regent.shortMonths, regent.firstFamine, regent.lastFamine, regent.firstLoan,
        isSound ? "" : "; A FIGURE HAS OVERFLOWED");
    return isSound;
}

}  // namespace

int main(int count, char **words) {
    const Arguments arguments(count, words, "reign [PLAN|all [MONTHS [SEED [LAND [PEOPLE]]]]]");
    const std::string name = arguments.Word(0, "all");
    const int months = arguments.Number(1, 24);
    const int seed = arguments.Number(2, 1, 0);
    const int land = arguments.Number(3, Regent::UsualLand);
    const int people = arguments.Number(4, Regent::UsualPeople);
    if (name != "all" && !ReignPlan::Named(name)) arguments.Refuse();
    DataFolder::UseTemporary();
    bool isSound = true;
    for (const ReignPlan &plan : ReignPlan::All()) {
        if (name != "all" && name != plan.name) continue;
        Random::Seed(uint64_t(seed));
        isSound &= Play(plan, months, land, people);
    }
    return isSound && !Log::Errors() ? 0 : 1;
}
