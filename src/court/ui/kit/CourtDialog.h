// The base of the court's dialogs, which are made anew for each opening.
#pragma once

#include "foundation/ui/BaseDialogController.h"
#include "foundation/util/CourtStatus.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

// A dialog that is destroyed when it closes, so that the next one starts from its template and reads fresh figures.
template <class T, class Base = BaseDialogController> class CourtDialog : public DestroyOnClose<Dialog<T, Base>> {
public:
    // Destroys the dialog. The game goes on unless another one is open, such as the narration of what this one did.
    void OnClose() override {
        const GameStatus status = CourtStatus::Get();
        DestroyOnClose<Dialog<T, Base>>::OnClose();
        if (Base::IsDialogShowed()) CourtStatus::Set(status);
    }
};

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
