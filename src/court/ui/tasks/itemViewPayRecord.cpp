#include "court/ui/tasks/itemViewPayRecord.h"

#include <string_view>

#include "empire/records/OfficerHelper.h"
#include "empire/records/PlainNumber.h"
#include "engine/format.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

COMPONENT_NAMED(itemViewPayRecord, "ZurezaDeru.itemViewPayRecord");

namespace {

// Writes an amount, if there is any.
void ShowAmount(const Ref<Text> &line, std::string_view stock, float amount) {
    line->text = Format("{0}：- {1}", stock, PlainNumber(amount));
    line->SetActive(amount > 0);
}

}  // namespace

void itemViewPayRecord::display(const HallFinance &record) {
    const bool isEmbezzled = record.type == FinanceType::Corruption;
    const float gold = isEmbezzled ? record.corr_gold : record.gold;
    const float food = isEmbezzled ? record.corr_food : record.food;
    textName->text = isEmbezzled ? "贪污" : HallFinance::GetPayFullName(record.type);
    textofficer->text =
        isEmbezzled ? "被贪污钱粮" : Format("{0}请求并支出", OfficerHelper::GetOfficerFullName(record.officer));
    // The treasury books the embezzled share just before the payment that contains it.
    includedObj->SetActive(isEmbezzled);
    ShowAmount(textPayGoldNum, "黄金", gold);
    ShowAmount(textPayFoodNum, "粮食", food);
}

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
