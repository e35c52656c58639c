// The screen controller that the word puzzles and the robber's board build on.
#pragma once

#include <string>

#include "app/GameMaster.h"
#include "engine/ui.h"
#include "foundation/ui/SceneSingleton.h"
#include "foundation/ui/Toast.h"
#include "foundation/util/AppConstant.h"
#include "foundation/util/Utils.h"

namespace Orvane::Game::Lumbrell::Puzzles {

template <class Screen, GameSceneType GameType> class PuzzleScreen : public SceneSingleton<Screen> {
public:
    void FirstFrame() override { AppConstant::gameType = GameType; }

    // Puts a piece on the main panel, where it keeps its place in the world.
    static void SetPanent(const Ref<Object> &piece) {
        if (const Ref<Object> panel = MainPanel()) piece->SetParent(panel);
    }
    // Destroys all pieces of the main panel.
    static void CleanPanent() { Utils::DestoryChilds(MainPanel()); }
    // How many pieces the main panel holds.
    static int PhraseCount() { return MainPanel() ? MainPanel()->ChildCount() : 0; }

    // Writes the line that says what to do.
    static void Info(const std::string &text) {
        if (const Ref<Screen> screen = Screen::Get(); screen && screen->tx_info) screen->tx_info->text = text;
    }
    // Keeps words for a hint.
    static void ShowTips(const std::string &words) {
        if (const Ref<Screen> screen = Screen::Get()) screen->hintWords = words;
    }
    // Where gold would fly to, on the canvas or in the world; the origin without such a place.
    static Vec3 GetGoldPos(bool isWorld) {
        const Ref<Screen> screen = Screen::Get();
        if (!screen || !screen->tf_goldPos) return {};
        const Vec3 place = screen->tf_goldPos->Position();
        return isWorld ? UIScreenToWorldPoint(place) : place;
    }
    // The point of the world that lies under a point of the interface.
    static Vec3 UIScreenToWorldPoint(Vec3 point) { return Utils::UIScreenToWorldPoint(point); }

    // ---- Buttons
    virtual void OnHint() { Toast::Show("我也不知道哦！", 2); }
    void OnFishing() { GameMaster::ToFishing(); }

    Ref<Object> tf_goldPos, tf_main;
    Ref<Text> tx_golds, tx_hints, tx_lv, tx_info;
    std::string hintWords;

    FIELDS(tf_goldPos, tf_main, tx_golds, tx_hints, tx_lv, tx_info, hintWords)
    METHODS(OnHint, OnFishing)

private:
    // The parent of the pieces, if there is a screen and it has one.
    static Ref<Object> MainPanel() { return Screen::Get() ? Screen::Get()->tf_main : Ref<Object>(); }
};

}  // namespace Orvane::Game::Lumbrell::Puzzles
