// The list of what the player owns, in cards.
#pragma once

#include "data/purse/EmpResource.h"
#include "engine/ui.h"
#include "foundation/ui/EmpResourceInfoController.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

// One kind: icon, name, amount, and what it grows by.
class ItemViewBag : public BaseItemView {
public:
    // Fills the card.
    void LoadData(const EmpResource &bag);
    // The amount again, read afresh if wanted.
    void Display(const EmpResource &bag, bool isReload);
    // One second's growth, only on the screen.
    void OnUpdate();
    // Gives it to an officer.
    void OnShowRewardGift();
    // The card of the cities opens their list.
    void OnClick();

    EmpResource bag;
    Ref<Image> im_icon, im_dot;
    Ref<Text> tx_name, tx_num, tx_grow, tx_add;
    Ref<Object> growEffect, lockObj;
    // Says that gold is only collected along with a grain tax.
    Ref<Object> untaxedObj;

    MORE_FIELDS(BaseItemView, im_icon, im_dot, tx_name, tx_num, tx_grow, tx_add, growEffect, lockObj, untaxedObj)
    METHODS(OnUpdate, OnShowRewardGift, OnClick)

private:
    // Shows what the kind gains or loses in a second.
    void ShowGrowth();
};

class ItemViewBagGroup : public ReserveView {
public:
    // The kinds of one group or (-1) of all. The result is the height that they need.
    int GetBagsData(int resourceType);
    // The hero's view leaves the cities out.
    void Display(bool isHero, bool isReload);
    // Lists all kinds.
    float Open() override { return float(GetBagsData(-1)); }

    Ref<Object> itemViewPrefab, content;

    MORE_FIELDS(BaseItemView, itemViewPrefab, content)

private:
    bool isHero = false;
};

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
