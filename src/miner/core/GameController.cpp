/*
 * Runs the mine while the status allows it. Frame starts falls at a steady beat and saves after
 * several of them; blows and touches come in through the On methods, which change the map through
 * MapsController and record broken blocks with the Player. A blow on ground leads to NextLevel,
 * which queues the old rows for breaking and builds the new map after a short wait. status and
 * paused are static, so they outlive the component and are set again when a new one starts.
 */
#include "miner/core/GameController.h"

#include "foundation/util/CallIfThere.h"
#include "miner/core/BlockGoldCoin.h"
#include "miner/core/DestoryManager.h"
#include "miner/core/GameLogicController.h"
#include "miner/core/Moving.h"
#include "miner/player/MinerBag.h"
#include "miner/player/MinerUser.h"
#include "miner/player/Player.h"
#include "miner/player/PlayerController.h"
#include "miner/player/PropsManager.h"
#include "miner/player/ScoreController.h"
#include "miner/ui/AudioManager.h"
#include "miner/ui/BagController.h"
#include "miner/ui/UIAction.h"
#include "miner/ui/UIActionFlashText.h"

namespace Orvane::Game::Lumbrell::Miner {

COMPONENT_NAMED(GameController, "Miner.GameController");

using Sounds = AudioManager::AudioType;

namespace {

// Both counters are tested before they rise, so Falling runs on every 31st running frame.
// saveCount starts at 1, which puts the first save at the sixth fall and later ones at every
// seventh.
constexpr int FramesBetweenFalls = 30, FallsBetweenSaves = 6;

// Plays one of the mine's sounds.
void Play(Sounds sound) { AudioManager::Instance()->PlayAudio(sound); }

// The block of something that was touched, as long as it lies in the band.
Ref<Block> Touched(const Ref<Object> &object) {
    const Ref<Block> block = object ? object->Get<Block>() : Ref<Block>();
    // Outside the band a block counts as not touched, and the callers then do nothing.
    return block && Grid::IsInside(MapsController::Band(), {block->X, block->Y}) ? block : Ref<Block>();
}

// The columns of a row, from the given one outwards: to the left first, then to the right.
std::vector<int> Outwards(int from) {
    // The destroy queue breaks one block in a frame, so this is the order in which they are seen
    // to go: from column 2 of five it runs 2, 1, 0, 3, 4.
    std::vector<int> columns;
    for (int x = from; x >= 0; --x) columns.push_back(x);
    for (int x = from + 1; x < MapsController::W; ++x) columns.push_back(x);
    return columns;
}

// Breaks a whole row, from a column outwards.
void Crumble(int row, int from) {
    for (const int x : Outwards(from)) {
        if (const Ref<Block> block = MapsController::At(x, row)) DestoryManager::Instance()->Queue(block);
        MapsController::DestroyDiamond({x, row});
    }
}

}  // namespace

// A pause hides Playing alone, so a game that is over still reads as GameOver behind a dialog.
GameStatus GameController::Status() { return paused && status == GameStatus::Playing ? GameStatus::Pause : status; }

void GameController::Created() {
    SceneSingleton::Created();
    paused = false;
    MinerUser::Data();
}

void GameController::FirstFrame() {
    GameLogicController::Get();
    status = GameStatus::Playing;
}

void GameController::Frame() {
    // The status is tested before the count, so the beat stands still during a pause and then goes
    // on from where it was.
    if (Status() == GameStatus::GameOver || Status() == GameStatus::Pause || tickCount++ < FramesBetweenFalls) return;
    tickCount = 0;
    Falling();
    if (saveCount++ < FallsBetweenSaves) return;
    saveCount = 0;
    UserExit(true);
}

void GameController::Falling() {
    const Ref<Moving> moving = Moving::Instance();
    if (!moving) return;
    Grid::Fall(MapsController::KindAt, MapsController::Band(),
               [&](Index cell, int row) { moving->push(MapsController::At(cell.x, cell.y), row); });
}

void GameController::StartNewGame() {
    MapsController::SetupNewMap();
    for (const MinerBag &row : MinerBag::getBackpack()) PropsManager::Instance()->Take(row.type, row.num, false, false);
    CallIfThere(BagController::Instance(), &BagController::DisplayNumber);
    ScoreController::SetLevel();
}

// In rows 0 and 1 a save leaves the level fields as they were, though saveLevelData still runs.
// Without isSave the map, level and health are wiped whatever the row.
void GameController::UserExit(bool isSave) {
    MinerUser &user = MinerUser::Data();
    const Index cell = PlayerController::Instance()->GetIndex();
    if (!isSave) {
        user.level_datas.clear();
        user.x = cell.x;
        user.y = cell.y;
        user.lv = 0;
        user.hp = 0;
    } else if (cell.y > 1) {
        user.level_datas = MapsController::GetMapData();
        user.x = cell.x;
        user.y = cell.y;
        user.lv = MapsController::CurrentLvId();
        user.hp = Player::Instance()->Health();
    }
    MinerUser::saveLevelData();
}

void GameController::OnAttack(int x, int y) {
    const Grid::Band band = MapsController::Band();
    if (x < 0 || x >= MapsController::W || y < band.top || y > band.bottom) return;
    const Ref<Player> player = Player::Instance();
    // Runs for each blow inside the band, even one that meets an empty cell.
    player->useingEnergy();
    const Ref<Block> block = MapsController::At(x, y);
    if (!block) return;
    if (block->blockType == BlockType::block_Ground) return NextLevel(y);
    if (block->blockType == BlockType::block_Bronze) {
        // Read before the blow lands, since Block::hit takes one off: of the 5 blows for a whole
        // bronze block, four sound like stone and the fifth breaks it and is recorded.
        const bool breaks = block->Health <= 1;
        Play(breaks ? Sounds::Destroyed : Sounds::BlockStone);
        MapsController::HitBlock({x, y});
        if (breaks) player->AttackRecord(1);
        return;
    }
    // What IsBlock turns down breaks alone and counts as one. Plain blocks go as a group below,
    // and a group of three counts as three.
    if (!MapsController::IsBlock(block)) {
        MapsController::DestroyBlock(Index{x, y});
        Play(Sounds::DiamondDisappear);
        return player->AttackRecord(1);
    }
    const std::vector<Index> group = MapsController::GetAdjacentBlocks(x, y);
    if (group.empty()) return;
    MapsController::DestroyBlock(group, true, false);
    CallIfThere(UIAction::Instance(), &UIAction::onAttack, int(group.size()));
    player->AttackRecord(int(group.size()));
}

void GameController::OnHitPlayer(const Ref<Object> &object) {
    const Ref<Player> player = Player::Instance();
    AudioManager::Instance()->PlayAudioSmashed();
    player->PlaySmashed();
    CallIfThere(UIActionFlashText::Instance(), &UIActionFlashText::ShowEnergy, false);
    player->useingEnergy(false);
    const Index cell = PlayerController::Instance()->GetIndex();
    MapsController::DestroyBlock(MapsController::GetHitList(cell.x, cell.y), false, false);
    const Ref<Block> block = object ? object->Get<Block>() : Ref<Block>();
    // X and Y change in resetPos as soon as a fall begins, so they name the cell the block was
    // falling to, not the one where it is seen.
    if (block) MapsController::DestroyBlock(Index{block->X, block->Y});
}

void GameController::OnColliderDiamond(const Ref<Object> &object) {
    if (const Ref<Block> block = Touched(object)) CallIfThere(BagController::Instance(), &BagController::Get, block);
}

void GameController::OnColliderItem(const Ref<Object> &object) {
    if (const Ref<Block> block = Touched(object))
        CallIfThere(BagController::Instance(), &BagController::GetItem, block);
}

void GameController::NextLevel(int y) {
    // The last blow may have cost the last health.
    if (Status() == GameStatus::GameOver) return;
    // GatherGoldCoin takes the tile off its parent, so it has to run before the ground that
    // carries it is broken.
    if (const Ref<Object> tile = FindTagged("blockGoldCoin"))
        CallIfThere(tile->Get<BlockGoldCoin>(), &BlockGoldCoin::GatherGoldCoin);

    const Ref<Player> player = Player::Instance();
    // A blow may reach the ground while he still falls into the goal row.
    player->PassLevel();
    Crumble(y, 0);
    // Should the struck row come up again here, Queue passes over the blocks it already holds.
    for (int row = MapsController::GoalRow; row < MapsController::H; ++row) Crumble(row, player->X);

    // The finished level is read before the step: after level 3, UpdateLevel gets 3 and the
    // current id becomes 4.
    const int level = MapsController::CurrentLvId();
    MinerUser::UpdateLevel(level);
    MapsController::SetCurrentLvId(level + 1);
    // The miner's row counts from the new level from now on.
    player->ResetPosition();
    status = GameStatus::Playing;
    ScoreController::SetLevel();
    // The wait leaves time for queued blocks to break on screen. Clean has to come before
    // SetupNewMap: it empties listLevel, which makes GetLevelDataObj draw the kinds for the new
    // id.
    After(0.6f, [this] {
        Clean();
        MapsController::SetupNewMap();
    });
    After(1.6f, [] { AudioManager::Instance()->playAudio(); });
}

void GameController::Clean() {
    GameLogicController::Get()->Clear();
    MapsController::Clean();
    Player::Reset();
    GameLogicController::Reset();
}

void GameController::Gameover() {
    if (status == GameStatus::GameOver) return;
    // Set before the steps below, so that a further call returns at once.
    status = GameStatus::GameOver;
    AudioManager::Instance()->PlayAudioGameOver();
    UserExit(false);
}

void GameController::GameRespawn() {
    Player::Instance()->Respawn();
    CallIfThere(ScoreController::Instance(), &ScoreController::showScore);
    After(2, [] { AudioManager::Instance()->playAudio(); });
}

}  // namespace Orvane::Game::Lumbrell::Miner
