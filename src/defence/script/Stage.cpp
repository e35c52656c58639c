/*
 * Sets up battle situations for scripts through the command "stage". A number as first word enters
 * that level by way of Enter, which clears the field; another word picks an entry of Steps, which
 * reads its own arguments by position. Enter, SendWave and BuildTower can also be called directly
 * from C++. Steps act on the running battle, so a level normally has to be entered first.
 */
#include "defence/script/Stage.h"

#include <algorithm>
#include <map>
#include <stdexcept>

#include "defence/battle/CampMapsController.h"
#include "defence/battle/EnemysController.h"
#include "defence/battle/GameController.h"
#include "defence/battle/KingController.h"
#include "defence/battle/KungfuController.h"
#include "defence/battle/SkillsController.h"
#include "defence/ui/dialogs/KungfuInfoController.h"
#include "defence/ui/dialogs/SoldierinfoController.h"
#include "defence/ui/menus/ArmyInfoController.h"
#include "defence/ui/results/UpgradeController.h"
#include "defence/units/BlockGate.h"
#include "defence/units/BlockShooter.h"
#include "defence/units/BlockSoldier.h"
#include "defence/units/WeaponsController.h"
#include "empire/army/DefenseLevel.h"
#include "engine/format.h"
#include "engine/game.h"
#include "engine/parse.h"
#include "engine/resources.h"

namespace Orvane::Game::Lumbrell::Defence {

namespace Stage {

namespace {

using Words = std::vector<std::string>;

// A word of a command as a number, as a kind, and two of them as a cell.
int Number(const Words &words, size_t at) { return ParseNumber<int>(words.at(at)).value(); }
// Word 0 is the step's name, so the kind is word 1 and the cell words 2 and 3. A missing word or
// an unknown name throws and is not replaced by a default.
BlockPropType Kind(const Words &words) { return EnumValue<BlockPropType>(words.at(1)).value(); }
BoardCell Cell(const Words &words) { return {Number(words, 2), Number(words, 3)}; }

// The wave that words like "villager=3" describe.
DefenseLevelData WaveOf(const Words &words) {
    // The columns point into this very object, so reading a value through a column fills the wave.
    // It has to stay in place while they are in use.
    DefenseLevelData wave;
    FieldList columns;
    wave.CollectFields(columns);
    for (size_t i = 1; i < words.size(); ++i) {
        // "villager=3" becomes the column "villager" and the value "3". Counts that no word names
        // keep their defaults.
        const Words pair = Split(words[i], "=");
        const Field *column = columns.Find(pair.at(0));
        if (!column || !column->type->read(column->at, pair.at(1)))
            throw std::runtime_error("no such count: " + words[i]);
    }
    return wave;
}

// Puts a gate on show.
void ShowGate(const Words &words) {
    // Word 1 is a position in the list, counted from 0, and not the gate's level. A negative
    // number turns into a huge index, which at() rejects.
    const DefenceGate record = DefenceGate::GetGates().at(size_t(Number(words, 1)));
    const Vec3 place = Cell(words).Place();
    WeaponsController::GetGate(record.lv)->Door(record, EnumValue<DirectionType>(words.at(4)).value(), place.x,
                                                place.y);
}

// Fails unless the battle has a status.
void ExpectStatus(const Words &words) {
    const std::string status = EnumName(GameController::Status());
    if (status != words.at(1)) throw std::runtime_error("the battle is " + status);
}

// The dialogs that no tap leads to.
const std::map<std::string, void (*)()> Dialogs = {
    {"Army", [] { ArmyInfo::ArmyInfoController::Get()->Show(); }},
    {"Kungfu", [] { KungfuInfoController::Get()->Show(BlockPropType::KungfuKingkong, 1); }},
    {"MapGuide", [] { Instantiate("GuideShow", Find("Canvas")); }},
    {"Soldier", [] { SoldierinfoController::Get()->Show(FindFirst<BlockSoldier>()); }},
    {"Upgrade", [] { UpgradeController::Get()->Show(); }},
};

const std::map<std::string, void (*)(const Words &)> Steps = {
    {"wave", [](const Words &words) { SendWave(WaveOf(words)); }},
    {"archers",
     [](const Words &words) {
         // Passes the camp's present hp back in, so that the step changes only the two numbers it
         // is given.
         CampMapsController::Init(CampMapsController::Get()->hp, Number(words, 1), Number(words, 2));
     }},
    {"tower", [](const Words &words) { BuildTower(Kind(words), Cell(words), Number(words, 4)); }},
    {"gate", ShowGate},
    {"show", [](const Words &words) { Dialogs.at(words.at(1))(); }},
    {"end", [](const Words &words) { GameController::SetStatus(EnumValue<GameStatus>(words.at(1)).value()); }},
    {"expect", ExpectStatus},
    {"unit", [](const Words &words) { Make<BaseBlock>(words.at(1))->PutAt(Cell(words)); }},
    {"grant",
     [](const Words &words) {
         // The grant appears one unit beside the king, on the side of smaller x.
         SkillsController::Show(Kind(words), 0, "", KingController::Pos() + Vec3{-1, 0});
     }},
    {"kungfu", [](const Words &words) { KungfuController::Activation(Kind(words), 1); }},
};

// The command "stage".
Routine Command(Words words) {
    // "stage 5" enters level 5, while "stage end ..." runs a step. An unknown step name throws
    // from at(). The words are taken by value because the routine may be suspended while it still
    // needs them.
    if (const std::optional<int> level = ParseNumber<int>(words.at(0))) co_await Enter(*level);
    else Steps.at(words[0])(words);
}

const ScriptRoutineEntry stage("stage", Command);

}  // namespace

// The level is set before the scene loads.
Routine Enter(int level) {
    DefenseLevel::DefCurrentLevelId = level;
    const Ref<GameController> before = GameController::Get();
    Scenes::Load("DefenceMain");
    // The old controller must be gone as well as a new one present, or Get() could still return
    // the old one and the wait would end too early. If no battle was running, before is empty and
    // only the second condition counts.
    co_await Until([before] { return !before && GameController::Get(); });
    co_await 0.1f;
    // The loop below looks for an archer anew after each death, so it ends only because OnDeath
    // takes the archer out of what FindFirst finds.
    GameController::SetWaves(WaveStatus::WAITTING_ENEMY_KILLED);
    while (const Ref<BlockShooter> archer = FindFirst<BlockShooter>()) archer->OnDeath();
}

void SendWave(DefenseLevelData wave) {
    // The wave gets the number of the level's last one, whatever wave_id the caller passed. The
    // parameter is a copy, so the caller's own wave stays unchanged.
    wave.wave_id = DefenseLevel::WavesTotal();
    GameController::SetWaves(WaveStatus::WAITTING_ENEMY_KILLED);
    EnemysController::CreateEnemy(wave);
}

Ref<BlockWeapon> BuildTower(BlockPropType kind, BoardCell cell, int level) {
    const Ref<BlockWeapon> tower = WeaponsController::Build(DefenceWeapon::GetRow(kind), cell);
    // The level is written straight into the finished tower, without going through upgrades, and
    // its range is not checked here.
    tower->level = level;
    return tower;
}

}  // namespace Stage

}  // namespace Orvane::Game::Lumbrell::Defence
