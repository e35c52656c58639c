/*
 * Lists abilities by tab and fills one cell for each. List picks the rows and the template,
 * AddCells makes the cells, and each cell's LoadData writes its texts and asks the controller for
 * its picture. Tab numbers double as group numbers, except 0, which keeps all groups.
 */
#include "defence/ui/menus/SkillsListController.h"

#include <vector>

#include "engine/format.h"
#include "foundation/assets/IconResController.h"

namespace Orvane::Game::Lumbrell::Menu {

COMPONENT_NAMED(ItemView, "Defence.SkillItemView");
COMPONENT_NAMED(SkillsListController, "Defence.SkillsListController");

namespace {
constexpr int AllGroups = 0, Powers = 1;
// Both ranges include their ends and do not overlap, so a cell gets at most one of the two notes.
constexpr int FirstNature = 800, LastNature = 808, FirstKungfu = 910, LastKungfu = 914;
}  // namespace

void ItemView::LoadData(const DefencePropAbility &row) {
    ShowKind(row.type, row.name);
    // Replaces the icon that ShowKind has just set, because GetIcon lends the artisan the
    // carpenter's picture.
    icon->picture = SkillsListController::GetIcon(row.type);
    info->text = row.info;
    tx_num->text = Format("{0}", row.num);
    lockedObjs->SetActive(row.status < 1);
    // The note is optional in a cell's template; without it the cell is complete here.
    if (!tx_note) return;
    const int type = int(row.type);
    if (type >= FirstKungfu && type <= LastKungfu)
        tx_note->text =
            Format("当前等级：{0}\n有效时间：{1}秒 ", row.note.empty() ? "未解锁" : row.note, row.valid_time);
    if (type >= FirstNature && type <= LastNature) tx_note->text = Format("当前等级：{0}", row.level);
}

std::string SkillsListController::GetIcon(BlockPropType type) {
    if (!DefencePropAbility::GetPropAbility(type)) return "";
    // The shared icons have none for the artisan.
    return IconResController::GetIcon(type == BlockPropType::PeopleArtisan ? BlockPropType::PeopleCarpenter : type);
}

void SkillsListController::List(int tab) {
    std::vector<DefencePropAbility> rows = DefencePropAbility::GetPropAbilitys(true);
    // On tab 2, for example, only rows of group 2 stay.
    if (tab != AllGroups) std::erase_if(rows, [tab](const DefencePropAbility &row) { return row.group != tab; });
    AddCells<ItemView>(tab == Powers ? "DefencePowerCell" : "DefenceSkillCell", rows);
}

}  // namespace Orvane::Game::Lumbrell::Menu
