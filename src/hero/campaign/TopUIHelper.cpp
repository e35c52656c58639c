/*
 * Requests energy points and books the answer, and keeps two moments in the preferences. The
 * energy held is noted while the request is prepared, so that the answer can be settled against a
 * purse that has changed since. Success and failure both end in tell, where an empty reason means
 * success.
 */
#include "hero/campaign/TopUIHelper.h"

#include "foundation/ui/Toast.h"
#include "foundation/util/PlayerPrefsUtils.h"
#include "foundation/util/TimeHelper.h"
#include "hero/campaign/AskServer.h"
#include "hero/campaign/Energy.h"
#include "hero/campaign/Holding.h"

namespace Orvane::Game::Lumbrell::Hero::TopUIHelper {

namespace {
const char *const Api = "activity/add_energy";
constexpr std::string_view StartKey = "start_time_tick_key_topui", EndKey = "end_time_tick_key_topui";
}  // namespace

void ActiveAddEngrgy(int num, std::function<void(bool)> callback) {
    const auto tell = OutsideBattle([callback](const std::string &reason) {
        if (!reason.empty()) Toast::Show("获取精力失败！", 2);
        callback(reason.empty());
    });
    const auto book = [energy = Holding(BlockPropType::MainEnergy), num, tell](EmpResource &reply) {
        // Room is measured when the answer arrives. If 3 points were asked for and only 2 fit, the
        // effect is 2; a full purse gets 0.
        const float room = std::max(0.f, Energy::Full - energy.Now());
        energy.Settle(reply.num, std::min(float(num), room), TimeHelper::GetTimeStamp10());
        tell("");
    };
    AskServer<EmpResource>(
        {.api = Api, .fields = Form({{"num", num}}), .mode = Asking::EvenInBattle, .book = book, .failed = tell});
}

// Finds the request by its Api, so both must use the same constant.
bool IsAdding() { return IsAsking(Api); }

int64_t startTime() { return PlayerPrefsUtils::GetLong(StartKey, -1); }
void SetstartTime(int64_t ticks) { PlayerPrefsUtils::SetLong(StartKey, ticks); }
int64_t endTime() { return PlayerPrefsUtils::GetLong(EndKey, -1); }
void SetendTime(int64_t ticks) { PlayerPrefsUtils::SetLong(EndKey, ticks); }

}  // namespace Orvane::Game::Lumbrell::Hero::TopUIHelper
