#pragma once
#include <cstdint>
#include <filesystem>
#include <mutex>
#include <optional>
#include <string>

namespace localserver {

// A generated file, and for a view also its depth map.
struct Work {
  std::string file, depths = {};
};

// A disk cache of generated files. Errors are ignored, since a missing file is only painted again. Several threads and
// several servers may use the folder at once.
class Attic {
 public:
  Attic(std::filesystem::path folder, std::uintmax_t mostBytes);

  std::optional<Work> Find(const std::string& key) const;  // null if missing or damaged
  void Keep(const std::string& key, const Work& work);

 private:
  void MakeRoom();

  const std::filesystem::path folder;
  const std::uintmax_t mostBytes;
  std::mutex mutex;  // held while writing
};

}  // namespace localserver
