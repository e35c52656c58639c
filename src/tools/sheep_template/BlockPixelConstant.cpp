/*
 * Builds two parallel lists, one of masks to match and one of what each stands for, where an index
 * means the same entry in both. Init fills them with the white mask, the black one and the shifted
 * ones of eight directions. PlaceInfo and Info look an index up, so Init has to run first.
 */
#include "tools/sheep_template/BlockPixelConstant.h"

#include "engine/format.h"

namespace Orvane::Game::Lumbrell::DidodIv {

namespace {

using enum BlockCardDirection;

// The largest shift that is matched.
constexpr int LargestShift = 5;

struct Direction {
    const MaskFamily &(*family)();
    BlockCardDirection x, y;
};
constexpr Direction directions[]{{ColorOffsetRight, Right, Fixed},    {ColorOffsetLeft, Left, Fixed},
                                 {ColorOffsetLower, Fixed, Lower},    {ColorOffsetUpper, Fixed, Upper},
                                 {ColorOffsetLowerLeft, Left, Lower}, {ColorOffsetLowerRight, Right, Lower},
                                 {ColorOffsetUpperLeft, Left, Upper}, {ColorOffsetUpperRight, Right, Upper}};

// Adds an entry to both lists.
void Register(const ColorGrid &mask, Placement placement, int card = 1) {
    // Only the address is kept, so a mask must outlive the lists; the families and plain masks are
    // function-local statics.
    BlockPixelConstant::colorModels.push_back(&mask);
    BlockPixelConstant::colorModelsPlace.push_back({placement, card});
}

// Adds a family's masks with this shift: along y for a vertical one, else along x. Diagonal ones go 2 and 4 along y.
void RegisterShift(const Direction &to, int shift) {
    if (to.y == Fixed) return Register(to.family().Model(shift), {to.x, to.y, shift, 0});
    if (to.x == Fixed) return Register(to.family().Model(shift), {to.x, to.y, 0, shift});
    // Shift 3 takes the masks 32 and 34: 3 pixels along x, and 2 or 4 along y.
    for (const int y : {2, 4}) Register(to.family().Model(10 * shift + y), {to.x, to.y, shift, y});
}

}  // namespace

void BlockPixelConstant::Init() {
    if (!colorModels.empty()) return;
    Register(ColorOffsetFixed::ColorWhite(), {}, 0);
    Register(ColorOffsetFixed::ColorBlack(), {});
    // Four straight directions give 5 entries each and four diagonal ones 10, so with the two
    // plain masks there are 62.
    for (const Direction &to : directions)
        for (int shift = 1; shift <= LargestShift; ++shift) RegisterShift(to, shift);
}

std::string BlockPixelConstant::PlaceInfo(size_t index) {
    const PlaceEx &place = colorModelsPlace.at(index);
    // Only the white entry has card 0, so it alone passes false.
    return place.Code(place.card == 1);
}

std::string BlockPixelConstant::Info(size_t index) {
    const PlaceEx &place = colorModelsPlace.at(index);
    return Format("X方向:{0},偏移:{1},Y方向:{2},偏移:{3} 是否空白:{4}", EnumName(place.xDirection), place.xOffset,
                  EnumName(place.yDirection), place.yOffset, place.card);
}

}  // namespace Orvane::Game::Lumbrell::DidodIv
