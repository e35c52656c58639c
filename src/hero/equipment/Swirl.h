// Something round about the hero that grows with every frame, for two seconds.
#pragma once

#include <algorithm>

#include "engine/maths.h"
#include "engine/time.h"

namespace Orvane::Game::Lumbrell::Hero {

struct Swirl {
    // What it grows by in a frame, and its largest scale.
    float growth = 0.06f, scaleMax = 3;
    // The first one has half of its time behind it.
    float lifeTime = 1, realTd = 2, localScale = 0.01f;
    bool isDeath = false;

    // Begins again; one that had grown large starts small.
    void Play() {
        constexpr float Large = 2;
        isDeath = false;
        if (localScale > Large) localScale = Swirl().localScale;
    }

    // Ends it until the next Play.
    void Die() {
        isDeath = true;
        lifeTime = 0;
    }

    // Lets a frame pass, and answers its scale.
    Vec3 Step() {
        if (!isDeath) lifeTime += Time::Delta();
        if (lifeTime >= realTd) Die();
        if (isDeath) return {};
        localScale = std::min(localScale + growth, scaleMax);
        return {localScale, localScale, 1};
    }
};

}  // namespace Orvane::Game::Lumbrell::Hero
