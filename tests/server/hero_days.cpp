// The hero's campaign and his days: what is claimed once, what comes again, and when.
#include "data/purse/EmpResource.h"
#include "hero/campaign/Book.h"
#include "hero/daily/GoldInfo.h"
#include "hero/daily/HeroDaySign.h"
#include "hero/daily/HeroDayTask.h"
#include "hero/daily/HeroReward.h"
#include "hero/daily/HeroSevenDayTask.h"
#include "hero/data/HeroData.h"
#include "hero/data/HeroLevelData.h"
#include "server/ServerTest.h"

namespace Orvane::Game::Lumbrell {
namespace {

using namespace Hero;

// Claims the hero's rewards as the device would. The tests set up the device's progress through
// Player, and the server keeps its claims in a table of its own.
class HeroDays : public ServerTest {
protected:
    // Signs the day that is due, and answers which of the seven it was.
    int Sign() {
        // Here NoEnabled marks the rows that can be signed now. If there are several, their ids go
        // into one report, joined by commas, and the day is that of the last. With none due the
        // result is 0.
        std::string ids;
        int day = 0;
        for (const HeroDaySign &row : Ask<HeroDaySigns>("hero_sign_ins/get_sign_in_lists").daily_signs) {
            if (row.status != DailyStatue::NoEnabled) continue;
            ids += (ids.empty() ? "" : ",") + std::to_string(row.id);
            day = row.day;
        }
        EXPECT_EQ(Ask("hero_sign_ins/report_sign_in", {{"ids", ids}, {"watch_ad", "0"}}).error_reason, "");
        return day;
    }
    // The rewards of a source.
    HeroRewards Rewards(int source) {
        return Ask<HeroRewards>("activity/get_hero_reward", {{"source_type", std::to_string(source)}});
    }
    // Claims one reward.
    RewardHelper Receive(int id, const std::string &ad = "0") {
        return Ask<RewardHelper>("activity/receive_hero_reward", {{"ids", std::to_string(id)}, {"watch_ad", ad}});
    }
};

TEST_F(HeroDays, RefusesWhatIsNotDueWithAReason) {
    // Levels 1 to 3 are won and the key of level 2 is already taken. That makes level 4 too early
    // and level 2 a second claim, while the other calls name a count, level, region or id that is
    // not to be had, or tasks that were never started.
    Player().Execute("UPDATE HeroLevel SET status = 1 WHERE lv <= 3");
    Player().Execute("UPDATE HeroLevel SET key = 1 WHERE lv = 2");
    const struct {
        std::string path;
        FormFields fields;
    } refused[] = {
        {"hero_level/get_key", {{"lv", "4"}, {"key_num", "1"}}},
        {"hero_level/get_key", {{"lv", "2"}, {"key_num", "1"}}},
        {"hero_level/get_key", {{"lv", "1"}, {"key_num", "5"}}},
        {"hero_level/get_key", {{"lv", "99"}, {"key_num", "1"}}},
        {"hero_level/get_book", {{"region_type", "1"}, {"watch_ad", "0"}}},
        {"hero_level/get_book", {{"region_type", "0"}, {"watch_ad", "2"}}},
        {"activity/add_energy", {{"num", "-5"}}},
        {"hero_sign_ins/report_sign_in", {{"ids", "2"}, {"watch_ad", "0"}}},
        {"activity/receive_hero_reward", {{"ids", "1"}}},
        {"activity/get_hero_reward", {{"source_type", "2"}}},
        {"activity/get_hero_day_tasks", {}},
        {"hero_seven_day_challenges/receive", {{"id", "1"}}},
    };
    for (const auto &[path, fields] : refused) {
        const BaseModel reply = Ask(path, fields);
        EXPECT_LT(reply.error_code, 0) << path;
        // A wrong signature would also give a negative code and hide that the rule itself was
        // never reached.
        EXPECT_NE(reply.error_code, int(RefusalCode::Signature)) << path;
    }
    EXPECT_EQ(Own().Int("SELECT count(*) FROM ServerClaim"), 0);
}

TEST_F(HeroDays, KeysBooksAndTreasureComeOnceAndStayInTheList) {
    Player().Execute("UPDATE HeroLevel SET status = 1 WHERE lv <= 3");
    const FormFields key{{"lv", "3"}, {"key_num", "3"}}, book{{"region_type", "0"}, {"watch_ad", "0"}},
        box{{"lv", "3"}, {"gold", "9"}, {"dp_weapon", "1"}, {"dp_armour", "0"}, {"watch_ad", "0"}};
    EXPECT_EQ(Ask("hero_level/get_key", key).error_code, 0);
    EXPECT_EQ(Ask<Book>("hero_level/get_book", book).book, 6);
    EXPECT_EQ(Ask("hero_level/open_treasure_box", box).error_code, 0);
    EXPECT_EQ(Ask("hero_level/get_key", key).error_reason, "已领取！");
    EXPECT_EQ(Ask("hero_level/get_book", book).error_reason, "已领取！");
    EXPECT_EQ(Ask("hero_level/open_treasure_box", box).error_reason, "已领取！");
    // Level 3 is the third row. The device's own row still has no key, book or box, because the
    // server does not write there; it has to add its own claims to the list.
    const HeroLevelData third = Ask<HeroLevelDatas>("hero_level/get_lists", {{"lv", "0"}}).lists.at(2);
    EXPECT_EQ(std::tuple(third.status, third.key, third.book, third.treasure_box), std::tuple(1, 3, 6, 1));
    EXPECT_GT(third.duration, 0);
}

TEST_F(HeroDays, KeysByVideoCountForTheTaskOfVideos) {
    Player().Execute("UPDATE HeroLevel SET status = 1 WHERE lv <= 2");
    // The day's tasks must be started first, or the request for them is refused.
    Ask("hero/active_task", {{"type", "today"}});
    const auto videos = [this] {
        const DayTask reply = Ask<DayTask>("activity/get_hero_day_tasks");
        return std::ranges::find(reply.day_tasks, DayTaskType::Video, &HeroDayTask::type)->now_num;
    };
    Ask("hero_level/get_key", {{"lv", "1"}, {"key_num", "1"}});
    EXPECT_EQ(videos(), 0);
    // Three keys are the reward for a video and one key is not, so only this claim moves the task
    // on, and by one rather than by three.
    Ask("hero_level/get_key", {{"lv", "2"}, {"key_num", "3"}});
    EXPECT_EQ(videos(), 1);
}

TEST_F(HeroDays, TheChosenHeroKeepsHisSlotsAndTotals) {
    // The comparison in brackets marks hero 3 alone as chosen. The slot and the total are taken
    // from the device's row, but its hp of 1 is not: the reply has 230.
    Player().Execute("UPDATE HeroUser SET played = (hero_type = 3), eqid_shoe = 12, kill_total = 77, hp = 1");
    const HeroUser hero = Ask<HeroData>("hero/get_hero_user").hero_data;
    EXPECT_EQ(std::tuple(hero.name, hero.eqid_shoe, hero.kill_total, hero.hp, hero.pus),
              std::tuple("吕布", 12, 77, 230, 0));
}

TEST_F(HeroDays, EnergyGrowsToThirtyAndLosesNothingAbove) {
    // Ten are added up to the limit of 30: 4 becomes 14 and 25 stops at 30. Who already holds 38
    // keeps 38 and is not cut down to the limit.
    for (const auto &[held, expected] : {std::pair{4, 14}, {25, 30}, {38, 38}}) {
        Player().Execute("UPDATE EmpResource SET num = ? WHERE prop_type = 7", held);
        EXPECT_EQ(Ask<EmpResource>("activity/add_energy", {{"num", "10"}}).num, expected);
    }
}

TEST_F(HeroDays, TheDayTurnsAtLocalMidnight) {
    Sign();
    for (int left = 2; left >= 0; --left) EXPECT_EQ(Ask<GoldInfo>("activity/reward_extra_gold_by_ad").ad_num, left);
    // One second before midnight both the videos and the signing are still used up; at midnight
    // itself the second day can be signed and all three videos are back.
    now += 8 * Hour - 1;
    EXPECT_LT(Ask("activity/reward_extra_gold_by_ad").error_code, 0);
    EXPECT_EQ(Ask("hero_sign_ins/report_sign_in", {{"ids", "2"}, {"watch_ad", "0"}}).error_reason,
              "今日已签到,明日再来");
    now += 1;
    EXPECT_EQ(Sign(), 2);
    EXPECT_EQ(Ask<GoldInfoResp>("activity/get_extra_gold_by_ad").resp.ad_num, 3);
}

TEST_F(HeroDays, TheWeekBeginsAgainAndTheBoxesWaitUntilTheyAreEmptied) {
    // A day is left out between any two signings, and the count goes on all the same. After the
    // seventh day it begins again, so the twelve signings end on day 5.
    for (int signs = 0; signs < 12; ++signs) {
        EXPECT_EQ(Sign(), signs % 7 + 1);
        now += 2 * Day;
    }
    // Twelve days are signed, but the boxes up to 10 are not emptied yet, so the list has to stay
    // with them. Claiming each one here is what lets the next list appear below.
    for (const HeroReward &box : Rewards(3).rewards) {
        EXPECT_LE(box.value, 10);
        const RewardHelper reply = Receive(box.id, "1");
        ASSERT_EQ(reply.resp.size(), box.Contents().size());
        // With a video the contents are multiplied by 2 to 4, but a piece is given just once. The
        // sizes are compared first, so that index 0 exists in both lists.
        const int factor = reply.resp[0].prop_num / box.Contents()[0].prop_num;
        EXPECT_EQ(reply.resp[0].prop_type, box.Contents()[0].prop_type);
        EXPECT_TRUE(HeroReward::IsPiece(box.prop_type) ? factor == 1 : factor >= 2 && factor <= 4);
    }
    EXPECT_EQ(Own().Int("SELECT count(*) FROM ServerPiece WHERE quality_type = 4"), 1);
    const HeroRewards next = Rewards(3);
    // The next list begins with the box for 12, which the twelve signings have already opened,
    // while its last box still waits.
    EXPECT_EQ(
        std::tuple(next.value, next.rewards.front().value, next.rewards.front().status, next.rewards.back().status),
        std::tuple(12, 12, HeroReward::Open, HeroReward::Locked));
}

TEST_F(HeroDays, TasksOpenDayByDayAndTheChallengeEnds) {
    // Both sets of tasks have to be started before anything in them can be claimed.
    Ask("hero/active_task", {{"type", "seven"}});
    Ask("hero/active_task", {{"type", "today"}});
    const auto receive = [this](const char *id) {
        return Ask<HeroSevenDayTaskInfo>("hero_seven_day_challenges/receive", {{"id", id}});
    };
    EXPECT_EQ(Ask<HeroSevenDayTaskInfo>("hero_seven_day_challenges/get_lists").day, 0);
    EXPECT_EQ(receive("1").day, 1);
    EXPECT_EQ(receive("1").error_reason, "已领取！");
    EXPECT_EQ(receive("8").error_reason, "任务尚未完成！");
    EXPECT_EQ(Ask("activity/receive_hero_day_task", {{"id", "2"}}).error_reason, "任务尚未完成！");
    // The first of the day's tasks is done from the start and brings 10 points.
    EXPECT_EQ(Task::Points(Ask<DayTask>("activity/receive_hero_day_task", {{"id", "1"}}).day_tasks), 10);
    // On the seventh day the value of source 6 stands at 0, and task 8, which was too early on the
    // first day, can be claimed. One day more and the whole challenge is over, whatever the task.
    now += 6 * Day;
    EXPECT_EQ(Rewards(6).value, 0);
    EXPECT_EQ(receive("8").day, 7);
    now += Day;
    EXPECT_EQ(receive("15").error_reason, "七天挑战已经结束！");
}

}  // namespace
}  // namespace Orvane::Game::Lumbrell
