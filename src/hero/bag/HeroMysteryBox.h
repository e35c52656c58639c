// Mystery boxes: the server's answer about them, a row for each opening, and the counts that the device mirrors.
#pragma once

#include <functional>
#include <vector>

#include "data/purse/BaseBlockPropTypeHelper.h"
#include "foundation/net/BaseModel.h"

namespace Orvane::Game::Lumbrell::Hero {

ENUM(OpenMysteryBoxType, Ad = 1, Key = 2)

class HeroMysteryBox : public BaseModel {
public:
    static constexpr int VideosPerDay = 3, KeysPerBox = 1;
    // Every so-manyth box holds a piece of this quality.
    static constexpr int PerfectEvery = 20, EpicEvery = 50, LegendaryEvery = 100;
    // The prop_type of a row that only counts an opening.
    static constexpr BlockPropType NoPiece = BlockPropType(-1000);

    int hero_mysterybox_id = 0, equipment_id = 0;
    BlockPropType prop_type{};
    EquipmentQualityType quality_type{};
    int num = 0, ad = 0, key = 0, play_d = 0, updated_at = 0, created_at = 0;
    // Only the server sends these; key_num is what is held afterwards.
    int open_box_num = 0, today_open_box_num = 0, can_watch_ad_num = 0, key_num = 0;

    MORE_FIELDS(BaseModel, hero_mysterybox_id, equipment_id, prop_type, quality_type, num, ad, key, play_d, updated_at,
                created_at, open_box_num, today_open_box_num, can_watch_ad_num, key_num)
    KEY(hero_mysterybox_id)
    MORE_NOT_STORED(BaseModel, open_box_num, today_open_box_num, can_watch_ad_num, key_num)

    // ---- Counts. Those of the day begin anew with each play day.
    // Openings by video that are left today.
    static int TodayCanWatchAdNum();
    static void SetTodayCanWatchAdNum(int value);
    // Boxes opened today.
    static int TodayOpenMysteryBoxNum();
    static void SetTodayOpenMysteryBoxNum(int value);
    // Boxes opened in all.
    static int OpenMysteryBoxNum();
    static void SetOpenMysteryBoxNum(int value);
    // Boxes opened on today's date.
    static int DayBoxCount();
    static void SetDayBoxCount(int value);
    // The local day to which the day's counts belong.
    static int PlayDay();
    // Begins the day's counts anew.
    static void InitData();

    // ---- Rows
    // Notes an opening.
    static void Add(BlockPropType type, OpenMysteryBoxType openMysteryBoxType);
    // The number of today's rows.
    static int GetTodayCount();
    // Today's rows that name a piece.
    static std::vector<HeroMysteryBox> GetHeroMysteryBoxForPlayDay();
    // Takes the server's counts, and its keys if asked.
    static void CheckOfflineData(const HeroMysteryBox &mysteryBox, bool isUpdateKey);
};

// Only an accepted answer calls back, after it was stored; it may come when the screen has gone.
namespace HeroHttpHelper {
// Fetches the counts.
void GetMysteryBox(std::function<void()> callback);
// Opens a box; its piece is owned from then on.
void OpenMysteryBox(OpenMysteryBoxType type, std::function<void(const HeroMysteryBox &)> callback);
}  // namespace HeroHttpHelper

}  // namespace Orvane::Game::Lumbrell::Hero
