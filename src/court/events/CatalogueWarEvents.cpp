// The wars of the catalogue: an invasion, a war between neighbours, and the war that follows a loan.
#include <cmath>
#include <string>
#include <vector>

#include "court/SceneHooks.h"
#include "court/events/Answering.h"
#include "court/events/EventHandlers.h"
#include "court/events/EventKind.h"
#include "data/modes/CourtTypes.h"
#include "data/purse/BlockPropType.h"
#include "data/purse/EmpResourceAddHelper.h"
#include "data/purse/EmpResourceHelper.h"
#include "data/purse/EmpResourceUseHelper.h"
#include "empire/army/DefenceWeapon.h"
#include "empire/records/EmpCity.h"
#include "empire/records/HallFinance.h"
#include "empire/records/HallHistory.h"
#include "empire/records/HallMessage.h"
#include "empire/records/HallNote.h"
#include "empire/records/RecordTypes.h"
#include "empire/records/TaskHelper.h"
#include "empire/records/ZurezaDeruHelper.h"
#include "empire/sim/LogicController.h"
#include "engine/format.h"
#include "engine/maths.h"
#include "engine/time.h"
#include "foundation/ui/Toast.h"
#include "foundation/util/Utils.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru::EventHandlers {

namespace {

// The fewest soldiers with whom the empire joins a war.
constexpr float LeastArmy = 100;
constexpr int LongToast = 5;

// Loses the land of an invaded city, and those of its people who don't get away.
void GiveUpRescue(const HallNote &note) {
    const float land = std::abs(note.land), allLand = EmpResourceHelper::LandValue();
    // The people live evenly spread: 100 of 1000 land with 50000 people holds 5000. Without any
    // land nobody is lost, which also avoids dividing by zero. This is worked out before the land
    // is deducted, as it needs the old total.
    const int people = allLand > 0 ? ToInt(EmpResourceHelper::PopulValue() / allLand * land) : 0;
    // The draw is the share that gets away: at 0.3, 1500 of 5000 escape and 3500 are lost.
    const int lost = people - ToInt(Random::Range(0.2f, 0.8f) * float(people));
    EmpResourceUseHelper::UseLand(land);
    EmpResourceUseHelper::UsePopul(float(lost));
    HallHistory::Add(HistoryType::GiveUpRescue,
                     Format("放弃救援{0}，丢失国土{1}，损失人口{2}", note.place, land, lost));
}

// Opens the battle, if there are soldiers for it.
Outcome JoinWar(const Answer &answer) {
    // Exactly 100 soldiers are enough; with fewer, no battle opens and the answer stays Open.
    if (EmpResourceHelper::SoldierRealValue() < LeastArmy) {
        Announce("当前兵力不足100人，无法出兵参战！");
        return Outcome::Open;
    }
    screenHooks.showBattlefield(answer.index, answer.note);
    return Outcome::Done;
}

// Sells every weapon at a wartime price.
Outcome SellWeapons() {
    float gold = 0;
    for (DefenceWeapon &weapon : DefenceWeapon::GetUnlockedWeapons()) {
        // Each kind of weapon draws its own factor: 10 pieces at 50 with a factor of 3 bring 1500.
        gold += weapon.selling_price * float(weapon.num) * Random::Range(2.f, 5.f);
        weapon.num = 0;
        // Called after the count is set to 0, so that the update receives the emptied record.
        DefenceWeapon::OnUpdate(weapon);
    }
    // With nothing in stock the sum stays 0, and neither the finance record nor the purse is
    // touched.
    if (gold <= 0) {
        Toast::Show("您还没有兵器无法交易，请先研发制造兵器！", LongToast);
        return Outcome::Open;
    }
    Toast::Show(Format("贩卖武器已获利:{0:N0}金", gold), LongToast);
    HallFinance::EarnRecord(FinanceType::TradeWeapon, BlockOfficerType::Empty, gold, 0);
    EmpResourceAddHelper::AddItem(BlockPropType::MainGold, gold, FinanceType::TradeWeapon);
    return Outcome::Done;
}

// Lets the two sides fight it out and leaves the outcome among the messages.
Outcome WatchWar(HallNote &note) {
    std::vector<std::string> sides = Split(note.countrys, ",");
    // The sides come as two names joined by a comma, as CompleteForeignWar writes them. Any other
    // number of names is replaced by a random pair.
    if (sides.size() != 2)
        sides = {Random::Pick(ZurezaDeruHelper::ListGangs), Random::Pick(ZurezaDeruHelper::ListGangs)};
    const int first = ToInt(Random::Range(0.05f, 1.f) * 100), second = ToInt(Random::Range(0.05f, 1.f) * 100);
    const BattleInfo spoils = LogicController::OnBattleResult(false, false);
    const std::string gold = Utils::FamatNumber(spoils.gold), area = Utils::FamatArea(spoils.area);
    // A tie goes to the second side: 40 against 40 names sides[1] the winner. The strengths only
    // decide who wins; the spoils are drawn apart from them.
    if (first > second) note.info = Format("{0}战胜了{1}，获得赔款黄金{2}和土地{3}", sides[0], sides[1], gold, area);
    else note.info = Format("最终{0}战胜了{1}，获赔款黄金{2}，土地{3}", sides[1], sides[0], gold, area);
    // Added last, since the message has to carry the info written just above.
    HallMessage::Add(note);
    return Outcome::Done;
}

}  // namespace

// Fills the memorial from a city that is not yet active. Without such a city it returns false and
// leaves the draft untouched.
bool CompleteInvasion(Draft &draft) {
    const auto city = EmpCity::GetNotActivatedCity();
    if (!city) return false;
    HallNote &note = draft.note;
    draft.names["$area"] = city->name;
    note.place = city->name;
    // The city's id is kept twice, as text in keys and as a number in flag.
    note.keys = std::to_string(city->city_id);
    note.flag = city->city_id;
    note.gold = float(city->req_gold);
    note.food = float(city->req_food);
    note.soldier = city->req_soldier_num;
    // This is the land that GiveUpRescue takes away if the player refuses to help.
    note.land = float(city->land);
    return true;
}

Outcome AnswerInvasion(const Answer &answer) {
    TaskHelper::DefenceTaskStart(answer.note);
    // Empty is the refusal and costs land and people. Defence needs nothing beyond the task
    // started above, and any other option leaves the answer Open.
    if (answer.option == OptionType::Empty) GiveUpRescue(answer.note);
    else if (answer.option != OptionType::Defence) return Outcome::Open;
    return Outcome::Done;
}

// Turns the first two buttons into attacks on the sides that the text names. It needs the
// placeholders still in note.note and their names already in draft.names, so it has to run before
// the text is filled in.
bool CompleteForeignWar(Draft &draft) {
    HallNote &note = draft.note;
    note.countrys = draft.event.countrys;
    for (const int index : {0, 1}) {
        const std::string side = Format("$country{0}", index + 1);
        // A side that the text does not mention leaves its button as it was.
        if (note.note.find(side) == std::string::npos) continue;
        SetOption(note, index, Format("趁乱攻打{0}", draft.names[side]), OptionType::War);
        // The first side replaces the event's own list and the second is appended, so A and B give
        // "A,B", which WatchWar splits again.
        note.countrys = index == 0 ? draft.names[side] : note.countrys + "," + draft.names[side];
    }
    return true;
}

// Attacking, selling and watching each have a helper that decides whether the answer is Done; an
// option of another kind changes nothing.
Outcome AnswerForeignWar(const Answer &answer) {
    switch (answer.option) {
    case OptionType::War: return JoinWar(answer);
    case OptionType::WeaponSelling: return SellWeapons();
    case OptionType::Empty: return WatchWar(answer.note);
    default: return Outcome::Open;
    }
}

Outcome AnswerDebtWar(const Answer &answer) {
    if (answer.option == OptionType::Empty) {
        Announce("不管了,开始摆烂");
        return Outcome::Done;
    }
    if (answer.option != OptionType::Agree) return Outcome::Open;
    // The task is called after the memorial's place, which only now is known.
    if (const auto city = EmpCity::Activation(answer.note.note)) answer.note.place = city->name;
    // If no city was activated, the place stays as it was and the task starts all the same.
    TaskHelper::DefenceTaskStart(answer.note);
    return Outcome::Done;
}

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru::EventHandlers
