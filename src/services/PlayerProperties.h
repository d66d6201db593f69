#pragma once
#include <map>
#include <string>

struct Player;

// The player's properties for analytics.
namespace PlayerProperties {
using Properties = std::map<std::string, std::string>;

Properties OfEvents(const Player& player);  // sent with each event
Properties OfUser(const Player& player);    // sent when changed
}  // namespace PlayerProperties
