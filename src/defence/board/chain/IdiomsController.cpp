/*
 * Picks the idioms that can follow the link character and decides which of their characters are
 * given away. A selector draws from the level's text or the dictionary and passes its list through
 * `Offer`, which stores copies as `idiom_w1` and `idiom_w4`. The hint functions then work on those
 * two shared copies and not on the returned list, so a selection has to come first. Each new
 * selection replaces both copies and with them their hints. The last functions only read or count
 * idioms in the database.
 */
#include "defence/board/chain/IdiomsController.h"

#include <algorithm>

#include "data/idioms/DefenceLevelIdiom.h"
#include "defence/board/BoardHud.h"
#include "defence/board/chain/IdiomBoard.h"
#include "empire/Db.h"
#include "empire/army/DefenseLevel.h"
#include "engine/format.h"
#include "engine/json.h"
#include "engine/time.h"
#include "foundation/util/AppConstant.h"
#include "foundation/util/CallIfThere.h"

namespace Orvane::Game::Lumbrell::Defence::IdiomsController {

namespace {

constexpr size_t OpenSlots = 3;

// Makes these idioms the candidates of the step.
std::vector<Idiom> Offer(std::vector<Idiom> idioms) {
    // Both are cleared first, so that an end without a new candidate does not keep that of the
    // step before.
    idiom_w1.reset();
    idiom_w4.reset();
    std::string words;
    for (Idiom &idiom : idioms) {
        // Set before the copy below, so that `RevealNext` starts afresh with each step.
        idiom.hint_index = -1;
        words += Format(" [{0}] ", idiom.word);
        if (idiom.type != StartsWithLink && idiom.type != EndsWithLink) continue;
        const bool starts = idiom.type == StartsWithLink;
        // The three characters to place: of ABCD, a starting idiom leaves BCD and an ending one
        // ABC. If several idioms share a type, the last one becomes the candidate.
        idiom.word_available = Utf8::Cut(idiom.word, starts ? 1 : 0, OpenSlots);
        (starts ? idiom_w1 : idiom_w4) = idiom;
    }
    BoardHud::ShowTips(words);
    return idioms;
}

// The best known idioms that have a character at one end and are not used yet.
std::vector<Idiom> BestKnown(int type, const std::string &word, const std::vector<int> &ids_used, int limit) {
    const std::string end = type == StartsWithLink ? "w1" : "w4";
    // The used ids go in as one JSON array, so a list of any length needs a single placeholder.
    // Only the column name is joined into the text, and it is one of two constants.
    return Db().List<Idiom>("SELECT * FROM idioms WHERE " + end +
                                " = ? AND id NOT IN (SELECT value FROM json_each(?)) ORDER BY focus DESC LIMIT ?",
                            word, Json::Write(ids_used), limit);
}

// Marks the buttons of the hints and drops the directions without a candidate; true when any is left.
bool ShowHints(Directions &directions) {
    if (idiom_w1) BoardHud::OnHintView(idiom_w1->HintWords());
    if (idiom_w4) BoardHud::OnHintView(idiom_w4->HintWords());
    // Runs after the hints are set, and shortens the caller's own list.
    std::erase_if(directions, [](DirectionType direction) { return !CandidateFor(direction); });
    return !directions.empty();
}

// How many hints the starting and the ending candidate get.
std::pair<int, int> HintCounts(int budget) {
    switch (budget) {
    case 1: return {1, 0};
    case 2: return {1, 1};
    // Six draws in ten give the ending candidate the second hint. The shares are fixed beforehand,
    // so that of a missing candidate is not passed to the other.
    case 3: return Random::Range(0, 10) < 6 ? std::pair(1, 2) : std::pair(2, 1);
    case FullHints: return {2, 2};
    default: return {0, 0};
    }
}

// Gives the next of the two hints that can be asked for, from a first slot on; false after those.
bool RevealNext(std::optional<Idiom> &candidate, int firstSlot) {
    // A missing candidate counts as done, so that it does not stop the other from getting its
    // hint.
    if (!candidate) return true;
    if (candidate->hint_index > firstSlot) return false;
    // From -1, a first slot of 1 gives slots 1 and 2, and a first slot of 0 gives slots 0 and 1.
    // The third request is refused in both cases.
    const int slot = std::max(candidate->hint_index + 1, firstSlot);
    candidate->hint_index = slot;
    // With none or one hint there is room for another; with two, the third cell has to stay open.
    if (candidate->HintWords().size() + 1 < OpenSlots) {
        candidate->SetHintsIndexWord(slot);
        return true;
    }
    // A cell with a hint takes no character, so a hint in the last one would leave the idiom unsolvable.
    CallIfThere(IdiomBoard::Get(), &IdiomBoard::PointOut, *candidate);
    return true;
}

}  // namespace

const std::optional<Idiom> &CandidateFor(DirectionType direction) {
    return direction == DirectionType::Right || direction == DirectionType::Bottom ? idiom_w1 : idiom_w4;
}

// ---- Candidates

std::vector<Idiom> SelectLevelDatas(int level_id, int group_id, const std::string &word,
                                    const std::vector<int> &ids_used) {
    return DefenseLevel::Free() ? SelectIdiomDatas(word, ids_used) : SelectFromTexts(level_id, group_id, word);
}

std::vector<Idiom> SelectIdiomDatas(const std::string &word, const std::vector<int> &ids_used) {
    return SelectFromDatabase(word, ids_used, false, 2);
}

std::vector<Idiom> SelectFromDatabase(const std::string &word, const std::vector<int> &ids_used, bool refresh,
                                      int max) {
    std::vector<Idiom> picked;
    for (const int type : {StartsWithLink, EndsWithLink}) {
        // With a `max` of 1, an ending idiom is looked for only when no starting one was found.
        if (type == EndsWithLink && int(picked.size()) >= max) break;
        const std::vector<Idiom> best = BestKnown(type, word, ids_used, refresh ? 20 : 2);
        if (best.empty()) continue;
        picked.push_back(Random::Pick(best));
        // Set by hand to the end that was searched, because `Offer` sorts the candidates by it.
        picked.back().type = type;
    }
    return Offer(std::move(picked));
}

std::vector<Idiom> SelectFromTexts(int level_id, int group_id, const std::string &word) {
    return Offer(DefenceLevelIdiom::SelectIdioms(level_id, group_id, word));
}

// ---- Hints

bool SetHintsGuideWord(Directions &directions) {
    if (idiom_w1) idiom_w1->SetHintsGuideWord(AppConstant::hint);
    if (idiom_w4) idiom_w4->SetHintsGuideWord(AppConstant::hint);
    return ShowHints(directions);
}

bool SetHintsRandomWord(Directions &directions) {
    const auto [starting, ending] = HintCounts(AppConstant::hint);
    if (idiom_w1) idiom_w1->SetHintsRandomWord(starting);
    if (idiom_w4) idiom_w4->SetHintsRandomWord(ending);
    return ShowHints(directions);
}

std::optional<std::string> GetHintsWord(DirectionType direction, int slot) {
    const std::optional<Idiom> &candidate = CandidateFor(direction);
    return candidate ? candidate->GetHintsWord(slot) : std::nullopt;
}

bool SetHintsIndexWord() {
    // Both indices start together in `Offer` and advance together, so a refusal comes before
    // either candidate has changed.
    if (!RevealNext(idiom_w1, 1) || !RevealNext(idiom_w4, 0)) return false;
    CallIfThere(IdiomBoard::Get(), &IdiomBoard::ShowExploerHints);
    return true;
}

// ---- The dictionary

std::optional<Idiom> SelectsIdiom(int id) { return Db().First<Idiom>("SELECT * FROM idioms WHERE id = ?", id); }

std::vector<Idiom> SelectRandomWords() { return Db().List<Idiom>("SELECT * FROM idioms ORDER BY random() LIMIT 2"); }

// This lasting count is separate from `ids_used`, and no query here filters or sorts by it.
void UpdateIdiomUsed(int id) {
    Log::Guard("idiom uses", [id] { Db().Execute("UPDATE idioms SET used = used + 1 WHERE id = ?", id); });
}

// Clears the counts of all idioms, but leaves the current candidates alone.
void Reset() { Db().Execute("UPDATE idioms SET used = 0"); }

}  // namespace Orvane::Game::Lumbrell::Defence::IdiomsController
