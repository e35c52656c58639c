/*
 * Translates the court's enum values into Chinese words and holds the word lists that fill its
 * texts. Each getter is one search with `LabelOf` in a constant table, and two of them hand over a
 * word of their own for values the table lacks. The lists are split from strings of words set
 * apart by blanks, once, when the program starts. They are built in the order in which they stand
 * here, so `places` has to stay above the lists that use it.
 */
#include "empire/records/ZurezaDeruHelper.h"

#include "empire/records/Labels.h"
#include "engine/format.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru::ZurezaDeruHelper {

namespace {

constexpr Label<IncomeType> verbs[] = {
    {IncomeType::Empty, "失去"},
    {IncomeType::Reward, "奖赏"},
    {IncomeType::NationalAwaitOut, "等待支出"},
    {IncomeType::WaitAppropriation, "需拨"},
    {IncomeType::Tax, "税收"},
};

constexpr Label<EventType> eventNames[] = {
    {EventType::Enemy, "强敌入侵"},
    {EventType::Rob, "强盗盗窃"},
    {EventType::Miner, "采矿"},
    {EventType::NaturalDrought, "旱灾"},
    {EventType::NaturalFloods, "涝灾"},
    {EventType::NaturalEarthquake, "地震"},
    {EventType::NaturalSeaWave, "海啸"},
    {EventType::Plague, "瘟疫"},
    {EventType::LocustPlague, "蝗灾"},
    {EventType::InvadeDefence, "防御"},
    {EventType::ForeignWar, "战争"},
    {EventType::GreatBloodsshed, "大屠杀事件"},
    {EventType::DisplacedDisaster, "难民涌入"},
};

constexpr Label<NoteType> headings[] = {
    {NoteType::Events, "突发事件"},    {NoteType::People, "民风民情"},        {NoteType::Battlefield, "战争"},
    {NoteType::Breed, "养殖"},         {NoteType::Business, "商业活动"},      {NoteType::Tax, "税收情况"},
    {NoteType::ToImpeach, "弹劾皇帝"}, {NoteType::OfficerSalary, "要工资的"}, {NoteType::OfficerImpeach, "打小报告的"},
};

constexpr Label<MessageType> badges[] = {{MessageType::System, "信"}, {MessageType::Debit, "借"}};
constexpr Label<MessageType> messageNames[] = {{MessageType::System, "系统消息"}, {MessageType::Debit, "借贷消息"}};

// The places that are both regions and parts of cities.
const std::string places = "琅琊 云中 月上 汉城 蓬莱 三仙岛 桃花岛 风陵渡 绝情谷 断肠涯 烟雨楼 归云山庄 光明底 光明顶 "
                           "思过涯 绿竹港 燕子坞 鹿鼎山";

}  // namespace

// Static initialisers in other source files must not read these lists, because the order between
// files isn't fixed and they could still be empty.
const std::vector<std::string> ListAnimals = Split("一条狗 一只羊 一只猫 一头牛 一匹马 一头猪 一只鸭 一只鸡", " ");
const std::vector<std::string> ListCountrys =
    Split("秦国 齐国 赵国 晋国 魏国 楚国 鲁国 吴国 越国 宋国 郑国 陈国 韩国 卫国 钜国 邾国 杞国 杨国 蔡国 剡国", " ");
// The blank at the end of the literal keeps its last word apart from the first of `places`. That
// makes 7 + 18 = 25 regions, and 4 + 18 = 22 cities below.
const std::vector<std::string> ListRegions = Split("王城 强城 河东 河西 山南 天南 海北 " + places, " ");
const std::vector<std::string> ListCitys = Split("南门 东城 宫殿 西城 " + places, " ");
const std::vector<std::string> ListRivers = Split("尼罗河 黄河 长江 淮河 渭河 汉水 恒河", " ");
const std::vector<std::string> ListSeas = Split("东海 南海 西海 北海 黄海 红海 黑海 地中海 渤海", " ");
const std::vector<std::string> ListGangs =
    Split("斧头派 青山派 丐帮 少林派 昆仑派 峨眉派 神农帮 天山派 逍遥派 崆峒派", " ");
// These carry their own verbs and leave out mining and defence, so positions differ from
// `eventNames`: the drought is at 2 here and at 3 there.
const std::vector<std::string> ListDisasterEvents = Split(
    "强敌入侵 强盗纵横 发生旱灾 爆发涝灾 突发地震 突发海啸 出现瘟疫 爆发蝗灾 发生战争 发生大屠杀事件 涌入大量难民",
    " ");

// An income without a row, such as a value added to the enum later, reads as a gain.
std::string GetIncomeInfo(IncomeType income) { return LabelOf(verbs, income, "获得"); }
std::string GetNoteTypeName(EventType eventType) { return LabelOf(eventNames, eventType); }
std::string GetTitle(NoteType type) { return LabelOf(headings, type, "奏折"); }
std::string GetMessageType(MessageType messageType) { return LabelOf(badges, messageType); }
std::string GetMessageTypeInfo(MessageType messageType) { return LabelOf(messageNames, messageType); }

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru::ZurezaDeruHelper
