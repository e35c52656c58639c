// The hero that is being played, as the modes outside the hero mode see it. It shares the table "HeroUser".
#pragma once

#include "foundation/net/BaseModel.h"
#include "foundation/util/GameEnums.h"

namespace Orvane::Game::Lumbrell {

class Player : public BaseModel {
public:
    int hero_user_id = 0;
    GameSceneType sence_type{};
    std::string name, note;
    // Above 0 for the hero being played.
    int played = 0;
    int lv = 0, best_lv = 0;
    float gold = 0;
    int upg_ad_num = 0, upg_gold_num = 0, upg_ext_num = 0;
    float diamond = 0;
    int kill = 0, kill_total = 0;
    float tms = 0;
    int play_at = 0, play_d = 0, play = 0, ads = 0, ads_d = 0, revive = 0, revive_d = 0, status = 0, updated_at = 0,
        created_at = 0;
    float cur_hp = 0, player_spd = 0, hp = 0, def = 0, atk = 0, rcvr = 0, spd = 0, crit = 0;
    int bn = 0, bp = 0;
    float bs = 0, td = 0, ar = 0, cdr = 0, pus = 0, exp = 0, gdc = 0, re = 0;

    MORE_FIELDS(BaseModel, hero_user_id, sence_type, name, note, played, lv, best_lv, gold, upg_ad_num, upg_gold_num,
                upg_ext_num, diamond, kill, kill_total, tms, play_at, play_d, play, ads, ads_d, revive, revive_d,
                status, updated_at, created_at, cur_hp, player_spd, hp, def, atk, rcvr, spd, crit, bn, bp, bs, td, ar,
                cdr, pus, exp, gdc, re)
    KEY(hero_user_id)

    // ---- The row; nothing while the table is empty, and then changes do nothing.
    // The row, read at first need.
    static std::optional<Player> &Data();
    // Reads it afresh: the hero being played, or else the first.
    static std::optional<Player> &GetData();
    // The hero mode has written the row: the next need reads it afresh, so that no old value is saved over it.
    static void Forget();
    // Reads and stamps the row.
    static void Init();
    // Saves a row as it is, or the cached one with a new stamp.
    static void Update(const Player &hero);
    static void Update();
    // Forgets the cached row and every small stored value.
    static void Clean();
    // Sets the level back to 0.
    static void Reset();

    // Spends diamonds, down to 0.
    static void DiamondUse(float num);
    static int Updated();
    static int Play();
    static int BestLevel();
    // Keeps a level that is better than the best.
    static void UpdateLevel(int level);
    // The empire's start.
    static bool IsStart();
    static void SetIsStart();
    // Without saving.
    static int KillTotal();
    static void AddKillTotal(int kills);
    static float RepelEffectSpeed();
    static void SetRepelEffectSpeed(float speed);
    // A level higher, or only healthier.
    static void OnUpgrade();
    static void OnUpgrade(float hp);

    static float DeltaTime() { return deltaTime; }
    static void AddDeltaTime(float seconds) { deltaTime += seconds; }
    static inline float deltaTime = 0;
    static inline int playRevive = 0;
    static inline bool isFinished = false;
};

}  // namespace Orvane::Game::Lumbrell
