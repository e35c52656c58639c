#include "empire/records/PlainNumber.h"

#include <cmath>

#include "engine/format.h"

namespace Orvane::Game::Lumbrell {

std::string PlainNumber(float amount) {
    // A float is exact to about seven digits.
    constexpr double ExactDigits = 1e7, MostParts = 1000;
    double parts = MostParts;
    while (parts > 1 && std::abs(amount) * parts >= ExactDigits) parts /= 10;
    return NumberText(float(std::round(amount * parts) / parts));
}

}  // namespace Orvane::Game::Lumbrell
