// The way in, the maps, the bars, and the rules that hold without a server.
#include <gtest/gtest.h>

#include "app/platform/LocalServer.h"
#include "data/DBController.h"
#include "data/player/EmpUser.h"
#include "data/purse/EmpResource.h"
#include "engine/format.h"
#include "engine/game.h"
#include "engine/time.h"
#include "engine/tween.h"
#include "foundation/ui/Loading.h"
#include "hero/campaign/AskServer.h"
#include "hero/campaign/BezierUtils.h"
#include "hero/campaign/HeroHttpHelper.h"
#include "hero/campaign/HeroLevelKeyController.h"
#include "hero/campaign/HeroPreLoadController.h"
#include "hero/campaign/HeroRegionLevelController.h"
#include "hero/daily/HeroDaySign.h"
#include "hero/daily/HeroDayTask.h"
#include "hero/daily/HeroReward.h"
#include "hero/daily/HeroSevenDayTask.h"
#include "hero/data/HeroLevel.h"
#include "hero/data/HeroUser.h"
#include "hero/growth/HeroDevelopment.h"
#include "support/SceneTest.h"

using namespace Orvane::Game::Lumbrell;
using namespace Orvane::Game::Lumbrell::Hero;

namespace {

// Drives the app's screens by script lines against a LocalServer that can be told to refuse,
// garble, delay or lose its answers. Most tests prepare rows in the database, sign in with Arrive,
// disturb the server and tap, then compare the purse, the tables or the open dialogs. Rows that a
// screen is built from have to be changed before Arrive.
class Campaign : public SceneTest {
protected:
    void SetUp() override {
        LocalServer::Start();
        EmpUser::SetIsAgreePolicyInfo();
        HeroDaySignHelper::SetIsTodayfirstLogin(true);
    }
    // The HeroRewardRows tests further down check the rules that hold without a server, so none
    // may be left running from here.
    void TearDown() override { LocalServer::Stop(); }

    // Runs lines of a script.
    static void Do(const std::vector<std::string> &lines) {
        // Each line is run to its end before the next begins, so a wait holds back all that
        // follows it.
        for (const std::string &line : lines) RunToEnd(ScriptLine(line));
    }
    // Enters the main screen, whose pre-loader signs in.
    static void Arrive() { Do({"scene HeroMain", "wait 4", "expect no object HeroPreLoadController"}); }
};

// Two endpoints with three failures each make six rounds. In each the pre-loader has to show its
// reason, vanish, and leave the callback uncalled.
TEST_F(Campaign, ThePreLoaderEndsWithTheReasonOfAStepThatFails) {
    Enter("Login");
    bool isDone = false;
    for (const std::string endpoint : {"hero/get_hero_user", "hero_level/get_lists"}) {
        // Only a refusal shows the server's own words. An unreadable answer and a failed request
        // share one general message, although the same text was handed to the server.
        for (const auto &[failure, reason] :
             {std::pair{"refuse", "请稍后再试"}, {"nonsense", "网络数据异常！"}, {"fail", "网络数据异常！"}}) {
            Do({"server " + std::string(failure) + " " + endpoint + " 请稍后再试"});
            HeroPreLoadController::Get()->Show([&isDone](PreLoadStatusType) { isDone = true; });
            // The endpoint is put right again before the next round, and the wait gives the
            // pre-loader time to close.
            Do({std::string("wait for text:") + reason + " 5", "server answer " + endpoint, "wait 3"});
            EXPECT_FALSE(isDone || HeroPreLoadController::Current()) << failure << " " << endpoint;
        }
    }
    // With both endpoints answering again the same call has to finish, which shows that six
    // failures have left nothing behind that blocks it.
    HeroPreLoadController::Get()->Show([&isDone](PreLoadStatusType) { isDone = true; });
    RunSeconds(4);
    EXPECT_TRUE(isDone);
}

// Entering costs 5 energy whether the server refuses, garbles, fails, is late or says nothing, and
// in every case the battle has to open.
TEST_F(Campaign, ALevelIsEnteredOnceWhateverTheServerAnswers) {
    Arrive();
    float energy = EmpResource::EnergyRealValue();
    for (const std::string order : {"refuse hero_level/get 请稍后再试", "nonsense hero_level/get",
                                    "fail hero_level/get", "slow 7", "silent hero_level/get"}) {
        SCOPED_TRACE(order);
        // The wait of 8 s outlasts the slow answer of 7 s. Both ways of putting the server right
        // are sent in each round, since the order may have been of either sort.
        Do({"server " + order, "tap region1", "wait 0.5", "tap city1", "wait 8", "expect scene HeroBattlefield",
            "server prompt", "server answer hero_level/get", "scene HeroMain", "wait 1.5"});
        // The expected value is lowered inside the check, so every round is measured against the
        // one before. After five rounds 25 energy is gone, and a second payment in any round would
        // show.
        EXPECT_EQ(EmpResource::EnergyRealValue(), energy -= 5);
    }
}

TEST_F(Campaign, WhatTheServerCanNeverTakeLocksNothing) {
    Arrive();
    Database &db = DBController::DB();
    // The row is written straight into the table, as a deal left open for an endpoint that the
    // server does not have.
    db.Execute("INSERT INTO HeroOpenDeal (kind, api, number, terms) VALUES ('key', 'hero_level/gone', '1', '{}')");
    bool isFetched = false;
    // An ordinary request has to get through although the hopeless deal is waiting, and the deal
    // must be dropped instead of being kept for another try.
    HeroHttpHelper::GetHeroUser([&isFetched](bool successed, const std::string &) { isFetched = successed; });
    RunSeconds(1);
    EXPECT_TRUE(isFetched);
    EXPECT_EQ(db.Int("SELECT count(*) FROM HeroOpenDeal"), 0);

    // The form of this report cannot be parsed. Entering the main screen has to log that and
    // delete the row, or it would come up again on each visit.
    db.Execute("INSERT INTO HeroOpenReport (number, form) VALUES ('2', 'half a')");
    Enter("HeroMain");
    EXPECT_TRUE(Logged("cannot be read"));
    EXPECT_EQ(db.Int("SELECT count(*) FROM HeroOpenReport"), 0);
}

// The list is asked for before the battle and so knows nothing of the win. It is held back while
// the battle lasts and stored afterwards, when it must not lower the best level from 1.
TEST_F(Campaign, AListOfLevelsThatWaitedForTheBattleDoesNotTakeItsWinBack) {
    Arrive();
    bool isStored = false;
    Do({"server slow 3"});
    // A null reply leaves isStored false, so the flag tells whether a list was really taken over.
    HeroHttpHelper::GetHeroLevelLists(0, [&isStored](const HeroLevelDatas *reply) { isStored = reply; });
    // The short wait lets the slow request go out before the server is made prompt again. Its
    // answer is due after 3 s, in the middle of the battle, and the check comes after more than 4.
    Do({"wait 0.2", "server prompt", "hero enter 1", "wait 4"});
    EXPECT_FALSE(isStored);
    Do({"daily win 0", "wait 1"});
    EXPECT_TRUE(isStored);
    EXPECT_EQ(HeroLevel::BestLevelId(), 1);
}

TEST_F(Campaign, EveryCityOfEveryMapCanBeTapped) {
    Arrive();
    for (const HeroRegion &region : HeroRegion::GetRegions()) {
        HeroRegionLevelController::Get()->Show(region);
        // Only locked cities are tapped. They answer with a message and leave the map open, so the
        // next city of the same region can follow at once.
        for (const HeroLevel &level : HeroLevel::GetHeroRegionLevels(region.region_type))
            if (level.locked > 0) Do({"tap city" + std::to_string(level.lv), "wait for text:还没有解锁！ 1"});
        Do({"tap close"});
        EXPECT_FALSE(HeroRegionLevelController::IsShowed());
    }
}

// The tween should take one second, yet after two seconds behind the key dialog it has not
// arrived. It stands still while the dialog is open and runs to its end once that is closed.
TEST_F(Campaign, TheBarWorksAfterADialogAndTheTweensGoOnAfterAKey) {
    // Level 1 is marked as passed before the main screen is built, so that key1 is there to be
    // tapped.
    DBController::DB().Execute("UPDATE HeroLevel SET status = 1 WHERE lv = 1");
    Arrive();
    const Ref<Object> mover = NewObject("mover");
    Tweens::MoveX(mover, 1, 1);
    Do({"tap key1", "wait 2"});
    EXPECT_LT(mover->Position().x, 1);
    Do({"tap close", "wait 2"});
    EXPECT_EQ(mover->Position().x, 1);

    Do({"tap toWeapons", "wait 0.5"});
    EXPECT_FALSE(FindFirst<Loading>());
    // The end of a dialog is reported by hand while another screen is shown. The bar has to go on
    // working after that.
    BaseDialogController::OnExitDialog();
    Do({"tap toMain", "wait 0.1"});
    // The mover belonged to the scene that was left, so its loss proves that the main screen was
    // loaded again.
    EXPECT_FALSE(mover) << "the scene was not entered anew";
}

// The second call comes when the first has been answered and noted. Its callback must not run, or
// the reward would be handed out twice.
TEST_F(Campaign, ALevelsTreasureBoxIsNotedOnce) {
    DBController::DB().Execute("UPDATE HeroLevel SET status = 1 WHERE lv = 1");
    Arrive();
    int answers = 0;
    for (int times = 0; times < 2; ++times) {
        HeroHttpHelper::HeroOpenTreasureBox(1, 200, 1, 1, [&answers](HeroLevelDatas &) { ++answers; });
        RunSeconds(1);
    }
    EXPECT_EQ(answers, 1);
    EXPECT_EQ(HeroLevel::GetLevel(1).value().treasure_box, 1);
}

// The claim is answered after 8 s, but the main screen is entered anew after about one, and so
// builds its list without the key. When the answer has come, a tap on key1 must open nothing.
TEST_F(Campaign, ALateKeyIsShownAsTakenInAListThatWasBuiltSince) {
    DBController::DB().Execute("UPDATE HeroLevel SET status = 1 WHERE lv = 1");
    Arrive();
    Do({"server slow 8", "tap key1", "tap claim", "wait 1", "server prompt", "scene HeroMain", "wait 9", "tap key1"});
    EXPECT_FALSE(HeroLevelKeyController::Current());
}

// The claim for the first video is lost, so the gold stays as it was. The claim for the second
// comes upon that open deal, and both have to be paid: the gold rises and level 1 has at least 2
// in key.
TEST_F(Campaign, AVideoIsPaidAlsoWhenItsClaimFindsAnotherDealLost) {
    DBController::DB().Execute("UPDATE HeroLevel SET status = 1 WHERE lv = 1");
    Arrive();
    const float gold = EmpResource::GoldRealValue();
    Do({"tap getGold", "server lose activity/reward_extra_gold_by_ad 3", "tap more", "wait 5",
        "tap GoldInfoController/panel/close"});
    ASSERT_EQ(EmpResource::GoldRealValue(), gold);
    Do({"tap key1", "tap more", "wait 5"});
    EXPECT_GT(EmpResource::GoldRealValue(), gold);
    EXPECT_GE(HeroLevel::GetLevel(1).value().key, 2);
}

TEST_F(Campaign, LateAnswersAboutTheTreeTakeNothingBack) {
    Database &db = DBController::DB();
    // The comparisons yield 1 or 0 in SQL, so steps 1 to 14 and the talents 1 and 2 count as
    // bought, and the rest as open.
    db.Execute("UPDATE HeroDevelopment SET main_status = main_index < 15, master_status = master_index IN (1, 2)");
    Arrive();
    Do({"bag hold MainGold 10000"});
    // The answer about the first comes after that about the second, which the server's tree has offered meanwhile.
    for (const auto &[first, payment, second] :
         {std::tuple<std::string, std::string, std::string>{"step15", "byGold", "step16"},
          {"talent3", "byBook", "talent4"}})
        Do({"scene HeroDevelopment", "wait 1", "scroll " + first, "tap " + first, "server slow 25", "tap " + payment,
            "wait 7", "server prompt", "scene HeroDevelopment", "wait 1", "scroll " + second, "tap " + second,
            "tap byVideo", "wait 25"});
    EXPECT_EQ(db.Int("SELECT ck_up FROM HeroUser WHERE played = 1"), 70);
    EXPECT_EQ(db.Int("SELECT chicken + drop_chicken FROM HeroDevelopmentMaster"), 2);
    // The later step and talent of each pair must remain the best, although the answers about step
    // 15 and talent 3 come in after theirs.
    EXPECT_EQ(std::pair(HeroDevelopment::MainBestIndex, HeroDevelopment::MasterBestIndex), std::pair(16, 4));

    // A copy of the hero comes after the answer about a talent.
    Do({"server slow 12", "scene HeroHero", "tap guanyu", "server prompt", "scene HeroDevelopment", "wait 1",
        "scroll talent5", "tap talent5", "tap byGold", "wait 15"});
    // The copy of the hero was asked for before talent 5 was bought and arrives after it. Writing
    // it over the tables must not clear the talent.
    EXPECT_EQ(db.Int("SELECT player_spdup FROM HeroDevelopmentMaster"), 1);

    // So does a tree that was asked for before a step was bought.
    Do({"bag hold MainGold 5000", "server slow 12", "scene HeroDevelopment", "wait 0.5", "server prompt",
        "scene HeroDevelopment", "wait 1", "scroll step17", "tap step17", "tap byGold", "wait 15"});
    // The 14 steps prepared at the start and the steps 15, 16 and 17 bought since make 17. An old
    // tree that took back the last purchase would leave 16.
    EXPECT_EQ(db.Int("SELECT sum(main_status) FROM HeroDevelopment"), 17);
}

// The time of a run may advance only in a battle, so the seconds spent signing in and waiting on
// the main screen must not be added.
TEST_F(Campaign, TheClockOfARunStandsOutsideTheBattle) {
    const float time = HeroUser::Time();
    Arrive();
    EXPECT_EQ(HeroUser::Time(), time);
}

TEST(HeroPaths, HaveTheEndAndNotTheStart) {
    // The three points are the start, the one that bends the path, and the end. Two steps fall at
    // one half and at one: the half gives 0.5 * (2, 4) + 0.25 * (4, 0) = (2, 2), and the last is
    // the end itself.
    const std::vector<Vec2> dots = BezierUtils::GetBeizerList({0, 0}, {2, 4}, {4, 0}, 2);
    ASSERT_EQ(dots.size(), 2u);
    EXPECT_EQ(dots[0], Vec2(2, 2));
    EXPECT_EQ(dots[1], Vec2(4, 0));
    EXPECT_TRUE(BezierUtils::GetBeizerList({0, 0}, {2, 4}, {4, 0}, 0).empty());
}

// Starts no LocalServer, so rewards and tasks have to come from the tables on the device.
class HeroRewardRows : public SceneTest {};

TEST_F(HeroRewardRows, AClaimNamesEachIdOnceAndMarksOnlyItsOwnSource) {
    const std::vector<HeroReward> daily = HeroReward::GetHeroRewards(HeroEquipmentSourceType::DailyTask);
    // The same reward handed in twice appears once in the list of ids, and the order is kept.
    EXPECT_EQ(JoinedIds<HeroReward>({daily[0], daily[0], daily[1]}), Format("{0},{1}", daily[0].id, daily[1].id));
    ASSERT_EQ(daily.back().value, 100);
    HeroReward::UpdateStatus(daily.back());
    // One call marks two rows, while the first row of the seven-day challenge stays open. The
    // source is therefore part of what UpdateStatus matches.
    EXPECT_EQ(DBController::DB().Int("SELECT count(*) FROM HeroReward WHERE status = 1"), 2);
    EXPECT_EQ(HeroReward::GetHeroRewards(HeroEquipmentSourceType::SevenDayChallenge).front().status, HeroReward::Open);
}

// Within one play day a second read must return what was claimed. Only a new play day opens the
// rewards again and counts the day up.
TEST_F(HeroRewardRows, WithoutAServerTheTablesBeginAnewEachPlayDay) {
    constexpr auto Daily = HeroEquipmentSourceType::DailyTask;
    const HeroReward first = HeroReward::GetLocalRewards(Daily).front();
    // With true as the first argument at least double the amount is given out.
    EXPECT_GE(RewardHelper::ReceiveLocally(true, {first}).resp.at(0).prop_num, 2 * first.prop_num);
    HeroDayTask login = DayTask::GetLocalTasks().front();
    EXPECT_EQ(login.status, Task::Done);
    login.status = Task::Claimed;
    HeroDayTask::UpdateStatus(login);
    const int day = HeroSevenDayTaskInfo::GetLocalTasks().day;
    EXPECT_EQ(HeroReward::GetLocalRewards(Daily).front().status, HeroReward::Claimed);
    EXPECT_EQ(DayTask::GetLocalTasks().front().status, Task::Claimed);

    RunToEnd(ScriptLine("date 2030-01-01 09:00"));
    EXPECT_EQ(HeroReward::GetLocalRewards(Daily).front().status, HeroReward::Open);
    // The login task is done again at once, since being there is all it asks, but it is not yet
    // claimed.
    EXPECT_EQ(DayTask::GetLocalTasks().front().status, Task::Done);
    EXPECT_EQ(HeroSevenDayTaskInfo::GetLocalTasks().day, day + 1);
}

TEST_F(HeroRewardRows, WithoutAServerTheChallengeCountsFromThePlayersRows) {
    // Two levels are passed, so of the level tasks exactly those that ask for one or two may come
    // out as done.
    DBController::DB().Execute("UPDATE HeroLevel SET status = 1, locked = 0 WHERE lv <= 2");
    for (HeroSevenDayTask &task : HeroSevenDayTask::GetHeroTasks()) {
        SCOPED_TRACE(task.name);
        // Local works out the status from the player's tables and writes it into the task, which
        // is why the loop needs a reference that can be changed.
        task.Local();
        // A new player's purse is below every task for gold.
        const bool isDone =
            task.task_type == SevenTaskType::Login || (task.task_type == SevenTaskType::Level && task.done_num <= 2);
        EXPECT_EQ(task.status, isDone ? Task::Done : Task::Running);
    }
    const HeroRewards boxes = HeroReward::GetLocalSignRewards(HeroEquipmentSourceType::DailySign);
    // Without this check, front and back below would be read from an empty list.
    ASSERT_FALSE(boxes.rewards.empty());
    EXPECT_EQ(std::pair(boxes.rewards.front().value, boxes.rewards.back().value), std::pair(2, 10));
}

}  // namespace
