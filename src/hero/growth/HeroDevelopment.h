// The development tree: one line of steps, some of which carry a talent. The server keeps how far the player is.
#pragma once

#include <functional>
#include <optional>
#include <string>
#include <vector>

#include "hero/data/HeroDevelopmentMaster.h"
#include "hero/data/HeroUser.h"

namespace Orvane::Game::Lumbrell::Hero {

ENUM(HeroDevelopmentType, Empty = 0, Main, Master)
ENUM(DevelopmentMainType, Empty = -1, Atk = 1, Hp, Def, CkUp)
ENUM(DevelopmentUpgradeType, Empty = -1, Gold = 1, Ad, JadeRuyi, BothGoldAd, Book, BothBookAd)

class HeroDevelopment : public BaseModel {
public:
    int hero_development_id = 0;
    HeroPlayerType hero_type{};
    // The places of the step among the steps and of its talent among the talents, from 1.
    int lv = 0, main_index = 0, master_index = 0;
    DevelopmentMainType main_type{};
    DevelopmentMasterType master_type = DevelopmentMasterType::Empty;
    std::string main_name, main_info, main_note;
    float main_value = 0;
    // A step costs gold, also when its kind asks for a video first; a talent costs gold, videos or books, as its kind
    // says. A status of 1 means bought.
    DevelopmentUpgradeType main_upgtype{};
    int main_upgvalue = 0, main_status = 0;
    std::string master_name, master_info, master_note;
    float master_value = 0;
    DevelopmentUpgradeType master_upgtype{};
    int master_upgvalue = 0, master_status = 0, updated_at = 0, created_at = 0;

    MORE_FIELDS(BaseModel, hero_development_id, hero_type, lv, main_index, master_index, main_type, master_type,
                main_name, main_info, main_note, main_value, main_upgtype, main_upgvalue, main_status, master_name,
                master_info, master_note, master_value, master_upgtype, master_upgvalue, master_status, updated_at,
                created_at)
    GIVEN_KEY(hero_development_id)

    // ---- One step
    // Whether it carries a talent.
    bool HasTalent() const { return int(master_type) > 0; }
    // Whether it is the step to buy next.
    bool IsNextMain() const { return main_status < 1 && main_index == MainBestIndex + 1; }
    // Whether its talent is the one to buy next, and the main line has come near enough.
    bool IsNextMaster() const {
        return master_status < 1 && master_index == MasterBestIndex + 1 && (main_status >= 1 || IsNextMain());
    }
    // The hero's base value that it raises.
    float HeroUser::*Column() const {
        switch (main_type) {
        case DevelopmentMainType::Atk: return &HeroUser::atk;
        case DevelopmentMainType::Hp: return &HeroUser::hp;
        case DevelopmentMainType::Def: return &HeroUser::def;
        default: return &HeroUser::ck_up;
        }
    }

    // ---- The server
    // Fills the cache and, with `isReload`, fetches the tree. The callback hears whether a tree has come; a failure
    // leaves BaseHttpHelper::error_reason.
    static void GetHeroDevelopment(bool isReload, std::function<void(bool)> callback);
    // Buys a step or its talent. Once the server agrees it is stored and paid, and then the callback runs.
    static void EvolutionReport(HeroDevelopmentType type, const HeroDevelopment &development,
                                std::function<void()> callback);
    // Marks all up to these places as bought; 0 leaves a line as it is.
    static void SyncIndexData(int mainIndex, int masterIndex);
    static void SyncIndexData(const HeroUser &heroUser) { SyncIndexData(heroUser.main_index, heroUser.master_index); }
    // The highest step and the highest talent that are bought.
    static inline int MainBestIndex = 0, MasterBestIndex = 0;

    // ---- The cache
    // Reads it from the table.
    static void ReloadData();
    // The number of steps.
    static int Count();
    // The step at a place, from 0.
    static std::optional<HeroDevelopment> GetHeroDevelopment(int index);
    // The main_index of the first step with a talent, or -1.
    static int GetFirstMasterMainIndex();
    // The main_index of the last step whose talent is bought, or -1.
    static int GetLastMasterMainIndex();

    // ---- The table
    // All steps in order.
    static std::vector<HeroDevelopment> GetHeroDevelopments();
    // The steps up to a place.
    static std::vector<HeroDevelopment> GetHeroDevelopmentsByMainIndex(int mainIndex);
    // The steps with a talent, whose master_index it numbers anew.
    static std::vector<HeroDevelopment> GetHeroMasterDevelopments();
    // The last step that is bought.
    static std::optional<HeroDevelopment> GetHighestMain();
    // The first step that is not.
    static std::optional<HeroDevelopment> GetUpableMain();
    // The red point of the tree's button: Upable while the next step can be paid, else Empty.
    static HeroUpgradeType CheckEquipmentsStatus();
    // Empties it.
    static void DeleteAll();
    // Adds steps, numbered in the order of the list.
    static void Insert(const std::vector<HeroDevelopment> &steps);
    // Saves a step.
    static void Update(const HeroDevelopment &development);
};

// The server's tree, with the player's progress.
class HeroDevelopments : public BaseModel {
public:
    std::vector<HeroDevelopment> lists;
    std::shared_ptr<HeroDevelopmentMaster> master_data;
    int main_index = 0, master_index = 0;

    MORE_FIELDS(BaseModel, lists, master_data, main_index, master_index)
};

}  // namespace Orvane::Game::Lumbrell::Hero
