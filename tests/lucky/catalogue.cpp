// Every clause of every shipped symbol and item has an effect: in a game in which its condition holds, things go
// otherwise than in the same game without that clause.
#include <set>

#include "engine/format.h"
#include "engine/game.h"
#include "engine/resources.h"
#include "lucky/BoardTest.h"
#include "lucky/board/Belongings.h"
#include "lucky/board/ItemController.h"
#include "lucky/board/SymbolMapHelper.h"
#include "lucky/records/Amounts.h"
#include "lucky/records/LevelText.h"
#include "lucky/records/LuckyLevel.h"
#include "lucky/records/LuckyLevelDataHelper.h"
#include "lucky/records/LuckyPropDeleted.h"
#include "lucky/records/LuckyUser.h"
#include "lucky/rules/BlockTypeHelper.h"
#include "lucky/rules/Catalogue.h"
#include "lucky/rules/ParseHelper.h"
#include "lucky/rules/RuleTables.h"
#include "lucky/rules/RuleText.h"

namespace Orvane::Game::Lumbrell::Lucky {

namespace {

using enum PropType;
using Types = std::vector<PropType>;

// Texts of the catalogue that promise what no order does; the build lets no level use them.
const Types untrue = {PeopleChengGuan, PeopleQiGai, PeopleHuaTuo,     PlantPeachFlower,   MineralFrozenFossil_SR,
                      FoodMifan,       ChongDui,    ItemGoodAltar_IG, ItemDevilBargain_IR};
// Clauses that describe what a type does by itself; the board's tests hold them to that.
const std::set<std::string> builtIn = {"消除除指向的<箭靶>", "只能有1把", "随机产出1-3<金币>", "随机产出1-5<金币>",
                                       "如果有<3>个会被消除，消除后获得<66金币>"};

// Company for texts that name none, or not all that they need.
const std::map<PropType, Types> company = {
    {PeopleGambleLQZ_SN, {DiceThreeSided}},
    {PlantPear_SR, {PlantOrange_SG}},
    {AnimalBirdPigeon_SR, {Lucky666_IG}},
    {GoodWoodCharcoal, {KaoLu}},
    {ItemArrowCase_IR, {PlantApple_SR}},
    {ItemYeHu, {GoodSun_SR, PlantFlower_SN}},
    {ItemLuckyGrass_IP, {AnimalBirdGoose_SN}},
    {ItemAnimalBlackCat_IG, {GoodSun_SR, PlantFlower_SN, PlantFlower_SN, GoodSun_SR}},
    {ItemTaxEvasion_IN, {PeopleThief_SG}},
    {ItemCornerProtractor_IR, {GoodSun_SR, PlantFlower_SN}},
    {ItemTelescope_IP, {GoodSun_SR, PlantFlower_SN}},
    {ItemBlueSky_IR, {PlantFlower_SN}},
    {ItemAnimalMonkeyWukong_IN, {PlantBanana_SN}},
    {ItemAnimalCopyCat_IP, {PlantApple_SR}},
    {ItemRecycle_IP, {BagWealth_SG}},
};

// How the symbols that a clause names stand on the board, and what befalls them.
enum class Scene { Alone, Few, Crowd, FewRemoved, CrowdRemoved };

class LuckyCatalogue : public BoardTest {
protected:
    // The symbols that a clause is about.
    static Types Named(const BaseProp &row, const std::string &clause) {
        Types named = company.contains(row.type) ? company.at(row.type) : Types();
        for (const PropType type : ParseHelper::ParseTextOrderTool(BlockTypeHelper::Formatting(clause)))
            if (type > SymbolUnify && LuckyLevelDataHelper::IsExist(type)) named.push_back(type);
        if (clause.find("<铜钱") != std::string::npos || clause.find("<金币>增加") != std::string::npos)
            named.push_back(MoneyCoin);
        if (named.empty()) named = {Apple};
        return named;
    }

    // Puts the symbol into a corner, and the named ones beside it: each once, or over the whole board.
    static void Stage(const BaseProp &row, const Types &named, Scene scene) {
        Cells cells = SymbolMapHelper::ByRows();
        std::ranges::stable_sort(cells, {}, [](const Cell &cell) { return std::max(cell->x, cell->y); });
        const bool isCrowd = scene == Scene::Crowd || scene == Scene::CrowdRemoved;
        const size_t first = row.type > SymbolUnify;
        const size_t last =
            scene == Scene::Alone ? first : std::min(isCrowd ? cells.size() : first + named.size(), cells.size());
        if (first) Put(row.type, 0, 0);
        for (size_t place = first; place < last; ++place)
            Put(named[(place - first) % named.size()], cells[place]->x, cells[place]->y);
        if (!first) ItemController::AddItem(row.type, 1);
        LuckyUser::AddTokens(ItemTokenRemove, 3);
        LuckyPropDeleted::Insert(Apple, 0, User);
    }

    // All that can be seen of a game, with this text for the row.
    std::string Trace(const BaseProp &row, const std::string &text, const Types &named, Scene scene, int spins) {
        // Other symbols keep their rules only where the text is about those.
        const bool needsRules = row.type < SymbolUnify || company.contains(row.type) ||
                                row.info.find("生长") != std::string::npos ||
                                row.info.find("联系") != std::string::npos;
        Begin({{row.type, text}}, !needsRules);
        Stage(row, named, scene);
        std::string trace;
        for (int spin = 1; spin <= spins; ++spin) {
            StartSpin();
            if (spin == spins && scene >= Scene::FewRemoved)
                for (const Cell &cell : SymbolMapHelper::GetNotEmpty()) cell->AddRemoveOrder(nullptr);
            Settle();
            trace += Format("{0} {1};", LuckyUser::Money(), Survivors(spin));
        }
        Belongings::UseItem(row.type);
        PlayEvents();
        return trace + Format("{0} {1} {2} {3}", LuckyUser::Money(), Survivors(spins),
                              ItemController::GetIgnores().size(),
                              LuckyLevelDataHelper::GetPropSymbol(GoodRain_SG)->quality_type);
    }

    // Whether some game goes otherwise without a clause; long ones are played only for what is rare.
    bool HasEffect(const BaseProp &row, const std::vector<std::string> &clauses, size_t index) {
        std::string without;
        for (size_t i = 0; i < clauses.size(); ++i)
            if (i != index) without += "(" + clauses[i] + ")";
        const Types named = Named(row, clauses[index]);
        for (const int spins : {1, 22, 200})
            for (const Scene scene : {Scene::Few, Scene::FewRemoved, Scene::Crowd, Scene::Alone, Scene::CrowdRemoved})
                if (Trace(row, row.info, named, scene, spins) != Trace(row, without, named, scene, spins)) return true;
        return false;
    }

    // Holds every clause of a row to having an effect.
    void Check(const BaseProp &row) {
        if (RuleText::Trim(row.info).empty()) return;
        SCOPED_TRACE(row.name);
        const std::vector<std::string> clauses = RuleText::SplitClauses(row.info);
        for (size_t i = 0; i < clauses.size(); ++i)
            EXPECT_TRUE(builtIn.contains(clauses[i]) || HasEffect(row, clauses, i)) << row.name << ": " << clauses[i];
    }
};

// The catalogue is shared out among several cases, which run side by side.
class LuckyTexts : public LuckyCatalogue, public testing::WithParamInterface<int> {};
constexpr int Shares = 8;

TEST_P(LuckyTexts, HaveAnEffect) {
    Begin();
    const auto check = [this](const BaseProp &row) {
        if (int(row.type) % Shares == GetParam() && !Holds(untrue, row.type)) Check(row);
    };
    std::ranges::for_each(Catalogue().symbols, check);
    std::ranges::for_each(Catalogue().items, check);
}
INSTANTIATE_TEST_SUITE_P(Catalogue, LuckyTexts, testing::Range(0, Shares));

TEST_F(LuckyCatalogue, TextsThatLevelsGiveHaveAnEffect) {
    Begin();
    std::set<std::string> seen;
    for (const LuckyLevel &level :
         GameDatabase().List<LuckyLevel>("SELECT * FROM LuckyLevelPlan WHERE theme_type = ?", ThemeType::WuDaLang))
        for (const std::string &line : LevelText::Lines(Resources::Text(LevelText::Path(level.lk_level_id)).value()))
            if (line.find("#info=") != std::string::npos && seen.insert(line).second)
                Check(LevelText::Read(line).value());
    EXPECT_FALSE(seen.empty());
}

TEST_F(LuckyCatalogue, AClauseWithoutAnEffectIsFound) {
    Begin();
    BaseProp row;
    row.type = Subject;
    row.info = "(每次旋转获得<1金币>)(相邻的<叶子>增加<1倍金币>)";
    EXPECT_TRUE(HasEffect(row, RuleText::SplitClauses(row.info), 0));
    EXPECT_FALSE(HasEffect(row, RuleText::SplitClauses(row.info), 1));
}

}  // namespace

}  // namespace Orvane::Game::Lumbrell::Lucky
