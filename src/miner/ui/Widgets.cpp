/*
 * Runs the tabs, the sound switches, a fading hint and a timed change of scene, which share no
 * state with each other. The tabs and the hint draw on their own images and texts, while the
 * switches write straight into the miner's data.
 */
#include "miner/ui/Widgets.h"

#include "app/GameMaster.h"
#include "engine/tween.h"
#include "miner/player/MinerUser.h"
#include "miner/ui/UIPopMessage.h"

namespace Orvane::Game::Lumbrell::Miner {

COMPONENT_NAMED(UISegmented, "Miner.UISegmented");
COMPONENT_NAMED(UISetting, "Miner.UISetting");
COMPONENT_NAMED(FlashText, "Miner.FlashText");
COMPONENT_NAMED(Flash, "Miner.Flash");
COMPONENT_NAMED(UIPopMessage, "Miner.UIPopMessage");

void UISegmented::onClickSegmented(int index) {
    if (index == segmentedIndex) return;
    segmentedIndex = index;
    const auto show = [](const Ref<Image> &tab, const Ref<Text> &label, bool selected) {
        if (tab) tab->picture = selected ? "Textrues/shop_ditutou1" : "Textrues/shop_ditutou2";
        if (label) label->colour = selected ? Colour::Hex(0xF07B37) : Colour::Hex(0xBE885C);
    };
    show(segmented0, textSegmented0, index == 0);
    show(segmented1, textSegmented1, index != 0);
}

void UISetting::onClickMusic() {
    // Exactly 1 becomes 0 and another value, such as 0.5, becomes 1; without data the tap is
    // ignored.
    if (MinerUser::HasData()) MinerUser::Data().music = MinerUser::Data().music == 1 ? 0.f : 1.f;
}

void UISetting::onClickSound() {
    if (MinerUser::HasData()) MinerUser::Data().sound = MinerUser::Data().sound == 1 ? 0.f : 1.f;
}

void FlashText::FirstFrame() {
    flashText = Get<Text>();
    if (!flashText) return;
    // The fade and the wait start together, so the hint is gone from second 3 until it returns at
    // second 5.
    Tweens::Alpha(object, 0, 3).Unscaled();
    Run(ComeBack());
}

Routine FlashText::ComeBack() {
    co_await Unscaled{5};
    flashText->colour = Palette::White;
    Tweens::Alpha(object, 1, 0.2f).Unscaled();
}

void Flash::FirstFrame() {
    After(3, [] { GameMaster::LoadScene("Home"); });
}

void Flash::LoadLevel(const std::string &name) {
    // The name is static, so it outlasts the scene that set it.
    nextSceneName = name;
    GameMaster::LoadScene("MainScene");
}

}  // namespace Orvane::Game::Lumbrell::Miner
