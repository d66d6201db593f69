/*
 * Paints a picture in vertical strips and turns its light into bytes. The ground of all strips
 * must be done before any grass, since blades lean in from the columns of neighbouring strips.
 * After that each strip goes through its remaining passes on its own, and Develop writes only the
 * strip's own columns of the shared painting.
 */
#include "course/paint/Painter.h"

#include <array>

#include "course/Rows.h"
#include "course/paint/Canvas.h"

namespace localserver {

namespace {

// The table is indexed by the square root of the light, which gives more entries to dark shades.
std::uint8_t Shown(float light) {
  constexpr int kSteps = 1024;
  constexpr float kBrightest = 1.2F;  // square root of the brightest light
  static const auto table = [] {
    std::array<std::uint8_t, kSteps + 1> shades{};
    for (int i = 0; i <= kSteps; ++i) {
      // Light above 0.7 is compressed: the brightest entry, 1.44, becomes 0.7 + 0.74 / 2.48 =
      // 0.998 and is shown as 255.
      const double linear = std::pow(i * kBrightest / kSteps, 2), over = std::max(linear - 0.7, 0.0);
      const double held = linear - over + over / (1 + 2 * over);  // bright sand and clouds keep their detail
      shades[i] = static_cast<std::uint8_t>(std::min(255 * std::pow(held, 1 / 2.2) + 0.5, 255.0));
    }
    return shades;
  }();
  // Negative light counts as 0. Light of 0.36 has the root 0.6 and lands on entry 512; the
  // brightest lands on kSteps itself, hence the extra entry.
  return table[static_cast<int>(std::min(std::sqrt(std::max(0.0F, light)), kBrightest) * (kSteps / kBrightest))];
}

void Develop(Canvas& canvas, Strip strip, Painting& painting) {
  for (int y = 0; y < canvas.height; ++y) {
    for (int x = strip.left; x < strip.right; ++x) {
      const Canvas::Pixel& pixel = canvas.At(x, y);
      const auto at = static_cast<std::size_t>(y * canvas.width + x);
      painting.colors[3 * at] = Shown(pixel.color.red);
      painting.colors[3 * at + 1] = Shown(pixel.color.green);
      painting.colors[3 * at + 2] = Shown(pixel.color.blue);
      painting.depths[at] = std::min(pixel.depth, kSky);
    }
  }
}

template <typename Action>
void ForStrips(int width, const Action& action) {
  constexpr int kStripWidth = 96;
  // Rounds up, so a width of 1000 gives 11 strips, the last only 40 pixels wide.
  ForRows((width + kStripWidth - 1) / kStripWidth,
          [&](int strip) { action(Strip{strip * kStripWidth, std::min((strip + 1) * kStripWidth, width)}); });
}

}  // namespace

Painting Paint(const Scenery& scenery, const View& view, const Format& format) {
  Canvas canvas(scenery, view, format);
  Painting painting{.width = format.width,
                    .height = format.height,
                    .colors = std::vector<std::uint8_t>(3 * canvas.pixels.size()),
                    .depths = std::vector<float>(canvas.pixels.size())};
  const auto inSight = FindInSight(canvas);
  ForStrips(format.width, [&](Strip strip) { PaintGround(canvas, strip); });
  ForStrips(format.width, [&](Strip strip) {
    PaintGrass(canvas, strip);
    PaintStanding(canvas, strip, inSight);
    PaintReflections(canvas, strip);
    Develop(canvas, strip, painting);
  });
  return painting;
}

}  // namespace localserver
