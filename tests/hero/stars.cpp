// What the stars promise is what they cost and do.
#include "BattleTest.h"

#include "data/DBController.h"
#include "data/purse/EmpResource.h"
#include "engine/format.h"
#include "hero/battle/BattleHooks.h"
#include "hero/battle/DroppedController.h"
#include "hero/growth/ItemViewUpgrade.h"

namespace {

class Stars : public BattleTest {
protected:
    void SetUp() override {
        MonsterHooks::init.Clear();
        Enter("HeroMain");
        Do("bag hold MainGold 1000000");
    }

    // Carries out a line of a script.
    static void Do(const std::string &line) { RunToEnd(ScriptLine(line)); }

    // The first number of a text, with the unit that may follow it.
    static float NumberIn(const std::string &text) {
        const std::string from = text.substr(text.find_first_of("0123456789"));
        size_t digits = 0;
        const float number = std::stof(from, &digits);
        const std::string unit = from.substr(digits);
        return number * (unit.starts_with("万") ? 10000 : unit.starts_with("千") ? 1000 : 1);
    }

    // Buys the first star of each stat of the chosen hero, and holds the purse against its cell.
    static void BuyAll() {
        Enter("HeroHero");
        for (const HeroUserUpgrade &row : HeroUserUpgrade::GetHeroUserUpgrades(HeroUser::HeroPlayerType())) {
            const auto cell = Find("star" + EnumName(row.upgrade_type))->Get<ItemViewUpgrade>();
            const float left = EmpResource::GoldRealValue() - NumberIn(cell->tx_gold->text);
            cell->OnUpgradeGold();
            RunFrames(2);
            EXPECT_EQ(EmpResource::GoldRealValue(), left) << row.name;
        }
    }

    // Whether the hero, where he stands, picks up an orb that lies so far away.
    static bool PicksUp(float distance) {
        Begin(1);
        DroppedController::GetBlockExp(distance, 0);
        RunSeconds(2);
        return HeroLevel::CurrentLevelData()->exp_cur > 0;
    }
};

TEST_F(Stars, EachCostsWhatItsCellSays) {
    for (const HeroUser &hero : HeroUser::GetHeroUsers()) {
        HeroUser::SelectedHero(hero.hero_type);
        BuyAll();
    }
}

TEST_F(Stars, ASaveWithTheOldPricePaysWhatTheCellSaysToo) {
    DBController::DB().Execute("UPDATE HeroUserUpgrade SET gold = 12000 WHERE upgrade_type = ?", HeroUpgradeType::CDR);
    BuyAll();
}

TEST_F(Stars, TheReachForOrbsGrowsAsItsTextSays) {
    // An orb is in reach with its edge.
    constexpr float Beyond = 0.5f;
    HeroUserUpgrade row = HeroUserUpgrade::GetHeroUserUpgrades(HeroUser::HeroPlayerType()).at(1);
    ASSERT_EQ(row.upgrade_type, HeroUpgradeType::PUS);
    const float promised = HeroUser::Pus() + float(row.max_lv) * NumberIn(row.note);
    EXPECT_FALSE(PicksUp(promised));
    for (int star = 0; star < row.max_lv; ++star) row.AddStar(true);
    EXPECT_TRUE(PicksUp(promised));
    EXPECT_FALSE(PicksUp(promised + Beyond));
}

}  // namespace
