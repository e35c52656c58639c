// The enums that every mode shares. Their numbers are stored and sent to the server.
#pragma once

#include "engine/fields.h"

namespace Orvane::Game::Lumbrell {

ENUM(GameSceneType, Empty = 0, Simulation = 0, Main = 1, Zurezaderu = 200, Defence = 300, Challenge = 400,
     EmojiFightting = 500, Train = 600, Miner = 700, Hero = 800, HeroMain = 801, HeroHero = 802, HeroBattlefield = 803,
     HeroUpgrade = 804, HeroEquipment = 805, HeroDevelopment = 806, Lucky = 900, Sentence = 1100, Catcher = 1200,
     DidodIv = 1300, Xiehouyu = 1400)

// Every value above 49 means that the game is over.
ENUM(GameStatus, EditMode = -1, EditPlaying = 1, Idle = 2, Playing = 3, Reporting = 4, BossAppear = 5, Pause = 6,
     Frozen = 7, Revive = 8, ShowAd = 9, Gameover = 50, GameoverExit = 51, GameoverFailed = 52, GameoverSuccessed = 53)

}  // namespace Orvane::Game::Lumbrell
