// The game of chaining idioms, which the defence and the challenge both play.
//
// From the link character, the "dragon", three explorer cells open in each free direction. The player fills those of
// one direction. If they spell a candidate with the link, they become tiles and their far end is the next link.
#pragma once

#include <string>
#include <vector>

#include "data/idioms/DefenceLevelIdiom.h"
#include "defence/board/BoardMode.h"
#include "defence/board/chain/Character.h"

namespace Orvane::Game::Lumbrell {

class IdiomBoard : public BoardMode {
public:
    using Tiles = std::vector<Ref<Character>>;

    // The scene's, or nothing.
    static Ref<IdiomBoard> Get() { return dynamic_cast<IdiomBoard *>(instance.Live()); }
    // Forgets the chain; its tiles stay in the scene.
    void Reset();

    // The link character's tile.
    Ref<Character> Dragon() const { return chain._dragon; }
    // Where that stands.
    Vec3 GetDragonPosition() const { return chain._dragon ? chain._dragon->Position() : Vec3{}; }
    // The open cells, direction by direction and the nearest first.
    const Tiles &Explorers() const { return chain._explorerList; }
    // The open cell under a point of the world, or nothing.
    Ref<Character> IsBound(Vec2 point) const;
    // Lets every empty open cell show its hint.
    void ShowExploerHints();
    // Rings the open cells that a candidate still lacks, and the buttons with their characters, in one colour.
    void PointOut(const Idiom &candidate);

    // ---- What the board asks
    std::optional<std::string> HintFor(DirectionType direction, int slot) override;
    bool IsHasEplorer(int x, int y) override { return bool(IsBound({float(x), float(y)})); }
    bool OnSelected(const Ref<DragingButton> &button, CharacterActionType act) override;
    void CleanQAError() override;
    void SelectSames(const std::set<int> &idiomIds) override;

protected:
    // Lays the first idiom in a column, or in a row, and opens the first step.
    void Start(const DefenceLevelIdiom &first, int idiomId, int line, bool horizontal);
    // Opens the step after a solved idiom.
    void Continue();
    // Lets a spark run over the tiles of a solved idiom.
    static void RunMissile(const Tiles &tiles);

    // ---- What a mode decides
    // Whether enough idioms are chained.
    virtual bool IsFinishedIdiom() const = 0;
    // A first level gives fixed hints and deals its buttons in order.
    virtual bool IsFirstLevel() const = 0;
    // The idioms that can follow the link character at a step.
    virtual std::vector<Idiom> Candidates(int group, const std::string &link, const std::vector<int> &used) = 0;
    // Whether the chain may grow onto a free cell.
    virtual bool Allows(BoardCell) const { return true; }
    // An idiom is solved, with its three new tiles and the old link. The mode books it and calls `Continue`.
    virtual void OnSuccess(const Idiom &idiom, const Tiles &tiles) = 0;
    // An answer was wrong and is marked.
    virtual void OnError() {}
    // No idiom can follow, or there is no room for one.
    virtual void OnDeadEnd() = 0;

private:
    // Finds the candidates of the next step and deals their characters.
    void GetIdiomOptions();
    // Opens the explorer cells of the directions that a candidate fits, and chooses their hints.
    void Exploring();
    // Opens the three cells of a direction if all of them are free.
    bool Open(DirectionType direction);
    // Destroys the explorer cells of all other directions.
    void KeepExplorers(const std::vector<DirectionType> &directions);
    // The cell that a button is meant for, or nothing.
    Ref<Character> TargetOf(const Ref<DragingButton> &button, CharacterActionType act);
    // Lets the first empty cell wait for a click; false when all are filled.
    bool WaitForNext();
    // Compares the filled cells with the candidates and acts on it; true for a right answer.
    bool Judge();
    // Makes the filled cells tiles of an idiom.
    void Accept(const Idiom &idiom);

    struct Chain {
        Tiles _explorerList;
        // The tiles that are highlighted: those of the last idiom, and those of one that was tapped.
        Tiles _preList, _listCharactersTemp;
        std::vector<Idiom> _idiomsSelected;
        std::vector<int> _idiomIdsUsed;
        Ref<Character> _dragon;
        // The step whose candidates come next.
        int _group_id = 0;
    } chain;
};

}  // namespace Orvane::Game::Lumbrell
