// A scripted player, for play scripts and for balancing boards. It sees what a person sees: the free cards and those
// that peep out from under others. It digs for a triple when the tray has room for that, and otherwise takes a chance.
#pragma once

#include <map>
#include <optional>
#include <vector>

#include "minigames/sheep/LayoutText.h"

namespace Orvane::Game::Lumbrell::DidodIv {

class CarefulPlayer {
public:
    // Cards are known by their numbers in the order in which they were laid.
    using Cards = std::vector<int>;
    struct Game {
        Cards taps;
        bool won = false;
    };

    // Sits down at a board.
    explicit CarefulPlayer(const std::vector<CardSpot> &spots);
    // Plays one deal of it to the end, with a face for each card.
    Game Play(const std::vector<BlockCardType> &deal);

private:
    // How many cards of each face the tray holds.
    using Tray = std::map<BlockCardType, int>;

    // The taps for the triple that leaves the tray emptiest; none when no triple is within reach.
    Cards BestTriple() const;
    // The taps that complete a triple of one face, if the cards for it are in sight.
    std::optional<Cards> TripleOf(BlockCardType face, std::vector<Cards> ways) const;
    // Adds the taps that free and take a card; false when that is too deep or leads through unseen cards.
    bool Dig(int card, Cards &taps) const;
    // How many cards the tray would hold after these taps; nothing when it would fill up on the way.
    std::optional<int> HeldAfter(const Cards &taps) const;
    // The free card that promises most.
    int BestChance() const;
    // How many cards of the board lie under this one.
    int Covered(int card) const { return int(below[size_t(card)].size()); }
    // Whether all these cards have left the board.
    bool AreGone(const Cards &cards) const;

    // For each card: those that cover it, those of them that hide its face, and those that it covers.
    std::vector<Cards> above, hiding, below;
    std::vector<BlockCardType> faces;
    std::vector<bool> gone;
    Tray tray;
};

}  // namespace Orvane::Game::Lumbrell::DidodIv
