#pragma once
#include <filesystem>
#include <string>

#include "World.h"

// Keeps what players have earned, bought, set and begun from one start to the next.
class WorldFile {
 public:
  // Lays what the file holds over the sample data. A file that can't be read is set aside, with a message.
  WorldFile(std::filesystem::path file, World& world);

  void Save();  // if anything has changed; the file is the old one or the new one at every moment

 private:
  void SetAside(const char* reason) const;

  const std::filesystem::path file;
  World& world;
  std::string saved;
  bool hasFailed = false;
};
