/*
 * Keeps cells only for the rows near the view, in a map from row number to cell. Fill drops all
 * cells and stores the loader, SetCount sizes the content, and Follow makes and destroys cells to
 * match the scroll position, also late in each frame. Places are worked out from pitch and row
 * number, so no cell depends on its neighbours.
 */
#include "court/ui/kit/ListView.h"

#include <algorithm>
#include <iterator>

namespace Orvane::Game::Lumbrell::ZurezaDeru {

COMPONENT_NAMED(ListView, "ZurezaDeru.ListView");

namespace {

// Lines kept beyond each edge of the view, so that a fast drag shows no gap.
constexpr int SpareLines = 1;

}  // namespace

void ListView::Fill(int length, Loader loader) { Fill(length, {}, std::move(loader)); }

void ListView::Fill(int length, std::function<std::string(int index)> templateOf, Loader loader) {
    for (const auto &[index, made] : std::exchange(cells, {})) Destroy(made);
    cellOf = std::move(templateOf);
    load = std::move(loader);
    SetCount(length);
}

void ListView::SetCount(int length) {
    count = length;
    // Rounds up to whole lines: 7 rows in 3 columns give (7 + 2) / 3 = 3 lines.
    rows->SetHeight(float((count + columns - 1) / columns) * pitch + unfoldedBy);
    // Pulls a shortened list back to its end: 1000 of content in a view of 400 can scroll by 600
    // at most.
    rows->at.y = std::clamp(rows->at.y, 0.f, std::max(0.f, rows->Height() - GetRect()->Height()));
    emptyHint->SetActive(count == 0);
    // Behind the rows it would show through their gaps as smudges.
    landscape->SetActive(rows->Height() + landscape->Height() <= GetRect()->Height());
    Follow();
}

void ListView::Unfold(int index, float moreHeight) {
    unfolded = index;
    unfoldedBy = index < 0 ? 0 : moreHeight;
}

void ListView::ToTop() {
    Get<ScrollView>()->SetPlace({0, 1});
    Follow();
}

void ListView::ToEnd() {
    Get<ScrollView>()->SetPlace({0, 0});
    Follow();
}

std::vector<Ref<Object>> ListView::Cells() const {
    std::vector<Ref<Object>> all;
    for (const auto &[index, made] : cells)
        if (made) all.push_back(made);
    return all;
}

void ListView::LateFrame() { Follow(); }

void ListView::Follow() {
    const float scrolled = std::max(0.f, rows->at.y);
    // Taking off unfoldedBy makes the range begin early rather than late, wherever the unfolded
    // row is. With one column, a pitch of 100, nothing unfolded and 450 scrolled in a view of 400,
    // rows 3 to 9 get cells.
    const int first = std::max(0, int((scrolled - unfoldedBy) / pitch) - SpareLines) * columns;
    const int end = std::min(count, (int((scrolled + GetRect()->Height()) / pitch) + 1 + SpareLines) * columns);
    std::erase_if(cells, [&](const auto &entry) {
        const bool left = entry.first < first || entry.first >= end;
        if (left) Destroy(entry.second);
        return left;
    });
    for (int index = first; index < end; ++index)
        if (!cells.contains(index)) MakeCell(index);
}

void ListView::MakeCell(int index) {
    const Ref<Object> made = Instantiate(cellOf ? cellOf(index) : cell, rows->object);
    // Entered even when nothing was made, so that Follow doesn't try the row again each frame.
    const auto entry = cells.emplace(index, made).first;
    if (!made) return;
    made->SetSiblingIndex(int(std::distance(cells.begin(), entry)));
    const Ref<Rect> rect = made->GetRect();
    const float across = (float(index % columns) + 0.5f) / float(columns);
    rect->anchor.min = rect->anchor.max = {across, 1};
    rect->pivot = {0.5f, 0.5f};
    if (index == unfolded) rect->SetHeight(rect->Height() + unfoldedBy);
    // Only rows below the unfolded one move down: at a pitch of 100, with row 2 unfolded by 60,
    // row 2 starts at 200 and row 3 at 360.
    const float top = float(index / columns) * pitch + (index > unfolded ? unfoldedBy : 0);
    rect->at = {0, -top - rect->Height() / 2};
    made->SetActive(true);
    load(made, index);
}

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
