// The dictionary of four-character idioms, around which every mode is built.
#pragma once

#include <array>
#include <map>
#include <optional>
#include <string>
#include <vector>

#include "data/modes/BoardTypes.h"
#include "data/purse/BlockPropType.h"

namespace Orvane::Game::Lumbrell {

// An idiom's number and word. The numbers never change: level files and other tables refer to them.
class BaseIdiom {
public:
    int id = 0;
    std::string word;

    FIELDS(id, word)
    GIVEN_KEY(id)

    // The whole dictionary, by number.
    static std::vector<BaseIdiom> GetIdioms();
};

class Idiom : public BaseIdiom {
public:
    std::string w1, w2, w3, w4;
    std::string pinyin, source, explain;
    // How well it is known: higher is better known.
    int64_t focus = 0;
    // From this focus on the game may put an idiom forward: it has an explanation, is spelled as schools teach it
    // and suits a family game.
    static constexpr int64_t Presentable = 10'000;

    // ---- While it is on a board
    // The word without the character that links it to the chain.
    std::string word_available;
    // Where that character stands: 1 at the start, 4 at the end, 0 outside a chain.
    int type = 0;
    // What the idiom brings, and the step of the chain that it came from.
    BlockPropType prop_type{};
    std::string prop_text;
    int group_id = 0;
    // The places (0 to 3) that link it to the idiom before and to the next one.
    int selected = 0, selected_dragon = 0;
    int hint_index = 0;
    std::map<BlockPropType, int> items;
    std::map<int, std::string> _dic_hint_words;

    MORE_FIELDS(BaseIdiom, w1, w2, w3, w4, pinyin, source, explain, focus)
    GIVEN_KEY(id)
    INDEXED(w1, w2, w3, w4, word)

    // ---- Looking up. Nothing when there is none.
    // The idiom with this word.
    static std::optional<Idiom> SearchIdiom(std::string_view word);
    // A well-known one; with a place and a character one that has it there and has not been picked in this run.
    static std::optional<Idiom> GetRandomIdiom();
    static std::optional<Idiom> GetRandomIdiom(int index, std::string_view word);
    // One that has the character anywhere; `selected` tells where.
    static std::optional<Idiom> GetIdiom(std::string_view word, bool isRandom = true);
    // Any idiom.
    static std::optional<Idiom> GetRandomIdiomForTest();
    // A known one that contains the text.
    static std::optional<Idiom> GetRandomIdiomForKey(std::string_view key);

    // ---- Characters
    // The character at a place from 0 to 3.
    const std::string &Character(int index) const;
    // The one at `selected`.
    std::string GetSelectedValue() const { return Character(selected); }
    // The character at a slot of the board, read in a direction.
    std::string GetText(int index, DirectionType direction) const;

    // ---- Hints: places whose character is shown. The linking character never is one of the random ones.
    // Reveals random places until so many are shown, three at most.
    void SetHintsRandomWord(int count);
    // Reveals the two places that the guide shows.
    void SetHintsGuideWord(int count);
    // Reveals one place.
    void SetHintsIndexWord(int index);
    // The character of a place, if it is revealed.
    std::optional<std::string> GetHintsWord(int index) const;
    // All that are revealed, by place.
    const std::map<int, std::string> &HintWords() const { return _dic_hint_words; }

    // The ids that the two random picks have returned in this run, and the columns of the four places.
    static inline std::string _ids = "0";
    static constexpr std::array<std::string_view, 4> wds{"w1", "w2", "w3", "w4"};

private:
    // Notes a place as revealed.
    void Reveal(int index) { _dic_hint_words.emplace(index, Character(index)); }
};

// A character of an idiom that the player can place.
struct IdiomData {
    int id;
    std::string word;
    int index;
    std::string types;
    Idiom idiom;

    IdiomData(int id, std::string word, int index, std::string types, Idiom idiom)
        : id(id), word(std::move(word)), index(index), types(std::move(types)), idiom(std::move(idiom)) {}
};

}  // namespace Orvane::Game::Lumbrell
