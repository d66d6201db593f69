#pragma once
#include <filesystem>

#include "course/Courses.h"
#include "http/Http.h"

namespace localserver {

// Serves the files below a folder and the generated files of the courses. Paths that leave the folder give a 404 reply.
// Safe to call from several threads.
class Media {
 public:
  Media(std::filesystem::path folder, Courses& courses);
  Reply Answer(const std::string& path) const;
  // Adds cache headers, and answers 304 if the client's copy is up to date. A file requested with a version never
  // changes.
  static void AddCacheHeaders(const Request& request, Reply& reply);

 private:
  std::filesystem::path folder;
  Courses& courses;
};

}  // namespace localserver
