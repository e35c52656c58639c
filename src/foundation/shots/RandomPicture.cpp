/*
 * Writes a random entry of the list into the object's sprite on every enabling.
 */
#include "foundation/shots/RandomPicture.h"

#include "engine/draw.h"
#include "engine/time.h"

namespace Orvane::Game::Lumbrell {

COMPONENT(RandomPicture);

void RandomPicture::Enabled() { Get<Sprite>()->picture = Random::Pick(pictures); }

}  // namespace Orvane::Game::Lumbrell
