// Blades of grass grow out of the ground's pixels and take their colour. They don't change the depths, so that a ball
// is visible even in the longest grass.
#include "course/Noise.h"
#include "course/paint/Canvas.h"

namespace localserver {

namespace {

constexpr double kLongestBlade = 90;  // pixels
constexpr double kWidestLean = 0.55;  // for each pixel of height

void PaintBlade(Canvas& canvas, Strip strip, int rootX, const Canvas::Blade& blade) {
  const int rootY = blade.y;
  const double width = WidthOfBlade(blade.height);
  Dice dice(static_cast<std::uint32_t>(rootX * 4099 + rootY));
  const double height = std::min(blade.height * dice.Roll(0.45, 1.15), kLongestBlade);
  const double lean = height * kWidestLean * dice.Roll(-0.8, 1), shade = dice.Roll();
  const Color color = blade.color * Mix(Color{0.72, 0.78, 0.8}, Color{1.36, 1.24, 1.2}, shade);
  const double contrast = std::min(0.25 + 0.04 * height, 0.7);
  for (int up = 0; up < height && up <= rootY; ++up) {
    const double t = up / height, middle = rootX + 0.5 + lean * t * (0.4 + 0.6 * t),
                 half = 0.5 * width * (1 - 0.7 * t * t);
    const Color lit = color * (1 + contrast * (t - 0.5));
    const int last = std::min(static_cast<int>(middle + half), strip.right - 1);
    for (int x = std::max(static_cast<int>(middle - half), strip.left); x <= last; ++x) {
      const double cover = std::min(middle + half, x + 1.0) - std::max(middle - half, static_cast<double>(x));
      if (cover <= 0) continue;
      Canvas::Pixel& pixel = canvas.At(x, rootY - up);
      pixel.color = Mix(pixel.color, lit, cover);
      pixel.mirror *= static_cast<float>(1 - cover);
    }
  }
}

}  // namespace

double WidthOfBlade(double height) { return std::min(0.85 + 0.035 * height, 1.9); }

void PaintGrass(Canvas& canvas, Strip strip) {
  constexpr int kReach = static_cast<int>(kLongestBlade * kWidestLean) + 2;
  const int first = std::max(strip.left - kReach, 0), last = std::min(strip.right + kReach, canvas.width);
  std::vector<std::size_t> left;  // blades left in each column; the farthest are painted first
  for (int x = first; x < last; ++x) left.push_back(canvas.blades[x].size());
  for (int y = 0; y < canvas.height; ++y) {
    for (int x = first; x < last; ++x) {
      auto& count = left[x - first];
      if (count == 0 || canvas.blades[x][count - 1].y != y) continue;
      const Canvas::Blade& blade = canvas.blades[x][--count];
      if (std::max(strip.left - x, x - strip.right) <= 1.2 * kWidestLean * blade.height + 2) {
        PaintBlade(canvas, strip, x, blade);
      }
    }
  }
}

}  // namespace localserver
