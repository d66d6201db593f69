#pragma once
#include <string>
#include <vector>

#include "course/Hole.h"

// A camera that stands on a hole for good.
struct View {
  std::string id;
  Vec3 position;
  double heading = 0;  // radians from up the map, to the right
  double pitch = 0;    // radians, down
  std::string tags = {};
  std::string pinId = {};    // empty: for every pin
  const Tee* tee = nullptr;  // whose first shot it shows

  Vec3 Forward() const;
  Vec3 Right() const;
  Vec3 Up() const;
};

// The size pictures are painted in; the camera's lens grows with it.
struct Format {
  int width = 1518;
  int height = 1017;

  double Focal() const { return 0.8 * width; }
};

struct ImagePoint {
  double x, y, depth;  // pixels from the top left, feet in front of the camera
};
ImagePoint Project(const View& view, const Format& format, Vec3 point);

// Cameras that others name: for course cards, and for putting on the green alone.
inline constexpr const char* kPortrait = "portrait";
inline constexpr const char* kGreenView = "Green";

std::vector<View> ViewsOf(const Hole& hole);
