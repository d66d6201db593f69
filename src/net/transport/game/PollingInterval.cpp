/*
 * Ties a polling interval to the lifetime of a component: creation registers it, destruction
 * removes the same value.
 */
#include "net/transport/game/PollingInterval.h"

#include "net/transport/game/PollGameServerEventsCommand.h"

Ref<PollingInterval> PollingInterval::Add(const Component* flow, double seconds) {
  // The seconds must be set before Created runs, which registers them.
  return flow->gameObject->AddPrepared<PollingInterval>([&](PollingInterval& added) { added.seconds = seconds; });
}
void PollingInterval::Created() {
  polling = &PollGameServerEventsCommand::Instance();
  polling->AddPollingInterval(seconds);
}
void PollingInterval::Destroyed() {
  if (polling) polling->RemovePollingInterval(seconds);
}
