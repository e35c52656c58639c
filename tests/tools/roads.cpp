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

// The menu buttons with an action that a player can tap now.
std::vector<Ref<MenuButton>> OfferedButtons() {
    std::vector<Ref<MenuButton>> buttons = Find("Canvas")->GetAllBelow<MenuButton>(false);
    std::erase_if(buttons, [](const Ref<MenuButton> &button) {
        Vec2 point;
        return button->Row()->action.empty() || !Targets::FindPoint(*button->object, point).empty();
    });
    return buttons;
}

// Taps a button, and says whether another scene, another dialog or a message has come of it.
bool Answers(const Ref<MenuButton> &button) {
    const Ref<Object> canvas = Find("Canvas");
    const auto dialogs = canvas->GetAllBelow<BaseDialogController>(false);
    Vec2 point;
    Targets::FindPoint(*button->object, point);
    RunToEnd(Hand::Tap(point));
    RunSeconds(0.5);
    if (!canvas || ToastEx::Get()->IsShowing()) return true;
    const auto isNew = [&](const auto &dialog) { return std::ranges::find(dialogs, dialog) == dialogs.end(); };
    return std::ranges::any_of(canvas->GetAllBelow<BaseDialogController>(false), isNew);
}

TEST_F(Roads, EveryMenuButtonAnswersInTheSceneThatOffersIt) {
    Road::Walk({"found_empire", "set_soldiers 3000", "shelve_memorials"});
    std::vector<Road> places = Road::All();
    places.push_back({"Login"});
    places.push_back({"Login", {"tap games"}});
    size_t tapped = 0;
    for (const Road &place : places)
        for (size_t index = 0;; ++index) {
            GameMaster::ToLogin();
            RunSeconds(0.5);
            place.Enter();
            const std::vector<Ref<MenuButton>> buttons = OfferedButtons();
            if (index >= buttons.size()) break;
            const std::string action(buttons[index]->Row()->action);
            // The challenge's hint only changes a tile.
            EXPECT_TRUE(Answers(buttons[index]) || action.ends_with("SetHintsIndexWord")) << place.scene << action;
            ++tapped;
        }
    EXPECT_GT(tapped, places.size());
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
    const bool hasIdiomBoard = scene == "DefenceMain" || scene == "ChallengeMain";
    return {{"time scale", Format("{0:N1}", Time::Scale())},
            {"status", EnumName(CourtStatus::Get())},
            {"game type", EnumName(AppConstant::gameType)},
            {"touch freeze", std::to_string(TouchCamera::frozen)},
            {"theme", scene.starts_with("Lucky") ? AppConstant::LuckyThemeCode() : ""},
            {"trip from a life", std::to_string(AppConstant::gameSceneStatus == GameSceneStatus::ExecuteTask)},
            {"hints", hasIdiomBoard ? std::to_string(AppConstant::hint) : "4"},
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
