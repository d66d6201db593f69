/*
 * Fills the events about actors joining, leaving and changing shared properties, and builds their
 * breadcrumbs. Properties arrive as the attributes of a Data element, whose names are not known in
 * advance, so PropertyData takes them all into a map. The other values are bound by fixed names.
 */
#include "net/events/SessionEvents.h"

#include "engine/data/Format.h"

// Each attribute becomes an entry, with its name as the key.
void PropertyData::Fields(XmlFields& f) {
  std::vector<std::pair<std::string, std::string>> attributes;
  f.Attributes(attributes);
  // insert does not overwrite: if the map already has "a" = "1", an attribute "a" = "2" is
  // ignored. Reading into a map that is already filled therefore keeps the old values.
  insert(attributes.begin(), attributes.end());
}

void ActivateEvent::Fields(XmlFields& f) {
  BaseEvent::Fields(f);
  f.Attribute("Invited", isInvited);
  f.Attribute("Mod", moderatorActorNum);
}

void DeactivateEvent::Fields(XmlFields& f) {
  BaseEvent::Fields(f);
  f.Attribute("Mod", moderatorActorNum);
}

void QuitEvent::Fields(XmlFields& f) {
  BaseEvent::Fields(f);
  f.Attribute("Mod", moderatorActorNum);
  f.Element("Data", data);
}

// The target is an optional here, whereas QuitEvent and PropertyChangedEvent read into a plain
// PropertyData.
void StartEvent::Fields(XmlFields& f) {
  BaseEvent::Fields(f);
  f.Element("Data", data);
}

void JoinEvent::Fields(XmlFields& f) {
  BaseEvent::Fields(f);
  // Spelled with a capital D, unlike "UserId" in the match events. XML names are case-sensitive,
  // so the two spellings must not be unified.
  f.Attribute("UserID", userId);
  f.Attribute("Username", username);
  f.Attribute("Culture", culture);
  f.Attribute("Lobby", lobby);
  f.Attribute("Invited", isInvited);
  f.Attribute("Mod", moderatorActorNum);
  f.Attribute("Skill", skill);
  f.Attribute("Status", AsNumber{status});
}

void KickedEvent::Fields(XmlFields& f) {
  BaseEvent::Fields(f);
  f.Attribute("Mod", moderatorActorNum);
  f.Attribute("Status", AsNumber{status});
}

// Only takes the message in. Comparing the revision and merging or replacing properties is up to
// the handler.
void PropertyChangedEvent::Fields(XmlFields& f) {
  BaseEvent::Fields(f);
  f.Attribute("CType", AsNumber{channelType});
  f.Attribute("Rev", revision);
  f.Attribute("IsDiff", isDiff);
  f.Attribute("UserID", userId);
  f.Element("Data", data);
}

std::string ActivateEvent::ToBreadcrumb() const {
  return BaseEvent::ToBreadcrumb() + Format(" invited={0}, modActorNum={1}", {isInvited, moderatorActorNum});
}
std::string DeactivateEvent::ToBreadcrumb() const {
  return BaseEvent::ToBreadcrumb() + Format(" modActorNum={0}", {moderatorActorNum});
}
std::string QuitEvent::ToBreadcrumb() const {
  return BaseEvent::ToBreadcrumb() + Format(" mod={0}", {moderatorActorNum});
}
// Username, culture and skill are read but not reported.
std::string JoinEvent::ToBreadcrumb() const {
  return BaseEvent::ToBreadcrumb() + Format(" userId={0}, lobby={1}, invited={2}. modActorNum={3}, status={4}",
                                            {userId, lobby, isInvited, moderatorActorNum, status});
}
std::string KickedEvent::ToBreadcrumb() const {
  return BaseEvent::ToBreadcrumb() + Format(" modActorNum={0}, status={1}", {moderatorActorNum, status});
}
