#include "callrouter/Answers.h"
#include "common/Xml.h"
#include "world/ClubRecords.h"

void GetRandomCountryClubs(RouterCall& call) {
  const bool onlyLooking = call.Field("lookingForMembersOnly") == "true";
  auto clubs = call.result.append_child("CountryClubs");
  int left = std::atoi(call.Field("resultCount").c_str());
  for (const auto club : call.world.clubs.first_child().children("club")) {
    if ((onlyLooking && !club.attribute("looking").as_int()) || left-- <= 0) continue;
    DescribeClub(call.world, club, ClubForm::Found, clubs.append_child("CountryClubData"));
  }
}

// "invite" is "InvitePermission".
void GetCountryClubInfo(RouterCall& call) {
  const auto club = FindClub(call.world, call.Field("csClubId"));
  auto clubs = call.result.append_child("CountryClubs");
  if (!club) return;
  auto record = clubs.append_child("CountryClubData");
  for (const auto permission : club.child("may").attributes()) {
    std::string name = permission.name();
    name[0] = static_cast<char>(std::toupper(static_cast<unsigned char>(name[0])));
    AddText(record, (name + "Permission").c_str(), permission.value());
  }
}
