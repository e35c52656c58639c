// Components of which a scene has one, reached from everywhere through T::Get() or T::Instance().
#pragma once

#include <string_view>

#include "engine/object.h"

namespace Orvane::Game::Lumbrell {

// Registers itself when its scene makes it; a later one takes the place of an earlier one. Get() never makes one.
template <class T, class Base = Component> class SceneSingleton : public Base {
public:
    using Component::Get;
    // The scene's, or nothing.
    static Ref<T> Get() { return instance; }
    static Ref<T> Instance() { return instance; }
    // A class that overrides this calls it first.
    void Created() override {
        instance = static_cast<T *>(this);
        Base::Created();
    }

protected:
    static inline Ref<T> instance;
};

// Makes itself at first need where the scene has none. A class says how, with constants of the same names.
template <class T, class Base = Component> class LazySingleton : public SceneSingleton<T, Base> {
public:
    // The template to make it from; without one it is an empty object called ObjectName, or else like the class.
    static constexpr std::string_view Template = "", ObjectName = "";
    // The path of the object to stand under, such as "Canvas"; a scene without that object gets none.
    static constexpr std::string_view ParentName = "";
    // Whether one that made itself outlives the scene.
    static constexpr bool KeptAcrossScenes = false;

    using Component::Get;
    // The scene's, or a new one.
    static Ref<T> Get() {
        if (!Current()) MakeInstance();
        return Current();
    }
    static Ref<T> Instance() { return Get(); }
    // The one that is there; never makes it.
    static Ref<T> Current() { return LazySingleton::instance; }

private:
    // Makes it as its class asks.
    static void MakeInstance() {
        const Ref<Object> parent = T::ParentName.empty() ? Ref<Object>() : Find(T::ParentName);
        if (!parent && !T::ParentName.empty()) return;
        const Ref<T> made = T::Template.empty() ? MakeBare(parent) : ::Make<T>(T::Template, parent);
        LazySingleton::instance = made;
        if (made && T::KeptAcrossScenes) KeepAcrossScenes(made->object);
    }

    // An empty object with the component on it.
    static Ref<T> MakeBare(const Ref<Object> &parent) {
        const Ref<Object> host = NewObject(T::ObjectName, parent);
        const Ref<T> made = host->Add<T>();
        if (host->name.empty()) host->name = made->type->name;
        return made;
    }
};

}  // namespace Orvane::Game::Lumbrell
