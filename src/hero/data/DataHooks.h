// What the hero's records and formulas ask of the folders above them. Every answer is neutral until it is filled.
#pragma once

#include "engine/hook.h"
#include "foundation/assets/HurtType.h"
#include "hero/data/LevelTypes.h"

namespace Orvane::Game::Lumbrell::Hero {

// The momentary abilities of the worn equipment. Every hit asks most of these: they must be cheap.
namespace StatHooks {
// The run's kills have reached a multiple of 200: fist, armour, shoe, helmet and cloak react, in this order.
inline Hook<void()> killed;
// What helmet and shoes take off every cooldown, as a share.
inline Hook<float()> cdrRate;
// What armour and fist add to the heal multiplier.
inline Hook<float()> rcvrRate;
// The share of attack that the cloak has gathered.
inline Hook<float()> cloakAtkUpRate;
// An attack with what the helmet adds to it.
inline Hook<float(float attack)> helmetAtkUp{[](float attack) { return attack; }};
// Whether the shoes raise the attack just now.
inline Hook<bool()> isShoeAtkUp;
// Whether the eternal shield's super-man state lasts.
inline Hook<bool()> isSuperMan;
// The cloak's own draw of a hit's kind.
inline Hook<HurtType()> cloakCriticalType{[] { return HurtType::MonsterDamageNormal; }};
}  // namespace StatHooks

// The scenery of the battle scene.
namespace SceneryHooks {
// Lays a ground other than the scene's own.
inline Hook<void(GroundTileType)> showGround;
// Lays the road, and tells the camera along which axes to follow.
inline Hook<void(MapType, RoadType)> showRoad;
}  // namespace SceneryHooks

// The development tree.
namespace DevelopmentHooks {
// The server has said how far the hero is along the tree's two lines.
inline Hook<void(int main_index, int master_index)> syncIndexData;
}  // namespace DevelopmentHooks

}  // namespace Orvane::Game::Lumbrell::Hero
