/*
 * Keeps the row of crystal buttons in their slots. Created can fill the row with empty places, Add
 * swaps the next of them for a button, and Display lays out the buttons in the order of
 * BagController's list. All of this goes through Place, which sets parent, size and slot and lets
 * Reload name the object and move it.
 */
#include "miner/ui/BottomBarController.h"

#include <cmath>

#include "engine/format.h"
#include "engine/tween.h"
#include "miner/ui/BagContentController.h"
#include "miner/ui/BagController.h"
#include "miner/ui/LoadResource.h"

namespace Orvane::Game::Lumbrell::Miner {

COMPONENT_NAMED(BottomBarController, "Miner.BottomBarController");

namespace {

// The button of a kind; what is no crystal of the bar has none.
std::string_view ButtonOf(BlockType kind) {
    switch (kind) {
    case BlockType::diamond_Blue: return "Prefab/_UI/propsItemBlue";
    case BlockType::diamond_Green: return "Prefab/_UI/propsItemGreen";
    case BlockType::diamond_Purple: return "Prefab/_UI/propsItemPurple";
    case BlockType::diamond_Red: return "Prefab/_UI/propsItemRed";
    case BlockType::diamond_Yellow: return "Prefab/_UI/propsItemYellow";
    case BlockType::diamond_Bronze: return "Prefab/_UI/propsItemBronze";
    case BlockType::diamond_Gray: return "Prefab/_UI/propsItemGray";
    case BlockType::crystal_Energy_Blue: return "Prefab/_UI/propsItemEnergy";
    default: return "";
    }
}

}  // namespace

void BottomBarController::Created() {
    SceneSingleton::Created();
    if (setupOnAwake) Setup();
}

void BottomBarController::Setup() {
    content->SetWidth(std::trunc(itemSize * Slots));
    for (int i = 0; i < Slots; ++i) {
        const Ref<Object> item = LoadResource::Instance()->getPropsItem();
        if (!item) continue;
        item->SetActive(i < Seen);
        Place(item, i);
    }
}

void BottomBarController::Place(const Ref<Object> &obj, int slot) {
    obj->SetParent(content->object, false);
    obj->SetLocalScale({1, 1, 1});
    // The grid of the open bag has given it a size of its own.
    const Ref<Rect> rect = obj->GetRect();
    rect->pivot = {0.5f, 0.5f};
    rect->SetSize({buttonSize, buttonSize});
    Reload(obj, slot);
    // What was in the slot is not destroyed here: Display only rearranges buttons, and Add removes
    // the empty place itself.
    arrayCurrent[size_t(slot)] = obj;
}

Ref<Object> BottomBarController::Add(BlockType kind) {
    const std::string_view path = ButtonOf(kind);
    if (index >= Slots || path.empty()) return {};
    const Ref<Object> button = Instantiate(path);
    if (!button) return {};
    Destroy(arrayCurrent[size_t(index)]);
    // index moves on only after success, so a failed call leaves its slot for the next one.
    Place(button, index++);
    return button;
}

void BottomBarController::Display() {
    // The open bag has the buttons, and lays the bar out when it closes.
    if (BagContentController::IsBag) return;
    int slot = 0;
    for (const Ref<UIPropsItem> &item : BagController::ListPropsItems) {
        // An empty entry is passed over without leaving a gap, as slot counts only what was
        // placed.
        if (!item || slot >= Slots) continue;
        item->SetActive(slot < Seen);
        Place(item->object, slot++);
    }
}

void BottomBarController::Reload(const Ref<Object> &obj, int slot) {
    constexpr float Speed = 600;
    obj->name = Format("item_{0}", slot);
    const Vec3 target = GetLocationAppear(slot);
    const Ref<UIPropsItem> item = obj->Get<UIPropsItem>();
    Tweens::Kill(obj);
    // An Index of -1 is taken as a button without a slot yet, which jumps to its place. One that
    // changes slots slides at 600 units a second, so a way of 100 takes a sixth of a second.
    if (!item || item->Index == -1 || item->Index == slot) obj->SetLocalPosition(target);
    else Tweens::LocalMove(obj, target, Distance(obj->LocalPosition(), target) / Speed).Ease(Ease::Linear);
    // Only now, since the test above needs the old slot.
    if (item) item->Index = slot;
}

Vec3 BottomBarController::GetLocationAppear(int slot) const {
    // With the default width of 100, slot 0 has its middle at 70 and slot 1 at 170.
    return {itemSize * float(slot) + itemSize * 0.5f + 20, 0, 0};
}

}  // namespace Orvane::Game::Lumbrell::Miner
