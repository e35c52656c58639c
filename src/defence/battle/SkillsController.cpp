/*
 * Turns the kind and the word of a solved idiom into changes of ability rows. Show picks a branch
 * by kind, in a fixed order, and the branches fetch a row, stop when there is none, and hand a
 * changed row on through DefencePropAbility::OnUpdate. Apart from that, CheckSkills takes a
 * snapshot of the abilities into two static members, which GetBlockType and GetSoldier read. It
 * therefore has to run before them, and once more before they notice a later unlock.
 */
#include "defence/battle/SkillsController.h"

#include "defence/battle/EffectFireController.h"
#include "defence/battle/EffectRainController.h"
#include "defence/battle/EffectWindController.h"
#include "defence/battle/KingController.h"
#include "defence/battle/ScreenHooks.h"
#include "defence/board/BoardHud.h"
#include "defence/board/people/PeopleArtisanController.h"
#include "defence/board/people/PeopleFarmerController.h"
#include "defence/units/Arena.h"
#include "defence/units/SoliderController.h"
#include "empire/army/DefencePeople.h"
#include "empire/army/DefenceSoldier.h"
#include "empire/army/DefenceWeapon.h"
#include "empire/army/DefenseLevel.h"
#include "empire/army/Families.h"
#include "engine/format.h"
#include "engine/time.h"
#include "foundation/assets/EffectLightningController.h"
#include "foundation/assets/PopsController.h"
#include "foundation/ui/FlashTipsController.h"
#include "foundation/ui/Timer.h"

namespace Orvane::Game::Lumbrell {

COMPONENT_NAMED(SkillsController, "Defence.SkillsController");

using Defence::screenHooks;

namespace {

using enum BlockPropType;

constexpr float SecondsUntilSoldier = 2, SecondsUntilFire = 3;

// The keys are single characters because CheckNatureAbility looks a word up one character at a
// time; a key of two characters would never match. Several characters may lead to the same power.
const std::map<std::string, BlockPropType> natureSiklls = {
    {"火", NaturePowerFire}, {"雷", NaturePowerLightning}, {"电", NaturePowerLightning}, {"雨", NaturePowerRain},
    {"风", NaturePowerWind}, {"雪", NaturePowerSnow},      {"冰", NaturePowerSnow},      {"霜", NaturePowerSnow},
};

// Marks a row as active and flashes its name.
void Unlock(DefencePropAbility &ability) {
    // This changes just the row that was passed in; the caller still has to hand it to OnUpdate.
    ability.status = 1;
    FlashTipsController::ShowAbility(TipsType::Activate, ability.name);
}

// Counts an ability into the level of the defence; the challenge has none.
void CountForLevel() {
    if (Defence::Arena::Current().isDefence) DefenseLevel::UpdatePropNum(1);
}

// Unlocks king kong, once.
void KingKongAbility() {
    DefencePropAbility::Row ability = DefencePropAbility::KingKong();
    if (!ability || ability->status > 0) return;
    Unlock(*ability);
    DefencePropAbility::OnUpdate(*ability);
}

// Brings or introduces people who were just unlocked.
void Welcome(BlockPropType type, int idiomId, Vec3 position) {
    using Defence::SoliderController;
    switch (type) {
    case PeopleGuarder: Defence::KingController::CreateGuarder(); return PeopleGuarderController::Get()->Show();
    // The callback runs after this function has returned, so it captures the idiom and the place
    // by value.
    case PeopleSoldier:
        return Timer::Schedule(SoliderController::Get(), SecondsUntilSoldier,
                               [=] { SoliderController::SoliderCreate(idiomId, 1, position); });
    case PeopleBuilder: return DefenceBuilder::Init();
    case PeopleFarmer: DefenceFarmer::Init(); return PeopleFarmerController::Get()->Show();
    case PeopleArtisan: DefenceArtisan::Init(); return PeopleArtisanController::Get()->Show();
    default: return;
    }
}

// Unlocks a power of nature, and stores a use unless the level has brought enough.
void StorePower(DefencePropAbility ability) {
    if (ability.status < 0) Unlock(ability);
    // A power unlocked above still reaches OnUpdate when the level has nothing left to store. The
    // parameter is a copy, so the caller's row keeps its old status and count.
    if (DefenseLevel::HasNatureLeft()) {
        DefenseLevel::UpdateNatureNum(1);
        ++ability.num;
    }
    DefencePropAbility::OnUpdate(ability);
}

}  // namespace

void SkillsController::Show(BlockPropType propType, int idiomId, const std::string &word, Vec3 position) {
    if (propType == KungfuKingkong) return KingKongAbility();
    // Kinds are tested before the word is, so a weapon or people idiom whose word contains a
    // weather character still grants its own kind. The end markers of both ranges are excluded.
    if (Families::Towers.Has(propType) || (propType >= EquipmentWeaponStart && propType < EquipmentWeaponEnd))
        return WeaponAbility(propType);
    if (propType == PeopleArtisan || (propType >= PeopleStart && propType < PeopleEnd))
        return PeopleAbility(propType, idiomId, position);
    const BlockPropType power = CheckNatureAbility(word, propType);
    if (power == Empty) GeneralAbility(propType);
    else NatureAbility(power, position);
    // Only the nature and general branches get this far; those that returned above skip the reload
    // and the refresh of the display.
    DefencePropAbility::LoadData();
    BoardHud::DisplayNatureAbility();
}

void SkillsController::Show(const Ref<BaseBlock> &block) { PopsController::Pop(block->sub_type, 1); }

BlockPropType SkillsController::CheckNatureAbility(const std::string &word, BlockPropType type) {
    // This relies on the powers of nature lying side by side in the enum, from wind to snow.
    if (type >= NaturePowerWind && type <= NaturePowerSnow) return type;
    // The order within the word decides: with 风 before 雨 the result is wind, even though rain is
    // named as well.
    for (const std::string &character : Utf8::Characters(word))
        if (const auto found = natureSiklls.find(character); found != natureSiklls.end()) return found->second;
    return Empty;
}

void SkillsController::WeaponAbility(BlockPropType type) {
    DefencePropAbility::Row ability = DefencePropAbility::GetPropAbility(type);
    // Making a tower from materials activates its ability, but only the level opens its workshop.
    const bool isLocked = Families::Towers.Has(type) && DefenceWeapon::GetRow(type).locked > 0;
    // A tower with status 1 passes while its weapon row has locked at 1, and is turned away once
    // that is 0. Any other weapon with status 1 is turned away at once.
    if (!ability || (ability->status > 0 && !isLocked)) return;
    DefencePropAbility::Activation(type);
    screenHooks.showWeaponInfo(*ability);
    ability->status = 1;
    // The status is already 1 here, so for this one weapon Unlock adds just the flash of the name.
    if (type == CrossbowNormal) Unlock(*ability);
    DefencePropAbility::OnUpdate(*ability);
    CountForLevel();
}

void SkillsController::PeopleAbility(BlockPropType type, int idiomId, Vec3 position) {
    DefencePropAbility::Row ability = DefencePropAbility::GetPropAbility(type);
    // A second idiom of the same kind ends here, so uses, totals and the level's count rise only
    // on the first.
    if (!ability || ability->status > 0) return;
    Unlock(*ability);
    ++ability->num;
    ++ability->total;
    DefencePropAbility::OnUpdate(*ability);
    DefencePropAbility::Activation(type);
    DefenceSoldier::Activation(type);
    Welcome(type, idiomId, position);
    screenHooks.displayPeopleInfo();
    CountForLevel();
}

void SkillsController::GeneralAbility(BlockPropType type) {
    DefencePropAbility::Row ability = DefencePropAbility::GetPropAbility(type);
    if (!ability) return;
    // Only a negative status is unlocked and flashed. A row at 0 or above keeps its status and
    // just gains a use.
    if (ability->status < 0) Unlock(*ability);
    ++ability->num;
    DefencePropAbility::OnUpdate(*ability);
    DefencePropAbility::Activation(type);
    CountForLevel();
}

void SkillsController::NatureAbility(BlockPropType type, Vec3 position) {
    const DefencePropAbility::Row ability = DefencePropAbility::GetPropAbility(type);
    if (!ability) return;
    if (Defence::Arena::Current().isDefence) StorePower(*ability);
    if (type == NaturePowerWind) EffectWindController::Get()->Show();
    if (type == NaturePowerRain) EffectRainController::Get()->Show();
    if (type == NaturePowerLightning) EffectLightningController::Get()->Show();
    if (type == NaturePowerFire) EffectFireController::Show(position, SecondsUntilFire);
    CountForLevel();
}

void SkillsController::CheckSkills() {
    constexpr size_t Weight = 4;
    siklls = DefencePropAbility::GetPropAbilitys();
    // The list always gets twelve entries, four for each of three shares. With planting active but
    // not breeding, it holds eight Empty and four ExtraPlanting, so planting is drawn one time in
    // three.
    lists.assign(Weight, Empty);
    for (const BlockPropType kind : {ExtraPlanting, ExtraBreeding})
        lists.insert(lists.end(), Weight, siklls.contains(kind) ? kind : Empty);
}

BlockPropType SkillsController::GetBlockType() { return lists.empty() ? Empty : Random::Pick(lists); }

DefencePropAbility::Row SkillsController::GetSoldier() {
    if (!siklls.contains(PeopleSoldier)) return {};
    return siklls.at(PeopleSoldier);
}

}  // namespace Orvane::Game::Lumbrell
