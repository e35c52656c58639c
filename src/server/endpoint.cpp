/*
 * Keeps the table of endpoints that AddEndpoint fills and FindEndpoint searches.
 */
#include "server/endpoint.h"

#include "engine/log.h"

namespace Orvane::Game::Lumbrell {

namespace {

// All endpoints by their paths.
std::map<std::string, Endpoint, std::less<>> &Endpoints() {
    // Built on first use, since static AddEndpoint objects in other files may register before this
    // file's own statics exist.
    static std::map<std::string, Endpoint, std::less<>> endpoints;
    return endpoints;
}

}  // namespace

const Endpoint *FindEndpoint(std::string_view path) {
    const auto found = Endpoints().find(path);
    return found == Endpoints().end() ? nullptr : &found->second;
}

void AddEndpoint::Add(std::string_view path, Endpoint endpoint) {
    // On a duplicate path, emplace keeps the first endpoint.
    if (!Endpoints().emplace(path, std::move(endpoint)).second) Log::Error("two endpoints " + std::string(path));
}

}  // namespace Orvane::Game::Lumbrell
