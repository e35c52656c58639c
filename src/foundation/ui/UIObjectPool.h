// Interface pieces that are used again and again.
#pragma once

#include <deque>
#include <map>
#include <string>

#include "engine/object.h"

namespace Orvane::Game::Lumbrell {

// Copies are parked under their template's name. Those that somebody destroyed meanwhile are forgotten.
class UIObjectPool : public Component {
public:
    static Ref<UIObjectPool> Instance();
    // An active copy, reused if one is parked.
    Ref<Object> GetObject(const Ref<Object> &original);
    Ref<Object> GetObject(const std::string &path);
    // Switches the object off until somebody wants one like it.
    void PushObject(const Ref<Object> &object);

private:
    Ref<Object> TakeParked(const std::string &name);
    Ref<Object> Keep(const std::string &name, const Ref<Object> &copy);

    static inline Ref<UIObjectPool> instance;
    std::map<std::string, std::deque<Ref<Object>>> objectPool;
};

}  // namespace Orvane::Game::Lumbrell
