/*
 * Serves several kinds of help with one dialog: Show stores the kind and switches on the object
 * that belongs to it, and OnGet goes by the stored kind before it closes.
 */
#include "defence/ui/dialogs/PropController.h"

#include "defence/board/chain/IdiomsController.h"
#include "engine/format.h"
#include "foundation/ui/ToastEx.h"

namespace Orvane::Game::Lumbrell::Defence {

COMPONENT_NAMED(PropController, "Defence.PropController");

using enum PROP_TYPE;

void PropController::Show(PROP_TYPE prop) {
    constexpr std::string_view Titles[] = {"", "提示", "刷新", "神奇手"};
    BaseDialogController::Show();
    propType = prop;
    // Indexed by the enum's value, so the titles must keep the order of PROP_TYPE.
    title->text = Titles[int(prop)];
    hintObj->SetActive(prop == HINT);
    refreshObj->SetActive(prop == REFRESH);
    handObj->SetActive(prop == LUCKY_HAND);
    detailed->text = prop == HINT ? "一次提示的机会" : "";
    nums->text = prop == HINT ? Format("剩余{0}次", 0) : "";
}

void PropController::OnGet() {
    if (propType == REFRESH) ToastEx::Show("已使用一次刷新！", 2);
    // The hint is requested inside the condition, and its result picks the message.
    if (propType == HINT)
        ToastEx::Show(IdiomsController::SetHintsIndexWord() ? "已使用一次提示！" : "本条使用已达上限！", 2);
    OnClose();
}

}  // namespace Orvane::Game::Lumbrell::Defence
