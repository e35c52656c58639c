// Whatever stands on the robber's board: its pose and facing, its hit points.
#pragma once

#include <string>

#include "data/modes/BoardTypes.h"
#include "data/modes/PeopleStatus.h"
#include "data/purse/BlockPropType.h"
#include "engine/animator.h"
#include "foundation/ui/MessageBox.h"
#include "foundation/ui/ProgressBar.h"
#include "minigames/catcher/HexBoard.h"

namespace Orvane::Game::Lumbrell::Catcher {

class BaseBlock : public Component {
public:
    void FirstFrame() override;
    // Whether it is within reach of a place; nothing on this board is.
    virtual bool CheckDistince(int /*from_x*/, int /*from_y*/, float /*distance*/) { return false; }
    // Ends its routines and destroys it.
    virtual void Clean();
    void OnDeath() { Destroy(object); }

    // ---- Hit points
    // Takes a hit at the game's speed, and goes when that was too much. Always true.
    virtual bool GetHurt(float value, BlockPropType subType);
    // Takes hit points away, shows the rest on a bar and answers it.
    virtual float Damage(float value);
    // Sets the hit points that are full health.
    void InitHp(float full);
    void InitData(float full, float attack);
    float HpOriginal() const { return hp_original; }

    // ---- Poses
    virtual PeopleStatus Status() const { return status; }
    // Also sets the facing.
    virtual void SetStatus(PeopleStatus value);
    // Takes a pose; a stroke of the sword also lunges.
    void PlayAnimator(PeopleStatus peopleStatus, float speed);
    // Fires a trigger, but of the same one only every fifth in a row.
    void PlayAnimatorTrigger(const std::string &trigger, float speed);
    // Stands still, facing as before.
    void PlayIdle();
    // Starts or ends a long wobble.
    void OnAnimition(bool play);

    BlockType type{};
    BlockPropType subType{};
    PeopleStatus status{};
    DirectionType direction{};
    // What is scaled and mirrored.
    Ref<Object> tf_root;
    Ref<Label> tx_info;
    Ref<Sprite> sr_body;
    Ref<Animator> animator;
    Ref<MessageBox> messageBox;
    Ref<ProgressBar> progressBar;
    Ref<BaseBlock> parent, target;
    // The cell that it stands on, which belongs to the board.
    MapNode *mapNode = nullptr;
    int index = 0, x = 0, y = 0;
    float scale = 0.5f, hp = 1, atk = 1, distance = 0, hp_original = UnknownHp;
    std::string key, title;

    FIELDS(type, subType, status, direction, tf_root, tx_info, sr_body, animator, messageBox, parent, target, index,
           key, hp, atk, x, y, distance, title)

private:
    static constexpr float UnknownHp = -1;
    // Shows the hit points that are left, on a bar that it takes at the first hit.
    void ShowBar();

    int _pre_trigger_count = 0;
    std::string _pre_trigger;
};

}  // namespace Orvane::Game::Lumbrell::Catcher
