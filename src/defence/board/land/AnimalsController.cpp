/*
 * Decides by chance whether a piece of land gets an animal, and draws its kind from a weighted
 * list that is built once.
 */
#include "defence/board/land/AnimalsController.h"

#include "engine/time.h"

namespace Orvane::Game::Lumbrell {

COMPONENT_NAMED(AnimalsController, "Defence.AnimalsController");

namespace {

constexpr int AnimalPercent = 51;

// Every animal as often as its weight says.
std::vector<BlockPropType> Herd() {
    using enum BlockPropType;
    // The weights add up to 24, so a chicken comes in 5 of 24 draws. A kind without an entry is
    // not drawn.
    constexpr std::pair<BlockPropType, size_t> Weights[] = {
        {AnimalChicken, 5}, {AnimalDuck, 3},  {AnimalDog, 3},    {AnimalCat, 3},  {AnimalSheep, 3},  {AnimalPig, 2},
        {AnimalCow, 1},     {AnimalCamel, 1}, {AnimalAlpaca, 1}, {AnimalDeer, 1}, {AnimalDonkey, 1},
    };
    std::vector<BlockPropType> herd;
    for (const auto &[kind, weight] : Weights) herd.insert(herd.end(), weight, kind);
    return herd;
}

}  // namespace

Ref<BlockAnimal> AnimalsController::GetBlockAnimal() {
    static const std::vector<BlockPropType> blockAnimals = Herd();
    // The draw runs from 0 to 99, so 51 of 100 calls give an animal. Callers must expect an empty
    // reference.
    if (!instance || Random::Range(0, 100) >= AnimalPercent) return {};
    const Ref<BlockAnimal> animal = Make<BlockAnimal>(instance->blockAnimalObj);
    animal->SetAnimal(Random::Pick(blockAnimals));
    return animal;
}

}  // namespace Orvane::Game::Lumbrell
