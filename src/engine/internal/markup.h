// Markup files as the engine reads them: an element, and the file that it stands in. For .cpp files of the engine only.
#pragma once

#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include <pugixml.hpp>

struct MarkupFile {
    std::string path, text;
    pugi::xml_document document;
};

struct MarkupNode {
    pugi::xml_node element;
    MarkupFile *file = nullptr;
};

// "src/app/Toast.xml:12", for messages.
std::string Where(const MarkupNode &node);

// These find the element of a name; an empty one when it is unknown.
MarkupNode FindTemplateMarkup(std::string_view path);
MarkupNode FindSceneMarkup(std::string_view name);
MarkupNode FindClipsMarkup(std::string_view name);
// The names of all animators.
std::vector<std::string> ClipNames();
