// What the defence's menus share: tabs over a list that is built anew for each, and a close that destroys the menu.
#pragma once

#include <string>
#include <vector>

#include "engine/ui.h"
#include "foundation/ui/BaseDialogController.h"

namespace Orvane::Game::Lumbrell::Defence {

class MenuDialog : public DestroyOnClose<BaseDialogController> {
public:
    // Opens on the first tab.
    void Show() override;
    // Shows a tab and its list.
    void OnSelectCategory(int tab);
    // Whether it has no children.
    bool IsEmpty() const { return object->ChildCount() == 0; }
    // Its place on the canvas, not counting the pools.
    int GetPlaceIndex() const { return object->SiblingIndex() - 1; }

    std::vector<Ref<Image>> btnImages;
    Ref<ScrollView> scroll;
    Ref<Text> tip;

    MORE_FIELDS(BaseDialogController, btnImages, scroll, tip)
    METHODS(OnClose, OnSelectCategory)

protected:
    // Fills the emptied list for a tab.
    virtual void List(int /*tab*/) {}
    // Adds a cell of a template for each row.
    template <class Cell, class Rows> void AddCells(std::string_view cell, const Rows &rows) {
        for (const auto &row : rows) Make<Cell>(cell, scroll->content->object)->LoadData(row);
    }
    // Writes the line under a list of what is held.
    void ShowStockTip();
};

// A menu that is made at first need.
template <class T> class LazyMenu : public Dialog<T, MenuDialog> {
public:
    // Whether it is open.
    static bool IsShowed() { return T::Current() && T::Current()->IsRunning(); }
};

}  // namespace Orvane::Game::Lumbrell::Defence
