// The course of a sentence: its phrases are dealt in random rows, and judged once the last is tapped.
#pragma once

#include <vector>

#include "minigames/frame/PuzzleController.h"
#include "minigames/sentence/BlockPhrase.h"
#include "minigames/sentence/SentenceLevel.h"

namespace Orvane::Game::Lumbrell::Sentence {

class GameController : public Puzzles::PuzzleGame<GameController, SentenceLevel> {
public:
    GameController() : PuzzleGame({.gameType = GameSceneType::Sentence}) {}
    void FirstFrame() override;

    // Deals the level that the player is on.
    void Init();
    // Whether all phrases are tapped, in the right order.
    static bool IsSolved();

    // ---- One row of blocks, while one, two, or three and more are left. A wide block ends its row early.
    void Display1(float row);
    void Display2(float row);
    void Display3(float row);

    // The blocks that have no place yet.
    std::vector<Ref<BlockPhrase>> blockPhrases;

protected:
    bool Deal() override;
    void Judge() override;
    void ShowResult() override;

private:
    // Gives every block its place, row by row.
    void FillRows();
    // One of the blocks that are left.
    Ref<BlockPhrase> RandomBlock() const;
    // Puts a block into a row and lets it appear.
    void Place(Ref<BlockPhrase> block, float x, float row);

    // The part of the world that the rows take.
    Area board;
};

}  // namespace Orvane::Game::Lumbrell::Sentence
