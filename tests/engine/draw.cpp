/*
 * Checks what the engine shows and how the program around it behaves. Most drawing tests build
 * objects from markup, compose the world into a draw list for a canvas of 1080 by 1920, and then
 * either paint that list and ask for colours at points or count its triangles. The world is
 * shared, so a test that goes through several cases destroys the objects of one before it builds
 * the next. Tests of the program run the game with command line words, and those with a window use
 * SDL's dummy video driver, push events into its queue and read pixels back.
 */
#include <gtest/gtest.h>

#include <SDL.h>
#include <sys/wait.h>
#include <unistd.h>

#include <chrono>
#include <cstdlib>
#include <filesystem>
#include <fstream>
#include <thread>

#include "engine/draw.h"
#include "engine/format.h"
#include "engine/game.h"
#include "engine/input.h"
#include "engine/internal/events.h"
#include "engine/internal/renderer.h"
#include "engine/internal/targets.h"
#include "engine/internal/world.h"
#include "engine/log.h"
#include "engine/pages.h"
#include "engine/resources.h"
#include "engine/time.h"
#include "engine/ui.h"
#include "support/errors.h"

namespace {

constexpr Colour Red{1, 0, 0}, Green{0, 1, 0}, Blue{0, 0, 1};

// What can be seen now, asked by points of the canvas with its middle at (0, 0).
class Seen {
public:
    // "red", "green", "blue", "white", or the number of the colour.
    std::string At(float x, float y) const {
        // The canvas counts upwards from its middle and the rows count downwards from the top: the
        // point (100, 200) is row 760, column 640. The mask drops alpha, and red is the lowest
        // byte.
        const uint32_t pixel = picture.pixels[size_t(960 - int(y)) * 1080 + size_t(540 + int(x))] & 0xFFFFFF;
        for (const auto &[name, value] : {std::pair{"red", 0x0000FFu},
                                          {"green", 0x00FF00u},
                                          {"blue", 0xFF0000u},
                                          {"white", 0xFFFFFFu},
                                          {"black", 0u}})
            if (pixel == value) return name;
        return std::to_string(pixel & 255) + " " + std::to_string(pixel >> 8 & 255) + " " + std::to_string(pixel >> 16);
    }

private:
    // Painted once, when the object is made, so a change to the world needs a new Seen. The last
    // argument asks for a picture that is complete at once, without glyphs still to come.
    Pixmap picture = Paint(Compose(1080, 1920, true));
};

// Builds the objects of a markup text as one tree.
Ref<Object> Build(const std::string &inside) {
    // A number in each name keeps one markup text from replacing the template of another.
    static int count = 0;
    const std::string name = "drawn" + std::to_string(++count);
    Resources::AddTemplates(name + ".xml", inside);
    return Instantiate(name);
}

// ---- Order

struct OrderCase {
    const char *what;
    // Attributes of a red sprite, which is made first, and a green one.
    const char *red, *green, *top;
};

TEST(Draw, SpritesLieInOrder) {
    // In 16 bits the order 70000 would wrap to 4464 and lose against 65000. Each of the other rows
    // sets one rule against a weaker one, such as a higher layer against an order of two million.
    const OrderCase cases[] = {
        {"the younger one", "", "", "green"},
        {"the nearer one", R"(at="0 0 -1")", R"(at="0 0 1")", "red"},
        {"order goes before depth", R"(order="-1" at="0 0 -1")", R"(order="0" at="0 0 1")", "green"},
        {"orders have 32 bits", R"(order="70000")", R"(order="65000")", "red"},
        {"layers go before order", R"(sorting="Effects")", R"(order="2000000")", "red"},
        {"added layers lie on top", R"(sorting="Clouds")", R"(sorting="Top" order="5")", "red"},
    };
    AddSortingLayer("Clouds");
    for (const OrderCase &row : cases) {
        const Ref<Object> both =
            Build(std::string(R"(<Node><Sprite picture="square" size="2 2" colour="#FF0000" )") + row.red +
                  R"(/><Sprite picture="square" size="2 2" colour="#00FF00" )" + row.green + "/></Node>");
        EXPECT_EQ(Seen().At(0, 0), row.top) << row.what;
        Destroy(both);
    }
}

// The orders 100 and 101 count inside the outer group alone. To the outside that group is 1, so
// the green sprite with order 2 covers it. A unit is 100 pixels here: green reaches 100 from the
// middle and red 200, so 150 shows red.
TEST(Draw, AGroupLiesAsOneBetweenOthers) {
    Build(R"(<Node><SortingGroup order="1"/>
                 <Sprite picture="square" size="4 4" colour="#FF0000" order="100"/>
                 <Node><SortingGroup order="101"/><Sprite picture="square" size="1 1" colour="#0000FF" order="-5"/></Node>
             </Node>)");
    Build(R"(<Sprite picture="square" size="2 2" colour="#00FF00" order="2"/>)");
    const Seen seen;
    EXPECT_EQ(seen.At(0, 0), "green");
    EXPECT_EQ(seen.At(150, 0), "red");
    Find("Sprite")->SetActive(false);
    EXPECT_NE(Seen().At(150, 0), "red");
}

// The blue canvas is built first and lies on top by its order alone. Half widths are 50, 150 and
// 250 pixels, so the three points each meet another layer, with the world at the bottom even in
// its highest sorting layer.
TEST(Draw, InterfacesLieAboveTheWorldAndByTheirOrder) {
    Build(R"(<Canvas order="1"><Image picture="square" colour="#0000FF" size="100 100"/></Canvas>)");
    Build(R"(<Canvas><Image picture="square" colour="#00FF00" size="300 300"/></Canvas>)");
    Build(R"(<Sprite picture="square" size="5 5" colour="#FF0000" sorting="Top"/>)");
    const Seen seen;
    EXPECT_EQ(seen.At(0, 0), "blue");
    EXPECT_EQ(seen.At(100, 0), "green");
    EXPECT_EQ(seen.At(200, 0), "red");
}

// ---- Elements

struct ElementCase {
    const char *markup;
    // Points and what is seen there, over white.
    std::vector<std::tuple<float, float, std::string>> seen;
};

// In the second case the parent turns the child's (100, 0) to (0, 100), doubles it and adds its
// own 100, which puts the middle at (100, 200). The size 40 by 20 becomes 40 wide and 80 high, so
// x runs from 80 to 120 and y from 160 to 240. Two opacities of a half leave a quarter of black
// over white: 255 * 0.75 is 191.
TEST(Draw, ElementsLieWhereTheirRectanglesAre) {
    // A quarter of a width of 200 is 50, so the filled part runs from -100 to -50, also when the
    // picture is flipped. The radial fill of 0.3 covers 108 degrees clockwise from the top: (90,
    // -10) lies at about 96 and is in, (50, -50) at 135 and is out.
    const ElementCase cases[] = {
        // Anchors, pivot, and a parent that is turned and scaled.
        {R"(<Image picture="square" colour="#FF0000" anchor="top right" pivot="1 1" size="100 50"/>)",
         {{535, 955, "red"}, {445, 912, "red"}, {435, 955, "white"}, {535, 905, "white"}}},
        {R"(<Rect at="100 0" scale="2" angle="90"><Image picture="square" colour="#FF0000" at="100 0" size="40 20"/></Rect>)",
         {{100, 200, "red"}, {100, 235, "red"}, {115, 200, "red"}, {125, 200, "white"}, {100, 155, "white"}}},
        // Opacity goes down the tree.
        {R"(<Rect alpha="0.5"><Rect alpha="0.5"><Image picture="square" colour="#000000" size="100 100"/></Rect></Rect>)",
         {{0, 0, "191 191 191"}}},
        // Nothing below shows outside, also when it is turned.
        {R"(<Rect clip="true" size="100 100"><Image picture="square" colour="#FF0000" angle="45" size="300 300"/></Rect>)",
         {{45, 45, "red"}, {-45, -45, "red"}, {55, 0, "white"}, {0, -55, "white"}}},
        {R"(<Image picture="square" colour="#FF0000" size="200 100" fill="Left" filled="0.25"/>)",
         {{-60, 0, "red"}, {-45, 0, "white"}}},
        {R"(<Image picture="square" colour="#FF0000" size="200 100" fill="Left" filled="0.25" flipX="true"/>)",
         {{-60, 0, "red"}, {-45, 0, "white"}}},
        {R"(<Image picture="square" colour="#FF0000" size="100 200" fill="Top" filled="0.25"/>)",
         {{0, 60, "red"}, {0, 45, "white"}}},
        {R"(<Image picture="square" colour="#FF0000" size="200 200" fill="Radial" filled="0.3"/>)",
         {{50, 50, "red"}, {90, -10, "red"}, {50, -50, "white"}, {-50, 50, "white"}}},
        // A wide rectangle, a square picture.
        {R"(<Image picture="circle" colour="#FF0000" size="400 100" keepShape="true"/>)",
         {{45, 0, "red"}, {55, 0, "white"}}},
        {R"(<Image picture="circle" colour="#FF0000" size="400 100"/>)", {{190, 0, "red"}}},
    };
    // Gives a white ground, so that points which nothing covers have a known colour.
    Build(R"(<Camera tag="MainCamera" background="white"/>)");
    for (const ElementCase &row : cases) {
        const Ref<Object> canvas = Build(std::string("<Canvas>") + row.markup + "</Canvas>");
        const Seen seen;
        for (const auto &[x, y, colour] : row.seen)
            EXPECT_EQ(seen.At(x, y), colour) << row.markup << " at " << x << " " << y;
        Destroy(canvas);
    }
}

// The corners of a stretched panel stay as they were drawn, and its middle fills the rest.
TEST(Draw, StretchedPicturesKeepTheirCorners) {
    Build(R"(<Camera tag="MainCamera" background="white"/>)");
    const Ref<Object> canvas = Build(R"(<Canvas><Image picture="rounded" colour="#FF0000" size="64 64"/></Canvas>)");
    // This point lies 3 pixels from the left edge and 5 from the top. In the large panel, whose
    // half size is 332 by 232, (-329, 227) lies just as far from its edges, so the two colours
    // must be equal.
    const std::string corner = Seen().At(-29, 27);
    canvas->GetBelow<Image>()->SetSize({664, 464});
    const Seen large;
    EXPECT_EQ(large.At(-329, 227), corner);
    EXPECT_EQ(large.At(-331, 231), "white");
    for (int x = -310; x < 310; x += 7) EXPECT_EQ(large.At(float(x), 0), "red");
}

TEST(Draw, FlashesAndMissingPicturesAreSeen) {
    Build(R"(<Camera tag="MainCamera" background="white"/>)");
    // A flash of 1 replaces the picture's own colour entirely.
    const Ref<Sprite> disc = Build(R"(<Sprite picture="circle" flash="1" flashColour="#0000FF"/>)")->Get<Sprite>();
    EXPECT_EQ(Seen().At(0, 0), "blue");
    disc->flash = 0;
    disc->outline = 10;
    disc->outlineColour = Green;
    // 69 pixels from the middle is outside the disc but within its outline of 10.
    EXPECT_EQ(Seen().At(69, 0), "green");
    // A name without a picture still draws something visible, so that the mistake is noticed on
    // the screen.
    disc->picture = "nobody has drawn this";
    EXPECT_FALSE(Pictures::Exists(disc->picture));
    EXPECT_NE(Seen().At(45, 45), "white");
}

// ---- What is left out

size_t Triangles(bool settled = true) { return Compose(1080, 1920, settled).indices.size() / 3; }

TEST(Draw, WhatReachesIntoTheViewIsDrawnAndNothingElse) {
    // The view ends at x = 5.4.
    const std::pair<const char *, bool> cases[] = {
        {R"(<Sprite picture="square" size="2 2" at="6.3 0"/>)", true},
        {R"(<Sprite picture="square" size="2 2" at="6.5 0"/>)", false},
        {R"(<Sprite picture="square" size="2 2" at="6.5 0" angle="45"/>)", true},
        {R"(<Sprite picture="square" size="2 2" at="7.3 0" pivot="0 0" scale="-1 1"/>)", true},
        {R"(<Sprite picture="circle" at="6.1 0" outline="20"/>)", true},
        {R"(<Node at="100 0"><SortingGroup/><Sprite picture="square" at="-100 0"/></Node>)", true},
        {R"(<Figure at="5.6 0"/>)", true},
        {R"(<Figure at="0 -25" scale="10"/>)", true},
        {R"(<Figure at="20 0"/>)", false},
        {R"(<Sprite picture="square" tiled="true" size="100000 100000" angle="30"/>)", true},
    };
    for (const auto &[markup, drawn] : cases) {
        const Ref<Object> object = Build(markup);
        EXPECT_EQ(Triangles() > 0, drawn) << markup;
        Destroy(object);
    }
}

TEST(Draw, AMeshWithoutTrianglesLeavesNoEmptyBatch) {
    Build("<Mesh/>");
    // Counts batches rather than triangles, since a batch without any would not show in the other
    // number.
    EXPECT_TRUE(Compose(1080, 1920, true).batches.empty());
}

TEST(Draw, TilesFillTheViewAndStayInPlace) {
    Build(R"(<Sprite picture="circle" colour="#FF0000" tiled="true" size="1280 1280"/>)");
    Build(R"(<Camera tag="MainCamera" background="white" at="128 -256"/>)");
    const Seen seen;
    // The points are chosen for tiles of 128 pixels that stay fixed in the world while the camera
    // is elsewhere: these fall inside circles, and the white one below falls on a corner where
    // four tiles meet.
    for (const float x : {-448.f, 64.f, 535.f})
        for (const float y : {-955.f, 64.f, 955.f}) EXPECT_EQ(seen.At(x, y), "red") << x << " " << y;
    EXPECT_EQ(seen.At(-512, 896), "white");
}

TEST(Draw, WhatIsClearOrOffTheScreenIsNotEvenPrepared) {
    const Ref<Object> plain = Build(R"(<Node><Sprite picture="circle"/><Label text="马"/></Node>)");
    // The plain picture and text set the measure and are then already prepared, so what the later
    // objects add to the sheets would come from their clear outlines or from the image beside the
    // screen.
    const size_t triangles = Triangles(), bytes = Sheets::Bytes();
    Destroy(plain);
    Build(R"(<Node><Sprite picture="circle" outline="8" outlineColour="clear"/>
                   <Label text="马" outline="3" outlineColour="clear"/></Node>)");
    Build(R"(<Canvas><Image picture="background_start" at="2000 0" size="1080 1920"/></Canvas>)");
    EXPECT_EQ(Triangles(), triangles);
    EXPECT_EQ(Sheets::Bytes(), bytes);
}

TEST(Draw, ALargeOutlineIsRoundAndCostsLittleMoreThanItsPicture) {
    Build(R"(<Camera tag="MainCamera" background="white"/>)");
    const Ref<Sprite> disc = Build(R"(<Sprite picture="circle" scale="4" outlineColour="#00FF00"/>)")->Get<Sprite>();
    // Prepares the disc itself beforehand, so that the time below is that of the outline.
    Triangles();
    disc->outline = 10;
    const std::clock_t start = std::clock();
    Triangles();
    // std::clock counts the processor time of this process, so waiting doesn't enter. The limit is
    // a tenth of a second.
    EXPECT_LT(std::clock() - start, CLOCKS_PER_SEC / 10);
    const Seen seen;
    for (const float angle : {0.f, 30.f, 45.f, 90.f, 200.f}) {
        // At four times its size the outline, too, is four times as wide. Points at 285 must lie
        // in it and points at 302 beyond it in various directions, which a square outline would
        // fail.
        const Vec2 inside = Turn({285, 0}, angle), outside = Turn({302, 0}, angle);
        EXPECT_EQ(seen.At(inside.x, inside.y), "green") << angle;
        EXPECT_EQ(seen.At(outside.x, outside.y), "white") << angle;
    }
}

// A canvas with a text of 300 different characters, each with its outline.
Ref<Object> PageOfNewCharacters() {
    const Ref<Object> canvas = Build(R"(<Canvas><Text font="50" outline="3" size="1000 1800"/></Canvas>)");
    // Takes 300 neighbouring code points, so that each character needs a glyph of its own.
    for (char32_t c = U'一'; c < U'一' + 300; ++c)
        canvas->GetBelow<Text>()->text += Utf8::FromPoints(std::u32string(1, c));
    return canvas->Child(0);
}

TEST(Draw, NewCharactersComeOverSeveralFramesAndEndAsExactAsAScreenshot) {
    // 300 characters, each with a face and an outline, and two triangles for each of these: 1200.
    constexpr size_t All = 300 * 2 * 2;
    // The first picture of a scene comes complete, so it is spent here, before the page is there.
    Triangles(false);
    const Ref<Object> page = PageOfNewCharacters();
    EXPECT_LT(Triangles(false), All);
    // Goes on until the page is complete; the bound keeps a failure from turning into an endless
    // loop.
    for (int frame = 0; frame < 600 && Triangles(false) < All; ++frame) continue;
    for (const float scale : {0.9f, 0.8f, 0.6f}) {
        page->SetLocalScale({scale, scale, 1});
        EXPECT_EQ(Triangles(false), All) << "the size that exists serves";
    }
    // Gives the glyphs of the exact new size time to arrive. After that, an ordinary frame has to
    // equal the one that is made complete at once.
    for (int frame = 0; frame < 700; ++frame) Triangles(false);
    const DrawList atRest = Compose(1080, 1920, false);
    EXPECT_TRUE(atRest == Compose(1080, 1920, true));
}

// The megabytes that the process holds beside its program files.
double OwnMegabytes() {
    double pages = 0, resident = 0, ofFiles = 0;
    // The first three numbers in statm are pages: the total, those resident, and those of the
    // resident that are shared or backed by files. The total is read just to get past it.
    std::ifstream("/proc/self/statm") >> pages >> resident >> ofFiles;
    return (resident - ofFiles) * double(getpagesize()) / (1 << 20);
}

TEST(Draw, TheMemoryOfASceneGoesBackToTheSystem) {
    Resources::AddTemplates("Bare.xml", R"(<Scene><Sprite picture="circle"/></Scene>)");
    const auto inBareScene = [] {
        World::Get().Enter("Bare");
        Triangles();
        return OwnMegabytes();
    };
    // Measured after the bare scene has been drawn once, so that whatever drawing needs in general
    // is part of the baseline.
    const double before = inBareScene();
    for (int round = 0; round < 3; ++round) {
        Build(R"(<Canvas><Image picture="background_start" size="1080 1920"/></Canvas>)");
        for (int i = 0; i < 10000; ++i) NewObject("thing")->Add<Sprite>();
        Triangles();
        // Shows that the scene really took memory; without that, the check after it would pass for
        // nothing.
        EXPECT_GT(OwnMegabytes(), before + 8);
        EXPECT_LT(inBareScene(), before + 3) << round;
    }
}

TEST(Draw, AScreenshotAndTheFirstPictureOfASceneAreWhole) {
    Triangles(false);
    PageOfNewCharacters();
    EXPECT_EQ(Triangles(true), 1200u);
    Resources::AddTemplates("Bare.xml", "<Scene/>");
    World::Get().Enter("Bare");
    // Glyphs of size 50 exist from the page before. Another size makes them new again, so that the
    // unsettled picture has something to miss.
    PageOfNewCharacters()->Get<Text>()->font = 45;
    const DrawList first = Compose(1080, 1920, false);
    EXPECT_TRUE(first == Compose(1080, 1920, true));
}

// ---- Texts

std::vector<std::string> Lines(const std::string &text, float width) {
    std::vector<std::string> lines;
    // At font size 10 a Chinese character is 10 wide, so a width of 40 holds four. A width of 0
    // sets no limit.
    const TextLayout &layout = LayOut(text, 10, width, 1);
    for (const TextLayout::Line &line : layout.lines) {
        lines.emplace_back();
        for (int i = line.first; i < line.first + line.count; ++i) {
            const char32_t c = layout.glyphs[size_t(i)].character;
            // Writes the character back as UTF-8: one byte below 128, else three, which is right
            // from U+0800 to U+FFFF and so for the characters used here.
            lines.back() += c < 128
                                ? std::string(1, char(c))
                                : std::string{char(0xE0 | c >> 12), char(0x80 | (c >> 6 & 63)), char(0x80 | (c & 63))};
        }
    }
    return lines;
}

TEST(Texts, BreakWhereReadersExpectIt) {
    using List = std::vector<std::string>;
    EXPECT_EQ(Lines("一马当先万马奔腾", 40), (List{"一马当先", "万马奔腾"}));
    // No closing mark begins a line and no opening one ends it.
    EXPECT_EQ(Lines("一马当先，万马", 40), (List{"一马当", "先，万马"}));
    // Four characters would fit, but the opening mark would then end the line, so it moves down
    // with its word.
    EXPECT_EQ(Lines("一马当《先》", 40), (List{"一马当", "《先》"}));
    // The comma inside a number is no place to break, though one between words is.
    EXPECT_EQ(Lines("得钱币3,200", 50), (List{"得钱币", "3,200"}));
    // The blank at the break stays at the end of its line and doesn't begin the next.
    EXPECT_EQ(Lines("hello wide world", 60), (List{"hello wide ", "world"}));
    // What fits nowhere is cut, and marks take no room.
    EXPECT_EQ(Lines("wwwwwwwwwwwwwwwwwwww", 50).size(), 4u);
    // A br mark, a backslash followed by n, and a real line break all begin a line. <5> is no
    // known mark and stays as text.
    EXPECT_EQ(Lines("<b>一</b><color=red>马</color><br>当\\n先\n<5>", 0), (List{"一马", "当", "先", "<5>"}));
    EXPECT_EQ(Lines("甲\n\n乙", 0), (List{"甲", "", "乙"}));
}

TEST(Texts, KnowTheirSizeAtOnce) {
    const Ref<Text> text = Build(R"(<Canvas><Text text="成语" font="40" size="90 100"/></Canvas>)")->GetBelow<Text>();
    EXPECT_NEAR(text->PreferredWidth(), 80, 0.1f);
    EXPECT_NEAR(text->PreferredWidth(), GlyphAdvance(U'成', 40) + GlyphAdvance(U'语', 40), 0.1f);
    const float line = text->PreferredHeight();
    text->text = "成语<size=80>大</size>";
    // The preferred width ignores wrapping: 40 + 40 + 80. The height does wrap at the width of 90,
    // which sends the large character to a second line. No frame passes between the change and the
    // question.
    EXPECT_NEAR(text->PreferredWidth(), 160, 0.1f);
    EXPECT_NEAR(text->PreferredHeight(), line * 3, 0.1f) << "a wrapped second line of twice the height";
    const Ref<Label> label = Build(R"(<Label text="成语接龙" font="0.5" width="1"/>)")->Get<Label>();
    EXPECT_NEAR(label->PreferredSize().x, 1, 0.01f);
    // Two characters of half a unit fill the width of 1, so four make two lines of 0.6 each.
    EXPECT_NEAR(label->PreferredSize().y, 1.2f, 0.01f);
}

// ---- What moves

TEST(Particles, AreBornWhereTheirMakerPutsThem) {
    Random::Seed(5);
    // Notes the first number of seed 5 and seeds again. If the particles drew from the same
    // generator, the last line of the test would get a later number.
    const uint64_t first = Random::Bits();
    Random::Seed(5);
    const Ref<Particles> sparks = Build(R"(<Particles burst="5" life="0.5 0.5" speed="0 0"/>)")->Get<Particles>();
    sparks->SetPosition({3, 4});
    World::Get().Frame();
    ASSERT_EQ(sparks->bits.size(), 5u);
    EXPECT_EQ(sparks->bits[0].place, (Vec2{3, 4}));
    sparks->SetPosition({0, 0});
    World::Get().Frame();
    EXPECT_EQ(sparks->bits[0].place, (Vec2{3, 4})) << "they stay behind";
    RunSeconds(0.5);
    EXPECT_FALSE(sparks->IsPlaying());
    EXPECT_EQ(Random::Bits(), first) << "the game's own random numbers are untouched";
}

TEST(Trails, BeginAnewWhenTheyAreReused) {
    const Ref<Trail> trail = Build("<Trail/>")->Get<Trail>();
    for (int i = 0; i < 5; ++i) {
        trail->SetPosition({float(i), 0});
        World::Get().Frame();
    }
    EXPECT_EQ(trail->points.size(), 5u);
    // Switching off must drop the five points, or the next frame would draw a streak from x = 4
    // across to 100.
    trail->SetActive(false);
    trail->SetPosition({100, 0});
    trail->SetActive(true);
    World::Get().Frame();
    EXPECT_EQ(trail->points.size(), 1u);
    trail->SetPosition({101, 0});
    RunSeconds(1);
    EXPECT_EQ(trail->points.size(), 1u) << "old points go";
}

TEST(Cameras, ASpriteOnACanvasOfWorldUnitsIsAsLargeAsOnAnyOther) {
    Build(R"(<Canvas unit="100"><Rect><Sprite picture="square" colour="#FF0000" size="2 2"/></Rect></Canvas>)");
    const Seen seen;
    // The sprite is two units wide and the canvas has 100 pixels to the unit, so its edge lies at
    // 100, between the two points.
    EXPECT_EQ(seen.At(90, 90), "red");
    EXPECT_NE(seen.At(110, 110), "red");
}

TEST(Cameras, ConvertBetweenScreenWorldAndCanvas) {
    const Ref<Camera> camera = Build(R"(<Camera tag="MainCamera" size="4.8" at="10 20"/>)")->Get<Camera>();
    EXPECT_EQ(Camera::ScreenToWorld({540, 960}), (Vec2{10, 20}));
    // The camera's size is half its height: 960 / 4.8 gives 200 pixels to the unit, so one unit to
    // the right of the middle is 540 + 200. The width of 1080 is then 5.4 units.
    EXPECT_EQ(Camera::WorldToScreen({11, 20}), (Vec2{740, 960}));
    EXPECT_NEAR(camera->View().Width(), 5.4f, 1e-4f);
    const Ref<Object> canvas =
        Build(R"(<Canvas unit="100"><Image picture="square" colour="#FF0000" size="20 20"/></Canvas>)");
    canvas->name = "Canvas";
    // Sizes still count in pixels there, places in units.
    const Ref<Object> image = canvas->Child(0);
    // One unit from the camera is 200 pixels on the screen, and on a canvas with 100 pixels to the
    // unit that is 2. The same place reads 2 as a position and 200 in the rectangle.
    image->SetPosition(Camera::WorldToCanvas({11, 21}));
    EXPECT_NEAR(image->Position().x, 2, 1e-4f);
    EXPECT_NEAR(image->GetRect()->at.x, 200, 1e-2f);
    const Seen seen;
    EXPECT_EQ(seen.At(200, 200), "red");
    EXPECT_NE(seen.At(215, 200), "red");

    const Ref<Object> hero = NewObject("hero");
    hero->SetPosition({0, 0});
    camera->follow = hero;
    camera->pull = 0.5f;
    World::Get().Frame();
    // A pull of 0.5 takes half of the remaining way in the frame, from (10, 20) towards (0, 0).
    EXPECT_EQ(camera->Position().xy(), (Vec2{5, 10}));
    camera->Shake(0.1f, 1);
    World::Get().Frame();
    // The shake is held apart from the position and has to return to exactly zero, so that it
    // leaves no drift behind.
    EXPECT_NE(camera->shakeOffset, Vec2{});
    RunSeconds(0.2);
    EXPECT_EQ(camera->shakeOffset, Vec2{});
}

TEST(Cameras, TurnedAndTiltedTheyDrawCullAndPickAlike) {
    const Ref<Camera> camera = Build(R"(<Camera tag="MainCamera" background="white" at="10 20"/>)")->Get<Camera>();
    const Ref<Object> thing = Build(R"(<Sprite picture="square" colour="#FF0000" size="1 1"><Box/></Sprite>)");
    struct Case {
        float angle, tilt;
        // From the camera in units, and from the middle of the screen in pixels. Only the first is in a plain view.
        Vec2 way, shown;
    };
    // A camera turned by 30 degrees shows the world turned back by 30: 4 units up become (400 sin
    // 30, 400 cos 30), or (200, 346.4). A tilt of 60 halves the height, as cos 60 is 0.5, so 18
    // units appear as 900 pixels.
    const Case cases[] = {{30, 0, {0, 4}, {200, 346.4f}},
                          {90, 0, {9, 0}, {0, -900}},
                          {0, 60, {2, 18}, {200, 900}},
                          {-90, 60, {18, 2}, {-200, 900}}};
    for (const Case &row : cases) {
        SCOPED_TRACE(row.angle + row.tilt);
        camera->object->SetAngle(row.angle);
        camera->tilt = row.tilt;
        thing->SetPosition(camera->Position().xy() + row.way);
        const Vec2 screen = Canvas::Screen / 2 + row.shown;
        EXPECT_EQ(Seen().At(row.shown.x, row.shown.y), "red");
        EXPECT_NEAR(Distance(Camera::WorldToScreen(thing->Position()), screen), 0, 0.1f);
        EXPECT_NEAR(Distance(Camera::ScreenToWorld(screen), thing->Position()), 0, 0.001f);
        EXPECT_TRUE(camera->View().Contains(thing->Position()));
        const Area aimedAt = Targets::AreaOf(*thing);
        // The unit square is 100 pixels wide, and tilting by 60 leaves 25 above its middle, so an
        // offset of 20 is still inside. Turned by 30, its surrounding area is about 137 wide,
        // still below 150.
        EXPECT_TRUE(aimedAt.Contains(screen + Vec2{45, 20}) && aimedAt.Width() < 150);
    }
}

// ---- The program

int Play(std::vector<std::string> words, const std::function<void()> &start = {}) {
    // The first argument is by custom the program's name. It goes in before the pointers are
    // taken, since inserting moves the strings, and words lives until RunGame returns the exit
    // code.
    words.insert(words.begin(), "game");
    std::vector<char *> arguments;
    for (std::string &word : words) arguments.push_back(word.data());
    return RunGame(int(arguments.size()), arguments.data(), "DrawDialog", start);
}

TEST(Game, RefusesWhatItDoesNotKnow) {
    // Exit code 2 stands for command line words that make no sense, 1 for a run that could not do
    // what was asked.
    EXPECT_EQ(Play({"--headles"}), 2);
    EXPECT_EQ(Play({"--seconds"}), 2);
    EXPECT_EQ(Play({"--seconds", "soon"}), 2);
    EXPECT_EQ(Play({"--headless", "--scene", "Nowhere"}), 1);
    EXPECT_TRUE(Logged("no scene Nowhere"));
}

TEST(Game, TellsItsOptions) {
    testing::internal::CaptureStdout();
    EXPECT_EQ(Play({"--help"}), 0);
    EXPECT_NE(testing::internal::GetCapturedStdout().find("--headless"), std::string::npos);
}

TEST(Game, PlaysAloneAndTakesAPicture) {
    const std::string folder = testing::TempDir() + "drawn_game", file = folder + "/shots/end.png";
    std::filesystem::remove_all(folder);
    // The clock may have run on in earlier tests, so the difference is what counts.
    const double before = Time::UnscaledNow();
    EXPECT_EQ(Play({"--headless", "--seconds", "2", "--shot", file, "--data", folder}), 0);
    EXPECT_NEAR(Time::UnscaledNow() - before, 2, 0.01);
    EXPECT_GT(std::filesystem::file_size(file), 20000u);
    // The same date on every machine.
    const WallClock::Date date = WallClock::Local(WallClock::Now());
    EXPECT_EQ(date.hour, 12);
    EXPECT_EQ(date.year, 2026);
    // /dev/null is not a folder, so no file can be made below it and the run ends with 1.
    EXPECT_EQ(Play({"--headless", "--seconds", "5", "--shot", "/dev/null/no.png", "--data", folder}), 1);
    std::filesystem::remove_all(folder);
    EXPECT_TRUE(Logged("cannot write"));
}

TEST(Game, KeepsToRealTimeInAWindow) {
    setenv("SDL_VIDEODRIVER", "dummy", 1);
    const auto before = std::chrono::steady_clock::now();
    EXPECT_EQ(Play({"--seconds", "0.5", "--data", testing::TempDir() + "drawn_window"}), 0);
    const double passed = std::chrono::duration<double>(std::chrono::steady_clock::now() - before).count();
    // Has a lower bound alone: a slow machine may take longer, but the game must not rush through
    // its half second.
    EXPECT_GT(passed, 0.45);
    EXPECT_NEAR(Time::UnscaledNow(), 0.5, 0.001);
}

// Tells the game what has happened to its window.
void PushWindowEvent(SDL_WindowEventID what) {
    SDL_Event event{};
    event.type = SDL_WINDOWEVENT;
    event.window.event = uint8_t(what);
    SDL_PushEvent(&event);
}

TEST(Game, StandsStillWhileItsWindowIsMinimised) {
    setenv("SDL_VIDEODRIVER", "dummy", 1);
    std::thread player;
    int64_t framesMeanwhile = -1;
    const auto minimise = [&] {
        // Takes the events that opening the window has left, so that none of them comes after the
        // one pushed next.
        Window::Poll();
        PushWindowEvent(SDL_WINDOWEVENT_MINIMIZED);
        // The game loop holds this thread until the time is up, so another one has to wake the
        // window. It notes the frame count just before that.
        player = std::thread([&] {
            std::this_thread::sleep_for(std::chrono::milliseconds(700));
            framesMeanwhile = Time::FrameCount();
            PushWindowEvent(SDL_WINDOWEVENT_RESTORED);
        });
    };
    EXPECT_EQ(Play({"--seconds", "0.1", "--data", testing::TempDir() + "drawn_minimised"}, minimise), 0);
    // Must come before the check: it ends the thread that writes framesMeanwhile.
    player.join();
    EXPECT_EQ(framesMeanwhile, 0);
    // 0.1 seconds at 60 frames a second; the time spent minimised adds none.
    EXPECT_EQ(Time::FrameCount(), 6);
}

TEST(Window, PaintsOnlyWhatHasChanged) {
    setenv("SDL_VIDEODRIVER", "dummy", 1);
    ASSERT_TRUE(Window::Open());
    const Ref<Object> square = Build(R"(<Sprite picture="square" size="100 100" colour="#FF0000"/>)");
    SDL_Renderer *renderer = SDL_GetRenderer(SDL_GetWindowFromID(1));
    // Wipes the window behind the game's back, and says whether the game paints over that.
    const auto paints = [&] {
        Window::Poll();
        // Black is the sign that nothing was painted. The sprite is far larger than the view, so a
        // painted window has red at the pixel that is read.
        SDL_SetRenderDrawColor(renderer, 0, 0, 0, 255);
        SDL_RenderClear(renderer);
        Window::Show();
        uint32_t pixel = 0;
        const SDL_Rect one{100, 100, 1, 1};
        SDL_RenderReadPixels(renderer, &one, SDL_PIXELFORMAT_RGBA32, &pixel, 4);
        return (pixel & 0xFFFFFF) != 0;
    };
    EXPECT_TRUE(paints());
    EXPECT_FALSE(paints());
    square->Get<Sprite>()->colour = Green;
    EXPECT_TRUE(paints());
    // The system says that the window's content was lost, so one full painting is due though
    // nothing has changed in the world, and no second one after it.
    PushWindowEvent(SDL_WINDOWEVENT_EXPOSED);
    EXPECT_TRUE(paints());
    EXPECT_FALSE(paints());
    Window::Close();
}

// Clicks the middle of the window; 2 is the second click of a double click.
void ClickInWindow(uint8_t clicks) {
    SDL_Event event{};
    // Puts the window's size into the event's own coordinates and halves them below, which gives
    // the middle.
    SDL_GetWindowSize(SDL_GetWindowFromID(1), &event.button.x, &event.button.y);
    event.button.x /= 2;
    event.button.y /= 2;
    event.button.button = SDL_BUTTON_LEFT;
    event.button.clicks = clicks;
    for (const uint32_t type : {SDL_MOUSEBUTTONDOWN, SDL_MOUSEBUTTONUP}) {
        event.type = type;
        SDL_PushEvent(&event);
        Window::Poll();
        // Press and release each get a frame, so that the world sees the button go down before it
        // comes up.
        World::Get().Frame();
    }
}

TEST(Window, ADoubleClickStaysWithTheButtonThatItBeganOn) {
    setenv("SDL_VIDEODRIVER", "dummy", 1);
    ASSERT_TRUE(Window::Open());
    const Ref<Object> canvas =
        Build(R"(<Canvas><Button name="door" size="200 200"/><Button name="agree" size="200 200"/></Canvas>)");
    const Ref<Object> door = canvas->Children()[0], agree = canvas->Children()[1];
    int entered = 0;
    door->Get<Button>()->click.Add([&] { ++entered; });
    agree->Get<Button>()->click.Add([&] { agree->SetActive(false); });
    // Hits agree, which lies over door and hides itself. The second click then meets door, but
    // belongs to a double click that began on agree and is not counted.
    ClickInWindow(1);
    ClickInWindow(2);
    EXPECT_FALSE(agree->IsActive());
    EXPECT_EQ(entered, 0);
    // A button that stays takes every click of a quick row.
    ClickInWindow(3);
    ClickInWindow(4);
    EXPECT_EQ(entered, 2);
    Window::Close();
}

TEST(Window, APageThatNoBrowserOpensIsTold) {
    setenv("SDL_VIDEODRIVER", "dummy", 1);
    ASSERT_TRUE(Window::Open());
    const std::string folder = testing::TempDir() + "opener" + std::to_string(getpid());
    // The search path holds one folder that doesn't exist yet, so the first page finds no opener
    // at all.
    setenv("PATH", folder.c_str(), 1);
    std::string told;
    onPageNotOpened.Replace([&](const std::string &address) { told += address + " "; });
    Input::OpenPage("http://no.opener");
    Resources::WriteFile(folder + "/xdg-open", "#!/bin/sh\n[ \"$1\" = http://good ]\n");
    std::filesystem::permissions(folder + "/xdg-open", std::filesystem::perms::owner_all);
    for (const char *address : {"http://good", "http://no.browser"}) {
        Input::OpenPage(address);
        siginfo_t ended;
        // Waits until the opener has ended but leaves its result in place, so that the game itself
        // can collect it in the next frame.
        waitid(P_ALL, 0, &ended, WEXITED | WNOWAIT);
        World::Get().Frame();
    }
    EXPECT_EQ(told, "http://no.opener http://no.browser ");
    std::filesystem::remove_all(folder);
    Window::Close();
}

// A window of a shape of its own: the game stands in its middle, and taps find their place.
TEST(Window, ShowsTheGameAndHandsOnTaps) {
    setenv("SDL_VIDEODRIVER", "dummy", 1);
    ASSERT_TRUE(Window::Open());
    SDL_Window *window = SDL_GetWindowFromID(1);
    // The game fits by height at half its size, 540 by 960, which leaves 100 pixels on either
    // side.
    SDL_SetWindowSize(window, 740, 960);
    Build(
        R"(<Canvas><Image picture="square" colour="#FF0000" anchor="bottom left" pivot="0 0" size="200 200"/></Canvas>)");
    Window::Poll();
    Window::Show();
    SDL_Renderer *renderer = SDL_GetRenderer(window);
    // Makes the pixels read below count from the corner of the window and not from that of the
    // game.
    SDL_RenderSetViewport(renderer, nullptr);
    const auto pixel = [&](int x, int y) {
        uint32_t value = 0;
        const SDL_Rect one{x, y, 1, 1};
        SDL_RenderReadPixels(renderer, &one, SDL_PIXELFORMAT_RGBA32, &value, 4);
        return value & 0xFFFFFF;
    };
    EXPECT_EQ(pixel(90, 950), 0u) << "beside the game";
    // The image of 200 by 200 appears as 100 by 100, from x = 100 to 200 and over the lowest 100
    // rows, from 860 to 960.
    EXPECT_EQ(pixel(110, 950), 0x0000FFu);
    EXPECT_EQ(pixel(195, 865), 0x0000FFu);
    EXPECT_NE(pixel(205, 950), 0x0000FFu);

    SDL_Event event{};
    event.type = SDL_MOUSEBUTTONDOWN;
    event.button.button = SDL_BUTTON_LEFT;
    // 270 pixels into the game are 540 on the canvas. 240 from the top are 480 there, and as
    // screen places count from the bottom, y is 1920 - 480 = 1440.
    event.button.x = 100 + 270;
    event.button.y = 240;
    SDL_PushEvent(&event);
    event = {};
    event.type = SDL_KEYDOWN;
    event.key.keysym.sym = SDLK_LEFT;
    SDL_PushEvent(&event);
    // One call takes both waiting events. It returns true until the window is asked to close, as
    // happens at the end.
    EXPECT_TRUE(Window::Poll());
    World::Get().Frame();
    ASSERT_EQ(Input::Touches().size(), 1u);
    EXPECT_EQ(Input::Touches()[0].screen, (Vec2{540, 1440}));
    EXPECT_TRUE(Input::Key("left"));
    event = {};
    event.type = SDL_QUIT;
    SDL_PushEvent(&event);
    EXPECT_FALSE(Window::Poll());
    Window::Close();
}

}  // namespace
