// What it costs to list what is drawn: a full battlefield, a dialog full of new things, and a large outline.
#include <benchmark/benchmark.h>

#include <algorithm>
#include <ctime>
#include <numeric>

#include "engine/animator.h"
#include "engine/figure.h"
#include "engine/format.h"
#include "engine/internal/renderer.h"
#include "engine/internal/world.h"
#include "engine/physics.h"
#include "engine/resources.h"
#include "engine/time.h"
#include "engine/ui.h"

namespace {

// The milliseconds of processor time that one kind of work took in each frame.
class Stopwatch {
public:
    template <class Work> void Measure(const Work &work) {
        const std::clock_t start = std::clock();
        work();
        times.push_back(double(std::clock() - start) * 1000 / CLOCKS_PER_SEC);
    }
    // Shows the mean and the worst beside the benchmark's own time.
    void Report(benchmark::State &state, const std::string &name) const {
        state.counters[name + "_mean"] = std::accumulate(times.begin(), times.end(), 0.0) / double(times.size());
        state.counters[name + "_worst"] = std::ranges::max(times);
    }

private:
    std::vector<double> times;
};

// Lists what a window of the full size shows.
const DrawList &List() { return Compose(int(Canvas::Screen.x), int(Canvas::Screen.y), false); }

// An empty world in which nothing has been drawn yet.
void StartAnew() {
    World::Get().Clear();
    Sheets::Clear();
    Random::Seed(1);
    // The pack of pictures is open in every game.
    Pictures::Exists("square");
    List();
}

// ---- The battlefield

enum Layer { Drops = 18, Monsters = 20, Weapons = 21, Avatar = 22 };
constexpr int MonsterCount = 720, DropCount = 1000, TrailCount = 100, NumberCount = 60;
constexpr float WalkingSpeed = 2, ArrowSpeed = 8, ArrowRange = 9;

Ref<Object> hero;

// Keeps its place beside the hero, so that as many stay in view. A hit makes it a trigger for a moment.
class BenchWalker : public Component {
public:
    void PhysicsStep() override {
        const Vec2 way = hero->Position().xy() + post - Position().xy();
        body->MoveTo(Position().xy() + way.Normalised() * std::min(way.Length(), 2 * WalkingSpeed * Time::Delta()));
    }
    void ContactEnter(const Contact &contact) override {
        if (contact.other.object->layer != Weapons || hurt) return;
        ++hits;
        circle->SetTrigger(true);
        figure->Flash();
        hurt = After(0.5f, [this] { circle->SetTrigger(false); });
    }

    Ref<Body> body;
    Ref<Circle> circle;
    Ref<Figure> figure;
    Vec2 post;
    Running hurt;
    static inline int hits = 0;
};
COMPONENT(BenchWalker);

// A random place that the camera on the hero shows.
Vec2 InView() { return {Random::Range(-5.f, 5.f), Random::Range(-9.f, 8.f)}; }

// A random place that it does not show.
Vec2 OutOfView() { return Turn({Random::Range(13.f, 24.f), 0}, Random::Range(0.f, 360.f)); }

// A new object of the field with one component.
template <class T> Ref<T> Put(Vec2 at, int layer = 0) {
    const Ref<Object> object = NewObject("thing");
    object->layer = layer;
    object->SetPosition(at);
    return object->Add<T>();
}

// A figure that walks.
void AddMonster(Vec2 at) {
    const Ref<BenchWalker> monster = Put<BenchWalker>(at, Monsters);
    monster->post = at;
    monster->body = monster->object->Add<Body>();
    monster->body->gravity = 0;
    monster->circle = monster->object->Add<Circle>();
    monster->circle->SetRadius(0.25f);
    monster->figure = Make<Figure>("BenchFigure", monster->object);
    monster->figure->Get<Animator>()->Fire("walk");
}

// The hero with his camera, the ground, the monsters of which so many are in view, and the drops.
void MakeField(int inView) {
    for (const auto &[a, b] :
         {std::pair{Drops, Drops}, {Drops, Monsters}, {Drops, Weapons}, {Weapons, Weapons}, {Weapons, Avatar}})
        Physics::SetCollides(a, b, false);
    hero = Put<Circle>({}, Avatar)->object;
    hero->Add<Body>()->SetKind(Body::Kind::Kinematic);
    const Ref<Camera> camera = Put<Camera>({});
    camera->object->tag = "MainCamera";
    camera->follow = hero;
    const Ref<Sprite> ground = Put<Sprite>({});
    ground->picture = "ground_paper";
    ground->sorting = "Background";
    ground->tiled = true;
    ground->size = {1000, 1000};
    for (int i = 0; i < MonsterCount; ++i) AddMonster(i < inView ? InView() : OutOfView());
    for (int i = 0; i < DropCount; ++i) {
        const Ref<Circle> drop = Put<Circle>(i < inView ? InView() : OutOfView(), Drops);
        drop->SetTrigger(true);
        drop->object->Add<Sprite>()->picture = "coin";
    }
}

// Arrows with trails that fly from the hero in all directions, and the numbers of their hits.
class Weaponry {
public:
    Weaponry() {
        for (int i = 0; i < TrailCount; ++i) {
            const Ref<Circle> arrow = Put<Circle>(Direction(i) * Random::Range(0.f, ArrowRange), Weapons);
            arrow->SetRadius(0.1f);
            arrow->SetTrigger(true);
            arrows.push_back(arrow->object->Add<Trail>());
        }
        for (int i = 0; i < NumberCount; ++i) {
            numbers.push_back(Put<Label>({}));
            numbers.back()->outline = 3;
        }
    }

    // Moves the arrows on, and shows one new number.
    void Step() {
        for (int i = 0; i < TrailCount; ++i) {
            Trail &arrow = *arrows[size_t(i)];
            arrow.object->Translate(Direction(i) * ArrowSpeed * Time::FrameSeconds);
            if (Distance(arrow.Position(), hero->Position()) < ArrowRange) continue;
            arrow.SetPosition(hero->Position());
            arrow.Clear();
        }
        Label &number = *numbers[size_t(Time::FrameCount() % NumberCount)];
        number.text = std::to_string(Random::Range(10, 2000));
        number.SetPosition(hero->Position().xy() + InView());
    }

private:
    static Vec2 Direction(int arrow) { return Turn({1, 0}, 360.f * float(arrow) / TrailCount); }

    std::vector<Ref<Trail>> arrows;
    std::vector<Ref<Label>> numbers;
};

// A hundred frames of a hero who walks: the game's own work, and the list of what is drawn.
void DrawnBattle(benchmark::State &state) {
    StartAnew();
    MakeField(int(state.range(0)));
    Weaponry weaponry;
    const auto play = [&] {
        hero->Translate({WalkingSpeed * Time::FrameSeconds, 0});
        weaponry.Step();
        World::Get().Frame();
    };
    for (int i = 0; i < 2 * NumberCount; ++i) {
        play();
        List();
    }
    BenchWalker::hits = 0;
    Stopwatch game, list;
    for (auto _ : state) {
        game.Measure(play);
        list.Measure(List);
    }
    game.Report(state, "game");
    list.Report(state, "list");
    state.counters["triangles"] = double(List().indices.size() / 3);
    if (BenchWalker::hits == 0) state.SkipWithError("nobody is hit");
    World::Get().Clear();
}
BENCHMARK(DrawnBattle)->ArgName("in_view")->Arg(400)->Arg(5)->Iterations(100)->Unit(benchmark::kMillisecond);

// ---- What is drawn for the first time

// The names of so many pictures of goods, each with a drawing of its own.
std::vector<std::string> Icons(size_t count) {
    std::vector<std::string> names;
    for (Resources::Row &row : Resources::Table("assets/pictures/pictures.tsv"))
        if (names.size() < count && (row["name"].starts_with("goods") || row["name"].starts_with("sp_")))
            names.push_back(row["name"]);
    return names;
}

// A panel with 60 icons and 300 characters that have never been shown.
Ref<Object> MakeDialog(float outline) {
    constexpr int Columns = 10, IconCount = 60, Characters = 300;
    static char32_t unseen = U'一';
    const Ref<Object> panel = NewObject("panel", NewObject("Canvas")->Add<Canvas>()->object);
    panel->Add<Rect>();
    int index = 0;
    for (const std::string &name : Icons(IconCount)) {
        const Ref<Image> icon = NewObject("icon", panel)->Add<Image>();
        icon->picture = name;
        icon->size = {96, 96};
        icon->at = {float(index % Columns * 100 - 450), float(index / Columns * 100 + 200)};
        ++index;
    }
    std::u32string characters;
    for (int i = 0; i < Characters; ++i) characters += unseen++;
    const Ref<Text> text = NewObject("text", panel)->Add<Text>();
    text->text = Utf8::FromPoints(characters);
    text->font = 40;
    text->outline = outline;
    text->size = {1000, 800};
    text->at = {0, -300};
    return panel;
}

// The first second of a dialog, and the frame in which the last of it appeared.
void NewDialog(benchmark::State &state) {
    constexpr int ZoomFrames = 15;
    const bool outlines = state.range(0), zooms = state.range(1);
    StartAnew();
    // The font is open in every game.
    LayOut("字", 40, 0, 1);
    const Ref<Object> panel = MakeDialog(outlines ? 3 : 0);
    Stopwatch list;
    int frame = 0;
    size_t most = 0;
    for (auto _ : state) {
        const float scale = zooms ? Lerp(0.3f, 1, Clamp01(float(frame) / ZoomFrames)) : 1;
        panel->SetLocalScale({scale, scale, 1});
        size_t shown = 0;
        list.Measure([&] { shown = List().indices.size(); });
        ++frame;
        if (shown > most) state.counters["whole_in_frame"] = frame;
        most = std::max(most, shown);
    }
    list.Report(state, "list");
    World::Get().Clear();
}
BENCHMARK(NewDialog)
    ->ArgNames({"outlines", "zoom"})
    ->ArgsProduct({{0, 1}, {0, 1}})
    ->Iterations(60)
    ->Unit(benchmark::kMillisecond);

// The first picture of a sprite at four times its size, without an outline and with one.
void LargeOutline(benchmark::State &state) {
    for (auto _ : state) {
        state.PauseTiming();
        StartAnew();
        const Ref<Sprite> sprite = Put<Sprite>({});
        sprite->picture = "goodsHorse";
        sprite->outline = float(state.range(0));
        sprite->object->SetLocalScale({4, 4, 1});
        state.ResumeTiming();
        Compose(int(Canvas::Screen.x), int(Canvas::Screen.y), true);
    }
    World::Get().Clear();
}
BENCHMARK(LargeOutline)->ArgName("pixels")->Arg(0)->Arg(8)->Iterations(3)->Unit(benchmark::kMillisecond);

}  // namespace
