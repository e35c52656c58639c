/*
 * Runs a cast as one coroutine: OnStart fixes the angle and starts LineDown, which lengthens the
 * line, shortens it again and hands a catch to Land. ContactEnter takes part only by setting
 * haveFish, which ends the way down early. Whether the swing clip is enabled doubles as the sign
 * that no cast is running.
 */
#include "hero/fishing/Anlingline.h"

#include "engine/format.h"
#include "engine/physics.h"
#include "foundation/util/TextHelper.h"
#include "hero/battle/SoundController.h"
#include "hero/fishing/Fish.h"

namespace Orvane::Game::Lumbrell::Hero {

COMPONENT_NAMED(Anlingline, "Hero.Anlingline");

namespace {

// In the line's own units.
constexpr float Longest = 90, Shortest = 2, Step = 0.3f, Width = 0.36f, HookSide = -0.2f;
// With 0.3 units a step this is nominally 30 units a second, so about 3 seconds from 2 to 90.
constexpr float StepSeconds = 0.01f;

}  // namespace

void Anlingline::FirstFrame() {
    handrotate->SetEnabled(false);
    castButton->click.Add(std::function<void()>([self = Ref(this)] { self->OnStart(); }));
}

void Anlingline::OnStart() {
    if (!swing->IsEnabled()) return;
    // The line goes down where it points now, and a clip that stops would take its turn back.
    swing->SetEnabled(false);
    object->SetLocalAngle(angle);
    handrotate->SetEnabled(true);
    aim->SetActive(false);
    SoundController::PlayLine(1);
    Run(LineDown(line->size.y));
}

Routine Anlingline::LineDown(float length) {
    const Ref<Collider> point = hook->Get<Collider>();
    point->SetEnabled(true);
    while (length <= Longest && !haveFish) {
        length += Step;
        SetLength(length);
        co_await StepSeconds;
    }
    // The hook's collider is on only while the line goes down, so nothing new is caught on the way
    // up.
    point->SetEnabled(false);
    while (length >= Shortest) {
        length -= Step;
        SetLength(length);
        co_await StepSeconds;
    }
    // Land clears haveFish before the swing is enabled; left set, it would make the next cast skip
    // its way down.
    if (haveFish) Land();
    object->SetLocalAngle(0);
    swing->SetEnabled(true);
    swing->Play("swing");
    aim->SetActive(true);
    handrotate->SetEnabled(false);
}

Routine Anlingline::FishOffset() {
    // The fish is a child of the hook, which carries it.
    while (line->size.y > Shortest) co_await StepSeconds;
    haveFish = false;
}

void Anlingline::SetLength(float length) {
    line->size = {Width, length};
    hook->SetLocalPosition({HookSide, -length});
}

void Anlingline::ContactEnter(const Contact &contact) {
    const Ref<Fish> fish = contact.other.Get<Fish>();
    if (!fish || haveFish || swing->IsEnabled()) return;
    haveFish = true;
    // The hook shows only a copy of the picture; the fish itself goes back to its entry and swims
    // on.
    fishobj->picture = fish->Get<Sprite>()->picture;
    fish->Return();
}

void Anlingline::Land() {
    haveFish = false;
    fishobj->picture.clear();
    goldtext->text = Format("鱼获 {0} 尾", ++fishnum);
    splash->Play();
    SoundController::PlayGold();
}

}  // namespace Orvane::Game::Lumbrell::Hero
