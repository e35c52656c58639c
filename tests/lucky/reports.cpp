// What serves those who write levels, and the snapshot of a symbol.
#include "engine/game.h"
#include "foundation/ui/Timer.h"
#include "lucky/records/LuckyAssetHelper.h"
#include "lucky/records/LuckyCache.h"
#include "lucky/records/LuckyKingPropSymbolHelper.h"
#include "lucky/records/LuckyLevelData.h"
#include "lucky/records/LuckyLevelDataHelper.h"
#include "lucky/records/LuckyServer.h"
#include "lucky/records/LuckyUserHelper.h"
#include "lucky/rules/BlockTypeHelper.h"
#include "lucky/rules/ParseHelper.h"
#include "lucky/rules/RuleTables.h"
#include "support/SceneTest.h"

namespace Orvane::Game::Lumbrell::Lucky {
namespace {

class LuckyReports : public SceneTest {
protected:
    // A level's line.
    static LuckyLevelData Line(const std::string &name, const std::string &info) {
        LuckyLevelData line;
        line.name = name;
        line.info = info;
        return line;
    }
};

TEST_F(LuckyReports, AMissingSymbolIsLoggedOnceWithTheFirstLineThatNamesIt) {
    testing::internal::CaptureStderr();
    // 牛奶 is named by the first two lines, and 狗 is the name of the second, so one report is due:
    // 牛奶, under the first line's name 猫. The third line repeats the name 猫, and its 熊 brings no
    // report either.
    ParseHelper::PrintMissingStringsCopy(
        {Line("猫", "消除<牛奶,狗>"), Line("狗", "消除<牛奶>"), Line("猫", "消除<熊>")});
    const std::string log = testing::internal::GetCapturedStderr();
    EXPECT_NE(log.find("缺失的字符串: 牛奶，对应的 name: 猫"), std::string::npos) << log;
    // find and rfind meet at one place only when the phrase stands once in the log; the check
    // above has already ruled out that both found nothing.
    EXPECT_EQ(log.find("缺失的字符串"), log.rfind("缺失的字符串")) << log;
}

TEST_F(LuckyReports, OnlyDevelopersAreToldWhatALevelLacks) {
    const auto check = [] {
        testing::internal::CaptureStderr();
        ParseHelper::PrintMissingStrings({Line("猫", "消除<牛奶,狗>")});
        return testing::internal::GetCapturedStderr();
    };
    EXPECT_EQ(check(), "");
    // The cast switches the flag between two calls with the same input: silence before, a report
    // after. The 2 in that report stands for 牛奶 and 狗, neither of which has a line here.
    const_cast<Options &>(GameOptions()).developer = true;
    const std::string log = check();
    EXPECT_NE(log.find("配置错误的道具数量：2"), std::string::npos) << log;
    EXPECT_NE(log.find("，对应的来源: 猫<猫>-牛奶<牛奶>\n"), std::string::npos) << log;
}

TEST_F(LuckyReports, TheMoneyNamesAreSentOnlyWhileTheCatalogueIsEmpty) {
    std::vector<std::string> names;
    // The stub keeps the value of the first field and never calls the callback, so the sending
    // must not wait for an answer.
    LuckyServer::post.Replace([&names](const std::string &, HttpFields fields, LuckyServer::Callback) {
        names.push_back(*fields.at(0).second);
    });
    BlockTypeHelper::AddRemote();
    EXPECT_TRUE(names.empty());
    GameDatabase().Execute("DELETE FROM LuckyPropSymbol");
    BlockTypeHelper::AddRemote();
    EXPECT_EQ(std::ranges::count(names, "毕业生"), 1);
    EXPECT_EQ(std::ranges::count(names, "武大郎"), 0);

    // exchange takes the names sent so far and empties the list that the stub still writes to, so
    // the delayed run can be compared with the immediate one, order included.
    const std::vector<std::string> atOnce = std::exchange(names, {});
    TimerController::Get()->Run(BlockTypeHelper::DelayAddRemote());
    RunSeconds(2);
    // One of the two seconds is the wait, so about ten names in the other means a gap of roughly a
    // tenth of a second.
    EXPECT_NEAR(double(names.size()), 10, 2) << "one by one, after a second";
    RunSeconds(30);
    EXPECT_EQ(names, atOnce);
}

TEST_F(LuckyReports, ARequestThatCannotBeBuiltIsLoggedAndCallsNobody) {
    // The throw takes the place of the request itself, so each of the three helpers has to catch
    // it, log it under its own prefix and leave any callback alone.
    LuckyServer::post.Replace(
        [](const std::string &, HttpFields, LuckyServer::Callback) { throw std::runtime_error("no line"); });
    LuckyUserHelper::GetUser([](const LuckyUser &) { ADD_FAILURE(); });
    LuckyAssetHelper::GetLuckyAssets([](const LuckyAssetHelper &) { ADD_FAILURE(); });
    LuckyAssetHelper::LuckyAssetsStore(PropType::AsssetJinKaoLu, "金烤炉", 1, 1);
    for (const std::string name : {"get_lucky_user/get接口错误", "GetLuckyAssets/get接口错误", "lucky_assets/store"})
        EXPECT_TRUE(Logged(name + ": no line"));
}

TEST_F(LuckyReports, TheCatalogueIsSortedByQualityAndALineTellsItsPrice) {
    const LuckyKingPropSymbolHelper sorted;
    EXPECT_EQ(std::ranges::count(sorted.NormalProps, "猫", &BaseProp::name), 1);
    EXPECT_EQ(std::ranges::count(sorted.PerfectProps, "凤凰", &BaseProp::name), 1);
    EXPECT_EQ(LuckyKingPropSymbolHelper::GetRandomProps().size(), 3u);
    LuckyLevelDataHelper::InitLevelDatas(1, "name=猫#price=70");
    EXPECT_EQ(LuckyLevelData::GetLevelDataPrice(PropType::AnimalFarmCat_SN), 70);
    // No level line names 牛奶, and a type without a line has the price 0 rather than failing.
    EXPECT_EQ(LuckyLevelData::GetLevelDataPrice(PropType::FoodMilk_SN), 0);
}

TEST_F(LuckyReports, TheCopyOfASnapshotKeepsSpinsAndDropsKeyAndEarnings) {
    LuckyCache cache(Line("猫", "消除<牛奶>"), false);
    // All three fields get 3, so a 0 in the copy shows a field that Copy left out, and a 3 one
    // that it carried over.
    cache.lucky_cache_id = cache.spinCount = cache.earningsGold = 3;
    const LuckyCache copy = cache.Copy();
    EXPECT_EQ(copy.info, "消除<牛奶>");
    EXPECT_EQ(copy.spinCount, 3);
    EXPECT_EQ(copy.lucky_cache_id, 0);
    EXPECT_EQ(copy.earningsGold, 0);
}

}  // namespace
}  // namespace Orvane::Game::Lumbrell::Lucky
