// Tools that developers put into a scene to work on word lists. Players' devices don't have these lists.
#pragma once

#include <vector>

#include "engine/draw.h"

namespace Orvane::Game::Lumbrell {

// Keeps the idioms of the dictionary text "txt_path1.txt" and drops the rest.
class TextHelper : public Component {
public:
    // Rewrites that file.
    void FirstFrame() override;
    // Writes "questions.txt" into "txt_questions33.txt", with a picture's file name behind every question of kind 3.
    static void LoadQuestions();
    // The names of the pictures for those questions.
    static std::vector<std::string> GetFiles();
};

// Draws a cloud of random points.
class Run : public Component {
public:
    // Draws them.
    void FirstFrame() override;
    // Milliseconds since 1970.
    static std::string GetTimeStamp();
};

}  // namespace Orvane::Game::Lumbrell
