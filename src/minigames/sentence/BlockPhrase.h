// A phrase on its block. A tap writes it into the answer line.
#pragma once

#include "minigames/frame/WordBlock.h"
#include "minigames/frame/WordResController.h"
#include "minigames/sentence/UIController.h"

namespace Orvane::Game::Lumbrell::Sentence {

class BlockPhrase : public Puzzles::WordBlockOf<UIController> {
public:
    void Tapped(Vec2 world) override;

    static Colour DefaultColor() { return df_color; }
    // Paints the text in its usual colour again.
    void SetDefaultColor() { tx_phrase->colour = df_color; }
    // Rewinds whatever moves the block.
    void BackgroundBlinkStop();
};

class SentenceResController : public Puzzles::WordResController<SentenceResController, BlockPhrase> {};

}  // namespace Orvane::Game::Lumbrell::Sentence
