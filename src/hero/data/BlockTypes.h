// What can stand on the battlefield. Level rows store these numbers.
#pragma once

#include "engine/fields.h"

namespace Orvane::Game::Lumbrell::Hero {

// Gives each block on the battlefield two numbers, a coarse kind and a finer subkind, and tests
// the coarse one for living enemies. IsMonster does so by a range of numbers, so the place of a
// kind in the order decides its answer, and the subkind plays no part. A name without a number
// takes the one after its neighbour: Soldier1 is 201, so Soldier2 is 202. A name put into the
// middle of such a run therefore moves those behind it, up to the next written number, and rows
// stored earlier would then mean something else.
ENUM(HeroBlockType, DropItem = -2, DropExp = -1, Empty = 0, Player = 1, Monster = 3, MonsterBird = 4, MonsterBoss = 6,
     MonsterTreasure = 7, TreasureBox = 11, DroppedBox = 12, MonsterFormationGroup = 15, MonsterBullet = 16,
     HealingGrape = 21, Frame = 22, CharacterPiece = 90)

// Whether a kind is a living enemy: walker, bird, boss or treasure carrier.
constexpr bool IsMonster(HeroBlockType type) {
    // Both ends count, so 3 to 7 pass, and with them 5, which has no name here. Player (1) and the
    // drops below 0 fall under the range. MonsterFormationGroup (15) and MonsterBullet (16) lie
    // above it and are no enemies by this test, despite their names. A new enemy kind needs a
    // number inside the range, or the upper bound has to move with it; a kind that is no enemy
    // must stay outside.
    return type >= HeroBlockType::Monster && type <= HeroBlockType::MonsterTreasure;
}

// Drops, roles in formations, monsters from 101 and bosses from 2001. SoldierShooterShield10 really is 3010.
ENUM(HeroBlockSubType, BlockFrame = -2, EnemyBullet = -1, Empty = 0, DroppedExpNormal = 2, DroppedExpMiddle,
     DroppedExpLarge, DroppedExpGreat, DroppedLucky = 10, DroppedChicken, DroppedGold, DroppedMagnet, DroppedBomb,
     DroppedIceFrozenCircle, DroppedIceFrozen, DroppedEquipment, DroppedEquipmentAtk, DroppedEquipmentHp,
     DroppedMeat = 21, DroppedDrawingPaper, DroppedDrawingPaperAtk, DroppedEnergy = 23, DroppedDrawingPaperHp,
     MagicWind = 33, MagicFire, MagicRain, MagicLightning, FormationStart, Formation = 52, FormationThrowerSpear,
     FormationArcher, FormationBird, FormationCircular, FormationCircularRotate, FormationObstacle, FormationEnd,
     AnimalAss = 101, AnimalChicken, AnimalCow, AnimalDeer, AnimalDog, AnimalDuck, AnimalElephant, AnimalPig,
     AnimalSheep, AnimalTiger, AnimalBird, AnimalBlueBird, AnimalBee = 120, AnimalSnake = 130, Soldier1 = 201, Soldier2,
     Soldier3, Soldier4, Soldier5, Soldier6, Soldier7, Soldier8, Soldier9, Soldier10, Soldier11, Soldier12,
     SoldierShooterSpear1 = 301, SoldierShooterArrow2, SoldierShooterShortSword3, SoldierShooterDart4,
     SoldierShooterDagger5, SoldierShooterSuriken6, SoldierShooterIronBall7, SoldierShooterMachete8,
     SoldierShooterFireball9, SoldierShooterShield10 = 3010, SoldierShooterShield11 = 311, SoldierShooterShield12,
     SoldierArcher1 = 351, SoldierArcher2, SoldierArcher3, SoldierArcher4, SoldierArcher5, SoldierArcher6,
     SoldierArcher7, SoldierArcher8, SoldierArcher9, SoldierArcher10, SoldierArcher11, SoldierArcher12,
     SoldierArmor1 = 401, SoldierArmor2, SoldierArmor3, SoldierArmor4, SoldierArmor5, SoldierArmor6, SoldierArmor7,
     SoldierArmor8, SoldierArmor9, SoldierArmor10, SoldierArmor11, SoldierArmor12, TreasureBoxStart = 499,
     TreasureBoxBIgTiger, TreasureBoxSoldier1, TreasureBoxSoldier2, TreasureBoxSoldier3, TreasureBoxSoldier4,
     TreasureBoxSoldier5, TreasureBoxSoldier6, TreasureBoxSoldier7, TreasureBoxSoldier8, TreasureBoxSoldier9,
     TreasureBoxSoldier10, TreasureBoxEnd = 599, MonsterSkull = 801, MonsterZombie = 811, MonsterRhinoceros = 821,
     MonsterBull = 831, MonsterTree = 841, MonsterBurningMan = 851, NormalShooter = 1000, NormalVillager, NormalRobber,
     NormalOrc, NormalWild, NormalHercules, NormalShield, NormalWarrior, NormalCavalryLight, NormalCavalryHeavy,
     BossAnimalCow = 2001, BossAnimalTiger, BossAnimalElephant, BossSpecialFafurion = 2051, BossSpecialFireDragon,
     BossSpecialTortoise, BossNormalShooter = 2099, BossNormalRobber, BossNormalOrc, BossNormalWild, BossNormalHercules,
     BossNormalShield, BossNormalWarrior, BossSoldier1 = 2201, BossSoldier2, BossSoldier3, BossSoldier4, BossSoldier5,
     BossSoldier6, BossSoldier7, BossSoldier8, BossSoldier9, BossSoldier10, BossSoldier11, BossSoldier12,
     BossAnimalBlueBird = 2312, BossAnimalBee = 2320, BossAnimalSnake = 2330, BossMonsterSkull = 2401,
     BossMonsterZombie = 2411, BossMonsterRhinoceros = 2421, BossMonsterBull = 2431, BossMonsterTree = 2441,
     BossMonsterBurningMan = 2451)

}  // namespace Orvane::Game::Lumbrell::Hero
