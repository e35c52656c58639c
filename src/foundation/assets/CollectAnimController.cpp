/*
 * Lets icons of gold, crops and cash fly one after the other from a place on the screen to their
 * end. The static calls start a routine on the controller; Stream takes each icon, hangs it under
 * the controller at the start and passes it to a callback. That callback sets the icon off through
 * Fly, whose end action recycles it. Fee starts the gold stream from its own place or from a tap.
 */
#include "foundation/assets/CollectAnimController.h"

#include <cmath>

#include "engine/tween.h"
#include "foundation/ModeHooks.h"
#include "foundation/assets/ResourcesController.h"
#include "foundation/util/AppConstant.h"
#include "foundation/util/Utils.h"

namespace Orvane::Game::Lumbrell {

COMPONENT(CollectAnimController);
COMPONENT(GoldAnim);
COMPONENT(CashAnim);
COMPONENT(ItemAnim);
COMPONENT(Fee);

namespace {

// Moves an icon in a curve; the bend says to which side of the way's middle it leans.
void Fly(const Ref<Object> &icon, Vec3 end, float speed, float bend, std::function<void()> arrived) {
    // The way starts where the icon is now, so it must be placed before it is sent off.
    const Vec3 start = icon->Position();
    // Only a way to the left has its middle shifted. From x = 10 to x = 2 with bend -0.5, the
    // curve passes x = 5.5; with an end to the right it passes 9.5, just beside the start.
    const float across = std::max(0.f, start.x - end.x);
    const Vec3 curve{start.x - across / 2 + bend, start.y + (end.y - start.y) / 2, 90};
    // The speed divides the distance, so the factor that callers hand in must be above 0.
    Tweens::Path(icon, {curve, end}, Distance(start, end) / speed).Done(std::move(arrived));
}

// Lets icons start one after the other. The host may outlive the controller, under which they hang.
Routine Stream(Ref<CollectAnimController> controller, Vec3 pos, int num, Ref<Object> (*take)(),
               std::function<void(const Ref<Object> &)> fly) {
    const Ref<Canvas> canvas = Canvas::Main();
    if (!canvas) co_return;
    const Vec3 start = CollectAnimController::getLocalPos(canvas, pos);
    // The controller is asked again after each wait, so the stream stops once it is gone.
    for (int i = 0; i < num && controller; ++i) {
        // A missing icon is left out, but its wait still passes, so the others keep their beat.
        if (const Ref<Object> icon = take()) {
            // The parent is set first, because start and scale are meant relative to the
            // controller.
            icon->SetParent(controller->object);
            icon->SetLocalPosition(start);
            icon->SetLocalScale({1, 1, 1});
            fly(icon);
        }
        co_await CollectAnimController::time;
    }
}

}  // namespace

void CollectAnimController::PlayCollectGoldAnim(Vec3 pos, int num, float duration_dist) {
    if (const Ref<CollectAnimController> controller = Get())
        controller->Run(controller->PlayGold(pos, num, duration_dist));
}

void CollectAnimController::PlayCollectCropAnim(Vec3 pos, int num, float duration_dist) {
    if (const Ref<CollectAnimController> controller = Get())
        controller->Run(controller->PlayCrop(pos, num, duration_dist));
}

Routine CollectAnimController::PlayGold(Vec3 pos, int num, float duration_dist) {
    // The counter's place is read once, before the first icon, and all coins of this stream head
    // there.
    return Stream(this, pos, num, ResourcesController::GetGoldObj,
                  [target = ModeHooks::goldCounter(AppConstant::gameType), duration_dist](const Ref<Object> &icon) {
                      const Ref<GoldAnim> coin = icon->Get<GoldAnim>();
                      coin->end = target;
                      coin->MoveToTarget(duration_dist);
                  });
}

Routine CollectAnimController::PlayCrop(Vec3 pos, int num, float duration_dist) {
    // Stream takes a plain function pointer, so this lambda must not capture anything.
    return Stream(
        this, pos, num, [] { return ModeHooks::getCropObj(); },
        [target = ModeHooks::cropCounter(AppConstant::gameType), duration_dist](const Ref<Object> &icon) {
            CropMoveToTarget(icon, target, duration_dist);
        });
}

Routine CollectAnimController::PlayCash(Vec3 pos, int num, float duration_dist) {
    // No target is handed over: a cash icon flies to the end that it already holds.
    return Stream(this, pos, num, ResourcesController::GetCashObj,
                  [duration_dist](const Ref<Object> &icon) { icon->Get<CashAnim>()->MoveToTarget(duration_dist); });
}

Vec3 CollectAnimController::getLocalPos(const Ref<Rect> &canvas, Vec3 pos) { return Utils::GetLocalPos(canvas, pos); }

void CollectAnimController::CropMoveToTarget(const Ref<Object> &icon, Vec3 end, float tm) {
    // The factor is half that of the other icons, so the same tm takes a crop twice as long over
    // the same way.
    Fly(icon, end, tm * 128, -0.5f, [icon] { ModeHooks::recycleCropObj(icon); });
}

void GoldAnim::MoveToTarget(float tm) {
    // A tm of 8 means 2048 units a second, so a way of 1024 takes half a second.
    Fly(object, end, tm * 256, -0.5f, [icon = Ref(object)] { ResourcesController::RecycleGoldObj(icon); });
}

void CashAnim::MoveToTarget(float tm) {
    Fly(object, end, tm * 256, 0.5f, [icon = Ref(object)] { ResourcesController::RecycleCashObj(icon); });
}

void ItemAnim::MoveToTarget(float tm) {
    // Unlike gold and cash, this icon goes to no pool and is destroyed on arrival.
    Fly(object, end, tm * 256, -0.5f, [icon = Ref(object)] { Destroy(icon); });
}

void Fee::Tapped(Vec2 world) { CollectAnimController::PlayCollectGoldAnim(Camera::WorldToScreen(world), 8, 8); }

void Fee::PlayAnim(int num) {
    CollectAnimController::PlayCollectGoldAnim(Camera::WorldToScreen(Position().xy()), num, 16);
}

}  // namespace Orvane::Game::Lumbrell
