/*
 * Puts a heading before some text and takes it off again, accepting the text only if a heading
 * built anew from it equals the stored one.
 */
#include "lucky/money/CacheFile.h"

#include "engine/format.h"
#include "engine/hash.h"

namespace Orvane::Game::Lumbrell::Lucky {

namespace {

constexpr int Version = 1;

// The first line of the file that has this content.
std::string Heading(std::string_view kind, std::string_view content) {
    return Format("lucky-cache {0} {1} {2} {3}", Version, kind, content.size(), Md5(content));
}

}  // namespace

std::string CacheFile::Pack(std::string_view kind, std::string_view content) {
    return Heading(kind, content) + '\n' + std::string(content);
}

std::optional<std::string_view> CacheFile::Unpack(std::string_view kind, std::string_view bytes) {
    const size_t end = bytes.find('\n');
    if (end == std::string_view::npos) return {};
    const std::string_view content = bytes.substr(end + 1);
    // One comparison of whole lines covers version, kind, length and hash, so no field is parsed.
    // The content returned is a view into the given bytes, not a copy.
    if (bytes.substr(0, end) != Heading(kind, content)) return {};
    return content;
}

}  // namespace Orvane::Game::Lumbrell::Lucky
