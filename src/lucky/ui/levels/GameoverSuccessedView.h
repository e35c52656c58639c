// The last rent is paid: the level is passed, or its targets are still missing.
#pragma once

#include "engine/ui.h"

namespace Orvane::Game::Lumbrell::Lucky {

class GameoverSuccessedView : public Component {
public:
    // Says which of the two it is.
    void Show();
    // Plays on.
    void OnSuccessed();
    // Leave for the list of levels, or for the menu.
    void OnSelectLevels();
    void OnExit();
    // Moves on a level and leaves for the sayings; no button calls it.
    void OnNext();

    Ref<Text> tx_title, tx_lv;
    Ref<Object> tf_contentInfo, onSelectLevelsObj;

    FIELDS(tx_title, tx_lv, tf_contentInfo, onSelectLevelsObj)
    METHODS(OnSuccessed, OnSelectLevels, OnExit, OnNext)
};

}  // namespace Orvane::Game::Lumbrell::Lucky
