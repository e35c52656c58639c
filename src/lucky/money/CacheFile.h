// The format of the run's cache files: one line of heading, then the content as JSON.
//
//     lucky-cache 1 run 5120 9e107d9d372bb6826bd81d3542a419d6        version, kind, length in bytes, MD5 hash
#pragma once

#include <optional>
#include <string>
#include <string_view>

namespace Orvane::Game::Lumbrell::Lucky {

namespace CacheFile {
// The bytes of a file of a kind.
std::string Pack(std::string_view kind, std::string_view content);
// The content of a file; nothing when it is cut short, damaged, or of another version or kind.
std::optional<std::string_view> Unpack(std::string_view kind, std::string_view bytes);
}  // namespace CacheFile

}  // namespace Orvane::Game::Lumbrell::Lucky
