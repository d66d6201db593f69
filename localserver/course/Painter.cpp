/*
 * Paints a hole by following rays from the camera into the scenery. Paint looks through a view and
 * keeps depths, while PaintMap looks straight down; both share one constant Painter among rows
 * that are painted in parallel, each row writing its own pixels. Look finds what a ray hits,
 * colours it as leaves, ground or water, and adds haze. Light sends a further ray towards the sun,
 * and water may call Look once more for its reflection. Colours are summed as light and become
 * screen values only in Store.
 */
#include "course/Painter.h"

#include <array>

#include "course/Noise.h"
#include "course/Rows.h"
#include "course/Scenery.h"
#include "course/Turf.h"

namespace {

constexpr double kFarthest = 5000;
constexpr std::array<Vec2, 4> kSpread = {{{0.13, 0.38}, {0.62, 0.13}, {0.88, 0.62}, {0.38, 0.88}}};  // over a pixel
constexpr Vec3 kHorizon{0.62, 0.76, 0.88};
constexpr Vec3 kZenith{0.10, 0.28, 0.62};

struct Sample {
  Vec3 color;           // as light, not as the screen shows it
  double distance = 0;  // along the ray
};

class Painter {
 public:
  Painter(const Hole& hole, Vec3 forward) : hole(hole), scenery(hole), ahead(Unit(Vec2{forward.x, forward.y})) {
    // The sun stands 0.72 radians, about 41 degrees, above the horizon. The vector points towards
    // it, against the way the light travels: with heading 0 it leans to positive y.
    const double heading = hole.sunHeading * M_PI / 180, height = 0.72;
    sun = {-std::sin(heading) * std::cos(height), std::cos(heading) * std::cos(height), std::sin(height)};
  }

  // The width is that of one pixel a foot in front of the camera: what is finer than a pixel fades to its average.
  Sample Look(const Ray& ray, double pixelWidth, bool reflects = true) const {
    const auto hit = scenery.Trace(ray, kFarthest);
    if (!hit) return {Sky(ray.direction), kSky};
    const Vec3 point = ray.At(hit->distance);
    // A pixel covers more ground farther away: a width of 0.001 becomes 0.4 feet at 400 feet.
    const double pixel = pixelWidth * hit->distance;
    Vec3 color = hit->tree ? Leaves(*hit, point, pixel) : Ground(*hit, ray, point, pixel, reflects);
    // The first 150 feet stay clear; at 3950 feet the haze has taken 63% of the colour.
    const double haze = 1 - std::exp(-std::max(0.0, hit->distance - 150) / 3800);
    return {Mix(color, kHorizon, haze), hit->distance};
  }

 private:
  Vec3 Sky(Vec3 direction) const {
    const double up = std::max(direction.z, 0.0);
    const Vec3 blue = Mix(kHorizon, kZenith, std::pow(std::min(1.0, up * 1.7), 0.6));
    const double ridge = 0.012 + 0.05 * Layers(Unit(Vec2{direction.x, direction.y}) * 8, 78, 5);
    const Vec3 hills = Mix(Vec3{0.15, 0.25, 0.28}, kHorizon, 0.3 + 3 * up);
    if (direction.z < ridge) return hills;
    // Clouds lie on a flat layer, so they crowd together towards the horizon. The 0.12 keeps the
    // reach finite there, at most about 8.3.
    const double reach = 1 / (up + 0.12);
    const double clouds = Layers(Vec2{direction.x, direction.y} * (1.3 * reach) + Vec2{40, 0}, 77, 5);
    const Vec3 sky = Mix(blue, {0.95, 0.96, 0.98}, 0.85 * SmoothStep(0.5, 0.78, clouds) * SmoothStep(0, 0.1, up));
    // The narrow blend softens the hilltops, which would otherwise end in steps.
    return Mix(hills, sky, SmoothStep(ridge, ridge + 0.0016, direction.z));
  }

  double Light(Vec3 normal, Vec3 point) const {
    const double facing = Dot(normal, sun);
    if (facing <= 0) return 0;
    // The ray starts a little off the surface, which would otherwise shade itself.
    return scenery.Trace({point + normal * 0.15, sun}, 260) ? 0 : facing;
  }

  // Direct light is weighted towards red and ambient light towards blue, so shadows look cooler
  // than sunlit parts.
  static Vec3 Lit(Vec3 color, double direct, double ambient) {
    return {color.x * (direct * 1.5 + ambient * 0.36), color.y * (direct * 1.42 + ambient * 0.42),
            color.z * (direct * 1.22 + ambient * 0.56)};
  }

  Vec3 Leaves(const Hit& hit, Vec3 point, double pixel) const {
    // Taken from the position, so that all pixels of a tree agree on its noise and shade.
    const auto seed = static_cast<std::uint32_t>(static_cast<int>(hit.tree->position.x * 3));
    if (hit.isTrunk) return Lit({0.12, 0.08, 0.05}, Light(hit.normal, point), 0.7);
    // Twigs bend the normal fully up to 0.125 feet a pixel and not at all from 0.75, where they
    // would only flicker.
    const double finest = std::clamp(1.2 - pixel * 1.6, 0.0, 1.0);
    const double leaf = Noise(point * 1.5, seed), twig = Noise(point * 4.5, seed + 1);
    const double bumps = (leaf - 0.5) * 0.9 + (twig - 0.5) * 0.9 * finest;
    const Vec3 normal = Unit(hit.normal + Vec3{bumps, -bumps * 0.7, bumps * 0.8});
    const double shade = Hash(static_cast<int>(seed), 3, 5);
    const Vec3 color = hit.tree->isPine ? Mix(Vec3{0.022, 0.065, 0.030}, Vec3{0.045, 0.095, 0.035}, shade)
                                        : Mix(Vec3{0.060, 0.135, 0.022}, Vec3{0.120, 0.170, 0.030}, shade);
    const double foot = hole.Height(hit.tree->position);
    // Leaves near the foot get less light of both kinds, as the crown above covers them.
    const double depth = 0.35 + 0.65 * SmoothStep(0.1, 0.9, (point.z - foot) / hit.tree->height);
    // Starts farther out than usual, along the smooth normal, since the bumped one may point back
    // into the same ball.
    const double lit = Light(normal, point + hit.normal * 0.8);
    return Lit(color * (0.72 + 0.6 * twig), lit * (0.55 + 0.45 * depth), depth * (0.75 + 0.4 * normal.z));
  }

  Vec3 Ground(const Hit& hit, const Ray& ray, Vec3 point, double pixel, bool reflects) const {
    const Vec2 flat{point.x, point.y}, offset{point.x - ray.from.x, point.y - ray.from.y};
    const double light = Light(hit.normal, point);
    // The direction is the angle from the camera's heading over the ground. For the map the rays
    // fall straight down, so the distance is 0.
    const TurfPoint turf{.position = flat,
                         .pixel = pixel,
                         .direction = std::atan2(Dot(offset, RightOf(ahead)), Dot(offset, ahead)),
                         .distance = Length(offset),
                         .eyeHeight = std::max(1.0, ray.from.z - hole.Height({ray.from.x, ray.from.y}))};
    const Vec3 land = Lit(TurfColor(hole, turf), light, 0.75 + 0.25 * hit.normal.z);
    const double shore = hole.DistanceOutside(Surface::Water, flat);
    if (shore > 1) return land;
    // Turf gives way to water from 1 foot outside the edge to 1.5 feet inside, with both even at
    // 0.25 feet inside. The land is darkened here to look wet.
    return Mix(land * 0.6, Water(ray, point, pixel, light, reflects), SmoothStep(1, -1.5, shore));
  }

  Vec3 Water(const Ray& ray, Vec3 point, double pixel, double light, bool reflects) const {
    // Ripples are full up to 0.25 feet a pixel and shrink to a tenth from 1.375 feet on.
    const double ripple = std::clamp(1.2 - pixel * 0.8, 0.1, 1.0) * 0.05;
    const Vec3 surface = Unit(Vec3{ripple * (Noise(Vec2{point.x * 0.9, point.y * 2.6}, 21) - 0.5),
                                   ripple * (Noise(Vec2{point.x * 0.8, point.y * 2.9}, 22) - 0.5), 1});
    const double facing = std::clamp(-Dot(ray.direction, surface), 0.0, 1.0);
    const Vec3 mirrored = Unit(ray.direction + surface * (2 * facing));
    // The mirrored look passes false, so water seen in water shows just the sky and the calls end
    // after one reflection.
    const Vec3 reflected = reflects ? Look({point + Vec3{0, 0, 0.3}, mirrored}, 0.002, false).color : Sky(mirrored);
    // Water mirrors 6% when seen from straight above, about 12% at a facing of 0.5 and everything
    // at a grazing angle.
    return Mix(Lit({0.012, 0.050, 0.055}, light, 1), reflected, 0.06 + 0.94 * std::pow(1 - facing, 4));
  }

  const Hole& hole;
  Scenery scenery;
  Vec2 ahead;  // where the camera looks, over the ground
  Vec3 sun;
};

// A light of 1 becomes 245, which leaves room for brighter parts. Negative light is raised to 0
// first, since its power would not be a number.
std::uint8_t Shown(double light) {
  const double mapped = light / (1 + 0.18 * light) * 1.08;  // bright parts keep their detail
  return static_cast<std::uint8_t>(std::clamp(std::pow(std::max(mapped, 0.0), 1 / 2.2) * 255 + 0.5, 0.0, 255.0));
}

void Store(Picture& picture, std::size_t pixel, Vec3 color) {
  picture.colors[3 * pixel] = Shown(color.x);
  picture.colors[3 * pixel + 1] = Shown(color.y);
  picture.colors[3 * pixel + 2] = Shown(color.z);
}

Picture Blank(int width, int height) {
  const auto pixels = static_cast<std::size_t>(width) * static_cast<std::size_t>(height);
  return {.width = width,
          .height = height,
          .colors = std::vector<std::uint8_t>(3 * pixels),
          .depths = std::vector<float>(pixels)};
}

}  // namespace

Picture Paint(const Hole& hole, const View& view, const Format& format) {
  const Painter painter(hole, view.Forward());
  Picture picture = Blank(format.width, format.height);
  // Kept as light until the second pass, which mixes looks and reads depths from neighbouring
  // rows. The first pass must therefore be complete before it starts.
  std::vector<Vec3> colors(picture.depths.size());
  const Vec3 forward = view.Forward(), right = view.Right(), up = view.Up();
  const auto look = [&](double x, double y) {
    // Rows count downwards while `up` points upwards, hence the opposite order of the subtraction
    // for y.
    const Vec3 direction = forward + right * ((x - format.width / 2.0) / format.Focal()) +
                           up * ((format.height / 2.0 - y) / format.Focal());
    const double length = Length(direction);
    Sample sample = painter.Look({view.position, direction * (1 / length)}, 1 / format.Focal());
    // Turns the distance along the slanted ray into depth straight ahead: 500 feet at a length of
    // 1.25 is 400 feet.
    sample.distance /= length;
    return sample;
  };
  ForRows(format.height, [&](int row) {
    for (int column = 0; column < format.width; ++column) {
      const Sample sample = look(column + 0.5, row + 0.5);
      const auto pixel = static_cast<std::size_t>(row) * format.width + column;
      colors[pixel] = sample.color;
      picture.depths[pixel] = static_cast<float>(sample.distance);
    }
  });
  // Where something near ends before something far, one look a pixel gives steps: those pixels get more.
  ForRows(format.height, [&](int row) {
    for (int column = 0; column < format.width; ++column) {
      const auto pixel = static_cast<std::size_t>(row) * format.width + column;
      const auto isEdge = [&](std::size_t other) {
        const float a = picture.depths[pixel], b = picture.depths[other];
        // The tolerance grows with distance, as sloping ground also differs between pixels: at 100
        // feet a jump must exceed 3.2 feet.
        return std::abs(a - b) > 0.03f * std::min(a, b) + 0.2f;
      };
      Vec3 color = colors[pixel];
      if ((column > 0 && isEdge(pixel - 1)) || (column + 1 < format.width && isEdge(pixel + 1)) ||
          (row > 0 && isEdge(pixel - format.width)) || (row + 1 < format.height && isEdge(pixel + format.width))) {
        for (const Vec2 offset : kSpread) {
          color = color + look(column + offset.x, row + offset.y).color;
        }
        // The look from the first pass and the four extra ones count equally.
        color = color * 0.2;
      }
      Store(picture, pixel, color);
    }
  });
  return picture;
}

Picture PaintMap(const Hole& hole, Vec2 from, Vec2 to, double feetPerPixel) {
  constexpr double kAbove = 300;
  // The heading must not be straight down, as the painter takes a unit vector of its part over the
  // ground.
  const Painter painter(hole, {0, -1, 0});
  // A part of a pixel left over at the far edges is dropped by the conversion to int below.
  const Vec2 size = (to - from) * (1 / feetPerPixel);
  Picture picture = Blank(static_cast<int>(size.x), static_cast<int>(size.y));
  ForRows(picture.height, [&](int row) {
    for (int column = 0; column < picture.width; ++column) {
      Vec3 color;
      for (const Vec2 offset : kSpread) {
        const Vec2 point = from + Vec2{column + offset.x, row + offset.y} * feetPerPixel;
        // Each of the four looks stands for half a pixel's width: at 2 feet per pixel that is 1
        // foot on ground 300 feet below.
        color = color + painter.Look({{point.x, point.y, kAbove}, {0, 0, -1}}, feetPerPixel / 2 / kAbove).color * 0.25;
      }
      Store(picture, static_cast<std::size_t>(row) * picture.width + column, color);
    }
  });
  return picture;
}
