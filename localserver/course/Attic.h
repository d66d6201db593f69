#pragma once
#include <cstdint>
#include <filesystem>
#include <mutex>
#include <optional>
#include <string>

// One piece of work: a file, and for a view also its depths.
struct Work {
  std::string file, depths = {};
};

// A folder in which works are kept from one start to the next. Whatever fails here only costs painting them again.
// Several threads and several servers may use it at once.
class Attic {
 public:
  Attic(std::filesystem::path folder, std::uintmax_t mostBytes);

  std::optional<Work> Find(const std::string& key) const;  // nothing when it is damaged
  void Keep(const std::string& key, const Work& work);

 private:
  void MakeRoom();

  const std::filesystem::path folder;
  const std::uintmax_t mostBytes;
  std::mutex mutex;  // of writing
};
