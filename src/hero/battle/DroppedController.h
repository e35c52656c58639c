// Orbs of experience, the picking up of drops, level-ups, and the tallies of what the run has brought.
#pragma once

#include <string>
#include <vector>

#include "foundation/assets/ObjectPool.h"
#include "foundation/ui/SceneSingleton.h"
#include "hero/battle/DroppedValue.h"

namespace Orvane::Game::Lumbrell::Hero {

class DroppedController : public SceneSingleton<DroppedController> {
public:
    // Twice a second: picks up what lies near the hero, and grants one waiting level-up.
    void Frame() override;

    // ---- Orbs
    // Lays an orb. From 1,025 on an old one is moved here instead.
    static Ref<Object> GetBlockExp(float x, float y);
    // Picks up an orb, an item or a treasure box, by its tag.
    static void Collected(Collider &collider);
    // Books the experience of one orb.
    static void AddExp(float value);
    // The magnet: draws in all orbs of the field, and books them at its end.
    Routine GetAllExpsing();

    // ---- Containers
    static void SetExpParent(const Ref<Object> &child);
    static void SetDroppedBoxParent(const Ref<Object> &child);

    // ---- Tallies
    // Adds a drop; gold is raised by the hero's gold rate.
    static void AddDroppedValue(DroppedValue dp);
    // Adds several.
    static void AddDroppeds(const std::vector<DroppedValue> &drops);
    // The run's own list, an entry for each type; changing it changes the run's loot.
    static std::vector<DroppedValue> &Droppeds();
    // The sums of that list.
    static int DroppedGoldNum();
    static int DroppedEquipmentNum();
    static int DroppedDrawingPaperNum();

    Ref<Object> tf_contentExp, tf_contentDroppedBox;
    // The orb that is copied.
    Ref<Object> expGreenObj;

    FIELDS(tf_contentExp, tf_contentDroppedBox, expGreenObj)

private:
    // An orb for the field: one that was collected, an old one, or a new one.
    Ref<Object> TakeOrb();
    // Lets an orb fly into the hero, and keeps it for another time.
    void DrawIn(const Ref<Object> &orb, float seconds);
    // The magnet takes the first thing of the orbs' container; answers its experience.
    float Attract(const Ref<Object> &thing);
    // Turns one waiting level-up into an offer.
    static void Upgrade();

    Parked<Object> queExps;
    std::vector<DroppedValue> droppedValues;
    // Seconds since the last pass.
    float leftTime = 0;
};

}  // namespace Orvane::Game::Lumbrell::Hero
