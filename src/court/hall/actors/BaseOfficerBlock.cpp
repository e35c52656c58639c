/*
 * Holds what all actors of the hall share: their rows, drawing order, speech, health, fainting and
 * death. Hits run through Damage, which only counts and shows them, while DiesOf and FallsTo act
 * on the result and call the virtual Clean. A death in office goes through Kill, which empties the
 * office before it strikes the body. Fainting is a chain of timers that look at the status at each
 * step, so a change of status is what stops it.
 */
#include "court/hall/actors/BaseOfficerBlock.h"

#include <algorithm>

#include "court/hall/BasePlaceBlock.h"
#include "court/hall/hud/UIController.h"
#include "data/player/EmpUser.h"
#include "defence/board/Facing.h"
#include "empire/records/HallHistory.h"
#include "empire/records/HallOfficerHistory.h"
#include "empire/records/OfficerHelper.h"
#include "empire/records/OfficerOrder.h"
#include "engine/format.h"
#include "engine/time.h"
#include "foundation/assets/DeathEffectController.h"
#include "foundation/assets/ResourcesController.h"
#include "foundation/ui/Toast.h"
#include "foundation/util/CourtStatus.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

COMPONENT_NAMED(BaseOfficerBlock, "ZurezaDeru.BaseOfficerBlock");

namespace {

constexpr float DeadlyHit = 10'000, RumourSeconds = 3;
// Steps of the drawing order for one unit of height; the scene's furniture counts in the same way.
constexpr float OrderPerUnit = -100;
constexpr float BubbleScale = 1.15f;

// Whether actors of this kind have rows of their own.
bool HasRows(BlockOfficerType kind) {
    using enum BlockOfficerType;
    return kind != Empty && kind != HuangDi && kind != BingShouWei && kind != BingShowWeiZhuabu && kind != MinBaiXing;
}

// The layout of a bubble that stays inside the hall.
MessageBoxStyle StyleAt(float x) {
    // The borders belong to the middle: x = 1 and x = -1 give `Middle`, x = 1.2 gives `Right`.
    if (x > 1) return MessageBoxStyle::Right;
    return x < -1 ? MessageBoxStyle::Left : MessageBoxStyle::Middle;
}

// Hangs an object on another.
void Attach(const Ref<Object> &part, const Ref<Object> &parent, float height, float size = 1) {
    // The parent comes first, because the local position and scale are measured against it.
    part->SetParent(parent);
    part->SetLocalPosition({0, height});
    part->SetLocalScale({size, size, size});
}

}  // namespace

void BaseOfficerBlock::Created() {
    box = Get<Box>();
    _hp_original = hp;
}

// Kinds without rows leave at once, so they get neither animator nor markers from here. For the
// others, a place, officer or animator that was set beforehand is kept.
void BaseOfficerBlock::FirstFrame() {
    if (!HasRows(sub_type)) return;
    if (!placeData) placeData = HallPlace::GetPlace(sub_type);
    if (!officer) officer = HallOfficer::GetOfficer(sub_type);
    if (officer) abilityType = officer->ability_type;
    if (placeData && empty) empty->SetActive(placeData->source_type == PlaceOfficerSourceType::Empty);
    if (!animator) animator = Get<Animator>();
    battlefieldPos = UIController::GetBattlefieldPos();
    homeObj = UIController::HomeObj();
}

void BaseOfficerBlock::LateFrame() {
    if (!main_body) return;
    // Lower on the screen means a higher order: y = 1 gives -100 and is drawn over y = 2 with
    // -200. The label goes one step behind his own figure.
    main_body->order = ToInt(main_body->Position().y * OrderPerUnit);
    if (info) info->order = main_body->order - 1;
}

// Once he is out of play no later status gets through, so late callbacks cannot bring him back.
// Any status but `AtStation` switches his seat's collider on.
void BaseOfficerBlock::SetStatus(OfficerStatus value) {
    if (IsOutOfPlay()) return;
    status = value;
    if (value == OfficerStatus::Die) return Kill();
    if (value != OfficerStatus::AtStation && basePlace && basePlace->box) basePlace->box->SetEnabled(true);
}

void BaseOfficerBlock::SetIndex(int value) {
    index = value;
    // Seat 7 gets depth 70; from seat 100 on the depth stays at 1000.
    root->SetLocalPosition({0, 0, float(std::min(10 * index, 1000))});
}

void BaseOfficerBlock::SetZ() { positionZ = BasePlaceBlock::TakeDepthOfHeight(object); }

// Also stores the result in `positionZ`, so calling it is more than a query: at y = 1.5 both
// become 150.
float BaseOfficerBlock::GetLocalRootZ() { return positionZ = 100 * Position().y; }

void BaseOfficerBlock::OnAnimition(bool play) { BasePlaceBlock::Wobble(object, play); }

// ---- Talk

BaseOfficerBlock::Memorial BaseOfficerBlock::GetQuestion() {
    if (questions.empty()) return {};
    // Copied before the pop, which destroys the element in the queue.
    const HallNote oldest = questions.front();
    questions.pop_front();
    return oldest;
}

// An empty idea still counts as a line, so the answer is 2 each time; Spread works out its waiting
// time from it.
int BaseOfficerBlock::ShowSpit(const HallNote &rumour) {
    const std::vector<std::string> lines{rumour.note, rumour.idea};
    Say(lines, RumourSeconds, 0, {});
    return int(lines.size());
}

// For an immediate memorial the callback runs before this returns, so callers must be ready for it
// at once. An empty idea gets no line here, unlike in ShowSpit.
void BaseOfficerBlock::ShowMessageBox(const HallNote &memorial, const MessageBox::Done &callback) {
    if (memorial.show_type == NoteShowType::Immediately) {
        if (callback) callback(true);
        return;
    }
    std::vector<std::string> lines{memorial.note};
    if (!memorial.idea.empty()) lines.push_back(memorial.idea);
    Say(lines, memorial.duration, type == BlockType::OfficerHuangDi ? 1 : 0.5f, callback);
}

// The bubble is made at the first words and then kept, so `height` has no effect on later calls.
// Its side is chosen anew each time, because he may have walked across the hall.
void BaseOfficerBlock::Say(std::vector<std::string> lines, float duration, float height, MessageBox::Done done) {
    if (!messageBox) {
        messageBox = ResourcesController::GetMessageBox();
        Attach(messageBox->object, object, height, BubbleScale);
        // Nobody who stands further down may cover his words.
        messageBox->object->Add<SortingGroup>()->sorting = "Top";
    }
    messageBox->Show(std::move(lines), duration, main_body, StyleAt(Position().x), std::move(done));
}

// Does not make a bubble: an actor who has not spoken yet stays silent.
void BaseOfficerBlock::ChatShow(const std::vector<std::string> &lines, float duration) {
    if (lines.empty()) ChatClose();
    else if (messageBox) messageBox->Show(lines, duration, main_body, MessageBoxStyle::Left);
}

void BaseOfficerBlock::ChatClose() {
    if (messageBox) messageBox->HideMsg();
}

void BaseOfficerBlock::ShowTipBox(const std::string &text) {
    if (!tipBox) {
        tipBox = ResourcesController::GetTipBox();
        Attach(tipBox->object, object, 2, BubbleScale);
    }
    tipBox->Show(text);
}

// ---- Harm

bool BaseOfficerBlock::GetHurt(const Actor &, float value) {
    // The hit is scaled by the game's speed here, while DiesOf itself takes its value as it is.
    DiesOf(value * EmpUser::speedX);
    return true;
}

// Removes nobody from the scene; that is left to the caller, who must treat 0 and less as deadly.
// The bar appears with the first hit that he survives.
float BaseOfficerBlock::Damage(float value) {
    if (IsDestroyed()) return 0;
    // Has to come before the subtraction, or the first hit would be missing from the full health.
    // With 10 points and a hit of 3, the bar shows 7 / 10 * 100 = 70.
    if (_hp_original < 0) _hp_original = hp;
    hp -= value;
    if (hp <= 0) {
        if (progress) progress->Hide();
        return hp;
    }
    if (!progress) {
        progress = ResourcesController::GetProgressBarOfficer();
        Attach(progress->object, root, type == BlockType::People ? 1 : 1.25f);
        progress->Show(ProgressBarType::GREEN_BLACK, 0);
    }
    progress->Display(hp / _hp_original * 100);
    if (type == BlockType::Animal) OnAnimition(true);
    return hp;
}

// Exactly 0 points left is deadly. For an actor who is already gone it answers true without
// calling Clean again.
bool BaseOfficerBlock::DiesOf(float value) {
    if (IsDestroyed()) return true;
    if (Damage(value) > 0) return false;
    Clean();
    return true;
}

bool BaseOfficerBlock::FallsTo(float value) {
    if (IsDestroyed()) return true;
    if (Damage(value * EmpUser::speedX) > 0) return false;
    // The puff needs his object, so it comes before Clean, which in this class destroys it.
    DeathEffectController::Display(object);
    Clean();
    return true;
}

// The first test keeps a second call from starting a second chain of timers. From here to his
// death it takes 15 to 20 seconds: 10 to 12 until he falls, then 5 to 8 on the floor.
void BaseOfficerBlock::OnFaint() {
    if (status == OfficerStatus::Faint) return;
    status = OfficerStatus::Faint;
    After(Random::Range(10.f, 12.f), [this] { OnFaintDelay(); });
}

void BaseOfficerBlock::OnFaintDelay() {
    // OnRevive only sets the status, and the timer still fires; this is where the chain breaks
    // off.
    if (status == OfficerStatus::Revive) return PlayAnimator(PeopleStatus::IdleDown);
    status = OfficerStatus::Faint;
    PlayAnimator(PeopleStatus::Faint);
    Toast::Show(Format("{0}晕倒了！", OfficerHelper::GetOfficerFullName(sub_type)), 2);
    After(Random::Range(5.f, 8.f), [this] { OnFaintToDie(); });
}

void BaseOfficerBlock::OnFaintToDie() {
    // If he died of something else while he lay there, he is not entered in the chronicle or
    // killed a second time.
    if (status == OfficerStatus::Die) return;
    if (status == OfficerStatus::Revive) return PlayAnimator(PeopleStatus::IdleDown);
    HallHistory::Add(HistoryType::OfficerDie, sub_type,
                     Format("{0}累死在工作岗位！", OfficerHelper::GetOfficerFullName(sub_type)));
    Kill();
}

// Vacates first, so that `Die` is already set when the hit lands and BaseOfficerReport::GetHurt
// does not clear the office again. The death itself takes the way of an ordinary hit without an
// attacker, so each subclass's GetHurt applies.
void BaseOfficerBlock::Kill() {
    Vacate();
    GetHurt({}, DeadlyHit);
}

void BaseOfficerBlock::Vacate() {
    // Written directly, because SetStatus would answer `Die` by calling Kill, which calls this
    // method.
    status = OfficerStatus::Die;
    HallOfficer::Delete(sub_type);
    HallOfficerHistory::Delete(sub_type);
    HallPlace::Reset(sub_type);
    if (basePlace) basePlace->Reset();
    HallTaskOfficerReward::Delete(sub_type);
}

// ---- Fights

bool BaseOfficerBlock::IsGameOver() { return CourtStatus::Get() >= GameStatus::Gameover; }

// With `Empty` there must be a target, as its position is read without a test.
void BaseOfficerBlock::TakeStance(PeopleStatus swordStatus) {
    if (swordStatus == PeopleStatus::Empty) AimSword(target->Position());
    else PlayAnimator(swordStatus);
    Jostle(0.1f);
    isGobacking = false;
}

PeopleStatus BaseOfficerBlock::SwordAhead() const { return Facing::StatusOf(Facing::Action::Sword, direction); }

void BaseOfficerBlock::Strike(float damage) {
    // The place is kept from before the hit, which may remove the target from the scene. Callers
    // make sure that there is a target.
    const Vec2 place = target->Position();
    target->GetHurt(this, damage);
    AimSword(place);
}

// The limit shrinks to each nearer actor found: with a limit of 5 and actors at 4, 3 and 3, it
// falls to 4, then to 3, and the second is returned. Null entries are skipped, and the result is
// null if nobody is close enough.
Ref<BaseOfficerBlock> NearestActor(const std::vector<Ref<BaseOfficerBlock>> &actors, Vec2 point, float distance,
                                   const Ref<BaseOfficerBlock> &except) {
    Ref<BaseOfficerBlock> nearest;
    for (const Ref<BaseOfficerBlock> &actor : actors) {
        if (!actor || actor == except) continue;
        if (const float own = actor->DistanceTo(point); own < distance) {
            distance = own;
            nearest = actor;
        }
    }
    return nearest;
}

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
