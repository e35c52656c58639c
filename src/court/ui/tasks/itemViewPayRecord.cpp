#include "court/ui/tasks/itemViewPayRecord.h"

#include "empire/records/OfficerHelper.h"
#include "engine/format.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

COMPONENT_NAMED(itemViewPayRecord, "ZurezaDeru.itemViewPayRecord");

void itemViewPayRecord::display(const HallFinance &record) {
    const bool isEmbezzled = record.type == FinanceType::Corruption;
    const float gold = isEmbezzled ? record.corr_gold : record.gold;
    const float food = isEmbezzled ? record.corr_food : record.food;
    textName->text = isEmbezzled ? "贪污" : HallFinance::GetPayFullName(record.type);
    textofficer->text =
        isEmbezzled ? "被贪污钱粮" : Format("{0}请求并支出", OfficerHelper::GetOfficerFullName(record.officer));
    textPayGoldNum->text = Format("黄金：- {0}", gold);
    textPayGoldNum->SetActive(gold > 0);
    textPayFoodNum->text = Format("粮食：- {0}", food);
    textPayFoodNum->SetActive(food > 0);
}

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
