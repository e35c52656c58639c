// A player without a screen: it is the board's view, answers each dialog at once, and spins when it may.
#pragma once

#include <vector>

#include "lucky/board/BoardView.h"
#include "lucky/board/Offer.h"
#include "lucky/players/Audit.h"

namespace Orvane::Game::Lumbrell::Lucky {

class ScriptedPlayer : public Component, public BoardView {
public:
    // One picks at random; the other picks what fits its symbols, skips what is too weak, and spends its tokens.
    enum class Style { Random, Thoughtful };

    // How a run went.
    struct Result {
        bool hasEnded = false, hasWon = false;
        int spins = 0;
        // All gold of the run at each rent that was paid.
        std::vector<int> earned;
        // What its spins have booked and not carried out.
        Audit::Findings dropped;
    };

    // Stores the player's row and a shipped level as the server would send them, and cuts the line to the server.
    static void PrepareLevel(int lv);
    // Plays the prepared level in a scene without views, until the run ends or an hour of game time has passed.
    static Result Play(int lv, Style style, uint64_t seed);

    // Fills the table of dialogs.
    void Created() override;
    // Audits a spin that has ended, and spins when it may.
    void Frame() override;
    // Tells the audit.
    void GoldRefused(const BlockSymbol &cell, const EnhanceData &data) override { audit.NoteRefusal(cell, data); }

private:
    // Follows the running spin, and at its end adds what it has dropped to the result.
    void WatchSpin();
    // Answers a request for an offer.
    void OnOffer(const PopDialogTypeEx &request);
    // The choice of an offer that is worth most, and its worth.
    static std::pair<PropType, float> Best(const Offer &offer);
    // Answers the bill.
    void OnBill();
    // Plays on after the last rent while a target is missing.
    void OnSuccess();
    // Uses up items, and spends remove tokens on the weakest symbol.
    void Tidy() const;

    int level = 1;
    Style style = Style::Random;
    Result result;
    Audit audit;
    bool isWatching = false;
};

}  // namespace Orvane::Game::Lumbrell::Lucky
