// What no player should get to see. Scripts look for it while they play; each finding is a line that says where it is.
#pragma once

#include <string>
#include <vector>

namespace Flaws {
// The active sprites and images that show a picture which nobody has drawn.
std::vector<std::string> PaperCards();
// The texts in view that are too small to read, or that spill out of their rectangle.
std::vector<std::string> IllegibleTexts();
}  // namespace Flaws
