/*
 * Works out the unlit colour, the grass height and the share of water for the ground in one pixel.
 * TurfAt builds a TurfLayers, whose constructor samples the common noise once, and Lay then offers
 * the kinds of ground from the top down. Share turns the spot's distances into coverage, and Cover
 * adds that much of a colour and shrinks `left`, the part still open. The order of the calls in
 * Lay therefore decides what lies over what. Grain, Blur and Bands fade whatever is finer than the
 * pixel, so that distant ground does not flicker.
 */
#include "course/paint/Turf.h"

#include "course/Noise.h"

namespace localserver {

namespace {

// Base colours, before noise, mowing bands and light.
struct Palette {
  Color green, fringe, fairway, rough, deepRough, fescue, dryFescue, weeds, woodsFloor, sand, dune, path, shallows,
      depths;
};

constexpr Palette kParkland = {.green = {0.21, 0.405, 0.075},
                               .fringe = {0.125, 0.29, 0.04},
                               .fairway = {0.155, 0.315, 0.046},
                               .rough = {0.088, 0.205, 0.032},
                               .deepRough = {0.07, 0.17, 0.026},
                               .fescue = {0.15, 0.23, 0.04},
                               .dryFescue = {0.33, 0.32, 0.09},
                               .weeds = {0.07, 0.12, 0.028},
                               .woodsFloor = {0.1, 0.15, 0.035},
                               .sand = {0.66, 0.55, 0.37},
                               .dune = {0.6, 0.47, 0.29},
                               .path = {0.47, 0.4, 0.29},
                               .shallows = {0.05, 0.11, 0.07},
                               .depths = {0.012, 0.085, 0.13}};
constexpr Palette kLinks = {.green = {0.225, 0.39, 0.09},
                            .fringe = {0.15, 0.28, 0.055},
                            .fairway = {0.235, 0.335, 0.07},
                            .rough = {0.14, 0.225, 0.045},
                            .deepRough = {0.15, 0.2, 0.05},
                            .fescue = {0.21, 0.25, 0.065},
                            .dryFescue = {0.52, 0.41, 0.16},
                            .weeds = {0.1, 0.11, 0.04},
                            .woodsFloor = {0.1, 0.12, 0.04},
                            .sand = {0.64, 0.52, 0.33},
                            .dune = {0.66, 0.54, 0.34},
                            .path = {0.5, 0.44, 0.34},
                            .shallows = {0.07, 0.33, 0.33},
                            .depths = {0.008, 0.085, 0.2}};

// Mixes the ground in a pixel from the top layer down. Each layer covers only what the layers above have left.
class TurfLayers {
 public:
  // Members are initialised in the order of their declaration. Grain reads `point` and `pixel`, so
  // these must stay declared before `fine`, `mottle` and `broad`.
  TurfLayers(const Plan& plan, const TurfPoint& point)
      : plan(plan),
        isLinks(plan.landscape == Landscape::Links),
        palette(isLinks ? kLinks : kParkland),
        point(point),
        spot(point.spot),
        pixel(std::sqrt(point.width * point.length)),
        fine(Grain(5.3, 1)),
        mottle(Grain(1.1, 2) + Grain(0.27, 3)),
        broad(Grain(0.06, 4) + Grain(0.017, 5)) {}

  Turf Lay() {
    turf.water = Share(&Spot::water, 0, 0.4);
    Cover(turf.water, 0, [&] { return Water(); });
    // A rim around the water, up to 1.3 feet wide, darker than dry sand; it shows above all other
    // ground.
    Cover(Share(&Spot::water, 1.3, 1), 0, [&] { return palette.dune * ((isLinks ? 0.6 : 0.2) * (1 + fine + mottle)); });
    Cover(Share(&Spot::green, 0, 0), 0, [&] { return Green(); });
    Cover(Share(&Spot::sand, 0, 0.35), 0, [&] { return Sand(); });
    // A dark lip just outside the sand. The sand itself was laid before, so only the outer 0.45
    // feet are left for it.
    Cover(Share(&Spot::sand, 0.45, 0.35), 0, [&] { return Color{0.1, 0.075, 0.035} * (1 + fine); });
    Cover(Share(&Spot::tee, 0, 0.05), 0.04, [&] { return Short(palette.fairway, Bands(&Spot::aside, 3.8), 0.075); });
    // Reaches from the centre of the green to the fringe's outer edge, but the green above has
    // already taken the inside. The same holds for the strip of 5 feet around the fairway further
    // down.
    Cover(Share(&Spot::green, kFringeWidth, 0.05), 0.05, [&] { return Short(palette.fringe, 0, 0); });
    Cover(Share(&Spot::path, 0, 0.3), 0, [&] { return palette.path * (1 + 0.2 * mottle + 0.3 * Grain(17, 6)); });
    Cover(Share(&Spot::fairway, 0, 0.15), 0.05, [&] { return Fairway(); });
    Cover(Share(&Spot::rock, 0, 2), 0, [&] { return Color{0.22, 0.21, 0.18} * (1 + fine + 0.7 * mottle); });
    Cover(Share(&Spot::dune, 0, 2), 0, [&] { return palette.dune * (1 + 0.12 * fine + 0.13 * mottle + 0.12 * broad); });
    Cover(Share(&Spot::fairway, 5, 0.2), 0.11, [&] { return Long(Mix(palette.fairway, palette.rough, 0.6)); });
    Cover(Share(&Spot::mown, 0, 2), 0.19, [&] { return Long(palette.rough); });
    // Grows from nothing at 5 feet outside the woods to its full share 25 feet inside. It stops at
    // 0.85, so that some of the ground below shows through.
    Cover(0.85 * SmoothStep(5, -25, spot.woods), 0.3, [&] { return Long(palette.woodsFloor); });
    Cover(Share(&Spot::weeds, 0, 4), 0.7, [&] { return Long(palette.weeds); });
    Cover(Share(&Spot::fescue, 0, 5), 1.15, [&] { return Fescue(); });
    // Takes all that is left, so that the shares add up to a whole pixel.
    Cover(1, 0.42, [&] { return Long(palette.deepRough); });
    return turf;
  }

 private:
  // Noise with this many bumps per foot, faded out if the pixels are too coarse.
  double Grain(double perFoot, std::uint32_t seed) const {
    // Full strength up to a third of a bump per pixel, none from one bump on. At 5.3 bumps per
    // foot, that is full up to pixels of 0.06 feet and gone at 0.19.
    const double visible = std::min(1.5 - 1.5 * pixel * perFoot, 1.0);
    return visible > 0 ? Noise(point.position * perFoot, seed) * visible : 0;
  }

  // How much a figure of the spot changes within the pixel.
  double Blur(float Spot::* figure) const {
    // The change is measured against the pixel below and capped at the pixel's length, because
    // across a crest that pixel may show quite different ground. The width keeps the result above
    // 0, as it is used as a divisor.
    return std::min<double>(std::abs(spot.*figure - point.nearer.*figure), point.length) + point.width;
  }

  // The share of the pixel that lies within this many feet of a kind of ground.
  double Share(float Spot::* edge, double within, double fray) const {
    // Distances are negative inside a kind of ground, and a pixel centred on the edge gets one
    // half. At 0.5 feet outside with a blur of 2 and no fray, it is 0.5 - 0.25 = 0.25. `fray` lets
    // the noise move the edge by about that many feet, and softens it a little.
    return std::clamp(0.5 - (spot.*edge - within + fray * (mottle + fine)) / (Blur(edge) + 0.3 * fray), 0.0, 1.0);
  }

  template <typename Paint>
  void Cover(double share, double blades, const Paint& paint) {
    // Saves computing a colour that would not be noticed. `left` stays as it is, so the layers
    // below fill in for it.
    if (share * left < 0.002) return;
    turf.color = turf.color + paint() * (share * left);
    turf.blades += blades * share * left;
    // After water with a share of 0.25, a green with a share of 1 gets 0.75 of the pixel, and
    // everything below it is skipped.
    left *= 1 - share;
  }

  // The mower's light and dark bands, from -1 to 1.
  static double Bands(double across, double width, double blur) {
    // One turn is a light and a dark band together. The added 1000 keeps the value positive down
    // to -1000 feet, since the cast below cuts towards zero and would mirror the pattern there.
    const double turns = (across + 1000) / (2 * width);
    const double wave = std::abs(turns - static_cast<int>(turns) - 0.5) * 2 - 0.5;
    // The first factor makes the step between two bands as wide as the blur. The second fades the
    // bands out from a blur of half a band's width, and they are gone at one and a half.
    return std::clamp(wave * 2 * width / (blur + 0.03 * width), -1.0, 1.0) * std::clamp(1.5 - blur / width, 0.0, 1.0);
  }
  double Bands(float Spot::* across, double width) const { return Bands(spot.*across, width, Blur(across)); }

  Color Short(Color color, double bands, double contrast) const {
    // Only red is raised, which turns green towards yellow, as in dry grass.
    const Color dry{1 + static_cast<float>((isLinks ? 0.36 : 0.16) * broad), 1, 1};
    return color * dry * (1 + contrast * bands + 0.22 * fine + 0.16 * mottle + 0.14 * broad);
  }

  Color Long(Color color) const {
    const Color dry{1 + static_cast<float>(0.3 * broad + 0.15 * mottle), 1, 1};
    return color * dry * (1 + 0.3 * fine + 0.27 * mottle + 0.25 * broad);
  }

  Color Fairway() const {
    if (isLinks) return Short(palette.fairway, Bands(&Spot::aside, 24), 0.06);
    // The bands below run over a sum of two figures, so their blurs are added with the same
    // weights.
    const double blur = Blur(&Spot::along) * 0.5 + Blur(&Spot::aside);
    // Holes with odd numbers have bands straight across, the others have slanting ones. Both lie
    // at half strength over the lengthwise bands.
    const double across = plan.number % 2 ? Bands(&Spot::along, 30) : Bands(spot.along * 0.5 + spot.aside, 19, blur);
    return Short(palette.fairway, Bands(&Spot::aside, 15) + 0.5 * across, 0.085);
  }

  Color Green() const {
    const double blur = Blur(&Spot::along) + Blur(&Spot::aside);
    // Two sets of diagonal bands cross into a chequered pattern. Their sum runs from -2 to 2, so
    // the contrast is 7 percent at most either way.
    const double bands = Bands(spot.along + spot.aside, 9, blur) + Bands(spot.along - spot.aside, 9, blur);
    return palette.green * (1 + 0.035 * bands + 0.24 * Grain(23, 7) + 0.11 * fine + 0.06 * mottle + 0.1 * broad);
  }

  Color Sand() const {
    // The rake's lines are bands of the distance to the edge, so they follow the bunker's outline.
    // The noise makes them waver.
    const double raked = Bands(spot.sand + 0.5 * mottle, 0.22, Blur(&Spot::sand));
    return palette.sand * (Mix(0.95, 0.8, SmoothStep(-3, 0, spot.sand)) + 0.035 * raked + 0.2 * Grain(19, 8) +
                           0.08 * fine + 0.1 * mottle);
  }

  Color Fescue() const {
    // Dry patches come from the noise, but next to mown grass the fescue stays green, and only 16
    // feet away can it be fully dry.
    const double dry = SmoothStep(-0.55, 0.45, broad + 0.45 * mottle) * SmoothStep(0, 16, spot.mown);
    return Mix(palette.fescue, palette.dryFescue, dry) * (1 + 0.25 * fine + 0.3 * mottle);
  }

  Color Water() const {
    // The full depth colour is reached 190 feet from the shore on links and 16 feet elsewhere.
    const Color water = Mix(palette.shallows, palette.depths, SmoothStep(0, isLinks ? -190 : -16, spot.water));
    if (!plan.sea) return water;
    // The sine of the distance to the shore gives lines of breakers about 41 feet apart (6.5 times
    // 2 pi), which noise bends and breaks up. Below, they are limited to the last 95 feet, and a
    // seam of foam is added at the shore itself.
    const double breakers = SmoothStep(0.55, 0.95, std::sin(spot.water / 6.5 + 5 * broad) + 0.8 * mottle + 0.6 * broad);
    const double foam =
        std::max(breakers * SmoothStep(-95, -10, spot.water), SmoothStep(-7, -1, spot.water + 5 * mottle));
    return Mix(water * (1 + 0.5 * broad), Color{0.85, 0.88, 0.88}, 0.85 * foam);
  }

  const Plan& plan;
  const bool isLinks;
  const Palette& palette;
  const TurfPoint& point;
  const Spot& spot;
  // Side of a square with the pixel's area, in feet. Far away, pixels are much longer than wide,
  // and this lies between the two.
  const double pixel;
  const double fine, mottle, broad;
  Turf turf;
  // The share of the pixel that no layer has covered yet.
  double left = 1;
};

}  // namespace

// The layers refer to `plan` and `point` without copying them, so the object must not outlive this
// call.
Turf TurfAt(const Plan& plan, const TurfPoint& point) { return TurfLayers(plan, point).Lay(); }

}  // namespace localserver
