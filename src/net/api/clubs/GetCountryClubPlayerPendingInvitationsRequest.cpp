/*
 * Maps the player's pending club invitations and requests from XML elements into two lists.
 */
#include "net/api/clubs/GetCountryClubPlayerPendingInvitationsRequest.h"

void PendingInvite::Fields(XmlFields& f) {
  // XML names are case-sensitive, and this one starts with a small letter, unlike the others.
  f.Element("isInvite", isInvite);
  f.Element("Id", inviteId);
  f.Element("UtcCreated", invitedCreatedAt);
  f.Element("Message", message);
  f.Element("CountryClubGuid", ccGuid);
  f.Element("CsClubId", csClubId);
  f.Element("ExperienceLevel", experienceLevel);
  f.Element("Name", clubName);
  f.Element("IsCustomLogoImage", isCustomLogoImage);
  f.Element("LogoImageURL", logoImageUrl);
  f.Element("Location", location);
  f.Element("OwnerCsUserId", ownerId);
  f.Element("OwnerName", ownerName);
}

void PendingInvitations::Fields(XmlFields& f) {
  // Both lists hold "CCRequest" elements, so the parent element decides the direction.
  f.List("Inbound", "CCRequest", invites);
  f.List("Outbound", "CCRequest", requests);
}
