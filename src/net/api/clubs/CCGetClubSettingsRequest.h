/*
 * Requests a club's tournament limits, as free and paid counts with their maximums, plus its
 * level, member count and assets.
 */
#pragma once
#include "clubs/ClubCourses.h"
#include "net/transport/store/StoreRequest.h"

class FormFields;

struct CCTourneyClubSettings {
  static constexpr const char* XmlName = "CCTourneyClubSettings";

  std::int32_t courseBuilderCurrency = 0, currentMemberCount = 0, experienceLevel = 0, freeTourneys = 0;
  std::int32_t maxFreeTourneys = 0, paidTourneys = 0, maxPaidTourneys = 0;
  // The request's includeAssets tells the server whether these are wanted.
  std::vector<CCAsset> assets;
  void Fields(XmlFields& f);
};

// How many tournaments a club may still hold.
class CCGetClubSettingsRequest final : public StoreRequest<CCTourneyClubSettings> {
 public:
  // Both arguments go in the form, so the path is the same for each club.
  CCGetClubSettingsRequest(std::int32_t csClubId, bool includeAssets)
      : StoreRequest("/tournament/countryclub/clubsettings", Access::Bearer),
        csClubId(csClubId),
        includeAssets(includeAssets) {}

 private:
  void AddFields(FormFields& form) const override;

  const std::int32_t csClubId;
  const bool includeAssets;
};
