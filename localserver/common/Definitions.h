#pragma once
#include <filesystem>
#include <pugixml.hpp>

namespace localserver {

// Returns a read-only definition file of the sample data, such as "media/clubs.xml", and reloads it when it has changed
// on disk. If reloading fails, the last good version stays in use; a missing file gives an empty document. Throws if
// the first load fails.
const pugi::xml_document& Definitions(const std::filesystem::path& file);

}  // namespace localserver
