/*
 * Fills the results of two router methods about clubs: a filtered and sorted list, and the
 * permissions of a single club.
 */
#include <functional>

#include "callrouter/Answers.h"
#include "common/Xml.h"
#include "world/ClubRecords.h"

namespace localserver {

void GetRandomCountryClubs(RouterCall& call) {
  auto clubs = AllClubs(call.world);
  // Filtering comes first, so that clubs without room for members are gone before SortClubs gets
  // the wanted count.
  if (call.Field("lookingForMembersOnly") == "true") std::erase_if(clubs, std::not_fn(TakesMembers));
  SortClubs(clubs, call.Field("sortType"), call.Field("resultCount"));
  auto list = call.result.append_child("CountryClubs");
  for (const auto club : clubs) {
    DescribeClub(call.world, club, ClubForm::Found, list.append_child("CountryClubData"));
  }
}

// The attribute "invite" becomes "InvitePermission".
void GetCountryClubInfo(RouterCall& call) {
  const auto club = FindClub(call.world, call.Field("csClubId"));
  auto clubs = call.result.append_child("CountryClubs");
  // An unknown club gives an empty list, and the return code stays 0.
  if (!club) return;
  auto record = clubs.append_child("CountryClubData");
  for (const auto permission : club.child("may").attributes()) {
    std::string name = permission.name();
    name[0] = static_cast<char>(std::toupper(static_cast<unsigned char>(name[0])));
    AddText(record, (name + "Permission").c_str(), permission.value());
  }
}

}  // namespace localserver
