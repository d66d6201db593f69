/*
 * Refreshes the session's list of winners' circle events when it is due, and offers its first
 * entry as the current one. A failed request or an empty answer leaves the list alone.
 */
#include "events/WinnersCircleLogic.h"

#include "net/api/events/GetWinnersCircleEventsRequest.h"
#include "net/transport/Send.h"
#include "state/session/SessionLogic.h"

Routine WinnersCircleLogic::LoadEvents(Ref<BaseCommand> parent) {
  if (!SessionLogic::ShouldCheckForWinnersCircle()) co_return;
  const auto request = New<GetWinnersCircleEventsRequest>();
  // Nobody misses an event that they don't know of.
  if (!co_await Send(parent, request, {.showProgress = false, .showFailureMessage = false})) co_return;
  if (!request->response->winnersCircleEvents.empty()) SessionLogic::HandleWinnersCircle(*request->response);
}

const WinnersCircleEvent* WinnersCircleLogic::CurrentWinnersCircleEvent() {
  const auto& events = ClientSession::Instance().winnersCircleEvents;
  // Points into the session's list, so fetch it again after a wait rather than keeping it.
  return events.empty() ? nullptr : &events.front();
}
