// One offer of symbols or items, from its draw to its close. The pick dialog shows it; scripted players pick from it.
#pragma once

#include <memory>
#include <optional>
#include <vector>

#include "lucky/board/PopDialogType.h"
#include "lucky/rules/BaseProp.h"
#include "lucky/rules/PropData.h"

namespace Orvane::Game::Lumbrell::Lucky {

class Offer {
public:
    // Symbols, items, a longer row of symbols, or symbols from an item's list.
    enum class Kind { Symbols, Items, Many, Assigned };

    // Draws the offer of a request. When none is due it is closed already, and there is nothing to show.
    static std::optional<Offer> Open(const PopDialogTypeEx &request);
    // Gives the player one of the choices. Close follows.
    static void Pick(PropType propType);
    // Pays the items that reward a skip. Close follows.
    static void Skip();
    // Ends an offer, however it was left: promises and the ban on skipping lapse, and the next spin may come.
    static void Close();

    // Spends a token and draws anew; false without one.
    bool ReSelect();
    // Counts a watched video and draws anew.
    void ReSelectByAd();
    // Whether it may be left without a pick; an empty one always may.
    bool CanSkip() const { return !isHideSkip || kind == Kind::Items || kind == Kind::Assigned || choices.empty(); }

    Kind kind = Kind::Symbols;
    // The level's definitions of what is offered.
    std::vector<std::shared_ptr<BaseProp>> choices;
    // A fortune slip has taken this offer away: no choices and no re-select.
    bool isVoided = false;

    // ---- What the board and the bill leave for the next offers
    // Offers that are due though the period has no spin left, and symbol offers that are to be voided.
    static inline int queueAddSpins = 0, queueSkips = 0;
    static inline bool isHideSkip = false;
    // Notes the promise of a removed symbol about the qualities of the next offer.
    static void PushQualityData(const std::shared_ptr<PropData> &order) { listPropDatas.push_back(order); }
    static const std::vector<std::shared_ptr<PropData>> &GetQualityData() { return listPropDatas; }

private:
    // Fills the choices anew.
    void Draw();
    // Random different types of the assigned list; all of them when they are few.
    std::vector<PropType> DrawAssigned() const;

    PopDialogTypeEx request;
    // How many choices it has.
    int num = 0;
    static inline std::vector<std::shared_ptr<PropData>> listPropDatas;
};

}  // namespace Orvane::Game::Lumbrell::Lucky
