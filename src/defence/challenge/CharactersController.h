// The chain of the challenge: idioms from the dictionary, on farmland. Each pays gold, and one mistake ends it.
#pragma once

#include "defence/board/chain/IdiomBoard.h"

namespace Orvane::Game::Lumbrell::Challenge {

class CharactersController : public IdiomBoard {
public:
    // The scene's, or nothing.
    static Ref<CharactersController> Get() { return dynamic_cast<CharactersController *>(instance.Live()); }
    // Lays the first idiom.
    void IdiomsStart(const DefenceLevelIdiom &idiom);

    // ---- What the board asks
    bool IsFarmland() const override { return true; }
    void CropGathered(float food) override;

protected:
    // ---- What the chain asks
    bool IsFinishedIdiom() const override;
    bool IsFirstLevel() const override;
    std::vector<Idiom> Candidates(int group, const std::string &link, const std::vector<int> &used) override;
    void OnSuccess(const Idiom &idiom, const Tiles &tiles) override;
    void OnError() override;
    void OnDeadEnd() override;

private:
    // Pays and shows the gold of a solved idiom's tiles.
    void PlayRewardAnim(const Tiles &tiles);
};

}  // namespace Orvane::Game::Lumbrell::Challenge
