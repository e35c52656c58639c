/*
 * Draws a bar with a chest for each distinct value among the rewards. Display groups the rewards,
 * then makes, places and fills one cell for each group. A tap goes from the cell to its strip and
 * on to the function in tapped, which must be set by then. Preview fills a panel that all chests
 * share and hides it again after a while.
 */
#include "hero/daily/ChestStrip.h"

#include <map>

#include "engine/tween.h"
#include "foundation/assets/IconResController.h"
#include "foundation/util/Utils.h"
#include "hero/daily/Prizes.h"

namespace Orvane::Game::Lumbrell::Hero {

COMPONENT_NAMED(ChestCell, "Hero.ChestCell");
COMPONENT_NAMED(ChestStrip, "Hero.ChestStrip");

namespace {

constexpr float PulseSeconds = 0.4f, PreviewSeconds = 3;
// Pixels from the bar to a chest, and from a chest to its preview.
constexpr float ChestLift = 72, PreviewLift = 130;
constexpr Colour Emptied{0.75f, 0.75f, 0.75f, 0.55f};

// How much a reward holds in all; a pack has papers of several kinds.
int Total(const HeroReward &reward) {
    // A pack with 2 papers of one kind and 3 of another counts as 5.
    int total = 0;
    for (const RewardExtra &item : reward.Contents()) total += item.prop_num;
    return total;
}

}  // namespace

void ChestCell::Display(std::vector<HeroReward> rewards, int points) {
    // There must be at least one reward, since Model() reads the first.
    rds = std::move(rewards);
    isReached = points >= Model().value;
    const bool isClaimed = Model().status >= HeroReward::Claimed;
    const bool isAvailable = isReached && Model().status == HeroReward::Open;
    object->name = "chest" + std::to_string(Model().value);
    tx_value->text = std::to_string(Model().value);
    if (HoldsPiece(rds)) img_reward->picture = IconResController::GetIcon(Model().prop_type);
    if (isClaimed) img_reward->colour = Emptied;
    obj_received->SetActive(isClaimed);
    obj_available->SetActive(isAvailable);
    if (!isAvailable) return;
    Tweens::Scale(img_reward->object, 1.1f, PulseSeconds)
        .StartAt({0.9f, 0.9f, 1})
        .Loops(-1, true)
        .Ease(Ease::InOutQuad);
}

void ChestCell::OnClick() {
    const Ref<ChestStrip> strip = object->GetAbove<ChestStrip>();
    // Hidden before the tap is passed on, because the receiver may call Preview, which shows the
    // panel again.
    strip->rt_panel->SetActive(false);
    strip->tapped(*this);
}

void ChestStrip::Display(const std::vector<HeroReward> &list, int points) {
    // The overload for points alone passes this very vector; assigning it to itself leaves it
    // unchanged.
    rewards = list;
    tx_active->text = std::to_string(points);
    Utils::DestoryChilds(tf_chests);
    // Sorted by value, so the last key is the highest threshold and staggered chests change sides
    // from low to high.
    std::map<int, std::vector<HeroReward>> chests;
    for (const HeroReward &reward : rewards) chests[reward.value].push_back(reward);
    if (chests.empty()) return;

    // The bar ends at the highest chest and begins one span before it. With a highest value of 30
    // and a span of 20 it starts at 10, so 15 points fill a quarter.
    const int start = chests.rbegin()->first - span;
    const auto share = [&](int value) { return std::clamp(float(value - start) / float(span), 0.f, 1.f); };
    slider->SetSilently(share(points));
    float side = 1;
    for (const auto &[value, held] : chests) {
        const Ref<ChestCell> chest = Make<ChestCell>("HeroChestCell", tf_chests);
        // Turns the share into a distance from the middle: 0.25 on a bar 400 wide gives -100.
        chest->GetRect()->at = {(share(value) - 0.5f) * slider->Width(), side * ChestLift};
        chest->tx_value->at.y = isStaggered ? side * std::abs(chest->tx_value->at.y) : -ChestLift - slider->Height();
        chest->Display(held, points);
        if (isStaggered) side = -side;
    }
}

void ChestStrip::Preview(const ChestCell &chest) {
    Utils::DestoryChilds(rt_panel);
    for (const HeroReward &reward : chest.rds) {
        const Ref<Object> item = Instantiate("SevenRewardInfo", rt_panel->object);
        item->Child("icon")->Get<Image>()->picture = IconResController::GetIcon(reward.prop_type);
        item->Child("amount")->Get<Text>()->text = "+" + std::to_string(Total(reward));
    }
    rt_panel->SetActive(true);
    // The panel must be laid out with its new items before its width is read below.
    ArrangeNow(rt_panel);
    const Vec2 place = object->ToLocal(chest.Position());
    // Keeps the panel within the strip: widths of 600 and 200 let it move 200 to either side. It
    // must not be wider than the strip, as clamp needs its bounds in order.
    const float reach = (GetRect()->Width() - rt_panel->Width()) / 2;
    rt_panel->at = {std::clamp(place.x, -reach, reach), place.y + PreviewLift};
    // Drops the timer of an earlier preview, which would otherwise hide this one too soon.
    StopAll();
    After(PreviewSeconds, [this] { rt_panel->SetActive(false); });
}

}  // namespace Orvane::Game::Lumbrell::Hero
