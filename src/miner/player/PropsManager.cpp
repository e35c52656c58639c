/*
 * Carries finds from the pick-up to their use. Take puts them into MinerBag and onto a button of
 * the bottom bar, and UsePropsItem answers a press on such a button with the effect of its kind.
 * Effects that break blocks start their picture first and clear the cells after a delay. PopTip
 * shows a message for a kind that the bag doesn't hold yet and pushes older messages up.
 */
#include "miner/player/PropsManager.h"

#include <algorithm>

#include "engine/draw.h"
#include "engine/tween.h"
#include "foundation/util/CallIfThere.h"
#include "miner/core/GameController.h"
#include "miner/core/Util.h"
#include "miner/player/MinerBag.h"
#include "miner/player/Player.h"
#include "miner/player/ShakeManager.h"
#include "miner/ui/AudioManager.h"
#include "miner/ui/BagContentController.h"
#include "miner/ui/BagController.h"
#include "miner/ui/BottomBarController.h"
#include "miner/ui/EffectsController.h"
#include "miner/ui/LoadResource.h"
#include "miner/ui/UIPopMessage.h"

namespace Orvane::Game::Lumbrell::Miner {

COMPONENT_NAMED(PropsManager, "Miner.PropsManager");

using Maps = MapsController;
using Type = BlockType;

void PropsManager::Take(BlockType kind, int number, bool isUpdate, bool isCollected) {
    // Asked before Add, since afterwards the bag would already hold the kind and the tip would be
    // left out.
    if (!MinerBag::GetItem(kind)) PopTip(kind);
    if (isUpdate) MinerBag::Add(kind, number, isCollected, Maps::CurrentLvId());
    if (kind > Type::Item) return;
    // Being a reference, this writes a new button straight into the map. An entry that stayed
    // empty, because there was no bar, is tried again at the next Take.
    Ref<Object> &button = dicPropsItems[kind];
    if (!button) {
        const Ref<BottomBarController> bar = BottomBarController::Instance();
        button = bar ? bar->Add(kind) : Ref<Object>();
        const Ref<UIPropsItem> item = button ? button->Get<UIPropsItem>() : Ref<UIPropsItem>();
        if (item) BagController::ListPropsItems.push_back(item);
    }
    if (button) CallIfThere(button->Get<UIPropsItem>(), &UIPropsItem::take, number);
}

void PropsManager::UsePropsItem(const Ref<UIPropsItem> &props) {
    if (!props || GameController::Status() == GameStatus::GameOver) return;
    // With the bag open, a press shows the tip and uses nothing up.
    if (BagContentController::IsBag) return BagContentController::Get()->ShowTip(props);
    const Type kind = props->type;
    switch (kind) {
    case Type::diamond_Purple: EffectsController::PlayShockCrystal(); return props->use();
    case Type::diamond_Gray: EffectsController::PlayLight(); return props->use();
    case Type::crystal_Energy_Blue: props->use(); return Player::Instance()->takeEnergy(false);
    // It has healed when it was picked up.
    case Type::crystal_Energy_Red: return;
    default: Run(PlayWave(kind)); return props->use();
    }
}

void PropsManager::use(BlockType propsType) { MinerBag::UseBackpack(propsType); }

// Empty references go first, because the partition reads each button. It is stable: usable A,
// spent B and usable C become A, C, B.
void PropsManager::Sort() {
    auto &buttons = BagController::ListPropsItems;
    std::erase_if(buttons, [](const Ref<UIPropsItem> &button) { return !button; });
    std::stable_partition(buttons.begin(), buttons.end(), [](const auto &button) { return button->isUsable(); });
    CallIfThere(BottomBarController::Instance(), &BottomBarController::Display);
}

void PropsManager::playShockCrystal(int x, int y, std::function<void(bool)> callback) {
    EffectsController::Instance()->playShockCrystal(Maps::GetPosX(x), Maps::GetPosY(y));
    // The cells are looked up when the half second is over, so the choice fits the grid as it is
    // then.
    After(0.5f, [x, y, callback = std::move(callback)] {
        for (const Index cell : Maps::GetShockCrystalList(x, y)) Maps::DestroyBlockImmediate(cell);
        if (callback) callback(true);
    });
}

void PropsManager::playLightTrace(int x, int y, std::function<void(bool)> callback) {
    EffectsController::Instance()->playLightTrace(Maps::GetPosX(x), Maps::GetPosY(y));
    After(0.5f, [x, y, callback = std::move(callback)] {
        for (const Index cell : Maps::GetLightCrystalList(x, y)) Maps::DestroyBlock(cell);
        if (callback) callback(true);
    });
}

// Remembers the blocks and not their cells: one that falls from row 4 to 5 during the wait is
// broken in row 5, and whatever fills row 4 by then is spared.
Routine PropsManager::PlayWave(BlockType kind) {
    const Type colour = Util::PropsTypeToBlockType(kind);
    AudioManager::Instance()->PlayAudio(AudioManager::AudioType::Explosion);
    const Ref<Object> wave = LoadResource::Instance()->loadWaveEffect(colour);
    std::vector<Ref<Block>> blocks;
    for (const Index cell : Maps::getSameTypeBolcksCenterOfPlayer(colour)) {
        blocks.push_back(Maps::At(cell.x, cell.y));
        blocks.back()->object->SetParent(ShakeManager::Instance()->object);
    }
    co_await 1;
    // Some have fallen into another cell meanwhile, and some are gone.
    for (const Ref<Block> &block : blocks)
        if (block && Maps::At(block->X, block->Y) == block) Maps::DestroyBlock(Index{block->X, block->Y});
    Destroy(wave);
}

void PropsManager::PopTip(BlockType kind) {
    const Ref<Object> tip = LoadResource::Instance()->getPopTip(kind);
    const Ref<Camera> camera = Camera::Main();
    if (!tip || !camera) return;
    std::erase_if(listPop, [](const Ref<Object> &old) { return !old; });
    for (const Ref<Object> &old : listPop) {
        const Ref<UIPopMessage> place = old->Get<UIPopMessage>();
        // Counts from the planned end and not from where the tip is now, since it may still be
        // moving. A tip bound for -2.6 is sent to -1.16, and by the next one to 0.28.
        const Vec3 end = (place ? place->posEnd : old->LocalPosition()) + Vec3{0, 1.44f};
        if (place) place->posEnd = end;
        Tweens::LocalMove(old, end, 0.6f).Ease(Ease::InOutQuad);
    }
    const Vec3 end{0, -2.6f, 2};
    tip->SetParent(camera->object, false);
    tip->SetLocalPosition({0, -5.6f, 2});
    tip->SetLocalScale({});
    if (const Ref<UIPopMessage> place = tip->Get<UIPopMessage>()) place->posEnd = end;
    listPop.push_back(tip);
    Tweens::Scale(tip, 1, 0.6f);
    Tweens::LocalMove(tip, end, 0.6f).Ease(Ease::InOutQuad);
    // The fade starts after 1 second and takes 5. The manager may be gone by then, so self is
    // tested, but the tip is destroyed either way.
    Tweens::AlphaAll(tip, 0, 5).Ease(Ease::InOutExpo).Delay(1).Done([self = Ref(this), tip] {
        if (self) std::erase(self->listPop, tip);
        Destroy(tip);
    });
}

}  // namespace Orvane::Game::Lumbrell::Miner
