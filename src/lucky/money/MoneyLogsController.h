// The life log: a scrolling panel with a cell for each year. It stands in the scene, and never pauses the game there.
#pragma once

#include <string>
#include <vector>

#include "foundation/ui/SceneSingleton.h"
#include "lucky/ui/BaseLuckyDialogController.h"

namespace Orvane::Game::Lumbrell::Lucky {

class MoneyLogsController : public LazySingleton<MoneyLogsController, BaseLuckyDialogController> {
public:
    static constexpr std::string_view Template = "MoneyLogsController", ParentName = "Canvas";

    // Whether there is a panel.
    static bool IsShowed() { return bool(Current()); }
    // Closes the panel, if there is one.
    static void Close();
    // Adds a line and scrolls to it. Without a panel it is lost.
    static void Push(const std::string &info);
    // The lines so far.
    static std::vector<std::string> Infos() { return Current() ? Current()->infos : std::vector<std::string>(); }
    // Shows these lines in their place.
    static void SetInfos(const std::vector<std::string> &lines);

    Ref<Rect> rt_mianView;
    Ref<ScrollView> sr_scrollRect;
    // What stands in the panel until the first line comes.
    Ref<Object> emptyObj;

    MORE_FIELDS(BaseLuckyDialogController, rt_mianView, sr_scrollRect, emptyObj)

private:
    // Adds the cell of a line below the others.
    void Append(const std::string &info);

    std::vector<std::string> infos;
    float totalHeight = 0;
};

}  // namespace Orvane::Game::Lumbrell::Lucky
