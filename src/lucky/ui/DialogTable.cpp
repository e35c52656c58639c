/*
 * Maps each type of pop-up request to a function that opens the dialog for it and returns the
 * object the queue can wait on. Several types share one dialog class and differ in the method
 * called or in the request handed over. No dialog is made while the table is built, since T::Get
 * runs inside the opener.
 */
#include "lucky/ui/DialogTable.h"

#include "lucky/board/GameController.h"
#include "lucky/ui/levels/GameOverController.h"
#include "lucky/ui/levels/LevelInfoController.h"
#include "lucky/ui/levels/LuckyLevelInfoController.h"
#include "lucky/ui/levels/LuckyStartController.h"
#include "lucky/ui/offers/PayInfoController.h"
#include "lucky/ui/offers/SelectItemSymbolController.h"
#include "lucky/ui/offers/SpinInfosController.h"

namespace Orvane::Game::Lumbrell::Lucky {

namespace {

// Opens a dialog by one of its ways. One that had nothing to show has closed again, and leaves nothing to wait for.
template <class T, class Way> BoardView::Opener Opens(Way way) {
    // Current is asked again after the call, because a dialog that closed itself meanwhile must
    // give an empty reference, not a destroyed object.
    return [way](const PopDialogTypeEx &request) {
        way(*T::Get(), request);
        return T::Current() ? Ref<Object>(T::Current()->object) : Ref<Object>();
    };
}

// Opens a dialog by its plain Show.
template <class T> BoardView::Opener Shows() {
    return Opens<T>([](T &dialog, auto &) { dialog.Show(); });
}

}  // namespace

std::map<PopDialogType, BoardView::Opener> DialogTable() {
    using enum PopDialogType;
    // One opener serves four types, so the whole request goes to the dialog, which has nothing
    // else to tell them apart by.
    const auto offer = Opens<SelectItemSymbolController>([](auto &dialog, auto &request) { dialog.Show(request); });
    return {
        {LevelInfo, Shows<LuckyLevelInfoController>()},
        {SelectLevel, Shows<LevelInfoController>()},
        {LevelStart, Shows<LuckyStartController>()},
        {SelectItem, offer},
        {SelectSymbol, offer},
        {ImmediateSelectSymbol, offer},
        {AssignSymbol, offer},
        {SpinInfos, Shows<SpinInfosController>()},
        {SpinInfosExtra, Opens<SpinInfosController>([](auto &dialog, auto &) { dialog.ShowExtra(); })},
        {PayInfo, Shows<PayInfoController>()},
        {GameoverFailed,
         Opens<GameOverController>([](auto &dialog, auto &) { dialog.Failed(GameController::StatusReason()); })},
        {GameoverSuccessed, Opens<GameOverController>([](auto &dialog, auto &) { dialog.Successed(); })},
    };
}

}  // namespace Orvane::Game::Lumbrell::Lucky
