// What level-ups and boxes offer, and what buffs do.
#include "BattleTest.h"
#include "hero/battle/BattleHooks.h"
#include "hero/battle/DroppedController.h"
#include "hero/data/HeroUserHelper.h"
#include "hero/weapons/HeroWeaponResController.h"
#include "hero/weapons/WeaponPicks.h"

#include <set>

#include "engine/draw.h"

namespace {

using enum HeroWeaponType;
using Seen = std::set<std::pair<HeroWeaponType, int>>;

class Picks : public BattleTest {
protected:
    // The wait comes before the reset, so whatever the battle hands out in its first moments is
    // wiped and each test starts with nothing held.
    void SetUp() override {
        BattleTest::SetUp();
        RunSeconds(0.1);
        HeroWeaponUsed::Reset();
    }

    // Takes a type level by level, as its cards do.
    static void Take(HeroWeaponType type, int upTo) {
        // UseWeapon also applies what a buff does, which a bare HeroWeaponUsed::Add in a test
        // would not show. The row is not checked, so the type must have one for every level up to
        // upTo.
        for (int level = 1; level <= upTo; ++level) {
            const WeaponRow row = HeroWeapon::GetHeroWeapon(type, HeroWeaponLevelType(level));
            WeaponPicks::UseWeapon(type, row->buff_type, row->level_type);
        }
    }

    // All that many draws bring.
    static Seen Draws(const std::function<WeaponPicks::Offers()> &draw) {
        Seen seen;
        // The draws are random, so a hundred rounds make it very likely that each possible offer
        // turns up. Callers compare the whole set, which catches a surplus offer as well as a
        // lacking one.
        for (int round = 0; round < 100; ++round)
            for (const HeroWeapon &offer : draw()) seen.emplace(offer.type, int(offer.level_type));
        return seen;
    }
};

TEST_F(Picks, AnyRunOfPicksEndsWithSixAndSixAtTheirTopAndNoOffer) {
    for (int run = 0; run < 5; ++run) {
        HeroWeaponUsed::Reset();
        // Each pass takes the first card, so the loop ends only once nothing is left to offer.
        for (auto offers = WeaponPicks::GetRandomWeapons(3); !offers.empty();
             offers = WeaponPicks::GetRandomWeapons(3)) {
            std::set<HeroWeaponType> types;
            for (const HeroWeapon &offer : offers) EXPECT_TRUE(types.insert(offer.type).second);
            const WeaponRow row = HeroWeapon::GetHeroWeapon(offers[0].type, offers[0].level_type);
            ASSERT_TRUE(row);
            HeroWeaponUsed::Add(row->type, row->buff_type, row->level_type);
        }
        EXPECT_EQ(HeroWeaponUsed::GetHeroWeapons(0).size(), 6u);
        EXPECT_EQ(HeroWeaponUsed::GetHeroWeapons(1).size(), 6u);
        for (const HeroWeaponUsed &row : HeroWeaponUsed::GetAll()) {
            // For a weapon, buff_type names its partner. Holding that partner opens level 6,
            // otherwise the weapon stops at 5.
            const int top = row.is_buff ? 3 : HeroWeaponUsed::GetHeroWeapon(row.buff_type) ? 6 : 5;
            EXPECT_EQ(int(row.level_type), top);
        }
    }
}

TEST_F(Picks, OneSetOfCardsFitsTheRoomThatIsLeftAndAChangeBringsOthers) {
    // Five of the six weapon places are filled, so a set of three cards may hold at most one new
    // weapon.
    for (const HeroWeaponType type : {YTJ, YYD, KTY, HDD, PGF}) Take(type, 1);
    for (int round = 0; round < 100; ++round) {
        const WeaponPicks::Offers offers = WeaponPicks::GetRandomWeapons(3);
        // Relies on the enum order: the five weapons taken must come before all others.
        const auto isNewWeapon = [](const HeroWeapon &offer) { return IsAttack(offer.type) && offer.type > PGF; };
        EXPECT_LE(std::ranges::count_if(offers, isNewWeapon), 1);
        for (const HeroWeapon &other : WeaponPicks::GetRandomWeapons(3, offers))
            EXPECT_EQ(std::ranges::count(offers, other.type, &HeroWeapon::type), 0);
    }
}

TEST_F(Picks, ThePlainBoxGivesASuperLevelOnlyWithThePartner) {
    const auto box = [] { return WeaponPicks::GetTreasureBoxWeapons(1); };
    EXPECT_EQ(Draws(box), (Seen{{BUFF_QD, 1}, {BUFF_EE, 1}}));
    // The super level is taken and wiped first, so its return in the last check shows that Reset
    // forgets it.
    Take(YTJ, 6);
    HeroWeaponUsed::Reset();
    Take(YTJ, 5);
    EXPECT_EQ(Draws(box), Seen{});
    Take(HDD, 5);
    Take(BUFF_HW, 1);
    Take(BUFF_XL, 1);
    // Both weapons are at 5 with their partners held, so one draw brings both super levels,
    // although the argument is 1.
    EXPECT_EQ(box().size(), 2u);
    EXPECT_EQ(Draws(box), (Seen{{YTJ, 6}, {HDD, 6}}));
}

TEST_F(Picks, TheBoxWithADialogCountsWhatItHasOfferedButSavesNothing) {
    Take(YTJ, 4);
    Take(BUFF_HW, 2);
    // Naming YTJ counts as one level already offered: from 4 it stands at 5, so only 6 is left.
    // With Empty, both 5 and 6 come up.
    EXPECT_EQ(Draws([] { return WeaponPicks::_GetTreasureBoxWeapons(2, YTJ); }), (Seen{{YTJ, 6}, {BUFF_HW, 3}}));
    EXPECT_EQ(Draws([] { return WeaponPicks::_GetTreasureBoxWeapons(9, Empty); }),
              (Seen{{YTJ, 5}, {YTJ, 6}, {BUFF_HW, 3}}));
    EXPECT_EQ(int(HeroWeaponUsed::GetHeroWeapon(YTJ)->level_type), 4);
}

TEST_F(Picks, BuffsReplaceTheirModifierAndTheHelmetStrengthensTheFirst) {
    // Set before any buff is taken, so that it already holds for the first one.
    AbilityHooks::isFirstBuffPowerUp.Replace([] { return true; });
    Take(BUFF_HW, 2);
    Take(BUFF_QT, 1);
    Take(BUFF_JZ, 3);
    // Only the first buff gets the factor: 0.3 * 1.3 = 0.39, while the others keep their plain 0.1
    // and 3. Higher levels replace lower ones instead of adding up.
    EXPECT_FLOAT_EQ(HeroUserHelper::AtkRate(), 0.3f * 1.3f);
    EXPECT_NEAR(HeroUserHelper::modifiers.ar, 0.1, 1e-5);
    EXPECT_EQ(HeroUserHelper::Bn(), 3);

    // Read before the buff raises the maximum. Current health keeps its share: 50 of 100 becomes
    // 60 of 120.
    const float full = HeroUserHelper::GetHp();
    HeroUser::UpdateCurrentHp(full / 2);
    Take(BUFF_XD, 1);
    EXPECT_NEAR(HeroUser::CurrentHp(), full * 1.2f / 2, 0.01);

    // This buff pays out at once and is not kept, so it can be taken twice at level 1, for 200
    // each time.
    Take(BUFF_QD, 1);
    Take(BUFF_QD, 1);
    EXPECT_EQ(DroppedController::DroppedGoldNum(), 400);
    EXPECT_FALSE(HeroWeaponUsed::GetHeroWeapon(BUFF_QD));
}

TEST_F(Picks, EveryRowHasAnIcon) {
    std::set<std::string> icons;
    for (int level = 1; level <= 6; ++level)
        for (const HeroWeapon &row : HeroWeapon::GetHeroWeaponsByLevelType(HeroWeaponLevelType(level)))
            icons.insert(HeroWeaponResController::GetWeaponSprite(row.type, row.level_type));
    // The set merges equal names, so the count also fails when two icons that should differ become
    // one.
    EXPECT_EQ(icons.size(), 58u);
    for (const std::string &icon : icons) EXPECT_TRUE(Pictures::Exists(icon)) << icon;
}

}  // namespace
