/*
 * Lists the player's holdings as cards and lets their amounts run on between two readings. The
 * group clears its content, reads the rows and makes a card for each that it shows. A card keeps a
 * copy of its row, from which amount, growth and lock are drawn; OnUpdate changes only that copy,
 * so the next fill shows the stored amounts again.
 */
#include "foundation/ui/ItemViewBag.h"

#include "data/purse/DataHelper.h"
#include "data/purse/EmpResourceHelper.h"
#include "engine/format.h"
#include "foundation/ModeHooks.h"
#include "foundation/assets/IconResController.h"
#include "foundation/assets/ResourcesController.h"
#include "foundation/ui/ToastEx.h"
#include "foundation/util/Utils.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

COMPONENT_NAMED(ItemViewBag, "ZurezaDeru.ItemViewBag");
COMPONENT_NAMED(ItemViewBagGroup, "ZurezaDeru.ItemViewBagGroup");

namespace {

// An amount as its kind is counted.
std::string AmountText(BlockPropType type, float num) {
    switch (type) {
    case BlockPropType::MainLand: return Utils::FamatArea(num);
    case BlockPropType::MainCity:
        return Format("{0:N0}/{1}(待解救)", num, ToInt(EmpResource::GetResourceNum(BlockPropType::ExtraCityLose, 0)));
    case BlockPropType::MainPopul: return Utils::FamatPopul(num);
    case BlockPropType::MainFood:
    case BlockPropType::MainGold: return Utils::FamatNumber2(num);
    case BlockPropType::PeopleSoldier: {
        const int atWork = ToInt(EmpResource::GetResourceNum(BlockPropType::ExtraSoldierWork, 0));
        // The amount leaves out the soldiers at work, so they are added for the total: 120 with 30
        // at work reads "150(30)".
        return Format("{0:N0}({1:N0})", num + float(atWork), atWork);
    }
    default: return Format("{0:N0}", num);
    }
}

}  // namespace

void ItemViewBag::LoadData(const EmpResource &row) {
    im_icon->picture = IconResController::GetIcon(row.prop_type);
    tx_name->text = row.name.empty() ? DataHelper::GetPropName(row.prop_type) : row.name;
    // This sets bag, which the growth and the lock below read, so it has to come first.
    Display(row, false);
    ShowGrowth();
    lockObj->SetActive(bag.num <= 0);
}

void ItemViewBag::Display(const EmpResource &row, bool isReload) {
    bag = row;
    // If the fresh reading finds nothing, the row that was passed stays.
    if (isReload)
        if (const std::optional<EmpResource> fresh = EmpResource::Get(row.prop_type)) bag = *fresh;
    tx_num->text = AmountText(bag.prop_type, bag.num);
}

void ItemViewBag::ShowGrowth() {
    const bool weather = bag.prop_type == BlockPropType::ExtraGoodWeather;
    growEffect->SetActive(bag.grow != 0 || weather);
    tx_grow->text = tx_add->text = "";
    untaxedObj->SetActive(bag.prop_type == BlockPropType::MainGold && bag.grow > 0 &&
                          EmpResourceHelper::FoodTaxing() <= 0);
    if (bag.grow != 0) {
        // A negative number brings its own minus, so only a gain needs a sign: 5 reads "+5/秒" and
        // -5 reads "-5/秒".
        const std::string sign = bag.grow > 0 ? "+" : "";
        tx_grow->text = Format(sign + "{0:N0}/秒", bag.grow);
        tx_add->text = Format(sign + "{0:N0}", bag.grow);
    } else if (weather) {
        tx_grow->text = Format("剩余{0:N0}", bag.num);
        tx_add->text = "-1";
        if (const Ref<ResourcesController> registry = ResourcesController::Get())
            im_dot->picture = registry->sp_decrease;
    }
    if (growEffect->IsActiveSelf()) PlayAnimator("play", 1);
}

void ItemViewBag::OnUpdate() {
    if (bag.prop_type == BlockPropType::ExtraGoodWeather) {
        // For the weather the amount is what remains, so it falls by one whatever grow says, and
        // the growth text carries it.
        bag.num -= 1;
        tx_grow->text = Format("剩余{0:N0}", bag.num);
        return;
    }
    // Growth is per second, so each call must stand for one second: 100 growing by 5 is 115 after
    // three calls.
    bag.num += bag.grow;
    tx_num->text = AmountText(bag.prop_type, bag.num);
}

void ItemViewBag::OnShowRewardGift() {
    if (bag.num < 1) return ToastEx::Show("当前数量不足！", 2);
    ModeHooks::showGifts(this);
}

void ItemViewBag::OnClick() {
    if (bag.prop_type != BlockPropType::MainCity) return;
    ModeHooks::showCities();
    if (const Ref<EmpResourceInfoController> dialog = EmpResourceInfoController::Current()) dialog->OnClose();
}

int ItemViewBagGroup::GetBagsData(int resourceType) {
    SetActive(true);
    // The old cards go first, or a second fill would add to them.
    Utils::DestoryChilds(content);
    const std::vector<EmpResource> rows = EmpResource::GetResources(resourceType);
    for (const EmpResource &row : rows) {
        if (isHero && row.prop_type == BlockPropType::MainCity) continue;
        const Ref<Object> cell = Instantiate(itemViewPrefab, content);
        cell->SetActive(true);
        cell->Get<ItemViewBag>()->LoadData(row);
    }
    constexpr int RowHeight = 336, Columns = 3;
    // Multiplying before dividing keeps the thirds: 7 cards give 7 * 336 / 3 + 336 = 1120, enough
    // for their three rows of 1008. The added row makes up for a last row that is only partly
    // filled; an empty list yields 336.
    return int(rows.size()) * RowHeight / Columns + RowHeight;
}

void ItemViewBagGroup::Display(bool hero, bool isReload) {
    // The flag must be set before the refill, which leaves out the cities by it. Without a reload
    // the cards on screen stay as they are.
    isHero = hero;
    if (isReload) GetBagsData(-1);
}

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
