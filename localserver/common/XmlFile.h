#pragma once
#include <filesystem>
#include <pugixml.hpp>
#include <string>
#include <vector>

// Not what an editor keeps beside a file that is open: a lock, a backup, what hasn't been saved yet.
bool IsXmlFile(const std::filesystem::directory_entry& entry);
std::vector<std::filesystem::path> XmlFilesIn(const std::filesystem::path& folder);  // sorted; none without a folder

// A file that people write. Throws std::runtime_error with what is wrong, the file's name and the line.
pugi::xml_document ReadXmlFile(const std::filesystem::path& file);
pugi::xml_document ParseXmlOf(const std::filesystem::path& file, const std::string& text);  // what was read from it
