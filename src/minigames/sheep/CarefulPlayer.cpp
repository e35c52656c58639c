/*
 * Plays a whole deal on a fixed board by planning a few taps at a time. The constructor works out
 * once which cards cover which, and Play then resets the deal, the gone marks and the tray, so one
 * player can serve many deals. Each round Play takes the taps of BestTriple, or one tap from
 * BestChance, tests them with HeldAfter and only then marks the cards as gone and updates the
 * tray. The planning methods are const: they read that state and change nothing, so a plan can be
 * dropped at no cost.
 */
#include "minigames/sheep/CarefulPlayer.h"

#include <algorithm>

#include "minigames/sheep/Faces.h"

namespace Orvane::Game::Lumbrell::DidodIv {

namespace {

// The most taps that the player plans for reaching one card.
constexpr size_t DeepestDig = 4;
// A card that lies closer than this on another hides its face.
constexpr float HidingDistance = 0.3f;

// Whether a list has this card.
bool Has(const CarefulPlayer::Cards &cards, int card) { return std::ranges::find(cards, card) != cards.end(); }

}  // namespace

// Takes each pair once, the later card as the upper one. So above and hiding hold only higher
// numbers than their card, which is why the recursion in Dig comes to an end.
CarefulPlayer::CarefulPlayer(const std::vector<CardSpot> &spots)
    : above(spots.size()), hiding(spots.size()), below(spots.size()) {
    for (size_t lower = 0; lower < spots.size(); ++lower)
        for (size_t upper = lower + 1; upper < spots.size(); ++upper) {
            if (!Overlap(spots[lower], spots[upper])) continue;
            above[lower].push_back(int(upper));
            below[upper].push_back(int(lower));
            if (Distance(spots[lower].place, spots[upper].place) < HidingDistance) hiding[lower].push_back(int(upper));
        }
}

// The deal needs one face for each spot given to the constructor, since the same card numbers
// index both.
CarefulPlayer::Game CarefulPlayer::Play(const std::vector<BlockCardType> &deal) {
    faces = deal;
    gone.assign(faces.size(), false);
    tray.clear();
    Game game;
    while (game.taps.size() < faces.size()) {
        Cards taps = BestTriple();
        // A free card exists as long as one is left: the remaining card that was laid last has
        // nothing above it.
        if (taps.empty()) taps = {BestChance()};
        // Recorded before the test, so a lost game's list includes the taps that filled the tray.
        game.taps.insert(game.taps.end(), taps.begin(), taps.end());
        if (!HeldAfter(taps)) return game;
        for (const int card : taps) {
            gone[size_t(card)] = true;
            int &held = tray[faces[size_t(card)]];
            // Counts stay at 0 to 2, because the third equal card takes all three away.
            held = (held + 1) % MatchSize;
        }
    }
    // Up to two cards may stay in the tray of a won game, as when 8 cards were dealt as 3, 3 and
    // 2.
    game.won = HeldAfter({}) < MatchSize;
    return game;
}

CarefulPlayer::Cards CarefulPlayer::BestTriple() const {
    std::map<BlockCardType, std::vector<Cards>> ways;
    for (int card = 0; card < int(faces.size()); ++card)
        if (Cards taps; !gone[size_t(card)] && Dig(card, taps)) ways[faces[size_t(card)]].push_back(taps);
    Cards best;
    // HeldAfter gives less than TraySize or nothing, so the first triple that fits beats this
    // start.
    std::pair<int, int> lowestCost{TraySize, 0};
    for (const auto &[face, toCards] : ways) {
        const std::optional<Cards> taps = TripleOf(face, toCards);
        const std::optional<int> held = taps ? HeldAfter(*taps) : std::nullopt;
        if (!held) continue;
        std::pair<int, int> cost{*held, 0};
        // Pairs compare the tray first and the covered cards second: {1, -5} beats {1, -3}, and
        // both beat {2, -9}. On a full tie the earlier face stays.
        for (const int card : *taps) cost.second -= Covered(card);
        if (cost >= lowestCost) continue;
        lowestCost = cost;
        best = *taps;
    }
    return best;
}

std::optional<CarefulPlayer::Cards> CarefulPlayer::TripleOf(BlockCardType face, std::vector<Cards> ways) const {
    // With two of the face in the tray one more card is enough, with none it takes three.
    const size_t needed = size_t(MatchSize - (tray.contains(face) ? tray.at(face) : 0));
    if (ways.size() < needed) return {};
    // Shortest ways first, then those whose target covers more cards. Dig adds its target last, so
    // back() is that card.
    std::ranges::stable_sort(ways, {},
                             [this](const Cards &way) { return std::pair(way.size(), -Covered(way.back())); });
    ways.resize(needed);
    Cards taps;
    for (const Cards &way : ways)
        for (const int card : way)
            if (!Has(taps, card)) taps.push_back(card);
    return taps;
}

// Covers are added before the card itself, which makes the list a valid order of taps. After false
// the list may be half filled, so callers must drop it.
bool CarefulPlayer::Dig(int card, Cards &taps) const {
    if (gone[size_t(card)] || Has(taps, card)) return true;
    // Asks for cards that are really gone, not just planned: a face that the plan would uncover is
    // not known yet.
    if (!AreGone(hiding[size_t(card)])) return false;
    for (const int upper : above[size_t(card)])
        if (!Dig(upper, taps)) return false;
    taps.push_back(card);
    return taps.size() <= DeepestDig;
}

// Works on a copy of the tray. The match is taken out before the limit is tested: with 6 held, two
// of them equal to the tapped card, the count goes to 7, then to 4, and play goes on.
std::optional<int> CarefulPlayer::HeldAfter(const Cards &taps) const {
    Tray after = tray;
    int held = 0;
    for (const auto &[face, count] : after) held += count;
    for (const int card : taps) {
        ++held;
        if (++after[faces[size_t(card)]] % MatchSize == 0) held -= MatchSize;
        if (held >= TraySize) return {};
    }
    return held;
}

int CarefulPlayer::BestChance() const {
    constexpr int WorthOfPartner = 3;
    int best = 0, bestWorth = -1;
    for (size_t card = 0; card < faces.size(); ++card) {
        if (gone[card] || !AreGone(above[card])) continue;
        const int partners = tray.contains(faces[card]) ? tray.at(faces[card]) : 0;
        // A partner in the tray weighs as much as three covered cards: one partner and two covered
        // give 5, which beats no partner and four covered. Equal worth keeps the card laid first.
        const int worth = WorthOfPartner * partners + Covered(int(card));
        if (worth <= bestWorth) continue;
        bestWorth = worth;
        best = int(card);
    }
    return best;
}

bool CarefulPlayer::AreGone(const Cards &cards) const {
    return std::ranges::all_of(cards, [this](int card) { return gone[size_t(card)]; });
}

}  // namespace Orvane::Game::Lumbrell::DidodIv
