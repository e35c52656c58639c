// The land board: its grid, territory, blocks and people.
#include "data/purse/EmpResourceHelper.h"
#include "defence/board/AreasController.h"
#include "defence/board/BoardMode.h"
#include "defence/board/DragingView.h"
#include "defence/board/chain/Character.h"
#include "defence/board/land/AnimalsController.h"
#include "defence/board/land/BlockGold.h"
#include "defence/board/land/ItemsController.h"
#include "defence/board/land/LandsResourcesController.h"
#include "defence/board/people/BlockArtisan.h"
#include "defence/board/people/DragingButtonPeople.h"
#include "defence/board/people/PeoplesController.h"
#include "defence/board/people/WorkerController.h"
#include "empire/Db.h"
#include "empire/army/DefencePeople.h"
#include "empire/army/DefenseLevel.h"
#include "engine/format.h"
#include "engine/game.h"
#include "engine/hand.h"
#include "foundation/ui/BaseDialogController.h"
#include "support/SceneTest.h"

using namespace Orvane::Game::Lumbrell;
using Areas = AreasController;
using Lands = LandsResourcesController;

namespace {

// Drives the land board through real taps and drags on simulated time, then reads the outcome from
// the Areas grid, the scene's root objects, the purse and the database. SetUp opens the scene and
// makes a test level the current one, and each test then places blocks with Put or stocks people
// with Grant. The grid, the current level and the stocks of people are static state, so a test
// arranges them before it lets time run. Where a block may die, the test keeps a Ref to it and
// expects that Ref to turn false.
class Board : public SceneTest {
protected:
    void SetUp() override {
        Enter("BoardScene");
        // The row has to be in the table before its id becomes the current level and
        // CurrentLevelData is asked for it.
        DefenseLevel level;
        level.level_id = 999;
        Db().Insert(level);
        DefenseLevel::DefCurrentLevelId = level.level_id;
        DefenseLevel::CurrentLevelData();
    }

    // Puts a block on a cell and lets it begin.
    template <class Block> static Ref<Block> Put(const Ref<Block> &block, int x, int y) {
        // EXPECT rather than ASSERT, because a fatal assertion can't stand in a function that
        // returns a value. A refused block is therefore reported, but the test runs on with it.
        EXPECT_TRUE(Areas::Settle(block, {x, y}));
        RunFrames(1);
        return block;
    }

    // How many blocks the scene has, spots apart.
    static int BlocksInScene() {
        // Looks at root objects, not at the grid, so it also finds a block that stands in the
        // scene while another one holds its cell.
        return int(std::ranges::count_if(
            Roots(), [](const Ref<Object> &root) { return root->Get<BaseBlock>() && !root->Get<BlockPlace>(); }));
    }

    // Gives the player people of a kind.
    static void Grant(BlockPropType kind, int num) {
        // The SQL goes past the people's classes, so both Init calls follow it, whichever kind was
        // granted. The arguments are in the order of the placeholders: num first, then kind.
        Db().Execute("UPDATE DefencePropAbility SET status = 1, num = ? WHERE type = ?", num, kind);
        DefenceFarmer::Init();
        DefenceArtisan::Init();
    }
};

TEST_F(Board, ACellHoldsOneBlockAndOnlyThatOneCanBePulled) {
    const Ref<BlockLand> first = Put(Lands::GetBlockLand(), -8, 2), second = Lands::GetBlockLand();
    // The bounds reach one cell beyond a span that takes in both the block and the origin: left is
    // -8 - 1 = -9, top 2 + 1 = 3, right 0 + 1 = 1 and down 0 - 1 = -1.
    EXPECT_EQ((std::array{Areas::LEFT(), Areas::RIGHT(), Areas::TOP(), Areas::DOWN()}), (std::array{-9, 1, 3, -1}));
    second->PutAt({-8, 2});
    EXPECT_FALSE(Areas::Push(second, true));
    // The second block lies on the same coordinates but was refused, so pulling it must not clear
    // the cell of the first.
    Areas::Pull(second, true);
    EXPECT_TRUE(Areas::At({-8, 2}) == first);

    first->OnDeath();
    EXPECT_EQ(Areas::GetAreas(), 0);
    EXPECT_TRUE(Areas::Push(second, true));
}

TEST_F(Board, ThreeWallsEncloseACellAndTwoDoNot) {
    // The cell (1, 1) has walls on three sides. (1, 0) has only (0, 0) and (2, 0), and gets its
    // third side once (1, 1) is filled. (5, -2) has two walls and no such neighbour, so it stays
    // empty. That makes the two empty lands counted below.
    for (const BoardCell wall : {BoardCell{0, 1}, {2, 1}, {1, 2}, {0, 0}, {2, 0}, {4, -2}, {6, -2}})
        Put(Lands::GetBlockLand(), wall.x, wall.y);
    Areas::CalculateTerritory(false);
    EXPECT_EQ(Areas::At({1, 1})->sub_type, BlockPropType::MainLand);
    EXPECT_TRUE(Areas::At({1, 0}));
    EXPECT_FALSE(Areas::At({5, -2}));
    EXPECT_EQ(Areas::GetLandEmpty(), 2);

    std::vector<Vec3> picked;
    // Records the place of each request in place of the usual handling, so the taps show which
    // cells offer a weapon: (3, 1) outside the wall at (2, 1), and the enclosed (1, 1).
    boardHooks.pickWeapon.Replace([&](Vec3 place, BlockPropType) { picked.push_back(place); });
    RunToEnd(Hand::TapWorld({3, 1}));
    RunToEnd(Hand::TapWorld({1, 1}));
    ASSERT_EQ(picked.size(), 2u);
    EXPECT_EQ(picked[0], Vec3(3, 1, -0.5f));
    EXPECT_EQ(picked[1].xy(), (Vec2{1, 1}));
}

TEST_F(Board, ARipePlantIsReplacedOnceWhetherHarvestedOrRobbed) {
    const Ref<BlockCrop> harvested = Put(Lands::GetBlockCrop(), 0, 0), robbed = Put(Lands::GetBlockCrop(), 1, 0);
    const Ref<BlockFlower> flower = Put(Lands::GetBlockFlower(), 2, 0);
    // The robbed crop is left out of the sum, since only the harvested crop and the flower may
    // reach the player's food.
    const float before = EmpResourceHelper::FoodValue(), crop = harvested->amount + flower->amount;
    // This tap comes before the flower is ripe and must leave it standing. The same tap after 59
    // seconds harvests it.
    RunToEnd(Hand::TapWorld({2, 0}));
    EXPECT_TRUE(flower);

    RunSeconds(59);
    // The path stands at (1, -1), directly below the robbed crop at (1, 0), and finds it from
    // there.
    EXPECT_TRUE(BaseBlock::CheckGoods(Path(1, -1, DirectionType::Right), true) == robbed);
    RunToEnd(Hand::TapWorld({0, 0}));
    RunToEnd(Hand::TapWorld({2, 0}));
    robbed->DestoryItem(GoodType::CROP);
    EXPECT_NEAR(EmpResourceHelper::FoodValue(), before + crop, 1);
    EXPECT_FALSE(harvested || robbed || flower);
    EXPECT_EQ(Areas::Area(), 3);
    // The grid shows one block to a cell, so a plant replaced twice would only be noticed in the
    // scene, as a fourth block.
    EXPECT_EQ(BlocksInScene(), 3);
}

TEST_F(Board, AnimalsItemsAndCoinsPayOnce) {
    // GetBlockAnimal may return nothing, so it is asked until a block comes. Its kind is then
    // fixed, as the payment expected below is that of a cow.
    Ref<BlockAnimal> cow;
    while (!cow) cow = AnimalsController::GetBlockAnimal();
    cow->SetAnimal(BlockPropType::AnimalCow);
    Put(cow, 0, 0);
    DefenseLevel::items = {{BlockPropType::MainGold, 1}};
    // Five are added while the level's list has one: the first request gets a block and the second
    // gets none.
    ItemsController::Add({{BlockPropType::MainGold, 5}});
    Put(ItemsController::GetBlockItem(), 1, 0);
    EXPECT_FALSE(ItemsController::GetBlockItem());
    BaseBlock::GoldGain(Put(Lands::GetBlockLand(), 2, 0), 10);

    // Each row is the cell's x, then the least and the most gold that both taps together may
    // bring. A cow paid twice would bring at least 400, above its 299, and the coins on the land
    // 20 instead of 10.
    for (const auto &[x, least, most] : {std::array{0.f, 200.f, 299.f}, {1, 10, 49}, {2, 10, 10}}) {
        const float before = DefenseLevel::Gold();
        RunToEnd(Hand::TapWorld({x, 0}));
        RunToEnd(Hand::TapWorld({x, 0}));
        // The second tap meets bare land, which offers towers.
        BaseDialogController::OnExitDialog();
        EXPECT_GE(DefenseLevel::Gold() - before, least) << x;
        EXPECT_LE(DefenseLevel::Gold() - before, most) << x;
    }
}

TEST_F(Board, ABarrierLooksDamagedBeforeItBreaks) {
    const Ref<BlockNail> nail = Put(Lands::GetBlockNail(), 0, 0);
    // GetHurt returns whether the blow was the last one. After 3 the nail stands but shows its
    // damaged form, and 2 more, 5 in all, break it and free the cell.
    EXPECT_FALSE(nail->GetHurt(3, BlockPropType::Empty));
    EXPECT_TRUE(nail->level1Obj->IsActive());
    EXPECT_TRUE(nail->GetHurt(2, BlockPropType::Empty));
    EXPECT_TRUE(Areas::IsFree(0, 0));
}

TEST_F(Board, BothMayFallInOneBlowOfADuel) {
    const Ref<BlockLand> left = Put(Lands::GetBlockLand(), 0, 0), right = Put(Lands::GetBlockLand(), 1, 0);
    left->InitData(2, 1);
    right->InitData(2, 1);
    // Only the left one's routine is started, yet it has to settle the duel for both. If the first
    // death ended the routine early, one of the two would still be standing after 2 seconds.
    left->Run(left->WaittinForFightingEnemy(right));
    EXPECT_EQ(left->status, PeopleStatus::SwordRight);
    RunSeconds(2);
    EXPECT_FALSE(left || right);
}

TEST_F(Board, AFarmerDraggedOntoTheBoardPlantsHisRowAndTurnsAtItsEnd) {
    Put(Lands::GetBlockLand(), 5, 0);
    Put(Lands::GetBlockLand(), 3, 1);
    Grant(BlockPropType::PeopleFarmer, 1);
    const Ref<DragingButtonPeople> button = Make<DragingButtonPeople>("PeopleButton", Find("Canvas"));
    button->type = PeopleType::FARMER;
    RunFrames(1);
    // The second drag repeats the first with nobody left in stock, so it must neither add a second
    // worker nor take the number below 0.
    for (int drags = 0; drags < 2; ++drags) RunToEnd(Hand::DragWorld({0, 0}, {2.9f, 1.3f}));
    EXPECT_EQ(PeoplesController::Get()->listWorkings.size(), 1u);
    EXPECT_EQ(button->numValue, 0);

    RunSeconds(18);
    // He plants from x = 2 to 4, over the bare land at (3, 1) too, and leaves (5, 1) free although
    // land lies right below it.
    for (int x = 2; x <= 4; ++x) EXPECT_EQ(Areas::At({x, 1})->Get<BlockCrop>()->cropType, CropType::FARMER);
    EXPECT_TRUE(Areas::IsFree(5, 1));

    const Ref<BaseBlock> farmer = PeoplesController::GetWorker({3, 1}, 2);
    // He moves along his row, so the tap goes to where he is now and not to a fixed cell.
    RunToEnd(Hand::TapWorld(farmer->Position()));
    for (const char *line : {"wait 0.4", "tap upgrade", "tap upgrade", "expect object ok"}) RunToEnd(ScriptLine(line));
    EXPECT_EQ(farmer->level, 3);
    EXPECT_TRUE(farmer->GetHurt(99, BlockPropType::Empty));
    EXPECT_EQ(DefenceFarmer::Data()->num, 0);
}

TEST_F(Board, APersonIsShownInTheCellThatHeWouldTakeNotUnderTheFinger) {
    Grant(BlockPropType::PeopleArtisan, 1);
    const Ref<DragingButtonPeople> button = Make<DragingButtonPeople>("PeopleButton", Find("Canvas"));
    button->type = PeopleType::ARTISAN;
    RunFrames(1);
    const auto expectShownIn = [&](BoardCell cell) {
        EXPECT_LT(Distance(Camera::CanvasToWorld(button->bodyObj->Position()), cell.Place().xy()), 0.01f);
        EXPECT_EQ(button->messages->text, "可放置");
        // The bubble's centre distance plus half its width is its outer edge, which must stay
        // within half the screen's width.
        const float bubble = std::abs(button->messageView->Position().x) + button->messageView->size.x / 2;
        EXPECT_LT(bubble, Canvas::Screen.x / 2) << "what is said can be read at the edge of the screen too";
    };
    Hand::Press(Camera::WorldToScreen({0, 0}));
    // The expected cell is the finger's place with the fraction dropped towards zero: (-0.7, 2.3)
    // gives (0, 2) and (2.9, -1.9) gives (2, -1).
    for (const auto &[finger, cell] :
         {std::pair(Vec2{-0.7f, 2.3f}, BoardCell{0, 2}), {{-4.3f, 1.4f}, {-4, 1}}, {{2.9f, -1.9f}, {2, -1}}}) {
        RunFrames(2);
        Hand::Move(Camera::WorldToScreen(finger));
        RunFrames(2);
        expectShownIn(cell);
    }
    // The board moves on under a finger that rests, as it does after an idiom.
    const Vec2 finger = Camera::WorldToScreen({2.9f, -1.9f});
    // The finger's screen point was taken before the shift, so it now lies over x = 2.9 + 1.5 =
    // 4.4, in cell 4. No move is sent, so the button has to follow the camera by itself.
    Camera::Main()->object->Translate({1.5f, 0, 0});
    RunFrames(1);
    expectShownIn({4, -1});
    Hand::Release(finger);
    RunFrames(2);
    EXPECT_EQ(Db().Text("SELECT x || ' ' || y FROM DefenceWorker"), "4 -1");
    EXPECT_EQ(button->bodyObj->Position(), button->Position());
}

TEST_F(Board, EachStoredArtisanStandsOnceAndKeepsHisWorkWhenUpgraded) {
    Grant(BlockPropType::PeopleArtisan, 2);
    NewObject("workers")->Add<WorkerController>();
    WorkerController::ArtisanWorking(1, 1);
    RunSeconds(6.5);
    // Runs Init again while the stored artisan already stands. He must not be set up twice, and
    // one of the two granted stays in stock.
    WorkerController::Init();
    EXPECT_EQ(BlocksInScene(), 1);
    EXPECT_EQ(DefenceArtisan::Num(), 1);

    RunToEnd(Hand::TapWorld({1, 1}));
    for (const char *line : {"wait 0.4", "tap upgrade", "expect text 正在制造二级箭"}) RunToEnd(ScriptLine(line));
    // The upgrade must leave the work done in the 6.5 seconds before it, stored as 6, and not
    // start again from 0.
    EXPECT_EQ(Db().Text("SELECT level || ' ' || working_time FROM DefenceWorker"), "1 6");
    FindFirst<BlockArtisan>()->GetHurt(99, BlockPropType::Empty);
    EXPECT_TRUE(DefenceWorker::GetWorkers().empty());
}

TEST_F(Board, AnArtisanMakesAsManyArrowsAsHisDialogSays) {
    Grant(BlockPropType::PeopleArtisan, 1);
    NewObject("workers")->Add<WorkerController>();
    WorkerController::ArtisanWorking(1, 1);
    RunFrames(1);
    for (const int perMinute : {20, 40}) {
        // Read afresh on each pass, so arrows made while the dialog was open don't count. The
        // upgrade at the end of the first pass is what makes the second expect 40.
        const float before = EmpResourceHelper::ArrowValue();
        RunSeconds(60);
        EXPECT_EQ(EmpResourceHelper::ArrowValue() - before, perMinute);
        RunToEnd(Hand::TapWorld({1, 1}));
        RunToEnd(ScriptLine("wait 0.4"));
        RunToEnd(ScriptLine(Format("expect text 产出{0}支/分", perMinute)));
        RunToEnd(ScriptLine("tap upgrade"));
        RunToEnd(ScriptLine("tap close"));
    }
}

TEST(DragingView, SettlesOnAPage) {
    // Pages rest at -540 and -1620, whose middle is -1080: one short of it falls back, the middle
    // itself goes on. Beyond the first page, 3000 is held at -540.
    EXPECT_EQ(DragingView::PageOf(-1079), -540);
    EXPECT_EQ(DragingView::PageOf(-1080), -1620);
    EXPECT_EQ(DragingView::PageOf(3000), -540);
}

}  // namespace
