/*
 * Draws random faces three at a time, cuts the list to the number of cards and shuffles it.
 */
#include "minigames/sheep/Faces.h"

#include "engine/time.h"

namespace Orvane::Game::Lumbrell::DidodIv {

BlockCardType RandomFace() { return BlockCardType(int(BlockCardType::Card1) + Random::Range(0, FaceCount)); }

std::vector<BlockCardType> DealInThrees(size_t cards) {
    std::vector<BlockCardType> faces;
    while (faces.size() < cards) faces.insert(faces.end(), MatchSize, RandomFace());
    // Cut before the shuffle, so only the last draw can lose cards: 8 cards get 3, 3 and 2.
    faces.resize(cards);
    Random::Shuffle(faces);
    return faces;
}

}  // namespace Orvane::Game::Lumbrell::DidodIv
