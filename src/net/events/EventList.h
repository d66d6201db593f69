#pragma once
#include "net/events/BaseEvent.h"

// The events of a reply, in order. Unknown and unreadable events are skipped, because the server may not send the
// others again.
struct EventList : std::vector<std::shared_ptr<const BaseEvent>> {
  void Fields(XmlFields& f);
};

// A request whose reply also contains events.
struct IRavorerRequestWithEvents {
  virtual ~IRavorerRequestWithEvents() = default;
  virtual const EventList& GetEventList() const = 0;
};
