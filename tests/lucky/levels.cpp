// Rents, targets and the end of a run; the levels' texts and checks; the server's answers; whole runs.
#include "app/platform/LocalServer.h"
#include "engine/format.h"
#include "engine/game.h"
#include "engine/resources.h"
#include "foundation/net/HttpHelper.h"
#include "lucky/BoardTest.h"
#include "lucky/board/Belongings.h"
#include "lucky/board/Bill.h"
#include "lucky/board/EventReward.h"
#include "lucky/board/GameController.h"
#include "lucky/board/ItemController.h"
#include "lucky/board/Offer.h"
#include "lucky/board/Outcome.h"
#include "lucky/players/ScriptedPlayer.h"
#include "lucky/records/LevelChecks.h"
#include "lucky/records/LevelText.h"
#include "lucky/records/LuckyAssetHelper.h"
#include "lucky/records/LuckyLevelDataHelper.h"
#include "lucky/records/LuckyLevelHelper.h"
#include "lucky/records/LuckyServer.h"
#include "lucky/records/LuckyUserHelper.h"
#include "lucky/rules/ParseHelper.h"
#include "lucky/rules/RuleTables.h"

namespace Orvane::Game::Lumbrell::Lucky {

namespace {

using enum PopDialogType;
using Asked = std::vector<PopDialogType>;

// Plays a level on the test board with rents small enough to work out by hand. A test rewrites the
// level's row through BeginWith, changes purse, items or symbols, and then either spins or calls
// the paying code directly. What the game asks the player to do collects in onlooker->asked, so a
// test reads the outcome from the order of dialogs as well as from purse, rent index and level
// record.
class LuckyRun : public BoardTest {
protected:
    // Starts a level of two rents of 10 and 20, each after one spin, with further changes to its row.
    void BeginWith(const std::string &changes = "lv = 1") {
        // Neither statement has a WHERE, so they touch all rows of the table. This one runs first
        // so that the caller's changes win over it. Columns it does not name, such as spin_enemys
        // or target_info, keep what an earlier BeginWith in the same test wrote.
        GameDatabase().Execute("UPDATE LuckyLevel SET pay_nums = 2, spin_nums = '1', spin_golds = '10,20', inits = ''");
        // The text is pasted straight behind SET, so it must be one or more assignments. That is
        // why the default is an assignment too and not an empty string.
        GameDatabase().Execute("UPDATE LuckyLevel SET " + changes);
        Begin();
    }

    // Spins, and gives what is asked for in the next ten seconds.
    Asked SpinAndWait() {
        // Dialogs asked for while the level was starting would otherwise stand in front of those
        // that the spin causes.
        onlooker->asked.clear();
        GameController::OnSpin();
        RunSeconds(10);
        return onlooker->asked;
    }
};

// With spin_nums and spin_golds empty, the rents come from the game's own defaults. The periods
// lie on both sides of a step: 14 and 15 differ (1000, 1500), 15 and 22 are equal, 23 rises to
// 2000. All but the first lie far beyond the three rents of pay_nums.
TEST_F(LuckyRun, RentsGoOnRisingInEndlessPlay) {
    BeginWith("pay_nums = 3, spin_nums = '', spin_golds = ''");
    for (const auto &[period, rent] : std::map<int, int>{{0, 25}, {14, 1000}, {15, 1500}, {22, 1500}, {23, 2000}}) {
        LuckyLevelHelper::SetCurrentPayIndex(period);
        EXPECT_EQ(LuckyLevelHelper::CurrentPayMoney(), rent);
    }
    // The map is walked in rising order, so this reads the number of spins for period 23.
    EXPECT_EQ(LuckyLevelHelper::CurrentSpinNum(), 10);
}

// A rule reads as spins, then '#', then kind and number. For spin 4 both rules fit and 4#a1 is
// taken; for spin 5 only 2-6#b2 is left, which gives the number 2; for spin 6 nothing is found, so
// the upper end of a range does not belong to it.
TEST_F(LuckyRun, APieceThatIsNoNumberCutsOffTheLaterRules) {
    BeginWith("spin_enemys = '2-6#b2,4#a1'");
    LuckyLevelHelper::SpinCount = 4;
    EXPECT_EQ(LuckyLevelHelper::CurrentSpinEnemy()->propType, PropType::EnemyA);
    LuckyLevelHelper::SpinCount = 5;
    EXPECT_EQ(LuckyLevelHelper::CurrentSpinEnemy()->num, 2);
    LuckyLevelHelper::SpinCount = 6;
    EXPECT_FALSE(LuckyLevelHelper::CurrentSpinEnemy());
    // The enemy rules of the first BeginWith are still in the row, as this call does not name
    // their column. Spin 4 had an enemy before, so its absence below comes from the 'x' among the
    // rents.
    BeginWith("spin_golds = '10,x'");
    EXPECT_TRUE(Logged(" Inits "));
    LuckyLevelHelper::SpinCount = 4;
    EXPECT_FALSE(LuckyLevelHelper::CurrentSpinEnemy());
}

// The first rent of 10 falls due after a single spin with an empty purse, so the run fails at
// once.
TEST_F(LuckyRun, AShortPurseFailsOnceAndAReviveSkipsTheRent) {
    BeginWith();
    EXPECT_EQ(SpinAndWait(), Asked{GameoverFailed});
    EXPECT_TRUE(GameController::StatusReason().starts_with("需支付10<金币>,当前仅0<金币>。"));
    EXPECT_FALSE(GameController::CanSpin());
    // Pausing and resuming writes the status twice, and the defeat has to survive both.
    GameController::SetStatus(GameStatus::Pause);
    GameController::SetStatus(GameStatus::Playing);
    EXPECT_TRUE(GameController::IsOver());

    // The offer can be taken from Outcome once; the second call gives nothing. The gold offered
    // equals the rent that was missed, 10.
    const Outcome::Revival revival = Outcome::OfferRevive().value();
    EXPECT_TRUE(revival.text.ends_with("<10金币>"));
    EXPECT_FALSE(Outcome::OfferRevive());
    Outcome::Revive(revival.gold);
    Settle();
    // The 10 gold are still there after the run has gone on, so the missed rent was dropped and
    // not collected from the gift.
    EXPECT_EQ(LuckyUser::Money(), 10);
    // The list was last cleared before the spin, so it begins with the one defeat and goes on with
    // the dialogs of the new period.
    EXPECT_EQ(onlooker->asked, (Asked{GameoverFailed, LevelStart, SpinInfos, SelectSymbol, SelectItem}));
}

// The bill goes through two rescues here. Too little gold leads to CashIn instead of defeat
// because the bank can be emptied; the purse then holds 9, one short of 10, and the bill moves on
// to Respin because of the drink.
TEST_F(LuckyRun, StoredGoldAndTeaSaveARunButGiveNoFreeSpin) {
    BeginWith();
    ItemController::AddItem(PropType::ItemGoodCoinBank_IG, 1);
    ItemController::AddItem(PropType::ItemFoodCoffee_IN, 1);
    Lay("aa");
    LuckyUser::UseMoney(2);
    EXPECT_EQ(SpinAndWait(), Asked{PayInfo});
    ASSERT_EQ(Bill::GetState(), Bill::State::CashIn);
    Bill::CashIn(PropType::ItemGoodCoinBank_IG);
    Bill::Close();
    EXPECT_EQ(LuckyUser::Money(), 9);
    // Closing the bill must not unlock the button, or the player would get a spin without giving
    // up the drink.
    EXPECT_FALSE(GameController::CanSpin());
    Settle();
    ASSERT_EQ(Bill::GetState(), Bill::State::Respin);
    // In the Respin state paying uses the drink and grants another spin; it does not pay the rent.
    EXPECT_TRUE(Bill::OnPay());
    EXPECT_TRUE(Offer::Open({SelectSymbol}));
    Settle();
    EXPECT_EQ(SpinAndWait(), Asked{PayInfo});
    EXPECT_TRUE(Bill::OnPay());
    // This time the rent of 10 is really paid: 17 gold before, 7 after. Though OnPay succeeded
    // twice, the index has moved just from 0 to 1.
    EXPECT_EQ(LuckyUser::Money(), 7);
    EXPECT_EQ(LuckyLevelHelper::CurrentPayIndex(), 1);
}

// The purse is filled so that cashing in the bank brings it to the rent plus left. With left 0 it
// reaches exactly 10, the rent index stays 0 and the bill waits as Covered for the player's
// decision. With left 1 it reaches 11, the rent is paid without asking and the next period starts.
TEST_F(LuckyRun, StoredGoldPaysTheRentAtOnceOnlyWhenItLeavesSomeOver) {
    for (const int left : {0, 1}) {
        BeginWith();
        ItemController::AddItem(PropType::ItemGoodCoinBank_IG, 1);
        const Ref<BlockItem> bank = ItemController::BlockItems().at(0);
        bank->propItem->storeValue = 3;
        // The bank's worth is asked of Bill::StoredGold, so the sum stays right if the rule that
        // turns storeValue into gold changes.
        LuckyUser::AddMoney(LuckyLevelHelper::CurrentPayMoney() + left - Bill::StoredGold(*bank));
        Bill::CashIn(bank->propType);
        Settle();
        EXPECT_EQ(LuckyLevelHelper::CurrentPayIndex(), left);
        EXPECT_EQ(onlooker->asked.front(), left == 0 ? PayInfo : LevelStart);
        EXPECT_EQ(Bill::GetState() == Bill::State::Covered, left == 0);
    }
}

// The check for the rent comes straight after the items are added, with no Settle between. Looking
// at the landed gold alone would end in defeat; the expected PayInfo shows that gold on its way is
// counted.
TEST_F(LuckyRun, GoldThatIsStillFlyingCountsForTheRent) {
    BeginWith();
    for (int six = 0; six < 3; ++six) ItemController::AddItem(PropType::ItemLucky6, 1);
    GameController::OnCheckForPay();
    Settle();
    EXPECT_EQ(onlooker->asked, Asked{PayInfo});
}

// An entry of overs is a symbol and, after '#', the reason given for the defeat. The period has
// one spin, so the loss of the symbol and the check for the rent meet in the same spin, yet the
// defeat may be announced once.
TEST_F(LuckyRun, LosingAVitalSymbolInTheLastSpinEndsTheRunOnce) {
    BeginWith("overs = '财富锦囊#没了'");
    SymbolController::AddSymbol(PropType::BagWealth_SG, 2);
    EXPECT_EQ(SpinAndWait(), Asked{GameoverFailed});
}

// The level has one rent and wants two apples, of which one is laid. The 2000 gold cover the rent
// of 10 and the apple's price of at most 1100.
TEST_F(LuckyRun, ALevelIsPassedWhenRentsAndTargetsAreBothDone) {
    BeginWith("target_type = 2, target_info = '<2苹果>', pay_nums = 1");
    Lay("a");
    LuckyUser::AddMoney(2000);
    ASSERT_TRUE(Bill::OnPay());
    // The last rent is paid but an apple is missing, so the level must stay Open and the best
    // level must not rise yet.
    EXPECT_EQ(LuckyLevel::GetLevel(1)->status, LuckyLevel::Open);
    EXPECT_EQ(LuckyUser::BestLevel(), 0);
    EXPECT_EQ(LuckyLevel::TargetInfo(), "<1苹果,>");

    ASSERT_TRUE(Bill::AreTargetsForSale());
    EXPECT_NEAR(Bill::PricedTargets()[0].price, 1000, 100);
    EXPECT_TRUE(Bill::Buy(Bill::PricedTargets()[0]));
    // The purchase itself writes the pass into the record. Were it written by the dialog, a player
    // who quits before it opens would lose the level.
    EXPECT_GE(LuckyLevel::GetLevel(1)->status, LuckyLevel::Passed) << "before its view opens";
    EXPECT_EQ(LuckyUser::BestLevel(), 1);
    // One more apple after the target was met must not count as another success; the two counted
    // below are already complete.
    SymbolController::AddSymbol(Apple, 1);
    Settle();
    EXPECT_EQ(onlooker->asked, (Asked{GameoverSuccessed, GameoverSuccessed}));
    EXPECT_EQ(LuckyLevel::GetLevel(1)->successed, 2) << "once for the rents and once for the targets";
}

// The target has the same form as one for owning a symbol, but the task's text speaks of clearing.
// Holding the symbol therefore does not finish it, and its leaving during the spin does. Nine
// spins in the period keep the rent out of the way.
TEST_F(LuckyRun, ATaskToRemoveCountsRemovals) {
    BeginWith("info = '清除锦囊', target_info = '<1财富锦囊>', spin_nums = '9'");
    Put(PropType::BagWealth_SG, 0, 0);
    EXPECT_FALSE(LuckyLevelHelper::IsFinshedTarget());
    Spin();
    EXPECT_TRUE(LuckyLevelHelper::IsFinshedTarget());
}

TEST_F(LuckyRun, ARemoveTokenCountsForTheTaskOnlyOnTheBoard) {
    BeginWith("info = '消除一个小偷', target_info = '<1小偷>'");
    for (const bool isOnBoard : {true, false}) {
        // Sets the finished count back. Without it the 1 from the round on the board would still
        // stand in the second round, where 0 is expected.
        LuckyLevelHelper::Inits();
        const auto thief =
            isOnBoard ? Put(PropType::PeopleThief_SG, 0, 0) : SymbolController::AddSymbol(PropType::PeopleThief_SG, 1);
        LuckyUser::AddTokens(PropType::ItemTokenRemove, 1);
        ASSERT_TRUE(Belongings::Delete(thief));
        // The token removes the thief in both rounds; the count is 1 for the thief on the board
        // and 0 for the one that is merely owned.
        EXPECT_EQ(LuckyLevel::TargetInfoData()[0].finishedNum, int(isOnBoard));
    }
}

// All rents are set as paid, so the removal of the thief is the last thing missing for a win.
// After the defeat the removal must be refused as a whole: no new best level, and the token stays
// with the player.
TEST_F(LuckyRun, ALostRunIsNotWonByARemoveToken) {
    BeginWith("info = '消除一个小偷', target_info = '<1小偷>'");
    LuckyLevelHelper::SetCurrentPayIndex(LuckyLevelHelper::PayNum());
    const auto thief = Put(PropType::PeopleThief_SG, 0, 0);
    LuckyUser::AddTokens(PropType::ItemTokenRemove, 1);
    GameController::SetStatus(GameStatus::GameoverFailed);
    EXPECT_FALSE(Belongings::Delete(thief)) << "before the panel of the defeat opens";
    EXPECT_EQ(LuckyUser::BestLevel(), 0);
    EXPECT_EQ(LuckyUser::Remove(), 1);
}

// In spin_infos '&' parts the events and '#' the fields of an event. The reward names apples
// twice, 2 and 5, yet two apples and one token arrive: the second mention of a symbol adds
// nothing.
TEST_F(LuckyRun, AnEventGivesItsRewardsOnce) {
    BeginWith(
        "spin_infos = 'id=0#type=奖励#info=<2苹果>和<1重掷代币>和<5苹果>&id=-1#type=消息#info=好', reselect_ad = 1");
    EventReward reward = EventReward::Open(SpinInfos).value();
    EXPECT_TRUE(reward.Take());
    // A second Take is refused even with the other argument, so repeated taking cannot double the
    // reward.
    EXPECT_FALSE(reward.Take(true));
    Settle();
    EXPECT_EQ(Survivors(0), "aa tokens=1");
    // The extra event exists only once the offer has been drawn again through the ad, and opening
    // it uses it up.
    EXPECT_FALSE(EventReward::Open(SpinInfosExtra));
    Offer::Open({SelectSymbol})->ReSelectByAd();
    EXPECT_TRUE(EventReward::Open(SpinInfosExtra));
    EXPECT_FALSE(EventReward::Open(SpinInfosExtra));
}

TEST_F(LuckyRun, TheQueueWaitsForEachDialog) {
    BeginWith();
    Ref<Object> dialog;
    // This handler takes the place of the one that records, so LevelStart opens without showing up
    // in asked. It hands the queue an object, and the queue goes on when that object is destroyed.
    onlooker->dialogs[LevelStart] = [&dialog](const PopDialogTypeEx &) { return dialog = NewObject("dialog"); };
    // A type without a handler opens nothing and must not hold up the queue; LevelStart behind it
    // still gets its turn.
    onlooker->dialogs.erase(LoadLevel);
    for (const PopDialogType type : {LoadLevel, LevelStart, SelectItem}) GameController::Get()->AddPopQueue(type, 1);
    RunSeconds(2);
    EXPECT_TRUE(onlooker->asked.empty());
    Destroy(dialog);
    RunSeconds(1);
    EXPECT_EQ(onlooker->asked, Asked{SelectItem});
}

// The name fills the row with the catalogue's values, so a field counts only when it stands after
// it: gold=5 before the name is overwritten and 1 remains. A line without a known name gives no
// row.
TEST_F(LuckyRun, LinesOverrideTheCatalogueInTheirOrder) {
    EXPECT_EQ(LevelText::Read("name=猫#gold=5")->each_spin_gold, 5);
    EXPECT_EQ(LevelText::Read("gold=5#name=猫")->each_spin_gold, 1);
    EXPECT_EQ(LevelText::Read("name=猫#qt=rare#sin=1")->quality_type, PropQualityType::Rare);
    EXPECT_FALSE(LevelText::Read("info=abc#price=3"));
    EXPECT_FALSE(LevelText::Read("name=没有的东西"));
    // Four lines give two rows. The first line for a symbol is kept, so the later gold=9 is
    // ignored, and a value that cannot be read is logged without losing its line.
    LuckyLevelDataHelper::InitLevelDatas(90, "name=蛋#gold=x\nname=蛋\nname=蛋#gold=9\nname=猫");
    EXPECT_TRUE(Logged("not a number"));
    const auto rows = LuckyLevelData::InitLevelsData(90);
    ASSERT_EQ(rows.size(), 2u);
    EXPECT_EQ(rows[0].each_spin_gold, 1);
    ParseHelper::PrintMissingStrings(rows);
    EXPECT_TRUE(ParseHelper::missingInfo.starts_with("蛋<蛋>-小鸡<小鸡>。"));
    ParseHelper::FindMissingItems(rows);
    EXPECT_TRUE(ParseHelper::missingItemInfo.ends_with("猫<猫>-小猫<小猫>。"));
    EXPECT_FALSE(LuckyLevelData::InitLevelsData(2).empty());
    EXPECT_TRUE(LuckyLevelData::InitLevelsData(3).empty());
}

TEST_F(LuckyRun, TheBuildRefusesALevelThatWouldNotWork) {
    const LuckyLevel sound = *LuckyLevel::GetLevel(1);
    const std::string text = Resources::Text(LevelText::Path(1)).value();
    // Checks a copy of the sound level in which at most one field, chosen through a pointer to
    // member, is replaced. The messages come back as one text, empty when there is nothing to
    // complain about.
    const auto problems = [&](const std::string &lines, std::string LuckyLevel::*field = nullptr,
                              const char *value = "") {
        LuckyLevel level = sound;
        if (field) level.*field = value;
        return Join(CheckLevel(level, lines), "\n");
    };
    // The unchanged level must pass first, so that the messages below can be put down to the
    // change made in each case.
    EXPECT_EQ(problems(text), "");
    // Each entry damages one thing and names a fragment of the message for it; other messages may
    // stand beside it. The wrong spellings glod and tilte are intended. Lines are appended without
    // a break, so the level's text has to end with one.
    const std::pair<std::string, const char *> cases[] = {
        {problems(Replace(text, "name=小鸡#gold=2\n", "")), "蛋 needs a line for AnimalBirdChick_SG"},
        {problems(text, &LuckyLevel::target_info, "<2烧饼>"), "meet a target already"},
        {problems("name=武大郎"), "too few symbols of quality 4"},
        {problems("name=水手"), "<fishs>, which has no members"},
        {problems(text + "name=织布机"), "has no effect"},
        {problems(text + "name=华佗"), "does not carry out"},
        {problems(text + "name=传国玉玺"), "sin=1"},
        {problems(Replace(text, "name=小鸡#gold=2", "name=小鸡#glod=2")), "an unknown key \"glod\""},
        {problems(text, &LuckyLevel::spin_infos, "id=1#tilte=贺"), "an unknown key \"tilte\""},
        {problems(text, &LuckyLevel::inits, "烧饼"), "武大郎"},
        {problems(text, &LuckyLevel::target_info, "<1长城>"), "a target needs"},
        {problems(text, &LuckyLevel::spin_golds, "10,,20"), "no number"},
        {problems(text, &LuckyLevel::spin_infos, "id=1#type=奖励#info=<1倚天剑>"), "weapon"},
    };
    for (const auto &[found, wanted] : cases)
        EXPECT_NE(found.find(wanted), std::string::npos) << wanted << " in " << found;
}

TEST_F(LuckyRun, FetchingAgainKeepsWhatThePlayerHasReached) {
    LuckyServer::post.Clear();
    LocalServer::Start();
    HttpUserHelper::UserRegisterOrLogin([](bool, const std::string &) {});
    // Replies arrive while the game runs, so the login needs this time before progress is written
    // to the user.
    RunSeconds(1);
    LuckyUser::RaiseBestLevel(3);
    LuckyAsset::AddMoney(25000);
    // The built-in text is read first: the next load must not take its types for repeats.
    LuckyLevelData::InitLevelsData(2);
    int answers = 0;
    // Takes any type because the four requests answer with different records. It counts into a
    // local variable, so the replies must arrive before the test ends.
    const auto count = [&answers](const auto &) { ++answers; };
    for (const char *theme : {"wudalang", "modern"}) {
        AppConstant::SetLuckyThemeCode(theme);
        LuckyUser::Reset();
        LuckyUserHelper::GetUser(count);
        LuckyLevelDataHelper::GetLevels(count);
        LuckyAssetHelper::GetLuckyAssets(count);
        LuckyLevelDataHelper::GetLuckyLevelByLvs(18, count);
        RunSeconds(1);
    }
    // Four requests for each of two themes. The second round fetches what is already stored, so
    // the checks after it show that rows were replaced and not doubled, and that the best level
    // was not lowered.
    EXPECT_EQ(answers, 8);
    EXPECT_EQ(GameDatabase().Int("SELECT count(*) FROM LuckyUser"), 1);
    EXPECT_EQ(LuckyUser::BestLevel(), 3);
    EXPECT_EQ(LuckyAsset::GetAssetNum(PropType::AsssetJinYuanBao), 2);
    EXPECT_EQ(GameDatabase().Int("SELECT count(*) FROM LuckyLevel WHERE status = -1"), 21);
    EXPECT_EQ(LuckyLevelData::GetLevelDatas(18).size(),
              LevelText::Lines(Resources::Text(LevelText::Path(18)).value()).size());
    EXPECT_EQ(LuckyLevelData::GetLevelData(18, PropType::YuXi_SP)->single, 1);
    EXPECT_NE(LuckyLevelData::GetLevelData(18, PropType::YuXi_SP)->info, "");

    int refusal = 0;
    LuckyLevelDataHelper::GetLuckyLevelByLvs(99, [&refusal](const LuckyLevel &reply) { refusal = reply.error_code; });
    RunSeconds(1);
    EXPECT_LT(refusal, 0);
    // A refusal comes as a LuckyLevel with a negative error code. It must not be stored as if it
    // were a level numbered 0.
    EXPECT_FALSE(LuckyLevel::GetLevel(0));
    LocalServer::Stop();
}

class LuckyPlayers : public SceneTest {};

// Plays 24 levels twice, 48 runs in all. Both styles get the same number for a level, so they
// differ in how they choose. The bounds leave a clear gap: at least 8 wins with thought, at most 4
// at random.
TEST_F(LuckyPlayers, EveryLevelIsPlayedToAnEndAndThoughtPays) {
    std::map<ScriptedPlayer::Style, int> wins;
    for (int lv = 1; lv <= 24; ++lv) {
        ScriptedPlayer::PrepareLevel(lv);
        for (const auto style : {ScriptedPlayer::Style::Thoughtful, ScriptedPlayer::Style::Random}) {
            const ScriptedPlayer::Result result = ScriptedPlayer::Play(lv, style, uint64_t(lv));
            EXPECT_TRUE(result.hasEnded) << "level " << lv;
            // Whatever a run dropped must match the findings of the audit, so a loss on the board
            // is named with its level.
            EXPECT_EQ(result.dropped, Audit::Findings()) << "level " << lv;
            wins[style] += result.hasWon;
        }
    }
    EXPECT_GE(wins[ScriptedPlayer::Style::Thoughtful], 8);
    EXPECT_LE(wins[ScriptedPlayer::Style::Random], 4);
}

}  // namespace

}  // namespace Orvane::Game::Lumbrell::Lucky
