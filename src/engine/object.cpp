#include "engine/object.h"

#include <algorithm>
#include <unordered_map>

#include "engine/internal/world.h"
#include "engine/log.h"
#include "engine/rect.h"

namespace {

struct Registry {
    std::map<std::string, std::unique_ptr<ComponentClass>, std::less<>> byName;
    std::unordered_map<std::string_view, const ComponentClass *> byType;
};

// All component classes.
Registry &Classes() {
    static auto *registry = new Registry;
    return *registry;
}

}  // namespace

namespace object_detail {

const ComponentClass *RegisterClass(ComponentClass type) {
    auto &slot = Classes().byName[type.name];
    if (slot && *slot->type != *type.type) {
        Log::Error("two component classes are called " + type.name);
        return slot.get();
    }
    slot = std::make_unique<ComponentClass>(std::move(type));
    // The first name of a type is the one by which Add finds it.
    Classes().byType.emplace(slot->type->name(), slot.get());
    return slot.get();
}

const ComponentClass &ClassOfType(const std::type_info &type) {
    const auto found = Classes().byType.find(type.name());
    if (found == Classes().byType.end())
        throw std::logic_error(std::string("component class without COMPONENT: ") + type.name());
    return *found->second;
}

}  // namespace object_detail

const ComponentClass *FindClass(std::string_view name) {
    const auto found = Classes().byName.find(name);
    return found == Classes().byName.end() ? nullptr : found->second.get();
}

// ---- Object: making and components

Object::Object(std::string_view name) : name(name) {}

Object::~Object() {
    for (Component *component : components) delete component;
    for (Object *child : children) delete child;
}

Component *Object::Add(const ComponentClass &type) {
    Component *component = type.make().release();
    component->object = this;
    component->type = &type;
    components.push_back(component);
    if (Rect *own = dynamic_cast<Rect *>(component); own && !rect) rect = own;
    if (activeHere) World::Get().Update(*component);
    return component;
}

void Object::SetActive(bool active) {
    if (activeSelf == active) return;
    activeSelf = active;
    if (!prototype) World::Get().Refresh({this});
}

// ---- The tree

void Object::SetParent(const Ref<Object> &newParent, bool keepWorldPlace) {
    Object *above = newParent.Live();
    if (dying || above == parent) return;
    if (above && above->IsUnder(this)) throw std::logic_error(name + " cannot go under itself");
    const Vec3 position = Position(), scale = Scale();
    const float angle = Angle();
    World::Get().Detach(*this);
    parent = above;
    ++World::Get().regrafts;
    if (watch) WatchAbove();
    if (above) above->children.push_back(this);
    else if (!prototype) World::Get().roots.push_back(this);
    Moved();
    if (keepWorldPlace) {
        const Vec3 outer = above ? above->Scale() : Vec3{1, 1, 1};
        const auto ratio = [](float whole, float part) { return part != 0 ? whole / part : whole; };
        localScale = {ratio(scale.x, outer.x), ratio(scale.y, outer.y), ratio(scale.z, outer.z)};
        SetAngle(angle);
        SetPosition(position);
    }
    if (!prototype) World::Get().Refresh({this});
}

Ref<Object> Object::Child(int index) const {
    return index >= 0 && index < ChildCount() ? Ref<Object>(children[size_t(index)]) : Ref<Object>();
}

Ref<Object> Object::Child(std::string_view path) const {
    const size_t slash = path.find('/');
    const std::string_view first = path.substr(0, slash);
    for (Object *child : children)
        if (child->name == first) {
            if (slash == std::string_view::npos) return child;
            if (Ref<Object> found = child->Child(path.substr(slash + 1))) return found;
        }
    return {};
}

int Object::SiblingIndex() const {
    const std::vector<Object *> &siblings = parent ? parent->children : World::Get().roots;
    const auto found = std::find(siblings.begin(), siblings.end(), this);
    return found == siblings.end() ? 0 : int(found - siblings.begin());
}

void Object::SetSiblingIndex(int index) {
    std::vector<Object *> &siblings = parent ? parent->children : World::Get().roots;
    const auto found = std::find(siblings.begin(), siblings.end(), this);
    if (found == siblings.end()) return;
    siblings.erase(found);
    siblings.insert(siblings.begin() + std::clamp(index, 0, int(siblings.size())), this);
}

void Object::SetLastSibling() { SetSiblingIndex(int((parent ? parent->children : World::Get().roots).size())); }

bool Object::IsUnder(const Ref<Object> &ancestor) const {
    for (const Object *object = this; object; object = object->parent)
        if (object == ancestor.target) return true;
    return false;
}

// ---- Place

Vec3 Object::LocalPosition() const { return rect ? Vec3(rect->LocalPlace(), localPosition.z) : localPosition; }

void Object::SetLocalPosition(Vec3 position) {
    localPosition = position;
    if (rect) rect->SetLocalPlace(position);
    Moved();
}

Vec3 Object::ToWorld(Vec3 local) const {
    for (const Object *object = this; object; object = object->parent) {
        const Vec3 scale = object->localScale;
        local = Vec3(Turn({local.x * scale.x, local.y * scale.y}, object->localAngle), local.z * scale.z) +
                object->LocalPosition();
    }
    return local;
}

Vec3 Object::ToLocal(Vec3 world) const {
    if (parent) world = parent->ToLocal(world);
    const Vec3 moved = world - LocalPosition();
    const Vec2 turned = Turn(moved, -localAngle);
    const auto ratio = [](float whole, float part) { return part != 0 ? whole / part : 0; };
    return {ratio(turned.x, localScale.x), ratio(turned.y, localScale.y), ratio(moved.z, localScale.z)};
}

Vec3 Object::Position() const { return parent ? parent->ToWorld(LocalPosition()) : LocalPosition(); }

void Object::SetPosition(Vec3 position) { SetLocalPosition(parent ? parent->ToLocal(position) : position); }

Vec3 Object::Scale() const {
    Vec3 scale = localScale;
    for (const Object *object = parent; object; object = object->parent)
        scale = {scale.x * object->localScale.x, scale.y * object->localScale.y, scale.z * object->localScale.z};
    return scale;
}

float Object::Angle() const { return localAngle + (parent ? parent->Angle() : 0); }

void Object::SetAngle(float degrees) { SetLocalAngle(degrees - (parent ? parent->Angle() : 0)); }

Ref<Rect> Object::GetRect() const { return rect; }

bool Object::WatchPlace() {
    const bool watched = watch & (WatchedHere | WatchedBelow);
    watch |= WatchedHere;
    WatchAbove();
    return watched;
}

// Whatever moves above moves this too. Who knows already has told those above it.
void Object::WatchAbove() {
    for (Object *above = parent; above && !(above->watch & WatchedBelow); above = above->parent)
        above->watch |= WatchedBelow;
}

void Object::NoteMoved() {
    watch |= HasMoved;
    World::Get().moved.push_back(this);
}

// ---- Component

void Component::SetEnabled(bool enabled) {
    enabledSelf = enabled;
    if (object && !object->prototype) World::Get().Update(*this);
}

bool Component::HasMethod(std::string_view method) {
    MethodCall call{method};
    type->call(*this, call);
    return call.found;
}

bool Component::Call(std::string_view method, const Argument &argument) {
    MethodCall call{method, &argument};
    type->call(*this, call);
    return call.found;
}

// ---- Making and finding

Ref<Object> NewObject(std::string_view name, const Ref<Object> &parent) {
    auto *object = new Object(name);
    World::Get().Place(object, parent.Live());
    return object;
}

void Destroy(const Ref<Object> &object) {
    if (object) World::Get().Destroy(*object);
}

void Destroy(const Ref<Component> &component) {
    if (component) World::Get().Destroy(*component);
}

namespace {
// Destroys an object after so many game seconds.
Routine DestroyLater(Ref<Object> object, float delay) {
    co_await delay;
    Destroy(object);
}

// Outlives every scene, for what must go on whatever else ends.
class Caretaker : public Component {};
COMPONENT(Caretaker);
}  // namespace

void Destroy(const Ref<Object> &object, float delay) {
    static Ref<Caretaker> caretaker;
    if (!object) return;
    if (!caretaker) {
        const Ref<Object> host = NewObject("Caretaker");
        KeepAcrossScenes(host);
        caretaker = host->Add<Caretaker>();
    }
    caretaker->Run(DestroyLater(object, delay));
}

namespace {

// The first active object that a test accepts, depth first.
template <class Test> Object *Search(const std::vector<Object *> &objects, const Test &accepts) {
    for (Object *object : objects) {
        if (!object->IsActive()) continue;
        if (accepts(*object)) return object;
        if (Object *found = Search(object->Children(), accepts)) return found;
    }
    return nullptr;
}

}  // namespace

Ref<Object> Find(std::string_view path) {
    const size_t slash = path.find('/');
    if (slash == std::string_view::npos)
        return Search(World::Get().roots, [&](const Object &object) { return object.name == path; });
    if (slash == 0) return Find(path.substr(1));
    const std::string_view first = path.substr(0, slash), rest = path.substr(slash + 1);
    Ref<Object> found;
    Search(World::Get().roots, [&](const Object &object) {
        if (object.name == first) found = object.Child(rest);
        return bool(found);
    });
    return found;
}

Ref<Object> FindTagged(std::string_view tag) {
    return Search(World::Get().roots, [&](const Object &object) { return object.tag == tag; });
}

std::vector<Ref<Object>> FindAllTagged(std::string_view tag) {
    std::vector<Ref<Object>> all;
    Search(World::Get().roots, [&](Object &object) {
        if (object.tag == tag) all.push_back(&object);
        return false;
    });
    return all;
}

std::vector<Ref<Object>> Roots() {
    const std::vector<Object *> &roots = World::Get().roots;
    return {roots.begin(), roots.end()};
}

void KeepAcrossScenes(const Ref<Object> &object) {
    if (object) World::Get().Keep(*object);
}

// ---- Copying

Object *World::Twin(const Object &original, Twins &twins) {
    auto *copy = new Object(original.name);
    copy->prototype = true;
    copy->tag = original.tag;
    copy->layer = original.layer;
    copy->localPosition = original.localPosition;
    copy->localScale = original.localScale;
    copy->localAngle = original.localAngle;
    copy->activeSelf = original.activeSelf;
    twins.emplace(&original, copy);
    for (Component *component : original.components) {
        if (component->IsDestroyed()) continue;
        Component *twin = copy->Add(*component->type);
        twin->enabledSelf = component->enabledSelf;
        twins.emplace(component, twin);
        const FieldList from = component->Fields(), to = twin->Fields();
        for (size_t i = 0; i < from.size(); ++i)
            if (from[i].type->copy) from[i].type->copy(to[i].at, from[i].at);
    }
    for (const Object *child : original.children) {
        Object *twin = Twin(*child, twins);
        twin->parent = copy;
        copy->children.push_back(twin);
    }
    return copy;
}

Object *World::Copy(const Object &original) {
    Twins twins;
    Object *copy = Twin(original, twins);
    const FieldType::Remap remap = [&](Entity *entity) -> Entity * {
        const auto found = twins.find(entity);
        return found == twins.end() ? nullptr : found->second;
    };
    for (const auto &[old, twin] : twins)
        if (auto *component = dynamic_cast<Component *>(twin))
            for (const Field &field : component->Fields())
                if (field.type->remap) field.type->remap(field.at, remap);
    return copy;
}

Ref<Object> Instantiate(const Ref<Object> &original, const Ref<Object> &parent) {
    if (!original) return {};
    Object *copy = World::Get().Copy(*original);
    copy->name += "(Clone)";
    World::Get().Place(copy, parent.Live());
    return copy;
}
