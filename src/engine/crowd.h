// Physics for layers on which hundreds stand close together.
#pragma once

namespace Physics {
// The colliders of this layer push each other while they are solid, and as triggers pass each other unreported: a heap
// of n triggers would cost n² contacts. Other layers meet them as before. Holds until the scene changes.
void SetCrowd(int layer);
}  // namespace Physics
