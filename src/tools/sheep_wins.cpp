// Prints how often the careful player wins each shipped tile board: sheep_wins [deals] [seed].
#include <cstdio>

#include "engine/database.h"
#include "engine/resources.h"
#include "engine/time.h"
#include "minigames/sheep/CarefulPlayer.h"
#include "minigames/sheep/Faces.h"
#include "tools/common/Arguments.h"

using namespace Orvane::Game::Lumbrell::DidodIv;

namespace {

// How many of so many deals of these cards are won.
int Wins(const std::vector<CardSpot> &cards, int deals) {
    CarefulPlayer player(cards);
    int wins = 0;
    for (int deal = 0; deal < deals; ++deal) wins += player.Play(DealInThrees(cards.size())).won;
    return wins;
}

}  // namespace

int main(int count, char **words) {
    const Arguments arguments(count, words, "sheep_wins [DEALS [SEED]]");
    const int deals = arguments.Number(0, 1000);
    Random::Seed(uint64_t(arguments.Number(1, 1, 0)));
    Database db(":memory:");
    db.RunAlone("ATTACH ? AS shipped", {Resources::BuildPath("game.db")});
    std::puts("level\tshape\tlayers\tcards\twon");
    for (const auto &row : db.Rows("SELECT lv, info, layer, place_datas FROM shipped.SheepLevel ORDER BY lv")) {
        const std::vector<CardSpot> cards = CardsOf(row[3]);
        std::printf("%s\t%s\t%s\t%zu\t%.0f%%\n", row[0].c_str(), row[1].c_str(), row[2].c_str(), cards.size(),
                    100.0 * Wins(cards, deals) / deals);
    }
}
