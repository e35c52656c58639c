/*
 * Keeps the orders as rows: Add inserts one with nothing but its status, and GetTask takes the
 * lowest key among those whose status is below 0.
 */
#include "empire/records/HallTaskChallenge.h"

#include "empire/Db.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

RECORD(HallTaskChallenge);

std::optional<HallTaskChallenge> HallTaskChallenge::GetTask() {
    return Db().First<HallTaskChallenge>("SELECT * FROM HallTaskChallenge WHERE status < 0 ORDER BY task_challenge_id");
}

void HallTaskChallenge::Add() { Db().Execute("INSERT INTO HallTaskChallenge (status) VALUES (?)", Waiting); }

void HallTaskChallenge::Reset() { Db().Execute("DELETE FROM HallTaskChallenge"); }

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
