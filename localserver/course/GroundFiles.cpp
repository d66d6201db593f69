/*
 * Encodes a hole's ground for the client: coarse heights of the whole map, finer heights around
 * the green, and an overlay that marks the green in one view. They all sample the middle of a
 * square foot or pixel through the hole, which lays its ground at the first such request.
 */
#include "course/GroundFiles.h"

#include "course/paint/Encode.h"

namespace localserver {

namespace {

// The code 0 stands for no data, so 1 is the height 0.
unsigned HeightCode(double height, int steps) {
  // Adding 0.5 before the cast rounds to the nearest step. With 254 steps the codes run from 1 to
  // 255, and half of kHighest gives 128.
  return 1 + static_cast<unsigned>(std::clamp(height / kHighest, 0.0, 1.0) * steps + 0.5);
}

}  // namespace

GreenBox::GreenBox(const Hole& hole)
    : size(static_cast<int>(std::max(hole.green.radius.x, hole.green.radius.y) * 2.7)),
      x(static_cast<int>(hole.green.centre.x) - size / 2),
      y(static_cast<int>(hole.green.centre.y) - size / 2) {}

std::string TerrainFile(const Hole& hole) {
  const int width = static_cast<int>(hole.size.x), height = static_cast<int>(hole.size.y);
  std::string differences(static_cast<std::size_t>(width) * static_cast<std::size_t>(height), '\0');
  ForRows(height, [&](int y) {
    // Each row starts from 0 again, so it can be decoded without the row above. Differences wrap
    // modulo 256: 98 after 100 is stored as 254.
    unsigned last = 0;
    for (int x = 0; x < width; ++x) {
      const unsigned code = HeightCode(hole.Height({x + 0.5, y + 0.5}), 254);
      differences[y * width + x] = static_cast<char>(code - last);
      last = code;
    }
  });
  std::string file;
  for (const int number : {width, height}) file += {static_cast<char>(number), static_cast<char>(number >> 8)};
  return file + DeflateQuickly(differences);
}

std::string GreenFile(const Hole& hole) {
  const GreenBox box(hole);
  std::vector<std::uint8_t> colors;
  for (int y = box.y; y < box.y + box.size; ++y) {
    for (int x = box.x; x < box.x + box.size; ++x) {
      const Vec2 point{x + 0.5, y + 0.5};
      const unsigned code = hole.SurfaceAt(point) == Surface::Green ? HeightCode(hole.Height(point), 65534) : 0;
      colors.insert(colors.end(), {0, static_cast<std::uint8_t>(code >> 8), static_cast<std::uint8_t>(code)});
    }
  }
  return ToPng(box.size, box.size, colors);
}

std::string GreenOverlay(const Hole& hole, const View& view, const Format& format) {
  const Projection projection(view, format);
  std::vector<std::uint8_t> pixels;
  for (int y = 0; y < format.height; ++y) {
    for (int x = 0; x < format.width; ++x) {
      // A green is nearly level, so the ray finds it in a few corrections of the height.
      const Vec3 ray = projection.Through(x + 0.5, y + 0.5);
      Vec2 point = hole.green.centre;
      for (int i = 0; i < 4; ++i) {
        // A level or rising ray counts as falling by 0.01, which avoids a division by zero.
        point = OnMap(projection.eye + ray * ((hole.Height(point) - projection.eye.z) / std::min(ray.z, -0.01)));
      }
      const double inside = -hole.DistanceOutside(Surface::Green, point);
      // Opaque from 0.4 to 1 foot inside the edge, then fading to an alpha of 114 at 7 feet.
      const double opacity = SmoothStep(0, 0.4, inside) * Mix(1, 0.45, SmoothStep(1, 7, inside));
      pixels.insert(pixels.end(), {255, 255, 255, static_cast<std::uint8_t>(255 * opacity)});
    }
  }
  return ToPng(format.width, format.height, pixels);
}

}  // namespace localserver
