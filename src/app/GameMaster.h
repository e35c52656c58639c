// Every change of scene goes through here.
#pragma once

#include <string_view>

#include "engine/object.h"
#include "foundation/util/GameEnums.h"

namespace Orvane::Game::Lumbrell {

class CollectAnimController;

class GameMaster : public Component {
public:
    // Replaces the scene at the end of the frame: the new one begins with a running game and a free camera. A scene
    // that does not exist is logged as an error, and the result is false.
    static bool LoadScene(std::string_view senceName);

    // To where the player was before the running scene; without one, to the start.
    static bool ToSceneBefore();

    // The scenes by name, each as LoadScene; no scene has the names that ToBattlefield and OnTrain ask for.
    static bool ToLogin() { return LoadScene("Login"); }
    static bool ToGoldHall() { return LoadScene("ZurezaDeru"); }
    static bool ToGoldHallNew() { return LoadScene("ZurezaDeruNew"); }
    static bool ToDefenceMain() { return LoadScene("DefenceMain"); }
    static bool ToChallengeMain() { return LoadScene("ChallengeMain"); }
    static bool ToBattlefield() { return LoadScene("BattlefieldMain"); }
    static bool ToFishing() { return LoadScene("Fishing"); }
    static bool ToMinerMain() { return LoadScene("MinerMain"); }
    static bool ToSentence() { return LoadScene("SentenceMain"); }
    static bool OnTrain() { return LoadScene("TrainMain"); }
    static bool ToHeroMain() { return ToHero(GameSceneType::HeroMain); }
    static bool ToHeroBattlefield() { return ToHero(GameSceneType::HeroBattlefield); }
    // Does nothing for anything but the hero's own scenes.
    static bool ToHero(GameSceneType senceType);

    // Coins or crops fly from a point of the screen to their counter.
    static void PlayCollectGoldAnim(Vec3 pos, int num, float duration_dist);
    static void PlayCollectCropAnim(Vec3 pos, int num, float duration_dist);
    // Shows more of the world's height on narrow screens, so that its width still fits.
    static void CameraAwake();
    // Half the height of the view for a screen of this width by height.
    static float CameraSize(float aspect);

    // The first of a scene; it joins the scene's object "GameMaster" when it is first needed.
    static Ref<GameMaster> Get();
    // Becomes the scene's master, or goes when there is one.
    void Created() override;

    Ref<CollectAnimController> animController;

    FIELDS(animController)

private:
    static inline Ref<GameMaster> instance;
    static inline std::string sceneBefore;
};

}  // namespace Orvane::Game::Lumbrell
