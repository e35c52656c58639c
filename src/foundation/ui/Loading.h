// Covers the screen while something is under way.
#pragma once

#include <string>
#include <vector>

#include "engine/animator.h"
#include "engine/ui.h"
#include "foundation/ui/SceneSingleton.h"

namespace Orvane::Game::Lumbrell {

ENUM(LoadingStyle, clear = 0, white = 1, gray = 2, green = 3, red = 4, yellow = 5, blue = 6)

// Whoever shows it hides it again; after 6 seconds of game time it goes by itself.
class Loading : public LazySingleton<Loading> {
public:
    static constexpr std::string_view Template = "Loading", ParentName = "Canvas";

    // Shows the overlay; any style but clear has a random backdrop.
    static void Show(LoadingStyle style = LoadingStyle::clear);
    // Shows it with a message.
    static void Show(const std::string &message);
    // Makes the overlay if there is none, without showing it.
    static void SetMessage(const std::string &message);
    // Destroys it.
    static void Hide();

    // Counts its time.
    void Frame() override;

    Ref<Object> loadingImage;
    Ref<Text> loadingText;
    Ref<Image> back;
    // Backdrops for the styles other than clear.
    std::vector<std::string> background;
    Ref<Animator> animator;

    FIELDS(loadingImage, loadingText, back, background, animator)

private:
    float lifeTime = 1;
    static constexpr float realTd = 6;
};

}  // namespace Orvane::Game::Lumbrell
