#include "foundation/ui/Toast.h"

#include "foundation/util/RectTransformExtension.h"

namespace Orvane::Game::Lumbrell {

COMPONENT(Toast);

void Toast::Show(const std::string &message, int time) {
    if (message.empty()) return;
    const Ref<Toast> toast = Instance();
    if (!toast) return;
    // A scene with controls where the bubble usually hangs names another place for it.
    if (const Ref<Object> place = Find("ToastPlace")) toast->background->SetPosition(place->Position());
    toast->Display(message, time);
}

void Toast::Show(const std::string &message, int time, float offset) {
    if (message.empty()) return;
    const Ref<Toast> toast = Instance();
    if (!toast) return;
    toast->SetPosition(posOri + Vec3(0, offset));
    // Without a height of its own the bubble hangs below its home.
    toast->background->at = {};
    toast->Display(message, time);
}

void Toast::Display(const std::string &message, int time) {
    object->SetLastSibling();
    animator->speed = 1;
    animator->Fire(time < 3 ? "open2" : "open3");
    constexpr float LineWidth = 600;
    const float width = ExtendText::GetTextLeng(tx_messages, message);
    background->SetSize(width > LineWidth ? Vec2{680, std::ceil(width / LineWidth) * 50 + 32} : Vec2{width + 100, 96});
    tx_messages->text = message;
    SetActive(true);
}

void Toast::OnClose() {
    SetActive(false);
    Destroy(object);
}

}  // namespace Orvane::Game::Lumbrell
