/*
 * Answers how a type or a quality looks, from fixed tables and from names built out of the enum.
 * DrawnSprite and Caption belong together: types that share one picture are told apart by the text
 * written on it. GetPropSprite does the final lookup for both the plain and the shared pictures.
 */
#include "lucky/ui/ResController.h"

#include "engine/draw.h"
#include "engine/format.h"
#include "lucky/board/BlockSymbolDisplayHelper.h"
#include "lucky/records/Amounts.h"
#include "lucky/rules/BaseProp.h"

namespace Orvane::Game::Lumbrell::Lucky {

namespace {

struct QualityLook {
    PropQualityType quality;
    std::string_view name;
    Colour colour;
};
// The row for No must stay first, since LookOf falls back to it.
constexpr QualityLook qualityLooks[] = {
    {PropQualityType::No, "", Colour::Hex(0xD5C59E)},
    {PropQualityType::Asset, "资产", Palette::Gold},
    {PropQualityType::Main, "主角", Palette::Vermilion},
    {PropQualityType::Empty, "空", Colour::Hex(0xD5C59E)},
    {PropQualityType::Normal, "普通", Colour::Hex(0xB5A585)},
    {PropQualityType::Good, "非凡", Colour::Hex(0x3F9D72)},
    {PropQualityType::Rare, "稀有", Colour::Hex(0x3F86D6)},
    {PropQualityType::Perfect, "悱瑺浠洧", Colour::Hex(0x9B55D0)},
    {PropQualityType::Epic, "史诗", Colour::Hex(0xE0782B)},
    {PropQualityType::Legendary, "传奇", Colour::Hex(0xE8B22E)},
};

// The characters of the word types, in the order of their numbers.
constexpr std::string_view Words = "普通非凡稀有非常稀有主角资产传奇史诗";

// The row of a quality.
const QualityLook &LookOf(PropQualityType quality) {
    // A quality without a row gets the first one, so callers receive an empty name and a plain
    // colour instead of a failure.
    const auto found = std::ranges::find(qualityLooks, quality, &QualityLook::quality);
    return found == std::end(qualityLooks) ? qualityLooks[0] : *found;
}

// The type whose picture another type shares.
PropType Shared(PropType type) {
    if (type == PropType::Empty) return PropType::SymbolEmpty;
    return type == PropType::SymbolUnify ? PropType::ItemUnify : type;
}

}  // namespace

// The type is replaced by the one whose picture it shares before the name is built, so Empty looks
// for the picture of SymbolEmpty.
std::string ResController::GetPropSprite(PropType propType) {
    const std::string picture = "lucky_" + EnumName(Shared(propType));
    return Pictures::Exists(picture) ? picture : "";
}

std::string ResController::DrawnSprite(PropType propType) {
    using enum PropType;
    if (propType == DiceThreeSided) return GetPropSprite(DiceThreeSidedNum3);
    if (propType == DiceFiveSided) return GetPropSprite(DiceFiveSidedNum5);
    if (IsWithin(propType, BagStart, BagEnd)) return GetPropSprite(BagLucky_SG);
    return GetPropSprite(IsWithin(propType, SignStart, SignEnd) ? SignHoard_SG : propType);
}

std::string ResController::Caption(PropType propType) {
    if (!IsWithin(propType, PropType::WordPu, PropType::WordShiShi))
        return std::string(BlockSymbolDisplayHelper::Label(propType));
    // The index is the type's distance from WordPu: 0 gives 普 and 2 gives 非. The word types must
    // keep consecutive numbers in the order of Words. The text is split into characters first, as
    // each takes several bytes in UTF-8.
    return Utf8::Characters(Words)[size_t(int(propType) - int(PropType::WordPu))];
}

Colour ResController::QualityColour(PropQualityType quality) { return LookOf(quality).colour; }

std::string ResController::QualityName(PropQualityType quality) { return std::string(LookOf(quality).name); }

PropInfo ResController::InfoOf(const BaseProp &prop) {
    constexpr int NoPrice = -1;
    // The values are matched by position, so they must follow the member order of PropInfo. The
    // tip is not among them; ShowSymbolInfo adds it afterwards.
    return {prop.type, prop.name, prop.quality_type, prop.each_spin_gold, prop.info, NoPrice};
}

}  // namespace Orvane::Game::Lumbrell::Lucky
