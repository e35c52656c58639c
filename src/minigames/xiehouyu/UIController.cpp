/*
 * Runs the board from dealing to the win. A tapped option reserves a blank in Push, its character
 * flies there in DisplayAnimate, and the landing writes the label and calls CheckStatus. A blank
 * therefore has two texts: textValue is filled at the start of the flight, the label behind
 * TextValue() at its end. Push judges the win by the first, CheckStatus shows the outcome by the
 * second.
 */
#include "minigames/xiehouyu/UIController.h"

#include "app/menus/MainButton.h"
#include "engine/tween.h"
#include "foundation/ui/UIObjectPool.h"
#include "minigames/xiehouyu/GameController.h"

namespace Orvane::Game::Lumbrell::Xiehouyu {

COMPONENT_NAMED(UIController, "Xiehouyu.UIController");
COMPONENT_NAMED(BlockCharacter, "Xiehouyu.BlockCharacter");
COMPONENT_NAMED(XiehouyuResController, "Xiehouyu.XiehouyuResController");

void UIController::Created() {
    PuzzleScreen::Created();
    Init();
}

void UIController::Init() {
    answer.clear();
    for (const Ref<BlockAnswerView> &blank : answerViews) blank->SetStatus(BlockStatus::OutofUse);
    for (const Ref<BlockAnswerOption> &option : answerOptions) option->SetStatus(BlockStatus::OutofUse);
}

void UIController::DisplayData(const XiehouyuLevel &level) {
    const Ref<UIController> screen = Get();
    screen->answer = level.answer;
    if (!level.IsPlayable()) return;
    screen->tx_lv->text = Format("第{0}关", level.lv);
    screen->tx_riddle->text = level.riddle;
    for (int i = 0; i < XiehouyuLevel::OptionCount; ++i) {
        if (i < Utf8::Length(level.answer)) screen->answerViews[i]->SetStatus(BlockStatus::Normal);
        if (i < std::ssize(level.refers)) screen->answerOptions[i]->Display(level.refers[i]);
    }
}

void UIController::Push(const Ref<BlockAnswerOption> &option) {
    const Ref<UIController> screen = Get();
    if (!screen || Puzzles::IsOver(GameController::Status())) return;
    // The blank found is reserved before the flight starts, so a second quick tap gets the next
    // one.
    const auto free = std::ranges::find_if(screen->answerViews, [](const auto &blank) { return blank->IsFree(); });
    if (free == screen->answerViews.end()) return Toast::Show("没有空白项！！", 2);
    (*free)->SetStatus(BlockStatus::PlaceHolder);
    (*free)->textValue = option->TextValue();
    screen->DisplayAnimate(option, *free);
    option->SetStatus(BlockStatus::Selected);
    // Characters in flight count here: with ABC landed and D under way this reads ABCD, so the win
    // is stored before the landing.
    std::string chosen;
    for (const Ref<BlockAnswerView> &blank : screen->answerViews) chosen += blank->textValue;
    if (chosen == screen->answer) GameController::Get()->StoreWin();
}

bool UIController::IsWinLanding() {
    // Holds from StoreWin in Push until CheckStatus sets GameoverSuccessed.
    return GameController::Get()->IsWon() && !Puzzles::IsOver(GameController::Status());
}

void UIController::ResetAnswerView() {
    // An awaiting blank made Normal would count as free, and a second character could be sent to
    // it.
    for (const Ref<BlockAnswerView> &blank : Get()->answerViews)
        if (blank->Status() != BlockStatus::OutofUse && !blank->IsAwaiting()) blank->SetStatus(BlockStatus::Normal);
}

void UIController::LevelValue() { Get()->tx_lv->text = Format("第{0}关", XiehouyuUser::CurrentLvId()); }

void UIController::DisplayAnimate(const Ref<BlockAnswerOption> &option, const Ref<BlockAnswerView> &blank) {
    constexpr float PixelsASecond = 1200;
    const Ref<Object> marker = UIObjectPool::Instance()->GetObject(animateOptionObj);
    // The pool lies below this screen.
    marker->SetParent(object);
    marker->SetPosition(option->Position());
    marker->SetLocalScale({1, 1, 1});
    // The speed is constant: 600 pixels take half a second.
    const float distance = Vec2(blank->Position() - option->Position()).Length();
    Tweens::Move(marker, blank->Position(), distance / PixelsASecond).Done([self = Ref(this), marker, option, blank] {
        blank->Display(option);
        Destroy(marker);
        self->CheckStatus();
    });
}

void UIController::CheckStatus() {
    std::string written;
    for (const Ref<BlockAnswerView> &blank : answerViews) written += blank->TextValue();
    // A shorter text means that a blank is still empty or awaiting, so nothing is judged yet.
    if (Utf8::Length(written) < Utf8::Length(answer)) return;
    if (written == answer) {
        Toast::Show("成功！！", 2);
        GameController::SetStatus(GameStatus::GameoverSuccessed);
        return;
    }
    for (const Ref<BlockAnswerView> &blank : answerViews) blank->SetStatus(BlockStatus::Failed);
}

void UIController::OnHint() {
    if (answer.empty()) return PuzzleScreen::OnHint();
    // An answer of four characters shows its first two, one of two only its first.
    Toast::Show(Utf8::Cut(answer, 0, Utf8::Length(answer) > 2 ? 2 : 1) + "...", 2);
}

void UIController::OnReplay() { MenuActions::OnGameXiehouyu(); }

void UIController::OnNext() {
    GameController::SayIfLast();
    // A won level goes through MoveOn instead; a second upgrade would skip a level.
    if (!GameController::Get()->IsWon()) XiehouyuUser::OnPassedUpgrade(false);
    OnReplay();
}

}  // namespace Orvane::Game::Lumbrell::Xiehouyu
