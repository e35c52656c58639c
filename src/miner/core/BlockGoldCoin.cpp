/*
 * Puts coins on a tile and later sends them off. setGoldCoin fills the list of coins;
 * GatherGoldCoin empties it, flies the coins to a fixed spot before the camera and then destroys
 * the tile.
 */
#include "miner/core/BlockGoldCoin.h"

#include <algorithm>

#include "engine/draw.h"
#include "engine/format.h"
#include "engine/time.h"
#include "engine/tween.h"
#include "miner/ui/AudioManager.h"
#include "miner/ui/LoadResource.h"

namespace Orvane::Game::Lumbrell::Miner {

COMPONENT_NAMED(BlockGoldCoin, "Miner.BlockGoldCoin");

void BlockGoldCoin::setGoldCoin(int number) {
    for (int i = 0; i < std::min(number, 10); ++i) {
        const Ref<Object> coin =
            LoadResource::Instance()->getPrefab(Format("Prefab/_BLOCK/{0}", Random::Pick(goldCoins)));
        // A coin that could not be made is left out, so fewer may lie there than asked for.
        if (!coin) continue;
        coin->SetParent(object, false);
        coin->SetLocalPosition({2.24f + Random::Range(-1.5f, 1.5f), -1 + Random::Range(-0.5f, 0.5f), 0});
        coins.push_back(coin);
    }
}

void BlockGoldCoin::GatherGoldCoin() {
    object->SetParent({});
    const Ref<Camera> camera = Camera::Main();
    float seconds = 1;
    for (const Ref<Object> &coin : coins) {
        if (!coin || !camera) continue;
        seconds += 0.01f;
        // Hung on the camera, the coins no longer depend on the tile, which goes after one second:
        // the first flies for 1.01 seconds, a tenth for 1.1.
        coin->SetParent(camera->object);
        Tweens::LocalMove(coin, {2.1f, -3, 10}, seconds).Ease(Ease::Linear);
        Destroy(coin, 5);
    }
    coins.clear();
    After(1, [this] {
        AudioManager::Instance()->PlayAudioaudioGoldCoin();
        Destroy(object);
    });
}

}  // namespace Orvane::Game::Lumbrell::Miner
