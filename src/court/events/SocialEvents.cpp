// Trouble at court and in the country that asks for more than filling an office.
#include <algorithm>
#include <string>
#include <string_view>
#include <vector>

#include "court/events/Answering.h"
#include "court/events/EventHandlers.h"
#include "court/events/EventKind.h"
#include "court/events/OffierQingBaoNotesHelper.h"
#include "data/modes/CourtTypes.h"
#include "data/purse/BlockPropType.h"
#include "data/purse/EmpResource.h"
#include "data/purse/EmpResourceAddHelper.h"
#include "empire/CourtHooks.h"
#include "empire/records/HallHistory.h"
#include "empire/records/RecordTypes.h"
#include "empire/records/TaskHelper.h"
#include "empire/sim/GameController.h"
#include "empire/sim/LogicFinanceController.h"
#include "engine/format.h"
#include "engine/time.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru::EventHandlers {

namespace {

// What a tribute may consist of.
const std::vector<BlockPropType> blocks = {
    BlockPropType::PlantFlower, BlockPropType::PlantLonicera, BlockPropType::PlantGinseng, BlockPropType::PlantAdonis,
    BlockPropType::GeneralSalt, BlockPropType::AnimalCow,     BlockPropType::AnimalDog,    BlockPropType::AnimalPig,
    BlockPropType::AnimalCat,   BlockPropType::AnimalSheep,
};

// Takes so many gifts; the envoy may challenge a court that gives nothing back.
void TakeGifts(int gifts) {
    constexpr int ChallengePercent = 30;
    // One good is drawn for the whole tribute, so all the gifts are of the same kind.
    EmpResourceAddHelper::AddItem(Random::Pick(blocks), float(gifts));
    if (Chance(ChallengePercent)) TaskHelper::ChallengeTaskStart();
}

// Takes so many gifts and pays for each.
void ExchangeGifts(int gifts) {
    constexpr int FewestPigs = 200;
    // Below 200 gifts the court receives flowers, from 200 on pigs. The price depends on the
    // number alone: 250 gifts bring 250 pigs and cost 250,000 gold.
    EmpResourceAddHelper::AddItem(gifts < FewestPigs ? BlockPropType::PlantFlower : BlockPropType::AnimalPig,
                                  float(gifts));
    LogicFinanceController::PayGold(FinanceType::OfficerTask, BlockOfficerType::QingDianKe, float(gifts * GoldForGift));
}

}  // namespace

Outcome AnswerRebels(const Answer &answer) {
    // Defence hands the memorial itself to the task. Putting it aside starts nothing, but closes
    // the dialog in the same way.
    if (answer.option == OptionType::Defence) TaskHelper::DefenceTaskStart(answer.note);
    else if (answer.option != OptionType::Empty) return Outcome::Open;
    return Outcome::Done;
}

bool CompleteTribute(Draft &draft) {
    // Both placeholders then name the same region. This runs after the fields were filled, so it
    // shows in the text only.
    draft.names["$country"] = draft.names["$area"];
    return true;
}

Outcome AnswerTribute(const Answer &answer) {
    // Drawn once for either answer, so a return gift changes the goods and the cost but not the
    // range of the number.
    const int gifts = Between(100, MostGifts);
    if (answer.option == OptionType::Empty) TakeGifts(gifts);
    else if (answer.option == OptionType::GiftReturn) ExchangeGifts(gifts);
    else return Outcome::Open;
    return Outcome::Done;
}

Outcome AnswerRumours(const Answer &answer) {
    constexpr int WarPercent = 50;
    if (answer.option == OptionType::Empty) return Outcome::Done;
    if (answer.option != OptionType::WeaponSelling) return Outcome::Open;
    // The gold is paid before chance decides, and is spent whether or not a war follows.
    LogicFinanceController::PayGold(FinanceType::Rumours, BlockOfficerType::HuangDi,
                                    float(Between(10'000, DearestRumour)));
    // With false no messenger is sent, so the war's memorial stays pending until something takes
    // it from the queue. If the catalogue has no such event, nothing is added.
    if (Chance(WarPercent)) OffierQingBaoNotesHelper::AddRandomEvent(EventType::ForeignWar, false);
    return Outcome::Done;
}

Outcome AnswerAccusation(const Answer &answer) {
    const std::string reason = "执政期间引起不满,被弹劾下位";
    const OptionType option = answer.option;
    // All three known buttons lead to the same end; refusing does not save the reign.
    if (option != OptionType::Empty && option != OptionType::Agree && option != OptionType::Disagree)
        return Outcome::Open;
    HallHistory::Add(HistoryType::Gameover, reason);
    GameController::SetReason(reason);
    dialogHooks.showGameOver();
    // Open although the answer was carried out: OnoptTo then skips the callback, so the game is
    // not told to go on behind the game-over dialog.
    return Outcome::Open;
}

bool CompleteRobbery(Draft &draft) {
    // Replaces the uncapped `$food` that CreateEventNote has set. If the event asks for 5,000 and
    // 3,000 are in store, the text speaks of 3,000. These are only words; nothing is deducted
    // here.
    draft.names["$food"] = Amount("粮食{0}", std::min(draft.event.food, EmpResource::FoodRealValue()));
    draft.names["$gold"] = Amount("黄金{0}", std::min(draft.event.gold, EmpResource::GoldRealValue()));
    return true;
}

std::string Amount(std::string_view pattern, float amount) { return amount > 0 ? Format(pattern, amount) : ""; }

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru::EventHandlers
