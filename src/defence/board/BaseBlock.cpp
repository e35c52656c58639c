/*
 * Holds what blocks and fighters have in common: health, goods, poses and the exchange of blows. A
 * blow goes from GetHurt through DiesOf to Damage, which lowers hp and updates the bar, and a
 * deadly one ends in Clean, which leaves the removal to the board mode. Goods hang on a block as
 * items, and ResetLand and GoldGain swap a block for fresh land through AreasController::Replace.
 * Poses go through PlayAnimator, which sets facing and status before it fires the trigger.
 */
#include "defence/board/BaseBlock.h"

#include "data/player/EmpUser.h"
#include "defence/board/AreasController.h"
#include "defence/board/BoardMode.h"
#include "defence/board/Facing.h"
#include "defence/board/land/BlockGold.h"
#include "defence/board/land/LandsResourcesController.h"
#include "engine/time.h"
#include "engine/tween.h"
#include "foundation/assets/ResourcesController.h"
#include "foundation/util/Utils.h"

namespace Orvane::Game::Lumbrell {

COMPONENT_NAMED(BaseBlock, "Defence.BaseBlock");

namespace {

constexpr float BlowSeconds = 0.7f;
constexpr int SwallowedRepeats = 4;

// How high above its root a block has its health bar.
float BarHeight(BlockType type, BlockPropType kind) {
    const bool rides = kind == BlockPropType::AttackerCavalryLight || kind == BlockPropType::AttackerCavalryHeavy;
    switch (type) {
    case BlockType::People: return 1;
    case BlockType::Soldier:
    // The height is drawn when the bar is made, so the bars of fighters standing close together
    // tend to differ.
    case BlockType::Attacker: return rides ? Random::Range(2.f, 2.2f) : Random::Range(1.f, 1.28f);
    case BlockType::Gate: return 0;
    default: return 0.4f;
    }
}

// Where a fighter may step when he strikes in a direction.
Area LungeArea(DirectionType direction) {
    switch (direction) {
    case DirectionType::Top: return {-0.3f, 0.2f, 0.3f, 0.4f};
    case DirectionType::Left: return {-0.4f, -0.2f, -0.1f, 0.2f};
    case DirectionType::Right: return {0.1f, -0.2f, 0.4f, 0.2f};
    default: return {-0.3f, -0.4f, 0.3f, -0.2f};
    }
}

}  // namespace

// ---- Life

void BaseBlock::FirstFrame() { InitHp(std::max(hp, 1.f)); }

void BaseBlock::Destroyed() {
    // Tweens still running would otherwise keep working on an object that is gone.
    Tweens::Kill(Ref(object));
    if (progress) Destroy(progress->object);
}

void BaseBlock::InitHp(float health) {
    hp = health;
    hp_original = health;
}

void BaseBlock::InitData(float health, float attack) {
    InitHp(health);
    atk = attack;
}

void BaseBlock::Clean() { BoardMode::Current().Remove(this); }

// This moves the block but does not register it; AreasController::Settle does both.
void BaseBlock::PutAt(BoardCell cell, float depth) {
    x = cell.x;
    y = cell.y;
    SetPosition(cell.Place(depth));
}

void BaseBlock::TakeCellFromPosition() {
    x = ToInt(Position().x);
    y = ToInt(Position().y);
}

void BaseBlock::FadeInBackground(float alpha) {
    if (!background) return;
    background->colour.a = 0;
    Tweens::Alpha(background->object, alpha, 1);
}

// ---- Damage

bool BaseBlock::DiesOf(float value) { return IsDestroyed() || Damage(EmpUser::speedX * value) <= 0; }

bool BaseBlock::GetHurt(float value, BlockPropType) {
    // The first test is needed because DiesOf is also true for a block already destroyed, which
    // would then be cleaned a second time.
    if (!IsDestroyed() && DiesOf(value)) Clean();
    return true;
}

float BaseBlock::Damage(float value) {
    if (IsDestroyed()) return 0;
    // A negative original means that full health was never set, so the health before this blow
    // becomes the measure of the bar. It must be read before the subtraction.
    if (hp_original < 0) hp_original = hp;
    hp -= value;
    if (hp <= 0) {
        if (progress) progress->Hide();
        return hp;
    }
    // The bar appears with the first blow survived, so a block killed at once never gets one. A
    // block at 10 that loses 3 shows 70. If no bar could be had, the next blow tries again.
    if (!progress) MakeBar();
    if (progress) progress->Display(hp / hp_original * 100);
    if (type == BlockType::Animal) OnAnimition(true);
    return hp;
}

void BaseBlock::MakeBar() {
    progress = ResourcesController::GetProgressBar();
    if (!progress) return;
    progress->object->SetParent(root ? root : Ref(object));
    progress->object->SetLocalPosition({0, BarHeight(type, sub_type)});
    progress->Show(ProgressBarType::GREEN, 0);
}

void BaseBlock::OnAnimition(bool play) {
    if (play) {
        Tweens::ShakeScale(object, 6, {0.15f, 0.15f, 0.15f}, 2, 20);
        return;
    }
    // Stopping a shake midway would leave the block distorted, so the scale is put back by hand.
    Tweens::Kill(Ref(object));
    object->SetLocalScale({1, 1, 1});
}

// ---- Goods

void BaseBlock::AddItem(GoodType good, const Ref<Object> &shown) { items.emplace(good, shown); }

Ref<BaseBlock> BaseBlock::CheckGoods(const Path &path, bool isAround) {
    const auto robbable = [](const Ref<BaseBlock> &block) { return block && block->CheckGoods(); };
    const Ref<BaseBlock> here = AreasController::GetBaseBlock(path.x, path.y);
    // The walker's own cell comes first, then the two beside his way: above and below when he goes
    // sideways, else left and right. The last one is returned untested, so the caller must still
    // check for a block and for goods.
    if (!isAround || robbable(here)) return here;
    const bool sideways = path.direction == DirectionType::Left || path.direction == DirectionType::Right;
    const DirectionType side = sideways ? DirectionType::Top : DirectionType::Left;
    const Ref<BaseBlock> first = AreasController::At(path.Cell().Towards(side));
    return robbable(first) ? first : AreasController::At(path.Cell().Towards(side, -1));
}

Ref<BaseBlock> BaseBlock::GetGate() {
    const auto found = items.find(GoodType::GATE);
    if (IsDestroyed() || found == items.end()) return {};
    const Ref<BaseBlock> gate = found->second ? found->second->Get<BaseBlock>() : Ref<BaseBlock>();
    // A gate that was destroyed leaves a dead entry behind, which is dropped here.
    if (!gate) items.erase(found);
    return gate;
}

void BaseBlock::DestoryItem(GoodType good) {
    if (const auto taken = items.extract(good)) {
        Destroy(taken.mapped());
        sub_type = BlockPropType::Empty;
    }
    // Without items left, the block itself is destroyed and replaced by land, so nothing may use
    // it after this call.
    if (items.empty()) ResetLand(this);
}

Ref<BlockLand> BaseBlock::ResetLand(const Ref<BaseBlock> &block) {
    if (!block) return {};
    const Ref<BlockLand> land = LandsResourcesController::GetLandEmpty();
    // The type has to be set before Replace, because Push chooses the depth by it.
    land->type = BlockType::Land;
    land->sub_type = BlockPropType::Empty;
    AreasController::Replace(block, land);
    return land;
}

void BaseBlock::GoldGain(const Ref<BaseBlock> &block, int gold) {
    const Ref<BlockLand> land = LandsResourcesController::GetLandEmpty();
    land->type = BlockType::EMPTY;
    land->sub_type = BlockPropType::MainGold;
    // When the cell is refused, Settle has already destroyed the land, so no coin is made.
    if (!AreasController::Replace(block, land)) return;
    const Ref<BlockGold> coin = ResourcesController::GetGold()->Get<BlockGold>();
    coin->object->SetParent(land->object, false);
    coin->object->SetLocalPosition({0, 0, -0.1f});
    coin->parent = land;
    coin->gold = gold;
    land->AddItem(GoodType::GOLD, coin->object);
}

// ---- People

void BaseBlock::Show(std::vector<std::string> lines) {
    // The box is made once and then reused for later lines.
    if (!message_box) {
        message_box = ResourcesController::GetMessageBox();
        message_box->object->SetParent(root ? root : Ref(object));
        message_box->object->SetLocalPosition({0, -0.5f});
    }
    message_box->Show(std::move(lines), 2, main_body, ZurezaDeru::MessageBoxStyle::Left);
}

void BaseBlock::SetStatus(PeopleStatus value) {
    status = value;
    const Facing::Pose *pose = Facing::PoseOf(value);
    // Looking up while idle, or a pose without a row, counts as facing the bottom.
    direction = pose && value != PeopleStatus::IdleUp ? pose->direction : DirectionType::Bottom;
}

void BaseBlock::ScaleRoot(bool mirrored) {
    // A negative x scale mirrors the figure; using the stored scale keeps its size when it turns.
    if (root) root->SetLocalScale({mirrored ? -scale : scale, scale, scale});
}

void BaseBlock::Lunge(DirectionType towards) {
    const Area area = LungeArea(towards);
    // Only the object moves; the block's x and y, and so its cell, stay as they are.
    object->Translate({Random::Range(area.left, area.right), Random::Range(area.bottom, area.top)});
}

void BaseBlock::PlayAnimator(PeopleStatus pose, float speed) {
    using enum PeopleStatus;
    // A repeated sideways strike or cheer stops here, so it neither lunges again nor counts as a
    // repeated trigger.
    if (pose == status && (pose == Cheer || pose == SwordLeft || pose == SwordRight)) return;
    std::string_view trigger = pose == Cheer ? "cheer" : "";
    if (const Facing::Pose *row = Facing::PoseOf(pose)) {
        trigger = row->trigger;
        if (row->direction == DirectionType::Left) ScaleRoot(true);
        if (row->direction == DirectionType::Right) ScaleRoot(false);
        if (row->action == Facing::Action::Sword) Lunge(row->direction);
    }
    SetStatus(pose);
    PlayAnimatorTrigger(trigger, speed);
}

void BaseBlock::PlayAnimatorTrigger(std::string_view trigger, float speed) {
    if (trigger == _pre_trigger) {
        // The same trigger fires on the first call, is swallowed on the next four and fires again
        // on the sixth, because the fourth repeat clears the memory.
        if (++_pre_trigger_count >= SwallowedRepeats) _pre_trigger.clear();
        return;
    }
    _pre_trigger = trigger;
    _pre_trigger_count = 0;
    if (!animator) return;
    animator->speed = EmpUser::speed_scale_enemy * speed;
    if (!trigger.empty()) animator->Fire(trigger);
}

void BaseBlock::PlayIdle() {
    // The direction of the current pose is kept. A status without a pose row leaves the animation
    // alone.
    if (const Facing::Pose *pose = Facing::PoseOf(status))
        PlayAnimator(Facing::StatusOf(Facing::Action::Idle, pose->direction), 1);
}

Routine BaseBlock::WaittinForFightingEnemy(Ref<BaseBlock> enemy) {
    if (enemy) {
        const DirectionType towards = Facing::DirectionOf(Utils::GetAngle(Position(), enemy->Position()));
        PlayAnimator(Facing::StatusOf(Facing::Action::Sword, towards), Random::Range(0.8f, 2.f));
    }
    while (enemy) {
        // The enemy's strength is read before he is hit, because the blow may remove him. He thus
        // strikes back even when it kills him.
        const float answer = enemy->atk;
        enemy->GetHurt(atk, sub_type);
        GetHurt(answer, BlockPropType::PeopleEnemy);
        co_await BlowSeconds;
    }
    PlayIdle();
}

void BaseBlock::ZurezaDeruBattlefield(float size) {
    scale = size;
    // This reaches only what hangs below the object at the time of the call; a bar or message box
    // added later keeps its own layer.
    for (const Ref<Sprite> &sprite : object->GetAllBelow<Sprite>()) sprite->sorting = "UI";
    for (const Ref<Label> &label : object->GetAllBelow<Label>()) label->sorting = "UI";
    for (const Ref<SortingGroup> &group : object->GetAllBelow<SortingGroup>()) group->sorting = "UI";
    ScaleRoot();
}

}  // namespace Orvane::Game::Lumbrell
