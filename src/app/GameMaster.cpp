/*
 * Switches scenes by name and remembers one earlier scene name, so that the player can be sent
 * back. The navigation helpers end in LoadScene, which refuses an unknown name before it changes
 * any state. The other half is a component that is found or added on demand and runs the collect
 * animations; the camera size depends on nothing but the screen.
 */
#include "app/GameMaster.h"

#include "app/menus/Menus.h"
#include "engine/draw.h"
#include "engine/rect.h"
#include "engine/resources.h"
#include "foundation/assets/CollectAnimController.h"
#include "foundation/util/AppConstant.h"
#include "foundation/util/CourtStatus.h"

namespace Orvane::Game::Lumbrell {

COMPONENT(GameMaster);

bool GameMaster::LoadScene(std::string_view senceName) {
    if (!Resources::SceneExists(senceName)) {
        Menus::SayMissing(senceName);
        return false;
    }
    // Starting a scene anew keeps the way back.
    if (Scenes::Current() != senceName) sceneBefore = Scenes::Current();
    // The dialog that led here may leave the game paused and the camera held. A mode names its own game type; the
    // start screen, the mine and the map have none.
    Scenes::Load(senceName, [] {
        CourtStatus::Restart(GameStatus::Playing);
        TouchCamera::frozen = false;
        AppConstant::gameType = GameSceneType::Empty;
    });
    return true;
}

// Going back is itself a LoadScene, so it swaps the two names: from Fishing back to MinerMain,
// sceneBefore becomes Fishing, and a second call returns there.
bool GameMaster::ToSceneBefore() {
    const bool known = !sceneBefore.empty() && sceneBefore != Scenes::Current();
    // The copy is needed: LoadScene takes a view and overwrites sceneBefore before it loads, so a
    // view of sceneBefore would change under it.
    return LoadScene(known ? std::string(sceneBefore) : "Login");
}

bool GameMaster::ToHero(GameSceneType senceType) {
    switch (senceType) {
    case GameSceneType::HeroMain: return LoadScene("HeroMain");
    case GameSceneType::HeroHero: return LoadScene("HeroHero");
    case GameSceneType::HeroBattlefield: return LoadScene("HeroBattlefield");
    case GameSceneType::HeroEquipment: return LoadScene("HeroEquipment");
    case GameSceneType::HeroUpgrade:
    case GameSceneType::HeroDevelopment: return LoadScene("HeroDevelopment");
    default: return false;
    }
}

void GameMaster::Created() {
    if (instance && instance != this) return Destroy(object);
    instance = this;
    if (!animController) animController = object->GetBelow<CollectAnimController>();
}

Ref<GameMaster> GameMaster::Get() {
    // The new component reaches instance only through Created. Without such an object in the scene
    // the result is null, which is why callers test it.
    if (!instance)
        if (const Ref<Object> place = Find("Canvas/GameMaster")) place->Add<GameMaster>();
    return instance;
}

void GameMaster::PlayCollectGoldAnim(Vec3 pos, int num, float duration_dist) {
    const Ref<GameMaster> master = Get();
    if (master && master->animController) master->Run(master->animController->PlayGold(pos, num, duration_dist));
}

void GameMaster::PlayCollectCropAnim(Vec3 pos, int num, float duration_dist) {
    const Ref<GameMaster> master = Get();
    if (master && master->animController) master->Run(master->animController->PlayCrop(pos, num, duration_dist));
}

float GameMaster::CameraSize(float aspect) {
    constexpr float Usual = 0.5555556f;
    // An aspect of 0.45 gives 8 / 0.81, about 9.88; half the width is then 9.88 * 0.45, about
    // 4.44, the same as 8 * 0.5556 at the usual aspect.
    return aspect >= Usual ? 8 : 8 / (aspect / Usual);
}

void GameMaster::CameraAwake() {
    if (const Ref<Camera> camera = Camera::Main()) camera->size = CameraSize(Canvas::Screen.x / Canvas::Screen.y);
}

}  // namespace Orvane::Game::Lumbrell
