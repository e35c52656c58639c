#include "court/ui/kit/Counsel.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru::Counsel {

void Recommend(const Ref<Object> &button, bool isRed) {
    button->Get<Image>()->picture = isRed ? "button_red" : "button_paper";
    button->Child("label")->Get<Text>()->colour = isRed ? Palette::Paper : Palette::Ink;
}

void ShowPrice(const Ref<Text> &text, const Price &price) {
    text->text = price.Line();
    text->colour = price.isShort ? Palette::Vermilion : Palette::SoftInk;
}

std::string WithPrice(const std::string &info, const Price &price) {
    return price.IsFree() ? info : info + "\n" + price.Line();
}

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru::Counsel
