#pragma once
#include <filesystem>
#include <pugixml.hpp>

// A definition file of the sample data, to be read and never written: "media/clubs.xml". It is read again only after it
// has changed on the disk. Without the file the document is empty.
const pugi::xml_document& Definitions(const std::filesystem::path& file);
