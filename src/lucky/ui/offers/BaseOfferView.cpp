/*
 * Shows an offer and redraws it after each re-selection. Show takes the offer over, and Display
 * then writes the bill, sets the buttons and has the derived view make its cards through
 * ShowChoices. Both ways to re-select change the kept offer first and call Display again, so
 * everything on the panel follows from that one state.
 */
#include "lucky/ui/offers/BaseOfferView.h"

#include "app/ads/AdHelper.h"
#include "engine/format.h"
#include "foundation/ui/Toast.h"
#include "foundation/util/Utils.h"
#include "lucky/records/LuckyLevelHelper.h"
#include "lucky/records/LuckyUser.h"
#include "lucky/rules/ParseHelper.h"

namespace Orvane::Game::Lumbrell::Lucky {

void BaseOfferView::Show(Offer drawn) {
    offer = std::move(drawn);
    SetActive(true);
    Display();
}

void BaseOfferView::Display() {
    constexpr float HeadAndButtons = 470, LeastRoom = 100;
    ShowBill();
    ShowButtons();
    tx_info->SetActive(offer.isVoided);
    Utils::DestoryChilds(tf_content);
    // Choices that need 300 give a panel of 770; choices that need 40 still get 100, which makes
    // 570.
    panel->SetHeight(HeadAndButtons + std::max(ShowChoices(), LeastRoom));
}

void BaseOfferView::ShowBill() {
    const int spins = LuckyLevelHelper::SpinsToCome();
    const int rent = LuckyLevelHelper::CurrentPayMoney();
    const int paid = LuckyLevelHelper::CurrentPayIndex();
    const bool isUsual = offer.kind == Offer::Kind::Symbols || offer.kind == Offer::Kind::Items;
    // For symbols and items the total never falls below the count paid: 12 payments where the
    // level asks for 10 read 12/12, but 12/10 for other kinds.
    tx_payInfo->text = Format("支付次数：{0}/{1}", paid, std::max(LuckyLevelHelper::PayNum(), isUsual ? paid : 0));
    tx_spinInfo->text = Format("需要在<color=\"#EE4000\"><size=50>{0}</size></color>次旋转之后支付"
                               "<color=\"#EE4000\"><size=50>{1}</size></color>金币",
                               spins, rent);
    // The sentence and the compact line say the same, and share a place.
    tx_spinInfo->SetActive(offer.kind == Offer::Kind::Assigned);
    if (offer.kind != Offer::Kind::Assigned)
        ParseHelper::DisplayEx(Format("需要{0}次旋转后支付{1}<金币>", spins, rent), tf_contentSpinInfo);
}

void BaseOfferView::ShowButtons() {
    const bool hasToken = LuckyUser::ReSelect() > 0;
    onReSelectObj->SetActive(!offer.isVoided && hasToken);
    // The video is offered only when no token is left and the level allows it.
    onAdReSelectObj->SetActive(!offer.isVoided && !hasToken && LuckyLevel::IsReSelectAd());
    tx_ReSelectValue->text = std::to_string(LuckyUser::ReSelect());
    tx_AdReSelectValue->text = std::to_string(LuckyLevel::ReSelectAdNum());
    btnSkipObj->SetActive(offer.CanSkip());
}

void BaseOfferView::OnReSelect() {
    if (offer.ReSelect()) Display();
    else if (offer.kind == Offer::Kind::Many) Toast::Show("没有重掷次数！", 2);
}

void BaseOfferView::OnAdReSelect() {
    AdHelper::OnAd(AdUserActionType::LuckyReSelect, [self = Ref(this)](bool earned) {
        // The view may be gone by the time the video ends, and a video that earned nothing leaves
        // the offer as it was.
        if (!earned || !self) return;
        self->offer.ReSelectByAd();
        self->Display();
    });
}

}  // namespace Orvane::Game::Lumbrell::Lucky
