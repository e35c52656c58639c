// Small parts of screens that stand for themselves.
#pragma once

#include <string>

#include "engine/ui.h"

namespace Orvane::Game::Lumbrell::Miner {

// Two tabs.
class UISegmented : public Component {
public:
    // Tab 0, or the other for any other number.
    void onClickSegmented(int index);
    void onClickSegmented() {}

    Ref<Image> segmented0, segmented1;
    Ref<Text> textSegmented0, textSegmented1;
    int segmentedIndex = 0;

    FIELDS(segmented0, segmented1, textSegmented0, textSegmented1, segmentedIndex)
    METHODS(onClickSegmented)
};

// Switches in the miner's record; they are heard when the sounds are set up again.
class UISetting : public Component {
public:
    void onClickMusic();
    void onClickSound();
    void onClickClose() { SetActive(false); }
    METHODS(onClickMusic, onClickSound, onClickClose)
};

// A hint that goes and comes back.
class FlashText : public Component {
public:
    static Ref<FlashText> Instance() { return instance; }
    void Created() override { instance = this; }
    void FirstFrame() override;

    Ref<Text> flashText;

    FIELDS(flashText)

private:
    Routine ComeBack();

    static inline Ref<FlashText> instance;
};

// A picture that makes room for the next scene.
class Flash : public Component {
public:
    void FirstFrame() override;
    static void LoadLevel(const std::string &nextSceneName);

    static inline std::string nextSceneName;
};

}  // namespace Orvane::Game::Lumbrell::Miner
