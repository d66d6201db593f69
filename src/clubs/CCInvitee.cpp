/*
 * Maps the XML elements of an invited or applying player to the fields of CCInvitee.
 */
#include "clubs/CCInvitee.h"

void CCInvitee::Fields(XmlFields& f) {
  // Parsed by hand so that text that isn't a number gives 0.
  f.Element("CsClubId", [this](const std::string& text) { csClubId = FromText<std::int32_t>(text).value_or(0); });
  f.Element("CsUserId", csUserId);
  f.Element("UserId", userId);
  f.Element("Username", username);
  f.Element("Location", countryCode);
  f.Element("HasCustomAvatar", hasCustomAvatar);
  f.Element("AvatarFilename", avatarImage);
  f.Element("Tier", tier);
  f.Element("Level", level);
  f.Element("AverageScore", averageScore);
  f.Element("HallOFFame", hallOfFame);
  f.Element("InvitationId", invitationId);
}
