/*
 * Keeps a button's count and redraws its texts, badge and brightness when the count changes. take
 * and use change the count and go through display, which passes the badge picture to ShowBadge;
 * addNumber writes its own text and badge instead. OnClick hands a usable button to PropsManager
 * and leaves the count alone.
 */
#include "miner/ui/UIPropsItem.h"

#include <algorithm>

#include "engine/format.h"
#include "engine/tween.h"
#include "foundation/util/CallIfThere.h"
#include "miner/player/PropsManager.h"
#include "miner/ui/BagController.h"

namespace Orvane::Game::Lumbrell::Miner {

COMPONENT_NAMED(UIPropsItem, "Miner.UIPropsItem");

void UIPropsItem::FirstFrame() {
    if (text) text->SetActive(true);
    display();
    if (propsBackground)
        Tweens::Scale(propsBackground, Vec3{1.03f, 1.02f, 1}, 0.5f)
            .StartAt({1.01f, 1, 1})
            .Ease(Ease::InOutQuad)
            .Loops(-1, true);
}

void UIPropsItem::display() {
    // A negative count becomes 0 here, before anything is drawn from it.
    number = std::max(number, 0);
    // With none left, a button with a prompt shows no text and one without shows "?".
    const std::string shown = number > 0 ? Format("{0}", number) : prompt ? "" : "?";
    if (text) text->text = shown;
    if (textEfect) textEfect->text = shown;
    ShowBadge(number > 0 ? "Textrues/props_item_number_background2" : "Textrues/props_item_number_background0");
}

void UIPropsItem::ShowBadge(std::string_view picture) {
    if (!prompt) return;
    prompt->picture = picture;
    prompt->colour.a = number > 0 ? 1 : 0;
    const Colour light = number > 0 ? Palette::White : Colour{0.45f, 0.42f, 0.4f, 1};
    const Ref<Image> frame = propsBackground ? propsBackground->Get<Image>() : Ref<Image>();
    for (const Ref<Image> &part : {Get<Image>(), frame})
        if (part) part->colour = light;
}

void UIPropsItem::take(int taken) {
    // Taking 25 adds 10, taking 3 adds 3.
    number += std::min(taken, 10);
    display();
    PropsManager::Sort();
}

void UIPropsItem::use() {
    --number;
    display();
    // Going from 2 to 1 keeps the order; only the last one gone calls for a new sorting.
    if (number < 1) PropsManager::Sort();
    PropsManager::Instance()->use(type);
    CallIfThere(BagController::Instance(), &BagController::reset);
}

void UIPropsItem::OnClick() {
    if (isUsable()) PropsManager::Instance()->UsePropsItem(this);
}

void UIPropsItem::addNumber() {
    ++number;
    if (text) text->text = Format("{0}", number);
    ShowBadge("Textrues/props_item_number_background1");
}

}  // namespace Orvane::Game::Lumbrell::Miner
