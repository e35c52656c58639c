/*
 * Holds the player's progress as one database row with a shared copy in memory. Data loads that
 * copy on first use; the methods change it and then write back either the whole row through Update
 * or a single column. Beside it stand a queue of treasures, filled by InitItem and emptied by
 * GetItem one at a time, and a few small values that live in the preferences and not in the row.
 */
#include "miner/player/MinerUser.h"

#include "data/DBController.h"
#include "foundation/util/CallIfThere.h"
#include "foundation/util/PlayerPrefsUtils.h"
#include "miner/core/Grid.h"
#include "miner/core/Util.h"
#include "miner/player/MinerBag.h"
#include "miner/player/MinerHelper.h"
#include "miner/player/Player.h"
#include "miner/player/ScoreController.h"

namespace Orvane::Game::Lumbrell::Miner {

RECORD(MinerUser);

namespace {

// Lets the screen show the present score.
void CountScore() { CallIfThere(ScoreController::Instance(), &ScoreController::showScore); }

// The stored row, if there is one.
std::optional<MinerUser> FirstRow() { return DBController::DB().First<MinerUser>("SELECT * FROM MinerUser"); }

// Turns a switch of the loaded row over and writes the row; any value but 1 counts as off.
void Toggle(float MinerUser::*which) {
    // Without a loaded row nothing happens; this does not load one.
    if (!MinerUser::HasData()) return;
    float &value = MinerUser::Data().*which;
    value = value == 1 ? 0.f : 1.f;
    MinerUser::Update();
}

}  // namespace

MinerUser &MinerUser::Data() {
    // CreateUser and InitUser can put a new copy in place, so fetch the reference afresh after
    // calling them.
    if (!data) data = std::make_shared<MinerUser>(Get());
    return *data;
}

MinerUser MinerUser::Get() {
    MinerUser user;
    const std::optional<MinerUser> row = FirstRow();
    if (row) user = *row;
    // Switches read through here come up on, whatever the row holds; InitUser takes an existing
    // row as stored.
    user.sound = user.music = 1;
    if (row) return user;
    user.hp = Player::FullHealth;
    DBController::DB().Insert(user);
    return user;
}

void MinerUser::CreateUser(MinerUser user) {
    if (!FirstRow()) DBController::DB().Insert(user);
    // Reads back what the table holds, which is the older row if there was one, and not the user
    // passed in.
    data = std::make_shared<MinerUser>(Get());
}

void MinerUser::InitUser() {
    if (const std::optional<MinerUser> row = FirstRow()) data = std::make_shared<MinerUser>(*row);
    MinerUser &user = Data();
    user.hp = Player::FullHealth;
    ++user.play;
    Update();
}

void MinerUser::Update(const MinerUser *user) { DBController::DB().Update(user ? *user : Data()); }
void MinerUser::saveLevelData() { Update(); }

void MinerUser::UpdateLevel(int lv) {
    if (Data().best_lv >= lv) return;
    Data().best_lv = lv;
    Update();
}

void MinerUser::Reset() {
    MinerUser &user = Data();
    user.lv = 1;
    user.score = 0;
    user.hp = Player::FullHealth;
    user.gold = 0;
    Update();
}

void MinerUser::resetAll() {
    MinerUser &user = Data();
    user.level_datas.clear();
    user.x = user.y = user.lv = 0;
    user.hp = 0;
    Update();
    // Reset raises level and health again, so the end state is level 1 with full health, not the
    // zeros above.
    Reset();
}

// ---- The switches

void MinerUser::ToggleMusic() { Toggle(&MinerUser::music); }
void MinerUser::ToggleSound() { Toggle(&MinerUser::sound); }

// ---- Score and gold

void MinerUser::AddScore(int number) {
    // Points are dropped while no row is loaded, unlike in resetScore, which loads it.
    if (!data) return;
    data->score += float(ScoreOf(number));
    CountScore();
    updateScore();
}

void MinerUser::resetScore() {
    Data().score = 0;
    CountScore();
    updateScore();
}

void MinerUser::updateScore() {
    // Writes this column alone; other changed fields wait for the next Update.
    DBController::DB().Execute("UPDATE MinerUser SET score = ? WHERE miner_id = ?", Data().score, Data().miner_id);
}

void MinerUser::AddGold(float number) {
    Data().gold += number;
    Data().total_gold += number;
    UpdateCoins();
}

void MinerUser::UpdateCoins() {
    DBController::DB().Execute("UPDATE MinerUser SET gold = ? WHERE miner_id = ?", Data().gold, Data().miner_id);
}

// ---- Treasures that the next levels must hide

BlockType MinerUser::GetItem() {
    if (itemLists.empty()) return BlockType::empty;
    const BlockType next = itemLists.front();
    itemLists.pop_front();
    return next;
}

void MinerUser::InitItem(const std::map<BlockPropType, int> &datas) {
    itemLists.clear();
    // A count of 3 queues the treasure six times, and the map's order keeps equal goods together.
    for (const auto &[kind, count] : datas)
        for (int i = 0; i < 2 * count; ++i) itemLists.push_back(MinerHelper::GetMinerTypeFromBlockPropType(kind));
}

// Treasures take no room, and a bag over capacity gives 0 instead of a negative number.
int MinerUser::getPropsBalance() { return std::max(GetBagCapacity() - MinerBag::Count(), 0); }

// ---- Small stored values

bool MinerUser::StartNewGame() { return PlayerPrefsUtils::GetInt("StartNewGame") != 0; }
void MinerUser::SetStartNewGame(bool value) { PlayerPrefsUtils::SetInt("StartNewGame", value); }

int MinerUser::PlayerPositionX() {
    const int column = PlayerPrefsUtils::GetInt("PlayerX");
    // Column 0 and those outside the grid are replaced by a random one, which is not stored here.
    return column > 0 && column < Grid::Width ? column : Util::getRandomPositionX();
}

void MinerUser::SetPlayerPositionX(int x) { PlayerPrefsUtils::SetInt("PlayerX", x); }
int MinerUser::Buying() { return PlayerPrefsUtils::GetInt("Buying"); }
void MinerUser::SetBuying(int value) { PlayerPrefsUtils::SetInt("Buying", value); }
int MinerUser::BlockBronzeKey() { return PlayerPrefsUtils::GetInt("BronzeKey"); }
void MinerUser::SetBlockBronzeKey(int value) { PlayerPrefsUtils::SetInt("BronzeKey", value); }

}  // namespace Orvane::Game::Lumbrell::Miner
