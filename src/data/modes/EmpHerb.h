// The medicines and crossbows that the court makes of materials.
#pragma once

#include <map>
#include <optional>
#include <vector>

#include "data/purse/BlockPropType.h"
#include "foundation/net/BaseModel.h"

namespace Orvane::Game::Lumbrell {

class DefenceWeapon;

class EmpHerb : public BaseModel {
public:
    int herb_id = 0;
    BlockPropType type{};
    std::string name;
    // "kind,amount" each.
    std::string mat1, mat2, mat3, mat4, mat5;
    int num = 0, num_tot = 0;
    float pay = 0, price = 0;
    int payed_d = 0;
    // -1 until the first one is made.
    int status = 0;
    std::string note;

    MORE_FIELDS(BaseModel, herb_id, type, name, mat1, mat2, mat3, mat4, mat5, num, num_tot, pay, price, payed_d, status,
                note)
    KEY(herb_id)

    // The recipe of a kind.
    static std::optional<EmpHerb> GetHerb(BlockPropType type);
    // How many of it are in stock.
    static int GetHerbNum(BlockPropType type);
    // Every recipe.
    static std::vector<EmpHerb> GetHerbs();
    // Makes one of the materials; the caller has checked that they are there.
    static void OnProduction(BlockPropType subType, const std::map<BlockPropType, int> &mats);
    // Grants a crossbow; nothing else.
    static void Activation(BlockPropType type);
    // Takes one away, whatever the number.
    static void Delete(EmpHerb &herb, int num = 1);
    // Takes one of a kind away.
    static void Delete(BlockPropType type);
    // Empties every stock.
    static void Reset();

    // ---- A tower's factory. The empire, which has that record, defines these.
    // Its stock.
    static int Num(const DefenceWeapon &weapon);
    // Writes its row.
    static void OnUpdate(const DefenceWeapon &weapon);
    // Books what the workers have made since the last time.
    static void OnUpdateWorking(DefenceWeapon &weapon);
};

}  // namespace Orvane::Game::Lumbrell
