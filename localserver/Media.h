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

 private:
  std::filesystem::path folder;
  Courses& courses;
};
