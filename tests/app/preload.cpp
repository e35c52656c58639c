// The modes' loading dialogs, against the real server.
#include "app/menus/Menus.h"
#include "app/menus/MoreGamesController.h"
#include "app/platform/LocalServer.h"
#include "app/start/PreLoadDialog.h"
#include "data/player/EmpUser.h"
#include "engine/database.h"
#include "engine/game.h"
#include "engine/resources.h"
#include "engine/time.h"
#include "foundation/net/BaseHttpHelper.h"
#include "foundation/util/CourtStatus.h"
#include "support/SceneTest.h"

using namespace Orvane::Game::Lumbrell;

namespace {

// The usual steps, and then one for a mode's list.
struct Loader : PreLoadDialog<Loader> {
    static constexpr std::string_view Template = "Loader";
    // Static, so that a test can set it before the dialog exists. Steps copies it into the list's
    // step, so a change counts for the next list of steps and not for one already made.
    static inline StepNeed need = StepNeed::Answer;
    // The list's call tells of a refusal too.
    static inline bool hearsRefusals = true;

    // Puts one more step behind the usual ones. Its call answers true on success; what a refusal
    // does depends on hearsRefusals.
    static std::vector<StartStep> Steps() {
        const auto ask = [](StartStep::Answered answered) {
            BaseHttpHelper::Call<BaseModel>(
                "versions/get", {}, [answered](BaseModel &, const std::string &) { answered(true); },
                [answered](const std::string &) {
                    // Read when the refusal arrives. With false the step itself hears nothing, and
                    // the dialog has to learn of the refusal in another way.
                    if (hearsRefusals) answered(false);
                });
        };
        std::vector<StartStep> steps = FirstSteps();
        steps.push_back({.type = int(PreLoadProgressType::GetLevels), .start = ask, .need = need});
        return steps;
    }
};
COMPONENT(Loader);

class PreLoad : public SceneTest {
protected:
    void SetUp() override {
        Resources::AddTemplates("Loader.xml", R"(<Use base="PreLoadDialog" is="Loader"/>)");
        LocalServer::Start();
        Enter("BaseScene");
        EmpUser::SetIsAgreePolicyInfo();
    }
    ~PreLoad() override { LocalServer::Stop(); }

    // Does a line of a play script.
    static void Do(const std::string &line) { RunToEnd(ScriptLine(line)); }
    // Shows the dialog as the menus do.
    void Show() {
        Loading::Show();
        Loader::Get()->Show([this](PreLoadStatusType) { ++opened; });
    }
    // Shows the dialog and waits for its end; the seconds that it took.
    double Load() {
        // Looks every 0.1 seconds, so the result is that coarse. The limit of 60 seconds turns a
        // dialog that never closes into a failed expectation instead of an endless loop.
        const double begun = Time::Now();
        Show();
        while (Loader::Current() && Time::Now() < begun + 60) RunSeconds(0.1);
        return Time::Now() - begun;
    }
    // How many logins the server has had.
    int64_t Logins() const { return Database(folder + "/server.db").Int("SELECT count(*) FROM ServerSession"); }

    int opened = 0;
};

TEST_F(PreLoad, CallsBackOnceWhenTheBarIsFull) {
    Show();
    // Shown again while still open, the dialog must neither begin a second run nor call back
    // twice: one callback and one login are expected below.
    Show();
    RunSeconds(0.7);
    EXPECT_EQ(opened, 0);
    RunSeconds(3);
    EXPECT_EQ(opened, 1);
    EXPECT_FALSE(Loader::Current());
    EXPECT_EQ(Logins(), 1);
}

TEST_F(PreLoad, StartsEachStepOnceHoweverSlowTheServerIs) {
    Do("server slow 3.5");
    // Four calls of 3.5 seconds, one after another, make 14 seconds. One login at the end shows
    // that a slow step is waited for and not sent again.
    EXPECT_GT(Load(), 4 * 3.5);
    EXPECT_EQ(opened, 1);
    EXPECT_EQ(Logins(), 1);
}

TEST_F(PreLoad, EndsWithTheReasonAsSoonAsItCannotFinish) {
    // A heard refusal is enough for Answer but not for Success, and nonsense is enough only for
    // Nothing. The last row still ends with an error, because need loosens the added step alone
    // and "fail *" hits the usual ones too.
    const struct {
        std::string order;
        StepNeed need;
        bool hearsRefusals;
        // Empty when the mode opens.
        std::string reason;
    } cases[] = {
        {"refuse * 今日休息", StepNeed::Answer, true, ""},
        {"refuse versions/get 今日休息", StepNeed::Answer, false, "今日休息"},
        {"refuse versions/get 人满为患", StepNeed::Success, true, "人满为患"},
        {"nonsense versions/get", StepNeed::Answer, true, "网络数据异常！"},
        {"nonsense versions/get", StepNeed::Nothing, true, ""},
        {"fail versions/get", StepNeed::Nothing, true, ""},
        {"fail *", StepNeed::Nothing, true, "网络数据异常！"},
    };
    for (const auto &[order, need, hearsRefusals, reason] : cases) {
        SCOPED_TRACE(order);
        Loader::need = need;
        Loader::hearsRefusals = hearsRefusals;
        opened = 0;
        Do("server " + order);
        EXPECT_LT(Load(), 2);
        // The bool counts as 0 or 1: one callback when no reason is expected, otherwise none.
        EXPECT_EQ(opened, reason.empty());
        if (!reason.empty()) {
            Do("wait for text:" + reason + " 1");
            Do("expect no object Loading");
            EXPECT_EQ(CourtStatus::Get(), GameStatus::Playing);
        }
        // The server keeps its orders from case to case, so both the general one and the one for
        // versions/get are taken back before the next row.
        Do("server answer *");
        Do("server answer versions/get");
        RunSeconds(3);
    }
}

TEST_F(PreLoad, GivesUpOnSilenceWhenItsPatienceEnds) {
    Do("server silent versions/get");
    EXPECT_GT(Load(), 25);
    EXPECT_EQ(opened, 0);
    // The steps before the silent one have done their work, and giving up doesn't undo it.
    EXPECT_TRUE(EmpUser::IsRegistered());
    Do("wait for text:网络出现错误！ 1");
}

TEST_F(PreLoad, TheTilesOfMoreGamesWorkInAnyScene) {
    std::string started;
    for (const std::string mode : {"Sheep", "Sentence", "Xiehouyu", "Lucky"})
        Menus::AddPreLoader(mode + "PreLoadController", [&started, mode](auto) { started += mode + " "; });
    for (const std::string tile : {"sheep", "sentence", "xiehouyu", "money"}) {
        MoreGamesController::Get()->Show();
        Do("tap " + tile);
        // The replaced preloaders open no dialog that would end the loading display, so it is
        // hidden by hand before the next tile is tapped.
        Loading::Hide();
    }
    EXPECT_EQ(started, "Sheep Sentence Xiehouyu Lucky ");
}

TEST_F(PreLoad, TheDevelopersTilesLieOnThePanelOfMoreGames) {
    const_cast<Options &>(GameOptions()).developer = true;
    const Ref<MoreGamesController> dialog = MoreGamesController::Get();
    dialog->Show();
    RunSeconds(1);
    const Area panel = dialog->content->Parent()->GetRect()->CanvasArea();
    // Canvas heights grow upwards, so a greater bottom means that the tile ends above the panel's
    // lower edge.
    for (const Object *tile : dialog->content->Children())
        EXPECT_GT(tile->GetRect()->CanvasArea().bottom, panel.bottom) << tile->name;
}

}  // namespace
