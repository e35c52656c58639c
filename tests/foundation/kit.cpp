// The small pieces that every mode's screens are written with.

#include "engine/animator.h"
#include "engine/draw.h"
#include "engine/game.h"
#include "engine/parse.h"
#include "engine/resources.h"
#include "foundation/assets/ReplayEffect.h"
#include "foundation/ui/BaseDialogController.h"
#include "foundation/ui/CountUp.h"
#include "foundation/ui/SceneSingleton.h"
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
    CallIfThere(Tally::Current(), &Tally::Add, 1);
    CallIfThere(Tally::Get(), &Tally::Add, 2);
    EXPECT_EQ(Tally::Instance()->sum, 2);
    EXPECT_EQ(Find("Tally"), Tally::Get()->object);
    const Ref<KeptTally> kept = KeptTally::Get();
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
    question->object->Child("panel/close")->Get<Button>()->click.Fire();
    EXPECT_FALSE(question->object->IsActive());
}

TEST_F(KitPieces, ACountEndsExactlyAndANewOneReplacesIt) {
    const Ref<Text> text = NewObject("gold", Find("Canvas"))->Add<Text>();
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
    for (int round = 0; round < 2; ++round) {
        ReplayEffect(effect, {1, 2});
        RunFrames(2);
        EXPECT_FALSE(stars->bits.empty());
        RunSeconds(2);
        EXPECT_TRUE(stars->bits.empty());
    }
}

TEST(ParseNumber, TakesOnlyWholeTextsThatFit) {
    EXPECT_EQ(ParseNumber<int>(" +12\n"), 12);
    EXPECT_EQ(ParseNumber<float>("-0.5"), -0.5f);
    for (const char *text : {"", " ", "12a", "1.5", "+-1", "4294967303"}) EXPECT_FALSE(ParseNumber<int>(text)) << text;
    EXPECT_FALSE(ParseNumber<double>("nan"));
}

}  // namespace
