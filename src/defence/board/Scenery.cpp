#include "defence/board/Scenery.h"

#include <random>

#include "defence/board/AreasController.h"
#include "engine/tween.h"

namespace Orvane::Game::Lumbrell::Defence {

COMPONENT_NAMED(Scenery, "Defence.Scenery");

namespace {

constexpr int Reach = 36;

// Whether the game uses a cell.
bool IsNeeded(BoardCell cell) {
    return !AreasController::IsFreeGround(cell.x, cell.y) || AreasController::IsLandAdnPaths(cell.x, cell.y);
}

// Of a hundred cells, how many bear something here: waves make groves and open meadow.
unsigned Density(int x, int y) {
    const float wave = std::sin(float(x) * 0.7f + float(y) * 0.3f) * std::cos(float(y) * 0.6f - float(x) * 0.2f);
    return wave > 0.45f ? 42 : 5;
}

}  // namespace

void Scenery::FirstFrame() {
    // A generator of its own leaves the game's random numbers alone.
    std::mt19937 chance;
    const Area clearing{clearingLow.x, clearingLow.y, clearingHigh.x, clearingHigh.y};
    for (int y = Reach; y >= -Reach; --y)
        for (int x = -Reach; x <= Reach; ++x) {
            const BoardCell cell{x, y};
            if (chance() % 100 >= Density(x, y) || clearing.Contains(cell.Place())) continue;
            const Ref<Sprite> thing = Instantiate(original, object);
            thing->picture = pictures[chance() % pictures.size()];
            thing->flipX = chance() % 2;
            thing->SetPosition(cell.Place() + Vec3{float(chance() % 30) / 100 - 0.15f, -0.4f});
            thing->SetActive(true);
            things[cell] = thing->object;
        }
    Every(0, 0.2f, [this] { GiveWay(); });
}

void Scenery::GiveWay() {
    std::erase_if(things, [](const auto &entry) {
        if (!IsNeeded(entry.first)) return false;
        Tweens::Scale(entry.second, 0.f, 0.3f).Ease(Ease::InBack);
        Destroy(entry.second, 0.3f);
        return true;
    });
}

}  // namespace Orvane::Game::Lumbrell::Defence
