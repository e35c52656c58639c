/*
 * Checks how the Chinese rule texts of symbols, items and assets are read into typed orders, and
 * how the catalogue behind them is looked up, seeded and cut for the screen. The fixture loads the
 * shipped tables, fills the group words and puts an in-memory database and a fixed random seed
 * under each test. Two tables of texts with their expected fields drive the grammar checks through
 * RuleReport, while later tests replace single ruleHooks to supply symbols, items or answers.
 * Theme, catalogue and parsed symbols are shared state, so SetUp sets them anew before each test.
 */
#include <gtest/gtest.h>

#include <chrono>
#include <cstdlib>
#include <filesystem>
#include <map>
#include <set>
#include <span>
#include <tuple>

#include "engine/database.h"
#include "engine/log.h"
#include "engine/resources.h"
#include "engine/storage.h"
#include "engine/time.h"
#include "lucky/rules/AsssetOrderParser.h"
#include "lucky/rules/BlockTypeHelper.h"
#include "lucky/rules/Catalogue.h"
#include "lucky/rules/ItemOrderRegexParser.h"
#include "lucky/rules/ParseHelper.h"
#include "lucky/rules/PropItemOrderParser.h"
#include "lucky/rules/PropSymbolOrderParser.h"
#include "lucky/rules/RuleHooks.h"
#include "lucky/rules/RuleReport.h"
#include "support/SceneTest.h"

namespace {

using namespace Orvane::Game::Lumbrell;
using namespace Lucky;

// Built once, before any test runs. The folder holds both the tables that ReadCatalogue loads and
// known-clauses.txt, the list that the findings of FindUnknown are compared with.
const std::string tables = Resources::ProjectPath("src/lucky/rules");

// GoogleTest makes a new fixture object for each test, so the database member starts empty every
// time, while the catalogue, the theme and the hooks live outside it and have to be set in SetUp.
class LuckyRules : public SceneTest {
protected:
    void SetUp() override {
        // The catalogue goes in first, since the names in rule texts are looked up in it. The
        // group words follow, so that a word such as <birds> can be expanded.
        UseCatalogue(ReadCatalogue(tables));
        RuleReport::FillGroups();
        for (const RecordClass *record : AllRecords()) database.MakeTable(*record);
        // std::ref passes on the fixture's own database, so rows written by the tested code can be
        // counted here afterwards through the same object.
        ruleHooks.GetDatabase.Replace([this] { return std::ref(database); });
        AppConstant::SetLuckyThemeType(ThemeType::WuDaLang);
        // Parsed symbols are kept between calls, as EachTypeIsParsedOnce shows. Without the reset,
        // a symbol parsed by one test could answer for its type in the next.
        PropSymbolOrderParserHelper::Reset();
        // With a fixed seed the draws come in the same order on every run, so a failure that
        // depends on one can be met again.
        Random::Seed(7);
    }

    // SQLite keeps a :memory: database only while its connection is open, so the tables vanish
    // with the fixture.
    Database database{":memory:"};
};

// Gives a symbol with a type and a text and nothing parsed yet. The type is the cat's throughout;
// tests compare it with parentType and match it in their hook.
std::shared_ptr<LuckyPropSymbol> SymbolWith(const std::string &info) {
    const auto symbol = std::make_shared<LuckyPropSymbol>();
    symbol->type = PropType::AnimalFarmCat_SN;
    symbol->info = info;
    return symbol;
}

// The kinds of a symbol's rules by the list that they are filed in.
std::string Filed(const LuckyPropSymbol &symbol) {
    // The array fixes the order of the output: rules come out by list, not by their place in the
    // text. A text with self-removal first and a spin rule second still gives "spin 29, self 17,
    // ".
    const std::pair<const char *, const LuckyPropSymbol::Orders *> lists[] = {
        {"once", &symbol.oneTimeDatas},
        {"spin", &symbol.spinDatas},
        {"become", &symbol.becomeDatas},
        {"enhance", &symbol.enhanceNeighbourDatas},
        {"enhanced", &symbol.neighbourEnhanceDatas},
        {"removed", &symbol.beRemovedDatas},
        {"remove", &symbol.removeNeighbourDatas},
        {"self", &symbol.selfRemoveDatas},
        {"final", &symbol.finalDatas}};
    std::string text;
    // The number is the order's type as an int. Every entry ends with a comma and a space, the
    // last one too, so the expected strings carry that tail.
    for (const auto &[name, orders] : lists)
        for (const auto &order : *orders)
            text += std::string(name) + " " + std::to_string(int(order->orderType)) + ", ";
    return text;
}

// One text for each wording of the symbols' grammar, and what it has to give.
const std::pair<const char *, const char *> symbolCases[] = {
    {"旋转<3>次后升级到<1>级", "33 MultiSpinSelfUpgrade rewardTypes=Empty rewardValue=1 num=3"},
    {"每<10>次旋转添加<羊毛>",
     "32 MultiSpinSelfGetSymbol propType=SheepHair_SG rewardType=SheepHair_SG rewardTypes=羊毛 rewardValue=1 num=10"},
    {"被移除后失去<5金币>", "16 BeRemovedThenLoseGold rewardType=MoneyCoin rewardTypes=铜钱 rewardValue=5 num=5"},
    {"购买时消费<8金币>", "76 OnBornThenLoseGold rewardType=MoneyCoin rewardTypes=铜钱 rewardValue=8 num=8"},
    {"添加时能获得<10-20金币>", "75 OnBornThenGetGold rewardType=MoneyCoin rewardTypes=铜钱 rewardValue=10 num=10"},
    {"消除自身和所有相邻的符号。以这种方式被消除的符号能给予相当于其价值<7倍金币>",
     "11 RemoveSelfAndNeighborThenBeRemovedSymbolGetGold rewardType=MoneyCoin isMulti=1 rewardValue=7 num=7"},
    {"至少<1>个在之后添加的符号会变成稀有或更好的符号", "71 SelectSymbolBecomeRareorBetter rewardValue=1 num=1"},
    {"至少<2>个在之后添加的符号变成普通符号", "72 SelectSymbolBecomeNormal rewardValue=2 num=2"},
    {"有<30>%的概率消除相邻的<狼,空位>每消除一个固定增加<2金币>",
     "52 MaybeRemoveNeibourSelfGetContinueGold propTypes=狼 rewardValue=2 rate=0.3"},
    {"消除相邻的<臭皮匠,女巫>会每消除一个永久增加<2.5金币>",
     "6 RemoveNeibourSelfGetContinueGold rewardType=MoneyCoin propTypes=臭皮匠,算命先生 rewardValue=2"},
    {"有<30>%的几率消除相邻的<狼>每消除一个可获得<20金币>",
     "51 MaybeRemoveNeighborSelfGetGold propTypes=狼 rewardValue=20 rate=0.3"},
    {"抢劫周围的<大财主,无名氏>金额<1-3金币>",
     "73 RobMatchedNeighborGold rewardType=MoneyCoin propTypes=大财主 minNum=1 maxNum=3"},
    {"如果周围<猫>，则自身额外增加<2倍金币>，该效果仅<3>次",
     "70 NeighborEnhanceSelfLimitGetGold rewardType=MoneyCoin propTypes=猫 isMulti=1 rewardValue=2 maxNum=3"},
    {"如果相邻<空位>，自己额外获得<1金币>",
     "69 NeighborEnhanceSelfGetGold rewardType=MoneyCoin propTypes=SymbolEmpty rewardValue=1"},
    {"周围的<猫,狗>失去<2金币>",
     "38 EnhanceMatchedNeighborLoseGold rewardType=MoneyCoin propTypes=猫,狗 rewardValue=-2"},
    {"能使周围的<菊花,金银花>生产出<清瘟药,开心药>",
     "65 MakeMatchedNeighborSymbolProductionSymbol rewardType=HerbKaixinyao propTypes=菊花,金银花 "
     "rewardTypes=清瘟药,开心药"},
    {"能让<智商,猫>增加<3>",
     "66 MakePowerAbilityIncrease propType=AnimalFarmCat_SN propTypes=猫 rewardTypes=猫 rewardValue=3 num=3"},
    {"让<猫>减少<2倍>",
     "67 MakePowerAbilityDecrease propType=AnimalFarmCat_SN propTypes=猫 rewardTypes=猫 isMulti=1 rewardValue=2 num=2"},
    {"使周围的<猫>慢性中毒<50>%", "64 MakeMatchedNeighborSymbolPoisoning propTypes=猫 rewardTypes=猫 rate=0.5"},
    {"使周围的<猫>慢性中毒<50>%", "64 MakeMatchedNeighborSymbolPoisoning propTypes=猫 rewardTypes=猫 rate=0.5"},
    {"给予相邻符号中最高价值的金币", "74 GetHighestGoldFromNeighborSymbols isRewardSelf=1"},
    {"随机指向方向，指向的符号可产出<2倍金币>",
     "37 EnhanceRandomDirectionSymbolGetGold propTypes=铜钱 rewardTypes=铜钱 isMulti=1 rewardValue=2"},
    {"可使周围的<西门庆,潘金莲>产生某种联系",
     "59 MatchmakerMatchedNeighborLove propType=PeoplePanjinlian propTypes=西门庆,潘金莲"},
    {"周围<牛>有<20>%的几率添加<牛奶,空位>", "58 MatchedNeighborMaybeGetSymbol propType=AnimalFarmCow_SR "
                                             "rewardType=FoodMilk_SN propTypes=牛 rewardTypes=牛奶 rate=0.2"},
    {"有<50>%的几率下毒周围<猫>", "53 MaybeKillMatchedNeighborSymbol propTypes=猫 rewardTypes=猫 rate=0.5"},
    {"每回合，出炉<2烧饼>",
     "24 EachSpinProductionOutput propType=FoodShaoBing rewardType=FoodShaoBing rewardTypes=烧饼 rewardValue=2"},
    {"周围<武大郎>时<30>%几率收取<5-10金币>",
     "50 FineMatchedNeighborSymbolGoldMaybe rewardType=MoneyCoin propTypes=武大郎 rate=0.3 minNum=5 maxNum=10"},
    {"随机开支<4金币>", "28 EachSpinSelfLoseGold propType=MoneyCoin propTypes=铜钱 rewardValue=4 num=4"},
    {"当五面骰子或三面骰子投掷出<五面骰子一,或,三面骰子一>点时，消除<赌徒>",
     "10 RemoveMatchedSymbolWhenDiceRollSpecificNumber rewardType=PeopleGambleLQZ_SN propTypes=五面骰子,三面骰子 "
     "rewardTypes=赌徒"},
    {"被消除后获得<?金币>，每次旋转增加<4金币>",
     "25 EachSpinUpGoldThenBeRemovedGetUnknownGold propType=MoneyCoin rewardType=MoneyCoin rewardValue=4"},
    {"相邻的<土壤>会变成<青砖,红砖,瓦片,琉璃瓦>，使变形<3>次之后，消除自己",
     "57 MatchedNeighborBecomeAnotherSymbolThenSelfRemove propTypes=土壤 rewardTypes=青砖,红砖,青瓦,琉璃瓦 num=3"},
    {"周围的<粘土>可生成<2红砖,青砖>，然后消除自己", "55 MatchedNeighborSymbolBecomeAnotherSymbol propTypes=土壤 "
                                                     "rewardTypes=红砖,青砖 rewardValue=2 num=2 isRemoveSelf=1"},
    {"如果相邻<烤炉>会变成<3烧饼>",
     "56 MatchedNeighborSymbolSelfBecomeAnotherSymbol propTypes=烤炉 rewardTypes=烧饼 rewardValue=3 num=3"},
    {"每当获得额外的<2金币>会固定增加<3倍金币>",
     "60 WhenGetGoldThenGetContinueGold propType=MoneyCoin rewardType=MoneyCoin isMulti=1 rewardValue=3 num=2"},
    {"<30>%的几率获得<1金币>", "48 MaybeGetGold rewardType=MoneyCoin rewardValue=1 rate=0.3"},
    {"<30>%的几率消除周围的符号", "44 MaybeRemoveNeighborSymbol rate=0.3"},
    {"<30>%的几率消除相邻的符号", "44 MaybeRemoveNeighborSymbol rate=0.3"},
    {"相邻的符号被禁止消除，而且该符号固定增加<1金币>",
     "68 NeighborDisableBeRemovedThenNeighborGetContinueGold propType=MoneyCoin rewardType=MoneyCoin rewardTypes=铜钱 "
     "rewardValue=1 num=1"},
    {"旋转<20>次后变为<空位,钻石>",
     "31 MultiSpinSelfBecomeAnotherSymbol rewardType=GemDiamond_SP rewardTypes=钻石 num=20"},
    {"找到非凡、稀有、非常稀有符号的概率减少<1.2倍>",
     "62 FindingHighSymbolReducedRate propTypes=Empty isMulti=1 rewardValue=-1.2"},
    {"增加<1.2倍>的几率找到非凡、稀有和非常稀有符号",
     "63 FindingHighSymbolIncreaseRate propTypes=Empty isMulti=1 rewardValue=1.2"},
    {"周围的符号额外获得<2倍金币>", "35 EnhanceAllNeighborGetGold rewardType=MoneyCoin isMulti=1 rewardValue=2"},
    {"随机产出<1-5金币>",
     "26 EachSpinSelfGetRandomGold propType=MoneyCoin propTypes=铜钱 rewardValue=1 num=1 minNum=1 maxNum=5 isRange=1"},
    {"相邻的<水果种子>也增加<50>%的几率生长", "54 MatchedNeighborSymbolIncreasesGrowth propTypes=水果种子 rate=0.5"},
    {"位于角落时获得<4.5金币>",
     "61 WhenSymbolLocatedInTheCornerSelfGetGold rewardType=MoneyCoin rewardValue=4.5 num=4"},
    {"<30>%的几率跳过添加符号", "47 MaybeSkipSelectSymbols rate=0.3"},
    {"<30>%的几率禁止跳过添加符号", "49 MaybeProhibitSkip rate=0.3"},
    {"<30>%的几率让相邻的符号产出0金币", "46 MaybeDisableNeighborGetGold rate=0.3"},
    {"有<25>%的几率偷走<6金币>", "45 MaybeStealGold rewardType=MoneyCoin rewardValue=-6 rate=0.25"},
    {"同一排中有另外一个<螃蟹,无名氏>额外给予<3倍金币>",
     "40 EnhanceSymbolInSameRowSelfGetGold rewardType=MoneyCoin propTypes=螃蟹,Empty isMulti=1 rewardValue=3"},
    {"如果有至少<3个臭皮匠>，则每个额外给予<1金币>",
     "42 EnhanceAmountSymbolPerSelfGetGold propType=PeopleCobbler_SN rewardType=MoneyCoin rewardValue=1 num=3"},
    {"如果有至少<4位士兵>，则额外给予<2金币>",
     "41 EnhanceAmountSymbolSelfGetGold propType=PeopleSoldier_SN rewardType=MoneyCoin rewardValue=2 num=4"},
    {"为每位<臭皮匠,空位>给予额外<1.5金币>", "39 EnhanceMatchedSymbolGetGold propType=PeopleCobbler_SN "
                                             "rewardType=MoneyCoin propTypes=臭皮匠 rewardValue=1.5 num=1"},
    {"在给予<6>次[金币]后固定增加<3金币>", "30 MultiGetGoldAfterGetContinueGold rewardValue=3 num=6"},
    {"每<4>次旋转后获得<-3金币>", "29 MultiSpinSelfGetGold rewardValue=-3 num=4"},
    {"每次旋转获得<1-3金币>",
     "27 EachSpinSelfGetGold propType=MoneyCoin rewardType=MoneyCoin rewardValue=1 num=1 minNum=1 maxNum=3 isRange=1"},
    {"每次旋转添加<1-3烧饼,馒头,米饭>", "23 EachSpinSelfGetSymbol propType=FoodMifan rewardType=FoodMifan "
                                        "rewardTypes=烧饼,馒头,米饭 rewardValue=1 num=1 minNum=1 maxNum=3 isRange=1"},
    {"<15>%的几率召唤<牛奶,2羊毛>",
     "22 EachSpinSelfMaybeGetSymbol rewardType=SheepHair_SG rewardTypes=牛奶,羊毛 rewardValue=2 rate=0.15 num=2"},
    {"周围的<猫,无名氏>能额外获得<3倍金币>",
     "34 EnhanceMatchedNeighborGetGold rewardType=MoneyCoin propTypes=猫 isMulti=1 rewardValue=3"},
    {"有<10>%几率变成<小鸡,空位>",
     "43 MaybeBecomeAnotherSymbol rewardType=AnimalBirdChick_SG propTypes=小鸡 rewardTypes=小鸡 rate=0.1"},
    {"被删除后添加<2钥匙,藏宝箱>", "12 BeRemovedThenGetItemOrSymbol propType=TreasureBoxChest_SR "
                                   "rewardType=TreasureBoxChest_SR rewardTypes=钥匙,藏宝箱 num=2"},
    {"被消除后添加<二个>已被移除的符号", "14 BeRemovedThenGetRemovedSymbol rewardValue=2 num=2"},
    {"被消除后添加<0>个已被消除的符号", "14 BeRemovedThenGetRemovedSymbol num=1"},
    {"被消除后能获得<8金币>", "15 BeRemovedThenGetGold rewardType=MoneyCoin rewardTypes=铜钱 rewardValue=8 num=8"},
    {"被消除后获得该符号所获取<2倍金币>", "13 BeRemovedThenReturnSelfGetGold isMulti=1 rewardValue=2 num=2"},
    {"立即消除自己。", "17 SelfRemoveImmediately"},
    {"使其它符号多给<20>次之后，则消除自己", "21 SelfRemoveAfterMultiEnhanceMatchedNeighbor rewardValue=20 num=20"},
    {"旋转<3>次后消除自己", "18 SelfRemoveAfterMultiSpin num=3"},
    {"在给予<3>次[金币]后消除自己", "19 SelfRemoveAfterMultiGetGold rewardValue=3 num=3"},
    {"如果周围没有<猫,无名氏>，则会消除自己", "20 SelfRemoveBecauseNoMatchedNeighbor propTypes=猫,Empty"},
    {"消除周围的<带锁箱>消除的符号能获得<3倍金币>，之后消除自己",
     "9 RemoveNeibourSymbolGetGoldThenSelfRemove rewardType=MoneyCoin propTypes=带锁箱 isMulti=1 rewardValue=3"},
    {"消除相邻的<小偷,空位>，然后消除自己", "8 RemoveNeibourSymbolThenSelfRemove propTypes=小偷"},
    {"消除周围<布料>获得所消除符号给予的<6倍金币>",
     "7 RemoveNeibourSelfGetSymbolGold rewardType=MoneyCoin propTypes=普通布料 isMulti=1 rewardValue=6"},
    {"消除相邻的<泡泡>每消除一个额外增加<15金币>", "5 RemoveNeighborSelfGetGold propTypes=泡泡 rewardValue=15"},
    {"消灭周围<醋>", "4 RemoveNeighborNoGains rewardType=MoneyCoin propTypes=醋"},
};

// The same for items.
const std::pair<const char *, const char *> itemCases[] = {
    {"增加<5>倍的几率找到非凡稀有和非常稀有符号", "78 FindingHighSymbolIncreaseRate rewardValue=5 rate=5"},
    {"每只<猫>能增加<1.3倍>的几率找到非凡稀有和非常稀有符号",
     "77 MakeMatchedSymbolFindingHighSymbolIncreaseRate rewardValue=1.3 rate=1.3 propTypes=猫"},
    {"<蛋>增加额外<2倍>几率孵化", "18 EachSpinMakeSymbolAddRateHatch rewardValue=2 propTypes=蛋 isMulti=1"},
    {"每次使用移除时获得<15金币>", "54 WhenRemoveSymbolGetGold num=15 rewardValue=15 rewardTypes=铜钱"},
    {"每当<香蕉皮>被消除则添加<香蕉>",
     "8 WhenMatchedSymbolBeRemovedThenSymbolGetSymbol num=1 rewardValue=1 propTypes=香蕉皮 rewardTypes=香蕉"},
    {"消除<猫>消除后将添加<幽灵>",
     "7 RemovedMatchedSymbolThenSymbolGetSymbol num=1 rewardValue=1 propTypes=猫 rewardTypes=幽灵"},
    {"<矿石>会添加稀有或更好的符号", "76 SymbolBeRemovedFilterList propTypes=矿石"},
    {"可以消除此物品，然后选择添加<4>个普通符号,<3>个非凡符号,<1>个稀有符号",
     "42 CanRemoveThisItemThenSelectQualityTypeAddSymbols num=4 rewardNum=3 extraNum=1"},
    {"所有的几率增加<10>%", "75 AllOfMaybeAddRate rate=0.1"},
    {"同一排中有<3青砖,红砖>时，会变成<2长城>",
     "73 MatchedSymbolInSameRowThenBecomeAnotherSymbol num=3 rewardValue=2 propTypes=青砖,红砖 rewardTypes=长城"},
    {"能让<猫>的各项能力加强<1.5>倍", "72 MakeMatchedSymbolImproveAbility num=1 rewardValue=1.5 propTypes=猫"},
    {"当<3>个及以上的相同符号相邻且不是空位，它们会产出额外<2金币>",
     "71 WhenAmountSameSymbolNeibourThenGetGoldIgnoreEmpty num=3 rewardValue=2 rewardTypes=铜钱"},
    {"获得<40金币>，条件是<乞丐>在最左侧，<大财主>在最右侧，则被消除",
     "28 MakeFarLeftAndFarRightSymbolRemove propType=PeopleQiGai subPropType=PeopleRichMan_SG rewardType=MoneyCoin "
     "num=40 rewardValue=40 isRewardSelf=1"},
    {"每有一个<猫,无名氏>给予<2金币>",
     "70 FindMatchedSymbolSelfGetGold propType=MoneyCoin rewardType=MoneyCoin rewardValue=2 propTypes=猫"},
    {"<囤积签>没有任何效果，但会给予<5金币>", "69 MakeMatchedSymbolDisableEffectsThenGetGold propType=MoneyCoin "
                                              "rewardType=MoneyCoin num=1 rewardValue=5 propTypes=囤积签"},
    {"每次旋转可以交换2个符号位置1次", "68 EachSpinCanSwapTwoSymbols"},
    {"如果符号可以拿走金币，则会少拿走<0.5金币>", "65 TaxEvasion num=1 rewardValue=0.5 rewardTypes=铜钱"},
    {"每旋转<4>次，可选择的符号增加<2>个",
     "64 MultiSpinCanSelectManySymbols num=4 rewardNum=2 rewardValue=4 rewardTypes=Empty"},
    {"使<乌龟>旋转次数减少<1>次", "22 MakeMatchedSymbolReduceSpin num=1 propTypes=乌龟 rewardTypes=乌龟"},
    {"最左列的<兔子,兔毛>能增加<2倍金币>",
     "63 MakeFarLeftMatchedSymbolGetGold num=2 rewardValue=2 propTypes=兔子,兔毛 rewardTypes=铜钱 isMulti=1"},
    {"<猫>变为通配符",
     "61 MakeMatchedSymbolGetHighestGoldFromNeighborSymbols rewardType=AnimalFarmCat_SN propTypes=猫 rewardTypes=猫"},
    {"<铜箭,银箭>指向两个方向",
     "60 MakeArrowPointBothDirections rewardType=ArrowSilver_SR propTypes=铜箭,银箭 rewardTypes=铜箭,银箭"},
    {"角落里的符号被视为和所有符号相邻", "59 MakeCornerSymbolAreNeibouringAllSymbols"},
    {"<虚空生物>的效果发生两次",
     "58 MakeMatchedSymbolDoubleEffect rewardType=AnimlaVoidBiology_SG propTypes=虚空生物 rewardTypes=虚空生物"},
    {"每次结算后获得<1物品>", "55 WhenPayGetItemOrSymbol num=1 rewardValue=1 rewardTypes=ItemUnify"},
    {"<太阳,2月亮>影响无视距离",
     "57 MatchedSymbolAreNeibouringIgnoreDistance num=2 rewardValue=2 propTypes=太阳,月亮 rewardTypes=太阳,月亮"},
    {"每旋转<3>次，所有符号都被视为相邻", "56 MultiSpinAllSymbolsAreNeibouring num=3 rewardValue=3 rewardTypes=Empty"},
    {"每次旋转获得<6金币>，条件是有至少<4个士兵>",
     "50 EachSpinGetGoldBecauseAmountMatchedSymbol propType=PeopleSoldier_SN num=4 rewardValue=6 propTypes=士兵 "
     "rewardTypes=铜钱"},
    {"每次添加<2>个符号获得<3金币>", "53 WhenGetSymbolGetGold num=2 rewardValue=3 rewardTypes=铜钱"},
    {"每次旋转获得<6金币>，条件是有至少<3>个以上的相同符号相邻，且不是空位",
     "47 EachSpinGetGoldBecauseAtLeastAmountNeibouringIgnoreEmpty num=3 rewardValue=6 rewardTypes=铜钱"},
    {"每次使用重掷令牌时获得<5金币>", "51 WhenRespinGetGold num=5 rewardValue=5 rewardTypes=铜钱"},
    {"每次旋转获得<6金币>，条件是没有<3>个以上的相同非空符号",
     "49 EachSpinGetGoldBecauseNoAtLeastAmountIgnoreEmpty num=3 rewardValue=6 rewardTypes=铜钱"},
    {"每次旋转获得<5金币>，条件是有至少<4>个相同且非空位符号",
     "48 EachSpinGetGoldBecauseAtLeastAmountIgnoreEmpty num=4 rewardValue=5 rewardTypes=铜钱"},
    {"每次旋转获得<3金币>如果没有<樱桃,猫>", "46 EachSpinGetGoldBecauseNoMatchedSymbol propType=AnimalFarmCat_SN num=3 "
                                             "rewardValue=3 propTypes=樱桃,猫 rewardTypes=铜钱"},
    {"每次旋转获得<4金币>如果每个符号都不同该效果忽路空位",
     "45 EachSpinGetGoldBecauseEachSymbolIsDifferent num=4 rewardValue=4 rewardTypes=铜钱"},
    {"每次旋转获得<4金币>如果每个符号都不同",
     "45 EachSpinGetGoldBecauseEachSymbolIsDifferent num=4 rewardValue=4 rewardTypes=铜钱 isContainEmpty=1"},
    {"可选择的符号减少<1>", "44 EachSpinReduceSelectSymbols num=1 rewardValue=1"},
    {"<3>次旋转产出<10金币>", "43 MultiSpinGetGold num=3 rewardValue=10 rewardTypes=铜钱"},
    {"每次跳过时获得<4金币>", "52 WhenSkipSelectSymbolGetGold num=4 rewardValue=4 rewardTypes=铜钱"},
    {"可消除此物品，有<50>%几率获得所存储的<2倍金币>",
     "37 CanRemoveThisItemThenMaybeMultiGetStoreGold num=2 rewardValue=2 rate=0.5 isMulti=1"},
    {"可消除此物品获得所存储的<2.5倍金币>",
     "36 CanRemoveThisItemThenGetStoreAmountGold num=2 rewardValue=2.5 isMulti=1"},
    {"每次旋转都会放入<2金币>", "35 EachSpinStoreAmountGold num=2 rewardValue=2 rewardTypes=铜钱"},
    {"向此放入所有<蛋>。每有一枚时获得<1金币>。每次最多<6金币>",
     "34 EachSpinPutInAllMatchedSymbolThenGetGold num=1 rewardValue=1 propTypes=蛋 rewardTypes=铜钱 maxNum=6"},
    {"当有<生姜,大枣>时产出<2开心药,补药>", "33 MakeMatchedGroupSymbolProductionHerb rewardType=HerbBuyao num=2 "
                                            "rewardValue=2 propTypes=生姜,大枣 rewardTypes=开心药,补药"},
    {"<猫,2狗>只会变成非凡或更好的符号", "29 MakeMatchedSymbolBecomeHighSymbol num=2 rewardTypes=猫,狗"},
    {"可消除此物品，然后选择添加<3个符号>，可能的符号是<猫,空位,狗>",
     "32 CanRemoveThisItemThenGetAssignSymbols propType=SymbolUnify num=3 rewardTypes=猫,狗"},
    {"每当获得大于<13倍金币>时，给予<6金币>",
     "31 WhenGetGoldMoreThanAmountThenItemGetGold rewardType=MoneyCoin num=13 rewardValue=6 isRewardSelf=1"},
    {"可以消除此物品，然后再旋转<2>次", "38 CanRemoveThisItemThenCanRespin num=2"},
    {"被消除后将添加<藏宝箱,空位>", "30 ItemBeRemovedThenItemGetSymbol propTypes=藏宝箱 rewardTypes=藏宝箱"},
    {"旋转<10>次后可以消除此物品", "40 CanRemoveThisItemAfterMultiSpin num=10"},
    {"可以消除此物品，然后添加<7个工匠>", "39 CanRemoveThisItemThenGetSymbols num=7 rewardValue=7 propTypes=工匠"},
    {"可消除此物品然后选择添加<2个樱桃,猫>",
     "41 CanRemoveThisItemThenSelectAddSymbols num=2 rewardValue=2 rewardTypes=樱桃,樱桃"},
    {"每当消除<6>个符号，添加<2个保险箱>", "27 RemovedSymbolSelfGetSymbol rewardType=TreasureBoxStrongbox_SG num=6 "
                                           "rewardNum=2 rewardValue=2 propTypes=保险箱 rewardTypes=保险箱"},
    {"每消除<8>个符号可增加获得<2金币>",
     "26 RemovedSymbolSelfGetGold num=8 rewardNum=2 rewardValue=2 propTypes=铜钱 rewardTypes=铜钱 isMulti=1"},
    {"每当消除<3>个符号获得<5>金币",
     "26 RemovedSymbolSelfGetGold num=3 rewardNum=5 rewardValue=5 propTypes=Empty rewardTypes=Empty"},
    {"<猫>与<狗,狼>相邻时会被消除",
     "25 MakeMatchedSymbolNeibourMatchedSymbolThenRemove propTypes=猫 subPropTypes=狗,狼"},
    {"<猫>与<狗>相邻时，增加额外<2倍金币>", "24 MakeMatchedSymbolNeibourMatchedSymbolThenGetGold rewardType=MoneyCoin "
                                            "rewardValue=2 propTypes=猫 subPropTypes=狗 rewardTypes=铜钱 isMulti=1"},
    {"当<2个幽灵,空位>符号相邻，额外增加<2金币>", "23 MultiSymbolNeibouringThenGetGold propType=GraveGhost_SR "
                                                  "rewardType=MoneyCoin num=2 rewardValue=2 propTypes=幽灵"},
    {"<石巨人>消除次数减少<2>次", "21 MatchedSymbolReduceRemoveNumber num=2 propTypes=石巨人"},
    {"<煤炭>变形次数减少<5>次", "20 MatchedSymbolReduceBecomeNumber num=5 propTypes=煤炭"},
    {"能使<猫>能获得<2倍金币>",
     "2 EachSpinMakeSymbolGetGold propType=MoneyCoin rewardType=MoneyCoin rewardValue=2 propTypes=猫 isMulti=1"},
    {"<3>个及以上<移除>，每次旋转再获得一个<移除>",
     "67 EachSpinGetRemoveIfRemoveMoreThanNumber rewardType=ItemTokenRemove num=3 rewardTypes=ItemTokenRemove"},
    {"<侠客>和<公主>相邻时，额外获得<6金币>", "19 TwoSymbolNeibouringAllGetGold rewardType=MoneyCoin rewardValue=6 "
                                              "propTypes=侠客 subPropTypes=公主 rewardTypes=铜钱"},
    {"<种子>也增加<50>%的几率生长", "17 MakeMatchedSymbolIncreaseGrowth rewardValue=0.5 rate=0.5 propTypes=粮食种子"},
    {"每次旋转能使<鹅,奶牛>增加<2倍>几率添加符号",
     "16 EachSpinMakeSymbolAddRateGetSymbol rewardValue=2 rate=2 propTypes=鹅,牛 isMulti=1"},
    {"每次旋转能使<猫>消除相邻的<老鼠>", "15 EachSpinMakeSymbolRemoveNeibour propTypes=猫 rewardTypes=老鼠"},
    {"每<3>次旋转即添加<2个樱桃>",
     "62 MultiSpinItemGetItemOrSymbol num=3 rewardNum=2 rewardValue=2 propTypes=樱桃 rewardTypes=樱桃"},
    {"<猫>消除相邻的<老鼠>", "12 MakeMatchedSymbolRemoveMatchedSymbol isRewardSelf=1 propTypes=猫 rewardTypes=老鼠"},
    {"每次旋转赚取<4-4金币>",
     "1 EachSpinItemGetGold propType=MoneyCoin rewardType=MoneyCoin rewardValue=4 minNum=4 maxNum=4"},
    {"<樱桃,香蕉>会变成<金币>", "3 MakeSymbolChangeSymbol propTypes=樱桃,香蕉 rewardTypes=铜钱"},
    {"<幽灵,移除>无法被消除",
     "5 DisabledMatchedSymbol propTypes=幽灵,ItemTokenRemove rewardTypes=幽灵,ItemTokenRemove"},
    {"有<15>%的几率让<羊>添加<羊毛>",
     "14 MaybeMakeMatchedSymbolGetSymbol rewardType=SheepHair_SG rate=0.15 propTypes=羊 rewardTypes=羊毛"},
    {"<矿石>被消除后增加<4金币>", "11 SymbolBeRemovedSymbolGetGold rewardType=MoneyCoin rewardValue=4 propTypes=矿石"},
    {"有<66>%的几率消除<小棺材,大棺材>",
     "13 MaybeRemoveMatchedSymbol propType=GraveCoffinBig_SG rate=0.66 propTypes=棺材,大棺材"},
    {"<幽灵>被消除时获得<5金币>", "10 SymbolBeRemovedItemGetGold rewardType=MoneyCoin rewardValue=5 propTypes=幽灵"},
    {"<小麦,无名氏>被消除后将添加<2粮食种子>",
     "9 SymbolBeRemovedGetSymbol rewardType=PlantGrainSeed num=2 rewardValue=2 propTypes=小麦"},
    {"消除<樱桃,猫>", "4 RemoveMatchedSymbol propTypes=樱桃,猫 rewardTypes=樱桃,猫"},
    {"<雨滴>属于<普通>符号，而非非凡符号", "74 ModifyQualityType propType=GoodRain_SG targetQualityType=Normal"},
};

// Reads each text with the grammar that isItem picks and compares the whole reading as one string.
// reading.fields brings its own leading space, so a rule without fields ends right after its name,
// as in "17 SelfRemoveImmediately". wordings is the number of different rule names that the texts
// have to reach together.
void ExpectReadings(std::span<const std::pair<const char *, const char *>> cases, bool isItem, size_t wordings) {
    std::set<std::string> names;
    for (const auto &[text, expected] : cases) {
        const auto readings = RuleReport::ReadText(text, isItem);
        // This has to be ASSERT, as front() on an empty list is undefined. It leaves the function
        // at once, so after a text with no reading, or with two, the remaining rows go unchecked.
        ASSERT_EQ(readings.size(), 1u) << text;
        const RuleReport::Reading &reading = readings.front();
        EXPECT_EQ(std::to_string(reading.kind) + " " + reading.name + reading.fields, expected) << text;
        names.insert(reading.name);
    }
    // A name counts once however many texts share it: the texts with <二个> and <0>个 both read as
    // BeRemovedThenGetRemovedSymbol. A wording that loses its last text, or a new name in the
    // table, changes the count, and the caller's number has to follow.
    EXPECT_EQ(names.size(), wordings);
}

// 每<10>次旋转添加<羊毛> gives num=10 from the first bracket and rewardValue=1, as the second has no
// amount. Per cents become fractions: <15>% is rate=0.15. Some wordings keep a fraction of gold,
// so <4.5金币> in a corner gives rewardValue=4.5 beside num=4, while <2.5金币> as a permanent gain
// ends as 2. The <2金币> that neighbours lose is stored as -2.
TEST_F(LuckyRules, EveryWordingOfSymbolsFillsItsFields) { ExpectReadings(symbolCases, false, 72); }

TEST_F(LuckyRules, EveryWordingOfItemsFillsItsFields) {
    // In the text about a row with <3青砖,红砖> and <2长城>, num=3 is the amount needed and
    // rewardValue=2 the amount made. The text with <4>, <3> and <1> symbols of three qualities
    // spreads them over num, rewardNum and extraNum.
    ExpectReadings(itemCases, true, 76);
    // 无名氏 is a name that the catalogue does not know. Items drop it and log it, so <猫,无名氏> leaves
    // 猫; some symbol wordings keep Empty in its place instead.
    EXPECT_TRUE(Logged("prop=无名氏"));
}

// What comes close to a wording, or fits two of them.
TEST_F(LuckyRules, NearMissesAndOverlaps) {
    // The flag picks the items' grammar, and an empty name means that no rule may fit. Amounts
    // belong inside the angle brackets: 随机产出<1-5金币> is a rule, 随机产出1-5<金币> is not. Extra words
    // count too: 先消除<樱桃> fails though 消除<樱桃,猫> reads. A missing or reversed round bracket, the
    // space in <5 金币> and a closing 。 do no harm.
    const std::tuple<bool, const char *, const char *> cases[] = {
        {false, "(随机产出1-5<金币>)", ""},
        {false, "(增加<3>倍的几率找到非凡稀有和非常稀有符号)", ""},
        {false, "(每<10>次旋转即添加<兔毛>)", ""},
        {false, "(旋转<20>次后可消除此物品)", ""},
        {false, "(每次旋转添加<空位>)", ""},
        {false, "(小学生妈妈)", ""},
        {false, "(猫)", ""},
        {false, "()", ""},
        {false, "(消除周围的<醋>)每消除一个固定增加<1金币>", "RemoveNeighborNoGains"},
        {false, "(如果有<3>个会被消除，消除后获得<66金币>)", "BeRemovedThenGetGold"},
        {false, "(每<2>次旋转获得<4金币>", "MultiSpinSelfGetGold"},
        {false, ")被消除后获得<5金币>(", "BeRemovedThenGetGold"},
        {false, "获得<1金币>\n固定增加<2金币>", ""},
        {true, "每次旋转可以交换2个符号位置1次，真好", ""},
        {true, "先消除<樱桃>", ""},
        {true, "每次旋转获得<5 金币>。", "EachSpinItemGetGold"},
        {true, ")每次旋转获得<5金币>)", "EachSpinItemGetGold"},
        {true, "<樱桃>被消除后添加<金币>", "SymbolBeRemovedGetSymbol"},
        {true, "获得<5金币>如果<无名氏>在最左<猫>在最右则被消除", ""},
    };
    for (const auto &[isItem, text, name] : cases) {
        std::string found;
        // All names are joined, so a text that fits two wordings shows both and fails. Looking at
        // the first reading alone would hide the overlap.
        for (const auto &reading : RuleReport::ReadText(text, isItem)) found += reading.name;
        EXPECT_EQ(found, name) << text;
    }
}

TEST_F(LuckyRules, TheCatalogueHoldsOnlyKnownRiddles) {
    RuleReport::Findings found;
    for (const auto &row : Catalogue().symbols) found.merge(RuleReport::FindUnknown(row, false));
    for (const auto &row : Catalogue().items) found.merge(RuleReport::FindUnknown(row, true));
    // The count is taken before the money rows join, so these 12 belong to symbols and items
    // alone.
    EXPECT_EQ(found.size(), 12u);
    // The theme has to change before the money rows are read, because a name can mean another type
    // there, as 小偷 does.
    AppConstant::SetLuckyThemeType(ThemeType::Money);
    for (const auto &row : RuleReport::MoneyRows()) found.merge(RuleReport::FindUnknown(row, false));
    // Equality works both ways: a new unreadable clause fails, and so does a listed one that can
    // be read by now. A change to the grammar or the tables may therefore call for an edit of the
    // list.
    EXPECT_EQ(found, RuleReport::ReadKnown(tables + "/known-clauses.txt"));
}

TEST_F(LuckyRules, TheCatalogueIsBalancedAsItIsMeantToBe) {
    std::map<int, int> qualities, gold;
    int symbols = 0;
    // Asks for every number from 362 to 20181. The numbering has gaps, and a number without an
    // entry gives null and is passed over.
    for (int type = 362; type < 20182; ++type) {
        const auto entry = BlockTypeSymbol::GetSymbolPropInfo(PropType(type));
        // An entry can be reached through more than one number, and its propType then differs from
        // the number asked for. Counting it only under its own number keeps it from being counted
        // twice.
        if (!entry || int(entry->propType) != type) continue;
        ++symbols;
        ++qualities[int(entry->qualityType)];
        ++gold[entry->earn];
        EXPECT_EQ(entry->price, -1);
    }
    EXPECT_EQ(symbols, 327);
    // The keys are qualities as ints, and the counts add up to all symbols: 3 + 160 + 79 + 62 + 23
    // = 327. The gold table below sums to 327 as well, so a new symbol has to be entered in all
    // three checks.
    EXPECT_EQ(qualities, (std::map<int, int>{{-1, 3}, {1, 160}, {2, 79}, {3, 62}, {4, 23}}));
    EXPECT_EQ(gold, (std::map<int, int>{{-7, 1},
                                        {-4, 1},
                                        {-1, 4},
                                        {0, 54},
                                        {1, 154},
                                        {2, 50},
                                        {3, 27},
                                        {4, 14},
                                        {5, 6},
                                        {6, 10},
                                        {8, 3},
                                        {10, 3}}));
    // 122 + 19 makes 141, the number of rows that SeedingWritesAllTablesOrNone expects in
    // LuckyPropItem; the 8 assets return there too.
    EXPECT_EQ(Catalogue().items.size(), 122u + 19u);
    EXPECT_EQ(Catalogue().assets.size(), 8u);
}

TEST_F(LuckyRules, NamesAndEntries) {
    // The numbers are PropType values, with 0 for a name that is not known. The whole name decides
    // and not its beginning: 猫 is 3101 but 猫王 is 111. Spaces, commas and round brackets at the
    // ends are stripped, so " 国王, " finds 2001. An unknown prefix is not, so 高级潘金莲 gives 0.
    const std::pair<const char *, int> names[] = {{"猫王", 111},
                                                  {"猫", 3101},
                                                  {"物品", 30},
                                                  {"非常稀有", 103},
                                                  {"悱瑺浠洧", 0},
                                                  {"人参", 378},
                                                  {"千年人参", 8000},
                                                  {"香炉", 353},
                                                  {"重掷", 308},
                                                  {"重掷代币", 104},
                                                  {"非凡", 101},
                                                  {"山水画", 8210},
                                                  {"金元宝", 20183},
                                                  {"马车", 8223},
                                                  {"高档马车", 20185},
                                                  {"空格", 1001},
                                                  {"符号", 1002},
                                                  {"金币", 1100},
                                                  {" 国王, ", 2001},
                                                  {"(煎蛋卷  )", 6120},
                                                  {"三面骰子二", 9003},
                                                  {"高级潘金莲", 0},
                                                  {"", 0}};
    for (const auto &[name, type] : names) EXPECT_EQ(int(BlockTypeHelper::GetPropType(name)), type) << name;

    // A face of the die has a type of its own but shares the entry of the whole die, so the
    // propType of an entry may differ from the type asked for.
    EXPECT_EQ(BlockTypeHelper::GetPropInfo(PropType::DiceThreeSidedNum2)->propType, PropType::DiceThreeSided);
    EXPECT_EQ(BlockTypeHelper::GetPropInfo(PropType::WeaponZGN)->earn, 1);
    EXPECT_EQ(BlockTypeHelper::GetPropInfo(PropType::ItemTripleGold_IG)->name, "3倍铜钱");
    EXPECT_EQ(BlockTypeHelper::GetPropInfo(PropType::AsssetJinDaBing)->earn, 6);
    EXPECT_EQ(BlockTypeSymbol::GetSymbolPropInfo(PropType::PowerIQ)->name, "智商");
    // Types without an entry give null. 104, 1001 and 1002 are among them although 重掷代币, 空格 and 符号
    // lead to them above, so a name that resolves does not promise an entry.
    for (const int type : {0, 104, 232, 364, 1001, 1002, 1103, 2047, 9011, 9032, 20173, 20182, 20191})
        EXPECT_FALSE(BlockTypeHelper::GetPropInfo(PropType(type))) << type;

    // The money theme's own people go before the symbols, but only there.
    EXPECT_EQ(BlockTypeHelper::GetPropType("小偷"), PropType::PeopleThief_SG);
    AppConstant::SetLuckyThemeType(ThemeType::Money);
    EXPECT_EQ(BlockTypeHelper::GetPropType("小偷"), PropType::PeopleXiaoTou);
    // 国王 still finds the common symbol, so the money theme puts its own people in front of the
    // symbols and does not replace them.
    EXPECT_EQ(BlockTypeHelper::GetPropType("国王"), PropType::PeopleKing_SR);

    EXPECT_EQ(BlockTypeHelper::GetEnemyType(" B,"), PropType::EnemyB);
    EXPECT_EQ(BlockTypeHelper::GetQualityType("悱瑺浠洧"), PropQualityType::Perfect);
    // An unknown prop name gives 0, but an unknown quality throws, so whoever reads a quality from
    // a text has to be ready for the exception.
    EXPECT_THROW(BlockTypeHelper::GetQualityType("good"), std::invalid_argument);
    EXPECT_EQ(PropGroup::GetPropGroupType(PropType::GemEnd), PropGroupType::SymbolMineral);
    EXPECT_EQ(PropGroup::GetPropGroupType(PropType::AnimalStart), PropGroupType::Empty);
}

TEST_F(LuckyRules, GroupWordsMeanWhatTheLevelHas) {
    // Drops the rows held so far, so that the animals, birds and spices below come from the rows
    // added here.
    BlockTypeHelper::Clear();
    // 鹅 stands here twice to show that a repeated row is listed once. 小麦 has the group Empty and
    // still turns up under grains, so that list does not rest on group_type alone.
    const std::tuple<const char *, int, PropGroupType> rows[] = {
        {"猫", 3101, PropGroupType::SymbolAnimal},       {"鹅", 3127, PropGroupType::SymbolAnimalBird},
        {"喜鹊", 3125, PropGroupType::SymbolAnimalBird}, {"鹅", 3127, PropGroupType::SymbolAnimalBird},
        {"八角", 6020, PropGroupType::SymbolFoodSpice},  {"小麦", 6001, PropGroupType::Empty},
        {"珍珠", 5008, PropGroupType::SymbolMineral},    {"诸葛弩", 403, PropGroupType::Items}};
    for (const auto &[name, type, group] : rows) {
        LuckyPropSymbol row;
        row.name = name;
        row.type = PropType(type);
        row.group_type = group;
        BlockTypeHelper::Add(row);
    }
    BlockTypeHelper::ResetData();
    // Each word takes its own pair of brackets with it and the outer pair stays: <<birds>> becomes
    // <鹅,喜鹊>, in the order of adding. A group without rows leaves <>, as peoples does, while wines
    // gives four names though no wine was added.
    EXPECT_EQ(BlockTypeHelper::Formatting(
                  "<<animals>>,<<birds>>,<<foodSpices>,<grains>>,<<gems>>,<<peoples>>,<老铁,<wines>>"),
              "<猫>,<鹅,喜鹊>,<八角,小麦>,<珍珠>,<>,<老铁,葡萄酒,玫瑰酒,酒,米酒>");
    EXPECT_EQ(BlockTypeHelper::weaponLists, std::vector{PropType::WeaponZGN});
    BlockTypeHelper::Clear();
    // Clear alone does not change what a group word stands for: birds still gives both names. They
    // come without brackets, since the text had only the word's own pair.
    EXPECT_EQ(BlockTypeHelper::Formatting("<birds>"), "鹅,喜鹊");
}

TEST_F(LuckyRules, RewardTokens) {
    // Columns are token, value, num, isMulti, name and type. num is the value cut to an int, so
    // 1.5倍金币 gives 1.5 and 1, and a value too large for an int stops at 2147483647. The number may
    // follow the name, as in 金币10. The counting word 个 drops out, which turns 半个椰子 into the known
    // name 半椰子. A half-written range, 5-金币, gives an empty reward and no exception.
    const std::tuple<const char *, float, int, bool, const char *, int> cases[] = {
        {"10金币", 10, 10, false, "金币", 1100},
        {"1.5倍金币", 1.5f, 1, true, "金币", 1100},
        {"7个工匠", 7, 7, false, "工匠", 2020},
        {"50%", 50, 50, false, "", 0},
        {"-5金币", -5, -5, false, "金币", 1100},
        {"金币10", 10, 10, false, "金币", 1100},
        {"半个椰子", 0, 0, false, "半椰子", 4032},
        {"", 0, 0, false, "", 0},
        {"99999999999金币", 99999999999.f, 2147483647, false, "金币", 1100},
        {"5-金币", 0, 0, false, "", 0}};
    for (const auto &[token, value, num, isMulti, name, type] : cases) {
        const auto reward = ParseHelper::GetRewardGold(token);
        EXPECT_EQ(std::tuple(reward->rewardValue, reward->num, reward->isMulti, reward->name, int(reward->rewardType)),
                  std::tuple(value, num, isMulti, std::string(name), type))
            << token;
    }
    // A symbol's range is not drawn at this point: both ends are kept and num starts at the lower
    // one, 100.
    const auto range = ParseHelper::GetRewardGold("100-200金币");
    EXPECT_TRUE(range->isRange && range->minNum == 100 && range->maxNum == 200 && range->num == 100);

    // Items draw a range at once, and take neither a negative amount nor a per cent.
    const auto drawn = ItemOrderRegexParser::GetRewardGold("1-3金币");
    // The drawn amount is in rewardValue alone; num stays 0 here, where the symbols' reader would
    // put the lower end.
    EXPECT_TRUE(drawn->rewardValue >= 1 && drawn->rewardValue <= 3 && drawn->num == 0 && drawn->maxNum == 3);
    // Taking the count first shows that the two refused tokens log two errors between them,
    // whatever was logged before.
    const int errors = Log::Errors();
    EXPECT_EQ(ItemOrderRegexParser::GetRewardGold("-5金币")->rewardType, PropType::Empty);
    EXPECT_EQ(ItemOrderRegexParser::GetRewardGold("5%金币")->rewardType, PropType::Empty);
    EXPECT_EQ(Log::Errors(), errors + 2);
    // A comma between digits is part of the number and not the separator that it is between names.
    EXPECT_EQ(ItemOrderRegexParser::GetRewardGold("1,000金币")->num, 1000);

    EXPECT_EQ(AsssetOrderRegexParser::GetRewardGold("2倍金币")->num, 2);
    // Assets take no range. Their reader logs the failure and throws, where those of symbols and
    // items return an empty reward for a token that they refuse, so its callers have to expect an
    // exception.
    EXPECT_THROW(AsssetOrderRegexParser::GetRewardGold("5-10金币"), std::invalid_argument);
    EXPECT_TRUE(Logged("GetRewardGold ex=not a number"));
}

TEST_F(LuckyRules, DrawsStayInTheirRange) {
    std::set<int> spins, gold;
    for (int i = 0; i < 200; ++i) {
        const auto symbol = SymbolWith("(旋转<1-3>次后消除自己)(随机消费<5-7金币>)");
        PropSymbolOrderParserHelper::ParseSymbolData(*symbol);
        // at(0) throws if the clause gave no rule, so a text that is no longer read fails here and
        // not as a strange number.
        spins.insert(symbol->selfRemoveDatas.at(0)->num);
        gold.insert(symbol->spinDatas.at(0)->num);
        // num and rewardValue have to come from one draw. Two separate draws from three values
        // would differ about two times in three.
        EXPECT_EQ(float(symbol->spinDatas[0]->num), symbol->spinDatas[0]->rewardValue);
    }
    // The two ranges end differently: <1-3> spins gives 1 or 2, the upper end left out, while
    // <5-7金币> includes 7. With 200 draws from at most three values, a value that is missing points
    // to the range and not to chance.
    EXPECT_EQ(spins, (std::set{1, 2}));
    EXPECT_EQ(gold, (std::set{5, 6, 7}));
}

TEST_F(LuckyRules, SymbolsFileTheirRules) {
    // The right side is what Filed gives, hence in list order. One clause may go into two lists:
    // the one with <?金币> grows at each spin and pays on removal, so 25 stands under spin and under
    // removed. Plain words between clauses, such as 红娘, are passed over. The lowered chance, which
    // symbolCases reads as 62 with a negative value, is filed as 63.
    const std::pair<const char *, const char *> cases[] = {
        {"(消除自己)，(被消除后获得<5金币>)。(至少<1>个在之后添加的符号变成普通符号)",
         "removed 15, removed 72, self 17, "},
        {"(被消除后获得<?金币>，每次旋转增加<4金币>)", "spin 25, removed 25, "},
        {"(能使相邻的<豆腐>变成<麻婆豆腐>)，红娘，(可使周围的<西门庆,潘金莲>产生某种联系)", "become 55, become 59, "},
        {"找到非凡、稀有、非常稀有符号的概率减少<1.2倍>", "once 63, "},
        {"给予相邻符号中最高价值的金币", "final 74, "},
        {"(相邻的<猫>增加<1金币>)(如果相邻<猫>，自己额外获得<1金币>)(消除相邻的<猫>)",
         "enhance 34, enhanced 69, remove 4, "},
        // A malformed number costs its own clause only.
        {"(旋转<三>次后变成<钻石>)(每<2>次旋转获得<4金币>)", "spin 29, "},
        {"(每<2>次旋转获得<4金币>)(消除自己", "spin 29, "},
        {"", ""}};
    for (const auto &[info, filed] : cases) {
        const auto symbol = SymbolWith(info);
        PropSymbolOrderParserHelper::ParseSymbolData(*symbol);
        EXPECT_EQ(Filed(*symbol), filed) << info;
        // A self-removing order names its parent as Self, while one for being removed names the
        // real type, here the cat's. Code that compares parentType has to tell the two lists
        // apart.
        for (const auto &order : symbol->selfRemoveDatas) EXPECT_EQ(order->parentType, PropType::Self);
        for (const auto &order : symbol->beRemovedDatas) EXPECT_EQ(order->parentType, symbol->type);
    }
    EXPECT_TRUE(Logged("AddOrder ex=not a number"));
}

TEST_F(LuckyRules, AnUpgradedSymbolHasTheRulesOfItsNewText) {
    const auto symbol = SymbolWith("(消除自己)(每<2>次旋转获得<4金币>)");
    symbol->quality_type = PropQualityType::Good;
    symbol->propInfo = std::make_shared<PropInfo>();
    // A list of steps, each a map from quality to text. UpgradeOrderInfo counts the steps from 0
    // and looks for the symbol's own quality, here Good.
    symbol->propInfo->upgradeInfos = {{{PropQualityType::Normal, "(消除自己)"}},
                                      {{PropQualityType::Good, "为每个<西瓜>额外增加<1金币>"}}};
    PropSymbolOrderParserHelper::ParseSymbolData(*symbol);
    // Step 2 lies past the two entries and is logged, and step 0 has a text for Normal only. Both
    // leave the parsed rules as they were.
    symbol->UpgradeOrderInfo(2);
    symbol->UpgradeOrderInfo(0);
    EXPECT_EQ(Filed(*symbol), "spin 29, self 17, ");
    symbol->UpgradeOrderInfo(1);
    // Step 1 has a text for Good. Its rule replaces the old ones in all lists and does not join
    // them: 17 is gone as well as 29.
    EXPECT_EQ(Filed(*symbol), "spin 39, ");
    EXPECT_TRUE(Logged("upgradeInfos.Count"));
}

TEST_F(LuckyRules, EachTypeIsParsedOnce) {
    const auto cat = SymbolWith("(每<2>次旋转获得<4金币>)");
    // The hook hands out the same object each time, so a second parse of its text would show in
    // its lists.
    ruleHooks.GetPropSymbol.Replace([&](PropType type) { return type == cat->type ? cat : nullptr; });
    const auto parse = [](PropType type) { return PropSymbolOrderParserHelper::ParseSymbolData(type, nullptr, false); };
    // SymbolUnify asks for a random symbol. Before the hook below supplies one, the answer is the
    // empty symbol and not null.
    EXPECT_EQ(parse(PropType::SymbolUnify)->type, PropType::SymbolEmpty);
    ruleHooks.GetRandomSymbol.Replace([&] { return cat; });
    EXPECT_EQ(parse(PropType::SymbolUnify), cat);
    EXPECT_EQ(parse(cat->type), cat);
    EXPECT_EQ(parse(PropType::SymbolUnify), cat);
    // The cat has now been returned three times, by draw and by type, yet it holds a single rule:
    // its text was read once.
    EXPECT_EQ(Filed(*cat), "spin 29, ");
    // A type that the hook does not know gives the empty symbol too, so the type of the result can
    // be read without a check for null.
    EXPECT_EQ(parse(PropType::AnimalWolf_SG)->type, PropType::SymbolEmpty);
    EXPECT_EQ(parse(PropType::SymbolEmpty)->type, PropType::SymbolEmpty);

    // An owned symbol counts for itself.
    const auto owned = cat->Copy();
    // Copy makes new order objects with the same values. If the two symbols shared their orders, a
    // change to the numbers of one would reach the other.
    EXPECT_NE(owned->spinDatas.at(0), cat->spinDatas.at(0));
    EXPECT_EQ(owned->spinDatas[0]->rewardValue, 4);
    EXPECT_TRUE(Logged("添加错误符号"));
}

TEST_F(LuckyRules, AnOwnedItemKeepsItsGoldWhenAnotherOneComes) {
    const auto definition = std::make_shared<LuckyPropItem>();
    definition->type = PropType::ItemGoodCoinBank_IG;
    // Four clauses, of which the second names 奇怪, which is no quality. The other three make the
    // four orders counted below, so one of them is filed twice.
    definition->info =
        "(每次旋转都会放入<2金币>)(<雨滴>属于<奇怪>符号)(可消除此物品获得所存储的<2.5倍金币>)(<煤炭>变形次数减少<5>次)";
    ruleHooks.GetPropItem.Replace([&](PropType type) { return type == definition->type ? definition : nullptr; });
    const auto first = PropItemOrderParserHelper::ParsePropItemData(definition->type);
    // The gold goes in before the second parse. If both calls gave one object, the 120 would show
    // in the second item, or a reset for the second would wipe it from the first.
    first->storeValue = 120;
    const auto second = PropItemOrderParserHelper::ParsePropItemData(definition->type);
    EXPECT_EQ(first->storeValue, 120);
    EXPECT_EQ(second->storeValue, 0);
    // The unknown quality costs its own clause only.
    for (const auto &item : {first, second}) {
        EXPECT_EQ(item->spinDatas.size(), 1u);
        EXPECT_EQ(item->oneTimeDatas.size(), 2u);
        EXPECT_EQ(item->becomeDatas.size(), 1u);
    }
    // ItemEmpty is answered as itself, while a type that the hook does not know ends as
    // SymbolEmpty, for items too. A check for a missing item has to look for that value.
    EXPECT_EQ(PropItemOrderParserHelper::ParsePropItemData(PropType::ItemEmpty)->type, PropType::ItemEmpty);
    EXPECT_EQ(PropItemOrderParserHelper::ParsePropItemData(PropType::ItemDaojiu)->type, PropType::SymbolEmpty);
    EXPECT_TRUE(Logged("description: 奇怪"));
}

TEST_F(LuckyRules, AnItemChangesTheQualityOfASymbol) {
    // Starts with zero values, so the match at the end can come only from a call of the hook.
    std::pair<PropType, PropQualityType> changed;
    ruleHooks.UpdateSymbolQualityType.Replace([&](PropType type, PropQualityType quality) {
        changed = {type, quality};
    });
    PropItemOrderParser parser;
    // This clause acts as soon as it is added: the parser calls the hook with the symbol from the
    // first bracket and the quality from the second. The closing words about 非凡 do not alter the
    // quality that is set.
    parser.AddOrder("<雨滴>属于<普通>符号，而非非凡符号");
    EXPECT_EQ(changed, std::pair(PropType::GoodRain_SG, PropQualityType::Normal));
}

TEST_F(LuckyRules, RemovedSymbolsLeaveSomethingRareWhenAnItemSaysSo) {
    PropData order;
    order.rewardTypes = {PropType::GemCobbleStone_SN, PropType::GemDiamond_SP};
    // The hook is asked about the removed symbol, not the reward. When it says yes, the
    // cobblestone is held back and the diamond is left. Without that, fifty even draws would all
    // give the diamond with a chance of 1 in 2 to the power of 50.
    ruleHooks.IsBeRemovedFilterList.Replace([](PropType type) { return type == PropType::MineralStone_SN; });
    for (int i = 0; i < 50; ++i) EXPECT_EQ(order.GetRewardType(PropType::MineralStone_SN), PropType::GemDiamond_SP);
    std::set<PropType> others;
    for (int i = 0; i < 50; ++i) others.insert(order.GetRewardType(PropType::AnimalFarmCat_SN));
    // Both rewards still turn up for the cat, so the fifty filtered draws before have not
    // shortened order.rewardTypes itself.
    EXPECT_EQ(others.size(), 2u);
}

// Characters as they are, pictures as numbers in brackets, the filling of a row as "_".
std::string Shown(const std::string &info, int lineNum) {
    std::string text;
    // The kind is tested first, so an image shows its type even if its value is empty; only other
    // data without a value counts as filling.
    for (const ItemViewData &data : ParseHelper::ParseTextOrder(info, lineNum))
        text += data.dataType == PropOrderDataType::Image ? "[" + std::to_string(int(data.propType)) + "]"
                : data.value.empty()                      ? "_"
                                                          : data.value;
    return text;
}

TEST_F(LuckyRules, TextsAreCutForTheScreen) {
    // The bracket is split into its parts: 3 stays text, 个 is dropped and 金币 becomes picture 1100.
    // The tag in curly brackets and the 后 after it are not shown.
    EXPECT_EQ(Shown("收集<3个金币>{过关后显示}后", 0), "收集3[1100]");
    EXPECT_EQ(Shown("(给[10金币]和<菊花,金银花>)", 0), "给10[1100]和[4017][4018]");
    // Words without a picture stay text, as 符号 and 1或2 do, and the ? before 金币 is kept in the
    // place of an amount.
    EXPECT_EQ(Shown("<3个符号><1或2><?金币>", 0), "3符号1或2?[1100]");
    // In rows of 5, a break fills up the row: three characters, two fillings, then 四 begins the
    // next. A plain n counts as a break too, and at the start of a text it fills a whole row, here
    // 3. With a row length of 0 the break just vanishes.
    EXPECT_EQ(Shown("一二三\n四", 5), "一二三__四");
    EXPECT_EQ(Shown("n四", 3), "___四");
    EXPECT_EQ(Shown("一\n二", 0), "一二");
    EXPECT_EQ(Shown("<<wines>>", 0), "[6007][6008][6005][6006]");
    // An opening bracket without its partner ends the text there: 一 stays and 二 is lost.
    EXPECT_EQ(Shown("一[二", 0), "一");
    // Only symbols in angle brackets are collected. 金币, 空位, 符号 and 金元宝 are left out, and 狗 is not
    // taken because it stands in square brackets.
    EXPECT_EQ(ParseHelper::ParseTextOrderTool("<3猫,金币,空位,2个符号>[狗]<金元宝,狼>"),
              (std::vector{PropType::AnimalFarmCat_SN, PropType::AnimalWolf_SG}));
    // AlwaysShow needs a closed tag, for which ] serves as well as }. Without a tag, with one left
    // open, or when 过关显示 follows an earlier 显示, the text waits for the finished level.
    const std::pair<const char *, DisplayType> tags[] = {
        {"", DisplayType::FinshedLevelShow},       {"一{显示}", DisplayType::AlwaysShow},
        {"一{显示]", DisplayType::AlwaysShow},     {"{显示}{过关显示}", DisplayType::FinshedLevelShow},
        {"{显示}[金币]", DisplayType::AlwaysShow}, {"{显示", DisplayType::FinshedLevelShow}};
    for (const auto &[info, type] : tags) EXPECT_EQ(ParseHelper::ParseDisplayType(info), type) << info;
}

TEST_F(LuckyRules, ANewPlayerHasTheWholeCatalogue) {
    const std::string folder = testing::TempDir() + "lucky_rules_test";
    // Clears what an earlier run left behind. With an old database in the folder, this would no
    // longer be a new player.
    std::filesystem::remove_all(folder);
    std::filesystem::create_directories(folder);
    DataFolder::SetPath(folder);
    // With the fixture's hook gone, GameDatabase() no longer answers with the bare tables in
    // memory, which hold no rows.
    ruleHooks.GetDatabase.Clear();
    const CatalogueRows rows = ReadCatalogue(GameDatabase());
    // This has to be ASSERT, as the loop below uses one index for both lists.
    ASSERT_EQ(rows.symbols.size(), Catalogue().symbols.size());
    for (size_t i = 0; i < rows.symbols.size(); ++i) EXPECT_EQ(rows.symbols[i].info, Catalogue().symbols[i].info);
    EXPECT_EQ(rows.items.size(), Catalogue().items.size());
    // From here on the lookups run on rows that came out of the database, and they have to give
    // the same entries as the shipped tables.
    UseCatalogue(rows);
    EXPECT_EQ(BlockTypeHelper::GetPropType("鸡蛋"), PropType::AnimalEgg_SN);
    EXPECT_EQ(BlockTypeHelper::GetPropInfo(PropType::AsssetFangzi)->earn, 6);

    // Nothing is left to seed but the money theme's symbols, whose seven attributes ship.
    BlockTypeHelper::Play();
    // The 154 money symbols include the 7 attributes that are in rows already, so 147 rows are
    // new.
    EXPECT_EQ(LuckyPropSymbol::GetProps().size(), rows.symbols.size() + 154 - 7);
}

TEST_F(LuckyRules, SeedingWritesAllTablesOrNone) {
    // The table's name is joined into the statement because SQL parameters cannot stand for a
    // table. The calls here pass literals.
    const auto count = [&](const std::string &table) { return database.Int("SELECT COUNT(*) FROM " + table); };

    // The last entry fails, and none of the rows before it stays.
    ruleHooks.GetMoneyPropInfo.Replace([](PropType type) -> std::shared_ptr<PropInfo> {
        if (type == PropType::PowerAF) throw std::runtime_error("no such entry");
        return type == PropType::PeopleBaBa ? std::make_shared<PropInfo>(type, "爸爸", PropQualityType::Main, 3, "", -1)
                                            : nullptr;
    });
    // Play undoes its own rows and still lets the exception out to the caller. The sum of 0 covers
    // three tables, so they stand or fall together.
    EXPECT_THROW(BlockTypeHelper::Play(), std::runtime_error);
    EXPECT_EQ(count("LuckyPropSymbol") + count("LuckyPropItem") + count("LuckyAsset"), 0);

    // A null answer means that there is no such money symbol, so PeopleBaBa alone is seeded from
    // that theme, which is the + 1 below.
    ruleHooks.GetMoneyPropInfo.Replace([](PropType type) {
        return type == PropType::PeopleBaBa ? std::make_shared<PropInfo>(type, "爸爸", PropQualityType::Main, 3, "", -1)
                                            : nullptr;
    });
    // The second start finds the rows in place and must add none, so the same three counts have to
    // hold twice.
    for (int start = 0; start < 2; ++start) {
        BlockTypeHelper::Play();
        EXPECT_EQ(count("LuckyPropSymbol"), 301 + 1);
        EXPECT_EQ(count("LuckyPropItem"), 141);
        EXPECT_EQ(count("LuckyAsset"), 8);
    }
    UseCatalogue(ReadCatalogue(database));
    // The money symbol has its row in the table, yet the catalogue read from that table gives no
    // entry for it. A row alone does not make a symbol known to this lookup.
    EXPECT_FALSE(BlockTypeSymbol::GetSymbolPropInfo(PropType::PeopleBaBa));
    const auto row = LuckyPropSymbol::GetProp(PropType::PeopleKing_SR);
    ASSERT_TRUE(row);
    EXPECT_EQ(row->name, "国王");
    EXPECT_EQ(row->tag, "PeopleKing_SR");
    EXPECT_EQ(row->group_type, PropGroupType::SymbolPeople);
    // Group words are stored as they were written. fruits and flowers are left for Formatting to
    // expand, so the row does not depend on what a level has.
    EXPECT_EQ(LuckyPropSymbol::GetProp(PropType::PlantFruitsSeed_SN)->info, "(有<25>%几率变成<<fruits>,<flowers>>)");
    EXPECT_EQ(LuckyPropItem::GetProp(PropType::WeaponZGN)->name, "诸葛弩");

    const auto ingot = AsssetOrderParserHelper::ParseAssetData(PropType::AsssetJinYuanBao);
    EXPECT_TRUE(ingot->isPush && ingot->each_spin_gold == 2);
    // An end marker has no asset behind it, and the answer is SymbolEmpty, the same as for an
    // unknown symbol or item.
    EXPECT_EQ(AsssetOrderParserHelper::ParseAssetData(PropType::AsssetEnd)->type, PropType::SymbolEmpty);
}

// Changes a text as a careless or hostile author would.
std::string Mutated(std::string text, const std::vector<std::string> &others) {
    // Besides the grammar's own signs there are a number too large for an int, a nested group
    // word, forms that general number readers accept, such as 1e9 and nan, and two bytes that are
    // not valid UTF-8 by themselves.
    static const std::vector<std::string> marks = {
        "<",  ">",           "(", ")", "[",  "]",           "{",    "}",    ",", "-",  "%",   "倍",  "个",  "n",
        "\n", "99999999999", "-", ".", "<>", "<<peoples>>", "\xE4", "\xFF", " ", "次", "1e9", "nan", "符号"};
    // Random::Range leaves out its upper end for ints, so a text gets one to five changes, and the
    // switch below sees 0 to 3.
    for (int changes = Random::Range(1, 6); changes > 0; --changes) {
        // The + 1 lets the place be the very end of the text, so that a change can also append.
        // Places are bytes and not characters, so a cut may split a Chinese character.
        const size_t at = size_t(Random::Range(0, int(text.size()) + 1));
        // At most 11 bytes, and never more than are left after the place.
        const size_t length = std::min(text.size() - at, size_t(Random::Range(0, 12)));
        switch (Random::Range(0, 4)) {
        case 0: text.insert(at, Random::Pick(marks)); break;
        case 1: text.erase(at, length); break;
        case 2: text.replace(at, length, Random::Pick(marks)); break;
        default: {
            const std::string &other = Random::Pick(others);
            // This form of insert takes the other text from the given position to its end, so the
            // tail of a real rule is spliced in. The position may equal the size, which adds
            // nothing; one past it would throw.
            text.insert(at, other, size_t(Random::Range(0, int(other.size()) + 1)));
        }
        }
        // The cap stands inside the loop because splices add up, and the result is the start of
        // the next round in NoTextBreaksTheParsers.
        if (text.size() > 2000) text.resize(2000);
    }
    return text;
}

// Texts come from outside: any text gives rules or a line in the log. FUZZ_SECONDS makes the run longer.
TEST_F(LuckyRules, NoTextBreaksTheParsers) {
    std::vector<std::string> texts;
    for (const auto &row : Catalogue().symbols) texts.push_back(row.info);
    for (const auto &row : Catalogue().items) texts.push_back(row.info);
    const char *wanted = std::getenv("FUZZ_SECONDS");
    // Without the variable the run lasts one second. Its value has to be a positive number: atof
    // gives 0 for other words, and the loop would end before the 50 runs asked for below.
    const auto end = std::chrono::steady_clock::now() + std::chrono::duration<double>(wanted ? std::atof(wanted) : 1);
    // One item serves all runs, and the hook returns it for any type. Only its info changes, so
    // each parse has to start from the current text.
    const auto item = std::make_shared<LuckyPropItem>();
    ruleHooks.GetPropItem.Replace([&](PropType) { return item; });
    int64_t rules = 0, runs = 0;
    // Broken texts log a great deal. The output is caught until the loop is over and then thrown
    // away, to keep it out of the test's own report.
    testing::internal::CaptureStderr();
    for (std::string text; std::chrono::steady_clock::now() < end; ++runs) {
        // Every twentieth run starts from a real text again; the runs between go on changing the
        // last result. Damage can thus pile up to 100 changes before a fresh start.
        if (runs % 20 == 0) text = Random::Pick(texts);
        text = Mutated(text, texts);
        const auto symbol = SymbolWith(text);
        item->info = text;
        // The same text goes to the symbol parser, the item parser and the three readers for
        // display. Row lengths run from -2 to 27, so zero and negative ones are tried too. The
        // bound on rewardTypes catches an amount that would be turned into a huge list. A failure
        // prints the text, which can then be tried alone.
        ASSERT_NO_THROW({
            PropSymbolOrderParserHelper::ParseSymbolData(*symbol);
            const auto parsed = PropItemOrderParserHelper::ParsePropItemData(PropType::ItemDaojiu);
            for (const auto &order : parsed->oneTimeDatas) ASSERT_LT(order->rewardTypes.size(), 100'000u);
            rules += int64_t(symbol->spinDatas.size() + parsed->spinDatas.size());
            ParseHelper::ParseTextOrder(text, int(runs % 30) - 2);
            ParseHelper::ParseDisplayType(text);
            ParseHelper::ParseTextOrderTool(text);
        }) << text;
    }
    testing::internal::GetCapturedStderr();
    // These checks keep the loop from passing idly: enough texts were tried, some of them still
    // gave rules, and at least one failure was logged rather than thrown.
    EXPECT_GT(runs, 50);
    EXPECT_GT(rules, 0);
    EXPECT_TRUE(Logged(" ex="));
}

TEST(SymbolRules, TheLooseWordingOfAnAmountStandsOutsideTheGrammar) {
    // Calls the one rule directly, without the fixture and its catalogue. The text has 至少有 where
    // the table of symbolCases has 有至少; the 3 goes to num and the 2 to rewardValue.
    const auto rule = PropSymbolOrderParser::MatchedAmountSymbolSelfGetGold("如果至少有<3个花>，则额外给予<2金币>");
    ASSERT_TRUE(rule);
    EXPECT_EQ(rule->num, 3);
    EXPECT_EQ(rule->rewardValue, 2);
    // A text of another wording gives an empty result, which is how the rule says that it does not
    // fit.
    EXPECT_FALSE(PropSymbolOrderParser::MatchedAmountSymbolSelfGetGold("每次旋转获得<2金币>"));
}

}  // namespace
