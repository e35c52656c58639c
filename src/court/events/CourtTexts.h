// The court's texts and memorial templates, which are read from assets/texts/court. The README there has the format.
#pragma once

#include <map>
#include <string>
#include <string_view>
#include <vector>

#include "data/modes/CourtTypes.h"
#include "empire/records/HallNote.h"
#include "engine/resources.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

// Placeholders such as "$area", and what stands in their place.
using Names = std::map<std::string, std::string>;

namespace CourtTexts {

// The names of all lists.
std::vector<std::string> Lists();
// The texts of a list. This and all below throw on a name or a value that doesn't exist.
std::vector<std::string> Texts(std::string_view list);
// A random text of a list.
std::string Pick(std::string_view list);
// Builds the memorials of a list for an office, and draws their random values.
std::vector<HallNote> Notes(std::string_view list, BlockOfficerType office = {});

// Sets fields from a text like "gold=-5000 pow=0.01~0.1".
void Assign(const FieldList &fields, std::string_view sets);
// Sets a memorial's fields from such a text; its `show_type` can be set too.
void Assign(HallNote &note, std::string_view sets);
// Replaces all buttons by those of a text like "准了=Agree|朕知道了=Disagree"; an empty text changes nothing.
void SetButtons(HallNote &note, std::string_view buttons);
// A cell of a table's row; empty where the row ends before it.
std::string Cell(const Resources::Row &row, std::string_view column);

// A random name for each placeholder that stands for a place, a country, an animal or a disaster.
Names RandomNames();
// Replaces the placeholders of a text.
std::string Fill(std::string text, const Names &names);

}  // namespace CourtTexts

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
