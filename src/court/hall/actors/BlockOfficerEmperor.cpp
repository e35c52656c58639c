/*
 * Runs the emperor's speech, his drinking and his last defence. SetEmperorStatus can be called
 * from anywhere and speaks through the one instance. Drinking is a loop: OnDrinkFinished counts a
 * cup and sets a timer, and WantToDrink plays the clip again until he has had enough or has to
 * fight. The ToFightting status links the two sides, as OnStartFightting sets it and WantToDrink
 * stops at it. GetHurt ends the whole game when his life runs out.
 */
#include "court/hall/actors/BlockOfficerEmperor.h"

#include <string>
#include <vector>

#include "court/hall/PeopleController.h"
#include "court/hall/actors/BaseGuard.h"
#include "data/purse/EmpResource.h"
#include "empire/records/HallHistory.h"
#include "empire/records/HallOfficerEmperorHelper.h"
#include "empire/sim/GameController.h"
#include "engine/format.h"
#include "engine/time.h"
#include "foundation/assets/DeathEffectController.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

COMPONENT_NAMED(BlockOfficerEmperor, "ZurezaDeru.BlockOfficerEmperor");

namespace {

using Lines = std::vector<std::string>;

constexpr int TimesSaid = 3, CupsToFaint = 4, DrunkenWords = 10;
constexpr float LineSeconds = 3, Size = 2;

const Lines wineWords{"好酒", "好", "好", "酒", "酒...", "还要喝", "喝", "爱江山更爱酒"};

// What he says in a status.
Lines LinesOf(EmperorStatus status) {
    using enum EmperorStatus;
    static const std::map<EmperorStatus, Lines> speeches{
        {Lonely, {"我的大臣呢", "谁来辅助朕成就大业", "定会封王封侯！"}},
        {Drink, {"何以解忧，唯有杜康", "爱江山更爱酒", "快乐似仙"}},
        {Drunk, wineWords},
        {Hungry,
         {"怎么又粮食不足了啊，为什么粮食不足他们就要去抢劫啊", "朕管理这个国家多难啊，国库又空虚",
          "只能去推行政策尽量解决了"}},
        {RiotUprising,
         {"这帮百姓怎么动不动就起义啊？", "整天闲得慌吗？", "本来朕一天已经够忙了，还得处理这帮暴民",
          "真是心力交瘁啊。"}},
        {Tax, {"朕的国库又空虚了", "现在百姓生活的都快比朕好了", "让治粟内史收些盐税吧"}},
        {Lakeofficials, {"唉，现在这些官员都凑不齐几桌斗地主"}},
        {Foodcrisis, {"国库再这么匮乏下去", "朕都要准备去街头卖艺了。"}},
        {Beinvaded, {"国家本来就不是很富有，还一直被其他国家惦记", "一言不合就搞侵略，难道是垂涎朕的姿色？"}},
        {Plague,
         {"百姓们如果身体再强健一些该多好", "就可以不受这该死的瘟疫影响了", "现在研发药物都快把国库掏空了",
          "朕好难啊TAT"}},
        {Dissipated,
         {"有美酒相伴总能化解朕的忧愁", "朕每天忙于国务不应该多进贡一些美酒给朕吗", "还总说朕是个昏君",
          "真的是太过分了。"}},
        {Soliderlazy,
         {"士兵吃的和朕一样好，一个个珠圆玉润的。", "怎么要干正事了，还不如朕批奏折来的勤快。",
          "真的是白养这么多士兵了。"}},
        {Peopleinfidelity,
         {"这帮百姓也不想想现在他们都是在朕的帮助下才能有吃有喝", "不仅不心怀感激，还想倒打朕一耙，真是白眼狼啊！"}},
        {Disaster,
         {"每年的天灾人祸总是一大堆，避免不了要去赈灾", "赈灾完又得想办法从百姓身上拿来填国库。。。",
          "逐渐陷入死循环。。。"}},
        {Normalcity, {"百姓们都在期待朕能够早日收复疆土", "朕也希望增加些版图，好好练兵早日收复城池"}},
        {Failcity, {"怎么这也打不过啊", "一定是那帮士兵平时摆烂", "再来一次一定能成功的"}},
        {Successcity,
         {"看看，这种事对朕就是信手拈来", "收复城池，还我河山不是很简单的一件事吗",
          "让士兵们好好休息，准备下一次战斗"}},
        {OfficerReport, {}},
        {ZhiSuNeiShiReport, {}},
    };
    // A status missing from the table gets the dots. The two report statuses are in it with empty
    // lists, so for them he gets no lines rather than dots.
    const auto found = speeches.find(status);
    return found == speeches.end() ? Lines{"...", "......", "........."} : found->second;
}

}  // namespace

void BlockOfficerEmperor::SetEmperorStatus(EmperorStatus status) {
    // A new status starts at 0, so the calls that find 0, 1 and 2 pass and the fourth finds 3 and
    // returns. The count is static and outlives the emperor of one scene; it also rises when there
    // is no instance to speak.
    if (record_dic[status] >= TimesSaid) return;
    ++record_dic[status];
    if (instance) instance->ChatShow(LinesOf(status), LineSeconds);
}

void BlockOfficerEmperor::Created() {
    SceneSingleton::Created();
    scale = Size;
}

void BlockOfficerEmperor::FirstFrame() {
    BaseOfficerBlock::FirstFrame();
    animator->unscaled = true;
    // A single unit of wine isn't enough; he needs at least two to start drinking.
    const bool hasWine = EmpResource::GetResourceNum(BlockPropType::GeneralWine, 0) > 1;
    PlayAnimator(hasWine ? PeopleStatus::Drink : PeopleStatus::IdleDown);
    wineObj->SetActive(hasWine);
    if (HallOfficer::GetMainOfficers().size() <= 1) SetEmperorStatus(EmperorStatus::Lonely);
}

void BlockOfficerEmperor::PlayIdleDown() {
    PlayAnimator(PeopleStatus::IdleDown);
    ChatShow({"朕要大展宏图了", "收复河山...", "重现辉煌，指日可待！"}, 5);
}

void BlockOfficerEmperor::OnDrinkStart() { ChatShow({"真是好酒"}, LineSeconds); }

void BlockOfficerEmperor::OnDrinkFinished() {
    // The pause is 3 to 6 seconds, while the cup is counted at once, so WantToDrink already sees
    // it.
    After(Random::Range(3.f, 6.f), [this] { WantToDrink(); });
    HallOfficerEmperorHelper::AddDrink(1);
}

void BlockOfficerEmperor::WantToDrink() {
    // Returning without a new timer ends the drinking for good, and so does fainting below.
    if (status == OfficerStatus::ToFightting) return;
    // With 1, 2 or 3 cups counted he drinks again; at 4 he faints and babbles 11 lines, the
    // opening one and ten picked at random, in which words may repeat.
    if (HallOfficerEmperorHelper::Drink() < CupsToFaint) return PlayAnimator(PeopleStatus::Drink);
    PlayAnimator(PeopleStatus::Faint);
    Lines babble{"真是..."};
    for (int word = 0; word < DrunkenWords; ++word) babble.push_back(Random::Pick(wineWords));
    ChatShow(babble, LineSeconds);
}

void BlockOfficerEmperor::OnStartFightting() {
    // Each attacker who takes a stance calls this, so later calls must not start the clip again.
    if (status == OfficerStatus::ToFightting) return;
    PlayAnimator(PeopleStatus::SwordUp);
    SetStatus(OfficerStatus::ToFightting);
}

void BlockOfficerEmperor::SwordPlay() {
    BaseGuard::SoundSword();
    // Stays with his opponent as long as that one is in the hall, and looks for another only
    // afterwards.
    if (!PeopleController::IsInHall(shootingObj)) shootingObj = PeopleController::GetClosest(Position(), 1);
    if (!shootingObj) PlayAnimator(PeopleStatus::SwordUp);
}

void BlockOfficerEmperor::SwordRobber() {
    if (!shootingObj) return;
    // An opponent at exactly his own x counts as one on the left.
    ScaleRoot(shootingObj->Position().x <= Position().x);
    Attack();
}

void BlockOfficerEmperor::Attack() {
    if (shootingObj) shootingObj->GetHurt(this, BaseGuard::HitPoints);
}

Routine BlockOfficerEmperor::SearchRobber() {
    for (;;) {
        co_await 1;
        shootingObj = PeopleController::Spot(Position());
        if (shootingObj) AimWeapon(shootingObj->Position(), BaseGuard::WeaponDistince);
    }
}

bool BlockOfficerEmperor::GetHurt(const Actor &attacker, float value) {
    // True means that he is dead, also for a blow that comes late. A blow that leaves him some
    // life returns false.
    if (IsDestroyed()) return true;
    if (Damage(value) > 0) return false;
    // Keeps a game that has already ended from getting a second ending and a second entry in the
    // history.
    if (IsGameOver()) return true;
    const std::string killer = attacker ? attacker->reason : "";
    HallHistory::Add(HistoryType::EMPTY, killer);
    HallHistory::Add(HistoryType::Gameover, "皇帝被杀死！");
    // The reason is set before the status, so it is there for whatever reacts to the end of the
    // game.
    GameController::SetReason(Format("皇帝被{0}杀死！", killer));
    GameController::SetStatus(GameStatus::Gameover);
    Clean();
    return true;
}

void BlockOfficerEmperor::Clean() {
    DeathEffectController::Display(object);
    OnDeath();
}

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
