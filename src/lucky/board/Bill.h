// What the player can do when the rent is due. The bill dialog shows it; scripted players call it too.
#pragma once

#include <vector>

#include "lucky/rules/PropInfo.h"

namespace Orvane::Game::Lumbrell::Lucky {

class BlockItem;

class Bill {
public:
    // How things stand: the gold is there; stored gold has to be cashed in; an item buys one more spin; nothing helps.
    enum class State { Covered, CashIn, Respin, Lost };

    // How things stand now. With Lost the dialog calls GameController::OnCheckForPay and closes.
    static State GetState();
    // The pay button: pays the rent, or uses up the item that buys a spin. True when the dialog is to close.
    static bool OnPay();
    // Cashes an item's stored gold in, then pays the rent or checks it again. False when the item is no longer owned;
    // then nothing has changed, and the dialog stays.
    static bool CashIn(PropType propType);
    // What an item would pay out; nothing sure for one that pays by chance.
    static int StoredGold(const BlockItem &item);
    // The dialog has closed.
    static void Close();

    // Whether targets can be bought: all rents of the level are paid, and this one is covered.
    static bool AreTargetsForSale();
    // The targets, each with its price for this run.
    static const std::vector<PropTypeInfo> &PricedTargets();
    // Whether the gold is enough for a target and the rent together.
    static bool CanAfford(const PropTypeInfo &target);
    // Buys one of a target; false when the gold is short.
    static bool Buy(PropTypeInfo target);
};

}  // namespace Orvane::Game::Lumbrell::Lucky
