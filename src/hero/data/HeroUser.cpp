/*
 * Keeps the chosen hero in memory and in the table, and carries the changes that a run, the server
 * or the player's development makes to him. Selected holds the one shared copy; GetData fills it
 * afresh from the table, and most other methods change it through Data() and then save. Not every
 * change is saved at once: health set by UpdateCurrentHp and most kills wait in memory for the
 * next save. Init must come at the start of a run, since it clears the run's counts and fills the
 * health.
 */
#include "hero/data/HeroUser.h"

#include <algorithm>

#include "data/DBController.h"
#include "data/player/EmpUser.h"
#include "data/player/Player.h"
#include "foundation/util/TimeHelper.h"
#include "hero/data/DataHooks.h"
#include "hero/data/EquipmentSlot.h"
#include "hero/data/HeroUserEquipmentHelper.h"
#include "hero/data/HeroUserHelper.h"

namespace Orvane::Game::Lumbrell::Hero {

RECORD(HeroUser);

namespace {

// AddKilled calls the hook when the run's count stands at a multiple of this: 200, 400, 600.
constexpr int KillsForAbilities = 200;

// Inserts the hero that an empty table gets.
HeroUser MakeDefault() {
    HeroUser hero{.hero_type = HeroPlayerType::GuanYu,
                  .name = "关羽",
                  .played = 1,
                  .cur_hp = 200,
                  .player_spd = 3.5f,
                  .hp = 200,
                  .atk = 10,
                  .pus = 2,
                  .status = 1};
    DBController::DB().Insert(hero);
    return hero;
}

// Begins the day's count anew when the play day has changed; says whether it has.
bool TurnDay(HeroUser &hero) {
    const int today = TimeHelper::PlayDay();
    // Only the object in memory changes here. The answer tells AddKilled that a save is due;
    // Revive can ignore it because it saves anyway.
    if (hero.play_d == today) return false;
    hero.play_d = today;
    hero.kill_d = 0;
    return true;
}

}  // namespace

// A static inside the function is created at the first call, so it is ready whatever order other
// static objects are set up in.
std::optional<HeroUser> &HeroUser::Selected() {
    static std::optional<HeroUser> selected;
    return selected;
}

HeroUser &HeroUser::GetData() {
    // `played > 0` is 1 or 0, so a marked hero comes first, and the lowest id decides among
    // equals. If none is marked, the lowest id of all is taken.
    const auto row =
        DBController::DB().First<HeroUser>("SELECT * FROM HeroUser ORDER BY played > 0 DESC, hero_user_id LIMIT 1");
    // This replaces the shared copy, so changes that were not yet saved are lost.
    Selected() = row ? *row : MakeDefault();
    return *Selected();
}

std::optional<HeroUser> HeroUser::GetHeroUser(Hero::HeroPlayerType type) {
    return DBController::DB().First<HeroUser>("SELECT * FROM HeroUser WHERE hero_type = ?", type);
}

std::vector<HeroUser> HeroUser::GetHeroUsers() {
    return DBController::DB().List<HeroUser>("SELECT * FROM HeroUser ORDER BY hero_type");
}

HeroUser &HeroUser::SelectedHero(Hero::HeroPlayerType type) {
    // One statement marks the new hero and unmarks the others. For a type that has no row all
    // marks go, and GetData falls back on the lowest id.
    DBController::DB().Execute("UPDATE HeroUser SET played = (hero_type = ?)", type);
    Player::Forget();
    return GetData();
}

void HeroUser::Update(const HeroUser &row) {
    DBController::DB().Update(row);
    Player::Forget();
}

void HeroUser::Update() {
    // Only this form stamps the time; the one that takes a row saves it with the `updated_at` it
    // has.
    Data().updated_at = TimeHelper::GetTimeStamp10();
    Update(Data());
}

void HeroUser::SyncHeroUser(const HeroUser &server) {
    // An answer without a hero reads as one whose values are all 0.
    if (server.hp <= 0) return;
    // Begins from the saved row, not from the copy in memory.
    HeroUser &hero = GetData();
    for (const EquipmentSlot &slot : EquipmentSlots) hero.*slot.wornId = server.*slot.wornId;
    // Only these columns come from the server in this loop. The run's own state, such as `cur_hp`,
    // `kill` and `time`, stays local.
    for (const auto column : {&HeroUser::player_spd, &HeroUser::hp, &HeroUser::def, &HeroUser::atk, &HeroUser::ck_up,
                              &HeroUser::rcvr, &HeroUser::time_total})
        hero.*column = server.*column;
    // An answer without a positive value leaves the local one in place.
    if (server.pus > 0) hero.pus = server.pus;
    hero.kill_total = server.kill_total;
    Update();
    EmpUser::SetHeroSevenAt(server.active_seven_task_at);
    EmpUser::SetHeroTaskAt(server.active_today_task_at);
    EmpUser::SetHeroSignAt(server.daily_sign_at);
}

void HeroUser::SyncData(const HeroDevelopmentData &development) {
    HeroUser &hero = Data();
    hero.atk = development.atk;
    hero.hp = development.hp;
    hero.def = development.def;
    hero.ck_up = development.ck_up;
    Update();
    DevelopmentHooks::syncIndexData(development.main_index, development.master_index);
}

void HeroUser::Init() {
    HeroUser &hero = Data();
    IsFinished = false;
    PlayRevive = 0;
    // The run starts with the full health that the helper works out, not with the bare `hp`
    // column.
    hero.cur_hp = HeroUserHelper::GetHp();
    hero.kill = 0;
    hero.time = 0;
    Update();
    HeroUserHelper::ResetPlayerSpd();
}

void HeroUser::AddCurrentHp(float amount) {
    // The cap applies before the save: with a maximum of 200, 190 + 30 is stored as 200.
    UpdateCurrentHp(CurrentHp() + amount);
    Update();
}

// Limits the value at the top only, so it can fall below 0, and leaves saving to the caller.
void HeroUser::UpdateCurrentHp(float value) { Data().cur_hp = std::min(value, HeroUserHelper::GetHp()); }

float HeroUser::Revive(float share) {
    HeroUser &hero = Data();
    // A share of 0.5 with a maximum of 200 gives 100.
    hero.cur_hp = HeroUserHelper::GetHp() * share;
    TurnDay(hero);
    ++hero.revive;
    ++hero.revive_d;
    ++PlayRevive;
    Update();
    return hero.cur_hp;
}

void HeroUser::AddKilled(int kills) {
    HeroUser &hero = Data();
    // Must come before the kills are added, or a new day would wipe them from `kill_d`.
    const bool isNewDay = TurnDay(hero);
    hero.kill += kills;
    hero.kill_d += kills;
    // Saves just the first kills of a day; later ones stay in memory, which spares a write to the
    // table for each kill.
    if (isNewDay) Update();
    if (hero.kill % KillsForAbilities == 0) StatHooks::killed();
}

void HeroUser::AddKilledTotal(int kills) {
    Data().kill_total += kills;
    // Saves the whole hero without a new time stamp, and with him the kills that AddKilled left in
    // memory.
    Update(Data());
}

void HeroUser::AddTimeTotal(float seconds) {
    Data().time_total += seconds;
    Update(Data());
}

float HeroUser::BaseAtkValue() { return Atk() + HeroUserEquipmentHelper::EquipmentAtk(); }

float HeroUser::BaseHpValue() { return Hp() + HeroUserEquipmentHelper::EquipmentHp(); }

// The column is a pointer to a member, so one method serves any float column; Add does the same
// for whole numbers.
void HeroUser::Set(float HeroUser::*column, float value) {
    Data().*column = value;
    Update();
}

void HeroUser::Add(int HeroUser::*column, int amount) {
    Data().*column += amount;
    Update();
}

void HeroUser::SetPlayerSpdup(float bonus) {
    // The bonus is stored before the speed is reset, so the reset runs with the new value in
    // place.
    Set(&HeroUser::player_spdup, bonus);
    HeroUserHelper::ResetPlayerSpd();
}

std::optional<HeroEquipment> HeroUser::GetEquipment(BlockPropType slotKey) {
    // A slot is known by its `start` code, so the code of a single piece finds nothing unless it
    // equals that. An id below 1 means that nothing is worn there.
    for (const EquipmentSlot &slot : EquipmentSlots)
        if (slot.start == slotKey && Data().*slot.wornId >= 1)
            return HeroEquipment::GetHeroEquipmentById(Data().*slot.wornId);
    return {};
}

float HeroUser::EquipmentArmourRealHP() {
    const auto armour = GetEquipment(BlockPropType::EquipmentArmourStart);
    // The health of the worn piece alone, without the hero's own; 0 when no armour is worn.
    return armour ? armour->hp : 0;
}

}  // namespace Orvane::Game::Lumbrell::Hero
