/*
 * Runs one ad card from its opening to its end. Play stores what will be told and has to come
 * before the first Frame, which opens the card; later frames count down. The countdown, the close
 * button and a tap that leaves all meet in End.
 */
#include "app/ads/AdCard.h"

#include <cmath>

#include "engine/format.h"
#include "engine/time.h"

namespace Orvane::Game::Lumbrell {

COMPONENT(AdCard);

void AdCard::Created() { KeepAcrossScenes(object); }

void AdCard::Enabled() {
    if (!covers) return;
    timeScale = Time::Scale();
    Time::SetScale(0);
}

void AdCard::Disabled() {
    // Restores the scale only while it is still 0, so a speed set by other code in the meantime
    // survives.
    if (covers && Time::Scale() == 0) Time::SetScale(timeScale);
}

void AdCard::Play(std::vector<AdNotice> notices, bool leavesOnTap, AdNetwork::Listener listener) {
    this->notices = std::move(notices);
    this->leavesOnTap = leavesOnTap;
    this->listener = std::move(listener);
}

void AdCard::Frame() {
    if (!opened) return Open();
    const float before = std::ceil(left);
    // Unscaled, because a covering card has set the time scale to 0.
    left -= Time::UnscaledDelta();
    if (left <= 0) return End(notices);
    countdown->text = Format("{0}", int(std::ceil(left)));
    // Ticks once per whole second crossed: from 1.01 to 0.99 the ceiling falls from 2 to 1.
    if (std::ceil(left) < before) Tell(AdNotice::Tick);
}

// Networks say in three ways that an ad has begun.
void AdCard::Open() {
    opened = true;
    if (notices.empty() || notices.front() != AdNotice::Shown) return;
    notices.erase(notices.begin());
    for (const AdNotice notice : {AdNotice::Shown, AdNotice::Exposed, AdNotice::Started}) Tell(notice);
}

void AdCard::OnTap() {
    if (leavesOnTap) return End({AdNotice::Clicked});
    Tell(AdNotice::Clicked);
}

void AdCard::OnClose() { End({covers ? AdNotice::Skipped : AdNotice::Disliked, AdNotice::Closed}); }

// The game goes on before it hears of the end.
void AdCard::End(const std::vector<AdNotice> &last) {
    if (ended) return;
    ended = true;
    const std::vector<AdNotice> notices = last;
    Destroy(object);
    for (const AdNotice notice : notices) Tell(notice);
}

}  // namespace Orvane::Game::Lumbrell
