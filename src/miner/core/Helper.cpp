#include "miner/core/Helper.h"

#include "engine/tween.h"
#include "miner/core/DestoryManager.h"
#include "miner/core/MapsController.h"
#include "miner/core/Util.h"
#include "miner/player/Player.h"
#include "miner/player/PlayerController.h"
#include "miner/ui/LoadResource.h"
#include "miner/ui/UIAction.h"

namespace Orvane::Game::Lumbrell::Miner {

COMPONENT_NAMED(Miner::Helper, "Miner.Helper");

using Control = PlayerController::PlayerControlType;

namespace {

void Show(const Ref<Object> &object, bool shown) {
    if (object) object->SetActive(shown);
}

void Mirror(const Ref<Object> &object) {
    if (!object) return;
    const Vec3 scale = object->LocalScale();
    object->SetLocalScale({-scale.x, scale.y, scale.z});
}

}  // namespace

void Helper::FirstFrame() {
    ClearDiamonds();
    After(2, [this] { Appear(); });
    After(3, [this] {
        // A quick pupil is already further, here and below.
        if (textObject && helperControlStep == 0) textObject->text = "向左滑动";
    });
}

// The first blows shall hit plain blocks.
void Helper::ClearDiamonds() {
    for (int x = 0; x < MapsController::W; ++x) {
        const Ref<Block> diamond = MapsController::At(x, 1);
        if (!MapsController::isDiamond(diamond)) continue;
        DestoryManager::Instance()->Queue(diamond);
        MapsController::DestroyDiamond({x, 1});
        MapsController::Put({x, 1}, LoadResource::Instance()->GetRandomBlock(), 0);
    }
}

void Helper::Appear() {
    Show(arrow, true);
    if (sr) Tweens::ColourTo(sr->object, Palette::White.WithAlpha(0.667f), 2);
    if (helperControlStep == 0) MoveHand(-2);
    if (spriteArrow) Tweens::Alpha(spriteArrow, 0.667f, 0.2f).Ease(Ease::InOutExpo).Loops(-1, true);
}

void Helper::TeachRight() {
    // The text hangs on the arrow: turned twice it can be read.
    Mirror(arrow);
    if (textObject) {
        Mirror(textObject->object);
        textObject->text = "向右滑动";
    }
    if (!handObject) return;
    Tweens::Kill(handObject);
    const Vec3 place = handObject->LocalPosition();
    handObject->SetLocalPosition({1, place.y, place.z});
    Mirror(handObject);
    MoveHand(2);
}

// The hand shows a swipe over and over. It may still have to appear.
void Helper::MoveHand(float x) {
    if (!handObject) return;
    Tweens::ColourTo(handObject, Palette::White, 2);
    Tweens::LocalMoveX(handObject, x, 1).Loops(-1);
}

// Shows where to tap, and which way that is.
void Helper::PointAt(Vec3 place, const Ref<Object> &radar, float angle) {
    Show(helpClick, true);
    if (helpClick) helpClick->SetLocalPosition(place);
    Show(radar60, radar == radar60);
    Show(radar120, radar == radar120);
    if (!radar) return;
    Tweens::Kill(radar);
    radar->SetLocalAngle(angle);
}

// The lesson was learnt: praise, and the next one.
void Helper::Advance(int praise) {
    ++helperControlStep;
    PlayerController::Instance()->listPlayerControlLog.clear();
    Util::Tell(UIAction::Instance(), &UIAction::onAttack, praise);
}

void Helper::Frame() {
    if (const Ref<Player> player = Player::Instance()) SetPosition(player->Position() + v3);
    const Ref<PlayerController> controls = PlayerController::Instance();
    if (!controls) return;
    const auto logged = [&](Control control) { return controls->HasLogged(control); };
    switch (helperControlStep) {
    case 0:
        if (!logged(Control::SwipeLeft)) return;
        controls->listPlayerControlLog.clear();
        helperControlStep = 1;
        return;
    case 1:
        helperControlStep = 2;
        Util::Tell(UIAction::Instance(), &UIAction::onAttack, 5);
        After(1, [this] {
            if (helperControlStep == 2) TeachRight();
        });
        return;
    case 2:
        if (!logged(Control::SwipeRight)) return;
        Advance(5);
        Destroy(handObject);
        Destroy(arrow);
        if (!cicleObject) return;
        After(1, [this] {
            Show(cicleObject, true);
            Show(radar60, true);
            if (radar60) Tweens::LocalRotate(radar60, 180, 1);
        });
        After(2, [this] {
            if (helperControlStep == 3) PointAt({0, 1, 0}, radar60, 180);
        });
        return;
    case 3:
        if (!logged(Control::SwipeRight) || !logged(Control::TapUp)) return;
        Advance(5);
        controls->ControlLog(Control::TapUp);
        Show(helpClick, false);
        Show(cicleObject, true);
        if (radar60) Tweens::LocalRotate(radar60, 270, 2);
        After(2, [this] {
            if (helperControlStep == 4) PointAt({-1, 0, 0}, radar120, 270);
        });
        return;
    case 4:
        if (!logged(Control::TapUp) || !logged(Control::TapLeft)) return;
        Advance(5);
        controls->ControlLog(Control::TapLeft);
        Show(helpClick, false);
        Show(cicleObject, true);
        for (const Ref<Object> &radar : {radar60, radar120})
            if (radar) Tweens::LocalRotate(radar, 360, 2);
        After(2, [this] { PointAt({0, -1, 0}, radar60, 0); });
        return;
    case 5:
        if (!logged(Control::TapLeft) || !logged(Control::TapDown)) return;
        Advance(8);
        Destroy(object);
        return;
    default: return;
    }
}

}  // namespace Orvane::Game::Lumbrell::Miner
