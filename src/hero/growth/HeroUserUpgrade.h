// The stars of a hero: a row for each stat that they raise.
#pragma once

#include <optional>
#include <string>
#include <vector>

#include "hero/data/HeroUser.h"

namespace Orvane::Game::Lumbrell::Hero {

class HeroUserUpgrade : public BaseModel {
public:
    enum Lock { Open, Locked, Full };

    int hero_user_upgrade_id = 0, hero_user_id = 0;
    HeroPlayerType hero_type{};
    HeroUpgradeType upgrade_type{};
    std::string name, note;
    // Stars bought, and the most there are.
    int lv = 0, max_lv = 0;
    // The price of the next star.
    float gold = 0;
    int upg_ad = 0, upg_gold = 0, upg_ext = 0;
    // What a star adds.
    float upg_value = 0, base_value = 0;
    // The best level, the last run's kills and seconds, and the gold held that open it; below 1 for no condition.
    int unlock_lv = 0, unlock_killed = 0, unlock_time = 0, unlock_gold = 0;
    std::string unlock_info, unlock_progress;
    int play_at = 0, play_d = 0, play = 0, updated_at = 0, created_at = 0;
    Lock locked = Open;

    MORE_FIELDS(BaseModel, hero_user_upgrade_id, hero_user_id, hero_type, upgrade_type, name, note, lv, max_lv, gold,
                upg_ad, upg_gold, upg_ext, upg_value, base_value, unlock_lv, unlock_killed, unlock_time, unlock_gold,
                unlock_info, unlock_progress, play_at, play_d, play, updated_at, created_at)
    KEY(hero_user_upgrade_id)

    // Works out `locked` and `unlock_progress`.
    void CheckLock();
    // Whether a star of this stat was ever paid with gold, so that the others cost videos.
    bool IsPaidByVideo() const;
    // Pays the next star with gold or notes its video, raises the hero and saves; false when it has all its stars.
    bool AddStar(bool isAd);
    // What a star adds, as the hero's sheet flashes it.
    std::string IncreaseText() const;

    // Lowers the first price of 12,000 that earlier saves hold, which a cell shows as "1万", to what it shows.
    static void MendOldPrice();
    // The rows of a hero, in order.
    static std::vector<HeroUserUpgrade> GetHeroUserUpgrades(HeroPlayerType type);
    // The chosen hero, or else the first, as he is stored; the hero in memory stays as he is.
    static std::optional<HeroUser> GetData();
    // The stored row of a hero.
    static std::optional<HeroUser> GetHeroUser(HeroPlayerType type) { return HeroUser::GetHeroUser(type); }
    // Saves a row.
    static void Update(const HeroUserUpgrade &row);
};

}  // namespace Orvane::Game::Lumbrell::Hero
