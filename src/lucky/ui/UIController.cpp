/*
 * Draws the state of the run on the HUD and turns the board's requests into dialogs, sheets and
 * effects. Once created it is attached as the board's view, and Display then copies purse, spins,
 * rent and tokens from the records late in every frame, so code that changes them need not report
 * it. The task line is not polled and is rebuilt when LevelInfo is called. The theme chooses
 * between rent with a level's task and age with the attributes of a life.
 */
#include "lucky/ui/UIController.h"

#include "app/ads/RewardAdManager.h"
#include "app/menus/MainButton.h"
#include "engine/draw.h"
#include "engine/format.h"
#include "engine/time.h"
#include "engine/tween.h"
#include "foundation/ui/Toast.h"
#include "foundation/util/Utils.h"
#include "lucky/board/BlockItem.h"
#include "lucky/board/BlockSymbol.h"
#include "lucky/board/GameController.h"
#include "lucky/effects/ItemHelper.h"
#include "lucky/records/LuckyLevelHelper.h"
#include "lucky/records/LuckyUser.h"
#include "lucky/rules/ParseHelper.h"
#include "lucky/ui/DialogTable.h"
#include "lucky/ui/ResController.h"
#include "lucky/ui/Sounds.h"
#include "lucky/ui/board/SymbolResController.h"
#include "lucky/ui/cells/ItemViewText.h"
#include "lucky/ui/levels/MissingInfoController.h"
#include "lucky/ui/offers/ExchangeSymbolController.h"
#include "lucky/ui/sheets/AssetsInfoController.h"
#include "lucky/ui/sheets/ItemSymbolInfoController.h"
#include "lucky/ui/sheets/ItemsInfoController.h"
#include "lucky/ui/sheets/MainRoleInfoController.h"
#include "lucky/ui/sheets/PropsInfoExController.h"

namespace Orvane::Game::Lumbrell::Lucky {

COMPONENT_NAMED(UIController, "Lucky.UIController");

namespace {

constexpr float SpeedStep = 0.1f;
constexpr int TaskLineLength = 25;
constexpr float AttributesWidth = 1024, AttributeWidth = 320;

// Shows a badge while the player holds any of its tokens.
void ShowTokens(const Ref<Object> &badge, const Ref<Text> &count, int num) {
    badge->SetActive(num > 0);
    count->text = std::to_string(num);
}

// What stands where other items have their button: the item that buys a spin is used on the bill.
std::string WhereToUse(const BlockItem &item) {
    // The addresses are compared, so the hint goes to the very item that would buy the spin, not
    // to others of its type.
    return ItemHelper::IsCanAddSpin() == &item ? "交不起房租时，账单上可用" : "";
}

}  // namespace

void UIController::Created() {
    SceneSingleton::Created();
    boardView.Attach(this);
    dialogs = DialogTable();
    RewardAdManager::Get()->Load();
    developerObj->SetActive(AppConfig::IsDebug());
    const Ref<Camera> camera = Camera::Main();
    // The size is set before the edges of the view are read below, so that the stored edges are
    // those of the fitted camera.
    camera->size = CameraSize(Canvas::Screen.y / Canvas::Screen.x, camera->size);
    AppConfig::screenX = camera->View().right;
    AppConfig::screenY = camera->View().top;
}

// The time scale is global and would otherwise outlast this scene.
void UIController::Destroyed() { Time::SetScale(1); }

float UIController::CameraSize(float ratio, float sceneSize) {
    static constexpr std::pair<float, float> sizes[] = {{2.3f, 9},    {2.2f, 8.7f}, {2.1f, 8.4f},  {2.0f, 8},
                                                        {1.9f, 7.6f}, {1.8f, 7.3f}, {1.77f, 7.2f}, {1.7f, 7}};
    // The rows run from the tallest screen down and the first match wins, so their order matters.
    // A screen of 1080 by 2340 has a ratio of about 2.17 and gets 8.4; one of 9:16 has about 1.78
    // and gets 7.2. Below 1.7 the scene's own size stays.
    for (const auto &[leastRatio, size] : sizes)
        if (ratio >= leastRatio) return size;
    return sceneSize;
}

void UIController::Display() {
    const int money = LuckyUser::Money();
    tx_goldValue->text = IsMoneyTheme() ? Utils::FamatNumber2(float(money)) : std::to_string(money);
    // A light red, since pure red cannot be read on the dark bar.
    constexpr Colour Debt = Colour::Hex(0xFF7A66);
    tx_goldValue->colour = money < 0 ? Debt : Palette::White;
    spinMaskObj->SetActive(!GameController::CanSpin());
    rentObj->SetActive(GameController::IsInLevel() && !IsMoneyTheme());
    // In the money theme, or outside a level, the rent texts are left alone from here on. That is
    // why the text which ShowLifeLine clears stays empty.
    if (!rentObj->IsActiveSelf()) return;
    DisplayRent();
    ShowTokens(removeObj, tx_removeValue, LuckyUser::Remove());
    ShowTokens(reSelectObj, tx_reSelectValue, LuckyUser::ReSelect());
}

void UIController::DisplayRent() {
    const int rent = LuckyLevelHelper::CurrentPayMoney();
    tx_spinTip->text = Format("下一回({0}/{1})", LuckyLevelHelper::SpinCount, LuckyLevelHelper::CurrentSpinNum());
    // The index counts from 0, the display from 1.
    tx_payNumValue->text = Format("(第{0}节)", LuckyLevelHelper::CurrentPayIndex() + 1);
    tx_rent->text = Format("再转{0}回交租  {1} / {2}", LuckyLevelHelper::SpinsToCome(), LuckyUser::Money(), rent);
    // With 30 in the purse and a rent of 120 the bar is a quarter full. A debt gives 0 and a
    // surplus gives 1. The divisor is at least 1, so a rent of 0 does not divide by zero.
    im_rent->filled = std::clamp(float(LuckyUser::Money()) / float(std::max(rent, 1)), 0.f, 1.f);
    im_rent->picture = LuckyUser::Money() >= rent ? "progress_jade" : "progress_red";
}

// Both containers are emptied and hidden first, so nothing of the previous level remains when the
// chosen line shows less or nothing. The note is optional in the scene.
void UIController::LevelInfo() {
    Utils::DestoryChilds(tf_contentInfo);
    Utils::DestoryChilds(tf_contentLevelTarget);
    if (tx_note) tx_note->text = LuckyLevel::Info();
    tf_contentInfo->SetActive(false);
    tf_contentLevelTarget->SetActive(false);
    if (IsMoneyTheme()) ShowLifeLine();
    else ShowLevelLine();
}

void UIController::ShowLevelLine() {
    tx_lv->text = Format("第{0}关", LuckyUser::CurrentLvId());
    const std::string info = LuckyLevel::Info();
    const bool isShownLater = ParseHelper::ParseDisplayType(info) == DisplayType::FinshedLevelShow;
    // A task of this kind is held back until the level is finished. Number and note are already
    // written by then, while the containers stay as LevelInfo left them.
    if (isShownLater && !LuckyLevelHelper::IsFinshedLevel()) return;
    ParseHelper::Display(info, tf_contentInfo, ItemViewTextStyle::White, TaskLineLength);
    ParseHelper::Display(LuckyLevel::TargetInfo(), tf_contentLevelTarget, ItemViewTextStyle::Black, TaskLineLength);
}

void UIController::ShowLifeLine() {
    tx_lv->text = Format("第{0}岁", LuckyLevelHelper::SpinCount);
    tx_payNumValue->text.clear();
    // Each attribute is one token of a fixed width, so that they stand in two lines of three.
    const std::string pattern = Replace("智商：{0}情商：{1}颜值：{2}家境：{3}心情：{4}魅力：{5}", "}", "}\n");
    tf_contentLevelTarget->SetActive(true);
    // The row must keep its width instead of fitting its content: three tokens of 320 take 960 of
    // the 1024, and a fourth would not fit, which forces the break.
    tf_contentLevelTarget->Get<Flow>()->fitWidth = false;
    tf_contentLevelTarget->GetRect()->SetWidth(AttributesWidth);
    // The pattern has a line break after each placeholder, so that the filled text can be cut into
    // attributes. Trimming drops the last break, which would otherwise yield an empty seventh
    // token.
    for (const std::string &attribute : Split(Trimmed(MainRoleInfoController::Attributes(pattern)), "\n")) {
        const Ref<ItemViewText> token = SymbolResController::GetItemViewText(tf_contentLevelTarget);
        token->Display(attribute, ItemViewTextStyle::Black);
        token->GetRect()->SetWidth(AttributeWidth);
    }
}

void UIController::SpinStarted() {
    Sounds::Play("lucky_spin");
    if (IsMoneyTheme()) spinButton->Play();
}

void UIController::Banked() {
    constexpr float Swell = 0.25f, Seconds = 0.3f;
    // The running punch is ended before the next begins, so that gains in quick succession do not
    // swell the purse on top of each other.
    Tweens::Kill(flights->tf_goldPos, true);
    Tweens::PunchScale(flights->tf_goldPos, {Swell, Swell, 0}, Seconds);
}

void UIController::ShowAssetGold(int gold) {
    assetObjs->SetActive(gold > 0);
    tx_assetGoldValue->text = gold > 0 ? std::to_string(gold) : "";
}

void UIController::DebugInfo(const std::string &msg) {
    constexpr size_t MostLines = 64, KeptLines = 60;
    if (msg.empty()) return;
    debugInfoLists.push_front(Format("{0}:{1}\n", ++infoCount, msg));
    // The newest line stands in front, so shrinking drops the oldest. The 65th line cuts the list
    // to 60, and the next cut comes five lines later. List and counter are static and carry on
    // when the HUD is made anew.
    if (debugInfoLists.size() > MostLines) debugInfoLists.resize(KeptLines);
    tx_debugInfo->text.clear();
    for (const std::string &line : debugInfoLists) tx_debugInfo->text += line;
}

Vec3 UIController::GoldPos(bool isWorld) {
    // Static callers may come when no HUD exists, so this and the next two check for the instance
    // first.
    if (!instance) return {};
    const Vec3 place = instance->flights->tf_goldPos->Position();
    return isWorld ? Vec3(Camera::CanvasToWorld(place)) : place;
}

void UIController::SetPanent(const Ref<Object> &child) {
    if (instance) child->SetParent(instance->tf_main);
}

void UIController::CleanPanent() {
    if (instance) Utils::DestoryChilds(instance->tf_main);
}

Ref<BlockItem> UIController::MakeItemCell(PropType) { return Make<BlockItem>("LuckyItemCell"); }

Ref<Object> UIController::ShowExchange() {
    ExchangeSymbolController::Get()->Show();
    return ExchangeSymbolController::Get()->object;
}

void UIController::Exchanged(BlockSymbol &first, BlockSymbol &second) {
    // The flight is started while both cells are at hand, then the dialog that asked for the
    // exchange is closed.
    first.view->ArcTo(second);
    ExchangeSymbolController::Close();
}

void UIController::ShowSymbolInfo(BlockSymbol &cell) {
    PropInfo prop = ResController::InfoOf(*cell.propSymbol);
    // The main character has a sheet of its own and leaves before the tip is filled in.
    if (prop.qualityType == PropQualityType::Main) return MainRoleInfoController::Get()->Show(prop);
    prop.tip = cell.propSymbol->tip;
    ItemSymbolInfoController::Get()->Show(prop, false);
}

void UIController::ShowItemInfo(BlockItem &item) {
    // Two items open lists instead of a description: the removal token shows what can be deleted,
    // and ItemMore shows the owned items.
    if (item.propType == PropType::ItemTokenRemove) PropsInfoExController::Get()->ShowDelete();
    else if (item.propType == PropType::ItemMore) ItemsInfoController::Get()->Show();
    else
        ItemSymbolInfoController::Get()->Show(ResController::InfoOf(*item.propItem), item.CanBeUsed(),
                                              WhereToUse(item));
}

void UIController::OnSpin() { GameController::OnSpin(); }

void UIController::OnProps() { PropsInfoExController::Get()->Show(); }

void UIController::OnAssset() { AssetsInfoController::Get()->Show(); }

void UIController::OnMissingInfo() { MissingInfoController::Get()->Show(); }

void UIController::OnNext() { Toast::Show(Input::Clipboard(), 2); }

void UIController::OnExit() { MainButton::OnLogin(); }

void UIController::OnTimer() { onTimerButtonsObjs->SetActive(!onTimerButtonsObjs->IsActiveSelf()); }

void UIController::OnTimerSpeedUp() { SetSpeed(Time::Scale() + SpeedStep); }

// The step is also the lowest speed, so slowing down from 0.1 stays at 0.1 and cannot stop the
// game.
void UIController::OnTimerSpeedDown() { SetSpeed(std::max(Time::Scale() - SpeedStep, SpeedStep)); }

void UIController::SetSpeed(float scale) {
    constexpr float Tenths = 10;
    // Repeated steps of 0.1 gather rounding errors in a float. Rounding to tenths removes them, so
    // 1.1000001 becomes 11 and then 1.1, and the label stays short.
    Time::SetScale(std::round(scale * Tenths) / Tenths);
    tx_timeScaleValue->text = Format("{0}", Time::Scale());
}

}  // namespace Orvane::Game::Lumbrell::Lucky
