// What the game asks of an ad network. A platform with networks of its own puts them in with AdNetwork::Use.
#pragma once

#include <functional>
#include <map>
#include <memory>
#include <string>

#include "app/ads/AdTypes.h"
#include "engine/maths.h"

namespace Orvane::Game::Lumbrell {

// What a network says about an ad: of its loading, as it appears, while it plays, and at its end.
ENUM(AdNotice, Loaded, Failed, Shown, Exposed, Started, Tick, Clicked, Skipped, Completed, Verified, Unverified, Broken,
     Disliked, Closed)

struct AdRequest {
    AdType type{};
    // The network's number for this place in the game.
    std::string slot_id;
    // Who watches, and why, for networks that confirm rewards.
    std::string user_id, extra;
    // Pixels of a strip; without a size the ad covers the screen.
    Vec2 size;
    // Seconds after which the load has failed; 0 never.
    float timeOut = 0;
    // It plays without sound.
    bool muted = false;
};

// Holds at most one loaded ad of each kind. Each can be shown once.
class AdNetwork {
public:
    // The text says what went wrong. Always called later than the call that it belongs to.
    using Listener = std::function<void(AdNotice, const std::string &)>;
    struct Price {
        std::string ecpm, level;
    };

    virtual ~AdNetwork() = default;
    // Nothing loads before this.
    virtual void Init(const std::string &appId) = 0;
    // In place of whatever is held or being loaded of this kind.
    virtual void Load(const AdRequest &request, Listener listener) = 0;
    // Whether an ad of this kind is ready.
    virtual bool IsLoaded(AdType type) const = 0;
    // Shows that ad, which uses it up.
    virtual void Show(AdType type, Listener listener) = 0;
    // Forgets the loaded ad; a strip also goes from the screen.
    virtual void Release(AdType type) = 0;
    // What the loaded ad pays, where the network tells.
    virtual Price PriceOf(AdType type) const = 0;

    // The platform's network of a source, or else the stand-in.
    static AdNetwork &Of(AdSource source);
    // Puts a platform's network in the stand-in's place.
    static void Use(AdSource source, std::unique_ptr<AdNetwork> network) { platform[source] = std::move(network); }

private:
    static inline std::map<AdSource, std::unique_ptr<AdNetwork>> platform;
};

}  // namespace Orvane::Game::Lumbrell
