#include "hero/ui/UIController.h"

#include "app/GameMaster.h"
#include "app/ads/RewardAdManager.h"
#include "app/menus/MainButton.h"
#include "app/menus/Menus.h"
#include "data/player/EmpUser.h"
#include "data/purse/UnclaimedReward.h"
#include "engine/draw.h"
#include "engine/format.h"
#include "engine/tween.h"
#include "foundation/ui/Loading.h"
#include "foundation/ui/UIObjectPool.h"
#include "foundation/util/AppConstant.h"
#include "foundation/util/Utils.h"
#include "hero/battle/HeroResController.h"
#include "hero/battle/SoundController.h"
#include "hero/data/HeroUser.h"
#include "hero/ui/CampaignHooks.h"
#include "hero/ui/HeroGuiderController.h"
#include "hero/ui/HeroOpenReport.h"

namespace Orvane::Game::Lumbrell::Hero {

COMPONENT_NAMED(UIController, "Hero.UIController");

namespace {

constexpr int Coins = 10;
// Seconds between two coins, and their pixels a second.
constexpr float CoinGap = 0.05f, CoinSpeed = 1200;

// Opens the daily sign-in, and remembers that it was seen today.
void OpenSignIn() {
    CampaignHooks::openSignIn([](bool isShown) {
        if (isShown) CampaignHooks::setSignedToday();
    });
}

}  // namespace

void UIController::Created() {
    SceneSingleton::Created();
    AppConfig::CheckData();
}

void UIController::FirstFrame() {
    RewardAdManager::Get();
    AppConstant::gameType = GameSceneType::Hero;
    if (tx_id) tx_id->text = Format("ID:{0}", EmpUser::Data().id);
    if (senceType == GameSceneType::HeroBattlefield) HeroGuiderController::OnBattlefield();
    if (senceType == GameSceneType::HeroMain || senceType == GameSceneType::HeroEquipment) DisplayHero();
    if (senceType != GameSceneType::HeroMain) return;
    UnclaimedReward::PayAll();
    if (EmpUser::IsRegistered()) HeroOpenReport::SendAll();
    HeroGuiderController::OnEnter();
    if (!CampaignHooks::isSignedToday()) OpenSignIn();
}

Vec2 UIController::UIScreenToWorldPoint(Vec2 uiPostion) { return instance ? Camera::ScreenToWorld(uiPostion) : Vec2(); }

void UIController::DisplayHero() {
    const Ref<Object> content = GetPlayerContent();
    if (!content) return;
    Utils::DestoryChilds(content);
    content->SetActive(true);
    HeroResController::GetHeroExtra(HeroUser::GetData().hero_type, content);
}

void UIController::DisplayHero(bool isShow) {
    const Ref<Object> content = GetPlayerContent();
    if (!content) return;
    content->SetActive(isShow);
    content->Parent()->SetActive(isShow);
}

void UIController::DisplayGold(Vec3 from) {
    if (!instance || !instance->tf_goldPos) return;
    SoundController::PlayGold();
    instance->Run(instance->FlyGold(from));
}

Routine UIController::FlyGold(Vec2 from) {
    for (int left = Coins; left > 0; --left) {
        co_await CoinGap;
        const Ref<Object> coin = UIObjectPool::Instance()->GetObject(objGoldUIPrefab);
        const Vec2 start = Camera::WorldToCanvas(from);
        const float seconds = Distance(start, GoldPos(false)) / CoinSpeed;
        coin->SetParent(object);
        coin->SetPosition(start);
        coin->SetLocalScale({1, 1, 1});
        Tweens::Scale(coin, 0.5f, seconds);
        Tweens::Move(coin, GoldPos(false), seconds).Done([coin] { UIObjectPool::Instance()->PushObject(coin); });
    }
}

Vec2 UIController::GoldPos(bool isWorld) {
    if (!instance || !instance->tf_goldPos) return {};
    const Vec2 place = instance->tf_goldPos->Position();
    return isWorld ? Camera::CanvasToWorld(place) : place;
}

void UIController::PlayAnimator(std::string_view trigger) {
    animator->speed = 1;
    animator->Fire(trigger);
}

void UIController::OnHeroMain() { GameMaster::ToHero(GameSceneType::HeroMain); }
void UIController::OnHeroHero() { GameMaster::ToHero(GameSceneType::HeroHero); }
void UIController::OnHeroBattlefield() { GameMaster::ToHero(GameSceneType::HeroBattlefield); }
void UIController::OnShowWeaponList() { MenuActions::OnHeroWeaponList(); }
void UIController::OnShowResourceInfo() { MenuActions::OnShowResourceInfo(); }
void UIController::OnMysteryBox() { Menus::Do("HeroEquipmentMysteryBoxController"); }
void UIController::CheckSign() { CampaignHooks::getSignReward(); }

void UIController::OnSign() {
    Loading::Show();
    OpenSignIn();
}

}  // namespace Orvane::Game::Lumbrell::Hero
