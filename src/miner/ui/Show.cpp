/*
 * Provides two overlays, a message and a loading wheel, which hide themselves after a set time.
 * Each Instance returns the component that Created has registered, or else has Overlay build one
 * from its template. Without a canvas there is none, so callers must be ready for an empty
 * reference.
 */
#include "miner/ui/Show.h"

#include "miner/ui/LoadResource.h"

namespace Orvane::Game::Lumbrell::Miner {

COMPONENT_NAMED(Show, "Miner.Show");
COMPONENT_NAMED(UILoading, "Miner.UILoading");

namespace {

// Puts a new overlay onto the canvas. It ends with the scene whose canvas it is.
template <class T> Ref<T> Overlay(Ref<Object> (LoadResource::*make)()) {
    const Ref<Object> canvas = Find("Canvas");
    const Ref<Object> made = canvas ? ((*LoadResource::Instance()).*make)() : Ref<Object>();
    if (!made) return {};
    made->SetParent(canvas, false);
    made->SetLocalScale({1, 1, 1});
    return made->Get<T>();
}

}  // namespace

Ref<Show> Show::Instance() {
    if (instance) return instance;
    instance = Overlay<Show>(&LoadResource::getShow);
    if (instance) instance->GetRect()->pivot.x = 0.5f;
    return instance;
}

void Show::show(const std::string &message) {
    if (messagesText) messagesText->text = message;
    SetActive(true);
    After(2, [this] { hide(); });
}

Ref<UILoading> UILoading::Instance() {
    if (instance) return instance;
    instance = Overlay<UILoading>(&LoadResource::getLoading);
    // The shift is added to the template's own pivot. It happens once per wheel, because later
    // calls return above.
    if (instance) instance->GetRect()->pivot = {0, instance->GetRect()->pivot.y + 0.5f};
    return instance;
}

void UILoading::Frame() {
    // Six degrees a frame make a full turn in 60 frames, so the speed follows the frame rate.
    if (loadingImage) loadingImage->object->SetLocalAngle(loadingImage->object->LocalAngle() - 6);
}

void UILoading::show() {
    SetActive(true);
    After(5, [this] { hide(); });
}

}  // namespace Orvane::Game::Lumbrell::Miner
