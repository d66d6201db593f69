#include "common/Definitions.h"

#include <iostream>
#include <map>
#include <memory>
#include <mutex>
#include <stdexcept>
#include <vector>

#include "common/XmlFile.h"

namespace localserver {

const pugi::xml_document& Definitions(const std::filesystem::path& file) {
  struct Known {
    std::filesystem::file_time_type changed;
    std::vector<std::unique_ptr<const pugi::xml_document>> versions;  // callers may still refer to older ones
  };
  static std::mutex mutex;
  static std::map<std::filesystem::path, Known> read;

  std::error_code absent;
  const auto changed = std::filesystem::last_write_time(file, absent);
  const std::lock_guard lock(mutex);
  auto& [known, versions] = read[file];
  if (versions.empty() && absent) {
    known = changed;
    versions.push_back(std::make_unique<const pugi::xml_document>());
  } else if (versions.empty() || known != changed) {
    known = changed;
    try {
      versions.push_back(std::make_unique<const pugi::xml_document>(ReadXmlFile(file)));
    } catch (const std::runtime_error& error) {
      if (versions.empty()) throw;
      std::cerr << "localserver: " << error.what() << ". The last valid version is used until the file is fixed."
                << std::endl;
    }
  }
  return *versions.back();
}

}  // namespace localserver
