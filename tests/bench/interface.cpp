// A long list: 300 rows of a picture, a name that fits its text, and a button.
#include <benchmark/benchmark.h>

#include "engine/internal/events.h"
#include "engine/internal/world.h"
#include "engine/ui.h"

namespace {

// Lays out a scroll view of 300 rows and times it in three ways: frames with no touch, frames
// under a moving finger, and the making of the list itself. MakeList empties the world first, so
// each benchmark has one canvas of its own. In the first two it runs before the timed loop,
// together with the first frame of the new list.
template <class T> Ref<T> Part(std::string_view name, const Ref<Object> &parent, Vec2 size) {
    const Ref<T> part = NewObject(name, parent)->Add<T>();
    part->size = size;
    return part;
}

void AddRow(const Ref<Object> &content, int number) {
    const Ref<Image> row = Part<Image>("row", content, {900, 100});
    row->object->Add<Row>()->gap = {20, 0};
    Part<Image>("icon", row->object, {80, 80});
    const Ref<Text> text = Part<Text>("name", row->object, {300, 60});
    text->text = "第" + std::to_string(number) + "条奏折";
    text->object->Add<FitContent>();
    Part<Button>("answer", row->object, {160, 70});
}

Ref<ScrollView> MakeList() {
    World::Get().Clear();
    const Ref<Canvas> canvas = NewObject("Canvas")->Add<Canvas>();
    const Ref<ScrollView> view = Part<ScrollView>("view", canvas->object, {900, 1200});
    view->content = Part<Rect>("content", view->object, {900, 100});
    view->content->object->Add<Column>()->fitHeight = true;
    for (int i = 0; i < 300; ++i) AddRow(view->content->object, i);
    World::Get().Frame();
    return view;
}

void ListAtRest(benchmark::State &state) {
    MakeList();
    for (auto _ : state) World::Get().Frame();
}
BENCHMARK(ListAtRest)->Unit(benchmark::kMicrosecond);

void ListUnderAFinger(benchmark::State &state) {
    MakeList();
    const Vec2 middle = Canvas::Screen / 2;
    Events::Press(0, middle);
    int frame = 0;
    for (auto _ : state) {
        // The offset climbs from 1 to 399 and is 0 in frame 400, where the finger jumps back to
        // the middle.
        Events::Move(0, middle + Vec2{0, float(++frame % 400)});
        World::Get().Frame();
    }
    Events::Release(0, middle);
    World::Get().Frame();
}
BENCHMARK(ListUnderAFinger)->Unit(benchmark::kMicrosecond);

void FillAList(benchmark::State &state) {
    // From the second round on, the time includes clearing away the list of the round before.
    for (auto _ : state) MakeList();
}
BENCHMARK(FillAList)->Unit(benchmark::kMillisecond);

}  // namespace
