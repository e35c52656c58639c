// The base of everything that stands on the board or on the court's battlefield.
#pragma once

#include <map>
#include <optional>
#include <set>
#include <string>
#include <vector>

#include "data/modes/PeopleStatus.h"
#include "data/purse/BlockPropType.h"
#include "defence/board/BoardCell.h"
#include "engine/animator.h"
#include "engine/draw.h"
#include "foundation/assets/GoodType.h"

namespace Orvane::Game::Lumbrell {

class BlockLand;
class MessageBox;
class ProgressBar;

// A template sets `scale` on a part, <Defence.BlockFarmer scale="0.4"/>, because every object has one of its own.
class BaseBlock : public Component {
public:
    // ---- Life
    // Gives it at least 1 hit point, and takes what it has as its full health.
    void FirstFrame() override;
    // Ends its tweens and its health bar.
    void Destroyed() override;
    // Sets full health.
    void InitHp(float health);
    // Sets full health and attack.
    void InitData(float health, float attack);
    // Leaves the board and the scene, as the mode does that.
    virtual void Clean();
    // Destroys it without telling the board.
    void OnDeath() { Destroy(object); }
    // A tap has reached it through its PickItemsController.
    virtual void OnPicked() {}

    // ---- Its cell
    // The cell of `x` and `y`.
    BoardCell Cell() const { return {x, y}; }
    // Takes a cell and stands on it.
    void PutAt(BoardCell cell, float depth = 0);
    // Takes `x` and `y` from where it stands.
    void TakeCellFromPosition();

    // ---- Damage
    // A hit from an attacker of a kind. Subclasses answer whether it was deadly; this one always answers true.
    virtual bool GetHurt(float value, BlockPropType subType);
    // Takes hit points, shows the bar, and gives what is left.
    virtual float Damage(float value);
    // Starts or ends a slow wobble.
    void OnAnimition(bool play);

    // ---- Goods
    // Lays goods on it, with the object that shows them or none; of each kind only the first counts.
    void AddItem(GoodType good, const Ref<Object> &shown);
    // Whether it can be robbed.
    bool CheckGoods() const { return !items.empty() && !isDefend; }
    // The block to rob at a step of a road, or with `isAround` beside it. The result may have nothing to rob.
    static Ref<BaseBlock> CheckGoods(const Path &path, bool isAround);
    // The first kind of goods on it, or EMPTY.
    GoodType GetGood() const { return items.empty() ? GoodType::EMPTY : items.begin()->first; }
    // Whether gold lies on it.
    bool GetGold() const { return items.contains(GoodType::GOLD); }
    // Whether a ripe crop stands on it.
    bool GetCrop() const { return items.contains(GoodType::CROP); }
    // Whether it bars the way: a tile, or a block with a gate.
    bool IsObstacle() const { return type == BlockType::CHARACTER || items.contains(GoodType::GATE); }
    // The gate on it; one that has gone is forgotten.
    Ref<BaseBlock> GetGate();
    // Takes goods away. A block that has none left becomes empty land.
    void DestoryItem(GoodType good);
    // Replaces a block by empty land. There is none when another block has taken the cell.
    static Ref<BlockLand> ResetLand(const Ref<BaseBlock> &block);
    // Replaces a block by land with a coin.
    static void GoldGain(const Ref<BaseBlock> &block, int gold);

    // ---- People
    // Says some lines in a bubble.
    void Show(std::vector<std::string> lines);
    // Sets `status`, and the direction that it faces.
    virtual void SetStatus(PeopleStatus value);
    // Takes a pose and plays its clip.
    void PlayAnimator(PeopleStatus pose, float speed);
    // Fires a trigger, but swallows its next four repeats.
    void PlayAnimatorTrigger(std::string_view trigger, float speed);
    // Stands still, facing as before.
    void PlayIdle();
    // Faces a target and trades blows with it until it is gone.
    virtual Routine WaittinForFightingEnemy(Ref<BaseBlock> enemy);
    // Takes the size and the sorting layer of the court's battlefield.
    virtual void ZurezaDeruBattlefield(float size);
    // Takes one step towards its target on the court's battlefield.
    virtual void ToGroupFightingWay() {}
    // Begins to look for enemies on the court's battlefield.
    virtual void SearchingEnemy(float /*size*/) {}
    // Walks on: along a new road if one is given, from a step that held it up if one is given.
    virtual void DisplayGoal(const std::vector<Path> & /*paths*/, std::optional<Path> /*step*/) {}
    // A guard has engaged it.
    virtual void SetGuarder(const Ref<BaseBlock> & /*guarder*/) {}

    // ---- Tiles
    // Whether it is a tile of this idiom.
    bool IsHome(int idiomId) const { return idiomIds.contains(idiomId); }
    // Highlights it.
    virtual void Display(Colour) {}

    BlockType type = BlockType::MAIN;
    // What it stands for: Empty for nothing, ExtraPlanting while it grows, MainLand for enclosed land.
    BlockPropType sub_type{};
    PeopleStatus status{};
    DirectionType direction{};
    // What is scaled and mirrored, and what grows in on new land.
    Ref<Object> root, obj;
    Ref<Animator> animator;
    // The sprite or figure above which the bubble is drawn.
    Ref<Component> main_body;
    Ref<Sprite> background;
    Ref<Label> info;
    Ref<MessageBox> message_box;
    Ref<ProgressBar> progress;
    // The block that it belongs to, and the one that it fights.
    Ref<BaseBlock> parent, target;
    std::string title;
    int x = 0, y = 0, index = 0, level = 1;
    // The cell that it was last pushed to.
    BoardCell key;
    float scale = 0.5f, hp = 1, atk = 1, distance = 0, power = 1;
    // Full health; below 0 until that is known.
    float hp_original = -1;
    // A defended block cannot be robbed.
    bool isDefend = false;
    // An enemy's number, wave and road; the side of a fighter in the court.
    int sign_num = 0, wave_id = 0, path_id = 0, gp = 0;
    // The idioms that a tile belongs to: two where they cross.
    std::set<int> idiomIds;
    std::map<GoodType, Ref<Object>> items;

    FIELDS(type, sub_type, status, direction, root, obj, animator, main_body, background, info, title, x, y, index,
           level, scale, hp, atk, power, isDefend)

protected:
    // Fades the cell's background in from nothing.
    void FadeInBackground(float alpha);
    // Scales the root by `scale`, mirrored to look left.
    void ScaleRoot(bool mirrored = false);
    // Takes a hit at the game's speed; true when it is dead or was gone before.
    bool DiesOf(float value);

private:
    // Makes the health bar.
    void MakeBar();
    // Moves a little towards where it strikes, so that a crowd does not stand in one point.
    void Lunge(DirectionType towards);

    std::string _pre_trigger;
    int _pre_trigger_count = 0;
};

// A block that a robber may go for, and how far it is from him.
struct RobPlace {
    RobPlace(const Ref<Object> &ninja, const Ref<BaseBlock> &block, Vec2 direction, int order)
        : direction(direction), block(block), distance(block ? Distance(ninja->Position(), block->Position()) : 0),
          order(order) {}

    Vec2 direction;
    Ref<BaseBlock> block;
    float distance;
    int order;
};

// Goods and where they lie.
struct BlockItem {
    GoodType type{};
    int hp = 0;
    bool wealth = false;
    float amount = 0;
    Ref<Object> itemObj;
    Ref<BaseBlock> baseBlock;
    int x = 0, y = 0;
};

}  // namespace Orvane::Game::Lumbrell
