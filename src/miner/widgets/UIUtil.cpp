/*
 * Fades objects and dims or revives groups of buttons. FadeTo without an opacity takes 0.6 seconds
 * and then gives the object up, while the one with an opacity takes 2 seconds and keeps it.
 * ButtonDisable and ButtonRestore differ only in what they pass to Tint.
 */
#include "miner/widgets/UIUtil.h"

#include "engine/tween.h"
#include "engine/ui.h"
#include "miner/core/DestoryManager.h"

namespace Orvane::Game::Lumbrell::Miner {

COMPONENT_NAMED(UIUtil, "Miner.UIUtil");

namespace {

// Switches and tints all buttons at and below an object.
void Tint(const Ref<Object> &obj, bool interactable, float imageAlpha, float textAlpha) {
    if (!obj) return;
    for (const Ref<Button> &button : obj->GetAllBelow<Button>()) button->interactable = interactable;
    // The former colours are overwritten and not kept, so a restored image or text comes back
    // white, whatever it was before.
    for (const Ref<Image> &image : obj->GetAllBelow<Image>()) image->colour = Palette::White.WithAlpha(imageAlpha);
    for (const Ref<Text> &text : obj->GetAllBelow<Text>()) text->colour = Palette::White.WithAlpha(textAlpha);
}

}  // namespace

void UIUtil::FadeTo(const Ref<Object> &pop) {
    Tweens::AlphaAll(pop, 0, 0.6f).Ease(Ease::InOutExpo).Done([pop] { DestoryManager::Instance()->destroyObj(pop); });
}

void UIUtil::FadeTo(const Ref<Object> &pop, float alpha) { Tweens::AlphaAll(pop, alpha, 2).Ease(Ease::InOutExpo); }

void UIUtil::ButtonDisable(const Ref<Object> &obj) { Tint(obj, false, 0.5f, 0.2f); }

void UIUtil::ButtonRestore(const Ref<Object> &obj) { Tint(obj, true, 1, 1); }

}  // namespace Orvane::Game::Lumbrell::Miner
