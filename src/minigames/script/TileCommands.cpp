// How play scripts play the tiles, all by real taps:
//
//     tiles level 12        puts the player on a level, for the next scene
//     tiles deal            taps "again" until the careful player can win the deal
//     tiles play [20]       the careful player's taps on a fresh deal, or only the first so many
//     tiles lose            takes free cards that match least, until the tray is full
#include <algorithm>
#include <stdexcept>

#include "engine/game.h"
#include "engine/hand.h"
#include "minigames/sheep/CarefulPlayer.h"
#include "minigames/sheep/Faces.h"
#include "minigames/sheep/MapController.h"
#include "minigames/sheep/SheepLevel.h"
#include "minigames/sheep/SlotContainerController.h"

namespace Orvane::Game::Lumbrell::DidodIv {

namespace {

// Until the cards have popped in.
constexpr float SettleSeconds = 0.5f;

// The cards that lie on the board.
BlockCards BoardCards() {
    if (!MapController::Get()) throw std::runtime_error("there is no board here");
    return WithoutEmpty(MapController::Get()->blockCards);
}

// How the careful player would play these cards.
CarefulPlayer::Game Foresee(const BlockCards &cards) {
    std::vector<CardSpot> spots;
    std::vector<BlockCardType> faces;
    for (const Ref<BlockCard> &card : cards) {
        spots.push_back(card->Spot());
        faces.push_back(card->cardType);
    }
    return CarefulPlayer(spots).Play(faces);
}

// Taps a card, which has to leave the board.
Routine Take(Ref<BlockCard> card) {
    if (!Hand::Reaches(card->Position())) throw std::runtime_error("the card " + card->Name() + " is out of reach");
    co_await Hand::TapWorld(card->Position());
    co_await NextFrame{};
    if (card->status != BlockCardStatus::Moving) throw std::runtime_error("the card " + card->Name() + " stays");
}

// Begins again until the deal is one that the careful player wins.
Routine FindDeal() {
    constexpr int MostDeals = 60;
    for (int deals = 1; !Foresee(BoardCards()).won; ++deals) {
        if (deals == MostDeals) throw std::runtime_error("no deal of this board was won");
        co_await ScriptLine("tap again");
        co_await ScriptLine("wait 0.1");
    }
}

// Makes the careful player's taps: all, or as many as the line's second word says.
Routine PlayCarefully(std::vector<std::string> words) {
    co_await Unscaled{SettleSeconds};
    const BlockCards cards = BoardCards();
    CarefulPlayer::Cards taps = Foresee(cards).taps;
    if (words.size() > 1) taps.resize(std::min(std::stoul(words[1]), taps.size()));
    for (const int number : taps) co_await Take(cards[size_t(number)]);
}

// How soon a card would help to empty the tray; a covered one comes last.
int Helpfulness(const Ref<BlockCard> &card) {
    if (card->IsMasked()) return MatchSize;
    const BlockCards &held = SlotContainerController::Get()->blockCards;
    return int(std::ranges::count(held, card->cardType, [](const Ref<BlockCard> &other) { return other->cardType; }));
}

// Fills the tray.
Routine PlayBadly() {
    co_await Unscaled{SettleSeconds};
    while (SlotContainerController::Get()->blockCards.size() < TraySize) {
        const BlockCards cards = BoardCards();
        if (cards.empty()) throw std::runtime_error("this deal could not be lost");
        co_await Take(std::ranges::min(cards, {}, Helpfulness));
    }
}

// Puts the player on a level.
void SetLevel(int lv) {
    SheepLevel::Reset();
    SheepUser::Data().lv = lv;
    SheepUser::Update();
}

// Does what a line of a script says.
Routine Command(std::vector<std::string> words) {
    const std::string what = words.at(0);
    if (what == "deal") return FindDeal();
    if (what == "play") return PlayCarefully(words);
    if (what == "lose") return PlayBadly();
    if (what != "level") throw std::runtime_error("tiles level, tiles deal, tiles play or tiles lose");
    SetLevel(std::stoi(words.at(1)));
    return {};
}

const ScriptRoutineEntry command("tiles", Command);

}  // namespace

}  // namespace Orvane::Game::Lumbrell::DidodIv
