#include "events/shootouts/model/ShootoutsBadgeLogic.h"

namespace ShootoutsBadgeLogic {
std::optional<BadgeData> Parse(const std::string& descriptor) {
  const auto comma = descriptor.rfind(',');
  if (comma == std::string::npos || comma == 0 || comma + 1 == descriptor.size()) return {};
  const auto colon = descriptor.rfind(':', comma - 1);
  if (colon == std::string::npos || colon == 0 || colon + 1 == comma) return {};
  BadgeData badge{descriptor.substr(0, colon), descriptor.substr(comma + 1),
                  descriptor.substr(colon + 1, comma - colon - 1)};
  if (badge.emblem == "FIRST_TOURNAMENT") badge.emblem = "FirstTournament";
  return badge;
}

std::vector<std::string> Split(const std::string& descriptors) {
  std::vector<std::string> parts;
  if (descriptors.empty()) return parts;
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
    default: return rank < 11 ? "topten" : "finalist";
  }
}
}  // namespace ShootoutsBadgeLogic
