/*
 * Decides what an offer consists of and hands the chosen thing to its owner. Open settles the kind
 * and the number of choices, then either closes at once or draws; after that comes Pick or Skip,
 * and then Close. The static counters and promises are shared between offers: the board raises
 * them, Open and Draw use up the counters, and Close drops the promises.
 */
#include "lucky/board/Offer.h"

#include "engine/time.h"
#include "lucky/board/GameController.h"
#include "lucky/board/ItemController.h"
#include "lucky/board/SymbolController.h"
#include "lucky/board/ThemeHooks.h"
#include "lucky/effects/ItemHelper.h"
#include "lucky/effects/SymbolEffectController.h"
#include "lucky/records/Amounts.h"
#include "lucky/records/LuckyLevelDataHelper.h"
#include "lucky/records/LuckyLevelHelper.h"
#include "lucky/records/LuckyUser.h"
#include "lucky/rules/BlockTypeHelper.h"

namespace Orvane::Game::Lumbrell::Lucky {

namespace {

constexpr int ItemsOffered = 3, QualitySlots = 3;

}  // namespace

std::optional<Offer> Offer::Open(const PopDialogTypeEx &request) {
    // New symbols copy this flag when they are gained, so outside a spin it is cleared before a
    // pick can add one.
    if (!GameController::IsSpinning()) SymbolEffectController::isPlaying = false;
    Offer offer;
    offer.request = request;
    offer.num = ItemHelper::SelectSymbolsNum();
    if (request.popDialogType == PopDialogType::SelectItem) offer.kind = Kind::Items;
    if (request.popDialogType == PopDialogType::AssignSymbol) offer.kind = Kind::Assigned;
    const bool isUsual =
        request.popDialogType == PopDialogType::SelectSymbol && request.qualityType == PropQualityType::Empty;
    if (const int more = isUsual ? ItemHelper::IsSelectManySymbols() : 0; more > 0) {
        offer.kind = Kind::Many;
        // The extra choices come on top: three usual ones and two more make five.
        offer.num = Sum(offer.num, more);
    }
    const bool needsSpin = offer.kind == Kind::Items || (isUsual && offer.kind != Kind::Many);
    // Items and plain symbol offers need a spin left in the period or a queued extra offer. Longer
    // rows, assigned lists and offers of a set quality open regardless.
    if (needsSpin && LuckyLevelHelper::SpinsLeft() < 1 && queueAddSpins < 1) {
        Close();
        return {};
    }
    // Each offer that opens uses up one queued extra, even while spins are left; the count stops
    // at zero.
    queueAddSpins = std::max(queueAddSpins - 1, 0);
    offer.Draw();
    return offer;
}

void Offer::Draw() {
    using Level = LuckyLevelDataHelper;
    const auto show = [this](const auto &props) { choices.assign(props.begin(), props.end()); };
    if (kind == Kind::Items) return show(Level::GetRandomItems(ItemsOffered, ItemController::GetIgnores()));
    if (kind == Kind::Assigned) return show(Level::GetAssignPropSymbols(DrawAssigned()));

    const PropQualityType quality = request.qualityType;
    // Worked out anew at each draw. Items and assigned lists have returned above, and a set
    // quality does not count, so none of them uses up a skip.
    isVoided = quality == PropQualityType::Empty && queueSkips > 0;
    if (isVoided) {
        --queueSkips;
        return choices.clear();
    }
    std::vector<PropType> ignores = SymbolController::GetIgnores();
    if (kind == Kind::Many)
        ignores.insert(ignores.end(), BlockTypeHelper::weaponLists.begin(), BlockTypeHelper::weaponLists.end());
    const bool hasSlots = quality >= PropQualityType::Normal && quality <= PropQualityType::Rare;
    show(Level::GetRandomSymbols(num, ignores, Level::Qualities(hasSlots ? QualitySlots : 0, quality)));
}

std::vector<PropType> Offer::DrawAssigned() const {
    std::vector<PropType> types;
    // Types that the level lacks and repeats go before the shuffle, so that no type fills two of
    // the places.
    for (const PropType type : request.assignPropTypes)
        if (LuckyLevelDataHelper::IsExist(type) && !Holds(types, type)) types.push_back(type);
    Random::Shuffle(types);
    // The minimum keeps the list from growing: two types with room for three stay two, instead of
    // gaining a default type.
    types.resize(std::min(types.size(), size_t(num)));
    return types;
}

bool Offer::ReSelect() {
    if (LuckyUser::ReSelect() < 1) return false;
    LuckyUser::AddTokens(PropType::ItemTokenReSelect, -1);
    ItemHelper::OnRespin();
    Draw();
    return true;
}

void Offer::ReSelectByAd() {
    LuckyLevel::SetReSelectAd(LuckyLevel::ReSelectAd() + 1);
    ItemHelper::OnRespin();
    Draw();
}

void Offer::Pick(PropType propType) {
    // Weapons are tested first, or one of the tests below would take them. A symbol arrives later,
    // as its placing waits, so Close may run before it is on the board.
    if (IsWeapon(propType)) FightHooks::addWeapon(propType, FightHooks::nextWeaponLevel(propType));
    else if (propType < PropType::SymbolStart) ItemController::AddItem(propType, 1);
    else SymbolController::AddPropSymbolInEmptyPlace(propType, 1);
}

void Offer::Skip() { ItemHelper::OnSkip(); }

void Offer::Close() {
    listPropDatas.clear();
    isHideSkip = false;
    GameController::OnSpinForPrepare();
    if (GameController::Get() && LuckyLevelHelper::CheckSpinMessageRewardEx())
        GameController::Get()->AddPopQueue(PopDialogType::SpinInfosExtra, 1);
}

}  // namespace Orvane::Game::Lumbrell::Lucky
