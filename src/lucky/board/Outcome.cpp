/*
 * Books the end of a run and prepares what may follow it. A failed run can be revived through
 * OfferRevive and then Revive with the gold it named; a successful one can go on through Continue,
 * which only queues dialogs.
 */
#include "lucky/board/Outcome.h"

#include "engine/format.h"
#include "lucky/board/GameController.h"
#include "lucky/records/LuckyLevelHelper.h"
#include "lucky/records/LuckyUser.h"

namespace Orvane::Game::Lumbrell::Lucky {

namespace {

// Books the run with the level and the server.
void Save(bool isSuccessed) {
    LuckyLevel::Save(isSuccessed, LuckyLevel::CurrentLevelId(), LuckyLevelHelper::CurrentPayIndex(),
                     LuckyUser::MoneyTotal, LuckyLevel::Open);
}

}  // namespace

void Outcome::Failed() { Save(false); }

std::optional<Outcome::Revival> Outcome::OfferRevive() {
    if (!LuckyLevel::IsReviveAd()) return {};
    LuckyLevel::AddReviveAd(1);
    const RandomData terms = LuckyLevelHelper::CurrentSpinRevive().value_or(RandomData());
    // Terms of 0 or -1 stand for the rent that is due. With a rent of 50 and no text, the result
    // reads "复活奖励<50金币>", and a -1 inside a given text becomes 50.
    const int gold = terms.gold == 0 || terms.gold == -1 ? LuckyLevelHelper::CurrentPayMoney() : terms.gold;
    std::string text = terms.info.empty() ? "复活奖励" : terms.info;
    if (text.find("金币") == std::string::npos) text = Format("{0}<{1}金币>", text, gold);
    return Revival{gold, Replace(text, "-1", std::to_string(gold))};
}

void Outcome::Revive(int gold) {
    // The status comes first, since a run that is over refuses changes. The purse is emptied
    // before the gold is added, so the two do not sum up.
    GameController::ResetStatus();
    LuckyUser::CleanMoney();
    LuckyUser::AddMoney(gold);
    LuckyLevelHelper::OnPay(true);
}

void Outcome::Successed() {
    LuckyLevelHelper::OnSuccessed();
    Save(true);
}

bool Outcome::IsComplete() { return LuckyLevelHelper::IsFinshedLevel() && LuckyLevelHelper::IsFinshedTarget(); }

void Outcome::Continue() {
    using enum PopDialogType;
    for (const PopDialogType dialog : {SpinInfos, SelectSymbol, SelectItem})
        GameController::Get()->AddPopQueue(dialog, 1);
}

}  // namespace Orvane::Game::Lumbrell::Lucky
