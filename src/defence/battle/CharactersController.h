// The chain of idioms in a battle, and the battle's answers to the board.
#pragma once

#include "defence/board/chain/IdiomBoard.h"
#include "empire/army/DefenseLevel.h"

namespace Orvane::Game::Lumbrell::Defence {

class CharactersController : public IdiomBoard {
public:
    // The scene's, or nothing.
    static Ref<CharactersController> Get() { return dynamic_cast<CharactersController *>(instance.Live()); }
    // Lays the level's first idiom. The budget of hints is what the challenge has left.
    void IdiomsStart(const DefenseLevel &level, const DefenceLevelIdiom &idiom);

    // ---- What the board asks
    bool OnSelected(const Ref<DragingButton> &button, CharacterActionType act) override;
    void AddMapNode(BoardCell key, const Ref<BaseBlock> &tile) override;
    void RemoveMapNode(BoardCell key, const Ref<Character> &tile) override;
    Ref<Object> GateAt(BoardCell key) override;
    void TerritoryGrown(bool onSuccess) override;
    bool TapsAllowed() override;

protected:
    // ---- What the chain asks
    bool IsFinishedIdiom() const override { return DefenseLevel::IsFinishedIdiom(); }
    bool IsFirstLevel() const override { return DefenseLevel::DefCurrentLevelId == 1; }
    std::vector<Idiom> Candidates(int group, const std::string &link, const std::vector<int> &used) override;
    bool Allows(BoardCell cell) const override;
    void OnSuccess(const Idiom &idiom, const Tiles &tiles) override;
    void OnDeadEnd() override;

private:
    // Throws the characters of a solved idiom, or stores them as energy while nobody attacks.
    void PlayBombAnim(const Tiles &tiles);
    // Throws them. Those of the last idiom bring the camp down.
    void PlayCharacterBomb(const Tiles &tiles);
    // Brings the camera back from a target to the link, or to the king when the chain is complete.
    void MoveCamera(Vec3 target, float time);
};

}  // namespace Orvane::Game::Lumbrell::Defence
