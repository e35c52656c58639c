// The rewards that all modes leave for the start screen to pay.
#include "app/platform/LocalServer.h"
#include "data/purse/UnclaimedReward.h"
#include "defence/board/Spoils.h"
#include "engine/game.h"
#include "engine/log.h"
#include "hero/ui/RunReport.h"
#include "miner/core/PassReward.h"
#include "support/SceneTest.h"
#include "tools/tour/Road.h"

namespace {

using namespace Orvane::Game::Lumbrell;

class UnclaimedRewards : public SceneTest {
protected:
    void SetUp() override { Road::Begin(); }
    void TearDown() override { LocalServer::Stop(); }
};

TEST_F(UnclaimedRewards, ThatCannotBeReadAreLoggedAndNotCalledPaid) {
    for (const char *payer : {Defence::Spoils::Payer, Hero::RunReport::Payer, Miner::PassReward::Payer}) {
        SCOPED_TRACE(payer);
        // Taken anew for each payer, so that errors from earlier rounds do not count.
        const int errors = Log::Errors();
        // The text breaks off inside a key, so it cannot be parsed as JSON.
        UnclaimedReward::Keep(payer, "{\"gol");
        UnclaimedReward::PayAll();
        RunSeconds(0.5);
        // Exactly one more: a broken reward that stayed kept and was logged again in the next
        // round would make it two.
        EXPECT_EQ(Log::Errors(), errors + 1);
        EXPECT_NO_THROW(Road::Walk({"expect no text 已入国库"}));
    }
    EXPECT_TRUE(Logged("cannot be read"));
}

}  // namespace
