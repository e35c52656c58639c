// An ad as it stands on the screen, above everything else and through changes of scene.
#pragma once

#include <vector>

#include "app/ads/AdNetwork.h"
#include "engine/ui.h"

namespace Orvane::Game::Lumbrell {

// Counts down and goes. While it covers the screen, the game stands still.
class AdCard : public Component {
public:
    // Tells the first notice as it opens and the others at its end. One that leaves on a tap tells nothing after it.
    void Play(std::vector<AdNotice> notices, bool leavesOnTap, AdNetwork::Listener listener);

    // Lets the card outlive the scene.
    void Created() override;
    // Stops the game's time under a card that covers the screen.
    void Enabled() override;
    // Lets the time run as before.
    void Disabled() override;
    // Opens the card, then counts down.
    void Frame() override;
    // A tap on the ad itself.
    void OnTap();
    // The close button, which skips the ad.
    void OnClose();

    Ref<Text> countdown;
    Ref<Rect> panel;
    bool covers = true;

    FIELDS(countdown, panel, covers)
    METHODS(OnTap, OnClose)

private:
    // Tells that the ad has begun.
    void Open();
    // Takes the card away, once, and tells the last notices.
    void End(const std::vector<AdNotice> &last);
    // Passes a notice on.
    void Tell(AdNotice notice) { listener(notice, ""); }

    std::vector<AdNotice> notices;
    AdNetwork::Listener listener;
    bool leavesOnTap = false, opened = false, ended = false;
    float left = 2, timeScale = 1;
};

}  // namespace Orvane::Game::Lumbrell
