/*
 * Turns a board's text into card positions, and codes back into text. SplitLayers cuts the text
 * into layers, LayerCodes::Read makes a full grid of each, and CardsOf keeps the cells that deal a
 * card, placing each at its cell's middle plus the shift that Placement reads. Overlap and
 * WindowFor then work on those spots alone. Nothing is shared between calls. Offsets are whole
 * tenths of a cell from 0 to 9, so that each fits one digit.
 */
#include "minigames/sheep/LayoutText.h"

#include <algorithm>

#include "engine/format.h"

namespace Orvane::Game::Lumbrell::DidodIv {

namespace {

using Direction = BlockCardDirection;

constexpr size_t ShiftDigits = 4, CodeLength = 5;

// The value of a digit; anything else counts as 0.
int Digit(char character) { return character >= '0' && character <= '9' ? character - '0' : 0; }

// The whole steps of a length. The slack keeps 0.3, which a float holds as a little less, at three.
int Steps(float length) {
    constexpr float Slack = 1e-3f;
    return ToInt(std::abs(length) * Placement::StepsPerCell + Slack);
}

// One step along an axis, which first takes back a shift the opposite way.
void Step(Direction &direction, int &offset, Direction towards, Direction opposite) {
    // From one step right, a nudge to the left gives offset 0 still marked right, and the next one
    // gives one step left. At 9 a further step outwards changes nothing.
    if (direction == opposite && offset > 0) {
        --offset;
        return;
    }
    direction = towards;
    offset = std::min(offset + 1, Placement::LargestOffset);
}

}  // namespace

Placement Placement::Read(std::string_view code) {
    if (code.size() < ShiftDigits) return {};
    // The text alternates direction and offset, while the struct holds both directions first,
    // hence the order 0, 2, 1, 3.
    return {Direction(Digit(code[0])), Direction(Digit(code[2])), Digit(code[1]), Digit(code[3])};
}

Placement Placement::Of(Vec2 shift) {
    // 0.27 becomes 2 steps, and 1.4 is held at 9.
    const int across = std::min(Steps(shift.x), LargestOffset), up = std::min(Steps(shift.y), LargestOffset);
    // A shift that comes to no whole step is written as Right or Upper, so -0.04 and 0.04 give the
    // same code.
    return {shift.x < 0 && across > 0 ? Direction::Left : Direction::Right,
            shift.y < 0 && up > 0 ? Direction::Lower : Direction::Upper, across, up};
}

// Four characters only while both offsets are single digits, which Read, Of and Nudge see to.
std::string Placement::Digits() const { return Format("{0}{1}{2}{3}", xDirection, xOffset, yDirection, yOffset); }

Vec2 Placement::Shift() const {
    // Only Left and Lower count as negative; an offset beside any other direction, Fixed too, goes
    // right or up.
    const int right = xDirection == Direction::Left ? -xOffset : xOffset;
    const int up = yDirection == Direction::Lower ? -yOffset : yOffset;
    return Vec2{float(right), float(up)} / StepsPerCell;
}

void Placement::Nudge(Direction direction) {
    switch (direction) {
    case Direction::Left: return Step(xDirection, xOffset, direction, Direction::Right);
    case Direction::Right: return Step(xDirection, xOffset, direction, Direction::Left);
    case Direction::Upper: return Step(yDirection, yOffset, direction, Direction::Lower);
    case Direction::Lower: return Step(yDirection, yOffset, direction, Direction::Upper);
    case Direction::Fixed: *this = {}; return;
    case Direction::Empty: return;
    }
}

// "1010" shifts, "10100" empties and "10101" deals. A code longer than five characters only
// shifts, and a fifth character that is no digit counts as 0.
CodeEffect EffectOf(std::string_view code) {
    if (code.size() < ShiftDigits) return CodeEffect::Empties;
    if (code.size() != CodeLength) return CodeEffect::Shifts;
    return Digit(code.back()) == 0 ? CodeEffect::Empties : CodeEffect::Deals;
}

LayerCodes LayerCodes::Read(std::string_view piece) {
    LayerCodes layer;
    if (piece.empty()) return layer;
    for (const std::string &line : Split(piece, "\n")) {
        std::vector<std::string> cells = Split(line, ",");
        // The first line sets the width for the whole layer.
        if (layer.rows == 0) layer.cols = int(cells.size());
        ++layer.rows;
        // Counted before the resize cuts the line. With a width of 3, a line of 5 cells adds 2
        // here, and a line of 2 gets one empty code, so that At can find a cell by y * cols + x.
        layer.ignored += std::max(int(cells.size()) - layer.cols, 0);
        cells.resize(size_t(layer.cols));
        layer.codes.insert(layer.codes.end(), cells.begin(), cells.end());
    }
    return layer;
}

std::string LayerCodes::Text() const {
    std::vector<std::string> lines;
    for (int y = 0; y < rows; ++y) {
        const auto first = codes.begin() + y * cols;
        lines.push_back(Join({first, first + cols}, ","));
    }
    return Join(lines, "\n");
}

std::vector<std::string> SplitLayers(std::string_view text) {
    std::vector<std::string> pieces = Split(text, "#");
    for (size_t i = 0; i < pieces.size(); ++i) {
        // "a\n#\nb" splits into "a\n" and "\nb" and comes out as "a" and "b". Breaks at the very
        // start and end of the text stay, and JoinLayers puts the inner ones back.
        if (i > 0 && pieces[i].starts_with('\n')) pieces[i].erase(0, 1);
        if (i + 1 < pieces.size() && pieces[i].ends_with('\n')) pieces[i].pop_back();
    }
    return pieces;
}

std::string JoinLayers(const std::vector<std::string> &pieces) { return Join(pieces, "\n#\n"); }

// Four columns have their middles at -1.5, -0.5, 0.5 and 1.5.
Vec2 CellMiddle(int x, int y, int cols, int rows) {
    return {float(x) - float(cols - 1) / 2, float(y) - float(rows - 1) / 2};
}

bool Overlap(const CardSpot &a, const CardSpot &b) {
    constexpr int FarthestCell = 2, CoverSteps = 9;
    // A quick way out. In layers of one size, cards three cells apart stay at least 3 - 0.9 - 0.9
    // = 1.2 cells apart, beyond the reach of nine steps.
    if (std::abs(a.x - b.x) > FarthestCell || std::abs(a.y - b.y) > FarthestCell) return false;
    // In whole steps, so that rounding does not decide about cards that lie exactly nine apart.
    const int across = Steps(a.place.x - b.place.x), up = Steps(a.place.y - b.place.y);
    // Six steps across and six up give 72, less than 81, so the cards overlap; nine across and
    // none up give 81, so they do not.
    return across * across + up * up < CoverSteps * CoverSteps;
}

std::vector<CardSpot> CardsOf(std::string_view text) {
    std::vector<CardSpot> cards;
    // Layers from the lowest, then lines, then columns: a card's index is its turn in the laying,
    // and CarefulPlayer decides by it which card of a pair is on top.
    for (const std::string &piece : SplitLayers(text)) {
        const LayerCodes layer = LayerCodes::Read(piece);
        for (int y = 0; y < layer.rows; ++y)
            for (int x = 0; x < layer.cols; ++x) {
                if (EffectOf(layer.At(x, y)) != CodeEffect::Deals) continue;
                const Vec2 shift = Placement::Read(layer.At(x, y)).Shift();
                cards.push_back({x, y, CellMiddle(x, y, layer.cols, layer.rows) + shift});
            }
    }
    return cards;
}

Area WindowFor(const std::vector<CardSpot> &cards) {
    constexpr float HalfCard = 0.5f;
    Vec2 half{BoardWindow.right, BoardWindow.top};
    for (const CardSpot &card : cards) {
        half.x = std::max(half.x, std::abs(card.place.x) + HalfCard);
        half.y = std::max(half.y, std::abs(card.place.y) + HalfCard);
    }
    // Stays symmetric about the origin: a card at x = 4.2 widens both sides to 4.7, while one at
    // 3.5 just fits the usual 4.
    return {-half.x, -half.y, half.x, half.y};
}

}  // namespace Orvane::Game::Lumbrell::DidodIv
