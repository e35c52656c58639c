// Objects make up a tree; components give them their behaviour. Every game class is a component.
#pragma once

#include <functional>
#include <memory>
#include <string>
#include <string_view>
#include <typeinfo>
#include <vector>

#include "engine/fields.h"
#include "engine/maths.h"
#include "engine/ref.h"
#include "engine/routine.h"

class Component;
class Rect;
class Collider;

// Two colliders that touch: the one on our side, and the other.
struct Contact {
    Collider &own;
    Collider &other;
    // One of the two only reports and does not push.
    bool trigger;
    // The object of the body that the other collider belongs to, or the collider's own where there is none.
    Object &Other() const;
    Object *otherBody = nullptr;
};

// What templates and the frame loop know of a component class.
struct ComponentClass {
    enum Hook : unsigned {
        PhysicsStep = 1,
        Frame = 2,
        LateFrame = 4,
        Tapped = 8,
        ContactEnter = 16,
        ContactStay = 32,
        ContactExit = 64,
        PlaceChanged = 128
    };
    std::string name;
    // The element of this name in a template is an object of its own, not a part of the one it stands in.
    bool ownObject = false;
    std::unique_ptr<Component> (*make)() = nullptr;
    FieldList (*fields)(Component &) = nullptr;
    void (*call)(Component &, MethodCall &) = nullptr;
    unsigned hooks = 0;
    // Classes with a smaller number get their FirstFrame before the others of the scene.
    int firstFrameOrder = 0;
    const std::type_info *type = nullptr;
};

class Object final : public Entity {
public:
    // A sleeping object outside the tree; games call NewObject.
    explicit Object(std::string_view name = "");
    // Frees its components and children.
    ~Object();

    std::string name, tag;
    int layer = 0;

    // ---- Components
    // The first component that is a T, also when it derives from T.
    template <class T> Ref<T> Get() const;
    // All components that are a T.
    template <class T> std::vector<Ref<T>> GetAll() const;
    // The first T in this object or below it.
    template <class T> Ref<T> GetBelow(bool inactiveToo = true) const;
    // The first T in this object or above it.
    template <class T> Ref<T> GetAbove() const;
    // Every T in this object and below it.
    template <class T> std::vector<Ref<T>> GetAllBelow(bool inactiveToo = true) const;
    // Adds a component; on an active object its first hooks run at once.
    template <class T> Ref<T> Add();
    // Adds a component by its class.
    Component *Add(const ComponentClass &type);
    // Its components in the order in which they were added.
    const std::vector<Component *> &Components() const { return components; }

    // ---- Activity
    // Switches it on or off, with the hooks that follow from that.
    void SetActive(bool active);
    // Whether it and everything above it is switched on.
    bool IsActive() const { return activeHere; }
    // Whether it is switched on itself.
    bool IsActiveSelf() const { return activeSelf; }

    // ---- The tree
    // The object above it; nothing for a root.
    Ref<Object> Parent() const { return parent; }
    // Makes it the last child of another, or a root.
    void SetParent(const Ref<Object> &parent, bool keepWorldPlace = true);
    // How many children it has.
    int ChildCount() const { return int(children.size()); }
    // The child of a number; nothing when there is none.
    Ref<Object> Child(int index) const;
    // By name or path ("label", "Pools/coin"), inactive ones too; nothing when there is none.
    Ref<Object> Child(std::string_view path) const;
    // Its children in order; the list changes when they are moved or destroyed.
    const std::vector<Object *> &Children() const { return children; }
    // Its number among its parent's children.
    int SiblingIndex() const;
    // Moves it to another number among them.
    void SetSiblingIndex(int index);
    // Moves it before all of them.
    void SetFirstSibling() { SetSiblingIndex(0); }
    // Moves it behind all of them.
    void SetLastSibling();
    // Whether it is the other object or lies below it.
    bool IsUnder(const Ref<Object> &ancestor) const;

    // ---- Place. Angles are degrees, counter-clockwise. A smaller depth z is nearer.
    // Its place in its parent.
    Vec3 LocalPosition() const;
    void SetLocalPosition(Vec3 position);
    // Its place in the world.
    Vec3 Position() const;
    void SetPosition(Vec3 position);
    // Its own scale.
    Vec3 LocalScale() const { return localScale; }
    void SetLocalScale(Vec3 scale) {
        localScale = scale;
        Moved();
    }
    // The scale that all above it make together, without turns.
    Vec3 Scale() const;
    // Its angle against its parent.
    float LocalAngle() const { return localAngle; }
    void SetLocalAngle(float degrees) {
        localAngle = degrees;
        Moved();
    }
    // Its angle in the world.
    float Angle() const;
    void SetAngle(float degrees);
    // Moves it by a way in the world.
    void Translate(Vec3 by) { SetPosition(Position() + by); }
    // From its own space to the world.
    Vec3 ToWorld(Vec3 local) const;
    // From the world to its own space.
    Vec3 ToLocal(Vec3 world) const;

    // The interface rectangle of this object, or nothing.
    Ref<Rect> GetRect() const;

    // From now on the components hear through PlaceChanged that this object, or one above it, was moved. Says whether
    // anything here or below did so already.
    bool WatchPlace();

private:
    friend class World;
    friend class Component;
    friend class Rect;

    std::vector<Component *> components;
    std::vector<Object *> children;
    Object *parent = nullptr;
    Rect *rect = nullptr;
    Vec3 localPosition, localScale{1, 1, 1};
    float localAngle = 0;
    // Who listens for moves, and whether one waits to be told.
    enum Watch : uint8_t { WatchedHere = 1, WatchedBelow = 2, HasMoved = 4 };
    uint8_t watch = 0;
    // Notes a move if anybody watches.
    void Moved() {
        if (watch && !(watch & HasMoved)) NoteMoved();
    }
    // Queues it to tell its watchers.
    void NoteMoved();
    // Marks all objects above as having a watcher below them.
    void WatchAbove();
    bool activeSelf = true, activeHere = false, kept = false, prototype = false;
    // The last hooks of its components run, and nothing switches it on any more.
    bool dying = false;
};

class Component : public Entity {
public:
    Component() = default;
    virtual ~Component() = default;

    // ---- Hooks, in the order in which they come. A subclass calls the base's version if it wants it.
    // Once, when its object is first active.
    virtual void Created() {}
    // Whenever it begins to run.
    virtual void Enabled() {}
    // Once, before its first frame or physics step.
    virtual void FirstFrame() {}
    // Before each physics step.
    virtual void PhysicsStep() {}
    // In each frame.
    virtual void Frame() {}
    // In each frame, after routines, tweens and animators.
    virtual void LateFrame() {}
    // Whenever it stops running.
    virtual void Disabled() {}
    // Once, at its end, if it was ever created.
    virtual void Destroyed() {}
    // The program was put aside, or is back.
    virtual void AppPaused(bool /*paused*/) {}
    // One of its colliders has begun to touch another.
    virtual void ContactEnter(const Contact &) {}
    // In each further physics step in which they touch.
    virtual void ContactStay(const Contact &) {}
    // They touch no longer.
    virtual void ContactExit(const Contact &) {}
    // A tap on one of this object's colliders that no interface element took.
    virtual void Tapped(Vec2 /*world*/) {}
    // For parts of the engine that keep a copy of places: told once before they use it, however often it moved.
    virtual void PlaceChanged() {}

    // A component can be switched off by itself; its object stays.
    void SetEnabled(bool enabled);
    // Whether it is switched on itself.
    bool IsEnabled() const { return enabledSelf; }
    // Enabled, and on an active object.
    bool IsRunning() const { return running; }

    // ---- Routines and delayed calls end when the owner is deactivated or destroyed; an inactive owner refuses them.
    // Starts a routine; its first stretch runs at once.
    Running Run(Routine routine);
    // Calls once after so many game seconds.
    Running After(float seconds, std::function<void()> call);
    // Calls after a delay, and then again and again.
    Running Every(float delay, float interval, std::function<void()> call);
    // Ends all its routines and delayed calls.
    void StopAll();

    // Shorthands for the object's own.
    template <class T> Ref<T> Get() const { return object->Get<T>(); }
    void SetActive(bool active) { object->SetActive(active); }
    const std::string &Name() const { return object->name; }
    Vec3 Position() const { return object->Position(); }
    void SetPosition(Vec3 position) { object->SetPosition(position); }
    Ref<Rect> GetRect() const { return object->GetRect(); }

    // Calls a method listed in METHODS by name; false when the class has none of that name.
    bool Call(std::string_view method, const Argument &argument = {});
    // Whether METHODS lists this name.
    bool HasMethod(std::string_view method);
    // The fields that FIELDS lists.
    FieldList Fields() { return type->fields(*this); }

    // What a class without FIELDS or METHODS lists: nothing.
    template <class List> void CollectFields(List &) {}
    template <class Call> void CollectMethods(Call &) {}

    Object *object = nullptr;
    const ComponentClass *type = nullptr;

private:
    friend class Object;
    friend class World;
    friend void StopRoutines(Component &owner);
    bool enabledSelf = true, running = false, created = false, firstFrameDone = false, firstFrameQueued = false;
    // Its last hooks run, and nothing switches it on any more.
    bool dying = false;
    // Whether it has started any since they were last stopped: most components never do.
    bool hasRoutines = false;
    // Its places in the walks of the world, or -1.
    int slots[3] = {-1, -1, -1};
};

// ---- Making, finding, destroying

// An empty object at the root of the running scene, or under a parent.
Ref<Object> NewObject(std::string_view name, const Ref<Object> &parent = {});
// A copy of an object with all below it, called "name(Clone)". Handles into the original point into the copy.
Ref<Object> Instantiate(const Ref<Object> &original, const Ref<Object> &parent = {});
// Makes an object from a template by path; a missing one gives nothing and a line in the log.
Ref<Object> Instantiate(std::string_view path, const Ref<Object> &parent = {});
// A copy of a component's object, given as that component.
template <class T> Ref<T> Instantiate(const Ref<T> &original, const Ref<Object> &parent = {}) {
    const Ref<Object> copy = original ? Instantiate(Ref<Object>(original->object), parent) : Ref<Object>();
    return copy ? copy->template Get<T>() : Ref<T>();
}
// A copy of a template, given as one of its components.
template <class T> Ref<T> Make(std::string_view path, const Ref<Object> &parent = {}) {
    const Ref<Object> copy = Instantiate(path, parent);
    return copy ? copy->Get<T>() : Ref<T>();
}

// At once for every handle and for the tree; the memory goes at the end of the frame. Nothing, or twice, does nothing.
void Destroy(const Ref<Object> &object);
// Destroys one component; its object stays.
void Destroy(const Ref<Component> &component);
// Destroys after so many game seconds.
void Destroy(const Ref<Object> &object, float delay);

// The first active object of a name or path ("Canvas/Pools") in the running scene or among the kept ones.
Ref<Object> Find(std::string_view path);
// The first active object with a tag.
Ref<Object> FindTagged(std::string_view tag);
// All active objects with a tag.
std::vector<Ref<Object>> FindAllTagged(std::string_view tag);
// Every object at the root of the tree.
std::vector<Ref<Object>> Roots();
// The first component of a class anywhere in the tree.
template <class T> Ref<T> FindFirst(bool inactiveToo = false) {
    for (const Ref<Object> &root : Roots())
        if (inactiveToo || root->IsActive())
            if (Ref<T> found = root->GetBelow<T>(inactiveToo)) return found;
    return {};
}
// The object survives scene changes as long as it stays at the root.
void KeepAcrossScenes(const Ref<Object> &object);

// ---- Classes by name

namespace object_detail {
// Whether T brings a version of its own of a hook.
template <class Own> constexpr bool Overrides(Own) {
    return !std::is_same_v<Own, void (Component::*)()> && !std::is_same_v<Own, void (Component::*)(Vec2)> &&
           !std::is_same_v<Own, void (Component::*)(const Contact &)>;
}

// Describes a component class.
template <class T> ComponentClass MakeClass(std::string_view name, bool ownObject) {
    ComponentClass type;
    type.name = name;
    type.ownObject = ownObject;
    type.make = []() -> std::unique_ptr<Component> { return std::make_unique<T>(); };
    type.fields = [](Component &component) {
        FieldList list;
        static_cast<T &>(component).CollectFields(list);
        return list;
    };
    type.call = [](Component &component, MethodCall &call) { static_cast<T &>(component).CollectMethods(call); };
    type.hooks = (Overrides(&T::PhysicsStep) ? ComponentClass::PhysicsStep : 0u) |
                 (Overrides(&T::Frame) ? ComponentClass::Frame : 0u) |
                 (Overrides(&T::LateFrame) ? ComponentClass::LateFrame : 0u) |
                 (Overrides(&T::Tapped) ? ComponentClass::Tapped : 0u) |
                 (Overrides(&T::ContactEnter) ? ComponentClass::ContactEnter : 0u) |
                 (Overrides(&T::ContactStay) ? ComponentClass::ContactStay : 0u) |
                 (Overrides(&T::ContactExit) ? ComponentClass::ContactExit : 0u) |
                 (Overrides(&T::PlaceChanged) ? ComponentClass::PlaceChanged : 0u);
    if constexpr (requires { T::FirstFrameOrder; }) type.firstFrameOrder = T::FirstFrameOrder;
    type.type = &typeid(T);
    return type;
}
// Registers a class under its name.
const ComponentClass *RegisterClass(ComponentClass type);
// The registered class of a type; throws when there is none.
const ComponentClass &ClassOfType(const std::type_info &type);
}  // namespace object_detail

// The component class of a name, or nothing.
const ComponentClass *FindClass(std::string_view name);

// Stands once in the .cpp of every component class; the name is what templates call it.
#define COMPONENT_NAMED(Type, name)                                                                                    \
    [[maybe_unused]] static const ComponentClass *const ENGINE_JOIN(componentClass, __COUNTER__) =                     \
        object_detail::RegisterClass(object_detail::MakeClass<Type>(name, false))
#define COMPONENT(Type) COMPONENT_NAMED(Type, #Type)
// Registers an engine class whose element in a template is an object of its own.
#define OBJECT_KIND(Type)                                                                                              \
    [[maybe_unused]] static const ComponentClass *const ENGINE_JOIN(componentClass, __COUNTER__) =                     \
        object_detail::RegisterClass(object_detail::MakeClass<Type>(#Type, true))

// ---- Templates of the above

template <class T> Ref<T> Object::Get() const {
    for (Component *component : components)
        if (!component->IsDestroyed())
            if (T *found = dynamic_cast<T *>(component)) return found;
    return {};
}

template <class T> std::vector<Ref<T>> Object::GetAll() const {
    std::vector<Ref<T>> all;
    for (Component *component : components)
        if (T *found = dynamic_cast<T *>(component); found && !component->IsDestroyed()) all.push_back(found);
    return all;
}

template <class T> Ref<T> Object::GetBelow(bool inactiveToo) const {
    if (Ref<T> own = Get<T>()) return own;
    for (Object *child : children)
        if (inactiveToo || child->IsActive())
            if (Ref<T> found = child->GetBelow<T>(inactiveToo)) return found;
    return {};
}

template <class T> Ref<T> Object::GetAbove() const {
    for (const Object *object = this; object; object = object->parent)
        if (Ref<T> found = object->Get<T>()) return found;
    return {};
}

template <class T> std::vector<Ref<T>> Object::GetAllBelow(bool inactiveToo) const {
    std::vector<Ref<T>> all = GetAll<T>();
    for (Object *child : children)
        if (inactiveToo || child->IsActive())
            for (Ref<T> &found : child->GetAllBelow<T>(inactiveToo)) all.push_back(found);
    return all;
}

template <class T> Ref<T> Object::Add() { return static_cast<T *>(Add(object_detail::ClassOfType(typeid(T)))); }

namespace fields_detail {
template <class T> T *Fitting(Object &object) {
    if constexpr (std::is_same_v<T, Object>) return &object;
    else return object.Get<T>().Live();
}
}  // namespace fields_detail
