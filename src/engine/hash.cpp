#include "engine/hash.h"

#include <sys/random.h>

#include <array>
#include <bit>
#include <cmath>
#include <cstdint>
#include <stdexcept>

namespace {

std::string Hex(const uint8_t *bytes, size_t count) {
    std::string text;
    for (size_t i = 0; i < count; ++i) (text += "0123456789abcdef"[bytes[i] >> 4]) += "0123456789abcdef"[bytes[i] & 15];
    return text;
}

// The text with its closing mark and its length in bits, in whole blocks of 64 bytes.
std::string Padded(std::string_view text, std::endian order) {
    std::string padded(text);
    padded += char(0x80);
    while (padded.size() % 64 != 56) padded += '\0';
    const uint64_t bits = uint64_t(text.size()) * 8;
    for (int i = 0; i < 8; ++i) padded += char(bits >> 8 * (order == std::endian::little ? i : 7 - i));
    return padded;
}

uint32_t Word(const std::string &text, size_t at, std::endian order) {
    uint32_t word = 0;
    for (size_t i = 0; i < 4; ++i)
        word |= uint32_t(uint8_t(text[at + i])) << 8 * (order == std::endian::little ? i : 3 - i);
    return word;
}

template <size_t N> std::string Digest(const std::array<uint32_t, N> &state, std::endian order) {
    std::array<uint8_t, N * 4> bytes;
    for (size_t i = 0; i < bytes.size(); ++i)
        bytes[i] = uint8_t(state[i / 4] >> 8 * (order == std::endian::little ? i % 4 : 3 - i % 4));
    return Hex(bytes.data(), bytes.size());
}

// The first 32 bits behind the point of the square or cube roots of the first primes.
template <size_t N> std::array<uint32_t, N> PrimeRoots(bool cube) {
    std::array<uint32_t, N> roots{};
    size_t found = 0;
    for (int n = 2; found < N; ++n) {
        bool prime = true;
        for (int d = 2; d * d <= n; ++d) prime = prime && n % d;
        if (!prime) continue;
        const long double root = cube ? std::cbrt((long double)n) : std::sqrt((long double)n);
        roots[found++] = uint32_t((root - std::floor(root)) * 4294967296.0L);
    }
    return roots;
}

}  // namespace

std::string Md5(std::string_view text) {
    static const auto sines = [] {
        std::array<uint32_t, 64> table;
        for (size_t i = 0; i < 64; ++i)
            table[i] = uint32_t(std::floor(std::abs(std::sin(double(i + 1))) * 4294967296.0));
        return table;
    }();
    static constexpr int turns[4][4] = {{7, 12, 17, 22}, {5, 9, 14, 20}, {4, 11, 16, 23}, {6, 10, 15, 21}};
    const std::string data = Padded(text, std::endian::little);
    std::array<uint32_t, 4> state{0x67452301, 0xEFCDAB89, 0x98BADCFE, 0x10325476};
    for (size_t block = 0; block < data.size(); block += 64) {
        auto [a, b, c, d] = state;
        for (size_t i = 0; i < 64; ++i) {
            const size_t round = i / 16;
            const uint32_t mixed = round == 0   ? (b & c) | (~b & d)
                                   : round == 1 ? (d & b) | (~d & c)
                                   : round == 2 ? b ^ c ^ d
                                                : c ^ (b | ~d);
            const size_t word = round == 0   ? i
                                : round == 1 ? (5 * i + 1) % 16
                                : round == 2 ? (3 * i + 5) % 16
                                             : 7 * i % 16;
            const uint32_t sum = a + mixed + sines[i] + Word(data, block + word * 4, std::endian::little);
            a = d, d = c, c = b;
            b += std::rotl(sum, turns[round][i % 4]);
        }
        state[0] += a, state[1] += b, state[2] += c, state[3] += d;
    }
    return Digest(state, std::endian::little);
}

std::string Sha256(std::string_view text) {
    static const auto start = PrimeRoots<8>(false);
    static const auto constants = PrimeRoots<64>(true);
    const std::string data = Padded(text, std::endian::big);
    std::array<uint32_t, 8> state = start;
    for (size_t block = 0; block < data.size(); block += 64) {
        std::array<uint32_t, 64> words;
        for (size_t i = 0; i < 16; ++i) words[i] = Word(data, block + i * 4, std::endian::big);
        for (size_t i = 16; i < 64; ++i) {
            const uint32_t a = words[i - 15], b = words[i - 2];
            words[i] = words[i - 16] + words[i - 7] + (std::rotr(a, 7) ^ std::rotr(a, 18) ^ a >> 3) +
                       (std::rotr(b, 17) ^ std::rotr(b, 19) ^ b >> 10);
        }
        auto [a, b, c, d, e, f, g, h] = state;
        for (size_t i = 0; i < 64; ++i) {
            const uint32_t one = h + (std::rotr(e, 6) ^ std::rotr(e, 11) ^ std::rotr(e, 25)) + ((e & f) ^ (~e & g)) +
                                 constants[i] + words[i];
            const uint32_t two =
                (std::rotr(a, 2) ^ std::rotr(a, 13) ^ std::rotr(a, 22)) + ((a & b) ^ (a & c) ^ (b & c));
            h = g, g = f, f = e, e = d + one, d = c, c = b, b = a, a = one + two;
        }
        const std::array<uint32_t, 8> result{a, b, c, d, e, f, g, h};
        for (size_t i = 0; i < 8; ++i) state[i] += result[i];
    }
    return Digest(state, std::endian::big);
}

std::string SecretHex(int bytes) {
    std::string random(size_t(bytes), '\0');
    for (size_t done = 0; done < random.size();) {
        const ssize_t got = getrandom(random.data() + done, random.size() - done, 0);
        if (got < 0) throw std::runtime_error("the system gives no random numbers");
        done += size_t(got);
    }
    return Hex(reinterpret_cast<const uint8_t *>(random.data()), random.size());
}

bool SameSecret(std::string_view a, std::string_view b) {
    if (a.size() != b.size()) return false;
    int difference = 0;
    for (size_t i = 0; i < a.size(); ++i) difference |= a[i] ^ b[i];
    return difference == 0;
}
