// What the court offers and no control or flow of the game starts yet: actors' steps, dialogs' variants, spare cells.
#include "HallTest.h"
#include "court/events/OffierQingBaoNotesHelper.h"
#include "court/events/Treaty.h"
#include "court/hall/EnemysController.h"
#include "court/hall/PeopleController.h"
#include "court/hall/actors/BaseGuard.h"
#include "court/hall/actors/HallDog.h"
#include "court/hall/hud/InvasionCountdownController.h"
#include "court/hall/hud/UIController.h"
#include "court/offices/Commandant.h"
#include "court/ui/crisis/FiscalDeficitButton.h"
#include "court/ui/crisis/FoodIncreaseController.h"
#include "court/ui/desk/EmperorServiceController.h"
#include "court/ui/desk/ItemViewNote.h"
#include "court/ui/loans/DebitInfosController.h"
#include "court/ui/loans/DueDebitInfosController.h"
#include "court/ui/notices/UIItemView.h"
#include "court/ui/officers/OfficerInfoController.h"
#include "court/ui/policy/PopularFeelingController.h"
#include "court/ui/war/ItemViewStock.h"
#include "empire/records/HallDebit.h"
#include "empire/records/HallMessage.h"

namespace {

using Unbound = HallTest;

TEST_F(Unbound, TheDeskLeadsToTheTaxDialogAndTheDeficitsCellRaisesTheTax) {
    Open({});
    Script("tap memorials");
    // Called directly in place of a tap. It has to close the desk as well as open the tax dialog.
    EmperorServiceController::Get()->OnTaxinfo();
    Script("expect no object EmperorServiceController");
    Script("expect object TaxController");
    // The cell is built by hand under the canvas and its handler called, after which the grain tax
    // must be above zero.
    Make<FiscalDeficitButton>("FiscalDeficitButton", Find("Canvas"))->OnFoodTax();
    EXPECT_GT(EmpResourceHelper::FoodTaxing(), 0);
}

TEST_F(Unbound, TheHungryWhoAreLetInAsFightersStealNothing) {
    Open({});
    Script("set_hunger 50");
    const Ref<PeopleController> crowd = PeopleController::Get();
    // The crowd's running routines are stopped first, so that only the one started next decides
    // what becomes of the hungry.
    crowd->StopAll();
    crowd->Run(crowd->SendGuarder());
    PeopleController::SendHunger(1, 0, 0);
    RunSeconds(2);
    const Actor person = PeopleController::GetClosest(Vec2{}, 30);
    // Stops here if nobody is within 30 of the origin, because the next line uses the actor.
    ASSERT_TRUE(person);
    EXPECT_EQ(person->Status(), OfficerStatus::ToFighttingOnRoad);
}

TEST_F(Unbound, AGuardMovesUpToHisTargetAndADogInOfficeToTheDoor) {
    Open({Who::GongTaiWei});
    const Ref<BaseGuard> guard = OfficersController::GetBodyguarders({}).front()->Get<BaseGuard>();
    // The target has to be in place before the guard sets off, as the call itself does not name
    // one.
    guard->target = Of(Who::GongTaiWei);
    guard->ToFightWay(1);
    const auto dog = Make<BlockOfficerDoger>("official_doger");
    dog->SetPosition({2, 2});
    dog->__Report();
    // Both walks share these four seconds. The guard halts 0.2 short of his target, while the dog
    // goes right up to the door at (0, 4) and stands idle.
    RunSeconds(4);
    EXPECT_NEAR(guard->DistanceTo(guard->target->Position()), 0.2f, 0.01f);
    EXPECT_LT(dog->DistanceTo({0, 4}), 0.01f);
    EXPECT_EQ(dog->actionStatus, PeopleStatus::IdleDown);
}

TEST_F(Unbound, ASeatIsHighlightedAndBlinks) {
    Open({});
    const Ref<BlockPlace> seat = PlacesController::GetBlockPlace(Who::GongTaiWei);
    seat->Display(Colour{1, 0, 0});
    // The colour changes over time, so green is checked only after a little more than a second.
    RunSeconds(1.1);
    EXPECT_EQ(seat->background->colour.g, 0);
    seat->BackgroundBlink();
    // No time passes between these calls: blinking starts out fully transparent, and stopping it
    // restores the alpha of about 0.25 at once.
    EXPECT_EQ(seat->background->colour.a, 0);
    seat->BackgroundBlinkStop();
    EXPECT_NEAR(seat->background->colour.a, 0.25f, 0.01f);
}

TEST_F(Unbound, TheHudsGaugeDrainsInAMinuteAndAnInvasionIsReportedOnASlip) {
    Open({});
    // Stops the game's own routines, so that none of them can work on the gauge during the minute.
    GameController::Get()->StopAll();
    const Ref<Image> gauge = UIController::Get()->InvasionCountdownImg;
    gauge->SetActive(true);
    UIController::Get()->InvasionCountdown();
    // Half a minute leaves the gauge half full. The next wait ends at 61 seconds, one past the
    // minute, when the gauge must be hidden.
    RunSeconds(30);
    EXPECT_NEAR(gauge->filled, 0.5f, 0.01f);
    RunSeconds(31);
    EXPECT_FALSE(gauge->object->IsActive());

    ReporterHelper::OnReporterNote(Who::GongTaiWei, {});
    Script("wait 5");
    Script("tap bambooSlip");
    EXPECT_EQ(shown.at(0).type, NoteType::InvadeDefence);
}

TEST_F(Unbound, EnemiesAreKnownByWaveAndRoadAndTheMostChosenIsShielded) {
    Open({});
    std::vector<Ref<BaseBlock>> enemies;
    for (const int number : {1, 2}) {
        enemies.push_back(NewObject("enemy")->Add<BaseBlock>());
        enemies.back()->type = BlockType::Attacker;
        // Wave, road and sign_num share one value for each enemy, so a lookup by wave 1 or road 2
        // can match only one of the two.
        enemies.back()->wave_id = enemies.back()->path_id = enemies.back()->sign_num = number;
        EnemysController::AddEnemy(enemies.back());
    }
    // The second enemy is chosen, the one with the higher sign_num. After its removal wave 1 still
    // has an enemy, but road 2 has none.
    EXPECT_TRUE(EnemysController::GetClosestEnemyShield({}, 1) == enemies[1]);
    EnemysController::EnemysRemove(enemies[1]);
    EXPECT_TRUE(EnemysController::GetEffectiveWaveEnemys(1));
    EXPECT_FALSE(EnemysController::GetEffectiveEnemysPaths(2));
}

TEST_F(Unbound, TheWarAfterALoanComesWithAMessenger) {
    Open({});
    OffierQingBaoNotesHelper::CheckEvents();
    // The messenger needs time to arrive, so the wait ends as soon as a note is filed and fails
    // after 30 seconds. The next line needs that note to exist.
    ASSERT_TRUE(Within(30, [] { return Count("HallNote") > 0; }));
    EXPECT_EQ(HallNote::GetUnreadNotes().at(0).event_type, EventType::DebitWsr);
}

TEST_F(Unbound, AFallenCityCostsMostOfTheLandAndAnArmyIsFoundedOnce) {
    Open({Who::GongChengXiang, Who::GongTaiWei});
    Hold(Kind::MainGold, Plenty);
    const float land = Held(Kind::MainLand);
    FallTreaty.OnCityFallen();
    // Between 20 and 60 percent of the land may be left.
    EXPECT_NEAR(Held(Kind::MainLand) / land, 0.4f, 0.2f);

    // Read again after the city has fallen, so that only the founding is measured. The first call
    // must cost gold and the second nothing.
    const float gold = Held(Kind::MainGold);
    OffierTaiWeiTasksHelper::OnTaiweiTaskRecruitingSoldiers();
    const float founded = Held(Kind::MainGold);
    OffierTaiWeiTasksHelper::OnTaiweiTaskRecruitingSoldiers();
    EXPECT_LT(founded, gold);
    EXPECT_EQ(Held(Kind::MainGold), founded);
}

TEST_F(Unbound, TheDeskListsMessagesAndOpensOnItsOtherTabs) {
    Open({});
    // Added before the desk opens, so that there is one message to list.
    HallMessage::Add("秋粮入仓");
    const auto desk = EmperorServiceController::Get();
    desk->ShowTax(true);
    Script("wait for text:按次征收 1");
    desk->ShowPolicys();
    EXPECT_EQ(desk->tx_title->text, "政策");
    EXPECT_EQ(desk->GetMessagesData(), 1);
    Script("tap text:秋粮入仓");
    // Acknowledging the message has to mark it as read and close its dialog too.
    Script("tap text:朕知道了");
    EXPECT_EQ(HallMessage::GetUnreadNum(), 0);
    Script("expect no object MessagesController");
}

TEST_F(Unbound, TheDueOffersLeaveARunningLoanOutAndADueCellRepays) {
    Open({});
    HallDebit offer = HallDebit::GetDebit(1).value();
    HallDebit::OnDebit(offer, false);
    // Set after the loan is taken, so the loan's gold does not count towards the balance.
    Hold(Kind::MainGold, Plenty);
    Debits::DebitInfosController::Get()->ShowDue();
    // The loan that is running is left out of the offers, hence one less than the table holds.
    EXPECT_EQ(Debits::DebitInfosController::Get()->list->Count(), Count("HallDebit") - 1);
    // Moves the calendar forward by the term of the loan, which makes it due.
    EmpUser::SetMonth(EmpUser::Month() + offer.date);
    Debits::DueDebitInfosController::Get()->ShowDue();
    Script("call ItemViewDueDebit.OnRepayment");
    EXPECT_EQ(Count("HallDebitHistory"), 0);
    // Strictly less than the balance without the principal, so the repayment must include
    // something on top.
    EXPECT_LT(Held(Kind::MainGold), Plenty - offer.gold);
}

TEST_F(Unbound, TheFoodDialogOffersTheLessUsedOfEachPair) {
    Open({});
    FoodIncreaseController::Get()->Show();
    FoodIncreaseController::Get()->ShowButton();
    Script("wait 0.4");
    // Using one of the pair tips the balance, so the second opening offers the other and hides
    // this one.
    Script("tap skill");
    FoodIncreaseController::Get()->Show();
    FoodIncreaseController::Get()->ShowButton();
    EXPECT_TRUE(FoodIncreaseController::Get()->btnExpandObj->IsActive());
    EXPECT_FALSE(FoodIncreaseController::Get()->btnSkillObj->IsActive());
}

TEST_F(Unbound, ADogKeepersCardAndTheFeelingDialogShowAnOfficesPay) {
    Open({Who::GongTaiWei});
    OfficerInfoController::Get()->ShowDoger(Who::GongTaiWei);
    EXPECT_NE(OfficerInfoController::Get()->tx_foodValue->text.find("石<size=28>"), std::string::npos);
    const auto feeling = PopularFeelingController::Get();
    // Set by hand before Display, which also receives the office as its argument.
    feeling->sub_type = Who::GongTaiWei;
    feeling->Display(Who::GongTaiWei);
    EXPECT_EQ(feeling->tx_title->text, "太尉");
    EXPECT_TRUE(feeling->tx_foodValue->text.starts_with("俸禄\n400石/年"));
}

TEST_F(Unbound, SpareCellsShowTheirRowsAndALevelsButtonIsLockedUntilItIsReached) {
    Enter("BaseScene");
    Found();
    HallNote note(Who::GongTaiWei);
    // Ten characters, one more than the cell shows: nine remain and three dots follow.
    note.note = "一二三四五六七八九十";
    const auto work = Make<ItemViewWork>("ItemViewWork", Find("Canvas"));
    work->LoadData(Stored(note));
    EXPECT_EQ(work->tx_info->text, "一二三四五六七八九...");
    const auto good = Make<MinerItemView>("MinerItemView", Find("Canvas"));
    good->LoadData(Kind::MainGold, 12);
    EXPECT_EQ(good->tx_name->text + good->tx_num->text, "黄金12");

    const auto level = Make<UIItemView>("UIItemView");
    // The second argument decides: 2 leaves the level locked and only brings a message, while 1
    // opens it and leads to the next scene.
    level->BindData(0, 2, true, "开封");
    level->OnGame();
    Script("wait for text:还没有解锁！ 1");
    level->BindData(0, 1, true, "洛阳");
    level->OnGame();
    // The change of scene takes effect a little later, so two frames pass before it is checked.
    RunFrames(2);
    Script("expect scene DefenceMain");
}

}  // namespace
