#include "hero/ui/TreasureBoxRewardController.h"

#include <utility>

#include "data/modes/HeroTypes.h"
#include "data/purse/BlockPropType.h"
#include "engine/time.h"
#include "engine/tween.h"
#include "foundation/assets/HurtType.h"
#include "foundation/util/AppConstant.h"
#include "foundation/util/CallIfThere.h"
#include "foundation/util/GameEnums.h"
#include "foundation/util/TextHelper.h"
#include "foundation/util/Utils.h"
#include "hero/battle/DroppedController.h"
#include "hero/battle/GameController.h"
#include "hero/battle/SoundController.h"
#include "hero/data/BattleLog.h"
#include "hero/ui/Offers.h"
#include "hero/ui/RewardView.h"
#include "hero/weapons/WeaponPicks.h"

namespace Orvane::Game::Lumbrell::Hero {

COMPONENT_NAMED(TreasureBoxRewardController, "Hero.TreasureBoxRewardController");

namespace {

constexpr int PaperKinds = 2, MostPapers = 3, VideoWeapons = 2;
constexpr float PopGap = 0.5f, MoveSeconds = 0.3f, GrowSeconds = 0.15f;
// A cell comes from the buttons' place, and these from further below.
constexpr Vec3 CellPlace{0, -260}, ButtonPlace{0, -560}, ButtonStart{0, -800}, CellStep{0, 230};
// Where the title stands above a single cell.
constexpr Vec3 TitlePlace{0, -80};

}  // namespace

void TreasureBoxRewardController::Show(const Ref<BaseHeroBlock> &box, float delay) {
    GameController::SetStatus(GameStatus::Pause);
    treasureBox = box;
    if (delay <= 0) return Display();
    box->After(delay, [self = Ref(this)] { CallIfThere(self, &TreasureBoxRewardController::Display); });
}

void TreasureBoxRewardController::Display() {
    get_gold = Random::Range(AppConstant::TreasureBoxRewardGold / 2, AppConstant::TreasureBoxRewardGold);
    droppedValues = DroppedValue::GetRandomDroppedValue(PaperKinds);
    for (DroppedValue &paper : droppedValues) paper.value = Random::Range(0, MostPapers + 1);
    list = Offers::Rows(WeaponPicks::_GetTreasureBoxWeapons(1, HeroWeaponType::Empty));
    if (list.empty()) {
        const std::vector<HeroWeapon> snacks = HeroWeapon::GetHeroWeaponsByQDAndNLS();
        if (!snacks.empty()) list = {Random::Pick(snacks)};
    }
    Show();
    Run(Poping());
}

void TreasureBoxRewardController::GetAdBoxWeapons() {
    if (std::exchange(watch_ad, true)) return;
    const int factor = RewardView::VideoFactor();
    get_gold *= factor;
    for (DroppedValue &paper : droppedValues) paper.value *= factor;
    const HeroWeaponType first = list.empty() ? HeroWeaponType::Empty : list.front().type;
    std::vector<HeroWeapon> more = Offers::Rows(WeaponPicks::_GetTreasureBoxWeapons(VideoWeapons, first));
    if (more.empty()) more = HeroWeapon::GetHeroWeaponsByQDAndNLS();
    list.insert(list.end(), more.begin(), more.end());
    StopAll();
    Run(Poping());
}

Routine TreasureBoxRewardController::Poping() {
    Utils::DestoryChilds(tf_rootPanent);
    listItemViews.clear();
    for (const HeroWeapon &row : list) {
        co_await PopGap;
        Pop(obj_itemWeaponPrefab)->Display(row);
    }
    co_await PopGap;
    Pop(obj_itemRewardPrefab)->Display(get_gold, droppedValues);
    co_await PopGap;
    Pop(obj_itemButtonPrefab)->DisplayButtons(watch_ad);
}

Ref<ItemViewTreasureReward> TreasureBoxRewardController::Pop(const Ref<ItemViewTreasureReward> &original) {
    for (const Ref<ItemViewTreasureReward> &earlier : listItemViews) {
        earlier->v3_endPos += CellStep;
        Tweens::LocalMove(earlier->object, earlier->v3_endPos, MoveSeconds).Ease(Ease::InOutQuad);
    }
    Tweens::LocalMove(title, TitlePlace + CellStep * float(listItemViews.size()), MoveSeconds).Ease(Ease::InOutQuad);
    const Ref<ItemViewTreasureReward> cell = Instantiate(original, tf_rootPanent);
    const bool isButton = cell->rewardType == TreasureRewardType::Button;
    if (!isButton) listItemViews.push_back(cell);
    cell->SetActive(true);
    cell->v3_endPos = isButton ? ButtonPlace : CellPlace;
    cell->object->SetLocalPosition(isButton ? ButtonStart : ButtonPlace);
    Tweens::LocalMove(cell->object, cell->v3_endPos, MoveSeconds).Ease(Ease::InOutQuad);
    Tweens::Scale(cell->object, 1, GrowSeconds).StartAt({});
    SoundController::PlayCounter();
    return cell;
}

void TreasureBoxRewardController::OnFinalGet() {
    if (!instance) return;
    for (const HeroWeapon &row : instance->list) Offers::Take(row);
    BattleLog::Info("宝箱怪增加:{0}", instance->get_gold);
    DroppedController::AddDroppedValue({BlockPropType::MainGold, instance->get_gold});
    DroppedController::AddDroppeds(instance->droppedValues);
}

void TreasureBoxRewardController::Close() { CallIfThere(Current(), &TreasureBoxRewardController::OnClose); }

void TreasureBoxRewardController::OnClose() {
    DestroyOnClose::OnClose();
    if (treasureBox) treasureBox->Clean(false, HurtType::Empty);
}

}  // namespace Orvane::Game::Lumbrell::Hero
