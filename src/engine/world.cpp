/*
 * Keeps the trees of objects and drives their components through frames, switching on and off,
 * destruction and scene changes. Changes of activity go through Refresh, which marks the trees and
 * then lets Update run the hooks. A component that starts to run joins the queue for its first
 * frame and the walks that its hooks ask for; Frame goes through those walks in a fixed order.
 * What is destroyed stays in memory until Bury, and a scene change waits for the end of the frame.
 */
#include "engine/internal/world.h"

#include <algorithm>

#include "engine/internal/clips.h"
#include "engine/internal/renderer.h"
#include "engine/internal/saves.h"
#include "engine/log.h"
#include "engine/rect.h"
#include "engine/time.h"

namespace {

// Lets go of what was kept for the scene that has ended. The next one makes again what it needs of that.
void ForgetScene() {
    Sheets::Clear();
    ForgetLayouts();
    ForgetPrototypes();
    Animation::ForgetUnused();
    Saves::ForgetPages();
}

}  // namespace

World &World::Get() {
    static auto *world = new World;
    return *world;
}

// ---- A frame

void World::Frame() {
    Time::Advance();
    Stages::Unpose();
    Stages::Input();
    Stages::Network();
    Stages::Pages();
    // Must come before the walks, because Each passes over a component whose first frame has not
    // run.
    FirstFrames();
    PhysicsSteps();
    Each(FrameWalk, [](Component &component) { component.Frame(); });
    Stages::Routines();
    Stages::Tweens();
    Stages::Animators();
    Each(LateWalk, [](Component &component) { component.LateFrame(); });
    Stages::Layout();
    Stages::Commit();
    Bury();
    // Both are emptied before Enter runs, so a hook in there can ask for yet another scene, which
    // then comes at the end of the next frame.
    if (!nextScene.empty()) Enter(std::exchange(nextScene, {}), std::exchange(betweenScenes, {}));
}

// What is made here gets its first frame at once too, so that nothing ever runs before it.
void World::FirstFrames() {
    while (!newcomers.empty()) {
        std::vector<Ref<Component>> waiting = std::exchange(newcomers, {});
        std::erase_if(waiting, [](const Ref<Component> &component) { return !component; });
        // Equal orders keep the sequence in which they were queued. The order holds within one
        // round only: what these hooks make waits for the next round, however low its order.
        std::stable_sort(waiting.begin(), waiting.end(), [](const Ref<Component> &a, const Ref<Component> &b) {
            return a.target->type->firstFrameOrder < b.target->type->firstFrameOrder;
        });
        for (const Ref<Component> &component : waiting) {
            if (!component) continue;
            // Cleared before the test below, or Join would take the component for queued and not
            // queue it again.
            component->firstFrameQueued = false;
            // Switched off before its first frame: it queues again when it is switched on.
            if (!component->running || component->firstFrameDone) continue;
            // Set before the hook, so that a component that switches itself off and on in there is
            // not queued a second time.
            component->firstFrameDone = true;
            Log::Guard(component->Name(), [&] { component->FirstFrame(); });
        }
    }
}

void World::PhysicsSteps() {
    physicsDebt += double(Time::Delta());
    // The small tolerance keeps rounding from delaying a step that is due. Were a step 0.02
    // seconds, a debt of 0.05 would give two steps and leave 0.01 for the next frame.
    while (physicsDebt > Time::PhysicsSeconds - 1e-6) {
        physicsDebt -= Time::PhysicsSeconds;
        const Time::InPhysics physics;
        Each(PhysicsWalk, [](Component &component) { component.PhysicsStep(); });
        // What was made just now may touch something in this step.
        FirstFrames();
        Stages::Physics(Time::PhysicsSeconds);
    }
}

template <class Step> void World::Each(int index, Step step) {
    Walk &walk = walks[index];
    // Counted once, so those that join during the walk wait for the next one. Access goes by index
    // because joining may move the vector's memory.
    const size_t count = walk.members.size();
    for (size_t i = 0; i < count; ++i) {
        Component *component = walk.members[i];
        if (!component || !component->firstFrameDone) continue;
        Log::Guard(component->Name(), [&] { step(*component); });
    }
    // Gaps are closed only when they are more than half: of 10 places, 5 gaps stay and 6 are
    // removed. Every slot must then be written anew, since Leave finds its place by it.
    if (walk.gaps * 2 <= int(walk.members.size())) return;
    std::erase(walk.members, nullptr);
    walk.gaps = 0;
    for (size_t i = 0; i < walk.members.size(); ++i) walk.members[i]->slots[index] = int(i);
}

void World::TellMoved() {
    // The size is read again each turn, so entries that a hook appends are handled in this same
    // pass.
    for (size_t i = 0; i < moved.size(); ++i)
        if (Object *object = moved[i].Live()) {
            object->watch &= uint8_t(~Object::HasMoved);
            TellMoved(*object);
        }
    moved.clear();
}

void World::TellMoved(Object &object) {
    if (object.watch & Object::WatchedHere)
        for (Component *component : object.components)
            if (component->type->hooks & ComponentClass::PlaceChanged) component->PlaceChanged();
    if (object.watch & Object::WatchedBelow)
        for (Object *child : object.children)
            if (child->watch) TellMoved(*child);
}

// ---- Activity

void World::Place(Object *tree, Object *parent) {
    // Without a parent the tree becomes a root. Its former list is not touched here, so a tree
    // that moves must be detached first.
    tree->parent = parent;
    (parent ? parent->children : roots).push_back(tree);
    Refresh({tree});
}

// All flags are set before the first hook runs, so that hooks find the whole tree in its new state.
void World::Refresh(const std::vector<Object *> &trees) {
    std::vector<Ref<Object>> changed;
    for (Object *tree : trees) Mark(*tree, tree->parent ? tree->parent->activeHere : true, changed);
    for (const Ref<Object> &object : changed) {
        if (!object) continue;
        const std::vector<Component *> &components = object->components;
        // Starting over is harmless, since Update does nothing for a component already in its
        // right state. If B in A, B, C removes A, place 1 now holds C, so the check goes back to 0
        // and misses nobody.
        for (size_t i = 0; object && i < components.size();) {
            const Component *component = components[i];
            Update(*components[i]);
            // A hook may add components, or take some away: then check again who is left behind.
            i = i < components.size() && components[i] == component ? i + 1 : 0;
        }
    }
}

void World::Mark(Object &object, bool parentActive, std::vector<Ref<Object>> &changed) {
    const bool wasPrototype = std::exchange(object.prototype, object.parent && object.parent->prototype);
    const bool active = object.activeSelf && parentActive && !object.prototype && !object.dying;
    // An unchanged object ends the descent, as its children depend on the same result. A former
    // prototype goes on regardless, so that the mark is taken off its children too.
    if (active == object.activeHere && !wasPrototype) return;
    if (active != object.activeHere) changed.push_back(&object);
    object.activeHere = active;
    for (Object *child : object.children) Mark(*child, active, changed);
}

void World::Update(Component &component) {
    const Object &object = *component.object;
    if (component.IsDestroyed()) return;
    // Created runs once, when the object is first active, even if the component itself is
    // disabled. The state is worked out only afterwards, because that hook may change it.
    if (object.activeHere && !component.created) {
        component.created = true;
        Log::Guard(object.name, [&] { component.Created(); });
    }
    if (!object.activeHere) StopRoutines(component);
    const bool run = component.enabledSelf && object.activeHere && !component.dying;
    if (run == component.running) return;
    if (!run) return SwitchOff(component);
    component.running = true;
    Join(component);
    Log::Guard(object.name, [&] { component.Enabled(); });
}

void World::SwitchOff(Component &component) {
    // State and walks are settled before the hook, so an Update from within it finds nothing left
    // to do.
    component.running = false;
    Leave(component);
    Log::Guard(component.Name(), [&] { component.Disabled(); });
}

void World::Join(Component &component) {
    if (!component.firstFrameDone && !component.firstFrameQueued) {
        component.firstFrameQueued = true;
        newcomers.push_back(&component);
    }
    // Bit i of the hooks stands for walk i: a value of 5 joins walks 0 and 2.
    for (int i = 0; i < WalkCount; ++i)
        if (component.type->hooks & 1u << i) {
            component.slots[i] = int(walks[i].members.size());
            walks[i].members.push_back(&component);
        }
}

void World::Leave(Component &component) {
    for (int i = 0; i < WalkCount; ++i)
        if (component.slots[i] >= 0) {
            // The place is emptied, not erased, so that the slots of others and a walk in progress
            // stay right. A slot of -1 means not in that walk.
            walks[i].members[size_t(std::exchange(component.slots[i], -1))] = nullptr;
            ++walks[i].gaps;
        }
}

void World::Pause(bool paused) {
    // Gathered before any hook runs, because hooks may change the trees.
    std::vector<Ref<Component>> all;
    for (const Ref<Object> &root : Roots())
        for (const Ref<Component> &component : root->GetAllBelow<Component>(false)) all.push_back(component);
    for (const Ref<Component> &component : all)
        if (component && component->running) Log::Guard(component->Name(), [&] { component->AppPaused(paused); });
}

// ---- Destroying

void World::Detach(Object &object) { std::erase(object.parent ? object.parent->children : roots, &object); }

void World::Destroy(Object &object) {
    if (object.dying || object.IsDestroyed()) return;
    // Off first: routines end and the Disabled hooks run while the tree still stands.
    object.dying = true;
    if (object.activeHere) Refresh({&object});
    Detach(object);
    object.parent = nullptr;
    const std::vector<Ref<Component>> below = object.GetAllBelow<Component>();
    for (const Ref<Component> &component : below)
        // A hook may have taken something out of the tree.
        if (component && component->created && component->object->IsUnder(Ref<Object>(&object)))
            Log::Guard(component->Name(), [&] { component->Destroyed(); });
    std::vector<Component *> stillOn;
    EndLives(object, stillOn);
    // A hook that destroyed what lies above its own object left the others of its walk behind.
    for (Component *component : stillOn)
        if (component->running) SwitchOff(*component);
    buriedObjects.push_back(&object);
}

void World::Destroy(Component &component) {
    // A dying object sees to its own components, so they are not destroyed singly.
    if (component.dying || component.IsDestroyed() || component.object->dying) return;
    Object &object = *component.object;
    component.dying = true;
    Update(component);
    if (component.created) Log::Guard(object.name, [&] { component.Destroyed(); });
    // Also those that its last hook has started.
    StopRoutines(component);
    component.life.End();
    std::erase(object.components, &component);
    if (object.rect == &component) object.rect = nullptr;
    buriedComponents.push_back(&component);
}

// Ends the whole tree before any further hook runs. Components still running are only collected,
// for the caller to switch off afterwards.
void World::EndLives(Object &object, std::vector<Component *> &stillOn) {
    object.dying = true;
    object.life.End();
    for (Component *component : object.components) {
        component->life.End();
        StopRoutines(*component);
        if (component->running) stillOn.push_back(component);
    }
    for (Object *child : object.children) EndLives(*child, stillOn);
}

void World::Bury() {
    SweepRoutines();
    // Destructors may destroy further things.
    while (!buriedObjects.empty() || !buriedComponents.empty()) {
        // Each list is swapped for an empty one first, so destructors can add to it without
        // disturbing the loop.
        for (Object *object : std::exchange(buriedObjects, {})) delete object;
        for (Component *component : std::exchange(buriedComponents, {})) delete component;
    }
}

// ---- Scenes

void World::Keep(Object &object) { object.kept = true; }

void World::ChangeScene(std::string_view name, std::function<void()> between) {
    // A later call in the same frame replaces an earlier one, and an empty name cancels it.
    nextScene = name;
    betweenScenes = std::move(between);
}

// What the last hooks make goes too, in further rounds.
void World::DestroyRoots(bool keptToo) {
    constexpr int MostRounds = 100;
    const auto goes = [keptToo](const Object *root) { return root && (keptToo || !root->kept); };
    for (int round = 0; round < MostRounds; ++round) {
        for (const Ref<Object> &root : Roots())
            if (goes(root.Live())) Destroy(*root);
        Bury();
        if (std::ranges::none_of(roots, goes)) return;
    }
    // Reached only when roots remain after the last round; they are left standing.
    Log::Error((*std::ranges::find_if(roots, goes))->name + " is made again whenever it is destroyed");
}

void World::Enter(std::string_view name, const std::function<void()> &between) {
    DestroyRoots(false);
    ResetCollisionTable();
    ForgetScene();
    ++sceneChanges;
    // Runs when the old roots are gone but before the new scene is built; sceneName still holds
    // the old name.
    if (between) Log::Guard(name, between);
    sceneName = name;
    std::vector<Object *> trees = BuildScene(name);
    // All trees become roots before Refresh, so the first hook already finds the whole scene.
    for (Object *tree : trees) roots.push_back(tree);
    Refresh(trees);
}

void World::Clear() {
    ChangeScene("");
    DestroyRoots(true);
    ResetCollisionTable();
}
