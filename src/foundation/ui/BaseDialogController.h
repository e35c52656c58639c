// The bases of dialogs, list cells and screen controllers.
#pragma once

#include <string_view>

#include "engine/animator.h"
#include "engine/object.h"

namespace Orvane::Game::Lumbrell {

// A dialog is made from its template at first need and stands under the scene's "Canvas". Showing it pauses the court's
// status and freezes the touch camera; closing resumes both. What stands still behind it in other modes depends on the
// base that it derives from (src/foundation/README.md). This base counts no dialogs: closing one of two resumes.
class BaseDialogController : public Component {
public:
    // Opens the dialog and calls PauseGame.
    virtual void Show();
    // Hides it and calls ResumeGame.
    virtual void OnClose();
    // Dialogs move on unscaled time, so that they go on while the game stands still.
    virtual void PlayAnimator(std::string_view trigger, float speed);
    virtual void OnGet() {}
    // Puts the animator on unscaled time.
    void FirstFrame() override;

    // The dialog itself while it lives, else a new one from the template, under the canvas or at the scene's root.
    // Without a template there is none.
    static Ref<BaseDialogController> InitBase(const Ref<BaseDialogController> &instance, std::string_view path);
    static Ref<BaseDialogController> InitBaseToSence(const Ref<BaseDialogController> &instance, std::string_view path);
    // A copy of a template.
    static Ref<Object> GetObj(std::string_view path) { return Instantiate(path); }

    // Whether any dialog is open.
    static bool IsDialogShowed();
    // Closes every open dialog; false when there was none.
    static bool OnExitDialog();
    // Destroys the first 258 children at most.
    static void DestoryChilds(const Ref<Object> &container);

    Ref<Animator> animator;

    FIELDS(animator)
    METHODS(OnClose)

protected:
    // What showing and closing do to the running game: by default, to the court's status.
    virtual void PauseGame();
    virtual void ResumeGame();
};

// The lazily made dialog of a class: Get() makes it from the template that the class names in `Template`.
//
//     class HelpController : public Dialog<HelpController> {
//     public:
//         static constexpr std::string_view Template = "HelpController";
template <class T, class Base = BaseDialogController> class Dialog : public Base {
public:
    // The dialog, made at first need.
    static Ref<T> Get() {
        if (!instance)
            if (const Ref<BaseDialogController> made = Base::InitBase({}, T::Template))
                instance = dynamic_cast<T *>(made.Live());
        return instance;
    }
    // The dialog if there is one; never makes it.
    static Ref<T> Current() { return instance; }
    // One that a scene brings along registers itself.
    void Created() override { instance = static_cast<T *>(this); }

protected:
    static inline Ref<T> instance;
};

// Makes closing destroy a dialog, so that the next one starts from its template:
//
//     class HelpController : public DestroyOnClose<Dialog<HelpController>> {
template <class Base> class DestroyOnClose : public Base {
public:
    // Closes the dialog and destroys it.
    void OnClose() override {
        Base::OnClose();
        Destroy(this->object);
    }
};

// A list cell.
class BaseItemView : public Component {
public:
    // Fires a trigger of the cell's animator, if it has one.
    virtual void PlayAnimator(std::string_view trigger, float speed);
    // Puts the animator on unscaled time.
    void FirstFrame() override;
    // Its place among its parent's children, from 0.
    int Id() const { return object->SiblingIndex(); }

    int index = 0;
    Ref<Animator> animator;

    FIELDS(index, animator)
};

// A part of a screen that is shown and hidden without pausing anything.
class BaseController : public Component {
public:
    // Switches it on.
    virtual void Show() { object->SetActive(true); }
    // Switches it off.
    virtual void OnClose() { object->SetActive(false); }
    virtual void OnGet() {}

    // The controller itself while it lives, else a new one from the template, at the scene's root.
    static Ref<BaseController> InitBase(const Ref<BaseController> &instance, std::string_view path);
    // The dialog itself while it lives, else a new one from the template, at the scene's root.
    static Ref<BaseDialogController> InitBaseToSence(const Ref<BaseDialogController> &instance, std::string_view path) {
        return BaseDialogController::InitBaseToSence(instance, path);
    }
    // A copy of a template.
    static Ref<Object> GetObj(std::string_view path) { return Instantiate(path); }
    // Destroys all children.
    static void DestoryChilds(const Ref<Object> &container);

    METHODS(OnClose)
};

}  // namespace Orvane::Game::Lumbrell
