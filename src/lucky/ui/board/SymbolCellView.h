// The look of a cell of a reel.
#pragma once

#include "lucky/board/BlockSymbol.h"
#include "lucky/ui/board/BaseCellView.h"

namespace Orvane::Game::Lumbrell::Lucky {

class SymbolCellView : public BaseCellView {
public:
    // Becomes the view of the cell on its object.
    void Created() override;
    // Lets a filler cell take no taps.
    void FirstFrame() override;
    // Opens the symbol's details, or chooses it for a swap.
    void Tapped(Vec2) override;

    // ---- What the rules ask for; CellView.h tells what each is.
    void Display() override;
    void DisplayFiller() override;
    void DisplayFlag(int counter, int addedGold) override;
    void Play(std::string_view trigger, float speed) override;
    void Reset() override;
    void ShowBonus(float value, bool isMulti) override;
    void ArcTo(BlockSymbol &other) override;
    void PlayBomb() override;
    void TurnArrow(float degrees) override;
    void ShowFace(PropType face) override;
    void WaittingForDraw() override;
    void SetShaking(bool isShaking) override;
    void Stopped() override;

    Ref<Object> tf_root, addObj;
    Ref<Sprite> sr_tile, sr_subIcon, sr_tip;
    Ref<Label> tm_value, tm_add, tm_tipValue;

    MORE_FIELDS(BaseCellView, tf_root, addObj, sr_tile, sr_subIcon, sr_tip, tm_value, tm_add, tm_tipValue)

private:
    // Draws a type on a tile of its quality.
    void Draw(PropType type, PropQualityType quality);
    // Flickers the label of a fortune slip.
    Routine Flicker();

    Ref<BlockSymbol> cell;
    Running flicker, tipEnd;
    // What other symbols and items have added to its gold in this turn.
    float bonusGold = 0, bonusFactor = 1;
};

}  // namespace Orvane::Game::Lumbrell::Lucky
