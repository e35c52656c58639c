/*
 * Fences in the hero with a rectangle or a circle, in one of two ways. Display lays BlockFrame
 * blocks at once as children of the frame, each with its own damage and its own delay before it
 * looks solid. Show only places a flash and starts routines, which wait 2 seconds and then add
 * plain pieces without damage. Both ways write zoom, and rectangles of both use offset. Encloses
 * relies on halfSize and circleRadius, which only the block builders behind Display set.
 */
#include "foundation/assets/BlockFormationFrame.h"

#include <cmath>

#include "engine/tween.h"
#include "foundation/ModeHooks.h"
#include "foundation/ui/Timer.h"
#include "foundation/util/AppConstant.h"

namespace Orvane::Game::Lumbrell {

COMPONENT(BlockFrame);
COMPONENT(BlockFormationFrame);

using Type = Hero::BlockFormationType;
using Material = Hero::BlockFormationMaterialType;

namespace {

// Blocks turn solid, and pieces come, this long after the warning.
constexpr float SolidAfter = 2;

// Whether a fence is round.
bool IsCircle(Type type) { return type >= Type::RailFitCircle8; }
// The families of materials, each of which has a piece of its own.
bool IsThinStone(Material material) { return material == Material::Stone1 || material == Material::Stone2; }
bool IsStone(Material material) { return material >= Material::Stone1 && material <= Material::Stone5; }
bool IsWood(Material material) { return material >= Material::Wood1 && material <= Material::Wood3; }
bool IsIron(Material material) { return material >= Material::Iron1 && material <= Material::Iron3; }

// A point of the circle; the last one stops a little short of a full turn.
Vec3 OnCircle(int step, int k, float radius) {
    // Degrees become radians: with step 10, k = 9 gives 90 degrees or 1.57, so radius 8 puts the
    // point almost straight above the centre.
    const float angle = float(step * k) * 3.14f / 180;
    return {radius * std::cos(angle), radius * std::sin(angle)};
}

}  // namespace

// ---- One block

void BlockFrame::FirstFrame() {
    particleObj->SetActive(true);
    stroneObj->SetActive(false);
    Timer::Schedule(this, SolidAfter, [this] { stroneObj->SetActive(true); });
}

void BlockFrame::Display() {
    // The tween drives whichever setting propertyName names. Done puts it back to 0, so that no
    // flash colour stays on the block.
    Tweens::Value(
        this, [] { return 0.f; }, [this](float value) { SetProperty(propertyName, value); }, 0.5f, 0.3f)
        .Ease(Ease::Linear)
        .Loops(2)
        .Unscaled()
        .Done([this] { SetProperty(propertyName, 0); });
}

// Zero or less leaves atk as it was, so the block keeps the damage it came with.
void BlockFrame::Display(float damage) {
    if (damage > 0) atk = damage;
}

void BlockFrame::SetFade(float faded) {
    // The loop walks a copy, so the writes of SetProperty do not touch what is being walked. A
    // faded of 1 gives _AddColorFade 1, _Hue 0.5, _Brightness 3, _Contrast 2.5 and _Saturation 0.
    for (const auto &[name, value] : std::map(material)) {
        // _EnableAddColorFade also ends in "Fade"; the second test keeps it at its own value.
        if (name.ends_with("Fade") && !name.starts_with("_Enable")) SetProperty(name, faded);
        else if (name == "_Hue") SetProperty(name, faded - 0.5f);
        else if (name == "_Brightness") SetProperty(name, 2 * faded + 1);
        else if (name == "_Contrast") SetProperty(name, 1.5f * faded + 1);
        else if (name == "_Saturation") SetProperty(name, 1 - faded);
    }
}

// Of the settings only the added colour is drawn.
void BlockFrame::SetProperty(const std::string &name, float value) {
    // A name that is not in the map yet is added, and from then on SetFade walks it too.
    material[name] = value;
    if (name == "_AddColorFade" && sr_stone) sr_stone->flash = value;
}

// ---- The frame

void BlockFormationFrame::Display(Type formation_type, Material formation_mat, float formation_atk) {
    // A type in neither range, such as RailFitTop0, lays no blocks here.
    if (formation_type >= Type::RailFitMiddle0 && formation_type <= Type::RailFitMiddle6)
        CresteRailSquare(formation_type, formation_mat, formation_atk);
    if (formation_type >= Type::RailFitCircle8 && formation_type <= Type::RailFitCircle12)
        CreateRailFitCircle(formation_type, formation_mat, formation_atk);
}

Ref<BlockFrame> BlockFormationFrame::GetFrameMat(Material materialType) {
    // Every material but Wood1 and Wood2 gets the stone block, even Wood3 and iron. AddPiece
    // chooses differently.
    return Make<BlockFrame>(materialType == Material::Wood2   ? "BlockFrameWood2"
                            : materialType == Material::Wood1 ? "BlockFrameWood1"
                                                              : "BlockFrameStone");
}

void BlockFormationFrame::AddBlock(Material material, Vec3 place, float damage) {
    const Ref<BlockFrame> block = GetFrameMat(material);
    if (!block) return;
    // The parent comes first, because the place is counted from the frame.
    block->object->SetParent(object);
    block->object->SetLocalPosition(place);
    block->Display(damage);
}

void BlockFormationFrame::CresteRailSquare(Type formation_type, Material materialType, float formation_atk) {
    // The distance from RailFitMiddle0 is the growth: RailFitMiddle3 gives 3, one more block
    // outwards on each side per step.
    zoom = int(formation_type) - int(Type::RailFitMiddle0);
    // The fraction of the screen size is cut off before zoom is added. With sizes of 5 and 9 and a
    // zoom of 1, w is 6 and h is 10: rows lie at y = -8 and 8, columns at x = -6 and 6.
    const int w = int(AppConfig::screenX) + zoom, h = int(AppConfig::screenY) + zoom;
    object->SetLocalPosition({0, float(offset)});
    // These must match the lines on which the loops below put the blocks, or Encloses would judge
    // by another border.
    halfSize = {float(w), float(h - 2)};
    for (int x = -w; x <= w; ++x)
        for (const int y : {2 - h, h - 2}) AddBlock(materialType, Vec3(float(x), float(y)), formation_atk);
    // The lower corners get a second block, the upper ones don't.
    for (int y = 2 - h; y <= h - 3; ++y)
        for (const int x : {w, -w}) AddBlock(materialType, Vec3(float(x), float(y)), formation_atk);
}

void BlockFormationFrame::CreateRailFitCircle(Type formation_type, Material materialType, float formation_atk) {
    // The blocks hang on the frame, so the circle stays where the hero stood at this moment.
    object->SetPosition(ModeHooks::heroPosition());
    // RailFitCircle8 gives step 10, radius 8 and 36 blocks; RailFitCircle10 gives 8, 10 and 45;
    // RailFitCircle12 gives 6, 12 and 60. A larger circle needs the smaller step to keep its gaps
    // narrow.
    const int size = int(formation_type) - int(Type::RailFitCircle8), step = 10 - 2 * size;
    circleRadius = float(8 + 2 * size);
    for (int k = 0; k < 360 / step; ++k) AddBlock(materialType, OnCircle(step, k, circleRadius), formation_atk);
}

bool BlockFormationFrame::Encloses(Vec2 place) const {
    const Vec2 away = place - Position().xy();
    // The shape that was not laid has size 0, and its strict comparison can never hold, so no flag
    // for the shape is needed. A place exactly on the line counts as outside: with radius 8, a
    // distance of 7.9 is in and 8 is not.
    return away.Length() < circleRadius || (std::abs(away.x) < halfSize.x && std::abs(away.y) < halfSize.y);
}

// ---- The same from single pieces, announced by a flash

void BlockFormationFrame::Show(Type formation_type, Material formation_mat) {
    constexpr int Shift = 10;
    if (IsThinStone(formation_mat)) fillnum = 0.5f;
    if (IsCircle(formation_type)) return ShowCircle(formation_type, formation_mat);
    // The last digit is the growth for the middle, top and bottom types alike: 813 gives 3.
    zoom = int(formation_type) % 10;
    // Circles have returned above; their numbers are higher still and would pass as bottom types
    // here. Middle types leave offset untouched.
    if (formation_type >= Type::RailFitTop0) offset = formation_type >= Type::RailFitBottom0 ? -Shift : Shift;
    ShowRectangle(formation_type, formation_mat);
}

void BlockFormationFrame::ShowCircle(Type type, Material material) {
    const Vec3 hero = ModeHooks::heroPosition();
    Run(CirclePieces(type, material));
    if (const Ref<Object> flash = Instantiate("Prefab/_frame/MagicZoneYellow")) {
        const float size = type == Type::RailFitCircle8 ? 1 : type == Type::RailFitCircle10 ? 1.5f : 0;
        flash->SetLocalPosition({hero.x, hero.y + 0.47f, 1});
        flash->SetLocalScale({size, 1, size});
        Destroy(flash, SolidAfter);
    }
    object->SetLocalPosition({hero.x, hero.y, 1});
}

void BlockFormationFrame::ShowRectangle(Type type, Material material) {
    // The interval counts twice: it scales the number of pieces here and spaces them in
    // BorderPiece. A screenX of 6 with interval 1.5 and zoom 1 gives 10 columns, from 7.5 left of
    // the hero to 6 right.
    const int width = zoom + int(AppConfig::screenX * interval), height = zoom + int(AppConfig::screenY * interval);
    for (int i = 0; i < width; ++i)
        for (int j = 0; j < height; ++j) {
            // Corners count as sides, so they get a standing piece, and only one.
            const bool side = i == 0 || i == width - 1;
            if (side || j == 0 || j == height - 1) Run(BorderPiece(material, side, i, j, width, height));
        }
    if (const Ref<Object> flash = Instantiate("Prefab/_frame/FrameFlash")) {
        static constexpr Vec2 Sizes[] = {{1.2f, 1.2f}, {1.4f, 1.3f},  {1.4f, 1.3f}, {1.5f, 1.4f},
                                         {1.5f, 1.4f}, {1.8f, 1.55f}, {1.9f, 1.6f}};
        // Sizes has seven entries for a zoom of 0 to 6. This check keeps the index within them.
        const bool isCentred = type >= Type::RailFitMiddle0 && type <= Type::RailFitMiddle6;
        const Vec2 shift = IsThinStone(material) ? Vec2{-1.83f, 0.25f} : Vec2{-0.88f, -0.69f};
        const Vec3 hero = ModeHooks::heroPosition();
        flash->SetLocalScale({isCentred ? Sizes[zoom] : Vec2{1, 1}, 1});
        flash->SetLocalPosition({fillnum + shift.x + hero.x, shift.y + hero.y - fillnum});
    }
    object->SetLocalPosition({0, float(offset)});
}

// The piece of a material for a standing or a lying border; nothing for a material without one.
Ref<Object> BlockFormationFrame::AddPiece(Material material, bool vertical) {
    // The order matters: IsStone also holds for Stone1 and Stone2, so the thin kind must be asked
    // first. Only wood has separate templates for standing and lying; the callers turn the others.
    const char *const path = IsThinStone(material) ? "Prefab/_frame/stone2"
                             : IsStone(material)   ? "Prefab/_frame/stone"
                             : IsIron(material)    ? "Prefab/_frame/iron"
                             : !IsWood(material)   ? nullptr
                             : vertical            ? "Prefab/_frame/woodV"
                                                   : "Prefab/_frame/woodH";
    const Ref<Object> piece = path ? Instantiate(path) : Ref<Object>();
    if (piece && IsThinStone(material)) piece->SetLocalScale({1, 0.6f, 1});
    return piece;
}

Routine BlockFormationFrame::BorderPiece(Material material, bool vertical, int i, int j, int width, int height) {
    co_await SolidAfter;
    const Ref<Object> piece = AddPiece(material, vertical);
    if (!piece) co_return;
    // The hero's place is read after the wait, so the border forms around where the hero is then,
    // not where the flash was placed.
    const Vec3 hero = ModeHooks::heroPosition();
    const float shift = vertical ? fillnum : 0;
    // Iron is turned when it lies, wood and stone when they stand.
    if (vertical != IsIron(material)) piece->SetAngle(90);
    piece->SetPosition({shift + hero.x + interval * (float(i) - float(width) / 2),
                        shift + hero.y + interval * (float(j) - float(height) / 2), 1});
    piece->SetParent(object);
}

Routine BlockFormationFrame::CirclePieces(Type type, Material material) {
    co_await SolidAfter;
    // These numbers differ from those of CreateRailFitCircle: RailFitCircle10 gives 60 pieces at
    // radius 12 here, but 45 blocks at radius 10 there.
    const int step = type == Type::RailFitCircle8 ? 10 : type == Type::RailFitCircle10 ? 6 : 5;
    const float radius = type == Type::RailFitCircle10 ? 12 : 8;
    const Vec3 hero = ModeHooks::heroPosition();
    for (int k = 0; k < 360 / step; ++k) {
        const Ref<Object> piece = AddPiece(material, true);
        // The material stays the same for the whole circle, so one without a piece ends the
        // routine at once.
        if (!piece) co_return;
        if (IsWood(material)) piece->SetAngle(90);
        piece->SetPosition(OnCircle(step, k, radius) + Vec3{hero.x, hero.y - 0.5f, 1});
        piece->SetParent(object);
    }
}

}  // namespace Orvane::Game::Lumbrell
