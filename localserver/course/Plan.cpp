/*
 * Reads a hole's XML element into a Plan and works out the shapes of patches and tree crowns. The
 * constructor takes the plain figures first, checks the required parts, then rounds and measures
 * the line. Tees, pins, patches and landmarks follow, because their positions are given relative
 * to that line. Missing figures fall back to defaults, whereas a missing line, profile, tee or pin
 * throws.
 */
#include "course/Plan.h"

#include <map>
#include <sstream>
#include <stdexcept>

#include "course/Noise.h"

namespace localserver {

namespace {

// pugixml answers a missing element with an empty node, so the default also applies when the whole
// element is absent.
double Figure(const pugi::xml_node& node, const char* name, double otherwise = 0) {
  return node.attribute(name).as_double(otherwise);
}

std::vector<Vec2> ReadPoints(const std::string& text) {
  std::vector<Vec2> points;
  std::istringstream stream(text);
  Vec2 point;
  // The mark after a pair must not be a space alone: "10,20;30,40" gives two points, but in "10,20
  // 30,40" the 3 would be taken as the mark. Reading ends at the first incomplete pair.
  for (char mark = 0; stream >> point.x >> mark >> point.y; stream >> mark) points.push_back(point);
  return points;
}

std::vector<double> ReadFigures(const std::string& text) {
  std::vector<double> figures;
  std::istringstream stream(text);
  for (double figure = 0; stream >> figure;) figures.push_back(figure);
  return figures;
}

// A position is given in feet "along" the line or "beyond" the green's centre.
double ReadAlong(const Plan& plan, const pugi::xml_node& node) {
  // "along" wins if both are given, and with neither the place is the green's centre. On a line of
  // 400 feet, a "beyond" of -150 means 250 along. The plan's length must be known by now.
  return Figure(node, "along", plan.length + Figure(node, "beyond"));
}

Vec2 ReadPlace(const Plan& plan, const pugi::xml_node& node) {
  return PointAlong(plan.line, ReadAlong(plan, node), Figure(node, "aside"));
}

Patch ReadPatch(const Plan& plan, const pugi::xml_node& node, double fray) {
  const double along = ReadAlong(plan, node);
  // The line's direction is taken over one foot, so a patch follows the line where it lies, and
  // "turn" is added to that.
  const double heading = HeadingOf(PointAlong(plan.line, along + 1) - PointAlong(plan.line, along));
  const Vec2 centre = ReadPlace(plan, node);
  return {.centre = centre,
          .radius = Vec2{Figure(node, "width"), Figure(node, "length")} * 0.5,
          .ahead = DirectionOf(heading + Radians(Figure(node, "turn"))),
          .fray = fray,
          .seed = plan.seed + static_cast<std::uint32_t>(std::abs(centre.x + centre.y))};
}

std::vector<Patch> ReadPatches(const Plan& plan, const pugi::xml_node& hole, const char* name, double fray) {
  std::vector<Patch> patches;
  for (const auto node : hole.children(name)) patches.push_back(ReadPatch(plan, node, fray));
  return patches;
}

Tree ReadLandmark(const Plan& plan, const pugi::xml_node& node) {
  static const std::map<std::string, Species> kinds = {
      {"oak", Species::Oak},   {"birch", Species::Birch}, {"spruce", Species::Spruce},
      {"pine", Species::Pine}, {"flag", Species::Flag},   {"lighthouse", Species::Lighthouse}};
  // A landmark without a kind is an oak, but an unknown kind throws std::out_of_range.
  const Species species = kinds.at(node.attribute("kind").as_string("oak"));
  const double height = Figure(node, "height", 55);
  return {ReadPlace(plan, node), height, height * CrownRadius(species), species};
}

}  // namespace

double CrownRadius(Species species) {
  switch (species) {
    case Species::Oak: return 0.42;
    case Species::Pine: return 0.34;
    case Species::Birch: return 0.25;
    case Species::Spruce: return 0.22;
    case Species::Bush:
    case Species::Gorse:
    case Species::Boulder: return 1;
    case Species::Stake:
    case Species::Flag:
    case Species::Lighthouse: break;
  }
  return 0.13;
}

// A spruce is a cone that starts at 12% of its height. The other crowns are ovals from `lowest` to
// the top, so a pine is widest at 0.75 of its height and has no crown below 0.5.
double Tree::CrownAt(double share) const {
  if (species == Species::Spruce) return share < 0.12 ? 0 : radius * std::max(1 - share, 0.0);
  const double lowest = species == Species::Pine ? 0.5 : 0.22, out = (2 * share - 1 - lowest) / (1 - lowest);
  return radius * std::sqrt(std::max(1 - out * out, 0.0));
}

// Frays and bends the point's offset instead of the outline, then estimates the distance to a
// plain oval. Both radii must be above 0, as they are divisors. Results stay between minus the
// smaller radius and 300.
double Patch::DistanceOutside(Vec2 point) const {
  constexpr double kFar = 300;
  const double smaller = std::min(radius.x, radius.y), larger = std::max(radius.x, radius.y);
  Vec2 offset = point - centre;
  // Saves the noise for points far away, where the result would be capped anyway.
  if (Dot(offset, offset) > (larger + kFar) * (larger + kFar)) return kFar;

  const Vec2 bumps = offset * (1.15 / smaller);
  offset = offset + Vec2{Noise(bumps, seed), Noise(bumps, seed + 1)} * (0.8 * fray * smaller);
  const double y = Dot(offset, ahead) / radius.y, bend = fray * (Hash(0, 0, seed) - 0.5);
  // Shifting x by the square of y bends the oval like a bean; the cap at 2 keeps the bend from
  // growing far outside.
  const double x = Dot(offset, RightOf(ahead)) / radius.x + bend * (std::min(y * y, 2.0) - 0.3);
  const double out = Length(Vec2{x, y}), steepness = Length(Vec2{x / radius.x, y / radius.y});
  // Dividing by the steepness turns the oval's own measure into feet. For a circle of radius 20
  // and a point 25 feet out, 1.25 * 0.25 / 0.0625 gives 5. At the centre this would be 0 / 0, so
  // the deepest value is returned.
  return out < 1e-6 ? -smaller : std::clamp(out * (out - 1) / steepness, -smaller, kFar);
}

// The hole's number must be declared before the seed, which falls back to it. The landscape comes
// from the parent element, and whatever isn't "links" is parkland.
Plan::Plan(const pugi::xml_node& node)
    : number(node.attribute("number").as_int()),
      par(node.attribute("par").as_int()),
      handicap(node.attribute("handicap").as_int()),
      landscape(node.parent().attribute("landscape").value() == std::string("links") ? Landscape::Links
                                                                                     : Landscape::Parkland),
      size{Figure(node, "width"), Figure(node, "length")},
      line(ReadPoints(node.attribute("line").value())),
      profile(ReadFigures(node.attribute("heights").value())),
      tilt(Figure(node.child("green"), "tilt", 0.025)),
      pathAside(Figure(node, "path")),
      woodsAside(Figure(node, "woods", 130)),
      autumn(Figure(node, "autumn", 0.05)),
      clouds(Figure(node, "clouds")),
      sunHeading(Figure(node, "sun", 75)),
      seed(node.attribute("seed").as_uint(static_cast<unsigned>(number))) {
  if (line.size() < 2 || profile.size() < 2 || !node.child("tee") || !node.child("pin")) {
    throw std::runtime_error("hole " + std::to_string(number) + " needs a line, heights, a tee and a pin");
  }
  // The readers below get this half-built plan and use its line, length and seed, so these must be
  // final before the first patch is read.
  line = WithRoundCorners(line);
  length = LengthOf(line);
  green = ReadPatch(*this, node.child("green"), 0.42);
  bunkers = ReadPatches(*this, node, "sand", landscape == Landscape::Links ? 0.45 : 1.1);
  ponds = ReadPatches(*this, node, "water", 0.9);
  wastes = ReadPatches(*this, node, "waste", 1.3);
  rocks = ReadPatches(*this, node, "rocks", 1);
  for (const auto tee : node.children("tee")) {
    tees.push_back({tee.attribute("id").value(), tee.attribute("name").value(), tee.attribute("color").value(),
                    ReadPlace(*this, tee), tee.attribute("floating").as_bool(), tee.attribute("onGreen").as_bool()});
  }
  for (const auto pin : node.children("pin")) pins.push_back({pin.attribute("id").value(), ReadPlace(*this, pin)});
  for (const auto target : node.children("target")) {
    const char* color = target.attribute("color").value();
    targets.push_back(
        {target.attribute("id").as_string(color), color, target.attribute("shape").value(), ReadPlace(*this, target)});
  }
  for (const auto fairway : node.children("fairway")) {
    // Without "from" and "to" a fairway runs the whole length of the line.
    fairways.push_back({Figure(fairway, "from"), Figure(fairway, "to", length), Figure(fairway, "width")});
  }
  for (const auto landmark : node.children("landmark")) landmarks.push_back(ReadLandmark(*this, landmark));
  if (const auto shore = node.child("sea"))
    sea = {ReadPlace(*this, shore), DirectionOf(Radians(Figure(shore, "heading")))};
}

std::string TeeColorCode(const std::string& name) {
  static const std::map<std::string, const char*> codes = {
      {"black", "1B1B1B"}, {"blue", "1B6FA3"}, {"red", "B9323E"}, {"gold", "F4B938"}, {"green", "08703A"}};
  const auto found = codes.find(name);
  // An unknown colour name gives white.
  return found == codes.end() ? "FFFFFF" : found->second;
}

}  // namespace localserver
