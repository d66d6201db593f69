// Water shows what the picture has above it in the same column, upside down, or else the sky.
#include "course/Noise.h"
#include "course/paint/Canvas.h"

namespace {

Vec3 PointOf(Canvas& canvas, int x, int y) {
  return canvas.projection.eye + canvas.projection.Through(x + 0.5, y + 0.5) * canvas.At(x, y).depth;
}

// The row in which the water shows what a pixel shows.
double MirroredRow(Canvas& canvas, int x, int y) {
  Vec3 point = PointOf(canvas, x, y);
  point.z = 2 * canvas.scenery.hole.land.WaterLevel() - point.z;
  return canvas.projection.ToImage(point).y;
}

// The nearer the water, the higher up is what it shows: the search goes on from where that of the row above ended.
int FindSource(Canvas& canvas, int x, int y, int from) {
  for (int source = from; source >= 0; --source) {
    const Canvas::Pixel& pixel = canvas.At(x, source);
    if (pixel.depth == Canvas::kSkyDepth || pixel.mirror > 0 || pixel.depth < canvas.At(x, y).depth) continue;
    if (MirroredRow(canvas, x, source) >= y) return source;
  }
  return -1;
}

void ReflectColumn(Canvas& canvas, int x) {
  std::vector<int> sources(canvas.height, -1);
  for (int y = 1; y < canvas.height && !canvas.isMap; ++y) {
    if (canvas.At(x, y).mirror <= 0) continue;
    sources[y] = FindSource(canvas, x, y, canvas.At(x, y - 1).mirror > 0 ? sources[y - 1] : y - 1);
  }
  for (int y = 0; y < canvas.height; ++y) {
    Canvas::Pixel& pixel = canvas.At(x, y);
    if (pixel.mirror <= 0) continue;
    const Vec2 position = OnMap(PointOf(canvas, x, y));
    const double ripple = Noise(position * 0.55, 20) + 0.7 * Noise(position * 0.13, 21);
    const double rows = std::min(2 + 1.2 * canvas.projection.focal / pixel.depth, 12.0);
    const int moved = std::clamp(y + static_cast<int>(ripple * rows), 0, canvas.height - 1);
    const int source = sources[canvas.At(x, moved).mirror > 0 ? moved : y];
    Vec3 ray = Unit(canvas.projection.Through(x + 0.5, y + 0.5));
    ray.z = std::abs(ray.z) + 0.13 + 0.02 * ripple;
    // Waves break the clouds up into nothing, and even a pond softens them.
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
