// What is in the bag.
#pragma once

#include "foundation/ui/BaseDialogController.h"
#include "miner/ui/UIPropsItem.h"

namespace Orvane::Game::Lumbrell::Miner {

class BagContentController : public Dialog<BagContentController> {
public:
    static constexpr std::string_view Template = "BagContentController";
    // While it is open a tap on a prop only explains it.
    static inline bool IsBag = false;

    void Show() override;
    void ShowTip(const Ref<UIPropsItem> &propsItem);
};

}  // namespace Orvane::Game::Lumbrell::Miner
