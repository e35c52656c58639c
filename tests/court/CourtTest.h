// An empire with a full court but no hall, and the way in which the dialog answers a memorial.
#pragma once

#include <optional>
#include <string>
#include <vector>

#include "court/SceneHooks.h"
#include "court/events/EventKind.h"
#include "court/events/OffierQingBaoTasksHelper.h"
#include "court/offices/Office.h"
#include "court/offices/Personnel.h"
#include "court/script/StagedMemorials.h"
#include "data/player/EmpUser.h"
#include "data/player/ProcessRecorder.h"
#include "data/purse/EmpResourceHelper.h"
#include "empire/CourtHooks.h"
#include "empire/Db.h"
#include "empire/records/EmpCity.h"
#include "empire/records/LoginHelper.h"
#include "empire/sim/GameController.h"
#include "engine/format.h"
#include "support/SceneTest.h"

using namespace Orvane::Game::Lumbrell;
using namespace ZurezaDeru;
using Kind = BlockPropType;
using Who = BlockOfficerType;
using Texts = std::vector<std::string>;

class CourtTest : public SceneTest {
protected:
    static constexpr float Plenty = 5'000'000;

    // Founds an empire in a scene that has nothing but a canvas.
    void SetUp() override {
        Enter("BaseScene");
        Found();
    }

    // Founds a rich empire with a city under attack, in which nothing is embezzled. Only the stables have no minister.
    static void Found() {
        GameController::GameReset();
        std::vector<Who> ministers;
        for (const Office &office : Office::All())
            if (office.settings.type != Who::QingTaiPu) ministers.push_back(office.settings.type);
        LoginHelper::OfficerEnroll(ministers);
        Hold(Kind::MainLand, 10'000);
        Hold(Kind::MainPopul, 100'000);
        Hold(Kind::MainGold, Plenty);
        Hold(Kind::MainFood, Plenty);
        Hold(Kind::PeopleSoldier, 900);
        EmpUser::Data().hon = 0.7f;
        EmpUser::Update();
        GameController::Init();
        EmpCity::Activation("");
        ProcessRecorder::Clean();
    }
    // Sets what the empire holds of a kind.
    static void Hold(Kind kind, float amount) {
        EmpResource row = EmpResource::Get(kind).value();
        row.num = amount;
        EmpResource::Update(row);
    }
    // What it holds of a kind.
    static float Held(Kind kind) { return EmpResource::GetResourceNum(kind, 0); }
    // Takes the lines out of the narration.
    static Texts Told() {
        Texts lines;
        while (const auto line = ProcessRecorder::Get()) lines.push_back(line->info);
        return lines;
    }
    // Stores a memorial, as its presenter does.
    static HallNote Stored(std::optional<HallNote> note) {
        HallNote::Add(note.value());
        return *note;
    }
    // The stored memorial of an event.
    static HallNote Raised(EventType type) { return Stored(StagedMemorials::OfEvent(*EventKind::Find(type))); }
    // The stored memorial of a duty.
    static HallNote Presented(Who office, int duty) {
        return Stored(StagedMemorials::OfDuty(office, OfficerTaskType(duty)));
    }
    // Presses a button and gives what the dialog hears; nothing when it stays open.
    static std::optional<bool> Press(HallNote &note, int index) {
        std::optional<bool> heard;
        const Answered callback = [&heard](bool flag) {
            EXPECT_FALSE(heard.has_value()) << "the dialog is ended twice";
            heard = flag;
        };
        const OptionType option = OptionOf(note, index);
        if (note.officer_type == Who::BingQingBao) OffierQingBaoTasksHelper::OnoptTo(index, note, callback);
        else if (note.type == NoteType::AppointedOfficer)
            OfficerJobNotesHelper::OnReply(note.officer_type, option, note, callback);
        else Office::Find(note.officer_type)->OnReply(option, note, callback);
        return heard;
    }
    // Whether a memorial's row is marked as read.
    static bool IsRead(const HallNote &note) {
        return Db().Int("SELECT status FROM HallNote WHERE note_id = ?", note.note_id) == 1;
    }
    // Counts the rows of a table, with or without a condition.
    static int Count(const std::string &rows) { return int(Db().Int("SELECT count(*) FROM " + rows)); }
};
