// Tells line by line what an action of the emperor does, while the game stands still; then its button goes on with the
// action.
#pragma once

#include <functional>
#include <optional>
#include <set>
#include <string>

#include "data/player/ProcessRecorder.h"
#include "engine/ui.h"
#include "foundation/ui/BaseDialogController.h"

namespace Orvane::Game::Lumbrell {

// One told line.
class ItemViewProcessRecord : public BaseItemView {
public:
    // Shows the line; one that wraps makes the row higher.
    void LoadData(const ProcessRecorder &record);

    Ref<Text> tx_info;

    MORE_FIELDS(BaseItemView, tx_info)
};

// Fill the queue of ProcessRecorder, show the view, then add filters: showing forgets earlier ones.
class ProcessRecordsController : public DestroyOnClose<Dialog<ProcessRecordsController>> {
public:
    static constexpr std::string_view Template = "ProcessRecordsController";
    using Done = std::function<void(bool)>;

    // Lines of this kind are left out.
    static void AddFilter(ZurezaDeru::ProcessType type) { filterProcessTypes.insert(type); }
    // Whether the view is open.
    static bool IsShow() { return isShow && instance; }

    // Opens the view without filters and without anything to go on with.
    void Show() override;
    // Opens the view with a title, the button's label and what it goes on with.
    void Show(const std::string &title, const std::string &execute, Done callback);
    // Keeps the filters that were added before.
    void Show(Done callback);
    // One beat of the view's animation: the next line of the queue, also one that the clock has added since, or the
    // end.
    void OnDisplay();
    // Adds a line and scrolls to it.
    void PushProcessRecord(const ProcessRecorder &record);
    // Shows the button.
    void OnFinished();
    // The continue button.
    void OnExecute();
    // Destroys the view and lets the game go on.
    void OnClose() override;

    // Cells are copied from the first; the second stays the last row while lines are being told.
    Ref<Object> itemViewPrefab, itemViewDefaultPrefab, btnCloseObj;
    Ref<Text> tx_title, tx_execute;
    Ref<Rect> rt_contentMain, panel;
    Ref<ScrollView> sr_scrollRect;

    MORE_FIELDS(BaseDialogController, itemViewPrefab, itemViewDefaultPrefab, btnCloseObj, tx_title, tx_execute,
                rt_contentMain, panel, sr_scrollRect)
    METHODS(OnDisplay, OnExecute, OnClose)

private:
    // Opens the view and stops all tweens.
    void Open(Done callback);
    // The panel grows with its lines, up to a height from which they scroll.
    void SetContentHeight(float height);

    static inline std::set<ZurezaDeru::ProcessType> filterProcessTypes;
    static inline bool isShow = false;
    Done callback;
    // The most lines that may still be told, known from the first beat on.
    std::optional<int> linesLeft;
    float toldHeight = 0;  // of all lines so far
    bool isFinished = false;
};

}  // namespace Orvane::Game::Lumbrell
