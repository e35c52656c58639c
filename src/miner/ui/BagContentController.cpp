/*
 * Fills and closes the dialog of the open bag. Show raises IsBag, and Display then moves the very
 * buttons of BagController's list into the dialog, so bar and bag share one set of buttons. Hide
 * lowers IsBag and has the bar lay them out again. ShowTip explains a crystal and remembers it for
 * OnTipClick.
 */
#include "miner/ui/BagContentController.h"

#include "engine/format.h"
#include "foundation/util/CallIfThere.h"
#include "miner/player/MinerBag.h"
#include "miner/player/MinerUser.h"
#include "miner/ui/BagController.h"
#include "miner/ui/BottomBarController.h"

namespace Orvane::Game::Lumbrell::Miner {

COMPONENT_NAMED(BagContentController, "Miner.BagContentController");

namespace {

struct Explanation {
    BlockType type;
    std::string_view title, text;
};

// The last one serves all others.
constexpr Explanation Explanations[] = {
    {BlockType::diamond_Blue, "蓝色水晶", "击碎可见蓝色方块"},
    {BlockType::diamond_Green, "绿色水晶", "击碎可绿色方块"},
    {BlockType::diamond_Purple, "震荡水晶", "击碎周围三圈方块"},
    {BlockType::diamond_Red, "红色水晶", "击碎可见红色方块"},
    {BlockType::diamond_Bronze, "褐色水晶", "击碎可见褐色方块"},
    {BlockType::diamond_Gray, "闪光水晶", "击碎一列方块"},
    {BlockType::crystal_Energy_Blue, "能量水晶", "增加生命力20点"},
    {BlockType::diamond_Yellow, "震荡水晶", "击碎可见黄色方块"},
};

// What the bag says of a kind of crystal.
const Explanation &Explain(BlockType type) {
    for (const Explanation &each : Explanations)
        if (each.type == type) return each;
    // A row added at the end would become the text for unlisted kinds, so new rows belong before
    // the last.
    return Explanations[std::size(Explanations) - 1];
}

}  // namespace

void BagContentController::Show() {
    BaseDialogController::Show();
    IsBag = true;
    Display();
}

void BagContentController::Display() {
    const std::vector<Ref<UIPropsItem>> &crystals = BagController::ListPropsItems;
    tx_messages->text = crystals.empty() ? "目前背包是空的。" : "普通背包";
    tx_goldCoinValue->text = Format("{0}金币", MinerUser::Gold());
    if (noCrystals) noCrystals->SetActive(crystals.empty());
    for (const Ref<UIPropsItem> &crystal : crystals) {
        if (!crystal) continue;
        crystal->object->SetParent(tf_container, false);
        // The bar hides the buttons beyond its first five; here all of them are shown.
        crystal->SetActive(true);
    }
    // Display runs again when the number is refreshed with the bag open, so Fill has to start from
    // an empty container.
    CollectedItemView::Fill(tf_contentCollected, itemPrefab, MinerBag::GetItems(), noTreasures);
}

void BagContentController::OnClose() {
    BaseDialogController::OnClose();
    Hide();
}

void BagContentController::Hide() {
    // This must come first, since the bar's Display returns at once while IsBag is set.
    IsBag = false;
    CallIfThere(BottomBarController::Instance(), &BottomBarController::Display);
    OnTipClose();
}

void BagContentController::ShowTip(const Ref<UIPropsItem> &propsItem) {
    const Explanation &explanation = Explain(propsItem->type);
    tx_tipTitle->text = explanation.title;
    tx_tipInfo->text = explanation.text;
    tipObj->SetPosition(propsItem->Position() + Vec3{0, 150, 0});
    tipObj->SetActive(true);
    propsItemCurrent = propsItem;
}

void BagContentController::OnTipClick() {
    // While IsBag is set a tap only explains, so it is lowered before the click is passed on.
    IsBag = false;
    if (propsItemCurrent) propsItemCurrent->OnClick();
    OnClose();
}

void BagContentController::OnTipClose() {
    if (tipObj) tipObj->SetActive(false);
}

}  // namespace Orvane::Game::Lumbrell::Miner
