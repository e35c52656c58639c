// The board where things happen at once, or at the wrong moment, and the symbols whose types act by themselves.
#include <set>

#include "engine/game.h"
#include "lucky/BoardTest.h"
#include "lucky/board/Belongings.h"
#include "lucky/board/BlockSymbolDisplayHelper.h"
#include "lucky/board/Exchange.h"
#include "lucky/board/GameController.h"
#include "lucky/board/ItemController.h"
#include "lucky/board/Offer.h"
#include "lucky/board/SymbolMapHelper.h"
#include "lucky/effects/SymbolEffects.h"
#include "lucky/players/Audit.h"
#include "lucky/records/LuckyLevelDataHelper.h"
#include "lucky/records/LuckyLevelHelper.h"
#include "lucky/records/LuckyPropDeleted.h"
#include "lucky/records/LuckyUser.h"
#include "lucky/rules/LuckyAsset.h"
#include "lucky/rules/RuleTables.h"

namespace Orvane::Game::Lumbrell::Lucky {

namespace {

using enum PropType;
using Map = SymbolMapHelper;

// Owned() also counts symbols that have no cell, so comparing it with Map::Size shows what a spin
// removed or added.
class LuckyBoard : public BoardTest {
protected:
    // How many symbols are owned.
    static int Owned() { return int(SymbolController::originalSelectedProps.size()); }
};

// OnSpin really deals, whereas StartSpin would leave the symbols where they lie. The set drops
// repeats, so a symbol shown in two cells would make it too small. A leaf pays 1, so the purse
// must equal the number dealt: 0, 7 and 20.
TEST_F(LuckyBoard, ADealShowsEachOwnedSymbolOnceAndAtMostTwenty) {
    for (const int owned : {0, 7, 25}) {
        Begin();
        SymbolController::AddSymbol(Leaf, owned);
        GameController::OnSpin();
        Settle();
        std::set<SymbolController::Symbol> dealt;
        for (const Cell &cell : Map::GetNotEmpty()) dealt.insert(cell->propSymbol);
        EXPECT_EQ(int(dealt.size()), std::min(owned, Map::Size));
        EXPECT_EQ(LuckyUser::Money(), std::min(owned, Map::Size));
    }
}

// The board is full at the start, so the symbols missing from Owned() afterwards are the targets
// hit. The arrow's direction is left to chance, hence the ranges.
TEST_F(LuckyBoard, AnArrowMultipliesItsLineAndHitsTargets) {
    for (const bool hasQuiver : {false, true}) {
        Begin();
        if (hasQuiver) ItemController::AddItem(ItemArrowCase_IR, 1);
        for (const Cell &cell : Map::Lists())
            Put(cell->x == 2 && cell->y == 1 ? ArrowGold_SP : GoodTarget_SG, cell->x, cell->y);
        Spin();
        // Lines from there are one or two cells long. A target pays 20, times 4 for each time that it is hit.
        const int hit = Map::Size - Owned();
        EXPECT_GE(hit, 1);
        EXPECT_LE(hit, hasQuiver ? 4 : 2);
        // With the quiver, two shots may take different lines, at 20 * 4 = 80 a target, or the
        // same line twice, which makes 20 * 4 * 4 = 320 a target.
        EXPECT_TRUE(LuckyUser::Money() == hit * 80 || (hasQuiver && LuckyUser::Money() == hit * 320));
    }
    // From column 0 the line covers columns 1 to 4. Row 0 is the top, so a line going up from it
    // is an empty list.
    EXPECT_EQ(BlockSymbolDisplayHelper::GetArrowTargetBlocks(ArrowDirectionType::Right, *Map::Get(0, 1)).size(), 4u);
    EXPECT_TRUE(BlockSymbolDisplayHelper::GetArrowTargetBlocks(ArrowDirectionType::Up, *Map::Get(0, 0)).empty());
}

TEST_F(LuckyBoard, CornersFindEachOtherAndTheFilterCanBeIgnored) {
    Begin();
    Lay("lp..a/l..../...../p....");
    const Cell corner = SymbolMapHelper::Get(0, 0);
    EXPECT_EQ(SymbolMapHelper::GetCornerNeibours(corner),
              (Cells{SymbolMapHelper::Get(0, 3), SymbolMapHelper::Get(4, 0)}));
    // The corner has neighbours at (1, 0) and (0, 1). GetNeiboursExtra obeys this shared filter
    // and finds one of them, while GetFilterNeiboursExtra finds both in spite of it.
    SymbolMapHelper::FilterSymbols = {SymbolMapHelper::Get(1, 0)};
    EXPECT_EQ(SymbolMapHelper::GetNeiboursExtra(corner).size(), 1u);
    EXPECT_EQ(SymbolMapHelper::GetFilterNeiboursExtra(corner).size(), 2u);
}

TEST_F(LuckyBoard, ADiePaysItsFace) {
    for (const auto &[die, sides] : {std::pair(DiceThreeSided, 3u), std::pair(DiceFiveSided, 5u)}) {
        Begin();
        Put(die, 0, 0);
        std::set<int> paid;
        // The die is alone, so the gain of a spin is its pay. If five faces are equally likely, 40
        // spins miss one of them with a chance of about 5 * 0.8^40, less than 0.1%.
        for (int spin = 0; spin < 40; ++spin) {
            const int before = LuckyUser::Money();
            Spin();
            paid.insert(LuckyUser::Money() - before);
            EXPECT_EQ(LuckyUser::Money() - before,
                      BlockSymbolDisplayHelper::GetGoldByType(Map::Get(0, 0)->subPropType));
        }
        EXPECT_EQ(paid.size(), sides);
    }
}

TEST_F(LuckyBoard, ASymbolTakesItsNextTextAndChangesALifeAttribute) {
    Begin({{Subject, "每<1>次旋转后升到<1>级"}});
    const auto symbol = Put(Subject, 0, 0);
    symbol->propInfo = std::make_shared<PropInfo>();
    // The list is indexed by level: entry 0 is empty, and entry 1 holds the text that the symbol
    // takes after its first spin.
    symbol->propInfo->upgradeInfos = {{}, {{symbol->quality_type, "每次旋转获得<5金币>"}}};
    Spin();
    // Queued after the first spin, the order counts for the second alone and takes the attribute
    // from 50 to 47. The purse gets 1 from the first spin and 1 + 5 from the second.
    const auto order = std::make_shared<PropData>(3, false);
    order->orderType = PropSymbolOrderType::MakePowerAbilityDecrease;
    order->propType = PowerMD;
    symbol->spinDatas.push_back(order);
    Spin();
    EXPECT_EQ(LuckyUser::Money(), 7);
    EXPECT_EQ(LuckyUser::Power(PowerMD), 47);
}

TEST_F(LuckyBoard, TheMainRoleIsNeverRemoved) {
    Begin({{PeopleWudalang, ""}});
    const auto hero = Put(PeopleWudalang, 0, 0);
    Put(BianPao, 1, 0);
    Spin();
    LuckyUser::AddTokens(ItemTokenRemove, 1);
    // The refusal must not cost the token, which is why Survivors still names it.
    EXPECT_FALSE(Belongings::Delete(hero));
    EXPECT_EQ(Survivors(1), "(PeopleWudalang) tokens=1");
}

// Both S touch the leaf and the apple, since diagonal cells are neighbours too. The item shields
// the leaf, so its removal leaves no record; the apple is ordered away twice but logged once.
TEST_F(LuckyBoard, ARefusedRemovalIsNotLoggedAndTwoRemoversLogOne) {
    Begin({{Subject, "消除相邻的<叶子,苹果>"}, {Vase, "<叶子>无法被消除"}});
    ItemController::AddItem(Vase, 1);
    Lay("SlS/.a");
    Spin();
    EXPECT_EQ(Survivors(1), "SSl");
    ASSERT_EQ(LuckyPropDeleted::GetProps().size(), 1u);
    EXPECT_EQ(LuckyPropDeleted::GetProps()[0].killer_type, Subject);
}

TEST_F(LuckyBoard, WhatAnItemTeachesStaysWithItsSymbolAndIsAddedOnce) {
    Begin({{Subject, "消除相邻的<桃子>"}, {Vase, "<邻居>消除相邻的<叶子>"}});
    ItemController::AddItem(Vase, 1);
    const auto taught = Put(Subject, 0, 0);
    Spin();
    Spin();
    // The symbol's own rule names one type and the item adds a second. Two spins give the item two
    // chances to teach, yet there must not be a third entry. A new symbol still has one type, so
    // teaching must not write into data that symbols share.
    EXPECT_EQ(taught->removeNeighbourDatas[0]->propTypes.size(), 2u);
    EXPECT_EQ(SymbolController::AddSymbol(Subject, 1)->removeNeighbourDatas[0]->propTypes.size(), 1u);
}

TEST_F(LuckyBoard, HugeNumbersNeitherFreezeNorWrapAround) {
    Begin({{Subject, "(每次旋转添加<999999999叶子>)(相邻的<苹果>增加<999999倍金币>)"},
           {Vase, "可消除此物品，然后选择添加<999999个符号>"}});
    // An S may add 100 leaves at most, so 4 symbols become 204. Each apple lies beside both S: one
    // factor gives 4 * 999999, which fits an int, but the second leads to about 4 * 10^12, so the
    // purse must stop at the largest int.
    Lay("SaS/.a");
    Spin();
    EXPECT_EQ(Owned(), 4 + 2 * 100);
    EXPECT_EQ(LuckyUser::Money(), std::numeric_limits<int>::max());
    ItemController::AddItem(Vase, 1);
    Belongings::UseItem(Vase);
    Settle();
    EXPECT_EQ(onlooker->asked.size(), 1u + 100);

    Begin({{Subject, "(可使周围的<邻居,叶子>产生某种联系)(随机消费<2-5金币>)"}});
    Lay("SS/l");
    // Two symbols that spend at most 5 would lose no more than 400 in 40 spins. The link makes the
    // loss grow far beyond that, and the purse must stay at the lowest int instead of wrapping
    // round to a gain.
    for (int spin = 0; spin < 40; ++spin) Spin();
    EXPECT_EQ(LuckyUser::Money(), std::numeric_limits<int>::min());
}

// Each type turns into the other with certainty, so working until no change is left would never
// end. What counts is that Spin returns; which type remains is not checked.
TEST_F(LuckyBoard, SymbolsThatChangeForEverStillLetTheSpinEnd) {
    Begin({{Subject, "有<100>%几率变成<叶子>"}, {Leaf, "有<100>%几率变成<邻居>"}});
    Lay("S");
    Spin();
    EXPECT_EQ(Owned(), 1);
}

TEST_F(LuckyBoard, WhatANewSymbolSetsOffIsCarriedOutAndPaid) {
    // The apple leaves a peach in its cell, beside S, after all cells have earned: 4, 1 for S, then 2 for the peach.
    // S earns its 1 again when it is given gold in the checks, or when the peach removes it.
    constexpr int Earned = 7;
    // In the fourth row the peach removes S: 7 is earned, S earns 1 again and its removal pays 8,
    // so 16 in all with the peach left. In the second row the added leaf comes too late to earn.
    const struct {
        const char *symbol, *peach, *item;
        int gold;
        const char *survivors;
    } cases[] = {
        {"(如果相邻<桃子>会变成<叶子>)(消除相邻的<桃子>)", "", "", Earned + 1, "l"},
        {"相邻的<桃子>有<100>%几率添加<叶子>", "", "", Earned, "Slp"},
        {"(消除相邻的<桃子>，然后消除自己)(被消除后添加<1叶子>)", "", "", Earned + 1, "l"},
        {"被消除后获得<8金币>", "消除相邻的<邻居>", "", Earned + 1 + 8, "p"},
        {"", "消除相邻的<邻居>", "<邻居>被消除后增加<4金币>", Earned + 1 + 4, "p"},
        {"", "消除相邻的<邻居>", "<邻居>被消除后获得<5金币>", Earned + 1 + 5, "p"},
        {"有<100>%的几率消除相邻的<桃子>每消除一个获得<9金币>", "", "", Earned + 1 + 9, "S"},
    };
    for (const auto &test : cases) {
        SCOPED_TRACE(std::string(test.symbol) + test.item);
        Begin({{Apple, "(消除自己)(被消除后添加<1桃子>)"},
               {Subject, test.symbol},
               {PlantPeach_SG, test.peach},
               {Vase, test.item}});
        ItemController::AddItem(Vase, 1);
        Lay("aS");
        Spin();
        EXPECT_EQ(LuckyUser::Money(), test.gold);
        EXPECT_EQ(Survivors(1), test.survivors);
        // Gold and survivors can be right while an order is still queued, so the audit has to
        // close without findings as well.
        EXPECT_EQ(Audit().Close(), Audit::Findings());
    }
}

TEST_F(LuckyBoard, TheAuditFindsWhatASpinHasDropped) {
    Begin({}, true);
    Lay("Slap");
    ItemController::AddItem(Vase, 1);
    Audit audit;
    audit.NoteDeal();
    StartSpin();
    // By now the last symbol has earned but the spin is still on, so the changes below come too
    // late to be carried out. The ASSERT guards this timing, on which the findings depend.
    RunSeconds(2);
    ASSERT_TRUE(GameController::IsSpinning() && Map::Get(3, 0)->isFinshedEarnings);
    Map::Get(0, 0)->BecomeAnotherSymbol(Leaf);
    SymbolController::Remove(Map::Get(1, 0)->propSymbol);
    Map::Get(2, 0)->Reset();
    Map::Get(3, 0)->isSignRemoved = true;
    audit.NoteRefusal(*Map::Get(3, 0), {EnhanceType::FromSymbolSelf, 8});
    ItemController::QueryItem(Vase)->AddEnhanceData(5, false);
    EXPECT_EQ(audit.Close(), (Audit::Findings{"桃子 was refused a removal's gold", "邻居 has a queued change left",
                                              "花瓶 has unpaid gold left", "叶子 is on the board but not owned",
                                              "苹果 is owned but has lost its cell"}));
}

TEST_F(LuckyBoard, EveryLandedFlightAddsToThePanel) {
    Begin({{Vase, "每添加<1>个符号，获得<2金币>"}});
    // The item must come before Lay, because laying counts as adding: 3 leaves bring 3 * 2 = 6,
    // and the spin pays 3 more.
    ItemController::AddItem(Vase, 1);
    Lay("lll");
    Spin();
    EXPECT_EQ(onlooker->pendingGold, 9) << "three of the leaves, and six that went straight into the purse";
    EXPECT_EQ(LuckyUser::Money(), 9);
}

TEST_F(LuckyBoard, ATokenBringsNoRemovalReward) {
    Begin({{Subject, "(被消除后获得<8金币>)(被消除后添加<1桃子>)"}});
    const auto symbol = Put(Subject, 0, 0);
    Spin();
    LuckyUser::AddTokens(ItemTokenRemove, 1);
    EXPECT_TRUE(Belongings::Delete(symbol));
    // This lets the removal end before the next spin. The purse then keeps the 1 of the first
    // spin, and the empty Survivors text shows that no peach came and that the token is spent.
    RunSeconds(2);
    Spin();
    EXPECT_EQ(LuckyUser::Money(), 1);
    EXPECT_EQ(Survivors(2), "");
}

TEST_F(LuckyBoard, APickHoldsTheNextSpinBackUntilItIsPlaced) {
    Begin();
    Offer::Pick(Apple);
    // Closing the offer does not finish the pick. Until the apple is in its cell OnSpin does
    // nothing, so SpinCount stays 0.
    Offer::Close();
    EXPECT_FALSE(GameController::CanSpin());
    GameController::OnSpin();
    Settle();
    EXPECT_EQ(LuckyLevelHelper::SpinCount, 0);
    EXPECT_EQ(Survivors(0), "a");
}

TEST_F(LuckyBoard, SymbolsThatComeWhileTheReelsRollCostNoOwnedOne) {
    Begin();
    SymbolController::AddSymbol(Leaf, Map::Size);
    // The first round adds 0 apples before the spin and 2 during it, the second 1 and 2, which
    // makes 5. The leaves alone could fill the board, so a newcomer may take a place in view but
    // must not end another symbol's ownership.
    for (int spin = 0; spin < 2; ++spin) {
        SymbolController::AddPropSymbolInEmptyPlace(Apple, spin);
        Settle();
        GameController::OnSpin();
        SymbolController::AddPropSymbolInEmptyPlace(Apple, 2);
        GameController::OnSpinForPrepare();
        EXPECT_FALSE(GameController::CanSpin());
        Settle();
    }
    EXPECT_EQ(Owned(), Map::Size + 5);
}

TEST_F(LuckyBoard, ATokenDeletesOnceAndSparesWhoeverComesIntoTheCellNext) {
    Begin({{Vase, "<叶子>无法被消除"}});
    ItemController::AddItem(Vase, 1);
    const auto leaf = Put(Leaf, 0, 0);
    SymbolController::AddSymbol(Apple, Map::Size);
    LuckyUser::AddTokens(ItemTokenRemove, 2);
    // The item's shield does not hold against a token. The second call finds the leaf already
    // given up, returns false and keeps the other token.
    EXPECT_TRUE(Belongings::Delete(leaf));
    EXPECT_FALSE(Belongings::Delete(leaf));
    GameController::OnSpin();
    Settle();
    EXPECT_EQ(LuckyUser::Remove(), 1);
    // The apples fill the whole board, the leaf's old cell included. A removal mark left behind
    // there could cost one of them, and the purse would fall short of 80.
    EXPECT_EQ(LuckyUser::Money(), 4 * Map::Size);
}

TEST_F(LuckyBoard, ItemsComeOnceExceptTheTwoThatStack) {
    Begin();
    ItemController::AddItem(ItemGoodCoinBank_IG, 1);
    ItemController::AddItem(ItemFaKa, 1);
    ItemController::AddItem(ItemFaKa, 1);
    Spin();
    ItemController::AddItem(ItemGoodCoinBank_IG, 1);
    EXPECT_EQ(ItemController::QueryItem(ItemGoodCoinBank_IG)->ItemNum(), 2);
    EXPECT_EQ(LuckyUser::Money(), 0);
    // The third one ends all three and pays 66. Two cells remain: the ItemGoodCoinBank_IG cell
    // that counts 2, and the ItemFaKa cell, whose second copy brought no other.
    for (int six = 0; six < 3; ++six) ItemController::AddItem(ItemLucky6, 1);
    // The next spin begins while their gold is in the air.
    Spin();
    EXPECT_EQ(LuckyUser::Money(), 66);
    EXPECT_EQ(ItemController::BlockItems().size(), 2u);
}

TEST_F(LuckyBoard, ItemsBeyondARowsRoomHideBehindOneCell) {
    Begin();
    // The loop counts cells, not tries, so a type that brings no new cell just lets it go on to
    // the next.
    for (int type = int(ItemGoodMineralPick_IN); ItemController::BlockItems().size() < 17; ++type)
        ItemController::AddItem(PropType(type), 1);
    const auto &items = ItemController::BlockItems();
    EXPECT_EQ(items[14]->object->LocalPosition().x, 3);
    EXPECT_EQ(items[16]->object->LocalScale().x, 0);
    EXPECT_FALSE(items[15]->isTop);
    items[0]->Clean();
    EXPECT_EQ(items[15]->object->LocalScale().x, 1);
}

// A view with a swap dialog.
class Swapper : public Component, public BoardView {
public:
    Ref<Object> ShowExchange() override { return dialog = NewObject("swap"); }
    void Exchanged(BlockSymbol &, BlockSymbol &) override { Destroy(dialog); }
    Ref<Object> dialog;
};
COMPONENT_NAMED(Swapper, "Lucky.Swapper");

TEST_F(LuckyBoard, TheSpinWaitsForTheSwap) {
    Begin({{Subject, "相邻的<苹果>增加<2倍金币>"}});
    boardView.Attach(&*NewObject("swapper")->Add<Swapper>());
    ItemController::AddItem(ItemExchange_IR, 1);
    Lay("Sl.la");
    StartSpin();
    RunSeconds(10);
    EXPECT_EQ(LuckyUser::TotalMoney(), 0);
    // The first two clicks pair two leaves and must not use up the swap. The last two bring the
    // apple beside S, where it pays 4 * 2 = 8; with 1 for S and 2 for the leaves that is 11.
    for (const int x : {1, 3, 1, 4}) Map::Get(x, 0)->OnClick();
    EXPECT_FALSE(Exchange::IsShowed());
    RunSeconds(10);
    EXPECT_EQ(LuckyUser::Money(), 11);
}

TEST_F(LuckyBoard, IngotAndOvenGrow) {
    Begin();
    // The level's random starters may have brought an oven.
    GameDatabase().Execute("UPDATE LuckyAsset SET mat_num = 0");
    LuckyUser::AddMoney(9999);
    SymbolController::AddSymbol(KaoLu, 8);
    EXPECT_EQ(LuckyAsset::GetAssetNum(AsssetJinYuanBao) + LuckyAsset::GetAssetNum(KaoLu), 0);
    // The coin that makes 10000 brings the ingot, and the loss of 50 does not take it back. The
    // ninth KaoLu raises its number from 0 to 3.
    LuckyUser::AddMoney(1);
    LuckyUser::AddMoney(-50);
    SymbolController::AddSymbol(KaoLu, 1);
    EXPECT_EQ(LuckyAsset::GetAssetNum(AsssetJinYuanBao), 1);
    EXPECT_EQ(LuckyAsset::GetAssetNum(KaoLu), 3);
}

TEST_F(LuckyBoard, OffersFollowPromisesSlipsAndLists) {
    Begin();
    using enum PopDialogType;
    const Offer rare = Offer::Open({SelectSymbol, PropQualityType::Rare}).value();
    ASSERT_EQ(rare.choices.size(), 3u);
    for (const auto &choice : rare.choices) EXPECT_EQ(choice->quality_type, PropQualityType::Rare);

    // Assigned offers and item offers leave this skip alone; the next symbol offer uses it up and
    // is voided. A voided offer can be skipped even while skipping is hidden, but the one after it
    // cannot.
    Offer::queueSkips = 1;
    EXPECT_EQ(Offer::Open({AssignSymbol, {}, {Apple, Apple, Leaf}})->choices.size(), 2u);
    EXPECT_EQ(Offer::Open({SelectItem})->choices.size(), 3u);
    Offer::isHideSkip = true;
    const Offer voided = Offer::Open({SelectSymbol}).value();
    EXPECT_TRUE(voided.isVoided && voided.choices.empty() && voided.CanSkip());
    EXPECT_FALSE(Offer::Open({SelectSymbol})->CanSkip());

    Put(BagLucky_SG, 0, 0);
    Spin();
    EXPECT_GE(Offer::Open({SelectSymbol})->choices[0]->quality_type, PropQualityType::Rare);
    // With all spins used up, Open returns no offer at all, not one without choices.
    LuckyLevelHelper::SpinCount = LuckyLevelHelper::CurrentSpinNum();
    EXPECT_FALSE(Offer::Open({SelectSymbol}));
    EXPECT_FALSE(Offer::Open({SelectItem}));
}

TEST_F(LuckyBoard, WeaponsComeOnlyInTheUsualOffer) {
    Begin();
    ItemController::AddItem(ItemXRayMachine_IG, 1);
    // Draws are random, so that no weapon appears is judged from 200 offers of a kind.
    const auto weaponsIn = [](const PopDialogTypeEx &request) {
        int weapons = 0;
        for (int draw = 0; draw < 200; ++draw) {
            const Offer offer = Offer::Open(request).value();
            for (const auto &choice : offer.choices)
                weapons += choice->type > SymbolWeaponStart && choice->type < SymbolWeaponEnd;
        }
        return weapons;
    };
    EXPECT_GT(weaponsIn({PopDialogType::ImmediateSelectSymbol}), 0);
    EXPECT_EQ(weaponsIn({PopDialogType::SelectItem}), 0);
    EXPECT_EQ(Offer::Open({PopDialogType::SelectSymbol})->choices.size(), 5u);
    EXPECT_EQ(weaponsIn({PopDialogType::SelectSymbol}), 0);
    for (int draw = 0; draw < 200; ++draw) EXPECT_GT(LuckyLevelDataHelper::GetRandomSymbol()->type, SymbolUnify);
}

}  // namespace

}  // namespace Orvane::Game::Lumbrell::Lucky
