/*
 * Stands a gate up from its record, swings it and breaks it. The stored direction picks both the
 * door that shows and the clips that play, and the gate's end gives its cells back as land.
 */
#include "defence/units/BlockGate.h"

#include "engine/format.h"
#include "foundation/assets/DeathEffectController.h"

namespace Orvane::Game::Lumbrell::Defence {

COMPONENT_NAMED(BlockGate, "Defence.BlockGate");

// The direction must be stored before the clip is chosen, because Side reads it.
void BlockGate::Door(const DefenceGate &record, DirectionType towards, float pos_x, float pos_y) {
    gate = record;
    InitHp(record.def);
    direction = towards;
    Stand(towards, pos_x, pos_y);
    animator->Play(Format("_gate_{0}", Side()));
}

void BlockGate::Stand(DirectionType towards, float pos_x, float pos_y) {
    const bool isUpright = towards == DirectionType::Top || towards == DirectionType::Bottom;
    door_up->SetActive(isUpright);
    door_left->SetActive(!isUpright);
    SetPosition({pos_x, pos_y});
}

void BlockGate::Attak() { animator->Fire(Format("attack_{0}", Side())); }

std::string_view BlockGate::Side() const {
    if (direction == DirectionType::Top) return "up";
    if (direction == DirectionType::Bottom) return "down";
    return direction == DirectionType::Left ? "left" : "right";
}

// A blow of 5 from an AttackerHercules counts as 10. Either cell may be unset and is then skipped;
// both are freed before OnDeath.
bool BlockGate::GetHurt(float value, BlockPropType subType) {
    if (IsDestroyed()) return true;
    if (Damage(subType == BlockPropType::AttackerHercules ? 2 * value : value) > 0) return false;
    for (const Ref<BaseBlock> &land : {block1, block2}) {
        if (!land) continue;
        land->type = BlockType::Land;
        land->AddItem(GoodType::GATE, {});
    }
    DeathEffectController::Display(object);
    OnDeath();
    return true;
}

}  // namespace Orvane::Game::Lumbrell::Defence
