// Paints trees, shrubs and stones in dabs, the nearest first, so that most hidden dabs are never drawn.
#include "course/paint/Canvas.h"

namespace localserver {

namespace {

constexpr int kFine = 2;              // samples along each side of a pixel
constexpr double kSmallestDab = 0.8;  // its radius in pixels
// Flag in the top bit of a dab's index. The index itself has the 31 bits below it.
constexpr std::uint32_t kUnderfoot = 1U << 31;

// Draws the objects of one strip into samples finer than the pixels, then mixes these into the
// canvas. Each object goes through Draw, which tests its dabs against `depths` and records the
// winners in `dabOf` and `colors`. Finish must come last and once, since it blends over the pixels
// it reads.
class Dabber {
 public:
  Dabber(Canvas& canvas, Strip strip)
      : canvas(canvas),
        projection(canvas.projection),
        strip(strip),
        columns(kFine * (strip.right - strip.left)),
        rows(kFine * canvas.height),
        depths(static_cast<std::size_t>(columns) * static_cast<std::size_t>(rows)),
        dabOf(depths.size()) {
    // Samples are stored column by column and start with the depth of the pixel they lie in, so
    // that ground nearer than a tree hides it from the start.
    for (int column = 0; column < columns; ++column) {
      const Canvas::Pixel* pixels = &canvas.At(strip.left + column / kFine, 0);
      for (int row = 0; row < rows; ++row) depths[column * rows + row] = pixels[row / kFine].depth;
    }
  }

  // Draws the frame, then the cores, then as many leaves as the size in the picture deserves.
  // `standing`, `haze` and `hiddenBelow` must be set before the first dab, as the other Draw reads
  // them.
  void Draw(const InSight& sight) {
    const Upright& one = *sight.standing;
    const Model& model = *one.model;
    // Models are measured in units of their own height, so this is pixels per model unit: a focal
    // length of 1000 and a height of 40 at depth 400 give 100.
    const double scale = projection.focal * one.height / sight.depth;
    // Tests with the depth of the object's nearest side, so that it is skipped only if even that
    // side is hidden.
    const int lowest = LowestOpenRow(sight, sight.depth - model.radius * one.height);
    if (lowest < 0) return;
    standing = &one;
    haze = canvas.Haze(sight.depth);
    hiddenBelow = lowest;
    for (const Dab& dab : model.frame) {
      // Leaving the loop here is right only while the frame lists its widest dabs first. The cores
      // below are tested one by one instead.
      if (dab.width * scale < 0.2) break;
      Draw(dab, 1, Color{1, 1, 1});
    }
    for (const Dab& dab : model.cores) {
      if (dab.width * scale > 0.7) Draw(dab, 1, one.tint);
    }
    constexpr double kFewest = 24;
    const auto all = static_cast<double>(model.leaves.size());
    // When leaves get smaller than the smallest dab, fewer but larger ones are drawn with the same
    // total area. With 4000 leaves of 0.2 pixels, (0.2 / 0.8)² leaves 250, each grown by sqrt(16)
    // = 4 to 0.8 pixels. Only the first `count` are used, so the start of the list has to
    // represent the whole crown. Without leaves, `growth` is not a number, but the loop never
    // runs.
    const double count = std::min(std::max(all * std::pow(model.leafSize * scale / kSmallestDab, 2), kFewest), all);
    const double growth = std::sqrt(all / count);
    for (int i = 0; i < count; ++i) Draw(model.leaves[i], growth, one.tint);
  }

  // Each pixel gets the average colour of its samples, and the nearest depth if at least half of them hide the
  // background.
  void Finish() {
    for (int x = strip.left; x < strip.right; ++x) {
      for (int y = 0; y < canvas.height; ++y) {
        Color sum;
        int covered = 0, hiding = 0;
        float nearest = Canvas::kSkyDepth;
        for (int i = 0; i < kFine * kFine; ++i) {
          // The first half of `i` is the left column of samples, the second half the right one.
          const int sample = (kFine * (x - strip.left) + i / kFine) * rows + kFine * y + i % kFine;
          if (dabOf[sample] == 0) continue;
          sum = sum + colors[dabOf[sample] & ~kUnderfoot];
          ++covered;
          // Dabs underfoot add their colour but no depth, so the pixel keeps the depth of the
          // ground.
          if (dabOf[sample] & kUnderfoot) continue;
          nearest = std::min(nearest, depths[sample]);
          ++hiding;
        }
        if (covered == 0) continue;
        Canvas::Pixel& pixel = canvas.At(x, y);
        const float open = 1 - static_cast<float>(covered) / (kFine * kFine);
        // The sum is divided by all four samples, not by the covered ones, because `open` gives
        // the rest to the background. With three covered, a quarter of the old colour remains. Two
        // hiding samples are enough to take over the depth. The mirror shrinks too, so that a
        // reflection added later shows only through the gaps.
        pixel = {pixel.color * open + sum * (1.0 / (kFine * kFine)), 2 * hiding < kFine * kFine ? pixel.depth : nearest,
                 pixel.mirror * open};
      }
    }
  }

 private:
  // Returns the row of samples below which nearer objects cover the box, or -1 if they cover all of it.
  int LowestOpenRow(const InSight& sight, double depth) const {
    constexpr int kStep = 5;
    const int first = kFine * std::max(sight.left - strip.left, 0),
              last = std::min(kFine * (sight.right - strip.left), columns);
    // Looks upwards from the bottom at every fifth sample in both directions. The result is one
    // step lower than the open sample found, since the rows between were not looked at.
    for (int row = kFine * sight.bottom - 1; row >= kFine * sight.top; row -= kStep) {
      for (int column = first; column < last; column += kStep) {
        if (depths[column * rows + row] > depth) return row + kStep;
      }
    }
    return -1;
  }

  // Whether the neighbours of a dab's centre are covered, so that a small dab would add almost nothing.
  bool IsCovered(Vec2 centre, double depth) const {
    const int column = static_cast<int>(centre.x), row = static_cast<int>(centre.y);
    // At the border of the strip the neighbours would lie outside the array, so the dab counts as
    // uncovered and is drawn.
    if (column < 1 || row < 1 || column + 1 >= columns || row + 1 >= rows) return false;
    const float* at = &depths[column * rows + row];
    return std::max(std::max(at[-rows - 1], at[-rows + 1]), std::max(at[rows - 1], at[rows + 1])) < depth;
  }

  // Draws a dab as a filled ellipse of a single depth. `reach` is its long half axis as seen from
  // the camera and `width` the short one, both in samples.
  void Draw(const Dab& dab, double growth, Color tint) {
    const ImagePoint at = projection.ToImage(standing->foot + dab.centre * standing->height);
    // Points behind the camera or right before it have no usable place in the picture, and the
    // division by depth below would blow them up.
    if (at.depth < 1) return;
    const Vec2 centre = Vec2{at.x - strip.left, at.y} * kFine;
    const double scale = kFine * projection.focal * standing->height * growth / at.depth, width = dab.width * scale;
    // The upward part is negated because rows are counted downwards.
    const Vec2 reach = Vec2{Dot(dab.reach, projection.right), -Dot(dab.reach, projection.up)} * scale;
    // The extra 0.3 is there because a slanting ellipse bulges past the end of its axis.
    const Vec2 extent{std::max(std::abs(reach.x), width) + 0.3 * width,
                      std::max(std::abs(reach.y), width) + 0.3 * width};
    if (centre.x < -extent.x || centre.x > columns + extent.x || centre.y - extent.y > hiddenBelow) return;

    if (extent.x < 4 && extent.y < 4 && IsCovered(centre, at.depth)) return;

    const double length = Length(reach);
    // A dab seen end-on becomes a circle. Any axis will do for it, and this one avoids dividing by
    // a length of 0.
    const Vec2 axis = length > width ? reach * (1 / length) : Vec2{0, 1};
    // Scaled so that the rim is at distance 1. In a dab 10 long and 4 wide, a sample 5 along and 2
    // across gives 0.25 + 0.25, which is inside.
    const Vec2 along = axis * (1 / std::max(length, width)), across = RightOf(axis) * (1 / width);
    const auto depth = static_cast<float>(at.depth);
    // The index that the colour will get if it is stored below. If no sample turns out to be seen,
    // none refers to it, and the next dab can use it.
    const auto id = static_cast<std::uint32_t>(colors.size()) | (standing->isUnderfoot ? kUnderfoot : 0);
    // Samples are tested at their centres, so an edge at 3.2 starts with row 3, whose centre is
    // 3.5, and an edge at 3.7 with row 4.
    const int top = std::max(static_cast<int>(centre.y - extent.y + 0.5), 0);
    const int bottom = std::min(static_cast<int>(centre.y + extent.y + 0.5), rows);
    const int right = std::min(static_cast<int>(centre.x + extent.x + 0.5), columns);
    bool isSeen = false;
    for (int column = std::max(static_cast<int>(centre.x - extent.x + 0.5), 0); column < right; ++column) {
      for (int row = top; row < bottom; ++row) {
        const Vec2 out = Vec2{column + 0.5, row + 0.5} - centre;
        const double u = Dot(out, along), v = Dot(out, across);
        const int sample = column * rows + row;
        // A single & and writes in either case keep branches out of the innermost loop. At equal
        // depth the earlier dab stays.
        const bool isOn = (u * u + v * v < 1) & (depth < depths[sample]);
        depths[sample] = isOn ? depth : depths[sample];
        dabOf[sample] = isOn ? id : dabOf[sample];
        isSeen |= isOn;
      }
    }
    if (!isSeen) return;
    // Sunlight returns gradually around the shadow's upper edge: with shade up to 0.5 of the
    // height, dabs at 0.35 or lower get none and those from 0.62 up get all.
    const double sun = standing->shadeUpTo > 0 ? SmoothStep(-0.15, 0.12, dab.centre.z - standing->shadeUpTo) : 1;
    colors.push_back(Mix((dab.inShade + dab.inSun * sun) * tint, canvas.scenery.weather.haze, haze));
  }

  Canvas& canvas;
  const Projection& projection;
  const Strip strip;
  const int columns, rows;  // of samples
  Scratch<float> depths;
  Scratch<std::uint32_t> dabOf;  // index in `colors` for each sample, with the kUnderfoot flag; 0: no dab
  // Starts with one entry that no dab uses, so that index 0 can mean an empty sample.
  std::vector<Color> colors{1};
  const Upright* standing = nullptr;  // the one that is being drawn
  double haze = 0;
  // Row of samples, counted downwards; dabs that lie entirely below it are skipped.
  int hiddenBelow = 0;
};

}  // namespace

// Lists the objects that may show in the picture, each with a generous box in pixels, the nearest
// first.
std::vector<InSight> FindInSight(const Canvas& canvas) {
  std::vector<InSight> inSight;
  const Projection& projection = canvas.projection;
  for (const Upright& one : canvas.scenery.standing) {
    const double radius = (one.model->radius + 0.05) * one.height;
    const ImagePoint foot = projection.ToImage(one.foot),
                     top = projection.ToImage(one.foot + Vec3{0, 0, 1.08 * one.height});
    const double depth = (foot.depth + top.depth) / 2, nearest = std::min(foot.depth, top.depth) - radius;
    // An object right at the camera would fill the picture with a few leaves.
    const bool isAtCamera =
        Length(OnMap(one.foot - projection.eye)) < radius + 8 && projection.eye.z < one.foot.z + one.height + 8;
    // Something too close is left out only if the camera is also low enough; from more than 8 feet
    // above its top it stays.
    if (nearest < 1 || isAtCamera) continue;
    // Measured at the nearest depth, where the object looks largest: a radius of 10 at depth 100
    // with a focal length of 1000 gives 121 pixels.
    const double reach = 1.2 * radius * projection.focal / nearest + 1;
    // Clamps before converting, since a double beyond the range of int has no defined conversion.
    // A box outside the picture collapses to an empty one and is dropped below.
    const auto within = [](double value, int most) { return static_cast<int>(std::clamp<double>(value, 0, most)); };
    const InSight sight{&one,
                        depth,
                        within(std::min(foot.x, top.x) - reach, canvas.width),
                        within(std::min(foot.y, top.y) - reach * (0.3 - projection.forward.z), canvas.height),
                        within(std::max(foot.x, top.x) + reach + 1, canvas.width),
                        within(std::max(foot.y, top.y) + reach * (0.3 - projection.forward.z) + 1, canvas.height)};
    if (sight.left < sight.right && sight.top < sight.bottom) inSight.push_back(sight);
  }
  // Dabber relies on this order: near objects fill the depths first, so that the tests for hidden
  // ones behind them can succeed.
  std::ranges::sort(inSight, {}, &InSight::depth);
  return inSight;
}

// Changes only the pixels of its own strip. An object that crosses a border between strips is
// drawn in both, each time clipped to the strip.
void PaintStanding(Canvas& canvas, Strip strip, const std::vector<InSight>& inSight) {
  Dabber dabber(canvas, strip);
  for (const InSight& sight : inSight) {
    if (sight.right > strip.left && sight.left < strip.right) dabber.Draw(sight);
  }
  dabber.Finish();
}

}  // namespace localserver
