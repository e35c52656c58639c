// Pieces, mystery boxes and the development tree.
#include "ServerTest.h"

#include "hero/bag/EquipmentReplies.h"
#include "hero/bag/HeroMysteryBox.h"
#include "hero/growth/HeroDevelopment.h"

using namespace Orvane::Game::Lumbrell;
using namespace Orvane::Game::Lumbrell::Hero;
using enum BlockPropType;

namespace {

// Plays the device by writing to the player's database, and checks the server's own pieces in
// ServerPiece. The server reads the purse afresh for each request, so Hold can change it in the
// middle of a test.
class HeroBag : public ServerTest {
protected:
    // Sets what the purse holds of a kind.
    void Hold(BlockPropType type, int num) {
        Player().Execute("UPDATE EmpResource SET num = ? WHERE prop_type = ?", num, type);
    }
    // Stores a piece on the device.
    void Piece(int id, int type, int lv) {
        Player().Execute("INSERT INTO HeroEquipment (id, type, lv) VALUES (?, ?, ?)", id, type, lv);
    }
    // The reason for which an upgrade of a piece at these prices is refused.
    std::string Upgrade(int id, int gold, int papers) {
        return Ask("hero_equipments/upgrade", {{"id", std::to_string(id)},
                                               {"upg_gold_num", std::to_string(gold)},
                                               {"upg_dp_num", std::to_string(papers)},
                                               {"equipment_hp", "1"},
                                               {"equipment_atk", "1"}})
            .error_reason;
    }
    // The reason for which a step is refused.
    std::string Step(int place) {
        return Ask("hero/report_evolution", {{"id", std::to_string(place)}, {"main_index", std::to_string(place)}})
            .error_reason;
    }
    // Opens a box.
    HeroMysteryBox Open(const std::string &type) {
        return Ask<HeroMysteryBox>("hero_equipments/mystery_box", {{"type", type}});
    }
};

TEST_F(HeroBag, ANewGuestBeginsWithTheDevicesPiecesButOnlyOnce) {
    // The piece is stored after the fixture has signed in, so the server takes over the device's
    // pieces at the first request that needs them, not at the login. Piece 8 comes after that and
    // stays unknown to it. The 6000 is the gold that level 4 has cost: 1000 + 2000 + 3000.
    Piece(7, 80033, 4);
    EXPECT_EQ(Ask<HeroEquipments>("hero_equipments/get_list").lists.at(0).upg_gold, 6000);
    Piece(8, 80037, 60);
    EXPECT_EQ(Ask<HeroEquipments>("hero_equipments/get_list").lists.size(), 1u);
    EXPECT_EQ(Ask("hero_equipments/demote", {{"id", "8"}}).error_reason, "你没有这件装备！");
}

TEST_F(HeroBag, AnotherGuestsPiecesAreNeitherListedNorChanged) {
    for (const int id : {1, 2, 3}) Piece(id, 80032, 3);
    Hold(BlockPropType::MainGold, 9000);
    Hold(BlockPropType::DPWeapon, 9);
    // This request also brings the pieces into ServerPiece; without it the update below would find
    // no row to give away.
    ASSERT_EQ(Ask<HeroEquipments>("hero_equipments/get_list").lists.size(), 3u);
    Own().Execute("UPDATE ServerPiece SET user_id = user_id + 1 WHERE id = 3");
    EXPECT_EQ(Ask<HeroEquipments>("hero_equipments/get_list").lists.size(), 2u);
    // Price and purse are right for level 3, so only the owner can be the reason.
    EXPECT_EQ(Upgrade(3, 3000, 1), "你没有这件装备！");
    EXPECT_EQ(Ask("hero_equipments/demote", {{"id", "3"}}).error_reason, "你没有这件装备！");
    EXPECT_EQ(Ask("hero_equipments/compose", {{"ids", "1,2,3"}}).error_reason, "你没有这件装备！");
    // Three pieces of level 3 make 9. A piece that was raised, lowered or used up would change the
    // sum.
    EXPECT_EQ(Own().Int("SELECT sum(lv) FROM ServerPiece"), 9);
}

TEST_F(HeroBag, AnUpgradeHasItsLevelsPriceAndNeedsTheMeans) {
    Piece(1, 80032, 9);
    Hold(MainGold, 8999);
    // The price is checked before the purse: 1000 is wrong for level 9, whatever the guest holds.
    EXPECT_EQ(Upgrade(1, 1000, 1), "价格与装备等级不符！");
    EXPECT_EQ(Upgrade(1, 9000, 3), "金币不足！");
    Hold(MainGold, 99999);
    Hold(DPWeapon, 2);
    EXPECT_EQ(Upgrade(1, 9000, 3), "图纸不足！");
    Hold(DPWeapon, 99);
    EXPECT_EQ(Upgrade(1, 9000, 3), "");
    // The piece is now at level 10, so the old price is wrong. Only the right price for level 10
    // gets as far as the check for the highest level.
    EXPECT_EQ(Upgrade(1, 9000, 3), "价格与装备等级不符！");
    EXPECT_EQ(Upgrade(1, 10000, 4), "已达最高级！");
}

TEST_F(HeroBag, OnlyThreeEqualPiecesCombineAndNoLevelIsLost) {
    for (const auto &[id, type, lv] : {std::tuple{1, 80152, 2},
                                       {2, 80152, 5},
                                       {3, 80152, 3},
                                       {4, 80153, 1},
                                       {5, 80037, 1},
                                       {6, 80037, 1},
                                       {7, 80037, 1}})
        Piece(id, type, lv);
    // In turn: too few, one piece twice, a piece of another type, an unknown id, too many, three
    // equal pieces of a type that does not combine, and none.
    for (const char *ids : {"1,2", "1,2,2", "1,2,4", "1,2,9", "1,2,3,4", "5,6,7", ""})
        EXPECT_LT(Ask("hero_equipments/compose", {{"ids", ids}}).error_code, 0) << ids;
    const auto reply = Ask<CombinedBackEquipment>("hero_equipments/compose", {{"ids", "1,2,3"}});
    // The new piece takes the next free id after 7, the type one above, and the highest of the
    // three levels, 5, with its cost of 1000 + 2000 + 3000 + 4000.
    EXPECT_EQ(std::tuple(reply.equipment.id, int(reply.equipment.type), reply.equipment.lv, reply.equipment.upg_gold),
              std::tuple(8, 80153, 5, 10000));
    // The gold spent on the other two comes back: 1000 for level 2 and 3000 for level 3. The sum
    // leaves the order of the two entries open.
    EXPECT_EQ(reply.resources.at(0).at(0).num + reply.resources.at(1).at(0).num, 3000 + 1000);
    EXPECT_LT(Ask("hero_equipments/compose", {{"ids", "1,2,3"}}).error_code, 0);
}

TEST_F(HeroBag, ADowngradeRefundsOnce) {
    Piece(1, 80032, 4);
    Hold(MainGold, 10);
    // The purse's 10 and the 6000 that level 4 has cost.
    EXPECT_EQ(Ask<DemoteEquipment>("hero_equipments/demote", {{"id", "1"}}).gold, 6010);
    EXPECT_EQ(Ask("hero_equipments/demote", {{"id", "1"}}).error_reason, "当前为最低级别！");
}

TEST_F(HeroBag, BoxesKeepTheirPromises) {
    using enum EquipmentQualityType;
    // One key is enough for a hundred boxes, because the server does not write to the player's
    // purse. Each reply says what would be left, which is 0 every time.
    Hold(MainGoldKey, 1);
    // The boxes with a certain quality, by their number; the quality of the others is left to
    // chance and not checked.
    const std::map<int, EquipmentQualityType> certain{
        {20, Perfect}, {40, Perfect}, {50, Epic}, {80, Perfect}, {100, Legendary}};
    for (int number = 1; number <= 100; ++number) {
        const HeroMysteryBox box = Open("2");
        ASSERT_EQ(std::pair(box.open_box_num, box.key_num), std::pair(number, 0));
        if (!certain.contains(number)) continue;
        // The last digit of a piece's type is one more than its quality, so 80153 has quality 2.
        EXPECT_EQ(int(box.prop_type) % 10 - 1, int(certain.at(number))) << number;
    }
    Hold(MainGoldKey, 0);
    EXPECT_EQ(Open("2").error_reason, "金钥匙不足！");
    EXPECT_LT(Open("3").error_code, 0);
    EXPECT_EQ(Own().Int("SELECT count(*) FROM ServerPiece"), 100);
}

TEST_F(HeroBag, ThreeVideosOpenBoxesUntilLocalMidnight) {
    for (const int left : {2, 1, 0}) EXPECT_EQ(Open("1").can_watch_ad_num, left);
    // The fixture starts at 16:00, so this is the last second of the day, and the next one begins
    // a new count.
    now += 8 * Hour - 1;
    EXPECT_EQ(Open("1").error_reason, "今天免费次数已经用完！");
    now += 1;
    EXPECT_EQ(Open("1").today_open_box_num, 1);
}

TEST_F(HeroBag, TheTreeIsBoughtInOrderAndOnce) {
    const FormFields firstTalent{{"id", "2"}, {"master_index", "1"}, {"field", "lucky"}};
    Hold(MainGold, 0);
    EXPECT_EQ(Step(1), "金币不足！");
    Hold(MainGold, 9999);
    // The gold is there now, so the order of the steps is the reason.
    EXPECT_EQ(Step(2), "请先解锁前一项！");
    EXPECT_EQ(Ask("hero/report_evolution", firstTalent).error_reason, "请先进化到这一步！");
    EXPECT_EQ(Step(1), "");
    EXPECT_EQ(Step(1), "已经解锁过了！");
    // Place 2 belongs to "lucky", so a call that names another field is refused. It must not use
    // the place up, since the right call follows.
    EXPECT_LT(Ask("hero/report_evolution", {{"id", "2"}, {"master_index", "1"}, {"field", "critical"}}).error_code, 0);
    EXPECT_EQ(Ask<HeroDevelopmentMaster>("hero/report_evolution", firstTalent).lucky, 1);
}

TEST_F(HeroBag, ANewGuestBeginsWithTheDevicesTree) {
    // In SQL the first "=" of each part assigns and the rest compares: main_status becomes 1 for
    // ids up to 5 and 0 above, and master_status becomes 1 where master_index is 1.
    Player().Execute("UPDATE HeroDevelopment SET main_status = id <= 5, master_status = master_index = 1");
    const auto tree = Ask<HeroDevelopments>("hero_evolutions/get", {{"hero_type", "1"}});
    EXPECT_EQ(std::tuple(tree.main_index, tree.master_index, tree.master_data->lucky), std::tuple(5, 1, 1));
    // The fifth row is unlocked and the sixth is not, so the border lies exactly between them.
    EXPECT_EQ(tree.lists.at(4).main_status - tree.lists.at(5).main_status, 1);
}

}  // namespace
