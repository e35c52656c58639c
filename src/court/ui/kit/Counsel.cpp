/*
 * Turns prices into text and colours for labels, buttons and lists of choices. A label of its own
 * is coloured as a whole, while words inside a longer text are coloured through Warning.
 */
#include "court/ui/kit/Counsel.h"

#include "court/ui/kit/Stats.h"
#include "engine/format.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru::Counsel {

void Recommend(const Ref<Object> &button, bool isRed) {
    button->Get<Image>()->picture = isRed ? "button_red" : "button_paper";
    button->Child("label")->Get<Text>()->colour = isRed ? Palette::Paper : Palette::Ink;
}

void ShowPrice(const Ref<Text> &text, const Price &price) {
    text->text = price.Line();
    text->colour = price.isShort ? Palette::Vermilion : Palette::SoftInk;
}

void ShowPriceAndLoan(const Ref<Text> &text, const Price &price) {
    ShowPrice(text, price);
    // Added after ShowPrice, which replaces the whole text; the second line shares the colour
    // chosen there.
    if (price.loan.latest > 0) text->text += "\n" + price.loan.Line();
}

std::string PriceList(const std::vector<std::pair<std::string, Price>> &choices) {
    std::vector<std::string> lines;
    LoanTerms loan;
    for (const auto &[label, price] : choices) {
        if (price.IsFree()) continue;
        const std::string line = Format("「{0}」{1}", label, price.Line());
        lines.push_back(price.isShort ? Warning(line) : line);
        // The loans of the choices are merged into one closing line, to which free choices and
        // those that are only a loan add nothing.
        if (!price.IsLoanOnly()) loan.Include(price.loan);
    }
    if (loan.latest > 0) lines.push_back(Warning(loan.Line()));
    return Join(lines, "\n");
}

std::string Warning(const std::string &words) { return Stats::Coloured(words, "#B3261E"); }

std::string WithPrice(const std::string &info, const Price &price) {
    return price.IsFree() ? info : info + "\n" + price.Line();
}

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru::Counsel
