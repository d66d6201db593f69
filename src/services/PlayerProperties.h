#pragma once
#include <map>
#include <string>

struct Player;

// What analytics learns of the player.
namespace PlayerProperties {
using Properties = std::map<std::string, std::string>;

Properties OfEvents(const Player& player);  // with each event
Properties OfUser(const Player& player);    // when it changes
}  // namespace PlayerProperties
