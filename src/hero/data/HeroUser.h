// A playable hero: base values, worn pieces, the counters of the run and of all time.
#pragma once

#include <optional>
#include <string>
#include <vector>

#include "data/modes/HeroTypes.h"
#include "hero/data/HeroEquipment.h"

namespace Orvane::Game::Lumbrell::Hero {

// The server's answer to a step along the main line of the development tree: the hero's new base values.
class HeroDevelopmentData : public BaseModel {
public:
    float ck_up = 0, hp = 0, def = 0, atk = 0;
    int main_index = 0, master_index = 0;

    MORE_FIELDS(BaseModel, ck_up, hp, def, atk, main_index, master_index)
};

// The static functions work on the selected hero, and are the table's only writers in this mode.
class HeroUser {
public:
    int id = 0, hero_user_id = 0;
    Hero::HeroPlayerType hero_type{};
    std::string name, note;
    // played is 1 for the selected hero.
    int played = 0, lv = 0, best_lv = 0;
    // The ids of the worn pieces; below 1 for none.
    int eqid_weapon = 0, eqid_fist = 0, eqid_helmet = 0, eqid_armour = 0, eqid_shoe = 0, eqid_cloak = 0;
    // Kills and seconds of the run, of the play day play_d, and of all time.
    int kill = 0, kill_d = 0, kill_total = 0;
    float time = 0, time_total = 0;
    int revive = 0, revive_d = 0;
    // def is taken off every hit, ck_up added to what a chicken leg heals.
    float cur_hp = 0, player_spd = 0, player_spdup = 0, hp = 0, def = 0, atk = 0, ck_up = 0;
    // Bonuses: critical chance, healing, speed; more shots and more hits for each shot.
    float crit = 0, rcvr = 0, spd = 0;
    int bn = 0, bp = 0;
    // Bonuses: shot speed, shot life, knock-back, range, cooldown, pickup range, experience, gold.
    float bs = 0, td = 0, re = 0, ar = 0, cdr = 0, pus = 0, exp = 0, gdc = 0;
    // A status below 1 is a locked hero.
    int play_at = 0, play_d = 0, play = 0, status = 0, updated_at = 0, created_at = 0;
    // Only the server sends these.
    int main_index = 0, master_index = 0, active_seven_task_at = 0, active_today_task_at = 0, daily_sign_at = 0;

    FIELDS(id, hero_user_id, hero_type, name, note, played, lv, best_lv, eqid_weapon, eqid_fist, eqid_helmet,
           eqid_armour, eqid_shoe, eqid_cloak, kill, kill_d, time, kill_total, time_total, revive, revive_d, cur_hp,
           player_spd, player_spdup, hp, def, atk, ck_up, crit, rcvr, spd, bn, bp, bs, td, re, ar, cdr, pus, exp, gdc,
           play_at, play_d, play, status, updated_at, created_at, main_index, master_index, active_seven_task_at,
           active_today_task_at, daily_sign_at)
    KEY(hero_user_id)
    NOT_STORED(main_index, master_index, active_seven_task_at, active_today_task_at, daily_sign_at)

    // ---- Rows
    // The selected hero, read at first need.
    static HeroUser &Data() { return Selected() ? *Selected() : GetData(); }
    // Reads the selected hero afresh; an empty table gets a plain Guan Yu.
    static HeroUser &GetData();
    // The row of a hero, whoever is selected.
    static std::optional<HeroUser> GetHeroUser(Hero::HeroPlayerType type);
    // All heroes, by type.
    static std::vector<HeroUser> GetHeroUsers();
    // Selects another hero.
    static HeroUser &SelectedHero(Hero::HeroPlayerType type);
    // Saves a row as it is.
    static void Update(const HeroUser &row);
    // Saves the selected hero with a new stamp.
    static void Update();
    // Takes what the server is master of: base values, worn pieces, totals, and the stamps of the daily features.
    static void SyncHeroUser(const HeroUser &server);
    // Takes the base values that a step of the development tree has brought.
    static void SyncData(const HeroDevelopmentData &development);
    // The hero and the owned pieces are as the server has them; false from a fetch until it has succeeded.
    static inline bool IsUpdated = false, IsUpdatedEquipments = false;

    // ---- The run
    // Begins a run: full health, no kills, no time, no revives.
    static void Init();
    // Health now.
    static float CurrentHp() { return Data().cur_hp; }
    // Adds health up to the full value, and saves.
    static void AddCurrentHp(float amount);
    // Sets the health, at most to the full value, without saving.
    static void UpdateCurrentHp(float value);
    // Comes back to life with a share of the full health, which it answers.
    static float Revive(float share);
    // Kills of this run.
    static int Killed() { return Data().kill; }
    // Counts kills for the run and the day; every 200th wakes the equipment's abilities.
    static void AddKilled(int kills);
    // Seconds of this run.
    static float Time() { return Data().time; }
    // Lets the run's time pass, without saving.
    static void AddTime(float seconds) { Data().time += seconds; }
    static inline int PlayRevive = 0;
    // The run has lasted the level's duration, and the boss was called.
    static inline bool IsFinished = false;

    // ---- All time. Adding saves, without a new stamp.
    static int KilledTotal() { return Data().kill_total; }
    static void AddKilledTotal(int kills);
    static float TimeTotal() { return Data().time_total; }
    static void AddTimeTotal(float seconds);

    // ---- Plain columns
    static Hero::HeroPlayerType HeroPlayerType() { return Data().hero_type; }
    static int BestLevel() { return Data().best_lv; }
    static int Play() { return Data().play; }
    static int Updated() { return Data().updated_at; }

    // ---- Base values. The first two include the worn pieces.
    static float BaseAtkValue();
    static float BaseHpValue();
    static float BaseHpValueOnlyBase() { return Data().hp; }
    static float Hp() { return Data().hp; }
    static float Atk() { return Data().atk; }
    static float EquipmentAtkValue() { return Data().atk; }
    static float Def() { return Data().def; }
    static float ChickenUp() { return Data().ck_up; }
    static float PlayerSpd() { return Data().player_spd; }
    static float PlayerSpdup() { return Data().player_spdup; }
    static float Gdc() { return Data().gdc; }
    static float Crit() { return Data().crit; }
    static float Rcvr() { return Data().rcvr; }
    static int Bn() { return Data().bn; }
    static int Bp() { return Data().bp; }
    static float Bs() { return Data().bs; }
    static float Td() { return Data().td; }
    static float Re() { return Data().re; }
    static float RepelEffectSpeed() { return Data().re; }
    static float Ar() { return Data().ar; }
    static float Cdr() { return Data().cdr; }
    static float Pus() { return Data().pus > 1 ? Data().pus : 1; }
    static float Exp() { return Data().exp; }

    // ---- Changing base values; each saves.
    // Assigns a column: Set(&HeroUser::hp, 300).
    static void Set(float HeroUser::*column, float value);
    // Adds to a column, as star upgrades do: Add(&HeroUser::crit, 0.02f).
    static void Add(float HeroUser::*column, float amount) { Set(column, Data().*column + amount); }
    static void Add(int HeroUser::*column, int amount);
    // Assigns the flat speed bonus and works out the real speed anew.
    static void SetPlayerSpdup(float bonus);
    // Raises the base health.
    static void OnUpgrade(float amount) { Add(&HeroUser::hp, amount); }
    // Assigns the knock-back; this one alone doesn't save.
    static void SetRepelEffectSpeed(float speed) { Data().re = speed; }

    // ---- The ids of the worn pieces
    static int EquipmentWeaponId() { return Data().eqid_weapon; }
    static int EquipmentArmourId() { return Data().eqid_armour; }
    static int EquipmentFistId() { return Data().eqid_fist; }
    static int EquipmentHelmetId() { return Data().eqid_helmet; }
    static int EquipmentCloakId() { return Data().eqid_cloak; }
    static int EquipmentShoeId() { return Data().eqid_shoe; }
    // The piece in a slot, which is named by the first code of its family, such as EquipmentHelmetStart.
    static std::optional<HeroEquipment> GetEquipment(BlockPropType slotKey);
    // The health of the worn armour alone.
    static float EquipmentArmourRealHP();

private:
    // The row as it was last read.
    static std::optional<HeroUser> &Selected();
};

}  // namespace Orvane::Game::Lumbrell::Hero
