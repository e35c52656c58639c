// Coins and crops that fly to their counter.
#pragma once

#include "engine/draw.h"
#include "engine/ui.h"
#include "foundation/ui/SceneSingleton.h"

namespace Orvane::Game::Lumbrell {

// Stands under the canvas, and the flying icons under it. Places to start from are points of the screen. The larger
// `duration_dist`, the faster they fly.
class CollectAnimController : public SceneSingleton<CollectAnimController> {
public:
    // Do nothing in a scene without a controller.
    static void PlayCollectGoldAnim(Vec3 pos, int num, float duration_dist);
    static void PlayCollectCropAnim(Vec3 pos, int num, float duration_dist);

    // One icon after the other; whoever runs it is its host.
    Routine PlayGold(Vec3 pos, int num, float duration_dist);
    Routine PlayCrop(Vec3 pos, int num, float duration_dist);
    // Notes fly to where each of them is told to.
    Routine PlayCash(Vec3 pos, int num, float duration_dist);

    // A point of the screen as a place of the canvas.
    static Vec3 getLocalPos(const Ref<Rect> &canvas, Vec3 pos);
    // Flies a crop to a place and gives it back to its pool.
    static void CropMoveToTarget(const Ref<Object> &icon, Vec3 end, float tm);

    // Seconds between two icons.
    static inline float time = 0.06f;
    static inline int money_num = 10, redpacket_num = 10;
};

// Icons that fly in a curve to `end`, a place of the canvas.
class GoldAnim : public Component {
public:
    // Back to the scene's coins on arrival.
    void MoveToTarget(float tm);
    Vec3 end;
    FIELDS(end)
};
class CashAnim : public Component {
public:
    // Back to the scene's notes on arrival.
    void MoveToTarget(float tm);
    Vec3 end;
    FIELDS(end)
};
class ItemAnim : public Component {
public:
    // Gone on arrival.
    void MoveToTarget(float tm);
    Vec3 end;
    Ref<Image> icon;
    FIELDS(end, icon)
};

// A source of coins in the world that the player taps.
class Fee : public Component {
public:
    ENUM_IN_CLASS(BTN_TYPE, DEFAULT = 0, NORMAL = 1)

    // Lets eight coins fly from the tap.
    void Tapped(Vec2 world) override;
    // Lets so many fly from its own place.
    void PlayAnim(int num);
    // Alias of PlayAnim.
    void AutoClick(int num) { PlayAnim(num); }

    int gold = 0, cash = 0, lv = 1;
    std::vector<std::string> golds;
    Ref<Sprite> sp;
    bool cust = false;

    FIELDS(gold, cash, golds, sp, lv, cust)
};

}  // namespace Orvane::Game::Lumbrell
