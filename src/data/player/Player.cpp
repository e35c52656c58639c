/*
 * Keeps one row of HeroUser in memory and works on that copy. Readers and changers go through
 * Data(), which loads the row at first need; most changers then end in Update(), which stamps and
 * saves it. The kill total and the repel speed change in memory alone and wait for the next save,
 * so Forget(), Clean() or a fresh GetData() before it loses them.
 */
#include "data/player/Player.h"

#include <algorithm>

#include "data/DBController.h"
#include "data/player/EmpUser.h"
#include "foundation/util/PlayerPrefsUtils.h"
#include "foundation/util/TimeHelper.h"

namespace Orvane::Game::Lumbrell {

RECORD_SHARING(Player, "HeroUser");

namespace {

std::optional<Player> hero;

// A column of the row; 0 without one.
template <class T> T Value(T Player::*field) { return Player::Data() ? (*hero).*field : T(); }

}  // namespace

std::optional<Player> &Player::Data() { return hero ? hero : GetData(); }

std::optional<Player> &Player::GetData() {
    // While the table is empty the cache stays empty too, so each later Data() runs both queries
    // again.
    hero = DBController::DB().First<Player>("SELECT * FROM HeroUser WHERE played > 0 LIMIT 1");
    if (!hero) hero = DBController::DB().First<Player>("SELECT * FROM HeroUser ORDER BY hero_user_id ASC LIMIT 1");
    return hero;
}

void Player::Forget() { hero.reset(); }

void Player::Init() {
    Data();
    Update();
}

// The parameter hides the cached row of the same name: what is passed in gets saved, with neither
// the cache nor the stamp touched.
void Player::Update(const Player &hero) { DBController::DB().Update(hero); }

void Player::Update() {
    if (!Data()) return;
    hero->updated_at = TimeHelper::GetTimeStamp10();
    Update(*hero);
}

void Player::Clean() {
    hero.reset();
    PlayerPrefsUtils::DeleteAll();
    PlayerPrefsUtils::Save();
}

void Player::Reset() {
    if (!Data()) return;
    hero->lv = 0;
    hero->play_at = TimeHelper::GetTimeStamp10();
    Update();
}

void Player::DiamondUse(float num) {
    if (!Data()) return;
    // Overspending is not reported: a cost of 5 with 3 left simply leaves 0.
    hero->diamond = std::max(hero->diamond - num, 0.f);
    Update();
}

int Player::Updated() { return Value(&Player::updated_at); }
int Player::Play() { return Value(&Player::play); }
int Player::BestLevel() { return Value(&Player::best_lv); }

void Player::UpdateLevel(int level) {
    if (!Data() || level <= hero->best_lv) return;
    hero->best_lv = level;
    Update();
}

bool Player::IsStart() { return EmpUser::IsStart(); }
void Player::SetIsStart() { EmpUser::SetIsStart(); }

int Player::KillTotal() { return Value(&Player::kill_total); }
void Player::AddKillTotal(int kills) {
    if (Data()) hero->kill_total += kills;
}

float Player::RepelEffectSpeed() { return Value(&Player::re); }
void Player::SetRepelEffectSpeed(float speed) {
    if (Data()) hero->re = speed;
}

void Player::OnUpgrade() {
    if (!Data()) return;
    ++hero->lv;
    for (float Player::*statistic : {&Player::hp, &Player::def, &Player::atk, &Player::rcvr})
        (*hero).*statistic *= 1.03f;
    hero->gold *= 1.5f;
    Update();
}

void Player::OnUpgrade(float hp) {
    if (!Data()) return;
    hero->hp += hp;
    Update();
}

}  // namespace Orvane::Game::Lumbrell
