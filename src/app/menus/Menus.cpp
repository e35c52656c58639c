/*
 * Keeps actions, pre-loaders and props under names, so that a menu needs only the name of what it
 * starts. Entries come in through Enter and are found by FindNamed. Do, RunPreLoader and UseProp
 * report a missing name through SayMissing, while Has stays silent.
 */
#include "app/menus/Menus.h"

#include <map>

#include "engine/log.h"
#include "foundation/ui/Loading.h"
#include "foundation/ui/Toast.h"
#include "foundation/ui/ToastEx.h"
#include "foundation/util/PlayerPrefsUtils.h"

namespace Orvane::Game::Lumbrell::Menus {

namespace {

// Filled before main begins too, so each is made when it is first needed.
template <class T> std::map<std::string, T, std::less<>> &All() {
    // One map for each T, so an action, a pre-loader and a prop may share a name.
    static std::map<std::string, T, std::less<>> all;
    return all;
}

// What was entered under a name, or nothing.
template <class T> const T *FindNamed(std::string_view name) {
    const auto found = All<T>().find(name);
    return found == All<T>().end() ? nullptr : &found->second;
}

// Registers something under a name that must be free.
template <class T> void Enter(std::string_view name, T entry) {
    // emplace changes nothing when the name is taken, so the first entry stays and the second is
    // only logged.
    if (!All<T>().emplace(name, std::move(entry)).second)
        Log::Error("two menu actions are called " + std::string(name));
}

}  // namespace

void Add(std::string_view name, Action action) { Enter(name, std::move(action)); }
void AddPreLoader(std::string_view name, PreLoader preLoader) { Enter(name, std::move(preLoader)); }
void AddProp(std::string_view name, Prop prop) { Enter(name, std::move(prop)); }

bool Has(std::string_view name) { return FindNamed<Action>(name); }

bool Do(std::string_view name) {
    const Action *action = FindNamed<Action>(name);
    if (action) (*action)();
    else SayMissing(name);
    return action;
}

void SayMissing(std::string_view name) {
    Log::Error("nothing to open is called " + std::string(name));
    Loading::Hide();
}

// True says only that the pre-loader was started; its outcome comes through done, which is dropped
// uncalled when the name is missing.
bool RunPreLoader(std::string_view name, std::function<void(PreLoadStatusType)> done) {
    const PreLoader *preLoader = FindNamed<PreLoader>(name);
    if (preLoader) (*preLoader)(std::move(done));
    else SayMissing(name);
    return preLoader;
}

bool UseProp(std::string_view name) {
    const Prop *prop = FindNamed<Prop>(name);
    if (!prop) {
        SayMissing(name);
        return false;
    }
    // A stock of 0 ends here with nothing taken; from 1 on, use runs before effect.
    if (prop->stock() < 1) {
        ToastEx::Show("没有该项目道具！", 2);
        return false;
    }
    prop->use();
    prop->effect();
    return true;
}

bool ConsentTicked() {
    if (EmpUserHelper::IsSelect()) return true;
    Toast::Show("请阅读并勾选用户协议与隐私政策!", 2);
    return false;
}

}  // namespace Orvane::Game::Lumbrell::Menus
