/*
 * Serves the chests of the daily tasks and the boxes of the sign-in, and credits what comes out of
 * them. GetReward and GetSignReward read the table or ask the server, depending on
 * AppConfig::IsLocal. Claims from both paths meet in BookBox, called directly without a server and
 * through boxDeal with one. It hands the goods to GetReawrd, which parts pieces from what goes
 * into the purse.
 */
#include "hero/daily/HeroReward.h"

#include "data/DBController.h"
#include "data/player/EmpUser.h"
#include "data/purse/EmpResourceAddHelper.h"
#include "foundation/util/AppConstant.h"
#include "foundation/util/TimeHelper.h"
#include "hero/campaign/BagHooks.h"
#include "hero/campaign/Deal.h"
#include "hero/ui/RewardView.h"

namespace Orvane::Game::Lumbrell::Hero {

RECORD(HeroReward);

namespace {

// Asks the server for a source's rewards.
void GetHeroReward(HeroEquipmentSourceType type, std::function<void(HeroRewards &)> callback) {
    AskServer<HeroRewards>(
        {.api = "activity/get_hero_reward", .fields = Form({{"source_type", int(type)}}), .book = std::move(callback)});
}

// Credits what has come out of a box, and marks a chest as emptied. The sign-in's boxes come again, so they stay.
void BookBox(const HeroReward &first, const RewardHelper &reply) {
    RewardHelper::GetReawrd(reply.resp);
    // One row is enough here, since UpdateStatus reaches the others of the same chest by their
    // value.
    if (first.source_type != HeroEquipmentSourceType::DailySign) HeroReward::UpdateStatus(first);
}
const Deal<HeroReward, RewardHelper> boxDeal("reward", "activity/receive_hero_reward", BookBox);

}  // namespace

std::vector<HeroReward> HeroReward::GetHeroRewards(HeroEquipmentSourceType type) {
    return DBController::DB().List<HeroReward>("SELECT * FROM HeroReward WHERE source_type = ? ORDER BY id", type);
}

void HeroReward::UpdateStatus(const HeroReward &row) {
    // Value and source are matched instead of the id, so one call marks each reward of a chest
    // that holds several. UpdateReward marks a single row.
    DBController::DB().Execute("UPDATE HeroReward SET status = ? WHERE value = ? AND source_type = ?", Claimed,
                               row.value, row.source_type);
}

void HeroReward::UpdateReward(const HeroReward &row) {
    DBController::DB().Execute("UPDATE HeroReward SET status = ? WHERE id = ?", Claimed, row.id);
}

void HeroReward::InitAllData(HeroEquipmentSourceType type) {
    const int today = TimeHelper::PlayDay();
    // Chests begin the day as Open, before any points are earned. Whether the points suffice is a
    // separate test, which DayTaskController makes with isReached.
    DBController::DB().Execute("UPDATE HeroReward SET play_d = ?, updated_at = ?, status = ? WHERE source_type = ?",
                               today, today, Open, type);
}

void HeroReward::Insert(HeroReward &row) { DBController::DB().Insert(row); }

std::vector<HeroReward> HeroReward::GetLocalRewards(HeroEquipmentSourceType type) {
    const std::vector<HeroReward> rows = GetHeroRewards(type);
    // An empty list and one from today go back as they are. After a reset the rows in hand still
    // carry the old status, so they are read again.
    if (rows.empty() || rows.front().play_d == TimeHelper::PlayDay()) return rows;
    InitAllData(type);
    return GetHeroRewards(type);
}

HeroRewards HeroReward::GetLocalSignRewards(HeroEquipmentSourceType type) {
    HeroRewards boxes;
    boxes.value = EmpUser::Days();
    // Whole-number division rounds down to the start of the current block. If SignBlock were 30,
    // 37 days would give 30, and the query would take the even values from 32 to 60.
    const int before = boxes.value / SignBlock * SignBlock;
    boxes.rewards = DBController::DB().List<HeroReward>("SELECT * FROM HeroReward WHERE source_type = ? AND value > ? "
                                                        "AND value <= ? AND value % 2 = 0 ORDER BY value, id",
                                                        type, before, before + SignBlock);
    return boxes;
}

void HeroReward::GetReward(HeroEquipmentSourceType type,
                           std::function<void(const std::vector<HeroReward> &)> callback) {
    // A reply is passed on even if its list is empty, whereas an empty table calls nobody.
    if (!AppConfig::IsLocal) return GetHeroReward(type, [callback](HeroRewards &reply) { callback(reply.rewards); });
    if (const std::vector<HeroReward> rows = GetLocalRewards(type); !rows.empty()) callback(rows);
}

void HeroReward::GetSignReward(HeroEquipmentSourceType type, std::function<void(const HeroRewards &)> callback) {
    if (!AppConfig::IsLocal) return GetHeroReward(type, std::move(callback));
    // The test looks at the source's rows as a whole, so the callback still runs when the current
    // block has no boxes.
    if (!GetHeroRewards(type).empty()) callback(GetLocalSignRewards(type));
}

RewardHelper RewardHelper::ReceiveLocally(bool isAd, const std::vector<HeroReward> &models) {
    // The factor is applied here because no server does it. If VideoFactor gave 2, a reward of 20
    // would become 40 after a video and stay 20 without.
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
        // Pieces are not added to the purse. They only set the flag, so the hook for the equipment
        // runs once after the loop, however many pieces came.
        if (HeroReward::IsPiece(item.prop_type)) hasPiece = true;
        else EmpResourceAddHelper::AddItem(item.prop_type, float(item.prop_num));
    }
    if (hasPiece) BagHooks::getHeroEquipments([](bool) {});
}

void RewardHelper::ReceiveHeroReward(bool isAd, const std::vector<HeroReward> &models,
                                     std::function<void(const RewardHelper &)> callback) {
    // The models must not be empty, as both paths take the first one for booking. Locally the rows
    // are marked and booked before the callback runs.
    if (AppConfig::IsLocal) {
        const RewardHelper reply = ReceiveLocally(isAd, models);
        BookBox(models.front(), reply);
        return callback(reply);
    }
    HttpFields fields = Form();
    fields.emplace_back("ids", JoinedIds(models));
    // The server learns of the video here, and BookBox credits the amounts of its reply without
    // multiplying them again.
    fields.emplace_back("watch_ad", isAd ? "1" : "0");
    boxDeal.Ask({.terms = models.front(), .fields = fields, .done = std::move(callback), .isEarned = isAd});
}

}  // namespace Orvane::Game::Lumbrell::Hero
