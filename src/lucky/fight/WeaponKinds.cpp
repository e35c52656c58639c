/*
 * Holds the fixed table that ties each weapon type to its name, its launch function and its rules
 * for firing. Find looks up one kind, and All gives the whole table to code that has to cover each
 * of them.
 */
#include "lucky/fight/WeaponKinds.h"

#include "lucky/fight/Launches.h"

namespace Orvane::Game::Lumbrell::Lucky {

namespace {

using enum PropType;
using enum WeaponKind::Volleys;

// The last column is the level from which a kind fires without an enemy: Cover from the lowest,
// Shards at the super level. The others keep the default, one above LevelSuper.
constexpr WeaponKind kinds[] = {
    {WeaponYTJ, "倚天剑", Launches::Swords, Twice},
    {WeaponYYD, "偃月刀", Launches::Blades, Once},
    {WeaponKTY, "崆峒印", Launches::Seals, Twice},
    {WeaponHDD, "混沌刀", Launches::ChaosBlades, Twice},
    {WeaponPGF, "盘古斧", Launches::Axes, Twice},
    {WeaponRYH, "日月环", Launches::Rings, Once},
    {WeaponQLD, "麒麟盾", Launches::Shields, Twice},
    {WeaponJGZ, "金刚罩", Launches::Cover, Twice, LuckyWeaponLevelType::LevelNormal},
    {WeaponXYJ, "轩辕剑", Launches::CirclingSwords, Once},
    {WeaponCYJ, "穿云箭", Launches::Arrows, Twice},
    {WeaponBPD, "冰魂刀", Launches::IceBlades, Twice},
    {WeaponKLJ, "昆仑镜", Launches::Shards, Once, LuckyWeaponLevelType::LevelSuper},
    {WeaponDLH, "地莲花", Launches::Lotuses, Once},
    {WeaponFXQ, "伏羲琴", Launches::Notes, Twice},
    {WeaponYLZ, "御雷阵", Launches::Lightning, Once},
    {WeaponDHB, "断魂镖", Launches::Darts, Once},
    {WeaponZGN, "诸葛弩", Launches::Bolts, Twice},
};

}  // namespace

std::span<const WeaponKind> WeaponKind::All() { return kinds; }

const WeaponKind *WeaponKind::Find(PropType type) {
    const auto found = std::ranges::find(kinds, type, &WeaponKind::type);
    // The result points into the table, which lasts as long as the program, so callers may keep
    // it.
    return found == std::end(kinds) ? nullptr : found;
}

}  // namespace Orvane::Game::Lumbrell::Lucky
