// The tree of everything that is, and the stages of a frame. For the engine itself and its tests, not for games.
#pragma once

#include <string>
#include <unordered_map>
#include <vector>

#include "engine/object.h"

class World {
public:
    static World &Get();

    // Runs one game frame of 1/60 s, without drawing.
    void Frame();
    // Asks for a scene at the end of this frame; Enter does it at once. `between` runs when the old one is gone.
    void ChangeScene(std::string_view name, std::function<void()> between = {});
    void Enter(std::string_view name, const std::function<void()> &between = {});
    const std::string &SceneName() const { return sceneName; }
    // How many scenes were entered since the start.
    int SceneChanges() const { return sceneChanges; }
    void Pause(bool paused);

    // Puts a tree under a parent, or at the root, and wakes it.
    void Place(Object *tree, Object *parent);
    // Recomputes the activity of some trees and runs the hooks that follow from it.
    void Refresh(const std::vector<Object *> &trees);
    void Detach(Object &object);
    // The same tree again, asleep and without a parent; handles into the original point into the copy.
    Object *Copy(const Object &original);
    void Keep(Object &object);
    // For whoever builds trees: an object that sleeps until it is placed, and its children.
    void MarkTemplate(Object &object);
    void Adopt(Object &parent, Object &child);
    void Destroy(Object &object);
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

    void Mark(Object &object, bool parentActive, std::vector<Ref<Object>> &changed);
    void Update(Component &component);
    void SwitchOff(Component &component);
    void Join(Component &component);
    void Leave(Component &component);
    void DestroyRoots(bool keptToo);
    void FirstFrames();
    void PhysicsSteps();
    template <class Step> void Each(int walk, Step step);
    static void TellMoved(Object &object);
    static void EndLives(Object &object, std::vector<Component *> &stillOn);
    using Twins = std::unordered_map<const Entity *, Entity *>;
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
void Input();
void Network();
// Polls the processes that open web pages.
void Pages();
void Routines();
void Physics(float seconds);
void Tweens();
void Animators();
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
