// The commands with which play scripts stage the hall.
//
//     found_empire                       a running empire with land, people, gold, grain, censor and grain minister
//     found_empire all                   with all twelve ministers; or "none", or offices by name or number
//     found_empire new all               the same before its start dialog; either way `scene ZurezaDeru` follows
//     send_crowd 20 5 3                  hungry people, robbers, soldiers
//     hand_in GongTaiWei 臣有本奏          he says a memorial and leaves it on the desk
//     drag_away GongTaiWei               HuangDi is the emperor

#include <stdexcept>
#include <string>
#include <vector>

#include "court/SceneHooks.h"
#include "court/hall/CatcherController.h"
#include "court/hall/PeopleController.h"
#include "court/script/StagedEmpire.h"
#include "engine/game.h"
#include "engine/parse.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

namespace {

using Words = std::vector<std::string>;

// The office that a word names.
BlockOfficerType OfficeOf(const std::string &word) {
    const auto office = EnumValue<BlockOfficerType>(word);
    if (!office) throw std::runtime_error("unknown office " + word);
    return *office;
}

// Wipes the empire and founds a new one.
void FoundEmpire(Words words) {
    const bool isRunning = std::erase(words, "new") == 0;
    if (words.empty()) words = {"GongYuShiDafu", "QingZhiSuNeishi"};
    std::vector<BlockOfficerType> ministers;
    if (words[0] == "all") ministers = StagedEmpire::AllOffices();
    else if (words[0] != "none")
        for (const std::string &word : words) ministers.push_back(OfficeOf(word));
    StagedEmpire::Found(ministers, isRunning);
}

// Puts a crowd on its way.
void SendCrowd(const Words &words) {
    const auto count = [&words](size_t index) { return ParseNumber<int>(words.at(index)).value(); };
    PeopleController::reason = "暴民";
    PeopleController::SendHunger(count(0), count(1), count(2));
}

// Lets a minister hand in a memorial that is only a text.
void HandIn(const Words &words) {
    HallNote note(OfficeOf(words.at(0)));
    note.note = words.at(1);
    actorHooks.sendOfficer(note.officer_type, note);
}

// Has somebody dragged out.
void DragAway(const Words &words) { CatcherController::Dragaway(OfficeOf(words.at(0))); }

const ScriptCommandEntry commands[] = {
    {"found_empire", FoundEmpire},
    {"send_crowd", SendCrowd},
    {"hand_in", HandIn},
    {"drag_away", DragAway},
};

}  // namespace

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
