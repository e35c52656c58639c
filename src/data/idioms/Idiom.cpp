/*
 * Looks idioms up in the table "idioms" and notes which places of one are shown as hints. The
 * random lookups share one query builder and differ in the condition they give it. Two of them
 * append the id they find to the shared text `_ids`, and the one with a place excludes what stands
 * there. Hints belong to a single object and depend on its `type`, so that has to be set before
 * places are drawn.
 */
#include "data/idioms/Idiom.h"

#include <algorithm>

#include "data/DBController.h"
#include "engine/time.h"

namespace Orvane::Game::Lumbrell {

RECORD_SHARING(BaseIdiom, "idioms");
RECORD_NAMED(Idiom, "idioms");

namespace {

// From these on an idiom counts as well known, and as known.
constexpr int64_t WellKnown = 100'000'000, Known = 1'000'000;

// A random row of a query without an order. Only the numbers are shuffled, not the texts.
template <class... Values> std::optional<Idiom> OneOf(const std::string &where, const Values &...values) {
    // `where` becomes part of the SQL, so it must be fixed text with its values bound to the
    // question marks. When nothing matches, the inner query gives NULL, no id equals it, and the
    // result is empty.
    return DBController::DB().First<Idiom>("SELECT * FROM idioms WHERE id = (SELECT id FROM idioms WHERE " + where +
                                               " ORDER BY random() LIMIT 1)",
                                           values...);
}

// The condition that an idiom has a character at a place.
std::string HasCharacterAt(int index) { return Database::Quoted(Idiom::wds.at(size_t(index))) + " = ?"; }

}  // namespace

std::vector<BaseIdiom> BaseIdiom::GetIdioms() {
    return DBController::DB().List<BaseIdiom>("SELECT id, word FROM idioms ORDER BY id");
}

std::optional<Idiom> Idiom::SearchIdiom(std::string_view word) {
    return DBController::DB().First<Idiom>("SELECT * FROM idioms WHERE word = ?", word);
}

std::optional<Idiom> Idiom::GetRandomIdiom() {
    const auto idiom = OneOf("focus >= ?", WellKnown);
    if (idiom) _ids += "," + std::to_string(idiom->id);
    return idiom;
}

std::optional<Idiom> Idiom::GetRandomIdiom(int index, std::string_view word) {
    // `_ids` begins as "0", so the brackets make a valid JSON list even before the first pick;
    // after 12 and 40 it reads [0,12,40].
    const auto idiom =
        OneOf(HasCharacterAt(index) + " AND id NOT IN (SELECT value FROM json_each(?))", word, "[" + _ids + "]");
    if (idiom) _ids += "," + std::to_string(idiom->id);
    return idiom;
}

std::optional<Idiom> Idiom::GetIdiom(std::string_view word, bool) {
    // The place is drawn before the search, from 0 to 3, and the idiom must have the character
    // there. `selected` keeps it, so GetSelectedValue gives the same character back.
    const int place = Random::Range(0, 4);
    auto idiom = OneOf(HasCharacterAt(place), word);
    if (idiom) idiom->selected = place;
    return idiom;
}

std::optional<Idiom> Idiom::GetRandomIdiomForTest() { return OneOf("1"); }

std::optional<Idiom> Idiom::GetRandomIdiomForKey(std::string_view key) {
    return OneOf("instr(word, ?) > 0 AND focus > ?", key, Known);
}

const std::string &Idiom::Character(int index) const {
    const std::string *const characters[] = {&w1, &w2, &w3, &w4};
    return *characters[std::clamp(index, 0, 3)];
}

std::string Idiom::GetText(int index, DirectionType direction) const {
    if (index < 0 || index > 3) return w1;
    // In the other directions the slots are shifted by one: slot 0 shows the second character and
    // slot 3 wraps round to the first.
    const bool asWritten = direction == DirectionType::Top || direction == DirectionType::Left;
    return Character(asWritten ? index : (index + 1) % 4);
}

void Idiom::SetHintsRandomWord(int count) {
    // The draw covers places 1 to 3 when the link is at the start, otherwise 0 to 2. A place drawn
    // twice adds nothing to the map, so the loop draws again. Without the limit of three, a higher
    // count would never be reached. Places revealed earlier count too.
    const int first = type == 1 ? 1 : 0;
    while (int(_dic_hint_words.size()) < std::min(count, 3)) Reveal(Random::Range(first, first + 3));
}

void Idiom::SetHintsGuideWord(int count) {
    if (count <= 0) return;
    // The guide gets places 1 and 2 when the link is at the start, otherwise 0 and 2. `count` only
    // decides whether anything is revealed.
    Reveal(type == 1 ? 1 : 0);
    Reveal(2);
}

void Idiom::SetHintsIndexWord(int index) { Reveal(std::min(index, 3)); }

std::optional<std::string> Idiom::GetHintsWord(int index) const {
    const auto found = _dic_hint_words.find(index);
    return found == _dic_hint_words.end() ? std::nullopt : std::optional(found->second);
}

}  // namespace Orvane::Game::Lumbrell
