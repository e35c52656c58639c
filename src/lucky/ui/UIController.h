// The HUD: purse, rent, task, tokens and the spin button. It is the board's view, and opens the board's dialogs.
#pragma once

#include <deque>
#include <string>

#include "foundation/ui/SceneSingleton.h"
#include "lucky/board/BoardView.h"
#include "lucky/ui/board/Flights.h"
#include "lucky/ui/board/SpinButton.h"

namespace Orvane::Game::Lumbrell::Lucky {

class UIController : public SceneSingleton<UIController>, public BoardView {
public:
    // Becomes the board's view and fits the camera.
    void Created() override;
    // Keeps the counters and the mask of the spin button up to date.
    void LateFrame() override { Display(); }
    // Gives the other modes their speed back.
    void Destroyed() override;

    // Writes purse, spins, rent and tokens.
    void Display();
    // The camera's size for a screen of this height over its width; `sceneSize` stays for wide screens.
    static float CameraSize(float ratio, float sceneSize);
    // The place of the purse on the canvas, or in the world; zero without a HUD.
    static Vec3 GoldPos(bool isWorld);
    // Puts an object among those of the board, and destroys all that were put there.
    static void SetPanent(const Ref<Object> &child);
    static void CleanPanent();

    // ---- Buttons
    // Spins the reels, if that is possible now.
    void OnSpin();
    // Open the list of what is owned, the assets, and the report on the level's data.
    void OnProps();
    void OnItemTokenRemove() { OnProps(); }
    void OnAssset();
    void OnMissingInfo();
    // Shows the clipboard's text.
    void OnNext();
    // Leaves for the menu.
    void OnExit();
    // Shows or hides the buttons of the game's speed.
    void OnTimer();
    // Change that speed by a tenth, or set it back.
    void OnTimerSpeedUp();
    void OnTimerSpeedDown();
    void OnTimerSpeedReset() { SetSpeed(1); }

    // ---- What the rules ask for; BoardView.h tells what each is.
    int PopsCount() const override { return tf_pops->ChildCount(); }
    Ref<Object> ShowExchange() override;
    void Exchanged(BlockSymbol &first, BlockSymbol &second) override;
    void ShowSymbolInfo(BlockSymbol &cell) override;
    void ShowItemInfo(BlockItem &item) override;
    void LevelInfo() override;
    void SpinStarted() override;
    void ShowAssetGold(int gold) override;
    void DebugInfo(const std::string &msg) override;
    void Fly(PropType type, Vec3 from, int amount, int pieces) override { flights->Fly(type, from, amount, pieces); }
    void ShowPending(PropType type, int amount) override { flights->ShowPending(type, amount); }
    void HidePending(PropType type) override { flights->HidePending(type); }
    void Banked() override;
    Ref<BlockItem> MakeItemCell(PropType) override;

    Ref<Object> tf_main, tf_pops, tf_contentInfo, tf_contentLevelTarget;
    Ref<Text> tx_goldValue, tx_spinTip, tx_payNumValue, tx_rent, tx_removeValue, tx_reSelectValue, tx_lv, tx_note;
    Ref<Text> tx_debugInfo, tx_timeScaleValue, tx_assetGoldValue;
    Ref<Image> im_rent;
    Ref<Object> spinMaskObj, onTimerButtonsObjs, removeObj, reSelectObj, assetObjs, rentObj, developerObj;
    Ref<SpinButton> spinButton;
    Ref<Flights> flights;

    FIELDS(tf_main, tf_pops, tf_contentInfo, tf_contentLevelTarget, tx_goldValue, tx_spinTip, tx_payNumValue, tx_rent,
           tx_removeValue, tx_reSelectValue, tx_lv, tx_note, tx_debugInfo, tx_timeScaleValue, tx_assetGoldValue,
           im_rent, spinMaskObj, onTimerButtonsObjs, removeObj, reSelectObj, assetObjs, rentObj, developerObj,
           spinButton, flights)
    METHODS(OnSpin, OnProps, OnItemTokenRemove, OnAssset, OnMissingInfo, OnNext, OnExit, OnTimer, OnTimerSpeedUp,
            OnTimerSpeedDown, OnTimerSpeedReset)

private:
    // Writes the rent, and how near the purse is to it.
    void DisplayRent();
    // The level's number, task and targets; in the money theme the age and the attributes of the life.
    void ShowLevelLine();
    void ShowLifeLine();
    // Sets the game's speed, to a whole number of tenths.
    void SetSpeed(float scale);

    static inline int infoCount = 0;
    static inline std::deque<std::string> debugInfoLists;
};

}  // namespace Orvane::Game::Lumbrell::Lucky
