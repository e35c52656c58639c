// Typed access to small stored values. They are stored plain, under the key as it is given.
#pragma once

#include <cstdint>
#include <string>
#include <string_view>

#include "engine/fields.h"

namespace Orvane::Game::Lumbrell {

namespace PlayerPrefsUtils {
// Each getter gives `otherwise` for a key that is not stored.
bool GetBool(std::string_view key, bool otherwise);
void SetBool(std::string_view key, bool value);
int GetInt(std::string_view key, int otherwise = 0);
void SetInt(std::string_view key, int value);
int64_t GetLong(std::string_view key, int64_t otherwise = 0);
void SetLong(std::string_view key, int64_t value);
float GetFloat(std::string_view key, float otherwise = 0);
void SetFloat(std::string_view key, float value);
double GetDouble(std::string_view key, double otherwise = 0);
void SetDouble(std::string_view key, double value);
std::string DoubleToString(double value);
double StringToDouble(std::string_view text);
std::string GetString(std::string_view key, std::string_view otherwise = "");
void SetString(std::string_view key, std::string_view value);
// Whether a key is stored.
bool HasKey(std::string_view key);
// Forgets a key.
void DeleteKey(std::string_view key);
// Forgets all.
void DeleteAll();
// Writes them to disk now.
void Save();
}  // namespace PlayerPrefsUtils

// An invitation as it arrives on the clipboard.
struct CopyInvCodes {
    std::string c, code, inv_code;
    int64_t at = 0;

    FIELDS(c, code, inv_code, at)
};

namespace EmpUserHelper {
// The consent tick box of the start screen.
bool IsSelect();
void SetIsSelect(bool value);
// A number that is kept for the package of customers.
int CUSTS_PACKAGE();
void SetCUSTS_PACKAGE(int value);
// The lines about ads that were noted.
std::string AdActions();
// Adds a line.
void AddAdActions(std::string_view action);
// "游客,", the years since 2019, the day of the year and seven digits.
std::string CreateName();
// Six random digits and letters.
std::string CreatePromo();
inline CopyInvCodes InvCodes, DatingCodes;
}  // namespace EmpUserHelper

namespace Base64Helper {
// Text that is no Base64 is an error; what holds no text comes back as it is.
std::string Base64Decode(std::string_view text);
// The Base64 form of a text.
std::string Base64Encode(std::string_view text);
// Whether a text is Base64 without blanks.
bool IsBase64(std::string_view text);
}  // namespace Base64Helper

}  // namespace Orvane::Game::Lumbrell
