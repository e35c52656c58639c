/*
 * Puts a single overlay over the screen and takes it away by destroying it. The calls that show or
 * caption it go through Instance, which makes it when needed, while Hide only looks at one that
 * exists. Frame adds up game time and ends the overlay by itself.
 */
#include "foundation/ui/Loading.h"

#include "engine/time.h"
#include "foundation/ui/Timer.h"

namespace Orvane::Game::Lumbrell {

COMPONENT(Loading);

void Loading::Show(LoadingStyle style) {
    const Ref<Loading> overlay = Instance();
    if (!overlay) return;
    // A repeated call starts the count anew.
    overlay->lifeTime = 0;
    if (const int count = int(overlay->background.size()); style != LoadingStyle::clear && count >= 5) {
        // The first two backdrops are left out, and the style does not choose among the rest.
        overlay->back->picture = overlay->background[size_t(Random::Range(2, count))];
        overlay->back->colour = Palette::White;
    }
    overlay->SetActive(true);
    overlay->loadingText->text = " 加载中";
}

void Loading::Show(const std::string &message) {
    const Ref<Loading> overlay = Instance();
    if (!overlay) return;
    overlay->SetActive(true);
    // Bound to the overlay: once it is gone, a later one is not hidden too early.
    Timer::Schedule(overlay, realTd, [] { Hide(); });
    overlay->loadingText->text = message.empty() ? "loading..." : message;
}

void Loading::SetMessage(const std::string &message) {
    if (const Ref<Loading> overlay = Instance()) overlay->loadingText->text = message;
}

void Loading::Hide() {
    if (instance) Destroy(instance->object);
}

void Loading::Frame() {
    lifeTime += Time::Delta();
    if (lifeTime >= realTd) Destroy(object);
}

}  // namespace Orvane::Game::Lumbrell
