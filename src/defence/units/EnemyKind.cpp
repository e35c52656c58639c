/*
 * Holds the traits of each enemy kind as one constant row, so that behaviour elsewhere can ask for
 * a trait and not for a type. A lookup folds variants that behave alike into one row, then
 * searches the table. Kinds without a row share a fallback, so a caller gets a row for every type.
 */
#include "defence/units/EnemyKind.h"

namespace Orvane::Game::Lumbrell::Defence {

namespace {

using enum BlockPropType;
using enum EnemyKind::Ahead;
using enum EnemyKind::OnGoods;
using enum EnemyKind::Swing;
using enum EnemyKind::Worth;

// clang-format off
constexpr EnemyKind Plain{.sway = 0.3f, .isCareless = true, .onGoods = Robs, .keepsFirstGuard = true,
                          .isSafeWithLoot = true};

// A field that a row leaves out takes its default from the struct, not from Plain: AttackerRobber
// sways by 0.1, while Plain sways by 0.3. Designated initialisers must follow the order of the
// struct's declaration. With two rows for one type, the first would win.
constexpr EnemyKind Kinds[] = {
    {.type = AttackerVillager, .sway = 0.3f, .hurries = true, .isCareless = true, .onGoods = Robs,
     .swing = Scuffle, .isSafeWithLoot = true, .gold = {0.5f, 0.6f}, .worth = Strength, .paysOnLeaving = true},
    {.type = AnimalDog, .sway = 0.3f, .hurries = true, .isCareless = true, .onGoods = Robs,
     .isSafeWithLoot = true, .gold = {1.8f, 2.2f}},
    {.type = AttackerRobber, .fightsWorkers = true, .ahead = GrabsGold, .swing = Brawl, .gold = {0.6f, 0.8f},
     .paysOnLeaving = true},
    {.type = AttackerWild, .label = "{0}级强盗", .scale = {0.6f, 0.6f}, .isCareless = true, .onGoods = Smashes,
     .keepsFirstGuard = true, .gold = {0.5f, 0.6f}, .worth = Strength, .paysOnLeaving = true},
    {.type = AttackerWildBoss, .label = "{0}级强盗", .scale = {0.66f, 0.8f}, .isCareless = true, .onGoods = Smashes,
     .keepsFirstGuard = true, .isArrowProof = true, .gold = {30, 40}, .worth = Flat, .paysOnLeaving = true},
    {.type = AttackerShield, .label = "{0}级盾兵", .fightsWorkers = true, .ahead = SmashesGoods, .swing = Heard,
     .isArrowProof = true, .gold = {0.5f, 0.6f}, .worth = Strength, .criesOut = false},
    {.type = AttackerOrc, .label = "{0}级强盗", .scale = {0.5f, 0.5f}, .fightsWorkers = true, .ahead = GrabsGold,
     .onGoods = Robs, .swing = Heard, .gold = {0.5f, 0.6f}},
    {.type = AttackerOrcBoss, .label = "{0}级强盗", .scale = {0.667f, 0.667f}, .fightsWorkers = true, .ahead = GrabsGold,
     .onGoods = SmashesOrRobs, .swing = Heard, .gold = {20, 30}, .worth = Flat},
    {.type = AttackerWarrior, .label = "{0}重甲勇士", .fightsWorkers = true, .ahead = GrabsGold, .swing = Silent,
     .gold = {0.1f, 0.3f}, .criesOut = false},
    {.type = AttackerHercules, .sway = 0.3f, .hurries = true, .fightsWorkers = true, .isSafeWithLoot = true,
     .fromStones = {0.2f, 0.3f}, .fromBolts = {2, 3}, .gold = {0.6f, 0.6f}, .criesOut = false},
    {.type = AttackerCavalryLight, .label = "{0}轻骑兵{1},{2}", .scale = {0.3f, 0.3f}, .facesAhead = true,
     .keepsFirstGuard = true, .gold = {1, 2}, .paysOnLeaving = true},
    {.type = AttackerChariot1, .label = "{0}一级战车", .scale = {1, 1}, .sway = 0, .facesAhead = true,
     .keepsFirstGuard = true, .gold = {1, 2}, .criesOut = false},
    {.type = AttackerHerculesLadder, .sway = 0.3f, .hurries = true, .fightsWorkers = true, .isSafeWithLoot = true,
     .gold = {1, 2}, .criesOut = false},
    {.type = AttackerShooter, .fightsWorkers = true, .ahead = GrabsGold, .swing = Silent, .gold = {1, 2}},
};
// clang-format on

}  // namespace

// Gives a reference to a constant, so it may be kept. The row's own type can differ from the one
// asked for: AttackerChariot3 gets the row of AttackerChariot1, so compare an enemy's sub_type and
// not this field.
const EnemyKind &EnemyKind::Of(BlockPropType type) {
    if (type == AttackerCavalryHeavy) type = AttackerCavalryLight;
    if (type == AttackerChariot2 || type == AttackerChariot3) type = AttackerChariot1;
    for (const EnemyKind &kind : Kinds)
        if (kind.type == type) return kind;
    // Reached by types that have no row; its type field is merely the default value.
    return Plain;
}

}  // namespace Orvane::Game::Lumbrell::Defence
