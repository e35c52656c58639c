// The way into the idiom challenge: its level, its target and its prize.
#pragma once

#include "app/menus/UITeasing.h"
#include "court/ui/kit/CourtDialog.h"
#include "court/ui/war/ItemViewStock.h"
#include "engine/ui.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

class ChallengeInfoController : public CourtDialog<ChallengeInfoController> {
public:
    static constexpr std::string_view Template = "ChallengeInfoController";

    // Opens it on the level that is next, or on an envoy's challenge.
    void Show() override;
    // Begins the challenge.
    void OnPlay();
    // Counts the unread memorials and closes, leaving the game's status as it is.
    void OnClose2();

    Ref<Text> tx_targets;
    Ref<UITeasing> speaker;
    Ref<ItemViewChallenge> goldPrize, foodPrize;

    MORE_FIELDS(BaseDialogController, tx_targets, speaker, goldPrize, foodPrize)
    METHODS(OnClose, OnClose2, OnPlay)
};

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
