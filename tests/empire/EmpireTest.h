// A new empire with plain figures, and short ways to read and set its books.
#pragma once

#include <string>
#include <vector>

#include "data/player/EmpUser.h"
#include "data/player/ProcessRecorder.h"
#include "data/purse/EmpResourceHelper.h"
#include "empire/CourtHooks.h"
#include "empire/Db.h"
#include "empire/records/HallTask.h"
#include "empire/sim/GameController.h"
#include "empire/sim/LogicFinanceController.h"
#include "support/SceneTest.h"

using namespace Orvane::Game::Lumbrell;
using namespace ZurezaDeru;
using Kind = BlockPropType;
using Office = BlockOfficerType;
using Texts = std::vector<std::string>;
namespace Treasury = LogicFinanceController;

class EmpireTest : public SceneTest {
protected:
    static constexpr int MonthTicks = 31;
    static constexpr float Plenty = 1'000'000;

    // Founds an empire without army, in which nothing is embezzled, and listens to the crowds.
    void SetUp() override {
        GameController::GameReset();
        Hold(Kind::MainLand, 12000);
        Hold(Kind::MainPopul, 10000);
        Hold(Kind::MainGold, Plenty);
        Hold(Kind::MainFood, Plenty);
        SetIntegrity(0.7f);
        GameController::Init();
        hallHooks.sendCrowd.Replace([this](const std::string &, int hungry, int rioters, int guards) {
            crowds.push_back({hungry, rioters, guards});
        });
    }

    // Sets what the empire holds of a kind.
    static void Hold(Kind kind, float amount) {
        EmpResource row = EmpResource::Get(kind).value();
        row.num = amount;
        EmpResource::Update(row);
    }
    // What it holds of a kind.
    static float Held(Kind kind) { return EmpResource::GetResourceNum(kind, 0); }
    // Sets the integrity.
    static void SetIntegrity(float hon) {
        EmpUser::Data().hon = hon;
        EmpUser::Update();
    }
    // Lets seconds of the empire pass, without a scene.
    static void Tick(int ticks) {
        for (int tick = 0; tick < ticks; ++tick) GameController::Tick();
    }
    // Takes the lines out of the narration.
    static Texts Told() {
        Texts lines;
        while (const auto line = ProcessRecorder::Get()) lines.push_back(line->info);
        return lines;
    }
    // The first column of a query.
    static Texts Column(const std::string &sql) {
        Texts cells;
        for (const auto &row : Db().Rows(sql)) cells.push_back(row[0]);
        return cells;
    }
    // The ledger as "kind office gold grain embezzled-gold".
    static Texts Ledger() {
        return Column("SELECT printf('%d %d %d %d %d', type, officer, gold, food, corr_gold) FROM HallFinance");
    }
    // Whether a row of the task board is listed.
    static bool IsListed(TaskType type) { return HallTask::GetTask(type)->open > 0; }

    // The hungry, the rioters and the guards of each crowd that came.
    using Crowds = std::vector<std::array<int, 3>>;
    Crowds crowds;
};
