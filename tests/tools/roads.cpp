// The whole game as one: no dead ends between the modes, and nothing that leaks from one into the next.
#include <filesystem>
#include <set>

#include "app/GameMaster.h"
#include "app/menus/MainButton.h"
#include "app/menus/Menus.h"
#include "app/platform/LocalServer.h"
#include "engine/draw.h"
#include "engine/format.h"
#include "engine/game.h"
#include "engine/hand.h"
#include "engine/internal/events.h"
#include "engine/internal/targets.h"
#include "engine/physics.h"
#include "engine/resources.h"
#include "engine/sound.h"
#include "engine/time.h"
#include "foundation/ui/BaseDialogController.h"
#include "foundation/ui/ToastEx.h"
#include "foundation/util/AppConstant.h"
#include "foundation/util/CourtStatus.h"
#include "support/SceneTest.h"
#include "tools/tour/Road.h"

namespace {

using namespace Orvane::Game::Lumbrell;

class Roads : public SceneTest {
protected:
    void SetUp() override { Road::Begin(); }
    void TearDown() override { LocalServer::Stop(); }

    // Walks every road there and back.
    static void WalkAll() {
        for (const Road &road : Road::All()) {
            SCOPED_TRACE(road.scene);
            ASSERT_NO_THROW(road.Enter());
            ASSERT_NO_THROW(road.Leave());
        }
    }
};

// ---- No dead ends

TEST_F(Roads, ReachEverySceneInWhichAPlayerStays) {
    // The start itself, what other scenes are built on, and the board of the balancing tool.
    std::set<std::string> scenes{"Splash",     "SaveTrouble", "Login",           "BaseScene",
                                 "BoardScene", "HeroScreen",  "LuckyBoardScene", "LuckyBareBoard"};
    for (const Road &road : Road::All()) scenes.insert(road.scene);
    for (const std::string &scene : Resources::Scenes()) {
        const bool isOfATest = !Resources::FilesNamed("tests", scene + ".xml").empty();
        EXPECT_TRUE(isOfATest || scenes.contains(scene)) << scene << " has no road";
    }
}

TEST_F(Roads, LeadThereAndBackWithoutAnEmpire) { WalkAll(); }

TEST_F(Roads, LeadThereAndBackWithAnEmpire) {
    Road::Walk({"found_empire", "set_soldiers 3000", "shelve_memorials"});
    WalkAll();
}

// The names that follow a pattern in the game's sources and templates.
std::set<std::string> NamesAfter(const std::string &opening, const std::string &ending) {
    std::set<std::string> names;
    for (const auto &file : std::filesystem::recursive_directory_iterator(Resources::ProjectPath("src"))) {
        if (file.path().extension() != ".cpp" && file.path().extension() != ".xml") continue;
        const std::string text = Resources::ReadFile(file.path()).value();
        for (size_t at = text.find(opening); at != text.npos; at = text.find(opening, at)) {
            at += opening.size();
            names.insert(text.substr(at, text.find(ending, at) - at));
        }
    }
    EXPECT_FALSE(names.empty()) << opening;
    return names;
}

TEST_F(Roads, WhatCodeAndButtonsOpenByNameExists) {
    for (const char *opening : {"Menus::Do(\"", "click=\"OnOpen ", "click=\"OnEnter "})
        for (const std::string &name : NamesAfter(opening, "\"")) EXPECT_TRUE(Menus::Has(name)) << name;
    for (const auto *rows : {&MainButton::Rows(), &HallButton::Rows(), &HeroButton::Rows()})
        for (const MenuRow &row : *rows) {
            const std::string_view name = row.action.substr(row.action.find(' ') + 1);
            EXPECT_TRUE(!row.action.starts_with("open ") || Menus::Has(name)) << name;
            EXPECT_TRUE(!row.action.starts_with("scene ") || Resources::SceneExists(name)) << name;
        }
}

// The components of a class on all canvases.
template <class T> std::vector<Ref<T>> Active() {
    std::vector<Ref<T>> all;
    for (const Ref<Object> &root : Roots())
        if (root->IsActive()) std::ranges::copy(root->GetAllBelow<T>(false), std::back_inserter(all));
    return all;
}

// Taps cards of the start screen, or of its list of more games, all in one frame. Says what is open a while later.
std::string AfterTapsOn(const std::vector<std::string> &cards, bool inList) {
    GameMaster::ToLogin();
    Road::Walk({"wait 0.5"});
    if (inList) Road::Walk({"tap games", "wait 0.5"});
    std::vector<Vec2> points;
    for (const std::string &card : cards)
        for (const Object *named : Targets::Named(card))
            if (Vec2 point; Targets::FindPoint(*named, point).empty()) points.push_back(point);
    EXPECT_EQ(points.size(), cards.size());
    for (size_t i = 0; i < points.size(); ++i) Events::Press(int(i), points[i]);
    for (size_t i = 0; i < points.size(); ++i) Events::Release(int(i), points[i]);
    RunSeconds(4);
    std::string open = Scenes::Current();
    if (open != "Login") return open;
    for (const auto &dialog : Active<BaseDialogController>()) open += " " + dialog->Name();
    return open;
}

TEST_F(Roads, OfTwoDoorsTappedAtOnceOnlyTheFirstOpens) {
    const std::vector<std::string> start{"court", "hero", "defence", "lucky", "mine", "games"},
        more{"sheep",     "sentence", "xiehouyu", "catcher", "difference", "fishing",
             "challenge", "map",      "money",    "found",   "train",      "setting"};
    for (const auto *cards : {&start, &more})
        for (const std::string &first : *cards) {
            const std::string alone = AfterTapsOn({first}, cards == &more);
            EXPECT_NE(alone, "Login") << first;
            for (const std::string &second : *cards) {
                if (first == second) continue;
                EXPECT_EQ(AfterTapsOn({first, second}, cards == &more), alone) << first << " and " << second;
            }
        }
}

// Whether one of a class has come since these were noted.
template <class T> bool HasNew(const std::vector<Ref<T>> &before) {
    return std::ranges::any_of(Active<T>(), [&](const Ref<T> &one) { return std::ranges::count(before, one) == 0; });
}

// Whether a button is one of a menu: it has a number with an action, or opens something by name.
bool IsOfAMenu(const Ref<Button> &button) {
    if (const Ref<MenuButton> numbered = button->Get<MenuButton>()) return !numbered->Row()->action.empty();
    return button->click.method == "OnOpen" || button->click.method == "OnEnter";
}

// The menu buttons that a player can tap now.
std::vector<Ref<Button>> OfferedButtons() {
    std::vector<Ref<Button>> buttons = Active<Button>();
    std::erase_if(buttons, [](const Ref<Button> &button) {
        Vec2 point;
        return !IsOfAMenu(button) || !Targets::FindPoint(*button->object, point).empty();
    });
    return buttons;
}

// Taps a button, and says whether another scene, a dialog, a panel with buttons or a message has come of it.
bool Answers(const Ref<Button> &button) {
    const Ref<Object> canvas = Find("Canvas");
    const auto dialogs = Active<BaseDialogController>();
    const auto buttons = Active<Button>();
    Vec2 point;
    Targets::FindPoint(*button->object, point);
    RunToEnd(Hand::Tap(point));
    RunSeconds(0.5);
    return !canvas || ToastEx::Get()->IsShowing() || HasNew(dialogs) || HasNew(buttons);
}

// What the templates write into a menu button: its type, or the name that it opens.
std::string CodeOf(const Ref<Button> &button) {
    if (const Ref<MainButton> numbered = button->Get<MainButton>()) return EnumName(numbered->type);
    if (const Ref<HallButton> numbered = button->Get<HallButton>()) return EnumName(numbered->type);
    if (const Ref<HeroButton> numbered = button->Get<HeroButton>()) return EnumName(numbered->type);
    return button->click.constant;
}

// Every scene's first screen, and the dialogs that have menu buttons of their own.
std::vector<Road> PlacesWithMenus() {
    std::vector<Road> places = Road::All();
    // At a first visit the guides of these three keep the menus away.
    places.push_back({"DefenceMap", {"tap games", "tap map", "wait 12", "maybe again", "wait 6"}});
    places.push_back({"ChallengeMain", {"tap games", "tap challenge", "wait 3", "spell 1"}});
    places.push_back({"DefenceMain", {"veteran 20", "wait 2", "maybe understood", "wait 2.5"}});
    places.push_back({"Login"});
    places.push_back({"Login", {"tap games"}});
    places.push_back({"ZurezaDeru", {"tap court", "wait 1", "tap more"}});
    places.push_back({"HeroMain",
                      {"tap hero", "wait for toWeapons 20", "wait 1", "maybe DailyAttendanceController/panel/close",
                       "tap toWeapons"}});
    places.push_back(
        {"ZurezaDeru",
         {"found_empire", "tap court", "wait 1", "drag_away HuangDi", "wait for ZurezaDeruGameOverController 60"}});
    return places;
}

TEST_F(Roads, EveryMenuButtonAnswersInTheSceneThatOffersIt) {
    Road::Walk({"found_empire", "set_soldiers 3000", "shelve_memorials"});
    // Only a developer is offered these two.
    std::set<std::string> tapped{"OnGameSheepEditor", "OnGameSheepDeck"};
    for (const Road &place : PlacesWithMenus())
        for (size_t index = 0;; ++index) {
            GameMaster::ToLogin();
            RunSeconds(0.5);
            place.Enter();
            const std::vector<Ref<Button>> buttons = OfferedButtons();
            if (index >= buttons.size()) break;
            const std::string code = CodeOf(buttons[index]);
            // The challenge's hint only changes a tile, and a power acts on the field.
            const bool opensNothing = code == "OnHints" || code.starts_with("OnEffect");
            EXPECT_TRUE(Answers(buttons[index]) || opensNothing) << place.scene << ": " << code;
            tapped.insert(code);
        }
    for (const char *opening : {"Button\" type=\"", "click=\"OnOpen ", "click=\"OnEnter "})
        for (const std::string &code : NamesAfter(opening, "\"")) EXPECT_TRUE(tapped.contains(code)) << code;
}

// ---- Nothing leaks

// Counts what it touches.
class Probe : public Component {
public:
    void ContactEnter(const Contact &) override { ++touches; }
    int touches = 0;
};
COMPONENT(Probe);

// How many layers each layer meets, found by a heap of triggers far from the game.
std::string CollisionTable() {
    constexpr int Layers = 32;
    std::vector<Ref<Probe>> probes;
    for (int layer = 0; layer < Layers; ++layer) {
        const Ref<Object> object = NewObject("probe");
        object->layer = layer;
        object->SetPosition({900, 900, 0});
        object->Add<Body>();
        object->Add<Circle>()->trigger = true;
        probes.push_back(object->Add<Probe>());
    }
    RunSeconds(0.1);
    std::string table;
    for (const Ref<Probe> &probe : probes) table += std::to_string(probe->touches) + " ";
    for (const Ref<Probe> &probe : probes) Destroy(probe->object);
    return table;
}

using State = std::map<std::string, std::string>;

// How every mode has to begin.
const State Unspoiled{{"time scale", "1.0"}, {"trip from a life", "0"}, {"hints", "4"}};

// What the modes share, as far as the running scene reads it.
State SharedState() {
    const std::string &scene = Scenes::Current();
    return {{"time scale", Format("{0:N1}", Time::Scale())},
            {"status", EnumName(CourtStatus::Get())},
            {"game type", EnumName(AppConstant::gameType)},
            {"touch freeze", std::to_string(TouchCamera::frozen)},
            {"theme", scene.starts_with("Lucky") ? AppConstant::LuckyThemeCode() : ""},
            {"trip from a life", std::to_string(AppConstant::gameSceneStatus == GameSceneStatus::ExecuteTask)},
            // The defence goes on with the hints that the challenge has left.
            {"hints", scene == "ChallengeMain" ? std::to_string(AppConstant::hint) : "4"},
            {"music", Sound::Music()},
            {"collisions", CollisionTable()}};
}

// Names each value that is not as it should be.
void ExpectToHold(const State &state, const State &wanted) {
    for (const auto &[name, value] : wanted) EXPECT_EQ(state.at(name), value) << name;
}

// Leaves at the worst moment: paused, with the camera held and the hints used up.
void BreakOff() {
    CourtStatus::Set(GameStatus::Pause);
    TouchCamera::frozen = true;
    AppConstant::hint = 0;
    GameMaster::ToLogin();
    RunSeconds(0.5);
}

TEST_F(Roads, EveryModeBeginsAlikeAfterEveryOther) {
    Road::Walk({"found_empire", "set_soldiers 3000", "shelve_memorials"});
    std::map<std::string, State> first{{"Login", SharedState()}};
    std::string before = "Login";
    const auto visit = [&](const Road &road) {
        SCOPED_TRACE(road.scene + " after " + before);
        road.Enter();
        const State state = SharedState();
        ExpectToHold(state, first.emplace(road.scene, state).first->second);
        ExpectToHold(state, Unspoiled);
        Road::Walk(road.stir);
        BreakOff();
        ExpectToHold(SharedState(), first.at("Login"));
        before = road.scene;
    };
    // Going to and fro between one road and each later one makes every pair in both orders.
    const std::vector<Road> &roads = Road::All();
    for (size_t one = 0; one < roads.size() && !HasFailure(); ++one) {
        visit(roads[one]);
        for (size_t other = one + 1; other < roads.size(); ++other) {
            visit(roads[other]);
            visit(roads[one]);
        }
    }
}

}  // namespace
