/*
 * Filters what the sensors on the miner touch and hands the rest to PlayerController; the list of
 * things already taken is shared by all sensors.
 */
#include "miner/player/PlayerSensor.h"

#include <algorithm>

#include "miner/core/GameController.h"
#include "miner/player/PlayerController.h"

namespace Orvane::Game::Lumbrell::Miner {

COMPONENT_NAMED(PlayerSensor, "Miner.PlayerSensor");

bool PlayerSensor::Collect(const Ref<Object> &object) {
    // Things destroyed meanwhile are dropped, which keeps the list short.
    std::erase_if(collectedObjs, [](const Ref<Object> &taken) { return !taken; });
    if (std::find(collectedObjs.begin(), collectedObjs.end(), object) != collectedObjs.end()) return false;
    collectedObjs.push_back(object);
    return true;
}

void PlayerSensor::ContactEnter(const Contact &contact) {
    const Ref<Object> object = contact.other.object;
    // This only looks: entering the thing here would make Collect refuse it when the controller
    // asks.
    if (std::find(collectedObjs.begin(), collectedObjs.end(), object) != collectedObjs.end()) return;
    const bool find = MapsController::IsDiamond(contact.other) || MapsController::IsItem(contact.other);
    if (!isTop && !find) return;
    // What flies into the bag or has hit the miner touches nothing any more.
    contact.other.SetEnabled(false);
    PlayerController::Instance()->OnColliderCollect(contact.other);
}

}  // namespace Orvane::Game::Lumbrell::Miner
