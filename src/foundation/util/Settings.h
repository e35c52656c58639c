// Settings of the deployment, with their defaults in one table. A line "name=value" in the data folder's file
// "settings" replaces a default.
#pragma once

#include <string>
#include <string_view>

namespace Orvane::Game::Lumbrell::Settings {

// A name that the table does not have is an error.
const std::string &Text(std::string_view name);
// Changes a setting for this run.
void Set(std::string_view name, std::string_view value);

}  // namespace Orvane::Game::Lumbrell::Settings
