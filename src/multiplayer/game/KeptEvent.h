#pragma once
#include <memory>

#include "net/events/BaseEvent.h"

// Pushed events end with the call that tells of them. This copies one of the given kinds, to be handled later; of any
// other there is none.
template <class... Kinds>
std::shared_ptr<BaseEvent> KeepEvent(const BaseEvent& event) {
  std::shared_ptr<BaseEvent> kept;
  const auto copy = [&]<class Kind>(const Kind* found) {
    if (found && !kept) kept = std::make_shared<Kind>(*found);
  };
  (copy(event.As<Kinds>()), ...);
  return kept;
}
