// The list of levels.
#pragma once

#include "lucky/ui/cells/CellGrid.h"
#include "lucky/ui/levels/ItemViewLevel.h"
#include "lucky/ui/levels/LevelStarter.h"

namespace Orvane::Game::Lumbrell::Lucky {

class LevelInfoController : public LevelStarter<LevelInfoController> {
public:
    static constexpr std::string_view Template = "LevelInfoController";

    // Lists the stored levels, with the open one chosen.
    void Show() override;
    // Chooses the level of a cell, and shows its story.
    void SelfActivate(const Ref<ItemViewLevel> &cell);
    // Starts the chosen level.
    void OnStart() { Start(lv); }

    int lv = 1;
    Ref<CellGrid> levelGrid;
    Ref<ScrollView> list;
    Ref<Text> tx_selectedInfo;
    Ref<Object> tf_contentLevelTarget;

    MORE_FIELDS(BaseLuckyDialogController, levelGrid, list, tx_selectedInfo, tf_contentLevelTarget, tx_start)
    METHODS(OnClose, OnStart, OnExit)

private:
    // Makes the cells.
    void ShowLevels(std::vector<LuckyLevel> levels);

    Ref<ItemViewLevel> chosen;
};

}  // namespace Orvane::Game::Lumbrell::Lucky
