// SQLite drops a write-ahead log from its first bad checksum on and says nothing, so this reads the log before it does.
#include <cstdint>
#include <string_view>

#include "engine/internal/saves.h"

namespace {

// The layout of the file: a header, then frames, each a header and a page.
constexpr size_t HeaderSize = 32, PageSizeAt = 8, SaltAt = 16, ChecksumAt = 24;
constexpr size_t FrameHeaderSize = 24, CommitAt = 4, FrameSaltAt = 8, FrameChecksumAt = 16;
constexpr size_t WordSize = 4, PairSize = 8;
// Its last bit is set when checksums read words with the high byte first.
constexpr uint32_t Magic = 0x377f0682;

// Four bytes as a number.
uint32_t Word(std::string_view bytes, size_t at, bool highFirst = true) {
    uint32_t word = 0;
    for (size_t i = 0; i < WordSize; ++i) word = word << 8 | uint8_t(bytes[at + (highFirst ? i : WordSize - 1 - i)]);
    return word;
}

// The checksum that runs through the header and all frames.
struct Checksum {
    bool highFirst;
    uint32_t first = 0, second = 0;

    // Takes more bytes in.
    void Add(std::string_view bytes) {
        for (size_t at = 0; at + PairSize <= bytes.size(); at += PairSize) {
            first += Word(bytes, at, highFirst) + second;
            second += Word(bytes, at + WordSize, highFirst) + first;
        }
    }
    // Whether the file holds the same.
    bool StandsAt(std::string_view bytes, size_t at) const {
        return first == Word(bytes, at) && second == Word(bytes, at + WordSize);
    }
};

}  // namespace

bool Saves::IsDamagedLog(const std::string &log) {
    const std::string_view bytes = log;
    if (bytes.size() <= HeaderSize) return false;
    Checksum sum{Word(bytes, 0) != Magic};
    sum.Add(bytes.substr(0, ChecksumAt));
    if ((Word(bytes, 0) & ~1u) != Magic || !sum.StandsAt(bytes, ChecksumAt)) return true;

    const size_t frameSize = FrameHeaderSize + Word(bytes, PageSizeAt);
    bool broken = false;
    for (size_t at = HeaderSize; at + frameSize <= bytes.size(); at += frameSize) {
        const std::string_view frame = bytes.substr(at, frameSize);
        // Frames with another salt are left over from before the log last began anew.
        const bool current = frame.substr(FrameSaltAt, PairSize) == bytes.substr(SaltAt, PairSize);
        if (broken && current && Word(frame, CommitAt) != 0) return true;
        sum.Add(frame.substr(0, FrameSaltAt));
        sum.Add(frame.substr(FrameHeaderSize));
        broken = broken || !current || !sum.StandsAt(frame, FrameChecksumAt);
    }
    return false;
}
