// The commands with which play scripts reach the dialogs of the court.
//
//     send_message TEXT    leaves the emperor a message
//     set_plague 20        so many per cent of the people are infected
//     pick_thing NAME      scrolls the founder's picks to the one of this name, and taps it
#include <string>
#include <vector>

#include "court/events/PlagueController.h"
#include "court/ui/founding/ChooseThingController.h"
#include "court/ui/founding/ItemViewThing.h"
#include "court/ui/kit/ListView.h"
#include "data/purse/EmpResourceHelper.h"
#include "empire/records/HallMessage.h"
#include "engine/format.h"
#include "engine/game.h"
#include "engine/parse.h"
#include "engine/ui.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

namespace {

using Words = std::vector<std::string>;

// Leaves the emperor a message.
void SendMessage(const Words &words) { HallMessage::Add(Join(words, " ")); }

// Infects so many per cent of the people.
void SetPlague(const Words &words) {
    PlagueController::totalPopul = EmpResourceHelper::PopulValue();
    PlagueController::NumOfInfectedPopul = PlagueController::totalPopul * ParseNumber<float>(words.at(0)).value() / 100;
}

// Scrolls the founder's picks to the one of this name and taps it.
Routine PickThing(Words words) {
    const Ref<ListView> list = Choose::ChooseThingController::Current()->list;
    const Ref<ScrollView> view = list->Get<ScrollView>();
    for (int step = 0; step <= list->Count(); ++step) {
        view->SetPlace({0, 1 - float(step) / float(list->Count())});
        co_await 0;
        for (const Ref<Object> &cell : list->Cells()) {
            if (cell->Get<Choose::ItemViewThing>()->tx_title->text != words.at(0)) continue;
            view->ScrollTo(cell->GetRect());
            co_await ScriptLine("tap text:" + words.at(0));
            co_return;
        }
    }
    throw std::runtime_error(words.at(0) + " is not on offer");
}

const ScriptCommandEntry commands[] = {{"send_message", SendMessage}, {"set_plague", SetPlague}};
const ScriptRoutineEntry pickThing("pick_thing", PickThing);

}  // namespace

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
