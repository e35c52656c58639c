/*
 * Lists the debts that are due and settles the chosen one, from the treasury or for a video.
 * GetDebitsData is the hub: it rereads the debts, keeps a copy of the chosen one in debit and
 * redraws the details, and both ways of settling refresh through it. Repaying and the video do
 * nothing while debit is empty. The repay button and the one for help replace each other through
 * OfferRepayment.
 */
#include "court/ui/loans/DueDebitInfosController.h"

#include <algorithm>
#include <string>
#include <vector>

#include "app/ads/Ad.h"
#include "app/ads/AdHelper.h"
#include "app/menus/Menus.h"
#include "court/events/DebitPayBackEmpEventHelper.h"
#include "court/ui/loans/ItemViewDueDebit.h"
#include "court/ui/loans/Loans.h"
#include "data/modes/CourtTypes.h"
#include "empire/records/HallDebit.h"
#include "empire/records/HallMessage.h"
#include "empire/records/PlainNumber.h"
#include "empire/records/TaskHelper.h"
#include "empire/sim/LogicFinanceController.h"
#include "engine/format.h"
#include "foundation/ui/Toast.h"
#include "foundation/util/CourtStatus.h"
#include "foundation/util/Utils.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru::Debits {

COMPONENT_NAMED(DueDebitInfosController, "ZurezaDeru.DueDebitInfosController");

namespace {

// The debts that videos may still end today.
int VideosLeft() {
    constexpr int PerDay = 3;
    const std::optional<Ad> today = Ad::GetDayAd(AdUserActionType::DebitPayment);
    // A day without a record counts as no videos: none leaves 3, two leave 1. The lower bound
    // keeps a count above 3 from giving a negative number.
    return std::max(0, PerDay - (today ? today->num : 0));
}

// Counts a video that has ended a debt.
void CountVideo() {
    std::optional<Ad> today = Ad::GetDayAd(AdUserActionType::DebitPayment);
    if (!today) return Ad::Add(AdUserActionType::DebitPayment, 0);
    ++today->num;
    // The record in hand is a copy, so the raised count has to be handed back.
    Ad::Update(*today);
}

// Tells of a repayment, in a message and a toast.
void Announce(const HallDebitHistory &debt, Sum paid) {
    const std::string food = PlainNumber(paid.food), gold = PlainNumber(paid.gold);
    // The wording for both goods is the default; a debt of one kind replaces it below, so that the
    // other good is not mentioned.
    std::string text = Format("已经偿还{0}债务,粮食{1},黄金{2}", debt.country, food, gold);
    if (debt.type == DebitType::Food) text = Format("已经偿还{0}债务,粮食{1}", debt.country, food);
    if (debt.type == DebitType::Gold) text = Format("已经偿还{0}债务,黄金{1}", debt.country, gold);
    HallMessage::Add(text);
    Toast::Show(text, 2);
}

// Pays a lender through the treasury.
void PayLender(DebitType kind, Sum due) {
    constexpr auto Purpose = FinanceType::DebitRepayment;
    constexpr auto Payer = BlockOfficerType::HuangDi;
    // The kind decides which goods are booked. Pay takes gold before grain, the reverse of the
    // order in Sum.
    if (kind == DebitType::Food) LogicFinanceController::PayFood(Purpose, Payer, due.food);
    else if (kind == DebitType::Gold) LogicFinanceController::PayGold(Purpose, Payer, due.gold);
    else LogicFinanceController::Pay(Purpose, Payer, due.gold, due.food);
}

// Ends one debt for a video that was watched.
void LetOff(const HallDebitHistory &debt) {
    CountVideo();
    // Only this one debt ends, so the sum told is its own loan with interest. OnRepayment, by
    // contrast, ends all debts to the lender.
    Announce(debt, WithInterest({debt.food, debt.gold}, debt));
    DebitPayBackEmpEventHelper::CompleteDebit(debt);
}

}  // namespace

void DueDebitInfosController::Show() {
    BaseDialogController::Show();
    GetDebitsData(0);
}

void DueDebitInfosController::GetDebitsData(int id) {
    const std::vector<HallDebitHistory> debts = HallDebitHistory::GetDueDebits();
    // An id outside the list leaves nothing chosen. That covers 0 in an empty list, and also a
    // negative id, which becomes a huge number as size_t.
    debit = size_t(id) < debts.size() ? std::optional(debts[size_t(id)]) : std::nullopt;
    tx_debt->text = DebtLine();
    list->Fill(int(debts.size()), [debts, id](const Ref<Object> &made, int index) {
        const Ref<ItemViewDueDebit> cell = made->Get<ItemViewDueDebit>();
        cell->index = index;
        cell->LoadData(debts[size_t(index)], index == id);
    });
    // Comes after debit is set, since the details are drawn from it.
    Display();
}

void DueDebitInfosController::Display() {
    detailObj->SetActive(debit.has_value());
    if (!debit) return;
    const Sum owed = Owed(debit->debit_id);
    const Sum due = AmountDue(*debit);
    tx_creditor->text = debit->country;
    tx_gold->text =
        Format("黄金:{0}（利息:{1}）", Utils::FamatDebit(due.gold), Utils::FamatDebit(due.gold - owed.gold));
    tx_food->text =
        Format("粮草:{0}（利息:{1}）", Utils::FamatDebit(due.food), Utils::FamatDebit(due.food - owed.food));
    // Each row is hidden only when the debt is purely of the other good, so a mixed debt shows
    // both.
    itemViewGold->SetActive(debit->type != DebitType::Food);
    itemViewFood->SetActive(debit->type != DebitType::Gold);
    tx_adNum->text = Format("还剩{0}次", VideosLeft());
    // Brings the repay button back if an earlier attempt had found the treasury short.
    OfferRepayment(true);
}

void DueDebitInfosController::OfferRepayment(bool isOffered) {
    btnRepayment->SetActive(isOffered);
    btnResourceEmpty->SetActive(!isOffered);
}

void DueDebitInfosController::OnRepayment() {
    if (!debit) return;
    const Sum due = AmountDue(*debit);
    // Tested before anything is paid, so a shortage leaves both the treasury and the debts
    // untouched.
    if (!CanPay(due)) {
        Toast::Show("当前国库资源不足，无法偿还！", 2);
        OfferRepayment(false);
        return TaskHelper::OnResourceEmptyStart(OfficerTaskType::PolicyPopulIncrease);
    }
    PayLender(debit->type, due);
    EndDebts(debit->debit_id);
    Announce(*debit, due);
    // Has to come last: it replaces debit, which the calls above still read.
    GetDebitsData(0);
}

void DueDebitInfosController::OnAd() {
    if (!debit) return;
    if (VideosLeft() == 0) return Toast::Show("已超过当日上限", 2);
    const auto show = [this] {
        GetDebitsData(0);
        CourtStatus::Set(GameStatus::Playing);
    };
    // The debt is copied into the callback, so the one chosen at the click is let off even if the
    // choice changes meanwhile.
    AdHelper::OnAdReward(
        AdUserActionType::ChooseResource, this, [debt = *debit] { LetOff(debt); }, show);
}

void DueDebitInfosController::OnResourceEmpty() {
    // The remedies may fill the treasury, so the player can try again when he comes back.
    OfferRepayment(true);
    Menus::Do("EmpireResourceEmptyController");
}

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru::Debits
