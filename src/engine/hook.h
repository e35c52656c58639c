// What a lower folder wants of a higher one. The lower folder declares a hook and calls it like a function:
//
//     inline Hook<int()> idleSoldiers;                           // does nothing and answers int()
//     inline Hook<bool()> mayEnter{[] { return true; }};         // with a default of its own
//
// The higher folder fills it, with one line in its Hooks.cpp:
//
//     FILL(ModeServices::idleSoldiers, DefenceSoldier::Idle);
//
// Hooks are constant-initialised, so they stand before any such line runs, whatever the order of linking.
#pragma once

#include <functional>
#include <stdexcept>
#include <string>
#include <string_view>
#include <type_traits>
#include <utility>
#include <vector>

#include "engine/fields.h"
#include "engine/log.h"

// What Replace and Clear have changed since the last Undo.
namespace HookChanges {
inline std::vector<std::function<void()>> undo;

// Gives every hook back what it had: after each test, so that none calls into a test that is over.
inline void Undo() {
    for (; !undo.empty(); undo.pop_back()) undo.back()();
}
}  // namespace HookChanges

template <class Signature> class Hook;

template <class Result, class... Arguments> class Hook<Result(Arguments...)> {
public:
    using Function = std::function<Result(Arguments...)>;

    constexpr Hook() = default;
    // A hook with a default of its own.
    constexpr explicit Hook(Result (*byDefault)(Arguments...)) : byDefault(byDefault) {}
    Hook(const Hook &) = delete;
    Hook &operator=(const Hook &) = delete;

    // Calls what it was filled with, or else the default.
    Result operator()(Arguments... arguments) const {
        if (filled) return (*filled)(std::forward<Arguments>(arguments)...);
        if (byDefault) return byDefault(std::forward<Arguments>(arguments)...);
        if constexpr (std::is_reference_v<Result>)
            throw std::logic_error("a hook that gives a reference needs a default");
        else return Result();
    }

    // Whether a higher folder answers it.
    bool IsFilled() const { return filled != nullptr; }

    // Fills it once; a second filling is an error, which fails ./check. FILL calls this.
    void Fill(std::string_view name, Function function) {
        if (filled) Log::Error("the hook " + std::string(name) + " is filled twice");
        Put(std::move(function));
    }

    // Puts something else in its place, for tests.
    void Replace(Function function) { Change(std::move(function)); }
    // Back to the default, for tests.
    void Clear() { Change({}); }

private:
    // Puts a function or nothing in, and notes how to bring back what was there.
    void Change(Function function) {
        HookChanges::undo.push_back([this, before = filled ? *filled : Function()] { Put(before); });
        Put(std::move(function));
    }
    void Put(Function function) {
        delete std::exchange(filled, function ? new Function(std::move(function)) : nullptr);
    }

    Result (*byDefault)(Arguments...) = nullptr;
    // A plain pointer, since a member with a constructor or destructor would make the order of linking matter.
    Function *filled = nullptr;
};

// Runs a statement before main begins, to enter something into a registry. It must not rely on other files' globals.
#define AT_START(...)                                                                                                  \
    [[maybe_unused]] static const bool ENGINE_JOIN(atStart, __COUNTER__) = [] {                                        \
        __VA_ARGS__;                                                                                                   \
        return true;                                                                                                   \
    }()
// Fills a hook, outside any function.
#define FILL(hook, ...) AT_START((hook).Fill(#hook, __VA_ARGS__))
