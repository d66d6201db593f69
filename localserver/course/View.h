#pragma once
#include <optional>
#include <string>
#include <vector>

#include "course/Hole.h"

namespace localserver {

// A fixed camera on a hole.
struct View {
  std::string id;
  Vec3 position;
  double heading = 0;  // radians, clockwise from the top of the map
  double pitch = 0;    // radians, down
  std::string tags = {};
  std::string label = {};
  std::string pinId = {};    // empty: for every pin
  const Tee* tee = nullptr;  // the tee whose first shot it shows
  bool isStroll = false;     // one of the many eye-level views for wherever a ball may lie
  bool isAnchored = false;   // its icon has a fixed position on the small map

  Vec3 Forward() const;
  Vec3 Right() const;
  Vec3 Up() const;
};

// The size of a picture. The focal length grows with the width.
struct Format {
  int width = 1518;
  int height = 1017;
  double lens = 0.8;  // focal length in picture widths

  static Format OfWidth(int width) { return {.width = width, .height = width * 678 / 1012}; }
  double Focal() const { return lens * width; }
};

struct ImagePoint {
  double x, y, depth;  // pixels from the top left, feet in front of the camera
};

// Converts between points of the hole and the picture of a view.
struct Projection {
  Projection(const View& view, const Format& format);

  ImagePoint ToImage(Vec3 point) const {
    const Vec3 offset = point - eye;
    const double depth = Dot(offset, forward), scale = focal / depth;
    return {centre.x + Dot(offset, right) * scale, centre.y - Dot(offset, up) * scale, depth};
  }
  // The ray through a point of the picture, scaled to one foot of depth.
  Vec3 Through(double x, double y) const {
    return forward + right * ((x - centre.x) / focal) + up * ((centre.y - y) / focal);
  }

  Vec3 eye, forward, right, up;
  Vec2 centre;
  double focal;
};

// Id of the view for course cards and the hole's information.
inline constexpr const char* kPortrait = "portrait";
// Id of the view of the whole green, on which a ball is dropped for putting practice; the hole's number follows.
inline constexpr const char* kPuttingView = "putting-";

std::vector<View> ViewsOf(const Hole& hole);

// The view from above for a tee's zoom button; null if the client is to choose it.
const View* FindTeeZoom(const Hole& hole, const std::vector<View>& views, const Tee& tee);

// The views that a client is most likely to want for a shot from a lie, the likeliest first.
std::vector<const View*> ViewsForLie(const std::vector<View>& views, const Pin& pin, Vec3 lie, std::size_t count);

// The views from above that a client is likely to show while a shot from this lie is aimed and while the ball flies.
std::vector<const View*> ViewsForFlight(const Hole& hole, const std::vector<View>& views, Vec2 lie);

}  // namespace localserver
