// The mine stands still: music, sound, and the way out.
#pragma once

#include "foundation/ui/BaseDialogController.h"

namespace Orvane::Game::Lumbrell::Miner {

class PauseController : public Dialog<PauseController> {
public:
    static constexpr std::string_view Template = "MinerPauseController";

    void FirstFrame() override { display(); }
    void Show() override;
    void OnClose() override;
    void Disabled() override;

    // Marks what is switched off.
    void display();
    void onClickMusic();
    void onClickSound();
    void onClickContinuePlay() { OnClose(); }
    // Saves the running game and stays.
    void onClickExit();
    void OnShow() { SetActive(true); }
    // To where the player came from.
    void OnBack();

    Ref<Object> soundClose, musicClose;

    MORE_FIELDS(BaseDialogController, soundClose, musicClose)
    METHODS(OnClose, onClickMusic, onClickSound, onClickContinuePlay, onClickExit, OnShow, OnBack)
};

}  // namespace Orvane::Game::Lumbrell::Miner
