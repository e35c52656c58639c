// One plain way to call something that may be gone, or that a scene may lack.
#pragma once

#include <functional>
#include <utility>

#include "engine/ref.h"

namespace Orvane::Game::Lumbrell {

// Calls a method of the target, or nothing without one: CallIfThere(Hud::Get(), &Hud::ShowScore, 12).
template <class T, class Method, class... Arguments>
void CallIfThere(const Ref<T> &target, Method method, Arguments &&...arguments) {
    if (target) std::invoke(method, *target, std::forward<Arguments>(arguments)...);
}

// Calls a callback unless it is empty. It is copied first, so it may replace itself or destroy its owner.
template <class... Parameters, class... Arguments>
void CallIfThere(std::function<void(Parameters...)> callback, Arguments &&...arguments) {
    if (callback) callback(std::forward<Arguments>(arguments)...);
}

}  // namespace Orvane::Game::Lumbrell
