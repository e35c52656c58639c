// Handles to things that may be destroyed at any moment.
#pragma once

#include <cstddef>
#include <cstdint>
#include <functional>
#include <stdexcept>
#include <type_traits>
#include <vector>

// The life of one object or component: a slot, and the generation in which its owner was born.
class Life {
public:
    struct Slot {
        uint32_t generation = 1;
        bool live = false;
    };

    // Takes a free slot.
    Life();
    // Gives it back, in its next generation.
    ~Life();
    Life(const Life &) = delete;
    Life &operator=(const Life &) = delete;

    // From here on every handle tests as nothing, though the memory can still be reached.
    void End() { slots[slot].live = false; }
    // Whether End was called.
    bool Ended() const { return !slots[slot].live; }

    uint32_t slot, generation;
    // Never destroyed: statics that hold handles may outlive every other static.
    static std::vector<Slot> &slots;
};

// What a handle can point to.
class Entity {
public:
    virtual ~Entity() = default;
    Life life;
    // Whether handles to it test as nothing.
    bool IsDestroyed() const { return life.Ended(); }
};

// Points to an object or component. Tests as nothing once its target is destroyed; reaching through it still
// works until the end of that frame and throws afterwards.
template <class T> class Ref {
public:
    using Target = T;

    Ref() = default;
    // A handle to nothing.
    Ref(std::nullptr_t) {}
    // A handle to a thing, or to nothing.
    Ref(T *thing) : target(thing) {
        if (!thing) return;
        // Classes may have a field of their own that is called life.
        const Entity &entity = *thing;
        slot = entity.life.slot;
        generation = entity.life.generation;
    }
    // From a handle to a derived class.
    template <class U>
    requires(!std::is_same_v<U, T> && std::is_convertible_v<U *, T *>) Ref(const Ref<U> &other)
        : target(other.target), slot(other.slot), generation(other.generation) {}

    // The target while it lives, else nothing.
    T *Live() const {
        if (!target) return nullptr;
        const Life::Slot &state = Life::slots[slot];
        return state.live && state.generation == generation ? target : nullptr;
    }
    // Whether the target lives.
    explicit operator bool() const { return Live() != nullptr; }

    // The target as long as its memory stands.
    T *operator->() const {
        if (target && Life::slots[slot].generation == generation) return target;
        throw std::logic_error("reached through a handle that holds nothing");
    }
    T &operator*() const { return *operator->(); }

    // Two handles are equal when they name the same thing; all that hold nothing are equal.
    template <class U> bool operator==(const Ref<U> &other) const { return Live() == other.Live(); }
    bool operator==(const T *other) const { return Live() == other; }
    bool operator==(std::nullptr_t) const { return !Live(); }

    T *target = nullptr;
    uint32_t slot = 0, generation = 0;
};

template <class T> Ref(T *) -> Ref<T>;

template <class T> struct std::hash<Ref<T>> {
    // A hash of slot and generation, which stays the same when the target is destroyed.
    size_t operator()(const Ref<T> &ref) const noexcept { return size_t(ref.generation) << 32 | ref.slot; }
};
