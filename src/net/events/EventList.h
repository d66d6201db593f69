#pragma once
#include "net/events/BaseEvent.h"

// The events of a reply, in order. Unknown ones are skipped, and so is one that can't be read: the server may not send
// the others again.
struct EventList : std::vector<std::shared_ptr<const BaseEvent>> {
  void Fields(XmlFields& f);
};

// A reply that carries events beside its own news.
struct IRavorerRequestWithEvents {
  virtual ~IRavorerRequestWithEvents() = default;
  virtual const EventList& GetEventList() const = 0;
};
