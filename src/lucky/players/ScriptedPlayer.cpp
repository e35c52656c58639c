/*
 * Plays a whole level by itself, with game time driven from Play. Created registers an answer for
 * each dialog, and these answers start the game, choose from offers, pay bills and end the run.
 * Between dialogs, Frame audits the finished spin, tidies the belongings and starts the next spin.
 * All of it writes into one Result, whose hasEnded stops both Frame and the loop in Play.
 * PrepareLevel must have stored the level first.
 */
#include "lucky/players/ScriptedPlayer.h"

#include "engine/format.h"
#include "engine/game.h"
#include "engine/resources.h"
#include "engine/time.h"
#include "lucky/board/Belongings.h"
#include "lucky/board/Bill.h"
#include "lucky/board/EventReward.h"
#include "lucky/board/GameController.h"
#include "lucky/board/ItemController.h"
#include "lucky/board/Outcome.h"
#include "lucky/board/SymbolController.h"
#include "lucky/board/SymbolMapHelper.h"
#include "lucky/players/Appraisal.h"
#include "lucky/records/LevelText.h"
#include "lucky/records/LuckyLevelDataHelper.h"
#include "lucky/records/LuckyLevelHelper.h"
#include "lucky/records/LuckyServer.h"
#include "lucky/records/LuckyUser.h"
#include "lucky/rules/PropSymbolOrderParser.h"
#include "lucky/rules/RuleTables.h"

namespace Orvane::Game::Lumbrell::Lucky {

COMPONENT_NAMED(ScriptedPlayer, "Lucky.ScriptedPlayer");

namespace {

constexpr double LongestRun = 3600;

// Whether the owned symbols fill the board, so that a new one takes another's turn.
bool IsBoardFull() { return SymbolController::originalSelectedProps.size() >= SymbolMapHelper::Size; }

// What a new symbol has to be worth: with a full board, about as much as an owned one earns.
float Bar() {
    constexpr float Share = 0.75f;
    // While there is room, a new symbol displaces nothing, so anything of no negative worth will
    // do.
    if (!IsBoardFull()) return 0;
    float sum = 0;
    for (const auto &symbol : SymbolController::originalSelectedProps) sum += Appraisal::OfSymbol(*symbol);
    // If the owned symbols average 4, a new one has to reach 3. A full board means that the
    // divisor is not zero.
    return Share * sum / float(SymbolController::originalSelectedProps.size());
}

// Takes what an event gives.
void OnEvent(const PopDialogTypeEx &request) {
    if (auto reward = EventReward::Open(request.popDialogType)) reward->Take();
}

// Buys the missing targets, as far as the gold goes.
void BuyTargets() {
    if (!Bill::AreTargetsForSale()) return;
    // Targets are served in list order, so an early one may use up the gold for later ones. Each
    // ends when it is reached or the gold no longer suffices.
    for (const PropTypeInfo &target : Bill::PricedTargets())
        while (target.finishedNum < target.targetNum && Bill::CanAfford(target)) Bill::Buy(target);
}

}  // namespace

void ScriptedPlayer::PrepareLevel(int lv) {
    // The replacement drops the callback too, so code that waits for an answer gets none.
    LuckyServer::post.Replace([](const std::string &, HttpFields, LuckyServer::Callback) {});
    LuckyUser::Add(LuckyUser::Beginner());
    const int id = LevelText::IdOf(lv);
    // A level without a row in the plan throws here, as a missing text does on the next line.
    LuckyLevel::Add(GameDatabase().First<LuckyLevel>("SELECT * FROM LuckyLevelPlan WHERE lk_level_id = ?", id).value());
    LuckyLevelDataHelper::InitLevelDatas(lv, Resources::Text(LevelText::Path(id)).value());
}

ScriptedPlayer::Result ScriptedPlayer::Play(int lv, Style style, uint64_t seed) {
    Scenes::Load("LuckyBareBoard");
    RunSeconds(Time::FrameSeconds);
    // Seeding comes after the scene has loaded and run a frame, so random draws made there do not
    // shift the run.
    Random::Seed(seed);
    LuckyUser::SetCurrentLvId(lv);
    // This count is static and would otherwise carry over from an earlier run.
    Offer::queueSkips = 0;
    const Ref<ScriptedPlayer> player = NewObject("player")->Add<ScriptedPlayer>();
    player->level = lv;
    player->style = style;
    // Looks once per game second. A run that gets stuck comes back at the time limit with hasEnded
    // still false.
    for (const double start = Time::Now(); !player->result.hasEnded && Time::Now() < start + LongestRun;) RunSeconds(1);
    return player->result;
}

void ScriptedPlayer::Created() {
    boardView.Attach(this);
    const auto answer = [this](std::initializer_list<PopDialogType> types, auto act) {
        // Each handler keeps its own copy of act, since it is called long after Created has
        // returned. It gives back an empty reference because no dialog is shown.
        for (const PopDialogType type : types)
            dialogs[type] = [act](const PopDialogTypeEx &request) {
                act(request);
                return Ref<Object>();
            };
    };
    using enum PopDialogType;
    answer({LevelInfo, SelectLevel}, [this](auto &) { GameController::Get()->StartGame(level); });
    answer({SelectItem, SelectSymbol, ImmediateSelectSymbol, AssignSymbol},
           [this](auto &request) { OnOffer(request); });
    answer({SpinInfos, SpinInfosExtra}, OnEvent);
    answer({PayInfo}, [this](auto &) { OnBill(); });
    answer({GameoverSuccessed}, [this](auto &) { OnSuccess(); });
    answer({GameoverFailed}, [this](auto &) {
        Outcome::Failed();
        result.hasEnded = true;
    });
}

void ScriptedPlayer::Frame() {
    // Comes before the test for the end, so that the last spin of a run is audited as well.
    if (isWatching) WatchSpin();
    if (result.hasEnded || !GameController::CanSpin()) return;
    Tidy();
    // Tidying can change whether a spin is allowed, so this is asked again.
    if (!GameController::CanSpin()) return;
    // The number is raised before the spin starts, so findings count from spin 1.
    ++result.spins;
    isWatching = true;
    GameController::OnSpin();
}

void ScriptedPlayer::WatchSpin() {
    if (GameController::IsSpinning()) return audit.NoteDeal();
    isWatching = false;
    for (const std::string &finding : audit.Close())
        result.dropped.push_back(Format("spin {0}: {1}", result.spins, finding));
}

void ScriptedPlayer::OnOffer(const PopDialogTypeEx &request) {
    std::optional<Offer> offer = Offer::Open(request);
    if (!offer) return;
    if (offer->choices.empty()) Offer::Skip();
    else if (style == Style::Random) Offer::Pick(Random::Pick(offer->choices)->type);
    else {
        // The bar protects places on the board, so it applies to symbols; items are measured
        // against zero.
        const float bar = offer->kind == Offer::Kind::Items ? 0 : Bar();
        // Draws again until a choice reaches the bar or no further draw is granted.
        while (Best(*offer).second < bar && offer->ReSelect()) {}
        // Judged anew, because a fresh draw has replaced the choices. If the offer cannot be
        // skipped, the best is taken even below the bar.
        const auto [type, worth] = Best(*offer);
        if (worth < bar && offer->CanSkip()) Offer::Skip();
        else Offer::Pick(type);
    }
    Offer::Close();
}

std::pair<PropType, float> ScriptedPlayer::Best(const Offer &offer) {
    // Starts from the lowest float, so that a real type is returned even if every choice has
    // negative worth. On a tie the earlier choice stays.
    std::pair best{PropType::Empty, std::numeric_limits<float>::lowest()};
    for (const auto &choice : offer.choices) {
        const float worth = Appraisal::OfChoice(choice->type);
        if (worth > best.second) best = {choice->type, worth};
    }
    return best;
}

void ScriptedPlayer::OnBill() {
    // Remembered before anything is paid; a higher index afterwards shows that a rent went
    // through, and the gold total is noted only then.
    const int period = LuckyLevelHelper::CurrentPayIndex();
    // Buying changes the gold and the targets, so the state of the bill is read afterwards.
    BuyTargets();
    const Bill::State state = Bill::GetState();
    // Relies on this state meaning that at least one store item is there.
    if (state == Bill::State::CashIn) Bill::CashIn(ItemController::GetStoreItems().front()->propType);
    else if (state == Bill::State::Lost) GameController::OnCheckForPay();
    else Bill::OnPay();
    if (LuckyLevelHelper::CurrentPayIndex() > period) result.earned.push_back(LuckyUser::MoneyTotal);
    Bill::Close();
}

void ScriptedPlayer::OnSuccess() {
    // Reaching this dialog is a win only if the outcome is complete. Otherwise play continues, and
    // the run can still fail later.
    result.hasEnded = result.hasWon = Outcome::IsComplete();
    if (!result.hasEnded) Outcome::Continue();
}

void ScriptedPlayer::Tidy() const {
    // Items with a store order are left alone, and nothing is used once the spins have run out or
    // while skips are queued.
    for (const Ref<BlockItem> &item : ItemController::Items(ItemController::BlockItems()))
        if (item->CanBeUsed() && !item->StoreOrder() && LuckyLevelHelper::SpinsLeft() > 0 && Offer::queueSkips == 0)
            Belongings::UseItem(item->propType);
    // Tokens are spent only on a full board, where a weak symbol takes the turn of a better one.
    if (style == Style::Random || LuckyUser::Remove() < 1 || !IsBoardFull()) return;
    SymbolController::Symbols candidates = SymbolController::originalSelectedProps;
    // Works on a copy, so the owned list is untouched until Delete. Symbols of Main quality are
    // never offered up, and one call removes a single symbol.
    std::erase_if(candidates, [](const auto &symbol) { return symbol->quality_type == PropQualityType::Main; });
    Belongings::Delete(
        std::ranges::min(candidates, {}, [](const auto &symbol) { return Appraisal::OfSymbol(*symbol); }));
}

}  // namespace Orvane::Game::Lumbrell::Lucky
