// A list of memorials or chat lines from which one is drawn at random.
#pragma once

#include <string_view>
#include <vector>

#include "empire/records/HallNote.h"
#include "empire/records/HallOfficer.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

class NoteCatalogue {
public:
    // The name of its list of texts.
    explicit NoteCatalogue(std::string_view list) : list(list) {}

    // Builds the entries anew.
    void Init();
    // A random entry, in the name of an officer if there is one. An empty catalogue is built first.
    HallNote Get(const HallOfficer *officer = nullptr);

    std::string_view list;
    std::vector<HallNote> notes;
};

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
