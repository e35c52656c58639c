/*
 * Tests the game around its modes: the start-up and its steps, consent and sign-in, menus, scene
 * changes, the bridge to the device and the installing of a new version. Most tests enter a scene,
 * call the controllers directly and let game time pass, because callbacks, dialogs and scene
 * changes often come only in later frames. Others hand a whole script to the game's main function
 * within this process and look at the clock, the log and the data folder afterwards. A test that
 * needs the local server starts it itself, and the fixture stops it at the end.
 */
#include <gtest/gtest.h>

#include <fstream>

#include "app/GameMaster.h"
#include "app/menus/LevelHelper.h"
#include "app/menus/MainButton.h"
#include "app/menus/Menus.h"
#include "app/menus/MinerInfoController.h"
#include "app/menus/MoreGamesController.h"
#include "app/platform/AndroidBridgeController.h"
#include "app/platform/AppDownLoad.h"
#include "app/platform/AppVersionController.h"
#include "app/platform/AppVersionManager.h"
#include "app/platform/LocalServer.h"
#include "app/platform/Platform.h"
#include "app/start/LoginController.h"
#include "app/start/LoginDialogController.h"
#include "app/start/LoginHelper.h"
#include "app/start/LoginProgressController.h"
#include "data/player/EmpUser.h"
#include "engine/draw.h"
#include "engine/game.h"
#include "engine/input.h"
#include "engine/internal/world.h"
#include "engine/log.h"
#include "engine/resources.h"
#include "engine/storage.h"
#include "engine/time.h"
#include "foundation/util/AppConstant.h"
#include "foundation/util/CourtStatus.h"
#include "foundation/util/PlayerPrefsUtils.h"
#include "foundation/util/Utils.h"
#include "support/SceneTest.h"

using namespace Orvane::Game::Lumbrell;

namespace {

// Has no SetUp, so a test chooses its own scene and decides whether consent is given before the
// start-up begins or during it.
class App : public SceneTest {
protected:
    ~App() override { LocalServer::Stop(); }
    // Plays the lines from the start screen on; the exit code of the game.
    int Play(const std::string &lines) {
        const std::string script = folder + "/script";
        std::ofstream(script) << lines;
        std::vector<std::string> words{"game", "--headless", "--data", folder, "--shots", folder, "--script", script};
        std::vector<char *> arguments;
        // The pointers lead into the strings of words, so words must be complete before this loop
        // and stay unchanged until RunGame returns.
        for (std::string &word : words) arguments.push_back(word.data());
        return RunGame(int(arguments.size()), arguments.data(), "Login", LocalServer::Start);
    }
};

TEST(StepQueue, PassesWhatIsDoneAndAsksAgainAfterItsLimit) {
    // Indexed by type - 1, so the two steps of type 3 share one flag and one counter. No start
    // ever answers; only these flags finish a step.
    bool done[4] = {true, false, false, false};
    int asked[4] = {};
    StepQueue queue;
    for (const int type : {1, 2, 3, 3}) {
        StartStep step{type, [&done, type] { return done[type - 1]; },
                       [&asked, type](StartStep::Answered) { ++asked[type - 1]; }};
        // Counted in polls. Only the second step has a limit, and it is the only one that the test
        // leaves unfinished for long.
        step.limit = type == 2 ? 20 : 0;
        queue.Add(std::make_shared<StartStep>(step));
    }
    queue.Next();
    // One poll passes the first step and starts the second.
    EXPECT_TRUE(queue.Poll());
    EXPECT_EQ(queue.current->type, 2);
    // The start was the first request. It is still the only one after 22 more polls, the 23rd
    // repeats it, and by the 25th there is a third, so the full limit holds just for the first
    // wait.
    for (int poll = 1; poll <= 22; ++poll) queue.Poll();
    EXPECT_EQ(asked[1], 1);
    queue.Poll();
    EXPECT_EQ(asked[1], 2);
    queue.Poll();
    queue.Poll();
    EXPECT_EQ(asked[1], 3);
    // A second copy is passed one poll later; what failed comes first the next time.
    done[1] = done[2] = true;
    EXPECT_TRUE(queue.Poll());
    // Returns the step in hand to the queue, which is why one is waiting. Its flag is set already,
    // so after Next a single poll finishes it and reports that nothing is left.
    queue.PutBack();
    EXPECT_EQ(queue.Waiting(), 1);
    queue.Next();
    EXPECT_FALSE(queue.Poll());
}

TEST_F(App, AMenuActionIsEnteredOnce) {
    for (int i = 0; i < 2; ++i) Menus::Add("OnTwice", [] {});
    EXPECT_TRUE(Logged("two menu actions are called OnTwice"));
}

TEST_F(App, AStartUpWithNothingLeftToDoEndsAtOnce) {
    LocalServer::Start();
    EmpUser::SetIsAgreePolicyInfo();
    GameMaster::ToLogin();
    RunSeconds(0.1);
    int ended = 0;
    LoginProgressController::OnLogin([&](LoginStatusType) { ++ended; });
    // With steps still to do, the callback must not come from within the call itself.
    EXPECT_EQ(ended, 0);
    RunSeconds(3);
    EXPECT_EQ(ended, 1);
    EXPECT_TRUE(EmpUser::IsActive() && EmpUser::IsRegistered());
    LoginProgressController::OnLogin([&](LoginStatusType) { ++ended; });
    // No time has passed since the call: with every step done, the callback runs before OnLogin
    // returns.
    EXPECT_EQ(ended, 2);

    // Even that one starts a dead server again, which would otherwise take no order.
    RunToEnd(ScriptLine("server crash"));
    LoginProgressController::OnLogin({});
    EXPECT_NO_THROW(RunToEnd(ScriptLine("server answer")));
}

TEST_F(App, AStartUpThatWasStoppedCanBeginAgain) {
    LocalServer::Start();
    Enter("Login");
    int ended = 0;
    LoginProgressController::OnLogin([&](LoginStatusType) { ++ended; });
    // Stopping also drops the callback. Consent comes afterwards and would let the steps go on,
    // yet the count stays 0, and the second OnLogin raises it to 1 and not to 2.
    LoginProgressController::StopProgress();
    EmpUser::SetIsAgreePolicyInfo();
    RunSeconds(3);
    EXPECT_EQ(ended, 0);
    LoginProgressController::OnLogin([&](LoginStatusType) { ++ended; });
    RunSeconds(3);
    EXPECT_EQ(ended, 1);
}

TEST_F(App, TheBarOfAStartUpGrowsWithItsStepsAlsoWhenAModeAddsSome) {
    LocalServer::Start();
    EmpUser::SetIsAgreePolicyInfo();
    Enter("Login");
    bool answered = false;
    // SetStep says how a type is done, and Add then puts the type into the start-up. The first of
    // the two is done at once, the second holds the bar below 1 until answered is set.
    LoginProgressController::SetStep({int(LoginProgressType::GetHeroUser), [] { return true; }});
    LoginProgressController::SetStep({int(LoginProgressType::GetHeroEquipment), [&answered] { return answered; }});
    LoginProgressController::Add(LoginProgressType::GetHeroUser);
    LoginProgressController::Add(LoginProgressType::GetHeroEquipment);
    const Ref<Slider> bar = LoginProgressController::Get()->sl_progress;
    float atEnd = 0;
    // The bar is read inside the callback, so the value is the one it had at the moment the
    // start-up ended.
    LoginProgressController::OnLogin([&](LoginStatusType) { atEnd = bar->value; });
    RunSeconds(2);
    EXPECT_GT(bar->value, 0.7f);
    EXPECT_LT(bar->value, 1) << "a step is still open";
    answered = true;
    RunSeconds(1);
    EXPECT_GT(atEnd, 0.95f);
}

TEST_F(App, TheWaitForConsentOutlastsItsScene) {
    Enter("Login");
    int agreed = 0;
    LoginController::AgreePolicyInfo([&](bool) { ++agreed; });
    // Loads the scene anew while the wait is running. The wait must go on without the objects of
    // the old scene and still report once.
    GameMaster::ToLogin();
    RunSeconds(1);
    EXPECT_EQ(agreed, 0);
    EmpUser::SetIsAgreePolicyInfo();
    RunSeconds(1);
    EXPECT_EQ(agreed, 1);
}

TEST_F(App, ANewVersionWaitsUntilNoDialogIsOpen) {
    Enter("Login");
    MoreGamesController::Get()->Show();
    AppVersion version;
    version.ver = "2.0";
    ASSERT_TRUE(AppVersionManager::Get());
    // The dialog of the other games is open, so the new version is only remembered. It appears
    // within a second after that dialog has closed.
    AppVersionManager::ShowNewVer(version);
    RunSeconds(1);
    EXPECT_FALSE(AppVersionController::Current());
    MoreGamesController::Get()->OnClose();
    RunSeconds(1);
    ASSERT_TRUE(AppVersionController::Current());
    EXPECT_EQ(AppVersionController::Current()->tx_ver->text, "版本号：2.0");
}

TEST_F(App, ANewSceneBeginsWithARunningGame) {
    CourtStatus::Set(GameStatus::Pause);
    TouchCamera::frozen = true;
    // An unknown scene is refused before anything changes: the name is logged, and the pause
    // stays.
    EXPECT_FALSE(GameMaster::LoadScene("NoSuchPlace"));
    EXPECT_TRUE(Logged("NoSuchPlace"));
    EXPECT_EQ(CourtStatus::Get(), GameStatus::Pause);
    // True means only that the change is accepted. The scene itself changes once frames run, and
    // the pause and the frozen camera are lifted then too.
    EXPECT_TRUE(GameMaster::ToLogin());
    // The old scene stays paused for the rest of its last frame.
    EXPECT_EQ(CourtStatus::Get(), GameStatus::Pause);
    EXPECT_TRUE(TouchCamera::frozen);
    RunSeconds(0.1);
    EXPECT_EQ(CourtStatus::Get(), GameStatus::Playing);
    EXPECT_FALSE(TouchCamera::frozen);
    EXPECT_EQ(Scenes::Current(), "Login");
    // The first master of a scene serves it, a second one goes.
    const Ref<GameMaster> first = GameMaster::Get();
    ASSERT_TRUE(first);
    const Ref<Object> second = NewObject("second");
    second->Add<GameMaster>();
    // The Ref turns empty as soon as its object is destroyed, so the second master has removed its
    // whole object by the time Add returns.
    EXPECT_FALSE(second);
    EXPECT_EQ(GameMaster::Get(), first);
    EXPECT_FLOAT_EQ(GameMaster::CameraSize(0.5625f), 8);
    // A smaller ratio gives a larger size, but not in strict proportion: 8 * 0.5625 / 0.45 would
    // be 10.
    EXPECT_NEAR(GameMaster::CameraSize(0.45f), 9.877f, 0.001f);
}

TEST_F(App, PropsRefuseWhenThereIsNone) {
    int stock = 1, effects = 0;
    // The three functions tell the stock, take one from it and show the effect. At a stock of 0
    // the second call must run neither of the last two, or the stock would fall to -1.
    Menus::AddProp("Fire", {[&] { return stock; }, [&] { --stock; }, [&] { ++effects; }});
    MenuActions::OnEffectFire();
    MenuActions::OnEffectFire();
    EXPECT_EQ(stock, 0);
    EXPECT_EQ(effects, 1);
}

TEST_F(App, TheMineKeepsNoLifeThatIsNotBeingPlayed) {
    int saved = 0;
    // Counts the calls instead of saving. It reports success, so a call would show in the count
    // and not as a failed save.
    MinerInfoController::saveMoneyTheme.Replace([&] { return ++saved > 0; });
    NewObject("Canvas")->Add<Canvas>();
    AppConstant::SetLuckyThemeCode("money");
    MinerInfoController::Get()->OnMine();
    EXPECT_EQ(saved, 0);
    // The premise of the test: a mine may be saved only while a level is being played, and here
    // none is.
    EXPECT_NE(AppConstant::gameSceneStatus, GameSceneStatus::ExecuteTask);
}

TEST_F(App, InvitationsComeFromTheClipboard) {
    const struct {
        std::string clipboard, code;
    } cases[] = {{"你好", ""},
                 {Base64Helper::Base64Encode(R"({"c":"abc"})"), "abc"},
                 {Base64Helper::Base64Encode(R"({"c":""})"), "abc"},
                 {Base64Helper::Base64Encode("no record"), "abc"},
                 {"", "abc"}};
    for (const auto &[clipboard, code] : cases) {
        Input::SetClipboard(clipboard);
        LoginHelper::GetInvCode();
        EXPECT_EQ(LoginHelper::inv_code, code) << clipboard;
    }
}

TEST_F(App, TheDeviceAnswersAQuestionOnce) {
    NewObject("bridge")->Add<AndroidBridgeController>();
    RunSeconds(0.1);
    std::vector<std::string> answers;
    AndroidBridgeController::Call("GetCKey", [&](const std::string &answer) { answers.push_back(answer); });
    RunSeconds(0.3);
    ASSERT_EQ(answers.size(), 1u);
    EXPECT_FALSE(answers[0].empty());
    // The question has been answered already, so this late message finds no listener and the list
    // stays at one.
    AndroidBridgeController::Get()->CallBack("something else");
    EXPECT_EQ(answers.size(), 1u);
    EXPECT_EQ(Utils::GetSDKLevel(), Platform::SystemLevel());
}

// The script would go on for ten seconds; only these codes end the game before.
class PlayTime : public App, public testing::WithParamInterface<std::pair<int, bool>> {};
TEST_P(PlayTime, EndsTheGameWhenItIsOver) {
    const auto [code, ends] = GetParam();
    // The code comes after about two seconds and a wait of ten follows. A game that ends by itself
    // is therefore over before the fifth second, with its script unfinished, while 1000 lets the
    // script run out.
    Play("wait 1\ntap privacyPanel/panel/agree\nwait 1\nplatform playtime " + std::to_string(code) + "\nwait 10");
    EXPECT_EQ(Time::UnscaledNow() < 5, ends);
    EXPECT_EQ(bool(Logged("the script was still running")), ends);
}
INSTANTIATE_TEST_SUITE_P(Codes, PlayTime,
                         testing::Values(std::pair(1030, true), std::pair(1050, true), std::pair(9002, true),
                                         std::pair(1000, false)));

TEST_F(App, OnlyWholePackagesOfThisGameAreInstalled) {
    // Too short to be one: it is kept, but nobody installs it.
    ASSERT_EQ(Play("wait 1\ntap agree\nserver offer ver=2 ver_code=300000000 package_bytes=1023\ncheck_version\n"
                   "tap update\nwait 1\nexpect no object AppVersionController"),
              0);
    EXPECT_TRUE(DataFolder::Exists("data/pex.apk"));
    EXPECT_EQ(Platform::InstalledFile(), "");
    // Otherwise this file would still be there when the failed downloads below are checked for
    // leaving none.
    DataFolder::Remove("data/pex.apk");

    LocalServer::Start();
    // Cuts the address before "/api/", since the packages lie directly under the server's root.
    const std::string server = AppConstant::IP().substr(0, AppConstant::IP().find("/api/"));
    std::vector<AppDownLoad::End> ends;
    bool wanted = true;
    const auto fetch = [&](const std::string &address) {
        const auto ended = [&](AppDownLoad::End end) { ends.push_back(end); };
        // The last function is asked whether the player still wants the package. With false the
        // download ends as Refused, and nothing is handed to the platform.
        AppDownLoad::Fetch({address, "data/pex.apk", ".provider", {}, {}, {}, ended, [&] { return wanted; }});
        // Every download writes to the same path, so each must have ended before the next begins.
        RunSeconds(0.2);
    };
    fetch(server + "/nothing");
    fetch("http://example.com/package");
    EXPECT_FALSE(DataFolder::Exists("data/pex.apk"));
    // The player has left the dialog meanwhile.
    wanted = false;
    fetch(server + "/package");
    EXPECT_EQ(Platform::InstalledFile(), "");
    wanted = true;
    fetch(server + "/package");
    EXPECT_EQ(Platform::InstalledFile(), folder + "/data/pex.apk");
    // One end for each of the four calls, in their order: an unknown address, another host, a
    // player who has left, and a whole package.
    EXPECT_EQ(ends, (std::vector{AppDownLoad::End::Failed, AppDownLoad::End::Failed, AppDownLoad::End::Refused,
                                 AppDownLoad::End::Installed}));
}

struct Level {
    int id = 0;
    std::string name;
    FIELDS(id, name)
};

TEST_F(App, DevelopersMoveLevelsThroughAFile) {
    EXPECT_FALSE(LevelHelper<Level>::Cache());
    LevelHelper<Level>::SetCache(Level{7, "虎牢关"});
    // SetCache writes the level to a file, while Cache reads it from this preference. The test
    // carries the text across, as a developer does between two devices.
    Preferences::SetText("QuenbyUser", DataFolder::Read("txt_LevelData.txt").value_or(""));
    EXPECT_EQ(LevelHelper<Level>::Cache()->name, "虎牢关");
    const int errors = Log::Errors();
    // An empty level is reported as exactly one error, which is why the count from before is
    // compared.
    LevelHelper<Level>::SetCache({});
    EXPECT_EQ(Log::Errors(), errors + 1);
    EXPECT_TRUE(Logged("用户数据错误为空"));
}

TEST_F(App, TheSignInDialogLetsAGuestIn) {
    LocalServer::Start();
    Enter("Kit");
    // The order matters: the guest leaves a session behind, and a direct entry after it would no
    // longer find Sid empty.
    for (const std::string button : {"direct", "guest"}) {
        // Set back in each round, so that a value other than 0 can only come from the button just
        // tapped.
        EmpUser::Data().play_d = 0;
        LoginDialogController::Get()->Show();
        RunSeconds(0.5);
        RunToEnd(ScriptLine("tap " + button));
        RunSeconds(0.5);
        // The dialog is only switched off and still exists, so Current can be asked for its
        // object.
        EXPECT_FALSE(LoginDialogController::Current()->object->IsActive()) << button;
        EXPECT_NE(EmpUser::Data().play_d, 0) << button;
        EXPECT_EQ(EmpUser::Sid().empty(), button == "direct") << "only the guest asks the server";
    }
}

}  // namespace
