// The tree of everything that is, and the stages of a frame. For the engine itself and its tests, not for games.
#pragma once

#include <string>
#include <unordered_map>
#include <vector>

#include "engine/object.h"

class World {
public:
    // The one world.
    static World &Get();

    // Runs one game frame of 1/60 s, without drawing.
    void Frame();
    // Asks for a scene at the end of this frame. `between` runs when the old one is gone.
    void ChangeScene(std::string_view name, std::function<void()> between = {});
    // Ends the running scene and builds another, at once.
    void Enter(std::string_view name, const std::function<void()> &between = {});
    // The name of the running scene.
    const std::string &SceneName() const { return sceneName; }
    // How many scenes were entered since the start.
    int SceneChanges() const { return sceneChanges; }
    // Tells all running components that the program was put aside, or is back.
    void Pause(bool paused);

    // Puts a tree under a parent, or at the root, and wakes it.
    void Place(Object *tree, Object *parent);
    // Recomputes the activity of some trees and runs the hooks that follow from it.
    void Refresh(const std::vector<Object *> &trees);
    // Takes an object out of its parent's children, or out of the roots.
    void Detach(Object &object);
    // The same tree again, asleep and without a parent; handles into the original point into the copy.
    Object *Copy(const Object &original);
    // Lets a root survive scene changes.
    void Keep(Object &object);
    // For whoever builds trees: lets an object sleep until it is placed.
    void MarkTemplate(Object &object);
    // Puts a sleeping object under another, without any hook.
    void Adopt(Object &parent, Object &child);
    // Runs the last hooks of an object and all below it, and takes it out of the tree.
    void Destroy(Object &object);
    // Runs the last hooks of one component, and takes it off its object.
    void Destroy(Component &component);
    // Frees what was destroyed; every handle to it then refuses to be reached through.
    void Bury();
    // Ends everything, for tests that start anew in one process.
    void Clear();
    // Calls PlaceChanged for whatever was moved since the last call.
    void TellMoved();

    std::vector<Object *> roots;
    // Watched objects that were moved, and how often any object got another parent.
    std::vector<Ref<Object>> moved;
    unsigned regrafts = 0;

private:
    // In the order of the first bits of ComponentClass::Hook.
    enum WalkIndex { PhysicsWalk, FrameWalk, LateWalk, WalkCount };
    struct Walk {
        std::vector<Component *> members;
        int gaps = 0;
    };
    friend class Component;
    friend class Object;

    // Sets the activity of a tree, and lists the objects whose activity has changed.
    void Mark(Object &object, bool parentActive, std::vector<Ref<Object>> &changed);
    // Brings a component's running state in line with its switches, with the hooks that this takes.
    void Update(Component &component);
    // Stops a component and calls its Disabled hook.
    void SwitchOff(Component &component);
    // Registers a component for the calls of its hooks, and queues its first frame.
    void Join(Component &component);
    // Takes a component out of the walks.
    void Leave(Component &component);
    // Destroys the roots of the scene, or all.
    void DestroyRoots(bool keptToo);
    // Calls FirstFrame for all that wait for it.
    void FirstFrames();
    // Runs the physics steps that are due.
    void PhysicsSteps();
    // Walks those that are there now; who leaves meanwhile leaves a gap, who comes waits for the next walk.
    template <class Step> void Each(int walk, Step step);
    // Calls PlaceChanged for whatever watches at and below an object.
    static void TellMoved(Object &object);
    // Nothing reaches the object and what lies below it from now on. Also says which components still have to be
    // switched off.
    static void EndLives(Object &object, std::vector<Component *> &stillOn);
    using Twins = std::unordered_map<const Entity *, Entity *>;
    // Makes the same tree again, asleep, and notes which new thing stands for which old one.
    Object *Twin(const Object &original, Twins &twins);

    Walk walks[WalkCount];
    std::vector<Ref<Component>> newcomers;
    std::vector<Object *> buriedObjects;
    std::vector<Component *> buriedComponents;
    std::string sceneName, nextScene;
    std::function<void()> betweenScenes;
    int sceneChanges = 0;
    double physicsDebt = 0;
};

// What the other parts of the engine do in a frame. World::Frame has their order.
namespace Stages {
// Takes back what clips added to the places of their objects, so that games move these from where they really are.
void Unpose();
// Hands fingers and keys to the game.
void Input();
// Hands out the replies that have come.
void Network();
// Polls the processes that open web pages.
void Pages();
// Resumes the routines whose wait is over.
void Routines();
// Runs one physics step and tells of its contacts.
void Physics(float seconds);
// Moves all tweens on.
void Tweens();
// Moves all clips on.
void Animators();
// Arranges the layouts and settles the scroll views.
void Layout();
// Everything written to the database in this frame becomes one commit.
void Commit();
}  // namespace Stages

namespace Time {
// Moves game time on by one frame.
void Advance();
// While it lives, Delta() is the physics step.
struct InPhysics {
    InPhysics();
    ~InPhysics();
};
}  // namespace Time

// Builds the objects of a scene; the roots come back asleep.
std::vector<Object *> BuildScene(std::string_view name);
// Frees the built templates; each is built again when it is next asked for.
void ForgetPrototypes();
// Lets all physics layers collide again.
void ResetCollisionTable();
// Ends all routines and delayed calls of a component.
void StopRoutines(Component &owner);
// Frees the routines that have ended.
void SweepRoutines();
