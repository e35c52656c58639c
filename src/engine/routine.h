// Routines: game code that waits. A component runs them with Run(); they end with it.
//
//     Routine Blink() {
//         for (;;) {
//             co_await 0.5f;                          // game seconds; 0 still costs a frame
//             co_await Unscaled{0.5f};                // seconds whatever the time scale
//             co_await Until([this] { return ready; });
//             co_await Fade();                        // another routine, to its end
//         }
//     }
//
// Parameters are copied into the routine; a lambda that is itself a routine must not capture anything.
#pragma once

#include <coroutine>
#include <exception>
#include <functional>
#include <memory>
#include <type_traits>
#include <utility>

struct NextFrame {};
struct Unscaled {
    float seconds;
};
struct Until {
    // This compiler destroys a lambda inside a co_await twice, which only simple captures survive (this, handles,
    // numbers). Any other condition gets a name first: const std::function<bool()> arrived = …; co_await
    // Until(arrived);
    template <class Condition> explicit Until(const Condition &condition) : done(condition) {
        static_assert(std::is_trivially_copyable_v<Condition> || std::is_same_v<Condition, std::function<bool()>>,
                      "give this condition a name before the co_await");
    }
    std::function<bool()> done;
};

class Routine {
public:
    struct promise_type;
    using Handle = std::coroutine_handle<promise_type>;

    // The wait for an inner routine. What that throws arrives at the co_await, where it can be caught.
    struct InnerEnd : std::suspend_always {
        explicit InnerEnd(promise_type &outer) : outer(outer) {}
        void await_resume() const;

    private:
        promise_type &outer;
    };

    struct promise_type {
        // Without a constructor the compiler would fill the fields below from the routine's parameters.
        promise_type() {}

        double until = 0, unscaledUntil = 0;
        std::function<bool()> condition;
        std::unique_ptr<Routine> inner;
        // What this routine has thrown, and what the inner one has.
        std::exception_ptr error, innerError;

        Routine get_return_object() { return Routine(Handle::from_promise(*this)); }
        std::suspend_always initial_suspend() noexcept { return {}; }
        std::suspend_always final_suspend() noexcept { return {}; }
        void return_void() {}
        void unhandled_exception() { error = std::current_exception(); }
        std::suspend_always await_transform(float seconds);
        std::suspend_always await_transform(double seconds) { return await_transform(float(seconds)); }
        std::suspend_always await_transform(int seconds) { return await_transform(float(seconds)); }
        std::suspend_always await_transform(NextFrame) { return await_transform(0.f); }
        std::suspend_always await_transform(Unscaled wait);
        std::suspend_always await_transform(Until wait);
        InnerEnd await_transform(Routine routine);
    };

    Routine() = default;
    // A routine owns its coroutine, and can be moved but not copied.
    explicit Routine(Handle handle) : handle(handle) {}
    Routine(Routine &&other) noexcept : handle(std::exchange(other.handle, {})) {}
    Routine &operator=(Routine &&other) noexcept {
        std::swap(handle, other.handle);
        return *this;
    }
    ~Routine() {
        if (handle) handle.destroy();
    }

    // Goes on if the wait is over; false once the routine has ended. What the routine throws comes out here.
    bool Step();

private:
    Handle handle;
};

// Names a running routine or delayed task, to stop it early.
struct Running {
    uint64_t id = 0;
    // Whether it still goes on.
    explicit operator bool() const;
    // Ends it at its present wait.
    void Stop() const;
};
