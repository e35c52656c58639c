/*
 * Shows a super weapon beside the level-one weapon and the buff weapon that belong to it, and
 * raises its attack for gold or for a video. Both ways end in the local OnUpgrade, which changes a
 * copy of the row, stores it and loads it back into the cell. LoadData must come before either
 * button, as they work on the row it keeps.
 */
#include "hero/armoury/ItemViewSuperWeapon.h"

#include "data/player/EmpUpgrade.h"
#include "data/purse/EmpResource.h"
#include "data/purse/EmpResourceUseHelper.h"
#include "engine/format.h"
#include "foundation/ui/Toast.h"
#include "foundation/util/CallIfThere.h"
#include "foundation/util/Utils.h"
#include "hero/campaign/Deal.h"
#include "hero/weapons/HeroWeaponResController.h"

namespace Orvane::Game::Lumbrell::Hero {

COMPONENT_NAMED(ItemViewSuperWeapon, "Hero.ItemViewSuperWeapon");

namespace {

// Notes an upgrade, raises the row, and lets its cell show that.
void OnUpgrade(HeroWeapon row, bool isAd, const Ref<ItemViewSuperWeapon> &cell) {
    // The step is a tenth of the base attack, not of the current one, so upgrades add up evenly:
    // with a base_atk of 50 each adds 5, whether atk stands at 50 or at 80.
    constexpr float Share = 0.1f;
    EmpUpgrade::AddHeroWeaponUpgrade(row.type, isAd);
    row.atk += float(row.base_atk) * Share;
    ++row.lv;
    HeroWeapon::Update(row);
    // Reloading also replaces the cell's kept row, so that the next upgrade builds on the raised
    // figures.
    CallIfThere(cell, &ItemViewSuperWeapon::LoadData, row);
    Toast::Show("已成功提升10%基础伤害值！", 2);
}

}  // namespace

std::string ItemViewSuperWeapon::Info(const HeroWeapon &row) {
    return Format("{0}\n伤害：{1}\n速度：{2}\n弹道：{3}\n穿透：{4}", row.note, NumberText(row.atk), NumberText(row.spd),
                  row.bn, row.bp);
}

void ItemViewSuperWeapon::LoadData(const HeroWeapon &row) {
    using enum HeroWeaponLevelType;
    weapon = row;
    tx_info->text = Info(row);
    tx_lv->text = Format("lv:{0}", row.sub_lv);
    tx_goldValue->text = Format("{0}金币升一级", Utils::FamatNumber0(float(row.gold)));
    tx_goldLv->text = tx_adLv->text = Format("升级({0})", row.lv);
    im_weaponIcon->picture = HeroWeaponResController::GetWeaponSprite(row.type, Level1);
    // The level-one weapon shares the type, and its name is the super one's without the prefix:
    // "超-飞刀" gives "飞刀".
    tx_weaponName->text = Replace(row.name, "超-", "");
    im_weaponSupericon->picture = HeroWeaponResController::GetWeaponSprite(row.type, LevelSuper);
    tx_weaponSuperName->text = row.name;
    const WeaponRow buff = HeroWeapon::GetHeroWeapon(row.buff_type, Level1);
    // Without a level-one row for buff_type, the buff's icon and name stay as they were.
    if (!buff) return;
    im_weaponBuffIcon->picture = HeroWeaponResController::GetWeaponSprite(buff->type, Level1);
    tx_weaponBuffName->text = buff->name;
}

void ItemViewSuperWeapon::OnGoldUpgrade() {
    Deals::SpendGold(this, [this] {
        // Gold equal to the price is enough; the check stands right before the spending, inside
        // the callback.
        if (EmpResource::GoldRealValue() < float(weapon.gold)) return Toast::Show("金币不足！", 2);
        EmpResourceUseHelper::UseGold(float(weapon.gold));
        OnUpgrade(weapon, false, this);
    });
}

void ItemViewSuperWeapon::OnAdUpgrade() {
    // The callback runs after the video, so it carries its own copy of the row and a Ref to the
    // cell.
    WatchThenClaim(
        AdUserActionType::HeroReward, [row = weapon, self = Ref(this)] { OnUpgrade(row, true, self); },
        "广告播放失败！");
}

}  // namespace Orvane::Game::Lumbrell::Hero
