/*
 * Draws a nest and carries out its buttons. LoadData chooses between breeding, holding an egg and
 * bare, and leaves the bar or the gold of a breeding nest to ShowBreeding. OnEgg and OnGold change
 * the stored row and then call LoadData with the result, so the nest redraws without the whole
 * group being rebuilt. The egg counters are shared with ItemViewHatcheryGroup.
 */
#include "court/ui/reserves/ItemViewHatchery.h"

#include "court/ui/kit/Stats.h"
#include "court/ui/reserves/ItemViewHatcheryGroup.h"
#include "data/purse/DataHelper.h"
#include "data/purse/EmpResource.h"
#include "data/purse/EmpResourceHelper.h"
#include "empire/army/DefenseLevel.h"
#include "engine/format.h"
#include "engine/time.h"
#include "foundation/assets/IconResController.h"
#include "foundation/ui/AudioController.h"
#include "foundation/ui/ToastEx.h"
#include "foundation/util/TimeHelper.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

COMPONENT_NAMED(ItemViewHatchery, "ZurezaDeru.ItemViewHatchery");

const std::vector<BlockPropType> ItemViewHatchery::PropTypes = {
    BlockPropType::AnimalCow,  BlockPropType::AnimalDog,   BlockPropType::AnimalPig,
    BlockPropType::AnimalCat,  BlockPropType::AnimalSheep, BlockPropType::AnimalChicken,
    BlockPropType::AnimalDuck, BlockPropType::AnimalCamel, BlockPropType::AnimalAlpaca,
};

void ItemViewHatchery::LoadData(int place, std::optional<EmpHatchery> hatchery) {
    index = place;
    const bool isBreeding = hatchery && hatchery->status > 0;
    // Nests claim eggs in the order they are drawn. With two eggs and the first nest breeding, the
    // second and third take one each and the fourth stays bare.
    const bool takesEgg = !isBreeding && ItemViewHatcheryGroup::egg_place < ItemViewHatcheryGroup::egg_num;
    if (takesEgg) ++ItemViewHatcheryGroup::egg_place;
    eggObj->SetActive(takesEgg);
    im_animal->SetActive(isBreeding);
    progress->SetActive(false);
    goldObj->SetActive(false);
    tx_title->text = takesEgg ? "待孵化" : "虚以待蛋";
    tx_num->text = hatchery ? Format("{0:N0}", hatchery->num) : "";
    if (isBreeding) ShowBreeding(*hatchery);
    // This comes last because a stored name replaces any title set above, including the animal's.
    if (hatchery && !hatchery->name.empty()) tx_title->text = hatchery->name;
}

void ItemViewHatchery::ShowBreeding(const EmpHatchery &hatchery) {
    constexpr float Hour = 3600;
    const float hatchingTime = Random::Range(0.5f, 3.f) * Hour;
    // The hatching time lies between 1800 and 10800 seconds. An age of 3600 against a time of 7200
    // gives 0.5 and shows the bar; against 1800 it gives 2 and shows the gold.
    const float share = float(TimeHelper::GetTimeStamp10() - hatchery.birth_at) / hatchingTime;
    const bool isRipe = share >= 1;
    tx_title->text = DataHelper::GetPropName(hatchery.sub_type);
    im_animal->picture = IconResController::GetIcon(isRipe ? BlockPropType::MainGold : hatchery.sub_type);
    goldObj->SetActive(isRipe);
    progress->SetActive(!isRipe);
    Stats::ShowBar(progress, tx_progress, share, "{0:N2}/%");
}

void ItemViewHatchery::OnEgg() {
    constexpr int LeastGold = 100, MostGold = 299;
    // The stock is asked again because the egg drawn here may have been spent since the nests were
    // made.
    if (!eggObj->IsActiveSelf() || EmpResource::GetResourceNum(BlockPropType::GeneralEgg, 0) < 1) return;
    const auto gold = float(Random::Range(LeastGold, MostGold + 1));
    // The animal and its gold are drawn now and handed to the new row; OnGold later pays the gold
    // of the row it gets back.
    const auto hatchery = EmpHatchery::Add(index, BlockType::Animal, Random::Pick(PropTypes), gold);
    EmpResource::Delete(BlockPropType::GeneralEgg);
    LoadData(index, hatchery);
}

void ItemViewHatchery::OnGold() {
    const std::optional<EmpHatchery> emptied = EmpHatchery::Gain(index);
    // Nothing is paid when Gain returns no row.
    if (!emptied) return;
    EmpResourceHelper::AddLevelGold(emptied->gold);
    AudioController::PlayGold();
    LoadData(index, emptied);
}

void ItemViewHatchery::OnUpgrade() {
    if (price > DefenseLevel::Gold()) return ToastEx::Show("当前余额不足！", 2);
    DefenseLevel::UseGold(price);
}

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
