/*
 * Picking a spot opens the weapon picker half a unit lower in z, always for kind Empty.
 */
#include "defence/board/land/BlockPlace.h"

#include "defence/board/BoardMode.h"

namespace Orvane::Game::Lumbrell {

COMPONENT_NAMED(BlockPlace, "Defence.BlockPlace");

void BlockPlace::OnLandEmpty() { boardHooks.pickWeapon(Position() + Vec3{0, 0, -0.5f}, BlockPropType::Empty); }

}  // namespace Orvane::Game::Lumbrell
