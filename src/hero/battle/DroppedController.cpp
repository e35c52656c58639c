/*
 * Collects what lies near the hero, and keeps the run's experience orbs and its tally of drops.
 * Frame makes a pass over the drop layer every half second of battle and sends each find to
 * Collected, which pays orbs at once and lets items handle themselves. Orbs go round: TakeOrb
 * hands them out under tf_contentExp, DrawIn flies them to the hero and puts them into queExps for
 * the next use. The static methods work through the one instance and do without it when there is
 * none.
 */
#include "hero/battle/DroppedController.h"

#include <algorithm>
#include <array>

#include "engine/time.h"
#include "engine/tween.h"
#include "hero/battle/BattleHooks.h"
#include "hero/battle/BattleStatus.h"
#include "hero/battle/BlockDroppedBoxItem.h"
#include "hero/battle/Layers.h"
#include "hero/battle/PlayerBeAttackedHelper.h"
#include "hero/battle/PlayerController.h"
#include "hero/battle/SoundController.h"
#include "hero/data/BattleLog.h"
#include "hero/data/HeroDevelopmentMaster.h"
#include "hero/data/HeroLevel.h"
#include "hero/data/HeroUserHelper.h"

namespace Orvane::Game::Lumbrell::Hero {

COMPONENT_NAMED(DroppedController, "Hero.DroppedController");

namespace {

constexpr float PassSeconds = 0.5f, OrbFlight = 0.5f, MagnetFlight = 1;
constexpr float OrbExp = 10, GodBlessShare = 0.2f;
constexpr size_t MostInOnePass = 32;
constexpr int MostOrbs = 1024, OldOrbs = 500, MagnetOrbsInFrame = 34;

// The sum of the run's drops from one code to another.
int Tally(BlockPropType first, BlockPropType last) {
    // Both ends count, so the same code given twice sums a single type.
    int sum = 0;
    for (const DroppedValue &drop : DroppedController::Droppeds())
        if (drop.type >= first && drop.type <= last) sum += drop.value;
    return sum;
}

}  // namespace

void DroppedController::Frame() {
    if (!BattleStatus::IsRunning()) return;
    leftTime += Time::Delta();
    if (leftTime < PassSeconds) return;
    leftTime = 0;
    // A pass takes at most 32 things; what doesn't fit stays enabled and can be found by a later
    // pass.
    std::array<Ref<Collider>, MostInOnePass> near;
    const float radius = std::max(HeroUserHelper::GetRealPus(), 1.f);
    Physics::OverlapCircle(PlayerController::Position(), radius, near, Layer::Mask(Layer::Drop));
    for (const Ref<Collider> &collider : near)
        if (collider) Collected(*collider);
    // One level-up for each pass: with three waiting, the other two come in later passes, once the
    // battle runs again after the offer.
    if (HeroLevel::UpgradeNum() > 0) Upgrade();
}

void DroppedController::Upgrade() {
    // While the battle stands still, the waiting level-up isn't used up.
    if (!BattleStatus::IsRunning()) return;
    HeroLevel::SetUpgradeNum(HeroLevel::UpgradeNum() - 1);
    SoundController::PlayLevelUp();
    ScreenHooks::showOffer();
    if (HeroDevelopmentMaster::IsGodBless()) PlayerController::AddCurHP(AddHpType::Upgrade, GodBlessShare);
}

Ref<Object> DroppedController::GetBlockExp(float x, float y) {
    if (!instance) return {};
    const Ref<Object> orb = instance->TakeOrb();
    orb->SetPosition({x, y});
    // A reused orb comes back from DrawIn with its collider off and hidden, so both are undone
    // here.
    orb->Get<Collider>()->SetEnabled(true);
    orb->SetActive(true);
    return orb;
}

Ref<Object> DroppedController::TakeOrb() {
    // From 1025 children on, no orb is made or fetched: one of the first 500 is moved to the new
    // place instead.
    if (tf_contentExp->ChildCount() > MostOrbs) return tf_contentExp->Child(Random::Range(0, OldOrbs));
    const Ref<Object> collected = queExps.Take();
    if (!collected) return Instantiate(expGreenObj, tf_contentExp);
    collected->SetParent(tf_contentExp);
    return collected;
}

void DroppedController::Collected(Collider &collider) {
    const std::string &tag = collider.Tag();
    // A disabled collider belongs to something already on its way to the hero, which must not pay
    // twice.
    if (!instance || !collider.IsEnabled()) return;
    if (tag == AppConstant::TagDroppedExp) {
        // Paid at once; the flight that follows is only for show.
        AddExp(OrbExp);
        instance->DrawIn(collider.object, OrbFlight);
    } else if (tag == AppConstant::TagDroppedBoxItem || tag == AppConstant::TagDroppedItem) {
        if (const Ref<BlockDroppedBoxItem> item = collider.Get<BlockDroppedBoxItem>()) item->Collected();
    } else if (tag == AppConstant::TagTreasureBox) {
        PlayerBeAttackedHelper::OnColliderTreasureBox(collider);
    }
}

void DroppedController::AddExp(float value) {
    ++HeroLevel::Run().expNum;
    HeroLevel::AddExpCur(value);
}

void DroppedController::DrawIn(const Ref<Object> &orb, float seconds) {
    orb->Get<Collider>()->SetEnabled(false);
    // Under the hero, the local target of zero is the hero himself, wherever he walks. It also
    // takes the orb out of tf_contentExp, which the magnet's loop relies on.
    orb->SetParent(PlayerController::Transform());
    Tweens::LocalMove(orb, {}, seconds)
        .Ease(seconds < MagnetFlight ? Ease::InBack : Ease::Linear)
        .Done([self = Ref(this), orb] {
            // The controller may be gone by the time the orb arrives.
            if (!self) return;
            SoundController::PlayOrb();
            orb->SetActive(false);
            // Stored orbs hang on the controller itself, so that they don't count among those on
            // the field.
            orb->SetParent(self->object);
            self->queExps.Put(orb);
        });
}

// Empties tf_contentExp in batches of 34 a frame, and books the experience in one sum at the end.
// 100 orbs go as 34, 34 and 32, and add 1000. Orbs that are laid meanwhile are drawn in too, and a
// pause holds the next batch back.
Routine DroppedController::GetAllExpsing() {
    float total = 0;
    while (tf_contentExp->ChildCount() > 0) {
        while (!BattleStatus::IsRunning()) co_await PassSeconds;
        // Takes the first child each time, so Attract must remove whatever it is given, or the
        // loop would meet it again.
        for (int taken = 0; taken < MagnetOrbsInFrame && tf_contentExp->ChildCount() > 0; ++taken)
            total += Attract(tf_contentExp->Child(0));
        co_await NextFrame{};
    }
    BattleLog::Info("吸铁石吸收了经验：{0}", total);
    HeroLevel::AddExpCur(total);
}

// Returns the experience instead of adding it, since the caller books the sum; anything but an orb
// gives 0.
float DroppedController::Attract(const Ref<Object> &thing) {
    if (thing->tag == AppConstant::TagDroppedExp) {
        ++HeroLevel::Run().expNum;
        DrawIn(thing, MagnetFlight);
        return OrbExp;
    }
    if (const Ref<BlockDroppedBoxItem> item = thing->Get<BlockDroppedBoxItem>()) {
        item->Collected();
    } else {
        BattleLog::Info(" GetAllExpsCollecting tf {0}", thing->name);
        Destroy(thing);
    }
    return 0;
}

void DroppedController::SetExpParent(const Ref<Object> &child) {
    if (instance) child->SetParent(instance->tf_contentExp);
}

void DroppedController::SetDroppedBoxParent(const Ref<Object> &child) {
    if (instance) child->SetParent(instance->tf_contentDroppedBox);
}

void DroppedController::AddDroppedValue(DroppedValue dp) {
    // Tested before the gold factor, so an amount below 1 is dropped whatever the factor is.
    if (!instance || dp.value < 1) return;
    if (dp.type == BlockPropType::MainGold) {
        // A bag of 50 at a factor of 1.5 is booked as 75.
        dp.value = ToInt(HeroUserHelper::GetRealGold() * float(dp.value));
        BattleLog::Info("+金币:{0}", dp.value);
    }
    std::vector<DroppedValue> &drops = instance->droppedValues;
    // Keeps one entry for each type, and later drops add to it.
    const auto known = std::ranges::find(drops, dp.type, &DroppedValue::type);
    if (known == drops.end()) drops.push_back(dp);
    else known->value += dp.value;
}

void DroppedController::AddDroppeds(const std::vector<DroppedValue> &drops) {
    // Goes over a copy, since the argument may be the list from Droppeds itself, which
    // AddDroppedValue can enlarge during the loop.
    for (const DroppedValue &drop : std::vector(drops)) AddDroppedValue(drop);
}

std::vector<DroppedValue> &DroppedController::Droppeds() {
    static std::vector<DroppedValue> none;
    // Emptied on each call, so that nothing a caller has put into the stand-by list outside a
    // battle is seen by the next one.
    none.clear();
    return instance ? instance->droppedValues : none;
}

int DroppedController::DroppedGoldNum() { return Tally(BlockPropType::MainGold, BlockPropType::MainGold); }
int DroppedController::DroppedEquipmentNum() {
    // Relies on the equipment codes lying together between these two.
    return Tally(BlockPropType::EquipmentStart, BlockPropType::EquipmentEnd);
}
int DroppedController::DroppedDrawingPaperNum() { return Tally(BlockPropType::PaperStart, BlockPropType::PaperEnd); }

}  // namespace Orvane::Game::Lumbrell::Hero
