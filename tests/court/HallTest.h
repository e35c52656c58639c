// A running empire in the real hall, whose screens only note that they were opened.
#pragma once

#include <functional>
#include <string>
#include <vector>

#include "CourtTest.h"
#include "court/SceneHooks.h"
#include "court/hall/OfficersController.h"
#include "court/hall/PlacesController.h"
#include "court/script/StagedEmpire.h"
#include "empire/CourtHooks.h"
#include "engine/game.h"

class HallTest : public CourtTest {
protected:
    using Actor = Ref<BaseOfficerBlock>;

    // Takes the place of the screens.
    void SetUp() override {
        screenHooks.showNote.Replace([this](const HallNote &note) { shown.push_back(note); });
        screenHooks.showOfficer.Replace([this](const Actor &actor) { opened.push_back("card " + actor->name_value); });
        dialogHooks.showEnroll.Replace([this](Who office) { opened.push_back("enrol " + EnumName(office)); });
        dialogHooks.showGameOver.Replace([this] { opened.push_back("end"); });
        dialogHooks.showWarning.Clear();
    }

    // Founds an empire with these ministers and an army that keeps bad news away; nobody drinks in it.
    static void FoundQuiet(const std::vector<Who> &ministers) {
        StagedEmpire::Found(ministers);
        Hold(Kind::PeopleSoldier, 3000);
        Hold(Kind::GeneralWine, 0);
    }
    // Does that, enters the hall, and waits until all are seated.
    static void Open(const std::vector<Who> &ministers) {
        FoundQuiet(ministers);
        Enter("ZurezaDeru");
        for (const Who office : ministers)
            ASSERT_TRUE(
                Within(15, [office] { return Of(office) && Of(office)->Status() == OfficerStatus::AtStation; }));
    }
    // Runs until a condition holds; false when it doesn't within so many seconds.
    static bool Within(int seconds, const std::function<bool()> &condition) {
        for (int frame = 0; frame < seconds * 60 && !condition(); ++frame) RunFrames(1);
        return condition();
    }
    // Runs a line of a play script.
    static void Script(const std::string &line) { RunToEnd(ScriptLine(line)); }
    // The actor of an office.
    static Actor Of(Who office) { return OfficersController::GetOfficer(office); }
    // Whether the reign has ended.
    static bool IsOver() { return GameController::Status() == GameStatus::Gameover; }
    // Whether the chronicle has a line.
    static bool Chronicled(const std::string &line) {
        return Db().Int("SELECT count(*) FROM HallHistory WHERE note = ?", line) > 0;
    }

    // The memorials that were opened, and the other screens.
    std::vector<HallNote> shown;
    Texts opened;
};
