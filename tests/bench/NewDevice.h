#pragma once
#include <cstdlib>
#include <filesystem>
#include <stdexcept>

#include "engine/files/UserFiles.h"

struct ServersPictures {
  int width = 300;
  bool areKept = false;  // on disk, and painted ahead, as for a player
};

// Gives a client an empty data folder, as on a new device. Must be the first base class, since the client reads the
// folder when it is created.
class NewDevice {
 public:
  explicit NewDevice(const ServersPictures& pictures = {}) {
    std::string name = (std::filesystem::temp_directory_path() / "zuzu-bench-XXXXXX").string();
    if (!mkdtemp(name.data())) throw std::runtime_error("no folder");
    UserFiles::SetFolder(folder = name);
    setenv("MESA_SHADER_CACHE_DISABLE", "true", 1);
    setenv("PICTURE_WIDTH", std::to_string(pictures.width).c_str(), 1);
    if (pictures.areKept) setenv("PICTURE_CACHE", (folder / "views").c_str(), 1);
  }
  ~NewDevice() {
    unsetenv("PICTURE_CACHE");
    unsetenv("PICTURE_WIDTH");
    std::filesystem::remove_all(folder);
  }
  NewDevice(const NewDevice&) = delete;

 private:
  std::filesystem::path folder;
};
