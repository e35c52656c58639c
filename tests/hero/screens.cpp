// The corners of the hero's screens that the plays do not reach.
#include "BattleTest.h"

#include "data/player/EmpUser.h"
#include "engine/hand.h"
#include "foundation/util/TimeHelper.h"
#include "hero/bag/EquipmentItemView.h"
#include "hero/battle/BattleHooks.h"
#include "hero/battle/DroppedController.h"
#include "hero/data/HeroDevelopmentMaster.h"
#include "hero/fishing/Fish.h"
#include "hero/fishing/FishController.h"
#include "hero/ui/DeveloperPanel.h"
#include "hero/ui/GuideHandle.h"
#include "hero/ui/HeroGuiderController.h"
#include "hero/ui/HeroPauseController.h"
#include "hero/ui/HeroWeaponNewController.h"
#include "hero/ui/HeroWeaponUpgradeController.h"
#include "hero/ui/ItemViewHeroWeapon.h"
#include "hero/ui/RunReport.h"
#include "hero/ui/TaskButtons.h"
#include "hero/ui/TreasureBoxRewardController.h"
#include "hero/weapons/WeaponPicks.h"

namespace {

class HeroScreens : public BattleTest {
protected:
    void SetUp() override {
        MonsterHooks::init.Clear();
        BattleTest::SetUp();
    }

    // Carries out a line of a script.
    static void Do(const std::string &line) { RunToEnd(ScriptLine(line)); }

    // The first level of a type.
    static HeroWeapon First(HeroWeaponType type) {
        // Returned by value, so a test may change its copy freely; the stored row stays as it is
        // until HeroWeapon::Update is given the changed one.
        return *HeroWeapon::GetHeroWeapon(type, HeroWeaponLevelType::Level1);
    }
};

TEST_F(HeroScreens, TakeAllStopsAtTheSixthWeapon) {
    using enum HeroWeaponType;
    // The hero's own weapon and these four make five, which leaves one place before the limit of
    // six.
    for (const HeroWeaponType type : {KTY, HDD, PGF, RYH})
        WeaponPicks::UseWeapon(type, First(type).buff_type, HeroWeaponLevelType::Level1);
    HeroLevel::CurrentLevelData()->upg_all = 1;
    ScreenHooks::showOffer();
    // Set after showOffer, so that these three rows stand in place of the ones it drew. QLD takes
    // the sixth place and PLH comes too late. As QLD is still the last entry, BUFF_HW adds none to
    // the list either.
    HeroWeaponUpgradeController::Get()->ignores = {First(QLD), First(BUFF_HW), First(PLH)};
    HeroWeaponUpgradeController::Get()->im_all->SetActive(false);
    Do("tap all");
    EXPECT_EQ(HeroWeaponUsed::GetAll().size(), 6u);
    EXPECT_EQ(HeroWeaponUsed::GetAll().back().type, QLD);
    EXPECT_TRUE(BattleStatus::IsRunning());
}

TEST_F(HeroScreens, TheLuckyGetAFirstPickAfterTheNewWeaponsAreShown) {
    HeroDevelopmentMaster::Activated(DevelopmentMasterType::Lucky);
    HeroDevelopmentMaster::Activated(DevelopmentMasterType::Reselect);
    HeroWeapon purse = First(HeroWeaponType::BUFF_QD);
    purse.unlock_lv = 1;
    // The purse is a copy, so its lowered unlock level counts only once it is written back, which
    // has to happen before Begin.
    HeroWeapon::Update(purse);
    Begin(2);
    RunSeconds(1);
    Do("expect no text 开局送技能");
    Do("tap begin");
    Do("wait for text:开局送技能 1");
    Do("tap change");
    // This pick allows a single change: the button goes with the first tap, while the game stays
    // paused for the choice.
    Do("expect no object change");
    EXPECT_EQ(GameController::Status(), GameStatus::Pause);
}

TEST_F(HeroScreens, TheTalentAddsOneChangeOfCardsToThoseOfTheLevel) {
    // Two changes come with the level and the third with the talent. The plain round has to run
    // first, since nothing here takes the talent back.
    for (const int changes : {2, 3}) {
        if (changes == 3) HeroDevelopmentMaster::Activated(DevelopmentMasterType::Reselect);
        Begin(1);
        HeroLevel::SetCache(*HeroLevel::GetLevel(1));
        RunSeconds(1);
        for (int change = 0; change < changes; ++change) {
            // Each change is spent on an offer of its own, which the tap on a card then closes. So
            // the count must run on over the level and not start afresh with each offer.
            ScreenHooks::showOffer();
            Do("tap change");
            RunSeconds(0.5);
            Do("tap card");
        }
        ScreenHooks::showOffer();
        RunSeconds(0.5);
        Do("expect object card");
        Do("expect no object change");
    }
}

TEST_F(HeroScreens, ASecondTreasureWaitsForAnOfferThatCameBetween) {
    Do("battle treasure 1.6 0");
    Do("battle treasure -1.6 0");
    RunSeconds(4);
    // Asks for an upgrade while the first treasure is still open, so that both the offer and the
    // second treasure wait for the claim. The offer goes first, and the treasure follows once a
    // card is taken.
    HeroLevel::SetUpgradeNum(1);
    Do("tap claim");
    RunSeconds(3);
    EXPECT_TRUE(HeroWeaponUpgradeController::Current());
    EXPECT_FALSE(TreasureBoxRewardController::Current());
    Do("tap card");
    RunSeconds(4);
    Do("tap claim");
    EXPECT_GE(DroppedController::DroppedGoldNum(), 200);
    EXPECT_TRUE(BattleStatus::IsRunning());
}

TEST_F(HeroScreens, HintsMakeWayForATreasure) {
    const Ref<Rect> hints = HeroGuiderController::Current()->GetRect();
    Do("battle treasure 0 0");
    RunSeconds(4);
    EXPECT_EQ(hints->alpha, 0);
    Do("tap claim");
    RunFrames(2);
    EXPECT_EQ(hints->alpha, 1);
}

TEST_F(HeroScreens, ThePauseShowsOneCardForWeaponAndArmourHoweverOftenItOpens) {
    // Opens and closes the pause on each call and returns the cards found while it was open. The
    // second call must find two: a card left over from the first would make three.
    const auto cards = [] {
        Do("tap pause");
        const auto shown = HeroPauseController::Get()->object->GetAllBelow<EquipmentItemView>();
        Do("tap continue");
        return shown;
    };
    EXPECT_EQ(cards().size(), 1u);
    Do("ability wear 80153");
    const auto both = cards();
    ASSERT_EQ(both.size(), 2u);
    EXPECT_EQ(both[0]->equipment->type, BlockPropType::WeaponQLYYDNormal);
    EXPECT_EQ(int(both[1]->equipment->type), 80153);
}

TEST_F(HeroScreens, TheGuideShowsItsFirstOpenStepAndClosingCountsOne) {
    const Ref<HeroGuiderController> guide = HeroGuiderController::Current();
    // The braces copy the four refs before the first pass, so the loop needs nothing from the
    // guide once the fourth close has made it go away.
    for (const Ref<Object> &hint : {guide->guide1, guide->guide2, guide->guide3, guide->guide4}) {
        guide->_Show();
        EXPECT_TRUE(hint->IsActive());
        guide->OnCloseGuide();
    }
    EXPECT_FALSE(guide);
    EXPECT_EQ(GuideHandle::NextStep(), GuideHandle::isGuide5);
}

TEST_F(HeroScreens, TheLastHintStaysUntilItIsClosed) {
    const Ref<Object> hint = HeroGuiderController::Current()->guide4;
    Do("drag 540 340 to 700 340 0.1 0.5");
    RunSeconds(20);
    // Done and visible are separate: the step already counts as done here, yet its hint goes only
    // with the tap.
    EXPECT_TRUE(GuideHandle::IsDone(GuideHandle::isGuide4));
    EXPECT_TRUE(hint->IsActive());
    Do("tap understood");
    EXPECT_FALSE(hint->IsActive());
}

TEST_F(HeroScreens, APlainCardSaysItsLevelInWords) {
    const auto card = Make<ItemViewHeroWeapon>("ItemViewHeroWeapon", Find("Canvas"));
    for (const auto &[level, words] : {std::pair{1, "新"}, {3, "级别：3"}, {6, "级别：超"}}) {
        HeroWeapon row = *HeroWeapon::GetHeroWeapon(HeroWeaponType::KTY, HeroWeaponLevelType(level));
        row.status = 1;
        card->DisplayOther(row);
        EXPECT_EQ(card->tx_lv->text, words);
    }
}

TEST_F(HeroScreens, FishComeInAgainAndAFlickOnTheBoatAimsDown) {
    Enter("Fishing");
    const Ref<Fish> fish = Fish::Get();
    for (const bool isleft : {false, true}) {
        fish->isleft = isleft;
        // Starts a thousandth short of the edge at 7, so that the next frames carry it over. It
        // comes in again at 9 when it swims left and at -7 when it swims right; the 0.02 leaves
        // room for the frames swum since.
        fish->SetPosition({isleft ? -6.999f : 6.999f, 0});
        RunFrames(3);
        EXPECT_NEAR(fish->Position().x, isleft ? 9 : -7, 0.02);
    }
    const Vec2 boat = FindFirst<FishController>()->Position();
    RunToEnd(Hand::DragWorld(boat, boat + Vec2{2, 0}, 0.6f));
    RunFrames(2);
    EXPECT_GT(FishController::targetPosition.x, boat.x + 1);
    EXPECT_EQ(FishController::targetPosition.y, 0);
    // The same stretch in 0.1 seconds instead of 0.6: the speed alone turns the sideways aim into
    // one downwards.
    RunToEnd(Hand::DragWorld(boat, boat + Vec2{2, 0}, 0.1f));
    RunFrames(2);
    EXPECT_LT(FishController::targetPosition.y, -boat.y);
}

TEST_F(HeroScreens, TheReportHasItsFieldsInOrder) {
    using enum BlockPropType;
    HeroUser::Data().time = 1234.6f;
    // Armour and cloak go to the equipment list and the shoe to a field of its own, while DPNeck
    // does not appear in the form at all.
    const RunReport::Loot loot{{ArmourQRJNormal, 1}, {DPShoe, 3}, {DPNeck, 1}, {CloakLPNormal, 2}, {MainLand, 0}};
    std::string form;
    for (const auto &[name, value] : RunReport::Form(GameStatus::GameoverExit, loot)) form += name + "=" + *value + "&";
    EXPECT_EQ(form, "status=2&region_type=0&lv=1&sub_lv=1&revive=0&ad=0&duration=1,235&killed=0&dp_shoe=3&land=0&"
                    R"(equipment=[ { "prop_type":80152,"num":1 }, { "prop_type":80312,"num":2 }]&)");
}

TEST_F(HeroScreens, TheLogFallsBackToItsNewestSixtyLines) {
    for (int line = 0; line < 65; ++line) DeveloperPanel::Info("x");
    const std::string &log = DeveloperPanel::Get()->tx_info->text;
    // With the newest first, 65 down to 6 makes sixty lines. The line break before the 6 matters,
    // as 16 or 56 would fit without it.
    EXPECT_TRUE(log.starts_with("65:x\n") && log.ends_with("\n6:x\n")) << log;
    EXPECT_FALSE(DeveloperPanel::Get()->object->IsActive());
}

TEST_F(HeroScreens, ARedPointShowsARewardThatIsDue) {
    EmpUser::SetHeroSevenAt(TimeHelper::GetTimeStamp10());
    // The task is finished, 3 of 3, but belongs to day 2, so no point may show on day 1.
    TaskList tasks{.day = 1, .lists = {{.day = 2, .now_num = 3, .done_num = 3, .status = 1}}};
    CampaignHooks::fetchSevenDayTasks.Replace([&tasks](const auto &take) { take(tasks); });
    const auto buttons = Make<TaskButtons>("HeroTaskButtons", Find("Canvas"));
    RunFrames(2);
    EXPECT_FALSE(buttons->obj_seven_RedPoint->IsActive());
    EXPECT_FALSE(buttons->btnSevenLockObj->IsActive());
    EXPECT_TRUE(buttons->btnTaskLockObj->IsActive());
    tasks.day = 2;
    TaskButtons::CheckSevenTask(true, &tasks);
    EXPECT_TRUE(buttons->obj_seven_RedPoint->IsActive());
}

}  // namespace
