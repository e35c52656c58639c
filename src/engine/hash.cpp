/*
 * Writes MD5 and SHA-256 digests and random bytes from the system as hexadecimal text, and
 * compares secrets in a time that depends on their length only.
 */
#include "engine/hash.h"

#include <md5.h>
#include <sha2.h>
#include <sys/random.h>

#include <cstdint>
#include <stdexcept>

namespace {

// Two lowercase hexadecimal digits for each byte.
std::string Hex(const uint8_t *bytes, size_t count) {
    constexpr std::string_view Digits = "0123456789abcdef";
    std::string text;
    // The high half comes first: the byte 175 gives "af".
    for (size_t i = 0; i < count; ++i) text += {Digits[bytes[i] >> 4], Digits[bytes[i] & 15]};
    return text;
}

// A text as the hash library takes it.
const uint8_t *Bytes(std::string_view text) { return reinterpret_cast<const uint8_t *>(text.data()); }

}  // namespace

std::string Md5(std::string_view text) {
    char digest[MD5_DIGEST_STRING_LENGTH];
    // The result points into the local buffer; returning a std::string copies it in time.
    return MD5Data(Bytes(text), text.size(), digest);
}

std::string Sha256(std::string_view text) {
    char digest[SHA256_DIGEST_STRING_LENGTH];
    return SHA256Data(Bytes(text), text.size(), digest);
}

std::string SecretHex(int bytes) {
    std::string random(size_t(bytes), '\0');
    for (size_t done = 0; done < random.size();) {
        // One call may give fewer bytes than asked for, so the loop goes on behind those already
        // there.
        const ssize_t got = getrandom(random.data() + done, random.size() - done, 0);
        if (got < 0) throw std::runtime_error("the system gives no random numbers");
        done += size_t(got);
    }
    return Hex(Bytes(random), random.size());
}

bool SameSecret(std::string_view a, std::string_view b) {
    if (a.size() != b.size()) return false;
    int difference = 0;
    // One unequal pair leaves a bit set that no later pair can clear.
    for (size_t i = 0; i < a.size(); ++i) difference |= a[i] ^ b[i];
    return difference == 0;
}
