#include "hero/data/HeroLevelHelper.h"

#include "data/purse/EmpResource.h"
#include "foundation/net/BaseHttpHelper.h"

namespace Orvane::Game::Lumbrell::Hero::HeroLevelHelper {

void GetHeroLevel(int lv, Callback callback, const std::optional<Ref<Entity>> &asker) {
    HttpFields fields = BaseHttpHelper::DebugFields();
    fields.emplace_back("lv", std::to_string(lv));
    BaseHttpHelper::Ask("hero_level/get", fields, [callback = std::move(callback), asker](const std::string &text) {
        if (asker && !*asker) return;
        HeroLevel level;
        if (BaseHttpHelper::IsNothing(text) || !Json::Read(text, level)) return callback(std::nullopt);
        if (level.error_code >= 0) {
            HeroLevel::SetCache(level);
            EmpResource::SetEnergyUpdateTime(level.created_at);
        }
        callback(level);
    });
}

}  // namespace Orvane::Game::Lumbrell::Hero::HeroLevelHelper
