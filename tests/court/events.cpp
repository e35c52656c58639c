// The catalogue of events, their messengers, and what the answers do to the books.
#include "court/CourtTest.h"
#include "court/events/ChatCatalogues.h"
#include "court/events/DisasterHelper.h"
#include "court/events/OffierQingBaoNotesHelper.h"
#include "court/events/PlagueController.h"
#include "empire/records/HallDisaster.h"
#include "empire/records/HallEventQueue.h"
#include "empire/sim/LogicFinanceController.h"
#include "engine/game.h"

namespace {

using Events = CourtTest;
namespace Pending = OffierQingBaoNotesHelper;

// Every start draws another batch of 122 events and stores all that has been drawn so far again,
// so start n adds n × 122 rows: 122, then +244 = 366, +366 = 732, +488 = 1220. The fifth start
// finds the table full and adds nothing, which is why 1220 stands twice.
TEST_F(Events, EachHallStartSeedsAllThatTheRunHasDrawnUntilTheTableIsFull) {
    for (const int rows : {122, 366, 732, 1220, 1220}) {
        memorialHooks.init();
        EXPECT_EQ(Count("HallEvent"), rows);
    }
    EXPECT_EQ(HallEvent::GetEvents(EventType::ForeignWar).size(), 150u);
    // A "{" left in info is a placeholder that was never filled in, so one such row, or one row
    // without tags, fails the test.
    EXPECT_EQ(Count("HallEvent WHERE info LIKE '%{%' OR tags = ''"), 0);
}

// The six starts under a million of land leave a full table and a long list of draws behind. After
// the founding a single start must give 122 rows again, which shows that both the table and the
// draws began afresh.
TEST_F(Events, ANewEmpireIsNotInvadedByTheMeasureOfTheLastOnesLand) {
    Hold(Kind::MainLand, 1'000'000);
    for (int visit = 0; visit < 6; ++visit) memorialHooks.init();
    Found();
    memorialHooks.init();
    EXPECT_EQ(Count("HallEvent"), 122);
    const std::vector<HallEvent> invasions = HallEvent::GetEvents(EventType::InvadeDefence);
    // Without an invasion among the draws the loop below would check nothing and still pass.
    ASSERT_FALSE(invasions.empty());
    // The land of an invasion is stored as a loss, below zero, hence the minus sign. At most 12%
    // of the new empire's land may be at stake; the same share of the earlier million would be
    // 120,000.
    for (const HallEvent &invasion : invasions) EXPECT_LE(-invasion.land, 0.12f * Held(Kind::MainLand));
}

// The note lists outlive a hall start, so a start that appended to them instead of filling them
// anew would show three times the two rumours and the seven salary notes here.
TEST_F(Events, TheChatDoesNotGrowWithEachHallStart) {
    for (int visit = 0; visit < 3; ++visit) memorialHooks.init();
    EXPECT_EQ(OfficerRumorHelper.notes.size(), 2u);
    EXPECT_EQ(OffierWorkNotesHelper::notesSalary.notes.size(), 7u);
}

TEST_F(Events, EveryTextOfAKindIsFilled) {
    constexpr int Draws = 150;
    for (const EventKind &kind : EventKind::All()) {
        if (kind.type == EventType::DebitPayBack) continue;
        // A kind without a catalogue of its own is tried with the texts of "Wars".
        for (const std::string &text : CourtTexts::Texts(kind.texts.empty() ? "Wars" : kind.texts)) {
            EventKind bringsText = kind;
            // The kind is copied and its catalogue emptied so that the note takes the text handed
            // in. Each text thus gets its turn, and a "$" left in the note betrays a placeholder
            // that nothing replaced.
            bringsText.texts = "";
            EXPECT_EQ(bringsText.CreateEventNote({.note = text})->note.find('$'), std::string::npos) << text;
        }
        // An urgent report has no event to bring a text, so its few texts are drawn until each has come.
        for (int draw = 0; kind.form == EventForm::Urgent && draw < Draws; ++draw)
            EXPECT_EQ(kind.CreateNote()->note.find('$'), std::string::npos) << kind.name;
    }
}

// Each Get takes one event off the queue, even when no memorial comes of it: the second, the
// famine, gives nothing, and the third call still goes on to the next event.
TEST_F(Events, PendingMemorialsComeInOrderAndEndWithTheEmpire) {
    for (const EventType type : {EventType::Cult, EventType::FoodCrisis, EventType::GuardLow, EventType::Mouse})
        Pending::AddEvent({.event_type = type});
    EXPECT_EQ(Pending::Get()->officer_target, Who::QingFengChang);
    EXPECT_FALSE(Pending::Get());
    EXPECT_EQ(Pending::Get()->place, "王城宫殿");
    // One event is still pending here, so the empty answer after the reset shows that the queue
    // was cleared and not merely used up.
    memorialHooks.init();
    GameController::GameReset();
    EXPECT_FALSE(Pending::Get());
    EXPECT_EQ(Count("HallEvent"), 0);
}

TEST_F(Events, OnlyFamineAndFallWaitForTheirLastMessenger) {
    std::vector<EventType> sent;
    actorHooks.sendMessenger.Replace([&sent](const auto &note) { sent.push_back(note->event_type); });
    actorHooks.isMessengerWaiting.Replace([&sent](EventType type) { return std::ranges::count(sent, type) > 0; });
    using enum EventType;
    // The second famine is held back, and so is the demand for land that follows the fall. Debts
    // are sent twice although one of them is already waiting.
    for (const EventType type : {FoodCrisis, FoodCrisis, WarFallen, WarForcedCedeTerritory, DebitPayBack, DebitPayBack})
        memorialHooks.report(Raised(type));
    EXPECT_EQ(sent, (std::vector{FoodCrisis, WarFallen, DebitPayBack, DebitPayBack}));
}

TEST_F(Events, DemandsForLandDoNotMultiply) {
    for (const EventType type : {EventType::WarFallen, EventType::WarForcedCedeTerritory}) {
        HallNote note = Raised(type);
        Press(note, 0);
        // The first answer queues three demands on the city. The second must find them there and
        // add none, or the count would be 6.
        EXPECT_EQ(Count("HallEventQueue WHERE event_type = 227 AND city_id = 1"), 3);
    }
    // The queue hands out what is due by the given moment, so the earliest demand falls due after
    // 29 and no later than 31 of the units that Ticks takes.
    EXPECT_TRUE(HallEventQueue::GetEmpEventQueuesLimit1(HallEventQueue::Ticks(29)).empty());
    EXPECT_FALSE(HallEventQueue::GetEmpEventQueuesLimit1(HallEventQueue::Ticks(31)).empty());
}

TEST_F(Events, AFallNeedsACityAndItsTreatyCostsGoldAndLand) {
    // The note is raised while there are still cities, because after the reset none can be
    // created. It can still be answered.
    HallNote note = Raised(EventType::WarFallen);
    EmpCity::Reset();
    EXPECT_FALSE(memorialHooks.createNote(EventType::WarFallen));
    EXPECT_FALSE(memorialHooks.createNote(EventType::WarForcedCedeTerritory));
    EXPECT_EQ(Press(note, 1), true);
    EXPECT_EQ(Held(Kind::MainGold), Plenty - 3'000'000);
    // The treaty takes a random part of the land: of the 10,000 at the start, 5,000 to 8,000 may
    // be left.
    EXPECT_NEAR(Held(Kind::MainLand), 6500, 1500);
    EXPECT_EQ(Count("HallEventQueue WHERE event_type = 227"), 0);
}

TEST_F(Events, GranariesGiveARationForEachHalfMillion) {
    // The ration is 100,000 for every full 500,000 people, and never less than one ration. So
    // 1,000 people get 100,000, 999,999 still get 100,000 because the second half million is not
    // full, and 1,500,000 get 300,000.
    for (const auto &[people, grain] : {std::pair{1000.f, 100'000.f}, {999'999, 100'000}, {1'500'000, 300'000}}) {
        Hold(Kind::MainPopul, people);
        const float store = LogicFinanceController::FoodStore(), stock = Held(Kind::MainFood);
        HallNote note = Raised(EventType::FoodCrisis);
        Press(note, 0);
        EXPECT_EQ(LogicFinanceController::FoodStore() - store, grain);
        // What enters the granaries must leave the stock; the grain is moved, not made.
        EXPECT_EQ(stock - Held(Kind::MainFood), grain);
    }
}

TEST_F(Events, WhatTheDialogHearsAndWhatIsRead) {
    const struct {
        EventType type;
        int index;
        // Empty means that the dialog is told nothing. This does not depend on whether the
        // memorial counts as read: MinerEnergy with index 7 tells nothing and is read, ForeignWar
        // with index 0 tells nothing and stays unread.
        std::optional<bool> heard;
        bool isRead;
    } cases[] = {
        {EventType::WarSiegeDefence, 2, true, true},
        {EventType::DebitPayBack, 1, false, true},
        {EventType::Plague, 0, false, true},
        {EventType::ForeignWar, 0, {}, false},
        {EventType::ForeignWar, 3, true, true},
        {EventType::Rumours, 0, true, false},
        {EventType::Cult, 0, true, true},
        {EventType::Cult, 1, true, false},
        {EventType::MinerEnergy, 7, {}, true},
        {EventType::IdiomChallenge, 0, true, true},
    };
    Hold(Kind::PeopleSoldier, 99);
    for (const auto &[type, index, heard, isRead] : cases) {
        SCOPED_TRACE(Format("{0} {1}", EnumName(type), index));
        HallNote note = Raised(type);
        EXPECT_EQ(Press(note, index), heard);
        EXPECT_EQ(IsRead(note), isRead);
    }
}

TEST_F(Events, ReliefIsPaidAndRefusalAngers) {
    const float feeling = EmpUser::Data().ppf;
    HallNote relieved = Raised(EventType::NaturalDrought), refused = Raised(EventType::NaturalFloods);
    Press(relieved, 0);
    EXPECT_EQ(Held(Kind::MainGold), Plenty - 40'000);
    EXPECT_EQ(Count("HallHistory WHERE note = '发生旱灾,救援成功! 花费40000黄金,消耗40000食物'"), 1);
    const float grateful = EmpUser::Data().ppf;
    // The tolerances are half the random range plus a hair for the rounding of floats: relief adds
    // 0.10 to 0.12, and the refusal below takes 0.04 to 0.10.
    EXPECT_NEAR(grateful - feeling, 0.11, 0.0101);
    Press(refused, 1);
    EXPECT_EQ(Told().front(), "发生洪涝,经研究决定拒绝救援");
    EXPECT_NEAR(EmpUser::Data().ppf - grateful, -0.07, 0.0301);
}

TEST_F(Events, AnInvasionThatIsGivenUpCostsItsShareOfThePeople) {
    HallNote note = Raised(EventType::InvadeDefence);
    note.land = -500;
    Press(note, 1);
    EXPECT_EQ(Held(Kind::MainLand), 9500);
    const float people = Held(Kind::MainPopul);
    EXPECT_NEAR(people, 97'500, 1501);
    // Without land the loss has no share that could be worked out, since it would mean dividing by
    // zero. The second surrender must leave the number of people exactly as it was.
    Hold(Kind::MainLand, 0);
    Press(note, 1);
    EXPECT_EQ(Held(Kind::MainPopul), people);
}

TEST_F(Events, RefugeesAreNamedAfterTheFirstTwoCountries) {
    // With no country named there is nobody to flee, so no disaster may be stored.
    DisasterHelper::BattleDisaster("", 50);
    EXPECT_FALSE(HallDisaster::GetDisaster());
    DisasterHelper::BattleDisaster("秦国,赵国,齐国", 50);
    EXPECT_EQ(HallDisaster::GetDisaster()->name, "秦国和赵国战争难民");
    EXPECT_EQ(HallDisaster::GetDisaster()->food, 500);
}

TEST_F(Events, TheEpidemicTakesAMillionPeopleInTwentyTwoSeconds) {
    // The end of the game is read from the status, so the hook that would show it is emptied
    // first.
    dialogHooks.showGameOver.Clear();
    Hold(Kind::MainPopul, 1'000'000);
    PlagueController::Get()->PlagueBegin();
    // The end must fall between 21.6 and 22.6 seconds after the outbreak; a change of the
    // epidemic's pace in either direction fails one of the two checks.
    RunSeconds(21.6f);
    EXPECT_NE(GameController::Status(), GameStatus::Gameover);
    RunSeconds(1);
    EXPECT_EQ(GameController::Status(), GameStatus::Gameover);
}

}  // namespace
