/*
 * Counts the mystery boxes opened on this device and brings the counts in line with the server's
 * answers. Numbers live in the preferences and openings as database rows, so both must be changed
 * together. An opening runs from OpenMysteryBox through boxDeal to BookBox, which notes the row,
 * the counts, the key and the piece; GetMysteryBox only fetches counts and hands them to
 * CheckOfflineData. The getters and setters of the day's counts renew them first if the day has
 * changed.
 */
#include "hero/bag/HeroMysteryBox.h"

#include <algorithm>

#include "data/DBController.h"
#include "data/purse/EmpResource.h"
#include "engine/format.h"
#include "engine/time.h"
#include "foundation/util/DayNumbers.h"
#include "foundation/util/PlayerPrefsUtils.h"
#include "foundation/util/TimeHelper.h"
#include "hero/bag/HeroEquipmentController.h"
#include "hero/bag/HeroEquipmentHelper.h"
#include "hero/campaign/BagHooks.h"
#include "hero/campaign/Deal.h"
#include "hero/campaign/Holding.h"

namespace Orvane::Game::Lumbrell::Hero {

RECORD(HeroMysteryBox);

namespace {

using PlayerPrefsUtils::GetInt;
using PlayerPrefsUtils::SetInt;

constexpr std::string_view DayKey = "mysteryBox_play_day", VideosKey = "watch_ad_num", TodayKey = "today_open_box_num",
                           TotalKey = "open_box_num";
constexpr const char *Nonsense = "数据错误！";

// The number of the day whose counts hold. It turns at local midnight, like the server's.
int Today() { return TimeHelper::LocalDayAt(WallClock::Now()); }

// A key of the day's counts, which are begun anew first if the day has changed.
std::string_view OfToday(std::string_view key) {
    // Setters pass through here as well: the reset comes before their write, so a value set first
    // thing on a new day is not wiped by the next read.
    if (HeroMysteryBox::PlayDay() != Today()) HeroMysteryBox::InitData();
    return key;
}

// The key of the count for today's date.
std::string DateKey() {
    // Each date has a key of its own, so this count needs no reset. The cut keeps the leading date
    // and drops the time of day behind it.
    return Format("box_open_time_{0}",
                  Utf8::Cut(TimeHelper::GetFormatTime(), 0, int(TimeHelper::DateFormatString.size())));
}

// How a box is paid, and the keys held before it.
struct BoxTerms {
    OpenMysteryBoxType type{};
    Holding keys;
    FIELDS(type, keys)
};

// Counts an opening, takes its key, and stores its piece.
void BookBox(const BoxTerms &terms, const HeroMysteryBox &reply) {
    // Comes first, so that an answer without a piece throws before an opening is counted or a key
    // is taken.
    if (reply.equipment_id < 1) throw BadReply(Nonsense);
    // Must come before CheckOfflineData, which fills the rows up to the server's number. With 3
    // rows and a server count of 4, this row makes 4 and nothing is filled; added afterwards it
    // would be the fifth.
    HeroMysteryBox::Add(HeroMysteryBox::NoPiece, terms.type);
    HeroMysteryBox::SetDayBoxCount(HeroMysteryBox::DayBoxCount() + 1);
    // An answer of yesterday, or one that comes after the next box's, does not know what is left of today's videos.
    const int known = HeroMysteryBox::OpenMysteryBoxNum();
    const bool isOfToday = TimeHelper::LocalDayAt(double(reply.now_at)) == Today();
    // With 41 known, an answer of today that says 42 brings all its counts. One that says 41, or
    // comes from another day, leaves the day's counts alone, and the total never falls.
    if (isOfToday && reply.open_box_num > known) HeroMysteryBox::CheckOfflineData(reply, false);
    else HeroMysteryBox::SetOpenMysteryBoxNum(std::max(known, reply.open_box_num));
    // The change is -1 for a box paid with a key and 0 for one paid with a video. CheckOfflineData
    // was told to leave the keys alone, since they are settled here.
    terms.keys.Settle(float(reply.key_num), terms.type == OpenMysteryBoxType::Key ? -HeroMysteryBox::KeysPerBox : 0);
    HeroEquipment piece = HeroEquipmentHelper::Sample(reply.prop_type);
    // The sample is made from the code alone, so the server's id has to be set before the piece is
    // stored.
    piece.id = reply.equipment_id;
    HeroEquipment::Add(piece, 1);
    // Told only after the piece is stored, so that listeners find it.
    HeroEquipmentController::OnPiecesArrived();
    BagHooks::boxOpened();
}
const Deal<BoxTerms, HeroMysteryBox> boxDeal("mystery box", "hero_equipments/mystery_box", BookBox);

}  // namespace

int HeroMysteryBox::TodayCanWatchAdNum() { return GetInt(OfToday(VideosKey)); }
void HeroMysteryBox::SetTodayCanWatchAdNum(int value) { SetInt(OfToday(VideosKey), value); }
int HeroMysteryBox::TodayOpenMysteryBoxNum() { return GetInt(OfToday(TodayKey)); }
void HeroMysteryBox::SetTodayOpenMysteryBoxNum(int value) { SetInt(OfToday(TodayKey), value); }
// While no total is stored, today's openings stand in for it.
int HeroMysteryBox::OpenMysteryBoxNum() { return GetInt(TotalKey) >= 1 ? GetInt(TotalKey) : TodayOpenMysteryBoxNum(); }
void HeroMysteryBox::SetOpenMysteryBoxNum(int value) { SetInt(TotalKey, value); }
int HeroMysteryBox::DayBoxCount() { return GetInt(DateKey()); }
void HeroMysteryBox::SetDayBoxCount(int value) { SetInt(DateKey(), value); }
int HeroMysteryBox::PlayDay() { return GetInt(DayKey); }

void HeroMysteryBox::InitData() {
    SetInt(DayKey, Today());
    // Written straight to the preferences, as the day was stored just before; a new day starts
    // with 3 videos and no openings.
    SetInt(VideosKey, VideosPerDay);
    SetInt(TodayKey, 0);
}

void HeroMysteryBox::Add(BlockPropType type, OpenMysteryBoxType openMysteryBoxType) {
    HeroMysteryBox row;
    row.prop_type = type;
    row.quality_type = BaseBlockPropTypeHelper::GetQualityType(type);
    row.key = openMysteryBoxType == OpenMysteryBoxType::Key;
    // Exactly one of the two is 1, as whatever is not paid with a key counts as a video.
    row.ad = !row.key;
    row.play_d = TimeHelper::PlayDay();
    DBController::DB().Insert(row);
}

int HeroMysteryBox::GetTodayCount() {
    // Compares with the day number that Add wrote, which comes from TimeHelper and not from this
    // class's own PlayDay.
    return int(DBController::DB().Int("SELECT count(*) FROM HeroMysteryBox WHERE play_d = ?", TimeHelper::PlayDay()));
}

std::vector<HeroMysteryBox> HeroMysteryBox::GetHeroMysteryBoxForPlayDay() {
    return DBController::DB().List<HeroMysteryBox>("SELECT * FROM HeroMysteryBox WHERE play_d = ? AND prop_type <> ?",
                                                   TimeHelper::PlayDay(), NoPiece);
}

void HeroMysteryBox::CheckOfflineData(const HeroMysteryBox &mysteryBox, bool isUpdateKey) {
    // Adds the rows that are missing here and removes none: with 3 rows and 5 on the server, two
    // are added. They name no piece, so GetHeroMysteryBoxForPlayDay passes them over, and they are
    // noted as paid with a key.
    for (int rows = GetTodayCount(); rows < mysteryBox.today_open_box_num; ++rows)
        Add(NoPiece, OpenMysteryBoxType::Key);
    SetTodayCanWatchAdNum(mysteryBox.can_watch_ad_num);
    if (isUpdateKey) EmpResource::SetGoldKeyValue(float(mysteryBox.key_num));
    SetOpenMysteryBoxNum(mysteryBox.open_box_num);
}

void HeroHttpHelper::GetMysteryBox(std::function<void()> callback) {
    const auto book = [callback](HeroMysteryBox &reply) {
        // Keys stay as they are; only openings and videos are taken over.
        HeroMysteryBox::CheckOfflineData(reply, false);
        callback();
    };
    AskServer<HeroMysteryBox>({.api = "hero_equipments/get_mystery_box_num", .book = book, .broken = Nonsense});
}

void HeroHttpHelper::OpenMysteryBox(OpenMysteryBoxType type, std::function<void(const HeroMysteryBox &)> callback) {
    // The terms carry the way of payment along to BookBox, which takes a key only for that kind.
    boxDeal.Ask({.terms = {type, Holding(BlockPropType::MainGoldKey)},
                 .fields = Form({{"type", int(type)}}),
                 .done = std::move(callback),
                 .broken = Nonsense,
                 .isEarned = type == OpenMysteryBoxType::Ad});
}

}  // namespace Orvane::Game::Lumbrell::Hero
