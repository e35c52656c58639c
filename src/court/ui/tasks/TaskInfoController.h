// The task board: what the empire asks of its emperor, the latest on top.
#pragma once

#include <vector>

#include "court/ui/kit/CourtDialog.h"
#include "court/ui/kit/ListView.h"
#include "court/ui/tasks/TaskCard.h"
#include "engine/ui.h"
#include "foundation/ui/BaseDialogController.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

class TaskInfoController : public CourtDialog<TaskInfoController> {
public:
    static constexpr std::string_view Template = "TaskInfoController";

    // Opens the board, or lists it anew.
    void Show() override;
    // Opens it without listing anything.
    void ShowNotes() { BaseDialogController::Show(); }
    // Alias of ShowNotes.
    void ShowMessages() { ShowNotes(); }
    // Begins to watch for tasks that end while the board is open.
    void FirstFrame() override;
    // Changes the title; every tab lists the same tasks.
    void OnTab(int index);
    // Leaves for the tax dialog.
    void OnTaxinfo();

    Ref<Text> tx_title;
    std::vector<Ref<Image>> tabs;
    Ref<Image> im_contentBackground;
    Colour cr_contentDefault, cr_contentSelected;
    Ref<ListView> contentMain;

    MORE_FIELDS(BaseDialogController, tx_title, tabs, im_contentBackground, cr_contentDefault, cr_contentSelected,
                contentMain)
    METHODS(OnClose, OnTab, OnTaxinfo)

private:
    // Lists the open tasks.
    void GetData();
    // Lists them anew when they are no longer those on show.
    void Watch();

    std::vector<TaskCard> cards;
};

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
