// Treasures, tiles with soldiers, workshops, names, remedies: what the court keeps in the shared data.
#include "engine/time.h"
#include "support/SceneTest.h"

#include "data/DBController.h"
#include "data/ModeServices.h"
#include "data/authoring/Similarity.h"
#include "data/modes/CityBlock.h"
#include "data/modes/CourtOptions.h"
#include "data/modes/EmpHatchery.h"
#include "data/modes/EmpHerb.h"
#include "data/modes/EmpKungfu.h"
#include "data/modes/HallThingAble.h"
#include "data/modes/MinerDialog.h"
#include "data/modes/SevenDayTaskHelper.h"
#include "data/player/EmpUpgrade.h"
#include "data/player/StampController.h"
#include "data/purse/BaseBlockPropTypeHelper.h"
#include "data/purse/DataHelper.h"
#include "data/purse/EmpResource.h"
#include "foundation/util/AppConstant.h"

using namespace Orvane::Game::Lumbrell;
using enum BlockPropType;

namespace {

// Runs the court's data classes against the test database and compares their answers with fixed
// values. A case usually changes a row with SQL or replaces a hook in ModeServices, calls the
// class under test, and reads the outcome back through that class or a count query. Some answers
// also depend on state outside the tables, such as cached resource rows, the global game type and
// the clock, so the order of calls inside a case matters. The fixture itself adds nothing to
// SceneTest.
class Court : public SceneTest {};

// ---- Names

TEST_F(Court, NamesOfKindsAndRanks) {
    EXPECT_EQ(DataHelper::GetPropName(AnimalDonkey), "驴");
    EXPECT_EQ(DataHelper::GetPropFullName(AnimalDonkey), "头驴");
    EXPECT_EQ(DataHelper::GetPropName(MainDiamond), "");
    // Titles cover ranges of values, and 71 and 90 lie in the same one. Values below the first
    // range or above the last still get a title, so -3 and 4001 need no check by the caller.
    EXPECT_EQ(DataHelper::GetStampValue(71), DataHelper::GetStampValue(90));
    EXPECT_EQ(DataHelper::GetStampValue(-3), "初出茅庐");
    EXPECT_EQ(DataHelper::GetStampValue(4001), "道法自然");

    EXPECT_EQ(StampController::GetIcon(90), "") << "no stamp in the scene";
    // Without a stamp in the scene this call has to pass quietly. Only the call after the
    // component exists can change a text.
    StampController::SetStampValue(90);
    const Ref<Object> stamp = NewObject("stamp");
    // The label is wired by hand to a Text on the same object, which is why the case can read it
    // back with Get<Text>.
    stamp->Add<StampController>()->tx_stampValue = stamp->Add<Text>();
    StampController::SetStampValue(101);
    EXPECT_EQ(stamp->Get<Text>()->text, "攻城略地");
    EXPECT_EQ(StampController::GetIcon(90), "sp_level90");
    // Icons are cut finer than titles: 71 and 90 share a title, yet 71 shows sp_level80 and 90
    // shows sp_level90.
    EXPECT_EQ(StampController::GetIcon(71), "sp_level80");
}

TEST_F(Court, Equipment) {
    using namespace BaseBlockPropTypeHelper;
    struct Case {
        int kind;
        EquipmentType type;
        EquipmentGeneralType slot;
        EquipmentQualityType quality;
        BlockPropType paper;
        bool attack;
        const char *name;
    };
    // The lookups do not agree on what counts as equipment, so each column is checked for itself.
    // 80045 has neither type nor slot but still has a name and attack, 80211 has a slot without a
    // type, and 80151 has a type without a name. 30300 shows the fallbacks: DPWeapon as paper and
    // Normal as quality prove nothing about a kind.
    const Case cases[] = {
        {80226, EquipmentType::HelmetJZ, EquipmentGeneralType::Helmet, EquipmentQualityType::Epic, DPHelmet, true,
         "君主头盔"},
        {80035, EquipmentType::WeaponYYD, EquipmentGeneralType::Weapon, EquipmentQualityType::Perfect, DPWeapon, true,
         "偃月刀"},
        {80045, EquipmentType::Empty, EquipmentGeneralType::Empty, EquipmentQualityType::Normal, DPWeapon, true,
         "偃月刀"},
        {80151, EquipmentType::ArmourQRJ, EquipmentGeneralType::Armour, EquipmentQualityType::Normal, DPArmour, false,
         ""},
        {80211, EquipmentType::Empty, EquipmentGeneralType::Helmet, EquipmentQualityType::Normal, DPHelmet, false, ""},
        {80259, EquipmentType::Empty, EquipmentGeneralType::Cloak, EquipmentQualityType::Normal, DPCloak, false, ""},
        {80457, EquipmentType::FistYH, EquipmentGeneralType::Fist, EquipmentQualityType::Legendary, DPFist, false,
         "永恒护腕"},
        {30300, EquipmentType::Empty, EquipmentGeneralType::Empty, EquipmentQualityType::Normal, DPWeapon, false, ""},
    };
    for (const Case &one : cases) {
        const BlockPropType kind{one.kind};
        EXPECT_EQ(GetEquipmentTypeByPropType(kind), one.type) << one.kind;
        EXPECT_EQ(GetEquipmentGeneralTypeByPropType(kind), one.slot) << one.kind;
        EXPECT_EQ(GetQualityType(kind), one.quality) << one.kind;
        EXPECT_EQ(GetPaperType(kind), one.paper) << one.kind;
        EXPECT_EQ(IsAtk(kind), one.attack) << one.kind;
        EXPECT_EQ(GetEquipmentName(kind), one.name) << one.kind;
    }
    // With a second argument the quality's word is put behind the piece's name: 青霜头盔 becomes
    // 青霜头盔传奇, although the kind passed in is the Normal one.
    EXPECT_EQ(GetEquipmentName(HelmetQSNormal, EquipmentQualityType::Legendary), "青霜头盔传奇");
}

// ---- Treasures

TEST_F(Court, TreasuresOnOffer) {
    DBController::DB().Execute("UPDATE HallThingAble SET status = -1 WHERE thing_id = 3");
    const auto things = HallThingAble::GetThings();
    // The lower bound keeps the loop below from passing on an empty list.
    EXPECT_GE(things.size(), 25u);
    for (const HallThingAble &thing : things) EXPECT_NE(thing.thing_id, 3);
    // Clearing the column first means that every 1 found afterwards was written by Reset.
    DBController::DB().Execute("UPDATE HallThingAble SET display = 0");
    HallThingAble::Reset();
    EXPECT_EQ(DBController::DB().Int("SELECT count(*) FROM HallThingAble WHERE display = -1 AND thing_id IN (19, 24)"),
              2);
    // Two rows differ from 1, and the query before found two with -1 among 19 and 24, so no other
    // treasure is held back.
    EXPECT_EQ(DBController::DB().Int("SELECT count(*) FROM HallThingAble WHERE display <> 1"), 2);
}

TEST_F(Court, TheJadeRuyiHelpsWhoHoldsIt) {
    EXPECT_FALSE(HallThingAble::IsRuyi()) << "it is only on offer";
    // The row exists before anyone owns the treasure, so holding it is a matter of num and not of
    // the row being there.
    EmpResource ruyi = EmpResource::Get(TreasureJadeRuyi).value();
    ruyi.num = 1;
    EmpResource::Update(ruyi);
    EXPECT_TRUE(HallThingAble::IsRuyi());
    // Only a positive answer is remembered: the false from the start did not stick, but the true
    // outlives the row it came from.
    EmpResource::Delete(ruyi);
    EXPECT_TRUE(HallThingAble::IsRuyi()) << "for the rest of the run";
}

// ---- Tiles with soldiers

TEST_F(Court, SoldiersOnTheTilesOfAnIdiom) {
    CityBlock tile;
    tile.idiom_id = 5;
    tile.group = "5";
    for (int i = 0; i < 3; ++i) {
        tile.x = i;
        tile.tail = i == 2;
        // Add returns a positive number for a new tile. Further down it returns 0 because a tile
        // already lies at that position.
        EXPECT_GT(CityBlock::Add(tile, 9, 0), 0);
    }
    const auto soldiers = [] {
        std::vector<int> list;
        for (const CityBlock &one : CityBlock::GetCityBlocks()) list.push_back(one.soldier);
        return list;
    };
    std::vector<CityBlock> told;
    // The callback assigns instead of appending, so an empty list after a later call proves that
    // it ran again with no tiles.
    const auto callback = [&](const std::vector<CityBlock> &tiles) { told = tiles; };
    // Five soldiers on three tiles cannot be split evenly; the earlier tiles hold more, which
    // gives 2, 2 and 1 and keeps the sum at 5.
    CityBlock::SoldiersUpdate(5, 5, callback);
    EXPECT_EQ(soldiers(), (std::vector{2, 2, 1}));
    EXPECT_EQ(told.size(), 3u);
    EXPECT_EQ(CityBlock::GetSoldiers(5), 5);
    // No tile belongs to idiom 6, so no soldiers are placed, and the callback is still called.
    CityBlock::SoldiersUpdate(6, 5, callback);
    EXPECT_TRUE(told.empty());
    EXPECT_EQ(CityBlock::GetSoldiers(6), 0);

    // The next idiom begins on the last tile: only that one changes its owners.
    tile.group = "5,6";
    tile.x = 0;
    tile.tail = 0;
    EXPECT_EQ(CityBlock::Add(tile, 9, 7), 0);
    tile.x = 2;
    tile.tail = 1;
    EXPECT_EQ(CityBlock::Add(tile, 9, 7), 0);
    // The 7 replaces the 1 on the last tile and is not added to it. The tile at 0 was offered the
    // same 7 and kept its 2.
    EXPECT_EQ(soldiers(), (std::vector{2, 2, 7}));
    EXPECT_EQ(CityBlock::Add(tile, 9, 1), 0) << "two idioms share it already";
    EXPECT_EQ(soldiers(), (std::vector{2, 2, 7}));
    // The shared tile counts in full for idiom 5: 2 + 2 + 7 = 11. The tiles stay on the board with
    // no soldiers until Reset removes them.
    EXPECT_EQ(CityBlock::SoldiersReturn(5), 11);
    EXPECT_EQ(soldiers(), (std::vector{0, 0, 0}));
    CityBlock::Reset();
    EXPECT_TRUE(CityBlock::GetCityBlocks().empty());
}

// ---- Breeding, brewing, upgrading

TEST_F(Court, Hatchery) {
    EXPECT_FALSE(EmpHatchery::Gain(2));
    const auto made = EmpHatchery::Add(2, BlockType::Animal, AnimalHorse, 40);
    EXPECT_GT(made->hatchery_id, 0);
    // A minute has to pass between the two calls, or a start time that was kept would look like a
    // new one.
    WallClock::Set(WallClock::Now() + 60);
    EmpHatchery::Add(2, BlockType::Animal, AnimalCow, 50);
    const EmpHatchery again = EmpHatchery::GetHatcherys().at(2);
    // A second Add for the same place takes over its row: the cow replaces the horse, num and
    // total stay at 1, and the start moves on by the 60 seconds.
    EXPECT_EQ(std::tuple(again.num, again.total, again.sub_type, again.start_at),
              std::tuple(1, 1, AnimalCow, made->start_at + 60));
    // The gold was replaced as well, so the gain is 50 and not 40 + 50.
    EXPECT_EQ(EmpHatchery::Gain(2)->gold, 50);
    const EmpHatchery emptied = EmpHatchery::GetHatcherys().at(2);
    EXPECT_EQ(std::tuple(emptied.gold, emptied.status, emptied.start_at, emptied.birth_at),
              std::tuple(0.f, -1, int64_t(-1), int64_t(-1)));
    // The emptied row still exists, so this gives a result with 0 gold, where the very first call
    // on an unknown place gave none.
    EXPECT_EQ(EmpHatchery::Gain(2)->gold, 0);
}

TEST_F(Court, Herbs) {
    // These four stay out of sight until the herb is made. The production at the end adds one to
    // them, hence the 5.
    DBController::DB().Execute("UPDATE EmpHerb SET num = 4 WHERE type = 360");
    EXPECT_EQ(EmpHerb::GetHerbNum(PlantHerbVirus), 0) << "not made yet";
    EmpHerb::Activation(PlantHerbVirus);
    EXPECT_EQ(EmpHerb::GetHerbNum(PlantHerbVirus), 0) << "only crossbows are granted";
    EmpHerb::Activation(CrossbowGood);
    EXPECT_EQ(EmpHerb::GetHerbNum(CrossbowGood), 1);
    EmpHerb::Delete(CrossbowGood);
    // Deleting what is already gone must neither fail nor push the number below zero.
    EmpHerb::Delete(CrossbowGood);
    EXPECT_EQ(EmpHerb::GetHerbNum(CrossbowGood), 0);

    BlockPropType activated{};
    ModeServices::activateAbility.Replace([&](BlockPropType type) { activated = type; });
    // The stock is read first so that the check on the two units used does not depend on the
    // shipped amount.
    const float wine = EmpResource::GetResourceNum(GeneralWine, 0);
    EmpHerb::OnProduction(PlantHerbVirus, {{GeneralWine, 2}});
    EXPECT_EQ(EmpResource::GetResourceNum(GeneralWine, 0), wine - 2);
    EXPECT_EQ(std::pair(EmpHerb::GetHerbNum(PlantHerbVirus), activated), std::pair(5, PlantHerbVirus));
}

TEST_F(Court, UpgradesCountForTheirGame) {
    AppConstant::gameType = GameSceneType::Hero;
    EmpUpgrade::AddHeroPlayerUpgrade(Hero::HeroPlayerType::CaoCao, 3, 1, 0);
    // Gold is cut to whole numbers and not rounded, so 120.7 counts as 120.
    EmpUpgrade::AddHeroPlayerUpgrade(Hero::HeroPlayerType::CaoCao, 3, 0, 120.7f);
    // This ad has flag 4 and must stay out of the sums for flag 3, which therefore show one ad.
    EmpUpgrade::AddHeroPlayerUpgrade(Hero::HeroPlayerType::CaoCao, 4, 1, 0);
    EmpUpgrade::AddHeroWeaponUpgrade(Hero::HeroWeaponType::KTY, false);
    // One day is 86400 seconds. The sums by flag and by weapon reach back over it, while
    // GetUpgradeInfo counts the current day and finds nothing.
    WallClock::Set(WallClock::Now() + 86400);
    const auto sums = EmpUpgrade::GetUpgradeByHeroTypeAndFlag(Hero::HeroPlayerType::CaoCao, 3);
    EXPECT_EQ(std::pair(sums.ad_num, sums.gold_num), std::pair(1, 120));
    EXPECT_EQ(EmpUpgrade::GetUpgradeByHeroWeaponType(Hero::HeroWeaponType::KTY).gold_num, 1);
    EXPECT_EQ(EmpUpgrade::GetUpgradeInfo(UpgradeRoleType::Hero, Hero::HeroPlayerType::CaoCao).ad_num, 0)
        << "that was yesterday";
    // Upgrades are looked up under the game that was set when they were stored, so the same
    // question finds nothing from another game.
    AppConstant::gameType = GameSceneType::Defence;
    EXPECT_EQ(EmpUpgrade::GetUpgradeByHeroTypeAndFlag(Hero::HeroPlayerType::CaoCao, 3).ad_num, 0);
}

// ---- Remedies

template <class Option> std::vector<int> Types(const std::vector<Option> &options) {
    // Plain numbers in the order of the list let one comparison cover both the choice and the
    // order of the options.
    std::vector<int> types;
    for (const Option &option : options) types.push_back(int(option.type));
    return types;
}

TEST_F(Court, RemediesForADeficit) {
    const auto income = [](float food) {
        DBController::DB().Execute("UPDATE EmpResource SET grow = ? WHERE prop_type = 4", food);
        // Writing the table is not enough, because the income is taken from rows that LoadData has
        // read.
        EmpResource::LoadData();
    };
    income(1000);
    EXPECT_EQ(Types(FiscalDeficitData::GetDefaultData()), (std::vector{5, 3}));
    income(999);
    // The second list differs from the first in two conditions, income below 1000 and a city to
    // win, so it shows their joint effect.
    ModeServices::hasCityToWin.Replace([] { return true; });
    EXPECT_EQ(Types(FiscalDeficitData::GetDefaultData()), (std::vector{90, 4, 5}));
}

TEST_F(Court, RemediesForSafetyAndFood) {
    using ZurezaDeru::OfficerTaskType;
    using Tasks = std::map<OfficerTaskType, ModeServices::OfficerTask>;
    // Both are static so that the hooks can use them without a capture and the values still exist
    // if a hook is called after the case.
    static Tasks tasks;
    static std::vector<ModeServices::Policy> policies;
    ModeServices::officerTask.Replace(
        [](auto, OfficerTaskType type) { return tasks.count(type) ? std::optional(tasks[type]) : std::nullopt; });
    ModeServices::foodIncreasePolicies.Replace([] { return policies; });
    constexpr OfficerTaskType army{4001}, guard{13001}, tax{200012};

    tasks = {{army, {0, -1}}, {guard, {0, -1}}, {tax, {0, -1}}};
    policies = {{OfficerTaskType(400), "水利"}, {OfficerTaskType(300), "垦荒"}};
    // The first policy, tax and army fill the list, and the guard is left out.
    EXPECT_EQ(Types(TaskinfoData::GetDefaultData()), (std::vector{400, 200012, 4001}));
    tasks = {{army, {1, 1}}, {guard, {0, -1}}, {tax, {1, 1}}};
    // With army and tax at {1, 1} both give way to the second policy and the guard. The policies
    // come out as 300, 400 although the hook returns 400 first.
    EXPECT_EQ(Types(TaskinfoData::GetDefaultData()), (std::vector{300, 400, 13001}));

    policies.insert(policies.begin(), {OfficerTaskType(205), "控制人口"});
    const auto food = FoodIncreaseData::GetDefaultData();
    // Policy 205 is returned first by the hook but is no remedy for food, so it drops out. The
    // name moves with its type when the two others change places.
    EXPECT_EQ(Types(food), (std::vector{300, 400}));
    EXPECT_EQ(food[0].name, "垦荒");
    DBController::DB().Execute("UPDATE EmpResource SET num = 1 WHERE prop_type = -2");
    // The army is offered here even though its task is still at {1, 1}, which kept it out of
    // TaskinfoData.
    EXPECT_EQ(Types(FoodIncreaseData::GetDefaultData()), (std::vector{300, 400, 4001}));
    // Lower taxes are for those who can afford them.
    policies = {{OfficerTaskType(155), "减税"}};
    EXPECT_EQ(Types(FoodIncreaseData::GetDefaultData()), (std::vector{4001}));
    DBController::DB().Execute("UPDATE EmpResource SET grow = 1001 WHERE prop_type = 4");
    EmpResource::LoadData();
    EXPECT_EQ(Types(FoodIncreaseData::GetDefaultData()), (std::vector{155, 4001}));
}

// ---- Small things

TEST_F(Court, TheSevenDayChallengeOnAFreshInstall) {
    namespace Task = SevenDayTaskHelper;
    EXPECT_EQ(std::tuple(Task::start_countdown(), Task::total_day(), Task::day(), Task::now_day(), Task::select_day),
              std::tuple(false, 1, 0, 1, -1));
    Task::Setstart_countdown();
    Task::Setnow_day(3);
    EXPECT_TRUE(Task::start_countdown());
    EXPECT_EQ(Task::now_day(), 3);
}

TEST_F(Court, AlikePicturesAndTexts) {
    using namespace Util;
    EXPECT_DOUBLE_EQ(TextsSimilarity::SimilarityCos("ab", "ab"), 1);
    EXPECT_DOUBLE_EQ(TextsSimilarity::SimilarityCos("ab", "ac"), 0.5);
    // Texts are compared by how often each character occurs: (2, 1) against (1, 1) gives 2 + 1 = 3
    // over the lengths √5 and √2. Blank text has length zero and must give 0, not a division by
    // it.
    EXPECT_DOUBLE_EQ(TextsSimilarity::SimilarityCos("aab", "ab"), 3 / (std::sqrt(5.) * std::sqrt(2.)));
    EXPECT_EQ(TextsSimilarity::SimilarityCos("  ", "ab"), 0);
    // The strings agree in two of four places.
    EXPECT_EQ(DCT::computeDistance("1100", "1010"), 0.5f);

    // The copy is taken while the picture is blank and only supplies the size; the loop then fills
    // the two differently.
    Texture slope{640, 480, std::vector<Colour>(640 * 480)}, turned = slope;
    for (int i = 0; i < 640 * 480; ++i) {
        slope.pixels[size_t(i)] = {float(i % 640) / 640, float(i / 640) / 480, 0, 1};
        turned.pixels[size_t(i)] = {float(i / 640 % 2), 0, float(i % 7) / 7, 1};
    }
    const Texture small = pHash::ReduceSize(slope, 64);
    // One pixel is picked per cell without averaging, at whole steps: 640 / 64 = 10 and 480 / 64 =
    // 7, so (3, 5) comes from (30, 35).
    EXPECT_EQ(small.At(3, 5), slope.At(30, 35));
    EXPECT_EQ(pHash::PicSimilarity(slope, slope), 1);
    EXPECT_LT(pHash::PicSimilarity(slope, turned), 0.9f);
    EXPECT_EQ(pHash::PicSimilarity(slope, {}), 0);
    // The transform keeps lengths: its matrix times its own mirror image is the unit matrix.
    const Numbers unit = Matrix::Multiply(DCT::creatDCTMatrix(8), Matrix::Transpose(DCT::creatDCTMatrix(8)));
    // Sums of rounded floats miss 0 and 1 by a little, hence the tolerance.
    for (size_t i = 0; i < 8; ++i)
        for (size_t k = 0; k < 8; ++k) EXPECT_NEAR(unit[i][k], i == k ? 1 : 0, 1e-5);
}

}  // namespace
