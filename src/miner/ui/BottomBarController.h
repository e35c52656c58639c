// The bar with the crystals at hand.
#pragma once

#include <array>

#include "engine/ui.h"
#include "miner/core/BlockType.h"

namespace Orvane::Game::Lumbrell::Miner {

class BottomBarController : public Component {
public:
    static Ref<BottomBarController> Instance() { return instance; }

    Ref<Rect> content;
    float itemSize = 100;
    bool setupOnAwake = true;
    std::array<Ref<Object>, 8> arrayCurrent;
    int index = 0;

    void Setup();
    Ref<Object> Add(BlockType kind);
    void Display();
    virtual void Reload(const Ref<Object> &obj, int index);
    Vec3 GetLocationAppear(int index) const;

    FIELDS(content, itemSize, setupOnAwake)

private:
    static inline Ref<BottomBarController> instance;
};

}  // namespace Orvane::Game::Lumbrell::Miner
