// The empire's cities, a region to a tab, and one of them in detail.
#pragma once

#include <vector>

#include "court/ui/kit/CourtDialog.h"
#include "court/ui/kit/ListView.h"
#include "empire/records/EmpCity.h"
#include "engine/ui.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

class CitysController : public CourtDialog<CitysController> {
public:
    static constexpr std::string_view Template = "CitysController";

    // Opens it on the region of the city under attack.
    void Show() override;
    // Lists the region's cities, those that are held last.
    void GetCitysData();
    // Turns to the page of a city.
    void ShowDetail(const EmpCity &city);
    // Fills that page.
    void UpdateDetails(const EmpCity &city);
    // Turns back to the list.
    void ShowMain() { PlayAnimator("main", 1); }
    // Lists a region, from 1 to 4.
    void OnTab(int id);
    // Marks a region's tab as chosen.
    void DisplayTabs(int id);
    // Offers the rescue of the page's city. Else it turns to the city that comes first, or back to the list.
    void OnFight();

    Ref<ListView> list;
    std::vector<Ref<Image>> im_tabs;
    Ref<Text> tx_cityName, tx_status, tx_area, tx_population, tx_describe, tx_reward, tx_fight;

    MORE_FIELDS(BaseDialogController, list, im_tabs, tx_cityName, tx_status, tx_area, tx_population, tx_describe,
                tx_reward, tx_fight)
    METHODS(OnClose, OnTab, OnFight, ShowMain)

private:
    int state_id = 1;
    // The city of the page.
    EmpCity citys;
};

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
