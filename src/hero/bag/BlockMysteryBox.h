// The chest that plays the opening of a mystery box. It stands on the canvas, which would hide the world.
#pragma once

#include "hero/bag/HeroMysteryBox.h"
#include "hero/ui/ChestMain.h"

namespace Orvane::Game::Lumbrell::Hero {

class BlockMysteryBox : public Component {
public:
    // Swells, shakes and drops into place, opens its lid, and hands over to the dialog.
    void Open(const HeroMysteryBox &mysteryBox);
    // Whether the lid rests open.
    bool IsOpened() const { return chestMain->IsOpened(); }
    // Takes it away.
    void Clean() { Destroy(object); }

    Ref<ChestMain> chestMain;
    Ref<Object> tf_root;

    FIELDS(chestMain, tf_root)
};

}  // namespace Orvane::Game::Lumbrell::Hero
