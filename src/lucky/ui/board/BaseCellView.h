// What the cells of the board and of the item rows have in common: a framed picture, a counter, a clip and a tap.
#pragma once

#include "engine/animator.h"
#include "engine/draw.h"
#include "lucky/board/CellView.h"

namespace Orvane::Game::Lumbrell::Lucky {

class BaseCellView : public Component, public CellView {
public:
    // Shows the counter; the second badge belongs to symbols.
    void DisplayFlag(int counter, int addedGold) override;
    // Fires a trigger of its clips.
    void Play(std::string_view trigger, float speed) override;

    Ref<Animator> animator;
    Ref<Sprite> sr_icon, sr_frame;
    Ref<Object> numObj;
    Ref<Label> tm_num;

    FIELDS(animator, sr_icon, sr_frame, numObj, tm_num)

protected:
    // A puff of dust where it stands.
    void PlayDust() const;
};

}  // namespace Orvane::Game::Lumbrell::Lucky
