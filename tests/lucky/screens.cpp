// The slot machine's screens, where a play script cannot look or cannot make two things happen at once.
#include "engine/draw.h"
#include "engine/format.h"
#include "engine/game.h"
#include "engine/time.h"
#include "lucky/board/Belongings.h"
#include "lucky/board/GameController.h"
#include "lucky/board/ItemController.h"
#include "lucky/board/SymbolController.h"
#include "lucky/players/ScriptedPlayer.h"
#include "lucky/records/LuckyLevelDataHelper.h"
#include "lucky/records/LuckyLevelHelper.h"
#include "lucky/records/LuckyPropDeleted.h"
#include "lucky/records/LuckyServer.h"
#include "lucky/records/LuckyUser.h"
#include "lucky/records/LuckyUserHelper.h"
#include "lucky/rules/Catalogue.h"
#include "lucky/rules/RuleTables.h"
#include "lucky/ui/ResController.h"
#include "lucky/ui/UIController.h"
#include "lucky/ui/board/ButtonLongPress.h"
#include "lucky/ui/cells/ItemViewImage.h"
#include "lucky/ui/cells/ItemViewText.h"
#include "lucky/ui/levels/GameOverController.h"
#include "lucky/ui/levels/LuckyLevelInfoController.h"
#include "lucky/ui/levels/LuckyStartController.h"
#include "lucky/ui/offers/PayInfoController.h"
#include "lucky/ui/offers/SelectItemSymbolController.h"
#include "lucky/ui/offers/SelectSymbolView.h"
#include "lucky/ui/offers/SpinInfosController.h"
#include "lucky/ui/sheets/ItemSymbolInfoController.h"
#include "lucky/ui/sheets/ItemSymbolSubView.h"
#include "lucky/ui/sheets/PropsInfoExController.h"
#include "support/SceneTest.h"

namespace Orvane::Game::Lumbrell::Lucky {
namespace {

// Drives the game's scenes through its controllers, views and tapped script lines, then checks
// status, stored rows and shown text. SetUp prepares level 1, swaps the server call for one that
// records the answer callback, and enters the main scene. Tests that need a running level call
// Begin first, and RunSeconds lets the game move on between steps. Answers wait in requests until
// a test calls them, so a test can let one arrive after a scene or theme has changed.
class LuckyScreens : public SceneTest {
protected:
    // Stands at the introduction of the first level, with a server that answers only when it is told to.
    void SetUp() override {
        ScriptedPlayer::PrepareLevel(1);
        // The replacement is in place before the scene is entered, so nothing in the scene reaches
        // the real function. It keeps just the callback and drops the address and fields, so tests
        // tell requests apart by their order.
        LuckyServer::post.Replace(
            [this](const std::string &, HttpFields, LuckyServer::Callback answer) { requests.push_back(answer); });
        Enter("LuckyMain");
        RunSeconds(1);
    }

    // Starts the level and closes its notice.
    static void Begin() {
        // Calls StartGame directly instead of going through OnStart, so the level starts without
        // waiting for a server answer that would not come by itself.
        LuckyLevelInfoController::Close();
        GameController::Get()->StartGame(1);
        RunSeconds(1);
        LuckyStartController::Close();
    }

    // A row's tokens, each followed by "|": texts, numbers of pictures in brackets, and nothing for a line break.
    static std::string Tokens(const Ref<Object> &row) {
        // Looks at direct children only. A line break is a text child with empty text, so it adds
        // a lone "|": a picture 1100, a break and 有 give "[1100]||有|". A child without text is
        // taken to be a picture and is dereferenced unchecked, so a new kind of token needs its
        // own branch here.
        std::string tokens;
        for (const Object *child : row->Children()) {
            if (const auto text = child->Get<ItemViewText>()) tokens += text->tx_blackValue->text + "|";
            else tokens += "[" + std::to_string(int(child->Get<ItemViewImage>()->propType)) + "]|";
        }
        return tokens;
    }

    // Callbacks in the order they were asked for. They outlive a change of scene, which is what
    // lets a late answer be played.
    std::vector<LuckyServer::Callback> requests;
};

TEST_F(LuckyScreens, EverySymbolItemAndAssetHasAPicture) {
    const auto check = [](const BaseProp &row) {
        // Both bounds are strict, so the two marker types themselves are still checked and just
        // the types between them are skipped.
        if (row.type > PropType::MoneyThemeStart && row.type < PropType::AsssetStart) return;
        EXPECT_NE(ResController::DrawnSprite(row.type), "") << row.name;
    };
    std::ranges::for_each(Catalogue().symbols, check);
    std::ranges::for_each(Catalogue().items, check);
    std::ranges::for_each(Catalogue().assets, check);
    // Both ends of a pair belong to the range, so {0, 0} is the single key 0. These keys go
    // through GetPropSprite by number, independent of what the catalogue lists.
    const std::pair<int, int> ranges[] = {{0, 0},     {9, 26},    {29, 30},     {100, 105},  {200, 242},
                                          {364, 379}, {385, 403}, {1001, 1002}, {9001, 9010}};
    for (const auto &[first, last] : ranges)
        for (int key = first; key <= last; ++key) EXPECT_NE(ResController::GetPropSprite(PropType(key)), "") << key;
    // A key without a picture gives an empty name, which is what makes the checks for a non-empty
    // name above meaningful.
    EXPECT_EQ(ResController::GetPropSprite(PropType::AsssetEnd), "");
}

TEST_F(LuckyScreens, ARuleTextBecomesWordsNumbersAndPictures) {
    const Ref<Object> row = Instantiate("LuckyTokenRow", Find("Canvas"));
    ParseHelper::Display("(得<1.5倍金币>)\n有<猫,狗>吗。{显示}", row);
    // The brackets and the part in braces are dropped, the number splits from its picture, and the
    // comma between the two animals leaves no token.
    EXPECT_EQ(Tokens(row), "得|1.5倍|[1100]||有|[3101]|[3102]|吗。|");
    ParseHelper::Display("<猫>，好", row);
    EXPECT_EQ(Tokens(row), "[3101]|好|") << "a mark cannot wrap away from its picture";
    // The comma hangs below the picture's own object, so Tokens does not see it and it has to be
    // read from deeper in the tree.
    EXPECT_EQ(row->Child(0)->GetAllBelow<ItemViewText>().at(0)->tx_blackValue->text, "，");
    ParseHelper::Display("好", row);
    // An empty text leaves the row as it was, so the token of the call before is still there. The
    // earlier calls show that a text with content replaces the old tokens.
    ParseHelper::Display("", row);
    EXPECT_EQ(Tokens(row), "好|");
}

TEST_F(LuckyScreens, EveryRuleTextOfEveryLevelFitsItsSheet) {
    constexpr int Levels = 24;
    const auto check = [](const auto &prop) {
        const Ref<ItemSymbolSubView> sheet = ItemSymbolSubView::Create();
        sheet->Show(prop->type);
        // The layout is settled at once because the sizes are read in the same frame.
        ArrangeNow(sheet->tf_root);
        const float end = sheet->symbol->tf_content->GetRect()->CanvasArea().bottom;
        // Canvas heights grow upwards, so content fits when its bottom edge is not below that of
        // the sheet.
        EXPECT_GE(end, sheet->symbol->GetRect()->CanvasArea().bottom) << prop->name << LuckyLevel::CurrentLevelId();
        EXPECT_LT(sheet->tf_root->Height(), Canvas::Screen.y * 0.7f) << prop->name;
        sheet->OnClose();
    };
    for (int lv = 1; lv <= Levels; ++lv) {
        ScriptedPlayer::PrepareLevel(lv);
        Enter("LuckyMain");
        GameController::Get()->StartGame(lv);
        // Stops here if the level did not change, since the caches below would otherwise be
        // checked for the wrong level.
        ASSERT_EQ(LuckyLevel::CurrentLevelId(), lv);
        std::ranges::for_each(LuckyLevelDataHelper::SymbolsCache(), check);
        std::ranges::for_each(LuckyLevelDataHelper::ItemsCache(), check);
    }
}

TEST_F(LuckyScreens, ALevelIsAskedForOnceAndALateAnswerStartsNothing) {
    LuckyLevelInfoController::Get()->OnStart();
    LuckyLevelInfoController::Get()->OnStart();
    ASSERT_EQ(requests.size(), 1u);
    // Drops the callback without calling it. The next OnStart asks again, so a request counts as
    // pending only while its callback is held somewhere.
    requests.clear();
    LuckyLevelInfoController::Get()->OnStart();
    ASSERT_EQ(requests.size(), 1u) << "a request that was given up may be made again";

    Enter("LuckyMain");
    RunSeconds(1);
    // The front callback belongs to the scene that was left, so it must not start a level in the
    // new one. The next OnStart adds a second callback, and that one, at the back, may start it.
    requests.front()("refused");
    EXPECT_FALSE(GameController::IsInLevel());
    LuckyLevelInfoController::Get()->OnStart();
    requests.back()("refused");
    EXPECT_TRUE(GameController::IsInLevel()) << "a refusal starts what is stored";
}

TEST_F(LuckyScreens, DialogsWithNothingToShowLeaveTheGameRunning) {
    Begin();
    LuckyLevelHelper::SpinCount = LuckyLevelHelper::CurrentSpinNum();
    using enum PopDialogType;
    for (const PopDialogType type : {SelectSymbol, SelectItem, SpinInfos, SpinInfosExtra, PayInfo}) {
        // Opens the dialog directly rather than through the queue. One that paused the game before
        // finding nothing to show would leave it paused with no dialog to close.
        GameController::Get()->OpenNow(type);
        EXPECT_EQ(UIController::Get()->PopsCount(), 0) << EnumName(type);
        EXPECT_EQ(GameController::Status(), GameStatus::Playing) << EnumName(type);
    }
}

TEST_F(LuckyScreens, AnEventPaysOnceWhenItsVideoEndsLate) {
    Begin();
    LuckyLevelHelper::SetCurrentPayIndex(2);
    SpinInfosController::Get()->Show();
    SpinInfosController::Get()->OnAd();
    // The reward is taken while the video is still running. The ten seconds then let the video
    // end, and a second payment at that point would push the count beyond 2.
    SpinInfosController::Get()->OnGetReward();
    RunSeconds(10);
    EXPECT_EQ(LuckyUser::ReSelect(), 2);
}

TEST_F(LuckyScreens, ADefeatOutlastsAListThatWasOpen) {
    Begin();
    PropsInfoExController::Get()->Show();
    GameController::SetStatus(GameStatus::GameoverFailed);
    // Closing a list normally lets the game run again; here it must not overwrite the defeat that
    // was set while the list was open.
    PropsInfoExController::Close();
    RunSeconds(2);
    EXPECT_EQ(GameController::Status(), GameStatus::GameoverFailed);
    EXPECT_TRUE(Find("revive"));
    RunSeconds(20);
    EXPECT_TRUE(Find("collect")) << "the end of the countdown plays the video";
}

TEST_F(LuckyScreens, AScriptSaysThatItsLevelWasLost) {
    Begin();
    GameController::SetStatus(GameStatus::GameoverFailed);
    RunToEnd(ScriptLine("lucky_play revive"));
    for (const char *line : {"lucky_play success", "lucky_think success"}) {
        // Stays empty when the line ends without an exception, so a script that wrongly succeeds
        // fails the comparison.
        std::string said;
        try {
            RunToEnd(ScriptLine(line));
        } catch (const std::exception &error) { said = error.what(); }
        EXPECT_EQ(said, "the level was lost before success came");
    }
}

TEST_F(LuckyScreens, ATargetThatIsMetBehindAListCountsThoughTheRentThenFails) {
    Begin();
    LuckyLevel::CurrentLevel()->targetData = TargetData("<1猫>");
    LuckyLevelHelper::SetCurrentPayIndex(LuckyLevelHelper::PayNum());
    // One spin short of the number for this payment, so the OnSpin below uses up the last one. The
    // list opens while that spin is under way, and the cat that meets the target is added behind
    // it.
    LuckyLevelHelper::SpinCount = LuckyLevelHelper::CurrentSpinNum() - 1;
    GameController::OnSpin();
    PropsInfoExController::Get()->Show();
    SymbolController::AddSymbol("猫", 1);
    RunSeconds(15);
    PropsInfoExController::Close();
    RunSeconds(5);
    EXPECT_EQ(LuckyUser::BestLevel(), 1);
    RunToEnd(ScriptLine("tap continue"));
    RunSeconds(3);
    EXPECT_TRUE(Find("revive")) << "the rent is still owed";
}

TEST_F(LuckyScreens, ABillWhoseTeaWasDeletedEndsInDefeat) {
    Begin();
    SymbolController::AddSymbol("茶", 1);
    LuckyUser::AddTokens(PropType::ItemTokenRemove, 1);
    LuckyLevelHelper::SpinCount = LuckyLevelHelper::CurrentSpinNum();
    GameController::OnCheckForPay();
    RunSeconds(2);
    // Deletes after the bill has opened, so the bill was drawn with an item that is gone by the
    // time pay is tapped.
    ASSERT_TRUE(Belongings::Delete(ItemController::BlockItems().at(0)->propItem));
    RunToEnd(ScriptLine("tap pay"));
    RunSeconds(3);
    EXPECT_TRUE(Find("revive"));
}

TEST_F(LuckyScreens, AStoreThatWasDeletedPaysNothingAndTheBillStaysOpen) {
    Begin();
    // The gold is added after the store is gone, and decides which text the pay button must show:
    // with 0 it reads 确认消除, with 9000 it reads 支付.
    for (const auto &[gold, button] : {std::pair(0, "确认消除"), std::pair(9000, "支付")}) {
        ItemController::AddItem(PropType::ItemGoodCoinBank_IG, 1);
        ItemController::AddItem(PropType::ItemFoodCoffee_IN, 1);
        GameController::OnCheckForPay();
        RunSeconds(1);
        const Ref<PayInfoController> bill = PayInfoController::Current();
        // The bill is already on screen, so the tap below lands on a store button whose item no
        // longer exists. The payment index must stay 0 and the button must be hidden afterwards.
        ItemController::Remove(PropType::ItemGoodCoinBank_IG);
        LuckyUser::AddMoney(gold);
        RunToEnd(ScriptLine("tap stores/LuckyImageToken"));
        RunSeconds(1);
        EXPECT_EQ(LuckyLevelHelper::CurrentPayIndex(), 0);
        // The reference turns false once its object is destroyed, so this proves the tap did not
        // close the bill before its parts are read.
        ASSERT_TRUE(bill);
        EXPECT_EQ(bill->payRentAndTaxesView->tx_payButtonValue->text, button);
        EXPECT_TRUE(Find("pay"));
        EXPECT_FALSE(bill->payRentAndTaxesView->storeObj->IsActiveSelf());
        PayInfoController::Close();
    }
}

TEST_F(LuckyScreens, ATargetThatIsBoughtWinsTheLevelAtOnce) {
    Begin();
    LuckyLevel::CurrentLevel()->targetData = TargetData("<1凤凰>");
    LuckyLevelHelper::SetCurrentPayIndex(LuckyLevelHelper::PayNum());
    LuckyUser::AddMoney(9000);
    GameController::OnCheckForPay();
    RunSeconds(1);
    RunToEnd(ScriptLine("tap buy"));
    // The win is recorded by the purchase itself, before the bill is paid; paying then brings up
    // the success screen.
    EXPECT_EQ(LuckyUser::BestLevel(), 1);
    RunToEnd(ScriptLine("tap pay"));
    RunSeconds(1);
    RunToEnd(ScriptLine("expect text 过关成功"));
    EXPECT_EQ(LuckyLevel::GetLevel(1)->successed, 1);
}

TEST_F(LuckyScreens, AnAssignedOfferShowsItsSymbolsAndAVideoSkipsIt) {
    Begin();
    GameController::Get()->AddPopQueue(PopDialogType::AssignSymbol,
                                       {PropType::AnimalFarmCat_SN, PropType::FoodMilk_SN, PropType::PeopleKing_SR});
    RunSeconds(1);
    EXPECT_EQ(Find("card")->Parent()->ChildCount(), 2) << "the level has no king";
    const size_t owned = SymbolController::originalSelectedProps.size();
    // Skipping by video must close the offer without handing out a symbol, so the owned count is
    // taken before and compared once the video has had time to end.
    FindFirst<SelectSymbolView>()->OnAdSkip();
    RunSeconds(10);
    EXPECT_TRUE(GameController::CanSpin());
    EXPECT_EQ(SymbolController::originalSelectedProps.size(), owned);
}

TEST_F(LuckyScreens, DetailsWaitBehindTheListOfWhatWasDeleted) {
    Begin();
    LuckyPropDeleted::Insert(PropType::FoodMilk_SN, 0, PropType::AnimalFarmCat_SN);
    PropsInfoExController::Get()->ShowDelete();
    // Asked for while the list of deletions is open, so it has to wait until that list closes. The
    // text opened from a cell in between does not count as another dialog.
    ItemSymbolInfoController::Get()->Show();
    RunSeconds(1);
    EXPECT_FALSE(Find("symbols"));
    RunToEnd(ScriptLine("tap deleted/cells/LuckyPropCell"));
    RunSeconds(0.5);
    RunToEnd(ScriptLine("expect text 被【猫】消除！"));
    EXPECT_EQ(UIController::Get()->PopsCount(), 1);
    PropsInfoExController::Close();
    RunSeconds(1);
    EXPECT_TRUE(ItemSymbolInfoController::Current()->object->IsActiveSelf());
}

TEST_F(LuckyScreens, OnlyALongPressIsLoggedAsOne) {
    const Ref<ButtonLongPress> button = NewObject("button")->Add<ButtonLongPress>();
    // The two durations lie on either side of the limit. Using one button for both also shows that
    // a cancelled press does not spoil the next.
    for (const float seconds : {0.5f, 1.5f}) {
        testing::internal::CaptureStderr();
        button->PointerPressed({});
        RunSeconds(seconds);
        button->PointerReleased({});
        const std::string log = testing::internal::GetCapturedStderr();
        EXPECT_NE(log.find(seconds > 1 ? "长按触发" : "长按取消"), std::string::npos) << log;
        EXPECT_EQ(log.find(seconds > 1 ? "长按取消" : "长按触发"), std::string::npos) << log;
    }
}

TEST_F(LuckyScreens, TheHudKnowsItsPurseAndClearsWhatItWasGiven) {
    const Vec2 purse = UIController::GoldPos(true).xy();
    EXPECT_TRUE(purse.x > 0 && purse.y > 0 && Camera::Main()->View().Contains(purse));
    const Ref<Object> guest = NewObject("guest");
    UIController::SetPanent(guest);
    UIController::CleanPanent();
    EXPECT_FALSE(guest);
}

TEST_F(LuckyScreens, MovingOnStoresTheNextLevel) {
    Begin();
    GameOverController::Get()->successedView->OnNext();
    // Reads the database rather than the user in memory, so it proves the new level was saved.
    EXPECT_EQ(GameDatabase().Int("SELECT lv FROM LuckyUser"), 2);
}

TEST_F(LuckyScreens, LateAnswersStayOutOfTheOtherTheme) {
    LuckyUserHelper::GetUser(nullptr);
    LuckyLevelDataHelper::GetLevels(nullptr);
    // Marks the stored rows as passed, so a late level list that overwrote them would show. Both
    // requests are made before the theme changes, and their answers arrive after it.
    GameDatabase().Execute("UPDATE LuckyLevel SET status = ?", LuckyLevel::Passed);
    AppConstant::SetLuckyThemeType(ThemeType::Money);
    LuckyUser::Reset();
    LuckyUser::Add(LuckyUser::Beginner());
    requests.at(0)(R"({"error_code": 0, "id": 1, "lv": 9, "best_lv": 0})");
    requests.at(1)(R"({"error_code": 0, "lists": [{"lk_level_id": 1, "lv": 1, "theme_type": 1}]})");
    EXPECT_EQ(LuckyUser::CurrentLvId(), 1) << "a life has no other level";
    EXPECT_EQ(GameDatabase().Int("SELECT status FROM LuckyLevel"), LuckyLevel::Passed);
}

TEST_F(LuckyScreens, SheetsOfDetailsStepAside) {
    Begin();
    ItemSymbolSubView::Create()->OnCloseAll();
    // Made straight from the template, this gives the unshifted place and does not count as an
    // open sheet, since the first one opened below is shifted by 32 and not 64.
    const float rest = Make<ItemSymbolSubView>(ItemSymbolSubView::Template)->tf_root->at.x;
    std::vector<Ref<ItemSymbolSubView>> sheets;
    const auto open = [&sheets, rest] {
        sheets.push_back(ItemSymbolSubView::Create());
        sheets.back()->Show(PropType::AnimalFarmCat_SN);
        return sheets.back()->tf_root->at.x - rest;
    };
    // The shift is the number of open sheets, the new one included, modulo 6, times 32. The sixth
    // gives 0 and the seventh 32. Closing one leaves six, so the next is again the seventh, at 32.
    // The king's sheet counts as the eighth, which puts the last one ninth, at 96.
    for (const float shift : {32, 64, 96, 128, 160, 0, 32}) EXPECT_EQ(open(), shift);
    sheets[3]->OnClose();
    EXPECT_EQ(open(), 32) << "a closed one makes room";
    ItemSymbolSubView::Create()->Show(PropType::PeopleKing_SR);
    RunSeconds(0.5);
    RunToEnd(ScriptLine("expect no text 国王"));
    EXPECT_EQ(open(), 96) << "one that the level lacks goes silently, but counts";
}

TEST_F(LuckyScreens, TheFightStandsStillUntilTheLastSheetOrDialogCloses) {
    Begin();
    const auto open = [] {
        const Ref<ItemSymbolSubView> sheet = ItemSymbolSubView::Create();
        sheet->Show(PropType::AnimalFarmCat_SN);
        return sheet;
    };
    // The pause passes from holder to holder: sheet, dialog, sheet. Each close but the last leaves
    // another one open, so a single close must not resume the game by itself.
    const Ref<ItemSymbolSubView> first = open(), second = open();
    second->OnClose();
    EXPECT_EQ(GameController::Status(), GameStatus::Pause) << "another sheet is open";
    PropsInfoExController::Get()->Show();
    first->OnClose();
    EXPECT_EQ(GameController::Status(), GameStatus::Pause) << "a dialog is open";
    const Ref<ItemSymbolSubView> last = open();
    PropsInfoExController::Close();
    EXPECT_EQ(GameController::Status(), GameStatus::Pause) << "a sheet outlasts its dialog";
    last->OnClose();
    EXPECT_EQ(GameController::Status(), GameStatus::Playing);
}

TEST_F(LuckyScreens, FullItemRowsLeadToTheListOfItems) {
    Begin();
    for (const auto &item : LuckyLevelDataHelper::ItemsCache()) ItemController::AddItem(item->type, 1);
    RunSeconds(1);
    // The way to the list stays when the row is no longer full.
    for (const size_t left : {ItemController::BlockItems().size(), size_t(1), size_t(0)}) {
        while (ItemController::BlockItems().size() > left) ItemController::BlockItems().front()->Clean();
        RunToEnd(ScriptLine("tap world 3.4 3.86"));
        RunSeconds(1);
        ASSERT_TRUE(Find("Canvas/Pops")->ChildCount() == 1);
        RunToEnd(ScriptLine(left > 0 ? Format("expect text 物品({0})", int(left)) : "expect text 一件物品也没有"));
        RunToEnd(ScriptLine("tap close"));
    }
}

TEST_F(LuckyScreens, TheSpeedHasAFloorAndEndsWithTheScene) {
    UIController::Get()->OnTimerSpeedUp();
    EXPECT_EQ(UIController::Get()->tx_timeScaleValue->text, "1.1");
    // One tap up took the speed from 1 to 1.1. Twenty equal steps down would end at -0.9, so the
    // floor of 0.1 must hold.
    for (int tap = 0; tap < 20; ++tap) UIController::Get()->OnTimerSpeedDown();
    EXPECT_FLOAT_EQ(Time::Scale(), 0.1f);
    Enter("LuckyBareBoard");
    // The time scale is shared by all scenes, so without a reset the slow speed would carry over
    // into the next one.
    EXPECT_EQ(Time::Scale(), 1);
}

}  // namespace
}  // namespace Orvane::Game::Lumbrell::Lucky
