/*
 * Fills a dialog with an idiom's characters, reading, explanation and soldiers, then pays gold
 * once a countdown has run out. Show prepares every text and lock before the base class opens the
 * dialog. It also sets `count`, which DisplayReward lowers with each call until it pays.
 */
#include "data/idioms/IdiomExplainController.h"

#include <algorithm>

#include "data/ModeServices.h"
#include "data/modes/CityBlock.h"
#include "engine/format.h"

namespace Orvane::Game::Lumbrell {

COMPONENT(IdiomExplainController);

namespace {
constexpr int Reward = 20;
}

void IdiomExplainController::Show(const Idiom &idiom) {
    count = 3;
    soliderNumPreviewObj->SetActive(false);
    SetActive(true);
    ShowWord(idiom);
    ShowSoldiers(ModeServices::idleSoldiers(), CityBlock::GetSoldiers(idiom.id));
    BaseDialogController::Show();
}

void IdiomExplainController::ShowWord(const Idiom &idiom) {
    // A reading of other than four syllables leaves the places above the characters as they are.
    const std::vector<std::string> syllables = Split(idiom.pinyin, " ");
    if (syllables.size() == 4) {
        const Ref<Text> readings[] = {w1_py, w2_py, w3_py, w4_py};
        for (size_t i = 0; i < 4; ++i) readings[i]->text = syllables[i];
    }
    w1->text = idiom.w1;
    w2->text = idiom.w2;
    w3->text = idiom.w3;
    w4->text = idiom.w4;
    // Of many idioms nobody knows where they come from.
    const auto known = [](const std::string &text) { return text.empty() ? "尚无记载" : text; };
    explain->text = Format("【释义】：{0}\n\n【出处】：{1}", known(idiom.explain), known(idiom.source));
    // The height depends on the text just set, so this has to come after it.
    content->SetHeight(explain->PreferredHeight() + 120);
}

void IdiomExplainController::ShowSoldiers(int idle, int atWork) {
    // A quick deployment offers four soldiers at most: 9 idle ones show as 4, and 2 as 2.
    quickSoliderNum->text = Format("快速部署({0})", std::min(idle, 4));
    // Quick deployment is for an idiom that nobody defends yet. The other control stays open while
    // soldiers can either come or go: with 0 idle and 2 at work only the quick one is covered.
    quickLocked->SetActive(idle < 1 || atWork > 0);
    numLocked->SetActive(idle <= 0 && atWork <= 0);
    soliderNumPreview->text = Format("当前有【{0}】个可部署士兵", idle);
    soliderReturnPreview->text = Format("可回收【{0}】", atWork);
}

void IdiomExplainController::OnNumPreview() { soliderNumPreviewObj->SetActive(true); }

void IdiomExplainController::DisplayReward() {
    // The number is shown before it is lowered, so three calls show 3, 2 and 1, and the fourth
    // pays. `count` then stays 0, and a further call would pay again, so the calls have to end
    // with the payment.
    if (count >= 1) {
        tx_timer->text = Format("{0}秒后奖励：20金币", count--);
        return;
    }
    tx_timer->text = "已奖励：20金币";
    ModeServices::addLevelGold(Reward);
    ModeServices::earnGold(ZurezaDeru::FinanceType::IdiomExplain, ZurezaDeru::BlockOfficerType::Empty, Reward);
    PlayAnimator("stop", 1);
}

}  // namespace Orvane::Game::Lumbrell
