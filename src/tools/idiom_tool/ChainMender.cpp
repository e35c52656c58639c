/*
 * Rebuilds an idiom chain by depth-first search with backtracking. The constructor records where
 * the old idioms stood; Mended then settles the root fork, and Settle recurses through both
 * characters that an offer hands on, trying the cheapest offers first. The chosen offers collect
 * in settled, which Candidates also reads to keep an idiom from appearing twice. Only when the
 * search has succeeded does Mended walk the settled forks and write rows.
 */
#include "tools/idiom_tool/ChainMender.h"

#include <algorithm>
#include <stdexcept>

#include "data/DBController.h"
#include "data/authoring/SqliteHelper.h"
#include "engine/format.h"

namespace Orvane::Game::Lumbrell {

// Rows must be in step order, since the last one sets the depth. An empty list throws at
// rows.at(0), before back() is reached.
ChainMender::ChainMender(const Rows &rows) : opening(rows.at(0)), lastStep(rows.back().group_id) {
    for (const DefenceLevelIdiom &row : rows) {
        oldForks.emplace(row.group_id, row.dragon);
        oldPlaces[row.idiom_id] = {row.group_id, row.dragon};
    }
}

ChainMender::Rows ChainMender::Mended() {
    std::vector<Fork> forks{{1, Utf8::Characters(opening.word).back()}};
    if (!Settle(forks[0])) throw std::runtime_error(Format("level {0} has to be made anew", opening.level_id));
    Rows rows{opening};
    for (size_t i = 0; i < forks.size(); ++i) {
        // A copy, because push_back below may move the vector's elements.
        const Fork fork = forks[i];
        for (const int type : {1, 4}) {
            const Idiom &idiom = type == 1 ? settled.at(fork).starting : settled.at(fork).ending;
            DefenceLevelIdiom &row = rows.emplace_back();
            row.word = idiom.word;
            row.idiom_id = idiom.id;
            row.group_id = fork.first;
            row.dragon = fork.second;
            row.type = type;
            const Fork next{fork.first + 1, type == 1 ? idiom.w4 : idiom.w1};
            // Two idioms may hand on the same character; they then share one fork, which is
            // written once.
            if (next.first <= lastStep && std::ranges::count(forks, next) == 0) forks.push_back(next);
        }
    }
    return rows;
}

bool ChainMender::Settle(const Fork &fork) {
    if (fork.first > lastStep || settled.contains(fork)) return true;
    if (deadEnds.contains(fork)) return false;
    const std::map<Fork, Offer> before = settled;
    for (const Offer &offer : OffersFor(fork)) {
        // Entered before the recursion, so that deeper forks see these two idioms as taken.
        settled[fork] = offer;
        if (Settle({fork.first + 1, offer.starting.w4}) && Settle({fork.first + 1, offer.ending.w1})) return true;
        // Also drops what the first branch settled before the second one failed.
        settled = before;
    }
    deadEnds.insert(fork);
    return false;
}

std::vector<ChainMender::Offer> ChainMender::OffersFor(const Fork &fork) const {
    std::vector<Offer> offers;
    const std::vector<Idiom> endings = Candidates(fork, 4);
    for (const Idiom &starting : Candidates(fork, 1))
        for (const Idiom &ending : endings)
            if (starting.id != ending.id && !SqliteHelper::IsAmbiguous(starting, ending))
                offers.push_back({starting, ending});
    // A new idiom costs little; one that hands on a new character needs a whole new branch.
    const auto cost = [&](const Idiom &idiom, const std::string &handedOn) {
        constexpr int NewBranch = 3;
        if (oldPlaces.contains(idiom.id)) return 0;
        return fork.first == lastStep || oldForks.contains({fork.first + 1, handedOn}) ? 1 : NewBranch;
    };
    // A kept idiom beside a new one that opens a branch costs 0 + 3. Ties stay in order of focus,
    // the starting idiom's first.
    std::ranges::stable_sort(offers, {}, [&](const Offer &offer) {
        return cost(offer.starting, offer.starting.w4) + cost(offer.ending, offer.ending.w1);
    });
    return offers;
}

std::vector<Idiom> ChainMender::Candidates(const Fork &fork, int type) const {
    std::vector<Idiom> idioms = DBController::DB().List<Idiom>(
        Format("SELECT * FROM idioms WHERE w{0} = ? AND focus >= ? AND [explain] <> '' ORDER BY focus DESC", type),
        fork.second, Idiom::Presentable);
    std::set<int> taken;
    for (const auto &[place, offer] : settled) taken.insert({offer.starting.id, offer.ending.id});
    // An old idiom may return only to its own fork.
    std::erase_if(idioms, [&](const Idiom &idiom) {
        return taken.contains(idiom.id) || (oldPlaces.contains(idiom.id) && oldPlaces.at(idiom.id) != fork);
    });
    return idioms;
}

}  // namespace Orvane::Game::Lumbrell
