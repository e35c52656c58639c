// What play scripts show of the effects: "effect death 0 2", "effect damage 0 2 Crit 999", "effect coins 300 400 8".

#include <map>
#include <stdexcept>

#include "engine/game.h"
#include "foundation/assets/BlockFormationFrame.h"
#include "foundation/assets/BombEffects.h"
#include "foundation/assets/CharacterBombController.h"
#include "foundation/assets/CollectAnimController.h"
#include "foundation/assets/DamageFlashController.h"
#include "foundation/assets/EffectLightningController.h"
#include "foundation/assets/EffectsController.h"
#include "foundation/assets/PopsController.h"
#include "foundation/assets/ResourcesController.h"
#include "foundation/ui/SpriteOutliner.h"

namespace Orvane::Game::Lumbrell {

namespace {

using Words = std::vector<std::string>;

// The place that the first two words name.
Vec3 Place(const Words &words) { return {std::stof(words.at(0)), std::stof(words.at(1))}; }

// Something to point at where the first two words say; it goes after a moment.
Ref<Object> Mark(const Words &words) {
    // The effects that use this want an object, not a place, so an empty one stands in. Destroy
    // with a delay leaves it alive for the caller.
    const Ref<Object> mark = NewObject("mark");
    mark->SetPosition(Place(words));
    Destroy(mark, 1);
    return mark;
}

// Plays particles there.
void PlayAt(const Ref<Particles> &particles, const Words &words) {
    // Placed before it plays, so that no particle starts at the old position.
    particles->SetPosition(Place(words));
    particles->Play();
}

// Maps an effect's name to what shows it. The words passed in begin after the name, so index 0 is
// the first argument. A missing word throws std::out_of_range through `at`, and one that is no
// number throws std::invalid_argument from stof or stoi. The entries are plain function pointers,
// so their lambdas cannot capture anything.
const std::map<std::string, void (*)(const Words &)> effects = {
    {"death", [](const Words &words) { DeathEffectController::Display(Mark(words)); }},
    {"knockout", [](const Words &words) { DeathEffectController::DisplayKO(Mark(words)); }},
    {"hit", [](const Words &words) { DeathEffectController::DisplayMonsterBeAttack(Mark(words)); }},
    {"dust", [](const Words &words) { PlayAt(ResourcesController::GetDustDirtyEffect(), words); }},
    {"softdust", [](const Words &words) { PlayAt(ResourcesController::GetDustDirtyPoofSoftEffect(), words); }},
    {"matched", [](const Words &words) { ResourcesController::GetMatchSuccessedEffect()->SetPosition(Place(words)); }},
    {"missed", [](const Words &words) { ResourcesController::GetMatchFailedEffect()->SetPosition(Place(words)); }},
    {"gain", [](const Words &words) { ResourcesController::GetGainEffect()->SetPosition(Place(words)); }},
    {"buff", [](const Words &words) { ResourcesController::GetGainMagicBuffYellow()->SetPosition(Place(words)); }},
    {"bomb", [](const Words &words) { BombEffects::GetBombEffect(std::stoi(words.at(2)), Place(words)); }},
    {"lightning", [](const Words &) { EffectLightningController::Get()->Display(); }},
    {"characters",
     [](const Words &words) { Defence::CharacterBombController::DisplayBomb(words.at(2), Place(words), {}); }},
    // The name of who freezes.
    {"frost", [](const Words &words) { Find(words.at(0))->Add<SpriteOutliner>()->OnFrozen(2, {}); }},
    // The kind of the hit and the number.
    {"damage",
     [](const Words &words) {
         // Kind and number are both read before anything is shown. An unknown kind throws, as
         // value() finds nothing.
         const HurtType type = EnumValue<HurtType>(words.at(2)).value();
         const float number = std::stof(words.at(3));
         // The hero's own damage and health have their own calls, which need no kind; any other
         // goes to HeroPush with its kind. "damage 0 2 Crit 999" thus becomes HeroPush at (0, 2)
         // with 999 and Crit.
         if (type == HurtType::HeroDamage) FlashsController::PushHeroDamage(Place(words), number);
         else if (type == HurtType::HeroHp) FlashsController::PushHeroHp(Place(words), number);
         else FlashsController::HeroPush(Place(words), number, type);
     }},
    // From a point of the screen, so many, and how fast.
    {"coins",
     [](const Words &words) {
         // Needs both words after the place: the third is cut to a whole number, the fourth may
         // have a fraction.
         CollectAnimController::PlayCollectGoldAnim(Place(words), std::stoi(words.at(2)), std::stof(words.at(3)));
     }},
    {"crops",
     [](const Words &words) {
         CollectAnimController::PlayCollectCropAnim(Place(words), std::stoi(words.at(2)), std::stof(words.at(3)));
     }},
    // The kind of what is gained and how many.
    {"pop",
     [](const Words &words) {
         // Takes no place, so the kind is word 0 and the number word 1.
         PopsController::Pop(EnumValue<BlockPropType>(words.at(0)).value(), std::stoi(words.at(1)));
     }},
    {"colour",
     [](const Words &words) {
         // The place comes first here, so the kind is word 2; an unknown one throws.
         EffectsController::LoadEffect(EnumValue<EffectType>(words.at(2)).value(), Place(words));
     }},
    {"template", [](const Words &words) { Instantiate(words.at(2))->SetPosition(Place(words)); }},
    {"frame",
     [](const Words &words) {
         // Both kinds are given as numbers, not names. The casts check no range, so the script
         // must use numbers that the enums have.
         Make<BlockFormationFrame>("BlockFormationFrame")
             ->Display(Hero::BlockFormationType(std::stoi(words.at(0))),
                       Hero::BlockFormationMaterialType(std::stoi(words.at(1))), 0);
     }},
};

// Defined after `effects` on purpose: objects of one source file are constructed in order, so the
// table is ready before this entry exists.
const ScriptCommandEntry command("effect", [](const Words &words) {
    const auto found = effects.find(words.at(0));
    // Throwing makes a misspelt name stop the command instead of showing nothing. words[0] exists
    // here, since `at` has already passed.
    if (found == effects.end()) throw std::runtime_error("no effect is called " + words[0]);
    // Drops the effect's name: "effect death 0 2" hands {"0", "2"} to the entry. A name alone
    // gives an empty list, which suits "lightning".
    found->second({words.begin() + 1, words.end()});
});

}  // namespace

}  // namespace Orvane::Game::Lumbrell
