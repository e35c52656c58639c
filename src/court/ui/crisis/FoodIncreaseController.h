// What to do when too little grain is grown.
#pragma once

#include "court/ui/kit/CourtDialog.h"
#include "court/ui/kit/ListView.h"
#include "data/modes/CourtTypes.h"
#include "engine/ui.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

class FoodIncreaseController : public CourtDialog<FoodIncreaseController> {
public:
    static constexpr std::string_view Template = "FoodIncreaseController";

    // Opens it with the options that fit the empire.
    void Show() override;
    // Carries out a measure, by its OfficerTaskType. All but the recapture lead back to the tasks.
    void OnMeasure(int type);
    // Shows two buttons, each for the less used one of a pair of measures.
    void ShowButton();

    // How often these measures were taken since the program started.
    static inline int skillclick = 0, expandclick = 0, guardclick = 0, debitclick = 0;

    Ref<ListView> list;
    Ref<Text> tx_hunger, tx_loan;
    Ref<Object> btnSkillObj, btnExpandObj, btnGuardObj, btnDebitObj;

    MORE_FIELDS(BaseDialogController, list, tx_hunger, tx_loan, btnSkillObj, btnExpandObj, btnGuardObj, btnDebitObj)
    METHODS(OnClose, OnMeasure, ShowButton)

private:
    // Says how the people fare, and what a loan for an option may come to.
    void Display();
    // Takes a measure that is narrated; false for any other type.
    static bool Take(OfficerTaskType type);
};

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
