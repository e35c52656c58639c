// Hashes of texts, and random numbers that nobody can guess.
#pragma once

#include <string>
#include <string_view>

// MD5 as 32 lowercase hexadecimal characters: for what others expect in that form, never for secrets.
std::string Md5(std::string_view text);
// SHA-256 as 64 lowercase hexadecimal characters.
std::string Sha256(std::string_view text);
// So many random bytes from the system's secure source, in hexadecimal.
std::string SecretHex(int bytes);
// Compares without telling by its time where the texts differ.
bool SameSecret(std::string_view a, std::string_view b);
