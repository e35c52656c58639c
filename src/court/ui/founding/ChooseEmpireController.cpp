/*
 * Fills a dialog with an introduction and five figures of the empire, and leads from it into the
 * hall. OnPlay sets the game playing and then enters; OnClose closes the dialog first and enters
 * only when the player's data calls for it.
 */
#include "court/ui/founding/ChooseEmpireController.h"

#include "app/GameMaster.h"
#include "court/ui/kit/Stats.h"
#include "data/player/EmpUser.h"
#include "data/purse/EmpResource.h"
#include "empire/sim/GameController.h"
#include "foundation/util/CourtStatus.h"
#include "foundation/util/GameEnums.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

COMPONENT_NAMED(ChooseEmpireController, "ZurezaDeru.ChooseEmpireController");

void ChooseEmpireController::FirstFrame() {
    constexpr float SilentSeconds = 1;
    emperor->Display({"朕要大展宏图了", "收复河山...", "重现辉煌，指日可待！"});
    emperor->rt_dialog->SetActive(false);
    After(SilentSeconds, [this] {
        emperor->rt_dialog->SetActive(true);
        emperor->animator->Play("talking");
    });
}

void ChooseEmpireController::Show() {
    SetActive(true);
    EmpResource::Init();
    info = "现在面临生产力低下,被围困,缺少文武百官...是时候展现智慧重现辉煌了！";
    tx_info->text = info;
    tx_area->text = Stats::Of(Stats::Line::Land);
    tx_popul->text = Stats::Of(Stats::Line::Population);
    tx_foodStore->text = Stats::Of(Stats::Line::GrainStore);
    tx_populgr->text = Stats::Of(Stats::Line::PopulationGrowth);
    tx_hunger->text = Stats::Of(Stats::Line::Harvest);
}

void ChooseEmpireController::OnPlay() {
    CourtStatus::Set(GameStatus::Playing);
    GameMaster::ToGoldHall();
}

void ChooseEmpireController::OnClose() {
    CourtDialog::OnClose();
    // A start_at below zero is the sign of a wiped empire. Without a GameController, or with a
    // start_at of zero or more, closing just closes.
    if (GameController::Get() && EmpUser::Data().start_at < 0) GameMaster::ToGoldHall();
}

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
