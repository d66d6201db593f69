#include "common/Definitions.h"

#include <map>
#include <memory>
#include <mutex>
#include <vector>

const pugi::xml_document& Definitions(const std::filesystem::path& file) {
  struct Version {
    std::filesystem::file_time_type changed;
    std::unique_ptr<pugi::xml_document> document;
  };
  static std::mutex mutex;
  static std::map<std::filesystem::path, std::vector<Version>> read;  // whoever holds an older version may go on

  std::error_code absent;
  const auto changed = std::filesystem::last_write_time(file, absent);
  const std::lock_guard lock(mutex);
  auto& versions = read[file];
  if (versions.empty() || versions.back().changed != changed) {
    versions.push_back({changed, std::make_unique<pugi::xml_document>()});
    versions.back().document->load_file(file.c_str());
  }
  return *versions.back().document;
}
