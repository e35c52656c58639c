// A gain that rises beside a figure.
#pragma once

#include "engine/object.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

class AddValueController : public Component {
public:
    using Component::Get;
    // A new one, each time.
    static Ref<AddValueController> Get() { return Make<AddValueController>("AddValuePre"); }
    // Shows a value to the right of an element.
    void showValueAnime(const Ref<Object> &addObjParent, float addValue);
    // Removes it.
    void Close() { Destroy(object); }
};

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
