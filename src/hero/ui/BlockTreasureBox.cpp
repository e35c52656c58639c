#include "hero/ui/BlockTreasureBox.h"

#include "engine/draw.h"
#include "foundation/util/AppConstant.h"
#include "foundation/util/GameEnums.h"
#include "hero/battle/GameController.h"
#include "hero/battle/PlayerBeAttackedHelper.h"
#include "hero/battle/PlayerController.h"
#include "hero/ui/TreasureBoxRewardController.h"

namespace Orvane::Game::Lumbrell::Hero {

COMPONENT_NAMED(BlockTreasureBox, "Hero.BlockTreasureBox");

namespace {

constexpr float IndicatorDistance = 12, OpenScale = 5;
// How far the pointer keeps from the screen's edges, and from the upper one, where the HUD is.
constexpr float Margin = 1, HudMargin = 4;
constexpr Vec3 OpenPlace{0, -2};

}  // namespace

void BlockTreasureBox::LateFrame() {
    tf_indicator->SetActive(!IsRealInScreen());
    const Vec2 hero = PlayerController::Position();
    const Vec2 way = (Position().xy() - hero).Normalised() * IndicatorDistance;
    tf_indicator->SetPosition(hero + Vec2{Clamp(way.x, Margin - AppConfig::screenX, AppConfig::screenX - Margin),
                                          Clamp(way.y, Margin - AppConfig::screenY, AppConfig::screenY - HudMargin)});
    tf_triangle->SetAngle(AngleOf(way) - 90);
}

void BlockTreasureBox::Display() {
    GameController::SetStatus(GameStatus::Pause);
    closedBox->SetActive(false);
    // On a road the hero may stand at the side of the view.
    chestMain->Present(tf_root, OpenScale, Vec3(Camera::Main()->Position().xy()) + OpenPlace,
                       [self = Ref(this)] { TreasureBoxRewardController::Get()->Show(self, 0); });
}

void BlockTreasureBox::Clean(bool, HurtType) {
    PlayerBeAttackedHelper::RemoveTreasureBox(this);
    Destroy(object);
}

}  // namespace Orvane::Game::Lumbrell::Hero
