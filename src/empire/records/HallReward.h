// Prizes from other modes that wait in the hall until they are collected.
#pragma once

#include <optional>
#include <string>

#include "engine/fields.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

ENUM(RewardType, Empty = 0, IdiomChallenge = 1, Defense = 2, Miner = 3, Enemy = 4, EnemyCamp = 5, Train = 6)

class HallReward {
public:
    int64_t id = 0;
    int reward_id = 0;
    RewardType type{};
    std::string title, info, name;
    float food = 0, gold = 0;
    int lv = 0;
    // -1 waiting, 1 collected.
    int status = -1;
    int created_at = 0, updated_at = 0;

    FIELDS(id, reward_id, type, title, info, name, food, gold, lv, status, created_at, updated_at)
    KEY(reward_id)

    // Stores a waiting prize; only those of challenge, defence and mine keep a title and their amounts.
    static void AddReward(RewardType rewardType, int lv, float gold, float food);
    // The oldest waiting prize of the idiom challenge.
    static std::optional<HallReward> GetIdiomChallengeReward();
    // The oldest waiting prize of the defence.
    static std::optional<HallReward> GetDefenseReward();
    // The oldest waiting prize of the mine.
    static std::optional<HallReward> GetMinerReward();
    // Marks a prize as collected.
    static void Finished(HallReward &reward);
    // Writes the row.
    static void Update(const HallReward &reward);
    // Deletes every prize.
    static void Reset();
};

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
