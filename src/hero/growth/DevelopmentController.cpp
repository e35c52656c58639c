/*
 * Drives the screen from fetch to purchase dialog. GetData asks for the tree and leads to Display,
 * which sizes the content, picks the place and fills in rows; each scroll then closes the dialogs
 * and asks for the rows around the new place. Nodes call back here to open their dialog.
 */
#include "hero/growth/DevelopmentController.h"

#include "engine/format.h"
#include "foundation/net/BaseHttpHelper.h"
#include "foundation/ui/Loading.h"
#include "foundation/ui/Toast.h"
#include "foundation/util/AppConstant.h"
#include "hero/growth/DevelopmentUpgradeMainDialog.h"
#include "hero/growth/DevelopmentUpgradeMasterDialog.h"

namespace Orvane::Game::Lumbrell::Hero {

COMPONENT_NAMED(DevelopmentController, "Hero.DevelopmentController");

namespace {

// The rows that are made below and above the list's place.
constexpr int RowsBelow = 10, RowsAbove = 15;
// From a node's middle to its dialog.
constexpr float DialogGap = 136;

}  // namespace

void DevelopmentController::FirstFrame() {
    AppConstant::gameType = GameSceneType::Hero;
    GetData();
}

void DevelopmentController::GetData() {
    retryObj->SetActive(false);
    Loading::Show();
    HeroDevelopment::GetHeroDevelopment(true, [self = Ref(this)](bool hasCome) {
        // The answer may come after the screen has gone, so the handle is tested before it is
        // used.
        if (!self) return;
        Loading::Hide();
        if (hasCome) return self->Display();
        Toast::Show(Format("获取数据失败:{0}", BaseHttpHelper::error_reason), 2);
        self->retryObj->SetActive(true);
    });
}

void DevelopmentController::Display() {
    sr_main->SetActive(true);
    // Has to come before the next line, which reads the height that Init sets.
    developmentContentView->Init();
    const float travel = sr_main->content->Height() - sr_main->Height();
    // With 40 steps the content is 13000 high; on a page of 2000 that leaves 11000 to travel, so
    // 10 steps bought give 3000 / 11000, about 0.27. Late steps would pass 1 and are held there.
    sr_main->SetPlace(
        {0, Clamp(float(HeroDevelopment::MainBestIndex) * DevelopmentContentView::Step / travel, 0.f, 1.f)});
    OnScroll();
}

void DevelopmentController::OnScroll() {
    OnForeground();
    // Halfway up 40 steps gives row 20, and so rows 10 to 34.
    const int row = ToInt(sr_main->Place().y * float(HeroDevelopment::Count()));
    developmentContentView->Display(row - RowsBelow, row + RowsAbove);
}

void DevelopmentController::OnForeground() {
    DevelopmentUpgradeMainDialog::Close();
    DevelopmentUpgradeMasterDialog::Close();
}

void DevelopmentController::ShowMainDialog(const Ref<Object> &node, const HeroDevelopment &development) {
    // Closes whichever dialog is open, so the two kinds never stand side by side.
    OnForeground();
    const Ref<DevelopmentUpgradeMainDialog> dialog = DevelopmentUpgradeMainDialog::Get();
    dialog->Show(development);
    Place(dialog->GetRect(), node);
}

void DevelopmentController::ShowMasterDialog(const Ref<Object> &node, const HeroDevelopment &development) {
    OnForeground();
    const Ref<DevelopmentUpgradeMasterDialog> dialog = DevelopmentUpgradeMasterDialog::Get();
    dialog->Show(development);
    Place(dialog->GetRect(), node);
}

void DevelopmentController::Place(const Ref<Rect> &dialog, const Ref<Object> &node) {
    // Measured from middle to middle: a dialog 300 high lies 136 + 150 = 286 from its node.
    const float distance = DialogGap + dialog->Height() / 2;
    const bool fitsAbove = node->Position().y + DialogGap + dialog->Height() <= sr_main->CanvasArea().top;
    dialog->object->SetParent(tf_dialog);
    dialog->SetPosition(node->Position() + Vec3{0, fitsAbove ? distance : -distance});
}

}  // namespace Orvane::Game::Lumbrell::Hero
