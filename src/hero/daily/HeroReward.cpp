#include "hero/daily/HeroReward.h"

#include <algorithm>

#include "data/DBController.h"
#include "data/player/EmpUser.h"
#include "data/purse/EmpResourceAddHelper.h"
#include "engine/format.h"
#include "foundation/util/AppConstant.h"
#include "foundation/util/TimeHelper.h"
#include "hero/campaign/AskServer.h"
#include "hero/campaign/BagHooks.h"
#include "hero/ui/RewardView.h"

namespace Orvane::Game::Lumbrell::Hero {

RECORD(HeroReward);

namespace {

// Asks the server for a source's rewards.
void GetHeroReward(HeroEquipmentSourceType type, std::function<void(HeroRewards &)> callback) {
    AskServer<HeroRewards>({.api = "activity/get_hero_reward",
                            .fields = Form({{"source_type", int(type)}}),
                            .mode = Asking::Read,
                            .book = std::move(callback)});
}

}  // namespace

std::vector<HeroReward> HeroReward::GetHeroRewards(HeroEquipmentSourceType type) {
    return DBController::DB().List<HeroReward>("SELECT * FROM HeroReward WHERE source_type = ? ORDER BY id", type);
}

void HeroReward::UpdateStatus(const HeroReward &row) {
    DBController::DB().Execute("UPDATE HeroReward SET status = ? WHERE value = ? AND source_type = ?", Claimed,
                               row.value, row.source_type);
}

void HeroReward::UpdateReward(const HeroReward &row) {
    DBController::DB().Execute("UPDATE HeroReward SET status = ? WHERE id = ?", Claimed, row.id);
}

void HeroReward::InitAllData(HeroEquipmentSourceType type) {
    const int today = TimeHelper::PlayDay();
    DBController::DB().Execute("UPDATE HeroReward SET play_d = ?, updated_at = ?, status = ? WHERE source_type = ?",
                               today, today, Open, type);
}

void HeroReward::Insert(HeroReward &row) { DBController::DB().Insert(row); }

std::vector<HeroReward> HeroReward::GetLocalRewards(HeroEquipmentSourceType type) {
    const std::vector<HeroReward> rows = GetHeroRewards(type);
    if (rows.empty() || rows.front().play_d == TimeHelper::PlayDay()) return rows;
    InitAllData(type);
    return GetHeroRewards(type);
}

HeroRewards HeroReward::GetLocalSignRewards(HeroEquipmentSourceType type) {
    HeroRewards boxes;
    boxes.value = EmpUser::Days();
    const int before = boxes.value / SignBlock * SignBlock;
    boxes.rewards = DBController::DB().List<HeroReward>("SELECT * FROM HeroReward WHERE source_type = ? AND value > ? "
                                                        "AND value <= ? AND value % 2 = 0 ORDER BY value, id",
                                                        type, before, before + SignBlock);
    return boxes;
}

void HeroReward::GetReward(HeroEquipmentSourceType type,
                           std::function<void(const std::vector<HeroReward> &)> callback) {
    if (!AppConfig::IsLocal) return GetHeroReward(type, [callback](HeroRewards &reply) { callback(reply.rewards); });
    if (const std::vector<HeroReward> rows = GetLocalRewards(type); !rows.empty()) callback(rows);
}

void HeroReward::GetSignReward(HeroEquipmentSourceType type, std::function<void(const HeroRewards &)> callback) {
    if (!AppConfig::IsLocal) return GetHeroReward(type, std::move(callback));
    if (!GetHeroRewards(type).empty()) callback(GetLocalSignRewards(type));
}

std::string RewardHelper::Ids(const std::vector<HeroReward> &models) {
    std::vector<std::string> ids;
    for (const HeroReward &model : models)
        if (const std::string id = std::to_string(model.id); std::ranges::find(ids, id) == ids.end()) ids.push_back(id);
    return Join(ids, ",");
}

RewardHelper RewardHelper::ReceiveLocally(bool isAd, const std::vector<HeroReward> &models) {
    const int factor = isAd ? RewardView::VideoFactor() : 1;
    RewardHelper reply;
    for (const HeroReward &model : models) {
        HeroReward::UpdateReward(model);
        reply.resp.push_back({model.prop_type, model.prop_num * factor});
    }
    return reply;
}

void RewardHelper::GetReawrd(const std::vector<RewardResp> &list) {
    bool hasPiece = false;
    for (const RewardResp &item : list) {
        if (HeroReward::IsPiece(item.prop_type)) hasPiece = true;
        else EmpResourceAddHelper::AddItem(item.prop_type, float(item.prop_num));
    }
    if (hasPiece) BagHooks::getHeroEquipments([](bool) {});
}

void RewardHelper::ReceiveHeroReward(bool isAd, const std::vector<HeroReward> &models,
                                     std::function<void(const RewardHelper &)> callback) {
    const auto book = [callback = std::move(callback)](const RewardHelper &reply) {
        GetReawrd(reply.resp);
        callback(reply);
    };
    if (AppConfig::IsLocal) return book(ReceiveLocally(isAd, models));
    HttpFields fields = Form();
    fields.emplace_back("ids", Ids(models));
    fields.emplace_back("watch_ad", isAd ? "1" : "0");
    AskServer<RewardHelper>({.api = "activity/receive_hero_reward", .fields = fields, .book = book});
}

}  // namespace Orvane::Game::Lumbrell::Hero
