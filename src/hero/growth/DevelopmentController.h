// The screen of the development tree.
#pragma once

#include "hero/growth/DevelopmentContentView.h"

namespace Orvane::Game::Lumbrell::Hero {

class DevelopmentController : public SceneSingleton<DevelopmentController> {
public:
    // Asks for the tree.
    void FirstFrame() override;
    // Fetches the tree and shows it, or says why not.
    void GetData();
    // Lays the tree out, with the next step in view.
    void Display();
    // Closes the dialogs, and makes the rows around the new place.
    void OnScroll();
    // Closes both dialogs.
    void OnForeground();
    // Opens the dialog of a step above its node.
    void ShowMainDialog(const Ref<Object> &node, const HeroDevelopment &development);
    // Opens the dialog of a talent above its node.
    void ShowMasterDialog(const Ref<Object> &node, const HeroDevelopment &development);

    Ref<ScrollView> sr_main;
    Ref<Object> tf_dialog, retryObj;
    Ref<DevelopmentContentView> developmentContentView;

    FIELDS(sr_main, tf_dialog, retryObj, developmentContentView)
    METHODS(GetData, OnScroll, OnForeground)

private:
    // Puts a dialog above a node, or below it where it would leave the page.
    void Place(const Ref<Rect> &dialog, const Ref<Object> &node);
};

}  // namespace Orvane::Game::Lumbrell::Hero
