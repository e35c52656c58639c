/*
 * Opens a sheet for one prop and fills it by theme: health and weapons for a fighter, stamina and
 * six attributes in the money theme. Show keeps the prop's type, and OnRemove later looks up the
 * owned item by it. Attributes takes its pattern from the caller, so the six values can go into
 * any text.
 */
#include "lucky/ui/sheets/MainRoleInfoController.h"

#include "engine/format.h"
#include "lucky/board/GameController.h"
#include "lucky/board/ItemController.h"
#include "lucky/effects/ItemHelper.h"
#include "lucky/records/LuckyUser.h"
#include "lucky/ui/ScreenHooks.h"

namespace Orvane::Game::Lumbrell::Lucky {

COMPONENT_NAMED(MainRoleInfoController, "Lucky.MainRoleInfoController");

namespace {

constexpr float Percent = 100;

}  // namespace

void MainRoleInfoController::Show(const PropInfo &propInfo) {
    Show();
    propType = propInfo.propType;
    tx_title->text = propInfo.name;
    symbol->Display(propInfo, ItemViewTextStyle::White);
    if (IsMoneyTheme()) ShowLife();
    else ShowFighter();
}

void MainRoleInfoController::ShowFighter() {
    const float health = ScreenHooks::avatarHealth();
    // Health is a fraction of one, and the bar is hidden while it is full; 0.456 reads as 46%.
    sd_progressHp->SetActive(health < 1);
    sd_progressHp->SetSilently(health);
    tx_progressHpValue->text = Format("生命:{0}%", std::round(health * Percent));
    ParseHelper::Display("资产：暂无", tf_contentAsset);
    if (const std::string weapons = ScreenHooks::weapons(); !weapons.empty())
        ParseHelper::Display("武器:" + weapons, tf_contentWeapon);
}

void MainRoleInfoController::ShowLife() {
    const float stamina = LuckyUser::Power(PropType::PowerHP);
    sd_progressHp->SetActive(stamina > 0);
    // Stamina counts in hundredths, unlike the fighter's health, so 40 fills the bar to 0.4.
    sd_progressHp->SetSilently(stamina / Percent);
    tx_progressHpValue->text = Format("体力:{0}", stamina);
    ParseHelper::Display(Attributes("智商：{0}，情商：{1}，颜值：{2}，\n家境：{3}，心情：{4}，魅力：{5}"),
                         tf_contentAsset);
}

std::string MainRoleInfoController::Attributes(std::string_view pattern) {
    using enum PropType;
    const auto of = LuckyUser::Power;
    // This order fixes which value {0} to {5} stand for in a pattern.
    return Format(pattern, of(PowerIQ), of(PowerEQ), of(PowerFS), of(PowerFFS), of(PowerMD), of(PowerAF));
}

void MainRoleInfoController::OnRemove() {
    if (const Ref<BlockItem> item = ItemController::QueryItem(propType)) ItemHelper::OnRemove(*item);
    OnClose();
}

}  // namespace Orvane::Game::Lumbrell::Lucky
