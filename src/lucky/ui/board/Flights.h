// Draws coins and tokens on their way to their counters, and the panels of what has arrived.
#pragma once

#include "engine/ui.h"
#include "lucky/ui/board/BlockGoldAnim.h"

namespace Orvane::Game::Lumbrell::Lucky {

class Flights : public Component {
public:
    // Sends pieces from a place of the world to their counter; the first shows the amount for a while.
    void Fly(PropType propType, Vec3 from, int amount, int pieces);
    // Shows what has arrived of gold or of a token.
    void ShowPending(PropType propType, int amount);
    // Hides that again.
    void HidePending(PropType propType);

    // The counters that pieces fly to.
    Ref<Object> tf_goldPos, tf_tokenPos;
    Ref<Text> tx_goldTempValue, tx_itemRespinTempValue, tx_itemRemoveTempValue;

    FIELDS(tf_goldPos, tf_tokenPos, tx_goldTempValue, tx_itemRespinTempValue, tx_itemRemoveTempValue)

private:
    // One flight, between two points of the canvas.
    Routine Send(PropType propType, Vec3 start, int amount, int pieces);
    // A pooled piece that pops in at a point.
    Ref<BlockGoldAnim> Take(PropType propType, Vec3 start, int amount);
    // Moves a piece to its counter and back into the pool.
    void Launch(const Ref<BlockGoldAnim> &piece, PropType propType) const;
    // The text of a type's panel, which is its parent; nothing for other types.
    Ref<Text> PanelText(PropType propType) const;
};

}  // namespace Orvane::Game::Lumbrell::Lucky
