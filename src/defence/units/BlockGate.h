// A gate across two cells. Enemies have to break it, and it strikes back at every blow.
#pragma once

#include "defence/board/BaseBlock.h"
#include "empire/army/DefenceGate.h"

namespace Orvane::Game::Lumbrell::Defence {

class BlockGate : public BaseBlock {
public:
    // Its health comes from its record.
    void FirstFrame() override {}
    // Rises at a place, across the way of a direction.
    void Door(const DefenceGate &record, DirectionType towards, float pos_x, float pos_y);
    // Each stands at a place and shows only the door for that way.
    void Up(float pos_x, float pos_y) { Stand(DirectionType::Top, pos_x, pos_y); }
    void Down(float pos_x, float pos_y) { Stand(DirectionType::Bottom, pos_x, pos_y); }
    void Left(float pos_x, float pos_y) { Stand(DirectionType::Left, pos_x, pos_y); }
    void Right(float pos_x, float pos_y) { Stand(DirectionType::Right, pos_x, pos_y); }
    // Shakes as it strikes back.
    void Attak();
    // The attack that its record names.
    float Atk() const { return gate.atk; }
    // True when it broke; its cells are then plain land. Strongmen do double damage.
    bool GetHurt(float value, BlockPropType subType) override;

    DefenceGate gate;
    // The land under it.
    Ref<BaseBlock> block1, block2;
    // Its look across a way that leads up or down, and across one that leads left or right.
    Ref<Object> door_up, door_left;

    MORE_FIELDS(BaseBlock, door_up, door_left)

private:
    // Stands at a place and shows only the door across the way of a direction.
    void Stand(DirectionType towards, float pos_x, float pos_y);
    // How the names of its clips end.
    std::string_view Side() const;
};

}  // namespace Orvane::Game::Lumbrell::Defence
