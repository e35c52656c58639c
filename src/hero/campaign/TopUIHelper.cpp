#include "hero/campaign/TopUIHelper.h"

#include "data/purse/EmpResource.h"
#include "data/purse/EmpResourceAddHelper.h"
#include "foundation/ui/Toast.h"
#include "foundation/util/TimeHelper.h"
#include "hero/campaign/AskServer.h"

namespace Orvane::Game::Lumbrell::Hero::TopUIHelper {

namespace {
const char *const Api = "activity/add_energy";
}

void ActiveAddEngrgy(int num, std::function<void(bool)> callback) {
    const float held = EmpResource::EnergyRealValue();
    const auto book = [held, callback](EmpResource &reply) {
        // The server has counted from what was held then; a level may have begun since.
        const float spent = std::max(0.f, held - EmpResource::EnergyRealValue());
        EmpResourceAddHelper::UpdateItem(BlockPropType::MainEnergy, reply.num - spent, TimeHelper::GetTimeStamp10());
        callback(true);
    };
    const auto failed = [callback](const std::string &) {
        Toast::Show("获取精力失败！", 2);
        callback(false);
    };
    AskServer<EmpResource>(
        {.api = Api, .fields = Form({{"num", num}}), .mode = Asking::Quietly, .book = book, .failed = failed});
}

bool IsAdding() { return IsAsking(Api); }

}  // namespace Orvane::Game::Lumbrell::Hero::TopUIHelper
