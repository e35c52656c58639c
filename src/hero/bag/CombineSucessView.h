// The end of a combine: the new piece, and on a second page what has come back.
#pragma once

#include <map>

#include "hero/bag/AttributeChange.h"
#include "hero/bag/EquipmentItemView.h"
#include "hero/bag/EquipmentReplies.h"

namespace Orvane::Game::Lumbrell::Hero {

class CombineSucessView : public BaseDialogController {
public:
    // Shows the new piece beside the best of its materials.
    void Display(const HeroEquipment &before, const CombinedBackEquipment &reply);
    // Goes on to the second page, if anything has come back.
    void OnCloseSuccessed();
    // Hides it and tells the combine screen.
    void OnClose() override;

    Ref<EquipmentItemView> targetEquipmentView;
    Ref<AttributeChange> attributes;
    Ref<Object> sucessedObjs, returnObjs, tf_backContentMaterial;

    MORE_FIELDS(BaseDialogController, targetEquipmentView, attributes, sucessedObjs, returnObjs, tf_backContentMaterial)
    METHODS(OnClose, OnCloseSuccessed)

private:
    // Shows the second page.
    void DisplayReturn();

    // Papers come before gold.
    std::map<BlockPropType, int, std::greater<>> returned;
};

}  // namespace Orvane::Game::Lumbrell::Hero
