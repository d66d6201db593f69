#include "events/WinnersCircleLogic.h"

#include "net/api/events/GetWinnersCircleEventsRequest.h"
#include "net/transport/ExecuteRequestCommand.h"
#include "state/session/SessionLogic.h"

Routine WinnersCircleLogic::LoadEvents(Ref<BaseCommand> parent) {
  if (!SessionLogic::ShouldCheckForWinnersCircle()) co_return;
  const auto request = New<GetWinnersCircleEventsRequest>();
  const auto runner = ExecuteRequestCommand::Create(parent, request, "getting winners circle events");
  runner->showProgress = runner->showFailureMessage = false;  // nobody misses an event that they don't know of
  co_await Call(runner);
  if (runner->result != ExecuteRequestCommand::Result::Success) co_return;
  if (!request->response->winnersCircleEvents.empty()) SessionLogic::HandleWinnersCircle(*request->response);
}

const WinnersCircleEvent* WinnersCircleLogic::CurrentWinnersCircleEvent() {
  const auto& events = ClientSession::Instance().winnersCircleEvents;
  return events.empty() ? nullptr : &events.front();
}
