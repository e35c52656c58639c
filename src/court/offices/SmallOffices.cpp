// The five offices that are nothing but their duties: privy purse, stables, justice, imperial clan, foreign guests.
#include <string_view>

#include "court/events/Answering.h"
#include "court/offices/DutySteps.h"
#include "court/offices/OfficeRules.h"
#include "data/modes/CourtTypes.h"
#include "empire/records/HallNote.h"
#include "empire/records/Narration.h"
#include "empire/records/TaskHelper.h"
#include "empire/sim/LogicFinanceController.h"
#include "engine/format.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

namespace {

using enum OfficerTaskType;

// Takes an envoy's gold and grain.
void TakeTribute(Reply &) {
    // Both amounts are drawn once, told and then credited, so the player receives just what he
    // reads. The memorial's own figures play no part, which is why the reply has no name.
    const int grain = Between(9000, 19'999), gold = Between(30'000, 49'999);
    Narrate("使者呈上来上供的礼物");
    Narrate(Format("获得粮食{0}", grain));
    Narrate(Format("获得黄金{0}", gold));
    // Gold comes before grain in this call, the reverse of the order in which they are told.
    LogicFinanceController::Earn(FinanceType::QingShaoFuTasks, float(gold), float(grain));
}

// Goes hunting and stores the game.
void Hunt(Reply &) {
    // As with the tribute, one draw serves both the story and the store; a hunt brings food only.
    const int game = Between(9000, 19'999);
    Narrate("风和日丽的天气少府带着皇帝出去打猎");
    Narrate(Format("打猎收获丰富,食物增加{0}", game));
    LogicFinanceController::EarnFood(FinanceType::OfficerTask, float(game));
}

// The steps of something that is bought for the war horses.
Steps ForHorses(std::string_view start, std::string_view result) {
    // The gold is paid and the gains are added before the story is told. `Clean` has to stand
    // ahead of the first `Tell`, and `Open` after the last, so that the window shows this story
    // and nothing older. Only the change in military power is told. Both texts are views, and the
    // callers pass literals, which live as long as the program.
    return {PayGold,
            AddGains,
            Clean,
            Tell(start),
            Tell("花费金钱$gold"),
            Tell(result),
            TellGain("武力值增加{0}%", &HallNote::pow),
            Open,
            Complete,
            Reload,
            LogAgreed};
}

// The steps of a work of law, which is really paid for and never finished.
Steps ForLaw(std::string_view start) {
    constexpr Gain Civil = &HallNote::civil;
    // The order matters twice. `RequireFunds` checks the treasury before `PayInFull` draws on it.
    // `RollGain` sets the civilisation gain before it is told, flashed and added; if it came
    // later, the player would read one number and receive another.
    return {Clean,
            Tell(start),
            RequireFunds,
            PayInFull,
            Tell("宣传法制完成"),
            RollGain(Civil),
            TellGain("文明增加：{0}%", Civil),
            FlashGain("文明增加{0}", Civil),
            Open,
            AddGains,
            LogAgreed};
}

// The steps of something that is done for the princes.
Steps ForPrinces(std::string_view start, std::string_view result, const Step &tellGain) {
    // The line about the gain is a parameter because the two duties that use this list raise
    // different figures, civilisation and honesty. The duty is completed and its gains are added
    // before the story begins, while the gold is taken between the line about the cost and the one
    // about the result.
    return {Complete, AddGains,     Clean,    Tell(start), Tell("花费金钱$gold"),
            PayGold,  Tell(result), tellGain, Open,        LogAgreed};
}

}  // namespace

OfficeRules PrivyPurseRules() {
    OfficeRules rules;
    // `TakeTribute` narrates without cleaning first, so `Clean` must stand before it. There is no
    // payment step: the envoy brings gold and grain, and `AddGains` adds the memorial's own gains
    // on top.
    rules.duties[QingShaoFuTasksRoyalTribute].accepted = {Clean,  TakeTribute, OpenFiltered, Complete,
                                                          Reload, AddGains,    LogAgreed};
    // The cost is told before it is paid, and the window opens only after the payment. Completion
    // and reloading follow the window, and the gains come after them.
    rules.duties[QingShaoFuTasksRoyalProperty].accepted = {Clean,
                                                           Tell("少府从国库调拨一批黄金作为皇室日常开支使用"),
                                                           Tell("支出黄金$gold"),
                                                           PayGold,
                                                           OpenFiltered,
                                                           Complete,
                                                           Reload,
                                                           AddGains,
                                                           LogAgreed};
    // Follows the same order as the royal expenses above, with two more lines of story between the
    // payment and the window.
    rules.duties[QingShaoFuTasksMakeClothes].accepted = {Clean,
                                                         Tell("从国库拨款进行衣服采购"),
                                                         Tell("支出黄金$gold"),
                                                         PayGold,
                                                         Tell("少府派人去采购衣物"),
                                                         Tell("采购完成"),
                                                         OpenFiltered,
                                                         Complete,
                                                         Reload,
                                                         AddGains,
                                                         LogAgreed};
    // Costs nothing and has no `Complete` among its steps; the food is already credited inside
    // `Hunt`, before the window opens.
    rules.duties[QingShaoFuTasksHunting].accepted = {Clean, Hunt, Open, AddGains, LogAgreed};
    // The outing is booked as `OfficerTask`, the finance type that the hunt also uses, rather than
    // with the plain `PayGold` of the other purchases. The window comes last here, after the gains
    // and the log, and the duty is not completed.
    rules.duties[QingShaoFuTasksEnjoy].accepted = {Clean,
                                                   Tell("少府偷偷带着皇帝出宫微服私访"),
                                                   Tell("找到皇城内新开的娱乐场所,消费$gold黄金"),
                                                   PayGoldAs(FinanceType::OfficerTask),
                                                   Tell("皇帝放松,心情愉悦"),
                                                   AddGains,
                                                   LogAgreed,
                                                   OpenFiltered};
    return rules;
}

OfficeRules StablesRules() {
    OfficeRules rules;
    // Feed and horses differ only in their texts; a change to the shared list alters the payment,
    // the gains and the completion of both.
    rules.duties[QingTaiPuTasksBuyFeed].accepted =
        ForHorses("太仆去市场采购最好的饲料", "战马们都吃好喝好，时刻准备着！");
    rules.duties[QingTaiPuTasksBuyHorse].accepted =
        ForHorses("太仆前去马市进了一大批的好马！", "士兵见到好马很开心，更加努力操练！");
    // Does not use the shared list, because this campaign costs grain as well as gold and raises
    // production instead of military power. Hence `Pay` in place of `PayGold`, a cost line with
    // both amounts, and a gain read from `ap`.
    rules.duties[QingTaiPuTasksPropaganda].accepted = {Pay,
                                                       AddGains,
                                                       Clean,
                                                       Tell("太仆召集各地官员宣传畜牧业好处！"),
                                                       Tell("花费金钱$gold,花费粮食$food"),
                                                       Tell("百姓积极发展畜牧业，农业产量增加！"),
                                                       TellGain("大力发展畜牧业，农业产量增加{0}%", &HallNote::ap),
                                                       Open,
                                                       Complete,
                                                       Reload,
                                                       LogAgreed};
    return rules;
}

OfficeRules JusticeRules() {
    OfficeRules rules;
    // The three works of law differ only in their first line, so all of them check the funds, pay
    // in full and draw a new civilisation gain.
    rules.duties[QingTingWeiPropaganda].accepted = ForLaw("开始宣传法制");
    rules.duties[QingTingWeiPerfect].accepted = ForLaw("开始完善法制");
    rules.duties[QingTingWeiBuild].accepted = ForLaw("开始修建法院");
    return rules;
}

OfficeRules ClanRules() {
    OfficeRules rules;
    // The gain told must match the figure that the memorial raises: civilisation for the teachers,
    // honesty for the better living of the princes.
    rules.duties[QingZongZhengTasksExcellentTeacher].accepted =
        ForPrinces("宗正发布皇令寻找好的教书先生！", "皇子们被迫学习！", TellGain("文明值增加{0}%", &HallNote::civil));
    rules.duties[QingZongZhengTasksImproveTreatment].accepted = ForPrinces(
        "宗正想办法提高皇子公主的生活水准！", "皇子公主待遇得到提高！", TellGain("清廉指数增加{0}%", &HallNote::hon));
    return rules;
}

OfficeRules GuestsRules() {
    // One step shared by the three duties below. It holds only the pattern, so the amount comes
    // from whichever memorial is being answered.
    const Step tellCost = Tell("花费金钱$gold");
    // Guests are the one office here that fills `unknown`. Its steps log the agreement, clean the
    // narration and open the window, with no payment and no gains.
    OfficeRules rules{.unknown = {{LogAgreed, Clean, Open}}};
    // In this office the agreement is logged first, not last as in most lists above. The duty is
    // also completed and reloaded before the story, so the gains are in place by the time they are
    // told.
    rules.duties[QingDianKeTasksEntertainv].accepted = {LogAgreed,
                                                        Clean,
                                                        Complete,
                                                        Reload,
                                                        AddGains,
                                                        Tell("典客亲自带人招待外宾"),
                                                        tellCost,
                                                        PayGold,
                                                        Tell("外宾收到了盛情款待！"),
                                                        TellGain("文明度+{0}%", &HallNote::civil),
                                                        Open};
    // The challenge task is started before any line is told, and the gold is paid between the cost
    // and the result. Unlike the reception of guests, the gain is told first and added afterwards,
    // and no step here completes the duty.
    rules.duties[QingDianKeTasksBorderTrouble].accepted = {
        LogAgreed, Clean,   Do(TaskHelper::ChallengeTaskStart), Tell("典客找人维护边境安全"),
        tellCost,  PayGold, Tell("边境捣乱的敌国士兵被赶走！"), TellGain("武力值+{0}%", &HallNote::pow),
        AddGains,  Open};
    // Has the order of the border duty without the challenge task; the gain that is told and added
    // is that of science.
    rules.duties[QingDianKeTasksVision].accepted = {LogAgreed,
                                                    Clean,
                                                    Tell("典客带领人去一探究竟"),
                                                    tellCost,
                                                    PayGold,
                                                    Tell("见识到了异象，众人惊叹！"),
                                                    TellGain("科技值+{0}%", &HallNote::st),
                                                    AddGains,
                                                    Open};
    return rules;
}

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
