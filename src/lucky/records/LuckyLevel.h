// A level as the server sends it, with the player's results on it. The level that is played is kept in memory.
#pragma once

#include <map>
#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "foundation/net/BaseModel.h"
#include "lucky/records/LuckyLevelData.h"
#include "lucky/records/TargetData.h"

namespace Orvane::Game::Lumbrell::Lucky {

ENUM(LuckyLevelTargetType, Empty = 0, Selectable = 1, MustFinish = 2, AssetsFinish = 3)
ENUM(LuckyLevelInitType, Empty = 0, RandomSelect1, RandomSelect2, RandomSelect3, RandomSelect4, RandomSelect5,
     RandomSelect6, RandomSelect7, RandomSelect8)

class LuckyLevel : public BaseModel {
public:
    // The values of `status`.
    static constexpr int Locked = -1, Open = 0, Passed = 1, PassedWithTargets = 2;

    // ---- Rows
    // The levels of the theme that is played, in their order.
    static std::vector<LuckyLevel> GetLevels();
    // The row of a level number in that theme, or nothing.
    static std::shared_ptr<LuckyLevel> GetLevel(int lv);
    // Writes a row back.
    static void Update(const LuckyLevel &level);
    // Merges a level of the server: its rules and texts are taken, the player's results stay.
    static void Add(LuckyLevel level);
    // Merges a list of levels.
    static void Add(const std::vector<LuckyLevel> &levels);
    // Whether any level was passed, in either theme.
    static bool Play();

    // ---- The level that is played
    // The player's current level, or nothing.
    static std::shared_ptr<LuckyLevel> CurrentLevel();
    // Drops it, so that it is read anew and its ad counters begin at 0.
    static void Reset() { _currentLevel = nullptr; }
    // Its number and its texts; 0 and empty without one.
    static int CurrentLevelId() { return Present().lv; }
    static std::string Info() { return Present().info; }
    static std::string Note() { return Present().note; }
    static std::string FailedInfo() { return Present().failed_info; }
    static std::string PassedInfo() { return Present().passed_info; }
    static std::string SuccessedInfo() { return Present().successed_info; }
    // A text without its last block in braces.
    static std::string FormattingInfo(std::string_view info) { return std::string(info.substr(0, info.rfind('{'))); }
    // Its factor on the chances of better offers, at least 1.
    static float HighMulti() { return std::max(1.f, Present().high_multi); }
    // Multiplies that factor.
    static void MultiplyHighMulti(float factor);
    // Counts a start of it.
    static void CountPlay();
    // Marks it as passed.
    static void PassLevel();
    // Opens the level after it.
    static void UnlockNext();
    // Books a finished run and reports it.
    static void Save(bool isSuccessed, int lv, int best_spin, int copper, int status);
    // Reports a finished run to the server.
    static void SubmitLevelData(int lv, int best_spin, int copper, int status);

    // ---- Rewarded videos
    // The revives that are left.
    static int ReviveAdNum() { return std::max(0, Present().respin_ad - Present().reReviveAd); }
    static bool IsReviveAd() { return ReviveAdNum() > 0; }
    // Counts revives as used.
    static void AddReviveAd(int num);
    // The re-selects that are used, and those that are left.
    static int ReSelectAd() { return Present().reSelectAd; }
    static int ReSelectAdNum() { return std::max(0, Present().reselect_ad - ReSelectAd()); }
    static bool IsReSelectAd() { return ReSelectAdNum() > 0; }
    // Sets how many re-selects are used.
    static void SetReSelectAd(int num);

    // ---- Targets
    // Books a symbol or item that the player gained.
    static void GetProp(PropType propType);
    // Books a symbol that was removed.
    static void RemoveProp(PropType propType);
    // What is still missing, as a rule text.
    static std::string TargetInfo();
    // The targets with their counts.
    static const std::vector<PropTypeInfo> &TargetInfoData() { return Present().targetData.propTypes; }
    // Whether the task counts removals instead of gains.
    static bool AsksForRemovals() { return Present().targetData.targetType == TargetType::Remove; }
    // The symbols whose removal ends the run.
    static const std::map<PropType, std::string> &OverDatas() { return Present().overDatas; }
    // The symbols that are never offered.
    static const std::map<PropType, std::string> &FilterDatas() { return Present().filterDatas; }

    int lk_level_id = 0;
    ThemeType theme_type = ThemeType::WuDaLang;
    int lv = 0;
    LuckyLevelTargetType target_type{};
    LuckyLevelInitType init_type{};
    float high_multi = 0;
    std::string topics, name;
    int pay_nums = 0;
    std::string spin_nums, spin_golds, inits, overs, filters;
    std::string info, target_info, note, failed_info, passed_info, successed_info;
    std::string spin_enemys, spin_filters, spin_infos;
    int respin_ad = 0, reselect_ad = 0;
    int best_spin = 0, copper = 0, play = 0, successed = 0, failed = 0, status = 0;
    // Only in the server's reply for a single level.
    std::vector<LuckyLevelData> lucky_level_datas;

    TargetData targetData;
    std::map<PropType, std::string> overDatas, filterDatas;
    int reReviveAd = 0, reSelectAd = 0;

    MORE_FIELDS(BaseModel, lk_level_id, theme_type, lv, target_type, init_type, high_multi, topics, name, pay_nums,
                spin_nums, spin_golds, inits, overs, filters, info, target_info, note, failed_info, passed_info,
                successed_info, spin_enemys, spin_filters, spin_infos, respin_ad, reselect_ad, best_spin, copper, play,
                successed, failed, status, lucky_level_datas)
    MORE_NOT_STORED(BaseModel, lucky_level_datas)
    GIVEN_KEY(lk_level_id)

private:
    // The current level, or a blank one.
    static const LuckyLevel &Present();

    static inline std::shared_ptr<LuckyLevel> _currentLevel;
};

// The server's list of levels.
class LuckyLevels : public BaseModel {
public:
    std::vector<LuckyLevel> lists;

    MORE_FIELDS(BaseModel, lists)
};

}  // namespace Orvane::Game::Lumbrell::Lucky
