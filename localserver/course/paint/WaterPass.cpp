// Water shows what the picture has above it in the same column, upside down, or else the sky.
#include "course/Noise.h"
#include "course/paint/Canvas.h"

namespace localserver {

namespace {

Vec3 PointOf(Canvas& canvas, int x, int y, double depth) {
  return canvas.projection.eye + canvas.projection.Through(x + 0.5, y + 0.5) * depth;
}

// The row in which water reflects this pixel, as if it had the given depth.
double MirroredRow(Canvas& canvas, int x, int y, double depth) {
  Vec3 point = PointOf(canvas, x, y, depth);
  point.z = 2 * canvas.scenery.hole.land.WaterLevel() - point.z;
  return canvas.projection.ToImage(point).y;
}

// Below an overhanging crown, water reflects the background. Returns its row, or -1 for the sky.
int FindDistance(Canvas& canvas, int x, int y, int crown) {
  constexpr double kFar = 5000;
  const double depth = std::min<double>(canvas.At(x, crown + 1).depth, kFar);
  const int row = std::min(static_cast<int>(MirroredRow(canvas, x, y, depth)), crown);
  if (row < 0) return -1;
  const Canvas::Pixel& pixel = canvas.At(x, row);
  return pixel.depth == Canvas::kSkyDepth || pixel.mirror > 0 ? -1 : row;
}

// Returns the row that water in row `y` reflects, or -1 for the sky. Nearer water reflects higher rows, so the search
// continues where the last one ended.
int FindSource(Canvas& canvas, int x, int y, int& from) {
  constexpr double kFarther = 1.2, kRowsApart = 4;
  for (; from >= 0; --from) {
    const Canvas::Pixel& pixel = canvas.At(x, from);
    if (pixel.depth == Canvas::kSkyDepth || pixel.mirror > 0 || pixel.depth < canvas.At(x, y).depth) continue;
    const double row = MirroredRow(canvas, x, from, pixel.depth);
    if (row < y) continue;
    const bool hangs = row > y + kRowsApart && canvas.At(x, from + 1).depth > kFarther * pixel.depth;
    return hangs ? FindDistance(canvas, x, y, from) : from;
  }
  return -1;
}

void ReflectColumn(Canvas& canvas, int x) {
  std::vector<int> sources(canvas.height, -1);
  for (int y = 1, from = -1; y < canvas.height && !canvas.isMap; ++y) {
    if (canvas.At(x, y).mirror <= 0) continue;
    if (canvas.At(x, y - 1).mirror <= 0) from = y - 1;
    sources[y] = FindSource(canvas, x, y, from);
  }
  for (int y = 0; y < canvas.height; ++y) {
    Canvas::Pixel& pixel = canvas.At(x, y);
    if (pixel.mirror <= 0) continue;
    const Vec2 position = OnMap(PointOf(canvas, x, y, pixel.depth));
    const double ripple = Noise(position * 0.55, 20) + 0.7 * Noise(position * 0.13, 21);
    const double rows = std::min(2 + 1.2 * canvas.projection.focal / pixel.depth, 12.0);
    const int moved = std::clamp(y + static_cast<int>(ripple * rows), 0, canvas.height - 1);
    const int source = sources[canvas.At(x, moved).mirror > 0 ? moved : y];
    Vec3 ray = Unit(canvas.projection.Through(x + 0.5, y + 0.5));
    ray.z = std::abs(ray.z) + 0.13 + 0.02 * ripple;
    // Waves blur the reflected clouds completely, and even a pond softens them.
    const Weather& weather = canvas.scenery.weather;
    const Color sky =
        Mix(weather.ClearSky(ray.z), weather.Sky(Unit(ray)), canvas.scenery.hole.sea ? 0 : 0.55) * (1 + 0.2 * ripple);
    pixel.color =
        pixel.color + (source < 0 ? sky : Mix(canvas.At(x, source).color, sky, 0.17 + 0.12 * ripple)) * pixel.mirror;
  }
}

}  // namespace

void PaintReflections(Canvas& canvas, Strip strip) {
  for (int x = strip.left; x < strip.right; ++x) ReflectColumn(canvas, x);
}

}  // namespace localserver
