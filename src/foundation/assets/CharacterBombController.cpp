/*
 * Launches bombs from routines that run on the single controller. Load prepares a pooled or new
 * bomb, and CharacterBomb then flies it. Bombs of a volley come back through RecycleBomb, while
 * those of a spray are destroyed after their burst.
 */
#include "foundation/assets/CharacterBombController.h"

#include "engine/time.h"
#include "foundation/ui/AudioController.h"

namespace Orvane::Game::Lumbrell::Defence {

COMPONENT_NAMED(CharacterBombController, "Defence.CharacterBombController");

namespace {
constexpr float Beat = 0.1f, VolleyScale = 0.5f, VolleySpeed = 8, SprayScale = 0.66f;
constexpr int BombsInSpray = 4;
constexpr Vec3 OutOfSight{1000, 0, 0};
}  // namespace

void CharacterBombController::PlayBombAnim(int index, const std::string &word, Vec3 start, const Ref<Component> &block,
                                           float atk) {
    Get()->Run(Launch(index, word, start, block, atk));
}

void CharacterBombController::DisplayBomb(const std::string &word, Vec3 start, Vec3 end) {
    Get()->Run(Spray(word, start, end));
}

Ref<Object> CharacterBombController::GetBombObj() {
    const Ref<Object> waiting = Get()->_bombObjs.Take();
    return waiting ? waiting : Instantiate(Get()->bombObj);
}

void CharacterBombController::RecycleBomb(const Ref<Object> &obj) {
    if (!obj) return;
    // The bomb stays active and is only moved aside. The shift does not add up, since Load sets
    // the position anew.
    obj->Translate(OutOfSight);
    Get()->_bombObjs.Put(obj);
}

// Word and block are taken by value, because they must outlast the wait; references could dangle
// by then.
Routine CharacterBombController::Launch(int index, std::string word, Vec3 start, Ref<Component> block, float atk) {
    co_await (float(index) * Beat);
    // If the target is gone after the wait, MoveToTarget puts the bomb straight back.
    Load(word, start, VolleyScale)->MoveToTarget(index, block, atk, VolleySpeed);
    AudioController::PlayShootting(1);
    co_await time;
}

Routine CharacterBombController::Spray(std::string word, Vec3 start, Vec3 end) {
    co_await Beat;
    for (int i = 0; i < BombsInSpray; ++i) {
        const Vec3 scatter{Random::Range(-3.f, 3.f), Random::Range(-1.f, 3.f)};
        Load(word, start, SprayScale)->MoveToTarget(end + scatter);
        AudioController::PlayShootting(1);
        co_await Random::Range(Beat, 3 * Beat);
    }
}

Ref<CharacterBomb> CharacterBombController::Load(const std::string &word, Vec3 start, float scale) {
    const Ref<CharacterBomb> bomb = GetBombObj()->Get<CharacterBomb>();
    // A reused bomb still has its last character, place and scale, so all three are set each time.
    bomb->word->text = word;
    bomb->SetPosition(start);
    bomb->object->SetLocalScale({scale, scale, 1});
    return bomb;
}

}  // namespace Orvane::Game::Lumbrell::Defence
