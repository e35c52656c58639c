// Builds objects from templates and scenes. README.md tells how the files are written.

#include <algorithm>
#include <map>
#include <sstream>

#include "engine/animator.h"
#include "engine/draw.h"
#include "engine/figure.h"
#include "engine/internal/markup.h"
#include "engine/internal/world.h"
#include "engine/log.h"
#include "engine/object.h"
#include "engine/resources.h"
#include "engine/ui.h"

namespace {

struct TemplateError : std::runtime_error {
    // A problem with its file and line.
    TemplateError(const MarkupNode &node, const std::string &what) : std::runtime_error(Where(node) + ": " + what) {}
};

class Builder {
public:
    // With a list it notes all problems there, and also looks for missing pictures, clips and outfits.
    explicit Builder(std::vector<std::string> *problems = nullptr) : problems(problems) {}

    // The sleeping tree of a template.
    Object *Root(const MarkupNode &node, const std::string &name) {
        std::unique_ptr<Object> object(Build(node, name));
        Connect();
        return object.release();
    }

    // The objects of a scene, with those of the scene that it builds on.
    std::vector<Object *> Scene(const MarkupNode &scene) {
        std::vector<Object *> roots;
        AddScene(scene, roots);
        Connect();
        return roots;
    }

private:
    struct Owner {
        Component *component;
        FieldList fields;
    };
    // A field that names another element of the file: "#coins".
    struct Link {
        Field field;
        std::string target;
        MarkupNode node;
        // The element of that name in the nearest used template around the field, if one has it.
        Object *near = nullptr;
    };

    // Without a list of problems the first one ends the build.
    void Problem(const MarkupNode &node, const std::string &what) {
        if (!problems) throw TemplateError(node, what);
        problems->push_back(Where(node) + ": " + what);
    }

    // `above` are the scenes that build on this one.
    void AddScene(const MarkupNode &scene, std::vector<Object *> &roots, std::vector<pugi::xml_node> above = {}) {
        if (std::ranges::count(above, scene.element)) return Problem(scene, "the scene builds on itself");
        above.push_back(scene.element);
        if (const char *base = scene.element.attribute("base").value(); *base) {
            const MarkupNode found = FindSceneMarkup(base);
            if (!found.element) return Problem(scene, std::string("no scene ") + base);
            AddScene(found, roots, above);
        }
        for (const pugi::xml_node child : scene.element.children()) {
            if (child.type() != pugi::node_element) continue;
            const MarkupNode node{child, scene.file};
            if (std::string_view(child.name()) != "In") {
                roots.push_back(Build(node, ""));
                continue;
            }
            // Changes an object of the scene below, and adds to it.
            const std::string path = child.attribute("name").value();
            Object *host = Named(roots, path);
            if (!host) {
                Problem(node, "nothing called " + path);
                continue;
            }
            for (Component *component : host->Components()) owners.push_back({component, component->Fields()});
            Attributes(node, *host, 0);
            Children(node, *host);
            owners.clear();
        }
    }

    // The object of a path that begins with one of these, or nothing.
    static Object *Named(const std::vector<Object *> &objects, std::string_view path) {
        const size_t slash = path.find('/');
        for (Object *object : objects)
            if (object->name == path.substr(0, slash)) {
                if (slash == std::string_view::npos) return object;
                return object->Child(path.substr(slash + 1)).Live();
            }
        return nullptr;
    }

    // The object of an element, with all below it.
    Object *Build(const MarkupNode &node, const std::string &name) {
        if (std::string_view(node.element.name()) == "Use") return BuildOn(node, name);
        auto object = std::make_unique<Object>(name.empty() ? NameOf(node.element) : name);
        World::Get().MarkTemplate(*object);
        const size_t ownersBefore = owners.size();

        if (std::string_view(node.element.name()) != "Node") AddPart(node, node.element.name(), *object);
        std::istringstream classes(node.element.attribute("is").value());
        for (std::string type; classes >> type;) AddPart(node, type, *object);

        Attributes(node, *object, ownersBefore);
        if (const char *id = node.element.attribute("id").value(); *id) Bind(node, id, *object, ownersBefore);
        names.emplace_back(object->name, object.get());
        if (const char *id = node.element.attribute("id").value(); *id) names.emplace_back(id, object.get());
        Children(node, *object);
        owners.resize(ownersBefore);
        return object.release();
    }

    // <Use template="Base" picture="…">: the other template's element with these attributes, then these children.
    // <Set name="label" text="…"/> among them changes what stands inside.
    Object *BuildOn(const MarkupNode &node, const std::string &name) {
        const std::string path = node.element.attribute("base").as_string(node.element.attribute("template").value());
        const MarkupNode base = FindTemplateMarkup(path);
        constexpr int Deepest = 30;
        if (!base.element || nesting > Deepest) {
            Problem(node, base.element ? "the template " + path + " contains itself" : "no template " + path);
            return new Object(path);
        }
        auto &joined = copies.emplace_back(std::make_unique<pugi::xml_document>());
        pugi::xml_node copy = joined->append_copy(base.element);
        copy.remove_attribute("template");
        copy.remove_attribute("id");
        const std::string given = node.element.attribute("name").value();
        if (!given.empty() || !copy.attribute("name")) {
            const std::string own = path.substr(path.rfind('/') + 1);
            Set(copy, "name", given.empty() ? own : given);
        }
        Merge(node, copy);
        const size_t firstLink = links.size(), firstName = names.size();
        ++nesting;
        Object *built = Build({copy, node.file}, name);
        --nesting;
        // Each use of a template means its own elements, whatever else in the file has their names.
        for (size_t i = firstLink; i < links.size(); ++i)
            if (!links[i].near) links[i].near = Called(links[i].target, firstName);
        return built;
    }

    // The first element of a name or id, from a place in the list of names on.
    Object *Called(std::string_view name, size_t from) const {
        for (size_t i = from; i < names.size(); ++i)
            if (names[i].first == name) return names[i].second;
        return nullptr;
    }

    // Gives an element an attribute.
    static void Set(pugi::xml_node element, const char *name, const std::string &value) {
        pugi::xml_attribute attribute = element.attribute(name);
        if (!attribute) attribute = element.append_attribute(name);
        attribute.set_value(value.c_str());
    }

    // Puts the attributes and children of one element over those of another.
    void Merge(const MarkupNode &over, pugi::xml_node element) {
        for (const pugi::xml_attribute attribute : over.element.attributes()) {
            const std::string_view key = attribute.name();
            if (key != "template" && key != "base" && key != "name") Set(element, attribute.name(), attribute.value());
        }
        for (const pugi::xml_node child : over.element.children()) {
            if (std::string_view(child.name()) != "Set") {
                element.append_copy(child);
                continue;
            }
            const std::string_view name = child.attribute("name").value();
            const pugi::xml_node inside = element.find_node([&](const pugi::xml_node &candidate) {
                return candidate.attribute("id").value() == name || candidate.attribute("name").value() == name ||
                       candidate.name() == name;
            });
            if (inside) Merge({child, over.file}, inside);
            // What builds on yet another template hands the change on to that one.
            else if (std::string_view(element.name()) == "Use") element.append_copy(child);
            else Problem(over, "nothing inside is called " + std::string(name));
        }
    }

    // What the object of an element is called.
    static std::string NameOf(const pugi::xml_node &element) {
        for (const char *key : {"name", "id", "is"})
            if (const pugi::xml_attribute attribute = element.attribute(key)) {
                const std::string text = attribute.value();
                // Names may have spaces; of several classes the first gives its name.
                return std::string_view(key) == "is" ? text.substr(0, text.find(' ')) : text;
            }
        return element.name();
    }

    // Adds a component by the name of its class.
    Component *AddPart(const MarkupNode &node, const std::string &type, Object &object) {
        const ComponentClass *known = FindClass(type);
        if (!known) {
            Problem(node, "no component " + type);
            return nullptr;
        }
        Component *component = object.Add(*known);
        owners.push_back({component, component->Fields()});
        return component;
    }

    // Sets what the attributes of an element name, on the object or on its components.
    void Attributes(const MarkupNode &node, Object &object, size_t firstOwner) {
        for (const pugi::xml_attribute attribute : node.element.attributes()) {
            const std::string_view key = attribute.name();
            const std::string value = attribute.value();
            if (key == "id" || key == "is" || key == "name" || key == "template") continue;
            if (!ObjectValue(object, key, value) && !ComponentValue(node, key, value, firstOwner))
                Problem(node, object.name + " has no field " + std::string(key) + " that takes \"" + value + "\"");
        }
    }

    // What every object has. The place of an interface element belongs to its rectangle.
    static bool ObjectValue(Object &object, std::string_view key, std::string_view value) {
        using fields_detail::ReadValue;
        if (key == "tag") return ReadValue(value, object.tag);
        if (key == "layer") return ReadValue(value, object.layer);
        if (key == "active") {
            bool active = true;
            const bool read = ReadValue(value, active);
            object.SetActive(active);
            return read;
        }
        if (key == "angle") {
            float angle = 0;
            const bool read = ReadValue(value, angle);
            object.SetLocalAngle(angle);
            return read;
        }
        if (key == "scale") {
            Vec2 scale;
            const bool read = ReadValue(value, scale);
            object.SetLocalScale({scale.x, scale.y, 1});
            return read;
        }
        if (key == "at" && !object.GetRect().target) {
            Vec3 place;
            const bool read = ReadValue(value, place);
            object.SetLocalPosition(place);
            return read;
        }
        return false;
    }

    // Sets a field of the first component from `firstOwner` on that has it; false when none takes the value.
    bool ComponentValue(const MarkupNode &node, std::string_view key, const std::string &value, size_t firstOwner) {
        for (size_t i = firstOwner; i < owners.size(); ++i)
            if (const Field *field = owners[i].fields.Find(key))
                return FieldValue(node, *field, value, *owners[i].component);
        return false;
    }

    // Reads a value into a field, or notes the link that it is; false when it does not fit.
    bool FieldValue(const MarkupNode &node, const Field &field, const std::string &value, Component &component) {
        if (field.type->bind && value.starts_with('#')) {
            std::istringstream targets(value);
            for (std::string target; targets >> target;) links.push_back({field, target.substr(1), node});
            return true;
        }
        if (!field.type->read || !field.type->read(field.at, value)) return false;
        if (field.type == &TypeOf<Event>()) FindTarget(node, *static_cast<Event *>(field.at));
        if (problems && field.name == "picture" && !value.empty() && !Pictures::Exists(value))
            problems->push_back(Where(node) + ": no picture " + value + " (" + component.type->name + ")");
        if (problems && field.name == "clips" && !value.empty() && !FindClipsMarkup(value).element)
            problems->push_back(Where(node) + ": no clips " + value);
        if (problems && field.name == "outfit" && component.type->name == "Figure" && !Figure::HasOutfit(value))
            problems->push_back(Where(node) + ": no outfit " + value);
        return true;
    }

    // The nearest component above that has the method, this element's own first.
    void FindTarget(const MarkupNode &node, Event &event) {
        for (size_t i = owners.size(); i > 0; --i)
            if (owners[i - 1].component->HasMethod(event.method)) {
                event.target = owners[i - 1].component;
                return;
            }
        Problem(node, "nothing above has a method " + event.method);
    }

    // Puts an element into the field of that name of the nearest object above that has one.
    void Bind(const MarkupNode &node, const std::string &id, Object &object, size_t ownersAbove) {
        for (size_t i = ownersAbove; i > 0; --i)
            if (const Field *field = owners[i - 1].fields.Find(id); field && field->type->bind) {
                if (!field->type->bind(field->at, object)) Problem(node, object.name + " does not fit the field " + id);
                return;
            }
        Problem(node, "nothing above has a field " + id);
    }

    // Builds the elements inside one, as children or as parts of its object.
    void Children(const MarkupNode &node, Object &object) {
        for (const pugi::xml_node child : node.element.children()) {
            if (child.type() != pugi::node_element) continue;
            const MarkupNode inner{child, node.file};
            const ComponentClass *type = FindClass(child.name());
            const bool own = !type || type->ownObject || std::string_view(child.name()) == "Use";
            if (own) World::Get().Adopt(object, *Build(inner, ""));
            else Part(inner, object);
        }
    }

    // An element of a class without an object of its own joins the object that it stands in.
    void Part(const MarkupNode &node, Object &object) {
        const size_t before = owners.size();
        Component *component = AddPart(node, node.element.name(), object);
        for (const pugi::xml_attribute attribute : node.element.attributes()) {
            const std::string_view key = attribute.name();
            if (key != "id" && !ComponentValue(node, key, attribute.value(), before))
                Problem(node, component->type->name + " has no field " + std::string(key) + " that takes \"" +
                                  attribute.value() + "\"");
        }
        // Among the owners the parts of an object stand beside it: its own fields can hold them.
        if (const char *id = node.element.attribute("id").value(); *id) Bind(node, id, object, before);
        Children(node, object);
    }

    // Fills the fields that name other elements, now that all are built.
    void Connect() {
        for (const Link &link : links) {
            Object *found = link.near ? link.near : Called(link.target, 0);
            if (!found) Problem(link.node, "nothing is called " + link.target);
            else if (!link.field.type->bind(link.field.at, *found))
                Problem(link.node, link.target + " does not fit the field " + std::string(link.field.name));
        }
    }

    std::vector<std::string> *problems;
    std::vector<Owner> owners;
    std::vector<Link> links;
    // The names and ids of all elements, in the order in which they were built.
    std::vector<std::pair<std::string, Object *>> names;
    std::vector<std::unique_ptr<pugi::xml_document>> copies;
    // How many templates inside others are being built.
    int nesting = 0;
};

using Prototypes = std::map<std::string, std::unique_ptr<Object>, std::less<>>;

// The templates that this scene has built, by path.
Prototypes &BuiltPrototypes() {
    static auto *prototypes = new Prototypes;
    return *prototypes;
}

// A template is built once in a scene and copied from then on.
Object *Prototype(std::string_view path) {
    if (const auto found = BuiltPrototypes().find(path); found != BuiltPrototypes().end()) return found->second.get();
    Object *built = nullptr;
    const MarkupNode node = FindTemplateMarkup(path);
    if (!node.element) Log::Warn("no template " + std::string(path));
    else {
        const std::string given = node.element.attribute("name").value();
        const std::string name(path.substr(path.rfind('/') + 1));
        Log::Guard(path, [&] { built = Builder().Root(node, given.empty() ? name : given); });
    }
    return BuiltPrototypes().emplace(path, built).first->second.get();
}

}  // namespace

void ForgetPrototypes() { BuiltPrototypes().clear(); }

void World::MarkTemplate(Object &object) { object.prototype = true; }

void World::Adopt(Object &parent, Object &child) {
    child.parent = &parent;
    parent.children.push_back(&child);
}

Ref<Object> Instantiate(std::string_view path, const Ref<Object> &parent) {
    Object *prototype = Prototype(path);
    return prototype ? Instantiate(Ref<Object>(prototype), parent) : Ref<Object>();
}

std::vector<Object *> BuildScene(std::string_view name) {
    const MarkupNode node = FindSceneMarkup(name);
    std::vector<Object *> roots;
    if (!node.element) Log::Error("no scene " + std::string(name));
    else Log::Guard(name, [&] { roots = Builder().Scene(node); });
    return roots;
}

std::vector<std::string> Resources::CheckAll() {
    // Those of the tests may name components that only the tests have.
    const auto ships = [](const MarkupNode &node) { return !node.file->path.starts_with("tests/"); };
    std::vector<std::string> problems = CheckClips();
    for (const std::string &path : Templates())
        if (const MarkupNode node = FindTemplateMarkup(path); ships(node)) delete Builder(&problems).Root(node, path);
    for (const std::string &name : Scenes())
        if (const MarkupNode scene = FindSceneMarkup(name); ships(scene))
            for (Object *root : Builder(&problems).Scene(scene)) delete root;
    return problems;
}

namespace Scenes {
void Load(std::string_view name, std::function<void()> between) {
    // A wrong name must not end the scene that runs.
    if (Resources::SceneExists(name)) World::Get().ChangeScene(name, std::move(between));
    else Log::Error("no scene " + std::string(name));
}
const std::string &Current() { return World::Get().SceneName(); }
}  // namespace Scenes
