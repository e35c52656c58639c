// The sheet of the main role: its card with health and weapons, or in the money theme with the attributes of the life.
#pragma once

#include "lucky/ui/BaseLuckyDialogController.h"
#include "lucky/ui/cells/ItemViewSymbol.h"

namespace Orvane::Game::Lumbrell::Lucky {

class MainRoleInfoController : public LuckyDialog<MainRoleInfoController> {
public:
    static constexpr std::string_view Template = "MainRoleInfoController";

    // Opens with the role.
    void Show(const PropInfo &propInfo);
    // Uses up the owned item of the sheet's type, if there is one, and closes.
    void OnRemove();
    // The six attributes of the life in a pattern of Format.
    static std::string Attributes(std::string_view pattern);

    PropType propType{};
    Ref<Text> tx_title, tx_progressHpValue;
    Ref<ItemViewSymbol> symbol;
    Ref<Object> tf_contentAsset, tf_contentWeapon;
    Ref<Slider> sd_progressHp;

    MORE_FIELDS(BaseLuckyDialogController, tx_title, tx_progressHpValue, symbol, tf_contentAsset, tf_contentWeapon,
                sd_progressHp)
    METHODS(OnClose, OnRemove)

private:
    using BaseLuckyDialogController::Show;
    // Shows health, assets and weapons.
    void ShowFighter();
    // Shows stamina and the attributes.
    void ShowLife();
};

}  // namespace Orvane::Game::Lumbrell::Lucky
