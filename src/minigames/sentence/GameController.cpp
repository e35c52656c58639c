/*
 * Deals the phrases of the current level in rows and judges the line that the taps have made. Deal
 * turns each phrase into a block, and FillRows hands the blocks out until blockPhrases is empty.
 * That list is the shared state: the row methods pick from it, and Place takes from it. Judge
 * waits for the last phrase and then sets the status by IsSolved.
 */
#include "minigames/sentence/GameController.h"

#include "engine/time.h"
#include "minigames/frame/PieceLook.h"
#include "minigames/frame/Stage.h"
#include "minigames/sentence/GameOverController.h"

namespace Orvane::Game::Lumbrell::Sentence {

COMPONENT_NAMED(GameController, "Sentence.GameController");

namespace {

// The height of the first row, and the space between two blocks.
constexpr float TopRow = 2, Gap = 0.2f;

// Whether a block is too wide to share its row with two others.
bool IsWide(const Ref<BlockPhrase> &block) { return block->Width() > 4; }

// How far apart the middles of two neighbours are.
float Pitch(const Ref<BlockPhrase> &a, const Ref<BlockPhrase> &b) { return a->Width() / 2 + b->Width() / 2 + Gap; }

}  // namespace

void GameController::FirstFrame() {
    Init();
    BeginPlaying();
}

void GameController::Init() {
    if (!LoadLevel()) return;
    UIController::LevelInfo();
    OnPlay();
}

bool GameController::Deal() {
    if (!_currentLevel || _currentLevel->question.empty()) return false;
    UIController::CleanPanent();
    blockPhrases.clear();
    for (const std::string &phrase : _currentLevel->Phrases()) {
        const Ref<BlockPhrase> block = SentenceResController::GetBlockPhrase();
        block->Display(phrase, int(blockPhrases.size()));
        blockPhrases.push_back(block);
    }
    FillRows();
    return true;
}

void GameController::FillRows() {
    // At least 2 wide, however narrow the blocks are; Place only widens it.
    board = {-1, TopRow, 1, TopRow + Puzzles::PlateHeight / 2};
    // Ends because each of the row methods places at least one block, and Place takes it off the
    // list.
    for (float row = 0; !blockPhrases.empty(); ++row) {
        if (blockPhrases.size() >= 3) Display3(row);
        else if (blockPhrases.size() == 2) Display2(row);
        else Display1(row);
    }
    Puzzles::Stage::Show(board);
}

void GameController::Display1(float row) {
    if (!blockPhrases.empty()) Place(blockPhrases.front(), 0, row);
}

void GameController::Display2(float row) {
    if (blockPhrases.size() != 2) return;
    const Ref<BlockPhrase> left = blockPhrases[0], right = blockPhrases[1];
    if (IsWide(left)) return Place(left, 0, row);
    // Widths 2 and 3 give middles at -1.1 and 1.6, so the edges at -0.1 and 0.1 leave the gap
    // around x = 0.
    Place(left, -(left->Width() + Gap) / 2, row);
    // A wide right block stays in the list, and the next row centres it through Display1.
    if (!IsWide(right)) Place(right, (right->Width() + Gap) / 2, row);
}

void GameController::Display3(float row) {
    if (blockPhrases.size() < 3) return;
    const Ref<BlockPhrase> middle = RandomBlock();
    Place(middle, 0, row);
    if (IsWide(middle)) return;
    const Ref<BlockPhrase> left = RandomBlock();
    Place(left, -Pitch(middle, left), row);
    if (IsWide(left)) return;
    const Ref<BlockPhrase> right = RandomBlock();
    if (!IsWide(right)) Place(right, Pitch(middle, right), row);
}

Ref<BlockPhrase> GameController::RandomBlock() const { return Random::Pick(blockPhrases); }

// Takes the block by value: Display1 passes an element of blockPhrases, which the erase below
// would change under a reference.
void GameController::Place(Ref<BlockPhrase> block, float x, float row) {
    const float y = TopRow - row;
    std::erase(blockPhrases, block);
    block->SetPosition({x, y});
    block->Display();
    board.left = std::min(board.left, x - block->Width() / 2);
    board.right = std::max(board.right, x + block->Width() / 2);
    board.bottom = y - Puzzles::PlateHeight / 2;
}

// Only the joined text counts, so two equal phrases may be tapped in either order.
bool GameController::IsSolved() {
    // The row that was dealt: a late download may have changed the one in the table.
    return UIController::PhraseCount() == 0 && UIController::TextValue() == _currentLevel->answer;
}

void GameController::Judge() {
    if (UIController::PhraseCount() > 0) return;
    SetStatus(IsSolved() ? GameStatus::GameoverSuccessed : GameStatus::GameoverFailed);
}

void GameController::ShowResult() { GameOverController::Get()->Show(true); }

}  // namespace Orvane::Game::Lumbrell::Sentence
