#include "support/SceneTest.h"

#include "engine/hook.h"
#include "engine/internal/world.h"
#include "engine/storage.h"
#include "engine/time.h"

SceneTest::SceneTest(uint64_t seed) : folder(DataFolder::Path()) {
    WallClock::Set(WallClock::FromUtc({2026, 3, 1, 15, 0, 0}));
    Random::Seed(seed);
}

SceneTest::~SceneTest() {
    // What the scene still calls as it goes must not reach the variables of the test, which are gone.
    HookChanges::Undo();
    World::Get().Clear();
}

void SceneTest::Enter(std::string_view scene) {
    World::Get().Enter(scene);
    RunFrames(1);
}

void SceneTest::RunFrames(int count) {
    for (int frame = 0; frame < count; ++frame) World::Get().Frame();
}
