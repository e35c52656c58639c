// The cell of a workshop: its craftsmen as figures, hiring, dismissing, and the work that goes on while it shows.
// The row is read afresh before every change, because the court's clock and the battle write it too.
#pragma once

#include <string>

#include "defence/ui/menus/MenuItemView.h"
#include "empire/army/Workshop.h"
#include "engine/ui.h"

namespace Orvane::Game::Lumbrell::Defence {

class WorkshopView : public MenuItemView {
public:
    // Shows the workshop of a row and keeps it working.
    void LoadData(const Workshop &row);
    // Hires a full crew at the treasury's cost.
    void OnAssignWorker();
    // Books the work so far and dismisses one craftsman.
    void OnFire();
    // Refuses: a workshop produces by work alone.
    void OnProduction();

    Ref<Text> tx_num, tx_message, tx_error, tx_pay_info, tx_progress_value, tx_locked_info;
    Ref<Object> assignTaskObjs, workerPlant;
    Ref<Slider> progress;
    // How a wage and a full crew are worded.
    std::string wagePattern, fullMessage;

    MORE_FIELDS(MenuItemView, tx_num, tx_message, tx_error, tx_pay_info, tx_progress_value, tx_locked_info,
                assignTaskObjs, workerPlant, progress, wagePattern, fullMessage)
    METHODS(OnUpgrade, OnAssignWorker, OnFire, OnProduction)

protected:
    // Reads its row.
    virtual Workshop Read() const = 0;
    // Reads its row, books the work since the last booking, lets so many craftsmen go, and writes it.
    virtual void Work(int dismissed) = 0;
    // Pays for a full crew; false when that was refused.
    virtual bool Hire() = 0;
    // Whether an idiom has yet to activate it.
    virtual bool IsWaiting(const Workshop &) const { return false; }

private:
    // Shows the row as it is now; true when the workshop is open.
    bool Display();
    // Lines so many craftsmen up, unless they stand there already.
    void ShowCrew(int count);
};

}  // namespace Orvane::Game::Lumbrell::Defence
