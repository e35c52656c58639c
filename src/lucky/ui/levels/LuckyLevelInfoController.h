// The introduction before the first level.
#pragma once

#include "lucky/ui/levels/LevelStarter.h"

namespace Orvane::Game::Lumbrell::Lucky {

class LuckyLevelInfoController : public LevelStarter<LuckyLevelInfoController> {
public:
    static constexpr std::string_view Template = "LuckyLevelInfoController";

    // Shows the first level's story.
    void Show() override;
    // Starts that level.
    void OnStart() { Start(1); }

    Ref<Object> tf_content, classicalObj, lifeObj;

    MORE_FIELDS(BaseLuckyDialogController, tf_content, classicalObj, lifeObj, tx_start)
    METHODS(OnClose, OnStart, OnExit)
};

}  // namespace Orvane::Game::Lumbrell::Lucky
