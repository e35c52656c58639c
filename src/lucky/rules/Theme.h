// Which of the two themes is played.
#pragma once

#include "foundation/util/AppConstant.h"

namespace Orvane::Game::Lumbrell::Lucky {

// Whether it is the life, which knows no rent, and not the classical theme.
inline bool IsMoneyTheme() { return AppConstant::LuckyThemeType() == ThemeType::Money; }

}  // namespace Orvane::Game::Lumbrell::Lucky
