/*
 * Names the picture for a kind of prop or good. Three constant tables list the kinds, and Index
 * turns each into a map by number when a function first needs it; the map then stays for the rest
 * of the run. GetIcon is the general way in for props: it passes equipment on to GetWeaponIcon,
 * which works out the grade from the number, and looks up the rest itself. Goods does the same for
 * GoodType in a map of its own, because the numbers of the two enums overlap.
 */
#include "foundation/assets/IconResController.h"

#include <string_view>
#include <unordered_map>

namespace Orvane::Game::Lumbrell {

COMPONENT(IconResController);

namespace {

// A row names the picture of one kind, or of a run of kinds whose pictures are numbered from 1.
template <class Kind> struct IconRow {
    // For a run this is the first kind; the others are the numbers right after it.
    Kind kind;
    std::string_view picture;
    // 0 means one picture with the name as it stands. With 6, GateNormal and the five numbers
    // after it get gate1 to gate6.
    int run = 0;
};

using enum BlockPropType;
// Kinds may share a picture, but a kind should stand here only once: of two rows for the same
// number the later one wins in Index. The numbers that a run covers count too. A kind without a
// row gets sp_gold from GetIcon.
constexpr IconRow<BlockPropType> Icons[] = {
    {MainLand, "sp_map"},
    {MainCity, "sp_City"},
    {MainPopul, "sp_popul"},
    {MainFood, "sp_food"},
    {MainIdiom, "sp_Idiom"},
    {MainEnergy, "sp_Energy"},
    {MainDiamond, "sp_Diamond"},
    {MainGoldKey, "sp_keyGold"},
    {MainSilverKey, "sp_keySilver"},
    {MainBookWar, "sp_bookWar"},
    {MainBookArt, "sp_bookArt"},
    {RandPerfectEq, "sp_perfectEq"},
    {MainCopper, "sp_MainCopper"},
    {TokenReSelect, "sp_TokenReSelect"},
    {TokenRemove, "sp_TokenRemove"},

    {GeneralEgg, "goodsEgg"},
    {GeneralMeat, "goodsMeat"},
    {GeneralWine, "goodsWine"},
    {GeneralSalt, "sp_Salt"},
    {NormalCloth, "goodsCloth"},
    {NormalBag, "goodsSilkbag"},
    {NormalWood, "goodsWood"},
    {NormalToken, "sp_Token"},
    {NormalStone, "goodsStone"},
    {NormalCoal, "sp_Coal"},
    {NormalFossil, "goodsFossil"},
    {NormalIronOre, "goodsIronstone"},
    {NormalGoldOre, "goodsGoldstone"},
    {NormalBronzeWare, "goodsBronzeWare"},

    {PlantSeed, "goodsSeed"},
    {PlantFlower, "sp_adonisflower"},
    {PlantLonicera, "goodLonicera"},
    {PlantAdonis, "goodAdonis"},
    {PlantGinseng, "goodsGinseng"},
    {PlantHerb, "goodsHerb"},
    {ExtraNoPlague, "goodsHerb"},
    {PlantHerbVirus, "herb_virus"},
    {PlantHerbEnergy, "herb_virus"},
    {PlantHerbMoreChilds, "herb_virus"},
    {PlantHerbLongevity, "herb_virus"},

    {Treasure, "sp_treasure"},
    {TreasureJadeRuyi, "sp_Ruyi"},
    {TreasureGem, "sp_Gem"},
    {TreasureCrystalWhite, "sp_goodsCrystalWhite"},
    {TreasureCrystalPurple, "sp_goodsCrystalPurple"},
    {TreasureCrystalGreen, "sp_goodsCrystalGreen"},
    {TreasureCrystalYellow, "sp_goodsCrystalYellow"},
    {TreasureCrystalSulphur, "sp_goodsSulphur"},

    {NaturePowerWind, "sp_natureWind"},
    {NaturePowerRain, "sp_natureRain"},
    {NaturePowerLightning, "sp_natureLighting"},
    {NaturePowerFire, "sp_natureFire"},
    {NaturePowerSnow, "sp_natureSnow"},
    {KungfuEnergyShield, "sp_kungfuEnergyshield"},
    {KungfuKingkong, "sp_kungfuKingkong"},
    {KungfuStarTurning, "sp_kungfuStarTurning"},
    {KungfuPowerAbsorbing, "sp_kungfuPowerAbsorbing"},

    {PeopleGuarder, "sp_guarder"},
    {PeopleSoldier, "sp_Defender"},
    {ExtraBodyguard, "sp_Defender"},
    {ExtraDefence, "sp_Defender"},
    {PeopleBuilder, "sp_builder"},
    {PeopleFarmer, "sp_farmer"},
    {PeopleCarpenter, "sp_carpenter"},
    {PeopleOfficer, "goodsOfficer"},
    {PeopleDogger, "goodsDogger"},

    {AnimalHorse, "goodsHorse"},
    {AnimalCow, "animalCow"},
    {AnimalDog, "animalDog"},
    {AnimalPig, "animalPig"},
    {AnimalCat, "animalCat"},
    {AnimalSheep, "animalSheep"},
    {AnimalChicken, "animalChicken"},
    {AnimalDuck, "animalDuck"},
    {AnimalCamel, "animalCamel"},
    {AnimalAlpaca, "animalAlpaca"},
    {AnimalGuineaPig, "animalDonkey"},
    {AnimalDonkey, "animalDonkey"},
    {AnimalDeer, "animalDeer"},

    {GateNormal, "gate", 6},
    {SwordNormal, "sword", 6},
    {WeaponArrow, "goodsArrow"},
    {BowNormal, "bow", 6},
    {ArmorNormal, "armor", 6},
    {CrossbowNormal, "goodsWeaponCrossbow", 3},
    {StoneCannonNormal, "goodsWeaponStone", 3},
    {CannonNormal, "goodsWeaponCannon", 3},
    {GoldCannonNormal, "goodsWeaponCannonGold", 3},

    {DrawingPaper, "sp_dp"},
    {DPWeapon, "sp_dpWeapon"},
    {DPArmour, "sp_dpArmour"},
    {DPFist, "sp_dpFist"},
    {DPShoe, "sp_dpShoe"},
    {DPHelmet, "sp_dpHelmet"},
    {DPCloak, "sp_dpCloak"},

    {ExtraPlanting, "sp_Planting"},
    {ExtraBreeding, "sp_Breeding"},
    {ExtraGoodWeather, "sp_Goodweather"},
    {ExtraPeopleAreRich, "sp_PeopleAreRich"},
    {ExtraMiner, "sp_Miner"},
    {ExtraFishing, "sp_Fisher"},
};

// By the piece itself, from which its grades are counted.
constexpr IconRow<BlockPropType> Equipment[] = {
    {WeaponQLYYD, "sp_yud"},   {ArmourQRJ, "sp_qrj"},     {ArmourTZJ, "sp_tzj"},     {ArmourJXJ, "sp_jxj"},
    {ArmourMGJ, "sp_mgj"},     {ArmourLBJ, "sp_lbj"},     {HelmetQS, "sp_helmetQS"}, {HelmetJZ, "sp_helmetJZ"},
    {HelmetXY, "sp_helmetXY"}, {HelmetXM, "sp_helmetXM"}, {HelmetSJ, "sp_helmetSJ"}, {CloakLP, "sp_cloakLP"},
    {CloakSP, "sp_cloakSP"},   {CloakTB, "sp_cloakTB"},   {CloakZL, "sp_cloakZL"},   {CloakJS, "sp_cloakJS"},
    {FistZH, "sp_fistZH"},     {FistJE, "sp_fistJE"},     {FistQJ, "sp_fistQJ"},     {FistHX, "sp_fistHX"},
    {FistYH, "sp_fistRH"},     {ShoeGH, "sp_shoeGH"},     {ShoeYF, "sp_shoeYF"},     {ShoeHH, "sp_shoeHH"},
    {ShoeBB, "sp_shoeBB"},     {ShoeXH, "sp_shoeXH"},
};

using G = GoodType;
// The rows with a run rely on consecutive numbers in GoodType: WEAPON_CROSSBOW_TYPE1 is 1999, so
// its row also covers 2000 and 2001. GOLD needs no row, since Goods falls back to sp_gold.
constexpr IconRow<GoodType> BoardGoods[] = {
    {G::GATE, "goodGate"},
    {G::CROP, "goodsCrop"},
    {G::FLOWER, "goodsFlower"},
    {G::BAG, "goodsSilkbag"},
    {G::ARROW, "goodsArrow"},
    {G::FOOD, "sp_food"},
    {G::BOOK, "sp_bookArt"},
    {G::EGG, "goodsEgg"},
    {G::FOSSIL, "goodsFossil"},
    {G::SEED, "goodsSeed"},
    {G::IRON_STONE, "goodsIronstone"},
    {G::GOLD_STONE, "goodsGoldstone"},
    {G::CLOTH, "goodsCloth"},
    {G::WOOD, "goodsWood"},
    {G::CrystalWhite, "sp_goodsCrystalWhite"},
    {G::CrystalPurple, "sp_goodsCrystalPurple"},
    {G::CrystalGreen, "sp_goodsCrystalGreen"},
    {G::CrystalYellow, "sp_goodsCrystalYellow"},
    {G::CrystalSulphur, "sp_goodsSulphur"},
    {G::SULPHUR, "sp_goodsSulphur"},
    {G::STONE, "goodsStone"},
    {G::WINE, "goodsWine"},
    {G::MEAT, "goodsMeat"},
    {G::Token, "sp_Token"},
    {G::Herb, "goodLonicera"},
    {G::Gem, "sp_Gem"},
    {G::Salt, "sp_Salt"},
    {G::Coal, "sp_Coal"},
    {G::COW, "animalCow"},
    {G::DOG, "animalDog"},
    {G::PIG, "animalPig"},
    {G::CAT, "animalCat"},
    {G::SHEEP, "animalSheep"},
    {G::CHICKEN, "animalChicken"},
    {G::DUCK, "animalDuck"},
    {G::CAMCLE, "animalCamel"},
    {G::ALPACA, "animalAlpaca"},
    {G::DEER, "animalDeer"},
    {G::DONKEY, "animalDonkey"},
    {G::KUNGFU_KINGKONG, "sp_kungfuKingkong"},
    {G::WEAPON_CROSSBOW_TYPE1, "goodsWeaponCrossbow", 3},
    {G::WEAPON_STONE_TYPE1, "goodsWeaponStone", 3},
    {G::WEAPON_CANNON_TYPE1, "goodsWeaponCannon", 3},
    {G::WEAPON_CANNON_GOLD_TYPE1, "goodsWeaponCannonGold", 3},
};

using Lookup = std::unordered_map<int, std::string>;

// The pictures of a table by the numbers of their kinds.
template <class Kind, size_t N> Lookup Index(const IconRow<Kind> (&rows)[N]) {
    Lookup pictures;
    for (const IconRow<Kind> &row : rows) {
        if (row.run == 0) pictures[int(row.kind)] = row.picture;
        // Kinds count from the row's own number, pictures from 1: WEAPON_STONE_TYPE1 with its run
        // of 3 puts goodsWeaponStone1 at 2002 and goodsWeaponStone3 at 2004. A run of 0 skips the
        // loop.
        for (int i = 0; i < row.run; ++i)
            pictures[int(row.kind) + i] = std::string(row.picture) + std::to_string(i + 1);
    }
    return pictures;
}

// The picture of a kind, or another where it has none.
std::string Find(const Lookup &pictures, int kind, const char *otherwise) {
    // The map is shared by all later calls and must not grow here; the [] operator would add an
    // empty entry for an unknown kind.
    const auto found = pictures.find(kind);
    return found == pictures.end() ? otherwise : found->second;
}

}  // namespace

// Without a controller the answer is empty for every type. An unknown kind up to
// EquipmentWeaponStart gets sp_gold, but beyond it GetWeaponIcon answers with an empty name, so
// callers must be ready for that.
std::string IconResController::GetIcon(BlockPropType type) {
    static const Lookup pictures = Index(Icons);
    if (!Get()) return "";
    return type > BlockPropType::EquipmentWeaponStart ? GetWeaponIcon(type) : Find(pictures, int(type), "sp_gold");
}

std::string IconResController::GetWeaponIcon(BlockPropType type) {
    static const Lookup pictures = Index(Equipment);
    constexpr int Perfect = 5, Legendary = 7;
    // The last decimal digit is the grade: a number that ends in 6 is grade 6 of its piece.
    const int grade = int(type) % 10;
    // Numbers that end in 0, 8 or 9 stand for no grade and have no picture.
    if (grade < 1 || grade > Legendary) return "";
    // Leads from any grade back to the first, whose number ends in 1: for grade 6 that is 5 less.
    // The rows of Equipment must therefore hold numbers that end in 1, or they are never found.
    const std::string picture = Find(pictures, int(type) - grade + 1, "");
    // Grades 1 to 4 get the plain picture, 5 to 7 the one with _super. An unknown piece stays
    // empty; otherwise its name would be just _super.
    return grade < Perfect || picture.empty() ? picture : picture + "_super";
}

// Unlike GetIcon this needs no controller, and a kind without a row always gets sp_gold, so the
// name is never empty.
std::string IconResController::Goods(GoodType type) {
    static const Lookup pictures = Index(BoardGoods);
    return Find(pictures, int(type), "sp_gold");
}

}  // namespace Orvane::Game::Lumbrell
