/*
 * Shows one workshop and lets its crew grow, shrink and work. LoadData starts a repeating booking
 * for an open workshop, and each beat calls Work(0) and then Display. Hiring and dismissing
 * likewise change the stored row first and then call Display, which fetches it through Read, so
 * the cell keeps no row of its own. Derived classes supply the storage.
 */
#include "defence/ui/menus/WorkshopView.h"

#include "data/purse/EmpResource.h"
#include "defence/board/people/PeoplesController.h"
#include "defence/board/people/UIWorker.h"
#include "engine/format.h"
#include "foundation/ui/BaseDialogController.h"
#include "foundation/ui/Toast.h"
#include "foundation/ui/ToastEx.h"
#include "foundation/util/CallIfThere.h"

namespace Orvane::Game::Lumbrell::Defence {

namespace {
constexpr float SecondsBetweenBookings = 32 / 60.f, FigureGap = 70, FigureSize = 0.56f, RisePerRow = 50;
// The height of the cell with its buttons, and without.
constexpr float OpenHeight = 380, ClosedHeight = 230;
constexpr int FiguresPerRow = 7, EveryThird = 3;
}  // namespace

void WorkshopView::LoadData(const Workshop &row) {
    ShowKind(row.type, row.name);
    // Ends the bookings of an earlier load, so that a cell loaded twice does not book on two
    // timers.
    StopAll();
    if (!Display()) return;
    Every(SecondsBetweenBookings, SecondsBetweenBookings, [this] {
        Work(0);
        Display();
    });
}

bool WorkshopView::Display() {
    const Workshop row = Read();
    const bool isOpen = row.locked < 1 && !IsWaiting(row);
    // A closed workshop counts as having no crew, so its figures go and its values are shown
    // instead.
    const int crew = isOpen ? row.worker_num : 0;
    tx_num->text = Format("{0}", row.num);
    tx_pay_info->text = Format(wagePattern, row.woker_salary);
    info->text = crew > 0 ? ""
                          : Format("防御值：{0}\n攻击力：{1}\n工程量：{2}\n市场价：{3}金币", row.def, row.atk,
                                   row.work_amount, row.price);
    tx_message->text = isOpen && crew == 0 ? "请招募工匠！" : "";
    tx_locked_info->text = IsWaiting(row) ? "待激活" : "";
    object->GetRect()->SetHeight(isOpen ? OpenHeight : ClosedHeight);
    lockedObjs->SetActive(!isOpen);
    assignTaskObjs->SetActive(isOpen);
    progress->SetActive(isOpen);
    progress->SetSilently(row.progress);
    tx_progress_value->text = Format("{0:N2}%", row.progress * 100);
    ShowCrew(crew);
    return isOpen;
}

void WorkshopView::ShowCrew(int count) {
    if (workerPlant->ChildCount() == count || !PeoplesController::Get()) return;
    BaseDialogController::DestoryChilds(workerPlant);
    // Integer division counts the rows after the first: 10 figures give (10 - 1) / 7 = 1, so the
    // first row stands at 50 and the second at 50 - 70 = -20.
    const float top = RisePerRow * float((count - 1) / FiguresPerRow);
    for (int i = 0; i < count; ++i) {
        const Ref<Object> figure =
            i % EveryThird == 0 ? PeoplesController::GetCarpenterWorker() : PeoplesController::GetArtisanWorker();
        figure->SetParent(workerPlant, false);
        figure->SetLocalPosition({float(i % FiguresPerRow) * FigureGap, top - float(i / FiguresPerRow) * FigureGap});
        figure->SetLocalScale({FigureSize, FigureSize, 1});
        // A click on any figure lowers the count by one and the crew is lined up anew, so no
        // figure stands for a particular craftsman.
        figure->Get<UIOfficer>()->fireObj->Get<Button>()->click.Add(
            [cell = Ref(this)] { CallIfThere(cell, &WorkshopView::OnFire); });
    }
}

void WorkshopView::OnAssignWorker() {
    // A full crew is turned away before Hire, so nothing is charged.
    if (Read().worker_num >= Workshop::FullCrew) return Toast::Show(fullMessage, 2);
    tx_error->text = Hire() ? Format("金币:{0}", ToInt(EmpResource::GoldValue())) : "当前余额不足！";
    Display();
}

void WorkshopView::OnFire() {
    Work(1);
    tx_error->text.clear();
    Display();
}

void WorkshopView::OnProduction() { ToastEx::Show("不满足合成条件！", 2); }

}  // namespace Orvane::Game::Lumbrell::Defence
