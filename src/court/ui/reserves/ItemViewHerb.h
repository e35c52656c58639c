// A medicine, with what it is made of and the button that makes it.
#pragma once

#include <map>
#include <string>
#include <vector>

#include "data/modes/EmpHerb.h"
#include "data/purse/BlockPropType.h"
#include "engine/ui.h"
#include "foundation/ui/BaseDialogController.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

class ItemViewHerb : public BaseItemView {
public:
    // Shows a medicine.
    void LoadData(const EmpHerb &row);
    // Draws it, read afresh if wanted.
    void Display(bool isRefresh);
    // Makes one, if all materials are there.
    void OnProduction();

    Ref<Image> icon;
    Ref<Text> tx_title, tx_shortName, tx_note, tx_num;
    // The five slots of materials, each with an `icon`, a `count` and the red point `lack`.
    std::vector<Ref<Object>> slots;

    MORE_FIELDS(BaseItemView, icon, tx_title, tx_shortName, tx_note, tx_num, slots)
    METHODS(OnProduction)

private:
    // Shows a material, written as "kind,count", and notes it; the first slot also shows a count of 0.
    void ShowMaterial(size_t slot, const std::string &text);

    EmpHerb herb;
    std::map<BlockPropType, int> dicMats;
};

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
