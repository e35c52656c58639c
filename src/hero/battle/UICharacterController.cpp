/*
 * Gathers character pieces into slots and turns a completed idiom into a strike on the monsters. A
 * touched piece fills an empty slot; the matching check, a separate call, books an idiom, frees
 * its slots and fires the bar's clip. When that clip ends, the bombs and the lightning are shown
 * and the delayed blow is started. The slots are the state that these steps share.
 */
#include "hero/battle/UICharacterController.h"

#include <algorithm>

#include "engine/format.h"
#include "foundation/assets/CharacterBombController.h"
#include "foundation/assets/EffectLightningController.h"
#include "foundation/ui/AudioController.h"
#include "hero/battle/BattleStatus.h"
#include "hero/battle/BlockCharacter.h"
#include "hero/battle/BlockCharacterPiece.h"
#include "hero/battle/PlayerController.h"
#include "hero/battle/SoundController.h"
#include "hero/data/HeroLevelIdiom.h"

namespace Orvane::Game::Lumbrell::Hero {

COMPONENT_NAMED(UICharacterController, "Hero.UICharacterController");

namespace {

constexpr size_t IdiomLength = 4;
constexpr float StrikeDelay = 1;

}  // namespace

void UICharacterController::PushCharacter(const Ref<Object> &touched) {
    const Ref<BlockCharacterPiece> piece = touched->GetAbove<BlockCharacterPiece>();
    if (!instance || !piece) return;
    instance->obj_Characters->SetActive(true);
    for (const Ref<BlockCharacter> &slot : instance->blockCharacters) {
        // When no slot is empty the loop runs out: the piece is not collected and no sound is
        // played.
        if (!slot->IsEmpty()) continue;
        slot->SetText(piece->Text());
        piece->Collected(slot);
        return SoundController::PlayCharacter();
    }
}

void UICharacterController::CheckCharacterMatchingIdiom() {
    if (BlockCharacter::Count() < int(IdiomLength)) return;
    for (HeroLevelIdiom &idiom : HeroLevelIdiom::Idioms()) {
        if (!std::ranges::all_of(Utf8::Characters(idiom.word), BlockCharacter::Contain)) continue;
        // Booked before it is played, so the idiom counts even if the display below returns early.
        // The return then limits a call to one idiom.
        HeroLevelIdiom::CollectSuccessed(idiom);
        return PlayCollectIdiomSuccessed(idiom.word);
    }
}

void UICharacterController::PlayCollectIdiomSuccessed(const std::string &idiom) {
    const std::vector<std::string> characters = Utf8::Characters(idiom);
    // The loop indexes both lists up to 3, so a shorter one would be read past its end. Of a
    // longer idiom only the first four characters are shown and freed.
    if (!instance || characters.size() < IdiomLength || instance->tx_characters.size() < IdiomLength) return;
    for (size_t place = 0; place < IdiomLength; ++place) {
        instance->tx_characters[place]->text = characters[place];
        // Stops at the first slot that gives the character up, so a second copy in another slot
        // stays for a later idiom.
        for (const Ref<BlockCharacter> &slot : instance->blockCharacters)
            if (slot->Remove(characters[place])) break;
    }
    instance->PlayAnimator("idiom_play");
    AudioController::PlaySuccessIdiom();
}

void UICharacterController::OnIdiomsPlayFinshed() {
    for (const Ref<Text> &character : tx_characters)
        Defence::CharacterBombController::DisplayBomb(character->text, Camera::CanvasToWorld(character->Position()),
                                                      PlayerController::Position());
    EffectLightningController::Get()->Display();
    Run(Strike());
}

Routine UICharacterController::Strike() {
    // The second runs out first. If the battle is not running at that moment, the blow is held
    // back frame by frame until it is, not dropped.
    co_await StrikeDelay;
    while (!BattleStatus::IsRunning()) co_await NextFrame{};
    PlayerController::OnCharacterBomb();
}

void UICharacterController::PlayAnimator(std::string_view trigger) {
    animator->speed = 1;
    animator->Fire(trigger);
}

}  // namespace Orvane::Game::Lumbrell::Hero
