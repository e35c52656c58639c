// What the boxes of the sign-in and the chests of the two task lists hold.
#pragma once

#include <functional>
#include <string>
#include <vector>

#include "hero/data/HeroEquipment.h"

namespace Orvane::Game::Lumbrell::Hero {

// So many of a thing.
struct RewardExtra {
    BlockPropType prop_type{};
    int prop_num = 0;
    FIELDS(prop_type, prop_num)
};
using RewardResp = RewardExtra;

class HeroRewards;

class HeroReward : public BaseModel {
public:
    static constexpr int Locked = -1, Open = 0, Claimed = 1;
    // The sign-in's boxes come again after so many days.
    static constexpr int SignBlock = 10;

    // The days or points at which its box opens; rows of one value lie in one box.
    int value = 0;
    HeroEquipmentSourceType source_type{};
    BlockPropType prop_type{};
    int prop_num = 0, status = 0;
    std::string info;
    // What a pack of papers or a random piece turns out to be; only the server says that.
    std::vector<RewardExtra> extra;
    int play_d = 0, updated_at = 0, created_at = 0;

    MORE_FIELDS(BaseModel, value, source_type, prop_type, prop_num, status, info, extra, play_d, updated_at, created_at)
    MORE_NOT_STORED(BaseModel, extra)
    KEY(id)

    // Whether a kind stands for a pack of papers.
    static constexpr bool IsPack(BlockPropType type) {
        return type >= BlockPropType::PaperStart && type <= BlockPropType::PaperEnd;
    }
    // Whether a kind is a piece of equipment, which only the server can give.
    static constexpr bool IsPiece(BlockPropType type) {
        return type == BlockPropType::RandPerfectEq || type >= BlockPropType::EquipmentStart;
    }
    // What it holds, unpacked.
    std::vector<RewardExtra> Contents() const {
        std::vector<RewardExtra> contents = extra.empty() ? std::vector<RewardExtra>{{prop_type, prop_num}} : extra;
        std::erase_if(contents, [](const RewardExtra &item) { return item.prop_num < 1; });
        return contents;
    }

    // ---- The table
    // The rows of a source.
    static std::vector<HeroReward> GetHeroRewards(HeroEquipmentSourceType type);
    // Marks all rows in the box of this one as claimed.
    static void UpdateStatus(const HeroReward &row);
    // Marks this row as claimed.
    static void UpdateReward(const HeroReward &row);
    // Opens a source's rows again for today.
    static void InitAllData(HeroEquipmentSourceType type);
    // Adds a row.
    static void Insert(HeroReward &row);

    // ---- Fetching. A failure is toasted and calls nobody.
    // The rewards of a source.
    static void GetReward(HeroEquipmentSourceType type, std::function<void(const std::vector<HeroReward> &)> callback);
    // The sign-in's boxes with the number of days signed.
    static void GetSignReward(HeroEquipmentSourceType type, std::function<void(const HeroRewards &)> callback);
    // Without a server: a source's rows, opened again on a new play day.
    static std::vector<HeroReward> GetLocalRewards(HeroEquipmentSourceType type);
    // Without a server: the five boxes of the present block of days.
    static HeroRewards GetLocalSignRewards(HeroEquipmentSourceType type);
};

// The server's list of a source's rewards.
class HeroRewards : public BaseModel {
public:
    std::vector<HeroReward> rewards;
    // The days signed, or the points gathered.
    int value = 0;

    MORE_FIELDS(BaseModel, rewards, value)
};

// The server's answer to a claim.
class RewardHelper : public BaseModel {
public:
    // What has come: unpacked, and multiplied after a video.
    std::vector<RewardResp> resp;

    MORE_FIELDS(BaseModel, resp)

    // Claims the rewards of one box and books what comes; only then is the callback called.
    static void ReceiveHeroReward(bool isAd, const std::vector<HeroReward> &models,
                                  std::function<void(const RewardHelper &)> callback);
    // Without a server: marks the rows, and answers as it would.
    static RewardHelper ReceiveLocally(bool isAd, const std::vector<HeroReward> &models);
    // Adds items to the purse, and fetches the equipment when there is a piece among them.
    static void GetReawrd(const std::vector<RewardResp> &list);
};

}  // namespace Orvane::Game::Lumbrell::Hero
