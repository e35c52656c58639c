/*
 * FirstFrame draws the harvest and then either starts Grow, which leads through seed, growth and
 * ripeness, or cycles pictures when `plants` is filled. SetCropStatus is where stages change, both
 * for Grow and for a harvest. A plant ends as FALLOW whether it was harvested or became overripe,
 * but only OnClick pays food.
 */
#include "defence/board/land/BlockPlant.h"

#include "app/GameMaster.h"
#include "defence/board/AreasController.h"
#include "defence/board/PickItemsController.h"
#include "defence/board/land/BlockLand.h"
#include "empire/sim/LogicFinanceController.h"
#include "engine/time.h"
#include "engine/tween.h"
#include "foundation/ui/ToastEx.h"

namespace Orvane::Game::Lumbrell {

namespace {

constexpr float FarmersShare = 0.333f, ShowSeconds = 10;

// Fades from the picture of one stage to that of the next.
void CrossFade(const Ref<Sprite> &before, const Ref<Sprite> &next) {
    if (before) {
        Tweens::Kill(Ref(before->object));
        Tweens::Alpha(before->object, 0, 1);
    }
    next->SetActive(true);
    next->colour.a = 0;
    // Most of it at once, since a quick crop has only a second for a stage.
    Tweens::Alpha(next->object, 1, 2).Ease(Ease::OutExpo);
}

}  // namespace

void BlockPlant::FirstFrame() {
    BaseBlock::FirstFrame();
    FadeInBackground(128 / 255.f);
    const Harvest harvest = DrawHarvest();
    amount = float(harvest.food);
    sub_type = BlockPropType::ExtraPlanting;
    if (plants.empty()) Run(Grow(harvest.good));
    else Every(0, ShowSeconds, [this] { ShowNextPlant(); });
}

void BlockPlant::ShowNextPlant() {
    // Wrapped before the read: after picture 2 of 3 the index is 3 and becomes 0. FirstFrame calls
    // this only with pictures, so the size is not zero.
    index %= int(plants.size());
    main->picture = plants[size_t(index++)];
}

float BlockPlant::Seconds(CropStatus stage) const {
    return float(stage == CropStatus::GAIN ? Random::Range(100, 200) : Random::Range(10, 30));
}

Routine BlockPlant::Grow(GoodType good) {
    // A farmer's crop at level 2 takes about 0.167 of the drawn time, so 12 seconds become 2. The
    // level must not be zero for such a crop. The ripe stage is not shortened.
    const float share = cropType == CropType::FARMER ? FarmersShare / float(level) : 1;
    SetCropStatus(CropStatus::SEED);
    co_await (Seconds(CropStatus::SEED) * share);
    SetCropStatus(CropStatus::GROW);
    co_await (Seconds(CropStatus::GROW) * share);
    SetCropStatus(CropStatus::GAIN);
    AddItem(good, {});
    co_await Seconds(CropStatus::GAIN);
    Overripe();
}

void BlockPlant::SetCropStatus(CropStatus value) {
    cropStatus = value;
    if (value == CropStatus::SEED) CrossFade({}, seedling);
    if (value == CropStatus::GROW) CrossFade(seedling, growing);
    if (value == CropStatus::GAIN) CrossFade(growing, gaining);
    // A plant that has already gone is not replaced or cleaned again.
    if (value != CropStatus::FALLOW || IsDestroyed()) return;
    // BlockFarmer::ClearGround takes a crop marked Empty as ground to plant on.
    sub_type = BlockPropType::Empty;
    if (cropType == CropType::NATURE) AreasController::Replace(this, LandAfter());
    else Clean();
}

void BlockPlant::OnClick() {
    if (cropStatus == CropStatus::FALLOW) return ToastEx::Show("已经收获了！", 2);
    if (cropStatus != CropStatus::GAIN) return ToastEx::Show("还没到收获时间！", 2);
    // Paid before OnGain makes the plant fallow; from then on a tap only gets the message.
    ZurezaDeru::LogicFinanceController::EarnFood(ZurezaDeru::FinanceType::CropGrow, amount);
    OnGain(Defence::PickItemsController::TouchPoint());
}

void BlockPlant::OnGain(Vec3 screen) {
    GameMaster::PlayCollectCropAnim(screen, 8, 8);
    SetCropStatus(CropStatus::FALLOW);
}

}  // namespace Orvane::Game::Lumbrell
