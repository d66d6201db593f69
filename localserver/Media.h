#pragma once
#include <filesystem>

#include "course/Courses.h"
#include "http/Http.h"

// The files below a folder, by their path there, and those that courses are made of. A path that leaves the folder
// finds nothing. Safe to call from several threads.
class Media {
 public:
  Media(std::filesystem::path folder, Courses& courses);
  Reply Answer(const std::string& path) const;
  // Says how long the client may keep a file, and spares it the one that it has. What an address with a version names
  // never changes; any other copy may be out of date.
  static void AllowKeeping(const Request& request, Reply& reply);

 private:
  std::filesystem::path folder;
  Courses& courses;
};
