/*
 * Reads the attributes common to the events and builds the start of their breadcrumb text, which
 * derived classes can extend.
 */
#include "net/events/BaseEvent.h"

#include "net/events/EventCode.h"

void BaseEvent::Fields(XmlFields& f) {
  f.Attribute("Code", code);
  f.Attribute("Channel", channel);
  f.Attribute("CName", cname);
  f.Attribute("ActorNr", sourceActorNum);
}

std::string BaseEvent::ToBreadcrumb() const {
  return NameOf(EventCode(code)) + " srcactor=" + std::to_string(sourceActorNum) +
         ", channel=" + std::to_string(channel) + " cname=" + cname;
}

// Stops at the first missing name; EventList catches the exception and drops that event.
void BaseEvent::RequireFields(XmlFields& f, std::initializer_list<const char*> names) const {
  for (const char* name : names) {
    if (!f.HasAttribute(name)) throw XmlParseException("unable to parse xml", std::string("an event without ") + name);
  }
}
