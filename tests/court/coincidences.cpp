// Two things at once in the real hall with its real dialogs, and second taps on what pays.
#include "CourtTest.h"
#include "court/hall/OfficersReportController.h"
#include "court/script/StagedEmpire.h"
#include "court/ui/memorial/OfficerNoteInfoController.h"
#include "empire/records/OfficerHelper.h"
#include "engine/game.h"
#include "engine/hand.h"
#include "engine/internal/targets.h"
#include "engine/time.h"

namespace {

// Each test enters the hall, plays script lines through Script, and reads the outcome from the
// stocks, the records or the dialog on screen. Open does the preparation. SetUp calls it once, and
// tests that go through several cases call it again for each, so that no case inherits dialogs or
// stocks from the one before. The tests run the frames and seconds themselves, because what
// matters is the moment at which the second event falls into the first.
class Coincidences : public CourtTest {
protected:
    void SetUp() override { Open(); }

    // Enters the hall of a rich empire in which nobody reports by himself.
    static void Open() {
        // The seed is set on each opening, so two openings draw the same chances. The double-tap
        // test needs this to compare the stocks of two separate runs.
        Random::Seed(1);
        StagedEmpire::Found({Who::GongChengXiang, Who::GongTaiWei});
        Hold(Kind::PeopleSoldier, 3000);
        Hold(Kind::MainGold, Plenty);
        Enter("ZurezaDeru");
        RunSeconds(3);
    }
    // Runs lines of a play script.
    static void Script(const Texts &lines) {
        // A line is run to its end before the next is read, so lines in one list follow each other
        // without extra frames between them.
        for (const std::string &line : lines) RunToEnd(ScriptLine(line));
    }
};

TEST_F(Coincidences, AMessengerBeforeTheThroneWaitsForTheMemorialThatWasOpenedMeanwhile) {
    Script({"raise_event NaturalFloods"});
    const auto hasCourt = [] { return bool(OfficersReportController::Get()->current_reporter); };
    // Polls frame by frame and stops as soon as somebody reports, so that the memorial below opens
    // while the messenger is already before the throne and has not yet been heard.
    for (int frame = 0; frame < 900 && !hasCourt(); ++frame) RunFrames(1);
    ASSERT_TRUE(hasCourt());
    screenHooks.showNote(Raised(EventType::WarSiegeDefence));
    RunSeconds(10);
    // Ten seconds give the messenger ample time to open his own memorial. The war memorial must
    // still be the current one, and only once it is answered does the flood memorial follow.
    EXPECT_EQ(OfficerNoteInfoController::Current()->note.event_type, EventType::WarSiegeDefence);
    Script({"tap text:朕知道了", "wait for text:立即赈灾 1"});
}

TEST_F(Coincidences, AMemorialThatOpensUnderThePressedFingerIsNotCovered) {
    Vec2 place;
    // Press and release use this one point, so the test ends here if none is found.
    ASSERT_EQ(Targets::FindPoint(*Find("memorials"), place), "");
    Hand::Press(place);
    RunFrames(2);
    // The memorial opens between press and release. If the release still counted as a tap on the
    // button below, another dialog would cover the memorial and the tap on its answer would not
    // close it.
    screenHooks.showNote(Raised(EventType::WarSiegeDefence));
    Hand::Release(place);
    Script({"wait 0.5", "tap text:朕知道了", "expect no object OfficerNoteInfoController"});
}

TEST_F(Coincidences, AMessengerWaitsForTheBoardUnderANarrationThatHasClosed) {
    // The flood is raised while the task board is open, and the narration then runs above that
    // board. Leaving the narration must not let the messenger in, because the board is still
    // there: twelve seconds pass without a memorial. It comes only after the board is closed too.
    Script({"post_task FoundGuarder", "tap tasks", "raise_event NaturalFloods", "tap \"task FoundGuarder\"",
            "tap found", "wait for text:退出 15", "tap text:退出", "wait 12",
            "expect no object OfficerNoteInfoController", "tap TaskInfoController/panel/close",
            "wait for text:立即赈灾 5"});
}

TEST_F(Coincidences, AFallUnderAnyDialogLeavesTheWayToANewEmpireFree) {
    // Each opener leaves a different dialog or narration open when the empire falls. Its last line
    // names the case in a failure message, so last lines should differ from each other.
    const std::vector<Texts> openers = {
        {"raise_event NaturalFloods", "wait for text:立即赈灾 15"},
        {"tap block_place_QingZhiSuNeishi", "tap offers/gold"},
        {"tap more", "tap levy", "tap \"take levy\""},
        {"tap more", "tap recapture", "tap text:奔赴战场"},
        {"tap more", "tap \"weapon market\""},
        {"ask_relief 1000 1000", "tap memorials", "tap \"relief tab\"", "tap grant"},
    };
    for (const Texts &opener : openers) {
        SCOPED_TRACE(opener.back());
        Open();
        Script(opener);
        // The fall is set directly, so it strikes while the opener's dialog is still up. The
        // script then has to get through the end of the game, three picks and the start of a new
        // empire; a leftover dialog on top would block one of these taps.
        GameController::SetStatus(GameStatus::Gameover);
        Script({"wait 5", "tap ZurezaDeruGameOverController/panel/picks", "wait 0.4", "pick_thing 中原沃土",
                "pick_thing 万民来归", "pick_thing 三年积粟", "tap overview", "wait 0.4",
                "tap ChooseEmpireController/panel/play", "wait 0.6", "tap EmpireStartController/panel/start",
                "wait for text:练兵备战 20"});
        // Open gave the old empire Plenty of gold and two named officers. No gold and a single
        // officer therefore show that the new empire has taken over neither.
        EXPECT_EQ(Held(Kind::MainGold), 0);
        EXPECT_EQ(Count("HallOfficer"), 1);
    }
}

TEST_F(Coincidences, AMinisterWhoIsDismissedOnHisWayOutDoesNotTakeHisSuccessorAlong) {
    const auto faint = [] { actorHooks.faint(Who::GongTaiWei); };
    const auto arrest = [] { actorHooks.dragAway(Who::GongTaiWei); };
    // The two lambdas have different types, so std::function gives them a common one for the list.
    for (const std::function<void()> &misfortune : std::vector<std::function<void()>>{faint, arrest}) {
        Open();
        RunSeconds(6);
        // The misfortune starts the minister's way out, and the dismissal overtakes it. His
        // successor gets the same office while the first departure may still be running. After 22
        // seconds the office must still be filled: a late ending that removed whoever holds the
        // office would take the new man.
        misfortune();
        Script({"tap block_place_GongTaiWei", "tap fire", "tap dismiss"});
        OfficerHelper::AutoCreateOfficer(Who::GongTaiWei);
        RunSeconds(22);
        EXPECT_TRUE(HallOfficer::GetOfficer(Who::GongTaiWei));
    }
}

TEST_F(Coincidences, ATapOnATabDoesNotChangeTheRateThatIsBeingDecreed) {
    // The tab is tapped right after the order, before its success is told. The rate must be the
    // one that was lowered twice and then decreed, not one that the change of tab has put in its
    // place.
    Script({"tap tax", "tap less", "tap less", "tap \"set rate\"", "tap \"levy tab\"",
            "wait for text:已完成税率设置！ 2"});
    EXPECT_EQ(EmpResourceHelper::FoodTaxing(), 0);
}

// An order in a panel, what to leave the panel with, and what tells that the order was carried out.
struct Order {
    // Script lines that lead from the open hall to the panel.
    Texts way;
    // The first two are names that are put in quotes after "tap"; the last is handed to "wait
    // for", so it may be an object's name or a "text:" pattern.
    std::string button, leave, told;
};

TEST_F(Coincidences, AnOrderStandsHoweverSoonItsPanelIsLeft) {
    const std::string tax = "TaxController/panel/close", desk = "EmperorServiceController/panel/close";
    // Tax, levy and relief are each ordered inside the desk, tax and levy also in a panel of their
    // own. The desk cases are left either by another tab or by closing the whole desk, as the
    // panel can disappear in both ways.
    const Order orders[] = {
        {{"tap tax"}, "set rate", tax, "text:已完成税率设置！"},
        {{"tap more", "tap levy"}, "take levy", tax, "ProcessRecordsController"},
        {{"tap memorials", "tap \"tax tab\""}, "set rate", "notes tab", "text:已完成税率设置！"},
        {{"tap memorials", "tap \"tax tab\"", "tap \"levy tab\""}, "take levy", desk, "ProcessRecordsController"},
        {{"ask_relief 1000 1000", "tap memorials", "tap \"relief tab\""}, "grant", "tax tab", "text:处理完成"},
        {{"ask_relief 1000 1000", "tap memorials", "tap \"relief tab\""}, "grant", desk, "text:处理完成"},
    };
    for (const auto &[way, button, leave, told] : orders) {
        // The three delays put the leaving at different moments between the order and the report
        // of it.
        for (const char *seconds : {"0.1", "0.4", "0.7"}) {
            SCOPED_TRACE(button + ", then " + leave + " after " + seconds);
            Open();
            Script(way);
            // One tuple serves all the orders: a decree changes the rate, a levy or a grant the
            // disasters or the finance rows. Whichever order is given, at least one part must
            // differ.
            const auto books = [] {
                return std::tuple(EmpResourceHelper::FoodTaxing(), Count("HallDisaster WHERE status < 0"),
                                  Db().Int("SELECT count(*) FROM HallFinance WHERE type IN (?, ?)", FinanceType::Tax,
                                           FinanceType::Disaster));
            };
            const auto before = books();
            Script({"wait 0.4", "tap \"" + button + "\""});
            // Read straight after the tap, with no waiting, so the order has to be on the books
            // before its narration or delay has run.
            const auto after = books();
            EXPECT_NE(after, before) << "whoever leaves the game now has given his order";
            Script({std::string("wait ") + seconds, "tap \"" + leave + "\"", "wait for " + told + " 12"});
            // The report has come by now. Were the order booked again at its end, the number of
            // finance rows would have grown beyond what was read after the tap.
            EXPECT_EQ(books(), after) << "it is carried out once";
        }
    }
}

// A button that pays, and the way to it.
struct Purchase {
    Texts way;
    std::string button;
};

TEST_F(Coincidences, ADoubleTapPaysWhatOneTapPays) {
    const Purchase purchases[] = {
        {{"raise_event NaturalFloods", "wait for text:立即赈灾 15"}, "option1"},
        {{"tap block_place_QingZhiSuNeishi"}, "offers/gold"},
        {{"tap more", "tap levy"}, "take levy"},
        {{"tap more", "tap recapture"}, "text:奔赴战场"},
        {{"tap more", "tap words"}, "make words"},
        {{"tap more", "tap loans"}, "borrow#1"},
        {{"tap more", "tap \"weapon market\"", "tap buy#1", "tap raise"}, "deal"},
        {{"tap policies", "tap text:盐铁专卖"}, "execute"},
        {{"post_task FoundGuarder", "tap tasks", "tap \"task FoundGuarder\""}, "found"},
        {{"tap more", "tap army"}, "found"},
        {{"ask_relief 1000 1000", "tap memorials", "tap \"relief tab\""}, "grant"},
        {{"tap memorials", "tap \"relief tab\""}, "relieve"},
        {{"tap block_place_GongTaiWei", "tap reward", "tap text:黄金"}, "give"},
    };
    for (const auto &[way, button] : purchases) {
        // Opens the hall afresh, goes the way, taps the given number of times and returns gold and
        // food. The bindings are captured through named references because not every compiler
        // accepts a structured binding captured directly.
        const auto stocksAfter = [&way = way, &button = button](int taps) {
            Open();
            Script(way);
            RunSeconds(0.5);
            Vec2 point;
            // The point is looked up once, before the first tap. The second tap thus lands on the
            // same spot even if the first has closed the panel or moved the button, as a real
            // finger would.
            EXPECT_EQ(Targets::FindPoint(*Targets::Named(button).at(0), point), "") << button;
            const std::pair before{Held(Kind::MainGold), Held(Kind::MainFood)};
            for (int tap = 0; tap < taps; ++tap) {
                RunToEnd(Hand::Tap(point));
                RunFrames(6);
            }
            // Leaves time for payments that are made with a delay, so that a second one would be
            // seen.
            RunSeconds(2);
            const std::pair after{Held(Kind::MainGold), Held(Kind::MainFood)};
            // Without this check a button that pays nothing at all would pass the comparison
            // below.
            EXPECT_NE(after, before) << button;
            return after;
        };
        EXPECT_EQ(stocksAfter(2), stocksAfter(1)) << button;
    }
}

}  // namespace
