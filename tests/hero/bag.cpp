// The bag, the stars and the tree, where plays cannot reach.
#include "data/DBController.h"
#include "data/purse/EmpResource.h"
#include "data/purse/EmpResourceAddHelper.h"
#include "engine/game.h"
#include "foundation/ui/EmpResourceInfoController.h"
#include "foundation/ui/ItemViewReward.h"
#include "hero/armoury/ItemViewHeroSuperWeaponGroup.h"
#include "hero/armoury/ItemViewSuperWeapon.h"
#include "hero/bag/HeroEquipmentCombineController.h"
#include "hero/bag/HeroEquipmentDetailController.h"
#include "hero/bag/HeroEquipmentDowngradeController.h"
#include "hero/bag/HeroMysteryBox.h"
#include "hero/growth/HeroDevelopment.h"
#include "hero/growth/HeroUserUpgrade.h"
#include "support/SceneTest.h"

using namespace Orvane::Game::Lumbrell;
using namespace Orvane::Game::Lumbrell::Hero;

namespace {

// Checks prices, counts and shown texts by calling the data classes and dialogs of the bag, the
// stars and the tree directly, then reading the database or the labels. Each test begins in the
// HeroHero scene. Hold sets the purse to a known sum first, so that what is left afterwards proves
// the exact price, and that a refused purchase took nothing.
class Bag : public SceneTest {
protected:
    void SetUp() override { Enter("HeroHero"); }

    // Sets what the purse holds of a kind.
    static void Hold(BlockPropType type, float num) { EmpResourceAddHelper::UpdateItem(type, num, 0); }
    // Guan Yu's stars of a stat.
    static HeroUserUpgrade Stars(HeroUpgradeType type) {
        // The hero is fixed in the query, so the row stays Guan Yu's even when another hero is
        // chosen.
        return DBController::DB()
            .First<HeroUserUpgrade>("SELECT * FROM HeroUserUpgrade WHERE hero_type = 1 AND upgrade_type = ?", type)
            .value();
    }
};

TEST_F(Bag, EveryStarOfGoldAddsAndAFullRowCostsNothing) {
    Hold(BlockPropType::MainGold, 1e6);
    HeroUserUpgrade row = Stars(HeroUpgradeType::GDC);
    // Kept apart, because the price in the row rises with the stars.
    const float first = row.gold;
    for (int star = 0; star < 5; ++star) EXPECT_TRUE(row.AddStar(false));
    EXPECT_FALSE(row.AddStar(false));
    EXPECT_FLOAT_EQ(HeroUser::Gdc(), 5 * row.upg_value);
    // The price doubles with each star: 1 + 2 + 4 + 8 + 16 = 31 times the first. A sixth star that
    // was paid for would make it 63.
    EXPECT_EQ(EmpResource::GoldRealValue(), 1e6f - 31 * first);
}

TEST_F(Bag, AStarGoesToItsOwnHeroWhoeverIsChosenByThen) {
    HeroUserUpgrade row = Stars(HeroUpgradeType::BP);
    HeroUser::SelectedHero(HeroPlayerType::LvBu);
    row.AddStar(true);
    // Bp reads the hero chosen now, LvBu, who must gain nothing from a star in Guan Yu's row.
    EXPECT_EQ(HeroUser::Bp(), 0);
    EXPECT_EQ(HeroUser::GetHeroUser(HeroPlayerType::GuanYu)->bp, 1);
}

TEST_F(Bag, TheUpgradeBadgeAsksForThePricesOfTheNextLevel) {
    // For a blade of level 3 the badge wants 2 DPWeapon from the purse and 4000 gold, which is
    // passed in. Each is tried once at one too few.
    const HeroEquipment blade = HeroEquipmentHelper::Sample(BlockPropType::WeaponQLYYDNormal, 3);
    Hold(BlockPropType::DPWeapon, 1);
    EXPECT_FALSE(HeroEquipment::IsUpable(blade, 4000));
    Hold(BlockPropType::DPWeapon, 2);
    EXPECT_TRUE(HeroEquipment::IsUpable(blade, 4000));
    EXPECT_FALSE(HeroEquipment::IsUpable(blade, 3999));
}

TEST_F(Bag, TheDaysBoxCountsFollowTheServerAndBeginAnew) {
    HeroMysteryBox counts;
    counts.today_open_box_num = 5;
    // Taking over the same counts twice must leave 5 and not 10, as they replace what is there.
    for (int times = 0; times < 2; ++times) HeroMysteryBox::CheckOfflineData(counts, false);
    EXPECT_EQ(std::pair(HeroMysteryBox::GetTodayCount(), HeroMysteryBox::TodayCanWatchAdNum()), std::pair(5, 0));
    // On a later day the opened boxes start at 0 again and three videos are on offer.
    RunToEnd(ScriptLine("date 2040-01-01 09:00"));
    EXPECT_EQ(std::pair(HeroMysteryBox::GetTodayCount(), HeroMysteryBox::TodayCanWatchAdNum()), std::pair(0, 3));
}

TEST_F(Bag, ARewardsCardShowsItsPieceButOffersNoButtons) {
    // The code of a piece serves as the kind of the reward, which is how the card can lead to the
    // piece's details.
    RewardResController::DisplayReward(BlockPropType(80156), 1, Find("Canvas"), 0);
    RunToEnd(ScriptLine("tap ItemViewEquipment"));
    ASSERT_TRUE(HeroEquipmentDetailController::Current());
    EXPECT_EQ(HeroEquipmentDetailController::Current()->tx_quality->text, "史诗");
    EXPECT_FALSE(HeroEquipmentDetailController::Current()->obj_btns->IsActive());
}

TEST_F(Bag, TheDowngradeShownAgainWritesTheTextsThatItHas) {
    Hold(BlockPropType::MainGold, 900);
    Hold(BlockPropType::DPArmour, 7);
    const auto dialog = HeroEquipmentDowngradeController::Get();
    dialog->Show(HeroEquipmentHelper::Sample(BlockPropType(80156), 4));
    // The labels are swapped for fresh ones, so what they hold at the end can only come from the
    // second Show, which must neither keep the old labels nor need the piece again.
    for (Ref<Text> *text : {&dialog->tx_quality, &dialog->tx_goldValue, &dialog->tx_paperValue})
        *text = Make<Text>("HeroCountdown", dialog->object);
    dialog->Show();
    // The purse stands before the slash and the need behind it: 900 of 4000 gold, 7 of 2 DPArmour.
    EXPECT_EQ(dialog->tx_quality->text + dialog->tx_goldValue->text + " " + dialog->tx_paperValue->text,
              "史诗900/4千 7/2");
}

TEST_F(Bag, ACombineOnTheDeviceAloneLeavesOnePieceAtTheHighestLevel) {
    for (const char *line :
         {"scene HeroEquipment", "bag piece 80032 2", "bag piece 80032 5", "bag piece 80032 3", "tap combine",
          "tap candidates/cards/card-0", "tap candidates/cards/card-1", "tap candidates/cards/card-2"})
        RunToEnd(ScriptLine(line));
    // Called directly instead of tapping start, so the pieces are combined without asking the
    // server.
    HeroEquipmentCombineController::Get()->CombineSuccessed();
    // A single entry shows that the three blades are gone. The new one has level 5, the highest of
    // 2, 5 and 3, and not their sum or the first one's.
    EXPECT_EQ(DBController::DB().Text("SELECT group_concat(type || ':' || lv) FROM HeroEquipment"), "80033:5");
    EXPECT_FALSE(HeroEquipmentCombineController::Get()->onStartCombineObj->IsActive());
}

TEST_F(Bag, TheTreesQueriesFollowWhatIsBought) {
    // With the first five steps bought, the highest is 5 and the next to buy is 6.
    HeroDevelopment::SyncIndexData(5, 1);
    EXPECT_EQ(HeroDevelopment::GetHighestMain().value().main_index, 5);
    EXPECT_EQ(HeroDevelopment::GetUpableMain().value().main_index, 6);
    EXPECT_EQ(HeroDevelopment::GetHeroDevelopmentsByMainIndex(3).size(), 3u);
    EXPECT_EQ(HeroDevelopment::GetLastMasterMainIndex(), 2);
}

TEST_F(Bag, TheReservesListTheSuperWeapons) {
    EmpResourceInfoController::Get()->ShowInfo();
    EmpResourceInfoController::Get()->OnSelectCategory(1);
    EXPECT_EQ(Find("Canvas")->GetAllBelow<ItemViewHeroSuperWeapon>().size(), 20u);
    // The content must grow with its cells: 20 of 256 each need more than 5120.
    EXPECT_GT(EmpResourceInfoController::Get()->rt_parentContent->Height(), 20 * 256);
}

TEST_F(Bag, ASuperWeaponIsRaisedForExactlyItsPrice) {
    // A copy from before the purchase, so that its price and attack can be compared with the new
    // ones.
    const HeroWeapon row = *HeroWeapon::GetHeroWeapon(HeroWeaponType::YTJ, HeroWeaponLevelType::LevelSuper);
    const auto cell = Make<ItemViewSuperWeapon>("ItemViewSuperWeapon", Find("Canvas"));
    cell->LoadData(row);
    Hold(BlockPropType::MainGold, float(row.gold));
    // The purse holds one price exactly, so the second call must change nothing: the attack rises
    // once, by a tenth of the base.
    for (int times = 0; times < 2; ++times) cell->OnGoldUpgrade();
    EXPECT_EQ(EmpResource::GoldRealValue(), 0);
    EXPECT_FLOAT_EQ(HeroWeapon::GetHeroWeapon(row.type, row.level_type)->atk, row.atk + 0.1f * float(row.base_atk));
}

}  // namespace
