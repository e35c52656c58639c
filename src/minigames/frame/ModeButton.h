// A button in a puzzle's scene that leads to the sentences.
#pragma once

#include "app/GameMaster.h"
#include "app/menus/MainButton.h"
#include "engine/ui.h"
#include "foundation/ui/AudioController.h"

namespace Orvane::Game::Lumbrell::Puzzles {

template <class Type> class ModeButton : public Component {
public:
    void FirstFrame() override {
        button = Get<Button>();
        if (button) button->click.Add([this] { OnClick(); });
    }
    // Clicks, and goes where its type says.
    virtual void OnClick() {
        AudioController::PlayButton();
        if (type == Type::OnSentence) GameMaster::ToSentence();
    }
    // Shows the button.
    void PlayAnim() { SetActive(true); }

    // ---- Ways to the hero
    static void OnGameHeroMain() { GameMaster::ToHeroMain(); }
    static void OnHeroPause() { MenuActions::OnHeroPause(); }

    Type type = Type::OnSentence;
    Ref<Button> button;
    Ref<Object> flagObj;
    Ref<Text> flagValue;

    FIELDS(type, button, flagObj, flagValue)
    METHODS(PlayAnim)
};

}  // namespace Orvane::Game::Lumbrell::Puzzles

namespace Orvane::Game::Lumbrell::Catcher {

ENUM(CatcherButtonType, OnSentence = 10)
class CatcherButton : public Puzzles::ModeButton<CatcherButtonType> {};

}  // namespace Orvane::Game::Lumbrell::Catcher

namespace Orvane::Game::Lumbrell::Sentence {

ENUM(SentenceButtonType, OnSentence = 10)
class SentenceButton : public Puzzles::ModeButton<SentenceButtonType> {};

}  // namespace Orvane::Game::Lumbrell::Sentence
