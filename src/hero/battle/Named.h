// Enum members in the words of the battle's script commands.
#pragma once

#include <stdexcept>
#include <string>

#include "engine/fields.h"

namespace Orvane::Game::Lumbrell::Hero {

// The member of an enum that a word names; any other word is an error.
template <class Enum> Enum Named(const std::string &word) {
    if (const auto value = EnumValue<Enum>(word)) return *value;
    throw std::runtime_error("nothing is called " + word);
}

}  // namespace Orvane::Game::Lumbrell::Hero
