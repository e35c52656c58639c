/*
 * Keeps a battle log on screen, newest line first, beside a few debug buttons. FirstFrame takes
 * the debug flag both for BattleLog::isShown and for the panel's own visibility, and Destroyed
 * clears the log's flag again. Info is static and drops its message when there is no panel or the
 * text is empty.
 */
#include "hero/ui/DeveloperPanel.h"

#include "data/player/EmpUser.h"
#include "engine/format.h"
#include "engine/input.h"
#include "foundation/ui/Toast.h"
#include "foundation/util/AppConstant.h"
#include "hero/battle/BaseHeroBlock.h"
#include "hero/battle/BattleHooks.h"
#include "hero/data/BattleLog.h"
#include "hero/data/HeroEquipment.h"
#include "hero/data/HeroUserEquipmentHelper.h"

namespace Orvane::Game::Lumbrell::Hero {

COMPONENT_NAMED(DeveloperPanel, "Hero.DeveloperPanel");

namespace {

// A log that has grown beyond the first number is cut back to the second.
constexpr size_t MostLines = 64, KeptLines = 60;

}  // namespace

void DeveloperPanel::FirstFrame() {
    BattleLog::isShown = AppConfig::IsDebug();
    SetActive(BattleLog::isShown);
    tx_equipmentInfo->text =
        Format("{0}\n{1}", HeroUserEquipmentHelper::EquipmentAtkInfo(), HeroUserEquipmentHelper::EquipmentHpInfo());
}

void DeveloperPanel::Destroyed() { BattleLog::isShown = false; }

void DeveloperPanel::Info(const std::string &msg) {
    if (!instance || msg.empty()) return;
    std::vector<std::string> &lines = instance->infos;
    lines.insert(lines.begin(), Format("{0}:{1}\n", ++instance->infoCount, msg));
    // New lines go in at the front, so the cut drops the oldest. The 65th line brings the list
    // down to 60, and the next cut comes five messages later.
    if (lines.size() > MostLines) lines.resize(KeptLines);
    instance->tx_info->text = Join(lines, "");
}

void DeveloperPanel::OnClean() {
    // infoCount is left alone, so numbering goes on where it was.
    infos.clear();
    tx_info->text.clear();
    Toast::Show("清理成功！", 2);
}

void DeveloperPanel::OnBoss() {
    isshow = !isshow;
    tx_bossinfo->SetActive(isshow);
    const Ref<BaseHeroBlock> boss = MonsterHooks::boss();
    if (!boss) return;
    // The figures are taken at the press and do not follow the boss afterwards.
    const std::string place = Format("({0:F1}, {1:F1})", boss->Position().x, boss->Position().y);
    tx_bossinfo->text = Format("Boss的位置:{0}\nBoss是否存在:{1}\nBoss当前血量:{2}", place, "是", boss->Damage(1));
}

void DeveloperPanel::OnCheckEquipments() {
    try {
        const size_t count = HeroEquipment::GetHeroEquipments(true, true).size();
        Toast::Show(count > 0 ? Format("查到了！{0} 条", count) : "没查到装备！", 2);
    } catch (const std::exception &error) { Toast::Show(Format("查询失败！{0}", error.what()), 2); }
}

void DeveloperPanel::OnCopyID() {
    Toast::Show("复制成功", 2);
    Input::SetClipboard(std::to_string(EmpUser::Data().id));
}

}  // namespace Orvane::Game::Lumbrell::Hero
