/*
 * Builds the list of loading steps for this mode and clears its cached records on the dialog's
 * first frame. The server calls are wrapped as steps that follow those shared by every mode.
 */
#include "lucky/ui/LuckyPreLoadController.h"

#include "lucky/records/LuckyAssetHelper.h"
#include "lucky/records/LuckyLevelDataHelper.h"
#include "lucky/records/LuckyUserHelper.h"

namespace Orvane::Game::Lumbrell::Lucky {

COMPONENT_NAMED(LuckyPreLoadController, "Lucky.LuckyPreLoadController");

namespace {

// A step around a server call that calls back only on success.
template <class Fetch> StartStep Download(PreLoadProgressType type, Fetch fetch) {
    // Only success is ever reported. A failed call leaves its step unanswered, and the dialog's
    // limit on patience has to end the wait. The fetch is captured by value because the step
    // outlives this function.
    const auto start = [fetch](StartStep::Answered answered) { fetch([answered](const auto &) { answered(true); }); };
    return {.type = int(type), .start = start};
}

}  // namespace

std::vector<StartStep> LuckyPreLoadController::Steps() {
    std::vector<StartStep> steps = FirstSteps();
    steps.push_back(Download(PreLoadProgressType::GetUser, LuckyUserHelper::GetUser));
    steps.push_back(Download(PreLoadProgressType::GetLevels, LuckyLevelDataHelper::GetLevels));
    steps.push_back(Download(PreLoadProgressType::GetAssets, LuckyAssetHelper::GetLuckyAssets));
    return steps;
}

void LuckyPreLoadController::FirstFrame() {
    PreLoadDialog::FirstFrame();
    AppConstant::gameSceneStatus = GameSceneStatus::Init;
    LuckyLevel::Reset();
    LuckyUser::Reset();
    LuckyLevelDataHelper::Reset();
}

}  // namespace Orvane::Game::Lumbrell::Lucky
