// The start screen: consent, and the doors of the modes.
#pragma once

#include <functional>
#include <string>

#include "app/start/PrivacyPolicyController.h"
#include "engine/hook.h"
#include "engine/ui.h"
#include "foundation/ui/SceneSingleton.h"
#include "foundation/util/GameEnums.h"

namespace Orvane::Game::Lumbrell {

class LoginController : public SceneSingleton<LoginController> {
public:
    // Calls back once the player has agreed to the policies. It goes on when the scene changes.
    static void AgreePolicyInfo(std::function<void(bool)> callback);
    // After a login; nothing is left to do.
    static void Show() {}
    void Display() {}

    void FirstFrame() override;
    void OnSelectClick();
    void OnUserAgreement();
    void OnPrivacyPolicy();
    // The rank title of an empire level.
    void SetStampValue(int level);

    // ---- The modes. The static ones work in every scene.
    void OnEmpireHero();
    static void OnGameLuckySpin();
    static void OnGameLuckyMoney();
    static void OnGameLuckyModern();
    static void OnGameHero();
    static void OnGameSheep();
    static void OnGameSentence();
    static void OnGameXieHouYu();
    void OnEmpireSimulation();
    void OnEmpireGoldHall();
    void OnEmpireTrain();
    void OnGame();
    void OnRegisteredLogin(GameSceneType gameSence);

    // Whether the defence has a level to go on with. It fills this.
    static inline Hook<bool()> hasDefenceLevel{[] { return true; }};
    // Pays the reward of a victory that was on show when the game was closed. The defence fills this.
    static inline Hook<void()> payUnclaimed;

    // ---- For developers: the generator of idiom chains
    void Create();
    void OnGetLevelData();
    static inline int index = 0;
    std::string word = "兵";
    int level_id = 32;

    Ref<Object> selectImg, levelObj, developerObj;
    Ref<PrivacyPolicyController> privacyPolicyController;
    Ref<Text> tx_stampValue, tx_tip;
    Ref<Image> im_stamp;

    FIELDS(word, level_id, selectImg, levelObj, developerObj, privacyPolicyController, tx_stampValue, tx_tip, im_stamp)
    METHODS(OnSelectClick, OnUserAgreement, OnPrivacyPolicy, OnEmpireHero, OnGameLuckySpin, OnGameLuckyMoney,
            OnGameLuckyModern, OnGameHero, OnGameSheep, OnGameSentence, OnGameXieHouYu, OnEmpireSimulation,
            OnEmpireGoldHall, OnEmpireTrain, OnGame, Create, OnGetLevelData)

private:
    void OnAgreed();
    // Runs a mode's loading dialog and enters the scene.
    static void Enter(const std::string &preLoader, const std::string &scene);
};

}  // namespace Orvane::Game::Lumbrell
