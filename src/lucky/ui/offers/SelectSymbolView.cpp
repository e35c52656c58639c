/*
 * Lays out the large cards of an offer at one common height. ShowChoices has MakeCard build each
 * card, measures it, and sets the height only when the tallest is known. Both ways of skipping end
 * in OnSkip, which tells Offer before the dialog closes.
 */
#include "lucky/ui/offers/SelectSymbolView.h"

#include "app/ads/AdHelper.h"
#include "lucky/records/Amounts.h"
#include "lucky/ui/ResController.h"
#include "lucky/ui/cells/ItemViewItem.h"
#include "lucky/ui/cells/ItemViewSymbol.h"
#include "lucky/ui/offers/SelectItemSymbolController.h"

namespace Orvane::Game::Lumbrell::Lucky {

COMPONENT_NAMED(SelectSymbolView, "Lucky.SelectSymbolView");

float SelectSymbolView::ShowChoices() {
    constexpr float Margin = 20;
    std::vector<Ref<Rect>> cards;
    float height = 0;
    for (const auto &choice : offer.choices) {
        const Ref<Rect> card = cards.emplace_back(MakeCard(*choice));
        // Lays the card out at once, because its height and that of its rules are read right
        // after.
        ArrangeNow(card);
        const Ref<Rect> rules = card->Get<PropCard>()->tf_content->GetRect();
        // Takes the larger of the card and the lower end of its rules text. Rules 200 high at
        // scale 0.5 with at.y at -60 need 200 * 0.5 + 60 + 20 = 180, so a card of 150 raises the
        // height to 180.
        height =
            std::max({height, card->Height(), rules->Height() * rules->object->LocalScale().y - rules->at.y + Margin});
    }
    for (const Ref<Rect> &card : cards) card->SetHeight(height);
    return height;
}

Ref<Rect> SelectSymbolView::MakeCard(const BaseProp &choice) const {
    constexpr ItemViewTextStyle Style = ItemViewTextStyle::White;
    const PropInfo prop = ResController::InfoOf(choice);
    if (offer.kind == Offer::Kind::Items) Make<ItemViewItem>("LuckyItemCard", tf_content)->Display(prop, Style);
    else if (IsWeapon(choice.type)) Make<ItemViewSymbol>("LuckyWeaponCard", tf_content)->WeaponDisplay(prop, Style);
    else Make<ItemViewSymbol>("LuckySymbolCard", tf_content)->Display(prop, Style);
    // The branches make cells of different types, so the card is fetched as the last child of the
    // list. Nothing else may be added to the list in between.
    const Ref<Object> card = tf_content->Children().back();
    card->name = "card";
    return card->GetRect();
}

void SelectSymbolView::OnSkip() {
    Offer::Skip();
    SelectItemSymbolController::Close();
}

void SelectSymbolView::OnAdSkip() {
    // The view may be gone when the video ends, so self is tested before use. A video that was not
    // earned leaves the offer open.
    AdHelper::OnAd(AdUserActionType::HeroUpgradeSkip, [self = Ref(this)](bool earned) {
        if (earned && self) self->OnSkip();
    });
}

void SelectSymbolView::OnAdGetAll() {
    AdHelper::OnAd(AdUserActionType::HeroUpgradeGetAll, [](bool) {});
}

}  // namespace Orvane::Game::Lumbrell::Lucky
