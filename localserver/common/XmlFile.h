#pragma once
#include <filesystem>
#include <pugixml.hpp>
#include <string>
#include <vector>

namespace localserver {

// False for files that editors keep beside an open one, such as locks and backups.
bool IsXmlFile(const std::filesystem::directory_entry& entry);
std::vector<std::filesystem::path> XmlFilesIn(const std::filesystem::path& folder);  // sorted; empty without a folder

// Throws std::runtime_error with the mistake, the file's name and the line.
pugi::xml_document ReadXmlFile(const std::filesystem::path& file);
pugi::xml_document ParseXmlOf(const std::filesystem::path& file, const std::string& text);  // text: the file's content

}  // namespace localserver
