/*
 * Moves a rider over the level map with tweens, and changes his size and the volume of his hooves
 * to suggest distance. RunDownStep and RunUpStep fill pathsQueue; Ride then takes one way-point
 * off it for each leg and calls itself when the leg ends, until the queue is empty and he reports
 * or leaves. RunSide, RunDown and SignalUp use a single tween and leave the queue alone.
 */
#include "defence/units/BlockScouter.h"

#include <algorithm>

#include "defence/battle/ScreenHooks.h"
#include "engine/format.h"
#include "engine/tween.h"
#include "foundation/ui/AudioController.h"
#include "foundation/ui/Timer.h"
#include "foundation/util/CallIfThere.h"

namespace Orvane::Game::Lumbrell::Defence {

COMPONENT_NAMED(BlockScouter, "Defence.BlockScouter");

namespace {
constexpr float FarSize = 0.2f, Growth = 0.05f, NearVolume = 0.4f, DownSpeed = 2, UpSpeed = 3;
}

void BlockScouter::Created() {
    SceneSingleton::Created();
    source->SetVolume(0);
}

void BlockScouter::FirstFrame() {
    TakeCellFromPosition();
    info->text = Format("{0}情报人员", Random::Range(1, 3));
}

void BlockScouter::SetOff(DirectionType towards, float volume) {
    // A ride still under way has a tween on the object, which moves, and one on the root, which
    // scales; both must go, or they would pull against the new ride.
    Tweens::Kill(Ref(object));
    Tweens::Kill(root);
    SetActive(true);
    source->SetVolume(AudioController::IsEnabled() ? volume : 0);
    PlayRunAnim(towards);
}

void BlockScouter::RunDownStep() {
    SetOff(DirectionType::Bottom, 0);
    pathsQueue.assign(path.begin(), path.end());
    scale = FarSize;
    Ride(true, true);
}

void BlockScouter::RunUpStep() {
    SetOff(DirectionType::Top, NearVolume);
    pathsQueue.assign(path.rbegin(), path.rend());
    // He shrinks from the size he has now, so there is no jump when he turns back.
    scale = root->LocalScale().y;
    Ride(false, true);
}

// Each leg starts at the size where the last one ended. Riding down over five way-points, he grows
// from 0.2 to 0.45 and the volume climbs from 0 to 0.25.
void BlockScouter::Ride(bool isDown, bool isFirst) {
    if (pathsQueue.empty()) return isDown ? Report() : Leave();
    const Ref<Object> point = pathsQueue.front();
    pathsQueue.pop_front();
    // A negative width mirrors him when the next point lies to his right; the first leg is never
    // mirrored.
    const float side = !isFirst && point->Position().x > Position().x ? -1 : 1;
    root->SetLocalScale({side * scale, scale, 0});
    scale += isDown ? Growth : -Growth;
    if (AudioController::IsEnabled()) source->SetVolume(source->volume + (isDown ? 0.05f : -0.01f));
    const float seconds = Distance(Position(), point->Position()) / (isDown ? DownSpeed : UpSpeed);
    Tweens::Scale(root, {side * scale, scale, 0}, seconds).Ease(Ease::Linear);
    Tweens::Move(object, point->Position(), seconds).Ease(Ease::Linear).Done([this, point, isDown] {
        // On the way up each point appears again a second after he has passed it, by which time it
        // may be gone.
        if (!isDown) Timer::Schedule(1, [point] { CallIfThere(point, &Object::SetActive, true); });
        Ride(isDown, false);
    });
}

void BlockScouter::Report() {
    source->SetVolume(0);
    screenHooks.showScoutNews(this);
    AudioController::PlayHorse(1);
}

void BlockScouter::Leave() {
    screenHooks.showMapGuide();
    SetActive(false);
}

void BlockScouter::RunSide() {
    SetOff(DirectionType::Right, NearVolume);
    Tweens::Move(object, Position() + Vec3{5, 0}, 2.5f).Ease(Ease::Linear).Done([this] { Leave(); });
}

// Passing the present volume keeps it, unless sound is off. No tween is started, so he stays where
// he is.
void BlockScouter::RunUpTask() { SetOff(DirectionType::Top, source->volume); }

void BlockScouter::RunDown() {
    SetOff(DirectionType::Bottom, source->volume);
    Tweens::Path(object, Places(), 5, false);
}

void BlockScouter::SignalStop() {
    if (introshowobj) introshowobj->SetActive(true);
    PlayAnimatorTrigger("idle", 1);
}

void BlockScouter::SignalUp() {
    PlayAnimatorTrigger("up", 1);
    // Places gives a copy, so reversing it leaves path in its order from the top down.
    std::vector<Vec3> places = Places();
    std::ranges::reverse(places);
    Tweens::Path(object, places, 3).Done([this] {
        for (const Ref<Object> &point : path) point->SetActive(true);
        OnDeath();
    });
}

std::vector<Vec3> BlockScouter::Places() const {
    std::vector<Vec3> places;
    for (const Ref<Object> &point : path) places.push_back(point->Position());
    return places;
}

}  // namespace Orvane::Game::Lumbrell::Defence
