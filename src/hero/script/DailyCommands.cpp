// What play scripts do with the sign-in and the tasks, by real taps. The ledger sums what the screens show as gained.
//
//     daily win 450        in a battle: so many kills, the boss, the reward, and back to the main screen
//     daily city 5 450     the same from the main screen, through the region's map
//     daily prize          claims what a prize dialog offers; "daily prize more" by video
//     daily tasks          claims every task of the list that is done
//     daily chests         empties every chest of the strip that is due
//     ledger open          notes the purse
//     ledger add 5 -1000   so much of a kind that a screen has shown as gained or spent
//     ledger pay 5 NAME    the price with which a text begins, as spent
//     ledger check         fails unless the purse has changed by just what was shown
#include <map>
#include <stdexcept>

#include "data/purse/EmpResource.h"
#include "engine/format.h"
#include "engine/game.h"
#include "engine/hand.h"
#include "foundation/ui/ItemViewReward.h"
#include "hero/daily/ChestStrip.h"
#include "hero/daily/TaskCell.h"
#include "hero/data/HeroLevel.h"
#include "hero/data/HeroUser.h"

namespace Orvane::Game::Lumbrell::Hero {

namespace {

using Words = std::vector<std::string>;

// Energy is left out, because the clock brings it too.
constexpr BlockPropType Kinds[] = {BlockPropType::MainGold, BlockPropType::MainGoldKey, BlockPropType::MainBookWar,
                                   BlockPropType::DPWeapon, BlockPropType::DPArmour,    BlockPropType::DPHelmet,
                                   BlockPropType::DPCloak,  BlockPropType::DPFist,      BlockPropType::DPShoe};
// Seconds for a dialog to open and its cells to pop up.
constexpr float Moment = 0.4f;

// What the purse should hold.
std::map<BlockPropType, int> ledger;

// What it does hold of a kind.
int Held(BlockPropType type) { return ToInt(EmpResource::GetResourceNum(type, 0)); }

// The components of a class that are on the screen.
template <class T> std::vector<Ref<T>> Shown() { return Canvas::Main()->object->GetAllBelow<T>(false); }

// Adds the reward cells on the screen to the ledger, as they read.
void NoteCells() {
    for (const Ref<ItemViewReward> &cell : Shown<ItemViewReward>())
        ledger[cell->propType] += std::stoi(cell->tx_value->text);
}

// Taps the middle of an element, and waits for what that opens.
Routine Tap(Ref<Object> element) {
    co_await Hand::Tap(element->Position().xy() + Canvas::Screen * 0.5f);
    co_await Moment;
}

// Wins the running battle at once.
Routine Win(int kills) {
    co_await Moment;
    if (Find("begin")) co_await ScriptLine("tap begin");
    co_await Moment;
    if (Find("card")) co_await ScriptLine("tap card");
    HeroUser::AddKilled(kills);
    HeroUser::AddTime(HeroLevel::Time());
    co_await Moment;
    co_await ScriptLine("battle slay");
    co_await ScriptLine("wait for text:旗开得胜 3");
    co_await Moment;
    NoteCells();
    co_await ScriptLine(Find("claim") ? "tap claim" : "tap ok");
    co_await Moment;
    co_await ScriptLine("expect scene HeroMain");
}

// Enters a level from the main screen, and wins it.
Routine Conquer(int lv, int kills) {
    co_await ScriptLine(Format("tap region{0}", int(HeroLevel::GetLevel(lv).value().region_type) + 1));
    co_await Moment;
    co_await ScriptLine(Format("tap city{0}", lv));
    co_await Win(kills);
}

// Claims the prize on offer.
Routine TakePrize(bool isAd) {
    co_await Moment;
    if (isAd) {
        co_await ScriptLine("tap buttons/more");
        co_await ScriptLine("wait for text:已收入囊中 5");
    }
    NoteCells();
    co_await ScriptLine(isAd ? "tap ok" : "tap claim");
    co_await Moment;
}

// Claims the tasks that are done. Each claim builds the list anew.
Routine ClaimTasks() {
    co_await Moment;
    for (size_t place = 0; place < Shown<TaskCell>().size(); ++place) {
        const Ref<TaskCell> cell = Shown<TaskCell>()[place];
        if (cell->model.status != Task::Done) continue;
        if (cell->img_reward->object->IsActive()) ledger[BlockPropType::MainGold] += std::stoi(cell->tx_reward->text);
        cell->object->GetAbove<ScrollView>()->ScrollTo(cell->GetRect());
        co_await Moment;
        co_await Tap(cell->btn_done);
    }
}

// Empties the chests that are due.
Routine EmptyChests() {
    co_await Moment;
    for (size_t place = 0; place < Shown<ChestCell>().size(); ++place) {
        const Ref<ChestCell> chest = Shown<ChestCell>()[place];
        if (!chest->obj_available->IsActive()) continue;
        co_await Tap(chest->object);
        co_await TakePrize(false);
    }
}

// Carries out a line of "daily".
Routine Daily(Words words) {
    const std::string &what = words.at(0);
    if (what == "win") co_await Win(std::stoi(words.at(1)));
    else if (what == "city") co_await Conquer(std::stoi(words.at(1)), std::stoi(words.at(2)));
    else if (what == "prize") co_await TakePrize(words.back() == "more");
    else if (what == "tasks") co_await ClaimTasks();
    else if (what == "chests") co_await EmptyChests();
    else throw std::runtime_error("daily win, city, prize, tasks or chests");
}

// Carries out a line of "ledger".
void Ledger(const Words &words) {
    const std::string &what = words.at(0);
    if (what == "add") ledger[BlockPropType(std::stoi(words.at(1)))] += std::stoi(words.at(2));
    else if (what == "pay")
        ledger[BlockPropType(std::stoi(words.at(1)))] -= std::stoi(Find(words.at(2))->Get<Text>()->text);
    else if (what != "open" && what != "check") throw std::runtime_error("ledger open, add, pay or check");
    for (const BlockPropType kind : Kinds) {
        if (what == "open") ledger[kind] = Held(kind);
        if (what == "check" && ledger[kind] != Held(kind))
            throw std::runtime_error(Format("{0}: {1} shown, {2} held", EnumName(kind), ledger[kind], Held(kind)));
    }
}

const ScriptRoutineEntry daily("daily", Daily);
const ScriptCommandEntry ledgerCommand("ledger", Ledger);

}  // namespace

}  // namespace Orvane::Game::Lumbrell::Hero
