/*
 * Takes finds out of the mine into the bag and keeps its number up to date. Get handles crystals
 * and GetItem treasures; both clear the place on the map first. What is accepted is handed to
 * PropsManager and then normally flies to the bag through BaggingItem. Only Get asks whether there
 * is room. The number is written at once, while the bag's squeeze waits until the find arrives.
 */
#include "miner/ui/BagController.h"

#include "engine/draw.h"
#include "engine/format.h"
#include "engine/physics.h"
#include "engine/tween.h"
#include "miner/core/DestoryManager.h"
#include "miner/core/MapsController.h"
#include "miner/core/Moving.h"
#include "miner/player/MinerBag.h"
#include "miner/player/MinerUser.h"
#include "miner/player/Player.h"
#include "miner/player/PropsManager.h"
#include "miner/ui/AudioManager.h"
#include "miner/ui/BagContentController.h"

namespace Orvane::Game::Lumbrell::Miner {

COMPONENT_NAMED(BagController, "Miner.BagController");

namespace {

// Whether no further crystal fits in.
bool IsFull() { return MinerUser::getPropsBalance() == 0; }

// Flies a find to the corner where the bag is, and calls when it arrives.
void Fly(const Ref<Block> &block, Vec3 bag, std::function<void()> arrived) {
    // Nothing may rest on it, or take it a second time.
    if (const Ref<Collider> collider = block->Get<Collider>()) collider->SetEnabled(false);
    const Ref<Object> object = block->object;
    // Measured before the parent changes. It sets only how long the shrinking takes: 450 away
    // gives half a second, while the move lasts 1 second.
    const float distance = (object->Position() - bag).Length();
    // Under the camera the local target stays at one spot of the view even while the camera moves.
    if (const Ref<Camera> camera = Camera::Main()) object->SetParent(camera->object);
    TweenSequence(object)
        .Append(Tweens::LocalMove(object, {2.1f, -3, 0}, 1).Ease(Ease::InOutQuad))
        .Join(Tweens::Scale(object, object->LocalScale() * 0.5f, distance / 900))
        .Call(std::move(arrived));
    Destroy(object, 5);
}

}  // namespace

void BagController::Created() {
    SceneSingleton::Created();
    // The list is static and outlives the scene, so its old buttons must go before new ones come.
    ListPropsItems.clear();
    // The scene may have ended with the bag open.
    BagContentController::IsBag = false;
}

void BagController::DisplayNumber() {
    // A find may fall on the miner while the bag is open.
    if (BagContentController::IsBag) BagContentController::Get()->Display();
    if (!numberText) return;
    const int count = MinerBag::Count();
    numberText->text = Format("{0}", count);
    if (!bagPromptNumber) return;
    // With a capacity of 10, 8 crystals are still green and 9 turn it red.
    const bool nearlyFull = count > MinerUser::GetBagCapacity() - 2;
    bagPromptNumber->picture =
        nearlyFull ? "Textrues/props_item_number_background1" : "Textrues/props_item_number_background2";
    bagPromptNumber->object->name = nearlyFull ? "red" : "green";
}

void BagController::Get(const Ref<Block> &block) {
    if (!block) return;
    MapsController::DestroyDiamond({block->X, block->Y});
    const Ref<AudioManager> sounds = AudioManager::Instance();
    if (IsFull()) {
        PlayBagFull();
        DestoryManager::Instance()->destroyObj(block->object);
        sounds->PlayAudio(AudioManager::AudioType::DiamondDisappear);
        return;
    }
    // This kind works at once through Player and takes no place in the bag.
    if (block->blockType == BlockType::crystal_Energy_Red) {
        Player::Instance()->takeEnergy(true);
        DestoryManager::Instance()->destroyObj(block->object);
        return;
    }
    sounds->PlayAudio(AudioManager::AudioType::Diamond);
    PropsManager::Instance()->Take(block->blockType, 1, true, false);
    Bagging(block);
}

void BagController::GetItem(const Ref<Block> &block) {
    if (!block) return;
    MapsController::DestroyDiamond({block->X, block->Y});
    AudioManager::Instance()->PlayAudio(AudioManager::AudioType::Diamond);
    PropsManager::Instance()->Take(block->blockType, 1, true, true);
    BaggingItem(block);
}

void BagController::Bagging(const Ref<Block> &block) {
    // Take has already counted the crystal. If it filled the last place, the balance is now 0 and
    // the bag wobbles instead of letting it fly in.
    if (!IsFull()) return BaggingItem(block);
    DisplayNumber();
    PlayBagFull();
    Moving::Clean(block);
    Destroy(block->object);
}

void BagController::BaggingItem(const Ref<Block> &block) {
    DisplayNumber();
    Moving::Clean(block);
    // The bag may be gone by the time the find arrives, hence the test of self.
    Fly(block, Position(), [self = Ref(this)] {
        if (self) self->PlayBagAction();
    });
}

void BagController::reset() {
    if (IsFull()) PlayBagFull();
    else PlayBagAction();
    DisplayNumber();
}

void BagController::PlayBagAction() {
    Tweens::Kill(object);
    Tweens::Scale(object, Vec3{0.9f, 1.1f, 1}, 0.2f).StartAt({1, 1, 1}).Ease(Ease::InOutQuad).Loops(2, true);
}

void BagController::PlayBagFull() {
    Tweens::Kill(object);
    // The killed tween may have left the bag squeezed, and the punch swings around the scale it
    // starts from.
    object->SetLocalScale({1, 1, 1});
    Tweens::PunchScale(object, {0.2f, -0.2f, 0}, 3, 4, 0.1f);
}

void BagController::Show() { BagContentController::Get()->Show(); }

}  // namespace Orvane::Game::Lumbrell::Miner
