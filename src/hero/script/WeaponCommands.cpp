// What play scripts arrange for the hero's weapons.
//
// - `arms pick BUFF_HW 2` takes a weapon or buff at a level, as from a card.
// - `arms only YTJ 6` puts all weapons and their shots away, and takes this one.
// - `arms make WeaponZGNPlusController 6` shows a controller that no pick gives, at a level.
// - `arms shot BlockWeponFrozen 2 0` lays a shot so far from the hero, armed with the crossbow's first row.
#include <stdexcept>

#include "engine/game.h"
#include "foundation/util/AppConstant.h"
#include "hero/battle/PlayerController.h"
#include "hero/weapons/BaseHeroWeaponController.h"
#include "hero/weapons/BlockWepon.h"

namespace Orvane::Game::Lumbrell::Hero {

namespace {

using Words = std::vector<std::string>;

// The level that the third word names.
HeroWeaponLevelType Level(const Words &words) { return HeroWeaponLevelType(std::stoi(words.at(2))); }

// Takes the row that the words name.
void Pick(const Words &words) {
    const std::optional<HeroWeaponType> type = EnumValue<HeroWeaponType>(words.at(1));
    const WeaponRow row = type ? HeroWeapon::GetHeroWeapon(*type, Level(words)) : nullptr;
    if (!row) throw std::runtime_error("the catalogue has no " + words[1] + " " + words[2]);
    WeaponPicks::UseWeapon(row->type, row->buff_type, row->level_type);
}

// Takes that row in place of all that the hero has.
void PickOnly(const Words &words) {
    HeroWeaponUsed::Reset();
    BaseHeroWeaponController::Clean();
    for (const Ref<Object> &shot : FindAllTagged(AppConstant::TagHeroWeapon)) Destroy(shot);
    Pick(words);
}

// Lays a shot.
void Lay(const Words &words) {
    const Vec2 place = PlayerController::Position().xy() + Vec2{std::stof(words.at(2)), std::stof(words.at(3))};
    BlockWepon::Create(words.at(1), HeroWeapon::GetHeroWeapon(HeroWeaponType::ZGN, HeroWeaponLevelType::Level1),
                       {place, Volleys::Up});
}

const ScriptCommandEntry command("arms", [](const Words &words) {
    const std::string &what = words.at(0);
    if (what == "pick") Pick(words);
    else if (what == "only") PickOnly(words);
    else if (what == "make") BaseHeroWeaponController::InitBase(words.at(1))->Show(Level(words));
    else if (what == "shot") Lay(words);
    else throw std::runtime_error("arms pick, only, make or shot");
});

}  // namespace

}  // namespace Orvane::Game::Lumbrell::Hero
