/*
 * Animates gold and tokens from a board position to their counters and shows or hides the panels
 * of pending amounts. Fly turns the world position into a canvas point and starts Send, which
 * spreads the launches over time. Each piece goes from the pool through Take to Launch, whose
 * tween hands it back on arrival. The panels are independent of the flights, so the caller decides
 * when they change.
 */
#include "lucky/ui/board/Flights.h"

#include "engine/draw.h"
#include "engine/format.h"
#include "engine/tween.h"
#include "foundation/ui/AudioController.h"
#include "foundation/ui/UIObjectPool.h"
#include "lucky/board/DisplayController.h"

namespace Orvane::Game::Lumbrell::Lucky {

COMPONENT_NAMED(Flights, "Lucky.Flights");

namespace {

constexpr float PixelsPerSecond = 1024;
// The amount stands in the upper part of its cell, so that the symbol stays in view.
constexpr Vec2 LabelOffset{-52, 66};

}  // namespace

void Flights::Fly(PropType propType, Vec3 from, int amount, int pieces) {
    AudioController::PlayGold();
    Run(Send(propType, Camera::WorldToCanvas(from) + LabelOffset, amount, pieces));
}

Routine Flights::Send(PropType propType, Vec3 start, int amount, int pieces) {
    // The first piece is sent whatever the count, so 0 pieces still give one flight. It waits with
    // its amount readable, and the amount is cleared before it leaves.
    const Ref<BlockGoldAnim> first = Take(propType, start, amount);
    co_await DisplayController::LabelSeconds;
    first->SetGoldValue(0);
    Launch(first, propType);
    // Counting starts at 1 for the piece already launched: 3 pieces mean two more here, each
    // without an amount.
    for (int sent = 1; sent < pieces; ++sent) {
        co_await DisplayController::PieceSeconds;
        Launch(Take(propType, start, 0), propType);
    }
}

Ref<BlockGoldAnim> Flights::Take(PropType propType, Vec3 start, int amount) {
    const auto piece = UIObjectPool::Instance()->GetObject("LuckyCoin")->Get<BlockGoldAnim>();
    piece->object->SetParent(object, false);
    piece->SetPosition(start);
    // A pooled piece may still carry the picture and amount of its last flight, so both are set
    // anew.
    piece->SetPropType(propType);
    piece->SetGoldValue(amount);
    piece->Display();
    return piece;
}

void Flights::Launch(const Ref<BlockGoldAnim> &piece, PropType propType) const {
    const Vec3 end = (propType == PropType::MoneyCoin ? tf_goldPos : tf_tokenPos)->Position();
    // Constant speed rather than constant time: 512 canvas units take 0.5 seconds. Depth is left
    // out of the distance.
    const float seconds = Distance(Vec2(piece->Position()), Vec2(end)) / PixelsPerSecond;
    // The callback holds its own reference to the piece until the pool takes it back.
    Tweens::Move(piece->object, end, seconds).Ease(Ease::InSine).Done([piece] {
        UIObjectPool::Instance()->PushObject(piece->object);
    });
}

Ref<Text> Flights::PanelText(PropType propType) const {
    if (propType == PropType::ItemTokenReSelect) return tx_itemRespinTempValue;
    if (propType == PropType::ItemTokenRemove) return tx_itemRemoveTempValue;
    return propType == PropType::MoneyCoin ? tx_goldTempValue : Ref<Text>();
}

void Flights::ShowPending(PropType propType, int amount) {
    const Ref<Text> text = PanelText(propType);
    if (!text) return;
    // A negative number brings its own minus sign: 5 gives "+5", -5 gives "-5" and 0 gives "0".
    text->text = Format(amount > 0 ? "+{0}" : "{0}", amount);
    const Ref<Image> panel = text->object->Parent()->Get<Image>();
    if (propType == PropType::MoneyCoin) panel->colour = amount < 0 ? Palette::Vermilion : Palette::Jade;
    panel->SetActive(true);
}

void Flights::HidePending(PropType propType) {
    if (const Ref<Text> text = PanelText(propType)) text->object->Parent()->SetActive(false);
}

}  // namespace Orvane::Game::Lumbrell::Lucky
