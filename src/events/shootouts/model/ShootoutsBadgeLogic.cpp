/*
 * Reads badge data from descriptor texts, splits lists of such texts, and builds a finalist's
 * badge from the theme, the section and the rank. The functions depend only on their arguments.
 */
#include "events/shootouts/model/ShootoutsBadgeLogic.h"

#include "engine/data/Regex.h"

namespace ShootoutsBadgeLogic {
std::optional<BadgeData> Parse(const std::string& descriptor) {
  // The order is emblem, ribbon, frame: "A:B,C" gives emblem A, ribbon B and frame C. A text with
  // an empty part doesn't match.
  static const Regex descriptorRegex("(.+):(.+),(.+)");
  const auto parts = descriptorRegex.Find(descriptor);
  if (!parts) return {};
  BadgeData badge{.emblem = (*parts)[1], .frame = (*parts)[3], .ribbon = (*parts)[2]};
  if (badge.emblem == "FIRST_TOURNAMENT") badge.emblem = "FirstTournament";
  return badge;
}

std::vector<std::string> Split(const std::string& descriptors) {
  std::vector<std::string> parts;
  if (descriptors.empty()) return parts;
  // Empty parts are kept: "a;b" gives two parts, and "a;" gives "a" and an empty one.
  for (std::size_t from = 0; from != std::string::npos;) {
    const auto end = descriptors.find(';', from);
    parts.push_back(descriptors.substr(from, end == std::string::npos ? end : end - from));
    from = end == std::string::npos ? end : end + 1;
  }
  return parts;
}

BadgeData GetFinalistBadgeFromShootoutData(const ShootoutData& shootout, const ShootoutData::Section& section,
                                           int rank) {
  return {.emblem = shootout.theme, .frame = GetFinalistFrame(rank), .ribbon = section.name};
}
std::string GetFinalistFrame(int rank) {
  switch (rank) {
    case 1: return "firstplace";
    case 2: return "secondplace";
    case 3: return "thirdplace";
    // Rank 10 is still "topten", rank 11 is "finalist".
    default: return rank < 11 ? "topten" : "finalist";
  }
}
}  // namespace ShootoutsBadgeLogic
