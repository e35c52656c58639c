// How far the player has come in the challenge, and what the running attempt has collected. The table has one row.
#pragma once

#include <optional>
#include <string>
#include <vector>

#include "engine/fields.h"

namespace Orvane::Game::Lumbrell::Challenge {

class ChallengeLevel {
public:
    int64_t id = 0;
    int level_id = 0;
    // The level to play and the idioms that it asks for; the highest level whose prize was given.
    int lv = 0, idiom_num = 0, best_lv = 0;
    int play = 0, successed = 0, failed = 0;
    // Of the running attempt.
    float gold = 0, food = 0, area = 0;
    int finished_num = 0, earn_gold = 0, earn_area = 0;
    // The prize that waits in the hall after this level.
    float reward_gold = 0, reward_food = 0;
    // `pos` is the start cell as "x,y".
    std::string info, note, pos, king_pos;

    FIELDS(id, level_id, idiom_num, lv, best_lv, play, gold, food, area, earn_gold, earn_area, reward_gold, reward_food,
           successed, failed, info, note, pos, king_pos, finished_num)
    KEY(id)

    static inline int start_x = 0, start_y = 0, item_num = 0;

    // ---- The row
    // As it was last read; read now while there is none.
    static std::optional<ChallengeLevel> &CurrentLevel();
    // Reads it afresh.
    static std::optional<ChallengeLevel> &CurrentLevelData();
    // Every row.
    static std::vector<ChallengeLevel> GetLevels();
    // Writes it.
    static void Update();

    // ---- Beginnings and ends
    // Forgets what the last attempt collected.
    static void Reset();
    // Forgets gold, earnings and idioms in the table only.
    static void Restart();
    // Sets the start cell, and empties gold and land.
    static void Init();
    // Books an attempt. A success leads to the next level, and its first one leaves a prize in the hall.
    static void UpdateChallengeStatus(bool isSuccess);

    // ---- The running attempt. Without a row, readers give 0 and writers do nothing; writers save.
    // The gold collected.
    static float Gold() { return CurrentLevel() ? CurrentLevel()->gold : 0; }
    // The food harvested.
    static float Food() { return CurrentLevel() ? CurrentLevel()->food : 0; }
    // The land collected.
    static float GetArea() { return CurrentLevel() ? CurrentLevel()->area : 0; }
    // Adds gold.
    static void AddGold(float amount);
    // Takes gold.
    static void UseGold(float amount) { AddGold(-amount); }
    // Adds food.
    static void AddFood(float amount);
    // Adds land.
    static void AddArea(float amount);
    // The level's number.
    static int CurrentLevelId() { return CurrentLevel() ? CurrentLevel()->lv : 0; }
    // The idioms to chain.
    static int IdiomNum() { return CurrentLevel() ? CurrentLevel()->idiom_num : 0; }
    // Those that are chained.
    static int IdiomFinishedNum() { return CurrentLevel() ? CurrentLevel()->finished_num : 0; }
    // Whether that is enough.
    static bool IsFinishedIdiom() { return IdiomFinishedNum() >= IdiomNum(); }
};

}  // namespace Orvane::Game::Lumbrell::Challenge
