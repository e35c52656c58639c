/*
 * Leads a fighter from opponent to opponent. SearchEnemy picks a target, ToGroupFightingWay and
 * Stepped call each other until it is near, and the duel ends in a new SearchEnemy. A watch,
 * checking every second, covers targets that vanish on the way.
 */
#include "defence/units/BaseSoldier.h"

#include "defence/units/AttackersController.h"
#include "engine/time.h"
#include "engine/tween.h"

namespace Orvane::Game::Lumbrell {

namespace {
constexpr float SecondsPerUnit = 0.5f, DuelDistance = 2;
}

void BaseSoldier::SearchingEnemy(float size) {
    ZurezaDeruBattlefield(size);
    Run(CheckEnemy());
}

// SearchEnemy is asked only while there is no target, and its true, meaning nobody is left, ends
// the watch.
Routine BaseSoldier::CheckEnemy() {
    do co_await 1;
    while (target || !SearchEnemy());
}

bool BaseSoldier::SearchEnemy() {
    // The watch and a duel may both notice that the opponent is gone; only one of them must lead to the next.
    duel.Stop();
    Tweens::Kill(Ref(object));
    target = AttackersController::GetAttacker(this);
    if (target) {
        ToGroupFightingWay();
        return false;
    }
    info->text.clear();
    PlayAnimator(PeopleStatus::Cheer, 1);
    object->Translate({Random::Range(-0.5f, 0.5f), 0});
    return true;
}

// Beyond a distance of 1 a step is one unit long and takes 0.5 seconds; nearer, it is a quarter of
// the way: 0.8 gives 0.2 in 0.1 seconds.
void BaseSoldier::ToGroupFightingWay() {
    if (!target) return;
    const float way = Distance(Position(), target->Position());
    const float step = way > 1 ? 1 : way / 4;
    const DirectionType towards = DirectionTo(target);
    PlayAnimator(Facing::StatusOf(Facing::Action::Walk, towards), Random::Range(1.f, 2.f));
    const Vec3 end = Position() + BoardCell().Towards(towards).Place() * step;
    Tweens::Move(object, end, step * SecondsPerUnit).Ease(Ease::Linear).Done([this] { Stepped(); });
}

void BaseSoldier::Stepped() {
    if (!target) return;
    if (Distance(Position(), target->Position()) > DuelDistance) return ToGroupFightingWay();
    ZurezaDeruBattlefield(scale);
    root->SetLocalPosition({0, 0, target->root->LocalPosition().z + Random::Range(-3.f, 3.f)});
    duel = Run(WaittinForFightingEnemy(target));
}

Routine BaseSoldier::WaittinForFightingEnemy(Ref<BaseBlock> enemy) {
    co_await BaseBlock::WaittinForFightingEnemy(enemy);
    SearchEnemy();
}

}  // namespace Orvane::Game::Lumbrell
