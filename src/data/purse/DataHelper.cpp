/*
 * Turns prop kinds into their Chinese names, and empire levels into a rank's title and stamp
 * picture. Names come from one table and ranks from another, both searched from the top at each
 * call. The title and the picture are taken from the same rank row, so the two cannot disagree
 * about a level's band. The stamp's own methods stand here because they need that table, and they
 * also depend on a stamp being present in the scene.
 */
#include "data/purse/DataHelper.h"

#include <algorithm>
#include <iterator>

#include "data/player/StampController.h"

namespace Orvane::Game::Lumbrell {

namespace {

// The full name mostly starts with a measure word, so that it can follow a count: 头牛 after 3 reads
// 3头牛. Where it is empty, GetPropFullName() answers just as it does for a kind that has no row.
struct KindName {
    BlockPropType kind;
    const char *name, *fullName;
};

using enum BlockPropType;

constexpr KindName kindNames[] = {
    {ExtraDefence, "士兵", "士兵"},
    {ExtraMiner, "资源丰富", "家里有矿"},
    {ExtraBodyguard, "士兵", "士兵"},
    {ExtraGoodWeather, "风调雨顺", "风调雨顺"},
    {ExtraBreeding, "养殖技术", "养殖技术"},
    {ExtraPlanting, "种植科技", "种植科技"},
    {MainLand, "领土", "领土"},
    {MainCity, "城池", ""},
    {MainPopul, "人口", "人口"},
    {MainFood, "粮食", "粮食"},
    {MainGold, "黄金", "黄金"},
    {MainGoldKey, "金钥匙", ""},
    {MainSilverKey, "银钥匙", ""},
    {MainBookWar, "典籍", "套典籍"},
    {GeneralEgg, "神秘蛋", "个神秘蛋"},
    {GeneralMeat, "肉", "块肉"},
    {GeneralWine, "酒", "瓶酒"},
    {GeneralSalt, "矿盐", "堆矿盐"},
    {NormalCloth, "布匹", "布匹"},
    {NormalBag, "锦囊", "个锦囊"},
    {NormalWood, "木材", "堆木材"},
    {NormalToken, "令牌", "个令牌"},
    {NormalStone, "石材", "堆石材"},
    {NormalCoal, "煤炭", "堆煤炭"},
    {NormalFossil, "化石", "块化石"},
    {NormalIronOre, "铁矿石", "堆铁矿石"},
    {NormalGoldOre, "金矿石", "堆金矿石"},
    {NormalBronzeWare, "青铜器", "青铜器"},
    {PlantSeed, "神秘种子", "个神秘种子"},
    {PlantLonicera, "金银花", "个金银花"},
    {PlantAdonis, "天山雪莲", "个天山雪莲"},
    {PlantGinseng, "人参", "个人参"},
    {PlantHerb, "灵丹妙药", "瓶灵丹妙药"},
    {PlantHerbVirus, "清瘟灵药", "个清瘟灵药"},
    {PlantHerbEnergy, "精力神药", "个精力神药"},
    {PlantHerbMoreChilds, "养精丹", "个养精丹"},
    // Sentences call it by the name of another medicine.
    {PlantHerbLongevity, "长生丹", "袋五石散"},
    {TreasureJadeRuyi, "玉如意", "个玉如意"},
    {TreasureGem, "水晶矿石", "个水晶矿石"},
    {TreasureCrystalWhite, "白石英", "个白石英"},
    {TreasureCrystalPurple, "紫石英", "个紫石英"},
    {TreasureCrystalGreen, "绿石英", "个绿石英"},
    {TreasureCrystalYellow, "黄石英", "个黄石英"},
    {TreasureCrystalSulphur, "硫磺", "块硫磺"},
    {PeopleGuarder, "皇城侍卫", "皇城侍卫"},
    {PeopleSoldier, "士兵", "士兵"},
    {PeopleOfficer, "大臣", "大臣"},
    {PeopleDogger, "看起来像条狗", "看起来像条狗"},
    {AnimalHorse, "马匹", "马匹"},
    {AnimalCow, "牛", "头牛"},
    {AnimalDog, "狗", "条狗"},
    {AnimalPig, "猪", "头猪"},
    {AnimalCat, "猫", "只猫"},
    {AnimalSheep, "羊", "只羊"},
    {AnimalChicken, "鸡", "只鸡"},
    {AnimalDuck, "鸭", "只鸭"},
    {AnimalCamel, "骆驼", "头骆驼"},
    {AnimalAlpaca, "羊驼", "只羊驼"},
    {AnimalGuineaPig, "豚鼠", "只豚鼠"},
    {AnimalDeer, "鹿", "只鹿"},
    {AnimalDonkey, "驴", "头驴"},
    {WeaponArrow, "弓箭", "弓箭"},
    {DPWeapon, "武器图纸", ""},
    {DPArmour, "盔甲图纸", ""},
    {DPFist, "拳套图纸", ""},
    {DPShoe, "战靴图纸", ""},
    {DPHelmet, "头盔图纸", ""},
    {DPCloak, "斗篷图纸", ""},
};

// The names of a kind, or nothing.
const KindName *NameOf(BlockPropType kind) {
    // The first matching row wins, so a second row for the same kind would never be read.
    const auto found =
        std::find_if(std::begin(kindNames), std::end(kindNames), [&](const KindName &row) { return row.kind == kind; });
    return found == std::end(kindNames) ? nullptr : found;
}

// The limit belongs to the band. The icon is a pointer to a field, not a text, because the
// picture's name is held by the stamp in the scene; this lets the table be constant while the name
// is read from the live object.
struct Rank {
    int upTo;
    const char *title;
    std::string StampController::*icon;
};

// Rows must rise by their limit, because the search stops at the first one that is not below the
// level. Level 10 still gets the first row, 11 the second, and 150 the row of 200; 0 and negative
// levels also land in the first. A large limit placed too early would swallow the bands after it.
constexpr Rank ranks[] = {
    {10, "初出茅庐", &StampController::sp_level10},     {20, "小有所成", &StampController::sp_level20},
    {30, "旗开得胜", &StampController::sp_level30},     {40, "略有建树", &StampController::sp_level40},
    {50, "气势非凡", &StampController::sp_level50},     {60, "开疆辟土", &StampController::sp_level60},
    {70, "纵横沙场", &StampController::sp_level70},     {80, "闻风丧胆", &StampController::sp_level80},
    {90, "闻风丧胆", &StampController::sp_level90},     {100, "文武双全", &StampController::sp_level100},
    {200, "攻城略地", &StampController::sp_level200},   {300, "运筹帷幄", &StampController::sp_level300},
    {400, "决胜千里", &StampController::sp_level400},   {500, "傲视群雄", &StampController::sp_level500},
    {1000, "威震天下", &StampController::sp_level1000}, {2000, "号令诸侯", &StampController::sp_level2000},
    {3000, "万国来朝", &StampController::sp_level3000}, {4000, "天下归一", &StampController::sp_level4000},
};
// Takes all levels above the last limit, 4001 for instance. It stands outside the table, so its 0
// is never compared with a level.
constexpr Rank highestRank{0, "道法自然", &StampController::sp_level5000};

// The rank that holds a level.
const Rank &RankOf(int level) {
    const auto found =
        std::find_if(std::begin(ranks), std::end(ranks), [&](const Rank &rank) { return level <= rank.upTo; });
    return found == std::end(ranks) ? highestRank : *found;
}

}  // namespace

std::string DataHelper::GetPropName(BlockPropType subType) {
    const KindName *name = NameOf(subType);
    return name ? name->name : "";
}

std::string DataHelper::GetPropFullName(BlockPropType subType) {
    const KindName *name = NameOf(subType);
    return name ? name->fullName : "";
}

// Needs no stamp in the scene, unlike GetIcon(), since the title is stored in the table itself.
std::string DataHelper::GetStampValue(int level) { return RankOf(level).title; }

COMPONENT(StampController);

void StampController::SetStampValue(int level) {
    // Without a stamp the level is not remembered, so the call has to be made again once there is
    // one.
    if (instance) instance->tx_stampValue->text = DataHelper::GetStampValue(level);
}

std::string StampController::GetIcon(int level) {
    if (!instance) return "";
    // The row's icon is resolved first and then applied to the instance, as the dot binds tighter
    // than the pointer-to-member operator.
    return (*instance).*RankOf(level).icon;
}

}  // namespace Orvane::Game::Lumbrell
