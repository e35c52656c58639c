/*
 * Controls what a block shows: its face or empty border, its shade, its clips and its shifted
 * place. SetCardType settles the face and switches the parts that depend on it, while MoveBy reads
 * a placement code and moves the block. Disabled notes the position that Destroyed needs for its
 * explosion.
 */
#include "minigames/sheep/BaseBlock.h"

#include "engine/format.h"
#include "foundation/assets/BombEffects.h"
#include "minigames/sheep/Faces.h"
#include "minigames/sheep/GameController.h"
#include "minigames/sheep/SheepResController.h"

namespace Orvane::Game::Lumbrell::DidodIv {

void BaseBlock::Created() {
    if (!box2d) box2d = Get<Box>();
}

void BaseBlock::Destroyed() { BombEffects::PlayBomb(lastPlace.xy()); }

void BaseBlock::SetCardType(BlockCardType value) {
    // A random face is drawn once and kept, so cardType names the face that shows.
    cardType = value == BlockCardType::CardRandom ? RandomFace() : value;
    const bool holdsCard = cardType != BlockCardType::Empty;
    cardObj->SetActive(holdsCard);
    borderObj->SetActive(!holdsCard && GameController::Status() != GameStatus::Playing);
    if (holdsCard) sr_icon->picture = SheepResController::GetCardSprite(cardType);
    else SetMasked(false);
}

void BaseBlock::SetMasked(bool masked) {
    if (maskObj) maskObj->SetActive(masked);
}

void BaseBlock::OnPlayMode() {
    if (cardType == BlockCardType::Empty) SetActive(false);
}

void BaseBlock::PlayAnimatorTrigger(std::string_view trigger, float speed) {
    animator->speed = speed;
    animator->Fire(trigger);
}

void BaseBlock::Clean() {
    StopAll();
    Destroy(object);
}

void BaseBlock::NameAfterCell() { object->name = Format("{0}-{1}", x, y); }

void BaseBlock::TakeCell(int number, const std::string &layerName, int sorting) {
    NameAfterCell();
    index = number;
    sortingLayerName = layerName;
    sortingIndex = sorting;
}

void BaseBlock::MoveBy(const std::string &code) {
    placeValues = code;
    placement = Placement::Read(code);
    // Counts from the cell's middle, not from the present position, so reading a code twice does
    // not shift the block twice.
    object->SetLocalPosition(localPos + placement.Shift());
}

}  // namespace Orvane::Game::Lumbrell::DidodIv
