// The weapons that swing instead of shooting: Lü Bu's halberd and Guan Yu's blade.
#include "foundation/shots/Covered.h"
#include "foundation/util/AppConstant.h"
#include "foundation/util/Utils.h"
#include "hero/battle/BaseHeroBlock.h"
#include "hero/battle/BasePlayer.h"
#include "hero/battle/BattleHooks.h"
#include "hero/battle/BattleStatus.h"
#include "hero/battle/PlayerAttackHelper.h"
#include "hero/battle/PlayerController.h"
#include "hero/battle/SoundController.h"
#include "hero/data/HeroUserEquipmentHelper.h"
#include "hero/data/HeroUserHelper.h"
#include "hero/weapons/BaseHeroWeaponController.h"

namespace Orvane::Game::Lumbrell::Hero {

namespace {

using enum HeroWeaponLevelType;

// Each cooldown starts a clip, whose moment slashes; the slashes' colliders report to the controller's body.
class MeleeWeaponController : public BaseHeroWeaponController {
public:
    // Stays in the hero's hand, or on his middle from the super level on.
    void Frame() override {
        SetPosition(
            (weaponLevelType < LevelSuper ? PlayerController::PositionWeapon() : PlayerController::Position()).xy());
    }

    // Hits whatever a slash reaches.
    void ContactEnter(const Contact &contact) override {
        if (!covered.Enter(contact)) return;
        const bool isFence = contact.other.Tag() == AppConstant::TagHeroBlockFrame;
        PlayerAttackHelper::OnWeaponAttack(contact.other, *weapon);
        Touched(isFence);
    }

    // Notes who leaves.
    void ContactExit(const Contact &contact) override { covered.Exit(contact); }

    // The moment of its clip: turns to where the hero faces, and slashes.
    void OnWeaponSlash() {
        const float side = PlayerController::IsToRight() ? 1 : -1;
        object->SetLocalScale({1, side, 1});
        tf_bladePivot->SetLocalAngle(side * PlayerController::Angle());
        SoundController::PlayDao();
        Slash();
    }

    Ref<Object> tf_bladePivot;

    MORE_FIELDS(BaseHeroWeaponController, tf_bladePivot)
    METHODS(OnWeaponSlash)

protected:
    // Starts the swing of this level.
    virtual void PlaySword(float speed) { PlayAnimator(Trigger(), speed); }
    // Shows the slashes, and restarts the hero's cooldown bar.
    virtual void Slash() = 0;
    // A slash has reached something.
    virtual void Touched(bool /*isFence*/) {}

private:
    static constexpr float OverWait = 2;

    // It keeps its rhythm through a pause.
    float Hold() const override { return BattleStatus::IsOver() ? OverWait : 0; }

    Routine Shoot(int) override {
        PlaySword(1);
        co_return;
    }

    // The trigger of this level's swing.
    std::string_view Trigger() const {
        switch (weaponLevelType) {
        case Level1: return "sword_side_lv1";
        case Level2: return "sword_side_lv2";
        case LevelSuper: return "sword_side_lv4";
        case LevelGod: return "sword_side_lv6";
        default: return "sword_side_lv3";
        }
    }

    Covered covered;
};

// ---- 方天戟: one slash, which grows with the level and goes all around at the super level.

class WeaponFTJController : public MeleeWeaponController {
public:
    // One for each level from 1 to 6.
    std::vector<Ref<Object>> swordSlashs;

    MORE_FIELDS(MeleeWeaponController, swordSlashs)

private:
    static constexpr Colour Red{1, 0, 0, 1};

    void Slash() override {
        const Ref<Object> slash = swordSlashs.at(size_t(std::clamp(weaponLevelType, Level1, LevelSuper)) - 1);
        if (PlayerController::PlayerType() == HeroPlayerType::LvBu) slash->GetBelow<Sprite>()->colour = Red;
        slash->Get<Animator>()->Fire("play");
        PlayerLB::Play(realCd);
    }
};

// ---- 偃月刀: several blades that slash one after the other, more with a better piece in the hero's weapon slot.

class BlockWeponYYD : public Component {
public:
    // Slashes when its turn comes; the long blade at once.
    void Display(int index) {
        if (isDistance || index == 0) DoTask();
        else After(Gap * float(index), [this] { DoTask(); });
    }

    // Makes it the long blade: far out, and thin.
    void Stretch() {
        isDistance = true;
        object->SetLocalScale({2, 0.3f, 1});
        object->Child("tf_root")->SetLocalPosition({1, 0});
        const Ref<Circle> reach = object->GetBelow<Circle>();
        reach->SetRadius(0.5f);
        reach->SetOffset({-0.5f, 0});
    }

private:
    static constexpr float Gap = 0.2f;

    // The slash itself.
    void DoTask() { Get<Animator>()->Fire("play"); }

    bool isDistance = false;
};

class WeaponYYDController : public MeleeWeaponController {
public:
    // What carries the blades.
    Ref<Object> tf_yydContent;

    MORE_FIELDS(MeleeWeaponController, tf_yydContent)

private:
    static constexpr float Growth = 0.1256f, Step = -45, SuperLength = 1.6f;

    // Lays the blades out anew.
    void Play() override {
        const std::optional<HeroEquipment> &piece = HeroUserEquipmentHelper::EquipmentWeaponOrDefault();
        const EquipmentQualityType quality = piece ? piece->quality_type : EquipmentQualityType::Empty;
        const int attackNum =
            HeroUserHelper::GetRealBn(BladesOfLevel() + (quality >= EquipmentQualityType::Rare ? 1 : 0));
        Utils::CleanChilds(tf_yydContent);
        for (int index = 0; index < attackNum; ++index) CreateWeponYYD(float(index), attackNum);
        if (quality >= EquipmentQualityType::Perfect) Make<BlockWeponYYD>(Prefab(), tf_yydContent)->Stretch();
        MeleeWeaponController::Play();
    }

    // The blades that the level alone gives.
    int BladesOfLevel() const {
        if (weapon->IsSuper()) return 3;
        return weaponLevelType >= Level2 ? 2 : 1;
    }

    // Adds one of so many blades: to a fan that lengthens, or to the ring of the super level.
    void CreateWeponYYD(float index, int count) {
        const Ref<Object> blade = Instantiate(Prefab(), tf_yydContent);
        blade->SetLocalScale({weapon->IsSuper() ? SuperLength : 1 + Growth * index, 1, 1});
        blade->SetLocalAngle((weapon->IsSuper() ? Volleys::RingStep(count) : Step) * index);
    }

    void PlaySword(float speed) override {
        if (!BattleStatus::IsRunning()) return;
        const float reach = HeroUserHelper::GetRealAr(1);
        if (reach > 1) tf_yydContent->SetLocalScale({reach, reach, 1});
        MeleeWeaponController::PlaySword(speed);
    }

    void Slash() override {
        PlayerGY::Play(realCd);
        if (!BattleStatus::IsRunning()) return;
        hasTouched = false;
        int index = 0;
        for (const Object *blade : tf_yydContent->Children()) blade->Get<BlockWeponYYD>()->Display(index++);
    }

    // Only the first contact of a swing may heal.
    void Touched(bool isFence) override {
        if (!std::exchange(hasTouched, true) && !isFence) AbilityHooks::bladeTouched();
    }

    bool hasTouched = false;
};

}  // namespace

COMPONENT_NAMED(WeaponFTJController, "Hero.WeaponFTJController");
COMPONENT_NAMED(BlockWeponYYD, "Hero.BlockWeponYYD");
COMPONENT_NAMED(WeaponYYDController, "Hero.WeaponYYDController");

}  // namespace Orvane::Game::Lumbrell::Hero
