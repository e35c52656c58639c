/*
 * Shows gains as a rising stack of tips before the camera. Pop builds a tip, switches it off and
 * queues it; the Release routine, started on the first frame, takes one from the queue each second
 * and hands it to BringIn. That raises the tips already listed, moves the new one to its resting
 * place and starts a fade, whose end takes the tip off the list and destroys it. Without a
 * controller in the scene Pop does nothing.
 */
#include "foundation/assets/PopsController.h"

#include <algorithm>

#include "engine/format.h"
#include "engine/tween.h"
#include "foundation/assets/IconResController.h"

namespace Orvane::Game::Lumbrell {

COMPONENT(PopItem);
COMPONENT(PopsController);

namespace {

// Before the camera: where a tip starts, where it comes to rest, and the step by which the next one pushes it up.
constexpr Vec3 Start{0, -5.6f, 2}, Rest{0, -2.6f, 2}, Step{0, 1.6f, 0};
constexpr float MoveSeconds = 0.6f;

// What is said about a kind that comes without a message; {0} is how many.
std::string_view TextOf(BlockPropType type) {
    using enum BlockPropType;
    // Only the four nature power texts use the count; a kind that isn't listed gives an empty
    // text.
    switch (type) {
    case MainFood: return "获得一堆粮食！";
    case MainGold: return "获得一堆金币！";
    case MainBookWar: return "获得一部什么秘籍！";
    case GeneralEgg: return "获得一个神兽的蛋！";
    case NormalBag: return "获得一个锦囊！";
    case NormalIronOre: return "获得了铁矿石！";
    case NormalGoldOre: return "获得了金矿石！";
    case NaturePowerWind: return "获得{0}个超强风暴特效！";
    case NaturePowerRain: return "获得{0}个倾盆大雨特效！";
    case NaturePowerLightning: return "获得{0}个电闪雷鸣特效！";
    case NaturePowerFire: return "获得{0}个熊熊大火特效！";
    case PeopleSoldier: return "获得一个士兵！";
    case Animal: return "获得一个家畜！";
    case SwordNormal: return "获得一把剑！";
    case Bow: return "获得一把弓！";
    default: return "";
    }
}

}  // namespace

void PopsController::FirstFrame() { Run(Release()); }

void PopsController::Pop(BlockPropType type, int num, const std::string &msg) {
    const Ref<PopsController> controller = Get();
    if (!controller) return;
    const Ref<PopItem> tip = Make<PopItem>("_prefab/_blocks/_pop/pop_item");
    if (!tip) return;
    tip->icon->picture = IconResController::GetIcon(type);
    tip->info->text = msg.empty() ? Format(TextOf(type), num) : msg;
    tip->SetActive(false);
    controller->_queue.push_back(tip->object);
}

Routine PopsController::Release() {
    while (true) {
        if (!_queue.empty()) {
            const Ref<Object> pop = _queue.front();
            _queue.pop_front();
            if (pop) BringIn(pop);
        }
        co_await 1;
    }
}

void PopsController::BringIn(const Ref<Object> &pop) {
    const Ref<Camera> camera = Camera::Main();
    if (!camera) return;
    // Tips destroyed in the meantime test as null and must leave before the loop dereferences
    // them.
    std::erase_if(_listPop, [](const Ref<Object> &older) { return !older; });
    for (const Ref<Object> &older : _listPop) {
        const Ref<PopItem> item = older->Get<PopItem>();
        // Counting from the planned end, not the present position, keeps the spacing even in
        // mid-move: a tip meant to rest at y -2.6 goes to -1.0, then to 0.6.
        item->posEnd = item->posEnd + Step;
        Tweens::LocalMove(older, item->posEnd, MoveSeconds).Ease(Ease::InOutQuad);
    }
    _listPop.push_back(pop);

    pop->SetActive(true);
    // The local values below count from the camera, so it has to be the parent first.
    pop->SetParent(camera->object);
    pop->SetLocalPosition(Start);
    pop->SetLocalScale({0, 0, 0});
    const Ref<PopItem> item = pop->Get<PopItem>();
    item->posCurrent = Start;
    item->posEnd = Rest;
    Tweens::LocalMove(pop, Rest, MoveSeconds).Ease(Ease::InOutQuad);
    Tweens::Scale(pop, 1, MoveSeconds);
    // The fade starts after 1 second and takes 5, so a tip lives about 6 seconds.
    Tweens::AlphaAll(pop, 0, 5).Delay(1).Ease(Ease::InOutExpo).Done([pop] {
        AnimationEnd(pop);
        Destroy(pop);
    });
}

void PopsController::AnimationEnd(const Ref<Object> &pop) {
    if (const Ref<PopsController> controller = Get()) std::erase(controller->_listPop, pop);
}

void PopsController::PopFade(const Ref<Object> &pop) {
    Tweens::LocalMove(pop, {0, 0, 0}, MoveSeconds);
    Tweens::Scale(pop, 0, MoveSeconds);
}

}  // namespace Orvane::Game::Lumbrell
