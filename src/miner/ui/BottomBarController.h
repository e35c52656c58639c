// The bar of crystals at the lower edge: eight slots, one for each kind, of which the first five are seen.
#pragma once

#include <array>

#include "engine/rect.h"
#include "foundation/ui/SceneSingleton.h"
#include "miner/core/BlockType.h"

namespace Orvane::Game::Lumbrell::Miner {

class BottomBarController : public SceneSingleton<BottomBarController> {
public:
    static constexpr int Slots = 8, Seen = 5;

    // Makes the empty places, unless the template says otherwise.
    void Created() override;

    // Fills the slots with empty places.
    void Setup();
    // Puts the button of a new kind into the next slot; nothing when all are taken.
    Ref<Object> Add(BlockType kind);
    // Lays the buttons out in the order of the bag's list.
    void Display();
    // Names a button after its slot and slides it there.
    virtual void Reload(const Ref<Object> &obj, int index);
    // The middle of a slot.
    Vec3 GetLocationAppear(int index) const;

    Ref<Rect> content;
    // The width of a slot, and the size of the button in it.
    float itemSize = 100, buttonSize = 156;
    bool setupOnAwake = true;
    std::array<Ref<Object>, Slots> arrayCurrent;
    int index = 0;

    FIELDS(content, itemSize, buttonSize, setupOnAwake)

private:
    // Puts an object into the row and remembers it in its slot.
    void Place(const Ref<Object> &obj, int slot);
};

}  // namespace Orvane::Game::Lumbrell::Miner
