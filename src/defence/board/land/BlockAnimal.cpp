/*
 * Turns animals into gold in two ways. `BlockAnimal` fixes its good and its gold when `SetAnimal`
 * is called and pays them out at the first tap, while `Animal` needs no tap and brings its coin by
 * a timer.
 */
#include "defence/board/land/BlockAnimal.h"

#include "defence/board/PickItemsController.h"
#include "empire/army/DefenseLevel.h"
#include "engine/time.h"
#include "foundation/assets/IconResController.h"
#include "foundation/ui/ToastEx.h"

namespace Orvane::Game::Lumbrell {

COMPONENT_NAMED(BlockAnimal, "Defence.BlockAnimal");
COMPONENT_NAMED(Animal, "Defence.Animal");

namespace {

struct Yield {
    BlockPropType kind;
    GoodType good;
    // The gold lies from `least` to below `limit`.
    int least, limit;
};

// A kind needs a row here to bring anything; without one, `SetAnimal` changes only the picture.
constexpr Yield Yields[] = {
    {BlockPropType::AnimalCow, GoodType::COW, 200, 300},
    {BlockPropType::AnimalDog, GoodType::DOG, 30, 60},
    {BlockPropType::AnimalPig, GoodType::PIG, 100, 150},
    {BlockPropType::AnimalCat, GoodType::CAT, 20, 50},
    {BlockPropType::AnimalSheep, GoodType::SHEEP, 30, 60},
    {BlockPropType::AnimalChicken, GoodType::CHICKEN, 5, 20},
    {BlockPropType::AnimalDuck, GoodType::DUCK, 5, 20},
    {BlockPropType::AnimalCamel, GoodType::CAMCLE, 300, 400},
    {BlockPropType::AnimalAlpaca, GoodType::ALPACA, 50, 100},
    {BlockPropType::AnimalGuineaPig, GoodType::GUINEA_PIG, 30, 60},
    {BlockPropType::AnimalDeer, GoodType::DEER, 200, 300},
    {BlockPropType::AnimalDonkey, GoodType::DONKEY, 100, 200},
};

}  // namespace

void BlockAnimal::SetAnimal(BlockPropType propType) {
    item->picture = IconResController::GetIcon(propType);
    for (const Yield &yield : Yields) {
        if (yield.kind != propType) continue;
        goodType = yield.good;
        // Drawn once here, so the amount is settled before the tap. A chicken brings 5 to 19.
        num = Random::Range(yield.least, yield.limit);
        AddItem(goodType, item->object);
    }
}

void BlockAnimal::OnClick() {
    if (isClick) return;
    // Tested before the flag is set, so a tap on land without a good does not use up its one
    // payment.
    if (goodType == GoodType::EMPTY) return ToastEx::Show("还没到收获时间！", 2);
    // Set before paying, so that further taps do nothing.
    isClick = true;
    Defence::PickItemsController::ShowCoins();
    DefenseLevel::AddGold(float(num));
    DestoryItem(goodType);
}

void Animal::FirstFrame() {
    constexpr int Coin = 10;
    BaseBlock::FirstFrame();
    type = BlockType::Animal;
    TakeCellFromPosition();
    // Waits a whole number of seconds from 10 to 29.
    After(float(Random::Range(10, 30)), [this] { GoldGain(this, Coin); });
}

}  // namespace Orvane::Game::Lumbrell
