// What both views of an offer have: the rent that is coming, the cards, and the buttons to re-select and to skip.
#pragma once

#include "engine/ui.h"
#include "lucky/board/Offer.h"

namespace Orvane::Game::Lumbrell::Lucky {

class BaseOfferView : public Component {
public:
    // Takes an offer and shows it.
    void Show(Offer drawn);
    // Draw anew, for a token or for a video.
    void OnReSelect();
    void OnAdReSelect();

    Ref<Rect> panel;
    Ref<Object> tf_content, tf_contentSpinInfo, onReSelectObj, onAdReSelectObj, btnSkipObj;
    Ref<Text> tx_spinInfo, tx_payInfo, tx_info, tx_ReSelectValue, tx_AdReSelectValue;

    FIELDS(panel, tf_content, tf_contentSpinInfo, onReSelectObj, onAdReSelectObj, btnSkipObj, tx_spinInfo, tx_payInfo,
           tx_info, tx_ReSelectValue, tx_AdReSelectValue)

protected:
    // Makes a card for each choice, and gives the height that they need.
    virtual float ShowChoices() = 0;

    Offer offer;

private:
    // Shows the offer as it stands.
    void Display();
    // Writes the rent and the spins before it.
    void ShowBill();
    // Shows the buttons that can be used.
    void ShowButtons();
};

}  // namespace Orvane::Game::Lumbrell::Lucky
