// A scene with a little of everything, played by a script that also takes its pictures.
#include <gtest/gtest.h>

#include "engine/animator.h"
#include "engine/draw.h"
#include "engine/figure.h"
#include "engine/game.h"
#include "engine/physics.h"
#include "engine/resources.h"
#include "engine/tween.h"
#include "engine/ui.h"

namespace {

// Walks to the crate and strikes it until it has moved on.
class GalleryFighter : public Component {
public:
    // Fight is a routine, so Run takes it up and each co_await hands control back to the game
    // until its seconds are over.
    void FirstFrame() override { Run(Fight()); }
    Routine Fight() {
        const Ref<Animator> animator = Get<Animator>();
        animator->Fire("walk");
        // The move lasts 1.2 seconds, as long as the wait after it, so change both together. With
        // three blows of 0.9 seconds the cheer comes 1.2 + 2.7 = 3.9 seconds after the start.
        Tweens::MoveX(object, -0.6f, 1.2f).Ease(Ease::Linear);
        co_await 1.2f;
        for (int i = 0; i < 3; ++i) {
            animator->Fire("strike");
            co_await 0.9f;
        }
        animator->Fire("cheer");
    }
    // Called by the clip at the moment when the blow lands.
    void Struck();

    int strikes = 0;
    FIELDS(strikes)
    METHODS(Struck)
};
COMPONENT(GalleryFighter);

class GalleryCrate : public Component {
public:
    void Hit() {
        ++hits;
        Get<Body>()->AddImpulse({3.5f, 1});
        // The flash has to be raised before the tween first steps, because the tween reads its
        // start value from the sprite and fades from there to 0.
        Get<Sprite>()->flash = 1;
        Tweens::Value(
            this, [this] { return Get<Sprite>()->flash; }, [this](float f) { Get<Sprite>()->flash = f; }, 0, 0.2f);
    }
    int hits = 0;
    FIELDS(hits)
};
COMPONENT(GalleryCrate);

// Is taken by whatever touches it.
class GalleryCoin : public Component {
public:
    void ContactEnter(const Contact &) override {
        // The first contact finds 0 and goes on. Later ones still raise the count but start no
        // second pair of tweens.
        if (taken++) return;
        Tweens::MoveY(object, 3, 0.6f).Ease(Ease::OutBack);
        Tweens::Alpha(object, 0, 0.6f);
    }
    int taken = 0;
    FIELDS(taken)
};
COMPONENT(GalleryCoin);

class Gallery : public Component {
public:
    void FirstFrame() override {
        const Ref<Object> canvas = Find("Canvas");
        canvas->Child("panel/accept")->Get<Button>()->click.Add([this] { Say("准奏！"); });
        canvas->Child("panel/refuse")->Get<Button>()->click.Add([this] { Say("驳回！"); });
    }
    void Say(const std::string &text) {
        const Ref<Object> note = Find("Canvas/note");
        note->Child("noteText")->Get<Text>()->text = text;
        note->SetActive(true);
        Tweens::PunchScale(note, {0.1f, 0.1f, 0}, 0.4f);
    }
    Ref<GalleryFighter> fighter;
    Ref<GalleryCrate> crate;
    Ref<GalleryCoin> coin;
    Ref<Particles> dust;
    FIELDS(fighter, crate, coin, dust)
};
COMPONENT(Gallery);

// Defined below Gallery because it needs that type complete. The fighter holds no link to the
// crate but reaches it through the Gallery above it.
void GalleryFighter::Struck() {
    ++strikes;
    const Ref<Gallery> gallery = object->GetAbove<Gallery>();
    gallery->crate->Hit();
    gallery->dust->SetPosition(gallery->crate->Position());
    gallery->dust->Play();
}

TEST(Gallery, IsPlayedByAScript) {
    std::string script = Resources::ProjectPath("tests/engine/gallery.txt"), shots = Resources::BuildPath("shots");
    std::string data = ::testing::TempDir() + "gallery-data";
    std::vector<std::string> words{"game", "--headless", "--script", script, "--shots", shots, "--data", data};
    std::vector<char *> arguments;
    // The pointers lead into the strings of words, so that vector must be complete before this
    // loop and stay alive until RunGame returns.
    for (std::string &word : words) arguments.push_back(word.data());
    EXPECT_EQ(RunGame(int(arguments.size()), arguments.data(), "Gallery", [] {}), 0);
}

}  // namespace
