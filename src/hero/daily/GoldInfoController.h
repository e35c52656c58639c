// The dialog that gives gold for a video, a few times a day.
#pragma once

#include <string>

#include "engine/ui.h"
#include "hero/campaign/Sheet.h"
#include "hero/daily/Countdown.h"
#include "hero/daily/GoldInfo.h"

namespace Orvane::Game::Lumbrell::Hero {

class GoldInfoController : public Sheet<GoldInfoController> {
public:
    static constexpr std::string_view Template = "Prefabs/GoldInfoController";

    // Opens and fetches the offer.
    void Show() override;
    // Fetches the offer and shows it.
    void Display();
    // Asks for the video, and after it for the gold that is on offer.
    void OnAdGet();
    // Coins fly from a place to the heap.
    void ActiveAnimation(Vec3 pos);

    GoldInfo info;
    Ref<Object> obj_amount, obj_done, tf_point;
    Ref<Text> tx_amount, tx_ad_num, tx_button;
    Ref<Button> btn_ad;
    Ref<Countdown> tx_time;
    std::string sp_light = "button_jade", sp_gary = "button_grey";

    MORE_FIELDS(BaseHeroDialogController, obj_amount, obj_done, tf_point, tx_amount, tx_ad_num, tx_button, btn_ad,
                tx_time, sp_light, sp_gary)
    METHODS(OnClose, OnAdGet)

private:
    // Keeps an offer and shows it.
    void Refresh(const GoldInfo &offer);
    // Reports a video, and books the gold when the server agrees.
    static void OnAdGetFinished(const Ref<GoldInfoController> &dialog, const GoldInfo &offer);
};

}  // namespace Orvane::Game::Lumbrell::Hero
