// A whirlwind that sweeps along the king's row to the camp.
#pragma once

#include <vector>

#include "foundation/assets/BaseEffectController.h"

namespace Orvane::Game::Lumbrell {

class EffectWindController : public BaseEffectController {
public:
    // The scene's, made at first need.
    static Ref<EffectWindController> Get();
    // Sends a whirlwind off.
    void Show() override;
    // Moves a whirlwind from point to point, each in so many seconds. It strikes at all but the last, and ends there.
    void DisplayGoal(const Ref<Object> &wind, std::vector<Vec3> points, float speed);
    // Strikes down the enemies near a point, one after the other.
    Routine SearchEnemy(Vec3 point, float distance);
    // Strikes down the enemies near a point, all at once.
    void SearchClosestEnemys(Vec3 point, float distance);

    // The path of the whirlwind's template.
    std::string windObj;

    MORE_FIELDS(BaseEffectController, windObj)

private:
    static inline Ref<EffectWindController> _instance;
};

}  // namespace Orvane::Game::Lumbrell
