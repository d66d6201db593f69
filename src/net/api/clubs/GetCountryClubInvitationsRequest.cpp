/*
 * Maps the invitations from XML: each "e" element under "Invitations" becomes one
 * CountryClubInvitation, filled from that element's attributes.
 */
#include "net/api/clubs/GetCountryClubInvitationsRequest.h"

void CountryClubInvitation::Fields(XmlFields& f) {
  f.Attribute("InvitationCode", invitationCode);
  f.Attribute("Type", type);
  f.Attribute("Username", username);
  f.Attribute("UserID", userID);
  f.Attribute("Profile", profile);
  f.Attribute("CountryClub", countryClub);
  f.Attribute("CsCountryClubId", csCountryClubId);
  f.Attribute("CountryClubURL", countryClubURL);
  f.Attribute("ImageURL", imageURL);
  f.Attribute("IsCancelled", isCancelled);
  f.Attribute("CurrentCountryClub", currentCountryClub);
  f.Attribute("CurrentCountryClubId", currentCountryClubId);
}

void GetCountryClubInvitationsResponse::Fields(XmlFields& f) {
  // A derived Fields() replaces the base's, so without this call the base's fields would not be
  // mapped.
  BaseResponse::Fields(f);
  f.List("Invitations", "e", invitations);
}
