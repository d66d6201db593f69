#pragma once
#include <deque>
#include <filesystem>
#include <map>
#include <memory>
#include <mutex>
#include <optional>
#include <string>
#include <vector>

#include "course/Painter.h"

// The courses of the sample data. Their plans are short texts; grounds, pictures and all other files of their holes are
// made when somebody asks for them.
class Courses {
 public:
  Courses(std::filesystem::path plans, int pictureWidth);

  std::vector<std::string> Names() const;

  pugi::xml_node FindPlan(const std::string& course);  // empty when there is no such course
  std::shared_ptr<const Hole> FindHole(const std::string& course, int number);

  // "/media/courses/LARK/hole1/tee-Tee_1.png". Safe to call from several threads.
  std::optional<std::string> MakeFile(const std::string& path);

 private:
  struct Painted {
    std::string path;  // without the ending
    std::string picture, depths;
  };

  std::optional<std::string> MakeHoleFile(const Hole& hole, const std::string& folder, const std::string& name,
                                          const Format& format);

  const std::filesystem::path plans;  // their folder
  const Format standard;
  std::mutex plansMutex, holesMutex, paintingMutex;  // one picture at a time: each takes all cores
  std::map<std::string, pugi::xml_document> read;
  std::map<std::string, std::shared_ptr<const Hole>> holes;
  std::deque<Painted> painted;
};
