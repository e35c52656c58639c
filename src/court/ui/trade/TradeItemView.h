// A good of the market, with a panel to buy or sell it. Towers and gates are thin types over it.
#pragma once

#include "data/modes/CourtTypes.h"
#include "empire/army/Workshop.h"
#include "engine/ui.h"
#include "foundation/ui/BaseDialogController.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru::Debits {

class TradeItemView : public BaseItemView {
public:
    // Shows a good, with its panel when it is unfolded.
    void LoadData(const Workshop &row, bool isUnfold);
    // Unfolds the panel, to buy or to sell.
    void OnOpenClick(bool isBuy);
    // Takes the quantity from the slider.
    void OnChangeSelectValue();
    // Moves the quantity by ten.
    void OnChangeNum(bool isAdd);
    // Buys or sells the quantity.
    void OnBuyOrSell();

    // Whether the open panel buys.
    static inline bool IsBuy = true;
    int SelectValue = 0;

    Ref<Image> icon;
    Ref<Text> title, subTitle, info, numTxt, detailTxt, priceTxt, btnTxt;
    Ref<Slider> slider;
    Ref<Object> sellContent, lockedObj;

    MORE_FIELDS(BaseItemView, icon, title, subTitle, info, numTxt, detailTxt, priceTxt, btnTxt, slider, sellContent,
                lockedObj)
    METHODS(OnOpenClick, OnChangeSelectValue, OnChangeNum, OnBuyOrSell)

protected:
    // The stock as it is stored now. The market does not pause the workshops.
    virtual int Stock() const = 0;
    // Whether a battle can use the good yet.
    virtual bool IsUnlocked() const = 0;
    // Adds to the stored stock, or takes from it.
    virtual void AddStock(int pieces) = 0;
    // Who pays for a purchase.
    virtual BlockOfficerType Buyer() const = 0;
    // What a sale is booked as.
    virtual FinanceType Sale() const = 0;

    Workshop good;

private:
    // The most that can be bought or sold.
    float Most() const;
    // Writes the quantity, and what it comes to.
    void ShowQuantity();
    // Says what a purchase would really take.
    void DisplayPrice();
    // Buys the quantity; false when the gold is short.
    bool Buy();
    // Sells it; false when the stock is short.
    bool Sell();
};

class WeaponTradeItemView : public TradeItemView {
protected:
    int Stock() const override;
    bool IsUnlocked() const override;
    void AddStock(int pieces) override;
    BlockOfficerType Buyer() const override { return BlockOfficerType::GongTaiWei; }
    FinanceType Sale() const override { return FinanceType::TradeWeapon; }
};

class GateTradeItemView : public TradeItemView {
protected:
    int Stock() const override;
    bool IsUnlocked() const override;
    void AddStock(int pieces) override;
    BlockOfficerType Buyer() const override { return BlockOfficerType::HuangDi; }
    FinanceType Sale() const override { return FinanceType::TradeGate; }
};

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru::Debits
