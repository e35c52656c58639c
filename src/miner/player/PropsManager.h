// Diamonds and crystals in the bag and on the bar, and what they do when they are used.
#pragma once

#include <functional>
#include <map>
#include <vector>

#include "foundation/ui/SceneSingleton.h"
#include "miner/core/BlockType.h"

namespace Orvane::Game::Lumbrell::Miner {

class UIPropsItem;

class PropsManager : public LazySingleton<PropsManager> {
public:
    static constexpr std::string_view ObjectName = "PropsManagerInstance";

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
    // Every block of the diamond's colour trembles, and breaks a second later.
    Routine PlayWave(BlockType kind);
    // Introduces a kind of crystal, and moves the older tips up.
    void PopTip(BlockType kind);
};

}  // namespace Orvane::Game::Lumbrell::Miner
