/*
 * Reads the "e" children in order, creating each record by its code and then letting it fill
 * itself; catching errors inside the loop confines a failure to one event.
 */
#include "net/events/EventList.h"

#include "engine/object/Log.h"
#include "net/events/EventFactory.h"

static std::shared_ptr<BaseEvent> ReadEvent(XmlFields& f) {
  std::int32_t code = -1;
  f.Attribute("Code", code);
  auto event = EventFactory::Create(code);
  if (event) event->Fields(f);
  return event;
}

void EventList::Fields(XmlFields& f) {
  for (XmlFields element : f.Children("e")) {
    try {
      if (auto event = ReadEvent(element)) push_back(std::move(event));
    } catch (const XmlParseException& error) {
      Log(LogLevel::Warning, "An event was skipped: " + error.cause);
    }
  }
}
