// The loading dialog before the sentences.
#pragma once

#include "minigames/frame/LevelPreLoader.h"
#include "minigames/sentence/SentenceLevelHelper.h"

namespace Orvane::Game::Lumbrell::Sentence {

class SentencePreLoadController : public Puzzles::LevelPreLoader<SentencePreLoadController, SentenceLevelHelper> {
public:
    static constexpr std::string_view Template = "SentencePreLoadController";
};

}  // namespace Orvane::Game::Lumbrell::Sentence
