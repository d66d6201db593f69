/*
 * Fills the events about friends, invitations, messages and clubs from XML, and builds their
 * breadcrumbs. Each class binds its attributes by name after the base class has read its own. The
 * breadcrumbs are a selection: they keep what identifies an event and leave out content such as
 * message texts and image addresses.
 */
#include "net/events/SocialEvents.h"

#include "engine/data/Format.h"

void BuddyEvent::Fields(XmlFields& f) {
  BaseEvent::Fields(f);
  f.Attribute("UserID", userId);
  f.Attribute("Username", username);
  f.Attribute("Type", type);
}

// Online is read as a number and kept that way; IsOnline() interprets it.
void PresenceEvent::Fields(XmlFields& f) {
  BaseEvent::Fields(f);
  f.Attribute("UserId", userId);
  f.Attribute("Online", online);
  f.Attribute("Conditions", conditions);
}

void InvitationEvent::Fields(XmlFields& f) {
  BaseEvent::Fields(f);
  f.Attribute("ASID", actorSessionId);
  f.Attribute("UserID", userId);
  f.Attribute("Username", username);
  f.Attribute("Name", name);
  f.Attribute("Node", node);
  f.Attribute("Lobby", lobby);
  f.Attribute("Data", data);
  f.Attribute("NumInv", numInvites);
  // The pool is wrapped in AsNumber because the message gives the enum as a number. The member
  // starts with Random.
  f.Attribute("Pool", AsNumber{pool});
}

// Reads a subset of what an invitation has: node, data and the number of invites are missing. The
// names shared with InvitationEvent must stay the same in both.
void InvitationCanceledEvent::Fields(XmlFields& f) {
  BaseEvent::Fields(f);
  f.Attribute("ASID", actorSessionId);
  f.Attribute("UserID", userId);
  f.Attribute("Username", username);
  f.Attribute("Name", name);
  f.Attribute("Lobby", lobby);
  f.Attribute("Pool", AsNumber{pool});
}

void NewUrgentMessageEvent::Fields(XmlFields& f) {
  BaseEvent::Fields(f);
  f.Attribute("MessageId", messageId);
}

void PublicMessageEvent::Fields(XmlFields& f) {
  BaseEvent::Fields(f);
  // The attribute names are short, so the members carry the meaning: SN is the sender and MC the
  // message.
  f.Attribute("SN", sender);
  f.Attribute("MC", message);
}

void CountryClubInvitationEvent::Fields(XmlFields& f) {
  BaseEvent::Fields(f);
  // Passed without AsNumber, unlike the pool of an invitation, so the two enums are not read in
  // the same form.
  f.Attribute("Type", type);
  f.Attribute("InvitationCode", invitationCode);
  f.Attribute("IsCancelled", isCancelled);
  f.Attribute("UserId", userId);
  f.Attribute("Username", username);
  f.Attribute("Profile", profileUrl);
  f.Attribute("ImageURL", imageUrl);
  f.Attribute("CountryClub", countryClub);
  f.Attribute("CountryClubURL", countryClubUrl);
  // The club of the invitation and the current club each have a name and an id. Their attribute
  // names are similar, so take care not to swap them.
  f.Attribute("CsCountryClubId", csCountryClubId);
  f.Attribute("CurrentCountryClub", currentCountryClub);
  f.Attribute("CurrentCountryClubId", currentCountryClubId);
}

std::string BuddyEvent::ToBreadcrumb() const {
  return BaseEvent::ToBreadcrumb() + Format(" username={0}, userId={1}, type={2}", {username, userId, type});
}
// Reports the result of IsOnline() and not the raw number, so the line shows how the client
// understood the message.
std::string PresenceEvent::ToBreadcrumb() const {
  return BaseEvent::ToBreadcrumb() +
         Format(" userId={0}, isOnline={1}, conditions={2}", {userId, IsOnline(), conditions});
}
// Username, data and the number of invites are not reported.
std::string InvitationEvent::ToBreadcrumb() const {
  return BaseEvent::ToBreadcrumb() + Format(" userId={0}, node={1}, lobby={2}, name={3}", {userId, node, lobby, name});
}
std::string InvitationCanceledEvent::ToBreadcrumb() const {
  return BaseEvent::ToBreadcrumb() + Format(" userId={0}, lobby={1}, name={2}", {userId, lobby, name});
}
std::string NewUrgentMessageEvent::ToBreadcrumb() const {
  return BaseEvent::ToBreadcrumb() + Format(" messageId={0}", {messageId});
}
// Only the sender is reported; what was written stays out of the error reports.
std::string PublicMessageEvent::ToBreadcrumb() const {
  return BaseEvent::ToBreadcrumb() + Format(" sender={0}", {sender});
}
// The placeholders follow the order of the list, where the username comes before the user id.
std::string CountryClubInvitationEvent::ToBreadcrumb() const {
  return BaseEvent::ToBreadcrumb() +
         Format(" type={0}, username={1}, userId={2}, club={3}, clubId={4}, isCancelled={5}",
                {type, username, userId, countryClub, csCountryClubId, isCancelled});
}
