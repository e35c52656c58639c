// The registry of the mode: from a name to its type, from a type to its entry, and the group words of rule texts.
#pragma once

#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "lucky/rules/BaseProp.h"

class Routine;

namespace Orvane::Game::Lumbrell::Lucky {

class PropInfo;

class BlockTypeHelper {
public:
    // What a name stands for, Empty when nobody knows it. Items go before symbols, symbols before assets.
    static PropType GetPropType(std::string_view name);
    // A new copy of a type's entry, or nothing.
    static std::shared_ptr<PropInfo> GetPropInfo(PropType propType);
    // The quality that the screens call by this word. Throws when there is none.
    static PropQualityType GetQualityType(std::string_view description);
    // The enemy that a level calls by its letter.
    static PropType GetEnemyType(std::string_view name);

    // A rule text with names in the place of its group words.
    static std::string Formatting(std::string_view info);
    // Forgets the names of the last level. The group words keep their meaning until ResetData.
    static void Clear();
    // Registers a row of the level with the groups that it belongs to.
    static void Add(const BaseProp &data);
    // Lets the group words mean what the level has.
    static void ResetData();

    // Sees to it that every entry of the catalogue has its row, all of them or none. Most ship with the game; the money
    // theme's join them at the first start.
    static void Play();
    // Logs every type with its number.
    static void _Play();
    // Sends the names of the money theme to the server: into an empty catalogue only, in any case, or one by one.
    static void AddRemote();
    static void _AddRemote();
    static Routine DelayAddRemote();

    // What the group words stand for, names with commas between them. Those without a comment are made anew from the
    // rows of each level.
    static inline std::string peoples;
    static inline std::string animals = "喜鹊,乌龟,蜗牛,树懒,狗,老鼠,牡蛎,猫头鹰,金鱼,鹅,兔子,螃蟹,小鸡,猫,蜜蜂,猴子,"
                                        "河豚,沙钱,狼,水母,鸽子,乌鸦,熊,大鸡,"
                                        "牛,怪异生物,虚空生物";
    static inline std::string fishs;
    static inline std::string farms;
    static inline std::string treasures = "带锁箱,保险箱,藏宝箱,巨大藏宝箱";  // fixed
    static inline std::string bags =
        "幸运锦囊,增益锦囊,重掷锦囊,沉闷锦囊,诈骗锦囊,财富锦囊,时间锦囊,物品锦囊,移除锦囊";  // fixed
    static inline std::string signs = "囤积签,偷盗签,破坏签,非凡签,吸功签,空虚签,沉闷签";    // fixed
    static inline std::string foods =
        "烧饼,米饭,馒头,包子,麻婆豆腐,东坡肉,饺子,羊肉串,肉夹馍,酱牛肉,烤鸭,鲜美鱼汤,粉蒸藕";
    static inline std::string foodSpices = "八角";
    static inline std::string foodGrains;
    static inline std::string cloths = "普通布料,粗麻布,绸缎,云锦,软烟罗";  // fixed
    static inline std::string wines = "葡萄酒,玫瑰酒,酒,米酒";              // fixed
    static inline std::string birds;
    static inline std::string fruits = "虚空水果,椰子,香蕉,樱桃,梨子,桃子,橙子,草莓,苹果,西瓜,半个椰子";
    static inline std::string flowers = "花,桃花,梅花,兰花,菊花,金银花,荷花";
    static inline std::string gems;

    // The names of the present level's rows, by group.
    static inline std::vector<std::string> peopleLists, birdLists, foodLists, foodSpiceLists, foodGrainLists,
        animalLists, fishLists, farmLists, fruitLists, flowerLists, gemLists;
    static inline std::vector<PropType> weaponLists;
};

}  // namespace Orvane::Game::Lumbrell::Lucky
