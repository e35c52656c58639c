// The base of the dialogs of the hero's screens: class Shop : public Sheet<Shop>.
#pragma once

#include "hero/battle/BaseHeroDialogController.h"

namespace Orvane::Game::Lumbrell::Hero {

// It opens in front of all others and is destroyed when it closes, so that a late answer finds no dialog that has been
// opened for something else since.
template <class T, class Base = BaseHeroDialogController> class Sheet : public DestroyOnClose<Dialog<T, Base>> {
public:
    // Opens it in front of its siblings.
    void Show() override {
        this->object->SetLastSibling();
        Base::Show();
    }
};

}  // namespace Orvane::Game::Lumbrell::Hero
