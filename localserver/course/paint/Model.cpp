/*
 * Grows a model from a seed by scattering leaves at random into a scratch vector, then bakes the
 * light of one hole into them. Grow picks a recipe for the species. Limbs and cores get their
 * light at once and go straight into the model, while leaves wait for Finish, because how much
 * light reaches one depends on where the others are. Finish therefore measures the model, counts
 * the leaves in a grid, shuffles them and lights them. One dice feeds all these steps, so an extra
 * roll changes the rolls after it.
 */
#include "course/paint/Model.h"

#include <array>

#include "course/Noise.h"

namespace localserver {

namespace {

constexpr Vec3 kUp{0, 0, 1};

class Grower {
 public:
  Grower(std::uint32_t seed, const Weather& weather, double detail)
      : dice(seed), weather(weather), detail(detail), leaves(UsedBefore()) {}

  // Callable only on an rvalue, because Finish moves the model out and leaves the Grower spent.
  Model Grow(Species species) && {
    // The vector may still hold the last model's leaves. Clearing it keeps its memory for this
    // one.
    leaves.clear();
    leaves.reserve(static_cast<std::size_t>(Count(24000)));
    switch (species) {
      case Species::Oak: GrowCrown({0.57, {0.35, 0.35, 0.36}, 56, 0.1, {0.09, 0.19, 0.028}}, 0.023, kBark); break;
      case Species::Birch:
        GrowCrown({0.6, {0.19, 0.19, 0.37}, 46, 0.066, {0.17, 0.28, 0.04}}, 0.011, kWhite * 0.7);
        break;
      case Species::Pine:
        // The last number replaces the usual clumpHeight of 0.8, so a pine has flatter clumps.
        GrowCrown({0.74, {0.28, 0.28, 0.21}, 24, 0.085, {0.045, 0.115, 0.04}, 0.5}, 0.016, kRedBark);
        break;
      case Species::Spruce: GrowSpruce(); break;
      case Species::Bush: GrowShrub({0.075, 0.16, 0.03}, {0.16, 0.24, 0.04}); break;
      case Species::Gorse:
        GrowShrub({0.05, 0.1, 0.03}, dice.Roll() < 0.6 ? Color{0.8, 0.55, 0.03} : Color{0.3, 0.13, 0.26});
        break;
      case Species::Boulder: CarveBoulder(); break;
      case Species::Flag: HoistFlag(); break;
      case Species::Stake: BuildTower(0.045, 0.045, kWhite); break;
      case Species::Lighthouse: BuildTower(0.11, 0.065, {0.6, 0.05, 0.04}); break;
    }
    return Finish();
  }

 private:
  static constexpr Color kBark{0.13, 0.095, 0.065}, kRedBark{0.24, 0.12, 0.065}, kWhite{0.85, 0.83, 0.78};

  struct Leaf {
    SmallVec3 centre, reach;
    double width;
    SmallVec3 normal;
    Color color;
  };
  // Reused, since each thread grows several models.
  static std::vector<Leaf>& UsedBefore() {
    thread_local std::vector<Leaf> leaves;
    return leaves;
  }
  struct Crown {
    double middle;  // its height
    Vec3 radius;
    int clumps;
    double clumpRadius;
    Color color;
    double clumpHeight = 0.8;  // for each foot of its width
  };

  int Count(int leaves) const { return static_cast<int>(leaves * detail); }

  // Count drops leaves as the detail falls, so the rest grow to cover as much: at a detail of 0.25
  // there are a quarter as many, each twice as long and twice as wide. A length of 0 gives a round
  // leaf.
  void AddLeaf(Vec3 centre, Vec3 direction, double length, double width, Vec3 normal, Color color) {
    const double growth = dice.Roll(0.75, 1.25) / std::sqrt(detail);
    leaves.push_back({centre, direction * (length * growth), width * growth, normal, color * dice.Roll(0.8, 1.2)});
  }

  // Finish doesn't light the cores, so their height has to tell how much sun they get: none at the
  // foot, a fifth at the top.
  void AddCore(Vec3 centre, double width, Color color) {
    model.cores.push_back(
        {centre, {}, width, color * weather.skylight * 0.8, color * weather.sunlight * (0.2 * centre.z)});
  }

  // Draws a limb as overlapping ovals, each with a narrow bright one on the side of the sun.
  void AddLimb(Vec3 from, Vec3 to, double fromWidth, double toWidth, Color bark) {
    // A trunk 0.6 long gets 2 + 17 = 19 pieces. Each reaches 1.6 steps to both sides of its
    // centre, well into its neighbours, so no gaps show.
    const int pieces = 2 + static_cast<int>(Length(to - from) / 0.035);
    const Vec3 step = (to - from) * (1.0 / pieces), sunward = AtHeight(Unit(OnMap(weather.sun)), 0);
    for (int i = 0; i < pieces; ++i) {
      const double width = Mix(fromWidth, toWidth, (i + 0.5) / pieces);
      const Vec3 centre = from + step * (i + 0.5);
      const Color color = bark * dice.Roll(0.85, 1.15);
      // The grid of light isn't used for limbs. Instead the sun fades with height, from 0.7 below
      // 0.15 to nothing above 0.55, where the crown would keep it off.
      const double sun = 0.7 * SmoothStep(0.55, 0.15, centre.z);
      const Color shade = color * Color{0.42, 0.42, 0.38};  // lit by the ground as well as by the sky
      model.frame.push_back({centre, step * 1.6, width, shade, color * (0.12 * sun)});
      model.frame.push_back(
          {centre + sunward * (0.5 * width), step * 1.6, 0.5 * width, shade, color * weather.sunlight * sun});
      // Short, narrow ovals of uneven tone roughen the bark. Limbs no wider than 0.008 go without.
      for (int furrow = 0; width > 0.008 && furrow < Count(36); ++furrow) {
        const Vec3 side = AtHeight(DirectionOf(dice.Roll(0, 2 * M_PI)), 0);
        const double tone = dice.Roll(0.45, 1.35);
        model.frame.push_back({centre + side * (0.9 * width) + step * dice.Roll(-0.5, 0.5), step * 0.35, 0.13 * width,
                               shade * tone,
                               color * weather.sunlight * (tone * sun * std::max(Dot(side, sunward), 0.1))});
      }
    }
  }

  void GrowCrown(const Crown& crown, double trunk, Color bark) {
    const Vec3 middle{dice.Roll(-0.03, 0.03), dice.Roll(-0.03, 0.03), crown.middle};
    AddLimb({0, 0, -0.03}, middle, trunk, 0.5 * trunk, bark);
    AddCore(middle + kUp * 0.04, 0.42 * std::min(crown.radius.x, crown.radius.z), crown.color);
    for (int clump = 0; clump < crown.clumps; ++clump) {
      // The small exponent drives clumps outwards: even the lowest roll, 0.1, becomes 0.5, so the
      // middle of the crown stays free of them.
      Vec3 out = dice.Direction() * std::pow(dice.Roll(0.1, 1), 0.3);
      const double taper = 1 - 0.3 * std::max(out.z, 0.0), radius = crown.clumpRadius * dice.Roll(0.7, 1.3);
      const Vec3 centre =
          middle + Vec3{out.x * crown.radius.x * taper, out.y * crown.radius.y * taper, out.z * crown.radius.z};
      // Every third clump gets a limb. It leaves the trunk below the clump and climbs to it: for a
      // clump as high as the crown's middle it starts 0.85 - 0.2 = 0.65 of the way up.
      if (clump % 3 == 0)
        AddLimb(middle * (0.85 * std::min(centre.z / crown.middle, 1.1) - 0.2), centre, 0.3 * trunk, 0.1 * trunk, bark);
      AddCore(centre, 0.55 * radius * crown.clumpHeight, crown.color);
      const Color color = crown.color * Color{static_cast<float>(dice.Roll(0.8, 1.3)), 1, 1} * dice.Roll(0.85, 1.15);
      for (int i = Count(20000 / crown.clumps); i > 0; --i) {
        // The leaves form a shell between 0.6 and 1.2 radii, denser on its inner side since the
        // product of two rolls is mostly small. The core, at 0.55, stays just inside it.
        const Vec3 side = dice.Direction(), offset = side * (radius * (0.6 + 0.6 * dice.Roll() * dice.Roll()));
        AddLeaf(centre + Vec3{offset.x, offset.y, offset.z * crown.clumpHeight}, dice.Direction(),
                0.08 * crown.clumpRadius, 0.037 * crown.clumpRadius, Unit(side + out * 0.7 + dice.Direction() * 0.45),
                color);
      }
    }
  }

  // Boughs in tiers that sag and lift their tips again.
  void GrowSpruce() {
    constexpr int kTiers = 19, kBoughs = 8;
    constexpr Color kNeedles{0.03, 0.095, 0.04}, kShoots{0.085, 0.18, 0.045};
    AddLimb({0, 0, -0.03}, {0, 0, 0.98}, 0.014, 0.002, kBark);
    for (int tier = 0; tier < kTiers; ++tier) {
      // Tiers rise from 0.17 to 0.99 while the spread shrinks from 0.215 to 0.01, which gives the
      // cone.
      const double height = 0.17 + 0.82 * tier / (kTiers - 1), spread = 0.25 * (1.03 - height);
      AddCore({0, 0, height - 0.02}, 0.42 * spread, kNeedles);
      for (int bough = 0; bough < kBoughs; ++bough) {
        // Half a bough of turn for each tier keeps boughs from standing right above one another.
        const Vec2 out = DirectionOf(2 * M_PI * (bough + dice.Roll(0, 0.8) + 0.5 * tier) / kBoughs);
        const double length = spread * dice.Roll(0.7, 1.12), root = height + dice.Roll(-0.012, 0.012);
        for (int i = Count(static_cast<int>(14 + 700 * length)); i > 0; --i) {
          // The square root moves needles towards the tip. `hang` is mostly small, so only a few
          // needles droop far.
          const double t = std::sqrt(dice.Roll()), side = dice.Roll(-1, 1), hang = dice.Roll() * dice.Roll();
          const Vec2 at = out * (length * t) + RightOf(out) * (side * length * 0.42 * (1.08 - t));
          // The bough falls by 0.62 for each unit of length at the trunk but by only 0.06 at the
          // tip, where it runs almost level.
          const double sag = length * t * (0.62 - 0.28 * t) + 0.03 * hang * (1.1 - t);
          AddLeaf(AtHeight(at, root - sag), Unit(AtHeight(out + RightOf(out) * side, -0.3 - 2 * hang)), 0.013, 0.0027,
                  Unit(AtHeight(out, 0.7 - 1.5 * hang) + dice.Direction() * 0.3),
                  Mix(kNeedles, kShoots, t * t * (1 - hang)));
        }
      }
    }
  }

  void GrowShrub(Color green, Color blossom) {
    for (int clump = 0; clump < 9; ++clump) {
      // Clumps farther out sit lower, which rounds the shrub. Turning by 2.4 radians, close to the
      // golden angle, spreads them evenly around it.
      const double out = dice.Roll(0, 0.75), radius = dice.Roll(0.3, 0.45);
      const Vec3 centre = AtHeight(DirectionOf(2.4 * clump) * out, 0.58 - 0.55 * out);
      AddCore(centre, 0.7 * radius, green);
      for (int i = Count(480); i > 0; --i) {
        const Vec3 side = dice.Direction();
        // Blossom needs light: up to 42% of the leaves on top are in bloom and none of those that
        // face down.
        const bool isInBloom = dice.Roll() < 0.42 * side.z;
        AddLeaf(centre + side * (radius * dice.Roll(0.7, 1.08)), Unit(side + kUp * 0.5 + dice.Direction()), 0.045,
                0.015, side, isInBloom ? blossom : green);
      }
    }
  }

  // A ball from which flat pieces have been cut.
  void CarveBoulder() {
    std::array<std::pair<Vec3, double>, 16> cuts;
    for (auto& cut : cuts) cut = {dice.Direction(), dice.Roll(0.55, 0.85)};
    AddCore({0, 0, 0.1}, 0.45, kWhite * 0.3);
    for (int i = Count(5000); i > 0; --i) {
      Vec3 side = dice.Direction();
      // Folds the ball into its upper half and lowers it a little, so that the stone is sunk into
      // the ground.
      side.z = std::abs(side.z) - 0.15;
      Vec3 normal = side;
      double radius = 1;
      for (const auto& [facing, distance] : cuts) {
        // Shortens the ray to the nearest cut. With a product of 0.8 and a distance of 0.6 the
        // radius becomes 0.75. Distances are at least 0.55, so the product is positive whenever it
        // is divided by. The last cut to shorten the ray gives the normal, which makes its whole
        // face equally bright.
        if (Dot(side, facing) * radius <= distance) continue;
        radius = distance / Dot(side, facing);
        normal = facing;
      }
      AddLeaf(side * radius, {}, 0, 0.04, normal, Color{0.27, 0.255, 0.22} * (1 + Noise(OnMap(side) * 4, 1) * 0.6));
    }
    isSolid = true;
  }

  // A top narrower than the foot makes a lighthouse; equal widths make a plain post.
  void BuildTower(double foot, double top, Color stripe) {
    const bool hasLantern = top < foot;
    for (int i = Count(hasLantern ? 24000 : 2500); i > 0; --i) {
      const Vec2 out = DirectionOf(dice.Roll(0, 2 * M_PI));
      const double height = dice.Roll(-0.03, 1);
      double radius = Mix(foot, top, height / 0.8);
      // Bands are 0.16 high, white first, so five fit below the lantern at 0.8. The part below the
      // ground is cut to band 0.
      Color color = static_cast<int>(height * 6.25) % 2 ? stripe : kWhite;
      if (hasLantern && height > 0.8) {
        const bool isGallery = height < 0.83, isRoof = height > 0.92;
        radius = isGallery ? 1.35 * top : isRoof ? top * (1 - height) / 0.08 : 0.7 * top;
        color = isRoof ? stripe : isGallery ? kWhite * 0.1 : Color{0.25, 0.35, 0.4};
      }
      // Bypasses AddLeaf, whose random sizes and shades would make the wall look rough.
      leaves.push_back({AtHeight(out * radius, height),
                        {},
                        (hasLantern ? 0.006 : std::min(foot, 0.014)) / std::sqrt(detail),
                        AtHeight(out, 0),
                        color});
    }
    isSolid = true;
  }

  void HoistFlag() {
    BuildTower(0.004, 0.004, kWhite);
    model.hasShadow = false;  // it is too thin for the field of shadows
    for (int i = Count(4000); i > 0; --i) {
      const double out = dice.Roll(), fold = std::sin(8 * out);
      // The cloth is 0.2 high at the pole and narrows to a point at the far end.
      const Vec3 at{0.3 * out, 0.02 * fold, 0.9 - 0.03 * out + 0.1 * (1 - out) * dice.Roll(-1, 1)};
      AddLeaf(at, {}, 0, 0.006, Unit(weather.sun + Vec3{0, 0, 0.8 * fold}), {0.6, 0.025, 0.02});
    }
  }

  // The leaves are counted in the boxes of a grid, and light gets weaker in every box that it crosses.
  static constexpr int kBoxes = 24;
  // The grid is a cube around the model's middle. Its size depends on model.radius, so that must
  // be final before the first call of FindBox.
  double BoxSize() const { return 2 * std::max(model.radius, 0.55) / kBoxes; }
  float* FindBox(Vec3 point) {
    const auto index = [&](double value) {
      // The shift by 1.5 * kBoxes makes the cast round down below zero too, and values left of the
      // grid wrap to huge numbers, so one comparison checks both ends. A value of 0 falls into box
      // 12; one of -12.5 boxes gives -1, which is outside.
      return static_cast<unsigned>(static_cast<int>(value / BoxSize() + 1.5 * kBoxes) - kBoxes);
    };
    const unsigned x = index(point.x), y = index(point.y), z = index(point.z - 0.5);
    return std::max({x, y, z}) < kBoxes ? &boxes[(z * kBoxes + y) * kBoxes + x] : nullptr;
  }
  double LightFrom(Vec3 direction, Vec3 point) {
    if (isSolid) return 1;
    double cover = 0;
    // Starts 1.3 boxes away so that a leaf isn't shaded by its own box. The direction must have
    // length 1: steps are then one box long, and the loop ends where the ray leaves the grid. A
    // cover of 2 lets a third of the light through.
    for (double step = 1.3; const float* box = FindBox(point + direction * (step * BoxSize())); ++step) cover += *box;
    return std::exp(-0.55 * cover);
  }

  Model Finish() {
    model.leaves.reserve(leaves.size());
    const auto area = [](const Leaf& leaf) { return leaf.width * std::max(Length(leaf.reach), leaf.width); };
    for (const Leaf& leaf : leaves) {
      model.radius = std::max(model.radius, Length(OnMap(leaf.centre)));
      model.leafSize += std::sqrt(area(leaf)) / static_cast<double>(leaves.size());
    }
    for (const Leaf& leaf : leaves) {
      // Adds the share of a box's face that the leaf would cover.
      if (float* box = FindBox(leaf.centre)) *box += static_cast<float>(M_PI * area(leaf) / (BoxSize() * BoxSize()));
    }
    // Without this shuffle the first leaves would all come from one clump or bough, and users that
    // take only the first few would see a lopsided tree.
    for (std::size_t i = leaves.size(); i > 1; --i)
      std::swap(leaves[i - 1], leaves[static_cast<std::size_t>(dice.Roll() * static_cast<double>(i))]);
    for (const Leaf& leaf : leaves) {
      const double open = LightFrom(Unit(leaf.normal + kUp), leaf.centre), facing = Dot(leaf.normal, weather.sun);
      // Leaves let light through, so even those turned away from the sun keep 0.2 of it. Solid
      // surfaces get none.
      const double sun = (isSolid ? std::max(facing, 0.0) : 0.2 + 0.85 * SmoothStep(-0.4, 0.9, facing)) *
                         LightFrom(weather.sun, leaf.centre);
      const Color sky = (weather.skylight + Color{0.1, 0.08, 0}) * ((0.42 + 0.8 * open) * (1 + 0.3 * leaf.normal.z));
      model.leaves.push_back(
          {leaf.centre, leaf.reach, leaf.width, leaf.color * sky, leaf.color * weather.sunlight * sun});
    }
    // CastShadows stops at the first dab that is too thin, so it relies on this order.
    std::ranges::sort(model.frame, std::greater{}, &Dab::width);
    // A member isn't moved on return by itself; without std::move all the dabs would be copied.
    return std::move(model);
  }

  Dice dice;
  const Weather& weather;
  const double detail;
  // Shared by all Growers of a thread, so only one may be at work there at a time.
  std::vector<Leaf>& leaves;
  // Zero at first, as Finish only adds to them.
  std::vector<float> boxes = std::vector<float>(kBoxes * kBoxes * kBoxes);
  bool isSolid = false;
  Model model;
};

}  // namespace

Model GrowModel(Species species, std::uint32_t seed, const Weather& weather, double detail) {
  return Grower(seed, weather, detail).Grow(species);
}

}  // namespace localserver
