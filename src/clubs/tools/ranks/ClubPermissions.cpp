/*
 * Translates stored club permissions into the form that the tools work with. Parse turns a
 * comma-separated list into titles, and SettingOf finds the field of CountryClubSettings that
 * holds the list for a request id.
 */
#include "clubs/tools/ranks/ClubPermissions.h"

#include "engine/data/Text.h"
#include "net/api/clubs/CCGetSettingsRequest.h"

namespace ClubPermissions {
Titles Parse(const std::string& list) {
  Titles titles;
  for (const std::string& name : Split(list, ",")) {
    // Names missing from the table are skipped instead of failing the whole list.
    if (const EnumMember* title = TableOf<CountryClubTitle>().Find(name)) {
      titles.push_back(CountryClubTitle(title->value));
    }
  }
  return titles;
}

std::string CountryClubSettings::* SettingOf(const std::string& requestId) {
  static const std::pair<std::string, std::string CountryClubSettings::*> settings[] = {
      {"createTourney", &CountryClubSettings::createTourneyPermission},
      {"superPass", &CountryClubSettings::superPassPermission},
      {"message", &CountryClubSettings::messagePermission},
      {"invite", &CountryClubSettings::invitePermission},
      {"Manage", &CountryClubSettings::manageCoursesPermission},
      {"Publish", &CountryClubSettings::publishCoursesPermission}};
  // The match is exact, including case: "Manage" finds its field, but "manage" gives null.
  for (const auto& [id, setting] : settings) {
    if (id == requestId) return setting;
  }
  return nullptr;
}
}  // namespace ClubPermissions
