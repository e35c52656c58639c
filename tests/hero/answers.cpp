// Whatever the server answers, nothing is paid twice, nothing is lost, and the player is never locked in.
#include "hero/Answers.h"

#include "app/platform/LocalServer.h"
#include "data/DBController.h"
#include "data/player/EmpUser.h"
#include "engine/game.h"
#include "engine/hand.h"
#include "engine/rect.h"
#include "foundation/ui/Loading.h"
#include "hero/campaign/BagHooks.h"
#include "hero/daily/HeroDaySign.h"

using namespace Orvane::Game::Lumbrell;

namespace {

// Seconds for a video and an answer, and for three tries that time out.
constexpr double Soon = 4, GivenUp = 95;
// Leads a player to a button, lets the server's answer go wrong in some way and compares an amount
// in the player's database with what it was. SetUp starts the server, follows the row's lines and
// notes the amount; a test then tells the server how to behave, taps, lets time run and asks
// Change or ExpectBooked. The order matters: the server must have its orders before the tap, and
// the database is read after the answer has had its time. The same tests run on the rows for the
// campaign and the daily prizes here and on those of the bag.
constexpr const char *CountPieces = "SELECT count(*) FROM HeroEquipment";

}  // namespace

void Answers::SetUp() {
    LocalServer::Start();
    EmpUser::SetIsAgreePolicyInfo();
    Hero::HeroDaySignHelper::SetIsTodayfirstLogin(true);
    Enter("HeroMain");
    RunSeconds(4);
    // The sign-in needs the server and the seconds before. Without it a row proves nothing, so the
    // test stops here.
    ASSERT_TRUE(EmpUser::IsRegistered());
    Do(GetParam().prepare);
    RunSeconds(1);
    // Read after the preparation, which may change the amount itself: the row SignBox collects the
    // gold of a day on its way.
    before = int(DBController::DB().Int(GetParam().amount));
}

void Answers::TearDown() { LocalServer::Stop(); }

void Answers::Do(const std::vector<std::string> &lines) {
    for (const std::string &line : lines) {
        // The four letters cut off are "sql" and its blank. A line of the script runs to its end
        // before the next begins.
        if (line.starts_with("sql ")) DBController::DB().Execute(line.substr(4));
        else RunToEnd(ScriptLine(line));
    }
}

int Answers::Change() const { return int(DBController::DB().Int(GetParam().amount)) - before; }

void Answers::ExpectBooked(int times) const {
    // Both bounds grow with the times: 2 to 4 keys booked twice allow 4 to 8. Prices are negative,
    // and the same comparison holds for them.
    EXPECT_GE(Change(), times * GetParam().least);
    EXPECT_LE(Change(), times * GetParam().most);
    EXPECT_FALSE(FindFirst<Loading>()) << "the overlay is still there";
}

TEST_P(Answers, FailuresChangeNothingAndTheActionWorksAfterwards) {
    const Action &action = GetParam();
    // The failures follow one another for the same player, so each must also leave the way to the
    // button open for the next.
    for (const std::string failure : {"refuse", "nonsense", "fail", "silent"}) {
        SCOPED_TRACE(failure);
        Do({"server " + failure + " " + action.endpoint + (failure == "refuse" ? " 请稍后再试" : ""),
            "tap " + action.button});
        // With a silent server the overlay must be gone after 10 seconds, long before the tries
        // are given up. The longer wait then lets them all time out before the amount is read.
        RunSeconds(failure == "silent" ? 10 : Soon);
        EXPECT_FALSE(FindFirst<Loading>()) << "the player is locked in";
        if (failure == "silent") RunSeconds(GivenUp);
        EXPECT_EQ(Change(), 0);
        Do({"server prompt", "server answer " + action.endpoint});
        Do(action.again);
    }
    // One booking after four failures also shows that none of them was booked late.
    Do({"tap " + action.button});
    RunSeconds(Soon);
    ExpectBooked();
}

TEST_P(Answers, ADoubleTapAndALostAnswerPayOnce) {
    const Action &action = GetParam();
    const Ref<Object> button = Find(action.button);
    ASSERT_TRUE(button);
    // The button's position is counted from the middle of the screen and the hand's from a corner,
    // hence the half screen.
    const Vec2 place = button->Position().xy() + Canvas::Screen * 0.5f;
    // One answer is lost and the others take half a second, so the second tap comes while the
    // first is still under way.
    Do({"server lose " + action.endpoint, "server slow 0.5"});
    // The taps go to a place and not to the button, so the second meets whatever lies there by
    // then, as a finger would.
    RunToEnd(Hand::Tap(place));
    RunToEnd(Hand::Tap(place));
    // Twice the usual time, because the lost answer is followed by another try.
    RunSeconds(2 * Soon);
    ExpectBooked();
}

TEST_P(Answers, AllTriesLostAndThenTappedAgainPayOnce) {
    const Action &action = GetParam();
    // Losing three answers uses up the tries of one tap. The server may have booked the action by
    // then, while the device has heard nothing.
    Do({"server lose " + action.endpoint + " 3", "tap " + action.button});
    RunSeconds(Soon);
    EXPECT_EQ(Change(), 0);
    Do(action.again);
    Do({"tap " + action.button});
    RunSeconds(Soon);
    // The second tap must get what the first one earned and no more, except where a second video
    // has earned the amount anew.
    ExpectBooked(action.comesWithEachVideo ? 2 : 1);
    // A box that was opened twice would leave a second piece with the server.
    const int64_t pieces = DBController::DB().Int(CountPieces);
    Hero::BagHooks::getHeroEquipments([](bool isFetched) { EXPECT_TRUE(isFetched); });
    RunSeconds(1);
    EXPECT_EQ(DBController::DB().Int(CountPieces), pieces);
}

TEST_P(Answers, AllTriesLostAreMadeGoodByTheNextListEvenOnAnotherDay) {
    const Action &action = GetParam();
    Do({"server lose " + action.endpoint + " 3", "tap " + action.button});
    RunSeconds(Soon);
    // The recall fails at first, so opening the hero brings nothing yet. The new date shows that
    // the deal outlives its day.
    Do({"server fail requests/recall", "date 2031-01-01 09:00", "scene HeroHero", "tap guanyu", "wait 1"});
    EXPECT_EQ(Change(), 0);
    Do({"server answer requests/recall"});
    // The first round makes the loss good, and the second shows that asking again does not pay
    // again.
    for (int times = 0; times < 2; ++times) {
        Do({"tap guanyu", "wait 1"});
        // The server keeps nothing of energy, which can be asked for again.
        if (action.name == "Energy") EXPECT_EQ(Change(), 0);
        else ExpectBooked();
    }
    EXPECT_EQ(DBController::DB().Int("SELECT count(*) FROM HeroOpenDeal"), 0);
}

TEST_P(Answers, AnAnswerThatComesAfterTheSceneHasGoneIsBooked) {
    // The answer takes 8 seconds and the scene changes after about 4, so what asked for it is gone
    // when it comes.
    Do({"server slow 8", "tap " + GetParam().button, "wait 4", "scene HeroMain", "server prompt"});
    RunSeconds(20);
    ExpectBooked();
}

TEST_P(Answers, OnlyWhatAVideoHasEarnedIsSavedBeforeALostAnswerIsRecalled) {
    constexpr const char *OpenDeals = "SELECT count(*) FROM HeroOpenDeal", *Videos = "SELECT count(*) FROM Ad";
    // An open deal is planted as if an earlier answer had been lost. The slow server holds its
    // recall up beyond the moment at which the deals are counted.
    Do({"sql INSERT INTO HeroOpenDeal (kind, api, number, terms) VALUES ('key', 'hero_level/get_key', 'lost', '{}')",
        "server slow 10", "tap " + GetParam().button});
    RunSeconds(Soon);
    // Energy is no deal.
    const bool isEarned = DBController::DB().Int(Videos) > 0 && GetParam().name != "Energy";
    // KeyByVideo gives 2, the planted deal and its own; Key gives 1, as no video has been watched.
    EXPECT_EQ(DBController::DB().Int(OpenDeals), 1 + isEarned);
    Do({"server prompt"});
    RunSeconds(20);
    // The planted deal was never made with the server, so it must bring nothing: the row Key still
    // ends at exactly one key.
    ExpectBooked();
    EXPECT_EQ(DBController::DB().Int(OpenDeals), 0);
}

namespace {

using Lines = std::vector<std::string>;

// Held puts these into its query as prop_type, so they must match the table. The row Energy writes
// the same 7 out in its SQL.
constexpr int Gold = 5, Energy = 7, Keys = 9, Books = 11;

// A player who has passed the first region and unlocked both lists of tasks, and then does more.
Lines Veteran(const Lines &more) {
    Lines lines{"sql UPDATE HeroLevel SET status = 1, locked = 0 WHERE lv <= 3",
                "sql UPDATE HeroUser SET time_total = 500", "hero select GuanYu"};
    // Each round enters the main scene again, so that the tip of the next list can be tapped away.
    for (int list = 0; list < 2; ++list)
        lines.insert(lines.end(), {"scene HeroMain", "tap SevenTipController", "tap SevenTipController"});
    lines.insert(lines.end(), more.begin(), more.end());
    return lines;
}

// Status 2 stands for claimed, as in the row DayTask; the tasks of the first day stay open.
const std::string SevenTasksClaimed = "sql UPDATE HeroSevenDayTask SET status = 2 WHERE day > 1";

// Names must be unique and of letters and digits, as GoogleTest makes test names of them, and the
// tests above ask for "Energy" by name. Fixed prizes have equal bounds, while a video pays two to
// four times as much: 2000 for a signed day become 4000 to 8000. Energy and EpicChest need a tap
// to reach their button again, and DailyGold earns its 1000 with each video.
INSTANTIATE_TEST_SUITE_P(
    Campaign, Answers,
    testing::Values(
        Action{"Key", "hero_level/get_key", Veteran({"tap key1"}), "claim", Answers::Held(Keys), 1, 1},
        Action{"KeyByVideo", "hero_level/get_key", Veteran({"tap key1"}), "more", Answers::Held(Keys), 2, 4},
        Action{"Book", "hero_level/get_book", Veteran({"tap region1/book"}), "claim", Answers::Held(Books), 1, 1},
        Action{"BookByVideo", "hero_level/get_book", Veteran({"tap region1/book"}), "more", Answers::Held(Books), 2, 4},
        Action{"Energy",
               "activity/add_energy",
               // Every date that the tests go to lies before this one, so the clock brings no energy.
               {"date 2032-01-01 09:00",
                "sql UPDATE EmpResource SET num = 4, updated_at = 2000000000 WHERE prop_type = 7", "tap region1",
                "tap city1"},
               "more",
               Answers::Held(Energy),
               10,
               10,
               {"tap city1"}},
        Action{"DailyGold",
               "activity/reward_extra_gold_by_ad",
               {"tap getGold"},
               "more",
               Answers::Held(Gold),
               1000,
               1000,
               {},
               true},
        Action{"SignDay",
               "hero_sign_ins/report_sign_in",
               {"tap sign", "tap day1"},
               "claim",
               Answers::Held(Gold),
               2000,
               2000},
        Action{"SignDayByVideo",
               "hero_sign_ins/report_sign_in",
               {"tap sign", "tap day1"},
               "more",
               Answers::Held(Gold),
               4000,
               8000},
        Action{"SignBox",
               "activity/receive_hero_reward",
               {"tap sign", "tap day1", "daily prize", "date 2030-01-01 09:00", "wait 2", "tap day2", "daily prize",
                "tap chest2"},
               "claim",
               Answers::Held(Gold),
               3000,
               3000},
        Action{"DayTask", "activity/receive_hero_day_task", Veteran({"tap btnTaskObj"}), "done",
               "SELECT count(*) FROM HeroDayTask WHERE status = 2", 1, 1},
        Action{"SevenDayTask", "hero_seven_day_challenges/receive",
               Veteran({"sql UPDATE HeroSevenDayTask SET status = 2 WHERE id = 2", "tap btnSevenObj"}), "done",
               Answers::Held(Gold), 750, 750},
        Action{"Chest", "activity/receive_hero_reward", Veteran({SevenTasksClaimed, "tap btnSevenObj", "tap chest100"}),
               "more", Answers::Held(Gold), 6000, 12000},
        Action{"EpicChest",
               "activity/receive_hero_reward",
               Veteran({SevenTasksClaimed, "tap btnSevenObj", "tap chest900"}),
               "claim",
               CountPieces,
               1,
               1,
               {"tap chest900"}}),
    Answers::Name);

}  // namespace
