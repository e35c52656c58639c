// What the displays of the defence and of the challenge share: the word buttons and the counters' places.
#pragma once

#include <map>
#include <string>
#include <vector>

#include "defence/board/chain/DragingButton.h"
#include "foundation/ui/SceneSingleton.h"

namespace Orvane::Game::Lumbrell {

// The board calls the static functions, which do nothing in a scene without a display.
class BoardHud : public SceneSingleton<BoardHud> {
public:
    // Finds the word buttons and notes where they are at home.
    void Created() override;

    // ---- Word buttons
    // Deals characters to the buttons and takes them from the list; without any, every button shows its mark.
    static void BindDragings(std::vector<IdiomData> &words, bool isRandom);
    // Puts a button back into its slot; without one, shows all that were dealt again, unmarked.
    static void ResetButtonPos(const Ref<DragingButton> &button);
    // Marks every button.
    static void OnHintView();
    // Marks one button for each character that the board shows as a hint.
    static void OnHintView(const std::map<int, std::string> &hints);
    // Rings a button with this character in a colour, unless all of them have a ring of another.
    static void PointOut(const std::string &character, Colour colour);

    // ---- News from the board
    // An idiom was solved, or the chain has begun.
    static void Progress();
    // The candidates of a step were chosen.
    static void ShowTips(const std::string &words);
    // The stock of powers has changed.
    static void DisplayNatureAbility();
    // Writes the line of progress.
    static void ShowAreasTips(const std::string &words);
    // Writes the line of information.
    static void Info(const std::string &msg);
    // Keeps a placement spot with the others.
    static void AddLandPlace(const Ref<Object> &item);

    // ---- Places on the canvas; zero where there is none
    // The gold counter, also as a point of the world.
    static Vec3 GetGoldPos(bool isWorld);
    // The food counter.
    static Vec3 CropPos();
    // The bag.
    static Vec3 BagPos();
    // The line of information.
    static Vec3 GetInfoPosition();

    // Moves the marker onto an object, which it replaces.
    void OnSelected(const Ref<Object> &trans);
    // Leaves the game.
    void OnHome();

    // All word buttons below it, in the order of their slots. They must not stand in a layout.
    std::vector<Ref<DragingButton>> dragings;
    Ref<Object> selected, goldPos, cropPos, bagPos;
    // A node of the world.
    Ref<Object> landPlaceContent;
    Ref<Text> areas_info, info;
    std::string hintWords;

    FIELDS(selected, goldPos, cropPos, bagPos, landPlaceContent, areas_info, info)
    METHODS(OnHome)

protected:
    // Shows how many idioms are solved.
    virtual void ShowProgress() = 0;
    // Shows the level's number.
    virtual void ShowLevel() = 0;
    // Shows the stock of powers.
    virtual void ShowPowers() {}

private:
    std::vector<Vec3> _vector3s;
};

}  // namespace Orvane::Game::Lumbrell
