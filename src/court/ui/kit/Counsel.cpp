#include "court/ui/kit/Counsel.h"

#include "empire/sim/TaskPolicyHelper.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru::Counsel {

void Recommend(const Ref<Object> &button, bool isRed) {
    button->Get<Image>()->picture = isRed ? "button_red" : "button_paper";
    button->Child("label")->Get<Text>()->colour = isRed ? Palette::Paper : Palette::Ink;
}

void ShowPrice(const Ref<Text> &text, const Price &price) {
    text->text = price.Line();
    text->colour = price.isShort ? Palette::Vermilion : Palette::SoftInk;
}

std::string WithPriceOfTax(const std::string &info) {
    return info + "\n" + TaskPolicyHelper::PriceOf(OfficerTaskType::PolicyTaxAddIncome).Line();
}

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru::Counsel
