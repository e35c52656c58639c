// Diamonds and crystals in the bag and on the bar, and what they do when they are used.
#pragma once

#include <functional>
#include <map>
#include <vector>

#include "engine/object.h"
#include "miner/core/BlockType.h"

namespace Orvane::Game::Lumbrell::Miner {

class UIPropsItem;

class PropsManager : public Component {
public:
    // Made at first need.
    static Ref<PropsManager> Instance();
    void Created() override { instance = this; }

    // The bar's button of each kind that was taken in this scene.
    std::map<BlockType, Ref<Object>> dicPropsItems;
    // The tips that still fade.
    std::vector<Ref<Object>> listPop;

    // Takes so many of a kind into the bag, if `isUpdate`, and onto the bar. Treasures are `isCollected` and have no
    // button.
    void Take(BlockType kind, int number, bool isUpdate, bool isCollected);
    // A tap on a button of the bar.
    void UsePropsItem(const Ref<UIPropsItem> &props);
    // Takes one out of the bag.
    void use(BlockType propsType);
    // Buttons with charges come first.
    static void Sort();
    // The two that break what is around the miner, or below. The callback hears when it is done.
    void playShockCrystal(int x, int y, std::function<void(bool)> callback);
    void playLightTrace(int x, int y, std::function<void(bool)> callback);

private:
    Routine PlayWave(BlockType kind);
    void PopTip(BlockType kind);

    static inline Ref<PropsManager> instance;
};

}  // namespace Orvane::Game::Lumbrell::Miner
