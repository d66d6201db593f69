#pragma once
#include <limits>
#include <vector>

#include "course/View.h"
#include "course/paint/Scenery.h"
#include "course/paint/Scratch.h"

namespace localserver {

// A picture that is being painted. The passes below run one after the other. Each paints vertical strips that are
// independent, so that all cores can share the work.
struct Canvas {
  static constexpr float kSkyDepth = std::numeric_limits<float>::infinity();

  struct Pixel {
    Color color;
    float depth = kSkyDepth;
    float mirror = 0;  // how much of the water's reflection is still to be added
  };
  // A blade of grass that grows out of a pixel of the ground.
  struct Blade {
    int y;
    Color color;
    float height;  // pixels
  };

  Canvas(const Scenery& scenery, const View& view, const Format& format)
      : scenery(scenery),
        projection(view, format),
        width(format.width),
        height(format.height),
        isMap(view.pitch > Radians(89)),
        pixels(static_cast<std::size_t>(width) * static_cast<std::size_t>(height)),
        blades(static_cast<std::size_t>(width)) {}

  // Columns lie together in memory, because rays, blades and reflections all run up the picture.
  Pixel& At(int x, int y) { return pixels[x * height + y]; }

  double Haze(double depth) const { return isMap ? 0 : scenery.weather.Haze(depth); }

  const Scenery& scenery;
  const Projection projection;
  const int width, height;
  const bool isMap;  // seen from straight above and very far away
  Scratch<Pixel> pixels;
  std::vector<std::vector<Blade>> blades;  // of each column, from the bottom up
};

struct Strip {
  int left, right;  // the first column, and the one after the last
};

// An object in front of the camera, and its box in the picture.
struct InSight {
  const Upright* standing;
  double depth;
  int left, top, right, bottom;
};
std::vector<InSight> FindInSight(const Canvas& canvas);  // the nearest first

void PaintGround(Canvas& canvas, Strip strip);  // and the sky
void PaintGrass(Canvas& canvas, Strip strip);   // after the ground of all strips
double WidthOfBlade(double height);
void PaintStanding(Canvas& canvas, Strip strip, const std::vector<InSight>& inSight);
void PaintReflections(Canvas& canvas, Strip strip);

}  // namespace localserver
