#include "defence/units/NameTag.h"

#include <cmath>
#include <vector>

#include "engine/time.h"

namespace Orvane::Game::Lumbrell::Defence {

COMPONENT_NAMED(NameTag, "Defence.NameTag");

namespace {

constexpr float FadeSeconds = 0.15f, PlaqueAlpha = 0.8f;
constexpr Vec2 Padding{0.26f, 0.08f};
// Within this distance a name is not repeated.
constexpr float Company = 4;
// The room that a name keeps around it. A hidden one waits for more, or it would flicker in a swaying column.
constexpr float GapToStay = 0.05f, GapToAppear = 0.4f;

// All tags, the earliest first.
std::vector<Ref<NameTag>> tags;

}  // namespace

void NameTag::Created() {
    label = Get<Label>();
    SetAlpha(0);
    std::erase(tags, nullptr);
    tags.push_back(this);
}

void NameTag::LateFrame() {
    if (measured != label->text) {
        measured = label->text;
        plaque->size = label->PreferredSize() + Padding;
    }
    place = Position().xy();
    isShown = !measured.empty() && !IsCrowdedOut();
    SetAlpha(Clamp01(label->colour.a + (isShown ? 1.f : -1.f) * Time::Delta() / FadeSeconds));
}

void NameTag::SetAlpha(float alpha) {
    label->colour.a = alpha;
    plaque->colour.a = PlaqueAlpha * alpha;
}

bool NameTag::IsCrowdedOut() const {
    const float gap = isShown ? GapToStay : GapToAppear;
    for (const Ref<NameTag> &other : tags) {
        if (other.Live() == this) break;
        if (!other || !other->isShown) continue;
        const Vec2 apart = other->place - place, reach = (other->plaque->size + plaque->size) / 2;
        if (std::abs(apart.x) < reach.x + gap && std::abs(apart.y) < reach.y + gap) return true;
        if (other->measured == measured && apart.Length() < Company + gap) return true;
    }
    return false;
}

}  // namespace Orvane::Game::Lumbrell::Defence
