// A ring of soldiers around the hero. No level makes it.
#include "hero/battle/PlayerController.h"
#include "hero/monsters/BlockMonsterObstacle.h"
#include "hero/monsters/MonsterResController.h"
#include "hero/weapons/BaseHeroWeaponController.h"

namespace Orvane::Game::Lumbrell::Hero {

namespace {

class EnemyShooterCotroller : public BaseHeroWeaponController {
public:
    // Puts the soldiers in their places.
    void FirstFrame() override {
        SetPosition(PlayerController::Position().xy());
        for (const Launch &post : Volleys::Ring({}, Soldiers, 0, Radius)) {
            const Ref<BlockMonsterObstacle> soldier = MonsterResController::GetSoldierObstacle();
            soldier->object->SetParent(circle);
            soldier->object->SetLocalPosition(post.place);
            soldier->InitHp(Health);
            soldier->Display();
        }
    }

    // The ring stays where it was made.
    void Frame() override {}

    // What the soldiers stand under.
    Ref<Object> circle;

    MORE_FIELDS(BaseHeroWeaponController, circle)

private:
    static constexpr int Soldiers = 36;
    static constexpr float Radius = 10, Health = 50;
};

}  // namespace

COMPONENT_NAMED(EnemyShooterCotroller, "Hero.EnemyShooterCotroller");

}  // namespace Orvane::Game::Lumbrell::Hero
