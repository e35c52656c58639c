// The base of the sheets of details that open above everything, several at a time, each a step aside from the last.
#pragma once

#include <vector>

#include "engine/ui.h"
#include "lucky/ui/sheets/DetailSheet.h"

namespace Orvane::Game::Lumbrell::Lucky {

template <class T> class StackedSheet : public DetailSheet {
public:
    // A new sheet, from T::Template. Those that went without being closed still count for its step.
    static Ref<T> Create() {
        constexpr size_t Steps = 6;
        constexpr float StepPixels = 32;
        const Ref<T> sheet = itemSymbolSubViews.emplace_back(Make<T>(T::Template, Find("Canvas")));
        const float shift = float(itemSymbolSubViews.size() % Steps) * StepPixels;
        sheet->tf_root->at += Vec2{shift, shift};
        return sheet;
    }
    // Closes the sheet, which then no longer counts.
    void OnClose() override {
        std::erase(itemSymbolSubViews, static_cast<T *>(this));
        DetailSheet::OnClose();
    }
    // Closes all sheets of its kind.
    void OnCloseAll() {
        for (const Ref<T> &sheet : std::exchange(itemSymbolSubViews, {}))
            if (sheet) sheet->OnClose();
    }

    Ref<Rect> tf_root;
    Ref<Text> tx_title;

    MORE_FIELDS(BaseDialogController, tf_root, tx_title)
    METHODS(OnClose, OnCloseAll)

private:
    static inline std::vector<Ref<T>> itemSymbolSubViews;
};

}  // namespace Orvane::Game::Lumbrell::Lucky
