/*
 * Drives a tile through its states. `SetStatus` stores the state and then applies its look, and
 * nearly every look begins with `Calm`, so that no tween of the last one runs on. An open cell
 * gets its hint or a border after a delay, is filled through `Active`, and once solved grows land
 * around itself. A placed character lives in `text` and `textValue`, a hint in `textTip`,
 * `textTipValue` and `textValue`, and several checks rest on that difference.
 */
#include "defence/board/chain/Character.h"

#include "defence/board/AreasController.h"
#include "defence/board/BoardMode.h"
#include "defence/board/chain/DragingButton.h"
#include "defence/board/land/LandsResourcesController.h"
#include "engine/time.h"
#include "engine/tween.h"
#include "foundation/assets/ResourcesController.h"
#include "foundation/ui/ToastEx.h"

namespace Orvane::Game::Lumbrell {

COMPONENT_NAMED(Character, "Defence.Character");

namespace {

constexpr Colour Half = Palette::White.WithAlpha(128 / 255.f), Quarter = Palette::White.WithAlpha(64 / 255.f);
constexpr Colour DarkRed{0.5f, 0, 0, 1};
constexpr float HintDelay = 1;

// Fades new land in, and then lets what stands on it grow.
void GrowIn(const Ref<BaseBlock> &block) {
    if (!block->background) return;
    const Ref<Object> content = block->obj;
    // The size is read before the content shrinks to zero, because the second tween needs it as
    // its goal.
    const float size = content ? content->LocalScale().x : 0;
    if (content) content->SetLocalScale({0, 0, 0});
    block->background->colour = Palette::Clear;
    Tweens::Alpha(block->background->object, Half.a, 1).Done([content, size] {
        if (content) Tweens::Scale(content, size, 1);
    });
}

}  // namespace

void Character::OnUnSelected() {
    // This check must come before the one for hints: `Solve` leaves `textTipValue` filled, so a
    // solved tile that once had a hint still answers true to `HasHint`.
    if (_status == CharacterStatus::SUCCESSFUL) return BoardMode::Current().SelectSames(idiomIds);
    if (HasHint()) return ToastEx::Show("提示文字！", 2);
    if (TextValue().empty()) return ToastEx::Show("请选择词语！", 2);
    if (draging) draging->OnUnSelected();
    // The cell must be open again before the board is asked to clean up, since `CleanQAError`
    // counts only open or waiting cells as untouched.
    SetStatus(CharacterStatus::EXPLORE);
    BoardMode::Current().CleanQAError();
}

// ---- State

void Character::SetStatus(CharacterStatus value) {
    _status = value;
    switch (value) {
    case CharacterStatus::EXPLORE: return Open();
    case CharacterStatus::SUCCESSFUL: return Solve();
    case CharacterStatus::EXPLORE_ERROR: text->colour = Quarter; return;
    case CharacterStatus::AVTIVE:
    // Writes the held character again, because `Active` changes only `textValue` and leaves the
    // label to this step. For a tile that comes back from an error, `ClearHighlight` also ends the
    // flashing and restores the colours.
    case CharacterStatus::SELECTED: ClearHighlight(); return SetTextValue(textValue);
    case CharacterStatus::WAITING_FOR_SELECT:
        ResourcesController::GetCharacterBorder(true)->SetPosition(Position());
        background->picture = ResourcesController::CharacterStyleForSelect();
        return BackgroundBlinkStop();
    default: return;
    }
}

void Character::Open() {
    if (finish) return;
    Calm();
    background->colour = Half;
    background->picture = ResourcesController::CharacterStyleForSelect();
    SetTextValue("");
    SetTextTipValue("");
    // The state is checked again after the delay, as the player may have filled the cell by then
    // and a hint would overwrite his character.
    After(HintDelay, [this] {
        if (_status == CharacterStatus::EXPLORE) ShowHints();
    });
}

void Character::Solve() {
    Calm();
    background->colour = Palette::White;
    background->picture = ResourcesController::CharacterStyleWhite();
    // A hinted tile has shown its character in `textTip` so far. That label is hidden next, so the
    // character moves to the main one.
    SetTextValue(HasHint() ? textTipValue : textValue);
    textTip->SetActive(false);
    socket->SetActive(false);
    ring->SetActive(false);
    Destroy(border);
    if (rebuild) return;
    const bool soon = BoardMode::Current().IsFarmland();
    After(soon ? Random::Range(1.f, 2.f) : Random::Range(5.f, 8.f), [this] { Production4(); });
}

void Character::Active(const std::string &value) {
    textValue = value;
    SetStatus(CharacterStatus::AVTIVE);
}

void Character::ShowHints() {
    if (finish) return;
    textTip->SetActive(true);
    if (const auto hint = BoardMode::Current().HintFor(direction, index)) {
        Destroy(border);
        SetTextTipValue(*hint);
        textTip->colour = df_color.WithAlpha(0.667f);
        return BackgroundBlinkStop();
    }
    // The delay in `Open` and a quick drop can both lead here for the same cell; the border that
    // is there already is kept.
    if (border) return;
    border = ResourcesController::GetBorder();
    border->name = "border";
    border->SetParent(object, false);
}

void Character::DisplayLadder(DirectionType towards) {
    if (towards == DirectionType::Left) ladder->SetLocalAngle(90);
    AreasController::Pull(this, false);
    BoardMode::Current().RemoveMapNode(key, this);
}

void Character::Production4() {
    using enum DirectionType;
    // Whether a side is free is asked when the delay is over, so cells taken in the meantime are
    // left alone. If no block is to be had for one side, the others are still tried.
    for (const DirectionType side : {Left, Right, Bottom, Top}) {
        const BoardCell cell = Cell().Towards(side);
        if (!AreasController::IsFreeGround(cell.x, cell.y)) continue;
        const Ref<BaseBlock> block = LandsResourcesController::GetBlock();
        if (!block) continue;
        GrowIn(block);
        AreasController::Claim(block, cell);
    }
}

// ---- Look

void Character::SetTextValue(const std::string &value) {
    textValue = value;
    text->text = value;
}

void Character::SetTextTipValue(const std::string &value) {
    textTipValue = value;
    // The hint also goes into `textValue`, so the board counts the cell as filled and reads it
    // like a placed character. The main label stays as it is, which is why `TextValue` does not
    // give hints.
    textValue = value;
    textTip->text = value;
}

void Character::SetNum(int value) {
    num_index = value;
    if (nums) nums->text = std::to_string(value);
}

void Character::SetDefaultColor(Colour value) {
    Tweens::ColourTo(background->object, value, 0.2f);
    text->colour = df_color;
}

void Character::Calm() {
    // A pulse that is cut short leaves the tile at some size up to 1.1, so the scale is put back
    // by hand.
    Tweens::Kill(Ref(object));
    Tweens::Kill(Ref(background->object));
    object->SetLocalScale({1, 1, 1});
}

void Character::Pulse(float seconds, bool backAndForth) {
    // Three loops end on the swollen size in both modes: back and forth it goes 1 to 1.1, back to
    // 1 and again to 1.1. The last step therefore sets the size to 1.
    Tweens::Scale(object, 1.1f, seconds)
        .Ease(backAndForth ? Ease::Linear : Ease::OutQuint)
        .Loops(3, backAndForth)
        .Done([tile = Ref(object)] {
            tile->SetLocalScale({1, 1, 1});
        });
}

void Character::Display(Colour colour) {
    Calm();
    Tweens::ColourTo(background->object, colour, 1).Ease(Ease::OutExpo);
    text->colour = Palette::White;
    // Only a tile that belongs to an idiom pulses, so its ids must be entered before it is
    // highlighted.
    if (!idiomIds.empty()) Pulse(0.5f, true);
}

void Character::ClearHighlight() {
    Calm();
    background->colour = Palette::White;
    text->colour = df_color;
}

void Character::ShowError() {
    SetStatus(CharacterStatus::EXPLORE_ERROR);
    Pulse(0.2f, false);
    Tweens::ColourTo(background->object, DarkRed, 0.2f).Loops(3);
}

void Character::Beckon(Colour colour) {
    ring->colour = colour;
    ring->SetActive(true);
}

void Character::BackgroundBlink() {
    Calm();
    background->colour = Palette::Clear;
}

void Character::BackgroundBlinkStop() {
    Calm();
    background->colour = Quarter;
}

}  // namespace Orvane::Game::Lumbrell
