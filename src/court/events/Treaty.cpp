/*
 * Two events settle a siege here: each draws its share of land and its change of feeling from the
 * treaty's own range and passes both to Sign. Sign then does all the work in a fixed order:
 * narration, history, gold, land, feeling, and finally the display of what was narrated. The gold
 * is the same constant on both paths and in the price that PriceOfPeace quotes.
 */
#include "court/events/Treaty.h"

#include <cmath>
#include <string>

#include "court/events/Answering.h"
#include "data/modes/CourtTypes.h"
#include "data/player/ProcessRecorder.h"
#include "data/purse/EmpResourceHelper.h"
#include "data/purse/EmpResourceUseHelper.h"
#include "empire/records/HallHistory.h"
#include "empire/records/Narration.h"
#include "empire/sim/LogicFinanceController.h"
#include "empire/sim/LogicOfficerController.h"
#include "engine/format.h"
#include "engine/time.h"
#include "foundation/util/Utils.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

namespace {

constexpr float Indemnity = 3'000'000;

// Lets the chancellor sign, pay and cede.
void Sign(float land, float feeling) {
    // Formatted once, so that the narration and the history name the same sum.
    const std::string gold = Utils::FamatNumber0(Indemnity);
    ProcessRecorder::Clean();
    Narrate("安排丞相负责和谈！");
    LogicOfficerController::UseingOfficer(BlockOfficerType::GongChengXiang);
    Narrate("经过丞相艰苦谈判......");
    Narrate(Format("最终赔偿黄金{0},割让土地{1}！", gold, land));
    HallHistory::Add(HistoryType::EMPTY, Format("被围攻,丞相谈判最终赔偿黄金{0},割让土地{1}！", gold, land));
    LogicFinanceController::PayGold(FinanceType::CedeTerritoryPayIndemnities, BlockOfficerType::GongChengXiang,
                                    Indemnity);
    EmpResourceUseHelper::UseLand(land);
    Narrate("因为签署了丧权辱国的不平等条约！");
    ChangeFeeling(feeling);
    ShowNarrationFiltered();
}

}  // namespace

Price Treaty::PriceOfPeace() {
    // The remark speaks of two to five tenths of the land, the range from which
    // OnCedeTerritoryPayIndemnities draws, so the two must change together.
    return Price().Hire(BlockOfficerType::GongChengXiang).PayHonestly(Indemnity, 0).With("国土二至五成");
}

void Treaty::OnCedeTerritoryPayIndemnities() const {
    // Cut to whole units: 1001 units and a draw of 0.25 give 250.25, and 250 are ceded.
    const float land = std::trunc(Random::Range(0.2f, 0.5f) * EmpResourceHelper::LandValue());
    // The minus makes it a loss: a draw of 0.05 lowers the feeling by 0.05, while OnCityFallen
    // passes its draw as a gain.
    Sign(land, -Random::Range(leastFeeling, mostFeeling));
}

void Treaty::OnCityFallen() const {
    const float land = Random::Range(0.4f, 0.8f) * EmpResourceHelper::LandValue();
    Sign(land, Random::Range(leastFeeling, mostFeeling));
}

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
