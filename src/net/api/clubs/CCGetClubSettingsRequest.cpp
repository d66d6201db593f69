/*
 * Sends the club id and the assets switch, and binds the reply with its tournament counts.
 */
#include "net/api/clubs/CCGetClubSettingsRequest.h"

#include "net/transport/FormFields.h"

void CCGetClubSettingsRequest::AddFields(FormFields& form) const {
  form.Add("includeAssets", includeAssets);
  form.Add("csClubId", csClubId);
}

void CCTourneyClubSettings::Fields(XmlFields& f) {
  f.Element("CourseBuilderCurrency", courseBuilderCurrency);
  f.Element("CurrentMemberCount", currentMemberCount);
  f.Element("ExperienceLevel", experienceLevel);
  f.Element("FreeTourneys", freeTourneys);
  f.Element("MaxFreeTourneys", maxFreeTourneys);
  f.Element("PaidTourneys", paidTourneys);
  f.Element("MaxPaidTourneys", maxPaidTourneys);
  // The entries are called TeeAssetData in the XML, though their type here is CCAsset.
  f.List("TeeAssets", "TeeAssetData", assets);
}
