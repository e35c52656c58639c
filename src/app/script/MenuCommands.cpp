// Play scripts press the buttons of the menus by their numbers, without a screen that has them:
//
//     press hall 104          taps such a button
//     press all               taps one of every number in turn, each on a fresh start screen
//
// Whatever has an action must then open something; the others only click.
//
//     open_dialog NAME        opens what a MENU_ACTION has added under this name
#include <stdexcept>

#include "app/menus/MainButton.h"
#include "app/menus/Menus.h"
#include "engine/game.h"
#include "foundation/ui/ToastEx.h"
#include "foundation/util/AppConstant.h"

namespace Orvane::Game::Lumbrell {

namespace {

constexpr std::string_view Place = "PressedButton";

// Puts a button with a number on the canvas.
template <class Type> void Make(int number) {
    const Ref<Object> canvas = Find("Canvas");
    if (!canvas) throw std::runtime_error("the scene has no canvas");
    const Ref<Object> object = NewObject(Place, canvas);
    object->Add<Button>()->SetSize({200, 100});
    object->Add<Type>()->type = decltype(Type::type)(number);
}

// Puts a button on the canvas that opens a menu by its name.
void MakeButton(const std::string &menu, int number) {
    if (menu == "main") Make<MainButton>(number);
    else if (menu == "hall") Make<HallButton>(number);
    else if (menu == "hero") Make<HeroButton>(number);
    else throw std::runtime_error("there is no menu " + menu);
}

// Makes a button, taps it and takes it away.
Routine PressOne(std::string menu, int number) {
    MakeButton(menu, number);
    co_await ScriptLine("tap " + std::string(Place));
    co_await ScriptLine("expect sound default_clip");
    if (const Ref<Object> button = Find("Canvas/" + std::string(Place))) Destroy(button);
}

// What a player sees of an answer: another scene, something new on the canvas, or a message.
bool HasAnswered(const Ref<Object> &canvas, int before) {
    if (!canvas || canvas->ChildCount() > before) return true;
    return ToastEx::Get() && ToastEx::Get()->IsShowing();
}

// Presses every number of a menu and fails where the answer is not the table's.
Routine PressEach(std::string menu, std::vector<MenuRow> rows) {
    for (const MenuRow &row : rows) {
        co_await ScriptLine("scene Login");
        co_await 0.1f;
        const Ref<Object> canvas = Find("Canvas");
        const int before = canvas->ChildCount();
        co_await PressOne(menu, row.type);
        co_await 0.1f;
        const bool isQuiet = row.action.empty() || (row.action == "editor" && !AppConfig::IsDebug());
        const std::string name = menu + " " + std::to_string(row.type);
        if (isQuiet && HasAnswered(canvas, before)) throw std::runtime_error(name + " does more than click");
        // Help on a board does nothing where there is none.
        const bool isThere = row.action.starts_with("open ") && Menus::Has(row.action.substr(5));
        if (!isQuiet && !isThere && !HasAnswered(canvas, before)) throw std::runtime_error(name + " does nothing");
    }
}

// The command "press".
Routine Press(std::vector<std::string> words) {
    if (words.size() == 1 && words[0] == "all") {
        co_await PressEach("main", MainButton::Rows());
        co_await PressEach("hall", HallButton::Rows());
        co_await PressEach("hero", HeroButton::Rows());
    } else if (words.size() == 2) co_await PressOne(words[0], std::stoi(words[1]));
    else throw std::runtime_error("press MENU NUMBER, or press all");
}

// The command "open_dialog".
void OpenDialog(const std::vector<std::string> &words) {
    if (!Menus::Do(words.at(0))) throw std::runtime_error("nothing is called " + words.at(0));
}

const ScriptRoutineEntry press("press", Press);
const ScriptCommandEntry openDialog("open_dialog", OpenDialog);

}  // namespace

}  // namespace Orvane::Game::Lumbrell
