/*
 * Gathers the scene's word buttons, deals characters to them and passes the board's news on to the
 * display. The static functions go through `instance` and quietly do nothing when there is none,
 * while the look of progress, level and powers is left to the subclass behind the virtual Show
 * functions. Created has to run first, because dealing, marking and resetting work on the buttons
 * and home places that it notes.
 */
#include "defence/board/BoardHud.h"

#include <algorithm>

#include "defence/CourtLink.h"
#include "engine/draw.h"
#include "engine/time.h"

namespace Orvane::Game::Lumbrell {

namespace {

// Where an anchor is, or zero.
Vec3 PlaceOf(const Ref<Object> &anchor) { return anchor ? anchor->Position() : Vec3{}; }

// The unmarked buttons of this step that have a character.
std::vector<Ref<DragingButton>> Unmarked(const std::string &character) {
    // The callers that mark or ring by character have no check of their own, so without a display
    // they get an empty list here.
    if (!BoardHud::Get()) return {};
    std::vector<Ref<DragingButton>> buttons;
    for (const Ref<DragingButton> &button : BoardHud::Get()->dragings)
        if (button->activated && button->characterText == character && !button->isShowHintView)
            buttons.push_back(button);
    return buttons;
}

}  // namespace

void BoardHud::Created() {
    SceneSingleton::Created();
    dragings = object->GetAllBelow<DragingButton>();
    for (const Ref<DragingButton> &button : dragings) {
        // The size before the push is the slot, so `index` finds this button's home in
        // `_vector3s`: the third button gets 2.
        button->index = int(_vector3s.size());
        _vector3s.push_back(button->object->LocalPosition());
    }
}

// ---- Word buttons

void BoardHud::BindDragings(std::vector<IdiomData> &words, bool isRandom) {
    if (!instance || words.empty()) return OnHintView();
    for (const Ref<DragingButton> &button : instance->dragings) {
        // The list shrinks as it is dealt: with three words for five buttons, the last two are
        // left deactivated and hidden. Words left over stay with the caller.
        button->activated = !words.empty();
        button->SetActive(false);
        if (words.empty()) continue;
        const auto word = words.begin() + (isRandom ? Random::Range(0, int(words.size())) : 0);
        button->BindIdiom(*word);
        words.erase(word);
    }
}

void BoardHud::ResetButtonPos(const Ref<DragingButton> &button) {
    if (!instance) return;
    if (button) {
        // The cast turns a negative index into a huge one, so a single comparison turns away both
        // ends.
        if (size_t(button->index) < instance->_vector3s.size())
            button->object->SetLocalPosition(instance->_vector3s[size_t(button->index)]);
        return;
    }
    for (const Ref<DragingButton> &dealt : instance->dragings)
        if (dealt->activated) dealt->BindWord(dealt->characterText);
}

void BoardHud::OnHintView() {
    if (!instance) return;
    for (const Ref<DragingButton> &button : instance->dragings) button->OnShowHintView();
}

void BoardHud::OnHintView(const std::map<int, std::string> &hints) {
    // Gathered anew for each hint, so a button whose `isShowHintView` is set by then drops out,
    // and two hints of one character can mark two buttons.
    for (const auto &[slot, character] : hints)
        if (const auto buttons = Unmarked(character); !buttons.empty()) buttons.front()->OnShowHintView();
}

void BoardHud::PointOut(const std::string &character, Colour colour) {
    for (const Ref<DragingButton> &button : Unmarked(character))
        if (!button->ring->object->IsActiveSelf() || button->ring->colour == colour) return button->Beckon(colour);
}

// ---- News from the board

void BoardHud::Progress() {
    if (instance) instance->ShowProgress();
}

void BoardHud::ShowTips(const std::string &words) {
    if (!instance) return;
    // Stored before ShowLevel, so that the subclass can already read it there.
    instance->hintWords = words;
    instance->ShowLevel();
}

void BoardHud::DisplayNatureAbility() {
    if (instance) instance->ShowPowers();
}

void BoardHud::ShowAreasTips(const std::string &words) {
    if (instance && instance->areas_info) instance->areas_info->text = words;
}

void BoardHud::Info(const std::string &msg) {
    if (instance && instance->info) instance->info->text = msg;
}

void BoardHud::AddLandPlace(const Ref<Object> &item) {
    if (instance && instance->landPlaceContent) item->SetParent(instance->landPlaceContent);
}

// ---- Places

Vec3 BoardHud::GetGoldPos(bool isWorld) {
    if (!instance || !instance->goldPos) return {};
    const Vec3 place = instance->goldPos->Position();
    return isWorld ? Vec3(Camera::CanvasToWorld(place)) : place;
}

Vec3 BoardHud::CropPos() { return instance ? PlaceOf(instance->cropPos) : Vec3{}; }
Vec3 BoardHud::BagPos() { return instance ? PlaceOf(instance->bagPos) : Vec3{}; }
Vec3 BoardHud::GetInfoPosition() { return instance && instance->info ? instance->info->Position() : Vec3{}; }

void BoardHud::OnSelected(const Ref<Object> &trans) {
    if (!selected) return;
    selected->SetParent({});
    selected->SetPosition(trans->Position());
    trans->SetActive(false);
}

void BoardHud::OnHome() { Defence::GoHome(); }

}  // namespace Orvane::Game::Lumbrell
