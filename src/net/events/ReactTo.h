#pragma once
#include "net/events/BaseEvent.h"
#include "services/ErrorTrackingManager.h"

// Leaves a breadcrumb and calls the first reaction that takes the event's class. Returns false if there is none.
// `source` is the class and method that handles the event.
//   ReactTo(event, "PlayRoomCommand.OnEventReceived",
//           [this](const JoinEvent& join) { AddPlayer(join.userId); },
//           [this](const KickedEvent&) { Exit(); });
template <class... Reactions>
bool ReactTo(const BaseEvent& event, std::string_view source, const Reactions&... reactions) {
  const auto offer = [&]<class Reaction, class Kind>(const Reaction& react, void (Reaction::*)(const Kind&) const) {
    const Kind* known = event.As<Kind>();
    if (!known) return false;
    ErrorTrackingManager::LeaveEventBreadcrumb(source, event);
    react(*known);
    return true;
  };
  return (offer(reactions, &Reactions::operator()) || ...);
}
