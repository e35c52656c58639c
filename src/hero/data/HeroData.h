// The server's answer about the selected hero.
#pragma once

#include "hero/data/HeroDevelopmentMaster.h"
#include "hero/data/HeroUser.h"

namespace Orvane::Game::Lumbrell::Hero {

class HeroData : public BaseModel {
public:
    HeroUser hero_data;
    HeroDevelopmentMaster master_data;

    MORE_FIELDS(BaseModel, hero_data, master_data)

    // The last answer that was no refusal.
    static std::optional<HeroData> &HeroDataCache() {
        static std::optional<HeroData> last;
        return last;
    }
};

}  // namespace Orvane::Game::Lumbrell::Hero
