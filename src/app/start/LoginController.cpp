/*
 * Prepares the start screen and leads from its buttons into the modes. The first frame loads the
 * player's row, pays open rewards and shows the consent panel while consent is missing; agreeing
 * leads on to OnAgreed. Several modes go through Enter, which covers the screen, runs a loading
 * dialog by name and loads the scene once that calls back. OnEmpireHero instead adds steps to
 * LoginProgressController and starts this scene's own queue.
 */
#include "app/start/LoginController.h"

#include "app/GameMaster.h"
#include "app/menus/MainButton.h"
#include "app/menus/Menus.h"
#include "app/platform/AndroidBridgeController.h"
#include "app/platform/AntiAddictionController.h"
#include "app/start/LoginProgressController.h"
#include "data/authoring/SqliteHelper.h"
#include "data/player/EmpUser.h"
#include "data/purse/DataHelper.h"
#include "data/purse/UnclaimedReward.h"
#include "engine/log.h"
#include "foundation/ui/AudioController.h"
#include "foundation/ui/Loading.h"
#include "foundation/ui/Timer.h"
#include "foundation/ui/Toast.h"
#include "foundation/util/AppConstant.h"
#include "foundation/util/PlayerPrefsUtils.h"

namespace Orvane::Game::Lumbrell {

COMPONENT(LoginController);

namespace {

// Polls until the player has agreed, then calls back.
Routine WaitForConsent(std::function<void(bool)> callback) {
    // Waits before it tests, so even a player who agreed long ago gets the callback about 0.1
    // seconds later.
    do co_await 0.1f;
    while (!EmpUser::IsAgreePolicyInfo());
    if (callback) callback(true);
}

}  // namespace

void LoginController::AgreePolicyInfo(std::function<void(bool)> callback) {
    TimerController::Get()->Run(WaitForConsent(std::move(callback)));
}

void LoginController::FirstFrame() {
    if (developerObj) developerObj->SetActive(AppConfig::IsDebug());
    Log::Guard("the player's row", [] { EmpUser::Data(); });
    Log::Guard("the unclaimed rewards", UnclaimedReward::PayAll);
    Log::Guard("the hero's open deals", [] {
        if (EmpUser::IsRegistered()) recallHeroDeals();
    });
    selectImg->SetActive(EmpUserHelper::IsSelect());
    privacyPolicyController->SetActive(!EmpUser::IsAgreePolicyInfo());
    // The panel may answer when this screen is gone, so the Ref is tested before it is used.
    privacyPolicyController->callback = [self = Ref(this)](bool) {
        if (self) self->OnAgreed();
    };
}

void LoginController::OnAgreed() {
    // Only the channel key is left out in debug mode; the guard below starts either way and does
    // not wait for the key.
    if (!AppConfig::IsDebug())
        AndroidBridgeController::Call("GetCKey", [](const std::string &key) {
            // An empty answer leaves the stored key as it was.
            if (!key.empty()) EmpUser::SetCKEY(key);
        });
    AntiAddictionController::Get()->InitTap();
}

void LoginController::OnSelectClick() {
    EmpUserHelper::SetIsSelect(!EmpUserHelper::IsSelect());
    selectImg->SetActive(EmpUserHelper::IsSelect());
}

void LoginController::OnUserAgreement() { Input::OpenPage(AppConstant::UserAgreement()); }
void LoginController::OnPrivacyPolicy() { Input::OpenPage(AppConstant::PrivacyPolicy()); }

void LoginController::SetStampValue(int level) { tx_stampValue->text = DataHelper::GetStampValue(level); }

void LoginController::OnEmpireHero() {
    AudioController::PlayButton();
    // Leaves before the curtain goes up, since nothing on this path would take it down again.
    if (!Menus::ConsentTicked()) return;
    Loading::Show(LoadingStyle::clear);
    // The steps go in before OnLogin, because the run counts the waiting steps for its bar when it
    // begins.
    LoginProgressController::Add(LoginProgressType::GetHeroUser);
    LoginProgressController::Add(LoginProgressType::GetHeroEquipment);
    LoginProgressController::Add(LoginProgressType::GetHeroLevelLists);
    LoginProgressController::OnLogin([](LoginStatusType) {
        // A successful run leaves the progress view up for the change of scene, so a refused
        // change has to bring the buttons back.
        if (!GameMaster::ToHeroMain()) LoginProgressController::ShowButtons();
    });
}

void LoginController::Enter(const std::string &preLoader, const std::string &scene) {
    AudioController::PlayButton();
    Loading::Show(LoadingStyle::clear);
    // PreLoadDialog calls back only on success; when it gives up, it hides the curtain itself and
    // the player stays here. The scene name is captured by value because the callback outlives
    // this call.
    Menus::RunPreLoader(preLoader, [scene](PreLoadStatusType) {
        Loading::Hide();
        GameMaster::LoadScene(scene);
    });
}

void LoginController::OnGameLuckySpin() {
    // Set before Enter: this theme and "modern" share loader and scene, and differ here only in
    // the code.
    AppConstant::SetLuckyThemeCode("wudalang");
    Enter("LuckyPreLoadController", "LuckyMain");
}

void LoginController::OnGameLuckyMoney() {
    if (Menus::Has("MoneyHelper.ResetInit")) Menus::Do("MoneyHelper.ResetInit");
    AppConstant::SetLuckyThemeCode("money");
    Enter("LuckyPreLoadController", "LuckyMoneyMain");
}

void LoginController::OnGameLuckyModern() {
    AppConstant::SetLuckyThemeCode("modern");
    Enter("LuckyPreLoadController", "LuckyMain");
}

void LoginController::OnGameHero() { Enter("HeroPreLoadController", "HeroMain"); }
void LoginController::OnGameSheep() { Enter("SheepPreLoadController", "SheepMain"); }
void LoginController::OnGameSentence() { Enter("SentencePreLoadController", "SentenceMain"); }
void LoginController::OnGameXieHouYu() { Enter("XiehouyuPreLoadController", "XiehouyuMain"); }

void LoginController::OnEmpireSimulation() { Menus::ConsentTicked(); }
void LoginController::OnEmpireGoldHall() { Menus::ConsentTicked(); }
void LoginController::OnEmpireTrain() { Menus::ConsentTicked(); }

void LoginController::OnGame() {
    AudioController::PlayButton();
    EmpUser::Init();
    // The hook answers true until somebody fills it, so by default the defence opens.
    if (hasDefenceLevel()) GameMaster::ToDefenceMain();
    else Toast::Show("当前关卡数据错误！", 2);
}

void LoginController::OnRegisteredLogin(GameSceneType gameSence) {
    AppConfig::CheckData();
    // Types outside these three open nothing.
    if (gameSence == GameSceneType::Empty) MenuActions::OnChooseThing();
    else if (gameSence == GameSceneType::Train) MenuActions::OnGameTrain();
    else if (gameSence == GameSceneType::HeroMain) GameMaster::ToHeroMain();
}

// The index is static: the first call passes 0, the next 1, and a new scene does not restart it.
void LoginController::Create() { SqliteHelper::SelectsText(level_id, 1, word, index++); }

void LoginController::OnGetLevelData() {
    // Overwrites the fields that Create reads, so later chains use level 7 too.
    word = "兵";
    level_id = 7;
    Log::Info(SqliteHelper::CreateTrainLevel(6, 4));
}

}  // namespace Orvane::Game::Lumbrell
