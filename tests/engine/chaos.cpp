// Hooks that do anything at any moment: the world must neither crash nor lose count, whatever games do.
#include <gtest/gtest.h>

#include "engine/animator.h"
#include "engine/internal/world.h"
#include "engine/physics.h"
#include "engine/resources.h"
#include "engine/time.h"
#include "engine/tween.h"
#include "support/errors.h"

namespace {

// Entries go empty when their object dies, so between sweeps the list may hold dead ones, and
// whoever picks one has to test it.
std::vector<Ref<Object>> crowd;
int acts = 0, refusals = 0, depth = 0;

Vec3 Anywhere() { return {Random::Range(-3.f, 3.f), Random::Range(-3.f, 3.f)}; }

void Act(Component &self);

// Acts on another object of the crowd, which may be the actor's own, its parent or already dying.
void ActOn(const Ref<Object> &other, Component &self) {
    const Ref<Object> own = self.object;
    // The copied Ref turns false when the actor is gone, because a tween or a delayed call may run
    // this long after its component was destroyed.
    const auto again = [actor = Ref(&self)] {
        if (actor) Act(*actor);
    };
    switch (Random::Range(0, 18)) {
    case 0: return Destroy(other);
    case 1: return Destroy(other, 0.1f);
    case 2: return Destroy(Ref<Component>(other->Get<Collider>()));
    case 3: return Destroy(Ref<Component>(other->Get<Body>()));
    case 4: return Destroy(Ref<Component>(&self));
    case 5: return other->SetActive(!other->IsActiveSelf());
    case 6: return self.SetEnabled(!self.IsEnabled());
    // The cap holds growth back, since a clone brings its whole subtree and each new Imp may clone
    // again from its own hooks. void() gives both branches the same type.
    case 7: return crowd.size() < 300 ? crowd.push_back(Instantiate(other, other->Parent())) : void();
    case 8: return !own || own->IsUnder(other) ? void() : other->SetParent(own);
    // Hanging an ancestor below its own descendant would close a ring in the tree, so that draw
    // does nothing.
    case 9: return other->SetParent({});
    case 10: return other->SetSiblingIndex(Random::Range(0, 5));
    case 11: return other->SetPosition(Anywhere());
    case 12: return other->SetLocalScale({Random::Range(-1.f, 2.f), Random::Range(0.f, 2.f), 1});
    case 13: return void(Tweens::Move(other, Anywhere(), 0.2f).Done(again));
    case 14: return void(Tweens::Kill(other, true));
    case 15:
        self.After(Random::Range(0.f, 0.3f), again);
        // An inactive owner refuses it with an error, the only one that is in order here.
        if (!self.object->IsActive()) refusals += bool(Logged("cannot run a routine"));
        return;
    case 16: return self.StopAll();
    case 17:
        if (const Ref<Collider> collider = other->Get<Collider>()) collider->SetTrigger(!collider->trigger);
        if (const Ref<Animator> animator = other->Get<Animator>())
            animator->Fire(Random::Range(0, 2) ? "blow" : "march");
        return;
    }
}

void Act(Component &self) {
    // Actions run hooks that come back here, so depth lets at most four levels nest. Of the calls
    // that get past it, those that draw 0 act, about one in four.
    if (depth > 3 || crowd.empty() || Random::Range(0, 4)) return;
    ++depth;
    ++acts;
    // The Ref is copied out of the crowd, because cloning may grow the vector and move its
    // elements while ActOn still uses this one.
    if (const Ref<Object> other = Random::Pick(crowd)) ActOn(other, self);
    --depth;
}

class Imp : public Component {
public:
    void Created() override { Act(*this); }
    void Enabled() override { Act(*this); }
    void FirstFrame() override { Act(*this); }
    void PhysicsStep() override { Act(*this); }
    void Frame() override { Act(*this); }
    void LateFrame() override { Act(*this); }
    void Disabled() override { Act(*this); }
    void Destroyed() override { Act(*this); }
    void ContactEnter(const Contact &) override { Act(*this); }
    void ContactStay(const Contact &) override { Act(*this); }
    void ContactExit(const Contact &) override { Act(*this); }
    // Reached by name from the animation events in imp.xml, so clips can set off actions too.
    void Note() { Act(*this); }
    METHODS(Note)
};
COMPONENT(Imp);

TEST(World, SurvivesWhateverHooksDo) {
    Resources::AddTemplates("Imp.xml", R"(<Node><Body/><Circle radius="0.5"/><Animator clips="imp"/><Imp/></Node>)");
    Resources::AddTemplates("imp.xml", R"(<Animator><State name="idle"/>
        <State name="march" trigger="march" loop="true" seconds="0.1"><Event at="0.05" call="Note" optional="true"/></State>
        <State name="blow" trigger="blow" seconds="0.1"><Event at="0.1" call="Note" optional="true"/></State></Animator>)");
    for (uint64_t seed = 1; seed <= 200; ++seed) {
        // Puts the seed into each failure message, so that the same run can be repeated.
        SCOPED_TRACE(seed);
        Random::Seed(seed);
        for (int i = 0; i < 20; ++i) crowd.push_back(Instantiate("Imp"));
        for (int frame = 0; frame < 60; ++frame) {
            std::erase_if(crowd, [](const Ref<Object> &object) { return !object; });
            World::Get().Frame();
        }
        // The crowd is emptied before the world, so Destroyed hooks that run during Clear find
        // nobody to act on and make nothing new.
        crowd.clear();
        World::Get().Clear();
        EXPECT_TRUE(World::Get().roots.empty());
        ASSERT_TRUE(NoUnexpectedErrors());
    }
    // Both floors guard against a run in which the hooks hardly did anything and so proved
    // nothing.
    EXPECT_GT(refusals, 0);
    EXPECT_GT(acts, 20'000);
}

}  // namespace
