/*
 * Shows the result of a combine in two steps. Display sums the refunds and shows the new piece;
 * closing that page leads to the refund page or, with nothing to give back, straight to OnClose,
 * which hands control to the combine screen above it in the object tree.
 */
#include "hero/bag/CombineSucessView.h"

#include "foundation/ui/AudioController.h"
#include "hero/bag/HeroEquipmentCombineController.h"
#include "hero/bag/HeroEquipmentResController.h"

namespace Orvane::Game::Lumbrell::Hero {

COMPONENT_NAMED(CombineSucessView, "Hero.CombineSucessView");

void CombineSucessView::Display(const HeroEquipment &before, const CombinedBackEquipment &reply) {
    returned.clear();
    // Refunds come as one list per material, so equal codes are summed: 5 and 3 papers of one type
    // become a single entry of 8.
    for (const std::vector<Rewardlist> &refund : reply.resources)
        for (const Rewardlist &part : refund)
            if (part.num > 0) returned[part.prop_type] += part.num;
    SetActive(true);
    PlayAnimator("show", 1);
    AudioController::PlayWin();
    sucessedObjs->SetActive(true);
    returnObjs->SetActive(false);
    targetEquipmentView->MysteryBoxDisplay(reply.equipment);
    targetEquipmentView->BanClick();
    attributes->Display(before, reply.equipment);
}

void CombineSucessView::OnCloseSuccessed() {
    if (returned.empty()) OnClose();
    else DisplayReturn();
}

void CombineSucessView::DisplayReturn() {
    constexpr float Delay = 0.25f;
    sucessedObjs->SetActive(false);
    returnObjs->SetActive(true);
    DestoryChilds(tf_backContentMaterial);
    for (const auto &[type, num] : returned)
        HeroEquipmentResController::DisplayReward(type, num, tf_backContentMaterial, Delay);
}

void CombineSucessView::OnClose() {
    SetActive(false);
    object->GetAbove<HeroEquipmentCombineController>()->OnCombineSucessViewClose();
}

}  // namespace Orvane::Game::Lumbrell::Hero
