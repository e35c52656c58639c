// Every row that ships can be read in its cell or dialog, also those to which no play scrolls.
#include "CourtTest.h"
#include "app/menus/Menus.h"
#include "court/ui/desk/EmperorServiceController.h"
#include "court/ui/kit/ListView.h"
#include "court/ui/memorial/OfficerNoteInfoController.h"
#include "court/ui/officers/OfficerBagsInfoController.h"
#include "court/ui/officers/OfficerEnrollController.h"
#include "court/ui/officers/OfficerInfoController.h"
#include "court/ui/policy/PolicyRuleController.h"
#include "court/ui/policy/PopularFeelingController.h"
#include "court/ui/tasks/ItemViewTask.h"
#include "court/ui/war/DefenseInfoController.h"
#include "engine/game.h"
#include "engine/internal/flaws.h"
#include "foundation/ui/RadarChart.h"

namespace {

// Each test fills the empire with awkward values, opens a dialog and hands over to Read, which
// lets it settle, goes through its list, gathers the flaws and closes it. Because Read ends with
// the closing, the next dialog starts from a clear screen. Texts are judged as they are laid out,
// so the data has to be set before the dialog is opened.
class Legible : public CourtTest {
protected:
    // Fails for each text of the open dialogs that is too small or spills, on every page of a list, and closes them.
    static void Read() {
        constexpr float OpeningSeconds = 0.3f;
        constexpr int RowsInView = 3;
        RunSeconds(OpeningSeconds);
        const Ref<ListView> list = FindFirst<ListView>();
        // Ten rows give 10 / 3 + 1 = 4 pages, and the loop visits the places 1, 0.75, 0.5, 0.25
        // and 0, so both ends of the list are seen. Without a list there is one page, which also
        // keeps the division below from dividing by zero.
        const int pages = list ? list->Count() / RowsInView + 1 : 1;
        // A set, because the same text can be in view on several pages and should be reported
        // once.
        std::set<std::string> flaws;
        for (int page = 0; page <= pages; ++page) {
            if (list) list->Get<ScrollView>()->SetPlace({0, 1 - float(page) / float(pages)});
            // The cells that the scrolling brings into view need a moment to be filled and laid
            // out before they are judged.
            RunFrames(2);
            for (const std::string &flaw : Flaws::IllegibleTexts()) flaws.insert(flaw);
        }
        // These failures do not stop the test, so one run reports the flaws of all dialogs.
        for (const std::string &flaw : flaws) ADD_FAILURE() << flaw;
        BaseDialogController::OnExitDialog();
    }
};

TEST_F(Legible, PicksLoansPoliciesAndTasks) {
    // All tasks are opened in the table, so that the task list has a row for each of them.
    Db().Execute("UPDATE HallTask SET open = 1, status = -1");
    for (const char *name : {"ChooseThingController", "DebitInfosController", "PolicyInfoController",
                             "TaskInfoController", "CitysController"}) {
        // If the name opened nothing, Read would find no flaws and the test would pass without
        // having looked at anything.
        ASSERT_TRUE(Menus::Do(name));
        Read();
    }
    for (const HallTaskPolicy &policy : HallTaskPolicy::GetPolicysNon()) {
        PolicyRuleController::Get()->Show(policy.officer_task_type, {});
        Read();
    }
}

TEST_F(Legible, TasksUnderWayFitTheirCells) {
    Db().Execute("UPDATE HallTask SET open = 1, status = ?", BaseTask::UnderWay);
    // The famine's figures are longest with all of a float's seven digits.
    Db().Execute("UPDATE EmpResource SET grow = 88888.88 WHERE prop_type = ?", Kind::MainFood);
    // The line above wrote straight to the table, so the resources are loaded again for the cards
    // to see the new figure.
    EmpResource::Init();
    for (const HallTask &row : Db().All<HallTask>()) {
        const std::optional<TaskCard> card = TaskCard::Of(row);
        if (!card) continue;
        const Ref<ItemViewTask> cell = Make<ItemViewTask>("ItemViewTask", Find("Canvas"));
        cell->LoadData(*card);
        // The lines stand one below the other, so their heights are added up and compared with the
        // cell. A line that is switched off takes no room and is left out.
        float height = cell->tx_name->GetRect()->Height();
        for (const Ref<Text> &line : {cell->tx_info, cell->tx_detail, cell->tx_remark})
            if (line->object->IsActiveSelf()) height += line->GetRect()->Height();
        EXPECT_LE(height, cell->GetRect()->Height()) << card->name << ": " << card->info << card->detail;
    }
}

TEST_F(Legible, OfficesAndCities) {
    for (const Office &office : Office::All()) {
        OfficerEnrollController::Get()->Show(office.settings.type);
        // Both dialogs are open when Read begins, so their texts are judged together.
        OfficerInfoController::Get()->Show(office.settings.type);
        Read();
    }
    for (const EmpCity &city : Db().All<EmpCity>()) {
        DefenseInfoController::Get()->Show(city, DefenseType::Start);
        Read();
    }
}

TEST_F(Legible, Memorials) {
    for (const StagedMemorial &staged : StagedMemorials::All()) {
        // A memorial that cannot be made throws here and fails the test instead of being skipped.
        OfficerNoteInfoController::Get()->Show(staged.make().value());
        Read();
    }
}

TEST_F(Legible, TheSumsOfALongReign) {
    constexpr int Executions = 9;
    Db().Execute("UPDATE HallTaskPolicy SET lv = ?", Executions);
    Db().Execute("UPDATE EmpResource SET grow = 12345678");
    EmpUser::Data().hon = 0.5f;
    // An empty stock, the longest figure below a million, and one of nine digits: texts may change
    // their form with the size of the sum, so each is read in every dialog.
    for (const float stock : {0.f, 999'999.f, 987'654'321.f}) {
        Hold(Kind::MainGold, stock);
        Hold(Kind::MainFood, stock);
        for (const char *name : {"EmpireFiscalDeficitController", "EmpireSecurityController", "FoodIncreaseController",
                                 "EmpireResourceEmptyController"}) {
            ASSERT_TRUE(Menus::Do(name));
            Read();
        }
        EmperorServiceController::Get()->OnTab(EmperorServiceController::Relief);
        Read();
        PopularFeelingController::Get()->Show();
        Read();
        for (const HallTaskPolicy &policy : HallTaskPolicy::GetPolicysNon()) {
            PolicyRuleController::Get()->Show(policy.officer_task_type, {});
            Read();
        }
        OfficerBagsInfoController::Get()->Show(Who::GongTaiWei, false);
        Read();
    }
}

TEST_F(Legible, TheNationShowsNoRoundingNoise) {
    // This is one of the floats next to 0.5 that still differ from it in seven digits. The panel
    // must round it to 0.5, yet keep both decimals of the land, so rounding everything to one
    // decimal would fail as well.
    EmpUser::Data().pow = 0.5000001f;
    Hold(Kind::MainLand, 9876.54f);
    Menus::Do("NationalPowerInfoController");
    RunSeconds(0.3);
    RunToEnd(ScriptLine("expect no text 0.5000001"));
    RunToEnd(ScriptLine("expect text 军事：0.5"));
    RunToEnd(ScriptLine("expect text 国土面积：9876.54KM²"));
}

TEST_F(Legible, OverdrawnStoresReadAsTheyAre) {
    Hold(Kind::ExtraPeopleStoreFood, -12'345'678);
    Hold(Kind::ExtraPeopleStoreGold, -12'345'678);
    const std::pair<const char *, const char *> panels[] = {{"TaxController", "民间黄金：-12,345,678"},
                                                            {"NationalPowerInfoController", "储备-1,234.57万"},
                                                            {"ChooseEmpireController", "储备-12,345,678"}};
    for (const auto &[dialog, text] : panels) {
        ASSERT_TRUE(Menus::Do(dialog));
        RunToEnd(ScriptLine(std::string("wait for text:") + text + " 0.5"));
        Read();
    }
}

TEST_F(Legible, APowerBeyondTheWebKeepsItsFigureAndEndsAtTheRim) {
    // The honour of 2.5 has to read as 250 while its corner of the web stops at the rim, and the
    // power below zero has to stop at the centre instead of coming out on the opposite side.
    EmpUser::Data().hon = 2.5f;
    EmpUser::Data().pow = -0.3f;
    Menus::Do("EmpireInfoController");
    for (const char *line :
         {"wait 0.3", "expect text （250）", "tap text:民情", "tap text:国情", "expect text （250）"})
        RunToEnd(ScriptLine(line));
    const Ref<RadarChartController> chart = FindFirst<RadarChartController>();
    // The rim is worked out from the chart's own settings and width, so the check holds for any
    // size of the chart.
    const float rim = chart->_radius * chart->_maxDisplayValue * chart->GetRect()->Width();
    const auto &corners = FindFirst<RadarChartValueDisplay>()->mesh->corners;
    // The corners are used by index below, so a mesh of another size has to stop the test here.
    ASSERT_EQ(corners.size(), 7u);
    EXPECT_NEAR(Distance(corners[2].place, {}), rim, 0.1f);
    EXPECT_NEAR(Distance(corners[4].place, {}), 0, 0.1f);
}

}  // namespace
