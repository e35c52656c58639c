/*
 * Shows the shared UI pieces in the base scene, lets time pass and compares their texts, sizes and
 * state with worked-out values. The fixture adds two small dialog templates, enters the scene and
 * runs two frames before each test. Most timing checks come in pairs, one shortly before the
 * expected moment and one shortly after, so changing a duration means moving both. Several pieces
 * are singletons or keep static state, such as the court status, the frozen camera and the list of
 * open dialogs, and a test therefore often closes what it opened before it goes on.
 */
#include <gtest/gtest.h>

#include "data/DBController.h"
#include "data/ModeServices.h"
#include "data/idioms/IdiomExplainController.h"
#include "engine/draw.h"
#include "engine/format.h"
#include "engine/game.h"
#include "engine/internal/world.h"
#include "engine/log.h"
#include "engine/resources.h"
#include "engine/sound.h"
#include "engine/time.h"
#include "engine/tween.h"
#include "foundation/ui/AudioController.h"
#include "foundation/ui/CameraController.h"
#include "foundation/ui/DialogController.h"
#include "foundation/ui/FlashTipsController.h"
#include "foundation/ui/ItemViewReward.h"
#include "foundation/ui/LightningArc.h"
#include "foundation/ui/Loading.h"
#include "foundation/ui/MessageBox.h"
#include "foundation/ui/ProcessRecordsController.h"
#include "foundation/ui/ProgressBar.h"
#include "foundation/ui/RadarChart.h"
#include "foundation/ui/SpriteOutliner.h"
#include "foundation/ui/Timer.h"
#include "foundation/ui/TipBox.h"
#include "foundation/ui/Toast.h"
#include "foundation/ui/ToastEx.h"
#include "foundation/ui/UIObjectPool.h"
#include "foundation/util/CourtStatus.h"
#include "support/SceneTest.h"

using namespace Orvane::Game::Lumbrell;

namespace {

std::string Repeated(std::string_view character, int count) {
    std::string text;
    for (int i = 0; i < count; ++i) text += character;
    return text;
}

// Walks the whole tree below each root and counts exact names. Pieces made from a template are
// looked for with "(Clone)" after the name. The visitor is a std::function because it has to call
// itself.
int Count(std::string_view name) {
    int count = 0;
    const std::function<void(const Object &)> visit = [&](const Object &object) {
        count += object.name == name;
        for (const Object *child : object.Children()) visit(*child);
    };
    for (const Ref<Object> &root : Roots()) visit(*root);
    return count;
}

// A small dialog of the tests' own.
class Letter : public Dialog<Letter> {
public:
    static constexpr std::string_view Template = "Letter";
};
class Parcel : public Dialog<Parcel> {
public:
    static constexpr std::string_view Template = "Parcel";
};
// Its template is not among those that SetUp adds, so Get has nothing to build it from and gives
// an empty Ref.
class Lost : public Dialog<Lost> {
public:
    static constexpr std::string_view Template = "NobodyWroteThis";
};
COMPONENT(Letter);
COMPONENT(Parcel);

class Kit : public SceneTest {
protected:
    void SetUp() override {
        // Both dialogs start inactive, so they are seen only after Show. The is attribute names
        // the component, which COMPONENT has registered above.
        Resources::AddTemplates("letters.xml", "<Templates><Rect template='Letter' is='Letter' active='false'/>"
                                               "<Rect template='Parcel' is='Parcel' active='false'/></Templates>");
        Enter("BaseScene");
        RunFrames(2);
    }
};

}  // namespace

TEST_F(Kit, ToastsFitTheirTextAndGoByThemselves) {
    Toast::Show("", 2);
    EXPECT_EQ(Count("Toast(Clone)"), 0);

    // The width is 38 for each character plus 100: 480 for ten and 670 for fifteen. Sixteen would
    // need 708, but the width stops at 680 and the height grows instead.
    const struct {
        int characters;
        Vec2 size;
    } cases[] = {{10, {480, 96}}, {15, {670, 96}}, {16, {680, 132}}, {34, {680, 182}}};
    for (const auto &[characters, size] : cases) {
        Toast::Show(Repeated("一", characters), 2);
        const Vec2 seen = Toast::Instance()->background->Size();
        EXPECT_NEAR(seen.x, size.x, 0.5) << characters;
        EXPECT_NEAR(seen.y, size.y, 0.5) << characters;
        // The font may need a line less than the bubble has, never one more.
        EXPECT_LE(Toast::Instance()->tx_messages->PreferredHeight(), size.y) << characters;
    }
    // Four toasts were shown, but each replaced the one before, so only the last is left and its 2
    // seconds count from its own Show.
    EXPECT_EQ(Count("Toast(Clone)"), 1);
    EXPECT_EQ(Utf8::Length(Toast::Instance()->tx_messages->text), 34);
    RunSeconds(1.9);
    EXPECT_EQ(Count("Toast(Clone)"), 1);
    RunSeconds(0.2);
    EXPECT_EQ(Count("Toast(Clone)"), 0);

    Toast::Show("国库支出", 2, -5.f);
    EXPECT_EQ(Toast::Instance()->background->Position(), Vec3(0, -8)) << "where it was told to";
    Toast::Instance()->OnClose();

    // With the scale at 0 the game's time stands still, and the toast must still go after its 3
    // seconds. This catches a timer that follows the scaled time.
    Time::SetScale(0);
    Toast::Show("暂停时也会消失", 3);
    RunSeconds(2.5);
    EXPECT_EQ(Count("Toast(Clone)"), 1);
    RunSeconds(0.6);
    EXPECT_EQ(Count("Toast(Clone)"), 0);
}

TEST_F(Kit, QueuedToastsWaitForEachOtherButNotForLong) {
    // The second toast gets its turn before it has waited 2 seconds. The third would have to wait
    // about twice as long as the second, past that limit, and is dropped without being shown.
    for (const char *text : {"甲", "乙", "丙"}) ToastEx::Show(text, 1);
    const Ref<ToastEx> toasts = ToastEx::Get();
    EXPECT_EQ(toasts->messageTransform->text, "甲");
    RunSeconds(1.6);
    EXPECT_EQ(toasts->messageTransform->text, "甲");
    RunSeconds(0.3);
    EXPECT_EQ(toasts->messageTransform->text, "乙");
    RunSeconds(1.8);
    EXPECT_FALSE(toasts->IsShowing()) << "the third waited for more than 2 seconds";
    EXPECT_FALSE(toasts->backgroundTransform->object->IsActive());
}

TEST_F(Kit, LoadingEndsByItselfAndNeverTooEarly) {
    // Hiding is allowed when no overlay is up.
    Loading::Hide();
    Loading::Show();
    RunSeconds(4);
    // A second Show moves the end: the overlay goes 6 seconds after this call, at 10 seconds in
    // all, and not 6 seconds after the first.
    Loading::Show();
    RunSeconds(5.9);
    EXPECT_EQ(Count("Loading(Clone)"), 1);
    RunSeconds(0.2);
    EXPECT_EQ(Count("Loading(Clone)"), 0);

    Loading::Show("读取中");
    RunSeconds(4);
    // The first overlay was due to end 2 seconds from here. The new one must still be up at 3
    // seconds, so the old order may not reach it. It also has the usual text again, not the one
    // given to the first.
    Loading::Hide();
    Loading::Show();
    RunSeconds(3);
    EXPECT_EQ(Count("Loading(Clone)"), 1) << "what the first overlay had ordered went with it";
    EXPECT_EQ(Loading::Instance()->loadingText->text, " 加载中");
}

TEST_F(Kit, TasksOutliveTheHostsOfOthers) {
    std::string ran;
    const Ref<Toast> host = NewObject("host")->Add<Toast>();
    // A is lost because its host is destroyed before the half second is over, while B has no host
    // to lose.
    Timer::Schedule(host, 0.5f, [&] { ran += "A"; });
    Timer::Schedule(0.5f, [&] { ran += "B"; });
    // Even a delay of 0 does not run inside the call; the task waits for time to move on.
    Timer::Schedule(0, [&] { ran += "C"; });
    EXPECT_EQ(ran, "");
    const Ref<Toast> sleeper = NewObject("sleeper")->Add<Toast>();
    sleeper->SetActive(false);
    // A host that is asleep takes no task, and waking it up afterwards does not bring the task
    // back.
    Timer::Schedule(sleeper, 0, [&] { ran += "E"; });
    sleeper->SetActive(true);
    Destroy(Ref(host->object));
    Timer::Schedule(host, 0, [&] { ran += "D"; });
    RunSeconds(0.1);
    // B has about 0.4 seconds left when the scene changes and must run in the new one. D was given
    // to a host already destroyed and does not run.
    World::Get().Enter("BaseScene");
    RunSeconds(0.6);
    EXPECT_EQ(ran, "CB");
}

TEST_F(Kit, DialogsPauseTheGameAndTheirClosingGoesOn) {
    CourtStatus::Set(GameStatus::Playing);
    EXPECT_FALSE(BaseDialogController::OnExitDialog());
    EXPECT_FALSE(Lost::Get()) << "a dialog without a template";

    Letter::Get()->Show();
    // Showing an open dialog again must not enter it twice. A second entry for Letter would still
    // be there after the closings below, and IsDialogShowed would stay true.
    Letter::Get()->Show();
    Parcel::Get()->Show();
    EXPECT_EQ(Letter::Get()->object->Parent()->name, "Canvas");
    EXPECT_EQ(CourtStatus::Get(), GameStatus::Pause);
    EXPECT_TRUE(TouchCamera::frozen);
    // Closing one dialog sets the status back to Playing at once, although Parcel is still open.
    // The camera thaws later, between 0.2 and 0.3 seconds after the close.
    Letter::Get()->OnClose();
    EXPECT_EQ(CourtStatus::Get(), GameStatus::Playing);
    EXPECT_TRUE(BaseDialogController::IsDialogShowed());
    RunSeconds(0.2);
    EXPECT_TRUE(TouchCamera::frozen);
    RunSeconds(0.1);
    EXPECT_FALSE(TouchCamera::frozen);

    // Closes the dialog that is still open and says so with true. At the start of the test there
    // was none, and the answer was false.
    EXPECT_TRUE(BaseDialogController::OnExitDialog());
    EXPECT_FALSE(BaseDialogController::IsDialogShowed());

    Parcel::Get()->Show();
    World::Get().Enter("BaseScene");
    Letter::Get()->Show();
    EXPECT_TRUE(BaseDialogController::IsDialogShowed()) << "one that went with its scene must not hide the new one";
    Letter::Get()->OnClose();
    EXPECT_FALSE(BaseDialogController::IsDialogShowed());
}

TEST_F(Kit, ListsAreClearedUpToTheirBound) {
    const Ref<Object> list = NewObject("list");
    for (int i = 0; i < 300; ++i) NewObject("row", list);
    // One call removes 258 children at most, so 300 - 258 = 42 rows stay. The second call clears
    // the rest, and an empty Ref is accepted.
    BaseDialogController::DestoryChilds(list);
    EXPECT_EQ(list->ChildCount(), 42);
    BaseController::DestoryChilds(list);
    EXPECT_EQ(list->ChildCount(), 0);
    BaseDialogController::DestoryChilds({});
}

TEST_F(Kit, ScriptedCameraMoves) {
    const Ref<Camera> camera = Camera::Main();
    bool moved = false;
    // The camera was asked to go to y = 5 and ends at 3. The freeze outlasts the move: it still
    // holds after half a second and is gone one second later.
    CameraController::MoveCamera(3, 5, 0.4f, [&](bool done) { moved = done; });
    RunSeconds(0.5);
    EXPECT_TRUE(moved);
    EXPECT_FALSE(CameraController::IsCameraMoveing());
    EXPECT_NEAR(Distance(camera->Position(), Vec2{3, 3}), 0, 1e-3);
    EXPECT_TRUE(TouchCamera::frozen);
    RunSeconds(1);
    EXPECT_FALSE(TouchCamera::frozen);
    // Sizes are held between 4 and 24: 2 becomes 4, 30 becomes 24, and 10 is taken as it is.
    for (const auto &[wanted, size] : {std::pair{2.f, 4.f}, {30.f, 24.f}, {10.f, 10.f}}) {
        CameraController::ZoomIn(wanted, 0.2f);
        RunSeconds(0.3);
        EXPECT_NEAR(camera->size, size, 1e-3);
    }
}

TEST_F(Kit, BannersSayWhatTheirTypeMeansUnlessTheyAreToldBetter) {
    FlashTipsController::Show(TipsType::Upgrade, "第3级", "恭喜升级!");
    const Ref<FlashTipsController> banner = FlashTipsController::Current();
    EXPECT_EQ(banner->tx_title->text, "第3级");
    EXPECT_EQ(banner->root->Position().xy(), Vec2());
    // ShowAbility replaces the message only, so the title of the banner before it stays.
    FlashTipsController::ShowAbility(TipsType::Activate, "金钟罩");
    EXPECT_EQ(banner->tx_title->text, "第3级");
    EXPECT_EQ(banner->tx_message->text, "金钟罩");
    // The text given here is not taken as the title, which comes from the type instead.
    FlashTipsController::Show(TipsType::Successed, "守住了！", Vec2{0, 5});
    EXPECT_EQ(banner->tx_title->text, "胜利");
    EXPECT_EQ(banner->root->LocalPosition().y, 5);
    // A banner does not count as an open dialog, unlike Letter and Parcel above.
    EXPECT_FALSE(BaseDialogController::IsDialogShowed());
    RunSeconds(3.1);
    EXPECT_FALSE(banner->object->IsActive());
}

TEST_F(Kit, TipsMeasureTheirCharacters) {
    const Ref<TipBox> tip = Make<TipBox>("TipBox");
    tip->Show("粮食加一万斤12");
    EXPECT_NEAR(tip->sr_background->size.x, 2.12f, 1e-4);
    tip->Show("");
    EXPECT_EQ(tip->tx_messages->text, "粮食加一万斤12") << "an empty message leaves it as it was";
    // Thirty characters are cut to twenty, and the width is that of the text after the cut.
    tip->Show(Repeated("字", 30));
    EXPECT_EQ(Utf8::Length(tip->tx_messages->text), 20);
    EXPECT_NEAR(tip->sr_background->size.x, 5.32f, 1e-4);
}

TEST_F(Kit, SpeechBubblesLayOutTheirLines) {
    using Style = ZurezaDeru::MessageBoxStyle;
    // Ten characters fit on one line and the eleventh starts another. Up to three lines, each adds
    // 0.4 to the height: 0.9, 1.3, 1.7. The text sits 0.1 below the bubble's height, and a side
    // bubble shifts it by 0.2, to the right for Left and to the left for Right.
    const struct {
        Style style;
        int characters;
        Vec2 size;
        Vec2 text;
        int lines;
    } cases[] = {{Style::Middle, 10, {3.5f, 0.9f}, {0, 0.8f}, 1},
                 {Style::Middle, 11, {3.6f, 1.3f}, {0, 1.2f}, 2},
                 {Style::Right, 25, {3.6f, 1.7f}, {-0.2f, 1.6f}, 3},
                 {Style::Left, 80, {3.5f, 2.9f}, {0.2f, 2.8f}, 5}};
    for (const auto &wanted : cases) {
        // Each case gets a new box, so a background switched on by an earlier style cannot pass
        // for the one expected here.
        const Ref<MessageBox> box = Make<MessageBox>("MessageBox");
        box->Show({Repeated("言", wanted.characters)}, 1, {}, wanted.style);
        RunSeconds(0.5);
        const bool left = wanted.style == Style::Left, right = wanted.style == Style::Right;
        const Ref<Sprite> background = left    ? box->sr_left_background
                                       : right ? box->sr_right_background
                                               : box->sr_mid_background;
        const Ref<Label> text = left ? box->tx_left_messages : right ? box->tx_right_messages : box->tx_mid_messages;
        EXPECT_TRUE(background->object->IsActive());
        EXPECT_NEAR(Distance(background->size, wanted.size), 0, 1e-4) << wanted.characters;
        EXPECT_NEAR(Distance(text->object->LocalPosition(), wanted.text), 0, 1e-4) << wanted.characters;
        EXPECT_EQ(Split(text->text, "\n").size(), size_t(wanted.lines));
    }
}

TEST_F(Kit, SpeechBubblesCallBackAfterTheLastLine) {
    const Ref<MessageBox> box = Make<MessageBox>("MessageBox");
    const Ref<Sprite> speaker = NewObject("speaker")->Add<Sprite>();
    speaker->order = 7;
    int ends = 0;
    box->Show({"一", "二"}, 1, speaker, ZurezaDeru::MessageBoxStyle::Middle, [&](bool) { ++ends; });
    // The text lies two above the speaker's order, 7 + 2, which leaves 8 for the background
    // between them.
    EXPECT_EQ(box->tx_mid_messages->order, 9);
    RunSeconds(2);
    EXPECT_EQ(box->tx_mid_messages->text, "一");
    RunSeconds(1);
    EXPECT_EQ(box->tx_mid_messages->text, "二");
    EXPECT_EQ(ends, 0);
    // The callback comes once, after the second line and not after each. The bubble has then
    // shrunk to nothing, but the box itself still exists.
    RunSeconds(2.2);
    EXPECT_EQ(ends, 1);
    EXPECT_NEAR(box->root->LocalScale().x, 0, 1e-3);
}

TEST_F(Kit, TwoSpeakersTakeTurns) {
    const Ref<DialogController> talk = NewObject("talk")->Add<DialogController>();
    // The fields are filled before time runs, because the talk starts by itself: the first line
    // appears without a call to ShowDialog.
    talk->person1 = NewObject("one");
    talk->person2 = NewObject("two");
    talk->person1->SetPosition({-3, 0});
    talk->person2->SetPosition({3, 0});
    talk->diabg1 = NewObject("bubble1")->Add<Sprite>();
    talk->diabg2 = NewObject("bubble2")->Add<Sprite>();
    talk->dialogtxt1 = NewObject("text1", talk->diabg1->object)->Add<Label>();
    talk->dialogtxt2 = NewObject("text2", talk->diabg2->object)->Add<Label>();
    talk->dialog = {"甲", Repeated("乙", 12), "丙"};
    RunSeconds(1.1);
    EXPECT_EQ(talk->dialogtxt1->text, "甲");
    EXPECT_TRUE(talk->diabg1->object->IsActive());
    EXPECT_FALSE(talk->diabg2->object->IsActive());
    EXPECT_GT(talk->dialogtxt1->object->Scale().x, 0) << "a mirrored bubble has readable text";
    // Lines alternate between the two speakers, and each call hides the other bubble. Twelve
    // characters need two lines. The call after the last line hides both bubbles.
    talk->ShowDialog();
    EXPECT_EQ(Split(talk->dialogtxt2->text, "\n").size(), 2u);
    EXPECT_NEAR(talk->diabg2->size.y, 1.2f, 1e-4);
    EXPECT_FALSE(talk->diabg1->object->IsActive());
    talk->ShowDialog();
    EXPECT_EQ(talk->dialogtxt1->text, "丙");
    talk->ShowDialog();
    EXPECT_FALSE(talk->diabg1->object->IsActive() || talk->diabg2->object->IsActive());
}

TEST_F(Kit, TheNarrationTellsWhatIsNotFiltered) {
    using ZurezaDeru::ProcessType;
    const Ref<Object> coin = NewObject("coin");
    // The coin's tween stands for the rest of the game: it has to stand still while the narration
    // is open and go on after it.
    Tweens::Move(coin, {10, 0}, 1);
    RunSeconds(0.1);
    for (const ProcessType type : {ProcessType::AssignedTasks, ProcessType::Income, ProcessType::AssignedTasks})
        ProcessRecorder(type, "记事");
    bool done = false;
    const Ref<ProcessRecordsController> view = ProcessRecordsController::Get();
    view->Show([&](bool) { done = true; });
    // A filter set after Show still holds for lines that were queued before it. Two orders and the
    // later payday line make the three rows expected below, and the Income line is missing.
    ProcessRecordsController::AddFilter(ProcessType::Income);
    EXPECT_EQ(CourtStatus::Get(), GameStatus::ShowAd);
    const float stopped = coin->Position().x;
    RunSeconds(0.7);
    EXPECT_EQ(view->rt_contentMain->object->ChildCount(), 2) << "one line, and the row that waits for the next";
    ProcessRecorder(ProcessType::AssignedTasks, "月末发饷");
    RunSeconds(2);
    EXPECT_EQ(view->rt_contentMain->object->ChildCount(), 3) << "what the clock queues meanwhile is told after it";
    EXPECT_FALSE(view->itemViewDefaultPrefab);
    EXPECT_TRUE(view->btnCloseObj->IsActive());
    EXPECT_EQ(coin->Position().x, stopped);
    // Runs the callback given to Show, closes the view and sets the status back from ShowAd to
    // Playing.
    view->OnExecute();
    EXPECT_TRUE(done);
    EXPECT_FALSE(ProcessRecordsController::IsShow());
    EXPECT_EQ(CourtStatus::Get(), GameStatus::Playing);
    RunSeconds(0.2);
    EXPECT_GT(coin->Position().x, stopped);
}

TEST_F(Kit, TheNarrationEndsAlsoWhileRobbersKeepAddingLines) {
    using ZurezaDeru::ProcessType;
    for (int line = 0; line < 5; ++line) ProcessRecorder(ProcessType::AssignedTasks, "记事");
    const Ref<ProcessRecordsController> view = ProcessRecordsController::Get();
    view->Show([](bool) {});
    // A new line comes every 0.3 seconds, faster than the view can finish if it waited for an
    // empty queue. The close button must still appear, here between 15 and 25 seconds.
    TimerController::Get()->Every(0.3f, 0.3f, [] { ProcessRecorder(ProcessType::UserGold, "劫走黄金"); });
    RunSeconds(15);
    EXPECT_FALSE(view->btnCloseObj->IsActive()) << "a month's news is told";
    RunSeconds(10);
    EXPECT_TRUE(view->btnCloseObj->IsActive());
    const int told = view->rt_contentMain->object->ChildCount();
    ProcessRecorder(ProcessType::AssignedTasks, "又一道政令");
    // Show on a view that is already open goes on with what has been queued since, below the rows
    // already told.
    view->Show([](bool) {});
    RunSeconds(2);
    EXPECT_GT(view->rt_contentMain->object->ChildCount(), told) << "an order that ends meanwhile is told as well";
    view->OnExecute();
}

TEST_F(Kit, ALongLineOfTheNarrationWraps) {
    const Ref<ProcessRecordsController> view = ProcessRecordsController::Get();
    view->Show();
    view->PushProcessRecord(ProcessRecorder(ZurezaDeru::ProcessType::Income, "记事"));
    // The height is read straight after OnFinished, without letting time run, so the row has to
    // have its final size by then.
    view->OnFinished();
    EXPECT_EQ(view->rt_contentMain->Height(), 66);
    view->PushProcessRecord(
        ProcessRecorder(ZurezaDeru::ProcessType::Income, "命各郡开仓放粮，安置流民，修缮道路桥梁，减免今年田赋三成"));
    view->OnFinished();
    // One short row makes 66. The long text must add more than 80, so it cannot have been kept on
    // a single line.
    EXPECT_GT(view->rt_contentMain->Height(), 66 + 2 * 40);
    view->OnClose();
}

TEST_F(Kit, BarsFillByTheirOwnMeasures) {
    const Ref<ProgressBar> bar = Make<ProgressBar>("ProgressBar");
    // Display, DisplayKing and DisplayBoss take percent, DisplayHero and LuckyDisplay a fraction.
    // With Display a full bar is 0.48 wide: 50 gives 0.24, 150 goes on to 0.72, and -3 is lifted
    // to 0.001, which gives 0.00048. DisplayHero stops at 1 instead.
    const struct {
        void (ProgressBar::*show)(float);
        float given;
        Vec2 size;
        float value;
    } cases[] = {{&ProgressBar::Display, 50, {0.24f, 0.1f}, 0.5f},
                 {&ProgressBar::Display, -3, {0.00048f, 0.1f}, 0.001f},
                 {&ProgressBar::Display, 150, {0.72f, 0.1f}, 1.5f},
                 {&ProgressBar::DisplayKing, 50, {0.5f, 0.16f}, 0.5f},
                 {&ProgressBar::DisplayBoss, 50, {0.98f, 0.36f}, 0.5f},
                 {&ProgressBar::DisplayHero, 1.7f, {0.96f, 0.12f}, 1},
                 {&ProgressBar::LuckyDisplay, 0.5f, {0.28f, 0.12f}, 0.5f},
                 {&ProgressBar::DisplayState, 0.3f, {0.3f, 0.1f}, 0.5f}};
    for (const auto &[show, given, size, value] : cases) {
        // Hidden first, so that each method has to bring the bar back by itself.
        bar->Hide();
        ((*bar).*show)(given);
        EXPECT_TRUE(bar->object->IsActive());
        EXPECT_NEAR(Distance(bar->progressValue->size, size), 0, 1e-5) << given;
        EXPECT_NEAR(bar->value, value, 1e-5) << given;
    }
    bar->DisplayBoss(0);
    EXPECT_LT(bar->progressValue->DrawnSize().x, 0.01f) << "an empty bar is not drawn in its picture's own size";
    bar->Show(ProgressBarType::GREEN, 100);
    EXPECT_EQ(bar->progressValue->picture, bar->sp_green);
    // A type outside the known ones falls back to the red picture.
    bar->Show(ProgressBarType(7), 100);
    EXPECT_EQ(bar->progressValue->picture, bar->sp_red);
}

TEST_F(Kit, PooledPiecesAreUsedAgain) {
    const Ref<Object> original = NewObject("badge");
    const Ref<UIObjectPool> pool = UIObjectPool::Instance();
    const Ref<Object> first = pool->GetObject(original), second = pool->GetObject(original);
    EXPECT_FALSE(first == second);
    // Pieces hang below an object named after their original, "badge" + "Pool", and the pool
    // itself below "Pools".
    EXPECT_EQ(first->Parent()->name, "badgePool");
    EXPECT_EQ(pool->object->Parent()->name, "Pools");
    pool->PushObject(first);
    pool->PushObject(second);
    EXPECT_FALSE(first->IsActive());
    // Destroyed while it waits in the pool. GetObject has to pass over the dead entry and give out
    // the second piece, active again.
    Destroy(first);
    EXPECT_TRUE(pool->GetObject(original) == second) << "what somebody destroyed is forgotten";
    EXPECT_TRUE(second->IsActive());
}

TEST_F(Kit, SoundsKeepTheirVolumeAndTheirPace) {
    // Counts the sounds that one action starts. The counter runs on through the whole test, so
    // only the difference tells something.
    const auto plays = [](const std::function<void()> &play) {
        const int before = Sound::PlayedCount();
        play();
        return Sound::PlayedCount() - before;
    };
    const Ref<AudioController> audio = AudioController::Get();
    WallClock::Set(1e9);
    AudioController::PlayJump(5);
    EXPECT_NEAR(audio->audioSource->volume, 0.33f, 1e-5);
    AudioController::PlayJump(50);
    EXPECT_NEAR(audio->audioSource->volume, 0.666f, 1e-5);
    AudioController::PlayHorse(1);
    // PlayWin has to set its own volume. Without that it would keep whatever the sounds before it
    // left on the shared source.
    AudioController::PlayWin();
    EXPECT_NEAR(audio->audioSource->volume, 0.33f, 1e-5);
    EXPECT_EQ(Sound::LastPlayed(), "win_clip");

    // Calls that follow each other at once make one sound. The arrow is free again within 0.25
    // seconds, the battlefield, called with 3, only after about 3 seconds.
    const auto arrow = [] { AudioController::PlayArrow(0.5f); };
    EXPECT_EQ(plays([&] {
                  arrow();
                  arrow();
                  arrow();
              }),
              1);
    RunSeconds(0.25);
    EXPECT_EQ(plays(arrow), 1);
    const auto battle = [] { AudioController::PlayBattlefield(3); };
    EXPECT_EQ(plays([&] {
                  battle();
                  battle();
              }),
              1);
    RunSeconds(3.1);
    EXPECT_EQ(plays(battle), 1);
    for (const auto &any : {AudioController::PlayExplosions, AudioController::PlayDeaths}) EXPECT_EQ(plays(any), 1);

    EXPECT_TRUE(AudioController::IsEnabled());
    // The result says whether sound is on after the switch. While it is off, both sources are
    // muted and PlayWin is not counted as played.
    EXPECT_FALSE(AudioController::OnOffMusic());
    EXPECT_TRUE(AudioController::IsMuted() && audio->audioSource->muted && audio->loopAudioSource->muted);
    EXPECT_EQ(plays(AudioController::PlayWin), 0);
    EXPECT_TRUE(AudioController::OnOffMusic());
    EXPECT_FALSE(audio->audioSource->muted);

    // Without its controller a call to play does nothing, and the switch answers false.
    Destroy(Ref(audio->object));
    EXPECT_EQ(plays(AudioController::PlayWin), 0);
    EXPECT_FALSE(AudioController::OnOffMusic());
}

TEST_F(Kit, RewardsPopUnderTheirList) {
    const Ref<Object> list = Instantiate("ItemViewReward", Find("Canvas"));
    const Ref<ItemViewReward> cell = RewardResController::GetItemViewReward();
    cell->LoadData(BlockPropType::MainGold, 1200);
    // 1200 is shortened to whole thousands, and the 200 are not shown. A reward of 0 hides its
    // cell.
    EXPECT_EQ(cell->tx_value->text, "+1千");
    cell->LoadData(BlockPropType::MainGold, 0);
    EXPECT_FALSE(cell->object->IsActive());

    // New children are added at the end, so the old count is the index of the cell that
    // DisplayReward makes.
    const int before = list->ChildCount();
    RewardResController::DisplayReward(BlockPropType(80021), 3, list, 0.5f);
    const Ref<Object> popping = list->Child(before);
    EXPECT_TRUE(popping->Get<ItemViewReward>());
    // The cell is there from the start with scale 0 and grows only after its delay of 0.5 seconds;
    // at 1 second it has full size.
    RunSeconds(0.4);
    EXPECT_NEAR(popping->LocalScale().x, 0, 1e-3);
    RunSeconds(0.6);
    EXPECT_NEAR(popping->LocalScale().x, 1, 1e-3);
}

TEST_F(Kit, TheRadarChartFollowsItsValues) {
    const Ref<RadarChartController> chart = Make<RadarChartController>("RadarChart", Find("Canvas"));
    chart->Init({"文明", "清廉", "防御", "武力", "探险", "生产"});
    const Ref<RadarChartValueController> set = chart->_valueList.at(0)->Get<RadarChartValueController>();
    EXPECT_EQ(chart->_valueList.at(0)->name, "Value 1");
    RunSeconds(0.05);
    const Vec2 size = chart->GetRect()->Size();
    // Reads the mesh anew at each call, because the corners are rebuilt when the values change.
    const auto corner = [&](int i) { return set->_value->mesh->corners.at(size_t(i)).place; };
    // Corner 0 is the middle and corner i + 1 belongs to axis i, which makes 7 for six axes.
    ASSERT_EQ(set->_value->mesh->corners.size(), 7u);
    // Axis 0 points up, axis 1 lies 60 degrees to its right; every value begins at a half.
    EXPECT_NEAR(Distance(corner(1), {0, size.y * chart->_radius / 2}), 0, 0.01);
    EXPECT_GT(corner(2).x, 0);
    // Up is 90 degrees, and 60 to the right of it leaves 30.
    EXPECT_NEAR(AngleOf(corner(2)), 30, 0.01);
    EXPECT_EQ(set->_valueInfo->GetLabel(3)->object->GetBelow<Text>()->text, "（50）");

    // The chart is redrawn only after SetParameters and a little time. A value of 1 reaches the
    // full radius, twice as far as the half before.
    set->_valueInfo->UpdateValue(0, 1);
    set->_value->SetParameters();
    RunSeconds(0.05);
    EXPECT_NEAR(corner(1).y, size.y * chart->_radius, 0.01);

    // The frame, six axes, and rings at 0, 0.2, 0.4, 0.6 and 0.8.
    EXPECT_EQ(chart->_baseController->_base->mesh->corners.size(), 12u + 24u + 5 * 12u);
    chart->_verticesCount = 5;
    chart->UpdateValueList();
    EXPECT_EQ(set->_valueInfo->_data.size(), 5u);
    EXPECT_FALSE(set->_valueInfo->GetLabel(5));
}

TEST_F(Kit, FrozenSpritesDontFlash) {
    const Ref<Sprite> sprite = NewObject("unit")->Add<Sprite>();
    const Ref<SpriteOutliner> edge = sprite->object->Add<SpriteOutliner>();
    edge->BeAttack(0);
    RunSeconds(0.15);
    EXPECT_GT(sprite->outlineColour.a, 0.3f);
    EXPECT_EQ(sprite->outlineColour.r, 1);
    RunSeconds(0.2);
    EXPECT_EQ(sprite->outlineColour.a, 0);

    int thawed = 0;
    // The two callbacks add 100 and 1, so the sum tells which of them ran. The second freeze takes
    // the place of the first, whose callback is dropped: 1 is right, and 101 would mean both.
    edge->OnFrozen(1.5f, [&](bool) { thawed += 100; });
    RunSeconds(0.5);
    edge->OnFrozen(1.5f, [&](bool) { ++thawed; });
    // A hit flashes red, as above, but must not show through the ice: red stays at 0.
    edge->BeAttack(0);
    // The second freeze counts as 2 seconds from its own start, so it still holds after 1.9 and is
    // over after 2.1.
    RunSeconds(1.9);
    EXPECT_NEAR(sprite->outlineColour.a, 0.64f, 1e-3);
    EXPECT_EQ(sprite->outlineColour.r, 0);
    EXPECT_EQ(thawed, 0) << "one and a half seconds are counted as two";
    RunSeconds(0.2);
    EXPECT_EQ(thawed, 1);
    EXPECT_EQ(sprite->outlineColour.a, 0);
}

TEST_F(Kit, LightningJoinsItsEndsAndCrumbles) {
    const Ref<Object> start = NewObject("start"), end = NewObject("end");
    // The number of points grows with the distance, with two as the least for a line. At 0.4 the
    // ends are too near, and nothing is drawn.
    const struct {
        float distance;
        size_t points;
    } cases[] = {{3.5f, 3}, {1.5f, 2}, {0.8f, 2}, {0.4f, 0}};
    for (const auto &[distance, points] : cases) {
        start->SetPosition({distance, 0});
        const Ref<LightningArc> arc = Make<LightningArc>("LightningArc");
        arc->Play(start, end);
        RunSeconds(0.1);
        ASSERT_EQ(arc->m_LineRenderer->points.size(), points) << distance;
        if (points == 0) continue;
        // start stands at {distance, 0} and end at the origin, so the line runs from end to start.
        EXPECT_EQ(arc->m_LineRenderer->points.front(), Vec2(0, 0));
        EXPECT_EQ(arc->m_LineRenderer->points.back(), Vec2(distance, 0));
    }
    RunSeconds(4);
    EXPECT_EQ(Count("LightningArc(Clone)"), 0);
    const Ref<LightningArc> arc = Make<LightningArc>("LightningArc");
    // With the same object at both ends there is nothing to join, and the arc is gone as soon as
    // Play returns.
    arc->Play(start, start);
    EXPECT_FALSE(arc);
}

TEST_F(Kit, TheExplanationShowsWhoDefendsTheIdiom) {
    Idiom idiom;
    idiom.id = 7;
    idiom.w1 = "一";
    idiom.w2 = "马";
    idiom.w3 = "当";
    idiom.w4 = "先";
    idiom.explain = "走在众人前头。";
    // Quick deployment offers at most 4 soldiers, so 7 idle ones give 4, and none idle locks it.
    // The number is locked only if nobody is at work on the idiom either. Three syllables for four
    // characters cannot be matched, so that reading stays empty.
    const struct {
        int idle, atWork;
        std::string pinyin, label, reading;
        bool quickLocked, numLocked;
    } cases[] = {{7, 0, "yī mǎ dāng xiān", "快速部署(4)", "mǎ", false, false},
                 {0, 2, "yī mǎ dāng", "快速部署(0)", "", true, false},
                 {0, 0, "yī mǎ dāng xiān", "快速部署(0)", "mǎ", true, true}};
    for (const auto &wanted : cases) {
        DBController::DB().Execute("DELETE FROM CityBlock");
        // Soldiers at work are counted from the city blocks that carry the idiom's id.
        DBController::DB().Execute("INSERT INTO CityBlock (idiom_id, soldier) VALUES (7, ?)", wanted.atWork);
        ModeServices::idleSoldiers.Replace([&] { return wanted.idle; });
        idiom.pinyin = wanted.pinyin;
        const Ref<IdiomExplainController> dialog = IdiomExplainController::Get();
        dialog->Show(idiom);
        EXPECT_EQ(dialog->w4->text, "先");
        EXPECT_EQ(dialog->w2_py->text, wanted.reading);
        EXPECT_EQ(dialog->quickSoliderNum->text, wanted.label);
        EXPECT_EQ(dialog->soliderReturnPreview->text, Format("可回收【{0}】", wanted.atWork));
        EXPECT_EQ(dialog->quickLocked->IsActive(), wanted.quickLocked);
        EXPECT_EQ(dialog->numLocked->IsActive(), wanted.numLocked);
        dialog->OnClose();
        EXPECT_FALSE(dialog) << "the next one is made afresh";
    }

    int paid = 0;
    ModeServices::addLevelGold.Replace([&](int gold) { paid += gold; });
    const Ref<IdiomExplainController> dialog = IdiomExplainController::Get();
    dialog->Show(idiom);
    // The idiom has no source set, so the dialog writes its stock sentence for that.
    EXPECT_EQ(dialog->explain->text, "【释义】：走在众人前头。\n\n【出处】：尚无记载");
    // The gold comes only after the dialog has been open for a while: nothing yet at 3 seconds,
    // and 20 by 8 seconds.
    RunSeconds(3);
    EXPECT_EQ(paid, 0);
    RunSeconds(5);
    EXPECT_EQ(paid, 20) << "reading pays once";
}
