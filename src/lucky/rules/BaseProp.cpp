/*
 * Writes two random 64-bit values as hexadecimal groups of 8-4-4-4-12 digits; uniqueness rests on
 * chance.
 */
#include "lucky/rules/BaseProp.h"

#include <cinttypes>
#include <cstdio>

#include "engine/time.h"

namespace Orvane::Game::Lumbrell::Lucky {

void BaseProp::NewKey() {
    const uint64_t high = Random::Bits(), low = Random::Bits();
    // 32 digits, 4 dashes and the terminator take 37 bytes.
    char text[40];
    std::snprintf(text, sizeof text, "%08" PRIx64 "-%04" PRIx64 "-%04" PRIx64 "-%04" PRIx64 "-%012" PRIx64, high >> 32,
                  high >> 16 & 0xFFFF, high & 0xFFFF, low >> 48, low & 0xFFFFFFFFFFFF);
    newGuid = text;
}

}  // namespace Orvane::Game::Lumbrell::Lucky
