/*
 * Writes a character to a tile's label and to textValue together; the two differ while a character
 * sent by UIController::Push still flies.
 */
#include "minigames/xiehouyu/AnswerTile.h"

#include "minigames/frame/PieceLook.h"

namespace Orvane::Game::Lumbrell::Xiehouyu {

void AnswerTile::SetTextValue(const std::string &text) {
    tx_answer->text = text;
    textValue = text;
}

void AnswerTile::PlayAnim(std::string_view trigger, float speed) {
    animator->Fire(trigger);
    animator->speed = speed;
}

void AnswerTile::PopIn() { Puzzles::PopIn(object, index); }

}  // namespace Orvane::Game::Lumbrell::Xiehouyu
