#include <string>

#include "Xml.h"
#include "game/Answers.h"

namespace {

constexpr const char* kFriends = "0";
constexpr int kVisibleAndOnline = 3;

// The values that the client asks for, in its order.
std::string ValuesOf(const Player& player) {
  const auto profile = player.profile.first_child();
  std::string values = player.userId + "!#!" + player.username + "!#!" + std::to_string(kVisibleAndOnline);
  for (const char* name : {"AverageScore", "Experience", "TierName", "Region"}) {
    values += "!#!" + std::string(profile.attribute(name).value());
  }
  return values + "!#!0!#!!#!1";
}

}  // namespace

// Everybody here is a friend of everybody else, and nobody is blocked.
void GetBuddyList(GameCall& call, pugi::xml_node response) {
  auto actors = response.append_child("Actors");
  int count = 0;
  for (const Player* other : call.world.Everybody()) {
    if (call.Parameter("Type") != kFriends || other == call.player) continue;
    Set(actors.append_child("e"), "attValue", ValuesOf(*other));
    ++count;
  }
  Set(response, "NumBud", count);
  Set(response, "NumBudOnline", count);
  response.append_child("Events");
}
