/*
 * Makes, shares and recycles the scene's common objects from template paths kept in the
 * controller's fields. Some getters return a fresh copy, some the single shared one, and some
 * first look among parked ones. Dust returns to its queue through ParticleHelper's timer, while
 * coins, notes and unit bars come back when their user calls the matching recycle method. Calls
 * that read the fields need the controller in the scene; those for progress bars check for it
 * first.
 */
#include "foundation/assets/ResourcesController.h"

#include "engine/rect.h"
#include "engine/time.h"
#include "foundation/assets/ParticleHelper.h"

namespace Orvane::Game::Lumbrell {

COMPONENT(ResourcesController);

namespace {

// The scene's only one: made when it is missing.
Ref<Object> Shared(Ref<Object> &shared, const std::string &path, bool isShow) {
    // The reference tests as null once its object is destroyed, so the next call makes another.
    // Even a call that hides makes the object when it is missing.
    if (!shared) shared = Instantiate(path);
    if (shared) shared->SetActive(isShow);
    return shared;
}

// The particles of a new copy of a template.
Ref<Particles> MakeEffect(const std::string &path) {
    const Ref<Object> made = Instantiate(path);
    return made ? made->GetBelow<Particles>() : Ref<Particles>();
}

// An effect that plays by itself and is then gone.
Ref<Object> PlayOnce(const std::string &path) {
    const Ref<Object> effect = Instantiate(path);
    Destroy(effect, 5);
    return effect;
}

// A parked icon stays switched on. Beside a counter on the left its resting place is still on the screen.
void SetSeen(const Ref<Object> &icon, bool seen) {
    if (const Ref<Rect> rect = icon->GetRect()) rect->alpha = seen ? 1 : 0;
}

// A parked icon, seen again, or a new one.
Ref<Object> TakeIcon(Parked<Object> &parked, const std::string &path) {
    const Ref<Object> icon = parked.Take();
    if (!icon) return Instantiate(path);
    SetSeen(icon, true);
    return icon;
}

// Lets an icon wait unseen.
void ParkIcon(Parked<Object> &parked, const Ref<Object> &icon) {
    if (!icon) return;
    // The shift is relative, so an icon at x -300 waits at 700.
    icon->Translate({1000, 0});
    SetSeen(icon, false);
    // Put doesn't look for duplicates, so an icon may be handed in only once per use.
    parked.Put(icon);
}

}  // namespace

std::string ResourcesController::GetStatusIcon(int status) {
    return status >= 1 ? Get()->sp_statusOn : Get()->sp_statusOff;
}

std::string ResourcesController::GetHammer(int level) {
    const std::vector<std::string> &hammers = Get()->hammers;
    // The upper bound is excluded: with four hammers Range(0, 3) gives index 0, 1 or 2. A level
    // from 0 up gives index 0, and at() throws when the list is empty.
    return hammers.at(level < 0 ? size_t(Random::Range(0, int(hammers.size()) - 1)) : 0);
}

std::string ResourcesController::CharacterStyleBlack() { return Get()->characterStyleBlack; }
std::string ResourcesController::CharacterStyleWhite() { return Get()->characterStyleWhite; }
std::string ResourcesController::CharacterStyleForSelect() { return Get()->characterStyleForSelect; }

Ref<Object> ResourcesController::GetCharacter() { return Instantiate(Get()->characterObj); }
Ref<Object> ResourcesController::GetGold() { return Instantiate(Get()->goldObj); }
Ref<MessageBox> ResourcesController::GetMessageBox() { return Make<MessageBox>(Get()->messageBoxObj); }
Ref<TipBox> ResourcesController::GetTipBox() { return Make<TipBox>(Get()->tipBox); }

Ref<ProgressBar> ResourcesController::GetProgressBarOfficer() {
    if (!Get() || Get()->progressBarOfficerObj.empty()) return {};
    return Make<ProgressBar>(Get()->progressBarOfficerObj);
}

Ref<Particles> ResourcesController::GetMatchSuccessedEffect() {
    // The particles belong to the copy that PlayOnce destroys after 5 seconds, so the caller must
    // not count on them for longer.
    const Ref<Object> effect = PlayOnce(Get()->matchSuccessedEffectObj);
    return effect ? effect->GetBelow<Particles>() : Ref<Particles>();
}
Ref<Particles> ResourcesController::GetMatchFailedEffect() {
    const Ref<Object> effect = PlayOnce(Get()->matchFailedEffectObj);
    return effect ? effect->GetBelow<Particles>() : Ref<Particles>();
}

Ref<Object> ResourcesController::GetGainEffect() {
    const Ref<Object> effect = PlayOnce(Get()->gainEffectObj);
    SetParent(ContainerType::EFFECTS, effect);
    return effect;
}

Ref<Object> ResourcesController::GetGainMagicBuffYellow() {
    const Ref<Object> effect = PlayOnce(Get()->gainMagicBuffYellowObj);
    SetParent(ContainerType::EFFECTS, effect);
    return effect;
}

Ref<Object> ResourcesController::GetBorder() { return Instantiate(Get()->blockBorderObj); }

Ref<Object> ResourcesController::GetPeopleBorder(bool isShow) {
    return Shared(Get()->people_border, Get()->blockPeopleBorderObj, isShow);
}

Ref<Object> ResourcesController::GetCharacterBorder(bool isShow) {
    return Shared(Get()->border, Get()->blockBorderObj, isShow);
}

Ref<Object> ResourcesController::GetActive(const Ref<Component> &land, bool isShow) {
    if (!land) return {};
    const Ref<Object> marker = Shared(Get()->active, Get()->activeObj, isShow);
    if (marker) marker->SetPosition(land->Position());
    return marker;
}

Ref<Object> ResourcesController::GetActiveClone(const Ref<Component> &block, bool isShow) {
    if (!block) return {};
    // Letting go of the reference doesn't destroy the earlier marker; it stays where it is, and
    // GetActive makes and remembers a new one.
    Get()->active = {};
    return GetActive(block, isShow);
}

Ref<Object> ResourcesController::GetActiveClone(int x, int y, bool isShow) {
    Get()->active = {};
    const Ref<Object> marker = Shared(Get()->active, Get()->activeObj, isShow);
    if (marker) marker->SetPosition({float(x), float(y)});
    return marker;
}

// This copy isn't remembered, so later GetActive calls neither move nor hide it.
Ref<Object> ResourcesController::GetActiveClone() { return Instantiate(Get()->activeObj); }

void ResourcesController::SetParent(ContainerType type, const Ref<Object> &obj) {
    if (!obj) return;
    if (type != ContainerType::EFFECTS && type != ContainerType::PATHS) return obj->SetParent({});
    Ref<Object> &container = type == ContainerType::EFFECTS ? effectContainer : pathsContainer;
    // The containers are static and outlive the controller; one that went with its scene tests as
    // null and is made anew here.
    if (!container) container = NewObject(type == ContainerType::EFFECTS ? "Effects" : "Paths");
    obj->SetParent(container);
}

Ref<Particles> ResourcesController::GetDustDirtyEffect() {
    const Ref<ResourcesController> registry = Get();
    Ref<Particles> effect = registry->_dustDirtyEffects.Take();
    if (!effect) effect = MakeEffect(registry->dustDirtyPoofObj);
    if (!effect) return {};
    // Only an effect with a ParticleHelper beside its particles comes back to the queue; without
    // one the queue stays empty and the next call makes another copy.
    if (const Ref<ParticleHelper> helper = effect->Get<ParticleHelper>())
        helper->OnRecycle(registry, registry->_dustDirtyEffects);
    return effect;
}

Ref<Particles> ResourcesController::GetDustDirtyPoofSoftEffect() {
    const Ref<ResourcesController> registry = Get();
    Ref<Particles> effect = registry->_dustDirtyPoofSoftEffects.Take();
    // Only a new copy is put below the effects container; a reused one was hung there when it was
    // made.
    if (!effect && (effect = MakeEffect(registry->dustDirtyPoofSoftObj)))
        SetParent(ContainerType::EFFECTS, effect->object);
    if (!effect) return {};
    if (const Ref<ParticleHelper> helper = effect->Get<ParticleHelper>())
        helper->OnRecycle(registry, registry->_dustDirtyPoofSoftEffects);
    return effect;
}

Ref<Object> ResourcesController::GetGoldObj() { return TakeIcon(Get()->_goldObjs, Get()->goldAnimObj); }
void ResourcesController::RecycleGoldObj(const Ref<Object> &obj) { ParkIcon(Get()->_goldObjs, obj); }
// Notes wait in a static queue, coins in the controller's own; notes that were destroyed with an
// earlier scene are passed over by Take.
Ref<Object> ResourcesController::GetCashObj() { return TakeIcon(cashObjs, Get()->cashObj); }
void ResourcesController::RecycleCashObj(const Ref<Object> &obj) { ParkIcon(cashObjs, obj); }

Ref<ProgressBar> ResourcesController::GetProgressBar() {
    if (!Get() || Get()->progressBarObj.empty()) return {};
    // A reused bar comes back switched off, as RecycleProgressBar left it, so showing it is up to
    // the caller.
    const Ref<ProgressBar> bar = progressBarObjs.Take();
    return bar ? bar : Make<ProgressBar>(Get()->progressBarObj);
}

void ResourcesController::RecycleProgressBar(const Ref<ProgressBar> &bar) {
    if (!Get() || !bar) return;
    bar->SetActive(false);
    progressBarObjs.Put(bar);
}

}  // namespace Orvane::Game::Lumbrell
