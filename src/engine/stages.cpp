// Stand-ins for stages of the frame whose part of the engine is not linked in.
#include "engine/world.h"

namespace Stages {
#define STAGE(...) [[gnu::weak]] void __VA_ARGS__ {}
STAGE(Unpose())
STAGE(Input())
STAGE(Network())
STAGE(Physics(float))
STAGE(Tweens())
STAGE(Animators())
STAGE(Layout())
STAGE(Commit())
}  // namespace Stages
