// The largest battle: how long a frame takes with everything on the field.
#include <benchmark/benchmark.h>

#include "engine/internal/world.h"
#include "engine/physics.h"
#include "engine/time.h"

namespace {

enum Layer { Drops = 18, Monsters = 20, Weapons = 21, Avatar = 22 };

Ref<Object> hero;

// Runs at the hero, pushed by its neighbours.
class BenchMonster : public Component {
public:
    void FirstFrame() override { body = Get<Body>(); }
    void PhysicsStep() override {
        const Vec2 place = Position();
        body->MoveTo(place + (hero->Position().xy() - place).Normalised() * (speed * Time::Delta()));
    }
    void Frame() override { age += Time::Delta(); }
    void ContactEnter(const Contact &contact) override {
        if (contact.other.object == hero.target) ++strikes;
    }

    Ref<Body> body;
    float speed = 2, age = 0;
    int strikes = 0;
};
COMPONENT(BenchMonster);

// Lies there until someone takes it.
class BenchDrop : public Component {
public:
    void Frame() override { age += Time::Delta(); }
    void ContactEnter(const Contact &) override { ++touched; }

    float age = 0;
    int touched = 0;
};
COMPONENT(BenchDrop);

// Flies from the hero to the edge of the field and begins anew.
class BenchArrow : public Component {
public:
    void Frame() override {
        SetPosition(Position() + Vec3(direction * (8 * Time::Delta())));
        if (Distance(Position(), hero->Position()) > 12) SetPosition(hero->Position());
    }
    void ContactEnter(const Contact &) override { ++hits; }

    Vec2 direction;
    int hits = 0;
};
COMPONENT(BenchArrow);

Vec2 Anywhere(float nearest, float farthest) {
    return Turn({Random::Range(nearest, farthest), 0}, Random::Range(0.f, 360.f));
}

// With the layers of a battle, where drops touch only the hero; without them everything touches everything.
void Battle(benchmark::State &state) {
    World::Get().Clear();
    Random::Seed(1);
    const bool layers = state.range(0);
    for (const auto &[a, b] :
         {std::pair{Drops, Drops}, {Drops, Monsters}, {Drops, Weapons}, {Weapons, Weapons}, {Weapons, Avatar}})
        Physics::SetCollides(a, b, !layers);

    hero = NewObject("hero");
    hero->layer = Avatar;
    hero->Add<Circle>();
    hero->Add<Body>()->SetKind(Body::Kind::Kinematic);
    const Ref<Object> field = NewObject("field");
    std::vector<Ref<BenchMonster>> monsters;
    for (int i = 0; i < 720; ++i) {
        const Ref<Object> monster = Instantiate("BenchMonster", field);
        monster->SetPosition(Anywhere(3, 16));
        monsters.push_back(monster->Add<BenchMonster>());
    }
    for (int i = 0; i < 1000; ++i) {
        const Ref<Object> drop = NewObject("drop", field);
        drop->layer = Drops;
        drop->SetPosition(Anywhere(1, 16));
        drop->Add<Circle>()->SetRadius(0.2f);
        drop->Get<Circle>()->SetTrigger(true);
        drop->Add<BenchDrop>();
    }
    std::vector<Ref<BenchArrow>> arrows;
    for (int i = 0; i < 100; ++i) {
        const Ref<Object> arrow = NewObject("arrow", field);
        arrow->layer = Weapons;
        arrow->SetPosition(Anywhere(0, 12));
        arrow->Add<Box>()->SetSize({0.2f, 0.6f});
        arrow->Get<Box>()->SetTrigger(true);
        arrow->Add<BenchArrow>()->direction = Turn({1, 0}, 3.6f * float(i));
        arrows.push_back(arrow->Get<BenchArrow>());
    }
    // Until they crowd around the hero.
    for (int i = 0; i < 600; ++i) World::Get().Frame();

    for (auto _ : state) World::Get().Frame();

    int strikes = 0, hits = 0;
    for (const Ref<BenchMonster> &monster : monsters) strikes += monster->strikes;
    for (const Ref<BenchArrow> &arrow : arrows) hits += arrow->hits;
    if (!strikes || !hits) state.SkipWithError("nobody fights");
    World::Get().Clear();
}
BENCHMARK(Battle)->ArgName("layers")->Arg(1)->Arg(0)->Unit(benchmark::kMillisecond);

// 1,000 objects a second made from a template and destroyed half a second later: the cost of a frame.
void MakeAndDestroy(benchmark::State &state) {
    World::Get().Clear();
    hero = NewObject("hero");
    double due = 0;
    for (auto _ : state) {
        for (due += 1000 / 60.0; due >= 1; --due) {
            const Ref<Object> monster = Instantiate("BenchMonster");
            monster->SetPosition(Anywhere(3, 16));
            monster->Add<BenchMonster>();
            Destroy(monster, 0.5f);
        }
        World::Get().Frame();
    }
    World::Get().Clear();
}
BENCHMARK(MakeAndDestroy)->Unit(benchmark::kMillisecond);

}  // namespace
