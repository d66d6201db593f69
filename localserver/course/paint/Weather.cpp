/*
 * Sets the light of a hole from its plan and computes the colour of the sky in a given direction.
 * The constructor fixes the colours and amounts, and the other methods only read them. Sky paints
 * from back to front: the clear gradient, clouds over it, then mountains. All noise is seeded by
 * the plan, so neighbouring pixels and repeated pictures agree.
 */
#include "course/paint/Weather.h"

#include "course/Noise.h"

namespace localserver {

Weather::Weather(const Plan& plan) : seed(plan.seed) {
  constexpr double kSunDegrees = 32;  // above the horizon; must match the client's own shadows
  // The heading is the way the light travels, so it is negated to point towards the sun. Cosine
  // and sine keep the length at 1.
  sun =
      AtHeight(DirectionOf(Radians(plan.sunHeading)) * -std::cos(Radians(kSunDegrees)), std::sin(Radians(kSunDegrees)));
  const bool isLinks = plan.landscape == Landscape::Links;
  sunlight = isLinks ? Color{1.46, 1.34, 1.1} : Color{1.56, 1.36, 0.96};
  skylight = isLinks ? Color{0.29, 0.35, 0.46} : Color{0.23, 0.32, 0.44};
  haze = isLinks ? Color{0.52, 0.64, 0.76} : Color{0.36, 0.53, 0.7};
  horizon = isLinks ? Color{0.72, 0.8, 0.86} : Color{0.62, 0.78, 0.88};
  blue = isLinks ? Color{0.26, 0.49, 0.78} : Color{0.17, 0.44, 0.78};
  zenith = isLinks ? Color{0.09, 0.25, 0.56} : Color{0.04, 0.19, 0.52};
  visibility = isLinks ? 9000 : 6200;
  cloudiness = (isLinks ? 0.02 : -0.05) + 0.08 * (Hash(0, 1, seed) - 0.5) + 0.3 * plan.clouds;
  mountains = isLinks ? 0 : 0.1;
}

Color Weather::ClearSky(double up) const {
  // The pale band at the horizon ends at 0.24. Halfway up, at 0.12, squaring leaves a quarter of
  // it.
  const double low = 1 - std::clamp(up / 0.24, 0.0, 1.0);
  return Mix(Mix(blue, zenith, SmoothStep(0.08, 0.5, up)), horizon, low * low);
}

Color Weather::Sky(Vec3 direction) const {
  return WithMountains(WithClouds(ClearSky(direction.z), direction), direction);
}

// A cloud is bright where the layer thins out upwards and towards the sun, and grey beneath.
Color Weather::WithClouds(Color clear, Vec3 direction) const {
  if (direction.z <= 0.01) return clear;
  // Projects the direction onto a flat layer of clouds. The added 0.2 keeps them from shrinking to
  // nothing near the horizon.
  const Vec2 at = OnMap(direction) * (2.3 / (direction.z + 0.2));
  const double bulk = Layers(at, seed + 70, 2) + cloudiness;
  // Skips the costlier noise where there is hardly any cloud.
  if (bulk < -0.06) return clear;
  const double thickness = bulk + 0.3 * Layers(at * 4.3, seed + 72, 4);
  // The same noise as `bulk`, a little further towards the sun. Where it is thinner there, the
  // cloud is lit.
  const double lee = Layers(at * 0.975 + OnMap(sun) * 0.1, seed + 70, 2) + cloudiness;
  const double light = SmoothStep(-0.14, 0.12, thickness - lee - 0.2 * thickness);
  const Color cloud = Mix(Color{0.56, 0.64, 0.76}, Color{1.04, 1.01, 0.96}, light);
  return Mix(clear, cloud, 0.95 * SmoothStep(0.04, 0.22, thickness) * SmoothStep(0.01, 0.11, direction.z));
}

Color Weather::WithMountains(Color sky, Vec3 direction) const {
  if (mountains == 0 || direction.z > 1.4 * mountains) return sky;
  const Vec2 around = Unit(OnMap(direction));
  // The farther range comes first, and the second, lower and less pale, is painted over it.
  for (const std::uint32_t range : {0, 1}) {
    const double ridge =
        mountains * (0.8 - 0.25 * range + 0.85 * Layers(around * (4.0 + range), seed + 80 + 7 * range, 5));
    const Color rock =
        Mix(Color{0.2, 0.35, 0.54}, horizon, 0.4 - 0.24 * range + 3 * std::max(ridge - direction.z, 0.0));
    // Blends over a tiny height, so that the ridge has no jagged edge.
    sky = Mix(sky, rock, SmoothStep(ridge + 0.0007, ridge - 0.0007, direction.z));
  }
  return sky;
}

}  // namespace localserver
