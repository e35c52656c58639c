// The level's task with all its targets and their prices, above the bill.
#pragma once

#include "engine/ui.h"

namespace Orvane::Game::Lumbrell::Lucky {

class BuyPropView : public Component {
public:
    // Shows the task and the targets.
    void Show();
    // Makes the targets' cells anew.
    void OnRefreshPropTypeInfos();
    // Goes back to the bill.
    void OnClose() { SetActive(false); }

    Ref<Object> tf_contentLevelTarget, tf_contentProps;

    FIELDS(tf_contentLevelTarget, tf_contentProps)
    METHODS(OnClose)
};

}  // namespace Orvane::Game::Lumbrell::Lucky
