// The hero mode's numbers that the shared tables store.
#pragma once

#include "engine/fields.h"

namespace Orvane::Game::Lumbrell::Hero {

ENUM(HeroPlayerType, Empty = -1, GuanYu = 1, CaoCao = 2, LvBu = 3, HuaMuLan = 4, ChengJiSiHan = 5, XiangYu = 6,
     YueFei = 7, HanXin = 8)

// Weapons from 1 to 20, the skills that strengthen them from 301 to 318, and a few marks.
ENUM(HeroWeaponType, Empty = 0, WeaponStart = 0, WeaponUnlocked = -1, LableBuff = -1, LableNormal = -2, LableSuper = -3,
     Bomb = -4, RadiationCircle = -5, RadiationPulse = -6, YTJ = 1, YYD = 2, KTY = 3, HDD = 4, PGF = 5, RYH = 6,
     QLD = 7, PLH = 8, JGZ = 9, XYJ = 10, KMD = 11, CYJ = 12, BPD = 13, KLJ = 14, DLH = 15, FXQ = 16, YLZ = 17,
     DHB = 18, ZGN = 19, FTJ = 20, WeaponEnd = 21, WeaponBuffStart = 22, BUFF_HW = 301, BUFF_XWJ = 302, BUFF_XD = 303,
     BUFF_RS = 304, BUFF_QT = 305, BUFF_XL = 306, BUFF_HJ = 307, BUFF_JZ = 308, BUFF_ZX = 309, BUFF_DG = 310,
     BUFF_DJ = 311, BUFF_MJ = 312, BUFF_ZG = 313, BUFF_XZ = 314, BUFF_YP = 315, BUFF_JZD = 316, BUFF_QD = 317,
     BUFF_EE = 318, WeaponBuffEnd = 319)

}  // namespace Orvane::Game::Lumbrell::Hero
