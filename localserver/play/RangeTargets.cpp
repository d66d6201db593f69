#include "play/RangeTargets.h"

#include <algorithm>

#include "common/Definitions.h"

namespace localserver {

namespace {

struct Ring {
  double radius;
  int segments;
};

// The smallest first.
std::vector<Ring> RingsOf(const std::filesystem::path& data, const std::string& shape) {
  const auto& document = Definitions(data / "media/targets.xml");
  const auto target = document.first_child().child("targetDefs").find_child_by_attribute("id", shape.c_str());
  std::vector<Ring> rings;
  for (const auto ring : target.children("shape")) {
    rings.push_back({ring.attribute("radius").as_double(), ring.attribute("segments").as_int(1)});
  }
  return rings;
}

}  // namespace

std::optional<TargetHit> FindTargetAt(const std::filesystem::path& data, const Hole& hole, Vec2 ball) {
  for (const RangeTarget& target : hole.targets) {
    const Vec2 offset = ball - target.position;
    const auto rings = RingsOf(data, target.shape);
    const auto hit = std::ranges::find_if(rings, [&](const Ring& ring) { return Length(offset) <= ring.radius; });
    if (hit == rings.end()) continue;
    const double turn = HeadingOf(offset) / (2 * M_PI), part = turn - std::floor(turn);
    return TargetHit{.target = target.id,
                     .ring = static_cast<int>(hit - rings.begin()),
                     .segment = std::min(static_cast<int>(part * hit->segments), hit->segments - 1),
                     .ringsAround = static_cast<int>(rings.end() - hit) - 1};
  }
  return std::nullopt;
}

std::optional<Vec2> PlaceInTarget(const std::filesystem::path& data, const Hole& hole, const std::string& id,
                                  int ring) {
  const auto target = std::ranges::find(hole.targets, id, &RangeTarget::id);
  if (target == hole.targets.end()) return std::nullopt;
  const auto rings = RingsOf(data, target->shape);
  const auto index = static_cast<std::size_t>(ring);
  if (index >= rings.size()) return std::nullopt;
  const double inner = index ? rings[index - 1].radius : 0;
  return target->position + Vec2{(inner + rings[index].radius) / 2, 0};
}

}  // namespace localserver
