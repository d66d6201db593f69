#include "control/Orders.h"

#include <cstdlib>
#include <regex>

#include "course/Surface.h"

namespace localserver {

namespace {

bool IsSurface(const std::string& name) {
  for (int surface = 0; surface <= static_cast<int>(Surface::OutOfBounds); ++surface) {
    if (name == SurfaceId(static_cast<Surface>(surface))) return true;
  }
  return false;
}

}  // namespace

bool Orders::IsNumber(const std::string& text) {
  char* end = nullptr;
  std::strtod(text.c_str(), &end);
  return !text.empty() && *end == '\0';
}

bool Orders::IsShot(const Fields& order) {
  const std::string end = Find(order, "end");
  return end == "cup" || end == "off" || IsNumber(Find(order, "feet")) || IsSurface(Find(order, "surface")) ||
         !Find(order, "target").empty();
}

bool Orders::AreHoles(const std::string& choice) {
  static const std::regex known("full_18|front_9|back_9|hole_([1-9]|1[0-8])|random_[1-9]");
  return std::regex_match(choice, known);
}

}  // namespace localserver
