/*
 * Translates card kinds into sprite names and numbers into kinds, and makes new pieces from the
 * template paths held by the scene's registry. The makers read those paths through Get() directly,
 * so they need a registry in the scene; only GetCardSprite does without one.
 */
#include "minigames/sheep/SheepResController.h"

#include "foundation/util/Utils.h"
#include "minigames/sheep/BlockCardContainer.h"
#include "minigames/sheep/editor/BlockCardButton.h"
#include "minigames/sheep/editor/EditorBlockCardContainer.h"

namespace Orvane::Game::Lumbrell::DidodIv {

COMPONENT_NAMED(SheepResController, "DidodIv.SheepResController");

std::string SheepResController::GetCardSprite(BlockCardType cardType) {
    if (!Get()) return {};
    if (cardType == BlockCardType::Editor) return "sp_cardEditor";
    const bool hasFace = cardType >= BlockCardType::Card1 && cardType <= BlockCardType::Card16;
    // Sprites count from 1: Card1 gives 0 + 1, so "sp_card1". A kind outside Card1 to Card16 also
    // gets 1.
    return Format("sp_card{0}", hasFace ? int(cardType) - int(BlockCardType::Card1) + 1 : 1);
}

BlockCardType SheepResController::GetBlockCardType(std::string_view text) {
    // Other numbers are cast as they are, so one that matches no kind is passed on unchanged.
    return text == "-1" ? BlockCardType::Empty : BlockCardType(Utils::ValueToInt(text));
}

// The kind is not used: each call makes the same plain card, which shows its face only after
// SetCardType.
Ref<BlockCard> SheepResController::GetBlockCard(BlockCardType) { return Make<BlockCard>(Get()->blockCardNormalObj); }

Ref<BlockCardContainer> SheepResController::GetBlockContainer() {
    return Make<BlockCardContainer>(Get()->blockContainerObj);
}

Ref<EditorBlockCardContainer> SheepResController::GetEditBlockContainer() {
    return Make<EditorBlockCardContainer>(Get()->blockEditContainerObj);
}

Ref<BlockCardButton> SheepResController::GetCardBorderHor() {
    return Make<BlockCardButton>(Get()->blockCardBorderHorObj);
}

Ref<BlockCardButton> SheepResController::GetCardBorderVer() {
    return Make<BlockCardButton>(Get()->blockCardButtonVerObj);
}

}  // namespace Orvane::Game::Lumbrell::DidodIv
