// The small views of the defence.
#include "data/player/EmpUser.h"
#include "data/purse/EmpResource.h"
#include "data/purse/EmpResourceAddHelper.h"
#include "data/purse/EmpResourceUseHelper.h"
#include "defence/ui/views/BlockWordView.h"
#include "defence/ui/views/UpgradeEquipmentView.h"
#include "empire/Db.h"
#include "empire/army/EmpGuarder.h"
#include "engine/format.h"
#include "engine/game.h"
#include "support/SceneTest.h"

using namespace Orvane::Game::Lumbrell;
using namespace Defence;

namespace {

// Drives two small views inside the running board scene. SetUp enters the scene first, because the
// tests hang their view under its Canvas. They then tap it through script lines, as a player
// would, and read the view's own fields to see what came of it.
class Views : public SceneTest {
    void SetUp() override { Enter("BoardScene"); }
};

TEST_F(Views, AWordThatIsOutOfUseCannotFail) {
    const Ref<BlockWordView> word = Make<BlockWordView>("BlockWordView", Find("Canvas"));
    word->Display("龙");
    RunToEnd(ScriptLine("tap text:龙"));
    RunToEnd(ScriptLine("wait for text:点击了:龙 1"));
    word->SetStatus(BlockStatus::OutofUse);
    // A word out of use keeps that status: the later failure changes nothing and leaves nothing
    // running.
    word->SetStatus(BlockStatus::Failed);
    EXPECT_EQ(word->status, BlockStatus::OutofUse);
    EXPECT_FALSE(word->IsRunning());
}

TEST_F(Views, TheGuardsSwordIsUpgradedForGoldOnceHeHasOne) {
    const Ref<UpgradeEquipmentView> view = Make<UpgradeEquipmentView>("UpgradeEquipmentView", Find("Canvas"));
    RunFrames(1);
    EXPECT_FALSE(view->IsRunning());

    Db().Execute("UPDATE EmpGuarder SET status = 1, sword_lv = 0, sword_sub_lv = 100");
    view->Show();
    EmpResourceAddHelper::AddItem(BlockPropType::MainGold, 100'000);
    // The officials grow greedier while the panel is open.
    EmpUser::Data().hon = 0.5f;
    RunSeconds(1);
    // Price and gold are both read after the second's wait, so they reflect the halved hon, and
    // before the tap, so that the gold missing afterwards is exactly what the label asked for.
    const std::string price = view->tx_sword_up_price->text;
    const float gold = EmpResource::GoldValue();
    RunToEnd(ScriptLine("tap sword/buy"));
    EXPECT_EQ(view->tx_sword_sub_lv->text, "101级");
    EXPECT_EQ(price, Format("{0:N0}金", gold - EmpResource::GoldValue()));

    // A loan is far larger than the price.
    EmpResourceUseHelper::UseGold(EmpResource::GoldValue());
    RunSeconds(1);
    RunToEnd(ScriptLine("expect text 须借贷"));
    RunToEnd(ScriptLine("expect text 每笔至多借"));
}

}  // namespace
