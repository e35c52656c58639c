/*
 * Shows the scout's news in a panel sized to its text, then passes the player's answer to the
 * scout. Show must come first, as both answers use the scout it stores.
 */
#include "defence/ui/map/InformationController.h"

#include <algorithm>
#include <optional>

#include "empire/records/EmpCity.h"
#include "engine/format.h"

namespace Orvane::Game::Lumbrell::Defence {

COMPONENT_NAMED(InformationController, "Defence.InformationController");

void InformationController::Show(const Ref<BlockScouter> &scout) {
    constexpr int CharactersPerLine = 17, FewestLines = 2, LineHeight = 44, Frame = 100;
    const std::optional<ZurezaDeru::EmpCity> city = ZurezaDeru::EmpCity::GetTask();
    scouter = scout;
    if (city && !city->note.empty()) tx_info->text = city->note;
    else
        tx_info->text = Format("报～～大事不好！\n{0}和{1}爆发战争\n因小孩随母姓还是父姓大打出手！\n"
                               "{0}男少女多，在各地掠夺男人和财产，情况十分危急！！！",
                               "乌漆麻黑国", "月光光白国");
    // Counts characters, not bytes, since a Chinese character takes three bytes in UTF-8. 51
    // characters give 3 lines and a height of 3 * 44 + 100 = 232; short notes get 188.
    const int lines = std::max(int(Utf8::Characters(tx_info->text).size()) / CharactersPerLine, FewestLines);
    content_main->SetHeight(float(lines * LineHeight + Frame));
    SetActive(true);
}

void InformationController::OnIdle() {
    scouter->RunSide();
    OnClose();
}

void InformationController::OnAgain() {
    scouter->RunUpStep();
    OnClose();
}

}  // namespace Orvane::Game::Lumbrell::Defence
