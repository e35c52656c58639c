/*
 * Settles by chance what arrows and dice do, books the result on the board straight away, and then
 * starts a routine on the cell that shows it. Arrow and Dice share the flag IsFinished: each
 * clears it before its routine runs, and the routine sets it again after its last picture. The
 * remaining methods are lookups in the tables below, for steps, angles, faces and labels.
 */
#include "lucky/board/BlockSymbolDisplayHelper.h"

#include "engine/time.h"
#include "lucky/board/SymbolMapHelper.h"
#include "lucky/effects/ItemHelper.h"
#include "lucky/records/Amounts.h"

namespace Orvane::Game::Lumbrell::Lucky {

namespace {

using enum PropType;

// A direction as a step on the board, with y downwards, and as an angle.
struct Direction {
    ArrowDirectionType type;
    int dx, dy;
    float angle;
};
// Angles run counter-clockwise from Right, while dy is negative upwards, so UpRight is the step
// (1, -1) at 45 degrees. Arrow draws from this table, and a direction without a row has no
// targets.
const std::vector<Direction> directions = {
    {ArrowDirectionType::Up, 0, -1, 90},         {ArrowDirectionType::Lower, 0, 1, 270},
    {ArrowDirectionType::Left, -1, 0, 180},      {ArrowDirectionType::Right, 1, 0, 0},
    {ArrowDirectionType::UpLeft, -1, -1, 135},   {ArrowDirectionType::UpRight, 1, -1, 45},
    {ArrowDirectionType::LowerLeft, -1, 1, 225}, {ArrowDirectionType::LowerRight, 1, 1, 315},
};

// GetGoldByType takes a face's worth from its distance to the die in PropType, so the faces must
// follow their die there without a gap.
const std::vector<PropType> Dice3PropTypes = {DiceThreeSidedNum1, DiceThreeSidedNum2, DiceThreeSidedNum3};
const std::vector<PropType> Dice5PropTypes = {DiceFiveSidedNum1, DiceFiveSidedNum2, DiceFiveSidedNum3,
                                              DiceFiveSidedNum4, DiceFiveSidedNum5};

constexpr std::pair<PropType, std::string_view> labels[] = {
    {BagLucky_SG, "幸\n运"},    {BagEnhance_SG, "增\n强"},  {BagDepressed_SG, "沉\n闷"}, {BagFraud_SG, "诈\n骗"},
    {BagWealth_SG, "财\n富"},   {BagTime_SG, "时\n间"},     {BagGood_SG, "物\n品"},      {BagRemove_SG, "移\n除"},
    {BagReselect_SG, "重\n掷"}, {SignHoard_SG, "囤\n积"},   {SignStealing_SG, "偷\n窃"}, {SignDestory_SG, "破\n坏"},
    {SignMidas_SG, "神\n奇"},   {SignSuction_SG, "吸\n功"}, {SignVoid_SG, "空\n虚"},     {SignDepress_SG, "沉\n闷"},
};

// Whether a type is the five-sided die or one of its faces.
bool IsFiveSided(PropType type) { return IsWithin(type, DiceFiveSided, DiceFiveSidedNum5); }

// Turns an arrow to each of its angles.
Routine DisplayArrowEx(Cell arrow, std::vector<float> angles) {
    for (const float angle : angles) {
        arrow->PlayAnim("arrow");
        arrow->view->TurnArrow(angle);
        // The wait also follows the last turn, so two angles take 1 s before IsFinished is set.
        co_await BlockSymbolDisplayHelper::ArrowSeconds;
    }
    BlockSymbolDisplayHelper::IsFinished = true;
}

// Runs through the faces of a die and stops at each of its rolls.
Routine DisplayDiceAnim(Cell die, std::vector<PropType> rolls) {
    // One roll is nine pictures 0.1 s apart, 0.9 s; a second roll adds a pause of 0.2 s and
    // another 0.9 s, 2 s in all.
    constexpr size_t Changes = 9;
    constexpr float ChangeSeconds = 0.1f, PauseSeconds = 0.2f;
    // The list must hold at least one roll, which Dice ensures.
    const std::vector<PropType> &faces = IsFiveSided(rolls.front()) ? Dice5PropTypes : Dice3PropTypes;
    const PropType rolled = die->propType;
    for (size_t roll = 0; roll < rolls.size(); ++roll) {
        if (roll > 0) co_await PauseSeconds;
        for (size_t change = 1; change <= Changes; ++change) {
            co_await ChangeSeconds;
            // If the cell gets another symbol meanwhile, its picture is left alone, but the loop
            // runs on so that IsFinished is still set. A three-sided die shows faces 1, 2, 3, 1,
            // 2, 3, 1, 2 and then the roll itself.
            if (die->propType == rolled)
                die->view->ShowFace(change == Changes ? rolls[roll] : faces[(change - 1) % faces.size()]);
        }
    }
    BlockSymbolDisplayHelper::IsFinished = true;
}

}  // namespace

void BlockSymbolDisplayHelper::Arrow(BlockSymbol &arrow) {
    const auto &orders = arrow.propSymbol->enhanceNeighbourDatas;
    const auto rule =
        std::ranges::find(orders, PropSymbolOrderType::EnhanceRandomDirectionSymbolGetGold, &PropData::orderType);
    // Leaves before IsFinished is cleared, as no routine would set it again.
    if (rule == orders.end()) return;
    IsFinished = false;
    std::vector<float> angles;
    for (int count = ItemHelper::IsArrowPointBothDirections() ? 2 : 1; count > 0; --count) {
        // Each draw is made from the full table, so two draws may name the same direction.
        const ArrowDirectionType direction = Random::Pick(directions).type;
        angles.push_back(GetArrowAngle(direction));
        for (const Cell &target : GetArrowTargetBlocks(direction, arrow)) {
            if (target->propType == GoodTarget_SG) target->AddRemoveOrder(&arrow);
            // The arrow is the master and the target the slave, so PlayEnhancement draws the arc
            // from the target back to the arrow.
            target->AddEnhanceData(
                {EnhanceType::FromSymbolToSymbol, (*rule)->rewardValue, (*rule)->isMulti, &arrow, target});
        }
    }
    // The angles are passed by value, because the routine outlives this call.
    arrow.Run(DisplayArrowEx(&arrow, angles));
}

Cells BlockSymbolDisplayHelper::GetArrowTargetBlocks(ArrowDirectionType direction, const BlockSymbol &arrow) {
    const auto step = std::ranges::find(directions, direction, &Direction::type);
    Cells targets;
    if (step == directions.end()) return targets;
    // Starts at 1 to leave out the arrow itself and ends at the first place without a cell. From
    // (2, 2), UpRight asks for (3, 1), then (4, 0), and so on.
    for (int distance = 1;
         const Cell cell = SymbolMapHelper::Get(arrow.x + distance * step->dx, arrow.y + distance * step->dy);
         ++distance)
        targets.push_back(cell);
    return targets;
}

float BlockSymbolDisplayHelper::GetArrowAngle(ArrowDirectionType direction) {
    const auto step = std::ranges::find(directions, direction, &Direction::type);
    return step == directions.end() ? 0 : step->angle;
}

void BlockSymbolDisplayHelper::Dice(BlockSymbol &die) {
    IsFinished = false;
    std::vector<PropType> rolls = {DisplayDice(die)};
    const int leastKept = IsFiveSided(rolls.back()) ? 3 : 2;
    // With the lucky dice, a 1 on three sides or a 1 or 2 on five sides is rolled once more. The
    // second roll counts even if it is lower.
    if (ItemHelper::IsLuckyDice() && GetGoldByType(rolls.back()) < leastKept) rolls.push_back(DisplayDice(die));
    // The face goes into subPropType and propType stays the die, so that DisplayDice can roll it
    // again.
    die.subPropType = rolls.back();
    // CheckEarning reads each_spin_gold, so the die must be rolled before the cell's earning is
    // counted.
    die.propSymbol->each_spin_gold = die.spinGold = GetGoldByType(rolls.back());
    die.Run(DisplayDiceAnim(&die, rolls));
}

// A type that is neither of the two dice comes back unchanged.
PropType BlockSymbolDisplayHelper::DisplayDice(const BlockSymbol &die) {
    if (die.propType == DiceThreeSided) return Random::Pick(Dice3PropTypes);
    return die.propType == DiceFiveSided ? Random::Pick(Dice5PropTypes) : die.propType;
}

int BlockSymbolDisplayHelper::GetGoldByType(PropType face) {
    if (Holds(Dice3PropTypes, face)) return int(face) - int(DiceThreeSided);
    return Holds(Dice5PropTypes, face) ? int(face) - int(DiceFiveSided) : 0;
}

std::string_view BlockSymbolDisplayHelper::Label(PropType type) {
    for (const auto &[labelled, label] : labels)
        if (labelled == type) return label;
    return {};
}

}  // namespace Orvane::Game::Lumbrell::Lucky
