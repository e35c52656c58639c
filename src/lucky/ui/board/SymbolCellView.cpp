/*
 * Turns the state of a BlockSymbol into sprites, labels, clips and sounds. Created attaches this
 * view to the cell; after that Display and DisplayFiller both go through Draw, which sets the
 * whole basic look, and ShowFace lays a second picture over it. The flicker routine and the tip
 * timer run on after the calls that start them, so their handles are kept and stopped before a
 * restart. Shaking and TurnArrow both act on tf_root.
 */
#include "lucky/ui/board/SymbolCellView.h"

#include "engine/format.h"
#include "engine/physics.h"
#include "engine/tween.h"
#include "foundation/assets/BombEffects.h"
#include "lucky/board/SymbolMapHelper.h"
#include "lucky/rules/Theme.h"
#include "lucky/ui/ResController.h"
#include "lucky/ui/Sounds.h"
#include "lucky/ui/board/SymbolResController.h"

namespace Orvane::Game::Lumbrell::Lucky {

COMPONENT_NAMED(SymbolCellView, "Lucky.SymbolCellView");

namespace {

constexpr Colour EmptyTint{0.375f, 0.156f, 0.0627f, 1};
// How much of the quality's colour the tile takes.
constexpr float TileTint = 0.14f;

}  // namespace

void SymbolCellView::Created() {
    cell = Get<BlockSymbol>();
    cell->view.Attach(this);
    // Gives the cell a defined, empty look until the first Display.
    Draw(PropType::SymbolEmpty, PropQualityType::No);
}

void SymbolCellView::FirstFrame() { Get<Box>()->SetEnabled(!cell->IsFiller()); }

void SymbolCellView::Tapped(Vec2) {
    PlayDust();
    cell->OnClick();
}

void SymbolCellView::Draw(PropType type, PropQualityType quality) {
    // Relies on the order of the enum: each type below SymbolUnify is drawn as empty, without
    // frame or tile.
    const bool isEmpty = type < PropType::SymbolUnify;
    // A flicker still running would write over the caption set below.
    flicker.Stop();
    sr_icon->picture = ResController::DrawnSprite(type);
    sr_icon->colour = isEmpty ? EmptyTint : Palette::White;
    // Clears the face of an earlier symbol; ShowFace therefore has to come after Draw.
    sr_subIcon->picture.clear();
    tm_value->text = ResController::Caption(type);
    sr_frame->SetActive(!isEmpty);
    sr_tile->SetActive(!isEmpty);
    sr_frame->colour = ResController::QualityColour(quality);
    // Reads the frame's colour, so it follows the line that sets it. The tile is 86% white and 14%
    // quality colour.
    sr_tile->colour = Lerp(Palette::White, sr_frame->colour, TileTint);
}

void SymbolCellView::Display() {
    Draw(cell->propType, cell->qualityType);
    if (cell->HasSymbol() && cell->subPropType != PropType::SymbolEmpty) ShowFace(cell->subPropType);
}

void SymbolCellView::DisplayFiller() { Draw(SymbolResController::GetRandomPropType(), PropQualityType::Normal); }

void SymbolCellView::ShowFace(PropType face) {
    // Replaces the sprite that Draw chose with the plain picture of the cell's own type, and the
    // face goes into the second sprite.
    sr_icon->picture = ResController::GetPropSprite(cell->propType);
    sr_subIcon->picture = ResController::GetPropSprite(face);
}

void SymbolCellView::DisplayFlag(int counter, int addedGold) {
    BaseCellView::DisplayFlag(counter, addedGold);
    addObj->SetActive(addedGold > 0);
    tm_add->text = Format("+{0}", addedGold);
}

void SymbolCellView::Play(std::string_view trigger, float speed) {
    BaseCellView::Play(trigger, speed);
    if (trigger == "remove") Sounds::Play("lucky_remove");
    if (trigger == "bacome") Sounds::Play("lucky_become");
}

void SymbolCellView::Reset() {
    // Only the shaking and the clip are reset; a tip on show is left to its timer.
    SetShaking(false);
    animator->Play("idle");
}

void SymbolCellView::ShowBonus(float value, bool isMulti) {
    constexpr float TipSeconds = 1.8f, Margins = 0.24f;
    // In a life a symbol only earns by its own rules, and its coin tells that sum already.
    if (IsMoneyTheme()) return;
    // Bonuses add up across calls. Fractions of gold are cut toward zero, so 2.7 adds 2 and -2.7
    // adds -2, while factors multiply: 2 and then 3 give 6.
    if (isMulti) bonusFactor *= value;
    else bonusGold += std::trunc(value);
    // Gold of 3 with a factor of 2 reads "+3×2". A sum of 0 and a factor of at most 1 leave the
    // text empty, which hides the tip below.
    tm_tipValue->text = bonusGold == 0 ? "" : Format(bonusGold > 0 ? "+{0}" : "{0}", ToInt(bonusGold));
    if (bonusFactor > 1) tm_tipValue->text += Format("×{0}", bonusFactor);
    sr_tip->size.x = tm_tipValue->PreferredSize().x + Margins;
    sr_tip->SetActive(!tm_tipValue->text.empty());
    // Each bonus restarts the wait. The old timer would otherwise hide the tip early and clear
    // sums that are still growing.
    tipEnd.Stop();
    tipEnd = After(TipSeconds, [this] {
        // The sums end together with the tip, so the next bonus starts again from 0 and 1.
        sr_tip->SetActive(false);
        bonusGold = 0;
        bonusFactor = 1;
    });
}

void SymbolCellView::ArcTo(BlockSymbol &other) {
    // A mark on either end is enough to choose the arc of a removal.
    const bool isRemoval = cell->isSignRemoved || other.isSignRemoved;
    (isRemoval ? SymbolResController::GetLightningArcRemove() : SymbolResController::GetLightningArc())
        ->Play(object, other.object);
    Sounds::Play("lucky_arc");
}

void SymbolCellView::PlayBomb() { BombEffects::PlayBomb(Position()); }

void SymbolCellView::TurnArrow(float degrees) {
    constexpr float PauseSeconds = 0.3f, TurnSeconds = 0.2f;
    Tweens::LocalRotate(tf_root, degrees, TurnSeconds).Delay(PauseSeconds).Ease(Ease::InOutQuad);
}

void SymbolCellView::WaittingForDraw() {
    // Two routines at once would write to the same label in turn.
    flicker.Stop();
    flicker = Run(Flicker());
}

Routine SymbolCellView::Flicker() {
    constexpr int Rounds = 20;
    constexpr float StepSeconds = 0.01f;
    static constexpr std::string_view steps[] = {"抽\n", "抽\n签", "抽\n签\n中"};
    // Twenty rounds of three steps at 0.01 seconds last at least 0.6 seconds.
    for (int round = 0; round < Rounds; ++round)
        for (const std::string_view step : steps) {
            tm_value->text = step;
            co_await StepSeconds;
        }
    // Puts the caption back, as the loop ends on its last step and not on the cell's text.
    tm_value->text = ResController::Caption(cell->propType);
}

void SymbolCellView::SetShaking(bool isShaking) {
    constexpr float Degrees = 10, Distance = 0.1f, Randomness = 180;
    constexpr int Vibrato = 10, Endless = -1;
    // The endless shakes have to end before the pose is reset, or they would go on moving the
    // object. Starting again also passes through here, so shakes don't pile up. An angle set by
    // TurnArrow is lost as well.
    Tweens::Kill(tf_root);
    tf_root->SetLocalAngle(0);
    tf_root->SetLocalPosition({});
    if (!isShaking) return;
    Tweens::ShakeAngle(tf_root, 1, Degrees, Vibrato, Randomness).Loops(Endless);
    Tweens::ShakePosition(tf_root, 1, {Distance, Distance, 0}, Vibrato, Randomness).Loops(Endless);
}

void SymbolCellView::Stopped() {
    BaseCellView::Play("stop", 1);
    // Only the cell in row Rows - 1 makes the sound, so a reel is heard once and not once for each
    // row.
    if (cell->y == SymbolMapHelper::Rows - 1) Sounds::Play("lucky_stop");
}

}  // namespace Orvane::Game::Lumbrell::Lucky
