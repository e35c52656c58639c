#include "defence/script/Defender.h"

#include <algorithm>
#include <stdexcept>
#include <string>

#include "defence/CourtLink.h"
#include "defence/battle/CampMapsController.h"
#include "defence/battle/EnemysController.h"
#include "defence/battle/GameController.h"
#include "defence/battle/KingController.h"
#include "defence/board/AreasController.h"
#include "defence/board/BaseBlock.h"
#include "defence/board/guides/Guide.h"
#include "defence/script/Speller.h"
#include "defence/ui/dialogs/BoardPopup.h"
#include "defence/ui/dialogs/WeaponSelectUIController.h"
#include "defence/ui/dialogs/WeaponSlot.h"
#include "defence/units/BlockWeapon.h"
#include "defence/units/TowerKind.h"
#include "empire/Db.h"
#include "empire/army/DefenceArmour.h"
#include "empire/army/DefenceBow.h"
#include "empire/army/DefenceGate.h"
#include "empire/army/DefencePropAbility.h"
#include "empire/army/DefenceSoldier.h"
#include "empire/army/DefenceSword.h"
#include "empire/army/DefenceWeapon.h"
#include "empire/army/DefenseLevel.h"
#include "empire/army/EmpGuarder.h"
#include "empire/army/Families.h"
#include "engine/game.h"
#include "engine/hand.h"
#include "engine/parse.h"
#include "engine/time.h"
#include "foundation/ui/BaseDialogController.h"

namespace Orvane::Game::Lumbrell::Defence {

namespace {

using Towers = std::vector<Ref<BlockWeapon>>;

constexpr float SecondsToOpen = 0.3f, SecondsToLook = 0.1f;
// From so many towers on he upgrades rather than builds.
constexpr size_t EnoughTowers = 5;

// Whether the battle has its result.
bool IsOver() { return GameController::Status() >= GameStatus::Gameover; }

// Whether a moment has come. How the clock rounds depends on how long the program has run, and must not cost a frame.
bool HasCome(double moment) { return Time::Now() >= moment - double(Time::FrameSeconds) / 2; }

// Taps an element of the interface, if it still shows.
Routine Tap(Ref<Object> element) {
    if (element && element->IsActive()) co_await Hand::Tap(Canvas::Screen / 2 + element->Position().xy());
}

// The button that closes an introduction or a guide that is up.
Ref<Object> ButtonInTheWay(bool alsoGuides) {
    for (const Ref<Button> &button : Canvas::Main()->object->GetAllBelow<Button>(false)) {
        const Ref<Guide> guide = button->object->GetAbove<Guide>();
        const bool closes = button->Name() == "understood" || button->Name() == "close";
        if (closes && (!guide || alsoGuides)) return button->object;
    }
    return {};
}

// The towers on the board.
Towers StandingTowers() {
    Towers towers;
    for (const auto &[cell, block] : AreasController::BLOCKS())
        if (const Ref<BlockWeapon> tower = block->Get<BlockWeapon>()) towers.push_back(tower);
    return towers;
}

// A tower's damage in a second for each coin of its price. He likes a mix, since some enemies shrug a family off.
float Worth(const DefenceWeapon &weapon, const Towers &towers) {
    using enum TowerKind::Shot;
    const TowerKind::Shot shot = TowerKind::Of(weapon.type).shot;
    constexpr float HitByShell = 5, HitByVolley = 3;
    const bool isVolley = shot == BoltVolley || shot == StoneVolley;
    const float hits = shot == Shell ? HitByShell : (isVolley ? HitByVolley : 1);
    const auto alike =
        std::ranges::count(towers, weapon.groups, [](const auto &tower) { return tower->weapon->groups; });
    return hits * weapon.atk / weapon.spd / weapon.price / float(1 + alike);
}

// The places of the enemies that are left after the last wave and out of every tower's reach.
std::vector<Vec2> Stragglers() {
    std::vector<Vec2> places;
    if (DefenseLevel::WaveId < DefenseLevel::WavesTotal() || GameController::Waves() != WaveStatus::CREATE_ENEMY)
        return places;
    const Towers towers = StandingTowers();
    for (const Ref<BaseBlock> &enemy : EnemysController::GetAllEnemys()) {
        const auto reaches = [&](const Ref<BlockWeapon> &tower) {
            return Distance(tower->Position().xy(), enemy->Position().xy()) < tower->GetSearchDistince();
        };
        if (std::ranges::none_of(towers, reaches)) places.push_back(enemy->Position());
    }
    return places;
}

// The tower to buy now; nothing while he saves for a much better one.
std::optional<DefenceWeapon> Choice() {
    // Nobody brings more gold once only stragglers are left, so there is nothing to save for.
    const float goodEnough = Stragglers().empty() ? 0.5f : 0;
    const Towers towers = StandingTowers();
    std::vector<DefenceWeapon> weapons = DefenceWeapon::GetUnlockedWeapons();
    std::erase_if(weapons, [](const DefenceWeapon &weapon) { return weapon.num <= 0; });
    std::ranges::sort(weapons, std::greater(), [&](const DefenceWeapon &weapon) { return Worth(weapon, towers); });
    for (const DefenceWeapon &weapon : weapons)
        if (weapon.price <= DefenseLevel::Gold() && Worth(weapon, towers) >= goodEnough * Worth(weapons[0], towers))
            return weapon;
    return {};
}

// Taps a cell, and waits for what opens.
Routine TapCell(BoardCell cell) {
    co_await Speller::BringIntoReach(float(cell.x), float(cell.y));
    if (!Hand::Reaches(cell.Place())) co_return;
    co_await Hand::TapWorld(cell.Place());
    co_await SecondsToOpen;
}

// Closes whichever pop-up is open, by a tap in a corner of the screen.
Routine ClosePopup() {
    if (FindFirst<BoardPopup>()) co_await Hand::Tap({4, 4});
}

// Opens a tower's pop-up and taps one of its buttons.
Routine Order(BoardCell tower, std::string button) {
    co_await TapCell(tower);
    if (WeaponSelectUIController::Showed()) co_await Tap(WeaponSelectUIController::Get()->upgradeObj->Child(button));
    co_await ClosePopup();
}

// The command "veteran".
Routine Veteran(std::vector<std::string> words) {
    const int level = ParseNumber<int>(words.at(0)).value();
    Defender::Equip(level);
    if (!EnterLevel(level)) throw std::runtime_error("there is no such level");
    co_await SecondsToOpen;
}

// The command "defend".
Routine Defend(std::vector<std::string> words) {
    Defender defender(ParseNumber<float>(words.at(0)).value(), words.size() < 2);
    co_await defender.Play();
    if (!IsOver()) throw std::runtime_error("the battle does not end");
}

// The command "build".
Routine BuildOne(std::vector<std::string>) {
    const size_t before = StandingTowers().size();
    Defender defender(0, true);
    co_await defender.Build();
    if (StandingTowers().size() == before) throw std::runtime_error("no tower was built");
}

const ScriptRoutineEntry veteran("veteran", Veteran), defend("defend", Defend), build("build", BuildOne);

}  // namespace

void Defender::Equip(int level) {
    for (const auto reset :
         {DefencePropAbility::Reset, DefenceWeapon::Reset, DefenceGate::GameOverReset, DefenceSoldier::Reset,
          DefenceSword::Reset, DefenceBow::Reset, DefenceArmour::Reset, EmpGuarder::Reset})
        reset();
    for (DefencePropAbility ability : Db().List<DefencePropAbility>(
             "SELECT * FROM DefencePropAbility WHERE type IN (SELECT prop_type FROM LevelIdiom WHERE level_id < ?)",
             level)) {
        ability.status = 1;
        ability.num = 1;
        DefencePropAbility::OnUpdate(ability);
        DefencePropAbility::Activation(ability.type);
        DefenceSoldier::Activation(ability.type);
    }
}

Routine Defender::Play() {
    const double end = Time::Now() + LongestBattle;
    double nextCharacter = Time::Now() + pace, nextPurchase = Time::Now() + pace / 2;
    while (!IsOver() && !HasCome(end)) {
        co_await SecondsToLook;
        LookAtRoad();
        const Ref<Object> button = BaseDialogController::IsDialogShowed() ? ButtonInTheWay(!builds) : nullptr;
        if (button) {
            co_await SecondsToOpen;
            co_await Tap(button);
        } else if (HasCome(nextCharacter) && Speller::CanMove()) {
            nextCharacter = Time::Now() + pace;
            co_await Speller::Move(course);
        } else if (builds && HasCome(nextPurchase)) {
            nextPurchase = Time::Now() + pace;
            co_await Invest();
        }
    }
}

Routine Defender::Invest() {
    const Towers towers = StandingTowers();
    const bool isStuck = !Stragglers().empty();
    if (isStuck && !Choice() && !towers.empty()) co_await Order(towers.back()->Cell(), "recycle");
    if (isStuck || towers.size() < EnoughTowers) {
        co_await Build();
        co_return;
    }
    for (const Ref<BlockWeapon> &tower : towers) {
        const float price = BoardPopup::UpgradePrice(tower->weapon->price, tower->level);
        if (price <= 0 || price > DefenseLevel::Gold()) continue;
        co_await Order(tower->Cell(), "upgrade");
        co_return;
    }
}

Routine Defender::Build() {
    LookAtRoad();
    const std::optional<DefenceWeapon> weapon = Choice();
    const std::optional<BoardCell> cell = weapon ? BestCell(weapon->atk_dist) : std::nullopt;
    if (!cell) co_return;
    co_await TapCell(*cell);
    const Ref<WeaponSelectUIController> picker = WeaponSelectUIController::Current();
    if (WeaponSelectUIController::Showed()) {
        co_await Tap(picker->tabs.at(size_t(weapon->groups - 1))->object);
        for (const Ref<WeaponSlot> &slot : picker->slots)
            if (slot->weapon && slot->weapon->type == weapon->type) co_await Tap(slot->object);
    } else if (!BaseDialogController::IsDialogShowed()) {
        refused.insert(*cell);
    }
    co_await ClosePopup();
}

void Defender::LookAtRoad() {
    if (std::vector<Path> seen = CampMapsController::GetPaths(); !seen.empty()) road = std::move(seen);
    if (!road.empty()) return;
    const BoardCell camp = CampMapsController::Get()->Cell();
    for (int x = std::min(camp.x, KingController::X()); x <= std::max(camp.x, KingController::X()); ++x)
        road.emplace_back(x, camp.y);
}

std::vector<Vec2> Defender::Targets() const {
    std::vector<Vec2> places = Stragglers();
    if (!places.empty()) return places;
    for (const Path &step : road) places.push_back(step.Cell().Place());
    // The camp's archers wear the king down for as long as they live, so each counts like several cells of road.
    constexpr size_t ArcherWeight = 3;
    for (const Ref<BaseBlock> &enemy : EnemysController::GetAllEnemys())
        if (enemy->sub_type == BlockPropType::AttackerShooter)
            places.insert(places.end(), ArcherWeight, enemy->Position());
    return places;
}

std::optional<BoardCell> Defender::BestCell(float range) const {
    const std::vector<Vec2> targets = Targets();
    std::optional<BoardCell> best;
    std::ptrdiff_t most = 0;
    for (int x = AreasController::LEFT(); x <= AreasController::RIGHT(); ++x)
        for (int y = AreasController::DOWN(); y <= AreasController::TOP(); ++y) {
            const BoardCell cell{x, y};
            const auto covered =
                std::ranges::count_if(targets, [&](Vec2 place) { return Distance(place, cell.Place().xy()) < range; });
            // A tower on the road would be robbed or smashed.
            if (covered <= most || refused.contains(cell) || std::ranges::count(road, cell, &Path::Cell)) continue;
            if (AreasController::NearestFreePlace(cell.Place()) != cell) continue;
            // A guide holds the board still, so he builds where he can tap.
            if (Guide::IsAnyShown() && !Hand::Reaches(cell.Place())) continue;
            best = cell;
            most = covered;
        }
    return best;
}

}  // namespace Orvane::Game::Lumbrell::Defence
