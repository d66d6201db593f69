#pragma once
#include <optional>
#include <string>
#include <vector>

// Badges of the shootouts, as profiles describe them: "theme:difficulty,place".
namespace ShootoutsBadgeLogic {
struct BadgeData {
  std::string emblem, frame, ribbon;  // names of its pictures
};
std::optional<BadgeData> Parse(const std::string& descriptor);
std::vector<std::string> Split(const std::string& descriptors);  // of several badges
}  // namespace ShootoutsBadgeLogic
