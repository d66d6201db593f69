#pragma once
#include <filesystem>
#include <pugixml.hpp>
#include <string>

// A file that people write. Throws std::runtime_error with what is wrong, the file's name and the line.
pugi::xml_document ReadXmlFile(const std::filesystem::path& file);
pugi::xml_document ParseXmlOf(const std::filesystem::path& file, const std::string& text);  // what was read from it
