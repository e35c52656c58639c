// The medicines and crossbows that the court makes of materials.
#pragma once

#include <algorithm>
#include <map>
#include <optional>
#include <vector>

#include "data/DBController.h"
#include "data/purse/BlockPropType.h"
#include "foundation/net/BaseModel.h"
#include "foundation/util/TimeHelper.h"

namespace Orvane::Game::Lumbrell {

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

    static std::optional<EmpHerb> GetHerb(BlockPropType type);
    static int GetHerbNum(BlockPropType type);
    static std::vector<EmpHerb> GetHerbs();
    // Makes one of the materials; the caller has checked that they are there.
    static void OnProduction(BlockPropType subType, const std::map<BlockPropType, int> &mats);
    // Grants a crossbow; nothing else.
    static void Activation(BlockPropType type);
    // Takes one away, whatever the number.
    static void Delete(EmpHerb &herb, int num = 1);
    static void Delete(BlockPropType type);
    static void Reset();

    // ---- A workshop's row, of the mode that has workshops
    template <class Weapon> static int Num(const Weapon &weapon) { return weapon.num; }
    template <class Weapon> static void OnUpdate(const Weapon &weapon) { DBController::DB().Update(weapon); }
    template <class Weapon> static void Deploy(const Weapon &) {}
    // Books what the workers have made since the last time.
    template <class Weapon> static void OnUpdateWorking(Weapon *weapon) {
        if (!weapon || weapon->worker_num <= 0) return;
        const int since = weapon->work_at;
        weapon->work_at = TimeHelper::GetTimeStamp10();
        // Workers who have only just come, or work on nothing yet, have made nothing.
        const float seconds = since > 0 ? float(std::max(weapon->work_at - since, 0)) : 0;
        weapon->workload += seconds * float(weapon->worker_num);
        const float ratio = weapon->work_amount > 0 ? float(weapon->workload) / float(weapon->work_amount) : 0;
        weapon->progress = ratio < 1 ? ratio : 0;
        if (ratio >= 1) {
            const int made = ToInt(ratio);
            weapon->num += made;
            weapon->num_tot += made;
            weapon->workload = 0;
        }
        OnUpdate(*weapon);
    }
};

}  // namespace Orvane::Game::Lumbrell
