// The screen around the grid of the odd character, with this puzzle's block and registry.
#pragma once

#include "minigames/frame/PuzzleScreen.h"
#include "minigames/frame/WordBlock.h"
#include "minigames/frame/WordResController.h"

namespace Orvane::Game::Lumbrell::Difference {

// This puzzle has no game type of its own.
class UIController : public Puzzles::PuzzleScreen<UIController, GameSceneType::Sentence> {};
class BlockCharacter : public Puzzles::WordBlockOf<UIController> {};
class SentenceResController : public Puzzles::WordResController<SentenceResController, BlockCharacter> {};

}  // namespace Orvane::Game::Lumbrell::Difference
