#include "engine/internal/flaws.h"

#include "engine/draw.h"
#include "engine/format.h"
#include "engine/internal/renderer.h"
#include "engine/internal/targets.h"
#include "engine/ui.h"

namespace Flaws {

namespace {

// The components of a class on all active objects.
template <class Shown> std::vector<Ref<Shown>> AllActive() {
    std::vector<Ref<Shown>> all;
    for (const Ref<Object> &root : Roots()) {
        if (!root->IsActive()) continue;
        const std::vector<Ref<Shown>> below = root->GetAllBelow<Shown>(false);
        all.insert(all.end(), below.begin(), below.end());
    }
    return all;
}

// Notes the paper cards among the sprites, or among the images.
template <class Shown> void NotePaperCards(std::vector<std::string> &found) {
    for (const Ref<Shown> &shown : AllActive<Shown>())
        if (!shown->picture.empty() && shown->colour.a > 0 && !Pictures::Exists(shown->picture))
            found.push_back(Targets::PathOf(*shown->object) + " shows a paper card: no picture " + shown->picture);
}

// What makes a text hard to read, or nothing.
std::string FlawOf(const Text &text) {
    const Area area = text.LocalArea();
    const float share = text.fit ? FittingShare(text.text, text.font, area, text.wrap, text.lineSpacing) : 1;
    if (text.font * share < SmallestFont) return Format("is set at size {0:N1}", text.font * share);
    if (text.fit) return "";
    // Half a character beyond the rectangle stays within the margin that frames have.
    const Vec2 over = text.PreferredSize(area.Width()) - Vec2{area.Width(), area.Height()};
    if (over.x > text.font / 2) return Format("is {0:N0} too wide", over.x);
    if (over.y > text.font / 2) return Format("is {0:N0} too high", over.y);
    return "";
}

}  // namespace

std::vector<std::string> PaperCards() {
    std::vector<std::string> found;
    NotePaperCards<Sprite>(found);
    NotePaperCards<Image>(found);
    return found;
}

std::vector<std::string> IllegibleTexts() {
    std::vector<std::string> found;
    for (const Ref<Text> &text : AllActive<Text>()) {
        if (text->text.empty() || text->colour.a <= 0) continue;
        const std::string flaw = FlawOf(*text);
        if (!flaw.empty() && Targets::Unseen(*text->object).empty())
            found.push_back(Targets::PathOf(*text->object) + " " + flaw + ": " + text->text);
    }
    return found;
}

}  // namespace Flaws
