/*
 * Puts rewards on a screen, goods as small cells and hero equipment as cards. DisplayReward
 * chooses by the number of the kind and hangs a new object, made from a template that the scene's
 * controller names, under the parent. LoadData and Display then handle the goods, ModeHooks the
 * equipment.
 */
#include "foundation/ui/ItemViewReward.h"

#include "data/purse/BaseBlockPropTypeHelper.h"
#include "engine/format.h"
#include "engine/tween.h"
#include "foundation/ModeHooks.h"
#include "foundation/assets/IconResController.h"
#include "foundation/util/Utils.h"

namespace Orvane::Game::Lumbrell {

COMPONENT(ItemViewReward);
COMPONENT(RewardResController);

namespace {
// Above it come the pieces of hero equipment.
constexpr int LastGood = int(BlockPropType::EquipmentStart);

// The grade of a piece of equipment, as a number.
int QualityOf(BlockPropType type) { return int(BaseBlockPropTypeHelper::GetQualityType(type)); }
}  // namespace

void ItemViewReward::LoadData(BlockPropType type, int num) {
    SetActive(num >= 1);
    // A hidden cell keeps its former kind and picture.
    if (num < 1) return;
    propType = type;
    im_icon->picture = IconResController::GetIcon(type);
    // DisplayReward sends equipment elsewhere, so this serves cells that are filled directly.
    if (int(type) > LastGood) {
        im_background->picture = ModeHooks::equipmentBackground(QualityOf(type));
        tx_value->outlineColour = tx_value->shadowColour = {0.375f, 0.375f, 0.375f, 1};
    }
    tx_value->text = "+" + Utils::FamatNumber0(float(num));
}

void ItemViewReward::Display(float delay) {
    // Swells to twice the size and settles at 1, in 0.2 seconds each: with a delay of 1 the cell
    // rests after 1.4.
    const Tween pop = TweenSequence(object)
                          .Pause(delay)
                          .Append(Tweens::Scale(object, 2, 0.2f))
                          .Append(Tweens::Scale(object, 1, 0.2f));
    pop.Ease(Ease::InOutQuad);
}

Ref<ItemViewReward> RewardResController::GetItemViewReward() {
    return instance ? Make<ItemViewReward>(instance->itemViewRewardPrefabObj) : Ref<ItemViewReward>();
}

Ref<Object> RewardResController::GetEquipmentItemView() {
    return instance ? Instantiate(instance->itemViewEquipmentPrefabObj) : Ref<Object>();
}

void RewardResController::DisplayReward(BlockPropType propType, int num, const Ref<Object> &parent, float delay) {
    // EquipmentStart itself still counts as a good.
    if (int(propType) <= LastGood) {
        const Ref<ItemViewReward> cell = GetItemViewReward();
        if (!cell) return;
        cell->LoadData(propType, num);
        cell->object->SetParent(parent);
        // Scale zero keeps the cell out of sight during the delay; the tween raises it from there.
        cell->object->SetLocalScale({0, 0, 0});
        return cell->Display(delay);
    }
    const Ref<Object> card = GetEquipmentItemView();
    if (!card) return;
    card->SetParent(parent);
    card->SetLocalScale({1, 1, 1});
    // Number and delay play no part here: one card stands there at once.
    ModeHooks::showEquipment(card, propType, QualityOf(propType));
}

}  // namespace Orvane::Game::Lumbrell
