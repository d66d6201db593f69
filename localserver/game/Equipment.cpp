#include <string>

#include "Xml.h"
#include "game/Answers.h"

namespace {

bool Holds(const std::string& list, const char* id) {
  return (";" + list + ";").find(";" + std::string(id) + ";") != std::string::npos;
}

}  // namespace

void SaveBag(GameCall& call, pugi::xml_node response) {
  auto profile = call.player->profile.first_child();
  const std::string clubs = call.Parameter("ClubIds"), ball = call.Parameter("BallId");
  for (auto club : profile.child("ClubIds").children("e")) {
    Set(club, "IsInBag", Holds(clubs, club.attribute("ClubId").value()));
  }
  for (auto owned : profile.child("BallIds").children("e")) {
    if (!ball.empty()) Set(owned, "IsEquipped", ball == owned.attribute("BallId").value());
  }
  response.append_copy(profile.child("ClubIds"));
}

void SetEquippedGear(GameCall& call, pugi::xml_node response) {
  auto profile = call.player->profile.first_child();
  profile.remove_child("EquippedGear");
  auto equipped = profile.append_child("EquippedGear");
  auto appearance = profile.child("EquippedGearAppearance");
  if (!appearance) appearance = profile.append_child("EquippedGearAppearance");
  constexpr std::string_view prefix = "Appearance";
  for (const auto& [key, value] : call.parameters) {
    if (key.starts_with(prefix)) {
      Set(appearance, key.substr(prefix.size()), value);
    } else {
      Set(equipped, key, value);
    }
  }
  response.append_copy(equipped);
  response.append_copy(appearance);
}
