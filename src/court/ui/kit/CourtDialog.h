// The base of the court's dialogs, which are made anew for each opening.
#pragma once

#include "foundation/ui/BaseDialogController.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

// A dialog that is destroyed when it closes, so that the next one starts from its template and reads fresh figures.
template <class T, class Base = BaseDialogController> class CourtDialog : public Dialog<T, Base> {
public:
    // Lets the game go on and destroys the dialog.
    void OnClose() override {
        Base::OnClose();
        Destroy(this->object);
    }
};

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
