// The king, at whom every road ends and whose death loses the battle, and the duty of his guards.
#pragma once

#include <set>
#include <string>
#include <vector>

#include "defence/board/BaseBlock.h"
#include "foundation/ui/SceneSingleton.h"

namespace Orvane::Game::Lumbrell::Defence {

class BlockGuarder;

class KingController : public SceneSingleton<KingController, BaseBlock> {
public:
    static constexpr float FullHealth = 10;

    // ---- The king
    // Takes the cell that the scene has put him on.
    void Created() override;
    // Steps on the board.
    void FirstFrame() override;
    // Opens his dialog.
    void OnPicked() override;
    // True when he is dead, which loses the battle.
    bool GetHurt(float value, BlockPropType subType) override;
    // Takes health, whatever the game's speed, and shows what is left on his bar.
    float Damage(float value) override;
    // Where he stands; zero without him.
    static Vec3 Pos() { return instance ? instance->Position() : Vec3{}; }
    // His cell.
    static int X() { return instance ? instance->x : 0; }
    static int Y() { return instance ? instance->y : 0; }
    // Writes on his flag; without a text there is no flag.
    void SetFlagInfo(const std::string &text);
    // Shows the level's number.
    void SetLv();
    // Moves palace, flag, label and bar away from the rows and columns on which a chain from this link can run.
    void KeepClearOf(BoardCell link);

    // ---- His guards
    // Forgets guards and warnings.
    static void Reset();
    // Hoists the level's flag and, once guards are unlocked, replaces them by as many as the level has.
    static void CreateGuarder();
    // Notes the end of the enemies' road, for warnings that bring no road.
    static void SetLastPaths(const std::vector<Path> &cells) { instance->_pathsData = cells; }
    // The first guard closer than a distance, or nothing.
    static Ref<BaseBlock> GetGuarder(Vec2 pos, float distance);
    // How many guards live.
    static int GetGuarderNum() { return instance ? int(instance->guarders.size()) : 0; }
    // An enemy is near. The first of each wave sends the guards out along what is left of its road.
    static void EnemyNotify(int wave_id, int path_id, const std::vector<Path> &road);
    // Strikes a guard off and destroys him.
    static void GuarderDeath(const Ref<BlockGuarder> &guard);
    // Lets the noise of battle be heard, once in a duty.
    static void PlayBattlefield();
    // The wave is gone: calls the guards home, once in a duty.
    static void OnGuarderTaskCompletedJudge(int group_id);

    // The number of guards, the flag's text, and the level.
    Ref<Label> tm_soldierNum, tm_info, lv;
    Ref<Object> palaceObj, flagObj;

    MORE_FIELDS(BaseBlock, tm_soldierNum, tm_info, lv, palaceObj, flagObj, progress)

private:
    // Sends the guards out, one after the other.
    Routine SendGuards(int wave, std::vector<Path> road);
    // Lets them cheer and go home, the nearest first.
    Routine CallGuardsHome();

    std::vector<Path> _pathsData;
    std::vector<Ref<BlockGuarder>> guarders;
    // The waves that he was warned of.
    std::set<int> notifys;
    bool isPlayBattlefield = false, isTaskCompleted = false;
};

}  // namespace Orvane::Game::Lumbrell::Defence
