// Every memorial, and the commands that stage them.
#include "court/EveryOption.h"
#include "empire/sim/LogicAgroProductivityController.h"
#include "engine/game.h"
#include "foundation/ui/Toast.h"

namespace {

// Presses memorial answers and runs script lines, then compares what comes out with fixed
// expectations. PressAll reaches each answer through the PresentAndPress override, which files the
// note, presses one option and appends the messages to the shared list. Two further tests match
// the officer tasks against their offices, and replace the actor hooks to catch the notes that
// script commands send.
class WithoutHall : public EveryOption {
protected:
    // There is no field for a foreign war.
    WithoutHall() { screenHooks.showBattlefield.Clear(); }

    bool PresentAndPress(HallNote note, int index, Texts &told) override {
        HallNote::Add(note);
        // Having a result at all counts as an end; whether it is true or false is not looked at
        // here.
        const bool hasEnded = Press(note, index).has_value();
        for (const std::string &line : Told()) told.push_back(line);
        if (Toast::Instance()) told.push_back(Toast::Instance()->tx_messages->text);
        return hasEnded;
    }
};

TEST_F(WithoutHall, EveryButtonEndsItsDialogUnlessNothingCanBeSoldOrTheReignEnds) {
    EXPECT_EQ(PressAll(), (Texts{"WarForeignEmpEventHelper 贩卖武器", "AccuseEmpEventHelper 放肆",
                                 "AccuseEmpEventHelper 朕知道了"}));
}

TEST_F(CourtTest, EveryShippedDutyHasATemplateAndSteps) {
    ASSERT_FALSE(HallOfficerTask::GetTasks().empty());
    for (const HallOfficerTask &duty : HallOfficerTask::GetTasks()) {
        // A duty must name an officer type that has an office, as the result is dereferenced at
        // once.
        Office &office = *Office::Find(duty.officer_type);
        EXPECT_TRUE(office.GetNote(duty)) << duty.name;
        EXPECT_TRUE(office.rules.duties.contains(duty.officer_task_type)) << duty.name;
    }
}

TEST_F(CourtTest, ScriptsStageOfficersEventsAndFigures) {
    std::vector<HallNote> sent;
    // Both hooks append to one list, so its order is the order of the script lines that send
    // something. They hold a reference to this local list and may not be called once the test has
    // returned.
    actorHooks.sendOfficer.Replace([&sent](Who, const HallNote &note) { sent.push_back(note); });
    actorHooks.sendMessenger.Replace([&sent](const auto &note) { sent.push_back(note.value()); });
    for (const char *line : {"send_office QingTaiPu 14001", "raise_event NaturalFloods", "set_month 12",
                             "set_soldiers 3000", "set_hunger 40"})
        RunToEnd(ScriptLine(line));
    // Five lines have run but only the first two send a note; the set_ lines change the empire's
    // figures and are read back below.
    ASSERT_EQ(sent.size(), 2u);
    EXPECT_EQ(sent[0].sub_title, "购买饲料");
    EXPECT_EQ(sent[1].event_type, EventType::NaturalFloods);
    EXPECT_EQ(EmpUser::GetData().month, 12);
    EXPECT_EQ(EmpResourceHelper::SoldierRealValue(), 3000);
    EXPECT_NEAR(LogicAgroProductivityController::GetHungerRate(false), 40, 0.1);
    // Zero follows 40 in the same empire, so the command has to lower hunger as well as raise it.
    RunToEnd(ScriptLine("set_hunger 0"));
    EXPECT_EQ(LogicAgroProductivityController::GetHungerRate(false), 0);
}

}  // namespace
