#include "court/ui/tasks/itemViewPayRecord.h"

#include <cmath>
#include <string_view>

#include "empire/records/OfficerHelper.h"
#include "engine/format.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

COMPONENT_NAMED(itemViewPayRecord, "ZurezaDeru.itemViewPayRecord");

namespace {

// Writes a rounded amount, if there is any. A share of another payment is no outlay of its own, so it has no minus.
void ShowAmount(const Ref<Text> &line, std::string_view stock, float amount, bool isShare) {
    line->text = Format(isShare ? "{0}：{1:N0}" : "{0}：- {1:N0}", stock, amount);
    line->colour = isShare ? Palette::Ink : Palette::Vermilion;
    line->SetActive(std::round(amount) > 0);
}

}  // namespace

void itemViewPayRecord::display(const HallFinance &record) {
    const bool isEmbezzled = record.type == FinanceType::Corruption;
    const float gold = isEmbezzled ? record.corr_gold : record.gold;
    const float food = isEmbezzled ? record.corr_food : record.food;
    textName->text = isEmbezzled ? "贪污" : HallFinance::GetPayFullName(record.type);
    // The treasury books the embezzled share just before the payment that contains it.
    textofficer->text = isEmbezzled ? "被贪污钱粮，已含在下一笔中"
                                    : Format("{0}请求并支出", OfficerHelper::GetOfficerFullName(record.officer));
    ShowAmount(textPayGoldNum, "黄金", gold, isEmbezzled);
    ShowAmount(textPayFoodNum, "粮食", food, isEmbezzled);
}

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
