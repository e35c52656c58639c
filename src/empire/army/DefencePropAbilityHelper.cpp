/*
 * Builds a fixed catalogue of names, texts, picture folders and groups at start-up and answers
 * lookups from it. Single entries come first, then the gates, then swords, bows and armour, whose
 * kinds are counted up from the first of each family. A lookup searches the catalogue, then
 * `others`; a kind in neither gets empty texts and group 0. `PropTypes` lists the catalogue alone,
 * so the workers and `MainGold` have names without being among its kinds.
 */
#include "empire/army/DefencePropAbilityHelper.h"

#include <algorithm>

#include "empire/army/Families.h"
#include "engine/format.h"

namespace Orvane::Game::Lumbrell::DefencePropAbilityHelper {

namespace {

using enum BlockPropType;

// The tables below may leave out trailing members: the texts are then empty and the group is 0.
struct Entry {
    BlockPropType type;
    std::string name, info, dir;
    int group = 0;
};

constexpr int Powers = 1, Arms = 2;

const std::vector<Entry> singles = {
    {KungfuEnergyShield, "成语盾牌", "知识的能量，可蓄积暴击敌人", "_kungfu", Powers},
    {Treasure, "奇珍异宝", "各种有价值的宝贝", "_default"},
    {ExtraPlanting, "种植能力", "种植庄稼技能，开始农耕生活", "_default"},
    {ExtraBreeding, "养殖能力", "养殖动物，增加劳动力和食物来源", "_default"},
    {PlantFlower, "奇花异草", "有一定特异功能", "_default"},
    {PeopleGuarder, "守城侍卫", "保卫家园，防御敌人抢劫", "_people"},
    {PeopleSoldier, "天兵天将", "保卫家园，防御敌人抢劫", "_people"},
    {KungfuKingkong, "金刚不坏", "可保护您的宫殿不受或减少攻击的伤害", "_kungfu", Powers},
    {KungfuPowerAbsorbing, "吸功大法", "可吸收对方的力量和能量增强攻击力", "_kungfu", Powers},
    {KungfuStarTurning, "斗转星移", "可使敌人的各种攻击转移给对方", "_kungfu", Powers},
    {NaturePowerWind, "超强风暴", "风暴技能，随机消灭一定数量敌人", "_nature", Powers},
    {NaturePowerRain, "倾盆大雨", "暴雨技能，可降低敌人速度", "_nature", Powers},
    {NaturePowerLightning, "电闪雷鸣", "雷电技能，可消灭屏幕上的敌人", "_nature", Powers},
    {NaturePowerFire, "熊熊大火", "火焰技能，可消灭屏幕上的敌人", "_nature", Powers},
    {NaturePowerSnow, "雪花飘飘", "冷冻技能，可给敌方一定的冰冻伤害", "_nature", Powers},
    {CrossbowNormal, "初级弓弩", "初级弓弩，射速和威力一般", "_bow"},
    {CrossbowGood, "高级弓弩", "高级弓弩，射速和威力X2", "_bow"},
    {CrossbowRare, "超级多发", "超强弓弩，可一次发射多支弓箭", "_bow"},
    {StoneCannonNormal, "初级石炮", "初级石炮", "_weapon"},
    {StoneCannonGood, "高级石炮", "高级石炮", "_weapon"},
    {StoneCannonRare, "超级石炮", "超级石炮", "_weapon"},
    {CannonNormal, "初级火炮", "初级火炮"},
    {CannonGood, "高级火炮", "高级火炮"},
    {CannonRare, "超级大炮", "超级火炮"},
    {GoldCannonNormal, "初级龙炮", "神秘力量的大炮"},
    {GoldCannonGood, "高级龙炮", "神秘力量的大炮"},
    {GoldCannonRare, "超级龙炮", "神秘力量的大炮"},
};

// What has a name here without being among the `PropTypes`.
const std::vector<Entry> others = {
    {PeopleArtisan, "能工巧匠", "打造弓箭，建设城门，生产武器装备", "_people"},
    {PeopleBuilder, "土木匠人", "土木匠人，建设障碍", "_people"},
    {PeopleFarmer, "辛勤农民", "种植庄稼，保障粮食生产", "_people"},
    {PeopleCarpenter, "鲁班再世", "能工巧匠，建设城门，生产武器装备等", "_people"},
    {MainGold, "金币"},
};

// A family of six. The plain piece has a text of its own; the others get two more plus signs with each level.
struct Series {
    Family family;
    // `names` holds one name per level, split at spaces, so a name must not contain one.
    std::string names, plain, strength;
    // Added to the two signs per level: at level 1, a value of 2 gives four signs and 0 gives two.
    int extraSigns;
    std::string dir;
};

const Series arms[] = {
    {Families::Swords, "普通的剑 精良的剑 稀有的剑 完美的剑 史诗的剑 传说的剑", "普通的剑，攻击力一般", "攻击力", 2,
     "_sword"},
    {Families::Bows, "普通弓箭 特制弓箭 稀有弓箭 完美弓箭 史诗弓箭 传说弓箭", "普通弓箭，攻击力一般", "攻击力", 0,
     "_bow"},
    {Families::Armours, "普通盔甲 精良盔甲 稀有盔甲 完美盔甲 史诗盔甲 传奇盔甲", "防御力一般", "防御力", 0, "_armour"},
};

// The entries of the `PropTypes`, in their order.
std::vector<Entry> MakeCatalogue() {
    std::vector<Entry> entries = singles;
    const auto gates = Split("一级城门 二级城门 三级城门 四级城门 五级城门 六级城门", " ");
    const auto grades = Split("NORMAL GOOD RARE PERFECT EPIC LEGENDARY", " ");
    // The kinds are counted up from `GateNormal`, so the enum must keep the gates side by side in
    // this order. `grades` is indexed by the same level and needs as many words as `gates`.
    for (size_t level = 0; level < gates.size(); ++level)
        entries.push_back({BlockPropType(size_t(GateNormal) + level), gates[level], grades[level] + "级城门", "_gate"});
    for (const Series &series : arms) {
        const auto names = Split(series.names, " ");
        for (size_t level = 0; level < names.size(); ++level) {
            // For swords, level 1 gets 2 * 1 + 2 = 4 signs and level 5 gets 12. At level 0 this
            // text is built but the plain one is used.
            const std::string stronger = series.strength + std::string(2 * level + size_t(series.extraSigns), '+');
            entries.push_back({BlockPropType(size_t(series.family.first) + level), names[level],
                               level == 0 ? series.plain : stronger, series.dir, Arms});
        }
    }
    return entries;
}

// Must stay below `singles` and `arms`: objects at this scope are initialised from top to bottom,
// and `MakeCatalogue` reads both.
const std::vector<Entry> catalogue = MakeCatalogue();

// The entry of a kind; an empty one where there is none.
Entry EntryOf(BlockPropType type) {
    // The catalogue is searched first, so its entry would win if a kind stood in both lists.
    for (const std::vector<Entry> *entries : {&catalogue, &others})
        if (const auto found = std::ranges::find(*entries, type, &Entry::type); found != entries->end()) return *found;
    return {type};
}

}  // namespace

const std::vector<BlockPropType> &PropTypes() {
    static std::vector<BlockPropType> types;
    if (types.empty())
        for (const Entry &entry : catalogue) types.push_back(entry.type);
    return types;
}

// Returned by value, as the entry is a temporary copy that ends with the call.
std::string GetName(BlockPropType skillType) { return EntryOf(skillType).name; }
std::string GetInfo(BlockPropType skillType) { return EntryOf(skillType).info; }
std::string GetDir(BlockPropType skillType) { return EntryOf(skillType).dir; }
int GetGroupId(BlockPropType skillType) { return EntryOf(skillType).group; }

}  // namespace Orvane::Game::Lumbrell::DefencePropAbilityHelper
