/*
 * Drives the interface as fingers and keys would and checks what reacts. Events come in through
 * Press, Move, Release, Type or Key and are handled when Frames runs the world. Buttons, Listener
 * and Hearer add words to the shared diary, and Diary() hands them over in order and empties it,
 * so a check sees only what happened since the one before. The later tests write small scripts to
 * a file, play them through PlayScript and compare the error that comes back, where an empty text
 * means success.
 */
#include <gtest/gtest.h>

#include <filesystem>
#include <fstream>

#include "engine/draw.h"
#include "engine/game.h"
#include "engine/hand.h"
#include "engine/internal/events.h"
#include "engine/internal/world.h"
#include "engine/log.h"
#include "engine/physics.h"
#include "engine/time.h"
#include "engine/ui.h"
#include "support/errors.h"

namespace {

void Frames(int count) {
    for (int i = 0; i < count; ++i) World::Get().Frame();
}

// Canvas points have (0, 0) in the middle of the screen.
Vec2 OnScreen(Vec2 canvas) { return canvas + Canvas::Screen / 2; }

void Tap(Vec2 canvas) {
    Events::Press(0, OnScreen(canvas));
    Frames(1);
    Events::Release(0, OnScreen(canvas));
    Frames(1);
}

// Runs frames + 2 frames in all. Each step runs a frame before it moves, so the press is handled
// on its own, and the frame after the loop handles the last move before the release. With 2 steps
// from 0 to 300 the finger is at 0, 150 and 300.
void Drag(Vec2 from, Vec2 to, int frames = 10) {
    Events::Press(0, OnScreen(from));
    for (int i = 1; i <= frames; ++i) {
        Frames(1);
        Events::Move(0, OnScreen(Lerp(from, to, float(i) / float(frames))));
    }
    Frames(1);
    Events::Release(0, OnScreen(to));
    Frames(1);
}

// Elements without a parent share one main canvas, so that their sibling order decides which lies
// on top.
Ref<Canvas> TheCanvas() {
    const Ref<Canvas> canvas = Canvas::Main();
    return canvas ? canvas : NewObject("Canvas")->Add<Canvas>();
}

// A later element becomes a later sibling and lies above the earlier ones, which is why the order
// of creation matters in these tests.
template <class T> Ref<T> Element(std::string_view name, Vec2 at, Vec2 size, const Ref<Object> &parent = {}) {
    const Ref<T> element = NewObject(name, parent ? parent : Ref<Object>(TheCanvas()->object))->Add<T>();
    element->at = at;
    element->size = size;
    return element;
}

// Shared by the tests: words left here by one would turn up in the next one's first Diary().
std::vector<std::string> diary;
std::string Diary() {
    std::string all;
    for (const std::string &entry : std::exchange(diary, {})) all += (all.empty() ? "" : " ") + entry;
    return all;
}

Ref<Button> Noting(std::string name, Vec2 at, Vec2 size, const Ref<Object> &parent = {}) {
    const Ref<Button> button = Element<Button>(name, at, size, parent);
    button->click.Add([name] { diary.push_back(name); });
    return button;
}

// Writes one word per pointer event, so that the order of the calls can be compared as one string.
class Listener : public Component, public PointerListener {
public:
    void PointerPressed(const Pointer &) override { diary.push_back("press"); }
    void DragBegan(const Pointer &) override { diary.push_back("begin"); }
    void Dragged(const Pointer &pointer) override {
        diary.push_back("move");
        // Staying under the finger keeps the release inside the element, which a click needs; with
        // follows off, the finger runs away from it.
        if (follows) SetPosition(pointer.canvas);
    }
    void PointerReleased(const Pointer &) override { diary.push_back("release"); }
    void PointerClicked(const Pointer &) override { diary.push_back("click"); }
    void DragEnded(const Pointer &) override { diary.push_back("end"); }
    void PointerEntered(const Pointer &) override { diary.push_back("enter"); }
    void PointerLeft(const Pointer &) override { diary.push_back("leave"); }
    bool follows = true;
    FIELDS(follows)
};
COMPONENT(Listener);

// Hears taps that reach the world, and gives scripts fields to read and methods to call by name.
class Hearer : public Component {
public:
    void Tapped(Vec2 world) override {
        diary.push_back(Name());
        place = world;
    }
    void Note(double value) { noted = value; }
    void Break() { throw std::runtime_error("the cup is broken"); }
    Vec2 place;
    double noted = 0;
    FIELDS(place, noted)
    METHODS(Note, Break)
};
COMPONENT(Hearer);

// ---- Who takes a tap

TEST(Taps, GoToTheTopmostElementThatTakesThem) {
    // The low button reaches from -200 to 200 across and the high one from 0 to 200, so x = 100
    // hits both and x = -100 only the low one.
    Noting("low", {0, 0}, {400, 400});
    const Ref<Button> high = Noting("high", {100, 0}, {200, 200});
    Tap({100, 0});
    Tap({-100, 0});
    EXPECT_EQ(Diary(), "high low");

    // Each makes the upper button let the tap through, and back.
    const std::vector<std::pair<std::string, std::function<void(bool)>>> cases = {
        {"inactive", [&](bool on) { high->SetActive(!on); }},
        {"ignored", [&](bool on) { high->ignoreTaps = on; }},
        {"invisible", [&](bool on) { high->alpha = on ? 0 : 1; }},
        {"without size",
         [&](bool on) {
             high->object->SetLocalScale(on ? Vec3{0, 0, 1} : Vec3{1, 1, 1});
         }},
        {"behind", [&](bool on) { on ? high->object->SetFirstSibling() : high->object->SetLastSibling(); }},
    };
    for (const auto &[name, set] : cases) {
        set(true);
        Tap({100, 0});
        EXPECT_EQ(Diary(), "low") << name;
        set(false);
        Tap({100, 0});
        EXPECT_EQ(Diary(), "high") << name;
    }

    // The 200 by 200 button becomes 100 wide and 400 high, and the quarter turn swaps these.
    // Around (100, 0) it then covers x from -100 to 300 and y from -50 to 50: (280, 0) hits it,
    // (100, 60) misses it and falls to the low one.
    high->object->SetLocalScale({0.5f, 2, 1});
    high->object->SetLocalAngle(90);
    Tap({280, 0});
    Tap({100, 60});
    EXPECT_EQ(Diary(), "high low") << "turned, it is 400 wide and 100 high";
}

TEST(Taps, ClippedPartsBackdropsAndHigherCanvasesCover) {
    const Ref<Image> window = Element<Image>("window", {0, 0}, {200, 200});
    window->clip = true;
    // Inside the window, whose edge is at x = 100, this button covers x from 0 to 200. The tap at
    // 50 reaches it; at 150 it is clipped away and takes nothing.
    Noting("cut", {100, 0}, {200, 100}, window->object);
    Tap({50, 0});
    Tap({150, 0});
    EXPECT_EQ(Diary(), "cut");

    const Ref<Image> backdrop = Element<Image>("backdrop", {0, 0}, {1080, 1920});
    Tap({50, 0});
    EXPECT_EQ(Diary(), "cut") << "a plain picture lets taps through";
    backdrop->blocks = true;
    Tap({50, 0});
    EXPECT_EQ(Diary(), "");
    EXPECT_TRUE(Input::OnInterface());

    // Another canvas above it, whose places count in units of 100 pixels.
    const Ref<Canvas> over = NewObject("Over")->Add<Canvas>();
    over->order = 5;
    over->unit = 100;
    over->Created();
    EXPECT_NEAR(Noting("over", {200, 300}, {100, 100}, over->object)->Position().x, 2, 1e-4f);
    Tap({230, 280});
    EXPECT_EQ(Diary(), "over");
    over->order = -5;
    Tap({230, 280});
    EXPECT_EQ(Diary(), "");
}

TEST(Taps, ReachTheWorldOnlyWhereNoElementTakesThem) {
    const Ref<Object> unit = NewObject("unit");
    unit->SetPosition({1, 0});
    unit->Add<Body>()->SetKind(Body::Kind::Kinematic);
    const Ref<Hearer> hearer = unit->Add<Hearer>();
    const Ref<Object> part = NewObject("part", unit);
    part->Add<Box>();
    Frames(2);
    // WorldToScreen counts from the screen's corner and Tap from its middle, so the half screen
    // that OnScreen adds is taken off first.
    const Vec2 there = Camera::WorldToScreen({1.2f, 0}) - Canvas::Screen / 2;
    Tap(there);
    EXPECT_EQ(Diary(), "unit") << "a collider on a child reports above";
    EXPECT_NEAR(hearer->place.x, 1.2f, 0.01f);
    Drag(there, there + Vec2{0, 200});
    EXPECT_EQ(Diary(), "") << "a drag is no tap";
    Noting("button", there, {50, 50});
    Tap(there);
    EXPECT_EQ(Diary(), "button");
}

TEST(Taps, AButtonThatClosesItsDialogAndOneThatIsGoneDoNoHarm) {
    const int errors = Log::Errors();
    const Ref<Button> button = Noting("close", {0, 0}, {100, 100});
    button->click.Add([object = button->object] { Destroy(object); });
    Tap({0, 0});
    Tap({0, 0});
    EXPECT_EQ(Diary(), "close");

    const Ref<Button> gone = Noting("gone", {0, 0}, {100, 100});
    Events::Press(0, OnScreen({0, 0}));
    Frames(1);
    EXPECT_TRUE(Events::Held() == gone) << "drawn pressed";
    Destroy(gone->object);
    Frames(1);
    EXPECT_FALSE(Events::Held());
    Events::Release(0, OnScreen({0, 0}));
    Frames(1);
    EXPECT_EQ(Diary(), "");
    EXPECT_EQ(Log::Errors(), errors);
}

TEST(Taps, APressAndReleaseBetweenTwoFramesIsStillSeen) {
    Noting("quick", {0, 0}, {100, 100});
    // Both events arrive before a frame runs. The touch has to last for one frame all the same and
    // be gone in the next, and the click must not get lost.
    Events::Press(0, OnScreen({0, 0}));
    Events::Release(0, OnScreen({0, 0}));
    Frames(1);
    EXPECT_EQ(Input::Touches().size(), 1u);
    Frames(1);
    EXPECT_TRUE(Input::Touches().empty());
    EXPECT_EQ(Diary(), "quick");
}

// ---- Drags

TEST(Drags, ReportInOrderAndTheElementFollowsTheFinger) {
    const Ref<Image> word = Element<Image>("word", {0, 0}, {100, 100});
    word->object->Add<Listener>();
    Drag({0, 0}, {0, 300}, 2);
    EXPECT_EQ(Diary(), "press enter begin move move release click end leave");
    EXPECT_NEAR(word->Position().y, 300, 0.1f);
    word->Get<Listener>()->follows = false;
    // The word rests at y = 300 and covers 250 to 350. The first move goes to 450, so the finger
    // leaves at once, and the release at 600 is no click.
    Drag({0, 300}, {0, 600}, 2);
    EXPECT_EQ(Diary(), "press enter begin move leave move release end") << "let go beside it there is no click";
}

TEST(Drags, SeveralFingersHoldSeveralThings) {
    const Ref<Joystick> stick = Element<Image>("stick", {-300, -600}, {300, 300})->object->Add<Joystick>();
    Noting("fire", {300, -600}, {100, 100});
    Events::Press(1, OnScreen({-300, -600}));
    Frames(1);
    Events::Move(1, OnScreen({-300, -540}));
    Frames(1);
    Tap({300, -600});
    EXPECT_EQ(Diary(), "fire");
    EXPECT_NEAR(stick->Direction().y, 0.5f, 1e-3f);
    EXPECT_EQ(stick->Direction().x, 0);
    Events::Move(1, OnScreen({300, -600}));
    Frames(1);
    EXPECT_NEAR(stick->Direction().Length(), 1, 1e-3f);
    stick->SetActive(false);
    EXPECT_EQ(stick->Direction(), Vec2{}) << "a stick that goes away lets go";
}

struct List {
    Ref<ScrollView> view;
    std::vector<Ref<Button>> rows;
};

// The view shows 500 of the content's height, from y = 250 down to -250. The column stretches the
// content to its rows, so 20 rows of 100 make at least 2000 and leave 1500 or more to scroll.
List MakeList(int count) {
    List list;
    list.view = Element<ScrollView>("view", {0, 0}, {400, 500});
    list.view->content = Element<Rect>("content", {0, 0}, {400, 100}, list.view->object);
    const Ref<Column> column = list.view->content->object->Add<Column>();
    column->fitHeight = true;
    for (int i = 0; i < count; ++i)
        list.rows.push_back(Noting("row" + std::to_string(i), {}, {400, 100}, list.view->content->object));
    return list;
}

TEST(ScrollViews, ScrollUnderTheirButtonsWithoutClickingThem) {
    const List list = MakeList(20);
    Frames(1);
    EXPECT_EQ(list.view->Place().y, 1) << "a list that was just filled shows its top";
    Tap({0, 200});
    EXPECT_EQ(Diary(), "row0");
    // Moving the finger up by 300 scrolls about 300 of the 1500 hidden units, from place 1 at the
    // top to about 0.8. The scroll view takes the finger over from the row it was pressed on, so
    // no click follows.
    Drag({0, -100}, {0, 200}, 30);
    EXPECT_EQ(Diary(), "");
    const float after = list.view->Place().y;
    EXPECT_LT(after, 0.82f);
    Frames(5);
    EXPECT_LT(list.view->Place().y, after) << "it runs on";
    Frames(300);
    const float rest = list.view->Place().y;
    Frames(1);
    EXPECT_EQ(list.view->Place().y, rest);
    // Sideways there is nothing to scroll, and the button keeps its finger.
    list.view->SetPlace({0, 1});
    Drag({-100, 200}, {100, 200});
    EXPECT_EQ(Diary(), "row0");
}

TEST(ScrollViews, SpringBackFromTheirEndsAndGoWhereTheyAreSent) {
    const List list = MakeList(20);
    std::vector<double> told;
    Frames(1);
    list.view->changed.Add([&](const Argument &value) { told.push_back(value.number); });
    Events::Press(0, OnScreen({0, 0}));
    Frames(1);
    Events::Move(0, OnScreen({0, -50}));
    Frames(1);
    Events::Move(0, OnScreen({0, -200}));
    Frames(1);
    // At the top already, a pull downwards moves the rows by 0.4 of the finger's way. The second
    // move's 150 give 60, so row 0 goes from 200 to 140; the tolerance of 20 leaves open how much
    // of the first 50 counts.
    EXPECT_NEAR(list.rows[0]->Position().y, 200 - 150 * 0.4f, 20) << "it gives way beyond its end";
    Events::Release(0, OnScreen({0, -200}));
    Frames(120);
    EXPECT_NEAR(list.rows[0]->Position().y, 200, 0.01f);

    list.view->SetPlace({0, 0});
    Frames(1);
    EXPECT_NEAR(list.rows[19]->Position().y, -200, 0.1f);
    EXPECT_EQ(told.back(), 0);
    list.view->ScrollTo(list.rows[10]);
    EXPECT_NEAR(list.rows[10]->Position().y, 0, 0.1f);
    Events::Wheel(OnScreen({0, 0}), {0, 100});
    Frames(1);
    EXPECT_EQ(list.view->Place().y, 1);
    // Filled and sent to its end in one frame, as a narration does it.
    Noting("last", {}, {400, 100}, list.view->content->object);
    // The new row has to be counted before the place is applied: stopping at the old end would
    // leave it a row lower, at about -300, below the view.
    list.view->SetPlace({0, 0});
    Frames(1);
    EXPECT_NEAR(Find("last")->Position().y, -200, 0.1f);
}

// ---- Elements with a value

TEST(Sliders, MayBeSetByTheirOwnHandler) {
    const Ref<Slider> slider = Element<Slider>("slider", {0, 0}, {200, 40});
    slider->handle = Element<Rect>("handle", {}, {20, 20}, slider->object);
    int calls = 0;
    // The handler changes the value it is being told about. Set(0.9) calls it, it sets 0.4, and
    // that inner Set is not reported again, so calls stays at 1.
    slider->changed.Add([&](const Argument &value) {
        ++calls;
        if (value.number > 0.4) slider->Set(0.4f);
    });
    slider->Set(0.9f);
    EXPECT_EQ(slider->value, 0.4f);
    EXPECT_EQ(calls, 1);
    Drag({-90, 0}, {90, 0}, 10);
    EXPECT_EQ(slider->value, 0.4f);
    EXPECT_NEAR(slider->handle->Position().x, -20, 0.01f);
    calls = 0;
    slider->SetSilently(0.1f);
    EXPECT_EQ(calls, 0);
    // Zero divided by zero is NaN, which is neither below nor above a limit, so clamping by
    // comparisons alone could let it through.
    slider->Set(0.f / 0.f * 1);
    EXPECT_EQ(slider->value, 0) << "a share of nothing is none";
    slider->high = 1000000;
    slider->whole = true;
    slider->SetSilently(2e6f);
    EXPECT_EQ(slider->value, 1000000);
}

TEST(DropDowns, OpenAListAboveEverythingAndTakeOneOption) {
    const Ref<DropDown> choice = Element<DropDown>("choice", {0, 0}, {300, 60});
    Noting("below", {0, -100}, {300, 200});
    choice->options = {"一层", "二层", "三层"};
    choice->changed.Add([&](const Argument &value) { diary.push_back(std::to_string(int(value.number))); });
    // The button below covers y from -200 to 0 and lies over the lower half of the closed box, so
    // the tap goes to its upper half at 20.
    Tap({0, 20});
    Frames(1);
    ASSERT_TRUE(Find("三层"));
    // The open list lies over that button. Options count from 0, so the third gives 2, and no
    // "below" turns up.
    Tap(Find("三层")->Position());
    EXPECT_EQ(Diary(), "2");
    EXPECT_FALSE(Find("三层"));
    Tap({0, 20});
    Tap({400, 400});
    EXPECT_FALSE(Find("一层")) << "a tap beside the list closes it";
    EXPECT_EQ(Diary() + std::to_string(choice->value), "2");
}

TEST(InputFields, TakeChineseAndCountCharacters) {
    const Ref<InputField> field = Element<InputField>("field", {0, 0}, {300, 60});
    field->label = Element<Text>("label", {}, {280, 60}, field->object);
    field->hint = "姓名";
    field->limit = 4;
    field->Set("");
    EXPECT_EQ(field->label->text, "姓名");
    Events::Type("没人听");
    Frames(1);
    EXPECT_EQ(field->text, "");

    Tap({0, 0});
    EXPECT_TRUE(field->IsFocused());
    Events::Compose("ma");
    Frames(1);
    EXPECT_EQ(field->label->text, "ma");
    EXPECT_EQ(field->text, "");
    // Five characters arrive and the limit of 4 counts characters, not bytes, so the last is
    // dropped.
    Events::Type("一马当先也");
    Frames(1);
    EXPECT_EQ(field->text, "一马当先");
    // The caret goes before the last character and backspace removes the third one. The key "a"
    // writes nothing, as characters come in only through Type.
    for (const char *key : {"left", "backspace", "a"}) {
        Events::Key(key, true);
        Events::Key(key, false);
    }
    Frames(1);
    EXPECT_EQ(field->text, "一马先");
    EXPECT_FALSE(Input::KeyPressed("a")) << "the game hears no keys while a field has them";
    // The caret has stayed before the last character, so the new one goes in there; the line break
    // is not kept in the text.
    Events::Type("前\n");
    Frames(1);
    EXPECT_EQ(field->text, "一马前先");
    field->secret = true;
    field->submitted.Add([&](const Argument &value) { diary.push_back(value.text); });
    Events::Key("return", true);
    Frames(1);
    EXPECT_EQ(Diary(), "一马前先");
    EXPECT_EQ(field->label->text, "••••");
    Tap({0, 0});
    Tap({0, 500});
    EXPECT_FALSE(field->IsFocused());
}

// ---- Gestures

TEST(Gestures, AreToldApart) {
    const Ref<Gestures> gestures = NewObject("gestures")->Add<Gestures>();
    const auto note = [](const char *what) { return [what](const Pointer &) { diary.push_back(what); }; };
    const auto noteWay = [](std::string what) {
        return [what](Swipe way, const Pointer &) { diary.push_back(what + EnumName(way)); };
    };
    gestures->tapped = note("tap");
    gestures->doubleTapped = note("double");
    gestures->longPressed = note("long");
    gestures->swiped = noteWay("");
    gestures->swipeEnded = noteWay("end");
    Frames(1);

    const std::pair<Vec2, const char *> ways[] = {
        {{0, 200}, "Up"},    {{200, 200}, "UpRight"},    {{200, 30}, "Right"}, {{200, -200}, "DownRight"},
        {{0, -200}, "Down"}, {{-200, -200}, "DownLeft"}, {{-200, 0}, "Left"},  {{-200, 200}, "UpLeft"}};
    for (const auto &[way, name] : ways) {
        Drag({0, 0}, way, 1);
        EXPECT_EQ(Diary(), std::string(name) + " end" + name) << "also when it is over within two frames";
    }
    Tap({0, 0});
    // These 30 frames keep the first tap apart from the next two. Of the close pair, the second is
    // told as a tap and then as a double one.
    Frames(30);
    Tap({0, 0});
    Tap({0, 0});
    EXPECT_EQ(Diary(), "tap tap tap double");
    Events::Press(0, OnScreen({0, 0}));
    Frames(60);
    Events::Release(0, OnScreen({0, 0}));
    Frames(1);
    EXPECT_EQ(Diary(), "long");
    Element<Button>("button", {0, 0}, {100, 100});
    Tap({0, 0});
    EXPECT_EQ(Diary(), "") << "what an element takes is no gesture";
}

// ---- Layouts

TEST(Layouts, ColumnsFitTheirChildrenAndIgnoreWhatIsNotThere) {
    const Ref<Image> panel = Element<Image>("panel", {0, 0}, {400, 50});
    const Ref<Column> column = panel->object->Add<Column>();
    column->fitHeight = column->spread = true;
    column->left = column->right = column->top = column->bottom = 10;
    column->gap = {0, 5};
    const Ref<Image> backdrop = Element<Image>("backdrop", {}, {0, 0}, panel->object);
    backdrop->anchor = {{0, 0}, {1, 1}};
    const Ref<Rect> first = Element<Rect>("first", {}, {10, 100}, panel->object);
    const Ref<Rect> hidden = Element<Rect>("hidden", {}, {10, 100}, panel->object);
    hidden->SetActive(false);
    const Ref<Rect> second = Element<Rect>("second", {}, {10, 60}, panel->object);
    second->pivot = {0, 0};
    Frames(1);
    // 10 above, 100, a gap of 5, 60 and 10 below make 185; the hidden child adds neither height
    // nor gap.
    EXPECT_EQ(panel->Height(), 185);
    EXPECT_EQ(backdrop->Height(), 185);
    EXPECT_EQ(first->Width(), 380);
    // The panel's top is at 92.5, less 10 is 82.5, and 100 lower is -17.5. After the gap the
    // second begins at -22.5, wherever its pivot is.
    EXPECT_EQ(first->CanvasArea(), (Area{-190, -17.5f, 190, 82.5f}));
    EXPECT_EQ(second->CanvasArea(), (Area{-190, -82.5f, 190, -22.5f}));
    hidden->SetActive(true);
    ArrangeNow(panel);
    EXPECT_EQ(panel->Height(), 290);
}

TEST(Layouts, GridsAndFlowsWrap) {
    const Ref<Rect> board = Element<Rect>("board", {0, 0}, {330, 400});
    const Ref<Grid> grid = board->object->Add<Grid>();
    grid->gap = {10, 10};
    grid->align = "left top";
    std::vector<Ref<Rect>> cells;
    for (int i = 0; i < 4; ++i) cells.push_back(Element<Rect>("cell", {}, {1, 1}, board->object));
    Frames(1);
    // Three cells of 100 and two gaps of 10 take 320 of 330, so the fourth wraps. From the left
    // edge at -165, the third begins 220 further, at 55; the second row begins 110 below the top,
    // at 90.
    EXPECT_EQ(cells[2]->CanvasArea(), (Area{55, 100, 155, 200}));
    EXPECT_EQ(cells[3]->CanvasArea(), (Area{-165, -10, -65, 90}));

    // Text and pictures in one line, and the next text in a line of its own.
    const Ref<Rect> rule = Element<Rect>("rule", {0, 0}, {300, 10});
    const Ref<Flow> flow = rule->object->Add<Flow>();
    flow->align = "left top";
    flow->fitHeight = true;
    const Ref<Text> text = Element<Text>("text", {}, {1, 1}, rule->object);
    text->text = "相邻的";
    text->font = 40;
    const Ref<Image> icon = Element<Image>("icon", {}, {60, 60}, rule->object);
    const Ref<Text> rest = Element<Text>("rest", {}, {1, 1}, rule->object);
    rest->text = "多给一枚金币";
    rest->font = 40;
    Frames(1);
    // Three characters at 40 reach from -150 to -30, the icon to 30. That leaves 120 of the 300,
    // too little for the next text's 240, so it wraps below the icon's line, which is 60 high.
    EXPECT_NEAR(text->Width(), 120, 1);
    EXPECT_NEAR(icon->CanvasArea().left, -30, 1);
    EXPECT_NEAR(icon->Position().y, text->Position().y, 0.1f);
    EXPECT_NEAR(rest->CanvasArea().left, -150, 0.1f);
    EXPECT_NEAR(rest->CanvasArea().top, icon->CanvasArea().bottom, 0.1f);
    EXPECT_NEAR(rule->Height(), 60 + rest->Height(), 0.1f);
}

// Widths must be settled from the page down to the text before heights go back up, since the
// text's height depends on where it wraps.
TEST(Layouts, TextThatWrapsInAWidthFromAboveMakesItsRowHighEnoughInTheSameFrame) {
    const Ref<Rect> page = Element<Rect>("page", {0, 0}, {200, 10});
    const Ref<Column> column = page->object->Add<Column>();
    column->spread = column->fitHeight = true;
    const Ref<Image> bubble = Element<Image>("bubble", {}, {50, 10}, page->object);
    bubble->object->Add<FitContent>()->fitHeight = true;
    // With anchors on the parent's corners, size is added to the parent's: 200 - 20 gives 180
    // across, room for four characters of 40. The eight need two lines.
    const Ref<Text> text = Element<Text>("text", {}, {-20, -30}, bubble->object);
    text->anchor = {{0, 0}, {1, 1}};
    text->font = 40;
    text->text = "去岁丰收仓廪充实";
    Frames(1);
    EXPECT_EQ(text->Width(), 180);
    EXPECT_NEAR(text->Height(), text->PreferredHeight(), 0.1f);
    EXPECT_NEAR(text->Height(), 2 * 48, 1) << "four characters a line";
    EXPECT_NEAR(page->Height(), bubble->Height(), 0.1f);
}

// ---- Pages

TEST(Pages, OnlyTheWebOpens) {
    for (const char *bad :
         {"file:///etc/passwd", "--help", "http://a b", "javascript:alert(1)", "https://", "http://a\nb"})
        Input::OpenPage(bad);
    EXPECT_EQ(Input::OpenedPage(), "");
    Input::OpenPage("HTTPS://example.com/?a=1&b=$(id)");
    EXPECT_EQ(Input::OpenedPage(), "HTTPS://example.com/?a=1&b=$(id)");
}

// ---- Scripts

// Plays a script to its end and gives the error that ended it, or nothing.
std::string PlayScript(const std::string &text) {
    // The process id keeps test runs that go on at the same time from writing each other's script.
    const std::string file =
        (std::filesystem::temp_directory_path() / ("script" + std::to_string(getpid()) + ".play")).string();
    std::ofstream(file) << text;
    const int errors = Log::Errors();
    // At most 6000 steps of a sixtieth, 100 seconds of game time, so a script that hangs fails the
    // check below.
    if (Script::Start(file))
        for (int i = 0; i < 6000 && Script::Running(); ++i) RunSeconds(1.0 / 60);
    std::filesystem::remove(file);
    std::filesystem::remove(std::filesystem::path(file).stem().string() + "-failed.png");
    EXPECT_FALSE(Script::Running());
    if (!Script::Failed()) return "";
    EXPECT_GT(Log::Errors(), errors);
    const std::string &error = Log::LastError();
    const size_t place = error.find(".play:");
    // Cuts out the text after ".play:", which is 6 characters long, up to " (see": "a.play:2: gone
    // (see x)" gives "2: gone", the 14 - 1 - 6 = 7 characters from index 7. Without " (see" the
    // count is huge and substr stops at the end.
    return place == error.npos ? error : error.substr(place + 6, error.find(" (see") - place - 6);
}

TEST(Scripts, PlayAsAPlayerWould) {
    const Ref<Button> start = Noting("start", {0, 300}, {300, 100});
    // The colour marks are left out when the script looks for the text, so "准奏" matches across
    // them.
    Element<Text>("label", {}, {300, 100}, start->object)->text = "<color=jade>准</color>奏";
    start->click.Add([] { NewObject("dialog(Clone)")->Add<Hearer>(); });
    const List list = MakeList(20);
    int asked = 100;
    // Each such query raises the count, so the script sees exactly 100 first and more than 100
    // after that.
    SetScriptDatabase([&](const std::string &sql) { return sql == "SELECT 1" ? std::to_string(asked++) : ""; });
    // The name dialog finds the object called "dialog(Clone)". Row 15 lies below the view until
    // scroll brings it in, and the drag on it is no click, which is why the diary has row15 once.
    EXPECT_EQ(PlayScript(R"(
# A comment, and an empty line.
expect no object dialog
tap "text:准奏"
expect object dialog
wait for dialog
expect row "SELECT 1" 100
expect row "SELECT 1" > 100
call dialog.Note 7
expect field dialog.noted 7
repeat 3
    tap Canvas/view/content/row1
end
scroll row15
tap row15
drag row15 to 540 1200 0.2
wait 0.5
date 2026-12-26 12:00:30
call dialog.Break
expect error "broken"
)"),
              "");
    EXPECT_EQ(Diary(), "start row1 row1 row1 row15");
    const WallClock::Date date = WallClock::Local(WallClock::Now());
    EXPECT_EQ(date.hour * 100 + date.minute, 1200);
    EXPECT_TRUE(Logged("the cup is broken"));
}

// Something in the world that hears of taps, under a camera that has moved and zoomed.
Ref<Hearer> ThingInTheWorld(Vec2 at) {
    const Ref<Object> eye = NewObject("eye");
    eye->tag = "MainCamera";
    eye->Add<Camera>()->size = 5;
    eye->SetPosition(at + Vec2{1, 2});
    const Ref<Object> thing = NewObject("thing");
    thing->SetPosition(at);
    thing->Add<Box>();
    return thing->Add<Hearer>();
}

TEST(Scripts, FailOnTextsThatCannotBeRead) {
    const struct {
        std::string text;
        float font;
        bool fit, wrap;
        // A part of the expected error, or empty where the script must pass.
        std::string flaw;
    } cases[] = {
        {"一马当先", 40, false, true, ""},
        {"一马当先", 20, false, true, "is set at size 20.0"},
        {"一马当先，万马奔腾", 40, true, false, "is set at size 2"},
        {"一马当先，万马奔腾", 40, false, false, "too wide"},
        {"一马当先，万马奔腾", 40, false, true, "too high"},
        {"一马当先万马", 40, true, false, ""},
    };
    // In 200 by 50, four characters at 40 take 160 and fit. Nine take 360: on one line too wide,
    // on two lines of about 48 too high, and shrunk to fit about 22, which is reported as too
    // small. Six shrink to about 33, which passes.
    const Ref<Text> label = Element<Text>("label", {}, {200, 50});
    for (const auto &one : cases) {
        label->text = one.text;
        label->font = one.font;
        label->fit = one.fit;
        label->wrap = one.wrap;
        const std::string failure = PlayScript("wait 1");
        EXPECT_EQ(failure.empty(), one.flaw.empty()) << failure;
        EXPECT_NE(failure.find(one.flaw), failure.npos) << failure;
    }
    EXPECT_TRUE(Logged("Canvas/label"));

    // What is out of sight is not judged, and no mark makes a text too small.
    label->font = 20;
    label->alpha = 0;
    EXPECT_EQ(PlayScript("wait 1"), "");
    label->font = 40;
    label->text = "<size=10>一马</size>";
    // The mark asks for 10, but the text is set no smaller than 28, so two characters take 56.
    EXPECT_NEAR(label->PreferredWidth(), 2 * 28, 1);
}

TEST(Scripts, TapAndDragAtPointsOfTheWorld) {
    const Ref<Hearer> thing = ThingInTheWorld({20, -30});
    EXPECT_EQ(PlayScript("tap world 20.2 -30.1"), "");
    EXPECT_EQ(Diary(), "thing");
    EXPECT_NEAR(Distance(thing->place, {20.2f, -30.1f}), 0, 1e-3);
    RunToEnd(Hand::TapWorld({19.8f, -30}));
    EXPECT_EQ(Diary(), "thing");

    const Ref<Gestures> gestures = NewObject("gestures")->Add<Gestures>();
    Pointer last;
    gestures->ended = [&](const Pointer &pointer) { last = pointer; };
    EXPECT_EQ(PlayScript("drag world 20 -30 to world 22 -27 0.5 2"), "");
    EXPECT_NEAR(Distance(last.world, {22, -27}), 0, 1e-3);
    EXPECT_NEAR(last.held, 2.5, 0.05);

    Noting("cover", {}, {1000, 1000});
    EXPECT_EQ(PlayScript("tap world 20 -30"), "1: world 20 -30 is covered by Canvas/cover");
    EXPECT_EQ(PlayScript("tap world 0 0"), "1: world 0 0 is off the screen");
    EXPECT_TRUE(Logged(".play:"));
}

TEST(Scripts, CompareDatesWithTheirLeadingZeros) {
    EXPECT_EQ(PlayScript("date 2026-03-05 12:00\nexpect date 2026-03-05"), "");
}

TEST(Scripts, PlayAtRandomFromTheSeed) {
    ThingInTheWorld({});
    // On a screen of 1080 by 1920, a blind tap would hit 30 by 30 once in 2304 times, so finding
    // it within 30 seconds asks for taps aimed at elements.
    Noting("small", {400, 800}, {30, 30});
    Noting("quit", {0, 500}, {600, 300});
    const auto play = [](int seed) {
        const double start = Time::UnscaledNow();
        EXPECT_EQ(PlayScript("seed " + std::to_string(seed) + "\nrandom 30 avoid quit"), "");
        EXPECT_NEAR(Time::UnscaledNow() - start, 31, 1.01);
        return Diary();
    };
    const std::string first = play(1);
    EXPECT_NE(first.find("small"), first.npos);
    EXPECT_NE(first.find("thing"), first.npos);
    EXPECT_EQ(first.find("quit"), first.npos);
    // The same seed must repeat the same taps in the same order, though the world has run on
    // since; another seed must not.
    EXPECT_EQ(play(1), first);
    EXPECT_NE(play(2), first);
}

TEST(Scripts, FailWithTheLineAndTheReason) {
    Noting("start", {0, 300}, {300, 100});
    const Ref<Image> cover = Element<Image>("cover", {0, 300}, {600, 600});
    cover->blocks = true;
    Noting("away", {3000, 0}, {100, 100});
    Noting("off", {0, -300}, {100, 100})->SetActive(false);
    const Ref<Text> text = Element<Text>("text", {0, -500}, {300, 100});
    text->text = "朝廷";
    NewObject("hearer")->Add<Hearer>();
    const std::pair<const char *, const char *> cases[] = {
        {"wait 0.1\ntap start", "2: start is covered by Canvas/cover"},
        {"tap away", "1: away is off the screen"},
        {"tap off", "1: off is not active"},
        {"tap nobody", "1: there is no nobody"},
        {"tap text", "1: text takes no taps"},
        {"expect text 挖矿", "1: there is no text \"挖矿\""},
        {"\nexpect no text 朝", "2: there is text \"朝\""},
        {"expect field hearer.noted > 3", "1: hearer.noted is \"0\", not > \"3\""},
        {"call hearer.Break\nwait 1", "1: an error: hearer: the cup is broken"},
        {"call hearer.Break", "1: an error: hearer: the cup is broken"},
        {"expect error nothing", "1: no error says \"nothing\""},
        {"wait for dragon 0.2", "1: dragon did not come"},
        {"type 你好", "1: no input field has the focus"},
        {"repeat 2\nwait 0.1", "2: repeat without end"},
    };
    for (const auto &[script, reason] : cases) EXPECT_EQ(PlayScript(script), reason);
    const std::string unknown = PlayScript("wait 1\ndance");
    EXPECT_TRUE(unknown.starts_with("2: no command dance; there are: call date drag ")) << unknown;
    EXPECT_EQ(Diary(), "");
    EXPECT_TRUE(Logged(".play:"));
    EXPECT_TRUE(Logged("the cup is broken"));
}

}  // namespace
