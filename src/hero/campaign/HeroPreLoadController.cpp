/*
 * Builds the list of steps that the loading dialog works through. A step joins its progress
 * number, a check whether its data is there already, and a function that starts the fetch and
 * reports success through `answered`. The hero's own steps come after the general ones and the
 * resources.
 */
#include "hero/campaign/HeroPreLoadController.h"

#include "hero/campaign/BagHooks.h"
#include "hero/campaign/HeroHttpHelper.h"
#include "hero/data/HeroUser.h"

namespace Orvane::Game::Lumbrell::Hero {

COMPONENT_NAMED(HeroPreLoadController, "Hero.HeroPreLoadController");

StartStep HeroSteps::GetHeroUser() {
    const auto start = [](StartStep::Answered answered) {
        HeroHttpHelper::GetHeroUser([answered](bool successed, const std::string &) { answered(successed); });
    };
    return {int(LoginProgressType::GetHeroUser), [] { return HeroUser::IsUpdated; }, start};
}

StartStep HeroSteps::GetHeroEquipment() {
    const auto start = [](StartStep::Answered answered) {
        BagHooks::getHeroEquipments([answered](bool successed) {
            // The flag follows the latest answer, so a failed fetch also clears an earlier
            // success. The hero's flag is kept by HeroHttpHelper instead.
            HeroUser::IsUpdatedEquipments = successed;
            answered(successed);
        });
    };
    return {int(LoginProgressType::GetHeroEquipment), [] { return HeroUser::IsUpdatedEquipments; }, start};
}

StartStep HeroSteps::GetHeroLevelLists() {
    const auto start = [](StartStep::Answered answered) {
        // Level 0 asks for all levels, and a null reply stands for a failure.
        HeroHttpHelper::GetHeroLevelLists(0, [answered](const HeroLevelDatas *reply) { answered(reply != nullptr); });
    };
    return {int(LoginProgressType::GetHeroLevelLists), [] { return HeroLevelData::IsUpdated; }, start};
}

std::vector<StartStep> HeroPreLoadController::Steps() {
    std::vector<StartStep> steps = FirstSteps();
    steps.insert(steps.end(), {StartSteps::GetResources(int(LoginProgressType::GetResources)), HeroSteps::GetHeroUser(),
                               HeroSteps::GetHeroEquipment(), HeroSteps::GetHeroLevelLists()});
    // Set after the lists are joined, so that the steps from FirstSteps must succeed too.
    for (StartStep &step : steps) step.need = StepNeed::Success;
    return steps;
}

}  // namespace Orvane::Game::Lumbrell::Hero
