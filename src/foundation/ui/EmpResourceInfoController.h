// What the player has in reserve: goods, weapons and medicines in tabs, and the treasury's balance below.
#pragma once

#include <array>
#include <functional>
#include <string>
#include <vector>

#include "engine/ui.h"
#include "foundation/ui/BaseDialogController.h"

namespace Orvane::Game::Lumbrell {

// A list that the dialog shows on one of its tabs. Court and hero bring theirs along as templates of their own.
class ReserveView : public BaseItemView {
public:
    // Fills and shows the list; the result is the height that it needs.
    virtual float Open() = 0;
    // Hides the list.
    virtual void OnClose() { SetActive(false); }
};

class EmpResourceInfoController : public DestroyOnClose<Dialog<EmpResourceInfoController>> {
public:
    static constexpr std::string_view Template = "EmpResourceInfoController";

    // From the court, and from the buttons of the menu and the hero.
    void Show() override;
    void ShowInfo();
    // Shows a category: reserves 0, weapons 1, medicines 2, gates 3.
    void OnSelectCategory(int type);
    // The tabs of the first category: reserves 0, nation 1, people any other.
    void OnGroupTab(int type);
    // Hides whichever list is shown.
    void CloseSubView();
    // Closes and destroys the dialog.
    void OnClose() override;
    // Names the market in a toast.
    void OnWeaponMarket();
    void OnDebit() {}

    // Whether the dialog is open.
    static bool IsShowed() { return Showed && instance; }
    // The picture of gold; asking makes the dialog.
    static std::string GetGold();
    // Whether the dialog has no children.
    bool IsEmpty() const { return object->ChildCount() == 0; }
    // Its place among its siblings, less one.
    int GetPlaceIndex() const { return object->SiblingIndex() - 1; }

    // The category that was chosen last; the market reads it.
    static inline int PopUpType = 0;

    // Checks the task that led here again, once, when the dialog closes.
    std::function<void()> itemViewTask;

    std::vector<Ref<Image>> btnImages, im_locks;
    std::vector<std::string> spNormalImages, spSelectedImages;
    Ref<Text> tx_title, tx_subtitle, tip;
    Ref<Object> subTabs;
    std::string gold;
    Ref<Image> im_subTab1, im_subTab2, im_subTab3;
    // Stands where a tab has nothing to show.
    Ref<Image> im_empty;
    Ref<Rect> rt_parentContent;
    Ref<ScrollView> scroll;

    MORE_FIELDS(BaseDialogController, btnImages, im_locks, spNormalImages, spSelectedImages, tx_title, tx_subtitle, tip,
                subTabs, gold, im_subTab1, im_subTab2, im_subTab3, im_empty, rt_parentContent, scroll)
    METHODS(OnSelectCategory, OnGroupTab, OnClose, OnWeaponMarket, OnDebit)

private:
    enum View { Bags, Nation, Peoples, SuperWeapons, Herbs, ViewCount };
    // Opens on the reserves and asks the server for fresh amounts.
    void Open();
    // Shows a list, which is made at first need.
    void OpenView(View view);
    // Shows what the treasury gains or loses in a month.
    void ShowBalance();

    static inline bool Showed = false;
    std::array<Ref<ReserveView>, ViewCount> views;
};

}  // namespace Orvane::Game::Lumbrell
