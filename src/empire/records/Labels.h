// Tables that give kinds their words, and their one reader.
#pragma once

#include <string>
#include <string_view>

namespace Orvane::Game::Lumbrell {

template <class Kind> struct Label {
    Kind kind;
    std::string_view text;
};

// The words of a kind, or others for a kind that the table lacks.
template <class Kind, size_t Rows>
std::string LabelOf(const Label<Kind> (&labels)[Rows], Kind kind, std::string_view otherwise = "") {
    for (const Label<Kind> &label : labels)
        if (label.kind == kind) return std::string(label.text);
    return std::string(otherwise);
}

}  // namespace Orvane::Game::Lumbrell
