// The mine stands still: music, sound, and the way out.
#pragma once

#include "foundation/ui/BaseDialogController.h"

namespace Orvane::Game::Lumbrell::Miner {

class PauseController : public Dialog<PauseController> {
public:
    static constexpr std::string_view Template = "MinerPauseController";

    // Marks the switches as they are.
    void FirstFrame() override { display(); }
    // Stops the mine.
    void Show() override;
    // However it goes away, the miner must not stand still for ever.
    void Disabled() override;

    // Marks what is switched off.
    void display();
    // Switches the music on or off.
    void onClickMusic();
    // Switches the effects on or off.
    void onClickSound();
    // Goes on digging.
    void onClickContinuePlay() { OnClose(); }
    // Saves the running game and stays.
    void onClickExit();
    // Shows it without stopping anything.
    void OnShow() { SetActive(true); }
    // To where the player came from.
    void OnBack();

    Ref<Object> soundClose, musicClose;

    MORE_FIELDS(BaseDialogController, soundClose, musicClose)
    METHODS(OnClose, onClickMusic, onClickSound, onClickContinuePlay, onClickExit, OnShow, OnBack)
};

}  // namespace Orvane::Game::Lumbrell::Miner
