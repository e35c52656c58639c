/*
 * Tells a queue of records row by row, one at each beat of an animation, while the tweens stand
 * still. The ways of showing all go through Open, which resets the telling; OnDisplay then takes
 * records until the queue or its allowance runs out and hands over to OnFinished. The button's
 * OnExecute calls back and closes, and OnClose undoes the pause that Open set.
 */
#include "foundation/ui/ProcessRecordsController.h"

#include <algorithm>

#include "engine/tween.h"
#include "foundation/util/CourtStatus.h"

namespace Orvane::Game::Lumbrell {

COMPONENT(ItemViewProcessRecord);
COMPONENT(ProcessRecordsController);

namespace {
constexpr float LineHeight = 66;
constexpr float LineGap = 8;  // below a line that wraps
// What the clock may add to a story. Robbers in the hall add lines faster than they are told, and it would never end.
constexpr int MostNews = 30;
}  // namespace

void ItemViewProcessRecord::LoadData(const ProcessRecorder &record) {
    // The text is set first, as the preferred height follows from it: 100 gives a row of 108,
    // while 40 stays at 66.
    tx_info->text = record.note;
    object->Get<Rect>()->SetHeight(std::max(LineHeight, tx_info->PreferredHeight() + LineGap));
}

void ProcessRecordsController::Open(Done done) {
    BaseDialogController::Show();
    callback = std::move(done);
    btnCloseObj->SetActive(false);
    // Reads whether the button is on, so this comes after hiding it.
    SetContentHeight(toldHeight);
    isFinished = false;
    linesLeft.reset();
    isShow = true;
    Tweens::PauseAll();
    CourtStatus::Set(GameStatus::ShowAd);
}

void ProcessRecordsController::Show() {
    filterProcessTypes.clear();
    Open({});
}

void ProcessRecordsController::Show(const std::string &title, const std::string &execute, Done done) {
    filterProcessTypes.clear();
    Open(std::move(done));
    tx_title->text = title;
    tx_execute->text = execute.empty() ? "退出" : execute;
}

void ProcessRecordsController::Show(Done done) {
    Open(std::move(done));
    PlayAnimator("play", 1);
}

void ProcessRecordsController::SetContentHeight(float height) {
    // The content keeps its full height; the part that is seen is held between 264 and 792. A
    // height of 330 gives a panel of 510, or of 660 with the button.
    constexpr float Least = 264, Most = 792, Margins = 180, ButtonSpace = 150;
    rt_contentMain->SetHeight(height);
    const float seen = std::clamp(height, Least, Most);
    sr_scrollRect->SetHeight(seen);
    panel->SetHeight(seen + Margins + (btnCloseObj->IsActiveSelf() ? ButtonSpace : 0));
}

void ProcessRecordsController::OnDisplay() {
    if (!linesLeft) linesLeft = ProcessRecorder::Count() + MostNews;
    while (!isFinished) {
        const std::optional<ProcessRecorder> record = ProcessRecorder::Get();
        // A record that a filter leaves out uses up the allowance too. With 5 records waiting at
        // the first beat, 35 can be taken.
        if (!record || (*linesLeft)-- <= 0) {
            isFinished = true;
            return OnFinished();
        }
        if (!filterProcessTypes.contains(record->process_type)) return PushProcessRecord(*record);
    }
}

void ProcessRecordsController::PushProcessRecord(const ProcessRecorder &record) {
    const Ref<Object> row = Instantiate(itemViewPrefab, rt_contentMain->object);
    row->SetLocalPosition({});
    row->SetLocalScale({1, 1, 1});
    row->SetActive(true);
    if (const Ref<ItemViewProcessRecord> cell = row->Get<ItemViewProcessRecord>()) cell->LoadData(record);
    toldHeight += row->Get<Rect>()->Height();
    if (itemViewDefaultPrefab) itemViewDefaultPrefab->SetLastSibling();
    SetContentHeight(toldHeight + LineHeight);
    sr_scrollRect->SetPlace({0, 0});
}

void ProcessRecordsController::OnFinished() {
    // Switched on before the last SetContentHeight, which then adds the button's space.
    btnCloseObj->SetActive(true);
    ProcessRecorder::Clean();
    PlayAnimator("stop", 1);
    Destroy(itemViewDefaultPrefab);
    SetContentHeight(toldHeight);
}

void ProcessRecordsController::OnExecute() {
    // A copy, so that the function lives on even if its own call replaces the member.
    const Done done = callback;
    if (done) done(true);
    OnClose();
}

void ProcessRecordsController::OnClose() {
    DestroyOnClose::OnClose();
    isShow = false;
    Tweens::ResumeAll();
    CourtStatus::Set(GameStatus::Playing);
}

}  // namespace Orvane::Game::Lumbrell
