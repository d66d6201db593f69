#include "callrouter/Clubs.h"

#include "ClubRecords.h"
#include "Xml.h"

namespace {

// "invite" is "InvitePermission".
void WritePermissions(const pugi::xml_node& club, pugi::xml_node record) {
  for (const auto permission : club.child("may").attributes()) {
    std::string name = permission.name();
    name[0] = static_cast<char>(std::toupper(static_cast<unsigned char>(name[0])));
    AddText(record, (name + "Permission").c_str(), permission.value());
  }
}

}  // namespace

bool FillClubs(World& world, const std::string& method, const Fields& form, pugi::xml_node result) {
  const bool isInfo = method == "GetCountryClubInfo";
  if (!isInfo && method != "GetRandomCountryClubs") return false;
  auto clubs = result.append_child("CountryClubs");
  int left = std::atoi(Find(form, "resultCount", "1").c_str());
  for (const auto club : world.clubs.first_child().children("club")) {
    const bool isWanted = isInfo ? club.attribute("id").value() == Find(form, "csClubId")
                                 : Find(form, "lookingForMembersOnly") != "true" || club.attribute("looking").as_int();
    if (!isWanted || left-- <= 0) continue;
    auto record = clubs.append_child("CountryClubData");
    DescribeClub(world, club, ClubForm::Found, record);
    if (isInfo) WritePermissions(club, record);
  }
  return true;
}
