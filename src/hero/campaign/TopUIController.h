// The top bar of the hero's screens: four counters, and the clock by which energy comes back.
#pragma once

#include "engine/ui.h"
#include "foundation/ui/SceneSingleton.h"
#include "hero/campaign/Energy.h"

namespace Orvane::Game::Lumbrell::Hero {

class TopUIController : public SceneSingleton<TopUIController> {
public:
    // Shows the counters before the first picture.
    void FirstFrame() override { Display(); }
    // Shows the counters, and looks at the energy once a second.
    void PhysicsStep() override;
    // Shows what the player holds.
    void Display();
    // Asks for the points that are due, and shows the time to the next one.
    void UpdateEnergy();
    // Asks for a point for each whole interval since the stored time, which moves when the server has agreed.
    void UpdateEnergyValue();
    // Shows the minutes and seconds between two moments; nothing once the time is up.
    void DisplayEnergyCountDownLable(int next_updated_at, int now_at);
    // Opens the offer of gold for a video.
    void OnGetGold();

    // The gold counter's place on the canvas, or in the world; zero without a bar.
    static Vec2 GoldPos(bool isWorld);
    // Where a point of the screen lies in the world.
    static Vec2 UIScreenToWorldPoint(Vec2 uiPostion);

    Ref<Text> tx_energyValue, tx_goldValue, tx_keyValue, tx_bookValue, tx_countdown;
    Ref<Object> tf_goldPos;
    // Minutes for one point.
    float energyIncrementTime = 20;
    int energyMax = Energy::Full;

    FIELDS(tx_energyValue, tx_goldValue, tx_keyValue, tx_bookValue, tx_countdown, tf_goldPos, energyIncrementTime,
           energyMax)
    METHODS(OnGetGold)

private:
    // Seconds for one point.
    int Interval() const;

    // Seconds since the last look at the energy; the first comes at once.
    float timeCount = 1;
    // The stored time of the last point as it was last read, and that of the last request that failed.
    static inline int energy_updated_at = -1, failedAt = 0;
};

}  // namespace Orvane::Game::Lumbrell::Hero
