/*
 * Keeps rewards as database rows until they are paid out. Keep inserts a row and hands back its
 * id, Take deletes it, and PayAll passes each leftover to the function registered under the row's
 * payer name. Payers must be registered before PayAll runs.
 */
#include "data/purse/UnclaimedReward.h"

#include <map>

#include "data/DBController.h"
#include "engine/log.h"
#include "foundation/ui/Toast.h"

namespace Orvane::Game::Lumbrell {

RECORD(UnclaimedReward);

namespace {

// The payers by name.
std::map<std::string, UnclaimedReward::Payer> &Payers() {
    static std::map<std::string, UnclaimedReward::Payer> payers;
    return payers;
}

}  // namespace

// emplace keeps the first function given for a name; a second one under it is ignored.
void UnclaimedReward::AddPayer(const std::string &name, Payer pay) { Payers().emplace(name, pay); }

int64_t UnclaimedReward::Keep(const std::string &payer, const std::string &content) {
    UnclaimedReward reward{.payer = payer, .content = content};
    DBController::DB().Insert(reward);
    return reward.id;
}

bool UnclaimedReward::Take(int64_t id) { return DBController::DB().Delete(UnclaimedReward{.id = id}); }

void UnclaimedReward::PayAll() {
    bool hasPaid = false;
    for (const UnclaimedReward &reward : DBController::DB().All<UnclaimedReward>()) {
        // Deleted before paying, so a payer that throws is not run again for the same row.
        Take(reward.id);
        hasPaid |= Log::Guard("an unclaimed reward", [&] { Payers().at(reward.payer)(reward.content); });
    }
    if (hasPaid) Toast::Show("上次未领的奖赏已入国库！", 3);
}

void UnclaimedReward::Reset() { DBController::DB().Execute("DELETE FROM UnclaimedReward"); }

}  // namespace Orvane::Game::Lumbrell
