// The battle in its scene: enemies on the road, the player's defences, and how it ends.
#include "data/player/EmpUser.h"
#include "data/purse/EmpResourceHelper.h"
#include "defence/CourtLink.h"
#include "defence/battle/CampMapsController.h"
#include "defence/battle/EnemysController.h"
#include "defence/battle/GameController.h"
#include "defence/battle/GatesController.h"
#include "defence/battle/KingController.h"
#include "defence/battle/KungfuController.h"
#include "defence/battle/ScreenHooks.h"
#include "defence/battle/SkillsController.h"
#include "defence/board/AreasController.h"
#include "defence/board/BoardMode.h"
#include "defence/board/chain/NextMove.h"
#include "defence/board/guides/GuiderCharacterStartController.h"
#include "defence/board/land/BlockNail.h"
#include "defence/board/land/LandsResourcesController.h"
#include "defence/board/people/BlockArtisan.h"
#include "defence/board/people/PeoplesController.h"
#include "defence/script/Stage.h"
#include "defence/units/AttackersController.h"
#include "defence/units/BlockGate.h"
#include "defence/units/BlockGuarder.h"
#include "defence/units/BlockScouter.h"
#include "defence/units/BlockShooter.h"
#include "defence/units/BlockSoldier.h"
#include "defence/units/SoliderController.h"
#include "defence/units/WeaponsController.h"
#include "empire/Db.h"
#include "empire/army/DefencePeople.h"
#include "empire/army/DefenseLevel.h"
#include "engine/game.h"
#include "engine/hand.h"
#include "foundation/assets/ResourcesController.h"
#include "foundation/util/AppConstant.h"
#include "support/SceneTest.h"

using namespace Orvane::Game::Lumbrell;
using namespace Orvane::Game::Lumbrell::Defence;
using Kind = BlockPropType;

namespace {

// The camp stands on (-5, 2), the first idiom in column 0 from row 3 down to row 0, the king on (1, 1).
class Battle : public SceneTest {
protected:
    // Each test starts from a level entered anew. The level row is written and the hooks are
    // replaced before Stage::Enter, so that the entry already sees this layout and a result shown
    // at any later time lands in results.
    void SetUp() override {
        // Without a WHERE clause this changes every level, so a test that enters another one, such
        // as level 9, meets the same layout. The camp's 50 hp is what tests count from: four hits
        // of one point leave 46, and a blow of 99 fells it.
        Db().Execute("UPDATE DefenseLevel SET pos = '-5,2', king_pos = '0,0', hor = 0, guarder_num = 2, camp_hp = 50");
        screenHooks.showResult.Replace([this](bool won) { results.push_back(won); });
        screenHooks.showWeaponInfo.Replace([](const DefencePropAbility &) {});
        // What the level's idioms grant is no part of these tests.
        boardHooks.grantAbility.Clear();
        RunToEnd(Stage::Enter(2));
    }

    // Sends an enemy along a row, far from the tiles, from column 0 to the right.
    static Ref<BaseBlock> March(Kind kind, int row, int from = 0) {
        // The road has 14 cells: from column 0 it runs to column 13. The enemy is put on the first
        // of them before it is given the road.
        std::vector<Path> road;
        for (int x = from; x < from + 14; ++x) road.emplace_back(x, row, DirectionType::Right);
        const Ref<BaseBlock> enemy = Stand(kind, {from, row});
        enemy->DisplayGoal(road, {});
        return enemy;
    }
    // Puts an enemy on a cell.
    static Ref<BaseBlock> Stand(Kind kind, BoardCell cell) {
        // The result is used without a null check, so the kind must be one that CreateEnemy can
        // build. An enemy placed this way gets no road, unlike one sent by March.
        const Ref<BaseBlock> enemy = AttackersController::CreateEnemy(kind);
        enemy->PutAt(cell);
        return enemy;
    }
    // Lays a tile.
    static Ref<Character> Tile(BoardCell cell) {
        const Ref<Character> tile = ResourcesController::GetCharacter()->Get<Character>();
        tile->type = BlockType::CHARACTER;
        tile->PutAt(cell);
        // The tile gets its type and cell first and is entered into the board last. From then on
        // AreasController finds it by its cell, which the gate and ladder tests rely on.
        AreasController::PushForce(tile, true);
        return tile;
    }
    // Runs a line of a script.
    static void Do(const std::string &line) { RunToEnd(ScriptLine(line)); }

    // Outcomes in the order they were shown. A list rather than a flag lets a test see that a
    // battle ended once: a second report would make two entries. Entering a level again within a
    // test doesn't empty it.
    std::vector<bool> results;
};

// Seven artisans are stored, some on cells that the first idiom or the king takes up. On entry
// each must be moved to a free cell near the middle, while the stored rows stay as they were.
TEST_F(Battle, StoredArtisansMakeWayForTheChainAndThePalace) {
    const BoardCell taken[] = {{0, 0}, {0, 2}, {0, -1}, {-1, 0}, {1, 0}, {1, 1}, {2, 1}};
    for (const BoardCell cell : taken) {
        DefenceWorker row;
        row.type = Kind::PeopleArtisan;
        row.x = cell.x;
        row.y = cell.y;
        Db().Insert(row);
    }
    // SetUp entered the level before these rows existed, so it has to be entered again for the
    // artisans to appear.
    RunToEnd(Stage::Enter(2));
    RunSeconds(2);
    std::set<BoardCell> cells;
    for (const Ref<Object> &root : Roots()) {
        const Ref<BlockArtisan> artisan = root->Get<BlockArtisan>();
        if (!artisan) continue;
        EXPECT_TRUE(AreasController::IsBuildable(artisan->x, artisan->y)) << artisan->x << ' ' << artisan->y;
        // More than 1 rules out the king's own cell and the four that share a side with it. A
        // diagonal neighbour, about 1.41 away, still passes.
        EXPECT_GT(Distance(artisan->Position(), KingController::Pos()), 1) << "the palace is wider than its cell";
        EXPECT_LE(Distance(artisan->Position(), Vec2()), 4);
        cells.insert(artisan->Cell());
    }
    // Two artisans on one cell would collapse into one entry of the set, so a size of seven proves
    // both that none is missing and that none share.
    EXPECT_EQ(cells.size(), std::size(taken)) << "each has a cell of his own";
    EXPECT_EQ(Db().Int("SELECT count(*) FROM DefenceWorker WHERE x = 1 AND y = 1"), 1) << "his own place is kept";
}

// A drop on a tile is refused. Drops on an answer box, beside the palace or on a taken cell are
// stored where they fell, but the artisan himself then stands on another cell.
TEST_F(Battle, AnArtisanIsDroppedWhereNoBlockStandsAndStepsAsideFromThere) {
    Db().Execute("UPDATE DefencePropAbility SET status = 1, num = 9 WHERE type = ?", Kind::PeopleArtisan);
    DefenceArtisan::Init();
    RunSeconds(2);
    const struct {
        std::string what, point;
        // The running count of stored artisans after the drop, not the number this drop adds: the
        // refused first one leaves 0, and the four that follow bring it to 4.
        int artisans;
    } drops[] = {{"a tile", "0.2 2.2", 0},
                 {"an answer box", "1.2 -0.2", 1},
                 {"beside the palace", "2.2 1.2", 2},
                 {"free ground", "3.4 -2.4", 3},
                 {"the same cell", "3.8 -2.8", 4}};
    for (const auto &drop : drops) {
        Do("drag artisan to world " + drop.point);
        EXPECT_EQ(Db().Int("SELECT count(*) FROM DefenceWorker"), drop.artisans) << drop.what;
    }
    // Both last drops are stored under (3, -2): 3.8 and -2.8 lose their fractions just as 3.4 and
    // -2.4 do. The rows may share a cell, while the artisans in the scene, checked next, may not.
    EXPECT_EQ(Db().Int("SELECT count(*) FROM DefenceWorker WHERE x = 3 AND y = -2"), 2);
    std::set<BoardCell> cells;
    for (const Ref<Object> &root : Roots())
        if (const Ref<BlockArtisan> artisan = root->Get<BlockArtisan>()) cells.insert(artisan->Cell());
    EXPECT_EQ(cells.size(), 4u) << "each has a cell of his own";
    EXPECT_TRUE(cells.contains({3, -2}));
    // These are the cells of the second and third drops. Rows exist for them, but nobody may be
    // standing there.
    for (const BoardCell kept : {BoardCell{1, 0}, {2, 1}}) EXPECT_FALSE(cells.contains(kept));
}

TEST_F(Battle, TheBoardStandsStillUnderAGuideAlsoAfterADrag) {
    RunSeconds(2);
    // Drags the board, and says whether it moved.
    const auto moves = [] {
        // The drag counts as moving the board if the main camera ends elsewhere. The half second
        // after the drag gives a late movement time to show.
        const Vec3 before = Camera::Main()->Position();
        Do("drag 540 1300 to 640 1200");
        RunSeconds(0.5);
        return Camera::Main()->Position() != before;
    };
    GuiderCharacterStartController::Get()->Show();
    EXPECT_FALSE(moves());
    // The end of a drag gives the board back, whatever is up.
    const Vec2 character = NextMove::Find().value().button->Position();
    // The button's position is measured from the middle of the canvas, so half the screen is added
    // to get the point where the hand takes hold.
    RunToEnd(Hand::Drag(Canvas::Screen / 2 + character, {540, 1500}));
    RunSeconds(0.5);
    EXPECT_FALSE(moves());
    GuiderCharacterStartController::Close();
    RunSeconds(0.5);
    // With the guide closed the same drag works again, which shows that the two refusals came from
    // the guide and not from a drag that never moves anything.
    EXPECT_TRUE(moves());
}

// Two settings outlive a change of level. Level 9 switches the moving battlefield off and going
// back to level 2 leaves it off; the hint value survives both entries.
TEST_F(Battle, HintsAndTheCameraKeepWhatEarlierGamesHaveLeft) {
    EXPECT_TRUE(GameController::IsMoveBattlefield());
    AppConstant::hint = 2;
    RunToEnd(Stage::Enter(9));
    EXPECT_FALSE(GameController::IsMoveBattlefield());
    RunToEnd(Stage::Enter(2));
    EXPECT_FALSE(GameController::IsMoveBattlefield()) << "no short level sets it back";
    EXPECT_EQ(AppConstant::hint, 2);
}

}  // namespace

TEST_F(Battle, KindsTakeHitsAsTheirRowsSay) {
    struct Case {
        Kind enemy, weapon;
        // Bounds for the hp lost to a blow of 10: 0 to 0 means immune, 10 to 10 the plain damage,
        // 20 to 30 a weakness of two to three times, 2 to 3 a strong resistance.
        float least, most;
    };
    for (const Case hit : {Case{Kind::AttackerShield, Kind::WeaponArrow, 0, 0},
                           {Kind::AttackerWildBoss, Kind::CrossbowRare, 0, 0},
                           {Kind::AttackerShield, Kind::StoneCannonNormal, 10, 10},
                           {Kind::AttackerWild, Kind::WeaponArrow, 10, 10},
                           {Kind::AttackerHercules, Kind::CrossbowGood, 20, 30},
                           {Kind::AttackerHercules, Kind::StoneCannonRare, 2, 3}}) {
        const Ref<BaseBlock> enemy = Stand(hit.enemy, {0, 20});
        enemy->InitHp(100);
        // GetHurt tells whether the target is dead. Even the largest loss, 30 of 100 hp, leaves
        // the enemy alive, so false is expected throughout.
        EXPECT_FALSE(enemy->GetHurt(10, hit.weapon));
        EXPECT_GE(100 - enemy->hp, hit.least) << EnumName(hit.enemy);
        EXPECT_LE(100 - enemy->hp, hit.most) << EnumName(hit.enemy);
    }
}

TEST_F(Battle, EveryDeathPaysOnce) {
    // Walks the enum by number, both ends included, so a kind added between them is tested too.
    // Values for which CreateEnemy returns null are skipped.
    for (int kind = int(Kind::AttackerVillager); kind <= int(Kind::AttackerChariot3); ++kind) {
        const Ref<BaseBlock> enemy = AttackersController::CreateEnemy(Kind(kind));
        if (!enemy) continue;
        RunFrames(1);
        const float food = DefenseLevel::Food();
        EXPECT_TRUE(enemy->GetHurt(1e6f, Kind::Empty));
        // The second blow hits an enemy that is already dead. It must still answer true but pay
        // nothing more.
        EXPECT_TRUE(enemy->GetHurt(1e6f, Kind::Empty));
        // One death pays 3 to 5 food, the extra 0.001 covering float rounding. Two payments would
        // come to at least 6 and fail.
        EXPECT_NEAR(DefenseLevel::Food() - food, 4, 1.001) << kind;
    }
}

TEST_F(Battle, TheTenthEnemyAtTheKingLosesItOnceAndTheNextBattleIsNew) {
    Do("stage wave warrior=12");
    Do("stage grant NaturePowerRain");
    RunSeconds(45);
    // The king starts with 10 hp and each warrior who arrives takes one, so twelve leave 10 - 12 =
    // -2. The battle is lost at the tenth; the last two, and the victory asked for next, must add
    // no second result.
    EXPECT_EQ(KingController::Get()->hp, -2);
    GameController::PlayGameOver(GameStatus::GameoverSuccessed);
    EXPECT_EQ(results, std::vector{false});
    EXPECT_EQ(DefenseLevel::Gold(), DefenseLevel::StartGold) << "who gets through pays nothing";

    // The camp is moved on the level object itself, not by SQL as in SetUp, and the new battle has
    // to take it from there. Status, enemy speed and paths must also be free of the lost game.
    DefenseLevel::CurrentLevel()->pos = "8,-1";
    RunToEnd(Stage::Enter(2));
    EXPECT_EQ(GameController::Status(), GameStatus::Playing);
    EXPECT_EQ(EmpUser::speed_scale_enemy, 1);
    EXPECT_EQ(CampMapsController::Get()->Cell(), (BoardCell{8, -1}));
    // The paths are worked out here before they are read: the original one must start at the new
    // camp, and the current one must end at the king.
    CampMapsController::Pathfinding();
    EXPECT_EQ(CampMapsController::GetOriginalPaths().front().Cell(), (BoardCell{8, -1}));
    EXPECT_EQ(CampMapsController::GetPaths().back().Cell(), KingController::Get()->Cell());
}

// Victory needs three things at once: the camp down, the idioms finished and no enemy left. The
// test meets the first two, checks that nothing is reported, then kills the last enemy.
TEST_F(Battle, IsWonOnlyWithIdiomsDoneAndTheFieldEmpty) {
    Do("stage archers 2 1");
    Do("stage wave villager=1");
    RunSeconds(5);
    CampMapsController::Get()->GetHurt(99, Kind::Character);
    // With 1000 hp the king can't fall to those who get through, so a defeat can't come before the
    // victory.
    KingController::Get()->InitHp(1000);
    DefenseLevel::IdiomFinishedNum = DefenseLevel::IdiomNum();
    RunSeconds(25);
    // An ASSERT, because the blow below goes straight to the enemy that GetEnemy returns and needs
    // one to be there.
    ASSERT_EQ(EnemysController::GetAllEnemys().size(), 1u) << "the shield archer outlasts the camp";
    EXPECT_TRUE(results.empty());
    EnemysController::GetEnemy()->GetHurt(111, Kind::Empty);
    RunSeconds(4);
    EXPECT_EQ(results, std::vector{true});
}

TEST_F(Battle, OnlyAGuideHoldsTheEnemies) {
    const Ref<BaseBlock> enemy = March(Kind::AttackerRobber, 20);
    GuiderCharacterStartController::Get()->Show();
    RunSeconds(4);
    // After four seconds the enemy is still on its first cell. Once the guide is closed, the same
    // time takes it past column 3.
    EXPECT_LT(enemy->Position().x, 0.5f);
    GuiderCharacterStartController::Close();
    Do("stage grant PeopleFarmer");
    // Without this check the second half would prove nothing: the enemy must walk on while a
    // dialog is really open.
    ASSERT_TRUE(BaseDialogController::IsDialogShowed());
    RunSeconds(4);
    EXPECT_GT(enemy->Position().x, 3);
}

TEST_F(Battle, TilesKillAndBarriersWound) {
    Tile({2, 20});
    const Ref<BaseBlock> doomed = March(Kind::AttackerChariot3, 20);
    // The nails lie on rows of their own, two apart, so each marcher meets just the barrier meant
    // for it.
    for (const int row : {22, 24}) AreasController::Settle(LandsResourcesController::GetBlockNail(), {2, row});
    const Ref<BaseBlock> careless = March(Kind::AttackerWild, 22), careful = March(Kind::AttackerRobber, 24);
    RunSeconds(4);
    // A Ref reads as false once its object is destroyed, so even this const handle shows that the
    // chariot died on the tile.
    EXPECT_FALSE(doomed);
    EXPECT_EQ(careless->hp_original - careless->hp, 2);
    EXPECT_EQ(careful->hp_original - careful->hp, 1);
}

TEST_F(Battle, AGateHoldsUntilItBreaks) {
    Db().Execute("UPDATE DefenceGate SET def_status = 1, num = 2, def = 100 WHERE lv = 0");
    Tile({3, 22});
    const Ref<Character> dragon = Tile({3, 19});
    dragon->direction = DirectionType::Right;
    // The gate spans the gap between the tiles on rows 19 and 22. It fills (3, 20) and (3, 21), so
    // both cells must return the same block, and one of the two gates in stock is used up.
    GatesController::GetGate(dragon);
    const Ref<BlockGate> gate = GatesController::Get({3, 20});
    ASSERT_TRUE(gate);
    EXPECT_EQ(GatesController::Get({3, 21}), gate);
    EXPECT_EQ(DefenceGate::GetGate()->num, 1);
    const Ref<BaseBlock> strongman = March(Kind::AttackerHercules, 20);
    strongman->InitData(50, 10);
    RunSeconds(5);
    EXPECT_LT(strongman->Position().x, 2.6f);
    RunSeconds(6);
    EXPECT_FALSE(gate);
    // The gate has 100 points and the strongman strikes with 10, doubled to 20, so it breaks after
    // 100 / 20 = 5 blows. Each costs him 2 hp, which leaves 40 of 50.
    EXPECT_EQ(strongman->hp, 50 - 5 * 2) << "five double blows, each answered";
    EXPECT_GT(strongman->Position().x, 4);
}

TEST_F(Battle, AGateShowsOnlyTheDoorForItsWay) {
    const Ref<BlockGate> gate = WeaponsController::GetGate(0);
    for (const auto &[stand, isUpright] : {std::pair(&BlockGate::Up, true), std::pair(&BlockGate::Left, false),
                                           std::pair(&BlockGate::Down, true), std::pair(&BlockGate::Right, false)}) {
        // The target moves one to the right each round, so the position check can't pass on a
        // value left by the round before.
        const float x = gate->Position().x + 1;
        std::invoke(stand, gate.Live(), x, 20.f);
        EXPECT_EQ(gate->door_up->IsActive(), isUpright);
        EXPECT_EQ(gate->door_left->IsActive(), !isUpright);
        EXPECT_EQ(gate->Position().x, x);
    }
}

TEST_F(Battle, AVillagerRobsATowerUnlessItIsShielded) {
    // With an attack of 0 the towers can't kill the thief before he reaches them.
    Db().Execute("UPDATE DefenceWeapon SET status = 1, num = 3, atk = 0");
    const Ref<BlockWeapon> shielded = Stage::BuildTower(Kind::CrossbowNormal, {1, 20});
    const Ref<BlockWeapon> open = Stage::BuildTower(Kind::CrossbowNormal, {3, 20});
    shielded->StartDefend(5);
    const Ref<BaseBlock> thief = March(Kind::AttackerVillager, 20);
    RunSeconds(4);
    EXPECT_TRUE(shielded);
    EXPECT_FALSE(open);
    EXPECT_EQ(AreasController::At({3, 20})->type, BlockType::Land);
    EXPECT_EQ(DefenceWeapon::GetCrossBowNum(Kind::CrossbowNormal), 2);
    // Having robbed the tower, the villager no longer counts as an enemy. That his object is gone
    // is checked only three seconds later.
    EXPECT_FALSE(EnemysController::IsEnemys());
    // Asked eight times, so that a choice that varies from call to call would show if it ever
    // returned something other than the tower still standing.
    for (int i = 0; i < 8; ++i) EXPECT_EQ(WeaponsController::GetWeapon(0, true), Ref<BaseBlock>(shielded));
    RunSeconds(3);
    EXPECT_FALSE(thief);
}

TEST_F(Battle, EveryLadderOfAWaveCanBeDestroyedAndGivesItsTileBack) {
    // The road is worked out while these two cells are still free, and the tiles are laid across
    // it afterwards.
    CampMapsController::Pathfinding();
    const Ref<Character> first = Tile({-3, 2}), second = Tile({-2, 2});
    Do("stage wave ladder=1");
    RunSeconds(22);
    EXPECT_FALSE(AreasController::IsCharacters(-3, 2));
    // The test keeps its own list, since the destroyed ladders may leave the controller's while
    // the loop runs. One ladder in the wave yields two blocks, one for each tile.
    const EnemysController::Enemies ladders = EnemysController::GetAllEnemys();
    ASSERT_EQ(ladders.size(), 2u);
    for (const Ref<BaseBlock> &ladder : ladders) ladder->GetHurt(999, Kind::Empty);
    EXPECT_EQ(AreasController::GetCharacter(-3, 2), first);
    EXPECT_EQ(AreasController::GetCharacter(-2, 2), second);
}

TEST_F(Battle, EveryTowerHitsInItsRangeAndOnlyShellsSplash) {
    int row = 0;
    for (const DefenceWeapon &record : DefenceWeapon::GetWeapons()) {
        // Each tower gets a row 20 away from the last, out of reach of the others, so that the
        // hits counted are its own.
        row += 20;
        const Ref<BaseBlock> near = Stand(Kind::AttackerWarrior, {2, row}),
                             behind = Stand(Kind::AttackerWarrior, {2, row});
        // The second warrior shares the cell but stands half a cell further back, where a single
        // shot misses him and a splash doesn't.
        behind->object->Translate({0.5f, 0});
        for (const Ref<BaseBlock> &enemy : {near, behind}) enemy->InitHp(1e5f);
        const Ref<BlockWeapon> tower = Stage::BuildTower(record.type, {0, row}, 2);
        RunSeconds(3);
        EXPECT_LT(near->hp, 1e5f) << record.name;
        // The loss must be a whole number of hits: with an attack of 4, a loss of 12 passes and
        // one of 6 doesn't.
        EXPECT_EQ(std::fmod(1e5f - near->hp, record.atk), 0) << record.name;
        const bool isVolley = record.type == Kind::CrossbowRare || record.type == Kind::StoneCannonRare;
        // This relies on the order of the enum: kinds from CannonNormal upward splash, those
        // before it don't. The two volley kinds are left out, as a hit on the second warrior says
        // nothing about splash there.
        if (!isVolley) { EXPECT_EQ(behind->hp < 1e5f, record.type >= Kind::CannonNormal) << record.name; }
        // Its last shots are still in the air.
        tower->GetHurt(1e5f, Kind::Empty);
        near->OnDeath();
        behind->OnDeath();
    }
}

TEST_F(Battle, GuardsMarchOutFightAndGoHome) {
    Do("stage grant PeopleGuarder");
    Db().Execute("UPDATE EmpGuarder SET atk = 50, def = 500");
    ASSERT_EQ(KingController::GetGuarderNum(), 2);
    Do("stage wave robber=2 cavalry=1");
    RunSeconds(30);
    EXPECT_EQ(KingController::Get()->hp, 10);
    EXPECT_FALSE(EnemysController::IsEnemys());
    EXPECT_GT(BlockGuarder::total_guarder_hp, 0);
    // A guard within 0.1 of the king's position means that he has gone home after the fight, not
    // merely survived it.
    EXPECT_TRUE(KingController::GetGuarder(KingController::Pos(), 0.1f));
}

TEST_F(Battle, ASoldierKeepsToHisIdiomAndSpendsArrows) {
    DefenceSoldier::Activation(Kind::PeopleSoldier);
    SoliderController::SoliderCreate(AreasController::At({0, 2}), 1);
    const Ref<BlockSoldier> soldier = FindFirst<BlockSoldier>();
    std::set<BoardCell> visited;
    // His cell is sampled once a second. More than one cell shows that he walks, and a character
    // on each shows that he stays on the idiom.
    for (int second = 0; second < 20; ++second) {
        RunSeconds(1);
        visited.insert(soldier->Cell());
    }
    EXPECT_GT(visited.size(), 1u);
    for (const BoardCell cell : visited) EXPECT_TRUE(AreasController::IsCharacters(cell));
    EXPECT_EQ(soldier->hp_original, DefenceSoldier::Def() + 5);
    const auto arrows = [] { return Db().Int("SELECT num FROM EmpResource WHERE sub_type = 30300"); };
    const int64_t before = arrows();
    // This villager has no road and never comes closer, so he can only die to arrows shot from the
    // idiom, eight columns away.
    const Ref<BaseBlock> enemy = Stand(Kind::AttackerVillager, {8, 2});
    RunSeconds(9);
    EXPECT_FALSE(enemy);
    EXPECT_LT(arrows(), before);
}

// The builder starts right before the tower. Nails on columns 2 and 4 with the tower intact on
// column 3 show that he stepped over it.
TEST_F(Battle, ABuilderPassesTowers) {
    const Ref<BlockWeapon> tower = Stage::BuildTower(Kind::CrossbowNormal, {3, 20});
    PeoplesController::GetBuilder()->PutAt({2, 20});
    RunSeconds(11);
    EXPECT_TRUE(tower);
    for (const int x : {2, 4}) EXPECT_TRUE(AreasController::At({x, 20})->Get<BlockNail>());
}

TEST_F(Battle, ABuilderMendsHisOwnBarriersUnhurtAndOnlyAnotherKindHurtsHim) {
    for (const Kind kind : {Kind::WeaponBarrierNail, Kind::WeaponBarrier}) {
        const bool isHis = kind == Kind::WeaponBarrierNail;
        const BoardCell cell{2, isHis ? 20 : 22};
        const Ref<BlockNail> worn = LandsResourcesController::GetBlockNail();
        AreasController::Settle(worn, cell);
        RunFrames(2);
        // Both rounds start from the same nail block, and only this assignment makes the second
        // one another kind. The blow of 4 then leaves 1 of 5 hp: the builder mends his own kind
        // back to 5, while the other stays at 1 and hurts him.
        worn->sub_type = kind;
        worn->GetHurt(4, Kind::Empty);
        const Ref<BaseBlock> builder = PeoplesController::GetBuilder();
        builder->PutAt(cell);
        RunSeconds(4);
        EXPECT_EQ(builder->hp == builder->hp_original, isHis);
        EXPECT_EQ(AreasController::At(cell)->hp, isHis ? 5 : 1);
    }
}

TEST_F(Battle, ASkillEndsTheOneBeforeAndReturnsArrows) {
    Do("stage archers 1 0");
    const Ref<BlockShooter> archer = FindFirst<BlockShooter>();
    KungfuController::Activation(Kind::KungfuPowerAbsorbing, 4);
    KungfuController::Activation(Kind::KungfuStarTurning, 2);
    RunSeconds(11.5);
    // The archer can only have lost hp to his own returned arrows, as nothing else in this test
    // strikes him.
    EXPECT_LT(archer->hp, archer->hp_original);
    // He shoots and dies at once, so the last arrow flies without its shooter. By the time it has
    // landed the skill has run out, and the king must still be unhurt.
    archer->Shooting();
    archer->OnDeath();
    RunSeconds(4);
    EXPECT_FALSE(KungfuController::IsKungfu());
    EXPECT_EQ(KingController::Get()->hp, 10);
}

TEST_F(Battle, StoredCharactersFlyFourToAWaveAndTheRestAtTheEnd) {
    for (int i = 0; i < 5; ++i) KungfuController::PutCharacter(Tile({i, 6}));
    KungfuController::PlayCharacterBomb(1, 0);
    // A second call right after the first must not send the fifth character. Four hits take the
    // camp from 50 to 46, and the one left over flies only when the game is won.
    KungfuController::PlayCharacterBomb(1, 0);
    RunSeconds(3);
    EXPECT_EQ(CampMapsController::Get()->hp, 46);
    GameController::PlayGameOver(GameStatus::GameoverSuccessed);
    RunSeconds(3);
    EXPECT_TRUE(CampMapsController::IsBeDefeated());
    // The camp is beaten but the victory hasn't been shown yet. Taking the king's 10 hp now turns
    // the outcome into a defeat, and that is the only result reported.
    KingController::Get()->GetHurt(10, Kind::Empty);
    RunSeconds(3);
    EXPECT_EQ(results, std::vector{false}) << "the king fell before the victory came";
}

TEST_F(Battle, IdiomsGrantOnceAndTheChallengeStoresNoWeather) {
    // This idiom holds both wind and rain, and with no kind given the wind, which stands first,
    // decides. In the next line a kind that is given wins over the fire in the idiom.
    EXPECT_EQ(SkillsController::CheckNatureAbility("风雨交加", Kind{}), Kind::NaturePowerWind);
    EXPECT_EQ(SkillsController::CheckNatureAbility("火上浇油", Kind::NaturePowerRain), Kind::NaturePowerRain);
    for (int i = 0; i < 2; ++i) SkillsController::Show(Kind::CrossbowNormal, 1, "风调雨顺", {});
    EXPECT_EQ(DefenseLevel::CurrentLevel()->prop_num, 1);
    EXPECT_TRUE(DefenceWeapon::GetWeapon(Kind::CrossbowNormal));
    AppConstant::gameType = GameSceneType::Challenge;
    // With an empty kind the rain is read from the idiom. In a challenge it works at once, halving
    // the enemies' speed, but is not put in store: RainNum stays 0 and the level's count stays 1.
    SkillsController::Show(Kind{}, 1, "雨过天晴", {});
    EXPECT_EQ(EmpUser::speed_scale_enemy, 0.5f);
    EXPECT_EQ(DefencePropAbility::RainNum(), 0);
    EXPECT_EQ(DefenseLevel::CurrentLevel()->prop_num, 1);
}

TEST_F(Battle, WithAllCitiesHeldTheLastLevelIsPlayed) {
    Db().Execute("UPDATE EmpCity SET status = 1");
    // With no city left to conquer, the choice falls back on the level with the highest id.
    EXPECT_TRUE(GameController::ChooseCityLevel());
    EXPECT_EQ(DefenseLevel::DefCurrentLevelId, Db().Int("SELECT max(level_id) FROM DefenseLevel"));
}

TEST_F(Battle, TwoArmiesOfTheCourtFightToTheLastManForNothing) {
    AppConstant::gameType = GameSceneType::Zurezaderu;
    Vec2 alive;
    // Keeps the latest count of men alive on each side. Both start at 0, so the check that the
    // second is above 0 also proves that the hook was called.
    courtLink.onUpdateCntry.Replace([&](float first, float second) { alive = {first, second}; });
    AttackersController::MarchArmyForBattle(3, 4, {}, {}, "甲", "乙");
    AttackersController::MarchMySolider(1, 4, {5, -5}, 0.5f);
    RunSeconds(30);
    EXPECT_EQ(alive.x, 0);
    EXPECT_GT(alive.y, 0);
    EXPECT_EQ(DefenseLevel::Gold(), DefenseLevel::StartGold);
    AttackersController::CleanAttacker();
    EXPECT_FALSE(FindFirst<BaseSoldier>());
}

TEST_F(Battle, TheScoutRidesDownReportsAndLeaves) {
    int reports = 0;
    screenHooks.showScoutNews.Replace([&](const Ref<BlockScouter> &) { ++reports; });
    screenHooks.showMapGuide.Clear();
    const Ref<BlockScouter> scout = Make<BlockScouter>("block_people_scouter");
    // Four points in a zigzag: (0, 0), (1, -1), (0, -2) and (1, -3). The scout reports once at the
    // lower end, and running up must bring him back to the first point, the origin.
    for (int i = 0; i < 4; ++i) scout->path.emplace_back(NewObject("point"))->SetPosition({float(i % 2), float(-i)});
    scout->RunDownStep();
    RunSeconds(3);
    EXPECT_EQ(reports, 1);
    EXPECT_FLOAT_EQ(scout->root->LocalScale().y, 0.4f);
    scout->RunUpStep();
    RunSeconds(3);
    EXPECT_FALSE(scout->IsRunning());
    EXPECT_EQ(scout->Position(), Vec3());
}
