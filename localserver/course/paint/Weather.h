#pragma once
#include "course/Plan.h"
#include "course/paint/Color.h"

namespace localserver {

// The light and the air of a hole.
class Weather {
 public:
  explicit Weather(const Plan& plan);

  Color Sky(Vec3 direction) const;  // of length 1
  Color ClearSky(double up) const;

  // The share of haze in the colour of an object at this distance.
  double Haze(double distance) const {
    const double thickness = std::max(distance - 120, 0.0) / visibility;
    return thickness / (1 + thickness);
  }

  Vec3 sun;  // direction towards the sun
  Color sunlight, skylight, haze;

 private:
  Color WithClouds(Color clear, Vec3 direction) const;
  Color WithMountains(Color sky, Vec3 direction) const;

  Color zenith, blue, horizon;
  double visibility, cloudiness, mountains;
  std::uint32_t seed;
};

}  // namespace localserver
