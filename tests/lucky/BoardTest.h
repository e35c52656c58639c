// The fixture of the board's tests: a level with the whole catalogue, no views, and spins that land as they are laid.
#pragma once

#include <map>
#include <string>
#include <vector>

#include "lucky/board/BoardView.h"
#include "lucky/board/SymbolController.h"
#include "support/SceneTest.h"

namespace Orvane::Game::Lumbrell::Lucky {

// A view that notes what it is asked for and closes every dialog at once.
class Onlooker : public Component, public BoardView {
public:
    // Fills the table of dialogs.
    void Created() override;
    // Notes the factor on the chances of better offers.
    void DebugInfo(const std::string &line) override;
    // Notes the gold that is said to be still to come.
    void ShowPending(PropType type, int amount) override;

    std::vector<PopDialogType> asked;
    bool isLucky = false;
    int pendingGold = 0;
};

class BoardTest : public SceneTest {
protected:
    using Texts = std::map<PropType, std::string>;
    // In pictures: S is the symbol under test, l earns 1, p earns 2, a earns 4, d is a die and r an arrow.
    static constexpr PropType Subject = PropType::PeopleNeighbor, Leaf = PropType::PlantLeaf_SN,
                              Apple = PropType::PlantApple_SR;
    // The item under test.
    static constexpr PropType Vase = PropType::ItemHuaPing;

    // Stores a player and the first level.
    BoardTest();

    // Starts a run with nothing owned, in which these types have other texts; with `isPlain` all others have none.
    void Begin(const Texts &texts = {}, bool isPlain = false);
    // Puts a new owned symbol into a cell.
    static SymbolController::Symbol Put(PropType type, int x, int y);
    // Puts the symbols of a picture, whose rows are parted by "/".
    static void Lay(std::string_view picture);
    // Starts a spin in which every symbol stays in its cell and no rent falls due.
    static void StartSpin();
    // Plays such a spin to its end.
    static void Spin();
    // Runs until the next spin may begin and all gold has arrived.
    static void Settle();
    // Does once each of the things between spins that items answer.
    static void PlayEvents();
    // The owned symbols as sorted letters, and words for all else that rules can bring about.
    std::string Survivors(int spins) const;

    Ref<Onlooker> onlooker;
};

}  // namespace Orvane::Game::Lumbrell::Lucky
