/*
 * A tap goes through OnPicked, which collects when goodType holds something and otherwise offers a
 * weapon. Collecting pays out by sub_type and then empties goodType, so later taps take the
 * building path. The kingkong skill is a case of its own: it changes the stored ability and resets
 * the whole land.
 */
#include "defence/board/land/BlockLand.h"

#include "data/purse/EmpResourceAddHelper.h"
#include "defence/board/BoardHud.h"
#include "defence/board/BoardMode.h"
#include "defence/board/Layers.h"
#include "defence/board/PickItemsController.h"
#include "empire/army/DefencePropAbility.h"
#include "empire/army/DefenseLevel.h"
#include "engine/time.h"
#include "engine/tween.h"
#include "foundation/ui/ToastEx.h"

namespace Orvane::Game::Lumbrell {

COMPONENT_NAMED(BlockLand, "Defence.BlockLand");

void BlockLand::FirstFrame() {
    BaseBlock::FirstFrame();
    FadeInBackground(200 / 255.f);
    if (goodType != GoodType::EMPTY) {
        item->colour.a = 0;
        Tweens::Alpha(item->object, 1, 1);
        AddItem(goodType, {});
    }
    if (sub_type != BlockPropType::Empty) SetPosition(Cell().Place(Random::Range(BlockDepth - 1, BlockDepth)));
    if (sub_type != BlockPropType::KungfuKingkong) return;
    // A negative status means the land is reset as soon as it appears, after its info was shown.
    if (const auto skill = DefencePropAbility::KingKong(); skill && skill->status < 0) {
        boardHooks.showKungfuInfo(sub_type, level);
        ResetLand(this);
    }
}

void BlockLand::SetGrass(bool shown) {
    if (grassObj) grassObj->SetActive(shown);
}

void BlockLand::OnPicked() {
    using enum BlockPropType;
    if (goodType != GoodType::EMPTY) return OnClick();
    if (BoardMode::Current().IsFarmland()) return;
    // Grass and bare land count as free to build on; other kinds only get the message.
    if (sub_type != MainLand && sub_type != PlantGrass && sub_type != Empty)
        return ToastEx::Show("暂时没有闲置位置！", 2);
    boardHooks.pickWeapon(Position() + Vec3{0, 0, -0.5f}, sub_type);
}

void BlockLand::OnClick() {
    if (goodType == GoodType::EMPTY) return ToastEx::Show("还没到收获时间！", 2);
    if (goodType == GoodType::KUNGFU_KINGKONG) return CollectKingkong();
    if (sub_type == BlockPropType::MainGold) {
        Defence::PickItemsController::ShowCoins();
        DefenseLevel::AddGold(float(Random::Range(10, 50)));
    } else {
        EmpResourceAddHelper::AddItem(sub_type, 1);
    }
    // Under a gate the block stays, and must not pay again.
    item->SetActive(false);
    // goodType is emptied before DestoryItem runs, which still receives the old value.
    DestoryItem(std::exchange(goodType, GoodType::EMPTY));
}

void BlockLand::CollectKingkong() {
    ToastEx::Show("您获得了10秒金刚不坏神功！", 2);
    // Tests the total before this use is counted: 0 or 1 activates the skill, 2 only adds a use.
    if (const auto before = DefencePropAbility::KingKong(); before && before->total <= 1)
        boardHooks.activateKungfu(sub_type, level);
    // Fetched again because the hook ran in between. Without a record nothing is counted, yet the
    // land is still reset.
    if (auto skill = DefencePropAbility::KingKong()) {
        ++skill->num;
        ++skill->total;
        DefencePropAbility::OnUpdate(*skill);
    }
    BoardHud::DisplayNatureAbility();
    ResetLand(this);
}

}  // namespace Orvane::Game::Lumbrell
