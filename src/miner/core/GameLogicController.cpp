/*
 * Decides what stands in each cell of a level and makes it. InitLevelData draws a list of block
 * kinds and a map of special cells for the current level; GetLevelDataObj then answers cell by
 * cell from the map, the list or the ground. An empty listLevel means that nothing is drawn yet,
 * so Reset has to run between levels, or the next one would keep the old kinds and special cells.
 */
#include "miner/core/GameLogicController.h"

#include "engine/draw.h"
#include "engine/format.h"
#include "engine/log.h"
#include "engine/parse.h"
#include "engine/time.h"
#include "foundation/util/CallIfThere.h"
#include "miner/core/BlockGoldCoin.h"
#include "miner/core/MapsController.h"
#include "miner/core/Util.h"
#include "miner/player/ItemsController.h"
#include "miner/player/MinerUser.h"
#include "miner/player/Player.h"
#include "miner/ui/LoadResource.h"
#include "miner/ui/UIController.h"

namespace Orvane::Game::Lumbrell::Miner {

COMPONENT_NAMED(GameLogicController, "Miner.GameLogicController");

using Type = BlockType;

namespace {

// Every level that the text does not name.
constexpr std::string_view BuiltInList = "0,0,0,1,1,1,3,3,3,4,4,4,6,6,6,6,6,6,6,6,6,6,6,6,6,6,6,6";
const LevelData BuiltInLevel{.listLevel = {}, .diamondNum = 8, .energyNum = 3};
// Each kind here and in EnergyCrystals needs its own case in GetBlock; without one it would come
// out as a blue block.
const std::vector<Type> Diamonds{Type::diamond_Blue,   Type::diamond_Green,  Type::diamond_Purple, Type::diamond_Red,
                                 Type::diamond_Yellow, Type::diamond_Bronze, Type::diamond_Gray};
const std::vector<Type> EnergyCrystals{Type::crystal_Energy_Blue, Type::crystal_Energy_Red};

// The next treasure that somebody waits for, or any.
Type NextItem() {
    if (!MinerUser::itemLists.empty()) return MinerUser::GetItem();
    const auto &kinds = ItemsController::blockTypes;
    // Relies on an integer Range that leaves out its upper end, as the size itself is no index.
    return kinds[size_t(Random::Range(0, int(kinds.size())))];
}

}  // namespace

void GameLogicController::Created() {
    LazySingleton::Created();
    dicLevelData = Util::ReadLevelData();
}

void GameLogicController::InitLevelData() {
    const auto found = dicLevelData.find(MapsController::CurrentLvId());
    // A copy, so the built-in list added below does not get into the levels that were read. A
    // level without lists still keeps its own numbers of diamonds, crystals and items.
    LevelData level = found != dicLevelData.end() ? found->second : BuiltInLevel;
    if (level.listLevel.empty()) level.listLevel.emplace_back(BuiltInList);

    // Repeats act as weights: 0,0,6 puts blue in the list twice and bronze once. Empty parts are
    // skipped, and a part that is no number becomes 0, a blue block.
    for (const std::string &kind : Split(Random::Pick(level.listLevel), ","))
        if (!kind.empty()) listLevel.push_back(Type(ParseNumber<int>(kind).value_or(0)));
    // Goes before the crystals and items, because it empties the list first.
    InitLevelDiamond(level.diamondNum);
    for (int i = 0; i < level.energyNum; ++i) listLevelDiamond.push_back(Random::Pick(EnergyCrystals));
    for (int i = 0; i < level.itemNum; ++i) listLevelDiamond.push_back(NextItem());

    size_t placed = 0;
    // A taken cell is drawn again without counting, so no special is lost. The loop can end only
    // if the rows above the goal have a cell for each; 8 diamonds and 3 crystals need 11.
    while (placed < listLevelDiamond.size()) {
        const Index cell{Random::Range(0, MapsController::W), Random::Range(0, MapsController::GoalRow)};
        if (dictDiamonds.emplace(cell, listLevelDiamond[placed]).second) ++placed;
    }
    listLevelDiamond.clear();
}

void GameLogicController::InitLevelDiamond(int number) {
    listLevelDiamond.clear();
    for (int i = 0; i < number; ++i) listLevelDiamond.push_back(Random::Pick(Diamonds));
}

void GameLogicController::Reset() {
    const Ref<GameLogicController> logic = Get();
    logic->listLevel.clear();
    logic->listLevelDiamond.clear();
    logic->dictDiamonds.clear();
}

Ref<Object> GameLogicController::GetLevelDataObj(int x, int y) {
    if (x < 0 || x >= MapsController::W) return {};
    // Ground needs no drawn list, so these rows are answered before InitLevelData can run.
    if (y >= MapsController::GroundRow) return GetGround(x, y);
    if (listLevel.empty()) InitLevelData();
    const auto special = dictDiamonds.find({x, y});
    if (special == dictDiamonds.end()) return GetBlock(Random::Pick(listLevel));
    const Ref<Object> made = GetBlock(special->second);
    // The row comes before the column: column 2 of row 7 gives a name that starts with 7_2_.
    if (made) made->name = std::to_string(y) + "_" + std::to_string(x) + "_" + made->name;
    return made;
}

Ref<Object> GameLogicController::GetGround(int x, int y) {
    const Ref<LoadResource> resources = LoadResource::Instance();
    const bool last = y == MapsController::H - 1;
    const Ref<Object> ground =
        resources->getBlockGround(last ? LoadResource::groundlLocation::bottom : LoadResource::groundlLocation::normal);
    // Column 0 alone carries the caption and the reward, so a row shows them once.
    if (!ground || x != 0) return ground;
    if (y == MapsController::GroundRow)
        if (const Ref<Object> caption = resources->getLevelText()) {
            caption->SetParent(ground, false);
            caption->SetLocalPosition({});
        }
    if (y == MapsController::RewardRow) ShowReward(ground);
    return ground;
}

void GameLogicController::ShowReward(const Ref<Object> &ground) {
    const Ref<Player> player = Player::Instance();
    if (const Ref<Object> tile = LoadResource::Instance()->getBlockGoldCoin()) {
        // Without a player the tile stays bare, and setGoldCoin stops at ten coins however high
        // the count is.
        CallIfThere(tile->Get<BlockGoldCoin>(), &BlockGoldCoin::setGoldCoin, player ? player->AttackCount : 0);
        tile->SetParent(ground, false);
        tile->SetLocalPosition({});
    }
    UIController::DisplayReward();
    const Ref<Object> message = FindTagged("gameLevelMessage");
    if (const Ref<Label> label = message ? message->Get<Label>() : Ref<Label>())
        label->text = Format("恭喜您获得了{0}枚金币\n恭喜您成为第一个闯关的人", UIController::gold);
}

Ref<Object> GameLogicController::GetBlock(BlockType kind) {
    const Ref<LoadResource> resources = LoadResource::Instance();
    Ref<Object> made;
    switch (kind) {
    case Type::block_Blue: made = resources->getBlockBlue(); break;
    case Type::block_Green: made = resources->getBlockGreen(); break;
    case Type::block_Red: made = resources->getBlockRed(); break;
    case Type::block_Yellow: made = resources->getBlockYellow(); break;
    case Type::block_Bronze: made = resources->getBlockBronze(); break;
    case Type::block_Ground: made = resources->getBlockGround(LoadResource::groundlLocation::normal); break;
    case Type::diamond_Blue:
    case Type::diamond_Green:
    case Type::diamond_Purple:
    case Type::diamond_Red:
    case Type::diamond_Yellow:
    case Type::diamond_Bronze:
    case Type::diamond_Gray:
    case Type::crystal_Energy_Blue:
    case Type::crystal_Energy_Red: made = resources->getBlock(kind); break;
    default:
        // Kinds up to 400 that have no case, such as block_Purple or crystal_Shock, turn into blue
        // blocks; those above it, such as Item_Gold, come from ItemsController.
        if (kind <= Type::Item) {
            made = resources->getBlock(Type::block_Blue);
            break;
        }
        if (const Ref<ItemsController> items = ItemsController::Get()) made = items->GetBlockItem(kind, false);
        // The caller then gets an empty reference and has to check for it, as GetLevelDataObj does
        // before it sets the name.
        if (!made) Log::Error("--item--" + EnumName(kind));
    }
    if (made) UIController::SetParent(made);
    return made;
}

}  // namespace Orvane::Game::Lumbrell::Miner
