/*
 * Lays the tree out by step number and keeps rows only near the view. Display takes rows from
 * queueCache, or makes them, and files them in viewLists by place; a row that has moved too far
 * away comes back through Push. After a purchase the Reset methods redraw the rows present and
 * bring the bars up to date.
 */
#include "hero/growth/DevelopmentContentView.h"

#include <algorithm>

namespace Orvane::Game::Lumbrell::Hero {

COMPONENT_NAMED(DevelopmentContentView, "Hero.DevelopmentContentView");

namespace {

// The length of a bar from one step to another; none for a step that lies before the first.
float Span(int from, int to) { return float(std::max(to - from, 0)) * DevelopmentContentView::Step; }

}  // namespace

void DevelopmentContentView::Init() {
    const int first = HeroDevelopment::GetFirstMasterMainIndex();
    // Ten steps give 10 * 300 + 2 * 500 = 4000.
    GetRect()->SetHeight(Span(0, HeroDevelopment::Count()) + 2 * Margin);
    rt_mainTrack->SetHeight(Span(1, HeroDevelopment::Count()));
    rt_contentBaseMainView->SetHeight(Span(1, HeroDevelopment::MainBestIndex));
    const std::vector<HeroDevelopment> talents = HeroDevelopment::GetHeroMasterDevelopments();
    // With first at 4 this is 500 + 3 * 300 = 1400, the height at which Display puts place 3.
    rt_flagMasterBackground->at.y = Margin + Span(1, first);
    // The test for empty comes first because back() needs at least one element.
    rt_flagMasterBackground->SetHeight(talents.empty() ? 0 : Span(first, talents.back().main_index));
    ResetMasterForegroundHeight();
}

void DevelopmentContentView::Display(int start, int end) {
    // Callers may ask beyond either end; the range is cut to the steps that exist.
    for (int place = std::max(start, 0); place < std::min(end, HeroDevelopment::Count()); ++place) {
        if (viewLists.contains(place)) continue;
        if (queueCache.empty()) queueCache.push_back(Make<DevelopmentItemView>("DevelopmentItemView", tf_parent));
        const Ref<DevelopmentItemView> row = viewLists[place] = queueCache.back();
        queueCache.pop_back();
        row->GetRect()->at = {0, Margin + Span(0, place)};
        row->LoadData(place);
    }
}

void DevelopmentContentView::Push(const Ref<DevelopmentItemView> &itemView) {
    itemView->SetActive(false);
    // The entry has to go, or Display would take the place as filled and never show it again.
    instance->viewLists.erase(itemView->index);
    instance->queueCache.push_back(itemView);
}

void DevelopmentContentView::DisplayRows() {
    for (const auto &[place, row] : viewLists) row->Display(false);
}

void DevelopmentContentView::ResetMainForegroundHeight() {
    DisplayRows();
    // Ends a growth still under way, so that two quick purchases do not run two loops on the same
    // bar.
    StopAll();
    Run(ResetMainForegroundHeightProgress());
}

Routine DevelopmentContentView::ResetMainForegroundHeightProgress() {
    constexpr float GrowthPerFrame = 5;
    const float target = Span(1, HeroDevelopment::MainBestIndex);
    while (rt_contentBaseMainView->Height() < target) {
        // One step of 300 takes 60 frames; the minimum keeps the last one from overshooting.
        rt_contentBaseMainView->SetHeight(std::min(rt_contentBaseMainView->Height() + GrowthPerFrame, target));
        co_await NextFrame{};
    }
    // Places count from 0, so this key is the row after the last step bought. It may be out of
    // view and have no row.
    if (const auto next = viewLists.find(HeroDevelopment::MainBestIndex); next != viewLists.end())
        next->second->Display(true);
}

void DevelopmentContentView::ResetMasterForegroundHeight() {
    rt_contentBaseMasterView->SetHeight(
        Span(HeroDevelopment::GetFirstMasterMainIndex(), HeroDevelopment::GetLastMasterMainIndex()));
    DisplayRows();
}

}  // namespace Orvane::Game::Lumbrell::Hero
