/*
 * Runs a wind ring that can be played again: the swirl holds its life, and each frame copies that
 * life to the collider and clears the hit count once it is over.
 */
#include "hero/equipment/BlockEquipmentArmourQRJ.h"

#include "hero/battle/PlayerAttackHelper.h"
#include "hero/battle/PlayerController.h"

namespace Orvane::Game::Lumbrell::Hero {

COMPONENT_NAMED(BlockEquipmentArmourQRJ, "Hero.BlockEquipmentArmourQRJ");

void BlockEquipmentArmourQRJ::Play() {
    swirl.Play();
    particle->Play();
}

void BlockEquipmentArmourQRJ::Frame() {
    SetPosition(PlayerController::Position());
    tf_weapon->SetLocalScale(swirl.Step());
    isDeath = swirl.isDeath;
    cd2d->SetEnabled(!isDeath);
    if (isDeath) bp = 0;
}

void BlockEquipmentArmourQRJ::ContactEnter(const Contact &contact) {
    // Reads the swirl and not isDeath, which lags until the next Frame(), so contacts right after
    // Die() are refused too.
    if (swirl.isDeath || !weapon || !Of(contact.other)) return;
    // The contact after the last hit ends the ring and does no harm: with realBp 3, three contacts
    // are hit and the fourth closes it.
    if (realBp > 0 && bp >= realBp) return swirl.Die();
    ++bp;
    PlayerAttackHelper::OnWeaponAttack(contact.other, *weapon);
}

}  // namespace Orvane::Game::Lumbrell::Hero
