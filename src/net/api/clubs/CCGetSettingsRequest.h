/*
 * Fetches the permission settings of one club, chosen by id, through the call router. The reply
 * carries a list of clubs, and GetCountryClubData gives callers the first entry or null.
 */
#pragma once
#include "net/transport/FormFields.h"
#include "net/transport/router/CallRouterRequest.h"

struct CountryClubSettings {
  // Permissions stay as text here; nothing in this type splits them into single titles.
  std::string superPassPermission, messagePermission, emailPermission, invitePermission, approvePermission;
  std::string createTourneyPermission, manageCoursesPermission, publishCoursesPermission;
  void Fields(XmlFields& f);
};

struct CountryClubSettingsResult : CallRouterResult {
  std::vector<CountryClubSettings> countryClubs;
  void Fields(XmlFields& f);
};

// The member titles that have each permission in a club.
class CCGetSettingsRequest final : public RouterRequest<CountryClubSettingsResult> {
 public:
  explicit CCGetSettingsRequest(std::int32_t csClubId) : RouterRequest("GetCountryClubInfo"), csClubId(csClubId) {}

  const CountryClubSettings* GetCountryClubData() const;

 private:
  void AddFields(FormFields& form) const override { form.Add("csClubId", csClubId); }

  // Fixed at construction, so asking about another club takes a new request.
  const std::int32_t csClubId;
};
