#pragma once
#include <filesystem>

#include "http/Http.h"

// The files below a folder, by their path there. A path that leaves the folder finds nothing.
class Media {
 public:
  explicit Media(std::filesystem::path folder);
  Reply Answer(const std::string& path) const;

 private:
  std::filesystem::path folder;
};
