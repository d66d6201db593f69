/*
 * Maps the club settings reply and picks one club out of it. The base reply's fields are mapped
 * before the club list, and a club entry then maps its own permissions as child elements.
 */
#include "net/api/clubs/CCGetSettingsRequest.h"

void CountryClubSettings::Fields(XmlFields& f) {
  f.Element("SuperPassPermission", superPassPermission);
  f.Element("MessagePermission", messagePermission);
  f.Element("EmailPermission", emailPermission);
  f.Element("InvitePermission", invitePermission);
  f.Element("ApprovePermission", approvePermission);
  f.Element("CreateTourneyPermission", createTourneyPermission);
  f.Element("ManageCoursesPermission", manageCoursesPermission);
  f.Element("PublishCoursesPermission", publishCoursesPermission);
}

void CountryClubSettingsResult::Fields(XmlFields& f) {
  // Without this call the fields of CallRouterResult would be left out of the mapping.
  CallRouterResult::Fields(f);
  f.List("CountryClubs", "CountryClubData", countryClubs);
}

// Returns the first club, or null when there is no response or its list is empty. The pointer aims
// into the response, so it must not outlive it.
const CountryClubSettings* CCGetSettingsRequest::GetCountryClubData() const {
  return response && !response->countryClubs.empty() ? &response->countryClubs.front() : nullptr;
}
