// The king's kung fu: skills that deal with the archers' arrows for a while, and characters stored as bombs.
#pragma once

#include <deque>
#include <functional>
#include <optional>
#include <set>
#include <string>

#include "defence/board/BaseBlock.h"
#include "defence/board/chain/Character.h"
#include "foundation/assets/ObjectPool.h"
#include "foundation/ui/SceneSingleton.h"

namespace Orvane::Game::Lumbrell::Defence {

class ArrowBomb;

class KungfuController : public SceneSingleton<KungfuController> {
public:
    // Turns the ring.
    void Frame() override;
    // Shows the ward at the start of a battle if a skill is in force by then.
    static void Init();
    // Forgets which waves have released characters.
    static void Reset();

    // ---- Skills: king kong breaks arrows, star turning sends them back, power absorbing keeps them
    // Starts a skill for its level's time, in the place of the one that runs. A new level of it is noted and announced.
    static void Activation(BlockPropType propType, int level);
    // Whether one of the three is in force.
    static bool IsKungfu();
    // An enemy's arrow has reached its target.
    static void KungfuPerform(const Ref<ArrowBomb> &arrowBomb, const Ref<BaseBlock> &shootingObj, bool isShieldShooter);
    // Keeps an arrow for the end of the battle.
    static void CaptureArrowBomb(const Ref<ArrowBomb> &arrowBomb);
    // Lets an arrow hurt its target.
    static void OnHurt(const Ref<ArrowBomb> &arrowBomb, const Ref<BaseBlock> &shootingObj, bool isShieldShooter);
    // Shoots the kept arrows at the camp.
    static void PlayArrowBomb();

    // ---- Stored characters
    // Stores a tile's character.
    static void PutCharacter(const Ref<Character> &character);
    // Takes the oldest out, or nothing.
    static Ref<Character> GetCharacter();
    // Throws up to four at a wave that comes near, once for each wave.
    static void PlayCharacterBomb(int group_id, int path_id);
    // Fires all arrows and characters, and calls back: 5 seconds later if there were characters, else at once.
    static void PlayCharacterBombGameOver(std::function<void(bool)> callback);

    Ref<Particles> magicAuraYellow;
    Ref<Animator> animator;
    // The ward's ring, its degrees a second, and the countdown.
    Ref<Object> cicle, timerObj;
    float m_RotationSpeed = 45;
    Ref<Label> tm_time_countdown;

    FIELDS(magicAuraYellow, animator, cicle, timerObj, m_RotationSpeed, tm_time_countdown)

private:
    // Fires a trigger, unless it was the last one.
    void PlayAnimator(std::string_view trigger);
    // Keeps a skill in force while it counts down, and ends with a barrage.
    Routine Working(BlockPropType propType, int time);
    // Ends the skill that is in force.
    void EndSkill();
    // Shoots at random enemies until none is left.
    Routine KingKongArrowBomb();
    // What PlayArrowBomb runs.
    Routine ReturnArrows();
    // Throws the oldest stored character at an enemy, or at the camp, and gives that target.
    static Ref<BaseBlock> Throw(int index, float atk);

    std::optional<BlockPropType> inForce;
    Running countdown;
    std::string _pre_trigger;
    Parked<ArrowBomb> arrowBombs;
    std::deque<Ref<Character>> characters;
    std::set<int> notifys;
};

}  // namespace Orvane::Game::Lumbrell::Defence
