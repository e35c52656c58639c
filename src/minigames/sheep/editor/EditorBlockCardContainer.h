// One layer in the editor. Its first row is at the top, where the board has it at the bottom.
#pragma once

#include "minigames/sheep/CardLayer.h"

namespace Orvane::Game::Lumbrell::DidodIv {

class EditorBlockCardContainer : public CardLayer {
public:
    // The part of the world that a layer of this size takes, its tab aside: the board's window, or more for one that
    // outgrows that. Unfolded layers stand one such width apart.
    static Area RoomFor(int rows, int cols);

    // Shows its tab only while the board is edited.
    void LateFrame() override;
    // Becomes the layer with this number, full of cards or of empty cells.
    void Display(int number, int rows, int cols, bool isCreateEmptyCard);
    // Lets the whole layer pop in, so many tenths of a second from now.
    void Display(int delay);
    // Makes its cells anew.
    void OnCreateCard(bool isCreateEmptyCard);

    // Goes to its place beside the others: inside the board's root, or in the world.
    void Position() { object->SetLocalPosition(UnfoldedPlace()); }
    void OnEditLayer() { SetPosition(UnfoldedPlace()); }
    // Works out anew which cards cover which.
    void Reset();
    // Shows or hides the frame of the picked layer.
    void SetBorder(bool shown) { borderObj->SetActive(shown); }
    // Says its name.
    void OnClick();

    // Notes the code of a cell, so that it is still saved when its card is gone.
    void KeepCode(const Ref<BlockCard> &cell);
    // Its piece of the layout text.
    std::string GetCardsData();

    // Row by row.
    BlockCards blockCards;
    std::string layerInfo;
    Ref<Object> tf_nav, borderObj;
    Ref<Sprite> sr_nav, sr_background;
    Ref<Label> tm_layerInfo;
    Ref<Box> box2d;

    MORE_FIELDS(CardLayer, tf_nav, borderObj, sr_nav, sr_background, tm_layerInfo, box2d)

private:
    // Where it stands when the layers are unfolded.
    Vec3 UnfoldedPlace() const { return {float(layerIndex - 1) * RoomFor(row, col).Width(), 0, 0}; }
    // Places and labels the tab, and sizes what lies under the cells.
    void ShowTabAndBoard();

    LayerCodes kept;
};

}  // namespace Orvane::Game::Lumbrell::DidodIv
