// The HUD, the emperor's words and his wine.
#include "HallTest.h"
#include "court/hall/BlockPlace.h"
#include "court/hall/TalkingController.h"
#include "court/hall/actors/BlockOfficerEmperor.h"
#include "court/hall/hud/InvasionCountdownController.h"
#include "court/hall/hud/UIController.h"
#include "court/hall/hud/WealthsInfoController.h"
#include "empire/army/DefenseLevel.h"
#include "empire/records/HallOfficerEmperorHelper.h"
#include "empire/records/HallReward.h"
#include "empire/records/OfficerHelper.h"
#include "empire/sim/LogicFinanceController.h"

namespace {

using HallHud = HallTest;

// The clock ticks once a second, and after n ticks the bar stands at 2n - 1 sixtieths while the
// text shows what is left of 60: one tick gives 1 and 59:00, two give 3 and 57:00. The 31st tick
// gives 61, past the end of the bar, so the text stops at 0:00 and the month changes.
TEST_F(HallHud, AMonthLastsThirtyOneSecondsAndTwelveMakeAYear) {
    FoundQuiet({});
    Script("set_month 12");
    Enter("ZurezaDeru");
    const Ref<UIController> hud = UIController::Get();
    const struct {
        float until;
        std::string text;
        float bar;
        int month;
    } moments[] = {{1.5f, "第1年第12月计时 59:00", 1, 12},
                   {2.5f, "第1年第12月计时 57:00", 3, 12},
                   {30.5f, "第1年第12月计时 1:00", 59, 12},
                   {31.5f, "第1年第12月计时 0:00", 61, 13},
                   {32.5f, "第2年第1月计时 59:00", 1, 13}};
    float now = 0;
    for (const auto &[until, text, bar, month] : moments) {
        // The moments are counted from the start, so only the difference is run. They lie half a
        // second between two ticks, where small errors of time cannot change the result.
        RunSeconds(until - now);
        now = until;
        EXPECT_EQ(hud->tm_empireTimeYear->text + hud->tm_empireTimeDay->text + hud->tm_empireTimeSecond->text, text);
        EXPECT_FLOAT_EQ(hud->progress->filled, bar / 60);
        EXPECT_EQ(EmpUser::Month(), month);
    }
}

// Without people the share of the hungry has nothing to be divided by and must still read 0%. The
// gold of 9999.9 must show as 9,999: the figure is cut off, not rounded up to 10,000.
TEST_F(HallHud, AnEmptyEmpireShowsZeros) {
    FoundQuiet({});
    for (const Kind kind : {Kind::MainPopul, Kind::MainLand}) Hold(kind, 0);
    Hold(Kind::MainGold, 9999.9f);
    // The granary has no setter here, so it is emptied by adding its own content with a minus
    // sign.
    LogicFinanceController::AddFoodStore(-LogicFinanceController::FoodStore());
    Enter("ZurezaDeru");
    Script("expect text 9,999");
    Script("expect text 饥饿:0%");
    EXPECT_EQ(UIController::Get()->sd_progressLv->value, 0);
}

TEST_F(HallHud, ThePileBeginsWithTenSlipsAndTheBadgeCountsAll) {
    FoundQuiet({});
    for (int i = 0; i < 25; ++i) HallNote::Add(NoteType::General, Who::GongChengXiang, Who::Empty, "臣有本奏");
    Enter("ZurezaDeru");
    // The pile is limited, the badge is not: 25 memorials lie unread but ten slips are made. The
    // report that follows becomes the eleventh slip, child 10, and raises the badge to 26.
    EXPECT_EQ(WealthsInfoController::Get()->object->ChildCount(), 10);
    ReporterHelper::OnReporterNote(Who::GongTaiWei, {});
    RunSeconds(4.2);
    EXPECT_EQ(UIController::Get()->noteFlagObj->GetBelow<Text>()->text, "26");
    EXPECT_LT(Distance(WealthsInfoController::Get()->object->Child(10)->Position(), UIController::BambooSlipPos()),
              0.4f);
}

TEST_F(HallHud, APrizeIsPaidOnce) {
    FoundQuiet({});
    HallReward::AddReward(RewardType::Defense, 1, 500, 300);
    Enter("ZurezaDeru");
    const float gold = Held(Kind::MainGold);
    Script("tap prize_defence");
    // Calls the handler once more, as a second tap would. The gold may rise by 500 in all, not by
    // 1000.
    UIController::Get()->OnReward(1);
    EXPECT_EQ(Held(Kind::MainGold), gold + 500);
    EXPECT_FALSE(UIController::Get()->defenseRewardObj->IsActive());
}

TEST_F(HallHud, AWarningFades) {
    Open({});
    GameController::SetEmpireStatus(NationalStatus::NaturalFloods);
    Script("expect text 洪涝导致粮食减产！");
    RunSeconds(5.1);
    Script("expect no text 洪涝导致粮食减产！");
}

TEST_F(HallHud, AClosedCountdownGoesOnWhereItWas) {
    Open({});
    int calls = 0;
    const Ref<InvasionCountdownController> panel = InvasionCountdownController::Get();
    panel->InvasionCountdown(10, [&calls](bool) { ++calls; });
    RunSeconds(4);
    panel->Close();
    RunSeconds(1);
    panel->InvasionCountdown(10, [&calls](bool) { ++calls; });
    // Four of the ten seconds were used before the closing, and the second spent closed does not
    // count, so six remain: after 5.8 nothing has happened, after 6.2 the call has come. A
    // countdown that began again would need ten, and one that ran on while closed would end after
    // five.
    RunSeconds(5.8);
    EXPECT_EQ(calls, 0);
    RunSeconds(0.4);
    EXPECT_EQ(calls, 1);
}

TEST_F(HallHud, TheEmperorSaysEachThingThreeTimesAcrossScenes) {
    for (int time = 1; time <= 4; ++time) {
        Open({});
        // Whatever he says on entering is closed first, so that an open message box can come only
        // from the hunger line. The count of its uses has to survive each new opening of the hall,
        // or the fourth box would open too.
        BlockOfficerEmperor::Get()->ChatClose();
        hallHooks.emperorHungry();
        EXPECT_EQ(BlockOfficerEmperor::Get()->messageBox->object->IsActive(), time <= 3);
    }
}

TEST_F(HallHud, TheEmperorFallsOverAfterFourCups) {
    FoundQuiet({});
    Hold(Kind::GeneralWine, 10);
    Enter("ZurezaDeru");
    ASSERT_TRUE(Within(40, [] { return BlockOfficerEmperor::Get()->actionStatus == PeopleStatus::Faint; }));
    EXPECT_EQ(HallOfficerEmperorHelper::Drink(), 4);
    // The cups he remembers and the wine that left the stock must agree: 10 - 4 = 6.
    EXPECT_EQ(Held(Kind::GeneralWine), 6);
}

TEST_F(HallHud, CoinsFlyAndLeaveNothingBehind) {
    DefenseLevel::DefCurrentLevelId = 1;
    Open({});
    const Ref<WealthsInfoController> wealths = WealthsInfoController::Get();
    const auto sprites = [] {
        size_t count = 0;
        for (const Ref<Object> &root : Roots()) count += root->GetAllBelow<Sprite>(false).size();
        return count;
    };
    const size_t before = sprites();
    wealths->DisplayReward({}, 10, 3);
    wealths->DisplayOfficer({}, 5, 2, 2);
    RunSeconds(0.2);
    // Proves that something flew at all; otherwise the equal count at the end would hold even if
    // no coin had ever been made.
    EXPECT_GT(sprites(), before);
    RunSeconds(8);
    EXPECT_EQ(sprites(), before);
    EXPECT_EQ(WealthsInfoController::_GetGold(), 30 + 10 + 2 * 10);
    EXPECT_EQ(WealthsInfoController::_GetArea(), 4);
}

TEST_F(HallHud, MinistersSpreadRumoursAndASeatShowsItsHolderOnce) {
    Open({Who::GongTaiWei});
    // The holder comes in with the hall anyway. Asking the seat to display him again must not give
    // him a second actor.
    PlacesController::GetBlockPlace(Who::GongTaiWei)->Display();
    RunSeconds(3);
    EXPECT_EQ(OfficersController::GetOfficers().size(), 1u);
    // The round of talk is started by hand instead of waiting for the controller's own turn. The
    // minister must then be seen chatting first and closing the chat after it.
    TalkingController::Get()->Run(TalkingController::Get()->CheckOfficers());
    for (const OfficerStatus status : {OfficerStatus::DisplayChat, OfficerStatus::DisplayChatClose})
        EXPECT_TRUE(Within(30, [status] { return Of(Who::GongTaiWei)->Status() == status; }));
}

TEST_F(HallHud, EveryBannerShowsItsWholeTitleInTypeThatCanBeRead) {
    Open({Who::GongChengXiang});
    // One seat is taken and the others are vacant, so the banners are checked in both states.
    for (const Office &office : Office::All()) {
        const Ref<Label> title = PlacesController::GetBlockPlace(office.settings.type)->tx_fullName;
        // Long titles are broken into lines, so the breaks are removed before the comparison with
        // the full name.
        EXPECT_EQ(Replace(title->text, "\n", ""), OfficerHelper::GetOfficerInfo(office.settings.type).full_name);
        EXPECT_GE(title->font, 0.28f) << title->text;
    }
}

}  // namespace
