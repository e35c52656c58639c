// A tower. It turns to the nearest enemy in range at its record's pace, and its clip lets the shot go.
#pragma once

#include <optional>
#include <string>
#include <vector>

#include "defence/board/BaseBlock.h"
#include "defence/units/TowerKind.h"
#include "empire/army/DefenceWeapon.h"

namespace Orvane::Game::Lumbrell::Defence {

class BlockWeapon : public BaseBlock {
public:
    enum class FireType { Normal = 0, Medium = 1, Big = 2 };
    static constexpr int HighestLevel = 2;

    // Takes up the watch, if its maker has given it a record.
    void FirstFrame() override;
    // Turns the ring of its shield.
    void Frame() override;
    // Opens its dialog.
    void OnPicked() override;
    // True when it is destroyed.
    bool GetHurt(float value, BlockPropType subType) override;
    // Leaves the board.
    void Clean() override;
    // Archers no longer aim at it, however it went.
    void Destroyed() override;

    // Its range at its level.
    float GetSearchDistince() const;
    // Raises its level, up to the highest, with the look that belongs to it, and gives the level.
    int Onpgrade();
    // Shows or hides the grass around it.
    void SetGrass(bool shown) { grassObj->SetActive(shown); }
    // Keeps robbers off for so many seconds.
    void StartDefend(float time);
    // Plays the clip of a shot.
    void PlayFire(FireType fireType);

    // ---- What its clips call: each fires one shot
    void OnFireing() { ShootingEnemy(); }
    void OnFireingMedium() { ShootingEnemy(); }
    void OnFireingBig() { ShootingEnemy(); }
    void Shooting() { ShootingEnemy(); }

    std::optional<DefenceWeapon> weapon;
    Ref<BaseBlock> shootingObj;

    // The pictures of its platform and of its pennant, by level.
    std::vector<std::string> sp_levels, sp_body_levels;
    Ref<Sprite> sr_main, sr_main_body;
    // The pennant, which level 0 lacks; the mark that it can be upgraded; the badges that some kinds have.
    Ref<Object> bodyObj, upgradeableObj, grassObj, levle1Obj, levle2Obj, levle3Obj;
    // What turns to the target, and where shots start: single ones and bolts, and the stones of a volley.
    Ref<Object> gun, gunpoint;
    std::vector<Ref<Object>> gunpoints;
    // The shield's ring, its degrees a second, and its countdown.
    Ref<Object> cicle, timerObj;
    float m_RotationSpeed = 60;
    Ref<Label> tm_time_countdown;

    MORE_FIELDS(BaseBlock, sp_levels, sp_body_levels, sr_main, sr_main_body, bodyObj, upgradeableObj, grassObj,
                levle1Obj, levle2Obj, levle3Obj, gun, gunpoint, gunpoints, cicle, timerObj, m_RotationSpeed,
                tm_time_countdown)
    METHODS(OnFireing, OnFireingMedium, OnFireingBig, Shooting)

private:
    // Its kind's row.
    const TowerKind &Kind() const { return TowerKind::Of(sub_type); }
    // Aims and fires, again and again.
    Routine Search();
    // Takes the nearest enemy in range as its target, and turns to it; false when there is none.
    bool Aim();
    // Fires what its kind fires.
    void ShootingEnemy();
    // Fires a bolt or a ball that hits only the target.
    void ShootSingle(const Ref<Object> &shot);
    // Fires a shell that hits all who stand near where the target was.
    void ShootShell();
    // Fires three bolts: the middle one at the target, the others on curves at random enemies.
    void SupperCrossBowShootingEnemy();
    // Fires three stones in the same way, all straight.
    void SupperStoneShootingEnemy();
    // The target of one shot of a volley.
    Ref<BaseBlock> VolleyTarget(int shot) const;
    // Shows the look of its level.
    void ShowLevel();
    // Counts the shield's seconds down.
    Routine Defend(float time);
    // Raises or lowers the shield.
    void SetShield(bool isUp);

    Running shieldRoutine;
};

}  // namespace Orvane::Game::Lumbrell::Defence
