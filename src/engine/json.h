// Records to and from JSON, through their field lists.
#pragma once

#include <string>
#include <string_view>

#include "engine/fields.h"

namespace Json {
// Unknown keys are ignored, missing ones keep their value, numbers and texts are taken for each other where they fit.
// Maps may be keyed by number or by member name. False when the text is no JSON; the record is then unchanged.
bool ReadField(std::string_view text, const Field &field);
// A field as JSON, in one line or indented.
std::string WriteField(const Field &field, bool pretty = false);

// Records, lists and maps of them, single values.
template <class T> bool Read(std::string_view text, T &value) { return ReadField(text, fields_detail::Place(value)); }
// A value as JSON.
template <class T> std::string Write(const T &value, bool pretty = false) {
    return WriteField(fields_detail::Place(const_cast<T &>(value)), pretty);
}
}  // namespace Json
