// The board of a two-part saying: the riddle, a blank for each character of its answer, and the offered characters.
#pragma once

#include <vector>

#include "minigames/frame/PuzzleScreen.h"
#include "minigames/frame/WordBlock.h"
#include "minigames/frame/WordResController.h"
#include "minigames/xiehouyu/BlockAnswerView.h"
#include "minigames/xiehouyu/XiehouyuLevel.h"

namespace Orvane::Game::Lumbrell::Xiehouyu {

class UIController : public Puzzles::PuzzleScreen<UIController, GameSceneType::Xiehouyu> {
public:
    void Created() override;
    // Puts all blanks and options out of use.
    void Init();

    // Shows the riddle of a level, its blanks and its options.
    static void DisplayData(const XiehouyuLevel &level);
    // Reserves the first free blank for an option and sends its character there. The last right one wins the level.
    static void Push(const Ref<BlockAnswerOption> &option);
    // Whether the level is won, but its last character still flies.
    static bool IsWinLanding();
    // Makes all blanks in use normal again, except those that a character is flying to.
    static void ResetAnswerView();
    // Writes the number of the player's level.
    static void LevelValue();

    // Lets a marker fly from the option to the blank, which then takes the character.
    void DisplayAnimate(const Ref<BlockAnswerOption> &option, const Ref<BlockAnswerView> &blank);
    // Once all blanks are filled, wins the level or turns them red.
    void CheckStatus();

    // ---- Buttons: the answer's beginning, the same level anew, the next one without solving this
    void OnHint() override;
    void OnReplay();
    void OnNext();

    Ref<Text> tx_riddle;
    std::vector<Ref<BlockAnswerView>> answerViews;
    std::vector<Ref<BlockAnswerOption>> answerOptions;
    Ref<Object> animateOptionObj;
    std::string answer;

    MORE_FIELDS(PuzzleScreen, tx_riddle, answerViews, answerOptions, animateOptionObj, answer)
    MORE_METHODS(PuzzleScreen, OnReplay, OnNext)
};

class BlockCharacter : public Puzzles::WordBlockOf<UIController> {};
class XiehouyuResController : public Puzzles::WordResController<XiehouyuResController, BlockCharacter> {};

}  // namespace Orvane::Game::Lumbrell::Xiehouyu
