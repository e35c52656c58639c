// What memorials, duties and policies add to the nation's figures. `EmpUser` declares these without knowing them.
#include "data/player/EmpUser.h"
#include "empire/records/HallNote.h"
#include "empire/records/HallOfficerTask.h"
#include "empire/records/HallTaskPolicy.h"

namespace Orvane::Game::Lumbrell {

void EmpUser::PowerUpdate(const ZurezaDeru::HallNote &note) {
    PowerUpdate(note.civil, note.pow, note.hon, note.st, note.biz, note.ap);
}

void EmpUser::PowerUpdate(const ZurezaDeru::HallOfficerTask &duty) {
    PowerUpdate(duty.civil, duty.pow, duty.hon, duty.st, duty.biz, duty.ap, duty.pcal);
}

void EmpUser::PowerUpdate(const ZurezaDeru::HallTaskPolicy &policy) {
    // A policy tells how much the fields grow; they are a tenth of all land to begin with.
    constexpr float LandUseDivisor = 10;
    PowerUpdate(policy.civil, policy.pow, policy.hon, policy.st, policy.biz, policy.ap, policy.pcal,
                policy.lur / LandUseDivisor);
}

}  // namespace Orvane::Game::Lumbrell
