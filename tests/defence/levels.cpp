// The levels that ship: what their chains offer and grant, and what of them the display leaves in sight.
#include <algorithm>
#include <map>
#include <set>

#include "data/idioms/TextResourceHelper.h"
#include "defence/CourtLink.h"
#include "defence/battle/CampMapsController.h"
#include "defence/battle/KingController.h"
#include "defence/battle/SkillsController.h"
#include "defence/board/AreasController.h"
#include "defence/board/BoardHud.h"
#include "defence/board/chain/IdiomBoard.h"
#include "defence/board/chain/NextMove.h"
#include "defence/script/Defender.h"
#include "defence/script/Stage.h"
#include "defence/ui/hud/UIController.h"
#include "empire/Db.h"
#include "empire/army/DefenceWeapon.h"
#include "empire/army/DefenseLevel.h"
#include "empire/army/Families.h"
#include "engine/format.h"
#include "engine/game.h"
#include "engine/hand.h"
#include "foundation/ui/FlashTipsController.h"
#include "foundation/ui/Toast.h"
#include "foundation/ui/ToastEx.h"
#include "support/SceneTest.h"

using namespace Orvane::Game::Lumbrell;
using namespace Defence;
using Kind = BlockPropType;

namespace {

// Plays shipped levels and reads their rows, and holds both to rules that no single level shows.
// The display tests turn sprites, tiles and bubbles into boxes and expect certain pairs not to
// overlap. The longest of them walks the tree of chains, entering the level anew for each branch
// and measuring the view there. The last two tests play no battle: they go through rows of data to
// check what a tray can spell, which rewards may appear and in what order things are unlocked.
constexpr int LastLevel = 64, LastNewcomersLevel = 8;

class Levels : public SceneTest {};

// Whether two boxes share more than an edge.
bool Overlap(Area a, Area b) { return a.left < b.right && b.left < a.right && a.bottom < b.top && b.bottom < a.top; }

// The box between a lower left and an upper right corner.
Area Between(Vec2 low, Vec2 high) { return {low.x, low.y, high.x, high.y}; }

// A box of a size around a point.
Area Around(Vec2 middle, Vec2 size) { return Between(middle - size / 2, middle + size / 2); }

// The box that a sprite takes in the world.
Area AreaOf(const Ref<Sprite> &sprite) { return Around(sprite->Position().xy(), sprite->size); }

// Expects that no bar, banner or button of the display lies over palace, road or camp.
void ExpectFightInSight() {
    // Asks for the road before GetPaths is read below, since chains played earlier may have laid
    // tiles in its way.
    CampMapsController::Pathfinding();
    std::vector<Area> fight{AreaOf(KingController::Get()->palaceObj->GetBelow<Sprite>()),
                            AreaOf(CampMapsController::Get()->sr_main_camp)};
    for (const Path &step : CampMapsController::GetPaths()) fight.push_back(Around(step.Cell().Place().xy(), {1, 1}));
    // Palace and camp already make two boxes, so more than five means at least four road cells.
    // Without this a missing road would leave little to compare, and the test would pass.
    EXPECT_GT(fight.size(), 5u) << "there is a road";
    const Ref<UIController> hud = UIController::Get();
    std::vector<Ref<Image>> covers = hud->object->GetAllBelow<Image>(false);
    covers.push_back(hud->im_groupsEmemyHint->Get<Image>());
    covers.push_back(FlashTipsController::Get()->im_tipText);
    for (const Area &part : fight) {
        // Both corners go from world to canvas, because the covers give their areas in canvas
        // units.
        const Area shown = Between(Camera::WorldToCanvas(Vec2{part.left, part.bottom}),
                                   Camera::WorldToCanvas(Vec2{part.right, part.top}));
        // The first overlap ends the check of this view only: ASSERT returns from this function,
        // and the caller goes on to the other ways.
        for (const Ref<Image> &cover : covers)
            ASSERT_FALSE(Overlap(shown, cover->CanvasArea()))
                << cover->Name() << " covers " << part.Centre().x << ", " << part.Centre().y;
    }
}

// Plays an idiom in a direction, and waits for the camera to rest; false where that direction is closed.
bool Chain(DirectionType direction) {
    const std::vector<NextMove> moves = NextMove::All();
    const auto move = std::ranges::find(moves, direction, [](const NextMove &one) { return one.cell->direction; });
    if (move == moves.end()) return false;
    const int before = DefenseLevel::IdiomFinishedNum;
    // The button's position counts from the middle of the canvas, so half the screen is added to
    // get the point where the drag begins.
    RunToEnd(
        Hand::Drag(Canvas::Screen / 2 + move->button->Position().xy(), Camera::WorldToScreen(move->cell->Position())));
    RunSeconds(3.2);
    EXPECT_EQ(DefenseLevel::IdiomFinishedNum, before + 1);
    return true;
}

// Plays every way on from some first turns, and looks wherever the link is within three rows of the opening's.
void LookAlongEveryWay(int level, const std::vector<DirectionType> &turns, int &views) {
    using enum DirectionType;
    // Nothing takes a chain back, so each call enters the level again and replays its turns from
    // the start. Two ways that share their first turn both play it.
    RunToEnd(Stage::Enter(level));
    // Puts the tip on the screen, as its image is one of the covers that ExpectFightInSight
    // measures.
    FlashTipsController::ShowAbility(TipsType::Activate, "种植能力");
    RunSeconds(0.6);
    const int openingRow = IdiomBoard::Get()->Dragon()->y;
    std::string way = Format("level {0}", level);
    for (const DirectionType turn : turns) {
        Chain(turn);
        way += " " + EnumName(turn);
    }
    SCOPED_TRACE(way);
    // With the opening's link in row 0, views from row -3 to row 3 are checked and counted.
    // Farther ones are skipped, but the ways beyond them are still played.
    if (std::abs(IdiomBoard::Get()->Dragon()->y - openingRow) <= 3) {
        ExpectFightInSight();
        ++views;
    }
    // A set, because Chain plays the first move it finds in a direction: two moves the same way
    // would only repeat one branch. Where no move is left the set is empty, and the recursion
    // ends.
    std::set<DirectionType> open;
    for (const NextMove &move : NextMove::All()) open.insert(move.cell->direction);
    for (const DirectionType next : open) {
        std::vector<DirectionType> longer = turns;
        longer.push_back(next);
        LookAlongEveryWay(level, longer, views);
    }
}

}  // namespace

TEST_F(Levels, TheDisplayCoversNeitherPalaceRoadNorCampOfANewcomer) {
    // Everything is unlocked, so that all buttons show and nothing introduces itself.
    Defender::Equip(LastLevel);
    boardHooks.grantAbility.Clear();
    for (int level = 1; level <= LastNewcomersLevel; ++level) {
        int views = 0;
        LookAlongEveryWay(level, {}, views);
        // The opening itself always counts as one view, so this asks for at least three more after
        // some turn.
        EXPECT_GT(views, 3) << level;
    }
}

TEST_F(Levels, NoToastCoversTheTray) {
    for (const char *scene : {"DefenceMain", "ChallengeMain"}) {
        Enter(scene);
        RunSeconds(1);
        Toast::Show("这是正确的文字，无需选择！", 2);
        ToastEx::Show("请选择词语！", 2);
        RunSeconds(0.8);
        for (const Ref<Rect> &bubble : {Toast::Get()->background, ToastEx::Get()->backgroundTransform})
            for (const Ref<DragingButton> &tile : BoardHud::Get()->dragings)
                EXPECT_FALSE(Overlap(bubble->CanvasArea(), tile->object->GetRect()->CanvasArea())) << scene;
    }
}

TEST_F(Levels, TheKingsFlagAndLabelHideNoCharacterOfAnOpening) {
    // A glyph reaches 0.32 to each side of its tile, a label 0.5 sideways and 0.2 up and down.
    // They clash when their centres are less than 0.82 apart across and less than 0.52 apart in
    // height.
    constexpr Vec2 Glyph{0.64f, 0.64f}, Label{1, 0.4f};
    for (int level = 1; level <= LastLevel; ++level) {
        RunToEnd(Stage::Enter(level));
        const Ref<KingController> king = KingController::Get();
        for (const Ref<Character> &tile : AreasController::GetCharactersList())
            for (const Area &part : {AreaOf(king->flagObj->Get<Sprite>()), Around(king->lv->Position().xy(), Label)})
                EXPECT_FALSE(Overlap(part, Around(tile->Position().xy(), Glyph))) << level;
    }
}

TEST_F(Levels, NoTraySpellsAnotherIdiomOfTheDictionary) {
    std::set<std::string> dictionary;
    for (const auto &row : Db().Rows("SELECT word FROM idioms")) dictionary.insert(row[0]);
    // Pairs each idiom with every idiom of its level, group and dragon, itself included. The third
    // column holds the three characters that the second idiom puts into the tray: BCD of ABCD for
    // type 1, whose first character is given, and ABC otherwise.
    const auto pairs =
        Db().Rows("SELECT a.word, a.type, substr(b.word, iif(b.type = 1, 2, 1), 3), level_id FROM "
                  "LevelIdiom a JOIN LevelIdiom b USING (level_id, group_id, dragon) WHERE group_id > 0");
    EXPECT_GT(pairs.size(), 1000u);
    for (const auto &pair : pairs)
        for (const std::string &character : Utf8::Characters(pair[2]))
            for (size_t open = 0; open < 3; ++open) {
                // Swaps one cell at a time and leaves the rest right. For ABCD of type 1 and the
                // character E, open = 1 changes cell 2 and spells ABED. The idiom itself may come
                // out, since its own characters are among those tried.
                std::vector<std::string> cells = Utf8::Characters(pair[0]);
                cells[pair[1] == "1" ? open + 1 : open] = character;
                const std::string spelt = Join(cells, "");
                EXPECT_TRUE(spelt == pair[0] || !dictionary.contains(spelt)) << spelt << " in level " << pair[3];
            }
}

TEST_F(Levels, EveryRewardCanAppearAndEveryLevelHasOneThatWorks) {
    // Relies on the powers standing next to each other in the enum, from wind to fire.
    const auto isPower = [](Kind kind) { return kind >= Kind::NaturePowerWind && kind <= Kind::NaturePowerFire; };
    const std::set<int> withIdleNovelty{7, 16, 19, 26, 30, 33, 34, 38, 40, 46, 55};
    // Both sets grow over the levels, so the loop has to run upwards: an item may rest on what an
    // earlier level unlocked. A row's own grant goes in before its items are checked, and so
    // counts for them.
    std::set<Kind> unlocked, found;
    for (int level = 1; level <= LastLevel; ++level) {
        SCOPED_TRACE(level);
        bool storesPower = false;
        for (const DefenceLevelIdiom &row : TextResourceHelper::GetLevelTextDatas(level)) {
            const Kind weather = SkillsController::CheckNatureAbility(row.word, row.prop_type);
            if (row.prop_type != Kind{} && !Families::Towers.Has(row.prop_type)) {
                EXPECT_TRUE(weather == Kind::Empty || weather == row.prop_type) << row.word << " brings its weather";
            }
            unlocked.insert(row.prop_type);
            for (const auto &[kind, count] : row.items) {
                // A power needs its own unlocking; any other item needs treasure to be unlocked.
                EXPECT_TRUE(unlocked.contains(isPower(kind) ? kind : Kind::Treasure)) << EnumName(kind);
                storesPower = storesPower || isPower(kind);
                found.insert(kind);
            }
        }
        EXPECT_TRUE(storesPower || !withIdleNovelty.contains(level));
    }
    // Officers bring coal and bronze to the court.
    found.insert({Kind::NormalCoal, Kind::NormalBronzeWare});
    // Materials are stored as the number of their kind in text. The test for empty comes first
    // because stoi throws on an empty string.
    for (const DefenceWeapon &tower : DefenceWeapon::GetWeapons())
        for (const std::string &material : {tower.mat1, tower.mat2, tower.mat3, tower.mat4})
            EXPECT_TRUE(material.empty() || found.contains(Kind(std::stoi(material)))) << tower.name;
}
