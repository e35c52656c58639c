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

    // Shows the tick, and asks for consent while there is none.
    void FirstFrame() override;
    // Turns the tick over.
    void OnSelectClick();
    // Opens the page of the user agreement.
    void OnUserAgreement();
    // Opens the page of the privacy policy.
    void OnPrivacyPolicy();
    // The rank title of an empire level.
    void SetStampValue(int level);

    // ---- The modes. The static ones work in every scene.
    // Runs this scene's start-up and enters the hero's main screen.
    void OnEmpireHero();
    // Enters the slot machine with its first theme.
    static void OnGameLuckySpin();
    // Enters a life of the money theme.
    static void OnGameLuckyMoney();
    // Enters the slot machine with the modern theme.
    static void OnGameLuckyModern();
    // Enters the hero's main screen through its loading dialog.
    static void OnGameHero();
    // Enters the tile puzzle.
    static void OnGameSheep();
    // Enters the sentence puzzle.
    static void OnGameSentence();
    // Enters the sayings.
    static void OnGameXieHouYu();
    // These three only remind of the tick.
    void OnEmpireSimulation();
    void OnEmpireGoldHall();
    void OnEmpireTrain();
    // Enters the defence at its current level.
    void OnGame();
    // Looks for a newer version and opens what belongs to a game type.
    void OnRegisteredLogin(GameSceneType gameSence);

    // Whether the defence has a level to go on with. It fills this.
    static inline Hook<bool()> hasDefenceLevel{[] { return true; }};
    // Books the hero's purchases whose answers were lost, before another mode spends their gold. The hero fills this.
    static inline Hook<void()> recallHeroDeals;

    // ---- For developers: the generator of idiom chains
    // Begins a chain after `word`, each time with the next candidate.
    void Create();
    // Logs a training chain.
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
    // Asks the device for its channel key and starts the guard over play time.
    void OnAgreed();
    // Runs a mode's loading dialog and enters the scene.
    static void Enter(const std::string &preLoader, const std::string &scene);
};

}  // namespace Orvane::Game::Lumbrell
