// The small pieces that every mode's screens are written with.

#include "engine/animator.h"
#include "engine/draw.h"
#include "engine/figure.h"
#include "engine/game.h"
#include "engine/parse.h"
#include "engine/resources.h"
#include "foundation/ModeHooks.h"
#include "foundation/assets/BombEffects.h"
#include "foundation/assets/CharacterBombController.h"
#include "foundation/assets/DamageFlashController.h"
#include "foundation/assets/EffectLightningController.h"
#include "foundation/assets/ReplayEffect.h"
#include "foundation/ui/BaseDialogController.h"
#include "foundation/ui/CountUp.h"
#include "foundation/ui/MessageBox.h"
#include "foundation/ui/SceneSingleton.h"
#include "foundation/ui/SpriteOutliner.h"
#include "foundation/util/CallIfThere.h"
#include "support/SceneTest.h"

using namespace Orvane::Game::Lumbrell;

namespace {

class KitPieces : public SceneTest {
    void SetUp() override { Enter("BaseScene"); }
};

struct Tally : LazySingleton<Tally> {
    void Add(int more) { sum += more; }
    int sum = 0;
};
COMPONENT(Tally);

struct KeptTally : LazySingleton<KeptTally> {
    static constexpr bool KeptAcrossScenes = true;
};
COMPONENT(KeptTally);

struct Question : Dialog<Question> {
    static constexpr std::string_view Template = "KitQuestion";
    Ref<Text> tx_title, tx_answer;
    MORE_FIELDS(BaseDialogController, tx_title, tx_answer)
};
COMPONENT(Question);

TEST_F(KitPieces, ASingletonMakesItselfOnceAndGoesWithItsSceneUnlessKept) {
    // Current only looks for the singleton and makes none, so the 1 is dropped. Get makes it, and
    // the sum is 2, not 3.
    CallIfThere(Tally::Current(), &Tally::Add, 1);
    CallIfThere(Tally::Get(), &Tally::Add, 2);
    EXPECT_EQ(Tally::Instance()->sum, 2);
    EXPECT_EQ(Find("Tally"), Tally::Get()->object);
    const Ref<KeptTally> kept = KeptTally::Get();
    // Entering a scene, even the same one again, destroys what belonged to the old one, but the
    // Ref to KeptTally must still point to a living component.
    Enter("BaseScene");
    EXPECT_FALSE(Tally::Current());
    EXPECT_TRUE(kept);
}

TEST_F(KitPieces, ADialogReachesIntoTheFrameAndItsButtons) {
    const Ref<Question> question = Question::Get();
    question->Show();
    EXPECT_EQ(question->tx_title->text, "问");
    EXPECT_EQ(question->tx_answer->text, "好");
    EXPECT_EQ(question->tx_answer->colour, Palette::Ink);
    // The click is fired on the button itself, so this checks that the template's panel/close is
    // wired to the dialog, not touch input.
    question->object->Child("panel/close")->Get<Button>()->click.Fire();
    EXPECT_FALSE(question->object->IsActive());
}

TEST_F(KitPieces, ACountEndsExactlyAndANewOneReplacesIt) {
    const Ref<Text> text = NewObject("gold", Find("Canvas"))->Add<Text>();
    // This count would write its last value, 5, after 3 seconds. The second takes over the same
    // text and ends after 1. The last check comes at 3.5 seconds, when a first count left running
    // would have replaced the big number.
    CountUp(text, "{0:N0}", 0, 5, 3);
    CountUp(text, "{0:N0}", 0, 123456789, 1);
    RunSeconds(0.5f);
    EXPECT_NE(text->text, "0");
    EXPECT_NE(text->text, "123,456,789");
    RunSeconds(3);
    EXPECT_EQ(text->text, "123,456,789");
}

TEST_F(KitPieces, AnEffectPlaysAgainWithItsChildren) {
    const Ref<Object> effect = Instantiate("KnockOut");
    const Ref<Particles> stars = effect->Child("stars")->Get<Particles>();
    // The second round shows that one effect can be played again. Its bits must be gone at the end
    // of the first, or the next check would pass on leftovers.
    for (int round = 0; round < 2; ++round) {
        ReplayEffect(effect, {1, 2});
        RunFrames(2);
        EXPECT_FALSE(stars->bits.empty());
        RunSeconds(2);
        EXPECT_TRUE(stars->bits.empty());
    }
}

TEST_F(KitPieces, AFigureShowsFrostAndSpeaks) {
    const Ref<Object> unit = NewObject("unit");
    const Ref<SpriteOutliner> edge = unit->Add<SpriteOutliner>();
    const Ref<Figure> figure = NewObject("figure", unit)->Add<Figure>();
    const Ref<Sprite> head = figure->Joint("head")->Get<Sprite>();
    // The outliner was added before the figure and its sprites existed, so it has to look for them
    // later than its own making.
    edge->OnFrozen(1, {});
    RunSeconds(0.5f);
    // An edge is invisible when either its width or its alpha is 0, so the product is checked.
    EXPECT_GT(head->outline * head->outlineColour.a, 0);
    EXPECT_EQ(figure->object->Child("shadow")->Get<Sprite>()->outline, 0);
    RunSeconds(1);
    EXPECT_EQ(head->outline, 0);

    figure->order = 40;
    const Ref<MessageBox> box = Make<MessageBox>("MessageBox");
    box->Show({"一"}, 1, figure, ZurezaDeru::MessageBoxStyle::Middle);
    EXPECT_EQ(box->sr_mid_background->order, 41);
}

TEST_F(KitPieces, AHealingNumberStaysReadableWhenItsHeroTurns) {
    const Ref<Object> hero = NewObject("hero");
    hero->SetLocalScale({-1, 1, 1});
    DamageFlashController::PushHeroHp(hero, {}, 12);
    for (const float side : {-1.f, 1.f, -1.f}) {
        hero->SetLocalScale({side, 1, 1});
        RunFrames(1);
        // Scale counts in the parents, so a number that simply followed its mirrored hero would
        // have a negative x here and read backwards.
        EXPECT_GT(hero->GetBelow<DamageText>()->sr_numbers[0]->object->Scale().x, 0) << side;
    }
}

TEST_F(KitPieces, PooledExplosionsComeBackAndOthersEnd) {
    const Ref<Object> first = BombEffects::PlayBomb({1, 1}), own = BombEffects::GetBombEffect(3);
    RunSeconds(1);
    // After one second the first explosion is still in use, so another object has to be handed
    // out. At 7 seconds the first is free again and comes back, while the effect from
    // GetBombEffect has been destroyed.
    EXPECT_NE(BombEffects::PlayBomb({}), first);
    RunSeconds(6);
    EXPECT_FALSE(own);
    ASSERT_TRUE(first);
    EXPECT_EQ(BombEffects::PlayBomb({2, 3}), first);
    RunFrames(2);
    EXPECT_FALSE(first->Child("flames")->Get<Particles>()->bits.empty());
}

TEST_F(KitPieces, LightningStrikesThoseWhoAreStillThere) {
    std::vector<Ref<Component>> enemies, struck;
    for (int i = 0; i < 3; ++i) enemies.push_back(NewObject("enemy")->Add<Sprite>());
    ModeHooks::allEnemies.Replace([&] { return enemies; });
    ModeHooks::hurtByWeather.Replace([&](const Ref<Component> &enemy, float) { struck.push_back(enemy); });
    EffectLightningController::Get()->Show();
    // This enemy goes after the lightning was called but before time runs. The two others must
    // still be struck, in order, and the lost one must not reach the hook.
    Destroy(enemies[1]->object);
    RunSeconds(5);
    EXPECT_EQ(struck, (std::vector{enemies[0], enemies[2]}));
    const Ref<EffectLightningController> lightning = EffectLightningController::Get();
    lightning->Display();
    RunSeconds(1.5f);
    EXPECT_TRUE(Find("main(Clone)"));
    RunSeconds(4);
    EXPECT_FALSE(lightning || Find("main(Clone)"));
}

TEST_F(KitPieces, CharacterBombsLandWhereTheirTargetStood) {
    std::vector<Vec3> landed;
    ModeHooks::characterBombLanded.Replace([&](Vec3 place, float) { landed.push_back(place); });
    const Ref<Component> target = NewObject("enemy")->Add<Sprite>();
    target->SetPosition({8, 0});
    // Half a second in, two bombs are on their way to {8, 0}, one curving below the straight line
    // and one above it, hence the signs of the two heights.
    for (const int index : {0, 2, 9}) Defence::CharacterBombController::PlayBombAnim(index, "马", {}, target, 1);
    RunSeconds(0.5f);
    std::vector<float> heights;
    for (const Ref<Object> &root : Roots())
        if (root->Get<Defence::CharacterBomb>()) heights.push_back(root->Position().y);
    ASSERT_EQ(heights.size(), 2u);
    EXPECT_LT(heights[0], 0);
    EXPECT_GT(heights[1], 0);
    // The bombs in the air keep the place where the target stood and still report {8, 0}.
    Destroy(target->object);
    Defence::CharacterBombController::DisplayBomb("马", {}, {0, 4});
    RunSeconds(3);
    EXPECT_EQ(landed, std::vector<Vec3>(2, {8, 0})) << "the last had no target, and a spray does no harm";
}

TEST(ParseNumber, TakesOnlyWholeTextsThatFit) {
    EXPECT_EQ(ParseNumber<int>(" +12\n"), 12);
    EXPECT_EQ(ParseNumber<float>("-0.5"), -0.5f);
    // 4294967303 is 2^32 + 7. Cut to 32 bits it would pass as 7, so the range has to be checked.
    for (const char *text : {"", " ", "12a", "1.5", "+-1", "4294967303"}) EXPECT_FALSE(ParseNumber<int>(text)) << text;
    EXPECT_FALSE(ParseNumber<double>("nan"));
}

}  // namespace
