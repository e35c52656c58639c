// The place for a view that may be missing: calls go to the view while its component lives, else to one that does
// nothing.
#pragma once

#include "engine/object.h"

namespace Orvane::Game::Lumbrell::Lucky {

template <class View> class ViewSlot {
public:
    // Takes a component that is also a View.
    template <class Owner> void Attach(Owner *component) {
        owner = component;
        view = component;
    }
    // The view, or the empty one.
    View *operator->() const { return owner ? view : &empty; }

private:
    Ref<Component> owner;
    View *view = nullptr;
    static inline View empty;
};

}  // namespace Orvane::Game::Lumbrell::Lucky
