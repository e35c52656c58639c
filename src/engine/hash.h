// Fingerprints of texts, and numbers that nobody can guess.
#pragma once

#include <string>
#include <string_view>

// Lowercase hexadecimal, 32 and 64 characters. MD5 is for what others expect in that form, never for secrets.
std::string Md5(std::string_view text);
std::string Sha256(std::string_view text);
// So many random bytes from the system's secure source, in hexadecimal.
std::string SecretHex(int bytes);
// Compares without telling by its time where the texts differ.
bool SameSecret(std::string_view a, std::string_view b);
