// The base of the dialogs that offer a prize: plain, or more of it for a video.
#pragma once

#include <string>
#include <vector>

#include "app/ads/AdTypes.h"
#include "hero/battle/BaseHeroDialogController.h"
#include "hero/battle/DroppedValue.h"

namespace Orvane::Game::Lumbrell::Hero {

class BasePrizeController : public BaseHeroDialogController {
public:
    using Prizes = std::vector<DroppedValue>;

    // Claims the prize as it is offered.
    void OnGet() override { Claim()(false); }
    // Claims more of it after a video.
    void OnAdGet();
    // The result has been read.
    virtual void OnOK() { OnClose(); }

    // The two pages, what each one's cells stand in, and the video's button.
    Ref<Object> contentSubMainObj, contentSubAdObj, tf_mainContent, tf_adContent, onAdGetObj;
    AdUserActionType actionType{};
    // What a failed video is toasted with, where it is not the usual text.
    std::string videoFailure;

    MORE_FIELDS(BaseHeroDialogController, contentSubMainObj, contentSubAdObj, tf_mainContent, tf_adContent, onAdGetObj,
                actionType, videoFailure)
    METHODS(OnClose, OnGet, OnAdGet, OnOK)

protected:
    // What claims the prize on offer. It outlives the dialog, so it holds only values and handles.
    virtual std::function<void(bool isAd)> Claim() { return {}; }
    // Shows the page with the offer.
    void ShowOffer(const Prizes &prizes);
    // Shows the page with what has come.
    void ShowResult(const Prizes &prizes);
};

}  // namespace Orvane::Game::Lumbrell::Hero
