#pragma once
#include <filesystem>
#include <pugixml.hpp>

// A definition file of the sample data, to be read and never written: "media/clubs.xml". It is read again only after it
// has changed on the disk; if that fails, the last version that could be read stays, and a message says so. Without the
// file the document is empty. One that can't be read from the first throws, with its name and the line.
const pugi::xml_document& Definitions(const std::filesystem::path& file);
