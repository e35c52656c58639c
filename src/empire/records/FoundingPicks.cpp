/*
 * Applies the founder's picks in two ways. Grant hands out the goods of one pick, or for two
 * special kinds sets the honesty or fills the people's stores; RaisePowers adds up the figures of
 * the whole list and applies each sum once.
 */
#include "empire/records/FoundingPicks.h"

#include "data/player/EmpUser.h"
#include "data/purse/EmpResourceHelper.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru::FoundingPicks {

void Grant(const HallThingAble &thing) {
    constexpr float RichStore = 10'000'000;
    switch (thing.sub_type) {
    case BlockPropType::ExtraHonestUpright:
        EmpUser::Data().hon = 1;
        EmpUser::Update();
        break;
    case BlockPropType::ExtraPeopleAreRich:
        EmpResourceHelper::SetPeopleStoreFood(RichStore);
        EmpResourceHelper::SetPeopleStoreGold(RichStore);
        break;
    default: EmpResourceHelper::AddThing(thing);
    }
}

void RaisePowers(const std::vector<HallThingAble> &things) {
    const auto sum = [&](float HallThingAble::*figure) {
        float total = 0;
        for (const HallThingAble &thing : things) total += thing.*figure;
        return total;
    };
    const float science = sum(&HallThingAble::st);
    // Multiplying by the sum differs from multiplying pick by pick: science of 0.1 and 0.2 gives a
    // factor of 1.3, not 1.1 × 1.2 = 1.32.
    if (science > 0) EmpUser::Data().lur *= 1 + science;
    EmpUser::PowerUpdate(sum(&HallThingAble::civil), sum(&HallThingAble::pow), sum(&HallThingAble::hon), science,
                         sum(&HallThingAble::biz), sum(&HallThingAble::ap));
}

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru::FoundingPicks
