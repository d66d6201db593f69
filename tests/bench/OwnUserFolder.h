#pragma once
#include <cstdlib>
#include <filesystem>
#include <stdexcept>

#include "engine/files/UserFiles.h"

// The first base of a client in a benchmark: it starts as on a new device, and leaves the player's own files alone.
struct OwnUserFolder {
  OwnUserFolder() {
    std::string folder = (std::filesystem::temp_directory_path() / "zuzu-bench-XXXXXX").string();
    if (!mkdtemp(folder.data())) throw std::runtime_error("no folder");
    UserFiles::SetFolder(made = folder);
  }
  ~OwnUserFolder() { std::filesystem::remove_all(made); }

 private:
  std::filesystem::path made;
};
