#include "net/events/EventList.h"

#include "engine/object/Log.h"
#include "net/events/EventFactory.h"

namespace {
struct Entry {
  std::shared_ptr<BaseEvent> event;

  void Fields(XmlFields& f) try {
    std::int32_t code = -1;
    f.Attribute("Code", code);
    event = EventFactory::Create(code);
    if (event) event->Fields(f);
  } catch (const XmlParseException& error) {
    event = nullptr;
    Log(LogLevel::Warning, "An event was skipped: " + error.cause);
  }
};
}  // namespace

void EventList::Fields(XmlFields& f) {
  std::vector<Entry> entries;
  f.List(nullptr, "e", entries);
  for (Entry& entry : entries) {
    if (entry.event) push_back(std::move(entry.event));
  }
}
