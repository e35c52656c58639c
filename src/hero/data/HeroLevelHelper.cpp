/*
 * Requests a level from the server, lays an accepted reply over the run's copy and then hands the
 * reply to the caller.
 */
#include "hero/data/HeroLevelHelper.h"

#include "data/purse/EmpResource.h"
#include "foundation/net/CallServer.h"

namespace Orvane::Game::Lumbrell::Hero::HeroLevelHelper {

void GetHeroLevel(int lv, Callback callback, const std::optional<Ref<Entity>> &asker) {
    HttpFields fields = BaseHttpHelper::DebugFields();
    fields.emplace_back("lv", std::to_string(lv));
    const auto store = [callback = std::move(callback), asker](const ServerAnswer<HeroLevel> &answer) {
        // This must stay ahead of everything else: a late answer may neither change the run's copy
        // nor call back for an asker that is gone.
        if (asker && !*asker) return;
        if (!answer.isReadable) return callback(std::nullopt);
        // A refusal skips the cache and the energy time but still reaches the callback below.
        if (answer.IsAccepted()) {
            HeroLevel::SetCache(answer.reply);
            EmpResource::SetEnergyUpdateTime(answer.reply.created_at);
        }
        callback(answer.reply);
    };
    CallServer<HeroLevel>("hero_level/get", fields, store);
}

}  // namespace Orvane::Game::Lumbrell::Hero::HeroLevelHelper
