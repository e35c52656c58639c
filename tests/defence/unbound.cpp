// Operations that no shipped scene calls, each run once.
#include "data/player/EmpUser.h"
#include "defence/battle/EffectWindController.h"
#include "defence/battle/EnemysController.h"
#include "defence/battle/SkillsController.h"
#include "defence/board/AreasController.h"
#include "defence/board/chain/Character.h"
#include "defence/board/land/BlockAnimal.h"
#include "defence/board/land/BlockLand.h"
#include "defence/board/land/ItemsController.h"
#include "defence/board/land/LandsResourcesController.h"
#include "defence/script/Defender.h"
#include "defence/script/Stage.h"
#include "defence/ui/menus/EnemyCampInfoController.h"
#include "defence/ui/views/GuideShow.h"
#include "defence/units/AttackersController.h"
#include "defence/units/BlockScouter.h"
#include "defence/units/BlockSoldier.h"
#include "defence/units/Projectile.h"
#include "defence/units/SoliderController.h"
#include "defence/units/WeaponsController.h"
#include "empire/army/DefenseLevel.h"
#include "engine/game.h"
#include "engine/tween.h"
#include "support/SceneTest.h"

#include <set>

using namespace Orvane::Game::Lumbrell;
using namespace Defence;

namespace {

// Calls operations of the board, the units, the scout and the enemy dialog directly, since no
// scene leads to them, and checks what each leaves behind. Most tests enter a level through Begin,
// then place blocks, units or shots by hand and let time run until the effect can be seen. The
// waits belong to the checks, as movement and removal take effect only over later frames.
class Unbound : public SceneTest {
protected:
    // Enters a level without its waves, with what the levels before it grant.
    static void Begin(int level) {
        Defender::Equip(level);
        RunToEnd(Stage::Enter(level));
    }
};

TEST_F(Unbound, TheOutermostLandIsTheOneWithTheFewestNeighbours) {
    Enter("BoardScene");
    EXPECT_FALSE(AreasController::GetOutermostActive());
    // Four cells form a square with at least two neighbours each. The fifth, (2, 1), touches only
    // (1, 1) by a side, and so is the outermost.
    for (const BoardCell cell : {BoardCell{0, 0}, {0, 1}, {1, 0}, {1, 1}, {2, 1}})
        AreasController::Settle(LandsResourcesController::GetLandEmpty(), cell);
    EXPECT_EQ(AreasController::GetOutermostActive()->Cell(), (BoardCell{2, 1}));
    AreasController::SetBattlefield();
    EXPECT_EQ(AreasController::NearestFreePlace({-9, -9}), (BoardCell{-3, -4}));
}

TEST_F(Unbound, NothingIsPlantedOnTilesAnimalsOrOpenCells) {
    Begin(2);
    RunSeconds(1);
    const Ref<Animal> animal = NewObject("animal")->Add<Animal>();
    AreasController::Settle(animal, {8, 8});
    RunFrames(1);
    EXPECT_FALSE(AreasController::IsPlanting(8, 8));
    EXPECT_FALSE(AreasController::IsPlanting(0, 1));
    EXPECT_FALSE(AreasController::IsPlanting(0, -1));
    // The cell beside the animal is still open for planting, so the animal blocks its own cell
    // only.
    EXPECT_TRUE(AreasController::IsPlanting(8, 9));
    RunSeconds(30);
    EXPECT_TRUE(AreasController::At({8, 8})->GetGold()) << "the animal leaves a coin";
}

TEST_F(Unbound, TheWeightedLandBearsOnlyWhatIsUnlocked) {
    Defender::Equip(2);
    SkillsController::CheckSkills();
    std::set<BlockPropType> drawn;
    // A hundred draws, because one draw says little: the set must hold both expected kinds and no
    // third.
    for (int i = 0; i < 100; ++i) drawn.insert(SkillsController::GetBlockType());
    EXPECT_EQ(drawn, (std::set{BlockPropType::Empty, BlockPropType::ExtraPlanting}));
}

TEST_F(Unbound, APowerAmongALevelsItemsIsGrantedAtOnceUpToTheLevelsLimit) {
    constexpr BlockPropType Snow = BlockPropType::NaturePowerSnow;
    Begin(2);
    ItemsController::Reset();
    DefenseLevel::items[Snow] = 2;
    // Three times two would make six, but the count stops at 4.
    for (int i = 0; i < 3; ++i) ItemsController::Add({{Snow, 2}});
    EXPECT_EQ(DefencePropAbility::GetData(Snow)->num, 4);
    // A power goes straight to the player's abilities, so none may be waiting as a block to be
    // found on land.
    EXPECT_FALSE(ItemsController::GetBlockItem());
}

TEST_F(Unbound, ASoldierPatrolsOnCommandAndCanBeLeftAsAFigure) {
    Begin(4);
    const Ref<BaseBlock> tile = AreasController::GetCharactersList().front();
    SoliderController::SoliderCreate(tile, 1);
    // One frame for the new soldier to come up before it is looked for.
    RunFrames(1);
    const Ref<BlockSoldier> soldier = FindFirst<BlockSoldier>();
    const Ref<Object> figure = soldier->object;
    // Stops movements still running on the figure, so that only the patrol steps below decide
    // where it stands.
    Tweens::Kill(figure);
    // Along the four characters the soldier goes from index 0 to 1, 2 and 3, turns at the end, and
    // the fourth step brings it back to 2. Each wait gives a step time to finish.
    for (int step = 0; step < 4; ++step) {
        soldier->Patrolling();
        RunSeconds(2.1);
    }
    EXPECT_EQ(soldier->Cell(), AreasController::GetCharactersList().at(2)->Cell()) << "three on and one back";
    // The soldier's part is removed but its object stays: the reference to the one turns false,
    // the other still holds.
    SoliderController::SoliderReturn(soldier->idiom_id);
    EXPECT_FALSE(soldier);
    EXPECT_TRUE(figure);
}

TEST_F(Unbound, AGustStrikesAllInReachAtOnce) {
    Begin(2);
    // The gust below starts at x = -3 with a reach of 2. The warriors are 0, 1 and 9 away, so two
    // fall and one is left.
    for (const int x : {-3, -2, 6}) AttackersController::GetWarrior()->PutAt({x, 6});
    RunSeconds(1.5);
    EffectWindController::Get()->SearchClosestEnemys({-3, 6}, 2);
    EXPECT_EQ(EnemysController::GetAllEnemys().size(), 1u);
}

TEST_F(Unbound, TheUnpooledShotsCanFly) {
    Begin(2);
    int arrived = 0;
    // Each flight takes half a second and calls back on arrival, so after one second the count
    // must be three, one for each kind of shot.
    for (const Ref<Object> &shot : {WeaponsController::GetSwordArrow(2), WeaponsController::GetTrainBombBomb(),
                                    WeaponsController::GetTrainStoneBomb()})
        shot->Get<Projectile>()->FlyStraight({2, 2}, 0.5f, [&] { ++arrived; });
    RunSeconds(1);
    EXPECT_EQ(arrived, 3);
}

TEST_F(Unbound, ClosingTheMapsPanelSendsTheScoutAwayForGood) {
    // Chosen before the map is entered, so that the scout finds its level when the scene starts.
    DefenseLevel::DefCurrentLevelId = 2;
    Enter("DefenceMap");
    RunSeconds(0.5);
    const Ref<BlockScouter> scout = BlockScouter::Get();
    scout->RunDown();
    // Leaves time for the whole way down; the scout must then stand on the last point of its path.
    RunSeconds(5.5);
    EXPECT_LT(Distance(scout->Position(), scout->path.back()->Position()), 0.01f);
    scout->SignalStop();
    // The panel is made by hand under the canvas, so that its button can be tapped. The scout then
    // needs time to leave before its reference turns false.
    Make<GuideShow>("GuideShow", Find("Canvas"))->OnGuideShow();
    RunToEnd(ScriptLine("tap go"));
    RunSeconds(3.5);
    EXPECT_FALSE(scout);
}

TEST_F(Unbound, TheCampsCellShowsAKindOfEnemy) {
    Begin(2);
    const auto cell = Make<EnemyCampInfo::ItemView>("DefenceEnemyCell", Find("Canvas"));
    cell->LoadData(BlockPropType::AttackerShield, "盾兵", 3);
    EXPECT_EQ(cell->icon->picture, "sp_shield");
    // The label joins the name and the number with a full-width colon.
    EXPECT_EQ(cell->info->text, "盾兵：3");
}

}  // namespace
