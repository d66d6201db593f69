#pragma once
#include <optional>
#include <string>
#include <vector>

#include "net/records/ShootoutData.h"

// Badges of the shootouts, as profiles describe them: "theme:difficulty,place".
namespace ShootoutsBadgeLogic {
struct BadgeData {
  std::string emblem, frame, ribbon;  // image names
};
std::optional<BadgeData> Parse(const std::string& descriptor);
std::vector<std::string> Split(const std::string& descriptors);  // one descriptor per badge

// The badge for a place in the final
BadgeData GetFinalistBadgeFromShootoutData(const ShootoutData& shootout, const ShootoutData::Section& section,
                                           int rank);
std::string GetFinalistFrame(int rank);
}  // namespace ShootoutsBadgeLogic
